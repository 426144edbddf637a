namespace Server;

/// <summary>Counts what missions, achievements and events ask for, over one stretch of time.</summary>
/// <param name="sums">The rounds of that time.</param>
/// <param name="deeds">Gives how often something else was done in it.</param>
internal sealed class Counter(List<PlaySum> sums, Func<string, long> deeds)
{
    private static readonly string[] cards = ["POKER7", "BADUKI", "HOLDEM"];

    /// <summary>The rounds that each kind of action means; any other kind is a deed.</summary>
    private static readonly Dictionary<string, Func<PlaySum, bool>> rounds = new()
    {
        ["SEED"] = sum => cards.Contains(sum.Game),
        ["WIN"] = sum => cards.Contains(sum.Game) && sum.Outcome == "WIN",
        ["LOSE"] = sum => cards.Contains(sum.Game) && sum.Outcome != "WIN",
        ["ALLIN"] = sum => cards.Contains(sum.Game) && sum is { Outcome: "WIN", AllIn: true },
        ["SPIN"] = sum => sum.Game == "SLOTMACHINE",
        ["SWIN"] = sum => sum is { Game: "SLOTMACHINE", Won: true },
        ["BIGWIN"] = sum => sum is { Game: "SLOTMACHINE", Big: true },
        ["BACCARAT"] = sum => sum.Game == "BACCARAT",
        ["BCRT_WIN"] = sum => sum is { Game: "BACCARAT", Outcome: "WIN" },
    };

    /// <summary>Counts from the beginning of a day on, today or earlier in this week.</summary>
    public static Counter Since(WebCall call, DateTimeOffset day) =>
        new(PlayTotals.Read(call.Ledger, call.Player).Since(day), deed => call.Read<Deeds>("deeds").Count(deed, day, call.Ledger.Now));

    /// <summary>Counts all that the player ever did.</summary>
    public static Counter Ever(WebCall call)
    {
        var deeds = call.Read<Deeds>("deeds").Ever;
        return new(PlayTotals.Read(call.Ledger, call.Player).Ever, deed => deeds.GetValueOrDefault(deed));
    }

    /// <param name="action">"SEED", "WIN" and so on, or the name of a deed.</param>
    /// <param name="game">Only this game's rounds.</param>
    public long Count(string action, string? game = null) =>
        rounds.TryGetValue(action, out var fits)
            ? sums.Where(sum => fits(sum) && (game is null || sum.Game == game)).Sum(sum => sum.Count)
            : deeds(action);
}

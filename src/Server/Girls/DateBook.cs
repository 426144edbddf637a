namespace Server;

/// <summary>How far a player is with the girls' dates. Remembered under the name "dates".</summary>
internal sealed class DateBook
{
    /// <summary>What each kind of mission counts.</summary>
    private static readonly Dictionary<string, string> actions = new() { ["PLAY"] = "SEED", ["WIN"] = "WIN", ["SPIN"] = "SPIN" };

    /// <summary>What was counted already when a girl came: it is not for her.</summary>
    public Dictionary<string, long> Before = [];

    /// <summary>The most coins that the player ever had.</summary>
    public long MostCoins;

    /// <summary>Steps whose reward was taken, and steps that were bought.</summary>
    public HashSet<string> Received = [], Bought = [];

    /// <summary>Opens a player's book.</summary>
    public static DateBook Read(WebCall call) => call.Read<DateBook>("dates");

    /// <summary>This request has brought him more coins than the book knows of.</summary>
    public static bool HasMoreCoinsThanEver(WebCall call) =>
        call.Ledger.Changed(call.Player).Contains(Asset.Coin) && Coins(call) > Read(call).MostCoins;

    /// <summary>The progress of all dates with the girls whom the player has.</summary>
    public Dictionary<string, P_Dating> Progress(ServerContext context, WebCall call)
    {
        var girls = call.Read<Profile>("profile").Girls;
        var counter = Counter.Ever(call);
        MostCoins = Math.Max(MostCoins, Coins(call));
        var dates = context.Tables.Dates.Where(date => girls.ContainsKey(date.GIRLCHAR!));
        var progress = dates.ToDictionary(date => date.ID, date => new P_Dating
        {
            prog = Bought.Contains(date.ID) ? date.GOAL : Count(date, counter),
            rcvd = Received.Contains(date.ID) ? 1 : 0,
        });
        call.Write("dates", this);
        return progress;
    }

    private static long Coins(WebCall call) => (call[Asset.Coin] + call[Asset.CoinSafe]) / PlayerState.Coin;

    private long Count(TableRowDating date, Counter counter)
    {
        if (!actions.TryGetValue(date.MT!, out var action))
            return MostCoins;
        var all = counter.Count(action);
        Before.TryAdd(date.GIRLCHAR!, all);
        return all - Before[date.GIRLCHAR!];
    }
}

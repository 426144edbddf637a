namespace Server;

/// <summary>
/// The people of the card tables play the machines too: here are their great wins, each from a round that was really played.
/// </summary>
internal sealed class SlotGuests(SlotMachines machines, GameTables tables, Random chance)
{
    /// <summary>A great win of a guest.</summary>
    public sealed record Win(DateTimeOffset Time, string Machine, string Nickname, long Staked, long Won);

    private const int ShortestPause = 30, LongestPause = 300;

    /// <summary>A guest goes home after so many rounds: a player's request waits while he plays.</summary>
    private const int MostRounds = 1_000;

    private readonly List<BotPerson> people = tables.Read<BotPerson>("table_players");
    private readonly SlotEntry[] open = [.. SlotCatalogue.Machines.Where(entry => machines.Badge(entry.Id) != SlotTheme.ComingSoon)];
    private readonly List<Win> wins = [];
    private DateTimeOffset next;

    /// <summary>Their latest wins until now, the newest first.</summary>
    /// <param name="now">The time of the server.</param>
    /// <param name="count">At most so many.</param>
    /// <param name="multiple">A win is great from so many total bets on.</param>
    public IReadOnlyList<Win> Latest(DateTimeOffset now, int count, int multiple)
    {
        // Older ones than these would be forgotten by now; what lies ahead was noted by a wrong clock.
        var earliest = now.AddSeconds(-LongestPause * count / 4);
        if (next > now.AddSeconds(LongestPause))
        {
            next = earliest;
            wins.Clear();
        }
        for (next = next > earliest ? next : earliest; next <= now; next = next.AddSeconds(chance.Next(ShortestPause, LongestPause)))
            if (Play(next, multiple) is { } win)
                wins.Insert(0, win);
        if (wins.Count > count)
            wins.RemoveRange(count, wins.Count - count);
        return wins;
    }

    private Win? Play(DateTimeOffset time, int multiple)
    {
        var entry = open[chance.Next(open.Length)];
        var machine = machines.Find(entry.Id)!;
        // Most people bet little, and the highest steps are for nobody here.
        var bets = machine.Theme.Bets;
        var order = new SlotOrder(bets[(int)(bets.Length * 2 / 3 * Math.Pow(chance.NextDouble(), 2))]);
        var progress = new SlotProgress();
        for (var round = 0; round < MostRounds; round++)
        {
            progress = machine.PlayBlind(progress, order, new(chance)).Progress;
            if (progress.InBase && progress.Won >= progress.Staked * multiple)
                return new(time, entry.Id, people[chance.Next(people.Count)].NAME, progress.Staked, progress.Won);
        }
        return null;
    }
}

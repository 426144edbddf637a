namespace Server;

/// <summary>The people of the card tables play the machines too: here are their great wins, each from a round that was really played.</summary>
internal sealed class SlotGuests(SlotMachines machines, GameTables tables, Random chance)
{
    /// <summary>A great win of a guest.</summary>
    public sealed record Win(DateTimeOffset Time, string Machine, string Nickname, long Staked, long Won);

    private const int ShortestPause = 30, LongestPause = 300;

    private readonly List<BotPerson> people = tables.Read<BotPerson>("table_players");
    private readonly SlotEntry[] open = [.. SlotCatalogue.Machines.Where(entry => machines.Find(entry.Id) is not null)];
    private readonly List<Win> wins = [];
    private DateTimeOffset next;

    /// <summary>Their latest wins until now, the newest first.</summary>
    /// <param name="now">The time of the server.</param>
    /// <param name="count">At most so many.</param>
    /// <param name="multiple">A win is great from so many total bets on.</param>
    public IReadOnlyList<Win> Latest(DateTimeOffset now, int count, int multiple)
    {
        // Older ones than these would be forgotten by now.
        var earliest = now.AddSeconds(-LongestPause * count / 4);
        for (next = next > earliest ? next : earliest; next <= now; next = next.AddSeconds(chance.Next(ShortestPause, LongestPause)))
            wins.Insert(0, Play(next, multiple));
        if (wins.Count > count)
            wins.RemoveRange(count, wins.Count - count);
        return wins;
    }

    private Win Play(DateTimeOffset time, int multiple)
    {
        var entry = open[chance.Next(open.Length)];
        var machine = machines.Find(entry.Id)!;
        // Most people bet little.
        var bets = machine.Theme.Bets;
        var order = new SlotOrder(bets[(int)(bets.Length * Math.Pow(chance.NextDouble(), 2))]);
        var progress = new SlotProgress();
        do
            progress = machine.Play(progress, order, new(chance)).Progress;
        while (progress.Next != GAME_TYPE_BASE || progress.Won < progress.Staked * multiple);
        return new(time, entry.Id, people[chance.Next(people.Count)].NAME, progress.Staked, progress.Won);
    }
}

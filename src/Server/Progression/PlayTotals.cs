namespace Server;

/// <summary>
/// All rounds that a player ever played, and those of the last days, added
/// up. Only what is new since the last look is read from the play log.
/// </summary>
internal sealed class PlayTotals
{
    /// <summary>A week of play, and what a wrong clock may have put among it.</summary>
    private const int DaysKept = 12;

    /// <summary>The name under which they are remembered.</summary>
    private const string Name = "played";

    /// <summary>The last round that is in them.</summary>
    public long Last;
    public List<PlaySum> Ever = [], Days = [];

    private long today;

    public static PlayTotals Read(Ledger ledger, string player)
    {
        var totals = ledger.Read<PlayTotals>(player, Name);
        totals.today = DayNumber(ledger.Now);
        var news = ledger.Sums(player, after: totals.Last);
        if (news.Count == 0)
            return totals;
        foreach (var more in news)
        {
            Add(totals.Ever, more with { Day = 0 });
            Add(totals.Days, more);
        }
        totals.Last = news.Max(sum => sum.Last);
        // The days in the order in which they were played: none of them need be the right one.
        var days = totals.Days.GroupBy(sum => sum.Day).OrderBy(day => day.Max(sum => sum.Last));
        totals.Days = [.. days.TakeLast(DaysKept).SelectMany(day => day)];
        ledger.Write(player, Name, totals);
        return totals;
    }

    /// <summary>The rounds since the beginning of a day, at most a week ago. What was noted for later days counts when they come.</summary>
    public List<PlaySum> Since(DateTimeOffset day) => Days.FindAll(sum => sum.Day >= DayNumber(day) && sum.Day <= today);

    private static long DayNumber(DateTimeOffset day) => day.DateTime.Subtract(DateTime.UnixEpoch).Days;

    private static void Add(List<PlaySum> sums, PlaySum more)
    {
        if (sums.Find(sum => sum.Kind == more.Kind) is { } known)
            known.Add(more);
        else
            sums.Add(more);
    }
}

namespace Server;

/// <summary>All rounds that a player ever played, added up. Only what is new since the last look is read from the play log.</summary>
internal static class PlayTotals
{
    /// <summary>The name under which they are remembered.</summary>
    private const string Name = "totals";

    public static List<PlaySum> Read(Ledger ledger, string player)
    {
        var sums = ledger.Read<List<PlaySum>>(player, Name);
        var news = ledger.Sums(player, after: sums.Count == 0 ? 0 : sums.Max(sum => sum.Last));
        if (news.Count == 0)
            return sums;
        foreach (var more in news)
        {
            if (sums.Find(sum => sum.Kind == more.Kind) is { } known)
                known.Add(more);
            else
                sums.Add(more);
        }
        ledger.Write(player, Name, sums);
        return sums;
    }
}

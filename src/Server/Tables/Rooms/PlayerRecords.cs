namespace Server;

/// <summary>A player's wins and losses at one game, as the tables show them.</summary>
public sealed class PlayerRecords
{
    public long TotalWin, TotalLose, TodayWin, TodayLose, TodayChip, TodayCoin;
    /// <summary>The day that the numbers of today belong to.</summary>
    public string Day = "";

    /// <summary>The name under which the accounts keep a person's records of a game.</summary>
    public static string Name(GameType game) => "tables/" + game.ToString().ToUpperInvariant();

    /// <summary>Counts a hand of a person, who may have folded here and sit at the next table already: no seat knows all of his hands.</summary>
    public static PlayerRecords Count(Ledger ledger, string player, GameType game, bool won, Asset asset, long result)
    {
        var records = ledger.Read<PlayerRecords>(player, Name(game));
        records.Add(ledger.Now, won, asset, result);
        ledger.Write(player, Name(game), records);
        return records;
    }

    /// <summary>Begins the numbers of today anew when they belong to another day.</summary>
    public void TurnTo(DateTimeOffset now)
    {
        if (!Calendar.IsNewDay(Day, now)) return;
        Day = Calendar.Name(now);
        TodayWin = 0;
        TodayLose = 0;
        TodayChip = 0;
        TodayCoin = 0;
    }

    /// <summary>Counts a hand.</summary>
    public void Add(DateTimeOffset now, bool won, Asset asset, long result)
    {
        TurnTo(now);
        if (won)
        {
            TotalWin++;
            TodayWin++;
        }
        else
        {
            TotalLose++;
            TodayLose++;
        }
        if (asset == Asset.Coin) TodayCoin += result;
        else TodayChip += result;
    }
}

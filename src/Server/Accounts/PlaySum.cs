namespace Server;

/// <summary>A player's rounds of one kind, added up.</summary>
public sealed record PlaySum
{
    /// <summary>A round that pays at least so many times its bet is a big win.</summary>
    public const long BigWin = 3;

    /// <summary>What the rounds have in common, see <see cref="Play"/>.</summary>
    public string Game = "", Outcome = "", Hand = "";
    public Asset Asset;
    /// <summary>Whether the player had everything in, whether anything came back, and whether that was much.</summary>
    public bool AllIn, Won, Big;

    /// <summary>The local day on which they ended, in days since 1970.</summary>
    public long Day;

    public long Count, Bet, Win;
    /// <summary>The most that came back in one round, with the own stake and without it.</summary>
    public long MostWin, MostGain;
    /// <summary>The place of the latest round in the play log.</summary>
    public long Last;

    /// <summary>Rounds of one kind can be added to each other.</summary>
    internal (string, string, string, Asset, bool, bool, bool, long) Kind => (Game, Outcome, Hand, Asset, AllIn, Won, Big, Day);

    internal void Add(PlaySum more)
    {
        Count += more.Count;
        Bet += more.Bet;
        Win += more.Win;
        MostWin = Math.Max(MostWin, more.MostWin);
        MostGain = Math.Max(MostGain, more.MostGain);
        Last = Math.Max(Last, more.Last);
    }
}

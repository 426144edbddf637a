namespace Server;

/// <summary>What an account can hold. Coins of every kind are counted in thousandths: slot credit and coins are one number.</summary>
public enum Asset
{
    /// <summary>Chips in the game wallet.</summary>
    Chip,
    /// <summary>Chips in the safe box.</summary>
    ChipSafe,
    /// <summary>Thousandths of a coin in the game wallet; this is also the slot credit.</summary>
    Coin,
    /// <summary>Thousandths of a coin in the safe box.</summary>
    CoinSafe,
    /// <summary>Rubies that were bought.</summary>
    RubyPaid,
    /// <summary>Rubies that were given.</summary>
    RubyFree,
    /// <summary>Thousandths of a coin won back by playing and not yet withdrawn.</summary>
    Rakeback,
    /// <summary>Tickets that protect against being sent away from a table.</summary>
    KickOutTicket,
    /// <summary>Experience, from which the level follows.</summary>
    Experience,
}

namespace Server;

/// <summary>A change would have taken more than an account holds. Nothing of its commit was written.</summary>
public sealed class ShortBalanceException(string player, Asset asset, long balance, long change)
    : Exception($"{player} holds {balance} {asset}, asked for {-change}.")
{
    /// <summary>What was short.</summary>
    public Asset Asset { get; } = asset;
}

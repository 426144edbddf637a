namespace Shared;

/// <summary>What a developer forces: for each of the next spins a window, and for each a layer of wild multipliers.</summary>
public sealed record CheatKeyData
{
    public int[][][]? wild, window;
    /// <summary>Labels for the symbols that carry one, in the order in which they appear.</summary>
    public string[]? jackpot;
}

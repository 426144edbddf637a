namespace Shared;

/// <summary>A spin as the development slot server is asked for it.</summary>
public sealed record CheatSpinData
{
    public int betPerLine, rev;
    public long buyFreeSpins;
    /// <summary>Left out but for an offer that has a method.</summary>
    public int? buyFreeSpinsMethod;
    public List<int>? intParams;
    public CheatKeyData? cheatKey;
}

namespace Shared;

/// <summary>A spin as the development slot server is asked for it.</summary>
public sealed record CheatSpinData
{
    public int betPerLine, rev;
    public long buyFreeSpins;
    public List<int>? intParams;
    public CheatKeyData? cheatKey;
}

using System.Text.Json.Serialization;

namespace Shared;

/// <summary>A spin as the development slot server is asked for it; what is empty comes as null.</summary>
public sealed record CheatSpinData
{
    public int betPerLine, rev;
    public long buyFreeSpins;
    /// <summary>Left out but for an offer that has a method.</summary>
    public int? buyFreeSpinsMethod;
    [JsonIgnore(Condition = JsonIgnoreCondition.Never)]
    public List<int>? intParams;
    [JsonIgnore(Condition = JsonIgnoreCondition.Never)]
    public CheatKeyData? cheatKey;
}

using System.Text.Json.Serialization;

namespace Shared;

/// <summary>
/// What a developer forces: for each of the next draws of the reels a
/// window, and for each a layer of wild multipliers; null forces nothing.
/// </summary>
public sealed record CheatKeyData
{
    [JsonIgnore(Condition = JsonIgnoreCondition.Never)]
    public int[][][]? wild, window;
    /// <summary>What the other draws give, in their order, each as "draw=value"; a bare value is a "label".</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.Never)]
    public string[]? jackpot;
}

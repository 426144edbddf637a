using System.Text.Json.Serialization;

namespace Server;

/// <summary>Where a player left a machine: the game that the next spin plays, and the rounds that it builds on.</summary>
public sealed record SlotProgress
{
    public string Next = GAME_TYPE_BASE;
    /// <summary>The last base round; a running feature keeps its bet.</summary>
    public SlotSpinResultData? Base;
    /// <summary>The last spin inside the feature.</summary>
    public SlotSpinResultData? Spin;
    /// <summary>The last round of a bonus game without reels of its own.</summary>
    public SlotSpinResultData? Bonus;
    /// <summary>The free spins played, and those still to play.</summary>
    public int SpinsPlayed, SpinsLeft;
    /// <summary>The place among the machine's offers of the one that bought this feature.</summary>
    public int? Offer;
    /// <summary>What the machine keeps for itself during a feature, as JSON. No client sees it.</summary>
    public string? State;
    /// <summary>What the last paid spin cost, and what it won with all that followed from it.</summary>
    public long Staked, Won;

    /// <summary>No feature runs: the next spin takes a stake.</summary>
    [JsonIgnore]
    public bool InBase => Next == GAME_TYPE_BASE;

    /// <summary>The round on which the next one builds; none in the base game.</summary>
    [JsonIgnore]
    public SlotSpinResultData? Last => InBase ? null : Bonus ?? Spin ?? Base;

    /// <summary>What the machine keeps for itself; a new one where it has kept nothing.</summary>
    public T Read<T>() where T : class, new() => State is null ? new() : SlotJson.Read<T>(State);

    /// <summary>The progress after one more round.</summary>
    internal SlotProgress After(SlotSpinResultData round, string next)
    {
        if (InBase)
            return new() { Next = next, Base = round };
        if (next == GAME_TYPE_BASE)
            return new() { Base = Base };
        if (round.spin is not null)
            return this with { Next = next, Spin = round, Bonus = null };
        // A bonus game that is over gives way to the spins in which it was won.
        return this with { Next = next, Bonus = next == Next ? round : null };
    }
}

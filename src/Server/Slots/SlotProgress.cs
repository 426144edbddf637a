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
    /// <summary>What the last paid spin cost, and what it won with all that followed from it.</summary>
    public long Staked, Won;

    /// <summary>The round on which the next one builds; none in the base game.</summary>
    [JsonIgnore]
    public SlotSpinResultData? Last => Next == GAME_TYPE_BASE ? null : Bonus ?? Spin ?? Base;

    /// <summary>The progress after one more round.</summary>
    public SlotProgress After(SlotResultData data)
    {
        var (round, next) = (data.spinResult!, data.slotState!.nextSubGameKey!);
        if (round.subGameKey == GAME_TYPE_BASE)
            return new() { Next = next, Base = round, Staked = data.betCoin, Won = data.winningCoin };
        var after = this with { Next = next, Won = Won + data.winningCoin };
        if (next == GAME_TYPE_BASE)
            return after with { Spin = null, Bonus = null };
        if (round.spin is not null)
            return after with { Spin = round, Bonus = null };
        // A bonus game that is over gives way to the spins in which it was won.
        return after with { Bonus = next == round.subGameKey ? round : null };
    }
}

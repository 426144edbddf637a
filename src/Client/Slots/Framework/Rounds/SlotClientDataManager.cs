namespace Client.Slots;

/// <summary>The tuning of the machine for the present kind of play.</summary>
public sealed class SlotClientDataManager(SlotMachine machine)
{
    private readonly SlotClientData[] profiles = [.. Enum.GetValues<SlotPlay>().Select(machine.Theme.Tune)];
    private readonly object?[] settings = new object?[Enum.GetValues<SlotPlay>().Length];

    /// <summary>The tuning of the base game, whatever is played.</summary>
    public SlotClientData Base => Of(SlotPlay.Base);

    /// <summary>The tuning of one kind of play.</summary>
    public SlotClientData Of(SlotPlay play) => profiles[(int)play];

    public SlotClientData Get() => Of(Play);

    /// <summary>The machine's own settings in the present kind of play, as their record.</summary>
    public T Config<T>() where T : class => (T)(settings[(int)Play] ??= machine.Theme.Setting<T>(Play));

    private SlotPlay Play => machine.SpinState switch
    {
        { FreeSpinFlag: true } => SlotPlay.Free,
        { TurboSpinFlag: true } => SlotPlay.Turbo,
        { BuySpinFlag: true } => SlotPlay.Bought,
        _ => SlotPlay.Base,
    };

    /// <summary>The last reels of this spin turn on, and this is one of them.</summary>
    public bool IsEffectReel(int index)
    {
        var spin = machine.SpinState;
        return spin.EffectSpinFlag && index >= machine.Result.ReelEffectStartIndex
            && (!Get().buttonStopScatterEffect || spin.EffectSpinStopFlag);
    }

    /// <summary>
    /// How long a reel spins once the result is known. Reels that turn on for a feature go on from where the last plain one has landed.
    /// </summary>
    public float GetReelDuration(int index) => IsEffectReel(index)
        ? Get().reelLastUpDuration[0] + Get().reelLastUpDuration[1]
            + GetReelDurationNotEffectSpinFlag(machine.Result.ReelEffectStartIndex - 1)
        : GetReelDurationNotEffectSpinFlag(index);

    /// <summary>The same without a feature in sight.</summary>
    public float GetReelDurationNotEffectSpinFlag(int reelIndex) => Get().reelDuration.Take(reelIndex + 1).Sum();

    /// <summary>How far a symbol is drawn above its neighbours: the first group named in the record highest.</summary>
    public int GetReelDepthOffset(int symbolId)
    {
        var groups = Get().reelSymbolDepthOffset;
        var group = groups.Length - 1;
        while (group >= 0 && !groups[group].Contains(symbolId)) group--;
        return group < 0 ? 0 : (groups.Length - group) * 5;
    }
}

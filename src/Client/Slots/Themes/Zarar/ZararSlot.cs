namespace Client.Slots.Zarar;

/// <summary>The sunken jungle: five reels of lines, whose wilds spin a small reel of jewels inside their cells in free spins.</summary>
public sealed class ZararSlot(SlotEntry entry) : SlotMachine(entry)
{
    /// <summary>The values that only this machine has, in the present kind of play.</summary>
    public ConfigData_Zedoz configData => ClientData.Config<ConfigData_Zedoz>();

    public new SlotResultManager_Zedoz Result => (SlotResultManager_Zedoz)base.Result;

    /// <summary>How long the round waits after the last reel of jewels has been told to stop.</summary>
    public float WildStopDelayTime() => (ClientData.Get().visibleRow + ClientData.Get().bufferRow) / configData.wildSymbolSpinVelocity
        + configData.wildSymbolLastUpDuration + configData.wildSymbolLastDownDuration;

    protected override void OnCreate()
    {
        base.OnCreate();
        App.Pictures.Prepare(Consts_Zedoz.Idol);
        foreach (var (skin, still) in Consts_Zedoz.Looks.Values)
        {
            App.Pictures.PrepareFigures(skin);
            App.Pictures.Prepare(still);
        }
    }

    protected override SlotResultManager CreateResult() => new SlotResultManager_Zedoz(this);
    protected override ReelMachine_Base CreateReels(bool free) => new ReelMachine_Zedoz(this, free);
    protected override SubGameStateManager_Base CreateSequence() => new SubGameStateManager_Zedoz(this);
    protected override SlotManager_Base CreateManager() => new SlotManager_Zedoz(this);
    protected internal override Symbol CreateSymbol(int id) => new Symbol_Zedoz(this, id);
}

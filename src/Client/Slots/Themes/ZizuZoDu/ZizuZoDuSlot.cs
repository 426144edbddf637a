namespace Client.Slots.ZizuZoDu;

/// <summary>The desert tomb. Its book chooses a symbol that, in free spins, grows over its reels, splits and pays again.</summary>
public sealed class ZizuZoDuSlot : SlotMachine
{
    public ZizuZoDuSlot(SlotEntry entry)
        : base(entry)
    {
        Intro = Add(new SlotTransFX_ZizuZoDu(this) { Active = false });
        Add(new BlockingCover(this));
    }

    /// <summary>The values that only this machine has.</summary>
    public ConfigData_ZizuZoDu Config => ClientData.Config<ConfigData_ZizuZoDu>();

    public new SlotResultManager_ZizuZoDu Result => (SlotResultManager_ZizuZoDu)base.Result;
    public new ReelMachine_ZizuZoDu_Free FreeReels => (ReelMachine_ZizuZoDu_Free)base.FreeReels!;

    /// <summary>The book that opens free spins.</summary>
    public SlotTransFX_ZizuZoDu Intro { get; }

    protected override SlotResultManager CreateResult() => new SlotResultManager_ZizuZoDu(this);
    protected override ReelMachine_Base CreateReels(bool free) =>
        free ? new ReelMachine_ZizuZoDu_Free(this) : new ReelMachine_ZizuZoDu(this, false);
    protected override SlotPayLineManager CreatePayLines() => new SlotPayLineManager_ZizuZoDu(this);
    protected override SubGameStateManager_Base CreateSequence() => new SubGameStateManager_ZizuZoDu(this);
    protected internal override Symbol CreateSymbol(int id) => new Symbol_ZizuZoDu(this, id);
    protected internal override PopFreeSpin CreateFreeSpinPopup() => new PopFreeSpin_ZizuZoDu(this);
    protected internal override PopFreeSpinWin CreateFreeSpinWin() => new PopFreeSpinWin_ZizuZoDu(this);
    protected internal override PayTablePages CreatePayTablePages() => new PayTablePages_ZizuZoDu(this);
}

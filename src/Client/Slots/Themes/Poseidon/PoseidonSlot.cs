namespace Client.Slots.Poseidon;

/// <summary>
/// Five reels of five rows. Wilds as tall as a reel land on the second and the fourth, stay there through the free spins that they win,
/// and are charged with multipliers by POWER.
/// </summary>
public sealed class PoseidonSlot(SlotEntry entry) : SlotMachine(entry)
{
    public SlowMotion SlowMotion { get; } = new();

    public ConfigData_Poseidon Config => ClientData.Config<ConfigData_Poseidon>();

    public new SlotResultManager_Poseidon Result => (SlotResultManager_Poseidon)base.Result;
    public new ReelMachine_Poseidon Reels => (ReelMachine_Poseidon)base.Reels;
    public new ReelMachine_Poseidon BaseReels => (ReelMachine_Poseidon)base.BaseReels;
    public new ReelMachine_Poseidon FreeReels => (ReelMachine_Poseidon)base.FreeReels!;

    /// <summary>The base round that won the free spins to which the player comes back, or the last one that he played.</summary>
    public S_SlotSpinData? PaidWindow => SlotJson.Read<SlotSpinResultData>(Rules.SlotRuleData.misc?["paid_window"])?.spin;

    /// <summary>The wilds that stay through the free spins.</summary>
    public StickyWilds Sticky => field ??= new(this);

    protected override void OnHide()
    {
        base.OnHide();
        SlowMotion.End();
    }

    protected override SlotResultManager CreateResult() => new SlotResultManager_Poseidon(this);
    protected override ReelMachine_Base CreateReels(bool free) => new ReelMachine_Poseidon(this, free);
    protected override SlotPayLineManager CreatePayLines() => new SlotPayLineManager_Poseidon(this);
    protected override SubGameStateManager_Base CreateSequence() => new SubGameStateManager_Poseidon(this);
    protected override SlotBottomUI CreateBottomUI() => new SlotBottomUI_Poseidon(this);
    protected internal override PayTablePages CreatePayTablePages() => new PayTablePages_Poseidon(this);

    protected internal override Symbol CreateSymbol(int id) => id switch
    {
        Consts_Poseidon.WILD => new Symbol_Poseidon_Wild(this),
        Consts_Poseidon.MEGA_WILD => new Symbol_Poseidon_MegaWild(this),
        _ => new Symbol_Poseidon(this, id),
    };
}

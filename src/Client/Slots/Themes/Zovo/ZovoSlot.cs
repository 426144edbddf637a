namespace Client.Slots.Zovo;

/// <summary>Three reels and nine lines, with wilds that multiply each other. A bought spin has one on the middle reel.</summary>
public sealed class ZovoSlot : SlotMachine
{
    public ZovoSlot(SlotEntry entry)
        : base(entry)
    {
        Intro = Add(new PopPaylineSuperWild(this) { Name = "pop_paylineSuperWild" });
        Listen(Opened, () =>
        {
            // Whoever spins already needs no introduction.
            if (Manager.ManagerState == SlotManagerState.Waiting) Intro.OpenPop();
        });
    }

    public new SlotResultManager_Wild Result => (SlotResultManager_Wild)base.Result;
    public new ReelMachine_Wild Reels => (ReelMachine_Wild)base.Reels;
    public new ZovoScenery Scenery => (ZovoScenery)base.Scenery;

    /// <summary>Shows the pay lines when the machine opens.</summary>
    public PopPaylineSuperWild Intro { get; }

    protected override void OnCreate()
    {
        base.OnCreate();
        Intro.Prepare();
    }

    protected override SlotResultManager CreateResult() => new SlotResultManager_Wild(this);
    protected override SlotScenery CreateScenery() => new ZovoScenery(this);
    protected override ReelMachine_Base CreateReels(bool free) => new ReelMachine_Wild(this);
    protected internal override Symbol CreateSymbol(int id) => new Symbol_Wild(this, id);
    protected override SlotManager_Base CreateManager() => new SlotManager_Wild(this);
    protected override SubGameStateManager_Base CreateSequence() => new SubGameStateManager_Wild(this);
}

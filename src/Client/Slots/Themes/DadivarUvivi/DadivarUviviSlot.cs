namespace Client.Slots.DadivarUvivi;

/// <summary>
/// Five reels by a lighthouse. In free spins a gold wild opens to a multiplier, and every win sends a bubble up a sixth column, where it
/// may burst into a multiplier of the whole win.
/// </summary>
public sealed class DadivarUviviSlot(SlotEntry entry) : SlotMachine(entry)
{
    public ConfigData_DadivarUvivi Config => ClientData.Config<ConfigData_DadivarUvivi>();

    public new Scenery_DadivarUvivi Scenery => (Scenery_DadivarUvivi)base.Scenery;

    public BonusReel_DadivarUvivi BonusReel => ((ReelMachine_DadivarUvivi)FreeReels!).bonus_reel!;

    protected override SlotScenery CreateScenery() => new Scenery_DadivarUvivi(this);
    protected override ReelMachine_Base CreateReels(bool free) => new ReelMachine_DadivarUvivi(this, free);
    protected override SubGameStateManager_Base CreateSequence() => new SubGameStateManager_DadivarUvivi(this);
    protected internal override Symbol CreateSymbol(int id) => new Symbol_DadivarUvivi(this, id);
    protected internal override PopFreeSpin CreateFreeSpinPopup() => new PopFreeSpin_DadivarUvivi(this);
}

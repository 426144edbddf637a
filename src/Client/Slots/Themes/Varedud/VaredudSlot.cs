namespace Client.Slots.Varedud;

/// <summary>The winter court: five reels of four rows pay by ways, and in free spins the ice queen doubles or triples them.</summary>
public sealed class VaredudSlot(SlotEntry entry) : SlotMachine(entry)
{
    /// <summary>The values that only this machine has, in the present kind of play.</summary>
    public ConfigData_Buffalo ConfigData => ClientData.Config<ConfigData_Buffalo>();

    public new SlotResultManager_Buffalo Result => (SlotResultManager_Buffalo)base.Result;
    public new ReelMachine_Buffalo Reels => (ReelMachine_Buffalo)base.Reels;

    protected override SlotResultManager CreateResult() => new SlotResultManager_Buffalo(this);
    protected override ReelMachine_Base CreateReels(bool free) => new ReelMachine_Buffalo(this, free);
    protected override SubGameStateManager_Base CreateSequence() => new SubGameStateManager_Buffalo(this);
    protected override SlotManager_Base CreateManager() => new SlotManager_Buffalo(this);
    protected internal override Symbol CreateSymbol(int id) => new Symbol_Buffalo(this, id);
}

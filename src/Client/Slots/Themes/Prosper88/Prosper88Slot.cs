namespace Client.Slots.Prosper88;

/// <summary>Five reels of ways, whose wilds add up to one multiplier: to 88 in royal free spins, to 888 in super royal ones.</summary>
public sealed class Prosper88Slot(SlotEntry entry) : SlotMachine(entry)
{
    public new SlotManager_Prosper88 Manager => (SlotManager_Prosper88)base.Manager;
    public new SlotRuleManager_Prosper88 Rules => (SlotRuleManager_Prosper88)base.Rules;
    public new SlotResultManager_Prosper88 Result => (SlotResultManager_Prosper88)base.Result;
    public new ReelMachine_Prosper88 Reels => (ReelMachine_Prosper88)base.Reels;
    public new ReelMachine_Prosper88 BaseReels => (ReelMachine_Prosper88)base.BaseReels;
    public new ReelMachine_Prosper88_Free FreeReels => (ReelMachine_Prosper88_Free)base.FreeReels!;

    /// <summary>The pace of the multipliers in the present kind of play.</summary>
    public ConfigData_Prosper88 Config => ClientData.Config<ConfigData_Prosper88>();

    protected override SlotRuleManager CreateRules() => new SlotRuleManager_Prosper88(this);
    protected override SlotResultManager CreateResult() => new SlotResultManager_Prosper88(this);
    protected override ReelMachine_Base CreateReels(bool free) =>
        free ? new ReelMachine_Prosper88_Free(this) : new ReelMachine_Prosper88(this);
    protected override SubGameStateManager_Base CreateSequence() => new SubGameStateManager_Prosper88(this);
    protected override SlotManager_Base CreateManager() => new SlotManager_Prosper88(this);
    protected internal override PopJackpot CreateJackpotPopup() => new PopJackPot_Prosper88(this);
}

namespace Client.Slots.Jade;

/// <summary>The jade palace: five reels pay lines, and the sixth turns five of a kind into a jackpot.</summary>
public sealed class JadeSlot : SlotMachine
{
    public JadeSlot(SlotEntry entry)
        : base(entry) => Add(new BlockingCover(this));

    /// <summary>The values that only this machine has, in the present kind of play.</summary>
    public ConfigData_Jade Config => ClientData.Config<ConfigData_Jade>();

    public new SlotRuleManager_Jade Rules => (SlotRuleManager_Jade)base.Rules;
    public new SlotResultManager_Jade Result => (SlotResultManager_Jade)base.Result;
    public new SubGameStateManager_Jade Sequence => (SubGameStateManager_Jade)base.Sequence;
    public new ReelMachine_Jade Reels => (ReelMachine_Jade)base.Reels;

    protected override void OnCreate()
    {
        base.OnCreate();
        new Figure("slots/Jade/expect").Prepare();
    }

    protected override SlotRuleManager CreateRules() => new SlotRuleManager_Jade(this);
    protected override SlotResultManager CreateResult() => new SlotResultManager_Jade(this);
    protected override ReelMachine_Base CreateReels(bool free) => new ReelMachine_Jade(this, free);
    protected override SubGameStateManager_Base CreateSequence() => new SubGameStateManager_Jade(this);
    protected internal override Symbol CreateSymbol(int id) => new Symbol_Jade(this, id);
    protected internal override PayTablePages CreatePayTablePages() => new PayTablePages_Jade(this);
}

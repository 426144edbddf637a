namespace Client.Slots.Cascade;

/// <summary>
/// Six reels of five that pay anywhere: winners burst, the rest fall, new ones drop in, until nothing wins. RizAvovir and
/// RedarivoRezudev are both this machine; all in which they differ stands in their <see cref="SlotClientData_Cascade"/>.
/// </summary>
public sealed class CascadeSlot(SlotEntry entry) : SlotMachine(entry)
{
    public const int SYMBOL_SCATTER = 9, SYMBOL_MULTIPLIER = 10;

    public new SlotResultManager_Cascade Result => (SlotResultManager_Cascade)base.Result;
    public new SlotManager_Cascade Manager => (SlotManager_Cascade)base.Manager;
    public new ReelMachine_Cascade Reels => (ReelMachine_Cascade)base.Reels;
    public new ReelMachine_Cascade BaseReels => (ReelMachine_Cascade)base.BaseReels;
    public new ReelMachine_Cascade FreeReels => (ReelMachine_Cascade)base.FreeReels!;

    /// <summary>Its own values in the present kind of play.</summary>
    public SlotClientData_Cascade Profile => ClientData.Config<SlotClientData_Cascade>();

    /// <summary>The name of a picture or figure of this machine.</summary>
    public string Art(string name) => $"slots/{Entry.Theme}/{name}";

    /// <summary>The colour in which a symbol falls and bursts; white for those that never burst.</summary>
    public Color ColourOf(int symbolId) =>
        Profile.symbol_colors.ElementAtOrDefault(symbolId) is { } colour ? Color.Hex(colour) : Color.White;

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var look in Profile.multiplier_looks) App.Pictures.PrepareFigures(Art(look.Figure));
    }

    protected override SlotResultManager CreateResult() => new SlotResultManager_Cascade(this);
    protected override SlotManager_Base CreateManager() => new SlotManager_Cascade(this);
    protected override ReelMachine_Base CreateReels(bool free) => new ReelMachine_Cascade(this, free);
    protected internal override Symbol CreateSymbol(int id) => new Symbol_Cascade(this, id);
    protected override SubGameStateManager_Base CreateSequence() => new SubGameStateManager_Cascade(this);
}

using static Client.Slots.ZazoruzuRovovizAvEV.Consts_ZazoruzuRovovizAvEV;

namespace Client.Slots.ZazoruzuRovovizAvEV;

/// <summary>
/// The emerald city: five reels of pay lines. In the free spins that are bought the wilds of the three middle reels are golden, and hide
/// a multiplier until it is revealed.
/// </summary>
public sealed class ZazoruzuRovovizAvEVSlot(SlotEntry entry) : SlotMachine(entry)
{
    /// <summary>The last round was bought, or follows from a bought one. Only a round sets it: it is off on entering.</summary>
    public bool IsFreeSpinGoldenWild { get; set; }

    public ConfigData_ZazoruzuRovovizAvEV Config => ClientData.Config<ConfigData_ZazoruzuRovovizAvEV>();

    public new SlotResultManager_ZazoruzuRovovizAvEV Result => (SlotResultManager_ZazoruzuRovovizAvEV)base.Result;
    public new ReelMachine_ZazoruzuRovovizAvEV FreeReels => (ReelMachine_ZazoruzuRovovizAvEV)base.FreeReels!;

    public override IEnumerable<int[]> ShownWindow() =>
        base.ShownWindow().Select(column => Array.ConvertAll(column, id => IsWild(id) ? SYMBOL_WILD : id));

    protected override void OnCreate()
    {
        base.OnCreate();
        App.Pictures.PrepareFigures(FigureOf(Symbol_ZazoruzuRovovizAvEV.HitEffect));
        App.Pictures.Prepare([.. GoldBand.Pictures.Values]);
    }

    protected override SlotResultManager CreateResult() => new SlotResultManager_ZazoruzuRovovizAvEV(this);
    protected override ReelMachine_Base CreateReels(bool free) => new ReelMachine_ZazoruzuRovovizAvEV(this, free);
    protected override SubGameStateManager_Base CreateSequence() => new SubGameStateManager_ZazoruzuRovovizAvEV(this);
    protected override SlotBottomUI CreateBottomUI() => new SlotBottomUI_ZazoruzuRovovizAvEV(this);

    protected internal override Symbol CreateSymbol(int id) =>
        id == SYMBOL_WILD_GOLDEN ? new GoldenWild(this) : new Symbol_ZazoruzuRovovizAvEV(this, id);
}

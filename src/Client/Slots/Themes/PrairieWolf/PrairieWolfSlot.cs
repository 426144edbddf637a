using System.Numerics;

namespace Client.Slots.PrairieWolf;

/// <summary>Five reels and 25 lines under the moon. Scatters lead into free spins with one large symbol, cash into respins that hold it.</summary>
public sealed class PrairieWolfSlot : SlotMachine
{
    public PrairieWolfSlot(SlotEntry entry)
        : base(entry)
    {
        Respin = Add(new RollingRespin_PrairieWolf(this) { Name = "RollingRespin", Active = false });
        Expand = Add(new ExpandDummy(this) { Name = "ExpandDummy" });
        Transition = Add(new MoonTransition(this) { Name = "SlotTransFX" });
    }

    /// <summary>The values that only this machine has.</summary>
    public ConfigData_PrairieWolf Config => field ??= Theme.Setting<ConfigData_PrairieWolf>();

    public new SlotResultManager_PrairieWolf Result => (SlotResultManager_PrairieWolf)base.Result;
    public new SubGameStateManager_PrairieWolf Sequence => (SubGameStateManager_PrairieWolf)base.Sequence;
    public new SlotManager_PrairieWolf Manager => (SlotManager_PrairieWolf)base.Manager;
    public new SlotBottomUI_PrairieWolf BottomUI => (SlotBottomUI_PrairieWolf)base.BottomUI;
    public new PrairieWolfScenery Scenery => (PrairieWolfScenery)base.Scenery;
    public new ReelMachine_PrairieWolf BaseReels => (ReelMachine_PrairieWolf)base.BaseReels;
    public new ReelMachine_PrairieWolf FreeReels => (ReelMachine_PrairieWolf)base.FreeReels!;

    /// <summary>Nine symbols in the place of the large one.</summary>
    public ExpandDummy Expand { get; }

    /// <summary>The grid that takes the place of the reels in a respin.</summary>
    public RollingRespin_PrairieWolf Respin { get; }

    /// <summary>Leads from one game of the machine into the next.</summary>
    public MoonTransition Transition { get; }

    /// <summary>Opens and closes the features.</summary>
    public PopFreeSpin Feature => Popups.FreeSpin;

    /// <summary>Shows the jackpot of a full grid.</summary>
    public PopJackpot Jackpot => Popups.Jackpot;

    /// <summary>Lays a symbol from the pool somewhere outside the reels.</summary>
    /// <param name="symbolId">Its id.</param>
    /// <param name="parent">On what it lies.</param>
    /// <param name="middle">The middle of its cell there.</param>
    /// <param name="multi">The label of a coin.</param>
    public Symbol? Lay(int symbolId, Node parent, Vector2 middle, string multi = "")
    {
        if (Symbols.GetSymbolOff(symbolId) is not { } symbol) return null;
        parent.Add(symbol);
        symbol.Position = middle + new Vector2(0, (symbolId >= ConfigData_PrairieWolf.BIG_NUMBER ? Config.BigSymbolHeight : BaseReels.Layout.symbolHeight) / 2f);
        (symbol.Rushing, symbol.Active) = (false, true);
        symbol.SetDepthAndDepthType(Symbol.TypeDepth.UNDER_FRAME, 0);
        symbol.Light();
        symbol.RefreshSpine();
        (symbol as Symbol_PrairieWolf_Cash)?.SetCashText(multi);
        return symbol;
    }

    protected internal override Symbol CreateSymbol(int id) => Config.IsCashSymbol(id) ? new Symbol_PrairieWolf_Cash(this, id) : new Symbol(this, id, Config.HeightOf(id));
    protected override SlotResultManager CreateResult() => new SlotResultManager_PrairieWolf(this);
    protected override SlotScenery CreateScenery() => new PrairieWolfScenery(this);
    protected override ReelMachine_Base CreateReels(bool free) => new ReelMachine_PrairieWolf(this, free);
    protected override SubGameStateManager_Base CreateSequence() => new SubGameStateManager_PrairieWolf(this);
    protected override SlotManager_Base CreateManager() => new SlotManager_PrairieWolf(this);
    protected override SlotBottomUI CreateBottomUI() => new SlotBottomUI_PrairieWolf(this);
}

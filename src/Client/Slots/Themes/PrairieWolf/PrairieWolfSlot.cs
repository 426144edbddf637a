using System.Numerics;

namespace Client.Slots.PrairieWolf;

/// <summary>Five reels and 25 lines under the moon. Scatters lead into free spins with one large symbol, cash into respins.</summary>
public sealed class PrairieWolfSlot : SlotMachine
{
    public PrairieWolfSlot(SlotEntry entry)
        : base(entry)
    {
        Respin = Add(new RollingRespin_PrairieWolf(this) { Name = "RollingRespin", Active = false });
        Expand = Add(new ExpandDummy(this) { Name = "ExpandDummy" });
    }

    /// <summary>The values that only this machine has.</summary>
    public ConfigData_PrairieWolf Config => field ??= Theme.Setting<ConfigData_PrairieWolf>();

    public new SlotResultManager_PrairieWolf Result => (SlotResultManager_PrairieWolf)base.Result;
    public new SlotManager_PrairieWolf Manager => (SlotManager_PrairieWolf)base.Manager;
    public new SlotBottomUI_PrairieWolf BottomUI => (SlotBottomUI_PrairieWolf)base.BottomUI;
    public new PrairieWolfScenery Scenery => (PrairieWolfScenery)base.Scenery;
    public new ReelMachine_PrairieWolf_Base BaseReels => (ReelMachine_PrairieWolf_Base)base.BaseReels;
    public new ReelMachine_PrairieWolf FreeReels => (ReelMachine_PrairieWolf)base.FreeReels!;

    /// <summary>Nine symbols in the place of the large one.</summary>
    public ExpandDummy Expand { get; }

    /// <summary>The grid that takes the place of the reels in a respin.</summary>
    public RollingRespin_PrairieWolf Respin { get; }

    /// <summary>Lays a symbol from the pool somewhere outside the reels; <see cref="TakeBack"/> returns it.</summary>
    /// <param name="symbolId">Its id.</param>
    /// <param name="parent">On what it lies.</param>
    /// <param name="middle">The middle of its cell there.</param>
    /// <param name="multi">The label of a coin.</param>
    public Symbol Lay(int symbolId, Node parent, Vector2 middle, string multi = "")
    {
        var symbol = parent.Add(Symbols.GetSymbolOff(symbolId)!);
        symbol.Position = middle + new Vector2(0, symbol.CellSize.Y / 2);
        symbol.Rushing = false;
        symbol.Active = true;
        symbol.SetDepthAndDepthType(Symbol.TypeDepth.UNDER_FRAME, 0);
        symbol.Light();
        (symbol as Symbol_PrairieWolf_Cash)?.SetCashText(multi);
        return symbol;
    }

    /// <summary>Lays a coin in the same way.</summary>
    public Symbol_PrairieWolf_Cash LayCoin(Node parent, string multi, bool large = false) =>
        (Symbol_PrairieWolf_Cash)Lay(large ? Config.SYMBOL_CASH_BIG : Config.goldId, parent, default, multi);

    /// <summary>Gives a symbol that was laid back to the pool.</summary>
    public void TakeBack(Symbol? symbol)
    {
        if (symbol == null) return;
        symbol.CancelTweens();
        symbol.ResetAnimation();
        Symbols.ReleaseSymbol(symbol);
    }

    protected internal override Symbol CreateSymbol(int id) =>
        Config.IsCashSymbol(id) ? new Symbol_PrairieWolf_Cash(this, id) : new Symbol_PrairieWolf(this, id);
    protected override ReelMachine_Base CreateReels(bool free) =>
        free ? new ReelMachine_PrairieWolf(this, true) : new ReelMachine_PrairieWolf_Base(this);
    protected override SlotResultManager CreateResult() => new SlotResultManager_PrairieWolf(this);
    protected override SlotScenery CreateScenery() => new PrairieWolfScenery(this);
    protected override SubGameStateManager_Base CreateSequence() => new SubGameStateManager_PrairieWolf(this);
    protected override SlotManager_Base CreateManager() => new SlotManager_PrairieWolf(this);
    protected override SlotBottomUI CreateBottomUI() => new SlotBottomUI_PrairieWolf(this);
}

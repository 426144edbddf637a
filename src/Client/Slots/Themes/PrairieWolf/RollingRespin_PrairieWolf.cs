using System.Numerics;

namespace Client.Slots.PrairieWolf;

/// <summary>The grid of a cash respin in the place of the reels: coins stay, every other cell spins until it brings one. In free spins the large coin fills its middle.</summary>
public sealed class RollingRespin_PrairieWolf : SlotPart
{
    private readonly PrairieWolfSlot machine;
    private readonly List<RollingCell> cells = [];
    private readonly Figure outline = new("slots/common/outline") { Name = "Cash_Outline", PlaysWhenShown = "idle", Active = false, Order = 10 };

    public RollingRespin_PrairieWolf(PrairieWolfSlot machine)
        : base(machine)
    {
        this.machine = machine;
        Order = SlotMachine.FrameOrder - 2;
        Add(outline);
    }

    /// <summary>Three columns, the middle one a single large coin: a respin that free spins won.</summary>
    public bool IsFree { get; private set; }

    /// <summary>All coins, column by column.</summary>
    public IEnumerable<Symbol_PrairieWolf_Cash> Coins => cells.Select(cell => cell.Coin).OfType<Symbol_PrairieWolf_Cash>();

    /// <summary>The coins that won the respin.</summary>
    public IEnumerable<Symbol_PrairieWolf_Cash> FirstCoins => cells.Where(cell => cell.WasThere).Select(cell => cell.Coin!);

    /// <summary>The coins that landed since.</summary>
    public IEnumerable<Symbol_PrairieWolf_Cash> WonCoins => cells.Where(cell => cell is { Coin: not null, WasThere: false }).Select(cell => cell.Coin!);

    private IEnumerable<RollingCell> Open => cells.Where(cell => cell.Active && cell.Coin == null);

    /// <summary>Lays the coins of a round and lets all other cells wait to spin.</summary>
    /// <param name="grid">The visible ids, column by column.</param>
    /// <param name="labelOf">The label of a column and row.</param>
    public void Build(IReadOnlyList<IReadOnlyList<int>> grid, Func<int, int, string> labelOf)
    {
        Empty();
        IsFree = grid[1].Count == 1;
        var reels = IsFree ? machine.FreeReels : machine.BaseReels;
        int used = 0;
        for (int column = 0; column < grid.Count; column++)
            for (int row = 0; row < grid[column].Count; row++)
            {
                if (used == cells.Count) cells.Add(Add(new RollingCell(machine)));
                var cell = cells[used++];
                bool large = IsFree && column == 1;
                cell.Place(column, row, ToLocal(reels.Middle(new(column, row))));
                if (machine.Config.IsCashSymbol(grid[column][row])) cell.Hold(machine.Lay(large ? machine.Config.BigCashId : machine.Config.GoldId, cell, default, labelOf(column, row)));
            }
    }

    /// <summary>Gives all coins back.</summary>
    public void Empty()
    {
        outline.Active = false;
        foreach (var cell in cells) cell.Empty();
    }

    /// <summary>All open cells spin while the server answers.</summary>
    public void FakeRespin()
    {
        foreach (var cell in Open) cell.Strip.StartFakeSymbolReel();
    }

    /// <summary>The strips land one after another; the last few in turn, slowly, each in the light.</summary>
    public IEnumerator<Wait> Land(CashRespinData result)
    {
        var open = Open.ToList();
        if (open.Count > machine.Config.CountLastDirectingRespin)
        {
            var landings = open.Select((cell, place) => Run(Land(cell, result, machine.Config.ReelDummyFirstCount + place * machine.Config.ReelDummyIntervalCount))).ToList();
            foreach (var landing in landings) yield return Wait.For(landing);
            yield break;
        }
        foreach (var cell in open)
        {
            Focus(cell, open.Count == 1);
            yield return Wait.For(cell.Strip.LandSlowly(LabelOf(cell, result)));
            Settle(cell);
        }
        outline.FadeTo(0, 0.5).Then(() => outline.Active = false);
    }

    private IEnumerator<Wait> Land(RollingCell cell, CashRespinData result, int count)
    {
        yield return Wait.For(cell.Strip.Land(LabelOf(cell, result), count));
        Settle(cell);
    }

    private void Settle(RollingCell cell)
    {
        if (cell.Strip.TakeCoin() is not { } coin)
        {
            machine.Sounds.PlaySFX("EffectCashrespinReelWaiting");
            return;
        }
        cell.Land(coin);
        machine.Sounds.PlaySFX("EffectCashrespinReelHit");
    }

    private void Focus(RollingCell cell, bool onlyOne)
    {
        (outline.Active, outline.Position, outline.Alpha) = (true, cell.Position, 0.4f);
        outline.CancelTweens();
        outline.FadeTo(1, onlyOne ? 0.5 : 0.15);
        machine.Sounds.PlaySFX(onlyOne ? "EffectCashrespinReelFocus2" : "EffectCashrespinReelFocus");
    }

    private string? LabelOf(RollingCell cell, CashRespinData result) =>
        machine.Config.IsCashSymbol(result.ReelDisplay![cell.Column][cell.Row]) ? result.Label![cell.Column][cell.Row] : null;
}

/// <summary>One cell of the grid: a strip that spins, or the coin that stays.</summary>
public sealed class RollingCell : Node
{
    private readonly PrairieWolfSlot machine;
    private readonly Twinkles sparks = new(new(90, 90)) { Order = 12 };

    public RollingCell(PrairieWolfSlot machine)
    {
        this.machine = machine;
        Strip = Add(new Symbol_PrairieWolf_Reel(machine));
        Add(sparks);
    }

    public Symbol_PrairieWolf_Reel Strip { get; }
    public int Column { get; private set; }
    public int Row { get; private set; }

    /// <summary>The coin that lies here, or none.</summary>
    public Symbol_PrairieWolf_Cash? Coin { get; private set; }

    /// <summary>The coin lay here when the respin began.</summary>
    public bool WasThere { get; private set; }

    public void Place(int column, int row, Vector2 middle)
    {
        (Column, Row, Position, Active) = (column, row, middle, true);
        Strip.Active = true;
        Strip.Rest();
    }

    /// <summary>Puts a coin of the round here that won the respin.</summary>
    public void Hold(Symbol? coin)
    {
        (Coin, WasThere) = ((Symbol_PrairieWolf_Cash?)coin, true);
        Strip.Active = false;
    }

    /// <summary>A coin has landed here and stays.</summary>
    public void Land(Symbol_PrairieWolf_Cash coin)
    {
        Add(coin);
        (Coin, WasThere, Strip.Active) = (coin, false, false);
        coin.Position = new(0, machine.BaseReels.Layout.symbolHeight / 2f);
        coin.PlayAnimationWin();
        After(machine.Config.DelayCashSymbolSfxOnTime, () => sparks.Burst(24));
    }

    public void Empty()
    {
        if (Coin != null) machine.Symbols.ReleaseSymbol(Coin);
        (Coin, WasThere) = (null, false);
        Strip.Rest();
        Active = false;
    }
}

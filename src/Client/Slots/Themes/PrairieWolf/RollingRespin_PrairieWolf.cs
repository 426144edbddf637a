namespace Client.Slots.PrairieWolf;

/// <summary>The grid of a cash respin in the place of the reels: coins stay, every other cell spins until it brings one.</summary>
public sealed class RollingRespin_PrairieWolf : SlotPart
{
    private const float SET_ACTIVE_ALPHA = 0.4f, TWEEN_ALPHA_TIME = 0.5f;

    private readonly PrairieWolfSlot machine;
    private readonly List<RollingCell> cells = [];
    private readonly Figure outline = new("slots/common/outline")
    {
        Name = "Cash_Outline", PlaysWhenShown = "idle", Active = false, Order = 10,
    };

    public RollingRespin_PrairieWolf(PrairieWolfSlot machine)
        : base(machine)
    {
        this.machine = machine;
        Order = SlotMachine.FrameOrder - 2;
        Add(outline);
    }

    /// <summary>Three columns, the middle one a single large coin: a respin that free spins won.</summary>
    public bool IsFree { get; private set; }

    /// <summary>So few cells are open that they land in turn, slowly.</summary>
    public bool IsLastDirectingRespin => Open.Count() <= Config.countLastDirectingRespin;

    /// <summary>The coins that won the respin, column by column.</summary>
    public IEnumerable<Symbol_PrairieWolf_Cash> FirstCoins => cells.Where(cell => cell.WasThere).Select(cell => cell.Coin!);

    /// <summary>The coins that landed since.</summary>
    public IEnumerable<Symbol_PrairieWolf_Cash> WonCoins =>
        cells.Where(cell => cell is { Coin: not null, WasThere: false }).Select(cell => cell.Coin!);

    /// <summary>All coins, column by column.</summary>
    public IEnumerable<Symbol_PrairieWolf_Cash> Coins => cells.Select(cell => cell.Coin).OfType<Symbol_PrairieWolf_Cash>();

    private IEnumerable<RollingCell> Open => cells.Where(cell => cell.Active && cell.Coin == null);

    private ConfigData_PrairieWolf Config => machine.Config;

    /// <summary>Lays the coins of a round and lets all other cells wait to spin.</summary>
    /// <param name="grid">The visible ids, column by column.</param>
    /// <param name="labelOf">The label of a column and row.</param>
    public void InitCreateSymbolWithResult(IReadOnlyList<IReadOnlyList<int>> grid, Func<int, int, string> labelOf)
    {
        IsFree = grid[1].Count == 1;
        var reels = IsFree ? machine.FreeReels : machine.BaseReels;
        var used = 0;
        for (var column = 0; column < grid.Count; column++)
            for (var row = 0; row < grid[column].Count; row++)
            {
                if (used == cells.Count) cells.Add(Add(new RollingCell(machine)));
                var cell = cells[used++];
                cell.Place(new(column, row), ToLocal(reels.Middle(new(column, row))));
                if (Config.IsCashSymbol(grid[column][row])) cell.Hold(labelOf(column, row), large: IsFree && column == 1);
            }
    }

    /// <summary>Gives all coins back, and leaves the stage.</summary>
    public void ClearListRespinSymbol()
    {
        Active = outline.Active = false;
        foreach (var cell in cells) cell.Empty();
    }

    /// <summary>All open cells spin while the server answers.</summary>
    public void FakeRespin()
    {
        foreach (var cell in Open) cell.Strip.StartFakeSymbolReel();
    }

    /// <summary>The strips land one after another; the last few in turn, slowly, each in the light.</summary>
    public State Sequence_StartResultSymbolReel(CashRespinData result)
    {
        var open = Open.ToList();
        if (IsLastDirectingRespin) return new State(InTurn);
        return new ConcurrentState(open.Select((cell, place) =>
            new State(() => Land(cell, Config.reelDummyFirstCount + place * Config.reelDummyIntervalCount))));

        IEnumerator<Wait> Land(RollingCell cell, int countDirecting)
        {
            yield return Wait.For(cell.Strip.Land(LabelOf(cell.At), countDirecting));
            cell.ResultRespinSymbol();
        }

        IEnumerator<Wait> InTurn()
        {
            foreach (var cell in open)
            {
                SetSfxLastEffect(cell, isOnlyOneLast: open.Count == 1);
                yield return Wait.For(cell.Strip.LandSlowly(LabelOf(cell.At), hasWaited: cell != open[0]));
                if (Open.Count() == 1) FadeOutline(1, SET_ACTIVE_ALPHA);
                else outline.Active = false;
                cell.ResultRespinSymbol();
            }
        }

        string? LabelOf(Cell at) => Config.IsCashSymbol(result.ReelDisplay![at.col][at.row]) ? result.Label![at.col][at.row] : null;
    }

    /// <summary>No respin follows: the light on the last cell goes out.</summary>
    public Tween FadeOutLastEffect() => FadeOutline(SET_ACTIVE_ALPHA, 0).Then(() => outline.Active = false);

    // The light moves on to the strip whose turn it is; on the only one of its respin it swells.
    private void SetSfxLastEffect(RollingCell cell, bool isOnlyOneLast)
    {
        outline.Position = cell.Position;
        FadeOutline(isOnlyOneLast ? SET_ACTIVE_ALPHA : 1, 1);
        machine.Sounds.PlaySFX(isOnlyOneLast ? "EffectCashrespinReelFocus2" : "EffectCashrespinReelFocus");
    }

    private Tween FadeOutline(float from, float to)
    {
        outline.CancelTweens();
        outline.Active = true;
        outline.Alpha = from;
        return outline.FadeTo(to, TWEEN_ALPHA_TIME);
    }
}

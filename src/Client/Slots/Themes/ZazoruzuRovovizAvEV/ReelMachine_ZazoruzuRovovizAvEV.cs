namespace Client.Slots.ZazoruzuRovovizAvEV;

/// <summary>The five reels. Those of free spins remember how each of the two kinds ended, and begin its next run there.</summary>
public sealed class ReelMachine_ZazoruzuRovovizAvEV(ZazoruzuRovovizAvEVSlot machine, bool isFreeSpin)
    : ReelMachine_Base(machine, isFreeSpin)
{
    /// <summary>The last columns of the golden (true) and of the plain kind.</summary>
    private readonly Dictionary<bool, int[][]> cachedSymbolIDs = [];

    /// <summary>The kind that ended last; none before the first run of this visit.</summary>
    private bool? lastIsFreeSpinGoldenWild;

    public override S_SlotSpinData? LastSpin => (IsFreeSpin ? Rules.SlotRuleData.prevResult : Rules.SlotRuleData.prevWindow)?.spin;

    public Reel_ZazoruzuRovovizAvEV[] Strips => field ??= [.. this.Select(reel => (Reel_ZazoruzuRovovizAvEV)reel.Reel)];

    /// <summary>Free spins end: keeps what the reels show for the next ones of their kind.</summary>
    public void State_CachedResultData()
    {
        lastIsFreeSpinGoldenWild = machine.IsFreeSpinGoldenWild;
        cachedSymbolIDs[machine.IsFreeSpinGoldenWild] = [.. Strips.Select(strip => strip.GetListSymbolIDs())];
    }

    /// <summary>Free spins begin: the reels get symbols of their kind.</summary>
    public void ChangeGeneratedSymbols()
    {
        var golden = machine.IsFreeSpinGoldenWild;
        if (lastIsFreeSpinGoldenWild == golden) return;
        var cached = cachedSymbolIDs.GetValueOrDefault(golden);
        foreach (var strip in Strips)
        {
            if (lastIsFreeSpinGoldenWild != null) strip.CreateCachedSymols(cached?[strip.reel_index], golden);
            else if (golden) strip.ChangeSymbolToGoldenWild();
        }
    }

    public override void ResetReelMachine()
    {
        foreach (var symbol in Seen.Cast<Symbol_ZazoruzuRovovizAvEV>()) symbol.ResetSymbol();
    }

    public override void AllSymbolLight()
    {
        base.AllSymbolLight();
        foreach (var strip in Strips) strip.Band.Tint = Color.White;
    }

    public override void AllSymbolDimmed()
    {
        base.AllSymbolDimmed();
        foreach (var strip in Strips) strip.Band.Tint = Color.Hex(Tuning.symbolDimmedColor);
    }

    protected override ReelController_Base CreateReel(int index) => new ReelController_ZazoruzuRovovizAvEV(this, new(this, index));
}

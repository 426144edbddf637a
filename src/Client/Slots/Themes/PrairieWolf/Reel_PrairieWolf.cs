using static Shared.Consts_PrairieWolf;

namespace Client.Slots.PrairieWolf;

/// <summary>A reel on which cash can lie. The one in the middle of free spins shows one symbol over three reels and rows.</summary>
public sealed class Reel_PrairieWolf : Reel_Base
{
    private const int BigWidth = 414;

    public Reel_PrairieWolf(PrairieWolfSlot machine, ReelMachine_Base reels, int index)
        : base(reels, index)
    {
        IsCenterBigReel = reels.IsFreeSpin && index == 1;
        var height = machine.Config.bigSymbolHeight;
        Layout = !IsCenterBigReel ? reels.Layout
            : reels.Layout with { visibleRow = 1, itemHeight = height, symbolHeight = height, symbolWidth = BigWidth };
    }

    public override SlotClientData Layout { get; }

    public bool IsCenterBigReel { get; }

    /// <summary>The coins that can be seen, from the top.</summary>
    public IEnumerable<Symbol_PrairieWolf_Cash> Cash => Seen.OfType<Symbol_PrairieWolf_Cash>();

    public override void CreateResultSymbol()
    {
        base.CreateResultSymbol();
        Write(Machine.Result.spinInfo.Data);
    }

    protected override void InitReel()
    {
        base.InitReel();
        if (Reels.LastSpin is { } spin) Write(spin);
        foreach (var cash in Cash) cash.OnOffEffectCashSymbol(true);
    }

    protected override int CheckSymbolId(int symbolId) => IsCenterBigReel ? symbolId + BIG_NUMBER : symbolId;

    protected override void CheckSpiningSymbolAction(Symbol symbol)
    {
        // What rushes past cannot be read, and results get labels of their own.
        if (!isMoveReel && !isResult && symbol is Symbol_PrairieWolf_Cash cash) cash.SetCashText("");
    }

    private void Write(S_SlotSpinData spin)
    {
        for (var row = 0; row < Rows; row++)
            if (Symbols[row] is Symbol_PrairieWolf_Cash cash) cash.SetCashText(LabelOf(spin, reel_index, row, Rows));
    }

    /// <summary>The label of a cell. Some rounds carry labels of the visible rows only: those stand in the middle of the column.</summary>
    /// <param name="spin">The round.</param>
    /// <param name="column">Its column.</param>
    /// <param name="row">The row in a column of this many rows.</param>
    /// <param name="rows">How many rows the caller counts.</param>
    public static string LabelOf(S_SlotSpinData spin, int column, int row, int rows)
    {
        var labels = column < spin.windowLabel?.Length ? spin.windowLabel[column] : [];
        var at = row + (labels.Length - rows) / 2;
        return at >= 0 && at < labels.Length ? labels[at] : "";
    }
}

using static Shared.Consts_PrairieWolf;

namespace Client.Slots.PrairieWolf;

/// <summary>Reads the rounds of this machine: spins of five or three reels, and respins.</summary>
public sealed class SlotResultManager_PrairieWolf(PrairieWolfSlot machine) : SlotResultManager(machine)
{
    /// <summary>The scatters on the first reels without which those on the others cannot win.</summary>
    private static readonly int[] scattersNeeded = [1, 1, 2, 2, 3];

    private long savedWinningCoin;

    /// <summary>The first reel that turns on because more cash would bring the respin; −1 for none.</summary>
    public int ReelCashEffectStartIndex { get; set; } = -1;

    /// <summary>The grid of a respin; none after a spin of the reels.</summary>
    public CashRespinData? Respin => ResultData.spinResult?.respin;

    /// <summary>The spin of the reels won the respin.</summary>
    public bool IsWinCash => Respin == null && Rules.NextSlotSubGameKey == GAME_TYPE_BONUS_CASH_RESPIN;

    /// <summary>The full grid won the largest jackpot.</summary>
    public bool IsWinMegaRespin => Respin is { Mega: > 0 };

    /// <summary>A last respin can pay nothing itself and still bring the win that was kept for it.</summary>
    public override bool WinCheck => CreditChange != 0;

    /// <summary>The first reel shows a scatter, and this one too.</summary>
    public bool IsExistScatter(int reelIndex) => CheckResultScatterByIndex(0) && CheckResultScatterByIndex(reelIndex);

    /// <summary>When the reels up to this one have stopped, scatters can still win.</summary>
    public bool IsRespectWinScatter(int reelIndex) => reelIndex >= 0 && CheckResultScatterByIndex(0)
        && GetSccatterCountUntilIndex(reelIndex) >= scattersNeeded[reelIndex];

    /// <summary>This reel turns on for more cash. Scatters, which promise more, come first.</summary>
    public bool IsCashEffectReel(int reelIndex) =>
        ReelCashEffectStartIndex >= 0 && reelIndex >= ReelCashEffectStartIndex && !IsScatterWinCheck && !IsExistScatter(2);

    protected override bool HasRound(SlotSpinResultData result) =>
        base.HasRound(result) || result.respin is { ReelDisplay: not null, Label: not null };

    // What the spin won that led to the respin is paid with it.
    protected override long Won(SlotResultData data)
    {
        if (Respin != null) return data.winningCoin + savedWinningCoin;
        savedWinningCoin = IsWinCash && !Spin.FreeSpinFlag ? data.winningCoin : 0;
        return data.winningCoin;
    }

    protected override void InitData()
    {
        if (spinInfo.windowModify.Count != 3) return;
        for (var row = 0; row < spinInfo.windowModify[1].Count; row++) spinInfo.windowModify[1][row] += BIG_NUMBER;
    }

    protected override void InitReelEffect()
    {
        var teases = Tuning.needReelEffectCount > 0 && !Tuning.buttonStopScatterEffect;
        ReelEffectStartIndex = teases && GetSccatterCountUntilIndex(0) >= Tuning.needReelEffectCount - 1 ? 1 : -1;
        var start = Spin.FreeSpinFlag ? -1 : FirstReelAfter(3, column => column.Count(id => id == machine.Config.goldId));
        if (start is > 0 and < 3 && CheckResultScatterByIndex(0) && !CheckResultScatterByIndex(2)) start = 3;
        ReelCashEffectStartIndex = start < spinInfo.windowTrim.Count ? start : -1;
    }

    protected override List<Cell> LineCells(WinPayLineData win) => Rules.GetPayLineByIndex(win.LineIndex) is not { } line ? []
        : [.. WinCells.OfPlaces(spinInfo.windowTrim, Places(line, spinInfo.windowTrim.Count), win.Num,
            id => id == win.Symbol || Tuning.listWildIds.Contains(id)).Distinct()];

    /// <summary>The places of a line. On three reels the large symbol stands for the three in the middle.</summary>
    public static List<Cell> Places(int[] line, int reels) => [.. line.Select((row, place) =>
        reels > 3 ? new Cell(place, row) : place is > 0 and < 4 ? new Cell(1, 0) : new Cell(place / 2, row))];
}

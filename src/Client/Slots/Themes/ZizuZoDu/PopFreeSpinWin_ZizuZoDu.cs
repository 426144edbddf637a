using Client.Ui;

namespace Client.Slots.ZizuZoDu;

/// <summary>The show of an expanding win counts up to all that the spin has won; the total grows only by the expanding part.</summary>
public sealed class PopFreeSpinWin_ZizuZoDu(ZizuZoDuSlot machine) : PopFreeSpinWin(machine)
{
    /// <summary>By then the amount has risen past it.</summary>
    private const double CauseDelay = 0.7;

    protected override long Shown => machine.Result.isExtanding ? machine.Result.ResultData.winningCoin : base.Shown;

    protected override bool HasMascot => !machine.Result.isExtanding;

    /// <summary>What has won so much stands below the amount: the symbol, and the multiplier of its splits.</summary>
    protected override Node? CreateShow()
    {
        if (!machine.Result.isExtanding || machine.Result.listExtandWinWindowInfoData is not [var win, ..]) return null;
        var symbol = new Figure(Consts_ZizuZoDu.Art + machine.Theme.Symbols[win.symbolId]) { Scale = new(1.4f) };
        symbol.Play(Consts_ZizuZoDu.ClipOf(win.symbolId, Consts_Common.MOTION_WIN));
        // Gold cannot be seen before golden coins.
        var shade = new Sprite("common/glow") { Size = new(1100, 600), Tint = Ramp.Navy.Ink };
        var show = new Node("cause") { Y = -70, Scale = new(0), Children = { shade, symbol } };
        if (machine.FreeReels.ResultLine.multiCount is > 1 and var multiple)
        {
            symbol.X = -124;
            show.Add(new Sprite(SlotFreeSpinResultLine_ZizuZoDu.PictureOf(multiple)) { X = 124 });
        }
        show.ScaleTo(1, 0.35).With(Ease.OutBack).Delay(CauseDelay);
        return show;
    }
}

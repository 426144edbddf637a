/*
 * Plays a free spin whose win is counted in two parts. Sequence_FreeSpin draws and counts the
 * ordinary wins, lets the books celebrate, then has the chosen symbol grow and counts its wins.
 * Both counts go through WinFreeBottomUITextState, which picks the part in Result.
 * BeginExtandingWins turns Wins to the expanding list for the second half, and ClearState turns it
 * back.
 */
namespace Client.Slots.ZizuZoDu;

/// <content>A free spin pays twice: its ordinary wins, then those of the symbol that has grown over its reels.</content>
public sealed partial class SubGameStateManager_ZizuZoDu
{
    protected override State GetFreeSpinGameState() => Sequence_FreeSpin();

    /// <summary>
    /// The condition of step 6 is read, and its inner sequence built, while the round is put
    /// together, so Result must already hold the sorted wins. Steps 7 and 8 have no condition.
    /// </summary>
    private SequencialState Sequence_FreeSpin() => FreeSpinRound(
        new(1, State_DrawPayLineFreeSpin, skip: true),
        new(2, () => WinFreeBottomUITextState(false)),
        new(3, StopDrawPayLineStateFreeSpin),
        new(4, ScatterWinEffectState, skip: true),
        new(5, CheckExtraPopState),
        new(6, State_ExtandSymbolFreeSpin(), When: Result.IsExtandSymbolWinPayLine),
        new(7, () => WinFreeBottomUITextState(true)),
        new(8, State_EndFxSpecialExpanding));

    private SequencialState State_ExtandSymbolFreeSpin() => new(
        new(0, State_DelayNext(Config.ExtandingWaitDelay)),
        new(1, FreeReels.State_AllSymbolLight),
        new(2, FreeReels.State_ExtandSymbolFreeSpin),
        new(3, State_DrawPayLineRepeateExtandSymbolFreeSpin, skip: true),
        new(4, State_DrawPayLineAllRepeateExtandSymbolFreeSpin),
        new(5, FreeReels.Sequence_ExtandSymbolEnd));

    // The wins stay in sight while they are counted.
    private void State_DrawPayLineFreeSpin()
    {
        var moreSpins = Result.IsScatterWinCheck;
        // Nothing is drawn if the expanding symbol won it all (500 of 500 leaves 0), or if books
        // make the sole line of a round that wins more spins: step 4 shows those.
        if (Result.NotExtandResultCoin < 1 || moreSpins && Result.spinInfo.WinPayLine is [{ Symbol: Consts_ZizuZoDu.SCATERANDWILD }])
            return;
        if (Result.IsBigWin && !moreSpins) Repeat(WinSymbolPaylineRepeate(isAll: true));
        else WinAllSymbolAni();
    }

    private IEnumerator<Wait> WinFreeBottomUITextState(bool isExtandSymbol)
    {
        // Must come first, as IsPartBigWin and CreditChange below read the part chosen here. Of
        // 300 ordinary and 700 expanding, the first call counts 300, the second 700.
        Result.SetCreditChangeAmount(isExtandSymbol);
        // One great show a spin: the ordinary part leaves it to the expanding one.
        var show = Result.IsPartBigWin && (isExtandSymbol || Result.ExtandResultCoin == 0);
        if (!Result.WinCheck) machine.BottomUI.ChangeBottomInfo(Spin.FreeSpinTotalWinMoney, SlotTextData.total_win);
        else if (show) yield return Wait.For(machine.Popups.ShowFreeSpinBigWin(Result.GetFreeSpinBigWinEffectTime()));
        else if (Result.CreditChange != 0) yield return Wait.For(machine.BottomUI.WinMoneyFreeSpinCounting(Tuning.winMoneyEffectTime));
    }

    private IEnumerator<Wait> State_DrawPayLineRepeateExtandSymbolFreeSpin()
    {
        FreeReels.SandWind.Blow(Config);
        // Before this call Wins is still the ordinary list.
        BeginExtandingWins();
        foreach (var win in Wins)
        {
            Sounds.PlaySFX("EffectSymbolExpendingWinCheck");
            yield return Wait.Seconds(WinSymbolPaylineByOrder_Extanding_ZizuZoDu(win));
        }
        if (Tuning.winSymbolDimmedUse) FreeReels.AllSymbolLight();
        yield return Wait.Seconds(Tuning.winIndividualDelayTime);
    }

    // This goes on until the next spin.
    private void State_DrawPayLineAllRepeateExtandSymbolFreeSpin()
    {
        FreeReels.SetActiveExtandingBG(false);
        BeginExtandingWins();
        Repeat(WinSymbolPaylineRepeate(isAll: true));
    }

    private void State_EndFxSpecialExpanding()
    {
        FreeReels.SandWind.Calm();
        FreeReels.ResultLine.ResetImageResultLine();
    }
}

using System.Globalization;

namespace Client.Slots;

/// <content>Free spins as nearly every machine has them. Themes change the transition and the text of the result, and put steps of their own into the tables.</content>
public partial class SubGameStateManager_Base
{
    private const float ExtraDelay = 0.5f, PaidTime = 1, TotalCountDelay = 2;

    private PopFreeSpin? feature;

    /// <summary>Opens a feature, tells of more free spins and counts their total.</summary>
    protected virtual PopFreeSpin Feature => feature ??= Machine.Popups.Register("pop_freeSpin", new PopFreeSpin(Machine));

    /// <summary>The round of a free spin.</summary>
    protected virtual State GetFreeSpinGameState() => new SequencialState(
        new(0, Machine.Reels.GetSpinState()),
        new(0, SpinBottomUITextState),
        new(1, new WaitSecondState(Tuning.reelStopAfterWaitTime, skippable: false)),
        new(2, DrawPayLineState, skip: true),
        new(2, WinFreeBottomUITextState),
        new(3, ScatterWinEffectState, skip: true),
        new(4, CheckExtraPopState),
        new(5, WinDelayState, skip: true),
        new(6, GetBaseStartState, when: Rules.StartBaseSpinMode),
        new(7, CheckLimitCoinState),
        new(8, SpinEndDelayState, skip: true, atEnd: LeaveFreeSpins));

    /// <summary>The way from the base game into free spins.</summary>
    protected virtual IEnumerator<Wait> GetFreeSpinStartState()
    {
        yield return Wait.Seconds(Tuning.freeSpinOpenPopupDelayTime);
        Machine.Popups.BuyFeature.Active = false;
        yield return Wait.For(Feature.OpenStart(Result.spinInfo.Data.addFreeSpinNum));
        Machine.Manager.PlayBgm();
        Machine.Sounds.PlaySFX("EffectIntroFreespins");
        yield return Wait.For(ChangeGame(true, () =>
        {
            BeginFeature();
            Spin.FreeSpinFlag = true;
            // What the spin won that led here is paid with all the others.
            Spin.FreeSpinTotalWinMoney = Result.CreditChange;
            Machine.Manager.ChangeFreeSpin();
        }));
    }

    /// <summary>Tells of free spins that a free spin won.</summary>
    protected virtual IEnumerator<Wait> CheckExtraPopState()
    {
        var spin = Result.spinInfo.Data;
        if (Rules.StartBaseSpinMode || spin.addFreeSpinNum < 1) yield break;
        yield return Wait.Seconds(ExtraDelay);
        Machine.Sounds.PlaySFX("EffectPopupFreespinsExtra");
        yield return Wait.For(Feature.OpenExtra(spin.addFreeSpinNum));
        Spin.TotalFreeSpinCount += spin.addFreeSpinNum;
        Spin.FreeSpinLeftCount = spin.leftNum;
    }

    /// <summary>The way back: the total, the base game, and the credit that grows by it.</summary>
    protected virtual IEnumerator<Wait> GetBaseStartState()
    {
        ClearState();
        yield return Wait.Seconds(Tuning.freeSpinTotalWinPopupDelayTime);
        long total = Spin.FreeSpinTotalWinMoney;
        Machine.Sounds.StopBGM();
        Machine.BottomUI.ChangeBottomInfo(Main(total), SlotTextData.win);
        yield return Wait.For(Feature.OpenTotal(total, FreeSpinResult(total)));
        yield return Wait.For(ChangeGame(false, ReturnToBase));
        yield return Wait.For(PayFeature(total));
        yield return Wait.Seconds(Tuning.freeSpinEndBasePlayDelayTime);
    }

    /// <summary>The base game is back, and with it what the player had set going.</summary>
    protected virtual void ReturnToBase()
    {
        Machine.Manager.ChangeBaseSpin();
        Machine.BaseReels.SetDepthResult(false);
        Machine.BaseReels.AllSymbolLight();
        Machine.Manager.PlayBgm();
        Machine.Popups.OpenBuyFeature();
        Spin.LoadAutoSpinData();
    }

    /// <summary>Changes what lies below a curtain; themes have transitions of their own.</summary>
    protected virtual IEnumerator<Wait> ChangeGame(bool toFreeSpins, Action change) => Machine.Add(new SlotCurtain()).Play(change);

    /// <summary>The line below the total of free spins.</summary>
    protected virtual string FreeSpinResult(long total) => string.Format(
        CultureInfo.InvariantCulture, SlotTextData.freespin_over_text, SlotStringUtil.GetComma(total / Math.Max(1, Rules.LineBetMoney)), Spin.TotalFreeSpinCount);

    /// <summary>A feature begins: automatic spins wait until it is over, a held turbo and a bought spin end with it.</summary>
    protected void BeginFeature()
    {
        if (Spin.AutoSpinFlag)
        {
            Spin.SaveAutoSpinData();
            Spin.StopAutoSpin();
        }
        Spin.TurboSpinFlag = Spin.TouchTurboSpinFlag = Spin.BuySpinFlag = false;
        Spin.SetCurrentState(SpinState.NOSKIPABLE);
        ClearState();
    }

    /// <summary>Pays the total of a feature into the credit, with a show when it is a great one. The scatters that won it celebrate.</summary>
    protected IEnumerator<Wait> PayFeature(long total)
    {
        var celebration = Run(Celebrate());
        var tier = Result.GetFreeSpinWinstate(total);
        if (tier == WinState.NORMAL)
        {
            Machine.TopUI.NoBigWinFreeSpinCounting();
            yield return Wait.Seconds(PaidTime);
        }
        else
        {
            yield return Wait.For(Machine.Popups.ShowFeatureWin(tier, total));
            Machine.TopUI.WinCoinFxOn(tier);
            yield return Wait.Seconds(TotalCountDelay);
            yield return Wait.For(Machine.TopUI.WinMoneyFreeSpinCounting());
        }
        Spin.FreeSpinTotalWinMoney = 0;
        celebration.Stop();
        Machine.BaseReels.AllSymbolLight();
    }

    private IEnumerator<Wait> Celebrate()
    {
        var scatters = Machine.BaseReels.SelectMany(reel => reel.Reel.Symbols).Where(symbol => symbol.symbol_id == Tuning.scatterId).ToList();
        if (scatters.Count == 0) yield break;
        Machine.BaseReels.AllSymbolDimmed();
        while (true)
        {
            foreach (var scatter in scatters)
            {
                scatter.Light();
                scatter.SetAnimation(Consts_Common.MOTION_WIN1, false);
            }
            yield return Wait.Seconds(Math.Max(LeastShow, scatters[0].GetAnimationDuration(Consts_Common.MOTION_WIN1)));
        }
    }
}

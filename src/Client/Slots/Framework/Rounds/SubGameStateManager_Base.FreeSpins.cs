namespace Client.Slots;

/// <content>The way into, through and out of free spins. What differs between machines stands in their <see cref="FreeSpinWay"/>.</content>
public partial class SubGameStateManager_Base
{
    private const float TotalCountDelay = 2;

    protected FreeSpinWay Way => Machine.ClientData.Base.freeSpinWay;

    /// <summary>The face with which the popup announces these free spins.</summary>
    protected virtual string StartFace => PopFreeSpin.StartFace;

    /// <summary>What the spin button shows on the way into a feature.</summary>
    protected virtual SpinState FeatureButtonState => SpinState.NOSKIPABLE;

    /// <summary>The round of a free spin.</summary>
    protected virtual State GetFreeSpinGameState() => FreeSpinRound(
        new(1, RevealState),
        new(2, DrawPayLineState, skip: true),
        new(2, WinFreeBottomUITextState),
        new(3, ScatterWinEffectState, skip: true),
        new(4, CheckExtraPopState));

    /// <summary>A free spin: the reels land, a pause, the given rows from order 1 on, and after the last spin the way back.</summary>
    protected SequencialState FreeSpinRound(params ReadOnlySpan<Row> rows) => new(
    [
        new(WhileTurning, Machine.Reels.GetSpinState()),
        new(WhileTurning, SpinBottomUITextState),
        new(AfterLanding, State_DelayNext(Tuning.reelStopAfterWaitTime)),
        .. rows,
        .. FreeSpinEndRows(),
    ]);

    /// <summary>The end of every free spin, for one that begins in its own way.</summary>
    protected Row[] FreeSpinEndRows() =>
    [
        new(WayOut - 1, WinDelayState, skip: true),
        new(WayOut, GetBaseStartState, when: Rules.StartBaseSpinMode),
        new(WayOut + 1, CheckLimitCoinState),
        new(WayOut + 2, SpinEndDelayState()),
    ];

    /// <summary>Brings the pictures of the way in, while the reels that win free spins still turn.</summary>
    protected virtual void PrepareFreeSpins()
    {
        Machine.Scenery.PrepareFreeSpins();
        App.Pictures.PrepareFigures(Machine.FigureOf(StartFace), Machine.FigureOf(Way.Transition));
    }

    /// <summary>The way from the base game into free spins: their popup, then the transition.</summary>
    protected virtual IEnumerator<Wait> GetFreeSpinStartState()
    {
        yield return Wait.Seconds(Tuning.freeSpinOpenPopupDelayTime);
        if (Way.PopupHidesBuy) Machine.Popups.BuyFeature.Active = false;
        yield return Wait.For(FreeSpinPopupState());
        Machine.Popups.BuyFeature.Active = false;
        yield return Wait.For(FreeSpinModeState());
        SpinReadyState();
    }

    /// <summary>Announces the free spins, and waits until the player starts them.</summary>
    protected virtual IEnumerator<Wait> FreeSpinPopupState()
    {
        if (Way.PopupStopsMusic) Machine.Sounds.StopBGM();
        Machine.Sounds.PlaySFX(Way.PopupSound);
        yield return Wait.For(Machine.Popups.FreeSpin.OpenStart(Result.spinInfo.Data.addFreeSpinNum, StartFace));
        if (Way.MusicAfterPopup) Machine.Manager.PlayBgm();
        FreeSpinPopupClosed();
        if (Way.AfterPopup > 0) yield return Wait.Seconds(Way.AfterPopup);
    }

    /// <summary>The player has started the free spins; the transition is yet to come.</summary>
    protected virtual void FreeSpinPopupClosed() { }

    /// <summary>The transition, behind which free spins take the place of the base game.</summary>
    protected virtual IEnumerator<Wait> FreeSpinModeState()
    {
        var transition = Machine.Add(new SlotTransition(Machine, Way.Transition));
        float length = transition.Length, delay = Machine.ClientData.Base.freeSpinFirstPlayDelayTime;
        Machine.Sounds.PlaySFX(Way.TransitionSound);
        At(Way.BeginAt, BeginFeature);
        // What the spin won that led here is paid with all the others.
        Spin.FreeSpinTotalWinMoney = Result.CreditChange;
        At(Way.FlagAt, () => Spin.FreeSpinFlag = true);
        At(Way.SwitchAt, SwitchToFreeSpins);
        if (Way.MusicAt is { } musicAt) At(musicAt, Machine.Manager.PlayBgm);
        At(Way.HideAt ?? Way.EndAt, transition.Destroy);
        yield return Wait.Seconds(Way.EndAt.At(length, delay));

        void At(SlotMoment moment, Action action)
        {
            if (moment.At(length, delay) is > 0 and var seconds) After(seconds, action);
            else action();
        }
    }

    /// <summary>The reels and the world of free spins appear: behind the transition, and when the player comes back to them.</summary>
    protected virtual void SwitchToFreeSpins() => Machine.Manager.ChangeFreeSpin();

    /// <summary>Goes on with the free spins that the player left.</summary>
    protected virtual IEnumerator<Wait> ResumeFreeSpins()
    {
        Spin.FreeSpinFlag = true;
        SetFreeSpinCount();
        SwitchToFreeSpins();
        yield return Wait.For(Machine.Uncovered);
        yield return Wait.Seconds(Tuning.freeSpinFirstPlayDelayTime);
    }

    /// <summary>Counts on from the last round; where that was no spin, or none was sent, from the spin before it.</summary>
    protected virtual void SetFreeSpinCount()
    {
        if ((Rules.SlotRuleData.prevResult?.spin ?? Rules.SlotRuleData.prevWindow?.spin) is { } last)
            Spin.TotalFreeSpinCount = Spin.FreeSpinLeftCount = last.leftNum != 0 ? last.leftNum : last.addFreeSpinNum;
    }

    /// <summary>Tells of free spins that a free spin won.</summary>
    protected virtual IEnumerator<Wait> CheckExtraPopState()
    {
        var spin = Result.spinInfo.Data;
        var popup = Machine.Popups.FreeSpin;
        if (Rules.StartBaseSpinMode || spin.addFreeSpinNum < 1) yield break;
        if (Way.ExtraDelay > 0) yield return Wait.Seconds(Way.ExtraDelay);
        Machine.Sounds.PlaySFX("EffectPopupFreespinsExtra");
        yield return Wait.For(popup.OpenExtra(spin.addFreeSpinNum, Way.ExtraFor));
        Spin.TotalFreeSpinCount += spin.addFreeSpinNum;
        Spin.FreeSpinLeftCount = spin.leftNum;
    }

    /// <summary>The way back: the total, the base game, and the credit that grows by it.</summary>
    protected virtual IEnumerator<Wait> GetBaseStartState()
    {
        SpinReadyState();
        yield return Wait.Seconds(Tuning.freeSpinTotalWinPopupDelayTime);
        var total = Spin.FreeSpinTotalWinMoney;
        yield return Wait.For(FreeSpinTotalPopupState(total));
        if (Way.BaseMusic == BaseMusicBack.PopupClosed) Machine.Manager.PlayBgm();
        ReturnToBase();
        yield return Wait.For(PayFeature(total));
        if (Way.BaseMusic == BaseMusicBack.AfterCelebration) Machine.Manager.PlayBgm();
        yield return Wait.Seconds(Tuning.freeSpinEndBasePlayDelayTime);
    }

    /// <summary>Counts the total up, and waits until the player confirms it.</summary>
    protected virtual IEnumerator<Wait> FreeSpinTotalPopupState(long total)
    {
        Machine.Sounds.StopBGM();
        Machine.BottomUI.ChangeBottomInfo(total, SlotTextData.win);
        yield return Wait.For(Machine.Popups.FreeSpin.OpenTotal(total, FreeSpinResult(total)));
    }

    /// <summary>The line below the total of free spins.</summary>
    protected virtual string FreeSpinResult(long total) => Way.ColorsEndText
        ? SlotStringUtil.GetColorTextLineBet(InLineBets(total), Spin.AllFreeSpins)
        : FreeSpinResult(total, Way.EndText ?? SlotTextData.freespin_over_text);

    /// <summary>Such a line in other words: {0} is the total in line bets, {1} the number of spins.</summary>
    protected string FreeSpinResult(long total, string text) =>
        string.Format(null, text, SlotStringUtil.GetComma(InLineBets(total)), Spin.AllFreeSpins);

    private long InLineBets(long total) => total / Math.Max(1, Rules.LineBetMoney);

    /// <summary>The base game is back, and with it what the player had set going.</summary>
    protected virtual void ReturnToBase()
    {
        Machine.Manager.ChangeBaseSpin();
        Machine.Manager.WaitWithinRound();
        Machine.BaseReels.SetDepthResult(false);
        Machine.BaseReels.AllSymbolLight();
        Machine.Popups.OpenBuyFeature();
        Machine.Popups.BuyFeature.Deactive();
        Spin.LoadAutoSpinData();
    }

    /// <summary>A feature begins: automatic spins wait until it is over, a held turbo and a bought spin end with it.</summary>
    protected void BeginFeature()
    {
        if (Spin.AutoSpinFlag)
        {
            Spin.SaveAutoSpinData();
            Spin.StopAutoSpin();
        }
        Spin.TurboSpinFlag = Spin.TouchTurboSpinFlag = Spin.BuySpinFlag = false;
        Spin.SetCurrentState(FeatureButtonState);
        ClearState();
    }

    /// <summary>How great a show the total of a feature gets.</summary>
    protected virtual WinState FeatureTier(long total) => Result.GetFreeSpinWinstate(total);

    /// <summary>Pays the total of a feature into the credit, with a show when it is a great one. Its scatters celebrate.</summary>
    protected IEnumerator<Wait> PayFeature(long total)
    {
        double passEnds = 0;
        var tier = FeatureTier(total);
        if (tier == WinState.NORMAL)
        {
            Machine.TopUI.NoBigWinFreeSpinCounting();
            if (Way.SmallTotalFor != default) yield return Wait.Seconds(Way.SmallTotalFor.At(FreeSpinEndScatterEffect()));
        }
        else
        {
            var celebration = Run(ScatterAnimationCoroutine());
            yield return Wait.For(Machine.Popups.ShowFeatureWin(tier, total));
            Machine.TopUI.WinCoinFxOn(tier);
            yield return Wait.Seconds(TotalCountDelay);
            yield return Wait.For(Machine.TopUI.WinMoneyFreeSpinCounting());
            celebration.Stop();
            if (Way.FinishesScatterPass) yield return Wait.Seconds(passEnds - App.Clock.Moment);
        }
        Spin.FreeSpinTotalWinMoney = 0;
        Spin.BeforeReturn = default;
        Machine.BaseReels.AllSymbolLight();

        IEnumerator<Wait> ScatterAnimationCoroutine()
        {
            while (FreeSpinEndScatterEffect() is > 0 and var time)
            {
                passEnds = App.Clock.Moment + time;
                if (!Way.RepeatsScatterPass) break;
                yield return Wait.Seconds(time);
            }
        }
    }

    /// <summary>One pass of the scatters on the reels of the base game; says for how long, 0 without any.</summary>
    protected virtual float FreeSpinEndScatterEffect()
    {
        if (!Machine.BaseReels.Seen.Any(symbol => symbol.symbol_id == Tuning.scatterId)) return 0;
        Machine.BaseReels.AllSymbolDimmed();
        LiftScatters(Machine.BaseReels, Symbol.TypeDepth.OVER_FRAME);
        return PlayScatters(Machine.BaseReels, Way.ScatterClip);
    }
}

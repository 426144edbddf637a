using System.Globalization;

namespace Client.Slots;

/// <summary>The standard steps of a spin, and the round of the base game made of them. Themes put their own steps into tables of the same kind.</summary>
public partial class SubGameStateManager_Base(SlotMachine machine) : SlotPart(machine)
{
    private const float LeastShow = 0.5f;
    private const float BigWinCoinsDelay = 2;

    private Routine? show;
    private double showEnds;

    /// <summary>What the machine does from the press until the answer is there.</summary>
    public virtual State FakeSpinState() => new SequencialState(
        new(0, SpinReadyState),
        new(1, AutoSpinCheck),
        new(2, Machine.Reels.GetFakeSpinState()),
        new(2, () => PlayReelSound(true)));

    /// <summary>The round of a game within the machine.</summary>
    public virtual State GetSlotGameState(string subGameKey) => subGameKey == GAME_TYPE_FREE_BASIC ? GetFreeSpinGameState() : GetBaseGameState();

    /// <summary>Ends all show of wins: lines, lights, effects.</summary>
    public virtual void ClearState()
    {
        StopSymbolWinAniRoutine();
        Machine.PayLines.ClearLines();
        Machine.Reels.AllSymbolLight();
        Machine.Reels.ResetReelMachine();
    }

    /// <summary>Ends the show that goes on after the round.</summary>
    public void StopSymbolWinAniRoutine() => show?.Stop();

    /// <summary>The round of the base game, in which most themes change little.</summary>
    protected virtual State GetBaseGameState()
    {
        bool big = Result.IsBigWin;
        int after = big ? 4 : 2;
        return new SequencialState(
            new(0, Machine.Reels.GetSpinState()),
            new(0, SpinBottomUITextState),
            new(1, DelayTimeState(Tuning.reelStopAfterWaitTime)),
            new(2, DrawPayLineState, skip: true),
            new(2, BaseBigWinCheckState, when: big),
            new(big ? 3 : 2, WinBaseBottomUITextState, skip: true),
            new(after, SpinButtonEnableState),
            new(after + 1, SymbolAniCheckState, skip: true),
            new(after + 2, WinDelayState, skip: true),
            new(after + 3, DrawPayLineSequenceState, skip: true),
            new(after + 4, ScatterWinEffectState, skip: true),
            new(after + 5, CheckLimitCoinState),
            new(after + 6, GetFreeSpinStartState, when: Rules.StartFreeSpinMode),
            new(after + 7, SpinEndDelayState, skip: true));
    }

    /// <summary>The round leads into a feature: its win is paid with all that the feature brings.</summary>
    protected virtual bool WinsFeature => Rules.StartFreeSpinMode;

    protected static State DelayTimeState(float waitSecond) => new WaitSecondState(waitSecond);

    protected void SpinReadyState() => ClearState();

    protected void AutoSpinCheck()
    {
        if (Spin.AutoSpinFlag) Spin.AutoSpinCount++;
    }

    /// <summary>Starts or ends the sound of turning reels.</summary>
    protected virtual void PlayReelSound(bool isPlay) { }

    protected IEnumerator<Wait> SpinBottomUITextState()
    {
        yield return Wait.Seconds(Tuning.spinningMainInfoDelayTime);
        if (Spin.FreeSpinFlag) Machine.BottomUI.ChangeBottomInfo(Main(Spin.FreeSpinTotalWinMoney), SlotTextData.total_win);
        else Machine.BottomUI.ChangeBottomInfo("", SlotTextData.good_luck);
    }

    /// <summary>Shows all wins at once. A big win goes on showing them for as long as its popup counts.</summary>
    protected virtual IEnumerator<Wait> DrawPayLineState()
    {
        bool scatters = Result.IsScatterWinCheck;
        if (!Result.WinCheck || scatters && Result.spinInfo.listWinPayLineAll.Count == 1) yield break;
        if (scatters) Machine.Sounds.PlaySFX("EffectSymbolScatterHit");
        if (!Spin.FreeSpinFlag) Machine.BottomUI.ChangeBottomInfo("", SlotTextData.win);
        float time = 0;
        if (Result.IsBigWin && !scatters) Repeat(AllWinners());
        else time = WinAllSymbolAni();
        yield return Wait.Seconds(Spin.TurboSpinFlag ? Tuning.turboSkipAniDuration : time);
    }

    protected IEnumerator<Wait> BaseBigWinCheckState()
    {
        if (!Result.IsBigWin || WinsFeature) yield break;
        yield return Wait.For(Machine.Popups.ShowBigWin(Result.CurrentWinState, Result.CreditChange));
        Machine.TopUI.WinCoinFxOn(Result.CurrentWinState);
    }

    protected IEnumerator<Wait> WinBaseBottomUITextState()
    {
        if (!Result.WinCheck)
        {
            Machine.BottomUI.ChangeBottomInfo("0", SlotTextData.win);
            yield break;
        }
        var bottom = Machine.BottomUI.WinMoneyBaseCounting();
        if (WinsFeature)
        {
            yield return Wait.For(bottom);
            yield break;
        }
        if (Result.IsBigWin) yield return Wait.Seconds(BigWinCoinsDelay);
        yield return Wait.For(Machine.TopUI.WinMoneyBaseCounting());
    }

    protected IEnumerator<Wait> WinFreeBottomUITextState()
    {
        if (!Result.WinCheck) Machine.BottomUI.ChangeBottomInfo(Main(Spin.FreeSpinTotalWinMoney), SlotTextData.total_win);
        else if (!Result.IsBigWin) yield return Wait.For(Machine.BottomUI.WinMoneyFreeSpinCounting(Tuning.winMoneyEffectTime));
        else yield return Wait.For(Machine.Popups.ShowFreeSpinBigWin(Result.GetFreeSpinBigWinEffectTime()));
    }

    /// <summary>Gives the spin button back while the wins are still shown.</summary>
    protected IEnumerator<Wait> SpinButtonEnableState()
    {
        if (Spin.FreeSpinFlag || Spin.AutoSpinFlag || Spin.TurboSpinFlag || WinsFeature || Result.LimitAlert != null) yield break;
        yield return Wait.Seconds(Tuning.reelStopSpinButtonEnableDelayTime);
        Machine.Manager.ManagerState = SlotManagerState.Waiting;
        Spin.SetCurrentState(SpinState.SPIN);
    }

    /// <summary>Lets the symbols of a big win come to the end of their motion.</summary>
    protected IEnumerator<Wait> SymbolAniCheckState()
    {
        if (!Result.IsBigWin || WinsFeature || !ShowsWinsAfterwards) yield break;
        StopSymbolWinAniRoutine();
        yield return Wait.Seconds(showEnds - App.Clock.Moment);
        Machine.PayLines.ClearLines();
        Machine.Reels.AllSymbolLight();
    }

    protected IEnumerator<Wait> WinDelayState()
    {
        if (Result.WinCheck && (Spin.FreeSpinFlag || !Spin.AutoSpinFlag || Spin.AutoSpinLastRound)) yield return Wait.Seconds(Tuning.winAllEffectAfterWaitTime);
    }

    /// <summary>Begins to show the wins one by one; that goes on after the round.</summary>
    protected virtual void DrawPayLineSequenceState()
    {
        if (!Result.WinCheck || !ShowsWinsAfterwards || Spin.FreeSpinFlag || WinsFeature) return;
        StopSymbolWinAniRoutine();
        Machine.PayLines.ClearLines();
        if (!Tuning.winSymbolDimmedUse) Machine.Reels.AllSymbolLight();
        Repeat(OneByOne(Result.ListWinWindowInfoData.Count));
    }

    protected virtual IEnumerator<Wait> ScatterWinEffectState()
    {
        if (!Result.IsScatterWinCheck) yield break;
        if (Tuning.allWinSymbolDimmedUse) Machine.Reels.AllSymbolDimmed();
        float time = LeastShow;
        foreach (var symbol in Result.ListWinWindowInfoData.Where(win => win.symbolId == Tuning.scatterId).SelectMany(Symbols))
        {
            symbol.SetAnimation(Consts_Common.MOTION_WIN1, false);
            symbol.Light();
            time = Math.Max(time, symbol.GetAnimationDuration(Consts_Common.MOTION_WIN1));
        }
        Machine.Sounds.PlaySFX("EffectSymbolScatterHit");
        yield return Wait.Seconds(time);
    }

    /// <summary>Tells the player that he holds too much, once the round and its feature are over.</summary>
    protected IEnumerator<Wait> CheckLimitCoinState()
    {
        if (Rules.NextSlotSubGameKey != GAME_TYPE_BASE || Result.LimitAlert == null) yield break;
        Result.LimitAlert = null;
        yield return Wait.For(Machine.Popups.Ask(new(SlotTextData.coin_limit, SlotTextData.coin_limit_alert, new(SlotTextData.leave, Machine.Manager.GoLobby))
        {
            Cancel = new(SlotTextData.confirm),
        }));
    }

    protected IEnumerator<Wait> SpinEndDelayState()
    {
        if (Rules.StartFreeSpinMode) yield return Wait.Seconds(Tuning.freeSpinFirstPlayDelayTime);
        else if (!Result.WinCheck && (Spin.AutoSpinFlag || Spin.FreeSpinFlag)) yield return Wait.Seconds(Tuning.autoSpinDelayTime);
    }

    /// <summary>The end of a round: after the last free spin the machine is in its base game again.</summary>
    protected void LeaveFreeSpins()
    {
        if (Rules.StartBaseSpinMode) Spin.FreeSpinFlag = false;
    }

    /// <summary>Shows every win at once, and says for how long.</summary>
    protected virtual float WinAllSymbolAni()
    {
        if (Tuning.allWinSymbolDimmedUse) Machine.Reels.AllSymbolDimmed();
        Machine.Reels.SetDepthResult(true);
        float time = LeastShow;
        foreach (var win in Result.ListWinWindowInfoData) time = ShowWin(win, time, true);
        return time;
    }

    /// <summary>Shows one win with its amount, and says for how long.</summary>
    protected virtual float WinSymbolPaylineByOrder(int index)
    {
        if (Tuning.winSymbolDimmedUse) Machine.Reels.AllSymbolDimmed();
        if (index >= Result.ListWinWindowInfoData.Count) return 0;
        var win = Result.ListWinWindowInfoData[index];
        ShowLineText(win);
        Machine.Reels.SetDepthResult(true);
        return ShowWin(win, LeastShow, false);
    }

    protected void ShowLineText(WinWindowInfoData win) => Machine.BottomUI.ChangeBottomInfo(Main(Result.CreditChange), string.Format(
        CultureInfo.InvariantCulture, SlotTextData.line_get_money, win.payLine + 1, SlotStringUtil.GetLastSize(Result.GetPayLineDataByPayLine(win.payLine)?.Earning ?? 0, 20)));

    /// <summary>What a theme adds to a winning symbol.</summary>
    protected virtual void SymbolWinExtraSetting(Symbol symbol) { }

    /// <summary>Wins are still shown when the round is over: not between spins that follow by themselves.</summary>
    protected bool ShowsWinsAfterwards => (!Spin.AutoSpinFlag || Spin.AutoSpinLastRound) && !(Spin.TurboSpinFlag && Spin.TouchTurboSpinFlag);

    /// <summary>The symbols of a win that are on the reels.</summary>
    protected IEnumerable<Symbol> Symbols(WinWindowInfoData win) => win.listCell.Select(Machine.Reels.GetSymbolTrim).OfType<Symbol>();

    /// <summary>Runs a show that goes on after the round, in place of the one before.</summary>
    protected void Repeat(IEnumerator<Wait> steps)
    {
        StopSymbolWinAniRoutine();
        show = Run(steps);
    }

    protected static string Main(long sum) => SlotStringUtil.GetLastSize(sum, 28);

    private float ShowWin(WinWindowInfoData win, float time, bool isAll)
    {
        bool overLine = isAll ? Tuning.isWinAllSymbolOverLine : Tuning.isWinSymbolOverLine;
        var symbols = new List<Symbol>();
        foreach (var cell in win.listCell)
        {
            if (Machine.Reels.GetSymbolTrim(cell) is not { } symbol) continue;
            symbols.Add(symbol);
            symbol.SetDepthType(overLine ? Symbol.TypeDepth.OVER_LINE : Symbol.TypeDepth.OVER_FRAME);
            SymbolWinExtraSetting(symbol);
            symbol.SetAnimation(Consts_Common.MOTION_WIN, false);
            symbol.Light();
            time = Math.Max(time, symbol.GetAnimationDuration(Consts_Common.MOTION_WIN));
        }
        foreach (var (symbol, cell) in symbols.Zip(win.listCell)) Machine.PayLines.DrawBoxLine(symbol, win.payLine, cell, time, isAll);
        Machine.PayLines.DrawPayLine(win.payLine, symbols, time, isAll);
        return time;
    }

    private IEnumerator<Wait> AllWinners()
    {
        while (true)
        {
            float time = WinAllSymbolAni();
            showEnds = App.Clock.Moment + time;
            yield return Wait.Seconds(time);
        }
    }

    private IEnumerator<Wait> OneByOne(int maxCount)
    {
        while (true)
        {
            for (int index = 0; index < maxCount; index++) yield return Wait.Seconds(WinSymbolPaylineByOrder(index));
            if (Tuning.winSymbolDimmedUse) Machine.Reels.AllSymbolLight();
            yield return Wait.Seconds(Tuning.winIndividualDelayTime);
        }
    }
}

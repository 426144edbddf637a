namespace Client.Slots.PrairieWolf;

/// <content>The cash respin, won in the base game or in free spins: coins stay until no new ones come, then all are paid.</content>
public sealed partial class SubGameStateManager_PrairieWolf
{
    private const int COUNT_RESET_RESPIN = 3, CollectSounds = 6;
    private const string StartCount = "RESPIN_STARTCOUNT";
    private const float AfterHit = 0.5f, AfterCenterHit = 1, BeforeEnd = 2, MegaDelay = 2, OpenedDelay = 2, BeforeReturn = 1, JackpotStay = 1;

    private long winDirMoney;
    private int indexSound;

    // Six coins on the reels.
    private IEnumerator<Wait> State_WinCashSymbol()
    {
        StopSymbolWinAniRoutine();
        machine.PayLines.ClearLines();
        if (Tuning.allWinSymbolDimmedUse) machine.BaseReels.AllSymbolDimmed();
        Sounds.StopBGM();
        Sounds.PlaySFX("EffrctSymbolCashHit");
        yield return Wait.Seconds(machine.BaseReels.PlayWinCashSymbol() + AfterHit);
    }

    // The large coin in the middle of free spins.
    private IEnumerator<Wait> State_CenterCashSymbol()
    {
        if (Tuning.allWinSymbolDimmedUse) machine.FreeReels.AllSymbolDimmed();
        var large = (Symbol_PrairieWolf_Cash)machine.FreeReels.Center.GetSymbolTrim(0)!;
        large.Light();
        large.SetDepthType(Symbol.TypeDepth.OVER_FRAME);
        Sounds.StopBGM();
        Sounds.PlaySFX("EffrctSymbolCashHit");
        yield return Wait.Seconds(large.PlayAnimationWin() + AfterCenterHit);
    }

    private IEnumerator<Wait> EnterRespin()
    {
        yield return Wait.Seconds(Config.DelayRespinPopup);
        Sounds.PlaySFX("EffectPopupCashrespinIntro");
        yield return Wait.For(machine.Transition.Play(Spin.FreeSpinFlag, () =>
        {
            BeginFeature();
            Spin.FreeSpinFlag = false;
            ShowRespin(Result.spinInfo.Data, null);
        }));
        yield return Wait.For(machine.Feature.OpenRespin(LocalizingManager.GetStr("slot_respin_start")));
        Sounds.StopSFX("EffectPopupCashrespinIntro");
        machine.Manager.PlayBgm();
        Sounds.PlaySFX("EffectCashrespinReelReset");
    }

    private IEnumerator<Wait> GoOnWithRespin(Action next)
    {
        var last = Rules.SlotRuleData.prevResult!;
        Spin.FreeSpinFlag = false;
        ShowRespin(last.spin, last.respin);
        if (machine.Respin.IsFree) SetFreeSpinCount();
        machine.Manager.PlayBgm();
        yield return Wait.Seconds(Config.DelayRespinReelRestart);
        next();
    }

    /// <summary>Lays the grid of the last respin, or of the spin that won the first one.</summary>
    private void ShowRespin(S_SlotSpinData? spin, CashRespinData? respin)
    {
        if (respin != null) machine.Respin.Build(respin.ReelDisplay!, (column, row) => respin.Label![column][row]);
        else
        {
            var window = Result.View(spin).windowTrim;
            machine.Respin.Build(window, (column, row) => Reel_PrairieWolf.LabelOf(spin!, column, row, window[column].Count));
        }
        machine.Manager.SetActiveReelMachine(GAME_TYPE_BONUS_CASH_RESPIN);
        Spin.SetCurrentState(SpinState.EXCEPTION_NOSKIPABLE);
        machine.BottomUI.ActiveRespinButton(true);
        machine.BottomUI.ChangeBottomInfo("", SlotTextData.good_luck);
        machine.BottomUI.CountRespin = respin?.Left ?? (int)spin!.Option(StartCount, COUNT_RESET_RESPIN);
    }

    /// <summary>The strips turn until the answer is there.</summary>
    private SequencialState Sequence_FakeRespin()
    {
        return new(new Row(0, Turn, skip: true));

        IEnumerator<Wait> Turn()
        {
            machine.BottomUI.CountRespin--;
            machine.Respin.FakeRespin();
            Sounds.PlaySFX("EffectCashrespinReelStart");
            yield return Wait.Until(() => false);
        }
    }

    private SequencialState Sequence_Respin()
    {
        bool over = Rules.NextSlotSubGameKey != GAME_TYPE_BONUS_CASH_RESPIN, free = machine.Respin.IsFree;
        return new(
            new(0, () => machine.Respin.Land(Result.Respin!)),
            new(1, State_RespinResultUpdateUI),
            new(2, new WaitSecondState(Config.DelayRespinReelRestart, skippable: false), !over),
            new(2, State_CheckPopupMega, when: over),
            new(3, EndRespin, when: over && !free),
            new(3, EndFreeRespin, when: over && free),
            new(4, GetBaseStartState, when: free && Rules.NextSlotSubGameKey == GAME_TYPE_BASE),
            new(5, LeaveFreeSpins, when: over),
            new(6, CheckLimitCoinState));
    }

    // A new coin starts the count again.
    private IEnumerator<Wait> State_RespinResultUpdateUI()
    {
        int left = Result.Respin!.Left;
        if (left == COUNT_RESET_RESPIN) yield return Wait.Seconds(Config.DelayRespinResultUpdateUI);
        machine.BottomUI.CountRespin = left;
        if (left != COUNT_RESET_RESPIN) yield break;
        Sounds.PlaySFX("EffectCashrespinReelReset");
        machine.BottomUI.ResetRespins();
    }

    // No more coins come: silence, then the jackpot of a full grid.
    private IEnumerator<Wait> State_CheckPopupMega()
    {
        yield return Wait.Seconds(BeforeEnd);
        Sounds.StopBGM();
        Sounds.PlaySFX("EffectPopupCashrespinMidd");
        yield return Wait.Seconds(Config.DelayTimeFinishedRapidCash);
        (winDirMoney, indexSound) = (0, 0);
        if (!Result.IsWinMegaRespin) yield break;
        yield return Wait.Seconds(MegaDelay);
        winDirMoney = Symbol_PrairieWolf_Cash.WorthOf(machine, "MEGA");
        Sounds.PlaySFX("EffectPopupJackpotMega");
        machine.Scenery.Howl();
        yield return Wait.For(machine.Jackpot.Open("MEGA", winDirMoney, Config.DurationMegaJackPotCount, JackpotStay + Config.DurationCloseMegajackpot));
        machine.BottomUI.ChangeBottomInfo(Main(winDirMoney), SlotTextData.win);
    }

    private IEnumerator<Wait> EndRespin()
    {
        yield return Wait.For(ProcessPlayFinished([.. machine.Respin.WonCoins, .. machine.Respin.FirstCoins]));
        CopyCoins(machine.BaseReels);
        yield return Wait.Seconds(Config.DelayTimeEffectPopupCashrespinEnd);
        Sounds.PlaySFX("EffectPopupCashrespinEnd");
        yield return Wait.For(machine.Transition.Play(false, () =>
        {
            LeaveRespin();
            ReturnToBase();
            machine.Manager.PlayBgm();
        }));
        yield return Wait.For(BaseBigWinCheckState());
        yield return Wait.For(WinBaseBottomUITextState());
    }

    private IEnumerator<Wait> EndFreeRespin()
    {
        // The large coin opens into nine, and all nine pay at once.
        var large = machine.Respin.FirstCoins.First(coin => coin.IsBigCash);
        yield return Wait.For(machine.Expand.PlayExpand(() =>
        {
            large.Active = false;
            machine.Expand.SetDummySymbolGold(large.Multi);
        }));
        yield return Wait.Seconds(OpenedDelay);
        PlayCollectSound();
        foreach (var coin in machine.Expand.Symbols.Cast<Symbol_PrairieWolf_Cash>()) Collect(coin);
        yield return Wait.Seconds(Config.TimeMoveCash + Config.TimeIntervalCash);
        yield return Wait.For(ProcessPlayFinished([.. machine.Respin.FirstCoins.Where(coin => !coin.IsBigCash), .. machine.Respin.WonCoins]));
        yield return Wait.Seconds(BeforeReturn);

        CopyCoins(machine.FreeReels);
        string label = large.Multi;
        Sounds.PlaySFX("EffectPopupCashrespinEnd");
        yield return Wait.For(machine.Transition.Play(true, () =>
        {
            LeaveRespin();
            Spin.FreeSpinFlag = true;
            Spin.SetCurrentState(SpinState.NOSKIPABLE);
            // After the last free spin the respin stands for it.
            Rules.CurSlotSubGameKey = GAME_TYPE_FREE_BASIC;
            machine.Manager.SetActiveReelMachine(GAME_TYPE_FREE_BASIC);
            machine.FreeReels.SetDepthResult(false);
            machine.FreeReels.AllSymbolLight();
            machine.FreeReels.Center.Active = false;
            machine.Expand.SetDummySymbolGold(label);
        }));
        if (Result.GetFreeSpinBigWinEffectTime() > 0) yield return Wait.For(machine.Popups.ShowFreeSpinBigWin(Result.GetFreeSpinBigWinEffectTime()));
        else yield return Wait.For(machine.BottomUI.WinMoneyFreeSpinCounting(Tuning.winMoneyEffectTime));
        yield return Wait.For(ExpandCenter());
        machine.Manager.PlayBgm();
        yield return Wait.Seconds(Tuning.freeSpinFirstPlayDelayTime);
    }

    private void LeaveRespin()
    {
        machine.BottomUI.ActiveRespinButton(false);
        machine.BottomUI.ChangeBottomInfo("", "");
        machine.Respin.Empty();
        machine.Expand.AllClearSymbol();
    }

    /// <summary>The reels show the coins that the respin brought.</summary>
    private void CopyCoins(ReelMachine_PrairieWolf reels)
    {
        var grid = Result.Respin!;
        for (int column = 0; column < grid.ReelDisplay!.Length; column++)
            for (int row = 0; row < grid.ReelDisplay[column].Length; row++)
            {
                if (!Config.IsCashSymbol(grid.ReelDisplay[column][row])) continue;
                var reel = (Reel_PrairieWolf)reels[column].Reel;
                var coin = reel.GetSymbolTrim(row) as Symbol_PrairieWolf_Cash ?? reel.ChangeSymbolTrim(row, reel.IsCenterBigReel ? Config.BigCashId : Config.GoldId) as Symbol_PrairieWolf_Cash;
                coin?.SetCashText(grid.Label![column][row]);
            }
    }

    // One amount after another flies into the bar.
    private IEnumerator<Wait> ProcessPlayFinished(List<Symbol_PrairieWolf_Cash> coins)
    {
        foreach (var coin in coins)
        {
            PlayCollectSound();
            Collect(coin);
            yield return Wait.Seconds(Config.TimeMoveCash + Config.TimeIntervalCash);
        }
        yield return Wait.Seconds(Config.DelayFinished);
    }

    private void PlayCollectSound() => Sounds.PlaySFX($"EffectCashrespinReelEnd{Math.Min(++indexSound, CollectSounds)}");

    private void Collect(Symbol_PrairieWolf_Cash coin)
    {
        long sum = winDirMoney += coin.Worth;
        coin.PlayFinished();
        new DIrTextCash_PrairieWolf(machine, coin.Worth).Fly(coin.Middle).Then(() => machine.BottomUI.Collect(sum));
    }
}

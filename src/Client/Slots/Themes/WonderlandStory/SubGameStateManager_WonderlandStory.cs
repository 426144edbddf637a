using static Client.Slots.Consts_Common;
using static Shared.Consts_WonderlandStory;

namespace Client.Slots.WonderlandStory;

/// <summary>The garden's rounds. This part holds the base game and what both features share: their transition, wheel and total.</summary>
public sealed partial class SubGameStateManager_WonderlandStory(WonderlandStorySlot machine) : SubGameStateManager_Base(machine)
{
    private const float LeastShow = 0.5f, UntilStopped = 1000, AfterArrival = 0.1f;

    private SlotTransition? transition;

    private new SlotRuleManager_WonderlandStory Rules => machine.Rules;
    private new SlotResultManager_WonderlandStory Result => machine.Result;
    private ConfigData_WonderlandStory Config => machine.Config;
    private SlotSoundManager Sounds => machine.Sounds;
    private SlotBottomUI_WonderlandStory Bar => machine.BottomUI;

    protected override bool Shows(WinWindowInfoData win) => win.symbolId is not (SYMBOL_SCATTER or SYMBOL_BONUS);

    protected override bool WinsFeature => Rules.StartFreeSpinMode || Rules.StartBonusModeFromBaseSpin;

    protected override bool PaysWithFeature => false;

    protected override bool FinishesBigWinShow => !Rules.StartFreeSpinMode && ShowsWinsAfterwards;

    protected override State GetBaseGameState()
    {
        if (Rules.IsBonusGame) Prepare(ETYPE_SPIN.BONUS);
        return base.GetBaseGameState();
    }

    protected override IEnumerator<Wait> DrawPayLineState()
    {
        if (!Result.WinCheckWithOutSctterAndBonus) yield break;
        if (!Rules.IsBonusGame) Bar.ChangeBottomInfo("", SlotTextData.win);
        float time = 0;
        if (Result.IsBigWin && !WinsFeature) Repeat(WinSymbolPaylineRepeate(isAll: true));
        else time = WinAllSymbolAni();
        yield return Wait.Seconds(Math.Max(Spin.TurboSpinFlag ? Tuning.turboSkipAniDuration : time, LeastShow));
    }

    // As in a free spin, three or four bets make no big win.
    protected override WinState FeatureTier(long total) =>
        base.FeatureTier(total) is > WinState.BIG_WIN and var tier ? tier : WinState.NORMAL;

    protected override float FreeSpinEndScatterEffect() =>
        Rules.StartBaseSpinModeFromBonus ? BonusSymbolAnimaion() : base.FreeSpinEndScatterEffect();

    /// <summary>One pass of the bonus symbols on the reels of the base game; says for how long.</summary>
    private float BonusSymbolAnimaion()
    {
        Machine.BaseReels.AllSymbolDimmed();
        Machine.BaseReels.SetDepthResult(true);
        return PlaySymbols(Machine.BaseReels, SYMBOL_BONUS, MOTION_WIN);
    }

    /// <summary>Brings the pictures of a feature, while the reels that win it still turn.</summary>
    private void Prepare(ETYPE_SPIN type)
    {
        machine.Wheel.Prepare();
        App.Pictures.PrepareFigures(Machine.FigureOf(TransitionOf(type)));
        if (type == ETYPE_SPIN.FREE)
        {
            Machine.Scenery.PrepareFreeSpins();
            return;
        }
        machine.BonusGame.Prepare();
        App.Pictures.PrepareFigures(WonderlandStorySlot.Art(SlotManager_WonderlandStory.BonusWorld));
    }

    private string TransitionOf(ETYPE_SPIN type) => type == ETYPE_SPIN.FREE ? Way.Transition : "transition-bonus";

    /// <summary>Covers the base game; ends while it is hidden.</summary>
    private IEnumerator<Wait> State_Transitions(ETYPE_SPIN type)
    {
        yield return Wait.Seconds(Tuning.freeSpinOpenPopupDelayTime);
        Machine.Popups.BuyFeature.Active = false;
        Sounds.StopBGM();
        Sounds.PlaySFX("EffectPopupFreespinsTransition");
        Result.OldWinningCoin = 0;
        BeginFeature();
        Sounds.PlaySFX(type == ETYPE_SPIN.FREE ? "EffectPopupFreespinsIntro" : "EffectPopupBonusIntro");
        transition = Machine.Add(new SlotTransition(Machine, TransitionOf(type)));
        if (type == ETYPE_SPIN.BONUS) Bar.ChangeBottomInfo("", "");
        yield return Wait.Seconds(Config.totalTimeTransitionAfter);
    }

    /// <summary>Turns the open wheel to two values, and sends it away a little later; ends when they are to stand out from it.</summary>
    private IEnumerator<Wait> TurnWheel(ETYPE_SPIN type, long multi, long price)
    {
        yield return Wait.For(machine.Wheel.StartWheel(multi, price, type));
        After(Config.delayWheelOffTime, () => machine.Wheel.SetWheelOff(type));
        yield return Wait.Seconds(Config.delayTimeStartDirecting);
    }

    /// <summary>Lifts the value under the pointer off its ring.</summary>
    private Flyer Lift(WheelRing ring, long value, Numeral copy)
    {
        ring.SetOffWheelNumber(value);
        return machine.DM.Create(copy, ring.Mark).StandOut();
    }

    /// <summary>The pay of a feature stands in its popup; its multiplier stands out, waits, and strikes it.</summary>
    private IEnumerator<Wait> DirectingMulti(long pay, long multi, Directing key, System.Numerics.Vector2 from, string sound)
    {
        Bar.ChangeBottomInfo(pay, SlotTextData.win);
        machine.TotalPopup.InitBeforeEndFreeSpinPop(pay);
        yield return Wait.Seconds(Config.delayPopupFreeSpin_ReadyTime);
        var flyer = machine.DM.Create(Numeral.Large($"X{multi}", 60), from).StandOut();
        Sounds.PlaySFX(sound);
        yield return Wait.Seconds(Config.delayPopupFreeSpin_StartTime);
        yield return Wait.For(machine.DM.PlayDirectingKey(key, flyer));
        Sounds.PlaySFX("EffectPopupPrizeArrival");
        machine.TotalPopup.OnOffSFX(true);
        yield return Wait.Seconds(AfterArrival);
    }

    /// <summary>Counts the total of a feature up, and waits until the player confirms it.</summary>
    private IEnumerator<Wait> CountTotal(long from, long total, bool multiplied, string info)
    {
        Spin.FreeSpinTotalWinMoney = total;
        Bar.ChangeBottomInfo("", "");
        yield return Wait.For(machine.TotalPopup.InitEndFreeSpinPop(from, total, multiplied, info));
        Bar.ChangeBottomInfo(total, SlotTextData.win);
        Machine.Manager.PlayBgm();
    }

    /// <summary>The base game is back, and the total goes into the credit.</summary>
    private IEnumerator<Wait> Sequence_BigWinPopup(long total)
    {
        ReturnToBase();
        Machine.BaseReels.SetDepthResult(true);
        yield return Wait.For(PayFeature(total));
        Machine.Manager.Settle();
    }
}

/*
 * Runs a base round as numbered steps: mega wilds, pay lines, big win, then the way into free
 * spins if BONUS won them. The free reels take over the winning picture and its wilds before the
 * free spins start, and ReturnToBase clears those wilds again. listMegaWildSymbols is shared with
 * the free spin round: MakeMegaWilds only adds to it, so OffTempMegaWildSymbol must follow before
 * the next call.
 */
using static Client.Slots.Consts_Common;
using static Shared.Consts_Poseidon;

namespace Client.Slots.Poseidon;

/// <summary>The rounds of this machine. This part: the base game, and the way between it and free spins.</summary>
public sealed partial class SubGameStateManager_Poseidon(PoseidonSlot machine) : SubGameStateManager_Base(machine)
{
    private const float LeastShow = 0.5f, MegaWildStands = 0.5f, MegaWildLingers = 1;

    /// <summary>The mega wilds that stand out over whole wild reels in this round.</summary>
    private readonly List<Symbol_Poseidon_MegaWild> listMegaWildSymbols = [];

    private new SlotResultManager_Poseidon Result => machine.Result;
    private ConfigData_Poseidon Config => machine.Config;

    // Here automatic spins wait for it too.
    protected override bool FinishesBigWinShow => !WinsFeature && !(Spin.TurboSpinFlag && Spin.TouchTurboSpinFlag);

    /// <summary>
    /// The conditions are fixed when the list is built, so Result must hold the round's outcome by
    /// then. Step 2 hides the mega wilds of the reels for any line win, even one without a wild;
    /// State_WinBonus shows them again at step 9.
    /// </summary>
    protected override State GetBaseGameState() => BaseRound(
    [
        new(1, Sequence_PlayMegaWild, when: Result.WinCheck && Result.IsHaveWinWild, atEnd: OffTempMegaWildSymbol),
        new(2, () => machine.BaseReels.OnOffMegaWild(false), skip: true, when: !Result.IsNotWin),
        new(3, DrawPayLineState, skip: true),
        .. PayRows(3, Result.IsBigWin && !Rules.StartFreeSpinMode),
        new(6, SymbolAniCheckState, skip: true),
        new(7, WinDelayState, skip: true),
        new(8, DrawPayLineSequenceState, skip: true),
        new(9, State_ChangeToSameSymbolBase, when: Result.IsScatterWinCheck),
        new(9, () => machine.Sticky.CreateReadyMegaWild(Result.spinInfo), when: Result.IsScatterWinCheck),
        new(9, State_WinBonus, skip: true, when: Result.IsScatterWinCheck),
        new(10, GetFreeSpinStartState, when: Rules.StartFreeSpinMode),
        new(11, CheckLimitCoinState),
    ]);

    protected override IEnumerator<Wait> DrawPayLineState()
    {
        if (Result.IsNotWin)
        {
            if (Result.IsStartBonus || Result.IsStartPower) Machine.Reels.AllSymbolLight();
            yield break;
        }
        float time = 0;
        // A big win without scatters loops its symbols and leaves time at 0, so the round goes on
        // at once. In turbo without a bonus, turboSkipAniDuration replaces either time, that 0
        // included.
        if (Result.IsBigWin && !Result.IsScatterWinCheck) Repeat(WinSymbolPaylineRepeate(isAll: true));
        else time = WinAllSymbolAni();
        yield return Wait.Seconds(Spin.TurboSpinFlag && !Result.IsStartBonus ? Tuning.turboSkipAniDuration : time);
    }

    protected override float WinAllSymbolAni()
    {
        var time = base.WinAllSymbolAni();
        // Follows the base call, so that BONUS ends dimmed and under the frame whatever that call
        // did to it.
        StandBack(Result.GetResultBonusSymbol());
        return time;
    }

    protected override float RepeatAllWins()
    {
        if (Spin.FreeSpinFlag) StandBack(Result.GetResultPowerSymbol());
        return ShowAllWins(isOverflow: false);
    }

    protected override void ReturnToBase()
    {
        base.ReturnToBase();
        machine.BaseReels.OnOffMegaWild(true);
        machine.Sticky.RemoveSymbolMegaWildFree();
    }

    /// <summary>BONUS and the mega wilds that won the free spins celebrate.</summary>
    protected override float FreeSpinEndScatterEffect()
    {
        machine.BaseReels.DimForAllWins();
        return PlayBonusDirection();
    }

    private static void StandBack(Symbol? feature)
    {
        feature?.ResetAnimation();
        feature?.Dimmed();
        feature?.SetDepthType(Symbol.TypeDepth.UNDER_FRAME);
    }

    /// <summary>
    /// Starts scatters and mega wilds together and returns the longer time, but at least 0.5
    /// seconds even if neither has anything to play.
    /// </summary>
    private float PlayBonusDirection() =>
        Math.Max(LeastShow, Math.Max(PlayScatters(machine.BaseReels, MOTION_WIN), machine.BaseReels.AllPlayWinMegaWild()));

    private IEnumerator<Wait> Sequence_PlayMegaWild()
    {
        MakeMegaWilds();
        if (listMegaWildSymbols.Count == 0) yield break;
        yield return Wait.Seconds(MegaWildStands);
        Machine.Sounds.PlaySFX("EffectSymbolWildFullshot");
        // PlayWin starts each clip while Max looks for the longest. A clip of 2 seconds makes 0.5
        // + 2 + 1 = 3.5 seconds in all.
        yield return Wait.Seconds(Math.Max(LeastShow, listMegaWildSymbols.Max(wild => wild.PlayWin())) + MegaWildLingers);
    }

    /// <summary>Over each reel that is wild from top to foot, and has no such one that stays.</summary>
    private void MakeMegaWilds()
    {
        foreach (var reel in MegaWildReels.Where(Result.IsAllWildByReelIndexTrim))
        {
            // Sticky keeps its record of columns after its symbols are removed, so the flag must
            // be asked too; without it, a whole wild reel in the base game could go without its
            // mega wild.
            if (Spin.FreeSpinFlag && machine.Sticky.IsAllHaveWild(reel)) continue;
            listMegaWildSymbols.Add(machine.Reels.CreateSymbolMegaWildByFree(reel, new(MEGA_WILD_TYPE.ALL, 0)));
            listMegaWildSymbols[^1].SetDepthType(Symbol.TypeDepth.OVER_FRAME);
        }
    }

    private void OffTempMegaWildSymbol()
    {
        // The reels are looked up again here, so this must run while those on which the wilds were
        // made are still current.
        listMegaWildSymbols.ForEach(Machine.Reels.Layer.Remove);
        listMegaWildSymbols.Clear();
    }

    // Free spins begin on the picture that won them.
    private void State_ChangeToSameSymbolBase()
    {
        foreach (var (reel, column) in Result.spinInfo.windowModify.Index()) machine.FreeReels.Strip(reel).ChangeSymbolByBase(column);
    }

    private IEnumerator<Wait> State_WinBonus()
    {
        var reels = machine.BaseReels;
        // Dimming comes first, because the wilds are lit again one by one below and would
        // otherwise go dark with the rest.
        reels.DimForAllWins();
        reels.OnOffMegaWild(true);
        foreach (var wild in reels.Seen.Where(symbol => symbol.symbol_id == WILD))
        {
            wild.SetDepthType(Symbol.TypeDepth.UNDER_FRAME);
            wild.SetAnimation(MOTION_STOP, false);
            wild.Light();
        }
        Result.GetResultBonusSymbol()?.SetDepthType(Symbol.TypeDepth.OVER_LINE);
        Machine.Sounds.PlaySFX("EffectSymbolBonusHit");
        yield return Wait.Seconds(PlayBonusDirection());
    }
}

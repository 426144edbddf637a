/*
 * Runs the free spin rounds and the ways into and out of them. The centre of the reels holds one
 * large symbol, and each entry hides it, plays the expansion over its place and then shows it
 * through State_PlayExpandDummy. A round shows its wins all at once, then celebrates a scatter or
 * a coin, and may leave through EnterRespin. The closing steps of a respin reuse the expansion and
 * the return to the base game from here.
 */
using static Shared.Consts_PrairieWolf;

namespace Client.Slots.PrairieWolf;

/// <content>Free spins: nine symbols become a large one, and wins are shown without lines.</content>
public sealed partial class SubGameStateManager_PrairieWolf
{
    /// <summary>
    /// Seconds; the last is the shortest time that the scatters are shown when free spins end.
    /// </summary>
    private const float ReadyExpandTime = 0.3f, AfterExpandTime = 0.5f, LeastEndShow = 1;

    /// <summary>
    /// The conditions are read from the result while the round is built, so the result must be in
    /// place by then. Step 3 turns off the centre effect that step 1 may have turned on, whether or
    /// not there was a win.
    /// </summary>
    protected override State GetFreeSpinGameState() => FreeSpinRound(
        new(WhileTurning, PrepareRespin, when: Result.IsWinCash),
        new(1, State_DrawPayLineFreeSpin, skip: true, when: Result.WinCheck),
        new(2, WinFreeBottomUITextState),
        new(3, () => machine.FreeReels.OnOffSfxWinCenter(false)),
        new(3, ScatterWinEffectStateFree, when: Result.IsScatterWinCheck),
        new(4, State_WinCashSymbol, when: Result.IsWinCash),
        new(5, CheckExtraPopState),
        new(WayOut, EnterRespin, when: Result.IsWinCash));

    protected override IEnumerator<Wait> GetFreeSpinStartState()
    {
        machine.Scenery.Howl();
        yield return Wait.For(base.GetFreeSpinStartState());
        yield return Wait.Seconds(Config.DelayFreeSpinExpand);
        yield return Wait.For(State_PlayExpandDummy(true));
    }

    protected override void FreeSpinPopupClosed() => Sounds.StopBGM();

    /// <summary>
    /// Leaves the large symbol hidden, so State_PlayExpandDummy has to follow, as it does in
    /// ResumeFreeSpins.
    /// </summary>
    protected override void SwitchToFreeSpins()
    {
        base.SwitchToFreeSpins();
        machine.Expand.SetCenterSymbol(machine.FreeReels.CenterSymbol);
        machine.FreeReels.Center.Active = false;
    }

    protected override IEnumerator<Wait> ResumeFreeSpins()
    {
        // Flag, count and reels are set before the wait, so the player sees a finished picture
        // when the machine is uncovered.
        Spin.FreeSpinFlag = true;
        SetFreeSpinCount();
        SwitchToFreeSpins();
        yield return Wait.For(machine.Uncovered);
        yield return Wait.Seconds(ReadyExpandTime);
        yield return Wait.For(State_PlayExpandDummy(true));
        yield return Wait.Seconds(Tuning.freeSpinFirstPlayDelayTime);
    }

    protected override IEnumerator<Wait> GetBaseStartState()
    {
        yield return Wait.For(base.GetBaseStartState());
        // Ends the scatter show that FreeSpinEndScatterEffect starts on the base reels.
        machine.BaseReels.StopAllScatterSymbol();
    }

    /// <summary>
    /// A show of 0.4 seconds is stretched to 1; one of 2.5 stays as it is.
    /// </summary>
    protected override float FreeSpinEndScatterEffect() => Math.Max(LeastEndShow, machine.BaseReels.PlayWinScatterSymbol());

    protected override void SetFreeSpinCount()
    {
        base.SetFreeSpinCount();
        // The respin of the last one leaves nothing to count anew: the bar tells that all have been played.
        if (Spin.TotalFreeSpinCount > 0) return;
        // The kept number is used once and then zeroed. With 10 kept and a base total of 0, the
        // total becomes 10; a second such call finds 0.
        Spin.TotalFreeSpinCount = Spin.BeforeReturn.Spins;
        Spin.BeforeReturn = Spin.BeforeReturn with { Spins = 0 };
    }

    // Nine symbols become the large one.
    private IEnumerator<Wait> State_PlayExpandDummy(bool isActiveCashEffect)
    {
        yield return Wait.For(machine.Expand.PlayExpand());
        // Shown only when the expansion has played, so the swap is not seen early. The glow
        // applies if the large symbol is a coin; it is off after a respin, when its amount has
        // been collected.
        machine.FreeReels.Center.Active = true;
        (machine.FreeReels.CenterSymbol as Symbol_PrairieWolf_Cash)?.OnOffEffectCashSymbol(isActiveCashEffect);
        yield return Wait.Seconds(AfterExpandTime);
    }

    // All winners at once and no lines: the large symbol says it all.
    private void State_DrawPayLineFreeSpin()
    {
        machine.FreeReels.DimForAllWins();
        machine.FreeReels.SetDepthResult(true);
        // A symbol that belongs to three wins still celebrates once.
        foreach (var symbol in Result.ListWinWindowInfoData.SelectMany(Symbols).Distinct())
        {
            symbol.Celebrate(WinLayer(isAll: true));
            if (IsBigSymbol(symbol.symbol_id)) machine.FreeReels.OnOffSfxWinCenter(true);
        }
    }

    // Only the large scatter wins more free spins.
    private IEnumerator<Wait> ScatterWinEffectStateFree()
    {
        // The wait lasts as long as the celebration, so the round does not move on over it.
        machine.FreeReels.DimForAllWins();
        var time = machine.FreeReels.CenterSymbol.Celebrate(Symbol.TypeDepth.OVER_FRAME);
        Sounds.PlaySFX(Tuning.scatterHitSound);
        yield return Wait.Seconds(time);
    }
}

/*
 * Extends the steps of a round with what this theme needs: effects on winning symbols, musicians
 * around the count of a big win, and wilds carried over when free spins are entered, resumed or
 * left. Most overrides wrap the base step, and their place before or after it matters. The wilds
 * themselves lie in the overlays of the free reels.
 */
namespace Client.Slots.DodiraDeVozevez;

/// <summary>What the fiesta adds to a round: confetti, its musicians, and the wilds that outlast a spin.</summary>
public sealed class SubGameStateManager_DodiraDeVozevez(DodiraDeVozevezSlot fiesta) : SubGameStateManager_Base(fiesta)
{
    private const double SelectTime = 1.5;

    protected override string StartFace => fiesta.Own(PopFreeSpin.StartFace);

    /// <summary>The short way into free spins that are already won: no popup, and only the beginning of the transition.</summary>
    public void SelectFreeSpinTransition()
    {
        var transition = Machine.Add(new SlotTransition(Machine, Way.Transition));
        Spin.Locked = Spin.FreeSpinFlag = true;
        Spin.SetCurrentState(SpinState.NOSKIPABLE);
        SwitchToFreeSpins();
        // Set after the switch, so that these counts are the ones that stay. An award of 10 gives
        // 10 in total and 10 left; without a previous result they remain as the switch left them.
        if (Rules.SlotRuleData.prevResult?.spin is { } last) Spin.TotalFreeSpinCount = Spin.FreeSpinLeftCount = last.addFreeSpinNum;
        After(SelectTime, () =>
        {
            Machine.Manager.SlotSpinData(false);
            transition.Destroy();
        });
    }

    /// <summary>
    /// Plain winning symbols throw 14 pieces of confetti when all wins show together and 5
    /// otherwise. The frame exists on wilds alone, and stays lit until the next spin begins or the
    /// symbol's animation is reset.
    /// </summary>
    protected override float ShowWin(WinWindowInfoData win, float time, bool isAll)
    {
        foreach (var cell in win.listCell)
        {
            if (Machine.Reels.GetSymbolTrim(cell) is not Symbol_DodiraDeVozevez symbol) continue;
            symbol.ShowHighMiddleSymbolFx(isAll);
            if (fiesta.IsGooeyChiliWild) symbol.ShowWildStopEffect();
        }
        return base.ShowWin(win, time, isAll);
    }

    protected override IEnumerator<Wait> WinFreeBottomUITextState()
    {
        // Decided once before the wait, so that musicians who came up also go down, whatever the
        // result holds by then.
        var big = Result.WinCheck && Result.IsBigWin;
        if (big) fiesta.Musicians.ShowFreeSpinBigwinSpine();
        yield return Wait.For(base.WinFreeBottomUITextState());
        if (big) fiesta.Musicians.HideFreeSpinBigwinSpine();
    }

    protected override void SwitchToFreeSpins()
    {
        base.SwitchToFreeSpins();
        fiesta.Musicians.Prepare();
    }

    protected override IEnumerator<Wait> ResumeFreeSpins()
    {
        // Started but not yet awaited: the kept wilds are laid without waiting for the base
        // routine to finish.
        var resumed = Run(base.ResumeFreeSpins());
        if (fiesta.IsGooeyChiliWild && Rules.SlotRuleData.prevResult is { subGameKey: GAME_TYPE_FREE_BASIC } last)
            fiesta.FreeReels.KeepWildsOf(Result.View(last.spin));
        yield return Wait.For(resumed);
    }

    protected override string FreeSpinResult(long total) =>
        FreeSpinResult(total, fiesta.IsHeat ? SlotTextData.didirez_free_result_heat : SlotTextData.didirez_free_result_gooey);

    protected override void ReturnToBase()
    {
        // The wilds go down into the free reels before the base step leaves them.
        fiesta.FreeReels.FreeSpinWildClear();
        base.ReturnToBase();
    }
}

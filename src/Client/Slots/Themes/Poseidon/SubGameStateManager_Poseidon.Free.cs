/*
 * Lays out one free spin as numbered steps. Result is read while the list is built, so this spin's
 * outcome must be there before the reels turn. Mega wilds celebrate first and then give way, so
 * that the power-up and the pay lines play on the single wilds beneath.
 */
namespace Client.Slots.Poseidon;

/// <content>The round of a free spin.</content>
public sealed partial class SubGameStateManager_Poseidon
{
    private const float NoWinWildPause = 0.5f;

    protected override State GetFreeSpinGameState()
    {
        bool lineWin = !Result.IsNotWin, power = Result.IsStartPower, multi = Result.IsHaveMulti, wildWins = Result.IsHaveWinWild;
        var opens = lineWin || power || multi;
        // A line win without wilds skips step 2, pauses 0.5 seconds and opens the mega wilds.
        // POWER without multipliers only waits at step 5.
        return new SequencialState(
            new(0, machine.FreeReels.GetSpinState()),
            new(0, SpinBottomUITextState),
            new(1, State_DelayNext(Tuning.reelStopAfterWaitTime)),
            new(2, Sequence_PlayMegaWildFree, when: lineWin && wildWins),
            new(3, State_DelayNext(NoWinWildPause), When: opens && !wildWins),
            new(4, State_MegaWildOffFree, when: opens),
            new(5, State_ArrangeDepth, when: power),
            new(5, State_DelayNext(Config.DelayNoMulti), When: power && !multi),
            new(5, wildWins ? Sequence_WildMultiple : Sequence_WildMultipleNoWin, when: power && multi),
            new(6, () => Repeat(WinSymbolPaylineRepeate(isAll: true)), skip: true, when: lineWin),
            new(7, WinFreeBottomUITextState),
            // The wilds keep their multipliers until the reels turn again.
            new(8, StopDrawPayLineStateFreeSpin),
            new(9, WinDelayState, skip: true),
            new(10, GetBaseStartState, when: Rules.StartBaseSpinMode),
            new(11, CheckLimitCoinState),
            new(12, State_DelayNext(Tuning.autoSpinDelayTime), When: !Result.WinCheck),
            new(13, LeaveFreeSpins));
    }

    private IEnumerator<Wait> Sequence_PlayMegaWildFree()
    {
        MakeMegaWilds();
        // Reels with a whole wild that stays get no second one from MakeMegaWilds, so the two
        // sources never overlap. Max would throw on an empty list, hence the early end.
        var whole = machine.Sticky.Symbols.Where(wild => wild.WildType == MEGA_WILD_TYPE.ALL).Concat(listMegaWildSymbols).ToList();
        if (whole.Count == 0) yield break;
        Machine.Sounds.PlaySFX("EffectSymbolWildFullshot");
        yield return Wait.Seconds(whole.Max(wild => wild.PlayWin()));
        whole.ForEach(wild => wild.RefreshSpine());
    }

    private void State_MegaWildOffFree()
    {
        if (Result.IsStartPower && machine.FreeReels.ResultMegaWilds.Any()) Machine.Sounds.PlaySFX("EffctSymbolWildPowerChange");
        machine.FreeReels.OnOffMegaWild(false);
        // Those that stay are only faded, for later spins need them; the round's own are removed.
        machine.Sticky.OnOffFixedMegaWild(false);
        OffTempMegaWildSymbol();
    }
}

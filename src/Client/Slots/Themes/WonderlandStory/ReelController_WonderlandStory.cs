/*
 * Picks the sound and the motion of the symbols when a reel stops, from the counts in the result
 * up to and with this reel. In free spins it also moves the light: a reel that gains the focus
 * darkens the others, and when its effect ends the light passes to the next reel or back to the
 * landed scatters. The controllers share the reels' IsReeEffect flags, and each keeps its own note
 * of whether its symbols have reached their waiting state.
 */
using static Client.Slots.Consts_Common;
using static Shared.Consts_WonderlandStory;

namespace Client.Slots.WonderlandStory;

/// <summary>
/// Counts scatters and bonus symbols as they land. In free spins all but the scatters goes dark while a reel may bring the third.
/// </summary>
public sealed class ReelController_WonderlandStory(WonderlandStorySlot machine, ReelMachine_WonderlandStory reels,
    Reel_WonderlandStory reel)
    : ReelController_Base(reels, reel, new(machine))
{
    private bool IsFinishedWaitingState { get; set; }

    protected override string StopReelSound()
    {
        var result = machine.Result;
        var free = machine.SpinState.FreeSpinFlag;
        int scatters = result.GetSccatterCountUntilIndex(Index), bonuses = result.GetBonusCountUntilIndex(Index);
        // The count includes this reel, so the second scatter of a base spin plays
        // EffectSymbolScatterWaiting2. A scatter goes before a wild, and a wild before a bonus
        // symbol, when one reel shows several of them.
        if (result.CheckResultScatterByIndex(Index) && hasSccaterChance(scatters))
            return free ? $"EffectSymbolFreespinsScatterWaiting{scatters}" : $"EffectSymbolScatterWaiting{scatters}";
        if (free && machine.Rules.IsMegaFreeSpin && result.CheckResultWildSymbolByIndex(Index)) return "EffectSymbolWildWaiting";
        return result.CheckResultBonusByIndex(Index) && hasBonusChance(bonuses) ? $"EffectSymbolBonusWaiting{bonuses}" : "EffectReelStop";
    }

    protected override void ReelWatingSymbolState()
    {
        var chance = hasSccaterChance(machine.Result.GetSccatterCountUntilIndex(Index));
        // Symbols already in MOTION_WAITING1 were lit by PlayAnimationOnlySctter; another motion
        // here would break that one off.
        foreach (var symbol in reel.Seen.Cast<Symbol_WonderlandStory>().Where(symbol => symbol.CurrentAniName != MOTION_WAITING1))
        {
            var waits = symbol.symbol_id switch
            {
                SYMBOL_WILD => machine.Rules.IsMegaFreeSpin,
                SYMBOL_SCATTER => chance,
                SYMBOL_BONUS => !symbol.IsDimmed,
                _ => false,
            };
            if (waits) symbol.SetAnimation(MOTION_WAITING, false);
            else symbol.Land();
            if (waits && symbol.symbol_id != SYMBOL_WILD) symbol.SetDepthType(Symbol.TypeDepth.OVER_FRAME);
        }
        // Releases DirectingScatterResult, which may have been waiting for this reel since a
        // press.
        IsFinishedWaitingState = true;
    }

    protected override void ReelStartSymbolState()
    {
        IsFinishedWaitingState = false;
        base.ReelStartSymbolState();
    }

    protected override void ReelStopSymbolState()
    {
        base.ReelStopSymbolState();
        reel.SetDepthExtra();
    }

    protected override void ReelEffectState(bool isOn)
    {
        // Read before the base call, so that the choice below rests on the focus as it was when
        // the effect changed.
        var hasLight = HasFocus;
        base.ReelEffectState(isOn);
        if (!hasLight || !machine.SpinState.FreeSpinFlag) return;
        if (isOn) Darken();
        else PassOn();
    }

    /// <summary>
    /// The missing bonus symbols must not outnumber the reels after this one. On five reels at
    /// index 2, two are still to come: 5 - 2 = 3, so two missing pass and three do not.
    /// </summary>
    private bool hasBonusChance(int bonusCountUntil) => BONUS_GAME_COUNT - bonusCountUntil < reels.Count - Index;

    private void Darken()
    {
        foreach (var other in reels.Strips) other.IsReeEffect = other != reel;
        if (!machine.SpinState.EffectSpinStopFlag)
        {
            DirectingScatter(Index);
            return;
        }
        // After a press the reels before this one are still on their way.
        reels.AllSymbolDimmed();
        // Each of them lights its scatters only once its own symbols have reached the waiting
        // state.
        foreach (var before in reels.Take(Index).Cast<ReelController_WonderlandStory>()) before.DirectingScatterResult();
    }

    private void PassOn()
    {
        // A next reel that still turns gets its light back. If it has stopped already, more reels
        // follow and nobody pressed, the scatters are left as they are; after the last reel or a
        // press they are lit up to and with this reel.
        if (reels.Strips.ElementAtOrDefault(Index + 1) is { isMoveReel: true } next) next.IsReeEffect = false;
        else if (Index + 1 < reels.Count && !machine.SpinState.EffectSpinStopFlag) return;
        DirectingScatter(Index + 1);
    }

    private void DirectingScatter(int reelCount)
    {
        foreach (var landed in reels.Strips.Take(reelCount)) landed.PlayAnimationOnlySctter();
    }

    private void DirectingScatterResult() => reel.When(() => IsFinishedWaitingState, reel.PlayAnimationOnlySctter);
}

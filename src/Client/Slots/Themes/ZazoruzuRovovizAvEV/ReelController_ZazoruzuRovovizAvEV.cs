/*
 * Adds the golden wilds to the steps of a reel's run: starting shows the cells beyond the window,
 * stopping hides them again unless they hold a scatter, and waiting wilds loop their closed clip.
 */
namespace Client.Slots.ZazoruzuRovovizAvEV;

/// <summary>Lands a reel with the sound of its golden wilds, which then wait to be opened.</summary>
public sealed class ReelController_ZazoruzuRovovizAvEV(ReelMachine_Base reels, Reel_ZazoruzuRovovizAvEV strip)
    : ReelController_Base(reels, strip, new ReelSpinBehaviors(reels.Machine))
{
    protected override void ReelStartSymbolState()
    {
        strip.SetOnSymbol();
        strip.SetDepthResult(false);
    }

    protected override string StopReelSound()
    {
        var sound = base.StopReelSound();
        var result = Machine.Result;
        if (sound != "EffectReelStop" || !strip.GetIsWildGolden() || !result.CheckResultWildSymbolByIndex(strip.reel_index)) return sound;
        // The number counts the reels with a wild from reel 1 to this one: with wilds on reels 1
        // and 3, reel 3 plays number 2. Reel 0 is never golden.
        return $"EffectSymbolGoldWildMegaspinsWaiting{Enumerable.Range(1, strip.reel_index).Count(result.CheckResultWildSymbolByIndex)}";
    }

    protected override void ReelWatingSymbolState()
    {
        base.ReelWatingSymbolState();
        foreach (var wild in strip.Seen.OfType<GoldenWild>())
        {
            wild.SetDepthType(Symbol.TypeDepth.OVER_FRAME);
            wild.PlayAnimation(GOLDEN_ANI_STATE.STAY, true);
        }
    }

    protected override void ReelStopSymbolState()
    {
        base.ReelStopSymbolState();
        strip.SetOffSymbol();
    }
}

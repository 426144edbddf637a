namespace Client.Slots.DodiraDeVozevez;

/// <summary>A stopping reel multiplies the ways, and shows the wilds that lie over it.</summary>
public sealed class ReelController_DodiraDeVozevez(ReelMachine_DodiraDeVozevez reels, Reel_Base strip)
    : ReelController_Base(reels, strip, new ReelSpinBehaviors_DodiraDeVozevez(reels.Fiesta))
{
    private const string PlainStop = "EffectReelStop";

    private DodiraDeVozevezSlot Fiesta => reels.Fiesta;

    protected override void ReelStopSoundState()
    {
        var sound = StopReelSound();
        var multiplier = sound == PlainStop && Fiesta.IsGooeyChiliWild ? GetGooeyWildMulti() : 0;
        // Wilds that multiply are all heard, also when their reels stop together.
        if (multiplier >= 2) Fiesta.WildSounds.PlaySFX($"EffectSymbolWildWaiting{multiplier}x");
        else reels.ReelStopSound(multiplier == 1 ? "EffectSymbolWildWaitingBase" : sound);
        reels.SetMegaWay(Reel.VisibleRows);
    }

    protected override void ReelStopSymbolState()
    {
        base.ReelStopSymbolState();
        reels.Overlay(Index).CoverReel();
    }

    protected override void ReelEffectState(bool isOn)
    {
        if (isOn && HasFocus) Fiesta.Scenery.ScatterEffectTitle(true);
        base.ReelEffectState(isOn);
    }

    /// <summary>The largest multiplier among the wilds that this stop brings; −1 without any.</summary>
    private int GetGooeyWildMulti() => (Fiesta.Result.spinInfo.wildMultiTrim?[Index] ?? [])
        .Where((_, row) => reels.Overlay(Index).NewGooeyWildSymbol(row)).DefaultIfEmpty(-1).Max();
}

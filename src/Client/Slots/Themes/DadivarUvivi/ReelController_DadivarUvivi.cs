namespace Client.Slots.DadivarUvivi;

/// <summary>A reel whose stop tells of scatters and, in free spins, of the gold wild and of each further reel with a wild.</summary>
public sealed class ReelController_DadivarUvivi(ReelMachine_Base reels, Reel_Base reel, ReelSpinBehaviors motions)
    : ReelController_Base(reels, reel, motions)
{
    protected override string StopReelSound()
    {
        var result = Machine.Result;
        var index = Reel.reel_index;
        var scatters = result.GetSccatterCountUntilIndex(index);
        if (result.CheckResultScatterByIndex(index) && hasSccaterChance(scatters)) return $"EffectSymbolScatterWaiting{scatters}";
        if (!Reels.IsFreeSpin || !result.CheckResultWildSymbolByIndex(index)) return "EffectReelStop";
        if (result.CheckResultFindSymbolByIndex(index, Consts_DadivarUvivi.SYMBOL_GOLDWILD)) return "EffectSymbolGoldWildFreespinsWaiting";
        var sound = $"EffectSymbolWildFreespinsWaiting{Enumerable.Range(0, index + 1).Count(result.CheckResultWildSymbolByIndex)}";
        // From the fourth reel with a wild on, the stop is silent.
        return Machine.Theme.ReelStopSounds.Contains(sound) ? sound : "";
    }
}

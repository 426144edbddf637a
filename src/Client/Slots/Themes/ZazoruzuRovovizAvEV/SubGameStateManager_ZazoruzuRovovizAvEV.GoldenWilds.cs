/*
 * Both sequences take their cells from the result's list of wilds, look up the symbols that lie
 * there, start the opening clips together and wait for the longest. An opened wild keeps its
 * outcome in its animation state, from which its resting clip is chosen. So the result must be
 * read, and the reels must hold their golden wilds, before either sequence runs.
 */
using static Client.Slots.ZazoruzuRovovizAvEV.Consts_ZazoruzuRovovizAvEV;

namespace Client.Slots.ZazoruzuRovovizAvEV;

/// <content>Golden wilds open reel after reel when one of them wins, and all at once when none does.</content>
public sealed partial class SubGameStateManager_ZazoruzuRovovizAvEV
{
    private const string Focus = "EffectSymbolGoldWildMegaspinsFocus";

    /// <summary>The cells of this round's golden wilds, reel by reel.</summary>
    private IEnumerable<Cell> GoldenWilds =>
        machine.Result.ListAllWildInfos.Select(wild => wild.cell).Where(cell => IsGoldenReel(cell.col));

    private bool HasWinGoldenWild => GoldenWilds.Any(machine.Result.GetIsWinWild);

    // Those that win nothing stay open and dark.
    protected override float WinAllSymbolAni()
    {
        var time = base.WinAllSymbolAni();
        foreach (var wild in WildsAt(GoldenWilds.Where(cell => !machine.Result.GetIsWinWild(cell))))
        {
            // The resting clip is chosen from the current state, so that is set first: a Multi of
            // 3 gives WIN1_3X, and from it STOP_3X. From STAY it would be the plain STOP, which
            // shows no multiplier.
            wild.CurrentAniState = wild.GetAniStateWithMulti();
            time = Math.Max(time, wild.PlayAnimation(wild.GetAniStopState()));
            wild.Dimmed();
        }
        return time;
    }

    private IEnumerator<Wait> Sequence_AddFreeSpinWild()
    {
        var config = machine.Config;
        var reels = GoldenWilds.GroupBy(cell => cell.col).ToList();
        // Loops until the turn of the last reel stops it, so the sequence needs at least one
        // golden wild.
        Machine.Sounds.PlaySFX(Focus, isLoop: true);
        foreach (var (index, cells) in reels.Index())
        {
            Machine.Reels.ReelFxOnOff(cells.Key, true);
            yield return Wait.Seconds(index == 0 ? config.wildWinReelStopDelayTime : config.wildWinReelStopInterval);
            Machine.Reels.ReelFxOnOff(cells.Key, false);
            if (index == reels.Count - 1) Machine.Sounds.StopSFX(Focus);
            Machine.Sounds.PlaySFX($"EffectSymbolGoldWildMegaspinsStop{index + 1}");
            yield return Wait.Seconds(Open(cells));
            // Only after the wait, since this replaces the opening clip with the resting one.
            foreach (var wild in WildsAt(cells)) wild.RefreshSpine();
        }
        yield return Wait.Seconds(config.wildWinAfterStopDelayTime);
    }

    private IEnumerator<Wait> State_NoWinWild()
    {
        yield return Wait.Seconds(machine.Config.wildNoWinDelayTime);
        Machine.Sounds.PlaySFX("EffectSymbolGoldWildMegaspinsStopMiss");
        yield return Wait.Seconds(Open(GoldenWilds));
        yield return Wait.Seconds(machine.Config.wildWinAfterStopDelayTime);
    }

    /// <summary>Shows what some wilds hide, and says how long that takes.</summary>
    private float Open(IEnumerable<Cell> cells)
    {
        // The clips run side by side, so the longest counts; without wilds it stays 0.
        float time = 0;
        foreach (var wild in WildsAt(cells)) time = Math.Max(time, wild.PlayAnimation(wild.GetAniStateWithMulti()));
        return time;
    }

    private IEnumerable<GoldenWild> WildsAt(IEnumerable<Cell> cells) => cells.Select(Machine.Reels.GetSymbolTrim).OfType<GoldenWild>();
}

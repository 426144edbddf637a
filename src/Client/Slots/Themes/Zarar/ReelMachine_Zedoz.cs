/*
 * Extends the spin of the base reels with a last act for free spins: once the reels have landed,
 * the jewels turning in the wilds are stopped, reel by reel if a multiplied line wins, else all at
 * once. The whole sequence is built from the result when the spin state is asked for, and its
 * steps follow their leading numbers.
 */
using static Client.Slots.Zarar.Consts_Zedoz;

namespace Client.Slots.Zarar;

/// <summary>The reels of the jungle. When they have landed in a free spin, the jewels inside their wilds are stopped.</summary>
public sealed class ReelMachine_Zedoz(ZararSlot jungle, bool isFreeSpin) : ReelMachine_Base(jungle, isFreeSpin)
{
    private ConfigData_Zedoz Config => jungle.configData;

    public override State GetSpinState() => GetSpinState_Zedoz();

    public override void ResetReelMachine()
    {
        foreach (var symbol in Seen.Cast<Symbol_Zedoz>()) symbol.ScatterWaitingFx(false);
    }

    protected override Reel_Base CreateStrip(int index) => new Reel_Zedoz(this, index);

    private SequencialState GetSpinState_Zedoz()
    {
        // Both are settled while the sequence is built, so the result must be known before this
        // call.
        bool wilds = Spin.FreeSpinFlag && Result.CheckResultWildSymbol(), wins = wilds && jungle.Result.FreeSpinWildWin;
        return new(
            new(0, base.GetSpinState()),
            new(1, ScatterEffectCheckState),
            new(1, WildWinSoundState, when: wins),
            new(1, Pause(wins ? Config.wildWinReelStopDelayTime : Config.wildNoWinReelDelayTime), When: wilds),
            new(2, () => StopWilds(wins ? Config.wildWinReelStopInterval : 0), when: wilds),
            new(3, Pause(jungle.WildStopDelayTime()), When: wilds));
    }

    private static WaitSecondState Pause(float seconds) => new(seconds, skippable: false);

    private void ScatterEffectCheckState()
    {
        // Landing reels leave their symbols waiting for a scatter; without a scatter win that
        // effect is ended here.
        if (!Result.IsScatterWinCheck) ResetReelMachine();
    }

    /// <summary>
    /// With the default settings the hum begins after 0.4 seconds, 0.3 before the first jewels
    /// stop.
    /// </summary>
    private void WildWinSoundState() => After(Config.wildNoWinReelDelayTime, () =>
    {
        Machine.Sounds.PlaySFX(WhooshSound);
        Machine.Sounds.PlaySFX(FocusSound, isLoop: true);
    });

    // Every reel that shows a wild, from the left; without an interval all together.
    private IEnumerator<Wait> StopWilds(float interval)
    {
        int[] reels = [.. Enumerable.Range(0, Count).Where(Result.CheckResultWildSymbolByIndex)];
        foreach (var reel in reels)
        {
            // No wait before the first reel: with wilds on three reels and an interval of 0.5,
            // they stop at 0, 0.5 and 1 second.
            if (reel != reels[0] && interval > 0) yield return Wait.Seconds(interval);
            foreach (var wild in this[reel].Reel.Seen.Cast<Symbol_Zedoz>().Where(symbol => symbol.symbol_id == SYMBOL_WILD))
                wild.StopSpin(isLastWild: reel == reels[^1]);
        }
    }
}

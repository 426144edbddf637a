namespace Client.Slots.Jade;

/// <content>Steps that send lights along the lines of jackpots. No round has them; the developer scene of the lights plays them.</content>
public sealed partial class SubGameStateManager_Jade
{
    /// <summary>Lights that repeat until one of these steps ends them.</summary>
    public Routine? ProcessPaylineEffect { get; set; }

    private PayLineEffects Lights => jade.Reels.ReelFxJackpotGO;

    /// <summary>Sends a light along one line, without waiting for it.</summary>
    public State State_JackpotPayLineEffect(int line) => new Row(0, () => Lights.PlayPlayLineByIndex(line, isExpect: false)).State;

    /// <summary>Sends lights along the round's jackpot lines, unless a big win or a free spin has the stage.</summary>
    public State State_WinAllPayLineEffect() => new(WinAllPayLineEffect, skippable: true);

    /// <summary>Ends the lights that repeat, and waits for those on their way.</summary>
    public State State_StopWinAllPayLineEffect() => new(StopWinAllPayLineEffect, skippable: true);

    private IEnumerator<Wait> WinAllPayLineEffect()
    {
        var lines = jade.Result.dicParseJackpots.Keys;
        if (lines.Count == 0 || Spin.FreeSpinFlag && (!Result.WinCheck || OnlyScatters)) yield break;
        if (Spin.FreeSpinFlag || Result.IsBigWin && !Result.IsScatterWinCheck) StopPaylineEffect();
        else Lights.PlayPlayLine(lines, isExpect: false);
        yield return Wait.Seconds(Spin.TurboSpinFlag ? Tuning.turboSkipAniDuration : 0);
    }

    private IEnumerator<Wait> StopWinAllPayLineEffect()
    {
        if (ProcessPaylineEffect == null) yield break;
        StopPaylineEffect();
        yield return Wait.Until(() => Lights.IsIdle);
    }

    private void StopPaylineEffect()
    {
        ProcessPaylineEffect?.Stop();
        ProcessPaylineEffect = null;
    }
}

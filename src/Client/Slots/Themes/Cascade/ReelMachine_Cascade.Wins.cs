/*
 * Builds the steps that show a phase's wins and then bring its multipliers to the box or the
 * running total. WinEffectCheckState runs sounds, bursts, amounts and removal side by side, each
 * after its own delay from the profile. After the last phase MultiplierCheckState sends off the
 * multipliers, and MultiplierResultState applies what they add up to. All flights share one
 * FlyingMultiplier, so each has to end before the next begins.
 */
using System.Numerics;

namespace Client.Slots.Cascade;

/// <content>What the reels show of a round's wins, and how these come into the box.</content>
public sealed partial class ReelMachine_Cascade
{
    /// <summary>
    /// In machine units a second: a way of 30 units takes 2 seconds.
    /// </summary>
    private const float FlySpeed = 15;

    /// <summary>Every collected multiplier looks as it did before.</summary>
    public void RefreshMultiplier()
    {
        foreach (var symbol in AllSymbols) symbol.RefreshMultiplier();
    }

    /// <summary>The value of a symbol leaves it and flies to a place of the plane.</summary>
    public Tween FlyMultiplier(Symbol_Cascade symbol, Vector2 to)
    {
        // Hidden first, or the value would show both in its cell and in flight.
        symbol.VisibleWildMultiText(false);
        return multiplier.PlayWildMultiEffect(symbol.GetWildMultiText, symbol.Middle, to, FlySpeed, Profile.fly_end_scale);
    }

    private IEnumerator<Wait> MultiplierCheckState()
    {
        foreach (var symbol in Round.listMultiplierCell.Select(GetSymbol).OfType<Symbol_Cascade>())
            yield return Wait.For(MultiplierActionState(symbol));
    }

    /// <summary>
    /// A phase without wins gives an empty state, so the round goes straight on.
    /// </summary>
    private State WinEffectCheckState(int phase)
    {
        var wins = Round.GetWinPayLineByWindowIndex(phase);
        if (wins.Count == 0) return new();
        // This must stay a lazy query. GetSpinState builds the states of all phases before their
        // symbols have fallen, so each step has to look up the winners when it runs.
        var winners = AllSymbols.Where(symbol => wins.Exists(win => win.Symbol == symbol.symbol_id));
        return new ConcurrentState(
            At(0, () => EachWinner(symbol => symbol.ShowWin())),
            At(0, () => WinSymbolSound(phase)),
            At(0, Strike),
            At(Profile.symbol_win_effect_time, () => EachWinner(symbol => effects.ShowEffect(symbol.symbol_id, symbol.Middle))),
            At(Profile.symbol_win_hide_time, () => EachWinner(symbol => symbol.HideSymbolSpine())),
            At(Profile.symbol_win_hide_time, () => Machine.Sounds.PlaySFX("EffectSymbolBurst")),
            At(Profile.symbol_win_mark_time, () => ShowRoundInfoByPhase(wins)),
            At(Profile.symbol_win_return_time, () => WinSymbolRemove(wins)));

        void EachWinner(Action<Symbol_Cascade> show)
        {
            foreach (var symbol in winners) show(symbol);
        }
    }

    /// <summary>
    /// Waits, then runs the step; a delay of 0 leaves out the wait.
    /// </summary>
    private static SequencialState At(float seconds, Action step) =>
        new(new(0, new WaitSecondState(seconds, skippable: false), seconds > 0), new(1, step));

    /// <summary>
    /// The voice is optional and has its own sound per phase, while the hit alternates: phases 0,
    /// 1, 2 play results 1, 2, 1.
    /// </summary>
    private void WinSymbolSound(int phase)
    {
        var voice = $"EffectSymbolHitVoice{phase}";
        if (Machine.Sounds.EnableSound(voice)) Machine.Sounds.PlaySFX(voice);
        Machine.Sounds.PlaySFX($"EffectsymbolAllHitResult{phase % 2 + 1}");
    }

    private void ShowRoundInfoByPhase(List<WinPayLineData> wins)
    {
        foreach (var win in wins)
            if (Round.GetWinMark(win) is { } cell && GetSymbol(cell) is { } symbol) winMarks.PlayWinMark(win.Earning, symbol.Middle);
        round_box.CreateRoundInfoItem(wins);
    }

    private void Strike() => smith?.Play(Consts_Common.MOTION_WIN).Then(Consts_Common.MOTION_IDLE);

    /// <summary>
    /// The other steps find their symbols on the reels as they run, so this one has to come last.
    /// </summary>
    private void WinSymbolRemove(List<WinPayLineData> wins)
    {
        foreach (var controller in Controllers)
            foreach (var win in wins) controller.Reel.RemoveWinSymbol(win.Symbol);
    }

    private IEnumerator<Wait> MultiplierActionState(Symbol_Cascade symbol)
    {
        Machine.Sounds.PlaySFX("EffectSymbolMultiplierHit");
        symbol.StartMultiplierAnimation();
        Strike();
        var motion = Profile.fly_after_win ? symbol.GetAnimationDuration(Consts_Common.MOTION_WIN) : 0;
        yield return Wait.Seconds(motion + Profile.fly_multiplier_timing);

        Machine.Sounds.PlaySFX("EffectSymbolMultiplierResult");
        yield return Wait.For(FlyMultiplier(symbol, TotalMultiplier?.GetWinCoinPos ?? round_box.GetWinCoinPos));

        // Added only on arrival, so the number grows when the flight ends.
        if (TotalMultiplier != null) TotalMultiplier.SetTotalWildMulti(symbol.WildMulti, false);
        else round_box.SetTotalWildMulti(symbol.WildMulti);
    }

    private IEnumerator<Wait> MultiplierResultState()
    {
        // The running total counts only for a spin that wins and brings a multiplier itself.
        // Otherwise the box applies what it has collected, if anything.
        if (TotalMultiplier != null && Result.WinCheck && Round is { total_multi: not 0, is_exist_multi: true })
        {
            yield return Wait.Seconds(Profile.total_multiplier_delay);
            yield return Wait.For(TotalMultiplier.TotalWildMultiAction(multiplier, round_box.GetWinCoinPos));
            round_box.CalcMultiRoundCoin(Round.total_multi);
        }
        else if (round_box.TotalWildMulti != 0)
        {
            yield return Wait.Seconds(Profile.multiplier_result_time);
            Machine.Sounds.PlaySFX(Profile.multiplier_result_sound);
            Strike();
            round_box.WildMultiAction();
            yield return Wait.Seconds(Profile.multiplier_result_end - Profile.multiplier_result_time);
        }
    }
}

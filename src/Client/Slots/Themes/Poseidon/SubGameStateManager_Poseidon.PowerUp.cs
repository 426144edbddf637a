using System.Runtime.InteropServices;
using static Client.Slots.Consts_Common;
using static Shared.Consts_Poseidon;

namespace Client.Slots.Poseidon;

/// <content>The power-up of free spins: POWER charges the wilds to 2, then some of them to 3, then to 5.</content>
public sealed partial class SubGameStateManager_Poseidon
{
    private const float NoWinPause = 2.2f;
    private const string FrameFocus = "EffectReelFrameFocus";

    private static readonly int[] PowerUpSteps = [2, 3, 5];

    private Lightning Lightning => machine.FreeReels.Lightning!;

    /// <summary>The time for which wilds stand with a new multiplier; none without any. Only the developer's scene asks for it.</summary>
    public State State_PowerUpMulti(IReadOnlyCollection<Symbol_Poseidon_Wild> listValues) =>
        listValues.Count == 0 ? new State() : State_DelayNext(Config.DurationDirectionMulti);

    private void State_ArrangeDepth()
    {
        Machine.Reels.DimForAllWins();
        foreach (var symbol in Machine.Reels.Seen.Where(symbol => symbol.symbol_id is WILD or POWER))
        {
            symbol.SetDepthType(symbol.symbol_id == WILD ? Symbol.TypeDepth.OVER_FRAME : Symbol.TypeDepth.OVER_LINE);
            symbol.Light();
        }
    }

    private IEnumerator<Wait> Sequence_WildMultiple()
    {
        var wilds = Result.GetWildMultiSymbols();
        Machine.Sounds.StopBGM(true);
        yield return Wait.Seconds(Config.DelayStartPowerUp);
        var steps = Array.IndexOf(PowerUpSteps, wilds.Select(wild => wild.Multi).DefaultIfEmpty().Max()) + 1;
        for (var step = 0; step < steps; step++)
        {
            if (step > 0) yield return Wait.Seconds(Config.DelayNextMulti);
            yield return Wait.For(State_PowerSymbolDirection(PowerUpSteps[step]));
            yield return Wait.For(State_WildMulti(PowerUpSteps[step], wilds));
        }
        yield return Wait.For(EndPowerUp());
    }

    /// <summary>The short form, for a round in which no wild carries a line: all show their multipliers at once.</summary>
    private IEnumerator<Wait> Sequence_WildMultipleNoWin()
    {
        var wilds = Result.GetWildMultiSymbols();
        yield return Wait.Seconds(Config.DelayStartPowerUp);
        wilds.ForEach(wild => Charge(wild, wild.Multi));
        Machine.Sounds.PlaySFX("EffectSymbolWildPowerChangeMiss");
        yield return Wait.For(EndPowerUp());
        yield return Wait.Seconds(NoWinPause);
    }

    private IEnumerator<Wait> State_PowerSymbolDirection(int multi)
    {
        var power = Result.GetResultPowerSymbol()!;
        power.SetAnimation(MOTION_WIN1, false);
        Machine.Sounds.PlaySFX(FrameFocus);
        Lightning.Show(multi);
        Machine.Sounds.PlaySFX($"EffctSymbolWildPowerChangeVoice{multi}x");
        yield return Wait.Seconds(Math.Max(Config.DurationDirectionPowerUp, power.GetAnimationDuration(MOTION_WIN)));
        power.SetAnimation(MOTION_WAITING, true);
    }

    // A wild that will rise higher may leave a step out, so that nobody can tell early; but no step passes without one.
    private IEnumerator<Wait> State_WildMulti(int checkMulti, List<Symbol_Poseidon_Wild> wilds)
    {
        App.Random.Shuffle(CollectionsMarshal.AsSpan(wilds));
        var mustStrike = !wilds.Exists(wild => wild.Multi == checkMulti);
        foreach (var wild in wilds.Where(wild => wild.Multi >= checkMulti))
        {
            if (wild.Multi > checkMulti && !mustStrike && App.Random.Next(100) > Config.PercentPowerDir) continue;
            mustStrike = false;
            Machine.Sounds.PlaySFX($"EffctSymbolWildPowerChange{checkMulti}x");
            yield return Wait.Seconds(Config.RatioPowerAnimation * Charge(wild, checkMulti));
        }
    }

    private float Charge(Symbol_Poseidon_Wild wild, int multi)
    {
        Lightning.Strike(Result.GetResultPowerSymbol()!.Middle, wild.Middle, multi);
        return wild.PlayAnimationForcedMulti(multi);
    }

    private IEnumerator<Wait> EndPowerUp()
    {
        yield return Wait.Seconds(Config.DelayNextPowerUp);
        Machine.Sounds.StopSFX(FrameFocus);
        Machine.Sounds.PlayBGM(Machine.Theme.Music[GAME_TYPE_FREE_BASIC], isCrescendo: true);
        Lightning.AllOff();
    }
}

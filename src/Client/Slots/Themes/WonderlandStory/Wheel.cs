/*
 * Opens a feature with a wheel whose inner ring gives a multiplier and whose outer ring gives free
 * spins or a prize. A caller first brings a wheel in, then starts it with both awarded values and
 * waits for the returned ending, and at last sends it out. Opening and turning both fill the rings
 * from the odds, and the rings find the awarded values themselves. Both wheels share one shade,
 * and IsAdd, set on opening, is read again when the turn ends.
 */
namespace Client.Slots.WonderlandStory;

/// <summary>The two wheels that open the features. They only turn to what the server has awarded.</summary>
public sealed class Wheel : SlotPart
{
    private const string TEXT_FINALE = "finale", Turning = "EffectWheelgameStart", InnerStop = "EffectWheelgameStopIn";
    private const float SET_WHEELDEFAULT_OFF_POS = 900, RestY = 22, CastBelow = -230, ComeTime = 0.8f, LeaveTime = 0.7f;
    /// <summary>
    /// LongestTurn, in seconds, ends the looping sound if no stop does; the other two are the
    /// shade's opacity, lighter when spins are added so that more of the running game shows
    /// through.
    /// </summary>
    private const float LongestTurn = 15, Dark = 0.92f, DarkForMore = 0.7f;

    private static readonly long[] FirstPrizes = [100_000, 200_000, 300_000, 500_000];

    private readonly WonderlandStorySlot machine;
    private readonly WheelData freeSpinWheelData = new("wheel-free", 8), bonusWheelData = new("wheel-bonus", 6);
    private readonly Banner added = new("slot_free_spins_added") { Name = "added", Y = -207, Scale = new(1.2f) };
    private readonly Sprite shade = new(WonderlandStorySlot.Art("wheel-shade"))
    {
        Size = new(Stage.MaxWidth, Stage.Height), Active = false,
    };

    public Wheel(WonderlandStorySlot machine)
        : base(machine)
    {
        this.machine = machine;
        Name = nameof(Wheel);
        Order = SlotMachine.BarOrder - 2;
        Children.Add([shade, freeSpinWheelData, bonusWheelData]);
        freeSpinWheelData.Body.Add(added);
        // Gives the prize ring something to show before a turn has brought prizes for a bet; four
        // values go round its eight pieces, so each stands twice.
        bonusWheelData.Out.SetNumbers(FirstPrizes, Numeral.Prize);
    }

    /// <summary>The open wheel brings more spins to free spins that run.</summary>
    public bool IsAdd { get; private set; }

    /// <summary>The wheel of a feature; none for another type.</summary>
    public WheelData? Of(ETYPE_SPIN type) =>
        type switch { ETYPE_SPIN.FREE => freeSpinWheelData, ETYPE_SPIN.BONUS => bonusWheelData, _ => null };

    /// <summary>Brings a wheel in for the start of its feature.</summary>
    public void SetWheelDefaultOn(ETYPE_SPIN type) => Open(type, false);

    /// <summary>Brings it in alone, for more free spins.</summary>
    public void SetWheelAddOn(ETYPE_SPIN type) => Open(type, true);

    /// <summary>Sends a wheel out again.</summary>
    public void SetWheelOff(ETYPE_SPIN type)
    {
        if (Of(type) is not { } wheel) return;
        shade.FadeTo(0, LeaveTime).With(Ease.InQuad);
        wheel.Cast.FadeTo(0, LeaveTime / 2);
        // Wheel and shade stay active until the body has left, or the movement and the fade would
        // not be seen.
        wheel.Body.MoveYTo(SET_WHEELDEFAULT_OFF_POS, LeaveTime).With(Ease.InCubic).Then(() => wheel.Active = shade.Active = false);
    }

    /// <summary>Turns the inner ring to a multiplier and the outer one to spins or a prize; ends when that one has settled.</summary>
    public Ending StartWheel(long multi, long price, ETYPE_SPIN type)
    {
        // Drops the routines of an earlier turn first, so that two turns never drive the same
        // rings.
        StopRoutines();
        Machine.Sounds.PlaySFX(Turning, isLoop: true, autoStopTime: LongestTurn);
        return Run(Turn(multi, price, type));
    }

    private void Open(ETYPE_SPIN type, bool isAdd)
    {
        if (Of(type) is not { } wheel) return;
        added.Active = IsAdd = isAdd;
        freeSpinWheelData.Active = bonusWheelData.Active = false;
        // A wheel may still be on its way out; its movement would work against the new one and
        // could hide wheel and shade when it finishes.
        foreach (var part in new[] { shade, wheel.Body, wheel.Cast }) part.CancelTweens();
        wheel.Active = true;
        shade.Active = true;
        // The residents belong to the start of a feature only, so a wheel that adds spins comes
        // without them.
        wheel.Cast.Active = !isAdd;
        shade.Alpha = 0;
        wheel.Body.Y = SET_WHEELDEFAULT_OFF_POS;
        wheel.Cast.Y = CastBelow;
        wheel.Cast.Alpha = 1;
        shade.FadeTo(isAdd ? DarkForMore : Dark, ComeTime / 2);
        wheel.Body.MoveYTo(RestY, ComeTime).With(Ease.OutCubic);
        wheel.Cast.MoveYTo(0, ComeTime).With(Ease.OutBack);
        // A price of 0 means that no award is known yet: the prize ring keeps what it last showed.
        FillRings(type, 0);
    }

    private IEnumerator<Wait> Turn(long multi, long price, ETYPE_SPIN type)
    {
        if (Of(type) is not { } wheel) yield break;
        var sounds = Machine.Sounds;
        var config = machine.Config;
        // Filled again because the price is now known; this must come before the rings turn, since
        // they look for their value among the pieces.
        FillRings(type, price);
        wheel.Rim.Play("turn");
        // Not waited for: the inner ring turns alongside the outer one, which has the longer way
        // and alone decides when the routine goes on.
        Run(wheel.In.TurnTo(multi, forward: true, config.wheelDuringTime, _ => sounds.PlaySFX(InnerStop)));
        yield return Wait.For(wheel.Out.TurnTo(price, forward: false, config.wheelDuringTime, overshoot =>
        {
            // The stop sounds a little later the further the ring went too far: 0.01 seconds after
            // 1 degree, 0.14 after 14.
            After(overshoot * 0.01, () => sounds.PlaySFX("EffectWheelgameStopOut"));
            sounds.StopSFX(Turning);
            wheel.Rim.Play("idle");
        }));
        if (type == ETYPE_SPIN.FREE && !IsAdd) sounds.PlaySFX("EffectWheelgameScatterIntroEnd");
        // Only scheduled, so the caller's wait ends when the outer ring has settled and not after
        // the finale.
        After(config.delay_SFXWinAreaWinTime, () => PlayFXWin(wheel));
    }

    private void PlayFXWin(WheelData wheel)
    {
        Machine.Sounds.PlaySFX("EffectWheelgamePrizeWin");
        wheel.Rim.Play(TEXT_FINALE);
        foreach (var resident in wheel.Cast.All<Figure>()) resident.Play(TEXT_FINALE).Then("idle");
    }

    private void FillRings(ETYPE_SPIN type, long price)
    {
        var odds = machine.Odds;
        if (type == ETYPE_SPIN.FREE)
        {
            freeSpinWheelData.In.SetNumbers(Values(odds.Multiplier), multi => Numeral.Multiplier(multi));
            freeSpinWheelData.Out.SetNumbers(Values(odds.SpinsFor(Result.spinInfo.total_scatter_count)), spins => Numeral.Spins(spins));
            return;
        }
        var rings = odds.BonusFor(machine.Rules.IsMegaFreeSpin);
        var prizes = Values(rings.Prize, machine.Result.Bet);
        bonusWheelData.In.SetNumbers(Values(rings.Multiplier), multi => Numeral.Multiplier(multi));
        // Prizes are the ring's keys times the bet, so key 20 at a bet of 1,000 reads 20,000. If
        // the price is not among them the old numbers stay, and the turning ring writes the price
        // on one of its pieces.
        bonusWheelData.Out.SetNumbers(price > 0 && prizes.Contains(price) ? prizes : [.. bonusWheelData.Out.Prices], Numeral.Prize);
    }

    private static long[] Values(Dictionary<int, double> ring, long unit = 1) => [.. ring.Keys.Select(value => value * unit)];
}

/*
 * Flies pictures of winnings and cards from where they stand to their targets. Create wraps a node
 * in a Flyer, GetDirectingData turns a key into target, time and easing, and StartDirecting builds
 * the motion. PlayDirectingKey and PlayDirectingData add the flyer's arrival at the end. A flight
 * in two legs, as in Card_WonderlandStory.DirClearCard, uses StartDirecting for the first leg and
 * keeps the flyer for the second.
 */
using System.Numerics;

namespace Client.Slots.WonderlandStory;

/// <summary>The flights that the machine knows.</summary>
public enum Directing { FreeMulti, FreeSpins, AddedMulti, BonusMulti, BonusPrize, FreeTotal, LeftCard, RightCard, CenterCard, BonusTotal }

/// <summary>One flight: where to, how long, on which way.</summary>
public sealed record DirectingData(Vector2 destPos, float time, string flightEaseType = "inOutSine")
{
    public float delayTime { get; init; }
    /// <summary>
    /// False gives a straight flight, for which adjustX and adjustY have no effect.
    /// </summary>
    public bool isBezierPath { get; init; } = true;

    /// <summary>Shift and scale of the curve's control points.</summary>
    public float adjustX { get; init; }
    public float adjustY { get; init; } = 1;
}

/// <summary>Flies what was won to where it counts, over everything else.</summary>
public sealed class DirectingManager : SlotPart
{
    private const float CardMark = 120;
    private const int OverPopups = 20_000;

    private readonly WonderlandStorySlot machine;

    public DirectingManager(WonderlandStorySlot machine)
        : base(machine)
    {
        this.machine = machine;
        Name = nameof(DirectingManager);
        // FreeTotal and BonusTotal end on the amount of the total popup, so flyers must be drawn
        // above it.
        Order = OverPopups;
    }

    /// <summary>A flight as the machine stands now.</summary>
    public DirectingData GetDirectingData(Directing key)
    {
        // Targets are read from the bar, the popup and the table at this moment; data kept for
        // later would miss a move of theirs.
        var config = machine.Config;
        var bar = machine.BottomUI;
        var center = machine.BonusGame.WorldPosition;
        DirectingData Free(Vector2 to) => new(to, config.durationTimeFreeSpinMulti, config.easeTypeFreeSpin);
        DirectingData Bonus(Vector2 to) => new(to, config.durationTimeBonusMulti, config.easeTypeBonus);
        DirectingData Total(string ease) => new(machine.TotalPopup.AmountPlace, config.duringPopupFreeSpin_DirTime, ease);
        // Card marks lie on a level with the table's middle: the left card goes to x - 120, the
        // right one to x + 120, and CenterCard then brings both to x.
        DirectingData Card(float x, float time) => new(center + new Vector2(x, 0), time) { isBezierPath = false };
        // The last arm serves CenterCard, and a new key without an arm of its own would land there
        // too.
        return key switch
        {
            Directing.FreeMulti or Directing.AddedMulti => Free(machine.FreeReels.MultiplePlace),
            Directing.FreeSpins => Free(bar.CountPlace),
            Directing.BonusMulti => Bonus(bar.BonusMultiPlace),
            Directing.BonusPrize => Bonus(bar.MoneyPlace),
            Directing.FreeTotal => Total(config.easeType_PopupFreeSpin),
            Directing.BonusTotal => Total(config.easeTypeBonus) with { adjustX = 2, adjustY = 0.2f },
            Directing.LeftCard => Card(-CardMark, config.duringClear_StartCardTime),
            Directing.RightCard => Card(CardMark, config.duringClear_StartCardTime),
            _ => Card(0, config.duringClear_CenterTime),
        };
    }

    /// <summary>Puts something at a place of the plane, ready to fly.</summary>
    public Flyer Create(Node content, Vector2 place) => Add(new Flyer(content, place));

    /// <summary>A whole flight, at whose end the flyer is gone.</summary>
    public Tween PlayDirectingKey(Directing key, Flyer flyer) => PlayDirectingData(GetDirectingData(key), flyer);

    public static Tween PlayDirectingData(DirectingData data, Flyer flyer) => StartDirecting(data, flyer).Then(flyer.Arrive);

    /// <summary>The motion alone.</summary>
    public static Tween StartDirecting(DirectingData data, Flyer flyer)
    {
        const float unit = DirBase.Unit;
        // The curve is worked out in units of DirBase.Unit and scaled back afterwards. It starts
        // where the flyer is now, and its points go to Bezier in the order 0, 2, 1, 3, which must
        // be kept.
        var vec = DirPathCurveBase.SetPathPoint(flyer.WorldPosition / unit, data.destPos / unit, data.adjustX, data.adjustY);
        var flight = data.isBezierPath
            ? flyer.MoveAlong(MotionPath.Bezier(vec[0] * unit, vec[2] * unit, vec[1] * unit, vec[3] * unit), data.time)
            : flyer.MoveWorldTo(data.destPos, data.time);
        return flight.With(Clips.Easing(data.flightEaseType)).Delay(data.delayTime);
    }
}

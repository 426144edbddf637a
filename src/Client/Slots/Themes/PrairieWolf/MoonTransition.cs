using System.Numerics;

namespace Client.Slots.PrairieWolf;

/// <summary>A moon with its howling wolf rises over the machine and floods it with light. In that light one game gives way to the next.</summary>
public sealed class MoonTransition : Node
{
    private const double RiseTime = 0.75, FloodTime = 0.32, EbbTime = 0.6;

    private readonly Sprite veil = new(Pictures.White) { Name = "veil", Size = Whole, Tint = Color.Hex("#050823") };
    private readonly Sprite flood = new(Pictures.White) { Name = "flood", Size = Whole, Tint = Color.Hex("#FFF6DA") };
    private readonly Sprite glow = new("common/glow") { Name = "glow", Size = new(1300, 1300), Tint = Ramp.Gold.Tint, Additive = true };
    private readonly Figure moon;
    private readonly Emitter stars = new("slots/common/twinkle")
    {
        Rate = 60, Area = new(1300, 640), Life = (0.4f, 0.9f), Speed = (0, 30), StartScale = (0.2f, 0.7f), ScaleOverLife = Curve.Lines((0, 0), (0.3f, 1), (1, 0)), Additive = true,
    };

    public MoonTransition()
    {
        (Active, Order) = (false, SlotMachine.PopupOrder - 1);
        moon = new Figure("slots/PrairieWolf/big-scatter") { Name = "moon" };
        if (moon.Layer("word") is { Parent: { } holder } word) holder.Remove(word);
        Children.Add([veil, glow, stars, moon, flood]);
        // Nothing below can be pressed while it plays.
        veil.Touchable = true;
    }

    private static Vector2 Whole => new(Stage.MaxWidth + 60, Stage.Height + 60);

    /// <summary>From the beginning until the light covers everything.</summary>
    public static double CoverTime => RiseTime + FloodTime;

    /// <summary>Plays once; at the moment when nothing else is seen the action runs. Ends when the light has gone.</summary>
    public IEnumerator<Wait> Play(Action change)
    {
        Active = true;
        (veil.Alpha, flood.Alpha, glow.Alpha, moon.Alpha, stars.Emitting) = (0, 0, 0, 1, true);
        (moon.Position, moon.Scale) = (new(0, -560), new(0.75f));
        veil.FadeTo(0.86f, RiseTime * 0.6);
        glow.FadeTo(0.9f, RiseTime);
        moon.MoveTo(new(0, 10), RiseTime).With(Ease.OutCubic);
        moon.ScaleTo(1, RiseTime).With(Ease.OutCubic);
        yield return Wait.Seconds(RiseTime);
        moon.ScaleTo(2.7f, FloodTime).With(Ease.InCubic);
        flood.FadeTo(1, FloodTime).With(Ease.InQuad);
        yield return Wait.Seconds(FloodTime);
        change();
        (veil.Alpha, glow.Alpha, moon.Alpha, stars.Emitting) = (0, 0, 0, false);
        flood.FadeTo(0, EbbTime).With(Ease.OutQuad);
        yield return Wait.Seconds(EbbTime);
        Active = false;
    }
}

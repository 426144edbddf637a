using System.Numerics;

namespace Client.Slots.Zovo;

/// <summary>
/// The club: its neon sign, the bulbs that run round the reels, the lever at their side, and the light that falls on them.
/// </summary>
public sealed class ZovoScenery : SlotScenery
{
    private const double LightsOut = 0.12, LightsOn = 0.5;

    private static readonly Vector2 SignPlace = new(0, 250);

    private readonly Figure sign, bulbs, lever;
    private readonly Sprite dark, spot;
    private bool isNight;

    public ZovoScenery(SlotMachine machine)
        : base(machine)
    {
        var middle = machine.ClientData.Base.windowMiddle;
        dark = Add(new Sprite(Pictures.White)
        {
            Size = new(Stage.MaxWidth, Stage.Height), Tint = Color.Hex("#05010C"), Alpha = 0, Order = World.Order,
        });
        lever = Add(new Figure(Art("lever")) { Position = new(402, -40), PlaysWhenShown = "idle" });
        bulbs = Add(new Figure(Art("bulbs")) { Y = middle, Order = SlotMachine.FrameOrder, PlaysWhenShown = "idle" });
        spot = Add(new Sprite(Art("spot"))
        {
            Position = SignPlace, Pivot = new(0.5f, 1), Order = SlotMachine.FrameOrder, Alpha = 0, Additive = true,
        });
        sign = Add(new Figure(Art("sign")) { Position = SignPlace, Order = SlotMachine.LineOrder - 1, PlaysWhenShown = "idle" });
    }

    /// <summary>The lights of the frame: "idle", "win" or "bigwin". In a great win the band has its solo.</summary>
    public void Lights(string clip)
    {
        bulbs.Play(clip);
        sign.Play((isNight ? "super-" : "") + (clip == "idle" ? "idle" : "win"));
        if (clip == "bigwin") World.Play("solo").Then("idle");
    }

    /// <summary>Every spin begins with it.</summary>
    public void PullLever() => lever.Play("pull");

    /// <summary>Bought spins have a night of their own: all lights go out, and come on again in its colours.</summary>
    public void Night(bool bought)
    {
        if (bought == isNight) return;
        isNight = bought;
        dark.FadeTo(1, LightsOut).Then(() =>
        {
            Change(isNight ? Way.Background : "background", "reels");
            Lights("idle");
            dark.FadeTo(0, LightsOn);
        });
    }

    /// <summary>Turns the spotlight to a place on the reels, or puts it out.</summary>
    public void Spotlight(Vector2? place)
    {
        spot.FadeTo(place == null ? 0 : 0.5f, LightsOn / 2);
        if (place is not { } at) return;
        var way = at - SignPlace;
        spot.TurnTo(float.RadiansToDegrees(MathF.Atan2(way.X, -way.Y)), LightsOn).With(Ease.OutBack);
    }

    protected override void OnCreate() => App.Pictures.PrepareFigures(Art(Way.Background));
}

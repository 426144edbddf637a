using System.Numerics;
using Client.Ui;

namespace Client.Slots;

/// <summary>
/// The machine's own world around a great win. A tier has all that the one before has, and something more: light and coins on the reels;
/// night, and the mascot; the world without its machine; at last everybody who lives there.
/// </summary>
/// <remarks>The mascot is the machine's figure "mascot" with a clip "win". Without one it is the symbol that pays most.</remarks>
public sealed class WinStage : Node
{
    private const double Entrance = 0.45;
    private const float MascotScale = 1.6f, GuestScale = 1.1f, GuestX = 296;

    private static readonly Color Night = Color.Hex("#04041A"), Dimmed = Color.Hex("#B4B8DA");

    private static readonly Dictionary<WinState, Ramp> Lights = new()
    {
        [WinState.BIG_WIN] = Ramp.Orange,
        [WinState.MASSIVE_WIN] = Ramp.Jade,
        [WinState.HUGE_WIN] = Ramp.Violet,
        [WinState.MEGA_WIN] = Ramp.Pink,
        [WinState.SUPER_MEGA_WIN] = Ramp.Ruby,
    };

    private readonly SlotMachine machine;
    private readonly Node world = new("world"), storms = new("storms"), folk = new("folk");
    private readonly Sprite rays = new("common/rays") { Size = new(1200), Additive = true, Alpha = 0 };
    private WinStorm? storm;

    /// <param name="machine">Whose world it is.</param>
    /// <param name="place">Where the mascot stands.</param>
    public WinStage(SlotMachine machine, Vector2 place)
    {
        this.machine = machine;
        folk.Position = place;
        rays.Position = place;
        Deaf = true;
        Children.Add([world, rays, storms, folk]);
    }

    /// <summary>Off where something else stands in the mascot's place.</summary>
    public bool HasMascot { get; init; } = true;

    /// <summary>The tier whose look it has.</summary>
    public WinState Tier { get; private set; }

    /// <summary>Brings the pictures of a tier before it is shown.</summary>
    public static void Prepare(SlotMachine machine, WinState tier)
    {
        var pictures = App.Current.Pictures;
        pictures.Prepare(CoinCloud.Sides);
        if (tier >= WinState.HUGE_WIN) pictures.PrepareFigures(MascotOf(machine));
    }

    /// <summary>Grows to the look of a tier.</summary>
    public void Rise(WinState tier)
    {
        var before = Tier;
        if (tier <= before) return;
        Tier = tier;
        storm?.Calm();
        storm?.FadeTo(0, 2 * Entrance).Then(storm.Destroy);
        storm = storms.Add(new WinStorm((int)tier, Lights[tier]));
        if (before != WinState.NORMAL) storm.Land();
        if (Comes(WinState.HUGE_WIN))
        {
            Appear(new Sprite(Pictures.White) { Size = new(Stage.MaxWidth + 200, Stage.Height + 200), Tint = Night }, 0.7f);
            if (HasMascot) Come(MascotOf(machine), 0, MascotScale, 0);
        }
        if (Comes(WinState.MEGA_WIN))
            Appear(new Figure(machine.Scenery.Hour) { PlaysWhenShown = "idle", Tint = Dimmed, Scale = new(1.04f) }, 1);
        if (tier >= WinState.HUGE_WIN)
        {
            rays.Tint = Lights[tier].Mid;
            // The world is worth seeing.
            rays.FadeTo(tier == WinState.HUGE_WIN ? 0.8f : 0.4f, Entrance);
            folk.ScaleTo(1 + 0.08f * (tier - WinState.HUGE_WIN), Entrance).With(Ease.OutBack);
        }
        if (!Comes(WinState.SUPER_MEGA_WIN)) return;
        foreach (var (place, guest) in machine.Theme.BestSymbols.Skip(1).Take(2).Index())
            Come(ArtOf(machine, guest), place == 0 ? -GuestX : GuestX, GuestScale, 0.15 * (place + 1));

        bool Comes(WinState what) => before < what && tier >= what;
    }

    /// <summary>The amount has landed: a flash, a last throw of coins, and everybody hops.</summary>
    public void Land()
    {
        storm?.Land();
        foreach (var one in folk.Children) one.MoveYTo(one.Y + 22, 0.12).With(Ease.OutQuad).PingPong(2);
    }

    /// <summary>No more coins come; those in the air fall.</summary>
    public void Calm() => storm?.Calm();

    protected override void OnShow() => rays.TurnTo(-360, 40).Repeat();

    private static string ArtOf(SlotMachine machine, string name) => $"slots/{machine.Entry.Theme}/{name}";

    private static string MascotOf(SlotMachine machine)
    {
        var own = ArtOf(machine, "mascot");
        return App.Current.Content.Has($"figures/{own}.svg") ? own : ArtOf(machine, machine.Theme.BestSymbols.First());
    }

    private void Appear(Node part, float alpha)
    {
        world.Add(part).Alpha = 0;
        part.FadeTo(alpha, Entrance);
    }

    private void Come(string art, float x, float scale, double delay)
    {
        var one = folk.Add(new Figure(art) { X = x, Y = -160, Scale = new(0) });
        one.Play("win", loop: true);
        one.MoveYTo(0, Entrance).With(Ease.OutBack).Delay(delay);
        one.ScaleTo(scale, Entrance).With(Ease.OutBack).Delay(delay);
    }
}

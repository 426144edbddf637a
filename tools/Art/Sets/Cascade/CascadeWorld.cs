using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>What both cascade machines draw alike: the measures of window and box, and the clips of effects.</summary>
public abstract class CascadeWorld(string theme) : SlotWorld(theme)
{
    protected const string Play = Curtains.Play;

    protected override ReelWindow Window => new(624, 460, 6, 5, 32);

    /// <summary>Falling symbols come out of a slit: there is shade only right below it.</summary>
    protected void Slit(Colour dark) => Still("shade", Window.Width, Window.Height, c =>
        c.Fill(Window.Shape, Down(dark.Alpha(0.7), dark.Alpha(0).At(0.03), dark.Alpha(0).At(0.985), dark.Alpha(0.5))));

    /// <summary>The round's box, drawn from the middle of its upper edge. The game writes on its head.</summary>
    /// <param name="name">The picture.</param>
    /// <param name="listHeight">From y = 122 down.</param>
    /// <param name="draw">Gets the outline of the whole and the list.</param>
    protected void RoundBox(string name, double listHeight, Action<Canvas, Shape, Shape> draw) => Still(name, 232, listHeight + 146, c =>
        c.At(0, c.View.Top, () =>
            draw(c, Box(0, (listHeight + 166) / 2, 192, listHeight + 94), Box(0, 122 + listHeight / 2, 180, listHeight))));

    /// <summary>An effect with the one clip "play".</summary>
    protected void Effect(string name, double width, double height, double seconds, Action<Canvas> draw) => Moving(name, width, height, c =>
    {
        c.Motions.Clip(Play, seconds).Lively((Play, 1));
        draw(c);
    });

    /// <summary>A layer of an effect, with its keys by channel.</summary>
    protected static void Keyed(Canvas c, string layer, Point pivot, Action draw, params (string Channel, string Keys)[] tracks)
    {
        c.Layer(layer, pivot, () => c.Apart(draw));
        foreach (var (channel, keys) in tracks) c.Motions.Key(Play, layer, channel, keys);
    }

    /// <summary>The flash of a multiplier that arrives.</summary>
    protected void Strike(Ramp ramp) => Effect("strike", 260, 200, 0.5, c =>
    {
        Keyed(c, "light", default, () =>
        {
            c.Fill(Ellipse(0, 0, 126, 60), Outward(ramp.Tint, ramp.Mid.Alpha(0.55).At(0.4), ramp.Deep.Alpha(0)));
            c.Rays(0, 0, 98, ramp.Tint, 14);
        }, ("scale", "0:0.4 0.1:1 0.5:1.15"), ("alpha", "0:1 0.12:0.9 0.5:0"));
        Keyed(c, "wave", default, () => c.Neon(Ellipse(0, 0, 100, 46), ramp, 3), ("scale", "0:0.3 0.4:1.25"), ("alpha", "0:1 0.4:0"));
    });

    /// <summary>For the pay table: a symbol bursts, and another falls into its place.</summary>
    protected void TumbleGuide(Action<Canvas> winner, Action<Canvas> other, Ramp light) => Moving("guide-tumble", 240, 190, c =>
    {
        c.Finest = 0.7;
        c.Motions.Clip("idle", 2, loop: true).Lively(("idle", 1));
        foreach (var (x, y) in Points("-76,42 0,42 76,42"))
        {
            c.Alive(Flicker(0.6, 1), (x, y), () =>
            {
                c.Halo(x, y, 44, light.Mid);
                c.Rays(x, y, 44, light.Tint, 10);
            });
            c.At(x, y, () => winner(c), 0.4);
            c.Alive(Bob(4, 1), (x, -46), () =>
            {
                c.At(x, -50, () => other(c), 0.4);
                c.Solid(Polygon("-5,-16 5,-16 5,-9 12,-9 0,3 -12,-9 -5,-9").Move(x, 0), Gloss(Snow).Flat(2));
            });
        }
    });

    /// <summary>A multiplier's value as the game writes it, for pictures of the pay table.</summary>
    protected static void Value(Canvas c, string text, double x, double y, double size) =>
        c.Word(Typeface.Plain.Write(text, size).Grow(size * 0.02).Move(x, y), Gold, "#2A0A14");

    /// <summary>A curtain of pointed tongues along a height, reaching up by about so much.</summary>
    protected static Shape Tongues(Canvas c, double from, double to, double y, double reach, int count) =>
        Union(Steps(count).Select(share =>
        {
            double x = double.Lerp(from, to, share), tall = reach * c.Dice.Between(0.55, 1), lean = c.Dice.Within(reach * 0.16);
            return Taper(Curve([(x, y), (x - lean, y - tall * 0.4), (x + lean * 0.6, y - tall * 0.72), (x + lean * 0.2, y - tall)]),
                1.5 * (to - from) / count, (to - from) / count, 0);
        }));
}

/*
 * Draws the two wheels as separate outer and inner rings, the still rim that goes round them, and
 * the numbers and small parts that go with them. DrawWheels registers them all, and Disc paints
 * every ring, also for the small wheel. The three radii tie the pieces together: rings, window,
 * bulbs and hub are measured from them. Pointer, Bulbs and Swirl also serve the popups and
 * transitions.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The two wheels, and the numbers that stand on them.</content>
public sealed partial class WonderlandStoryArt
{
    private const double Outer = 226, Inner = 146, Hub = 62;

    private void DrawWheels()
    {
        Rings("wheel-free", [Sky, Violet, Teal, Navy], [Ruby, Pink], 8);
        Rings("wheel-bonus", [Crimson, Coal], [Violet, Jade, Sky], 6);
        Moving("wheel-rim", 560, 580, Rim);
        foreach (var times in new[] { 1, 2, 3, 4, 5 })
            Number($"times-{times}", Typeface.Poster.Write($"{times}", 42).Move(9, 0) + Typeface.Plain.Write("X", 19).Move(-17, 10), Gold);
        foreach (var spins in new[] { 8, 10, 12, 15, 20, 25 }) Number($"spins-{spins}", Typeface.Poster.Write($"{spins}", 50), Snow);
        Number("plus", Box(0, 0, 20, 7, 1) + Box(0, 0, 7, 20, 1), Moss);
        Still("wheel-shade", Scenery.Width, Scenery.Height, c =>
        {
            c.Coarse(0.5);
            c.Fill(c.View, Radial((0, -22), 720, Violet.Deep, Violet.Ink.At(0.6), Colour.Night));
            c.Fill(Swirl(760), Radial(default, 720, Pink.Mid.Alpha(0.3), Pink.Mid.Alpha(0.03)));
        });
        Loose("wheel-small", c => c.At(0, 4, () =>
        {
            // Same stacking as the full wheel: outer ring, inner ring over its edge, then the rim
            // and the hub over what is left open.
            Disc(c, Outer, [Sky, Violet, Teal, Navy], 8);
            Disc(c, Inner, [Ruby, Pink], 8);
            c.Ring(Circle(0, 0, Outer + 4), Porcelain, 24);
            c.Bead(default, Hub, Gold);
            c.At(0, -Outer - 10, () => Pointer(c), 2);
        }, 0.31));
    }

    /// <summary>
    /// Letters are centred here, so callers may build them anywhere. The second copy, 3 lower,
    /// gives the dark edge its thickness; with the line's 4 on each side it still fits the margins
    /// of 8 and 11.
    /// </summary>
    private void Number(string name, Shape letters, Ramp ramp) => Still(name, letters.Width + 16, letters.Height + 22, c =>
    {
        var middle = letters.Move(-letters.Middle.X, -letters.Middle.Y - 1);
        c.Line(middle.With(middle.Move(0.6, 3)), Coal.Ink, 8);
        c.Word(middle, ramp);
    });

    private void Rings(string name, Ramp[] outer, Ramp[] inner, int innerPieces)
    {
        Still(name + "-out", 2 * Outer + 8, 2 * Outer + 8, c => Disc(c, Outer, outer, 8));
        Still(name + "-in", 2 * Inner + 24, 2 * Inner + 24, c =>
        {
            c.Soft(Circle(0, 0, Inner + 5), Colour.Night.Alpha(0.7), 3);
            Disc(c, Inner, inner, innerPieces);
        });
    }

    /// <summary>
    /// Centred on straight up. The inner arc is run backwards so that the outline closes without
    /// crossing itself.
    /// </summary>
    private static Shape Wedge(double from, double to, double degrees) =>
        Arc(0, 0, to, -90 - degrees / 2, -90 + degrees / 2).Then(Arc(0, 0, from, -90 - degrees / 2, -90 + degrees / 2).Backwards());

    // It turns, so its light comes from its middle.
    private static void Disc(Canvas c, double radius, Ramp[] ramps, int pieces)
    {
        // The outer ring starts at 140, tucked 6 under the inner one, and the inner at 42, under
        // the hub of 62. The exact comparison holds because callers pass the constant itself; any
        // other radius is treated as the inner ring.
        double step = 360.0 / pieces, from = radius == Outer ? Inner - 6 : Hub - 20;
        for (var piece = 0; piece < pieces; piece++)
        {
            var ramp = ramps[piece % ramps.Length];
            var wedge = Wedge(from, radius, step);
            // Pieces are laid out anticlockwise, so turning the disc clockwise by piece * step
            // brings that piece to the top. With 8 pieces, piece 2 needs 90 degrees.
            c.At(0, 0, () =>
            {
                c.Fill(wedge, Radial((0, -(from + radius) / 2 - 6), 96, ramp.At(0.62), ramp.At(0.42).At(0.55), ramp.At(0.18)));
                c.Inside(wedge, () => c.Patterned(wedge, Patterns.Harlequin, ramp.Tint.Alpha(0.09), 0.7));
            }, turn: -piece * step);
        }
        // Half a step further on lie the borders between the pieces.
        var spokes = All(Enumerable.Range(0, pieces).Select(piece => Segment((0, -from), (0, -radius)).Turn((piece + 0.5) * step)));
        c.Line(spokes.With(Circle(0, 0, radius)), Gold.Ink, 7);
        c.Line(spokes.With(Circle(0, 0, radius)), Gold.Mid, 4.4);
        c.Line(spokes.With(Circle(0, 0, radius)), Gold.Tint, 1.4);
        for (var piece = 0; piece < pieces; piece++)
            c.Bead(Point.Polar((piece + 0.5) * step - 90, radius == Outer ? radius - 12 : radius), 6, Snow);
    }

    private static void Rim(Canvas c)
    {
        const int bulbs = 32;
        c.Motions.Clip("idle", 1.2, loop: true).Clip("turn", 0.24, loop: true).Clip("finale", 0.4, loop: true);
        // 45 degrees is one of the outer ring's eight pieces, cut from the hub to the rim.
        var window = Wedge(Hub, Outer - 2, 45);
        c.Fill(Circle(0, 0, Outer), Slant("#FFFFFF30", "#FFFFFF00 0.4", "#05031A50"));
        c.Layer("dark", default, hidden: true, draw: () => c.Fill(Circle(0, 0, Outer) - window, Colour.Night.Alpha(0.55)));
        c.Line(window, Gold.Ink, 8);
        c.Neon(window, Gold, 4);
        c.Layer("Win", (0, -150), hidden: true, draw: () => c.Glow(window.Stroke(6), Gold.Tint, 10));
        c.Motions.Key("finale", "dark", "show", "0:1").Key("finale", "Win", "show", "0:1")
            .Key("finale", "Win", "alpha", "0:1 0.2:0.2 0.4:1");
        c.Ring(Circle(0, 0, Outer + 9), Porcelain, 24);
        c.Line(Circle(0, 0, Outer + 21).With(Circle(0, 0, Outer - 3)), RoseGold.Deep, 2.4);
        c.Both(() =>
        {
            c.Vine(Arc(0, 0, Outer + 26, 60, -35), 28, Ivy);
            c.At(Point.Polar(16, Outer + 28), () => Rose(c, Ruby, leaves: false));
        });
        // Radius 235 is the middle of the porcelain ring. An even number of bulbs lets the two
        // halves alternate all the way round.
        Point[] places = [.. Enumerable.Range(0, bulbs).Select(bulb => Point.Polar(360.0 * bulb / bulbs, Outer + 9))];
        c.Line(Dots(places), Pink.Ink, 12);
        c.Line(Dots(places), Pink.Mid, 9.5);
        for (var half = 0; half < 2; half++)
        {
            var lit = places.Where((_, bulb) => bulb % 2 == half).ToList();
            c.Layer($"bulbs-{half}", default, () => Bulbs(c, lit));
            // The halves get opposite values at each key, so one brightens as the other dims.
            // Times are shares of the clip's length, so the clips must be declared before this.
            foreach (var clip in new[] { "idle", "turn", "finale" })
                c.Motions.Key(clip, $"bulbs-{half}", "alpha", Steps(3).Select((share, key) =>
                    (share * c.Motions.Length(clip), (double)((half + key) % 2))));
        }
        // The dial has radius 54, so this scale makes it exactly fill the hub.
        c.At(0, 0, () => Dial(c, ticks: false), Hub / 54);
        c.Layer("pin", (0, -Outer - 24), () => c.Apart(() => c.At(0, -Outer - 12, () => c.Lifted(() => Pointer(c)))));
        // Two kicks of 16 degrees fill the 0.24 of the "turn" clip and end at 0, so the loop has
        // no jump.
        c.Motions.Key("turn", "pin", "turn", "0:0 0.04:16 0.12:0 0.16:16 0.24:0");
    }

    private static void Bulbs(Canvas c, IEnumerable<Point> places)
    {
        var dots = Dots(places);
        // Widest and faintest first, so the glow builds up towards the white core.
        foreach (var (width, alpha) in new[] { (26, 0.14), (20, 0.25), (14, 0.6) }) c.Line(dots, Gold.Mid.Alpha(alpha), width);
        c.Line(dots, Colour.White, 8);
    }

    private static void Pointer(Canvas c)
    {
        var heart = Heart(0, 0, 24).Scale(1, 1.15);
        c.Solid(heart.Grow(4), Metal(Gold).Flat(3));
        c.Solid(heart, Glass(Ruby));
    }

    // The arms of the hole down which everything falls.
    private static Shape Swirl(double radius)
    {
        // Each edge sweeps 150 degrees while its radius grows with the square of the share: for
        // radius 440, halfway along it is 75 degrees on but only 116 out. Arms start every 36
        // degrees and are 18 wide, so arm and gap are equal.
        IEnumerable<Point> Edge(double start) => Steps(24).Select(share => Point.Polar(start + 150 * share, 6 + radius * share * share));
        return All(Enumerable.Range(0, 10).Select(arm => Curve(Edge(arm * 36)).Then(Curve(Edge(arm * 36 + 18)).Backwards())));
    }
}

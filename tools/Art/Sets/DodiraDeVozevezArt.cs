/*
 * Builds the pictures of a slot world that two machines share. Draw makes the common symbols and
 * guides once, then runs DrawKind for Gooey and for Heat, and ends with the lobby tiles. A Kind
 * carries what differs between the machines: colours, hours and the methods that paint place,
 * host, frame and curtain. DrawKind prefixes its picture names with the kind's name, so that the
 * two sets do not collide. The small painters at the end draw round the origin or a given point
 * and leave placing to their callers.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>
/// The street fiesta: paper piñatas on cut-paper flags. One kind is red with syrup, on the square; one blue with flames, at the market.
/// </summary>
public sealed partial class DodiraDeVozevezArt() : SlotWorld("DodiraDeVozevez")
{
    /// <summary>How finely things are modelled: two machines share the room that one has.</summary>
    private const double Medium = 0.6, Rough = 1;

    /// <summary>
    /// The four colours of a ramp run from light to dark. Static fields are set in the order they
    /// are written, so these ramps must stay above Papers, Harvest and Gooey, which would otherwise
    /// pick up null.
    /// </summary>
    private static readonly Ramp Lime = new("#F0FFA0", "#9BE022", "#3F9A14", "#12380A");
    private static readonly Ramp Lemon = new("#FFFCD0", "#FFE23C", "#F0A00E", "#5A2E00");
    private static readonly Ramp Pepper = new("#FFA07A", "#F4261C", "#A60A1E", "#40020E");
    private static readonly Ramp GasFlame = new("#E8FFFF", "#4FE0FF", "#1E62FF", "#0A1470");
    private static readonly Ramp Cobalt = new("#9CC8FF", "#2460E0", "#12309A", "#060E48");
    private static readonly Ramp Clay = new("#FFC89A", "#D9692E", "#933414", "#3C1206");
    /// <summary>
    /// The order matters, because the square's tile picks its sweets from here by index.
    /// </summary>
    private static readonly Ramp[] Papers = [Pink, Lemon, Teal, Orange, Violet, Lime];
    private static readonly Ramp[] Harvest = [Pepper, Pepper, Orange, Pepper, Lime];

    private static readonly Kind Gooey = new("gooey", "달콤 피냐타", Ruby, Pink, Lemon,
        new("#2A0A4A", "#D0307A", "#FFB03A", "#FFE2A0"), new("#1A0320", "#7A0A38", "#FF4A3A", "#FFC0A0"),
        Square, Dancer, Booth, Procession);

    private static readonly Kind Heat = new("heat", "화끈 칠리", Sky, Teal, Orange,
        new("#06123E", "#1A6A9E", "#FF9A48", "#FFE6A8"), new("#04041E", "#1C1A8E", "#2EA8FF", "#BDF3FF"),
        Market, Cook, Stove, Blaze);

    /// <summary>One of the two machines: its title, its colour, the paints of its signs, its two hours, and what it draws for itself.</summary>
    private sealed record Kind(string Name, string Title, Ramp Colour, Ramp Paint, Ramp Trim, Hour Evening, Hour Night,
        Action<Canvas, Hour, bool> Place, Action<Canvas> Host, Action<Canvas, Shape> Frame, Action<Canvas> Curtain)
    {
        /// <summary>
        /// Compares the same Name that prefixes the pictures, so renaming the heat kind would also
        /// switch its reels and popups from Navy to the other kind's colours.
        /// </summary>
        public bool Burns => Name == "heat";
    }

    /// <summary>
    /// The tracks in Manner begin and end at rest, 0 for x, y and turn and 1 for scale, so the
    /// dance joins the still pose without a jump. The y track is back at 0 at 0.3, 0.46, 0.62 and
    /// 0.78, just when x reaches its far points: the figure lands on each sidestep.
    /// </summary>
    protected override WorldStyle Style { get; } = new()
    {
        Trim = Gloss(Lemon),
        Pattern = Patterns.Zigzag,
        Typeface = Typeface.Plump,
        Letter = ramp => Gloss(ramp).Flat(8) with { Grain = Painted },
        LetterBorder = Gloss(Ivory),
        Band = Band.Ribbon,
        RimLight = "#FFC9A0",
        // They dance: two steps to each side, and a turn of the hips.
        Manner = new("0:0 0.2:0 0.28:0.5 0.5:0",
            ("x", "0:0 0.14:5 0.3:-9 0.46:9 0.62:-9 0.78:9 0.98:0"), ("turn", "0:0 0.14:-6 0.3:13 0.46:-13 0.62:13 0.78:-13 0.98:0"),
            ("y", "0:0 0.22:8 0.3:0 0.38:8 0.46:0 0.54:8 0.62:0 0.7:8 0.78:0 0.88:5 0.98:0"),
            ("scale", "0:1 0.14:0.93 0.3:1.1 0.8:1.1 1.05:1")),
    };

    protected override ReelWindow Window => new(732, 420, 6, 4, 18);

    protected override void Draw()
    {
        Low("ten", "10", Violet.Shifted(0.08), c => c.Solid(Star(0, 0, 22, 11), Gloss(Lemon).Cut()));
        Low("jack", "J", Sky, Cactus);
        Low("queen", "Q", Lime, c => Marigold(c, 0, 0, 22, Pink, Lemon));
        Low("king", "K", Orange, LimeSlice);
        Low("ace", "A", Ruby, c => c.At(0, 0, () => Pod(c, Lime), 0.9, 20));
        Tall("maracas", Maracas);
        // Goes to Symbol directly, not through Tall, so it gets a wider canvas, no glow and no
        // setting of Finest.
        Symbol("guitarra", 190, 230, c => c.Layer("figure", default, () => c.Lifted(() => Strummed(c), 6, 0.26)));
        Tall("bird", Bird);
        Tall("piggy", Piggy);
        Tall("lizard", Lizard);
        Tall("donkey", Donkey);
        Tall("scatter", Fireworks, Sky);
        Cells();
        Moving("guide-heights", 300, 250, Heights);
        Moving("guide-times", 300, 250, Multipliers);
        Moving("guide-scatter", 160, 250, c => Card(c, Sky, () => Fireworks(c), "SCATTER"));
        // Runs everything that depends on the kind twice; a picture that both machines share
        // belongs above this loop, or it would be drawn once under each prefix.
        foreach (var kind in new[] { Gooey, Heat }) DrawKind(kind);
        DrawTiles();
    }

    protected override void MoreClips(string symbol, Motions motions)
    {
        // Matches by ending, because the wild symbols carry a kind's prefix: gooey-wild and
        // heat-wild pass, while donkey returns without an extra clip.
        if (!symbol.EndsWith("wild", StringComparison.Ordinal)) return;
        // Width and height move against each other, so the figure seems to keep its bulk: at 0.07
        // it is 1.2 wide and 0.82 high, a product of about 0.98. Both tracks come back to 1 at
        // 0.44, the length of the clip.
        motions.Clip("stop2", 0.44)
            .Key("stop2", "symbol", "scaleX", "0:1 0.07:1.2 0.16:0.9 0.24:1.08 0.34:0.98 0.44:1")
            .Key("stop2", "symbol", "scaleY", "0:1 0.07:0.82 0.16:1.07 0.24:0.92 0.34:1.02 0.44:1");
    }

    private void DrawKind(Kind kind)
    {
        string Own(string name) => $"{kind.Name}-{name}";
        Tall(Own("wild"), c => Chili(c, kind), Pink);
        Moving(Own("hold"), 140, 110, c => Hold(c, kind));
        Moving(Own("guide-wild"), 160, 250, c => Card(c, Violet, () => Chili(c, kind), "WILD"));
        Moving(Own("guide"), 300, 250, c => Guide(c, kind));
        // One Place method paints both backgrounds; the hour sets the colours and the last
        // argument tells it whether it is drawing the free-spin version.
        Background(Own("background"), kind.Evening, (c, hour) => kind.Place(c, hour, false));
        Background(Own("background-free"), kind.Night, (c, hour) => kind.Place(c, hour, true));
        Moving(Own("host"), 200, 290, c => c.At(0, 0, () => kind.Host(c), 0.78));
        Transition(Own("transition"), 4, kind.Curtain);
        Reels(Own("reels"), kind.Burns ? Navy : Violet);
        Reels(Own("reels-free"), kind.Colour);
        Still(Own("shade"), Window.Width, Window.Height, c =>
            c.Fill(Window.Shape, Down("#05031A90", "#05031A00 0.025", "#05031A00 0.98", "#05031A70")));
        Frame(kind.Frame, Own("frame"));
        Moving(Own("frame-fx"), 860, 540, c => FrameLights(c, Window.Shape, kind));
        Moving(Own("title"), 300, 90, c => Title(c, kind));
        Still(Own("ways"), 230, 70, c => Ways(c, kind));
        Moving(Own("musician"), 250, 340, c => Musician(c, kind));
        Moving(Own("flare"), 400, 400, c => Flare(c, kind));
        // Both popups below share this face, so a change to its crest or basket shows in the start
        // of the free spins and in their total.
        var face = new PopupFace(kind.Colour, kind.Burns ? Navy : Pink, c => Crest(c, kind), c => Basket(c, kind));
        Popup(Own("free-start"), "프리스핀", face, 184, c => StartPanel(c, kind));
        Popup(Own("free-total"), "총 당첨금", face, 400);
    }

    /// <summary>A figure of 124 x 200 whose face lies round y = -40: that is all that a low cell shows of it.</summary>
    private void Tall(string name, Action<Canvas> figure, Ramp? glow = null) => Symbol(name, 160, 230, c =>
    {
        c.Finest = Medium;
        // The glow is painted before the figure and so lies behind it. Without a ramp the layer is
        // not made at all, so motions must not count on it being there.
        if (glow != null) c.Layer("glow", (0, -36), () => c.Halo(0, -36, 78, glow.Tint.Alpha(0.8)));
        c.Layer("figure", (0, -24), () => c.Lifted(() => figure(c), 6, 0.26));
    });

    // Folk painting on a letter: a band of dots over a darker zigzag foot.
    private static void Painted(Canvas c, Shape shape, Ramp ramp)
    {
        var y = shape.Middle.Y + 16;
        // The teeth alternate between y and y + 9 as the index goes from even to odd, which makes
        // the zigzag from 19 points.
        Point[] teeth = [.. Steps(19).Select((share, index) => new Point(share * 180 - 90, y + index % 2 * 9))];
        // The two added corners at y = 90 close the zigzag into a solid foot below it.
        c.Fill(Polygon([.. teeth, (90, 90), (-90, 90)]), ramp.Deep.Alpha(0.62));
        c.Line(Curve(string.Join(' ', teeth.Select(at => $"{at.X},{at.Y}!"))), ramp.Tint, 2.6);
        // Takes the even teeth, the upper points, and sets a dot 14 below each: indices 0 to 18
        // give ten dots.
        c.Line(Dots(teeth.Where((_, index) => index % 2 == 0).Select(at => at + (0, 14))), ramp.Tint.Alpha(0.9), 4.4);
    }

    private static void Cactus(Canvas c)
    {
        c.Solid(Taper("0,8 -15,4 -16,-10", 10, 10) + Taper("0,12 15,8 16,-4", 10, 10) + Taper("0,22 0,-18", 15, 15), Gloss(Moss))
            .Engrave(Curves("-3,-18 -3,22 | 3,-18 3,22"), 1);
        c.Bead((2, -25), 4, Pink);
    }

    private static void LimeSlice(Canvas c)
    {
        c.Solid(Circle(0, 0, 20), Gloss(Moss).Flat(2));
        c.Fill(Circle(0, 0, 17), Lime.At(0.97));
        // One wedge repeated eight times. Its corners lie about 20.5 degrees to either side, so it
        // fills 41 of its 45 degrees and the pale disc below shows through as the skin between
        // segments.
        c.Around(8, () => c.Fill(Polygon("0,-1.5 -5.6,-15 0,-16.4 5.6,-15").Rounded(1), Radial(default, 16, Lime.Tint, Lime.Mid)));
    }

    /// <summary>A paper flower in flat rings of petals: there are dozens of them.</summary>
    private static void Marigold(Canvas c, double x, double y, double radius, Ramp petals, Ramp heart)
    {
        // Flowers with a radius of 12 or less get a single ring, since inner rings would hardly
        // show at that size.
        for (var ring = 0; ring < (radius > 12 ? 3 : 1); ring++)
        {
            // Each ring is 27 percent of the radius smaller than the last: a radius of 22 gives
            // 22, 16.06 and 10.12.
            var reach = radius * (1 - 0.27 * ring);
            // Nine petals stand 40 degrees apart, and each ring is turned by 20, so its petals
            // fall between those of the ring beneath.
            var tips = Dots(Enumerable.Range(0, 9).Select(petal => Point.Polar(petal * 40 + ring * 20, reach * 0.68) + (x, y)));
            // The same dots are first laid 1.6 wider, darker and slightly lower; what the lighter
            // dots leave uncovered becomes the outline.
            c.Line(tips.Move(0.3, 0.7), petals.At(ring == 0 ? 0.05 : 0.24), reach * 0.62 + 1.6);
            c.Line(tips, Radial((x - reach * 0.1, y - reach * 0.14), reach, petals.Deep.At(0.35), petals.At(0.68 + 0.06 * ring)),
                reach * 0.62);
            c.Fill(Circle(x, y, reach * 0.45), petals.Deep);
        }
        c.Bead((x, y), radius * 0.24, heart);
    }

    private static void Pod(Canvas c, Ramp ramp)
    {
        c.Solid(Taper("4,-16 7,2 0,18 -14,26", 17, 18, 12, 0), Gloss(ramp));
        c.Solid(Ellipse(3, -21, 8.5, 4.6) + Taper("3,-22 2,-28 -4,-31", 5, 3.4), Gloss(Moss.Shifted(-0.1)));
    }
}

/*
 * Paints the number roulette in parts that are laid together: a stage, a board, a rim with its
 * pointer, and separate pictures of the fields, the result and the hub. Draw makes the field and
 * result pictures for two to six fields. Face and Rim fix the radii that the wheel's parts share,
 * so that they fit over one another. Board and WheelRim both call Bulbs, which declares the clips
 * "idle", "spin" and "win" and moves the light; WheelRim then adds the pointer's movement to two
 * of them.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>The roulette of numbers: its fairground stage, the board with its bulbs, and the parts of a wheel.</summary>
public sealed class RouletteArt : ArtSet
{
    /// <summary>
    /// Face is the radius of the coloured wheel and Rim the outer radius of the golden ring around
    /// it. The bulbs run halfway between, at 91.
    /// </summary>
    private const double Face = 84, Rim = 98;

    protected override void Draw()
    {
        Figure("roulette/stage", 1386, 640, Stage);
        Figure("roulette/board", Box(0, -44, 920, 400), Board);
        Figure("roulette/rim", 230, 250, WheelRim);
        for (var count = 2; count <= 6; count++)
        {
            // A for loop has one variable for all its rounds. The copy gives each lambda its own
            // count, whenever it is run.
            var fields = count;
            Picture($"roulette/img_roulette_{fields}", 172, 172, c => Panel(c, fields));
            Picture($"roulette/img_roulette_{fields}_result", 200, 200, c => Result(c, fields));
        }
        foreach (var (name, ramp) in new[] { ("red", Ruby), ("yellow", Orange), ("green", Jade), ("blue", Sky) })
            Picture("roulette/img_number_" + name, 80, 80, c => Hub(c, ramp));
    }

    /// <summary>Bulbs in three layers that run in "idle", race in "spin" and flash together in "win".</summary>
    private static void Bulbs(Canvas c, Point[] places, double radius)
    {
        c.Layer("sockets", default, () =>
        {
            foreach (var at in places) c.Bead(at, radius, Brass.Shifted(-0.16));
        });
        (string Name, double Seconds)[] runs = [("idle", 1.5), ("spin", 0.27)];
        foreach (var (clip, seconds) in runs) c.Motions.Clip(clip, seconds, loop: true);
        c.Motions.Clip("win", 0.96);
        for (var turn = 0; turn < 3; turn++)
        {
            var layer = $"bulbs-{turn}";
            // Every third bulb, beginning at this turn. The light runs evenly past the start of a
            // closed ring only if the number of places divides by three, as 84 and 18 do.
            Point[] lit = [.. places.Where((_, index) => index % 3 == turn)];
            c.Layer(layer, default, () =>
            {
                // A line's width is the dot's diameter, so the last dot is the bulb itself and the
                // two before it are glows of 2.5 and 1.6 times its radius.
                c.Line(Dots(lit), Gold.Mid.Alpha(0.22), radius * 5);
                c.Line(Dots(lit), Gold.Mid.Alpha(0.5), radius * 3.2);
                c.Line(Dots(lit), "#FFFDF0", radius * 2);
            });
            foreach (var (clip, seconds) in runs)
                c.Motions.Key(clip, layer, "alpha", Steps(4).Select((share, step) => (share * seconds, step % 3 == turn ? 1 : 0.12)));
            // All three layers get the same nine keys, 0.12 seconds apart, so they flash together.
            // The last step is even, which leaves the bulbs lit at the end.
            c.Motions.Key("win", layer, "alpha", Steps(9).Select((share, step) => (share * 0.96, step % 2 == 0 ? 1 : 0.1)));
        }
    }

    private static void Stage(Canvas c)
    {
        c.Motions.Clip("idle", 12, loop: true).Lively(("idle", 1));
        c.NightSky("#0C0A38", "#2A1670 0.5", "#5A2080 0.78");
        foreach (var (x, y, ramp) in new[] { (-470, -130, Pink), (-330, -200, Sky), (600, -170, Gold), (-620, -20, Jade) })
            c.Faded(0.55, () => ShopTickets.Firework(c, (x, y), 66, ramp));
        c.Fill(Smooth("-693,200! -693,90! -560,20 -440,100 -300,50 -100,130 200,60 420,110 580,30 693,80! 693,200!"),
            Down("#2C1C70", "#1A1050"));
        // Posts stand 49.5 apart and reach down to 187, so the floor, which starts at 184, covers
        // their feet.
        var posts = All(Steps(29).Select(share => Box(1386 * (share - 0.5), 156, 9, 62, 4)));
        c.Fill(Box(0, 132, 1386, 7).With(Box(0, 164, 1386, 5)).With(posts), Palace.Lacquer.At(0.16));
        c.PolishedFloor(184, "#4A1E58", "#130826");
        c.Fill(Ellipse(80, 230, 560, 60), Outward("#FFB05A50", "#FFB05A00"));
        c.Dusk();
        var cord = Curve("-700,-256 -420,-222 -100,-262 240,-262 480,-232 700,-256");
        c.Line(cord, "#1A0A20", 2);
        // Leaves out places 5 to 12, so lanterns hang on both sides and the middle stays free.
        foreach (var (index, (at, _)) in cord.Along(17).Index().Where(place => place.Index is < 5 or > 12))
            c.Alive(Sway(4), at, () => c.PaperLantern(at.X, at.Y, 4, index % 2 == 0 ? Orange : Pink, 0.42));
    }

    // The wheels hang at y = 0; today's numbers stand in the crest, the prizes on the foot.
    private static void Board(Canvas c)
    {
        // Body and crest overlap between -122 and -95 and so become one outline. The inner field
        // below is joined in the same way but overlaps by only 3, so moving either part can split
        // it.
        var board = Box(0, 14, 884, 272, 30) + Box(0, -150, 470, 110, 40);
        c.Shadow(board, 8, 0.7);
        c.Solid(board, Metal(Gold).Flat(4));
        c.Solid(board.Grow(-4), Gloss(Palace.Lacquer).Flat(5).Edged(0.6));
        var field = Box(0, 14, 840, 228, 12) + Box(0, -140, 426, 86, 20);
        c.Fill(field, Down("#241A78", "#150E4C 0.7", "#0A0730"));
        c.Inside(field, () => c.Fill(All(Rows(field, 48, 24).Select(at => Riches.Emblem.Scale(0.1).Move(at))), "#8FA4FF16"));
        c.Line(field, Brass.Mid, 2);
        c.Both(() => c.CurledCloud(300, -138, 0.62, Gold));
        c.At(0, -200, () => ShopGoods.Crown(c), 0.52);
        Bulbs(c, [.. board.Grow(-13).Along(84).Select(on => on.At)], 4.4);
    }

    private static void WheelRim(Canvas c)
    {
        c.Fill(Circle(0, 0, Face), Outward("#FFFFFF30", "#FFFFFF00 0.6", "#05031A10 0.86", "#05031A90"));
        c.Solid(Circle(0, 0, Rim) - Circle(0, 0, Face), Metal(Gold).Flat(4));
        Bulbs(c, [.. Circle(0, 0, (Rim + Face) / 2).Along(18).Select(on => on.At)], 3.3);
        // The layer gets its own point, (0, -104), close to the pointer's bead. The shapes are
        // still written in the coordinates of the whole picture.
        c.Layer("pointer", (0, -104), () =>
        {
            c.Solid(Mirrored("0,-116 11,-111 12,-100 0,-78!"), Metal(Gold).Flat(3));
            c.Bead((0, -103), 6.4, Ruby);
        });
        // Bulbs has already declared both clips. The pointer ticks twice in the 0.27 seconds of
        // "spin" and ends where it began, so the loop is smooth; in "win" it swings back to rest
        // within 0.3 seconds.
        c.Motions.Key("spin", "pointer", "turn", "0:0 0.07:-20 0.135:0 0.2:-20 0.27:0")
            .Key("win", "pointer", "turn", "0:-20 0.1:12 0.2:-6 0.3:0");
    }

    /// <summary>
    /// A slice whose middle lies at -90 degrees, straight up, for place 0; the others follow
    /// clockwise. With four fields, place 0 runs from -135 to -45. The radius is 1 more than Face,
    /// so the edge reaches under the golden ring.
    /// </summary>
    private static Shape Field(int count, int place = 0) =>
        (Shape)$"{Arc(0, 0, Face + 1, -90 + 360.0 * (place - 0.5) / count, -90 + 360.0 * (place + 0.5) / count)}L0 0Z";

    // Grey, to be tinted; the first field has its middle on top.
    private static void Panel(Canvas c, int count)
    {
        // An odd count needs a third shade where its ends meet.
        for (var place = 0; place < count; place++)
            c.Fill(Field(count, place), count % 2 == 1 && place == count - 1 ? "#DCD0E6" : place % 2 == 0 ? "#FFFFFF" : "#C09CCC");
        // The borders need a round of their own, since the fill of the next field would cover half
        // of a line drawn earlier.
        for (var place = 0; place < count; place++) c.Line(Field(count, place), "#30205A", 1.6);
    }

    private static void Result(Canvas c, int count)
    {
        // Darkens the wheel apart from place 0, the field on top, which is then lit and outlined.
        // With two fields that is the upper half.
        c.Fill(Circle(0, 0, Face) - Field(count), Colour.Night.Alpha(0.5));
        c.Fill(Field(count), Radial(default, Face, Gold.Tint.Alpha(0.5), Gold.Tint.Alpha(0.1)));
        c.Neon(Field(count), Gold, 3);
    }

    private static void Hub(Canvas c, Ramp ramp)
    {
        c.Shadow(Circle(0, 0, 33), 2);
        c.Solid(Circle(0, 0, 34), Metal(Gold).Flat(3));
        c.Solid(Circle(0, 0, 30), Gloss(ramp).Flat(4).Edged(0.5));
        // Smaller than the coloured disc, so a ring of the hub's own colour stays between 25 and
        // 30.
        c.Fill(Circle(0, 0, 25), Down(Navy.Ink, ramp.Ink));
        c.Fill(Riches.Emblem.Scale(0.17), ramp.Mid.Alpha(0.25));
    }
}

/*
 * Draws the symbols of one slot world. Draw registers each of them under a name, with its colours
 * and a callback that paints on a Canvas, then goes on to DrawPlace, DrawShows and the lobby Tile.
 * The callbacks paint from back to front, as later shapes cover earlier ones, and reuse small
 * pieces such as Cash and Ingot, which are drawn round the origin and then placed, scaled and
 * turned by At. Motion is written as strings of time:value keys. In those a positive y lifts,
 * while in drawing coordinates y grows downwards.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>Lucky gold: New Year's night in a town of red lacquer, where everything means wealth.</summary>
public sealed partial class Prosper88Art() : SlotWorld("Prosper88")
{
    /// <summary>
    /// Must stay above Enamel: static initialisers run in textual order, so Gloss(Lacquer) would
    /// otherwise read the ramp before it is set.
    /// </summary>
    private static readonly Ramp Lacquer = new("#FF8A70", "#D01824", "#82081E", "#30020C");
    private static readonly Material Gilt = Metal(Gold), Enamel = Gloss(Lacquer);

    protected override ReelWindow Window => new(Above: 2);

    /// <summary>
    /// The keys in Manner are tuned to Fuse, whose spark dies at 0.46: the letter has shrunk to 0.9
    /// at 0.44 and peaks at 1.26 at 0.54. Change the two together, or the letter bursts while the
    /// wire still burns.
    /// </summary>
    protected override WorldStyle Style { get; } = new()
    {
        Plate = Plates.Octagon,
        Pattern = CoinLattice,
        Typeface = Typeface.Slab,
        Band = Band.Tablet,
        RimLight = "#FFD9A0",
        // The gold wire burns like a fuse, and the letter goes off.
        Manner = new("0:0 0.44:0 0.5:0.85 0.74:0",
            ("turn", "0:0 0.08:1.5 0.14:-1.5 0.2:2 0.26:-2 0.32:2.5 0.38:-2.5 0.44:0 0.54:-7 0.68:5 0.84:-2 1:0"),
            ("scale", "0:1 0.44:0.9 0.54:1.26 0.66:1.06 0.76:1.12 1.1:1")),
        OnRing = (c, _) =>
        {
            // Eight fixed points, |x| 72 with |y| 41 and |x| 46 with |y| 67. They do not follow
            // when Plate is changed.
            foreach (var at in Points("-46,-67 46,-67 72,-41 72,41 46,67 -46,67 -72,41 -72,-41")) c.Bead(at, 4.4, Crimson);
        },
    };

    protected override void Draw()
    {
        // The path is the middle line of the letter, not its outline. Rank strokes it 20 wide, so
        // the enamel reaches 10 beyond these numbers.
        Rank("ace", "M-33 42V-16L-10-42H10L33-16V42M-33 12H33M-46 42H-33M33 42H46", Crimson.Shifted(0.05), Cloud);
        Rank("king", "M-44-42H-30V42H-44M-30 0H4L30-24V-42H42M4 0L30 24V42H42", Sky, Fan);
        // The tail of the Q fills the lower right corner, where the ornament sits by default, so
        // this one goes to the top.
        Rank("queen", "M-20-42H20L36-26V20L20 36H-20L-36 20V-26ZM2 8V14L32 46H46", Pink, Knot, ornamentY: -32);
        // A lambda is needed, since a method with an optional parameter does not convert to
        // Action<Canvas> by name alone.
        Rank("jack", "M-12-42H38M18-42V26L2 42H-22L-38 26V8H-22", Moss, c => c.At(0, 0, () => Cracker(c, true), 1.15, 32));
        Rank("ten", "M-56-30L-42-42H-38V42M8-42H30L44-28V28L30 42H8L-6 28V-28Z", Violet, c => Tangerine(c, (0, 3), 17));
        Rank("nine", "M32 4H-16L-32-10V-28L-18-42H18L32-28V28L18 42H-28", Teal, c => c.At(0, 0, () => Gourd(c), 1, 14));
        High("coin", Moss.Shifted(-0.16), Coins, whole: true);
        High("gold", Navy, c => c.At(0, 4, () => Treasure(c)), whole: true);
        High("turtle", Pink.Shifted(-0.14), Turtle, whole: true);
        High("fish", Teal.Shifted(-0.12), Goldfish, whole: true);
        High("dragon", Crimson, Dragon, top: true);
        Special("wild", "WILD", Violet, HiddenCat, Shape.Empty);
        Special("scatter", "SCATTER", Sky, Envelope);
        DrawPlace();
        DrawShows();
        Tile("prosper_88", "대박 88", Sunset, TileTown, TileCat);
    }

    /// <summary>Coins that overlap, as on brocade.</summary>
    private static void CoinLattice(Canvas c, Shape area, Colour colour) =>
        c.Line(Patterns.Repeat(area, 36, 18, Circle(0, 0, 18)), colour, 1.5);

    /// <summary>A rank as a seal cutter would write it: one even stroke of enamel, with a gold wire along its middle.</summary>
    private void Rank(string name, Shape stroke, Ramp ramp, Action<Canvas> ornament, double ornamentY = 30) => Symbol(name, c =>
    {
        c.Finest = 0.35;
        // Shifted up and to the left to leave room for the ornament. Enamel, wire, win effect and
        // spark all take this one shape, so they stay aligned.
        var line = stroke.Move(-4, -3);
        c.Layer("letter", (0, 46), () =>
        {
            c.Shadow(line.Stroke(30), 8);
            c.Lettering(line.Stroke(20), Gloss(ramp).Flat(6), Gilt, 4.2);
            // The dark copy lies a little lower and to the right, so the bright wire drawn over it
            // seems to stand proud of the enamel.
            c.Line(line.Move(0.5, 0.9), ramp.Ink.Alpha(0.5), 2.4);
            c.Line(line, Gold.Tint, 1.8);
            Wins(c, line.Stroke(20));
            Fuse(c, line);
        });
        // The ornament follows the right edge of the letter, but no further than 50. The jack ends
        // at 38, giving 38 - 4 + 10 = 44; the ace ends at 46, which would give 52 and is held to
        // 50.
        Point place = (Math.Min(50, line.Right + 10), ornamentY);
        c.Layer("ornament", place, () => c.Apart(() => c.At(place, () => c.Lifted(() => ornament(c), 3.5))));
    });

    // A spark that runs along the wire.
    private static void Fuse(Canvas c, Shape wire)
    {
        // The moments at which the spark appears and goes out; the keys of its path are spread
        // between them.
        const double lit = 0.04, burnt = 0.46;
        var start = wire.On(0).At;
        // Samples the wire and writes one coordinate, as an offset from its start, into a key
        // string. A share of 0.5 gives time 0.04 + 0.42 * 0.5 = 0.25 and the point just before the
        // middle. The factor 0.999 keeps the last lookup short of the wire's very end.
        string Way(Func<Point, double> by) => string.Join(' ', Steps(12)
            .Select(share => $"{Number(double.Lerp(lit, burnt, share), 3)}:{Number(by(wire.On(share * 0.999).At - start), 1)}"));
        // The star is drawn at the start of the wire and the x and y tracks carry it along. Y is
        // negated because the track counts upwards.
        c.Plays(start,
            [("show", $"0:0 {lit}:1 {burnt}:0"), ("x", Way(by => by.X)), ("y", Way(by => -by.Y)), ("turn", "0:0 0.5:300")],
            () => c.Apart(() => c.At(start, () =>
            {
                c.Halo(0, 0, 22, Fire.Mid);
                c.Fill(Star(0, 0, 17, 5, 8), Outward(Colour.White, Gold.Tint.At(0.5), Fire.Mid));
            })));
    }

    private static void Cloud(Canvas c) => c.Solid(
            Circle(-13, 3, 10) + Circle(0, -5, 13) + Circle(13, 3, 10) + Taper("-12,9 6,11 18,16 26,12", 10, 11, 6, 0), Gilt.Flat(4))
        .Engrave(All(Spiral(0, -4, 8), Spiral(-14, 4, 5.5), Spiral(14, 4, 5.5)));

    private static void Fan(Canvas c) => c.At(0, 16, () =>
    {
        // A sector of the disc. The polygon cuts only the two sides, for its upper edges pass
        // about 52 from the origin, well beyond the radius of 34.
        var leaf = Circle(0, 0, 34) & Polygon("0,0 -44,-34 0,-60 44,-34");
        c.Solid(leaf, Enamel.Flat(2)).Mark(Circle(0, 0, 14), Gold).Mark(Circle(0, 0, 40) - Circle(0, 0, 30), Gold)
            .Engrave(All(Steps(7).Select(share => Segment(default, Point.Polar(-130 + 80 * share, 36)))), 1);
        c.Bead(default, 3, Gold);
    }, turn: 18);

    private static void Knot(Canvas c)
    {
        // Drawn first, so that its top disappears behind the knot. It also takes the place of a
        // loop at the bottom.
        c.Tassel(0, 14, 22, Crimson);
        var loops = All(Circle(0, -15, 5), Circle(-16, 0, 5), Circle(16, 0, 5), Circle(-9, -8, 4), Circle(9, -8, 4), Circle(-9, 8, 4),
            Circle(9, 8, 4));
        // The same loops twice: 5.4 wide in ink, then 3.2 in gold, which leaves a dark rim of 1.1
        // on either side.
        c.Line(loops, Gold.Ink, 5.4);
        c.Line(loops, Gold.Mid, 3.2);
        c.Solid(Regular(0, 0, 13, 4), Enamel.Flat(3)).Engrave(Curves("-9,-4 4,9 | -4,-9 9,4 | 9,-4 -4,9 | 4,-9 -9,4"));
    }

    // Painted flat, for it hangs by the dozen.
    private static void Cracker(Canvas c, bool lit = false)
    {
        var tube = Box(0, 0, 15, 36, 3);
        c.Line(tube, Lacquer.Ink, 2);
        c.Fill(tube, Across(Crimson.Deep, Crimson.Tint.At(0.28), Crimson.Mid.At(0.5), Lacquer.At(0.2)));
        c.Fill(All(Box(0, -13, 15, 4), Box(0, 13, 15, 4), Regular(0, 0, 5, 4)), Across(Gold.Deep, Gold.Tint.At(0.3), Gold.Deep));
        // The fuse and its glint belong to the lit cracker alone, the one on the jack.
        if (!lit) return;
        c.Line(Curve("0,-18 2,-24 -2,-29"), Gold.Tint, 1.6);
        c.Glint(-2, -30, 9);
    }

    private static void Tangerine(Canvas c, Point at, double radius)
    {
        c.Solid(Ellipse(at.X, at.Y, radius, radius * 0.88), Gloss(Orange));
        // Both leaves spring from 0.7 of the radius above the centre. The fruit is 0.88 high, so
        // their root lies on it and no gap shows. For the ten, radius 17 at (0, 3), that is y =
        // -8.9.
        c.Foliage(at - (0, radius * 0.7), at + new Point(1.2, -1.3) * radius, radius * 0.7, Moss, -2);
        c.Foliage(at - (0, radius * 0.7), at + new Point(-0.8, -1.3) * radius, radius * 0.55, Moss, 2);
    }

    private static void Gourd(Canvas c)
    {
        // The stopper comes first, so the upper bulb covers its lower edge.
        c.Solid(Box(0, -22, 6, 9, 2), Enamel);
        c.Solid(Circle(0, 11, 15) + Circle(0, -10, 10.5), Gilt);
        // The sash is tied at y = -2, where the two bulbs overlap, between -4 and 0.5.
        c.Solid(Box(0, -2, 17, 4.5, 2) + Leaf((4, -2), (20, 8), 6) + Leaf((4, -2), (21, -8), 6), Enamel);
    }

    /// <summary>A coin with a square hole, of radius 30.</summary>
    private static void Cash(Canvas c)
    {
        c.Solid(Circle(0, 0, 30) - Box(0, 0, 13, 13), Gilt.Flat(3.5));
        // The darker field leaves the metal bare as a rim from 25 to 30 and as a border round the
        // hole.
        c.Fill(Circle(0, 0, 25) - Box(0, 0, 20, 20, 1), Slant(Gold.At(0.26), Gold.At(0.5)));
        c.Line(Circle(0, 0, 25).With(Box(0, 0, 20, 20, 1)), Gold.At(0.12), 0.9);
        // Typed as Shape, not var, so that the path string is converted. It is drawn for the top
        // side only; the three quarter turns about the origin make the others.
        Shape cloud = "M-3-16C-4-19-8-18-7-15C-6-12-1-13 0-15C1-13 6-12 7-15C8-18 4-19 3-16M-5-19Q-3-22 0-22.5Q3-22 5-19";
        var signs = All(cloud, cloud.Turn(90), cloud.Turn(180), cloud.Turn(270));
        c.Line(signs.Move(0.4, 0.8), Gold.At(0.1), 2.2);
        c.Line(signs, Gold.Tint, 1.7);
    }

    // They whirl round their knot, fly out on their ribbons, and clash.
    private static void Coins(Canvas c)
    {
        c.Finest = 0.3;
        // The tassel stays outside the spinning group below, so it keeps hanging down while the
        // coins whirl.
        c.Alive(Sway(7, 0.6), (0, 20), () => c.Acts((0, 14), [Stretches(0.25).Beating(3, 0.5)], () => c.Tassel(0, 34, 38, Crimson)));
        c.Line(Ellipse(0, -63, 8, 9), Lacquer.Ink, 6);
        c.Line(Ellipse(0, -63, 8, 9), Crimson.Mid, 3.8);
        // The flash peaks at 0.8, just after the coins have met at 0.78. It is drawn before them
        // and so shines from behind.
        c.Flash("clash", (0, 2), "0:0 0.74:0 0.8:1 1.05:0", "0:0.3 0.74:0.3 0.9:1.1", () =>
        {
            c.Halo(0, 2, 80, Gold.Mid);
            c.Rays(0, 2, 88, Gold.Tint, 12);
        });
        // The turn ends at -360 and not at 0: both look like the pose at rest, but going back to 0
        // would unwind the whole spin.
        c.Plays((0, 2), [("turn", "0:0 0.14:30 0.3:-60 0.72:-330 0.8:-360 1.2:-360")], () =>
        {
            foreach (var angle in new[] { 30, 150, -90 })
            {
                var way = Point.Polar(angle);
                // One radial journey, split into x and y by the direction. At 30 degrees the
                // outward 17 becomes 14.7 to the right and 8.5 down, which the y track writes as
                // -8.5.
                string Out(double by) => $"0:0 0.14:{Number(-2 * by, 1)} 0.32:{Number(17 * by, 1)} 0.68:{Number(17 * by, 1)} "
                    + $"0.78:{Number(-5 * by, 1)} 0.86:{Number(6 * by, 1)} 0.94:{Number(-2 * by, 1)} 1.05:0";
                c.Plays((0, 2), [("x", Out(way.X)), ("y", Out(-way.Y))], () =>
                {
                    var middle = way * 33 + (0, 3);
                    // Adding 90 turns the top of each coin outwards; the one at -90 stands
                    // upright.
                    c.At(middle, () => Cash(c), 1.1, angle + 90);
                    c.Solid(Taper(Segment((0, 2), middle), 7, 6), Satin(Crimson));
                });
            }
            // Last of the group, to cover the inner ends of all three ribbons.
            c.Solid(Regular(0, 2, 12, 4).Rounded(2), Satin(Crimson), Curves("-5,-3 5,7 | 5,-3 -5,7"));
        });
        c.Glint(-20, -50, 11);
    }

    /// <summary>An ingot like a boat, 124 wide.</summary>
    private static void Ingot(Canvas c)
    {
        // Inner wall, dome, then front hull. The dome reaches down to y = 16, but the hull begins
        // at 5 in the middle and hides its foot, so it seems to sit inside.
        c.Solid(Mirrored("0,-20 32,-21 62,-28! 40,2 0,14"), Gloss(Gold.Shifted(-0.2)).Sunk());
        c.Solid(Ellipse(0, -13, 28, 29), Gilt);
        c.Solid(Mirrored("0,5 32,-2 62,-28! 57,2 40,32 0,42"), Gilt).Engrave(Curve("-52,-8 -30,8 0,14 30,8 52,-8"), 1.8);
    }

    // An ingot is a boat: it hoists a sail, and rides the waves of coins.
    private static void Treasure(Canvas c)
    {
        c.Finest = 0.3;
        c.Alive(Flicker(0.6, 0.6), (0, -10), () => c.Rays(0, -14, 66, Gold.Tint.Alpha(0.7), 12));
        // The heap behind the boat and the loose coins before it get x tracks of opposite sign, so
        // the two waves slide against each other.
        Swell("0:0 0.14:-3 0.3:9 0.48:-9 0.66:9 0.84:-6 1.05:0", () => c.Heap(Ellipse(0, 40, 50, 10), 11, Piece.Coin));
        // Boat and sail move as one about (0, 34). At scale 0.76 the masthead comes down from y =
        // -93 to 34 - 127 * 0.76, about -62, before the y track adds its own shift.
        c.Plays((0, 34),
        [
            ("turn", "0:0 0.14:5 0.3:-13 0.48:10 0.66:-11 0.84:8 1:-2 1.12:0"),
            ("y", "0:0 0.14:-5 0.3:-7 0.39:-14 0.48:-6 0.57:-14 0.66:-6 0.84:-9 1.05:0"),
            // The sail stays in sight in the uppermost row too.
            ("scale", "0:1 0.14:1.05 0.3:0.76 0.84:0.76 1.05:1"),
        ], () =>
        {
            // The sail precedes the ingot, which then hides the foot of the mast.
            c.Appears((0, -32), [Opens(0.05), Grows(0.25), Rises(6), Widens(0.08).Beating(3, 0.7)], () => Sail(c));
            c.At(0, -10, () =>
            {
                Ingot(c);
                c.Gem(Regular(0, 27, 9, 4), Ruby, Gilt);
                c.Both(() => c.Line(Spiral(22, 23, 6), Gold.At(0.16), 1.4));
            }, 1.08);
        });
        Swell("0:0 0.14:3 0.3:-9 0.48:9 0.66:-9 0.84:6 1.05:0", () =>
        {
            // The outer coins come first, so the middle ones lie on top. Distance from the middle
            // lifts a coin slightly and sets its tilt: x = -46 gives y = 51.4 and a turn of -27.6.
            foreach (var x in new[] { -46, 44, -26, 24, -2 }) c.LooseCoin((x, 56 - Math.Abs(x) * 0.1), 11, x * 0.6, 0.7);
        });
        c.Glints("-14,-44 60,-38");

        // Only the sideways way differs between the waves. The shared y track is low at 0.39 and
        // 0.57, when the boat is at its lowest too.
        void Swell(string way, Action coins) =>
            c.Plays((0, 50), [("x", way), ("y", "0:0 0.3:3 0.39:-2 0.48:4 0.57:-2 0.66:4 0.84:0")], coins);
    }

    private static void Sail(Canvas c)
    {
        c.Solid(Taper(Segment((0, -30), (0, -93)), 5, 3.4), Wood(Walnut));
        c.Solid(Smooth("-24,-92! 2,-89 30,-90! 42,-74 44,-54 38,-34! 0,-30 -36,-34! -33,-54 -31,-74"), Satin(Crimson),
            Curves("-30,-76 0,-72 42,-76 | -34,-54 0,-50 44,-55"));
        // The gold battens follow the two seams above, with their ends drawn in by 1 or 2 so that
        // they stop short of the cloth's edge.
        c.Line(Curves("-29,-76 0,-72 40,-76 | -32,-54 0,-50 42,-55"), Gold.Mid, 1.8);
        c.At(4, -64, () => Cash(c), 0.52);
    }

    private static void NumberCoin(Canvas c, string number, Ramp enamel)
    {
        // Math.Max only ever raises Finest, so a larger value already set on the canvas is kept.
        c.Finest = Math.Max(c.Finest, 0.35);
        c.Coin(enamel, Gilt);
        c.Alive(Pulse(0.06, 0.6), default, () =>
            c.Lettering(Typeface.Slab.Write(number, 52).Fit(100, 60).Move(0, -1), Gloss(Gold).Flat(3), Gloss(enamel.Shifted(-0.2)), 3.6));
    }

    // Its flap springs open, and New Year's fireworks shoot out.
    private static void Envelope(Canvas c)
    {
        c.Finest = Math.Max(c.Finest, 0.3);
        c.Flash("blaze", (0, -34), "0:0 0.2:0 0.3:1 0.85:0.8 1.08:0", "0:0.4 0.2:0.4 0.34:1 0.85:1.2", () =>
        {
            c.Halo(0, -34, 60, Fire.Mid);
            c.Rays(0, -34, 60, Gold.Tint, 12);
        });
        // The order here makes the trick: open flap, coins, packet, closed flap, seal. The
        // packet's top edge at y = -42 cuts off the lower part of the coins, so they seem to stick
        // out of it.
        c.At(0, -8, () => c.Acts((0, 40), [Rises(-15).Wound(0.3), Turns(8).Wound(0.6).Beating(3, 0.5), Widens(0.04).Wound(-2)], () =>
        {
            c.Appears((0, -40), [Opens(0.1).Beating(3, 0.04)], () =>
            {
                c.Solid(Polygon("-39,-38 39,-38 8,-80 -8,-80").Rounded(3), Satin(Lacquer.Shifted(0.06)).Flat(4));
                c.Line(Curve("-32,-42! -6,-76! 6,-76! 32,-42!"), Gold.Mid, 2);
            });
            c.Acts((0, -40), [Rises(6).Beating(3, 0.8)], () =>
            {
                foreach (var at in Points("-20,-38 21,-39 0,-44")) c.At(at, () => Cash(c), 0.56, at.X);
            });
            var packet = Box(0, 8, 78, 100, 3);
            // The with expression makes a copy in crimson; the shared Enamel keeps its own ramp.
            c.Solid(packet, Enamel.Flat(5) with { Ramp = Crimson })
                .Inside(() => c.Patterned(packet, CoinLattice, Gold.Mid.Alpha(0.25), 0.5));
            c.Line(packet.Grow(-4.5), Gold.Mid, 1.8);
            // The closed flap goes at once while the open one behind the packet springs up, and
            // the eye reads the two as one flap turning over.
            c.Vanishes((0, -41), [Stretches(-0.9).AtOnce()], () =>
            {
                c.Solid(Polygon("-39,-42 39,-42 0,4").Rounded(2), Satin(Lacquer).Flat(4));
                c.Line(Curve("-35,-39! 0,0! 35,-39!"), Gold.Mid, 2);
            });
            c.Acts((0, 6), [Grows(0.16).Beating(3, 0.4)], () =>
            {
                c.Solid(Regular(0, 6, 26, 4).Rounded(2), Gilt.Flat(3));
                c.Fill(Riches.Emblem.Scale(0.18).Move(0, 6), Lacquer.Mid);
            });
        }), 1.06, -8);
        // Zip stops at the shorter list, so points and ramps must match in number. The flowers
        // open 0.09 apart, at 0.26, 0.35, 0.44, 0.53 and 0.62, and stand outside the packet's
        // group, so its jump does not carry them along.
        foreach (var (index, (at, ramp)) in Points("-58,-44 54,-56 2,-72 -66,8 68,2").Zip([Pink, Jade, Gold, Sky, Violet]).Index())
            Blossom(c, at, ramp, 0.26 + 0.09 * index);
    }

    /// <summary>A rocket's flower that opens within the win at some moment.</summary>
    private static void Blossom(Canvas c, Point at, Ramp ramp, double moment)
    {
        // Turns a delay after the opening into a key. With moment 0.35 the flower shows at 0.35,
        // reaches scale 1.2 at 0.49, starts to fade at 0.63 and is gone at 0.85. The moment must
        // be above 0, or the keys collide with the one at time 0.
        string Time(double after) => Number(moment + after, 2);
        c.Plays(at,
        [
            ("show", $"0:0 {Time(0)}:1 {Time(0.5)}:0"), ("alpha", $"0:1 {Time(0.28)}:1 {Time(0.5)}:0"),
            ("scale", $"0:0.15 {Time(0)}:0.15 {Time(0.14)}:1.2 {Time(0.5)}:1.5"), ("y", $"0:0 {Time(0.16)}:0 {Time(0.5)}:-7"),
        ], () => c.Apart(() =>
        {
            c.Halo(at.X, at.Y, 26, ramp.Mid);
            foreach (var (reach, count, width) in new[] { (25, 12, 5.6), (14, 8, 4) })
            {
                // The reach also serves as a twist in degrees, 25 for the outer ring and 14 for
                // the inner, so the rays of the two rings do not line up.
                Point[] ways = [.. Enumerable.Range(0, count).Select(ray => Point.Polar(360.0 * ray / count + reach, reach))];
                c.Fill(All(ways.Select(way => Sliver(at + way * 0.25, at + way, width))), reach > 20 ? ramp.At(0.7) : ramp.Tint);
                c.Line(Dots(ways.Select(way => at + way)), Colour.White, 3.4);
            }
        }));
    }

    // The lucky cat hides behind its coin. The coin spins and drops, and the cat beckons over its edge.
    private static void HiddenCat(Canvas c)
    {
        c.Finest = Math.Max(c.Finest, 0.35);
        // The cat first shows at 0.2, when the coin in front is edge-on at scaleX 0, and hides
        // again at 1.06, after it has sunk back to 0 at 1.04.
        c.Plays((0, 40),
        [
            ("show", "0:0 0.2:1 1.06:0"), ("y", "0:0 0.2:10 0.34:72 0.42:65 0.86:65 1.04:0"),
            ("turn", "0:0 0.34:-3 0.5:4 0.66:-3 0.82:4 1:0"),
        ], () =>
        {
            c.Plays((-50, 34), [("turn", "0:0 0.36:14 0.46:-22 0.56:14 0.66:-22 0.76:14 0.88:0")],
                () => c.At(-9, 38, () => BeckoningPaw(c), 0.62));
            c.At(0, 42, () => CatHead(c), 0.6);
        });
        // Drawn after the cat, to cover it at rest. A negative scaleX shows the coin mirrored, as
        // if from behind, between the two moments at 0.2 and 0.36 when it is edge-on.
        c.Plays((0, 34),
        [
            ("scaleX", "0:1 0.12:1.06 0.2:0 0.28:-0.8 0.36:0 0.46:0.78 0.86:0.78 1.04:1.03 1.14:1"),
            ("scaleY", "0:1 0.12:0.92 0.3:0.8 0.46:0.74 0.86:0.74 1.04:1.03 1.14:1"),
        ], () => c.At(0, -14, () => NumberCoin(c, "88", Violet), 0.94));
        c.Burst((0, -14), Gold, 84);
    }
}

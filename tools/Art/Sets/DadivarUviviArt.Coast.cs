/*
 * Draws the sea scenery on a `Canvas`: the scenes above and below the surface, and the pieces for
 * the frame, the free reels and the wave. The scenes paint from far to near, so a later call
 * covers an earlier one, and that order hides cut-off ends under water. Recurring pieces draw
 * round the origin or take their place as arguments, and the animals come from the creature
 * methods of the same class. The whales that cross the picture sit in named layers, and the motion
 * keys must use the same names. A smaller y is higher up.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The coast above and below its surface, the driftwood round the reels, and the wave between the two games.</content>
public sealed partial class DadivarUviviArt
{
    /// <summary>
    /// Top edge of the water in `BelowTheSurface`. The water's box and the ledges of `Cliff` carry
    /// matching numbers of their own, so moving the sea means changing those as well.
    /// </summary>
    private const double SeaLevel = -128;

    private static void Coast(Canvas c, Hour hour)
    {
        c.Orb(-540, 6, 40, hour.Light);
        foreach (var (at, width) in Points("470,-150 -530,-205 270,-226 570,-30 -400,20").Zip([260, 240, 200, 200, 180]))
            c.Cloud(at.X, at.Y, width, hour, 0.85);
        c.Silhouette("M540 72Q580 34 620 44Q660 20 700 30V72Z", hour, 0.8);
        c.Water(68, hour, -540);
        c.Alive(Sway(2.5, 6), (610, 78), () => c.At(610, 78, () => Sailboat(c), 0.62));
        // The stem of the tail ends near 92 + 52 * 1.7 = 180, below the swell at 146 that is
        // painted next and hides the cut end.
        c.Alive(Bob(7, 8), (490, 150), () => c.At(492, 92, () => Sounding(c), 1.7, -8));
        Swell(c, 146, hour.Middle.Mix(hour.Top, 0.25), 8);
        c.Hazed(hour.Middle, 0.12, () => c.At(-468, 128, () => Headland(c, hour), 2.5));
        Swell(c, 196, hour.Middle.Mix(hour.Top, 0.5), 6);
        foreach (var (at, size) in Points("450,-70 520,-100 -400,-215 -560,-130 600,-190").Zip([1, 0.7, 0.7, 0.9, 0.6])) Gull(c, at, size);
        c.Motes(14, Flight.Wander, () => c.Glint(0, 0, 6), 80, 200);
    }

    private static void BelowTheSurface(Canvas c, Hour hour)
    {
        c.Fill(Box(0, -220, 1386, 200), Down(hour.Top, hour.Middle.At(0.55), hour.Horizon));
        c.Stars(-240, 60);
        c.Orb(510, -146, 34, hour.Light);
        c.Cloud(560, -215, 220, hour);
        c.Cloud(-330, -240, 260, hour);
        // `Box` takes its centre, so the top is 100 - 456 / 2 = -128, which is `SeaLevel`. The
        // sky's box ends at -220 + 100 = -120 and so reaches 8 behind the water, leaving no gap.
        c.Fill(Box(0, 100, 1386, 456), Down("#3FD0D8", "#1478C0 0.2", "#123C96 0.55", "#0A0F46"));
        c.Beams((510, -140), 100, 460, hour.Light, 56);
        var deep = new Hour("#06103C", "#14509E", "#2FB4D0", "#9AF0FF");
        Cliff(c, deep);
        c.Hills(206, 40, deep, 0.2, 5);
        c.Hazed(hour.Middle, 0.2, () => c.At(-506, -148, () => Headland(c, hour), 0.98));
        // 41 steps from 0 to 1 put the points 1480 / 40 = 37 apart, alternating between -128 and
        // -121: (-740, -128), (-703, -121) and so on.
        var line = Curve(Steps(41).Select((share, index) => new Point(share * 1480 - 740, SeaLevel + index % 2 * 7)));
        c.Alive(Bob(2.5, 4), (0, SeaLevel), () =>
        {
            c.Line(line.Move(0, 8), "#5FE6E0A0", 16);
            c.Line(line, hour.Light, 3.4);
        });
        c.Hazed(deep.Middle, 0.35, () =>
        {
            foreach (var (at, ramp) in Points("-570,240 -484,250 600,246").Zip([Pink, Orange, Violet])) c.At(at, () => Coral(c, ramp), 1.2);
            foreach (var at in Points("-490,-10 -520,56 520,40")) c.Alive(Drift(26, 12), at, () => c.At(at, () => Fish(c, Gold), 0.7));
        });
        c.Motes(22, Flight.Wander, () => c.Spark(0, 0, 8, Teal.Tint), -90, 200);
    }

    // The headland's foot under water: ledge below ledge, each darker, with kelp between them.
    private static void Cliff(Canvas c, Hour deep)
    {
        foreach (var (index, ledge) in new[]
        {
            "-590,-132! -462,-132! -452,-96 -476,-50 -470,10 -490,240! -720,240! -720,-30! -640,-76",
            "-720,-44! -620,-52 -540,-40 -506,-14 -520,40 -500,240! -720,240!",
            "-720,50! -600,44 -520,66 -470,104 -452,240! -720,240!",
            "720,110! 640,124 590,170 570,240! 720,240!",
        }.Index())
        {
            c.Solid(Smooth(ledge), Stone(deep.Land(0.72 - 0.15 * index)).Flat(16).Edged(0.4));
            Point root = (-500 - 24 * index, 70 * index - 30);
            // The root runs down the left cliff: (-524, 40) for index 1, (-548, 110) for index 2.
            // Index 3 is the rock at the right edge, while the formula would still give a place on
            // the left.
            if (index is 1 or 2) c.Alive(Sway(5, 6), root, () => c.At(root, () => Kelp(c, Teal.Shifted(-0.1 * index))));
        }
    }

    private static void Kelp(Canvas c, Ramp ramp) => c.Fill(
        Union([Taper("0,16 -7,-16 5,-44 -3,-76", 6, 11, 8, 0), Taper("8,16 19,-8 14,-30 26,-54", 5, 9, 7, 0),
            Taper("-8,16 -20,-4 -17,-22 -28,-40", 5, 8, 6, 0)]), Down(ramp.Mid, ramp.Deep, ramp.Deep.Alpha(0)));

    private static void Bay(Canvas c)
    {
        c.At(-78, 52, () => Lighthouse(c), 0.9);
        foreach (var (index, y) in new[] { 34, 54 }.Index())
            c.Layer($"wave-{index + 1}", default, () =>
            {
                // Adding the index shifts the second wave by one step, so its dips lie where the
                // first has crests. The crest must start at -95, where the path below closes.
                var crest = Curve(Steps(9).Select((share, step) => new Point(share * 190 - 95, y + (step + index) % 2 * 8)));
                c.Fill($"{crest}V104H-95Z", Down(Sky.Mid, WhaleBlue.Deep));
                c.Line(crest, "#F2FDFFD0", 2.4);
            });
        foreach (var (index, at) in Points("24,-80 -72,-60 84,8").Index())
            c.Layer($"bubble-{index + 1}", at, () => c.Solid(Circle(at, 10 - 2 * index), Glass(Gold)));
    }

    /// <summary>The lighthouse on its rocks, with its turning light.</summary>
    private static void Headland(Canvas c, Hour hour)
    {
        c.Alive(Sway(7, 8), (0, -92), () => c.Soft(Polygon("0,-92 84,-108 84,-76").Both(),
            Radial((0, -92), 84, hour.Light, hour.Light.Alpha(0.4), hour.Light.Alpha(0)), 1));
        c.Solid(Box(-30, -7, 30, 20), Matte(Snow).Flat(1));
        c.Solid(Polygon("-48,-15 -41,-27 -15,-27 -15,-15"), Matte(Signal).Flat(1));
        c.Fill(All(Box(-38, -8, 4, 6), Box(-29, -8, 4, 6)), Gold.Mid);
        Lighthouse(c);
        foreach (var (at, size) in Points("-50,14 22,14 -16,17 -70,24 40,27 -40,31 8,32").Zip([17, 17, 20, 15, 12, 15, 15]))
            c.Solid(Pebble(c.Dice, at, size), Stone(Basalt));
        c.Alive(Flicker(0.5, 3), (0, -92), () => c.Halo(0, -92, 30, Gold.Tint));
    }

    /// <summary>The tail of a whale that dives, with the water that runs off it.</summary>
    private static void Sounding(Canvas c)
    {
        c.Solid(Flukes.Scale(1.2) + Taper("0,0 1,22 -4,52", 14, 19, 30), Hide, Curve("0,-17 0,8"));
        c.Line(Curves("-33,-10 -34,2 | -25,-2 -26,16 | -17,4 -17,12 | 33,-10 34,6 | 24,-1 25,10"), "#E6FBFFB0", 1);
    }

    private static void Sailboat(Canvas c)
    {
        c.Fill(Smooth("2,-12! 2,-84! 22,-50 36,-12!"), Across(Colour.White, Frost.Mid));
        c.Fill(Smooth("-3,-12! -3,-72! -30,-12!"), Signal.Tint);
        c.Fill(Polygon("-36,-8 40,-8 28,4 -26,4"), Navy.Deep);
    }

    private static void Swell(Canvas c, double y, Colour water, double seconds) => c.Alive(Bob(5, seconds / 2), (0, y), () =>
    {
        // The crest holds dice throws, so it is made once and shared: fill, line and foam built
        // from separate crests would not lie on each other. The fill closes at 330, so `y` must be
        // less than that.
        var crest = Curve(Steps(35).Select((share, index) => new Point(share * 1460 - 730, y + index % 2 * 13 + c.Dice.Within(3))));
        c.Fill($"{crest}V330H-730Z", Down(water.Mix("#3FD0F0", 0.45), water.At(0.25), water.Times(0.4)));
        c.Line(crest, "#F2FDFFD0", 3.4);
        c.Line(Dots(crest.Along(190).Select(on => on.At + (c.Dice.Within(4), c.Dice.Between(3, 11)))), "#E6FBFF80", 2.6);
    });

    /// <summary>
    /// Two nested motions: the outer carries the gull along, the inner rocks it. The beat lasts 4 *
    /// size, so a gull of 0.6 rocks in 2.4.
    /// </summary>
    private static void Gull(Canvas c, Point at, double size) => c.Alive(Drift(24, 12), at, () => c.Alive(Sway(10, 4 * size), at, () =>
        c.At(at, () => c.Fill(Taper("0,2 9,-7 18,-8 30,0", 5, 5, 3.4, 0).Both() + Ellipse(0, 2, 3.4, 4.4), Colour.White), size, -8)));

    // It swims in from beyond the widest window and out at the other side.
    private static void PassingWhale(Canvas c)
    {
        c.Motions.Clip("idle", 3).Lively(("idle", 1));
        c.Layer("way", default, () => c.Hazed("#7FD8F8", 0.2, () =>
            c.Alive(Sway(2.5, 1.5), default, () => c.At(-22, -14, () => Humpback(c), 2.1))));
        // The keys span the clip's full length of 3 at an even pace. The whale faces left at a
        // scale of 2.1: its snout starts near 1050 - 22 - 152 * 2.1 = 709 and its tail ends near
        // -1080 - 22 + 174 * 2.1 = -737, both past the 693 to which the sky of `BelowTheSurface`
        // reaches.
        c.Motions.Key("idle", "way", "ease", "linear").Key("idle", "way", "x", "0:1050 3:-1080");
    }

    /// <summary>The ground of the free reels lets the whale be seen through it.</summary>
    private void ClearWater(Canvas c) => c.At(0, -Window.Above, () =>
    {
        c.Fill(Window.Shape.Grow(4), Down("#06103CF4", "#06103CE0 0.17", "#071A5284 0.3", "#06103C74"));
        foreach (var x in new[] { -208.5, -69.5, 69.5, 208.5 })
            c.Fill(Box(x, 0, 2, Window.Height), Down("#9AF0FF00", "#9AF0FF50", "#9AF0FF00"));
    });

    private static void Raft(Canvas c, Shape window)
    {
        Timbers(c, window, 23);
        c.Rope(Curve(Steps(9).Select((share, index) => new Point(share * 690 - 345, window.Top - 24 + index % 2 * 9))), 3.4, Hemp);
        foreach (var (index, share) in Steps(8).Index())
        {
            Ramp[] flags = [Signal, Gold, Sky, Snow];
            // The rope hangs between 24 and 15 above the window, so 19 meets it near the middle.
            // Eight flags lie 604 / 7, about 86, apart, and the fifth starts the four colours
            // again.
            c.At(share * 604 - 302, window.Top - 19, () => c.Solid(Polygon("-11,0 11,0 0,21"), Cloth(flags[index % 4]).Flat(2)));
        }
        c.At(window.Left - 14, window.Bottom + 2, () => c.Lifted(() => LifeRing(c, 21, 12, Signal)), turn: 20);
        c.At(window.Left - 14, window.Top + 62, () => c.Lifted(() => Buoy(c)));
    }

    /// <summary>Four crooked timbers that reach past each other, lashed where they cross.</summary>
    private static void Timbers(Canvas c, Shape window, double thickness)
    {
        // With a thickness of 23 the centre line lies 23 / 2 - 1 = 10.5 off the window's edge, so
        // the timber nominally laps over that edge by 1.
        c.Sides(window, thickness / 2 - 1, length =>
        {
            // One thickness more at either end lets neighbours cross at the corners.
            var line = Curve(Steps(8).Select(share => new Point((share - 0.5) * (length + 2 * thickness), c.Dice.Within(1.6))));
            var timber = Taper(line, [.. Steps(9).Select(_ => thickness + c.Dice.Between(-2, 3))]);
            c.Shadow(timber, 4);
            c.Solid(timber, Wood(Driftwood)).Engrave(All(Steps(3).Select(_ => Ellipse(c.Dice.Within(length * 0.42), 0, 8, 3))), 1.2);
        });
        // The lashings come after the timbers and use the same offset, so that they sit on top of
        // the crossings.
        c.Corners(window, thickness / 2 - 1, () =>
        {
            foreach (var turn in new[] { 45, -45 })
                foreach (var y in new[] { -2.8, 2.8 })
                    c.Rope(Segment((-thickness * 0.7, y), (thickness * 0.7, y)).Turn(turn), 5.4, Hemp);
        });
    }

    private static void Breaker(Canvas c)
    {
        c.Tide(Ramp.Of("#1E8CE0"), pattern: Patterns.Waves);
        c.Layer("whale", default, () => c.Apart(() => c.At(0, 0, () => Humpback(c), 2.9, 8)));
        // It rushes in, slows down from 90 to -60 between 1.2 and 1.8, and rushes out, sinking
        // from -260 to 240 on the way.
        c.Motions.Key(Curtains.Play, "whale", "x", "0.3:1250 1.2:90 1.8:-60 2.6:-1300")
            .Key(Curtains.Play, "whale", "y", "0.3:-260 1.4:0 2.6:240");
        c.Swarm(20, -90, 0, _ => c.Bubble(0, 0, 22, Frost));
    }
}

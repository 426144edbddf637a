/*
 * Paints the winter landscape, the ice frame round the window and two transitions. Court works
 * from sky to foreground for a given Hour, with Bank, Crag, WhiteStag and Fox as its pieces, and
 * IceGate takes its measurements from the window. Stampede and Thaw put what they draw into layers
 * and key them in the clip Curtains.Play, so a layer and its keys must carry the same name. Layers
 * made later lie on top.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The world round the reels, the gate that holds them, and what passes over them.</content>
public sealed partial class VaredudArt
{
    /// <summary>
    /// The storm and snow timelines end at a written 2.2, so a new length has to go in there too.
    /// </summary>
    private const double StampedeTime = 2.2;

    private static readonly Hour BlueHour = new("#08123A", "#3A6EC8", "#CFE6FF", "#E9F6FF");
    private static readonly Hour NorthernLights = new("#10062E", "#44248E", "#F0A0D0", "#FFE0F0");

    private static void Court(Canvas c, Hour hour)
    {
        // The northern lights take 170 in place of 80 for the aurora, add a second one on the left
        // and shrink the orb from 84 to 52.
        var lights = hour == NorthernLights;
        Ramp firs = new(hour.Horizon.Mix(Colour.White, 0.4), hour.Far(0.36), hour.Far(0.2), hour.Far(0));
        c.Finest = 1;
        c.Stars(-20, 220);
        c.Aurora(Curve("330,-110 440,-160 560,-130 700,-200"), lights ? 170 : 80, "#5CFFC8", "#7A6AFF");
        if (lights) c.Aurora(Curve("-700,-120 -600,-190 -470,-130 -330,-190"), 170, "#5CFFC8", "#FF62CB");
        c.Orb(-486, -150, lights ? 52 : 84, hour.Light, craters: true);
        c.Mountains(90, 190, hour, 0.74, peaks: 11, snow: true);
        c.Mist(96, 110, hour.Horizon.Alpha(0.55));
        Bank(c, hour, "-700,96 -600,84 -470,70 -340,92 300,120 480,100 700,84", 0.3);
        // Haze stands for distance: 0.2 for the palace, then 0.12, 0.1 and 0.06 for stag, sleigh
        // and fox. A figure brought nearer needs both a later place in the order and less haze.
        c.Hazed(hour.Middle, 0.2, () => c.At(-462, 84, () => Palace(c), 0.88));
        // The mound is painted across the foot of the palace and fades to nothing at its lower
        // edge, so that it melts into the bank.
        c.Fill(Smooth("-600,100! -556,78 -510,84 -462,82 -410,76 -360,82 -330,104! -460,116"),
            Down(hour.Light, hour.Light.Mix(hour.Middle, 0.25), hour.Horizon.Alpha(0)));
        foreach (var (x, y, height) in new[] { (-566.0, 118.0, 96.0), (-610, 124, 130), (-664, 130, 104), (-368, 122, 76), (394, 130, 90) })
            c.Fir(x, y, height, firs);
        Crag(c, hour);
        // The stag's origin is at its hooves and the crag's snow passes through (500,-6), so y =
        // -6 sets it on the ground. The two have to move together.
        c.Hazed(hour.Middle, 0.12, () => c.At(478, -6, () => WhiteStag(c), 0.94));
        Bank(c, hour, "-700,150 -560,136 -400,156 0,170 420,150 560,164 700,140", 0.14);
        c.Hazed(hour.Top, 0.1, () => c.At(-420, 112, () => Sleigh(c), 0.48));
        c.Hazed(hour.Top, 0.06, () => c.At(-508, 208, () => Fox(c), 0.86));
        foreach (double x in new[] { -660, 640 }) c.Fir(x, 250, 240, firs.Shifted(-0.12));
        c.Motes(28, Flight.Fall, () => c.Spark(0, 0, 6, Colour.White), bottom: 140);
        c.Motes(6, Flight.Fall, () => c.Fill(FlakeShape(8), "#FFFFFFD0"), bottom: 100);
    }

    private static void Crag(Canvas c, Hour hour)
    {
        Ramp rock = "#44589C";
        c.Hazed(hour.Middle, 0.25, () =>
        {
            c.Solid(Smooth("720,-44! 590,-24 500,-6 426,-2! 422,24 450,60! 436,120 420,200! 720,200!"), Matte(rock.Shifted(-0.2)),
                Curves("486,0 474,34 488,70 | 548,-10 556,30 540,66 | 630,-26 616,20 632,60"));
            foreach (var (x, y, width) in new[] { (660, 48, 62), (556, 72, 58), (462, 100, 50), (620, 128, 70), (514, 150, 60) })
            {
                // The outline is about one unit to either side, then scaled, then moved; moved
                // first, its position would be scaled as well. Width 62 at x = 660 reaches from
                // about 593 to 725. The list runs downwards, so lower boulders cover the feet of
                // those above.
                var boulder = Smooth("-0.9,0.05! -0.3,-0.12 0.8,0! 1.05,0.7 0.95,1.6! -1,1.6! -1.08,0.7").Scale(width).Move(x, y);
                c.Solid(boulder, Matte(rock));
                c.Fill(Icicles(c, x - width * 0.7, x + width * 0.4, y + 2, 20, 5), Down(Frost.Tint, Frost.Mid));
                c.Solid(Taper("-0.95,0.06 -0.3,-0.1 0.85,0", 0.14, 0.3, 0.12).Scale(width).Move(x, y), Matte(Snow).Edged(0));
            }
        });
        c.Fill(Icicles(c, 424, 520, 2, 34, 8), Down(Frost.Tint, Frost.Mid));
        c.Solid(Taper("420,-2 500,-6 590,-24 720,-44", 9, 17, 12), Matte(Snow).Edged(0));
    }

    private static void Snowfall(Canvas c)
    {
        foreach (var x in new[] { -88, 88 }) c.Fir(x, 96, 110, Glacier);
        // A flake's place in the list gives its layer's name, fall-1 to fall-6, so a new order of
        // points renames them.
        foreach (var (index, at) in Points("-78,-70 80,-56 -88,-20 60,-92 88,-6 -52,-96").Index())
            c.Layer($"fall-{index + 1}", at, () => c.Fill(FlakeShape(7).Move(at), Colour.White));
    }

    /// <summary>
    /// The crest runs from left to right, so the base has to run back from right to left; the other
    /// way round the outline would cross itself.
    /// </summary>
    private static void Bank(Canvas c, Hour hour, string crest, double haze) => c.Fill(Curve(crest).Then(Segment((700, 324), (-700, 324))),
        Down(hour.Light.Mix(hour.Middle, haze), hour.Horizon.Mix(hour.Middle, 0.6).At(0.3), hour.Middle.Mix(hour.Top, 0.5)));

    /// <summary>It sits in the snow and looks up at the palace; its seat is the origin.</summary>
    private static void Fox(Canvas c)
    {
        var fur = Matte(Orange.Shifted(-0.06));
        c.Ground(0, 0, 100);
        c.Alive(Sway(7, 3), (-16, -8), () =>
            c.Solid(Taper("-12,-8 -38,-16 -48,-42 -38,-70", 12, 26, 25, 0), fur).Mark(Circle(-40, -72, 22), Snow));
        c.Solid(Taper("20,-40 21,-2", 11, 7), fur).Mark(Box(20, 0, 30, 34), Coal, 2);
        c.Solid(Smooth("-24,-4 -24,-30 -6,-56 4,-76 26,-72 28,-48 14,-22 8,-1"), fur).Mark(Ellipse(28, -58, 13, 22), Snow, 1.4);
        c.Solid(Taper("10,-42 13,-1", 13, 8), fur).Mark(Box(12, 0, 30, 34), Coal, 2);
        c.Solid(Ellipse(-10, -16, 16, 15), fur);
        c.Alive(Sway(5, 6), (14, -72), () =>
        {
            foreach (var x in new[] { 10, 0 })
                c.Solid(Smooth("-1,-86! -3,-113! 14,-96!").Move(x, 0), fur).Mark(Leaf((x + 5, -90), (x - 2, -112), 7), Coal);
            c.Solid(Smooth("-5,-74! 0,-92 16,-98 28,-93 48,-94! 38,-80 16,-68"), fur).Mark(Smooth("-4,-72 20,-82 50,-91 36,-64"), Snow);
            c.Bead((47, -93), 2.8, Coal);
            c.Fill(Sliver((17, -88), (26, -89), 3.6), Coal.Ink);
        });
    }

    /// <summary>It stands on the crag and looks left; its hooves are the origin.</summary>
    private static void WhiteStag(Canvas c)
    {
        var hide = Matte(Fleece).Edged(0.5);
        void Leg(string line, double thigh, Material coat)
        {
            c.Solid(Taper(line, thigh, thigh * 0.55, 8, 6, 7), coat);
            c.Fill(Polygon("-4,-5 3.6,-5 4,2 -6,2").Move(Curve(line).On(1).At), Slate.Ink);
        }
        // The two far legs have a shifted tone and go before the body. The first ends at y = -22
        // and is lifted; the hind hooves end at -4 and -5, as the crag rises to the right.
        Leg("-14,-62 -34,-48 -40,-38 -32,-22", 17, hide with { Ramp = Fleece.Shifted(-0.3) });
        Leg("26,-66 22,-44 32,-28 27,-4", 24, hide with { Ramp = Fleece.Shifted(-0.3) });
        c.Solid(Leaf((44, -80), (60, -90), 11), hide);
        c.Solid(Smooth("-38,-70 -20,-90 12,-83 38,-86 51,-68 36,-50 12,-50 -20,-43"), hide).Shade(Ellipse(6, -46, 34, 9), 0.5, 4);
        Leg("-18,-66 -19,-44 -19,-26 -18,0", 22, hide);
        Leg("36,-74 36,-48 48,-30 46,-5", 30, hide);
        c.Alive(Sway(3, 8), (-22, -72), () =>
        {
            var antler = Union([Taper("-32,-124 -18,-142 6,-154 16,-180", 6, 5, 0), Taper("-26,-134 -42,-142 -46,-156", 4.4, 0),
                Taper("-15,-144 -24,-160 -20,-176", 4.4, 0), Taper("-2,-151 -6,-168 0,-184", 4.4, 0),
                Taper("4,-153 20,-152 32,-164", 4.4, 0)]);
            c.Fill(antler.Turn(-14).Move(24, -12), Gold.Deep);
            c.Solid(antler, Gloss(Gold).Edged(0.5));
            c.Fur(new((-50, -120), 9, 3, "-30,-104 -28,-70"), () => c.Solid(Taper("-21,-68 -30,-92 -33,-114", 34, 28, 18), hide));
            c.Solid(Leaf((-28, -119), (-6, -126), 11), hide).Mark(Leaf((-24, -120), (-10, -125), 5), RoseGold, 1);
            c.Solid(Smooth("-24,-120 -36,-129 -48,-123 -64,-114 -61,-106 -44,-105 -28,-104"), hide);
            c.Bead((-63, -112), 3, Coal);
            c.Fill(Sliver((-47, -118), (-38, -120), 4.4), Slate.Ink);
        });
    }

    // Bars of silver between two pillars of ice, under snow.
    private static void IceGate(Canvas c, Shape window)
    {
        c.Finest = 0.5;
        // The pillar's middle lies 12 outside the window and it is 25 wide, so it covers the
        // window's edge by half a unit and leaves no gap. The boxes below are centred on 0, which
        // needs a window centred on the origin.
        double side = window.Right + 12, top = window.Top, foot = window.Bottom;
        // The icicles start at top - 1, and the bar painted next covers top - 18 to top, so their
        // roots are hidden.
        c.Fill(Icicles(c, window.Left, window.Right, top - 1, 13, 8), Down(Frost.Tint, Frost.Mid.Alpha(0.8)));
        foreach (var y in new[] { top - 9, foot + 9 })
        {
            c.Solid(Box(0, y, window.Width + 20, 18), Metal(Silver).Flat(5));
            c.Fill(Box(0, y, window.Width, 7), Down(Glacier.Ink, Glacier.Mid));
            c.Fill(All(Steps(31).Select(share => Regular((share - 0.5) * (window.Width - 30), y, 4.6, 4))), Frost.Tint);
        }
        IEnumerable<Point> Wavy(int bumps, double y) =>
            Steps(bumps).Select(share => new Point((share - 0.5) * window.Width, y + c.Dice.Within(3.2)));
        // The upper edge runs left to right and the lower one is reversed, so the two make one
        // closed outline.
        c.Solid(Smooth([.. Wavy(24, top - 22), .. Wavy(36, top - 12).Reverse()]), Matte(Snow).Edged(0.5));
        c.Both(() =>
        {
            foreach (var (tip, width) in new (Point, double)[] { ((34, -58), 15), ((44, -22), 13), ((20, -96), 17) })
                c.Solid(Shard((side + 4, foot + 8), tip + (side, foot), width), Gloss(Frost.Shifted(-0.1)).Cut());
            c.Solid(Box(side, 0, 25, window.Height + 20), Ice(Frost.Shifted(-0.12)).Cut(8));
            foreach (var y in new[] { top + 34, 0, foot - 34 }) c.Solid(Box(side, y, 30, 9, 3), Metal(Silver));
            c.Gem(Regular(side, 0, 12, 4), Violet, Metal(Silver));
            foreach (var y in new[] { top - 2, foot + 2 }) c.At(side - 2, y, () => c.Lifted(() => Flake(c, 29, Snow), 3));
        });
    }

    // The herd crosses the window in a blizzard, the far bulls first.
    private void Stampede(Canvas c)
    {
        const string play = Curtains.Play;
        c.Finest = 1;
        c.Motions.Clip(play, StampedeTime).Lively((play, 1)).Key(play, "storm", "alpha", "0:0 0.25:1 1.9:1 2.2:0");
        c.Layer("storm", default, () =>
            c.Fill(Window.Shape, Down(Glacier.Ink.Alpha(0.9), Glacier.Deep.Alpha(0.9), Glacier.Mid.Alpha(0.94))));
        // A crossing takes 1.4, so a start later than 0.8 would run past the clip's end at 2.2.
        foreach (var (y, size, start) in new[] { (-130.0, 0.75, 0.0), (-60, 0.9, 0.8), (-10, 1, 0.2), (120, 1.25, 0.42) })
        {
            var bull = c.FreeName("bull");
            c.Layer(bull, (0, y), () => c.Apart(() => c.At(0, y, () =>
            {
                c.Soft(Taper("40,68 -80,62 -170,44", 8, 34, 44), "#FFFFFF90", 7);
                // Haze falls as size grows: 0.3 for 0.75 and none for 1.25. A bull larger than
                // 1.25 would get a negative share.
                c.Hazed(Glacier.Mid, (1.25 - size) * 0.6, () => Runner(c, Fleece));
            }, size)));
            c.Motions.Key(play, bull, "ease", "linear").Key(play, bull, "x", (start, -500), (start + 1.4, 580))
                .Key(play, bull, "y", Steps(13).Select((share, step) => (share * StampedeTime, step % 2 * 12.0)));
        }
        c.Layer("snow", default, () => c.Fill(All(c.Dice.Scatter(c.View, 62).Select(at => Sliver(at, at + (46, 5), 2.6))), "#FFFFFFB0"));
        // The snow crosses three times, and between crossings it jumps back from 200 to -200
        // within 0.001, too fast to be seen as a move.
        c.Motions.Key(play, "snow", "ease", "linear").Key(play, "snow", "x", "0:-200 0.73:200 0.731:-200 1.46:200 1.461:-200 2.2:200")
            .Key(play, "snow", "alpha", "0:0 0.25:1 1.9:1 2.2:0");
    }

    // The world changes in the first moment, so the stage is frozen over at once; then the ice breaks apart.
    private static void Thaw(Canvas c)
    {
        const string play = Curtains.Play;
        c.Finest = 1;
        foreach (var side in new[] { -1, 1 })
        {
            var half = c.FreeName("ice");
            c.Layer(half, default, () => Floe(c, side));
            // The halves hold still until 1.4, spring 10 outwards, settle back to 6 and then slide
            // 800 away. The sheets are about 720 wide, so that clears the jagged edge off the
            // stage as well.
            c.Motions.Key(play, half, "x", (1.4, 0), (1.5, 10 * side), (1.65, 6 * side), (2.4, 800 * side));
        }
        c.Emblem(Frost, () =>
        {
            Flake(c, 96, Snow);
            c.Field(Circle(0, 0, 52), Violet);
            c.Ring(Circle(0, 0, 52), Metal(Silver), 4);
            // The clip is a circle for the bust plus a box above it that leaves room for the
            // crown. Scaled by 0.8 and moved by 8, the circle is centred on 0 with a radius of
            // 49.6, just inside the ring of 52.
            c.At(0, 8, () => c.Inside(Circle(0, -10, 62) + Box(0, -60, 90, 70), () => Queen(c)), 0.8);
        }, 3);
        c.Swarm(14, 20, 160, _ => c.Fill(FlakeShape(20), Colour.White));
        c.Layer("flash", default, () => c.Fill(Box(0, 0, 1440, 660), Frost.Tint));
        c.Motions.Key(play, "flash", "alpha", "0:0.8 0.45:0");
    }

    // One side of the frozen stage, cracked from its middle outwards.
    private static void Floe(Canvas c, int side)
    {
        // Both sides use the same jagged seam, moved one unit towards the other half: x = 20
        // becomes 19 for the right and 21 for the left. The sheets overlap by 2, so no gap shows
        // before they part.
        var sheet = Polygon([.. Points("20,-332 -34,-230 30,-120 -26,0 36,110 -30,220 16,332").Select(at => at - (side, 0)),
            (720 * side, 332), (720 * side, -332)]);
        c.Fill(sheet, Radial(default, 760, Frost.Mid, Glacier.Mid, Glacier.Deep));
        c.Inside(sheet, () =>
        {
            double[] radii = [0, 170, 330, 540, 900];
            // The spokes cover 220 degrees, 20 past the vertical at either end, so that the facets
            // reach the jagged seam. ToArray fixes the random points: the loop below goes through
            // knots twice, and a fresh roll each time would tear neighbouring facets apart.
            var knots = Steps(9).Select(share => radii.Select(radius =>
                Point.Polar(side * (share * 220 - 20) - 90 + c.Dice.Within(6), radius * c.Dice.Between(0.85, 1.15))).ToArray()).ToArray();
            foreach (var (one, next) in knots.Zip(knots.Skip(1)))
                for (var ring = 1; ring < radii.Length; ring++)
                {
                    // In the first ring both inner corners have radius 0 and fall on the middle,
                    // so the facet is a triangle.
                    var facet = Polygon([one[ring - 1], one[ring], next[ring], next[ring - 1]]);
                    c.Fill(facet, Slant(Colour.White.Alpha(c.Dice.Between(0.05, 0.4)), Glacier.Ink.Alpha(c.Dice.Between(0, 0.3))));
                    c.Line(facet, Frost.Tint.Alpha(0.6), 2);
                }
        });
        c.Line(sheet, Colour.White, 4);
    }
}

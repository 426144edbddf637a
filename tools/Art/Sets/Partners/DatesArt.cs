/*
 * Paints the backdrops of the dates and pairs each with a layer of movement. Draw goes through a
 * table of names, painting methods and DateLife methods, and makes a still and an animated figure
 * of the same size for each. Every painting method works from back to front, so the order of its
 * calls decides what hides what. In the outdoor scenes one Hour supplies the colours of sky,
 * distance and water, which keeps them in one light. Positions that DateLife repeats, such as
 * lamps and flowers, must be changed in both classes.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets.Partners;

/// <summary>The six places of a date. She stands in the middle, and the story's text lies below y = 170.</summary>
public sealed class DatesArt : ArtSet
{
    private static readonly Ramp Blossoms = new("#FFF0F6", "#FFA6C8", "#D8588E", "#6A2050"),
        Pine = new("#8CD8A8", "#1E8468", "#0E4A48", "#06202C");

    protected override void Draw()
    {
        (string Name, Action<Canvas> Draw, Action<Canvas> Life)[] places =
        [
            ("garden", Garden, DateLife.Garden), ("riverside", Riverside, DateLife.Riverside), ("cafe", Cafe, DateLife.Cafe),
            ("seaside", Seaside, DateLife.Seaside), ("theatre", Theatre, DateLife.Theatre), ("palace", Palace, DateLife.Palace),
        ];
        // A new place needs one row here; its name makes both "dating/name" and
        // "dating/name-life".
        foreach (var (name, draw, life) in places)
        {
            Picture("dating/" + name, Scenery.Width, Scenery.Height, c =>
            {
                c.Finest = 0.8;
                draw(c);
                // Darkens the rim after the scene is painted, so that it lies over everything; the
                // middle, where she stands, stays clear up to 0.55 of the radius.
                c.Fill(c.View, Radial((0, -40), 820, "#05031A00 0.55", "#05031A90"));
            });
            // It has the size of the still, so that a coordinate means the same spot in both.
            Figure($"dating/{name}-life", Scenery.Width, Scenery.Height, c =>
            {
                // The clip is opened before life adds anything that moves in it.
                c.Motions.Clip("idle", 24, loop: true).Lively(("idle", 1));
                life(c);
            });
        }
    }

    // A courtyard in the morning, under plum blossom.
    private static void Garden(Canvas c)
    {
        var hour = new Hour("#3C5CC0", "#8FA8EC", "#FFDCD8", "#FFF6E0");
        c.Heaven(hour, 60);
        c.Halo(-260, -120, 420, "#FFF6E0B0");
        c.Cloud(160, -190, 340, hour);
        c.Mountains(60, 210, hour, 0.86, 7);
        c.Fill(Box(0, 230, 1386, 200), Down("#E8C8B0", "#8A6A80"));
        // The wall reaches from 40 to 136 and so overlaps the ground, which begins at 130; its
        // tiled coping is laid on the top edge afterwards.
        c.Solid(Box(0, 88, 1400, 96), Matte(Ivory).Flat(2)).Inside(() =>
        {
            foreach (var at in Rows(Box(0, 104, 1400, 56), 44, 22))
                c.Fill(Pebble(c.Dice, default, 14).Scale(1.45, 0.72).Move(at), c.Dice.Pick(Steel.At(0.45), Sand.At(0.42), Steel.Mid));
        });
        c.TiledRoof(0, 46, 1560, 30);
        c.At(430, 170, () => c.Hall(470, 190, Walnut, Ivory.Mid));
        // The nearest jar is the largest and comes last, so it stands in front of the others. Its
        // size also sets the width given to Ground.
        foreach (var (x, y, size) in new[] { (-330.0, 176.0, 0.8), (-250, 196, 1), (-400, 206, 1.15) })
        {
            c.Ground(x, y, 110 * size);
            c.At(x, y, () =>
            {
                c.Solid(Mirrored("0,-92 28,-92! 46,-62 42,-26 26,0! 0,2"), Gloss(Walnut.Shifted(-0.12)))
                    .Engrave(Curve("-44,-58 0,-50 44,-58"));
                c.Solid(Mirrored("0,-106 24,-103 36,-90! 0,-86"), Gloss(Walnut.Shifted(-0.12)));
            }, size);
        }
        // The stones grow with y to give depth: at 196 one gets radii of about 47 and 11, at 296
        // about 71 and 16.
        foreach (var (x, y) in Points("120,214 230,196 -20,250 -150,296")) c.Solid(Ellipse(x, y, y * 0.24, y * 0.055), Stone(Steel));
        c.Thicket(Ellipse(-620, 210, 150, 70).With(Ellipse(680, 250, 130, 60)), Moss.Shifted(-0.1));
        c.Ground(-550, 280, 190);
        var bark = Wood(Walnut.Shifted(-0.2), 70);
        string[] boughs = ["-566,-10 -470,-110 -330,-150 -190,-240", "-570,-40 -640,-150 -700,-200", "-480,-100 -480,-210 -400,-300",
            "-360,-146 -290,-110 -210,-120"];
        // Boughs come before the trunk, so that its thicker form hides where they join.
        foreach (var bough in boughs) c.Solid(Taper(bough, 26, 14, 4), bark);
        c.Solid(Taper("-560,260 -540,140 -576,40 -562,-30", 74, 48, 36), bark);
        // 56 places on each of the four boughs give 224 blossoms, each scattered a little and
        // shifted up by 12 so that they sit on the bough instead of hanging from it.
        foreach (var (at, _) in boughs.SelectMany(bough => Curve(bough).Along(56)))
            c.At(at + (c.Dice.Within(46), c.Dice.Within(42) - 12), () =>
                c.Blossom(11, Blossoms.At(c.Dice.Between(0.5, 0.95)), Ruby.Mid), c.Dice.Between(0.7, 1.3), c.Dice.Within(40));
        c.Fill(All(c.Dice.Scatter(c.View, 110).Select(at => Sliver(at, at + Point.Polar(c.Dice.Within(90), 13), 7))), Blossoms.At(0.8));
    }

    // The river at sunset, with the city beyond its bridge.
    private static void Riverside(Canvas c)
    {
        var hour = new Hour("#221A66", "#B0489A", "#FFB878", "#FFE2A8");
        c.Heaven(hour, 50);
        c.Stars(-190, 70);
        c.Orb(-370, -10, 52, hour.Light);
        c.Cloud(-430, -150, 380, hour);
        c.Cloud(330, -200, 420, hour, 0.55);
        // Hill and tower are joined into one silhouette, so no edge shows where the tower meets
        // the ground.
        c.Silhouette(Smooth("120,70! 260,-30 360,-66 500,-20 720,70!") + Taper("360,-60 360,-150 360,-226", 13, 7, 1)
            + Box(360, -160, 26, 16, 5), hour, 0.58);
        // The two stretches of city leave -480 to -260 free, where the sun stands at -370. The
        // towers' feet lie at 64, just under the waterline at 62, and the water drawn next covers
        // them.
        c.Skyline(64, -260, 700, 130, hour, 0.42);
        c.Skyline(64, -700, -480, 110, hour, 0.42);
        c.Water(62, hour, -370);
        // Seven spans of 220 with middles from -660 to 660. An arch ends 110 from its middle,
        // exactly where the next begins and a pier stands.
        var spans = Enumerable.Range(0, 7).Select(span => span * 220.0 - 660).ToArray();
        c.Silhouette(Union(spans.Select(x => Box(x + 110, 86, 18, 76))) + Box(0, 50, 1400, 12), hour, 0.25);
        foreach (var x in spans)
        {
            var arch = Curve([(x - 110, 46), (x - 60, 4), (x, -8), (x + 60, 4), (x + 110, 46)]);
            // The hangers drop straight from the arch to 46, just inside the deck, whose top is at
            // 44.
            c.Line(All(arch.Along(9).Select(on => Segment(on.At, (on.At.X, 46)))), hour.Far(0.25), 1.6);
            c.Neon(arch, Gold, 3);
            c.Soft(Box(x + 110, 150, 14, 60), Gold.Mid.Alpha(0.35), 6);
        }
        c.Fill(Box(0, 280, 1386, 110), Down(hour.Far(0.3), hour.Far(0)));
        c.Balustrade(228, 76, hour.Land(0.04));
        // Drawn on the right and mirrored, which puts the lights at -520 and 520.
        c.Both(() => c.StreetLamp(520, 250, 400));
    }

    // A tea room in the afternoon.
    private static void Cafe(Canvas c)
    {
        var window = Box(0, -70, 620, 340, 6);
        c.Fill(c.View, Down("#6A3A2A", "#B8804E", "#5A3020"));
        c.Patterned(c.View, Patterns.Bricks, "#2A100A30", 1.6);
        // The hall and tree outside are clipped to the window; the glazing bars and frame follow,
        // so that the frame covers the ends of the bars.
        c.Inside(window, () =>
        {
            c.Fill(window, Down("#8CC8F8", "#FFF0C8"));
            c.Hazed("#FFF0D0", 0.42, () =>
            {
                c.At(-170, 130, () => c.Hall(300, 80, Walnut, Ivory.Mid));
                c.Tree(200, 140, 340, Moss, Walnut.Deep);
            });
        });
        c.Line(All(Segment((-104, -240), (-104, 100)), Segment((104, -240), (104, 100)), Segment((-310, -150), (310, -150))), Walnut.Deep,
            9);
        c.Bars(window, 20, Wood(Walnut));
        foreach (var (at, _) in Segment((-720, 240), (720, 240)).Along(8))
            c.Solid(Box(at.X, at.Y, 178, 220), Matte(Walnut.Shifted(-0.1)).Cut(14));
        // The board's top edge is at 118, which is where the teapot stands. It also hides the
        // upper edge of the panels.
        c.Solid(Box(0, 128, 1420, 20), Wood(Walnut.Shifted(0.1)));
        Ramp[] glazes = [Jade.Shifted(0.1), Ivory, Crimson, Navy, Sand];
        c.Both(() =>
        {
            foreach (double y in new[] { -150, -30 })
            {
                c.Solid(Box(540, y, 330, 14), Wood(Walnut));
                foreach (double x in new[] { 440, 510, 575, 640 })
                {
                    // Picks a tall vase or a lidded jar. Both are drawn with their foot at 0, so
                    // the same move sets either on the shelf.
                    var jar = c.Dice.Pick(Mirrored("0,-60 10,-60! 9,-46 24,-28 16,0! 0,0"),
                        Box(0, -24, 42, 48, 8) + Box(0, -52, 30, 10, 3));
                    c.Solid(jar.Move(x, y - 8), Gloss(c.Dice.Pick(glazes))).Mark(Box(x, y - 30, 60, 12), Ivory);
                }
            }
            c.Line(Segment((370, -320), (370, -230)), Coal.Mid, 3);
            c.Halo(370, -180, 170, "#FFD890A0");
            // The bulb comes before the shade, which then covers its upper half.
            c.Solid(Circle(370, -190, 17), Glowing(Gold));
            c.Solid(Mirrored("0,-40 10,-38 22,-20 50,2! 0,6").Move(370, -198), Metal(Brass));
            c.Vine(Curve("693,-290 600,-268 500,-286 400,-300"), 28, Moss);
        });
        c.Beams((-200, -260), 64, 700, "#FFF0C0", 26);
        c.At(-430, 118, () =>
        {
            // Spout and handle go first, so that the pot's body hides their roots; the lid comes
            // last, over its rim.
            c.Solid(Taper("-40,-28 -68,-40 -82,-72", 22, 14, 9) + Taper("38,-62 74,-64 76,-30 44,-20", 10), Gloss(Snow));
            c.Solid(Mirrored("0,-78 34,-70 54,-38 34,0! 0,0"), Gloss(Snow))
                .Inside(() => c.At(0, -36, () => c.Blossom(20, Navy.Mid, Snow.Mid)));
            c.Solid(Ellipse(0, -76, 26, 8) + Circle(0, -88, 7), Gloss(Navy));
        });
        foreach (double x in new[] { -290, 400 })
        {
            c.Solid(Ellipse(x, 115, 44, 6), Gloss(Snow));
            c.Solid(Mirrored("0,-36 30,-36! 24,-10 12,0! 0,0").Move(x, 112), Gloss(Snow)).Mark(Box(x, 84, 70, 6), Navy);
        }
    }

    // A beach with a lighthouse.
    private static void Seaside(Canvas c)
    {
        var hour = new Hour("#1458C8", "#38A8F0", "#D8F8FF", "#FFFDF0");
        c.Heaven(hour, 20);
        c.Orb(-300, -200, 36, hour.Light);
        foreach (var (x, y, width) in new[] { (-420, -10, 460), (130, -130, 300), (560, -190, 340) }) c.Cloud(x, y, width, hour, 0.95);
        c.Silhouette(Smooth("-260,24! -170,-20 -90,-26 20,24!"), hour, 0.7);
        c.Water(20, hour, -300);
        c.Fill(Box(0, 130, 1386, 160), Down(Teal.Mid.Alpha(0), Teal.At(0.72)));
        // This one curve is both the edge of the sand and the line of the foam, so they cannot
        // drift apart.
        var shore = Curve("-720,190 -480,150 -240,186 20,160 300,196 720,160");
        c.Fill(shore.Then(Segment((720, 330), (-720, 330))), Down("#D8B484", "#FFEBC0 0.25", "#E8C088"));
        // Three lines of foam, each farther out to sea, fainter and flatter: at 0.3 the heights
        // shrink from 2 to 6 down to 0.6 to 1.8.
        foreach (var (back, alpha) in new[] { (0, 0.95), (-26, 0.55), (-56, 0.3) })
            c.Fill(All(shore.Along(90).Select(on => Ellipse(on.At.X, on.At.Y + back + c.Dice.Within(4), c.Dice.Between(10, 22),
                c.Dice.Between(2, 6) * alpha))), Colour.White.Alpha(alpha));
        // The tower's foot is at 30 and its lantern 214 above, at -184, where DateLife puts the
        // flashing spark.
        c.At(450, 30, () =>
        {
            c.Solid(Polygon("-26,-190 26,-190 42,0 -42,0"), Matte(Snow)).Mark(Box(0, -140, 100, 36).With(Box(0, -66, 100, 36)), Crimson);
            c.Solid(Box(0, -214, 38, 40, 3), Glowing(Gold).Edged(1.4));
            c.Solid(Box(0, -192, 76, 10, 3).With(Mirrored("0,-262! 12,-246 28,-232! 0,-232")), Gloss(Crimson));
        });
        // Rocks follow the tower so that they cover its foot.
        foreach (var (x, y, size) in new[] { (560, 50, 70), (440, 66, 76), (660, 84, 80), (350, 96, 44), (540, 110, 56) })
            c.Solid(Pebble(c.Dice, default, size).Scale(1.3, 0.75).Move(x, y), Stone(Iron).Cut(16));
        c.Solid(Taper("-600,300 -590,80 -530,-130", 46, 30, 22), Matte(Walnut.Shifted(0.15)))
            .Engrave(All(Curve("-600,300 -590,80 -530,-130").Along(18).Select(on => Segment(on.At - (26, 4), on.At + (26, 4)))), 2.4);
        foreach (var angle in new[] { 160, 20, -170, -20, -130, -60, -95 })
        {
            // A frond's middle is raised by 22 and its tip lowered by 50, so it arches and droops.
            // At -20 degrees the reach is about (179, -65), and the tip ends only 15 above the
            // crown.
            Point top = (-530, -136), reach = Point.Polar(angle, 190);
            c.Frond(Curve([top, top + reach * 0.55 - (0, 22), top + reach + (0, 50)]), 84, Moss.Shifted(-0.08));
        }
        c.Solid(Star(330, 236, 26, 11).Rounded(2).Turn(20, (330, 236)), Matte(Orange));
    }

    // A stage between its curtains, seen over the stalls.
    private static void Theatre(Canvas c)
    {
        var velvet = Velvet(Crimson.Shifted(0.02));
        c.Fill(c.View, Radial((0, -20), 520, "#5B3BC9", "#20145E", "#0A0630"));
        c.Stars(100, 120);
        // The seams between the boards span 1100 at the back and 1600 at the front, so the floor
        // seems to run away from the viewer.
        c.Solid(Box(0, 180, 1420, 110), Gloss(Walnut.Shifted(0.1)).Flat(3))
            .Engrave(All(Steps(25).Select(share => Segment((share * 1100 - 550, 110), (share * 1600 - 800, 250)))), 2);
        c.Halo(0, 140, 300, "#FFE2A890");
        c.Both(() => c.Beams((330, -330), 120, 620, "#FFE8C0", 14));
        c.Both(() =>
        {
            // The folds spread over 330 at the top, narrow to 80 at y = 50 and widen to 130 at the
            // bottom: the curtain is gathered where the rope goes round it.
            var folds = All(Steps(7).Select(share =>
                Curve([(250 + 330 * share, -360), (330 + 250 * share, -120), (500 + 80 * share, 50), (470 + 130 * share, 260)])));
            c.Drape(c.Solid(Smooth("200,-330! 290,-130 490,50! 450,190! 640,190! 640,-330!"), velvet, folds), Crimson, folds, 22);
            c.Rope(Curve("484,50 540,62 600,40"), 11, Gold);
            c.Lock("506,62 498,90 494,130", "514,62 522,90 526,130", Gold, 0.3);
            // The pillar stands over the curtain's outer edge and hides it.
            c.Solid(Box(650, 0, 96, 660), Metal(Brass)).Engrave(Curves("624,-300 624,300 | 650,-300 650,300 | 676,-300 676,300"), 5);
            c.Solid(Box(650, -210, 124, 30, 8).With(Box(650, 170, 124, 30, 8)), Metal(Gold));
        });
        // The swags are 300 wide but 250 apart, so neighbours overlap by 50. The outer ones come
        // first and the middle one last, which leaves it in front.
        foreach (double x in new[] { -500, 500, -250, 250, 0 })
        {
            var hem = Curve("-150,-330 -100,-250 0,-226 100,-250 150,-330");
            var folds = Curves("-120,-330 0,-256 120,-330 | -80,-330 0,-286 80,-330");
            c.Drape(c.Solid(hem.Then(Segment((150, -340), (-150, -340))).Move(x, 0), velvet, folds.Move(x, 0)), Crimson, folds.Move(x, 0),
                12);
            c.Beads(hem.Move(x, 3), 4, Gold, 2);
        }
        foreach (var (at, _) in Segment((-460, 196), (460, 196)).Along(13)) c.Spark(at.X, at.Y, 34, Gold.Mid);
        // The nearer row has wider and fewer seats, 11 instead of 14, and is drawn second to
        // overlap the row behind.
        foreach (var (y, width) in new[] { (270, 110), (316, 140) })
        {
            foreach (var (at, _) in Segment((-770, y), (770, y)).Along(1540 / width))
                c.Solid(Box(at.X, y, width - 10, 110, 32), Velvet(Crimson.Shifted(-0.2)));
        }
    }

    // A pavilion on its pond under the full moon.
    private static void Palace(Canvas c)
    {
        var hour = new Hour("#080C38", "#2C389A", "#8A74D0", "#E4E6FF");
        c.Heaven(hour, 90);
        c.Stars();
        c.Orb(-330, -140, 104, hour.Light, craters: true);
        c.Cloud(-450, -50, 380, hour);
        c.Cloud(120, -220, 300, hour, 0.4);
        c.Mountains(100, 170, hour, 0.6, 7);
        c.Water(104, hour, -330);
        c.Soft(Box(390, 190, 360, 110), Down(Gold.Mid.Alpha(0.5), Gold.Mid.Alpha(0)), 12);
        c.Halo(390, 10, 380, "#FFB85A60");
        // The upper storey is drawn first, so that the roof of the lower hall covers its base and
        // the two read as one building.
        c.At(390, -56, () => c.Hall(300, 70, Crimson, Gold.At(0.74)));
        c.At(390, 124, () => c.Hall(430, 124, Crimson, Gold.At(0.74)));
        c.Fill(Taper("-720,150 -610,40 -620,-60 -540,-130", 44, 26, 10).With(Taper("-612,20 -540,-10 -480,10", 14, 5)), hour.Far(0.04));
        foreach (var (x, y) in Points("-540,-140 -650,-90 -480,0 -670,10")) c.Thicket(Ellipse(x, y, 84, 22), Pine, 13);
        c.Balustrade(250, 70, Steel.Shifted(-0.2));
        foreach (var (x, y) in Points("-240,140 -130,168 130,150 -470,156 40,126"))
        {
            c.Halo(x, y - 6, 52, "#FFB0C8A0");
            // The petals go from the outermost inwards, so the upright one at -90 lies on top.
            foreach (var angle in new[] { -160, -20, -128, -52, -90 })
                c.Solid(Leaf((x, y), new Point(x, y) + Point.Polar(angle, 28), 15), Glowing(Blossoms).Edged(0.5));
        }
        foreach (var at in c.Dice.Scatter(Box(0, -20, 1386, 300), 130)) c.Spark(at.X, at.Y, c.Dice.Between(6, 13), Gold.Mid);
    }
}

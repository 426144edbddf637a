/*
 * Draws what surrounds the symbols of this set: backgrounds, reels, frame, boxes, popups, the
 * transition and the effects. Draw, in the class's other part, calls DrawWorld and then
 * DrawEffects, and these register named pictures, mostly with a callback that paints on a Canvas.
 * DrawWorld goes through its loop once for the night and once for the fire hour, then adds what
 * both share. The painting methods lay shapes from back to front, so the order of their calls
 * decides what hides what. They borrow Basalt, Letter, Carved, Orb and Crystals from the other
 * part.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The peak itself, the machine that stands on it, and what flashes and burns there.</content>
public sealed partial class RizAvovirArt
{
    /// <summary>Keeps the large pictures light.</summary>
    private const double Coarser = 1;

    /// <summary>
    /// DrawWorld and Peak tell the hours apart by comparing with these two fields. An hour that is
    /// neither would get the fire colours in DrawWorld, which asks for Night, but the night scene
    /// in Peak, which asks for Blaze.
    /// </summary>
    private static readonly Hour Night = new("#0A0F2E", "#27408E", "#FF8A4A", "#CFEAFF");
    private static readonly Hour Blaze = new("#1E0414", "#8E1C24", "#FFB23A", "#FFC870");

    private void DrawWorld()
    {
        foreach (var (ending, hour, element, light) in new[] { ("", Night, "ice", Frost), ("-free", Blaze, "fire", Fire) })
        {
            // These variables are new in each pass, so a callback below keeps its own pass's
            // dragon and colours even if it runs after the loop has moved on.
            var (breed, ground) = hour == Night ? (Dragons.OfIce, Navy) : (Dragons.OfFire, Crimson.Shifted(-0.2));
            Background("background" + ending, hour, Peak);
            Reels("reels" + ending, hour == Night ? Navy : "#6A2444", Patterns.Waves);
            Moving("dragon-" + element, 620, 680, c => Dragons.Whole(c, breed));
            RoundBox("box" + ending, 220.4, (c, whole, list) => Tablet(c, whole, list, ground, light));
            Still("row" + ending, 180, 36, c =>
                c.Solid(Box(0, 0, 176, 32, 5), Matte(ground.Shifted(-0.14)).Cut(2.5) with { Sheen = null, Edge = 0.8 }));
            Effect("focus-" + element, 150, 500, 2.5, c => Focus(c, light));
        }
        // Outside the loop, so the frame is made once for both hours; that is why Columns shows
        // fire on its left and ice on its right.
        Frame(Columns);
        Slit(Night.Top);
        FreeSpinPopups(new(Basalt, Crimson, Crest,
            c => c.Alive(Pulse(0.06, 0.5), (0, 50), () => c.Flame(6, 52, 124, Fire))));
        // The moment 3 lies inside the stretch in which FireWall hides the scene: its fire rests
        // at 0 from 1.6 to 3.05 and its dusk is opaque from 0.4 to 3.1. Change those keys and this
        // number together.
        Transition("transition", 4.5, FireWall, covered: 3);
        Tile("dovu_zade_zuzodev", "용의 봉우리", Night, TileNight, c => c.At(-25, 76, () => Dragons.Neck(c, Dragons.OfIce, 12), 0.72));
    }

    private static void TileNight(Canvas c)
    {
        c.Fill(Circle(-8, -32, 66), Slant(Colour.White, Night.Light));
        c.Fill(Polygon("-8,112 46,52 62,22 70,27 82,24 88,18 110,68 110,112"), Down(Night.Land(0.5).Mid, Night.Land(0.1).Mid));
        c.Neon(Curves("70,28 66,44 72,60 | 82,26 88,44 84,58"), Fire, 1.4);
        c.Layer("flicker-1", (76, 26), () => c.Flame(76, 26, 30, Fire));
        // The index starts at 0, so the layers are called rise-1 to rise-3. Each takes the spot of
        // its spark as its own point as well.
        foreach (var (index, at) in Points("56,38 90,28 36,52").Index())
            c.Layer($"rise-{index + 1}", at, () => c.Spark(at.X, at.Y, 7, Fire.Mid));
        foreach (var (index, at) in Points("78,-84 -82,8 86,0").Index()) c.Layer($"twinkle-{index + 1}", at, () => c.Glint(at.X, at.Y, 8));
    }

    private void DrawEffects()
    {
        Effect("burst", 200, 200, 0.5, c =>
        {
            c.Motions.Event(Play, "burst", 0);
            Keyed(c, "colour", default, () =>
            {
                c.Halo(0, 0, 80, Colour.White);
                // The 26 corners stand about 13.8 degrees apart and alternate between far (48 to
                // 84) and near (20 to 30), which gives 13 spikes. The count must stay even, or two
                // far corners meet where the outline closes. A jitter of 5 is too small to let
                // neighbours change places.
                var blast = Polygon(Enumerable.Range(0, 26).Select(corner =>
                    Point.Polar(corner * 360 / 26.0 + c.Dice.Within(5),
                        corner % 2 == 0 ? c.Dice.Between(48, 84) : c.Dice.Between(20, 30))));
                c.Fill(blast, Outward(Colour.White, Colour.White.At(0.5), Colour.White.Alpha(0.3)));
            }, ("scale", "0:0.5 0.14:0.95 0.5:1.15"), ("alpha", "0:1 0.14:1 0.42:0"));
            // The core is gone at 0.26 and the blast at 0.42, both before the effect ends at 0.5,
            // so nothing is cut off while visible.
            Keyed(c, "core", default, () => c.Glint(0, 0, 52), ("scale", "0:0.7 0.06:1.1 0.26:0"));
        });
        Still("shard", 26, 26, c => c.Solid(Polygon("0,-11 8,-2 3,11 -7,4"), Gloss(Snow).Cut().Edged(0.5)));
        Strike(Fire);
        Still("total", 210, 110, Altar);
        for (var step = 0; step < 4; step++)
        {
            // A for loop has one variable for its whole run, so a callback that ran later would
            // see 4. The copy gives each picture its own step from 0 to 3.
            var height = step;
            Moving($"total-{step}", 250, 220, c => Embers(c, height));
        }
        TumbleGuide(c => Carved(c, Letter("A"), Ruby), c => Carved(c, Letter("K"), Sky), Fire);
        Moving("guide-multiplier", 240, 190, c => Guide(c, () =>
        {
            Orb(c, Sky);
            Value(c, "12x", 0, 0, 38);
        }));
        Moving("guide-free", 240, 190, c => Guide(c, () => c.At(8, 24, () => Dragons.Head(c, Dragons.OfFire, 14), 1.1)));
        Moving("guide-total", 240, 190, c => Guide(c, () =>
        {
            // The flames come first so that the altar covers their feet. The altar is moved down
            // by 16 and the value stands at 26, which is 10 below the altar's middle and clear of
            // its lettering.
            c.Fill(Tongues(c, -66, 66, 0, 80, 7), Down(Fire.Deep, Fire.Mid, Fire.Tint));
            c.At(0, 16, () => Altar(c));
            Value(c, "x27", 0, 26, 32);
        }));
    }

    private static void Crest(Canvas c)
    {
        c.Finest = Coarser;
        c.At(0, 0, () => Dragons.Head(c, Dragons.OfFire, 14), 0.92);
    }

    private static void Guide(Canvas c, Action draw)
    {
        c.Finest = Coarser;
        // The looping clip is set up before Alive adds the bobbing figure, the same order as in
        // Embers.
        c.Motions.Clip("idle", 4, loop: true).Lively(("idle", 1));
        c.Alive(Bob(3), default, draw);
    }

    private static void Peak(Canvas c, Hour hour)
    {
        var burns = hour == Blaze;
        c.Finest = Coarser;
        c.Stars(count: burns ? 50 : 170);
        if (!burns) c.Aurora(Curve("250,-150 400,-200 540,-150 700,-210"), 110, Teal.Mid, Violet.Mid);
        c.Orb(-452, -128, 96, hour.Light, craters: !burns);
        c.Cloud(-600, -20, 280, hour, 0.55);
        c.Cloud(560, -70, 300, hour, 0.5);
        c.Mountains(160, 190, hour, 0.7, 9, snow: !burns);
        var volcano = Polygon("400,240 500,60 566,-70 584,-58 612,-64 630,-76 700,40 700,240");
        // Painted before the volcano, so the mountain covers the lower part of the halo and the
        // light seems to come out of the crater.
        c.Alive(Flicker(0.4), (598, -76), () => c.Halo(598, -76, 110, Fire.Deep.Alpha(burns ? 1 : 0.6)));
        c.Silhouette(volcano, hour, 0.42);
        // The lava has to follow the silhouette or it would be hidden; at night it is a thin 1.2
        // line instead of 3.
        c.Neon(Curves("584,-56 578,-10 590,30 570,90 580,150 | 612,-62 624,-10 616,40 644,110 | 578,-10 548,50 500,110 470,200"),
            Fire, burns ? 3 : 1.2);
        c.Mist(170, 130, hour.Horizon.Alpha(0.6));
        c.Mountains(250, 150, hour, 0.3, 8);
        // The crag of basalt columns on which the dragon sits.
        foreach (var (x, top) in Points("-680,70 -640,104 -350,190 -600,140 -388,160 -556,152 -432,156 -476,162 -518,158"))
        {
            // The columns are listed from both ends of the crag towards -518, so each newer one
            // overlaps its outer neighbour. A column at x -680 with top 70 runs from there down to
            // 330, and its cap, painted next from 61 to 79, hides the shaft's upper edge.
            c.Solid(Polygon($"{x - 24},{top} {x + 24},{top} {x + 25},330 {x - 25},330"), Matte(hour.Land(0.3)).Cut(11));
            c.Solid(Polygon($"{x - 25},{top} {x - 12},{top - 9} {x + 14},{top - 9} {x + 25},{top} {x + 12},{top + 9} {x - 13},{top + 9}"),
                Matte(burns ? hour.Land(0.6) : Frost.Shifted(-0.12)).Flat(2));
        }
        if (burns) c.Motes(26, Flight.Rise, () => c.Spark(0, 0, 9, Fire.Mid));
        else c.Motes(26, Flight.Fall, () => c.Spark(0, 0, 6, Snow.Mid));
    }

    private static void Columns(Canvas c, Shape window)
    {
        c.Finest = Coarser;
        c.Blocks(window, 14, 80, Stone(Basalt));
        c.Line(window, Across(Fire.Mid, Fire.Deep.At(0.35), Sky.Deep.At(0.65), Frost.Mid), 2.5);
        foreach (var side in new[] { -1, 1 })
        {
            // Mirroring by sign works because the window is taken to be centred on 0.
            var x = side * (window.Right + 13);
            // Six drums sit at heights -195, -117, -39, 39, 117 and 195. Being 77 high on a step
            // of 78 they leave a joint of 1, and their widths alternate between 25 and 27.
            for (var drum = 0; drum < 6; drum++)
                c.Solid(Box(x, (drum - 2.5) * 78, 25 + drum % 2 * 2, 77, 3), Matte(Basalt).Cut(7));
        }
        // Lava glows in the cracks of the left column; ice grows out of the right one.
        Point[] vein =
            [.. Steps(27).Select(share => new Point(c.Dice.Within(7) - window.Right - 13, (share - 0.5) * 400 + c.Dice.Within(5)))];
        // The vein is an array because it is read several times here; a lazy sequence would roll
        // the dice again at each reading and the pieces would not join. Zip pairs each point with
        // the next, so 27 points give 26 segments. The slivers run to -2 or -24, 11 to either side
        // of the column's middle.
        var cracks = Union(vein.Zip(vein.Skip(1), (from, to) => Segment(from, to).Stroke(c.Dice.Between(1.5, 6))))
            + Union(vein.Select(at => Sliver(at, (c.Dice.Pick(-2, -24) - window.Right, at.Y + c.Dice.Between(4, 16)), 2)));
        c.Glow(cracks, Fire.Deep, 3);
        c.Fill(cracks, Down(Fire.Mid, Fire.Tint, Fire.Mid));
        foreach (var (y, size) in Points("-156,0.6 -84,0.9 -6,0.62 72,0.9 150,0.6"))
            c.At(window.Right + 13, y, () => Crystals(c, Frost), size);
        c.Corners(window, 9, () =>
        {
            c.Solid(Taper("8,-2 36,-6 62,0", 14, 10, 0), Gloss(Ivory));
            c.Solid(Taper("-2,8 -7,34 -1,58", 14, 10, 0), Gloss(Ivory));
            c.Solid(Polygon("-17,-9 14,-11 21,2 2,21 -15,14"), Metal(Iron.Shifted(0.1)).Cut(5));
        });
        foreach (var end in new[] { -1, 1 })
        {
            c.Gem(Regular(-window.Right - 9, end * (window.Bottom + 7), 9, 6), Fire);
            c.Gem(Regular(window.Right + 9, end * (window.Bottom + 7), 9, 6), Frost);
        }
    }

    private static void Tablet(Canvas c, Shape whole, Shape list, Ramp ground, Ramp light)
    {
        c.Finest = Coarser;
        // The wings come before the plate, so just the parts that reach past its edge stay in full
        // view.
        c.Both(() => c.At(8, 34, () => Dragons.SmallWing(c, Steel, ground), 0.26, 50, flip: true));
        c.Soft(whole.Move(3, 6), Colour.Night.Alpha(0.5), 4);
        c.Fill(whole, Down(ground.At(0.1).Alpha(0.94), ground.Ink.Alpha(0.72)));
        c.Inside(list, () => c.Patterned(list, Patterns.Waves, light.Mid.Alpha(0.07), 1.2));
        c.Field(Box(0, 80, 186, 78, 4), ground.Shifted(-0.34));
        // At moves the origin to the middle of the box, so this rectangle is centred on 0,0. The
        // thin line further down follows the same rectangle without the shift and therefore adds
        // Middle.Y itself.
        c.At(whole.Middle, () => c.Blocks(Box(0, 0, whole.Width - 8, whole.Height - 8), 11, 60, Stone(Basalt)));
        c.Solid(Box(0, 119, 190, 6, 2), Metal(Steel));
        c.Line(Box(0, whole.Middle.Y, whole.Width - 8, whole.Height - 8), light.Mid.Alpha(0.7), 1.2);
        c.Gem(Polygon("0,14 14,32 0,50 -14,32"), light, Metal(Steel));
    }

    private static void Altar(Canvas c)
    {
        var plate = Polygon("-64,-36 64,-36 86,4 64,44 -64,44 -86,4");
        c.Both(() => c.Solid(Taper("66,4 92,-12 94,-46", 22, 15, 0), Gloss(Ivory)));
        c.Shadow(plate, 4);
        c.Field(plate, Crimson.Shifted(-0.3), Patterns.Waves);
        c.Ring(plate, Metal(Gold), 6);
        c.Word(Typeface.Plump.Write("TOTAL MULTIPLIER", 10.5).Fit(122, 14).Move(0, -22), Snow, Crimson.Ink);
    }

    private static void Embers(Canvas c, int step)
    {
        c.Motions.Clip("idle", 3, loop: true).Lively(("idle", 1));
        // At step 3 the glow has radii of 124 and 102, which just fits the 250 by 220 picture; a
        // higher step would be cut off at the sides.
        c.Alive(Flicker(0.35, 1), default, () =>
            c.Fill(Ellipse(0, 0, 112 + 4 * step, 66 + 12 * step), Outward(Fire.Mid, Fire.Deep.Alpha(0.7).At(0.65), Fire.Deep.Alpha(0))));
        // Step 0 is the glow alone, without tongues.
        if (step == 0) return;
        // The taller crimson flames go behind the shorter fire. At step 1 they are 52 and about 41
        // high, at step 3 they are 84 and about 66. The pulse depends on reach too, so the two do
        // not beat together.
        foreach (var (ramp, reach) in new[] { (Crimson, 1), (Fire, 0.78) })
            c.Alive(Pulse(0.06, 0.4 + reach * 0.2), (0, 20), () =>
                c.Fill(Tongues(c, -66, 66, -14, (36 + 16 * step) * reach, 8), Down(ramp.Deep, ramp.Mid, ramp.Tint)));
    }

    // A pillar of the element grows up the reel, and flickers until the multiplier falls through it.
    private static void Focus(Canvas c, Ramp ramp) => Keyed(c, "all", default, () =>
    {
        var column = Box(0, 0, 100, 456);
        c.Fill(column, Across(ramp.Deep.Alpha(0.8), ramp.Deep.Alpha(0.25), ramp.Deep.Alpha(0.8)));
        // The point 228 is the foot of the 456 high column, so scaleY makes the pillar grow
        // upwards; from the middle it would spread both ways.
        Keyed(c, "pillar", (0, 228), () =>
        {
            foreach (var reach in new[] { 1, 0.68, 0.36 })
                c.Alive(Flicker(0.45, 0.2 + 0.2 * reach), (0, 228), () => c.Inside(column, () =>
                {
                    // Fire gets tongues; whatever other ramp is passed in is drawn as ice.
                    if (ramp == Fire)
                    {
                        c.Soft(Tongues(c, -34, 34, 228, 456 * reach, 4), Down(ramp.At(0.75 - 0.5 * reach), ramp.At(1.25 - 0.7 * reach)), 2);
                        return;
                    }
                    foreach (double x in new[] { -30, 30, 0 })
                    {
                        // For a reach of 1 the tip lands between -228 and about -91. Multiplying x
                        // by 1.2 makes the outer crystals lean away from the middle one, which is
                        // last in the list and so stands in front.
                        double top = 228 - 456 * reach * c.Dice.Between(0.7, 1), lean = x * 1.2 + c.Dice.Within(10);
                        // The feet go to 232, below the column's edge at 228, and Inside trims
                        // them flush.
                        c.Solid(Polygon([(lean, top), (lean + 17, top + 44), (x + 20, 232), (x - 20, 232), (lean - 17, top + 44)]),
                            Ice(ramp.Shifted(0.1 - 0.34 * reach)).Cut() with { Casts = 0 });
                    }
                }));
        }, ("scaleY", "0:0 0.5:0.8 1.8:1"));
        // Outside the pillar but inside "all", so the outline has its full height from the start
        // and fades with the rest.
        c.Neon(column, ramp, 3);
    }, ("alpha", "0:0 0.15:1 2:1 2.5:0"));

    private static void FireWall(Canvas c)
    {
        c.Coarse(0.6);
        c.Finest = Coarser;
        Keyed(c, "dusk", default, () => c.Fill(Box(0, 0, 1440, 660), Down("#5A0C20", "#F2580E", "#FFB23A")),
            ("alpha", "0:0 0.4:1 3.1:1 3.4:0"));
        // Linear easing keeps the flight even through the keys in between. The dragon has crossed
        // by 1.2, before the fire comes to rest at 1.6.
        Keyed(c, "flyer", default, () => c.At(0, 0, () => c.Fill(Dragons.Flying, Down("#2A0410", "#12020A")), 1.25),
            ("ease", "linear"), ("x", "0:-1100 1.2:1250"), ("y", "0:-160 0.6:-40 1.2:160"),
                ("scaleY", "0:1 0.3:0.8 0.6:1 0.9:0.8 1.2:1 1.5:0.8"));
        Keyed(c, "fire", default, () =>
        {
            foreach (var (edge, tone) in new[] { (325, 0.2), (280, 0.36), (225, 0.52), (160, 0.66) })
            {
                // The box is 2 higher than its edge, so it overlaps the tongues above and the
                // turned half below by 1 and no seam shows. With the edge at 325 the flames reach
                // 447 from the middle, so a shift of 790 leaves them 343 away, just outside the
                // 330 of half the screen.
                var half = Tongues(c, -720, 720, -edge, 122, 22) + Box(0, -edge / 2.0, 1440, edge + 2);
                c.Fill(half + half.Turn(180), Down(Fire.At(tone - 0.06), Fire.At(tone + 0.1), Fire.At(tone - 0.06)));
            }
        }, ("y", "0.7:-790 1.6:0 3.05:0 3.8:790"));
        // The head starts to act at 1.6, when the wall of fire has arrived behind it.
        c.Emblem(Fire, () => c.At(4, 16, () => c.ActsIn(Play, 1.6, () => Roar(c))), 3, casts: false);
        c.Swarm(18, -80, 10, _ => c.Flame(0, 20, 54, Fire));
    }

    // It throws its head back and spits fire.
    private static void Roar(Canvas c)
    {
        // The jaw's track begins and ends at 18, so the mouth returns to the pose it started from.
        c.Motions.Key(Play, "jaw", "turn", "0:18 0.14:22 0.3:-16 0.45:-9 0.6:-16 0.8:-10 1.02:18");
        c.Acts((-40, 30), [Turns(-16).Wound(0.8).Beating(3)], () =>
        {
            // The flame is placed inside the turning act so that it swings along with the head,
            // and before the head so that it comes out from behind it.
            c.Appears((40, 14), [Unfolds(0.1).Beating(3, 0.14)], () => c.At(30, 16, () => c.Flame(0, 0, 170, Crimson), turn: 102));
            Dragons.Head(c, Dragons.OfFire, 22);
        });
    }
}

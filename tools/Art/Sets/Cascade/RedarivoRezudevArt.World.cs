/*
 * Draws the scenery round the symbols: backgrounds, smith, reels, frame, box, popups, transition,
 * tile and effects. Draw calls DrawWorld, which makes one set of scenery for each of two colour
 * moods, and then DrawEffects. Both register pieces by name and pass the figure methods below them
 * as callbacks. A moving piece is first drawn as a named layer and then keyed by that same name,
 * so the two strings must agree. GolemHead, Hammer, Anvil, Gear, Cog and Comet also serve the
 * symbols, so a change to one of them shows in both places.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The forge with its smith, the machine that stands in it, and its sparks.</content>
public sealed partial class RedarivoRezudevArt
{
    /// <summary>
    /// DrawWorld and Forge both test for this hour to choose their warm colours. Another hour falls
    /// to the teal side of those tests.
    /// </summary>
    private static readonly Hour Embers = new("#12051E", "#5A1F8A", "#FF9A5A", "#FFC890");
    private static readonly Hour Nova = new("#02121E", "#0A6478", "#B8FFD8", "#C8FFF4");

    private void DrawWorld()
    {
        // Each pass names its pieces with its own ending, as in "frame" and "frame-free". C# makes
        // the loop variables anew on every turn, so each lambda keeps the hour and seam of its own
        // pass, even if it runs after the loop has moved on.
        foreach (var (ending, hour, ground, seam, list) in new[] { ("", Embers, Violet, Fire, 216), ("-free", Nova, Teal, Teal, 324) })
        {
            Background("background" + ending, hour, Forge);
            Moving("smith" + ending, 400, 400, c => c.Hazed(hour.Top, 0.08, () => Smith(c, seam)));
            Reels("reels" + ending, hour == Embers ? "#4A2A8A" : "#14506A", Patterns.Stars);
            Frame((c, window) => Girders(c, window, seam), "frame" + ending);
            RoundBox("box" + ending, list, (c, whole, rows) => Furnace(c, whole, rows, ground, seam));
            Still("row" + ending, 180, 36, c =>
            {
                // The ingot reaches 88 sideways and 15 up and down, within the 90 and 18 that half
                // the still allows, so its 1.4 outline has room.
                var ingot = Polygon("-82,-15 82,-15 88,0 82,15 -82,15 -88,0");
                c.Fill(ingot, Down(DarkIron.Mid, DarkIron.Deep));
                c.Line(ingot, Down(DarkIron.Tint, seam.Deep), 1.4);
            });
        }
        Slit(Embers.Top);
        // The second popup turns a gear by 45, the pitch of its eight teeth (360 / 8), after which
        // its outline looks the same and the movement can start over unseen.
        FreeSpinPopups(new(Violet, Teal, c => c.At(0, -12, () => GolemHead(c), 1.1),
            c => c.Alive(Spin(45, 2), default, () => c.At(0, 0, () => Gear(c, Metal(Brass)), 0.9))));
        Transition("transition", 3, c =>
        {
            c.Coarse(0.75);
            c.Doors(() => Hatch(c));
            c.Emblem(Fire, () => Forging(c), 2.7, casts: false);
            // The remainder of index by 3 gives glints of three sizes in turn: 14, 20 and 26.
            c.Swarm(20, -60, 160, index => c.Glint(0, 0, 14 + index % 3 * 6));
        }, covered: 1);
        Tile("zoviv_ov_idirozid", "별의 대장간", Embers, TileSky, TileSmith);
    }

    // Three blows on the star, and at the last the doors fly open.
    private static void Forging(Canvas c)
    {
        Anvil(c);
        // The pivot (-24, 38) lies on the anvil's face, not in the star. Scaling therefore presses
        // the star down onto the iron: at 0.5 its middle sinks from y = 18 to y = 28.
        c.Layer("ingot", (-24, 38), () => c.Solid(Star(-24, 18, 27, 13), Gloss(Fire.Shifted(0.15)).Cut()));
        c.Layer("spray", (-24, 30), () =>
        {
            c.Halo(-24, 30, 60, Colour.White);
            // A share of 0 points a ray to -190, 0.5 straight up to -90 and 1 to 10, so the spray
            // fans out over the anvil. Each ray starts 20 from the middle and draws its own outer
            // length, which keeps the fan uneven.
            c.Fill(All(Steps(15).Select(share => Point.Polar(-190 + 200 * share))
                .Select(way => Sliver(way * 20 + (-24, 30), way * c.Dice.Between(70, 120) + (-24, 30), 5))), Colour.White);
        });
        c.Layer("blow", (60, 10), () => c.At(10, -26, () => Hammer(c), 0.8, -52));
        // The hammer lands at turn 38, at 1.06, 1.58 and 2.1. The star is flattest 0.02 after each
        // landing and the spray brightest 0.01 after it, so a blow that moves must take its keys
        // in all four tracks along. The spray shrinks back to 0.4 only while its alpha is 0, so
        // the reset isn't seen.
        c.Motions.Key(Play, "blow", "turn", "0:-30 0.9:-44 1.06:38 1.18:8 1.44:-44 1.58:38 1.7:8 1.94:-50 2.1:38 2.3:20")
            .Key(Play, "ingot", "scaleY", "1.04:1 1.08:0.5 1.3:1 1.56:1 1.6:0.5 1.82:1 2.08:1 2.12:0.4")
            .Key(Play, "spray", "alpha", "0:0 1.05:0 1.07:1 1.36:0 1.57:0 1.59:1 1.88:0 2.09:0 2.11:1 2.5:0")
            .Key(Play, "spray", "scale", "1.05:0.4 1.36:1.3 1.4:0.4 1.57:0.4 1.88:1.4 1.92:0.4 2.09:0.4 2.5:2.2");
    }

    private static void TileSky(Canvas c)
    {
        // The cog's hole has the same middle and radius as the disc filled next, so the disc fits
        // it exactly and the orbit layer can turn without baring a gap.
        c.Layer("orbit", (0, -36), () => c.Fill((Cog(96, 12) - Circle(0, 0, 60)).Move(0, -36), Embers.Far(0.5)));
        c.Fill(Circle(0, -36, 60), Outward(Colour.White, Embers.Light));
        foreach (var (index, at) in Points("82,-86 -84,-42 86,-40").Index())
            c.Layer($"twinkle-{index + 1}", at, () => c.Glint(at.X, at.Y, 9));
    }

    private static void TileSmith(Canvas c)
    {
        c.At(0, 39, () => Torso(c), 0.63);
        c.Solid(Smooth("-70,55! 19,55! 9,69 -6,74! -3,100! -50,100! -47,74! -61,68"), Metal(Iron.Shifted(0.12)).Cut(4));
        c.Solid(Star(-30, 42, 17, 9), Gloss(Fire.Shifted(0.15)).Cut());
        // The fist is drawn after the hammer so that its fingers close over the handle, and both
        // share one layer so that they swing together about (64, 47).
        c.Layer("hammer", (64, 47), () => c.Apart(() =>
        {
            c.At(36, 30, () => Hammer(c), 0.58, -60);
            c.Solid(Box(60, 44, 25, 27, 7), Stone(Granite).Cut(5)).Engrave(Curves("54,33 54,46 | 60,33 60,46 | 66,33 66,46"), 1.3);
        }));
        foreach (var (index, at) in Points("-36,33 -17,31 -30,27 -11,38").Index())
            c.Layer($"spark-{index + 1}", at, () => c.Glint(at.X, at.Y, 6));
    }

    /// <summary>
    /// The golem at rest for the tile, with both arms alike. Smith draws its own body because there
    /// one arm swings, so a change of build has to be made in both.
    /// </summary>
    private static void Torso(Canvas c)
    {
        var stone = Stone(Granite.Shifted(-0.16)).Cut(10);
        c.Both(() => c.Solid(Taper("84,-36 104,14 100,90", 40, 36, 42), stone));
        c.Solid(Mirrored("0,-62! 60,-66! 76,-20! 52,90! 0,100!"), stone);
        c.Neon(Curves("0,-10! -26,-24! -50,-18 | 0,-10! 24,-26! 52,-20"), Fire, 2.4);
        c.Both(() => c.Solid(Polygon("52,-66 84,-82 116,-56 114,-20 72,-14"), Metal(Brass).Cut(8)));
        c.At(0, -104, () => GolemHead(c), 1.3);
    }

    private void DrawEffects()
    {
        // A ring of heat closes round the symbol, and it goes up as a star.
        Effect("burst", 200, 200, 0.7, c =>
        {
            // The event falls between the ring's tightest moment, at 0.3, and the star's full
            // size, at 0.42, so whatever waits for it happens under the flash.
            c.Motions.Event(Play, "burst", 0.34);
            // Ring and star are drawn inside "colour" and follow whatever is done to that layer.
            // The core comes after it and outside, so it lies on top and keeps its own look.
            Keyed(c, "colour", default, () =>
            {
                Keyed(c, "ring", default, () => c.Neon(Circle(0, 0, 60), Snow, 3),
                    ("scale", "0:1.3 0.3:0.7 0.7:1.45"), ("alpha", "0:0 0.2:0.5 0.3:1 0.4:1 0.68:0"));
                Keyed(c, "star", default, () =>
                {
                    c.Halo(0, 0, 90, Colour.White);
                    // Two four-pointed stars, one turned by 45, join into a single shape of eight
                    // rays, long (90) and short (54) by turns.
                    c.Fill(Star(0, 0, 90, 13, 4) + Star(0, 0, 54, 14, 4).Turn(45), Colour.White);
                }, ("scale", "0.28:0 0.42:1 0.7:0.3"), ("alpha", "0.28:0.5 0.42:1 0.7:0"), ("turn", "0.28:30 0.7:-30"));
            });
            Keyed(c, "core", default, () => c.Glint(0, 0, 46), ("scale", "0.28:0 0.38:1.1 0.55:0"));
        });
        // New symbols fall like shooting stars.
        Still("trail", 100, 190, c =>
        {
            // The streak is clear at both ends and strongest at 0.66 of the way down, so neither
            // end shows a hard edge.
            void Streak(Shape shape, double strength) =>
                c.Fill(shape, Down(Colour.White.Alpha(0), Colour.White.Alpha(strength).At(0.66), Colour.White.Alpha(0)));
            Streak(Taper("0,-94 0,70", 4, 40, 66), 0.42);
            // Each sliver keeps the x of its starting point and runs down to y = 84, so the
            // streaks stay upright and differ only in where they begin.
            foreach (var at in Points("-30,-30 -14,-66 3,-94 19,-52 32,-14")) Streak(Sliver(at, (at.X, 84), 7), 1);
        });
        Still("shard", 26, 26, c => c.Fill(Star(0, 0, 11, 4.5), Colour.White));
        Strike(Teal);
        Effect("box-edge", 240, 60, 0.6, c => Keyed(c, "light", default, () =>
        {
            // The last colour is the one before it at alpha 0, so the light thins out without
            // changing hue. The ellipse reaches 116 by 26, just inside the half size of 120 by 30.
            c.Fill(Ellipse(0, 0, 116, 26), Outward(Fire.Tint, Fire.Deep.Alpha(0.5), Fire.Deep.Alpha(0)));
            c.Neon(Segment((-88, 0), (88, 0)), Fire, 3);
        }, ("scaleX", "0:0.2 0.14:1"), ("alpha", "0:1 0.2:1 0.6:0")));
        TumbleGuide(Spark, Moon, Fire);
        Moving("guide-multiplier", 240, 190, c =>
        {
            c.Motions.Clip("idle", 3, loop: true).Lively(("idle", 1));
            c.At(-10, 16, () => Comet(c, Fire), 0.95);
            Value(c, "25x", -10, 16, 38);
        });
    }

    private static void Forge(Canvas c, Hour hour)
    {
        var glow = hour == Embers ? Fire : Teal;
        c.Stars(200, 320);
        foreach (var (x, y, colour) in new[] { (-560, -200, Pink.Mid), (600, -60, Sky.Mid), (420, -240, Pink.Mid) })
            c.Fill(Ellipse(x, y, 260, 130), Outward(colour.Alpha(0.3), colour.Alpha(0)));
        // The radius of 84 stays within the hole of 92 in the rings that follow, so they circle
        // the star without touching it. Their cog has 12 teeth and turns by 30, one pitch, so the
        // loop closes unseen.
        c.Orb(-458, -120, 84, hour.Light);
        // An orrery's rings turn round the great star.
        c.Alive(Spin(30, 8), (-458, -120), () =>
            c.Fill((Cog(150, 12).Scale(0.86) - Circle(0, 0, 92) + Circle(0, 0, 112) - Circle(0, 0, 100)).Move(-458, -120),
                hour.Far(0.45).Alpha(0.85)));
        c.Hazed(hour.Middle, 0.45, () => c.At(640, -170, () => Planet(c), 0.9));
        (double, double, double)[] chimneys = [(-660, 0, 50), (-600, 70, 40), (660, 20, 56), (590, 80, 44), (380, 110, 50), (500, 130, 70)];
        // The outline is one unit wide and is scaled sideways only, so width sets the girth and
        // top the height. For (590, 80, 44) the rim lies at y = 68 and 22 to each side, and the
        // foot at 80 + 250 = 330. Every foot ends at 330, whatever its top. The flames below start
        // at top - 12, which is the rim.
        foreach (var (x, top, width) in chimneys)
            c.Silhouette(Mirrored($"0,-12! 0.5,-12! 0.35,0! 0.6,{330 - top}! 0,{330 - top}!").Scale(width, 1).Move(x, top), hour, 0.5);
        c.Mountains(206, 110, hour, 0.42, 15);
        c.Mist(204, 70, glow.Deep.Alpha(0.55));
        // Their flames come after all that stands still, which so is one picture.
        foreach (var (x, top, width) in chimneys)
            c.Alive(Flicker(0.5, 1.5), (x, top), () => c.Flame(x, top - 12, width * 0.8, glow));
        foreach (var (x, length) in new[] { (-572, 9), (-654, 13), (580, 19) })
            c.Alive(Sway(1.4, 6), (x, -320), () => Chain(c, x, length, hour, glow));
        c.Silhouette(Box(0, 262, 1400, 124), hour, 0.12);
        c.Neon(Segment((-700, 204), (700, 204)), glow, 1.6);
        c.Motes(24, Flight.Rise, () => c.Spark(0, 0, 8, glow.Mid));
    }

    // A finished star hangs on it to cool.
    private static void Chain(Canvas c, double x, int links, Hour hour, Ramp glow)
    {
        // Links sit 15 apart but are 18 high, so neighbours overlap by 3. Nine links give an end
        // of -185 and a star at y = -171, whose radius of 20 reaches up over the last link.
        double end = links * 15 - 320;
        c.Line(All(Enumerable.Range(0, links).Select(link => Box(x, link * 15 - 316, link % 2 == 0 ? 10 : 1, 18, 5))), hour.Far(0.7), 3);
        c.Halo(x, end + 14, 46, glow.Mid.Alpha(0.7));
        c.Solid(Star(x, end + 14, 20, 10), Gloss(glow).Cut());
    }

    // The golem behind his anvil, his feet at y = 180. He strikes the star that lies on it: now and then by himself, and with all
    // his might, roaring, when symbols burst 0.3 seconds after the start of his "win".
    private static void Smith(Canvas c, Ramp glow)
    {
        // The idle arm and sparks end at 6.4 as they began at 0, so the loop has no jump. The win
        // leaves the arm at 4 as well, the angle at which idle starts.
        c.Motions.Clip("idle", 6.4, loop: true).Lively(("idle", 1)).Clip("win", 1.2).Acts("win");
        var stone = Stone(Granite.Shifted(-0.16)).Cut(10);
        var dark = Matte(DarkIron).Cut(8);
        c.Both(() => c.Solid(Polygon("10,90 56,90 64,182 14,182"), dark));
        c.Solid(Mirrored("0,20! 50,20! 46,104! 0,110!"), dark);
        c.Solid(Mirrored("0,-62! 60,-66! 76,-20! 52,40! 0,52!"), stone);
        c.Neon(Curves("0,-20! -26,-34! -50,-28 | 0,-20! 24,-36! 52,-30 | 0,-10! -14,20! -8,44 | 0,-10! 22,14! 40,18"), glow, 2.4);
        c.Gem(Star(0, -14, 22, 12, 4), glow, Metal(Brass));
        c.Solid(Taper("84,-36 108,14 100,56", 40, 36, 42), stone);
        c.Solid(Box(96, 76, 46, 42, 10), stone).Engrave(Curves("86,74 86,96 | 98,74 98,96 | 108,74 108,96"), 2);
        c.Solid(Polygon("52,-66 84,-82 116,-56 114,-20 72,-14"), Metal(Brass).Cut(8));
        c.At(4, -104, () => GolemHead(c), 0.92, 4);

        // The anvil comes after body and legs, so it stands before them, and ahead of the hammer
        // arm, which has to pass in front of it.
        c.Solid(Smooth("-48,102! 84,102! 132,104! 104,124 70,130! 56,150 78,170! 86,184! -26,184! -18,170! 4,150 -10,130! -48,122!"),
            Metal(Iron.Shifted(0.12)).Cut(6));
        c.Alive(Flicker(0.4, 1), (40, 88), () => c.Halo(40, 88, 80, glow.Mid));
        c.Appears((40, 82), [Unfolds(0.2)], () => c.Halo(40, 82, 150, glow.Tint));
        c.Acts((40, 100), [Widens(0.35), Stretches(-0.4)], () => c.Solid(Star(40, 82, 26, 13), Gloss(glow.Shifted(0.15)).Cut()));
        c.Layer("arm", (-74, -42), () => c.Apart(() =>
        {
            c.Solid(Taper("-74,-42 -88,8 -62,34", 40, 36, 40), stone);
            c.At(4, 26, () => Hammer(c), 0.86, 90);
            c.Solid(Box(-44, 28, 44, 42, 10), stone).Engrave(Curves("-52,10 -52,32 | -41,10 -41,32 | -31,10 -31,32"), 2);
        }));
        // This shoulder plate is drawn after the arm because it hides the joint: the arm's pivot
        // (-74, -42) lies beneath it, so the swing shows no seam.
        c.Solid(Polygon("-52,-66 -84,-82 -116,-56 -114,-20 -72,-14"), Metal(Brass).Cut(8));
        c.Layer("sparks", (36, 74), () =>
        {
            c.Halo(36, 74, 70, glow.Tint);
            c.Fill(All(Steps(11).Select(share => Point.Polar(-190 + 200 * share))
                .Select(way => Sliver(way * 30 + (36, 74), way * c.Dice.Between(64, 100) + (36, 74), 4))), glow.Tint);
        });
        // Here a larger turn lifts the arm and a turn near 0 is the blow, the reverse of Forging.
        // Idle lands at 1.76 and 4.64 and win at 0.29, with the sparks lit 0.01 later each time.
        // The second idle blow lifts less and its sparks reach only 0.7.
        c.Motions.Key("idle", "arm", "turn", "0:4 1.3:44 1.6:48 1.76:0 1.9:7 2.2:2 3.4:4 4.3:30 4.5:32 4.64:0 4.8:5 5.2:2 6.4:4")
            .Key("idle", "sparks", "alpha", "0:0 1.74:0 1.77:1 2.2:0 4.62:0 4.65:0.7 5:0")
            .Key("idle", "sparks", "scale", "0:0.5 1.74:0.5 2.2:1.3 4.62:0.4 5:1")
            .Key("win", "arm", "turn", "0:24 0.12:66 0.2:68 0.29:-3 0.38:16 0.5:2 1.2:4")
            .Key("win", "sparks", "alpha", "0:0 0.28:0 0.3:1 0.5:1 0.85:0").Key("win", "sparks", "scale", "0:0.5 0.28:0.5 0.5:2 0.85:2.4");
    }

    private static void Girders(Canvas c, Shape window, Ramp seam)
    {
        c.Bars(window, 15, Metal(DarkIron).Cut(3));
        c.Both(() =>
        {
            // Posts and bead rows are placed from the window's right and bottom edges and mirrored
            // to the other sides, which needs a window centred on the origin. The lengths of 200
            // and 280 are fixed and don't follow its size.
            var x = window.Right + 14;
            c.Solid(Box(x, 0, 26, window.Height + 16, 4), Metal(DarkIron).Cut(4));
            c.Line(Segment((x, -200), (x, 200)), DarkIron.Ink, 9);
            c.Neon(Segment((x, -200), (x, 200)), seam, 4);
            foreach (double y in new[] { -120, 0, 120 })
            {
                c.Solid(Box(x, y, 30, 20, 3), Metal(Brass).Flat(3));
                c.Bead((x, y), 4, Steel);
            }
        });
        foreach (var end in new[] { -1, 1 })
            c.Beads(Segment((-280, end * (window.Bottom + 8)), (280, end * (window.Bottom + 8))), 2.6, Brass, 34);
        c.Neon(window, seam, 1.4);
        c.Corners(window, 9, () =>
        {
            c.Solid(Cog(21, 8).Move(-2, 3), Metal(Brass).Cut(2.5));
            c.Bead((-2, 3), 8, seam);
        });
    }

    private static void Furnace(Canvas c, Shape whole, Shape list, Ramp ground, Ramp seam)
    {
        c.Solid(Cog(38, 10).Move(0, 42), Metal(Brass).Cut(3));
        c.Soft(whole.Move(3, 6), Colour.Night.Alpha(0.5), 4);
        c.Fill(whole, Down(ground.Ink.Alpha(0.92), ground.Ink.Alpha(0.66)));
        c.Fill(list, Down(seam.Deep.Alpha(0), seam.Deep.Alpha(0).At(0.6), seam.Deep.Alpha(0.36)));
        c.Inside(list, () => c.Patterned(list, Patterns.Stars, ground.Tint.Alpha(0.07), 1.2));
        c.Field(Box(0, 78, 186, 82, 4), ground.Shifted(-0.42));
        c.Ring(Box(0, whole.Middle.Y - 1, whole.Width, whole.Height + 2, 12), Metal(DarkIron.Shifted(0.1)), 9);
        c.Solid(Box(0, 119, 200, 7, 3), Metal(Brass));
        c.Both(() =>
        {
            // The upper beads are fixed at y = 39, while the lower ones hang on whole.Bottom, so
            // boxes of different height keep them near the corners.
            c.Bead((92, 39), 5, Brass);
            c.Bead((92, whole.Bottom - 4), 5, Brass);
        });
        c.Gem(Star(0, 22, 13, 6, 4), seam);
    }

    private static void Hatch(Canvas c)
    {
        // The leaf spans x = 0 to 720, so its inner edge runs through the middle of the picture.
        // Cog and circles are centred on that edge and clipped to the leaf, which leaves half a
        // wheel for the opposite leaf to complete.
        var leaf = Box(360, 0, 720, 660);
        c.Solid(leaf, Metal(DarkIron).Cut(12));
        c.Inside(leaf, () =>
        {
            foreach (double y in new[] { -250, 250 })
            {
                c.Solid(Box(360, y, 720, 54), Metal(Iron).Cut(6));
                c.Beads(Segment((20, y), (720, y)), 10, Brass, 56);
            }
            c.Neon(Curves("300,-60! 420,-60! 480,-140! 720,-140 | 310,0 720,0 | 300,60! 420,60! 480,140! 720,140"), Fire, 7);
            c.Solid(Cog(330, 16) - Circle(0, 0, 210), Metal(Brass).Cut(10));
            c.Field(Circle(0, 0, 212), Violet.Shifted(-0.2), Patterns.Stars);
            c.Neon(Circle(0, 0, 212), Fire, 7);
        });
    }
}

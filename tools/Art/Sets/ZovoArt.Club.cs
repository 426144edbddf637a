/*
 * Paints the scene behind the machine, with one Hour giving the colours of sky, city and roof, so
 * the same drawing serves for more than one time of day. Club works from back to front: stars,
 * beams, sun, towers, train, stage, strings of bulbs, then the two musicians and the notes; a
 * change of order changes what hides what. TileRoof builds a smaller scene from the same SunDisc,
 * Tower and Bulbs. Random choices come from the canvas's Dice, so an added roll can shift those
 * that follow.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The roof above the city, and the two who play on it.</content>
public sealed partial class ZovoArt
{
    private static readonly Face Player = new(Face.Honey, Walnut, "#C07060", "#2A1A1C") { IsMan = true, Cheer = 5 };
    private static readonly Face Voice = new(Face.Peach, Walnut, "#E0304A", "#3A2024") { EyeShadow = "#8A3A7A" };

    /// <summary>
    /// The solo's keys name the layers "player" and "singer" drawn further down. Their turns and
    /// moves start and end at 0 and the scale at 1, so the solo leaves from the resting pose and
    /// comes back to it.
    /// </summary>
    private static void Club(Canvas c, Hour hour)
    {
        c.Finest = 0.6;
        // In a great win the band has its solo.
        c.Motions.Clip("solo", 3.6).Lively(("idle", 1), ("solo", 1))
            .Key("solo", "player", "turn", "0:0 0.3:-5 0.8:13 1.4:9 2:14 2.8:10 3.6:0")
            .Key("solo", "player", "y", "0:0 0.5:8 0.8:0 1.5:6 1.9:0 3.6:0")
            .Key("solo", "singer", "turn", "0:0 0.3:4 0.8:-9 1.6:-5 2.2:-10 3.6:0")
            .Key("solo", "singer", "scale", "0:1 0.8:1.06 2.6:1.06 3.6:1");
        c.Stars(-60, 120);
        // The angles lie 28 to either side of -90, so the two beams lean inwards as mirror images.
        c.Beams((-560, 190), -62, 620, hour.Horizon.Alpha(0.34), 26);
        c.Beams((560, 190), -118, 620, hour.Horizon.Alpha(0.34), 26);
        Sun(c, hour);
        City(c, hour);
        // Same middle as in Sun: the ring's radius of 112 leaves a gap of 14 round the disc of 98.
        c.Alive(Flicker(0.5, 3), (-478, -112), () => c.Neon(Circle(-478, -112, 112), Pink, 3.4));
        Train(c, hour);
        Roof(c, hour);
        Bulbs(c, Curve("-720,-120 -640,-66 -560,-84 -470,-46 -372,-92"));
        Bulbs(c, Curve("372,-86 440,-40 520,-58 610,-30 720,-96"));
        // The pivot is under his feet: he stands on 92 in his own drawing, and 122 + 92 * 0.96 is
        // about 210. The singer's follows likewise, 126 + 92 * 0.9 being about 208. Move or scale
        // a figure and its pivot must follow, or it slides when it turns.
        c.Layer("player", (-474, 210), () => c.At(-474, 122, () => Saxophonist(c), 0.96));
        c.Layer("singer", (486, 208), () => c.At(486, 126, () => Singer(c), 0.9));
        foreach (var note in Enumerable.Range(0, 5)) Note(c, note);
    }

    // An old film's sun in a ring of neon: it sinks in stripes.
    private static void Sun(Canvas c, Hour hour) => c.At(-478, -112, () =>
    {
        c.Alive(Flicker(0.25, 4), default, () => c.Halo(0, 0, 270, hour.Light.Alpha(0.7)));
        SunDisc(c, hour);
    });

    private static void SunDisc(Canvas c, Hour hour)
    {
        // Six bars are cut out, each lower and thicker than the one before: the first is 2 thick
        // at 8, the last 13 thick at 103, where it just trims the lower edge. At 220 they are
        // wider than the disc, so the cuts run right through.
        var disc = Circle(0, 0, 98) - Union(Steps(6).Select((_, row) => Box(0, 8 + row * 19, 220, 2 + row * 2.2)));
        c.Fill(disc, Linear((0, -98), (0, 98), Colour.White, hour.Light.At(0.4), hour.Horizon));
    }

    private static void TileRoof(Canvas c)
    {
        c.At(0, -16, () =>
        {
            SunDisc(c, Sunset);
            c.Neon(Circle(0, 0, 110), Pink, 4);
        }, 0.82);
        // A distance of 0.5 just misses Tower's test for windows that flicker, so these towers get
        // steady ones.
        foreach (var (x, height) in Points("-88,120 -62,78 -30,52 34,48 60,92 88,130")) Tower(c, x, 84, height, 34, Sunset, 0.5);
        // It starts at 80 and so covers the towers' feet at 84; the neon line runs along its upper
        // edge.
        c.Fill(Box(0, 100, 220, 40), Plum.Ink);
        c.Neon(Segment((-110, 80), (110, 80)), Pink, 2);
        Bulbs(c, Curve("-110,-86 -60,-62 -10,-80 50,-58 110,-88"));
    }

    /// <summary>
    /// Two rows with mist between them: the far one is paler, narrower and stands higher at 130,
    /// the near one at 196. Neither has a tower from about -386 to 372, where the machine stands.
    /// </summary>
    private static void City(Canvas c, Hour hour)
    {
        foreach (var (x, height) in Points("-670,150 -628,210 -590,170 -548,120 -428,136 -392,220 "
            + "372,190 410,140 452,220 500,170 546,250 592,180 640,230 684,160"))
            Tower(c, x, 130, height, 46, hour, 0.62);
        c.Mist(110, 90, hour.Horizon.Alpha(0.45));
        foreach (var (x, height) in Points("-690,236 -640,166 -586,196 -532,120 -430,140 -386,206 "
            + "396,156 436,214 500,130 556,166 606,222 668,186"))
            Tower(c, x, 196, height, 58, hour, 0.3);
    }

    /// <summary>A tower with setbacks and a spire; some of its windows are lit, and a few go on and off.</summary>
    private static void Tower(Canvas c, double x, double foot, double height, double width, Hour hour, double distance)
    {
        // Each storey starts at the foot, so they overlap and join without a seam: full width up
        // to 0.7 of the height, then 0.72 of it to 0.86 and 0.4 of it to 0.95.
        Shape Storey(double share, double wide) => Box(x, foot - height * share / 2, width * wide, height * share);
        // Centred on the nominal top, so the tower really ends 0.12 above its height: 224 for a
        // height of 200.
        var spire = Box(x, foot - height, width * 0.05, height * 0.24);
        c.Silhouette(Storey(0.7, 1) + Storey(0.86, 0.72) + Storey(0.95, 0.4) + spire, hour, distance);
        var pitch = width / 6;
        // The array matters: the filter rolls dice, so running the query again for Skip and Take
        // would give two different sets of windows. The panes reach 0.8 of the height and are 0.64
        // wide, so they stay inside the second storey.
        var panes = Rows(Box(x, foot - height * 0.42, width * 0.64, height * 0.76), pitch * 1.5, pitch * 1.7)
            .Where(_ => c.Dice.Next() < 0.5).Select(at => Box(at.X, at.Y, pitch * 0.62, pitch * 0.9)).ToArray();
        // Three panes are set aside to flicker, so with fewer than four there would be no steady
        // one; such a tower stays dark.
        if (panes.Length < 4) return;
        var lamp = hour.Light.Mix(Gold.Mid, 0.5).Alpha(0.9 - 0.6 * distance);
        c.Fill(All(panes.Skip(3)), lamp);
        // The three panes left out above are lit here when the tower is near; from 0.5 on they
        // stay dark.
        if (distance < 0.5) c.Alive(Flicker(0.9, c.Dice.Between(5, 11)), (x, foot), () => c.Fill(All(panes.Take(3)), lamp));
    }

    // The night train crosses the whole scene, behind the machine too.
    private static void Train(Canvas c, Hour hour)
    {
        c.Fill(Box(0, 126, 1420, 5), hour.Far(0.1));
        c.Fill(All(Steps(24).Select(share => Box(share * 1400 - 700, 150, 6, 46))), hour.Far(0.14));
        // Keys and layer both need this one name, so it is fetched once and kept.
        var train = c.FreeName("train");
        // The cars reach 190 to either side, so at -1100 and 1100 the whole train is past the
        // rails, which end at 710. It waits out there from 15 to 24, and the jump back to the
        // start is not seen.
        c.Motions.Key("idle", train, "ease", "linear").Key("idle", train, "x", "0:-1100 15:1100 24:1100");
        c.Layer(train, (0, 116), () =>
        {
            for (var car = 0; car < 4; car++)
            {
                double x = car * 96 - 144;
                c.Fill(Box(x, 112, 92, 22, 5), Down(hour.Far(0.4), hour.Far(0)));
                c.Fill(All(Steps(6).Select(share => Box(x - 36 + share * 72, 110, 9, 9, 1.5))), hour.Light);
            }
            // Just ahead of the last car, which ends at 190: the train runs to the right, so this
            // is its headlamp.
            c.Halo(196, 114, 26, hour.Light);
        });
    }

    private static void Roof(Canvas c, Hour hour)
    {
        var boards = Box(0, 260, 1420, 140);
        c.Fill(boards, Down(hour.Far(0.34).Mix(Plum.Deep, 0.5), hour.Far(0)));
        // The joints fan out towards the viewer: a share of 0.75 starts at 350 on the far edge and
        // ends at 650 on the near one, while 0.5 runs straight down the middle.
        c.Line(All(Steps(36).Select(share => Segment((share * 1400 - 700, 190), (share * 2600 - 1300, 330)))), hour.Top.Alpha(0.5), 1.6);
        foreach (var side in new[] { -1, 1 })
        {
            var stage = Ellipse(side * 480, 212, 128, 24);
            // The ellipse joined with itself 12 lower gives the platform its thickness; the
            // lighter top then covers the upper one.
            c.Fill(stage.Move(0, 12) + stage, Down(Plum.Deep, Plum.Ink));
            c.Fill(stage, Across(Plum.At(0.34), Plum.At(0.58), Plum.At(0.34)));
            c.Neon(stage, Pink, 2.2);
        }
    }

    private static void Bulbs(Canvas c, Shape line)
    {
        c.Line(line, "#14041C", 1.8);
        // About one bulb to every 24 of length, so a line of 240 gets ten, each hung 6 below the
        // wire. The first bulb is the pivot below, so the line has to be long enough for at least
        // one.
        var bulbs = line.Along((int)(line.Length / 24)).Select(on => on.At + (0, 6)).ToArray();
        // Even and odd bulbs flicker at different rates, 2 and 3, so the string never blinks as
        // one.
        foreach (var turn in new[] { 0, 1 })
            c.Alive(Flicker(0.55, 2 + turn), bulbs[0], () =>
            {
                foreach (var at in bulbs.Where((_, index) => index % 2 == turn)) c.Spark(at.X, at.Y, 11, Gold.Mid);
            });
    }

    // Notes rise out of the saxophone and sway away.
    private static void Note(Canvas c, int number)
    {
        var name = c.FreeName("note");
        // A note is shown for 4.5 and the next starts after 4.6, so they follow one another
        // singly; the fifth runs from 18.4 to 22.9, within the 24 of the train's keys.
        var start = number * 4.6;
        string At(double after) => Number(start + after);
        c.Motions.Key("idle", name, "show", $"0:0 {At(0)}:1 {At(4.5)}:0")
            .Key("idle", name, "x", $"{At(0)}:0 {At(1.4)}:16 {At(2.8)}:-4 {At(4.4)}:20")
            .Key("idle", name, "y", $"{At(0)}:0 {At(4.4)}:170")
            .Key("idle", name, "turn", $"{At(0)}:-8 {At(1.4)}:12 {At(2.8)}:-12 {At(4.4)}:8")
            .Key("idle", name, "alpha", $"{At(0)}:0 {At(0.5)}:1 {At(3)}:0.9 {At(4.4)}:0");
        // Close to the horn's mouth: (59, -31) in the player's drawing lands near (-417, 92) in
        // the scene. If he moves, this must move with him.
        Point from = (-414, 84);
        c.Layer(name, from, hidden: true, draw: () =>
        {
            var note = Ellipse(from.X, from.Y, 6.4, 4.8).Turn(-20, from) + Box(from.X + 5, from.Y - 13, 2.6, 26)
                + Taper(Curve([from + (5, -25), from + (14, -17), from + (11, -8)]), 4, 4, 0);
            c.Glow(note, (number % 2 == 0 ? Pink : Sky).Mid, 4);
            c.Fill(note, Colour.White);
        });
    }

    // He stands on y = 92; his hat ends at -150.
    private static void Saxophonist(Canvas c)
    {
        var skin = Matte(Player.Skin);
        c.Ground(0, 92, 110);
        c.Both(() =>
        {
            c.Solid(Taper("10,84 13,91 26,93", 13, 12, 8), Gloss(Coal));
            c.Solid(Taper("8,2 14,44 12,86", 24, 18, 16), Cloth(Coal.Shifted(0.06)));
        });
        // The legs stay outside this, so he sways from the hips with his feet planted; the horn
        // and the arms are inside and go with him.
        c.Alive(Sway(3.4, 1.5), (0, 10), () =>
        {
            c.Solid(Mirrored("0,-72 22,-68 32,-58 27,-20 30,14! 0,16"), Cloth(Ivory), Curves("-16,-30 -12,8 | 17,-30 13,8"));
            c.Solid(Polygon("-10,-72 10,-72 0,-26"), Matte(Snow));
            c.Solid(Box(0, -76, 15, 18, 4), Matte(Player.Skin.Shifted(-0.14)));
            // Nested in the body's sway, so the head's own nod is added to it.
            c.Alive(Sway(4, 1.5), (0, -76), () =>
            {
                c.At(0, -101, () => c.Portrait(Player), 0.27);
                c.Both(() => c.Solid(Box(8.4, -101, 15, 10, 4), Gloss(Coal)));
                c.Line(Segment((-3, -103), (3, -103)), Coal.Ink, 2);
                c.Both(() => c.Solid(Smooth("13,-116! 19,-114 18,-96 15,-96!"), Matte(Coal)));
                c.Solid(Ellipse(0, -116, 33, 7.4), Cloth(Ivory));
                c.Solid(Mirrored("0,-142 10,-145 19,-139 20,-119! 0,-116"), Cloth(Ivory));
                c.Solid(Mirrored("0,-126 20,-126 20,-119! 0,-116"), Satin(Ruby));
            });
            c.Both(() => c.Solid(Smooth("9,-73! 20,-64 15,-46 1,-24!"), Satin(Plum)));
            c.Both(() => c.Solid(Polygon("0,-66 10,-71 10,-61"), Satin(Ruby)));
            c.Solid(Taper("3,-86 15,-89 22,-78", 3.4, 4, 6), Metal(Brass));
            c.Solid(Taper("22,-79 20,-46 22,-12 36,6 54,-4 58,-28", 6, 10, 14, 18, 21, 30), Metal(Gold));
            c.Solid(Ellipse(59, -31, 17, 6.4).Turn(8, (59, -31)), Matte(Orange.Shifted(-0.36)).Sunk());
            c.Beads(Curve("20,-56 20,-34 23,-14"), 2.6, Snow, 3);
            // The sleeves come after the horn and the hands after the sleeves, so that he holds it
            // instead of standing behind it.
            c.Solid(Taper("-27,-58 -34,-32 -4,-20 14,-24", 17, 15, 12, 10), Cloth(Ivory));
            c.Solid(Taper("27,-58 40,-44 27,-44", 17, 14, 11), Cloth(Ivory));
            c.Solid(Circle(18, -24, 6.4), skin);
            c.Solid(Circle(22, -45, 6.4), skin);
        });
    }

    // She stands on y = 92, behind a microphone.
    private static void Singer(Canvas c)
    {
        var skin = Matte(Voice.Skin);
        var hair = Gloss(Walnut.Shifted(-0.24));
        c.Ground(0, 92, 120);
        // The pivot is at her feet and the sway has the opposite sign to his, so the two don't
        // lean alike.
        c.Alive(Sway(-2.6, 1.5), (0, 92), () =>
        {
            // The back hair goes first, under gown, neck and face; the two front strands follow
            // after the portrait to frame it.
            c.Solid(Smooth("-8,-130 -27,-121 -31,-100 -29,-80 -36,-62 -26,-46 -8,-50 12,-50 27,-44 37,-60 30,-80 32,-102 24,-122 8,-131"),
                hair, Curves("-22,-116 -26,-84 -28,-54 | 24,-116 27,-84 29,-54"));
            c.Solid(Smooth("-17,-40! 17,-40! 15,-14 24,18 20,52 42,90! 0,98 -42,90! -20,52 -24,18 -15,-14"), Sequins(Ruby),
                Curves("-6,30 -18,86 | 8,30 16,88"));
            c.Solid(Mirrored("0,-62 7,-60 22,-54 22,-38! 0,-34"), skin);
            c.Solid(Mirrored("0,-43! 8,-40 20,-47! 17,-28! 0,-28"), Sequins(Ruby));
            c.Alive(Sway(5, 3), (0, -66), () =>
            {
                c.At(0, -96, () => c.Portrait(Voice, Lips.Talk, Gaze.Closed), 0.27);
                c.Solid(Smooth("6,-127! -12,-131 -25,-119 -28,-98 -24,-80! -20,-98 -10,-110 6,-118!"), hair);
                c.Solid(Smooth("4,-127! 17,-128 26,-115 29,-96 25,-78! 20,-98 14,-111 4,-119!"), hair);
                c.Flower(-19, -114, 10, Pink, Gold);
            });
            // Each glove starts at the point where its arm ends, (36, -24) and (-42, -40), so
            // change both or the elbow opens.
            foreach (var (arm, glove) in new[]
            {
                ("22,-50 32,-36 36,-24", "36,-24 34,-18 12,-33"), ("-22,-50 -34,-42 -42,-40", "-42,-40 -50,-46 -58,-68"),
            })
            {
                c.Solid(Taper(arm, 10, 9, 8), skin);
                c.Solid(Taper(glove, 10, 9, 7), Satin(Plum));
            }
            c.Solid(Circle(-59, -70, 5), Satin(Plum));
        });
        // Drawn outside the sway, so the stand keeps still while she moves behind it.
        c.Solid(Taper("2,92 2,-54", 4, 4), Metal(Chrome));
        c.Solid(Ellipse(2, 92, 18, 4), Metal(Chrome));
        c.Solid(Box(2, -62, 13, 20, 6), Metal(Chrome)).Engrave(Curves("-6,-68 10,-68 | -6,-63 10,-63 | -6,-58 10,-58"), 1.6);
        // This hand is drawn after the stand and outside the sway, so it stays closed on the pole
        // while the arm moves a little.
        c.Solid(Circle(9, -34, 5.4), Satin(Plum));
    }
}

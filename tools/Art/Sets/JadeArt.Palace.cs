/*
 * Paints the scenery of the jade world, the hall round the reel window, the effects of the jackpot
 * reel and half of a cloud curtain. Palace works from far to near: sky, crags, mist, water,
 * pagoda, pond and bough, with floating motes last, and takes its colours from the Hour it is
 * given. Pagoda, Wader and SkyLantern draw round the origin, so that Palace can place and scale
 * them, whereas PlumBough and Crags use scene coordinates. Hall measures itself from the window's
 * edges. Random placing goes through c.Dice, so adding or moving a draw can shift what is drawn
 * after it.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The world round the reels, the hall that holds them, and the lights of the sixth reel.</content>
public sealed partial class JadeArt
{
    private static readonly Hour Dusk = new("#04201C", "#0E7A5A", "#D8EBB0", "#F6F0C0");
    private static readonly Hour LanternNight = new("#080A30", "#2C3C9C", "#A8C8F4", "#E4ECFF");

    private static void Palace(Canvas c, Hour hour)
    {
        // The hour also serves as the switch for the feast: LanternNight brings 200 stars and
        // rising lanterns, while another hour gets 70 stars and falling petals.
        var feast = hour == LanternNight;
        c.Stars(-60, feast ? 200 : 70);
        c.Orb(-476, -138, 88, hour.Light);
        // The far range, at 0.84, goes down before the near one at 0.56, with mist between them;
        // the other order would put the distant towers in front.
        Crags(c, hour, 0.84, "-670,-70 -590,-20 -400,-10 400,-60 470,-130 560,-40 660,-100", 46);
        c.Mist(70, 150, hour.Horizon.Alpha(0.6));
        Crags(c, hour, 0.56, "-640,0 -700,-130 420,20 540,-74 690,-10", 52);
        c.Alive(Flicker(0.3, 1), (536, 40), () =>
            c.Soft(Taper("532,-20 535,40 534,128", 4, 9, 16), Down(hour.Light.Alpha(0.3), hour.Light.Alpha(0.85)), 1.2));
        // The last argument repeats the x of the orb above, -476; move the two together.
        c.Water(124, hour, -476);
        c.Mist(120, 70, hour.Horizon.Alpha(0.6));
        c.Silhouette(Smooth("-596,130! -568,112 -520,102 -420,102 -360,112 -340,130! -460,138"), hour, 0.56);
        c.Hazed(hour.Middle, 0.2, () => c.At(-474, 104, () => Pagoda(c), 0.86));
        // Clouds to the right of the middle are flipped, so that the two sides do not show the
        // same shape.
        foreach (var (x, y, size) in new[] { (-572.0, -34.0, 0.8), (-640, 84, 0.62), (470, -34, 0.8), (650, 70, 0.9) })
            c.Alive(Drift(16, 12), (x, y), () => c.Apart(() => c.Hazed(hour.Horizon.Mix(hour.Middle, 0.4), 0.5, () =>
                c.At(x, y, () => Wisp(c, Snow), size, flip: x > 0))));
        c.Hazed(hour.Top, 0.3, () =>
        {
            foreach (var at in Points("-420,196 -650,182 -585,208 420,170 620,196")) LilyPad(c, Ellipse(at.X, at.Y, 34, 9), Nephrite);
            // The flowers sit 12 above three of the five pads, at x -420, -650 and 620; a pad that
            // is moved must take its flower along.
            foreach (var at in Points("-420,184 -650,170 620,184")) c.At(at, () => Lotus(c, Blossom), 0.5);
        });
        c.Hazed(hour.Top, 0.12, () => c.At(-524, 214, () => Wader(c, hour), 0.76));
        PlumBough(c, hour);
        if (feast) c.Motes(18, Flight.Rise, () => c.At(0, 0, () => SkyLantern(c), 0.62), bottom: 100);
        else c.Motes(16, Flight.Fall, () => c.Fill(Sliver((-5, 0), (5, 0), 6, 1), Blossom.Mid), bottom: 100);
        c.Motes(10, Flight.Wander, () => c.Spark(0, 0, 9, Jade.Tint), top: 60);
    }

    // Limestone towers, each with a lit flank and a cap of trees.
    private static void Crags(Canvas c, Hour hour, double distance, string tops, double width)
    {
        foreach (var top in Points(tops))
        {
            // The height is measured down to y = 150, so towers with different tops share one foot
            // line. A top at -130 gives 280, a scale of 1.4 for the 200-high outline, and a foot
            // at -130 + 280 = 150.
            var high = 150 - top.Y;
            // The outline has its summit at the origin, which is why it can be scaled first and
            // then moved to the top. Picking -1 or 1 for the width mirrors some towers, so one
            // outline does not look repeated.
            var crag = Smooth("0,0 22,8 34,36 44,46 50,92 66,124 84,200! -80,200! -58,140 -54,92 -40,70 -34,30 -20,6")
                .Scale(width / 52 * c.Dice.Pick(-1, 1), high / 200).Move(top);
            c.Fill(crag, Down(hour.Far(distance - 0.22), hour.Far(distance), hour.Far(distance + 0.3)));
            // The flank light and the streaks are clipped to the tower, since the streaks run 36
            // down from their start and could leave it.
            c.Inside(crag, () =>
            {
                c.Fill(crag, Across(hour.Light.Alpha(0.3), hour.Light.Alpha(0).At(0.5), hour.Top.Alpha(0.16)));
                c.Fill(All(c.Dice.Scatter(crag, 24).Select(at => Sliver(at, at + (c.Dice.Within(3), 36), 3, 2))),
                    Down(hour.Top.Alpha(0.22), hour.Top.Alpha(0)));
            });
            // Keeps points on the upper half of the outline only, and then about seven in ten of
            // those. The query is lazy: its dice are thrown while the ellipses below are made,
            // mixed with theirs, so turning it into an array here would change the order of the
            // draws.
            var ledges = crag.Along(70).Select(on => on.At).Where(at => at.Y < top.Y + high * 0.5 && c.Dice.Next() < 0.7);
            c.Fill(All(ledges.Select(at => Ellipse(at.X + c.Dice.Within(4), at.Y + 3, c.Dice.Between(4, 9), 3.4))),
                hour.Far(distance - 0.26));
        }
    }

    /// <summary>Four storeys with lit windows on a terrace; its foot is the origin.</summary>
    private static void Pagoda(Canvas c)
    {
        c.Solid(Polygon("-84,-18 84,-18 94,6 -94,6"), Stone(Celadon.Shifted(-0.28)));
        for (var storey = 0; storey < 4; storey++)
        {
            // Each storey is smaller and rises less than the one below. The feet lie at -18,
            // -85.6, -144.4 and -194.4 with scales 1, 0.87, 0.74 and 0.61. The first roof reaches
            // up to -94, so the second storey, painted later, stands over its ridge without a gap.
            c.At(0, -18 - storey * (72 - 4.4 * storey), () =>
            {
                c.Fill(Box(0, -24, 104, 48), Across(Lacquer.At(0.7), Lacquer.Deep));
                foreach (var x in new[] { -33, 0, 33 })
                {
                    c.Fill(Box(x, -22, 23, 32, 2), Down("#FFB050", "#FFF0B0"));
                    c.Line(Curves("-4,-38 -4,-6 | 4,-38 4,-6 | -11,-28 11,-28").Move(x, 0), Lacquer.Mid, 1.3);
                }
                c.Line(Segment((-60, -11), (60, -11)).With(Segment((-60, -2), (60, -2))), Celadon.Mid, 2.4);
                c.Line(All(Steps(11).Select(share => Box(share * 120 - 60, -7, 0.1, 11))), Celadon.Mid, 2);
                // Only the right half is written; Mirrored supplies the left, so the points must
                // start and end on x = 0.
                var roof = Mirrored("0,-76 36,-76! 52,-60 74,-52 94,-60! 80,-43 50,-39 0,-39");
                // The tile lines fan out from 36 either side at the ridge to 80 at the eaves, and
                // are clipped to the roof.
                c.Solid(roof, Gloss(Nephrite.Shifted(-0.12)).Flat(5)).Inside(() => c.Line(
                    All(Steps(15).Select(share => Segment((share * 72 - 36, -76), (share * 160 - 80, -38)))),
                    Nephrite.Ink.Alpha(0.5), 1.3));
                c.Both(() => c.Spark(86, -40, 13, Fire.Mid));
            }, 1 - 0.13 * storey);
        }
        c.Solid(Mirrored("0,-306! 2,-282 6,-277 3,-272 9,-266 5,-260 22,-251! 0,-251"), Metal(Brass));
    }

    /// <summary>A crane that stands in the pond and looks at the palace; its feet are the origin.</summary>
    private static void Wader(Canvas c, Hour hour)
    {
        c.Line(Ellipse(0, -2, 24, 4).With(Ellipse(0, -2, 38, 7)), hour.Light.Alpha(0.4), 1.2);
        c.Line(Curves("0,-2 -2,-30! 2,-58 | -4,-58 14,-38! -6,-30"), Coal.Mid, 2.6);
        foreach (var tip in Points("-46,-52 -40,-42 -30,-40")) Plume(c, (-12, -70), tip, 13, Coal);
        c.Solid(Smooth("24,-80 4,-90 -20,-80 -34,-58! -6,-54 18,-62"), Satin(Snow),
            Curves("12,-76 -4,-66 -26,-62 | 4,-82 -10,-74 -26,-70"));
        // Neck, head, bill and eye share one sway about the root of the neck, so they swing as one
        // piece while body and legs stand still.
        c.Alive(Sway(5, 6), (18, -76), () =>
        {
            c.Solid(Taper("16,-74 27,-92 20,-114 22,-134", 17, 9, 7, 7), Satin(Snow)).Mark(Ellipse(24, -116, 14, 17), Coal);
            c.Solid(Smooth("29,-141! 56,-139! 29,-134!"), Gloss(Brass).Edged(0.6));
            c.Solid(Ellipse(25, -137, 8, 6), Satin(Snow)).Mark(Ellipse(27, -143, 6, 4), Crimson);
            c.Bead((27, -137), 1.3, Coal);
        });
    }

    private static void PlumBough(Canvas c, Hour hour) => c.Hazed(hour.Top, 0.2, () =>
    {
        // The lantern is hung before the boughs are painted, so the main bough covers the upper
        // end of its cord at (500, -196), which is also a point of that bough.
        c.Alive(Sway(3, 4), (500, -190), () =>
        {
            c.Line(Segment((500, -196), (500, -150)), Brass.Deep, 1.4);
            c.Apart(() => c.At(500, -116, () => Lantern(c), 0.5));
        });
        Shape[] boughs = [Curve("710,-150 640,-190! 570,-180! 500,-196! 450,-176"), Curve("640,-190 610,-232! 540,-246"),
            Curve("670,-172 630,-130! 580,-116"), Curve("560,-182 530,-216! 486,-226")];
        // The first bough is the thick one, 22 at its root against 9 for the twigs; all taper to
        // 2.
        foreach (var (index, bough) in boughs.Index()) c.Solid(Taper(bough, index == 0 ? 22 : 9, 2), Matte(Lacquer.Shifted(-0.1)));
        // Spreads about one blossom for each 15 units of length: a bough of 200 gets 13, as the
        // fraction is cut off.
        foreach (var (on, _) in boughs.SelectMany(bough => bough.Along((int)(bough.Length / 15))))
            Plum(c, on + (c.Dice.Within(7), c.Dice.Within(13)), c.Dice.Between(5.5, 10));
    });

    private static void SkyLantern(Canvas c)
    {
        c.Halo(0, 2, 24, Fire.Mid.Alpha(0.6));
        c.Fill(Mirrored("0,-12 8,-9 8,0 5,10! 0,11"), Down(Fire.Deep, Fire.Mid, Fire.Tint));
    }

    // Two lacquered pillars on a jade sill, under a roof that carries the jackpots.
    private static void Hall(Canvas c, Shape window)
    {
        // Half-widths and edges come from the window, which is taken to be centred on x = 0. sixth
        // is the left edge of the last of six equal columns: in a window from -300 to 300 it is
        // 200.
        double side = window.Right + 9, top = window.Top, foot = window.Bottom, sixth = window.Right - window.Width / 6;
        c.Solid(Box(sixth - 1, 0, 7, window.Height + 6), Metal(Gold));
        c.Solid(Box(0, foot + 10, window.Width + 30, 21, 3), Gloss(Nephrite.Shifted(-0.1)).Flat(4));
        foreach (var share in Steps(33))
            c.At((share - 0.5) * (window.Width - 40), foot + 10, () => Fret(c, Nephrite.Tint.Alpha(0.6), Nephrite.Ink), 0.7);
        c.Solid(Box(0, top - 9, window.Width + 30, 19), Gloss(Lacquer).Flat(3));
        c.Line(Segment((window.Left, top - 2), (window.Right, top - 2)), Brass.Mid, 2);
        // Everything in here is given for the right side and mirrored to the left.
        c.Both(() =>
        {
            c.Solid(Box(side, 0, 21, window.Height + 20), Gloss(Lacquer.Shifted(0.08)));
            foreach (var y in new[] { top + 16, foot - 16 }) c.Solid(Box(side, y, 24, 9, 3), Metal(Brass));
            c.Solid(Circle(side, 0, 14) - Circle(side, 0, 5), Gloss(Nephrite));
            c.Solid(Box(side, foot + 6, 30, 30, 9), Gloss(Celadon));
            c.At(side, foot + 6, () => Fret(c, Celadon.Tint, Celadon.Ink), 0.85);
            Tassel(c, (side + 46, top - 36), 56, Crimson);
        });
        // The eave serves twice, as the lower edge of the roof and as the line for the beads, so
        // the two cannot drift apart. The second curve starts where the eave ends and leads back
        // to its beginning.
        var eave = Curve("-432,-44 -404,-22 -350,-15 0,-15 350,-15 404,-22 432,-44").Move(0, top);
        var roof = eave.Then(Curve("432,-44 400,-44 372,-60 354,-82! -354,-82! -372,-60 -400,-44 -432,-44").Move(0, top));
        c.Solid(roof, Matte(Pine.Shifted(0.08)).Flat(4)).Inside(() =>
        {
            var tiles = All(Steps(55).Select(share => Segment((share * 720 - 360, top - 84), (share * 850 - 425, top - 10))));
            // Three passes over the same lines make round tiles: a wide dark shadow moved right,
            // the body, and a thin light moved left.
            c.Line(tiles.Move(2, 0), Pine.Ink.Alpha(0.7), 9);
            c.Line(tiles, Nephrite.Deep, 7);
            c.Line(tiles.Move(-1.4, 0), Nephrite.Mid, 2);
        });
        c.Beads(eave, 5, Nephrite, 5);
        c.Both(() => c.Solid(Taper(Curve("0,-81 200,-81 350,-81! 372,-60 402,-43 428,-45 440,-62").Move(0, top), 9, 9, 9, 9, 10, 9, 2),
            Gloss(Celadon)));
        c.Bead((0, top - 81), 7, Nephrite);
    }

    private static void JackpotReel(Canvas c)
    {
        c.Fill(c.View, Down(Lacquer.Ink, Lacquer.Deep, Lacquer.At(0.46), Lacquer.Deep, Lacquer.Ink));
        c.Inside(c.View, () => c.Patterned(c.View, Patterns.Waves, Gold.Mid.Alpha(0.1)));
        c.Fill(c.View, Across(Gold.Deep.Alpha(0.4), Gold.Deep.Alpha(0).At(0.18), Gold.Deep.Alpha(0).At(0.82), Gold.Deep.Alpha(0.4)));
    }

    private static void Expect(Canvas c)
    {
        var cell = Box(0, 0, 112, 116, 12);
        // The glow returns to its first value, 0.7, at the end, so playing the clip again causes
        // no jump.
        c.Motions.Clip("play", 0.5).Key("play", "light", "alpha", "0:0.7 0.1:1 0.5:0.7");
        c.Layer("light", default, () =>
        {
            c.Fill(cell, Outward(Gold.Tint.Alpha(0), Gold.Tint.Alpha(0).At(0.7), Gold.Mid.Alpha(0.45)));
            c.Neon(cell, Gold, 3.6);
        });
    }

    // The cell on which the jackpot symbol must land. The game writes the number of its lines on the arrow's layer "count".
    private static void Target(Canvas c)
    {
        // The three tracks have the same value at 0 and 0.5, which the loop needs to run smoothly.
        c.Motions.Clip("play", 0.5, loop: true).Key("play", "light", "alpha", "0:0.6 0.2:1 0.5:0.6")
            .Key("play", "light", "scale", "0:1 0.2:1.05 0.5:1").Key("play", "arrow", "x", "0:-4 0.2:5 0.5:-4");
        c.Layer("light", default, () =>
        {
            c.Fill(Box(0, 0, 114, 118, 12), Outward(Gold.Mid.Alpha(0), Gold.Mid.Alpha(0.1), Gold.Mid.Alpha(0.5)));
            c.Neon(Box(0, 0, 114, 118, 12), Gold, 5);
        });
        c.Layer("arrow", (-62, 0), () =>
        {
            var arrow = Circle(-62, 0, 20) + Polygon("-52,-17 -28,0 -52,17");
            c.Glow(arrow, Gold.Mid, 5);
            c.Solid(arrow, Gloss(Crimson.Shifted(-0.15)).Flat(5));
            c.Ring(arrow, Metal(Gold), 3.6);
            // Paints nothing, but the name is what the game looks for. As it lies inside the
            // arrow's layer, a number put there moves with the arrow.
            c.Layer("count", (-61, 0), () => { });
        });
    }

    // One half of the clouds that close over the palace.
    private static void CloudBank(Canvas c)
    {
        // The box runs from x = -2 to 742, a little past the middle, so that no seam shows where
        // two halves meet.
        c.Fill(Box(370, 0, 744, 680), Down(Pine.Deep, Pine.Mid, Nephrite.Deep));
        // Sorting by height paints the lower puffs last, over the feet of those above.
        foreach (var at in Rows(Box(370, 0, 700, 640), 175, 112).OrderBy(at => at.Y))
        {
            var radius = c.Dice.Between(84, 104);
            // No puff has its middle nearer than 48 to the centre line. With radii from 84 to 104
            // the innermost ones still reach 36 to 56 across it and hide the straight edge.
            Point middle = (Math.Max(at.X, 48), at.Y + c.Dice.Within(14));
            var puff = Circle(middle, radius);
            // The height shifts the colour gently: from -320 to 320 it adds about -0.1 to 0.1 to
            // the random shift.
            var vapour = Nephrite.Shifted(c.Dice.Between(-0.2, 0.05) + at.Y / 3000);
            c.Fill(puff, Down(vapour.At(0.74), vapour.At(0.4), vapour.At(0.1)));
            c.Line(puff, Celadon.Tint.Alpha(0.7), 3);
            c.Line(Spiral(middle.X, middle.Y - 14, radius * 0.62, 1.6), Celadon.Tint.Alpha(0.5), 6);
        }
    }
}

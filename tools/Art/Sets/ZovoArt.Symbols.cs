/*
 * Draws the symbols and scripts what each does on a win. A method takes a canvas, paints from back
 * to front round the origin, and wraps the parts that move in calls that carry a pivot and a list
 * of "time:value" keys. Nested wraps add up, so a part inside another moves with it. The times
 * within one symbol are tuned to each other, such as a knock and its spark, so shift them
 * together. Pair and Coupe are parts of Cherries and Bar, and Diamond is the jewel in Wild.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>What stands on the drums, each round the origin, and what it does when it wins.</content>
public sealed partial class ZovoArt
{
    private static readonly Ramp Peel = new("#FFFCC8", "#FFE02A", "#F09A08", "#5A2E00");
    /// <summary>
    /// The cabinet's groove, corner plates and lever ball use this ramp too, so a new red here also
    /// changes the machine.
    /// </summary>
    private static readonly Ramp Cherry = new("#FF9AA8", "#F01C3C", "#96062E", "#38020E");
    private static readonly Ramp Champagne = new("#FFFFFF", "#FFF6D6", "#F0D088", "#7A5420");
    private static readonly Ramp Leafy = new("#C8F890", "#3CB448", "#12663A", "#04281A");

    // It rears up, and then it burns.
    private static void Seven(Canvas c)
    {
        var seven = Smooth("-54,-62! -46,-62! -42,-56 -16,-55 14,-63 38,-64 58,-58! 56,-36! 30,0 18,30 15,62! -28,62! -24,28 -8,-4 18,-30! "
            + "-2,-28 -22,-32 -38,-24 -44,-12! -58,-12!");
        // The pivot is near the foot of the figure, so it rears up from its base. Flames are drawn
        // first and stay behind it.
        c.Acts((0, 60), [Turns(9).Wound(1.4), Rises(5).Wound(1)], () =>
        {
            // What outgrows the picture is drawn small.
            foreach (var (x, y, height) in new[] { (-38.0, -48.0, 30.0), (-12, -46, 40), (15, -47, 44), (42, -46, 36), (40, -14, 34) })
                c.Appears((x, y), [Opens(0.1).Beating(4, 0.2) with { By = 1.7 }, Widens(0.3)], () =>
                    c.Apart(() => c.Flame(x, y, height, Fire)));
            // Grown by about the width of the gold rim, so the shadow belongs to the whole figure
            // and not just to its red face.
            c.Shadow(seven.Grow(6), 6);
            c.Lettering(seven, Gloss(Cherry).Flat(9), Metal(Gold), 6.5);
            // One curve for all the passes below, so the resting tube, its flicker and the winning
            // neon lie exactly on each other.
            var tube = Curve("-46,-20 -42,-44 -12,-44 16,-48 42,-48 22,-12 6,22 -4,52");
            c.Line(tube, Cherry.At(0.1).Alpha(0.5), 5);
            c.Line(tube, Ruby.At(0.66), 2.2);
            c.Alive(Flicker(0.9, 0.5), default, () => c.Line(tube, Ruby.Tint, 2.2));
            // Two short flashes at 0.1 and 0.2 before it holds from 0.28 to 1.05, as a neon tube
            // does when it strikes.
            c.Plays(default, [("show", "0:0 0.1:1 0.13:0 0.2:1 0.23:0 0.28:1 1.05:0")], () => c.Neon(tube, Gold, 4.6));
        });
    }

    // It swings, its clapper after it, and the sound spreads.
    private static void Bell(Canvas c)
    {
        Point beam = (0, -58);
        foreach (var side in new[] { -1, 1 })
        {
            // Timed to the bell's swing: the left arcs come up at 0.26 and 0.7, beside its turns
            // of -27 at 0.28 and -17 at 0.72; the right ones at 0.46 and 0.92, beside 24 and 10.
            var beats = side < 0 ? "0:0 0.26:1 0.5:0 0.7:1 0.92:0" : "0:0 0.46:1 0.7:0 0.92:1 1.1:0";
            c.Plays((side * 50, 6), [("show", beats)], () =>
                c.Line(All(Steps(3).Select(step => side < 0
                    ? Arc(0, 4, 62 + 13 * step * 2, 160, 200) : Arc(0, 4, 62 + 13 * step * 2, -20, 20))), Gold.Tint, 4));
        }
        c.Solid(Box(0, -62, 70, 9, 4), Metal(Chrome));
        // It hangs from the beam's pivot, and each swing is smaller than the one before until it
        // rests at 1.2.
        c.Plays(beam, [("turn", "0:0 0.12:9 0.28:-27 0.5:24 0.72:-17 0.92:10 1.08:-3 1.2:0")], () =>
        {
            // Inside the bell's turn, so these angles are relative to the bell. They peak 0.08
            // later with the opposite sign, 26 at 0.36 after the bell's -27 at 0.28, which makes
            // the clapper lag. It is drawn before the bell, so only its lower end shows under the
            // rim.
            c.Plays(default, [("turn", "0:0 0.2:-8 0.36:26 0.58:-24 0.8:18 1:-9 1.2:0")], () =>
            {
                c.Solid(Taper("0,0 0,52", 6, 7), Metal(Gold.Shifted(-0.2)));
                c.Solid(Circle(0, 58, 12), Metal(Gold.Shifted(-0.1)));
            });
            c.Solid(Circle(0, -52, 9) - Circle(0, -52, 4), Metal(Gold));
            c.Solid(Mirrored("0,-48 18,-44 30,-28 35,4 44,28 58,42! 0,46"), Metal(Gold))
                .Mark(Mirrored("0,-18 34,-18 35,-6! 0,-6"), Orange, 0).Engrave(Curves("-33,-20 0,-17 33,-20 | -37,-5 0,-2 37,-5"), 1.6);
            c.Both(() => c.Gem(Regular(17, -11, 6, 4), Ruby));
            c.Gem(Regular(0, -10, 7, 4), Ruby);
            c.Solid(Mirrored("0,33 44,29 62,40 60,49 0,53"), Metal(Gold));
            c.Both(() => c.Solid(Smooth("3,-50! 20,-66 34,-62 34,-46 20,-42"), Satin(Ruby), Segment((6, -50), (28, -54))));
            c.Solid(Circle(0, -50, 7), Satin(Ruby));
        });
    }

    // The bottle shakes behind the sign, and its cork flies off.
    private static void Bar(Canvas c)
    {
        // This is the cork in flight; the one in the neck is drawn with the bottle and vanishes.
        // It leaves at 0.26, just as the bottle kicks up from -5 to 9.
        c.Flies((0, -68), (-52, -108), 0.26, 0.5, () => c.Solid(Mirrored("0,-9 9,-7 7,9! 0,9"), Matte(Sand)), arch: 26, turn: 500);
        // The drops follow the cork at 0.3, 0.36, 0.42 and 0.48.
        foreach (var (index, to) in Points("-26,-120 30,-116 58,-84 -66,-72").Index())
            c.Flies((0, -70), to, 0.3 + 0.06 * index, 0.44, () => c.Solid(Circle(0, 0, 5.4), Gloss(Champagne).Edged(0.6)), arch: 14);
        c.Plays((0, 20),
        [
            ("x", "0:0 0.05:3 0.09:-3 0.13:4 0.17:-4 0.21:4 0.25:-3 0.3:0"), ("y", "0:0 0.24:-5 0.32:9 0.5:4 0.9:4 1.1:0"),
        ], () =>
        {
            // Foam is drawn before the glass and the gold foil, so it seems to come out of the
            // neck, and inside the shaking part, so it stays on the bottle.
            c.Appears((0, -62), [Unfolds(0.1).Beating(4, 0.1) with { By = 1.9 }], () =>
            {
                var jets = Taper("0,0 2,-14 -1,-30", 5, 6, 2) + Taper("0,-2 5,-20 14,-25 21,-13", 5, 5, 5, 1.6).Both()
                    + Taper("0,-2 3,-24 9,-31 13,-26", 5, 4.6, 4, 1.4).Both() + Circle(4, 1, 4).Both();
                c.Solid(jets.Move(0, -62), Gloss(Champagne).Edged(0.4));
            });
            c.Solid(Mirrored("0,-58 9,-58 9,-34 24,-14 26,40! 0,40"), Glass(Moss.Shifted(-0.16)))
                .Light(Taper("-14,-8 -15,30", 3, 4), 0.7, 1.2);
            c.Solid(Mirrored("0,-60 10,-59 11,-36! 0,-32"), Metal(Gold));
            c.Vanishes((0, -60), [Rises(0)], () => c.Solid(Mirrored("0,-74 8,-71 6,-58! 0,-58"), Matte(Sand)));
        });
        // The side's sign turns the two glasses in opposite directions.
        foreach (var side in new[] { -1, 1 })
            c.Acts((side * 50, 12), [Turns(side * -14).After(0.06).Beating(2, 0.6), Rises(5)], () => c.At(side * 50, -16, () => Coupe(c)));
        c.Acts((0, 62), [Grows(0.08), Rises(-1)], () =>
        {
            // Drawn last: its upper edge at 5 hides the glasses' stems, which end at 10, and the
            // bottle's foot at 40.
            var sign = Box(0, 34, 158, 58, 12);
            c.Solid(sign.Grow(5), Metal(Chrome).Flat(5));
            c.Solid(sign, Gloss(Navy).Flat(4) with { Shine = 0 });
            var word = Typeface.Slab.Write("BAR", 40, 2).Fit(134, 44);
            // Centred on 34, the middle of the plate above; move one and the other has to follow.
            word = word.Move(-word.Middle.X, 34 - word.Middle.Y);
            c.Lettering(word, Gloss(Snow).Flat(4), Metal(Sky), 3);
            c.Flash("lit", default, "0:0 0.28:0 0.32:1 0.4:0.3 0.46:1 0.8:0.7 1.05:0", "0:1", () => c.Neon(word, Pink, 2));
        });
    }

    private static void Coupe(Canvas c)
    {
        c.Solid(Taper("0,0 0,26", 4, 4), Glass(Frost));
        c.Solid(Mirrored("0,-16 20,-16! 16,-2 4,5 0,6"), Glass(Frost));
        // The wine is 17 to a side in a bowl of 20 and starts 5 below the brim, so glass shows
        // round it.
        c.Fill(Mirrored("0,-11 17,-11! 13,-1 0,3"), Down(Gold.Tint, Gold.Mid));
        c.Fill(Circle(-4, -7, 1.6).With(Circle(5, -4, 1.4)).With(Circle(1, -9, 1.2)), Colour.White);
    }

    // One swings out and knocks against the other, which swings out in turn.
    private static void Cherries(Canvas c)
    {
        Point joint = (8, -66);
        c.Alive(Sway(4, 1.2), joint, () => Pair(c, joint));
    }

    private static void Pair(Canvas c, Point joint)
    {
        // They hand the swing over: the left comes home at 0.3 as the right leaves, the right at
        // 0.62 as the left leaves, and again at 0.86. The angles fall from 27 to 25, 16 and 9, as
        // the swing dies down.
        foreach (var (at, keys) in new (Point, string)[]
        {
            ((39, 26), "0:0 0.3:0 0.46:25 0.62:0 0.86:0 0.98:9 1.1:0"), ((-35, 30), "0:0 0.16:-27 0.3:0 0.62:0 0.75:-16 0.86:0"),
        })
        {
            c.Plays(joint, [("turn", keys)], () =>
            {
                // The stem ends 26 above the cherry's middle, inside the fruit, which is drawn
                // over it. Both stems start at the joint they turn about, so they never part
                // there.
                var stem = Curve([joint, (at.X * 0.5 + 8, -34), at - (0, 26)]);
                c.Solid(Taper(stem, 7, 4.6, 5), Gloss(Leafy));
                c.Solid(Mirrored("0,-29 18,-35 36,-20 37,6 20,32 0,37").Move(at), Gloss(Cherry) with { Shine = 1 })
                    .Shade(Ellipse(at.X, at.Y - 30, 12, 6), 0.7, 2.5).Light(Ellipse(at.X + 14, at.Y + 20, 13, 8), 0.45, 5);
            });
        }
        // The cherries touch at x = 2, as 39 - 37 and -35 + 37 both give. The glint shows there
        // from just before each knock at 0.3, 0.62 and 0.86.
        c.Plays((2, 26),
        [
            ("show", "0:0 0.28:1 0.42:0 0.6:1 0.72:0 0.85:1 0.95:0"),
            ("scale", "0:0.6 0.28:0.6 0.36:1.2 0.6:0.5 0.68:1 0.85:0.4 0.92:0.8"),
        ], () => c.Apart(() => c.Glint(2, 26, 26)));
        // Leaves come last and cover the joint.
        c.Acts(joint, [Turns(-10).After(0.1).Beating(2, 0.8)], () =>
        {
            c.Foliage((6, -64), (-48, -60), 28, Leafy, 9);
            c.Foliage((10, -64), (58, -66), 22, Leafy.Shifted(0.06), -8);
        });
    }

    // It squeezes itself, and its juice shoots out.
    private static void Lemon(Canvas c)
    {
        // The first three drops go left and the rest right; the index modulo 3 gives both sides
        // the same delays, 0.28, 0.33 and 0.38. The first leave when the fruit is flattest.
        foreach (var (index, to) in Points("-96,-50 -84,-78 -60,-90 94,-56 80,-82 56,-92").Index())
            c.Flies((to.X < 0 ? -60 : 60, -8), to, 0.28 + 0.05 * (index % 3), 0.5, () =>
                c.Solid(Leaf((0, -12), (0, 10), 13), Gloss(Peel)), arch: 12, turn: to.X < 0 ? -60 : 60);
        // One axis grows as the other shrinks, 1.16 against 0.8 at 0.28, so the fruit seems to
        // keep its bulk. The pivot is low, so it squashes downwards.
        c.Plays((0, 40), [("scaleX", "0:1 0.16:0.9 0.28:1.16 0.42:0.96 0.58:1.1 0.74:0.98 0.9:1.03 1.1:1"),
            ("scaleY", "0:1 0.16:1.12 0.28:0.8 0.42:1.06 0.58:0.88 0.74:1.03 0.9:0.98 1.1:1")], () =>
        {
            c.Alive(Sway(7, 1.3), (8, -44), () => c.Foliage((8, -44), (62, -66), 27, Leafy, -9));
            c.Solid(Taper("4,-40 6,-50 0,-58", 8, 6, 5), Matte(Walnut));
            var fruit = Smooth("-86,8 -74,-4 -62,-18 -34,-42 4,-49 40,-40 64,-14 74,-2 86,4 84,16 72,22 58,38 30,56 -6,58 -40,50 "
                + "-62,28 -78,20");
            c.Solid(fruit, Gloss(Peel)).Inside(() =>
            {
                // Kept as an array, so that the dark dots and their light edges, shifted by (0.7,
                // 1), use the same points.
                var pores = c.Dice.Scatter(fruit, 13).ToArray();
                c.Line(Dots(pores), Peel.Deep.Alpha(0.4), 2.4);
                c.Line(Dots(pores).Move(0.7, 1), Peel.Tint.Alpha(0.7), 1.4);
            });
        });
        // After a small wind-up of 20 it rolls back through a whole turn; -360 looks like 0, so it
        // ends as it began. It stands outside the squash and stays round.
        c.Plays((40, 34), [("turn", "0:0 0.14:20 0.9:-300 1.2:-360"), ("scale", "0:1 0.3:1.16 0.8:1.1 1.1:1")], () => c.At(40, 34, () =>
        {
            c.Solid(Circle(0, 0, 34), Gloss(Peel).Flat(3));
            c.Fill(Circle(0, 0, 29.5), "#FFFDE6");
            c.Around(9, () => c.Solid(Smooth("0,-5! 8,-22 5,-27 -5,-27 -8,-22"), Glass(Peel) with { Edge = 0, Casts = 0 }));
        }));
    }

    // A jewel with wings of chrome: a feather more for every time that it pays. They beat, the jewel turns and flares.
    private void Wild(Canvas c, Ramp stone, int times)
    {
        c.Finest = 0.7;
        Aura(c, stone, (0, -12));
        c.Both(() => c.Alive(Sway(7, 0.7), (24, 4), () => c.Acts((24, 4), [Turns(-26).Wound(0.9).Beating(3, 0.5), Grows(0.24)], () =>
        {
            // Runs from times down to 0, so a wing has one feather more than the stone pays: three
            // for 2, six for 5. The shortest is drawn first and the longest lies on top.
            for (var feather = times; feather >= 0; feather--)
            {
                // For a times of 2 the angles are -58, -23 and 12 and the lengths 60, 68 and 76.
                // Both divide by times, so it must be at least 1.
                double angle = 12 - 70.0 * feather / times, reach = 76 - 16.0 * feather / times;
                Point root = (22, 6), tip = root + Point.Polar(angle, reach), bend = root + Point.Polar(angle + 14, reach * 0.55);
                c.Solid(Taper(Curve([root, bend, tip]), 8, 20, 20, 3), Metal(Chrome)).Mark(Circle(tip, 26), stone, 4);
            }
        })));
        // As it turns round, the second drawing is its back: a shifted stone, with 1 passed so
        // that it carries no figure.
        c.Layer("figure", (0, -10), () => c.Apart(() => c.Acts((0, -10), [Rises(9).Wound(0.8)], () =>
            c.TurnsRound((0, -10), () => Diamond(c, stone, times), () => Diamond(c, stone.Shifted(0.14), 1)))));
        c.Burst((0, -10), stone);
        c.Layer("word", (0, 50), () => c.At(0, 56, () => c.WordBand(Style.Typeface.Write("WILD", 23, 0.6), Violet, Style)));
    }

    private static void Diamond(Canvas c, Ramp stone, int times)
    {
        var cut = Polygon("-30,-58 30,-58 52,-28 0,44 -52,-28");
        c.Glow(cut, stone.Mid, 4);
        c.Gem(cut, stone, Metal(Gold));
        // A times of 1 means a plain jewel, as used for the back.
        if (times == 1) return;
        var word = Typeface.Slab.Write($"{times}X", 46).Fit(88, 46);
        c.Lettering(word.Move(-word.Middle.X, -20 - word.Middle.Y), Metal(Gold).Flat(4), Gloss(Snow), 3.6);
    }
}

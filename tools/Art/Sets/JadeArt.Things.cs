/*
 * Draws the creatures and treasures of the jade world, and the small parts they are built from.
 * The larger figures mix still shapes with moving groups: Acts, Appears, Vanishes, Plays and Flash
 * take a pivot, the motion and a closure that paints what moves, and nested groups add their
 * motions. What is painted later lies on top, so the order of calls decides which part hides the
 * root of another. Helpers such as Plume, Curl, Tassel, Fret and Plum are shared between figures
 * and by the palace scene, so a change to one shows in several pictures.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The creatures and treasures of the palace, each round the origin.</content>
public sealed partial class JadeArt
{
    // It dances as lions do at feasts: it sways, claps its jaw, and a scroll of luck rolls out of its mouth.
    private static void Lion(Canvas c)
    {
        var hide = Gloss(Nephrite) with { Shine = 0.5 };
        // Only the chest is clipped to the board. The head below is painted outside the clip, so
        // it may sway beyond the edge.
        c.Inside(Board.Grow(-4.6), () =>
        {
            c.Solid(Mirrored("0,30 44,36 62,80! 0,80"), hide);
            c.Both(() => c.Solid(Taper("0,62 24,60 46,48", 10), Satin(Gold)));
            c.Solid(Circle(0, 61, 8.5), Metal(Gold)).Engrave(Curve("-7,60 0,62 7,60").With(Curve("0,62 0,68")));
        });
        c.Acts((0, 44), [Turns(11).Wound(1).Beating(2, 2), Rises(5).Wound(1)], () =>
        {
            // The outer row of curls comes first and the inner one lies over it. The decimals in
            // the first entry make the angles double for both rows.
            foreach (var (radius, size, count, from) in new[] { (55, 13.5, 11, 150.0), (43, 11.5, 10, 158) })
            {
                // Starts with the curls furthest from the middle and ends at the crown, so they
                // overlap alike on both sides.
                foreach (var share in Steps(count).OrderByDescending(share => Math.Abs(share - 0.5)))
                {
                    // The sweep of 540 - 2 * from keeps a row level: from 150 it runs to 390 and
                    // from 158 to 382, and the middle of both is 270, straight up.
                    var at = Point.Polar(from + share * (540 - 2 * from), radius) + (0, -6);
                    Curl(c, at, size, radius > 50 ? Crimson : Fire.Shifted(-0.24), Gold.Mid);
                }
            }
            c.Both(() => c.Acts((32, -32), [Turns(-26).Beating(4, 0.9)], () =>
                c.Solid(Smooth("28,-38 46,-48 63,-40! 54,-24 36,-20"), hide).Engrave(Curve("38,-32 48,-38 57,-38"), 2.4)));
            c.Solid(Mirrored("0,-48 26,-44 41,-24 44,6 36,32 18,44 0,46"), hide).Light(Ellipse(0, -34, 16, 9), 0.5, 4);
            // The first closure is the inside of the mouth; the second holds the lower teeth, the
            // beard and the chin, which go with the jaw.
            c.Jaw((0, 14), 21, () =>
            {
                c.Solid(Mirrored("0,14 30,12 32,34 22,52 0,58"), Matte(Lacquer).Sunk());
                c.Solid(Ellipse(0, 50, 14, 8), Gloss(Ruby)).Engrave(Curve("0,44 0,54"));
            }, () =>
            {
                c.Both(() => c.Solid(Smooth("13,33! 18,18! 23,30!"), Gloss(Ivory).Edged(0.6)));
                // The middle curl is painted last, over its neighbours. The further out a curl is,
                // the higher it sits: 46 at x = 0, about 38.5 at x = 22.
                foreach (var x in new[] { -22, 22, -12, 12, 0 }) Curl(c, (x, 46 - Math.Abs(x) * 0.34), 8.5, Fire.Shifted(-0.24), Gold.Mid);
                c.Solid(Mirrored("0,27 22,26 33,17 33,28 22,39 0,42"), hide);
            });
            // The pivot lies at the top edge of the scroll, so growing scaleY from 0.1 unrolls it
            // downwards. It comes after the jaw and before the upper teeth, and so hangs out
            // between them.
            c.Plays((0, 30), [("show", "0:0 0.3:1 1.04:0"), ("scaleY", "0:0.1 0.3:0.1 0.46:1.08 0.54:1 0.86:1 1.04:0.1")], () => Luck(c));
            foreach (var x in new[] { -10.5, -3.5, 3.5, 10.5 }) c.Solid(Box(x, 23, 7, 9, 2.5), Gloss(Ivory).Edged(0.6));
            c.Both(() =>
            {
                c.Solid(Smooth("15,20! 25,18! 21,34!"), Gloss(Ivory).Edged(0.6));
                c.Solid(Smooth("0,4 16,-1 33,3 38,14 28,21 12,21 0,17!"), Gloss(Celadon)).Engrave(Spiral(28, 11, 5.5), 1.1);
                c.Solid(Circle(19, -14, 11.5), Gloss(Ivory));
                c.Eye(18, -13, 6.6, Gold, frown: 0, lid: Nephrite);
                c.Acts((10, -21), [Rises(4).Beating(2, 0.6), Turns(-8)], () =>
                    c.Solid(Taper("5,-18 16,-26 30,-29 40,-22", 6, 11, 9, 1), Metal(Gold)).Engrave(Curve("10,-21 20,-27 32,-27"), 0.9));
            });
            c.Solid(Mirrored("0,-9 7,-8 15,-1 13,7 5,8 0,11"), Gloss(Pine.Shifted(0.1)));
            c.Fill(Ellipse(7.5, 3, 3.2, 2.4).Both(), Pine.Ink);
            c.Gem(Regular(0, -37, 6.5, 6), Ruby, Metal(Gold));
        });
    }

    private static void Luck(Canvas c)
    {
        c.Solid(Box(0, 58, 46, 56, 1), Satin(Crimson).Flat(2));
        var luck = Typeface.Plain.Write("복", 40).Fit(38, 40);
        // Moves the sign by its own middle, which puts it at the centre of the paper whatever size
        // Fit gave it.
        c.Fill(luck.Move(-luck.Middle.X, 58 - luck.Middle.Y), Gold.At(0.85));
        foreach (var y in new[] { 31, 87 }) c.Solid(Box(0, y, 54, 6, 3), Metal(Gold));
    }

    // It dances: its wings go up, its bill points to the sky, and it calls.
    private static void Crane(Canvas c)
    {
        c.Acts((26, -22), [Grows(0.24)], () => c.Fill(Circle(26, -22, 36), Radial((18, -30), 46, "#FFE9A8", "#FFB060", "#F06A4A")));
        // The raised wings appear while the folded ones, painted with Vanishes, go away; both
        // pairs must change together, or the bird shows four wings or none. This wing is the right
        // one flipped.
        c.Appears((-6, 56), [Unfolds(0.2), Swings(-60).Beating(3, 0.16)], () => c.At(-2, 0, () => Raised(c), flip: true));
        c.Appears((22, 56), [Unfolds(0.2), Swings(60).Beating(3, 0.16)], () => Raised(c));
        c.Vanishes((22, 44), [], () => c.Inside(Board.Grow(-4.6), () => Pinion(c, Curve("14,50 24,24 40,2"), 30, -58, 42)));
        c.Inside(Board.Grow(-4.6), () => c.Solid(Smooth("-29,26 -8,28 8,36 36,42 56,60 40,84 -12,76 -28,52"), Satin(Snow)));
        c.Acts((-10, 48), [Turns(30).Wound(0.5), Rises(5).Wound(1)], () =>
        {
            c.Solid(Taper("-6,-46 7,-32 0,-10 -18,14 -18,38 -8,56", 19, 17, 16, 19, 26, 30), Satin(Snow))
                .Mark(Smooth("-26,-46 -10,-41 -2,-32 12,-18 8,4 -4,18! -16,12! -30,18! -30,-10"), Coal);
            // The sway of rest and the act of the call share one pivot at the neck, so the head
            // stays joined to it whichever is running. The lower bill has its own act inside and
            // opens against the head.
            c.Alive(Sway(5, 1.8), (-6, -44), () => c.Acts((-6, -44), [Turns(24).Wound(0.3).Beating(3, 0.12)], () =>
            {
                c.Acts((-22, -40), [Turns(-24).AtOnce().Beating(3, 0.3)], () =>
                    c.Solid(Smooth("-18,-42! -68,-27! -18,-34!"), Gloss(Brass.Shifted(-0.12))));
                c.Solid(Smooth("-22,-53! -44,-42 -71,-28! -24,-40!"), Gloss(Brass));
                c.Solid(Smooth("-28,-47 -18,-60 -2,-62 9,-50 7,-36 -8,-33 -24,-36"), Satin(Snow))
                    .Mark(Smooth("-34,-52 -20,-53 -13,-45 -4,-36 0,-26 -30,-28"), Coal)
                    .Mark(Ellipse(-11, -62, 14, 8), Crimson);
                c.Eye(-13, -48, 4.2, Gold, frown: 0, lid: Coal);
            }));
        });
        // The near wing comes last because it lies over the body; the far one was painted before
        // it.
        c.Vanishes((4, 58), [], () => c.Inside(Board.Grow(-4.6), () => Pinion(c, Curve("2,62 6,52 18,44"), 22, -10, 36)));
    }

    private static void Raised(Canvas c) => Pinion(c, Curve("14,60 38,42 46,4"), 62, -88, 50);

    private static void CraneInFlight(Canvas c)
    {
        // The far wing goes under the body and the near one over it. Their sways are 7 with
        // opposite signs, so the mirrored wings beat as a pair.
        c.Alive(Sway(-7, 1.2), (0, 6), () => c.At(0, 0, () => Pinion(c, Curve("6,8 16,-14 30,-34"), 24, -56, 38), flip: true));
        c.Line(Curves("26,24 50,34! 78,48 | 24,26 46,40! 72,56"), Coal.Mid, 2.4);
        foreach (var tip in Points("54,16 54,25 48,33")) Plume(c, (20, 18), tip, 11, Coal);
        c.Solid(Taper("-50,0 -38,8 -22,13 4,17 34,22", 7, 7, 13, 25, 8), Satin(Snow)).Mark(Ellipse(-40, 6, 13, 14), Coal);
        c.Solid(Smooth("-55,-5! -80,-4! -55,1!"), Gloss(Brass).Edged(0.6));
        c.Solid(Ellipse(-51, -2, 8, 6), Satin(Snow)).Mark(Ellipse(-52, -8, 6, 4), Crimson);
        c.Bead((-53, -2), 1.4, Coal);
        c.Alive(Sway(7, 1.2), (2, 12), () => Pinion(c, Curve("-4,12 6,-12 24,-34"), 16, -52, 48));
    }

    /// <summary>A crane's wing that fans out from a bone: black feathers at the body, white ones towards the tip.</summary>
    private static void Pinion(Canvas c, Shape bone, double fromAngle, double toAngle, double length)
    {
        // Three rows of feathers from the longest to the shortest, so that the short ones cover
        // the roots of the long.
        foreach (var row in new[] { 1, 0.66, 0.38 })
        {
            foreach (var share in Steps(11))
            {
                // Root and direction move along together, from the body to the wing's tip, and
                // feathers grow from 0.8 to 1.1 of the length. A raised wing thus has 40 at 62
                // degrees and 55 at -88.
                Point root = bone.On(share).At, reach = Point.Polar(double.Lerp(fromAngle, toAngle, share), length * (0.8 + 0.3 * share));
                // Only the long row is black, and only over the first 55 percent of the bone; the
                // shorter rows stay white.
                Plume(c, root, root + reach * row, 6 + 5 * row, row == 1 && share < 0.55 ? Coal : Snow);
            }
        }
        // The bone is painted last to cover the roots of the feathers.
        c.Fill(Taper(bone, 10, 8, 3), Slant(Snow.Tint, Snow.Mid));
    }

    private static void Plume(Canvas c, Point root, Point tip, double width, Ramp ramp)
    {
        // Starts a tenth of the length behind the root, so the narrow end hides under the bone:
        // from (0, 0) to (0, -50) it begins at (0, 5).
        var vane = Sliver(root - (tip - root) * 0.1, tip, width, 1);
        c.Line(vane, ramp.Ink.Alpha(0.7), 1.1);
        c.Fill(vane, Linear(root, tip, ramp.At(0.34), ramp.At(0.62), ramp.At(0.8)));
    }

    /// <summary>A ball with a scroll in it: a lock of a mane, a puff of a cloud.</summary>
    private static void Curl(Canvas c, Point at, double radius, Ramp ramp, Colour scroll)
    {
        // A dark disc 1.1 larger and a little lower serves as the outline.
        c.Fill(Circle(at + (0.3, 0.6), radius + 1.1), ramp.Ink.Alpha(0.85));
        c.Fill(Circle(at, radius), Radial(at - new Point(0.35, 0.45) * radius, radius * 1.5, ramp.At(0.85), ramp.At(0.55), ramp.At(0.24)));
        // The line grows with the root of the radius, so small curls keep a visible scroll: 1.5
        // for a radius of 9, 2 for 16.
        c.Line(Spiral(at.X, at.Y, radius * 0.7, 1.4), scroll, Math.Sqrt(radius) * 0.5);
    }

    // Seen from above in its pond. It leaps out and turns over in the air, and the water splashes.
    private static void Carp(Canvas c)
    {
        var fin = Satin(new("#FFFFFF", "#FFE0C8", "#F49A6A", "#7A2A18")) with { Depth = 0.5 };
        c.Line(Arc(-38, 20, 26, -70, 60).With(Arc(-38, 20, 32, -40, 40)), Frost.Mid.Alpha(0.5), 1.4);
        // The leaf and its flower are pushed aside as one when the fish leaps, a moment late
        // because of After(0.06).
        c.Acts((-38, 20), [Slides(-9).After(0.06), Rises(-12).After(0.06), Turns(-50).After(0.06)], () =>
        {
            LilyPad(c, Circle(-38, 20, 21), Moss);
            c.At(-39, 14, () => Lotus(c, Blossom), 0.34);
        });
        // Painted before the fish, so the water stays beneath it.
        c.Flash("splash", (0, 0), "0:0 0.18:0 0.24:1 0.6:0.9 0.85:0", "0:0.4 0.18:0.4 0.42:1 0.85:1.2", () => Splash(c));
        // The turn ends at -360, a full circle, so the last pose looks like the first. It
        // overshoots to -364 and settles, while the scale peaks in mid-air to bring the fish
        // closer to the viewer.
        c.Plays((2, -2),
        [
            ("turn", "0:0 0.14:14 0.24:-20 0.5:-260 0.66:-352 0.74:-364 0.9:-360 1.2:-360"),
            ("scale", "0:1 0.14:0.88 0.34:1.24 0.56:1.22 0.78:0.95 0.9:1.02 1.05:1"),
        ], () =>
        {
            // The tail and fins go down before the body, which then covers their roots; each turns
            // about the place where it is attached.
            c.Alive(Sway(11, 0.6), (24, 38), () => c.Acts((24, 38), [Turns(22).Wound(1).Beating(3, 1.6)], () =>
                c.Solid(Smooth("28,30! 32,50 22,70! 10,56! -8,64 -26,58! -6,42 18,30!"), fin,
                    Curves("25,38 26,54 22,66 | 22,38 15,48 10,55 | 20,36 2,50 -18,58"))));
            c.Acts((0, -44), [Turns(-22).Beating(3, 1)], () =>
                c.Solid(Smooth("-8,-46! 6,-66 30,-70! 26,-54 8,-40!"), fin, Curves("-2,-46 10,-60 24,-67 | 2,-44 24,-58")));
            c.Acts((-4, -14), [Turns(22).Beating(3, 1)], () =>
                c.Solid(Smooth("-22,-16! -22,2 -6,16! 0,2 -4,-14!"), fin, Curves("-16,-12 -15,2 -8,12 | -10,-12 -5,4")));
            c.Solid(Smooth("38,-22! 58,-20 66,-2! 44,-2!"), fin, Curves("42,-16 60,-8"));
            c.Solid(Taper("-40,-35 -12,-33 18,-22 35,2 32,24 21,38", 27, 42, 39, 29, 18, 9), Scales(Ivory.Shifted(0.1), 8, 40))
                .Mark(Ellipse(-42, -35, 24, 30), Ivory.Shifted(0.1))
                .Mark(Smooth("-42,-40 -32,-45 -22,-38 -25,-27 -38,-28"), Crimson)
                .Mark(Smooth("-10,-58 14,-50 28,-30 16,-14 4,-20 -8,-28"), Orange.Shifted(-0.14))
                .Mark(Smooth("20,0 40,-8 56,4 44,22 28,16"), Crimson)
                .Mark(Ellipse(26, -14, 5, 4).With(Ellipse(-2, -17, 6, 4)).With(Ellipse(28, 27, 4, 3)), Coal)
                .Engrave(Curve("-22,-53 -16,-34 -24,-15"));
            c.Solid(Taper("-2,-33 18,-26 33,-6", 0, 7, 0), fin);
            // Each entry pairs the y of an eye with the whisker on the same side of the head, as
            // the fish is seen from above.
            foreach (var (eye, whisker) in new[] { (-46, "-51,-41 -60,-48 -58,-58"), (-23, "-52,-29 -62,-24 -63,-13") })
            {
                c.Fill(Taper(whisker, 2.6, 2, 0), Ivory.Tint);
                c.Eye(-39, eye, 3.6, Gold, frown: 0);
            }
        });
    }

    private static void Splash(Canvas c)
    {
        c.Line(Circle(0, 0, 50), Frost.Tint.Alpha(0.9), 5);
        c.Line(Circle(0, 0, 38), Frost.Mid.Alpha(0.7), 3);
        foreach (var index in Enumerable.Range(0, 14))
        {
            // Dividing by 14.0 keeps the fraction, so the drops stand about 25.7 degrees apart.
            // Long and short ones take turns, which closes evenly because 14 is even.
            double angle = index * 360 / 14.0, reach = index % 2 == 0 ? 82 : 68;
            c.Solid(Taper(Segment(Point.Polar(angle, 52), Point.Polar(angle, reach)), 2, index % 2 == 0 ? 11 : 8), Gloss(Frost).Edged(0.6));
        }
    }

    // It tips and pours, and its lid dances on the steam.
    private static void Teapot(Canvas c)
    {
        var glaze = Gloss(Celadon);
        c.Ground(4, 58, 112);
        // The stream is painted before the cup, so the cup's front hides where it ends.
        c.Appears((-52, 44), [Opens(0.1).Beating(3, 0.04)], () =>
        {
            var tea = Taper("-48,-2 -55,6 -54,46", 4, 8, 7);
            c.Line(tea, Walnut.Ink, 2.4);
            c.Fill(tea, Across("#FFF6B8", "#FFD23A 0.5", "#E88A10"));
            foreach (var x in new[] { -66, -42 }) c.Solid(Circle(x, 27, 3.4), Gloss(Gold).Edged(0.6));
        });
        c.Solid(Mirrored("0,36 17,35! 13,53 6,57! 0,57").Move(-54, 0), glaze).Mark(Box(-54, 46, 40, 3), Navy);
        c.Fill(Ellipse(-54, 36, 14, 3.4), Orange.Deep);
        // The pot tips about its foot, and steam, spout, handle and lid lie inside this act, so
        // they tilt with it. The lid's own act, further in, only adds its rattle.
        c.At(10, -2, () => c.Acts((0, 40), [Turns(-34).Wound(0.3).Beating(2, 0.05), Rises(23).Wound(0.1), Slides(16).Wound(0.1)], () =>
        {
            c.Appears((4, -30), [Unfolds(0.2), Rises(10).Beating(2, 0.3)], () =>
                c.Soft(Taper("-8,-40 2,-52 -6,-64 8,-78", 4, 12, 10, 0).With(Taper("10,-42 18,-52 14,-62 24,-70", 4, 10, 6, 0)),
                    "#FFFFFFE0", 1.4));
            c.Solid(Taper("32,-12 52,-22 64,-6 56,18 36,32", 9, 8, 9), glaze);
            c.Solid(Taper("-28,28 -42,16 -45,-4 -54,-15", 20, 14, 10, 8), glaze);
            c.Solid(Box(2, 51, 50, 10, 4), Gloss(Pine));
            c.Solid(Mirrored("0,-26 22,-24 42,-4 44,22 28,46 0,51").Move(2, 0), glaze)
                .Mark(Taper("-44,34 2,46 48,34", 9), Pine)
                .Inside(() =>
                {
                    c.Fill(Taper("-30,32 -14,16 4,14 26,-2", 5, 3.4, 1).With(Taper("-4,15 8,25 22,26", 3, 1)), Navy.Deep);
                    // The larger flower is found by its x of exactly 6; if that point is moved, it
                    // silently falls back to the common size.
                    foreach (var at in Points("-18,10 6,6 26,0 20,25")) c.Flower(at.X, at.Y, at.X == 6 ? 10 : 7.5, Navy.Shifted(0.1), Snow);
                });
            c.Solid(Box(2, -24, 52, 8, 4), Metal(Brass));
            c.Acts((24, -26), [Turns(20).Beating(4, 0.7), Rises(6).Beating(4, 0.6)], () =>
            {
                c.Solid(Mirrored("0,-45 15,-40 23,-28! 0,-26").Move(2, 0), glaze, Curves("2,-44 -8,-28 | 2,-44 12,-28"));
                c.Solid(Mirrored("0,-62! 7,-53 5,-45 0,-43").Move(2, 0), Glass(Ruby));
            });
        }));
    }

    // It folds together and snaps open, wide, and blossoms fly.
    private static void Fan(Canvas c)
    {
        // A leaf covers two folds, so 12 folds make six leaves; keep the number even.
        const int folds = 12;
        Point pin = (0, 32);
        // Turns a fold and a radius into a point about the pin. Fold 0 lies at -152 degrees, fold
        // 6 at -90, straight up, and fold 12 at -28.
        Point On(double fold, double radius) => pin + Point.Polar(-152 + 124 * fold / folds, radius);
        c.Flash("blossoms", pin, "0:0 0.26:0 0.32:1 0.7:1 1:0", "0:0.4 0.26:0.4 0.5:1.2 1:1.5", () =>
        {
            // The test picks out -116 and -64, the two angles here that divide by 4; they fly
            // further, to 88, and are smaller.
            foreach (var angle in new[] { -170, -142, -116, -90, -64, -38, -10 })
                Plum(c, pin + Point.Polar(angle, angle % 4 == 0 ? 88 : 80), angle % 4 == 0 ? 8 : 10);
        });
        c.Alive(Sway(14, 1.2), pin, () => c.Acts(pin, [Turns(30).Beating(3, 1)], () => Tassel(c, pin + (0, 2), 38, Nephrite)));
        c.Acts(pin, [Grows(0.12), Turns(6).Wound(0.5).Beating(2, 2)], () =>
        {
            for (var fold = 0; fold < folds; fold += 2)
            {
                // Each leaf turns to the middle, and then out again and a little farther.
                var shut = -56 + 112 * fold / (folds - 2.0);
                // shut runs from -56 at fold 0 to 56 at fold 10, enough to bring the leaves
                // together. The factor with the minus sign turns the other way: wide is 4.5 at
                // fold 0 and -4.5 at fold 10, a little beyond the open fan, before the last key
                // goes back to 0.
                string closed = Number(shut, 1), wide = Number(-shut * 0.08, 1);
                c.Plays(pin, [("turn", $"0:0 0.12:{closed} 0.2:{closed} 0.3:{Number(-shut * 0.16, 1)} 0.4:{wide} 0.8:{wide} 1.05:0")],
                    () => Leaf(fold));
            }
            c.Bead(pin, 4.6, Brass);
        });

        void Leaf(int fold)
        {
            // The rib is painted before the paper, which covers its upper end from radius 33 on.
            c.Solid(Taper(Segment(On(fold + 1, -7), On(fold + 1, 42)), 4, 6), Gloss(Lacquer).Edged(0.6));
            // Goes out along the upper edge and back along the lower. The middle fold reaches only
            // 80.5 against 84, which gives the rim its zigzag.
            var paper = Polygon([On(fold, 84), On(fold + 1, 80.5), On(fold + 2, 84), On(fold + 2, 33), On(fold + 1, 33), On(fold, 33)]);
            // Each leaf paints the whole landscape in the fan's own coordinates, clipped to its
            // paper. At rest the six strips join into one picture, and while folding each strip
            // turns with its leaf.
            c.Solid(paper, Matte(Ivory).Flat(2)).Inside(() =>
            {
                c.Fill(Circle(26, -24, 12), Crimson.Mid);
                c.Fill(Smooth("-80,20! -56,-14 -44,-8 -28,-36 -12,-14 2,-22 22,0 44,-10 80,20!"), Down(Pine.Mid, Nephrite.Mid, Ivory.Mid));
                c.Line(Arc(pin.X, pin.Y, 80, -160, -20), Nephrite.Deep, 9);
                c.Line(Arc(pin.X, pin.Y, 74, -160, -20).With(Arc(pin.X, pin.Y, 35, -160, -20)), Brass.Mid, 2);
                c.Fill(Polygon([pin, On(fold + 1, 90), On(fold + 2, 90)]), Walnut.Deep.Alpha(0.22));
            });
            // Only the end leaves get a guard stick: edge 0 fits fold 0 and edge 12 fits fold 10.
            // Painted here, the sticks turn with their leaves.
            foreach (var edge in new[] { 0, folds }.Where(edge => edge >= fold && edge <= fold + 2))
                c.Solid(Taper(Segment(On(edge, -9), On(edge, 83)), 6, 7, 8), Gloss(Lacquer));
        }
    }

    // A royal seal: a block of jade with a turtle for its handle. It jumps and stamps, twice, and prints its square in red.
    private static void Seal(Canvas c)
    {
        var gilt = Gloss(Gold);
        // The print lights up at 0.31 and 0.66, as the seal comes down in the tracks below, and
        // lies under it because it is painted first. Shift both together.
        c.Flash("print", (0, 4), "0:0 0.28:0 0.31:1 0.5:0.8 0.58:0 0.64:0 0.66:1 0.9:0.9 1.08:0",
            "0:0.74 0.3:0.74 0.4:1 0.58:1.04 0.62:0.74 0.74:1 1.08:1.08", () => Print(c));
        // In these tracks a greater y means higher, unlike in the drawing coordinates. The seal
        // jumps to 22 and then to 17, tilting 9 one way and 9 the other, and is squashed to 0.86
        // and 0.88 as it lands.
        c.Plays((0, 40),
        [
            ("y", "0:0 0.08:-3 0.2:22 0.24:22 0.32:-3 0.38:0 0.44:-1 0.56:17 0.59:17 0.66:-3 0.74:0"),
            ("turn", "0:0 0.2:9 0.24:9 0.32:0 0.44:0 0.56:-9 0.59:-9 0.66:0"),
            ("scaleY", "0:1 0.08:0.93 0.2:1.05 0.32:0.86 0.42:1 0.56:1.04 0.66:0.88 0.78:1.03 0.9:1"),
        ], () =>
        {
            c.Solid(Polygon("-46,-6 -32,-22 56,-22 40,-6").Rounded(1.5), Gloss(Jade.Shifted(0.2)).Flat(2));
            c.Solid(Polygon("40,-6 56,-22 56,22 40,40").Rounded(1.5), Gloss(Jade.Shifted(-0.3)).Flat(2));
            c.Solid(Box(-3, 17, 86, 46, 2), Glass(Jade).Flat(6)).Inside(() =>
            {
                c.Line(Box(-3, 15, 72, 30, 2), Nephrite.Deep, 1.6);
                foreach (var x in new[] { -26, -3, 20 }) c.At(x, 15, () => Fret(c, Nephrite.Tint, Nephrite.Ink), 1.05);
            });
            c.Acts((40, -30), [Turns(-30).Beating(4, 1)], () => c.Solid(Taper("36,-30 48,-30 54,-38", 8, 0), gilt));
            // The legs and the neck come before the shell, which hides their upper ends.
            foreach (var leg in new[] { "-16,-30 -22,-20 -28,-14", "26,-30 30,-20 25,-13" }) c.Solid(Taper(leg, 14, 11, 11), gilt);
            Act[] peeping = [Turns(16).Wound(0.6).Beating(2, 0.6), Slides(-4).Wound(3.4), Rises(2).Wound(3)];
            c.Alive(Sway(7, 1.2), (-16, -34), () => c.Acts((-16, -34), peeping, () =>
            {
                c.Solid(Taper("-10,-31 -32,-40 -37,-54", 18, 13, 13), gilt);
                c.Solid(Smooth("-58,-56 -48,-66 -34,-66 -29,-55 -40,-48 -53,-50"), gilt).Engrave(Curve("-58,-55 -49,-54 -43,-56"));
                c.Eye(-43, -60, 3.4, Gold, frown: 0, lid: Gold.Shifted(-0.1));
            }));
            c.Solid(Smooth("-24,-29! -16,-52 8,-63 32,-52 41,-29! 8,-24"), Metal(Gold)).Inside(() => c.Line(
                All(Points("8,-38 -11,-38 27,-38 -1.5,-54.5 17.5,-54.5").Select(at => Regular(at.X, at.Y, 11, 6))),
                Gold.Ink.Alpha(0.7), 1.4));
            c.Solid(Taper("-25,-30 8,-25 42,-30", 6), Metal(Gold));
            c.Acts((52, -20), [Turns(-48).Beating(3, 0.7)], () => Tassel(c, (54, -20), 50, Crimson));
        });
    }

    // What the seal leaves: a red square with the turns of an old script.
    private static void Print(Canvas c)
    {
        Ramp ink = new("#FFD0B0", "#FF5A38", "#C81E22", "#4A0414");
        var square = Box(0, -8, 136, 128, 7);
        // Subtracting the shrunken square leaves a frame 8 wide, so the glow follows the border
        // and not the whole field.
        c.Glow(square - square.Grow(-8), ink.Mid, 6);
        c.Fill(square, ink.Deep.Alpha(0.4));
        c.Fill(square - square.Grow(-7), ink.Mid);
        // Five signs: three along the top and one at either side. The place between the lower two
        // stays empty, as the block stands there, covering x from -46 to 40 and y from -6 to 40.
        foreach (var at in Points("-43,-46 0,-46 43,-46 -43,-6 43,-6"))
            c.At(at.X, at.Y, () => c.Line("M-8 8V-8H8V8H-3V-3H3V3", ink.Mid, 3.8), 1.8);
    }

    // A palace lantern of six silken sides under a little roof. The roof lifts, it blazes, and butterflies of light fly out.
    private static void Lantern(Canvas c)
    {
        // The blaze lies behind the lantern, while the softer halo inside the sway is there from
        // the start.
        c.Flash("blaze", (0, -10), "0:0 0.2:0 0.3:1 0.8:0.9 1.05:0", "0:0.5 0.2:0.5 0.34:1 0.8:1.1 1.05:1", () =>
        {
            c.Rays(0, -10, 92, Fire.Tint, 14);
            c.Halo(0, -10, 84, Fire.Mid);
        });
        c.Alive(Sway(3, 1.2), (0, -76), () =>
        {
            c.Halo(0, -10, 70, Fire.Mid);
            c.Both(() => c.Acts((49, -44), [Turns(-62).Wound(0.2).Beating(2, 0.16), Rises(10)], () => Tassel(c, (49, -44), 52, Crimson)));
            var silk = Glowing(new("#FFFFF0", "#FFE48A", "#FF9A3A", "#B03A10"));
            // Side and front share the edge from (18, -40) to (16, 25); move it in both, or a gap
            // opens between the silks.
            Shape side = Polygon("18,-40 38,-43 33,20 16,25"), front = Polygon("-18,-40 18,-40 16,25 -16,25");
            c.Appears((0, -36), [Opens(0.1)], () => c.Fill(Polygon("-40,-66 40,-66 32,-34 -32,-34"), Down(Fire.Mid.Alpha(0.7), Fire.Tint)));
            c.Both(() => c.Solid(side, silk with { Ramp = silk.Ramp.Shifted(-0.16) }));
            c.Solid(front, silk).Inside(() =>
            {
                c.Fill(Taper("-12,24 -6,4 4,-8 6,-28", 3.4, 2.4, 0.6).With(Taper("-5,3 -10,-10 -9,-20", 2, 0.6)), Lacquer.Mid);
                foreach (var at in Points("6,-24 -9,-16 5,-5 -5,9")) c.Fill(Circle(0, -2.6, 2.3).Around(5).Move(at), Ruby.Mid);
            });
            c.Solid(side.Stroke(4).Both() + front.Stroke(4), Gloss(Lacquer).Edged(0.5));
            c.Solid(Polygon("-38,18 -16,23 16,23 38,18 28,34 -28,34").Rounded(2), Gloss(Sky.Shifted(-0.2)).Flat(3));
            // The pivot at the left corner makes the roof open like a lid, on top of the rise.
            c.Acts((-40, -44), [Rises(13).Wound(0.2), Turns(-9).Wound(0.2).Beating(3, 0.4)], () =>
            {
                c.Ring(Circle(0, -72, 6), Metal(Brass), 3);
                c.Solid(Mirrored("0,-66 9,-65! 24,-53 42,-50 56,-56! 46,-41 22,-37 0,-36"), Gloss(Sky.Shifted(-0.2)),
                    Curves("0,-64 0,-38 | 6,-63 18,-39 | -6,-63 -18,-39 | 14,-58 34,-42 | -14,-58 -34,-42"));
                c.Bead((0, -65), 5, Brass);
            });
        });
        // Later butterflies are smaller and start later: the fourth has size 0.76 and a delay of
        // 0.09.
        foreach (var (index, to) in Points("-66,-62 70,-50 -74,-4 76,12").Index()) Butterfly(c, to, 1 - 0.08 * index, 0.03 * index);
    }

    private static void Butterfly(Canvas c, Point to, double size, double late)
    {
        // The delay moves the start and the arrival but not the key at 0.86, so late must stay
        // below 0.36 for the times to remain in order.
        string from = Number(0.24 + late, 2), there = Number(0.5 + late, 2);
        // Gives offsets from the goal, as the figure is painted at its goal and carried back to
        // the start: -by until it sets out, 0 on arrival, then on to half of by beyond it. For the
        // goal (-66, -62), x starts at 66, which is the middle. by for y is 18, so it starts at
        // -18, below the goal, at the lantern's mouth at y = -44.
        string Way(double by) =>
            $"0:{Number(-by, 1)} {from}:{Number(-by, 1)} {there}:0 0.86:{Number(by * 0.14, 1)} 1.1:{Number(by * 0.5, 1)}";
        const string flaps = "0:1 0.3:1 0.36:0.35 0.42:1 0.48:0.35 0.54:1 0.6:0.35 0.66:1 0.72:0.35 0.78:1 0.84:0.35 0.9:1";
        // Flight and wing beat are separate, nested Plays, so scaleX can flap about the body
        // without disturbing the path or the scale.
        c.Plays(to,
        [
            ("show", $"0:0 {from}:1 1.1:0"), ("x", Way(to.X)), ("y", Way(-44 - to.Y)),
            ("scale", $"0:0.3 {from}:0.3 {there}:1 0.9:1 1.1:0.3"),
        ], () => c.Plays(to, [("scaleX", flaps)], () =>
            c.Apart(() => c.At(to, () =>
            {
                c.Halo(0, 0, 26, Gold.Mid.Alpha(0.8));
                c.Both(() =>
                {
                    c.Solid(Smooth("1,0! 6,-14 20,-19 22,-6 12,1"), Glowing(Pink).Edged(0.7)).Mark(Circle(17, -12, 5), Gold, 1);
                    c.Solid(Smooth("1,0! 14,2 16,13 7,15"), Glowing(Orange).Edged(0.7));
                });
                c.Fill(Ellipse(0, 0, 2, 8), Lacquer.Ink);
            }, size))));
    }

    // The flaming pearl in its golden lotus. The petals close over it and burst open, and it rises, turning.
    private static void Pearl(Canvas c)
    {
        // The flame comes first and forms the ragged golden edge behind the pearl.
        c.Acts((0, -6), [Grows(0.18).Beating(3, 0.3)], () => c.Solid(
            Mirrored("0,-78! 10,-60 20,-55! 32,-66! 34,-48 42,-40! 58,-46! 53,-26 54,-14! 68,-12! 56,8 40,28 0,34"), Metal(Gold).Flat(6)));
        c.Acts((0, 30), [Rises(9).Wound(0.6), Grows(0.1)], () =>
        {
            c.Solid(Circle(0, -10, 41), Glass(Jade)).Inside(() => c.Halo(4, 0, 36, "#F4FFD8"));
            // Ends at -720, two full turns, so the swirl comes to rest looking as it did at the
            // start.
            c.Plays((0, -8), [("turn", "0:0 0.14:40 0.34:-200 0.8:-620 1.2:-720"), ("scale", "0:1 0.3:1.14 0.8:1.14 1.1:1")], () =>
                c.Fill(Taper(Spiral(0, -8, 29, 1.6), 0, 7, 6, 3), "#FFFFFF90"));
            c.Ring(Circle(0, -10, 42), Metal(Gold), 3.4);
        });
        // Goes from the outer petals to the inner, so the inner ones lie in front. The Leaf called
        // here is not the local function of that name in Fan, which cannot be reached from this
        // method.
        foreach (var tip in Points("60,10 38,14 14,20"))
            c.Both(() => c.Acts((tip.X * 0.2, 48), [Turns(12).Wound(4.4), Stretches(0.3).Wound(-1.6)], () =>
                c.Solid(Leaf((tip.X * 0.2, 48), tip, 22, -3), Metal(Gold))));
    }

    /// <summary>
    /// Drawn 46 long from its top and scaled by length / 46, so a longer tassel is also thicker: 23
    /// gives one of half the size in both directions.
    /// </summary>
    private static void Tassel(Canvas c, Point top, double length, Ramp silk) => c.At(top, () =>
    {
        c.Line(Segment((0, 0), (0, 14)), silk.Deep, 2);
        c.Solid(Mirrored("0,15 4,17 6,30 7,44! 0,46"), Satin(silk), Curves("-2,22 -3,45 | 2,22 3,45"));
        c.Bead((0, 9), 3.4, Celadon);
        c.Solid(Box(0, 19, 10, 4, 2), Metal(Brass).Edged(0.5));
    }, length / 46);

    /// <summary>A square scroll, 16 across, cut into stone.</summary>
    private static void Fret(Canvas c, Colour light, Colour dark)
    {
        Shape scroll = "M-8 8V-8H8V8H-3V-3H3V3";
        // The light copy, slightly down and to the right, goes under the dark line and reads as
        // the lit edge of a groove.
        c.Line(scroll.Move(0.6, 0.9), light, 2);
        c.Line(scroll, dark.Alpha(0.8), 1.8);
    }

    /// <summary>A cloud of good omen, 130 across.</summary>
    private static void Wisp(Canvas c, Ramp ramp)
    {
        // The tails are joined into one shape before the outline is drawn, so no line shows where
        // they cross. The curls then cover the seam.
        var tails = Taper("-20,16 20,20 46,14 68,22", 26, 22, 11, 0) + Taper("-20,14 -46,18 -64,10", 20, 13, 0);
        c.Line(tails, ramp.Ink.Alpha(0.85), 2.2);
        c.Fill(tails, Down(ramp.At(0.75), ramp.At(0.35)));
        foreach (var (x, y, radius) in new[] { (2.0, -14.0, 24.0), (30, 0, 17), (-28, 0, 20), (2, 12, 17) })
            Curl(c, (x, y), radius, ramp, ramp.Deep);
    }

    /// <summary>A lotus from the side, 110 across.</summary>
    private static void Lotus(Canvas c, Ramp petals)
    {
        Point root = (0, 26);
        c.Line(Ellipse(0, 24, 54, 12), Nephrite.Ink, 2);
        c.Fill(Ellipse(0, 24, 54, 12), Down(Nephrite.At(0.1), Nephrite.At(0.5)));
        // The mirrored petals come in pairs, and the upright one is painted last, in front of
        // them.
        foreach (var tip in Points("20,-38 42,-22 54,4 27,-18")) c.Both(() => Petal(tip, 24));
        Petal((0, -32), 30);

        void Petal(Point tip, double width)
        {
            // The bend follows the tip's x, so mirrored petals curve apart and the middle one, at
            // x = 0, stays straight.
            var petal = Sliver(root, tip, width, tip.X * 0.08);
            c.Line(petal, petals.At(0.1), 2);
            c.Fill(petal, Linear(root, tip, petals.At(0.95), petals.At(0.7), petals.At(0.3)));
            c.Fill(Sliver(root.Toward(tip, 0.3), tip, width * 0.16, tip.X * 0.06), petals.Tint.Alpha(0.5));
        }
    }

    private static void LilyPad(Canvas c, Shape round, Ramp green)
    {
        // Takes 0.6 of the width and height where the rim lies at 0.5, so these points fall a
        // fifth outside the pad.
        Point Edge(double angle) =>
            round.Middle + (Point.Polar(angle).X * round.Width * 0.6, Point.Polar(angle).Y * round.Height * 0.6);
        // The wedge between 40 and 64 degrees is the notch. Its corners lie beyond the rim, so the
        // cut goes right through it.
        var pad = round - Polygon([round.Middle, Edge(40), Edge(64)]);
        c.Line(pad, green.Ink, 2);
        c.Fill(pad, Slant(green.At(0.62), green.At(0.3)));
        // The veins also overshoot the rim and depend on this clip, which keeps them out of the
        // notch too.
        c.Inside(pad, () => c.Line(All(Steps(10).Select(share => Segment(round.Middle, Edge(share * 360)))), green.Tint.Alpha(0.4), 0.9));
    }

    private static void Plum(Canvas c, Point at, double radius)
    {
        // The petal is made at unit size, where it reaches 0.56 + 0.45, about 1, from the centre.
        // It must be scaled, repeated and turned round the origin before it is moved. Petals stand
        // 72 degrees apart, so a random turn within 36 is enough to vary the flower.
        var petals = Circle(0, -0.56, 0.45).Scale(radius).Around(5).Turn(c.Dice.Within(36)).Move(at);
        c.Line(petals, Blossom.Ink.Alpha(0.8), radius * 0.1);
        c.Fill(petals, Radial(at, radius, Blossom.Deep, Blossom.Mid, Blossom.At(0.86)));
        c.Line(Dots(Steps(6).Select(share => at + Point.Polar(share * 360, radius * 0.3))), Gold.Tint, radius * 0.17);
    }

    private static void Knot(Canvas c)
    {
        // The tassel is painted first, so the knot covers the top of its cord.
        Tassel(c, (0, 2), 30, Crimson);
        c.At(0, -6, () =>
        {
            c.Around(4, () => c.Ring(Circle(0, -14, 4.6), Satin(Crimson), 3.8));
            c.Solid(Regular(0, 0, 14, 4).Rounded(2), Satin(Crimson).Flat(3)).Engrave(Curves("-7,-7 7,7 | 7,-7 -7,7"));
        });
    }

    private static void Bamboo(Canvas c)
    {
        // The joints lean: each 16 up moves 3.2 to the right, a slope of about 11 degrees, which
        // matches the turn given to each joint.
        foreach (var joint in new[] { 16, 0, -16 })
            c.At(-joint * 0.2, joint, () => c.Solid(Mirrored("0,-8 6,-8! 4.6,0 6,8! 0,8"), Gloss(Brass)), turn: 11);
        // The array's type is written out so that the number pairs become Points, which Foliage
        // receives as root and tip.
        foreach (var (root, tip) in new (Point, Point)[] { ((2, -8), (27, -20)), ((2, -8), (28, 2)), ((-2, 8), (22, 20)) })
            c.Foliage(root, tip, 9, Nephrite, -2);
    }

    private static void Pendant(Canvas c)
    {
        c.Solid(Circle(0, 0, 18) - Circle(0, 0, 6), Gloss(Nephrite));
        // The cord starts at the upper edge of the hole and passes over the ring, so it must be
        // painted after the disc.
        c.Solid(Taper("0,-6 1,-14 0,-22", 4), Satin(Crimson));
        c.Bead((0, -22), 3.6, Crimson);
    }
}

/*
 * Draws the creatures of the jungle and the jade mask, with small helpers for spots, toes and the
 * fly. A creature is built back to front from shapes, and moving parts are nested: a jaw or an eye
 * drawn inside the callback of a head's Acts moves with that head and adds its own motion. What is
 * drawn outside that callback, such as a body or a coil, stays still while the head moves. Roots
 * of teeth, feathers and necks are hidden by drawing the covering shape later, so reordering calls
 * can expose them.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>What lives in the jungle, each round the origin.</content>
public sealed partial class ZararArt
{
    private static readonly Ramp Pelt = new("#FFF0B8", "#F4AC38", "#B4601A", "#3C1A08");
    private static readonly Ramp Scarlet = new("#FFB8A0", "#F0342C", "#A8101E", "#40060E");
    private static readonly Ramp Lime = new("#F0FFB0", "#86DC30", "#2C8C2C", "#0A3418");

    // It throws up its head and roars.
    private static void Jaguar(Canvas c)
    {
        // Sets a floor and keeps any larger value the caller has chosen. Jungle sets 1 before it
        // calls Frog, for instance, and Frog's own 0.5 leaves that at 1.
        c.Finest = Math.Max(c.Finest, 0.5);
        c.Solid(Mirrored("0,0 42,10 60,76! 0,76"), Matte(Pelt.Shifted(-0.14))).Mark(Ellipse(0, 70, 20, 24), Ivory, 4);
        c.Both(() =>
        {
            foreach (var at in Points("42,48 32,62 50,62")) Rosette(c, at, 5);
        });
        // The whole head hangs from this one act, pivoting low on the neck at (0, 50). The ears,
        // jaw, muzzle and eyes inside it add their own motion to it.
        c.Acts((0, 50), [Rises(8).Wound(1.1), Grows(0.14), Turns(-6).Wound(1)], () =>
        {
            c.Both(() => c.Acts((38, -36), [Turns(26).Beating(3, 0.1)], () =>
                c.Solid(Smooth("22,-50 34,-68 52,-68 58,-50 46,-28"), Matte(Coal.Shifted(0.1)))
                    .Mark(Smooth("31,-46 39,-61 50,-61 51,-48 44,-36"), Ivory, 1.4).Shade(Ellipse(41, -47, 4, 8), 0.8, 2)));
            c.Fur(new((0, 6), 6, 2.8), () => c.Solid(Mirrored("0,-56 28,-52 48,-30 55,0 44,28 20,42 0,44"), Matte(Pelt))
                .Mark(Ellipse(22, -16, 15, 10).Both(), Ivory, 2)
                .Mark(Ellipse(34, 22, 18, 12).Both(), Ivory, 3));
            c.Both(() =>
            {
                foreach (var at in Points("42,-12 44,3 33,6 36,-33")) Rosette(c, at, 4.4);
                foreach (var (x, y) in Points("5,-48 14,-45 24,-43 7,-38 17,-35 4,-29 27,-35 40,17 32,20"))
                    c.Fill(Ellipse(x, y, 2.2, 2.9), Pelt.Ink);
            });
            // The first callback draws the inside of the mouth, the second the lower jaw with its
            // teeth. Both come before the muzzle, which covers the top of the opening.
            c.Jaw((0, 14), 25, () =>
            {
                c.Solid(Mirrored("0,10 22,12 23,38 15,52 0,56"), Matte(Crimson.Shifted(-0.4)).Sunk());
                c.Solid(Mirrored("0,34 9,35 11,48 0,54"), Gloss(Pink).Edged(0.5));
            }, () =>
            {
                c.Both(() => c.Solid(Polygon("8,26 16,23 13,10"), Gloss(Snow).Edged(0.5)));
                c.Solid(Mirrored("0,24 13,23 20,17! 17,31 0,36"), Matte(Ivory).Edged(0.7));
            });
            c.Acts((0, 10), [Rises(5)], () =>
            {
                c.Both(() =>
                {
                    // The fangs are drawn before the muzzle on the next line, so their roots at y
                    // = 16 are tucked under it and they seem to grow out of the lip.
                    c.Appears((15, 16), [Opens(0.2)], () => c.Solid(Taper("15,16 16,29 14,41", 9, 7, 0), Gloss(Snow).Edged(0.5)));
                    c.Solid(Smooth("0,7! 14,4 25,13 21,24 8,23 0,19!"), Matte(Ivory).Edged(0.5));
                    c.Line(Dots([(11, 14), (17, 13), (13, 18), (19, 17)]), Pelt.Ink, 1.8);
                });
                c.Solid(Mirrored("0,-22 7,-16 12,2 0,6"), Matte(Pelt.Shifted(0.05)).Edged(0) with { Casts = 0.2 });
                c.Solid(Mirrored("0,1 12,1! 9,8 0,14!"), Gloss("#B85050") with { Shine = 0.4 });
                c.Both(() => c.Fill(All(Sliver((20, 14), (64, 8), 1, -3), Sliver((20, 17), (66, 20), 1, -3), Sliver((19, 20),
                    (58, 32), 1, -2)),
                    Colour.White));
            });
            // The eyes come last in the head so that neither fur nor spots can cover them; the
            // brow stripe goes just before the eye and lies beneath it.
            c.Both(() =>
            {
                c.Fill(Taper("11,-11 22,-22 38,-24", 4, 6, 0), Pelt.Ink);
                c.Eye(22, -16, 7.4, Lime, frown: 1, lid: Pelt);
            });
        });
    }

    /// <summary>
    /// A spot of the jaguar's coat: a dark disc with a broken ring around it.
    /// </summary>
    private static void Rosette(Canvas c, Point at, double radius)
    {
        c.Fill(Circle(at, radius), Pelt.Deep);
        // Three arcs of 72 degrees start 120 apart, which leaves gaps of 48. The height of the
        // spot turns the ring, so spots differ without chance: at y = 48 the turn is 432, the same
        // as 72, and the arcs start at 72, 192 and 312.
        c.Line(All(new[] { 0, 120, 240 }.Select(from => Arc(at.X, at.Y, radius, from + at.Y * 9, from + at.Y * 9 + 72))), Pelt.Ink, 2.6);
    }

    // A macaw in profile, looking left. It flaps and chatters.
    private static void Parrot(Canvas c)
    {
        c.Finest = Math.Max(c.Finest, 0.6);
        // Drawn first so that the body and head lie over the roots of the wings.
        c.At(8, 0, () => c.Wings((18, 18), 88, Scarlet.Shifted(0.04), Sky));
        c.Solid(Smooth("-14,0 30,-10 48,24 56,76! -24,76! -24,34"), Matte(Scarlet.Shifted(-0.06)));
        c.Acts((14, 40), [Turns(15).Wound(0.8).Beating(3, 0.7), Rises(3)], () =>
        {
            c.Acts((12, -44), [Turns(-26).After(0.05).Beating(3, 0.2)], () =>
            {
                // The crest feathers start at (2, -44), well inside the head, which is drawn after
                // them and hides their lower ends.
                foreach (var tip in Points("44,-52 34,-68 16,-76")) c.Solid(Leaf((2, -44), tip, 14, -4), Matte(Scarlet));
            });
            c.Fur(new((-24, -24), 11, 5.4, "20,-30 34,0  10,20 14,50") { Feathered = true }, () =>
                c.Solid(Smooth("-30,-42 -8,-58 22,-50 38,-20 44,16 30,40 4,48 -18,32 -18,6"), Matte(Scarlet)));
            // The lower beak and tongue turn about (-16, -14), where the beak meets the face. The
            // upper beak is drawn later and closes over them.
            c.Acts((-16, -14), [Turns(-34).AtOnce().Beating(3, 0.9)], () =>
            {
                c.Solid(Smooth("-16,-20! -42,-8! -38,8 -24,11 -12,2"), Gloss(Coal));
                c.Solid(Taper("-16,-12 -28,-9 -38,-5", 9, 8, 4), Gloss(Pink).Edged(0.4));
            });
            c.Solid(Smooth("-30,-38 -10,-42 6,-30 2,-8 -14,4 -24,-8"), Matte(Snow).Edged(0.4))
                .Inside(() => c.Line(Curves("-20,-16 -8,-14 2,-19 | -18,-9 -8,-7 0,-11"), Scarlet.Mid, 1.3));
            c.Solid(Smooth("-27,-43! -48,-40 -62,-20 -59,2 -49,14! -48,-4 -38,-12 -21,-15! -27,-28"), Gloss(Ivory))
                .Mark(Circle(-50, 14, 13) + Ellipse(-26, -14, 14, 6), Coal, 2);
            c.Eye(-9, -28, 6.2, Citrine, frown: 0.2, lid: Snow);
        });
        // The lowest row comes first, so a higher row overlaps the one below like roof tiles.
        // Math.Abs(x - 38) sets the outer feathers lower: 4.8 at x = 54 but 1.2 at x = 42. The
        // 46.0 makes the tuples in the array hold doubles.
        foreach (var (y, ramp) in new[] { (46.0, Navy.Shifted(0.14)), (30, Green), (14, Citrine) })
            foreach (var x in new[] { 54, 42, 30 })
                c.Solid(Leaf((x - 4, y + 6 + Math.Abs(x - 38) * 0.3), (x + 8, y + 40), 15), Matte(ramp).Edged(0.6));
    }

    // A tree frog with red eyes, on a leaf. Its tongue shoots out, and there was a fly.
    private static void Frog(Canvas c)
    {
        c.Finest = Math.Max(c.Finest, 0.5);
        c.Solid(Leaf((-64, 50), (66, 46), 28), Gloss(Green.Shifted(-0.16)), Curve("-60,50 60,46"));
        // The hind legs are outside the body's act below, so they stay planted on the leaf while
        // the body stretches and rises.
        c.Both(() =>
        {
            c.Solid(Taper("22,32 50,4 54,18 44,40", 24, 20, 14, 9), Gloss(Lime.Shifted(-0.12))).Mark(Ellipse(40, 28, 7, 14), Sky, 2);
            Toes(c, (46, 40), 20);
        });
        c.Acts((0, 44), [Stretches(0.1).Wound(1.6), Rises(3).Wound(1)], () =>
        {
            c.Solid(Ellipse(0, 16, 32, 31), Gloss(Lime)).Mark(Ellipse(0, 20, 19, 27), Ivory, 2.4);
            c.Both(() =>
            {
                c.Solid(Taper("26,4 32,24 20,44", 13, 10, 8), Gloss(Lime));
                Toes(c, (19, 44), 90);
            });
            c.Alive(Pulse(0.14, 0.6), (0, -6), () => c.Solid(Ellipse(0, 0, 22, 14), Gloss(Ivory).Edged(0.4)));
            c.Jaw((0, -14), 22, () => c.Solid(Mirrored("0,-18 34,-16 28,8 0,18"), Matte(Crimson.Shifted(-0.3)).Sunk()),
                () => c.Solid(Mirrored("0,-13 24,-15 36,-18! 24,-4 0,1"), Gloss(Lime.Shifted(-0.04))));
            c.Solid(Mirrored("0,-44 24,-44 44,-26 40,-16 20,-8 0,-6"), Gloss(Lime));
            c.Both(() =>
            {
                c.Acts((29, -40), [Rises(5), Grows(0.12)], () =>
                {
                    c.Solid(Circle(29, -46, 18), Gloss(Lime));
                    c.Solid(Circle(30, -45, 14), Gloss(Scarlet));
                    c.Fill(Ellipse(30, -45, 3.8, 10), Coal.Ink);
                    // The lid's circle of 15.4 is wider than the red eye's 14, so a closed lid
                    // leaves no red rim.
                    c.Lid((29, -45), Circle(29, -45, 15.4), Lime);
                });
                c.Fill(Circle(6, -22, 1.6), Lime.Ink);
            });
            // The tongue is out in full from 0.3 to 0.4 and gone by 0.52. Fly uses the same times,
            // so change the two together.
            c.Flash("tongue", (0, 0), "0:1", "0:0 0.18:0 0.3:1 0.4:1 0.52:0", () =>
            {
                c.Solid(Taper("0,0 24,-34 74,-72", 13, 9, 12), Gloss(Pink));
                c.Solid(Circle(76, -73, 10), Gloss(Pink));
            });
        });
        // The fly waits one unit from the middle of the tongue's tip at (76, -73), so moving
        // either means moving the other. It is drawn outside the body's act and does not stretch
        // with the frog.
        Fly(c, (76, -74));
    }

    private static void Fly(Canvas c, Point at)
    {
        // Without acts nothing can catch the fly, so neither its layer nor its keys are made.
        if (!c.Motions.HasActs) return;
        // The fly is back at its starting place at 0.4, just as the tongue is about to withdraw.
        // It is then carried 76 to the left, from x = 76 to the frog's middle at 0, and hidden at
        // 0.52.
        foreach (var clip in c.Motions.Acting)
            c.Motions.Key(clip, "fly", "show", "0:1 0.52:0").Key(clip, "fly", "x", "0:0 0.1:-5 0.2:3 0.4:0 0.52:-76")
                .Key(clip, "fly", "y", "0:0 0.1:4 0.2:-2 0.4:0 0.52:-66");
        // Both paths begin and end at 0 by 1.4, so the hover can repeat without a jump.
        c.Motions.Key("idle", "fly", "x", "0:0 0.3:-7 0.6:4 0.9:-3 1.2:5 1.4:0")
            .Key("idle", "fly", "y", "0:0 0.25:5 0.5:-3 0.8:6 1.1:-4 1.4:0");
        // The layer must keep the name that the keys above use, or they would have nothing to
        // move.
        c.Layer("fly", at, () => c.Apart(() => c.At(at, () =>
        {
            c.Both(() => c.Solid(Leaf((1, -1), (10, -8), 7), Glass(Snow).Edged(0.5)));
            c.Solid(Ellipse(0, 0, 4.6, 6), Gloss(Coal));
        })));
    }

    /// <summary>
    /// Three toes spread 55 degrees apart from the root, 13 long and ending in round pads. A
    /// direction of 90 points down: from (19, 44) the middle pad lies at (19, 57). The union makes
    /// them one shape, with no edges where they overlap.
    /// </summary>
    private static void Toes(Canvas c, Point root, double direction) => c.Solid(
        Union(new[] { -55, 0, 55 }.Select(turn => root + Point.Polar(direction + turn, 13))
            .Select(tip => Taper(Segment(root, tip), 6, 4) + Circle(tip, 4.2))),
        Gloss(Orange).Edged(0.7));

    // Coiled, with its head raised to the left. It draws back and strikes.
    private static void Serpent(Canvas c)
    {
        c.Finest = Math.Max(c.Finest, 0.5);
        var skin = Scales(Teal.Shifted(-0.06), 7);
        c.Acts((34, 40), [Turns(18).Beating(4, 0.7)], () => c.Solid(Taper("30,40 54,24 58,4 50,-6", 18, 12, 7, 0), skin));
        c.Solid(Ellipse(0, 44, 54, 16), skin).Mark(Ellipse(0, 60, 50, 9), Citrine, 1);
        c.Acts((0, 24), [Turns(-16).Wound(1.1), Slides(-7).Wound(1.2)], () =>
        {
            c.Acts((8, -38), [Grows(0.3).After(0.03)], () =>
            {
                // The remainder alternates the colours of the hood: -20 and -80 divide by 20 and
                // are violet, while 10 and -50 do not and are citrine.
                foreach (var turn in new[] { 10, -20, -50, -80 })
                    c.Solid(Leaf((6, -40), (6, -40) + Point.Polar(turn, 42), 16), Gloss(turn % 20 == 0 ? Violet : Citrine));
            });
            c.Solid(Taper("-14,30 -2,6 20,-12 20,-36 0,-44", 24, 24, 23, 22), skin)
                .Mark(Taper("-24,20 -10,0 10,-14 10,-30", 11), Citrine, 1);
            c.Acts((4, -38), [Turns(12).Wound(1), Grows(0.14)], () =>
            {
                // The fork starts at x = -68, just inside the stem's end at -70, so the union
                // leaves no gap in the tongue.
                c.Appears((-30, -34), [Unfolds(0.2).Beating(3, 0.2)], () =>
                    c.Fill(Union([Taper("-24,-34 -52,-30 -70,-32", 4, 2.8), Taper("-68,-32 -80,-38", 2.8, 0),
                        Taper("-68,-32 -80,-27", 2.8, 0)]),
                        Pink.Mid));
                c.Acts((2, -40), [Turns(-44).AtOnce()], () =>
                {
                    c.Fill(Polygon("-42,-42 6,-46 4,-30 -34,-32"), Crimson.Deep);
                    c.Solid(Taper("4,-36 -20,-34 -44,-36", 17, 12, 5), Gloss(Citrine));
                });
                // The fang is drawn before the upper head, which hides its root, and outside the
                // lower jaw's act, so it stays up when that jaw drops.
                c.Appears((-40, -44), [Opens(0.2)], () => c.Solid(Taper("-40,-44 -41,-30 -37,-20", 7, 5, 0), Gloss(Snow).Edged(0.5)));
                c.Solid(Smooth("12,-44 2,-60 -20,-62 -44,-54 -52,-44 -40,-39 -14,-36 4,-32"), Gloss(Teal.Shifted(-0.06)));
                c.Eye(-19, -51, 6, Citrine, frown: 1, slit: true, lid: Teal);
            });
        });
        // The top coil comes last and outside the act, so it hides the foot of the neck as the
        // snake draws back and strikes.
        c.Solid(Ellipse(-2, 29, 43, 14), skin).Mark(Ellipse(-2, 43, 38, 7), Citrine, 1);
    }

    // Of jade, under a fan of golden feathers. It opens its mouth, and its eyes shoot beams of light.
    private static void Mask(Canvas c)
    {
        c.Finest = Math.Max(c.Finest, 0.6);
        c.Acts((0, -14), [Grows(0.2).Beating(2, 0.3)], () =>
        {
            // The outer feathers come first, in pairs, so the middle one ends on top. Even turns
            // are gold and odd ones teal, which alternates across the fan because the step is 19.
            // Taking 90 away makes a turn of 0 point straight up.
            foreach (var turn in new[] { -76, 76, -57, 57, -38, 38, -19, 19, 0 })
                c.Solid(Leaf((0, -10), (0, -10) + Point.Polar(turn - 90, 66), 21), turn % 2 == 0 ? Metal(Gold) : Gloss(Teal));
        });
        c.Both(() => c.Acts((42, 12), [Turns(-24).Beating(3, 0.9)], () =>
        {
            c.Solid(Polygon("38,22 48,22 52,44 43,52 36,44"), Metal(Gold).Flat(3));
            c.Solid(Circle(42, 12, 13), Metal(Gold));
            c.Bead((42, 12), 6, Crimson);
        }));
        c.Jaw((0, 28), 22, () => c.Solid(Mirrored("0,24 25,24 23,56 0,64"), Glowing(Citrine)), () =>
        {
            c.Solid(Mirrored("0,36 28,34! 26,46 14,58 0,60"), Gloss(Jade.Shifted(-0.1)));
            // The teeth are 7 wide and set 8 apart, which leaves a gap of 1 between them.
            c.Fill(All(new[] { -12, -4, 4, 12 }.Select(x => Box(x, 37, 7, 7, 1))), Ivory.Tint);
        });
        c.Solid(Mirrored("0,-32 33,-30! 37,6 32,33! 0,35"), Gloss(Jade.Shifted(-0.06))).Engrave(Curves("20,14 34,10 | 20,22 32,22")
            .Both(), 1.4);
        c.Solid(Box(0, -28, 76, 15, 3), Metal(Gold).Flat(4));
        c.Gem(Regular(0, -29, 10, 4), Crimson, Metal(Gold));
        c.Both(() =>
        {
            c.Solid(Leaf((7, 0), (32, -5), 14), Gloss(Ivory));
            c.Bead((19, -2.6), 5, Coal);
            // The lit eye lies over the ivory one and its pupil, and hides them while it shows.
            c.Appears((19, -2), [Unfolds(0.2)], () =>
            {
                c.Halo(19, -2, 17, Citrine.Mid);
                c.Fill(Leaf((5, 0), (34, -6), 15), Citrine.Tint);
            });
            c.Acts((19, -10), [Rises(5)], () => c.Solid(Taper("4,-7 18,-13 34,-13", 7, 7, 3), Gloss(Jade.Shifted(-0.24))));
        });
        c.Solid(Mirrored("0,-12 4,-10 6,12 12,21 0,26"), Gloss(Jade));
        c.Solid(Box(0, 32, 34, 6, 3), Metal(Gold));
        // The beams are drawn last so that they cross over the face and the feathers.
        c.Both(() => c.Appears((19, -2), [(Unfolds(0.05) with { By = 1.6 }).Beating(3, 0.12), Swings(-26).Beating(2, 0.25)], () =>
        {
            // The light is clear at 54 from (20, -4), and the far corners of the beam lie about 56
            // and 60 away, so it fades out before its edge and shows no hard end.
            var light = Radial((20, -4), 54, Colour.White, Citrine.Tint.Alpha(0.8).At(0.5), Citrine.Mid.Alpha(0));
            c.Apart(() => c.Soft(Polygon("16,-4 22,-6 76,-4 73,24"), light, 1));
            c.Halo(20, -3, 14, Colour.White);
        }));
    }
}

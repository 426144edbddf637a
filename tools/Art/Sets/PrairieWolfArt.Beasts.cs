/*
 * Paints the picture symbols of the PrairieWolf world: six beasts, plus the small horseshoe and
 * badge that go with card letters. A beast is painted back to front in one pass, so the order of
 * the calls decides what covers what. Its movements are declared in the same pass: what is painted
 * inside an Acts callback takes part in its moves, and nested callbacks add their own on top. The
 * methods are handed over as painters in Draw and share nothing but the canvas they are given and
 * the static ramps.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The beasts of the prairie, each round the origin, and what they do when they win.</content>
public sealed partial class PrairieWolfArt
{
    private static readonly Ramp Hide = new("#E8A868", "#9C5A30", "#5A2C1C", "#220E0A");
    private static readonly Ramp Chestnut = new("#F8B884", "#BE6430", "#74301A", "#2A0E0A");
    private static readonly Ramp Flaxen = new("#FFFBE0", "#F4D488", "#B88238", "#4A2A10");
    private static readonly Ramp Plumage = new("#F4D0A0", "#A87044", "#5C3420", "#20100C");

    // It lowers its horns, and then tosses them, bellowing and steaming.
    private static void Bison(Canvas c)
    {
        // This raises Finest to 0.6 but does not lower it: a value of 0.8 that is already set
        // stays 0.8. The other beasts do the same, the eagle and the owl with 0.8.
        c.Finest = Math.Max(c.Finest, 0.6);
        c.Fur(new((0, -10), 11, 4), () => c.Solid(Mirrored("0,-58 32,-54 50,-30 58,10 66,36 72,78! 0,78"), Matte(Hide.Shifted(-0.16))));
        // Horns, ears, beard, jaw, muzzle and eyes are painted in here so that they toss as one
        // head. The body above stays outside and keeps still.
        c.Acts((0, 46), [Rises(7).Wound(1.2), Turns(-8).Wound(1.2), Grows(0.1)], () =>
        {
            // Ears and horns come before the face, whose fur then covers their roots.
            c.Both(() =>
            {
                c.Solid(Leaf((34, -16), (66, -10), 17, 4), Matte(Hide.Shifted(-0.1))).Shade(Leaf((40, -15), (60, -11), 8), 0.8, 2);
                c.Solid(Taper("30,-34 54,-32 70,-48 64,-76", 24, 22, 14, 0), Gloss(Ivory)).Mark(Circle(64, -78, 17), Coal, 3)
                    .Shade(Circle(32, -34, 12), 0.7, 4);
            });
            c.Fur(new((0, 20), 11, 4), () =>
            {
                c.Solid(Mirrored("0,24 32,26 26,44 10,54 0,56"), Matte(Hide.Shifted(-0.24)));
                c.Solid(Mirrored("0,-58 26,-52 44,-26 40,6 28,34 0,40"), Matte(Hide))
                    .Mark(Mirrored("0,-70 34,-56 42,-30 22,-20 0,-12"), Hide.Shifted(0.18), 4)
                    .Shade(Taper("20,-6 34,8 26,34", 6, 14, 8).Both(), 0.5, 4);
            });
            // The first callback paints the inside of the mouth, a tongue on dark red, and the
            // second the lower lip in hide. The muzzle follows after, so it covers the top of
            // both.
            c.Jaw((0, 30), 22, () =>
            {
                c.Solid(Mirrored("0,28 21,28 20,56 12,66 0,68"), Matte(Crimson.Shifted(-0.35)).Sunk());
                c.Solid(Mirrored("0,46 9,48 11,60 0,66"), Gloss(Pink).Edged(0.5));
            }, () => c.Solid(Mirrored("0,36 20,34 16,46 0,50"), Matte(Hide.Shifted(-0.08))));
            // The muzzle's own rise of 5 comes on top of the head's 7, which pulls it away from
            // the jaw in the bellow.
            c.Acts((0, 30), [Rises(5)], () =>
            {
                c.Solid(Mirrored("0,12 18,14 26,28 21,40 0,42"), Matte(Hide.Shifted(-0.05)).Edged(0.6));
                c.Solid(Mirrored("0,19 16,20 21,29 13,37 0,37"), Gloss(Coal.Shifted(-0.06)) with { Shine = 0.5 });
                c.Both(() => c.Fill(Ellipse(11, 29, 5.4, 4), Colour.Night));
            });
            c.Both(() =>
            {
                c.Eye(22, -8, 6.4, Fire, frown: 1, lid: Hide);
                c.Solid(Taper("12,-10 24,-19 36,-18", 4, 8, 4), Matte(Hide.Shifted(0.04)).Edged(0.4));
                // Being inside Both, one call gives a jet at each nostril, and Steam needs to know
                // only the right side.
                c.Appears((12, 24), [Unfolds(0.1), Slides(12), Rises(-4)], () => Steam(c, (20, 24)));
            });
        });
    }

    /// <summary>
    /// Four soft puffs that trail off to the right of the given point; a caller that wants the left
    /// side has to mirror them.
    /// </summary>
    private static void Steam(Canvas c, Point at)
    {
        // The decimals in the first tuple make this an array of doubles, to which the tuples of
        // whole numbers convert.
        foreach (var (x, y, size) in new[] { (0.0, 0.0, 6.0), (9, 3, 9), (21, 4, 12), (13, 12, 9) })
            c.Soft(Circle(at.X + x, at.Y + y, size), "#FFFFFFC8", 2.4);
    }

    // It throws back its head and screams, and its wings open over the frame.
    private static void Eagle(Canvas c)
    {
        c.Finest = Math.Max(c.Finest, 0.8);
        // The wings come first, so that body and head lie over the place where they join.
        c.At(5, 0, () => c.Wings((18, 16), 94, Plumage, Plumage.Shifted(-0.2)));
        c.Fur(new((10, -30), 15, 7, "10,20 16,60  40,20 56,70") { Feathered = true }, () =>
            c.Solid(Smooth("-12,6 30,0 56,26 66,80! -26,80! -22,40"), Matte(Walnut.Shifted(-0.04))));
        // The eagle looks to the left, so a positive turn lifts the beak and a negative one lowers
        // it.
        c.Acts((22, 34), [Turns(20).Wound(0.6), Rises(2)], () =>
        {
            // The lower beak turns by -44 inside a head that turns by 20, so it still swings down
            // by 24 while the head goes back. It is painted before the feathers and the upper
            // beak, which hide its hinge.
            c.Acts((-12, -12), [Turns(-44).AtOnce().Beating(3, 0.1)], () =>
            {
                c.Solid(Smooth("-12,-18! -34,-12! -52,-6! -46,2 -30,5 -10,4"), Gloss(Gold.Shifted(-0.12)));
                c.Solid(Taper("-12,-12 -30,-10 -42,-8", 8, 7, 2), Gloss(Pink).Edged(0.4));
            });
            c.Fur(new((-14, -24), 14, 6.4, "20,-30 40,-6  16,0 20,40  -6,6 -10,40") { Feathered = true }, () =>
                c.Solid(Smooth("-20,-40 4,-60 34,-50 46,-18 48,14 40,36 14,30 -12,35 -12,16 -22,0"), Matte(Snow)));
            c.Solid(Smooth("-16,-40! -38,-42 -58,-26 -62,-4 -55,10! -52,-8 -40,-13 -12,-10! -10,-26"), Gloss(Gold))
                .Mark(Smooth("-10,-44 -24,-44 -26,-8 -8,-8"), Gold.Shifted(0.14), 3).Engrave(Curve("-34,-30 -40,-28"), 3);
            c.Eye(-3, -27, 7, Gold, frown: 1, lid: Snow);
            // The brow goes on after the eye, because it has to overlap the upper lid for the
            // stern look.
            c.Solid(Taper("-18,-34 -2,-40 16,-36", 4, 7, 0), Matte(Snow).Edged(0.5));
        });
    }

    // It throws up its head and neighs, and its mane flies.
    private static void Horse(Canvas c)
    {
        c.Finest = Math.Max(c.Finest, 0.6);
        // These locks hang behind the neck, so they are painted before it. They start 0.05 late
        // and so trail the head.
        c.Acts((16, -40), [Turns(-12).After(0.05).Beating(2, 0.7), Rises(4)], () =>
        {
            c.Lock("6,-62 42,-60 62,-24 58,44", "0,-44 26,-34 40,0 57,45", Flaxen, 0.3);
            c.Lock("14,-50 50,-34 62,8 56,58", "4,-40 20,-20 32,16 54,59", Flaxen.Shifted(-0.08), 0.4);
        });
        c.Solid(Smooth("-8,-48 16,-46 38,-12 50,36 56,80! -18,80! -12,46 -14,22 -16,-6"), Matte(Chestnut.Shifted(-0.05)))
            .Shade(Taper("4,0 8,40 -4,84", 10, 24, 30), 0.5, 7);
        c.Acts((10, -14), [Turns(27).Wound(0.7), Rises(5), Grows(0.06)], () =>
        {
            // The lower jaw drops against the head's turn, 27 up and 36 down, and the teeth are in
            // the same callback so that they go with it. The head painted later covers where it is
            // hinged.
            c.Acts((-6, 6), [Turns(-36).AtOnce().Beating(3, 0.14)], () =>
            {
                c.Solid(Smooth("4,-4! -22,12 -42,32! -43,45 -32,49 -14,36 8,24"), Matte(Chestnut.Shifted(-0.12)));
                c.Solid(Taper("-8,10 -26,25 -37,34", 12, 11, 6), Gloss(Pink).Edged(0.4));
                c.Solid(Smooth("-43,35! -39,28! -32,28 -37,36"), Gloss(Ivory).Edged(0.5));
            });
            // The far ear, x 8, comes first and is darker by 0.12; the near one, x -4, overlaps it
            // in the plain coat. Each leans 5 to the right, so the near tip lies at x 1. The head
            // is painted next and covers both roots.
            foreach (var x in new[] { 8.0, -4 })
                c.Acts((x, -50), [Turns(-26).After(0.04)], () =>
                    c.Solid(Leaf((x, -46), (x + 5, -80), 15, -2), Matte(Chestnut.Shifted(x > 0 ? -0.12 : 0)))
                        .Shade(Leaf((x, -50), (x + 4, -72), 6), 0.7, 1.6));
            c.Solid(Smooth("-12,-56 10,-52 24,-30 22,0 8,16 -12,22 -30,38 -46,44 -58,38 -61,22 -50,0 -36,-20 -26,-40"), Matte(Chestnut))
                .Mark(Taper("-20,-52 -34,-22 -48,4 -58,22", 7, 10, 8, 8), Snow, 1.4)
                .Mark(Ellipse(-57, 36, 17, 15), Chestnut.Shifted(-0.26), 3)
                .Shade(Taper("14,-8 -2,10 -22,18", 4, 9, 4), 0.5, 3).Light(Taper("-16,-10 -30,8 -40,22", 4, 7, 4), 0.35, 3);
            // The nostril is turned about its own centre, so the tilt does not shift it off the
            // muzzle. It lies after the head to be seen, and flares by half its size.
            c.Acts((-50, 28), [Grows(0.5).Beating(3, 0.6)], () => c.Fill(Ellipse(-51, 27, 5, 3.4).Turn(-40, (-51, 27)), Colour.Night));
            c.Eye(-8, -24, 7, Brass, frown: 0.4, lid: Chestnut);
            // The forelock is last, since it falls over the brow. It rides on the head's turn and
            // adds a late swing of its own.
            c.Acts((0, -56), [Turns(24).After(0.05).Beating(2, 0.3)], () =>
                c.Lock("10,-64 -8,-64 -26,-54 -36,-32", "14,-52 0,-50 -14,-46 -35,-31", Flaxen.Shifted(0.04), 0.4));
        });
    }

    // Its head turns all the way round, and then it stares.
    private static void Owl(Canvas c)
    {
        c.Finest = Math.Max(c.Finest, 0.8);
        c.Fur(new((0, -20), 14, 7) { Feathered = true }, () =>
            c.Solid(Mirrored("0,-20 40,-10 54,30 50,80! 0,80"), Matte(Plumage.Shifted(-0.06)))
            .Mark(Mirrored("0,10 26,14 34,44 30,90 0,90"), Sand.Shifted(0.06), 5));
        // TurnsRound takes two painters: the first is the front, with discs, eyes, brows and beak,
        // the second the bare back of the head. Both start from OwlHead, so the outline is the
        // same whichever side shows.
        c.Acts((0, 20), [Grows(0.12), Rises(4)], () => c.TurnsRound((0, 10), () =>
        {
            OwlHead(c, Sand.Shifted(0.08));
            c.Both(() =>
            {
                c.Solid(Circle(21, -12, 20), Matte(Sand.Shifted(0.1)).Edged(0.6)).Shade(Circle(21, -12, 15), 0.4, 4);
                // The eyes widen 0.1 after the rest begins, and the brows rise with the same
                // delay, so that the stare comes as a second beat.
                c.Acts((21, -12), [Grows(0.22).After(0.1)], () => c.Eye(21, -12, 14, Orange, frown: 0, lid: Sand));
                c.Acts((21, -30), [Rises(7).After(0.1)], () => c.Solid(Taper("3,-18 16,-34 40,-40", 5, 10, 3), Matte(Snow).Edged(0.6)));
            });
            // The discs reach to within 1 of the middle line, so the beak has to come after them
            // to cover the seam.
            c.Solid(Mirrored("0,-10! 8,-4 6,8 0,16!"), Gloss(Steel.Shifted(-0.1)));
        }, () => OwlHead(c, Plumage.Shifted(-0.16))));
    }

    /// <summary>
    /// The ramp passed in colours only the two round marks of the face: pale sand for the front,
    /// dark plumage for the back. The tufts are painted before the head, which hides their roots.
    /// </summary>
    private static void OwlHead(Canvas c, Ramp face)
    {
        c.Both(() => c.Solid(Taper("18,-34 36,-50 44,-80", 22, 18, 0), Matte(Plumage.Shifted(-0.2)))
            .Mark(Taper("24,-40 38,-54 44,-76", 6, 8, 0), Sand, 1));
        c.Fur(new((0, -12), 13, 6) { Feathered = true }, () =>
            c.Solid(Mirrored("0,-50 34,-46 52,-16 46,14 22,30 0,32"), Matte(Plumage.Shifted(-0.08)))
            .Mark(Circle(22, -12, 24).Both(), face, 4)
            .Mark(Mirrored("0,-56 14,-52 6,-20 0,0"), Plumage.Shifted(-0.24), 3));
    }

    // It bares its teeth and snaps. The game hangs a glow on the layer "eyes", 24 to both sides.
    private static void PrairieWolf(Canvas c)
    {
        c.Finest = Math.Max(c.Finest, 0.6);
        // The coat is a ramp of its own, used again for lids, brows and the bridge of the nose, so
        // that a change of colour carries through the whole beast.
        Ramp coat = new("#B8C6EC", "#6C7CB0", "#3C4678", "#12163A");
        c.Fur(new((0, -10), 12, 4), () => c.Solid(Mirrored("0,-30 44,-10 60,30 56,70 0,70"), Matte(coat.Shifted(-0.12)))
            .Mark(Mirrored("0,16 30,20 34,70 0,70"), Snow, 6));
        c.Acts((0, 40), [Rises(15).Wound(0.7), Grows(0.1)], () =>
        {
            // The ears twitch three times within the head's movement, and the head's fur covers
            // their lower ends.
            c.Both(() => c.Acts((34, -36), [Turns(22).Beating(3, 0.1)], () =>
                c.Solid(Smooth("10,-38! 24,-62 44,-84! 56,-58 50,-20!"), Matte(coat.Shifted(-0.06)))
                    .Mark(Smooth("24,-40! 32,-58 43,-72! 47,-52 42,-30"), Pink.Shifted(-0.2), 2)));
            c.Fur(new((0, 6), 12, 4) { Roughness = 0.12 }, () =>
                c.Solid(Mirrored("0,-52 26,-48 46,-26 60,6! 50,8! 54,24! 36,28 22,36 0,38"), Matte(coat))
                .Mark(Smooth("14,8 40,-4 62,6 52,34 20,40").Both(), Snow, 4)
                .Mark(Taper("8,-22 22,-32 40,-32", 4, 11, 3).Both(), Snow.Shifted(-0.04), 2)
                .Mark(Taper("0,-54 0,-4", 20, 12), coat.Shifted(-0.16), 3));
            c.Jaw((0, 12), 19, () =>
            {
                c.Solid(Mirrored("0,10 20,10 18,32 0,44"), Matte(Crimson.Shifted(-0.38)).Sunk());
                c.Solid(Mirrored("0,26 8,27 9,38 0,42"), Gloss(Pink).Edged(0.5));
            }, () =>
            {
                // The lower teeth belong to the chin's callback and lie before the chin, which
                // hides their roots.
                c.Both(() => c.Solid(Polygon("8,24 14,22 12,11"), Gloss(Snow).Edged(0.5)));
                c.Solid(Mirrored("0,21 12,20 18,14! 15,27 0,32"), Matte(Snow.Shifted(-0.06)).Edged(0.7));
            });
            // The upper fangs appear only in the move. They begin at y 13, and the snout painted
            // next reaches down to 19, so they seem to grow from under it.
            c.Both(() => c.Appears((12, 14), [Opens(0.2)], () => c.Solid(Taper("12,13 13,22 11,31", 7, 6, 0), Gloss(Snow).Edged(0.5))));
            c.Solid(Mirrored("0,-20 8,-12 14,2 24,10 19,19 8,19 0,16"), Matte(Snow).Edged(0.5)).Mark(Taper("0,-24 0,2", 12, 16), coat, 3);
            c.Solid(Mirrored("0,-3 10,-3 10,4 0,11!"), Gloss(Coal.Shifted(-0.1)) with { Shine = 0.6 });
            c.Both(() => c.Eye(24, -14, 7.4, Gold, frown: 1, lid: coat));
            // The halo repeats the eye's place, 24 to the side and 14 up. If the eyes move, this
            // layer has to move with them, or the glow falls beside them.
            c.Layer("eyes", (0, -14), () => c.Both(() => c.Halo(24, -14, 12, Gold.Mid.Alpha(0.4))));
            // Rises takes a negative value here, so the brows sink towards the eyes in a scowl.
            c.Both(() => c.Acts((24, -22), [Rises(-3), Turns(-6)], () =>
                c.Solid(Taper("10,-13 24,-23 42,-25", 4, 8, 2), Matte(coat.Shifted(-0.1)).Edged(0.5))));
        });
    }

    // It sits before the moon, throws up its head and howls.
    private static void Howler(Canvas c)
    {
        var moon = Circle(0, -16, 58);
        // Whatever is painted in Inside is cut off at the moon's edge, so craters near the rim
        // need no care of their own.
        c.Solid(moon, Matte(new Ramp("#FFFBE4", "#FFE7A6", "#E8A860", "#7A4A20")) with { Depth = 0.5 }).Inside(() =>
        {
            foreach (var (x, y, size) in new[] { (-34.0, -36.0, 11.0), (-8, -58, 7), (30, -44, 12), (38, -4, 9), (-40, 4, 8),
                (12, -28, 5) })
            {
                c.Fill(Circle(x, y, size), "#C8803C48");
                // The shifted circle minus the first leaves a thin crescent at the lower right,
                // which reads as the lit edge of a hollow.
                c.Fill(Circle(x + 1, y + 1.4, size) - Circle(x, y, size), "#FFFFFFA0");
            }
        });
        Ramp shadow = new("#7A88D8", "#2A3070", "#141844", "#080A24");
        var coat = Matte(shadow) with { Rim = 0.9 };
        // Three arcs of radius 14, 26 and 38 about the muzzle, open to the upper left, stand for
        // the howl. They lie behind the wolf and show only as they unfold.
        c.Appears((-26, -50), [Unfolds(0.35)], () => c.Line(All(new[] { 14, 26, 38 }.Select(reach =>
            Arc(-24, -46, reach, -170, -85))), Colour.White, 4));
        // The tail sways through Alive, apart from the Acts that throw up the head. It is painted
        // before the body, which covers its root.
        c.Alive(Sway(9, 0.6), (26, 40), () => c.Solid(Smooth("16,36 34,38 46,28 48,12 56,-4! 62,14 58,34 44,50 20,48"), coat));
        c.Solid(Smooth("-14,-22 2,-30 18,-16 32,8 36,46! -26,46! -24,30! -18,26 -28,14! -20,10 -28,-4! -20,-8"), coat);
        // Jaw, ear, head and eye share this turn of 50; the jaw's -24 works against it and so
        // opens the mouth.
        c.Acts((2, -12), [Turns(50).Wound(0.3).Beating(3, 0.05)], () =>
        {
            c.Acts((-12, -20), [Turns(-24).AtOnce()], () => c.Solid(Taper("-6,-20 -22,-17 -36,-15", 11, 8, 4), coat));
            c.Acts((4, -36), [Turns(24)], () => c.Solid(Smooth("-3,-34! 3,-46 12,-54! 14,-42 13,-30"), coat));
            var head = Smooth("-44,-24 -41,-28 -28,-29 -16,-37 0,-40 12,-34! 20,-30! 16,-24 26,-16! 18,-12 24,0! "
                + "8,2 -4,4! -4,-4 -12,-4! -10,-12 -22,-16 -41,-18");
            c.Solid(head, coat);
            c.Fill(Sliver((-17, -28), (-9, -29), 2.8, 0.6), Gold.Tint);
        });
        // The ground comes last, to cover the wolf's base and the foot of the tail.
        c.Solid(Smooth("-66,60! -60,42 -30,38 0,42 34,37 62,44 68,60!"), coat);
    }

    private static void Horseshoe(Canvas c)
    {
        // One width goes with each of the seven points, thin at the two ends and thickest at the
        // bend.
        c.Solid(Taper("-13,-20 -18,2 -10,18 0,21 10,18 18,2 13,-20", 9, 11, 12, 12, 12, 11, 9), Metal(Bronze));
        foreach (var at in Points("-16,-6 -14,8 -5,18 5,18 14,8 16,-6")) c.Fill(Circle(at, 1.6), Bronze.Ink);
    }

    private static void Badge(Canvas c)
    {
        c.Solid(Star(0, 0, 24, 11), Metal(Brass).Cut());
        // The beads sit on the star's five tips: from -90 in steps of 72, at the star's own outer
        // radius of 24.
        foreach (var turn in new[] { -90, -18, 54, 126, 198 }) c.Bead(Point.Polar(turn, 24), 3.6, Brass);
    }
}

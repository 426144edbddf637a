/*
 * Draws the hare, the cat and the lady in the mirror. Hare, Cat and Mirror are the moving symbols;
 * WholeHare and WholeCat are standing or sitting figures that borrow the same heads without fur.
 * Parts are painted from back to front, and each is wrapped in the acts that move it, so one head
 * can hold ears, eyes and mouth that move apart. Where a feature changes its shape, one drawing
 * vanishes and another appears at the same place.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>Those who live in the garden.</content>
public sealed partial class WonderlandStoryArt
{
    private static readonly Ramp Downy = new("#FFFFFF", "#F6F0F8", "#B4A2CC", "#4A3A6E");
    private static readonly Ramp Lilac = new("#F4D0FF", "#B866EC", "#6E2CB4", "#260A52");
    /// <summary>
    /// The cat's body, its head and its cheeks and nose share this one act, so they fade together.
    /// </summary>
    private static readonly Act Gone = Fades(0.94);
    private static readonly Ramp Flaxen = new("#FFF6C4", "#F5C850", "#BC7A1E", "#54280A");

    // He looks at his watch, and he is late: his ears shoot up, and the monocle falls.
    private static void Hare(Canvas c)
    {
        c.At(-8, 4, () =>
        {
            c.Solid(Mirrored("0,36 34,46 56,84! 0,90"), Velvet(Sky));
            Cravat(c);
            // The head moves about the neck at (0, 46) and comes after the cravat, so the chin
            // lies over the bow.
            c.Acts((0, 46), [Rises(6).Wound(1.4), Grows(0.05)], () => HareHead(c, furred: true));
        }, 0.94);
        // The idle sway sits inside the win's acts, so the watch can swing while it is carried up
        // and enlarged. It stands outside the body's group and is not touched by the scale of
        // 0.94.
        c.Acts((38, 38), [Slides(9), Rises(10), Grows(0.5), Turns(-10).Beating(5, 1.2)], () =>
            c.Alive(Sway(8, 0.6), (40, 2), () => c.Apart(() => c.At(37, 27, () => c.Lifted(() => Watch(c, ticks: false)), 0.4, 10))));
    }

    // Only the symbols have a coat: everywhere else the two are porcelain figures.
    private static void Coated(Canvas c, bool furred, Coat coat, Action planes)
    {
        // The planes are drawn either way; the coat only decides whether they are drawn through
        // the fur.
        if (furred) c.Fur(coat, planes);
        else planes();
    }

    private static void Cravat(Canvas c)
    {
        c.Both(() => c.Solid(Smooth("0,52! 24,42 30,54 24,66"), Satin(Gold), Curves("4,52 22,49 | 4,53 22,59")));
        c.Solid(Ellipse(0, 53, 6.5, 7.5), Satin(Gold));
    }

    /// <summary>
    /// Paints ears, skull, mouth, teeth, muzzle, eyes and monocle in that order. Without the flag
    /// the shapes and acts are the same and only the fur is left out.
    /// </summary>
    private static void HareHead(Canvas c, bool furred = false)
    {
        void Ear(string outline, string hollow) =>
            Coated(c, furred, new((0, 0), 5, 2.2) { Roughness = 0.05 }, () => c.Solid(Smooth(outline), Matte(Downy))
                .Mark(Smooth(hollow), Rosy, 1.6));
        // Kept as a method because it is drawn twice: as the left ear, and flipped as the right
        // one once that stands up.
        void Upright() => Ear("-6,-14 -26,-22 -38,-54 -32,-84! -12,-62 -4,-36", "-12,-24 -24,-34 -30,-56 -29,-72! -17,-56 -11,-38");
        c.Acts((-14, -16), [Turns(9).Beating(4, 0.5)], Upright);
        // The bent right ear goes as the flipped upright one comes. Their pivots lie close
        // together, at 12 and 14, so it reads as one ear springing up.
        c.Vanishes((12, -20), [], () => c.Alive(Sway(9, 0.6), (12, -20), () =>
            Ear("5,-14 5,-40 16,-66 38,-76 62,-58! 40,-54 31,-42 26,-20", "12,-24 13,-42 22,-61 38,-66 28,-52 22,-34")));
        c.Appears((14, -16), [Swings(70).Beating(4, 0.08)], () => c.At(0, 0, Upright, flip: true));
        Coated(c, furred, new((0, 16), 6, 2.4) { Roughness = 0.05 }, () =>
        {
            c.Solid(Mirrored("0,-30 20,-25 31,-6 39,18 30,37 0,46"), Matte(Downy))
                .Mark(Ellipse(27, 19, 9, 6).Both(), Rosy, 4);
        });
        c.Fill(Mirrored("0,26 11,28 7,39 0,42"), Ruby.Ink);
        // The open mouth is painted over the closed one but under the teeth, so the same teeth
        // serve both.
        c.Appears((0, 26), [Opens(0.4).Beating(3, 0.1)], () =>
        {
            c.Solid(Mirrored("0,25 15,27 17,42 10,55 0,58"), Matte(Crimson.Shifted(-0.35)).Sunk());
            c.Solid(Mirrored("0,45 9,46 8,54 0,57"), Gloss(Rosy).Edged(0.5));
        });
        c.Solid(Box(3.2, 33, 6, 12, 1.8), Gloss(Snow).Flat(1).Edged(0.5) with { Casts = 0 });
        c.Solid(Box(-3.2, 33, 6, 12, 1.8), Gloss(Snow).Flat(1).Edged(0.5) with { Casts = 0 });
        // The muzzle comes after the teeth and hides their upper ends, which begin at 27, while
        // the pads reach down to 31.
        c.Both(() =>
        {
            c.Solid(Ellipse(9, 23, 10.5, 8), Matte(Downy).Edged(0.4));
            c.Line(Dots(Points("8,23 12,21 13,25")), Downy.Deep, 1.2);
            c.Line(Curves("16,21 34,17 52,19 | 16,25 34,26 50,32"), "#FFFFFF", 0.9);
        });
        c.Acts((0, 2), [Grows(0.3).After(0.02)], () =>
        {
            c.Both(() =>
            {
                c.Solid(Ellipse(16, 0, 8, 10), Matte(Snow).Flat(1) with { Casts = 0 });
                c.Fill(Ellipse(15, 1, 6.2, 8), Radial((15, 6), 11, Sky.Tint, Sky.Mid.At(0.4), Navy.Deep));
                c.Fill(Ellipse(15, 0.6, 3.6, 4.8), Navy.Ink);
                c.Fill(Taper("8,-2 13,-9.4 20,-9 27,-3", 0, 3, 2.6, 0), Downy.Ink);
            });
            // The glints are placed one by one and not mirrored: each lies 2.4 to the left of its
            // iris's centre, so the light falls on both eyes from the same side.
            c.Fill(Circle(-17.4, -2.6, 2.3).With(Circle(12.6, -2.6, 2.3)), Colour.White);
            c.Both(() => c.Lid((16, 0), Ellipse(16, 0, 9.6, 11.4), Downy));
        });
        c.Acts((0, -16), [Rises(9)], () => c.Both(() => c.Fill(Taper("9,-16 16,-20 25,-16", 0, 2.6, 0), Downy.Deep)));
        c.Solid(Mirrored("0,12 6,12.6 6.4,16 0,21!"), Gloss(Rosy));
        c.Line(Curve("-28,6 -36,26 -30,46"), Gold.Mid, 1);
        // A negative rise goes down, so the monocle drops 36 and slides left as it turns. It is
        // drawn after the eye it frames.
        c.Acts((-24, 10), [Slides(-16), Rises(-36), Turns(-50).Beating(3, 0.5)], () =>
        {
            // The dark line is wider by 1.2, which leaves a rim of 0.6 on each side of the gold.
            c.Line(Circle(-16, 0, 13), Gold.Ink, 3.4);
            c.Line(Circle(-16, 0, 13), Slant(Gold.Tint, Gold.Mid, Gold.Deep), 2.2);
        });
    }

    // He stands on y = 0 and is 250 high.
    private static void WholeHare(Canvas c)
    {
        c.Solid(Circle(-36, -40, 13), Matte(Downy));
        c.Solid(Smooth("-30,-110 -46,-60 -52,-24! -20,-44 20,-44 44,-26! 40,-70 28,-110"), Velvet(Navy));
        c.Both(() =>
        {
            c.Solid(Taper("15,-56 21,-34 14,-10", 30, 25, 11), Matte(Downy));
            c.Solid(Smooth("6,-2 9,-14 28,-13 46,-5 38,1"), Matte(Downy), Curves("34,-7 36,0 | 27,-7 29,0"));
        });
        c.Solid(Mirrored("0,-122 24,-114 33,-76 28,-48! 8,-42! 0,-52!"), Satin(Crimson), Curve("0,-104 0,-52"))
            .Inside(() => c.Patterned(Box(0, -82, 70, 84), Patterns.Harlequin, Gold.Mid.Alpha(0.3), 0.4));
        c.Beads(Segment((0, -98), (0, -56)), 2.8, Gold, 7);
        c.Solid(Taper("-24,-110 -48,-88 -32,-68", 20, 17, 14), Velvet(Sky));
        c.Solid(Circle(-27, -66, 8.5), Matte(Downy));
        c.Solid(Taper("24,-110 50,-96 68,-122", 20, 17, 14), Velvet(Sky));
        // The pivot is the middle of the hand, so the watch swings from it. The hand is drawn
        // afterwards and covers the top of the chain.
        c.Alive(Sway(16, 2), (71, -128), () => c.Apart(() =>
        {
            c.Beads(Segment((72, -126), (74, -98)), 1.6, Gold);
            c.At(74, -76, () => Watch(c, ticks: false), 0.38);
        }));
        c.Solid(Circle(71, -128, 9), Matte(Downy));
        // Cravat and head are placed together, so that they tilt and shrink as one and the neck
        // stays closed.
        c.At(0, -160, () =>
        {
            Cravat(c);
            HareHead(c);
        }, 0.92, -5);
    }

    // It vanishes, but its grin stays for a while.
    private static void Cat(Canvas c)
    {
        c.Acts(default, [Gone], () => c.Solid(Mirrored("0,20 36,34 54,84! 0,90"), Matte(Lilac.Shifted(-0.2))));
        c.At(0, 2, () => CatHead(c, furred: true), 0.93);
    }

    /// <summary>
    /// The fading parts are split into two groups because the grin has to lie over the face but
    /// under the cheeks and nose. Grin and eyes stand outside both groups and so don't fade with
    /// them.
    /// </summary>
    private static void CatHead(Canvas c, bool furred = false)
    {
        c.Acts(default, [Gone], () =>
        {
            c.Both(() => c.Alive(Sway(6, 0.6), (32, -34), () => Coated(c, furred, new((26, -20), 6, 2.6), () =>
                c.Solid(Smooth("12,-40 32,-62 52,-74! 56,-46 48,-16"), Matte(Lilac)).Mark(Smooth("26,-38 47,-62! 46,-28"), Rosy, 1.6))));
            Coated(c, furred, new((0, 2), 7, 2.8), () =>
            {
                // Only the bracketed stripes are mirrored: four become eight, and the one down the
                // middle of the brow stays single, nine in all.
                var stripes = Taper("0,-52 0,-22", 10, 0) + (Taper("15,-52 13,-38 9,-26", 9, 6, 0) + Taper("60,-22 48,-18 40,-12", 10, 6, 0)
                    + Taper("68,0 56,0 46,2", 10, 6, 0) + Taper("32,-48 28,-36 24,-30", 8, 5, 0)).Both();
                c.Solid(Mirrored("0,-47 30,-42 50,-20 66,4! 58,10 64,20! 48,38 22,51 0,54"), Matte(Lilac),
                    Curves("-7,-14 -7,-2 -11,6 | 7,-14 7,-2 11,6"))
                    .Mark(stripes, Violet.Shifted(-0.34), 0.8)
                    .Mark(Ellipse(0, 26, 48, 26), Rosy, 6);
            });
        });
        c.Acts((0, 22), [Grows(0.3), Turns(-7).Wound(1).Beating(3, 1.2)], () => Grin(c));
        c.Acts(default, [Gone], () =>
        {
            c.Both(() =>
            {
                c.Solid(Ellipse(9, 12, 11, 7.4), Matte(Rosy.Shifted(0.12)).Edged(0.4));
                c.Line(Curves("18,10 44,-2 68,-4 | 18,13 46,7 70,10"), "#FFFFFFD0", 0.9);
            });
            c.Solid(Mirrored("0,0 7.5,1 7,5 0,11!"), Gloss(Ruby));
        });
        // The eyes widen and lift on acts of their own, about a point between them.
        c.Acts((0, -12), [Grows(0.22), Rises(7)], () => c.Both(() =>
            c.Eye(23, -12, 10.5, new Ramp("#FFFFC0", "#E4F03A", "#6EB81E", "#1E3A06"), frown: 0.45, slit: true, lid: Lilac)));
    }

    private static void Grin(Canvas c)
    {
        var grin = Mirrored("0,20 20,18 38,11 49,1! 42,24 22,40 0,44");
        c.Line(grin, Lilac.Ink, 3.4);
        // What follows is cut to the grin, so the lines between the teeth may run past its edge.
        c.Solid(grin, Gloss(Snow).Flat(3) with { Casts = 0, Shine = 0 }).Inside(() =>
        {
            // The lines fan out downward: the top spreads over 72 and the foot over 82, so a share
            // of 0 runs from x = -36 to -41, and a share of 0.5 runs straight down.
            c.Line(All(Steps(9).Select(share => Segment(((share - 0.5) * 72, 6), ((share - 0.5) * 82, 46)))), Lilac.Ink.Alpha(0.6), 1.1);
            c.Line(Curve("-48,4 -36,20 -18,29 0,32 18,29 36,20 48,4"), Lilac.Ink.Alpha(0.8), 1.3);
        });
    }

    // It sits on y = 0 and is 200 high.
    private static void WholeCat(Canvas c)
    {
        // Six bowed stripes, each 12 lower in the middle than at its ends, spread over a height of
        // 150. Tail and body are marked with the same set, so their stripes keep one level.
        var bands = All(Steps(6).Select(share => Taper(Curve([(-90, share * 150 - 96), (0, share * 150 - 84), (90, share * 150 - 96)]),
            9)));
        // The tail is drawn before the body, which hides its root near the pivot at (30, -10).
        c.Alive(Sway(9, 3), (30, -10), () =>
            c.Solid(Taper("30,-12 62,-6 76,-40 62,-76 76,-100", 18, 22, 24, 20, 8), Matte(Lilac)).Mark(bands, Violet.Shifted(-0.34), 0.8));
        // The pale belly is marked after the bands and so covers them.
        c.Solid(Mirrored("0,-110 30,-96 48,-40 42,-6 0,0"), Matte(Lilac)).Mark(bands, Violet.Shifted(-0.34), 0.8)
            .Mark(Ellipse(0, -56, 20, 40), Rosy, 4);
        c.Both(() => c.Solid(Taper("20,-62 17,-30 17,-8", 20, 16, 20), Matte(Lilac)).Mark(Circle(17, -2, 13), Rosy, 2));
        c.At(0, -122, () => CatHead(c), 0.95, 6);
    }

    // A lady looks out of the glass. She leans out of it, winks, and hearts fly.
    private static void Mirror(Canvas c)
    {
        var glass = Ellipse(0, -14, 48, 56);
        // The scrolls come before the frame's ring, which covers their inner ends.
        c.Both(() =>
        {
            c.Solid(Taper("40,32 62,14 58,-12 68,-22 72,-12 66,-8", 12, 11, 8, 6, 3), Metal(Gold));
            c.Solid(Taper("54,-24 56,-52 38,-68 26,-78 16,-72", 7, 11, 10, 7, 4), Metal(Gold));
        });
        c.Field(glass, Violet, Patterns.Rings);
        c.Ring(glass.Grow(3), Metal(Gold), 8);
        c.Beads(glass.Grow(3), 1.7, Snow, 5);
        c.Acts((0, -74), [Grows(0.3).Beating(3, 0.5)], () => c.Solid(Heart(0, -74, 11), Glass(Ruby)));
        // The cut to the glass is inside the acts and grows with the lady. That is how she comes
        // out over the frame; with the cut outside, the glass would still hold her in.
        c.Acts((0, 46), [Grows(0.34), Turns(6).Wound(0.8)], () => c.Inside(glass, () => c.At(0, -20, () => Lady(c), 0.4, -4)));
        // The gleam lies on top of her and goes while she leans out, since she is then in front of
        // the glass.
        c.Vanishes(default, [], () => c.Inside(glass, () =>
            c.Fill(Polygon("-50,-30 -14,-76 -4,-76 -50,-16") + Polygon("22,50 54,6 54,14 28,50"), "#FFFFFF38")));
        c.Flash("hearts", (0, 0), "0:0 0.28:0 0.36:1 0.8:1 1.05:0", "0:0.2 0.28:0.2 0.6:1 1.1:1.3", () =>
        {
            // Only sizes above 9 are ruby, so three hearts are red and the four smaller ones, the
            // 9 among them, are rosy.
            foreach (var (x, y, size) in new[] { (-70.0, -44.0, 9.0), (-46, -78, 12), (8, -86, 8), (52, -74, 13), (78, -36, 10),
                (-84, 0, 7), (84, 6, 7) })
                c.Solid(Heart(x, y, size), Gloss(size > 9 ? Ruby : Rosy));
        });
    }

    /// <summary>
    /// The order sets the depth: the long hair lies behind neck and head, the dress covers the foot
    /// of the neck, and the front locks and the band come last, over the face's edge.
    /// </summary>
    private static void Lady(Canvas c)
    {
        var face = new Face(Face.Porcelain, Sky, "#E8486E", "#9A6428") { EyeHeight = 1.1, EyeShadow = "#B07AD8" };
        c.Both(() => c.Lock("10,-104 74,-74 92,0 88,60 110,120 92,170", "0,-70 40,-40 40,20 30,70 44,120 60,170", Flaxen, 0.25, 0.65));
        c.Neck(face);
        c.Head(face);
        c.Eye(face, -1, Gaze.Open);
        // The open eye and the winking one share a place and a pivot, and one goes as the other
        // comes. The other eye stays open. The mouth below changes from closed to smiling in the
        // same way.
        c.Vanishes((31, 0), [], () => c.Eye(face, 1, Gaze.Open));
        c.Appears((31, 0), [], () => c.Eye(face, 1, Gaze.Wink));
        c.Acts((0, -26), [Rises(7)], () => c.Brows(face));
        c.Vanishes((0, 53), [], () => c.Mouth(face, Lips.Closed));
        c.Appears((0, 53), [Unfolds(0.7)], () => c.Mouth(face, Lips.Smile));
        c.Solid(Mirrored("0,128! 30,104! 96,124 110,190! 0,190"), Satin(Sky));
        c.Both(() => c.Solid(Smooth("0,126! 28,98! 50,112 30,138"), Cloth(Snow)));
        c.Lock("14,-104 -44,-92 -74,-40 -72,30", "16,-72 -18,-52 -52,-22 -72,30", Flaxen, 0.4);
        c.Lock("10,-104 56,-86 74,-36 70,30", "12,-72 38,-52 58,-16 70,30", Flaxen, 0.4);
        c.Solid(Taper("-68,-58 -40,-92 10,-103 52,-86 70,-54", 6, 13, 6), Satin(Navy));
        // The bow is drawn round its own origin, so it can be turned by 36 and set on the band in
        // one step; its knot hides where the loops meet.
        c.At(48, -88, () =>
        {
            c.Both(() => c.Solid(Smooth("0,0! 30,-20 38,0 30,18"), Satin(Navy)));
            c.Solid(Circle(0, 0, 8), Satin(Navy));
        }, turn: 36);
    }
}

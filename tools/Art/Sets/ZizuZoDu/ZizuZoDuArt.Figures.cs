/*
 * Draws the falcon, the cat, the scarab and the book, each about the origin and with its own
 * reaction. Drawing order does the layering: wings and lower parts come first, and later shapes
 * cover their roots. Parts that move together are nested in one Acts call, and smaller movements
 * inside it add to the larger one. Cat holds Mouse, while WildBook puts a tab on Book, which is
 * put together from Cover and Written.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The beasts and the book.</content>
public sealed partial class ZizuZoDuArt
{
    // It screams and spreads its jewelled wings.
    private static void Falcon(Canvas c)
    {
        Ramp slate = new("#C8A27C", "#7A4E34", "#46281C", "#1C0C0A");
        // The wings come first so that the body hides the place where they unfold.
        c.Both(() => c.Appears((12, 20), [Unfolds(0.3) with { By = 1 }, Swings(70).Beating(2, 0.2)], () =>
            InlaidWing(c, Curve("8,16 36,-8 50,-46"), 14, -56, 40, 11)));
        c.Inside(Smooth("-33,22! 44,22! 66,80! -58,80! -46,46"), () => Collar(c, (0, 12), 66));
        // This back part of the headcloth stays still while the head moves. The front part is
        // drawn with the head, and both are marked by the same Stripes.
        c.Solid(Smooth("20,2! 46,-4 54,30 56,76! 24,76! 22,30"), Gloss(Lapis).Flat(9)).Mark(Stripes, Gold);
        c.Acts((14, 38), [Turns(22).Wound(0.6), Rises(3)], () =>
        {
            c.Alive(Pulse(0.07, 1.2), (12, -52), () => c.Acts((12, -46), [Grows(0.24)], () =>
            {
                c.Solid(Circle(12, -52, 23), Metal(Gold).Flat(3));
                c.Solid(Circle(12, -52, 18.6), Glass(Carnelian));
            }));
            // The lower beak and the tongue turn about the hinge at (-27, -5). They are drawn
            // before the face and upper beak, which cover the hinge when the beak opens.
            c.Acts((-27, -5), [Turns(-54).AtOnce().Beating(3, 0.1)], () =>
            {
                c.Solid(Smooth("-20,-9! -55,-5! -52,4 -38,8 -20,9"), Gloss(Iron));
                c.Solid(Taper("-24,-5 -36,-4 -48,-3", 10, 8, 2), Gloss(Pink).Edged(0.4));
            });
            c.Fur(new((-30, -16), 8, 3.4, "0,-40 30,-30  20,0 32,30  -24,14 -24,40"), () =>
                c.Solid(Smooth("-38,-26 -22,-42 6,-46 30,-34 38,-6 34,10! 14,28! -31,28! -30,10 -38,-6"), Matte(slate))
                    .Mark(Smooth("-44,-8 -20,-12 6,-10 16,10 10,40 14,74 -50,74"), Ivory, 1.5));
            c.Fur(new((-30, -16), 10, 4.6, "-20,14 -18,40  10,10 16,40") { Feathered = true }, () =>
                c.Solid(Smooth("-31,14! 0,14 18,12! 14,28 -6,33 -28,28"), Matte(Ivory)));
            c.Solid(Smooth("12,-38! 32,-34 46,-6 52,18! 36,24 22,18! 20,-6"), Gloss(Lapis).Flat(9)).Mark(Stripes, Gold);
            c.Fill(Taper("-17,-14 -14,0 -17,19", 13, 11, 0), slate.At(0.1));
            c.Fill(Taper("-10,-12 0,0 11,2 14,-5", 4, 4, 0), slate.At(0.1));
            c.Solid(Smooth("-36,-27! -52,-23 -62,-10 -59,9! -53,-3! -44,-5 -25,-4! -33,-13"), Gloss(Iron.Shifted(0.08)))
                .Mark(Smooth("-34,-32 -47,-26 -43,-12 -42,0 -20,2"), Gold);
            c.Fill(Ellipse(-41, -19, 2.2, 1.6), Gold.Ink);
            c.Fill(Circle(-15, -20, 11.4), Gold.Mid);
            c.At(-15, -20, () => c.Eye(0, 0, 8, Fire, frown: 0.5, lid: slate));
            c.Fill(Taper("-32,-21 -18,-29 0,-31 10,-27", 0, 6, 4, 0), slate.Ink);
        });
    }

    // The gold in a falcon's headcloth.
    private static Shape Stripes { get; } =
        All(Steps(9).Select(share => Box(36, -26 + share * 96, 70, 4).Turn(-10, (36, -26 + share * 96))));

    // It ducks, and comes up with a mouse.
    private static void Cat(Canvas c)
    {
        var stone = Gloss(Onyx) with { Shine = 0.4, Rim = 0.7 };
        c.Solid(Mirrored("0,0 22,4 25,30 44,54 52,80! 0,80"), stone);
        c.Inside(Mirrored("0,20 26,20! 27,30 46,54 54,80! 0,80"), () => Collar(c, (0, 12), 54));
        // Head, ears, mouse and whiskers rise as one; the body and collar drawn above stay where
        // they are.
        c.Acts((0, 40), [Rises(9).Wound(2.8), Grows(0.08), Turns(-5).Beating(3, 1.6)], () =>
        {
            c.Both(() => c.Alive(Sway(6, 1.2), (24, -32), () =>
            {
                c.Solid(Smooth("8,-38! 22,-60 39,-77! 44,-50 38,-20!"), stone);
                c.Solid(Smooth("17,-39! 26,-54 36,-66! 38,-48 35,-30!"), Metal(Gold).Sunk().Edged(0));
            }));
            c.Ring(Circle(44, -21, 8), Metal(Gold), 3.2);
            c.Solid(Mirrored("0,-45 22,-41 37,-24 39,-6 28,13 12,26 0,29"), stone, Curves("-7,-18 -7,-4 -10,8 | 7,-18 7,-4 10,8"))
                .Light(Ellipse(24, 2, 8, 4).Both(), 0.25, 3);
            c.Solid(Ellipse(0, 22, 8, 6), stone.Edged(0) with { Shine = 0 });
            // It comes after the face and before the muzzle, so the muzzle covers the end of the
            // tail and the mouse hangs from the mouth.
            c.Appears((0, 16), [Unfolds(0.6) with { By = 0.8 }, Swings(-50).Beating(4, 0.4)], () => Mouse(c));
            c.Solid(Ellipse(8, 14, 10, 8).Both(), Matte(Onyx.Shifted(0.1)).Edged(0));
            c.Both(() =>
            {
                c.Fill(Taper("7,-6 12,-18 25,-22 37,-22", 1, 3.4, 3, 0), Gold.Mid);
                c.Fill(Taper("7,-6 18,-3 28,-11 33,-21", 1, 2.4, 2, 0), Gold.At(0.5));
                // The pivot is the eye's own centre, so the eye grows in place; move both
                // together.
                c.Acts((18.5, -12), [Grows(0.24)], () => c.Eye(18.5, -12, 7.6, Jade, frown: 0.7, slit: true, lid: Onyx));
                c.Fill(Taper("0,12 1,18 8,21 15,18", 1.6, 1.8, 0), Onyx.Ink);
                foreach (var whisker in new[] { "12,12 28,10 47,14", "12,15 28,17 44,24" }) c.Fill(Taper(whisker, 1.3, 1, 0), Gold.Tint);
            });
            c.Solid(Mirrored("0,5 6,5 6,8 0,13!"), Metal(RoseGold).Edged(0.6));
            c.Gem(Polygon("0,-41 6,-32 0,-22 -6,-32"), Teal, Metal(Gold));
        });
    }

    // It hangs by its tail, whose end is at (0, 16).
    private static void Mouse(Canvas c) => c.At(0, 16, () =>
    {
        // The mouse is drawn head down, from the tail near 0 to the nose at 54. With the scale of
        // 0.8 and the shift of 16 the nose comes to about 59.
        c.Solid(Taper("0,-3 3,5 -2,12", 4, 4.6, 6), Gloss(Pink).Edged(0.8));
        c.Both(() => c.Solid(Taper("8,20 17,16 21,10", 6, 5, 4), Gloss(Pink).Edged(0.8)));
        c.Solid(Mirrored("0,9 11,13 14,24 10,35 0,40"), Matte(Snow));
        c.Both(() => c.Solid(Circle(13, 35, 8), Matte(Snow)).Mark(Circle(13, 35, 5), Pink));
        c.Solid(Mirrored("0,31 11,34 10,44 0,55"), Matte(Snow));
        c.Both(() => c.Fill(Circle(5, 42, 2.4), Onyx.Ink));
        c.Bead((0, 54), 3, Pink);
    }, 0.8);

    // It throws the sun into the air and catches it again.
    private static void Scarab(Canvas c)
    {
        var shell = Gloss(Teal) with { Sheen = _ => Slant("#D8FF8A70", "#22CFC800 0.45", "#2450D090") };
        c.Both(() => c.Alive(Sway(7, 1.2), (16, 8), () => c.Acts((16, 8), [Turns(-9).Wound(2).Beating(4, 1.6)], () =>
            InlaidWing(c, Curve("16,8 34,-6 43,-26 41,-48"), 58, -42, 30, 9))));
        // The disc first gives way by 6, is furthest out at 0.5, where it is also largest at 1.4,
        // swings past its place at 0.84 when caught, and rests at 1.04. Both tracks share these
        // times, so they have to be changed together.
        c.Plays((0, -48),
        [
            ("y", "0:0 0.14:-6 0.3:22 0.5:40 0.7:22 0.84:-5 0.94:2 1.04:0"),
            ("scale", "0:1 0.14:0.94 0.32:1.2 0.5:1.4 0.7:1.2 0.84:0.94 1.04:1"),
        ], () =>
        {
            // The rays come before the disc, so they show around its rim.
            c.Appears((0, -48), [Unfolds(0.4), Turns(90).AtOnce()], () => c.Solid(Star(0, -48, 33, 19, 14), Metal(Gold).Cut()));
            c.Solid(Circle(0, -48, 19), Metal(Gold).Flat(3));
            c.Solid(Circle(0, -48, 14.6), Glass(Carnelian));
        });
        c.Acts((0, 30), [Rises(6).Wound(1.4)], () =>
        {
            c.Both(() =>
            {
                c.Acts((18, -8), [Turns(20).Beating(2, 0.4)], () => c.Solid(Taper("14,-6 27,-18! 25,-32 17,-40", 6, 5, 3), Metal(Gold)));
                c.Solid(Taper("18,34 35,42! 31,55 19,61", 7, 5, 3), Metal(Gold));
            });
            c.Solid(Ellipse(0, -18, 13, 10) + Star(0, -21, 12, 8, 9), Metal(Gold));
            // The golden back with its red bands lies under the wing cases and comes into view
            // when they turn aside. Their inner edges stand 1.2 from the middle, so a thin golden
            // seam shows even when they are closed.
            c.Solid(Mirrored("0,6 24,8! 27,26 18,48 0,57").Grow(2.4), Metal(Gold).Flat(2))
                .Mark(All(Steps(4).Select(share => Box(0, 20 + share * 28, 50, 3.4))), Carnelian);
            c.Both(() => c.Acts((5, 10), [Turns(-24).AtOnce().Beating(4, 0.3)], () =>
                c.Solid(Smooth("1.2,13! 23,10! 26,26 17,47 1.2,55!"), shell.Edged(0.5))
                    .Engrave(Curves("9,17 10,32 7,48 | 17,16 18,30 14,43"), 0.9)));
            // The same outline grown by 2 and drawn first leaves a golden rim around the shell.
            c.Solid(Mirrored("0,-14 16,-12 24,-2 23,7! 0,11").Grow(2), Metal(Gold).Flat(2));
            c.Solid(Mirrored("0,-14 16,-12 24,-2 23,7! 0,11"), shell.Edged(0.5));
            c.Both(() => c.Bead((9, -21), 2.6, Ruby));
        });
    }

    // The cover of the book, 88 x 104.
    private static void Cover(Canvas c)
    {
        var cover = Box(0, 0, 88, 104, 5);
        c.Solid(cover, Gloss(Carnelian.Shifted(-0.16)).Flat(4) with { Shine = 0.2 });
        // The strip along the spine ends at -33.5, which is why the frame and the eye are centred
        // on 5 and not on 0.
        c.Solid(Box(-39, 0, 11, 104, 4), Gloss(Lapis)).Mark(All(Steps(4).Select(share => Box(-39, share * 78 - 39, 14, 5))), Gold);
        c.Ring(Box(5, 0, 64, 88, 3), Metal(Gold), 4.4);
        Inlay(c, Box(5, 0, 64, 88, 3), 2.2);
        c.Corners(Box(5, 0, 76, 102), 0, () => c.Solid(Polygon("-2,-2 19,-2 -2,19").Rounded(1.5), Metal(Gold).Flat(2.4)));
        c.At(5, 0, () => SunEye(c), 1.3);
    }

    // It is wild too, and says so on a tab.
    private void WildBook(Canvas c)
    {
        Book(c);
        c.Apart(() => c.At(0, -63, () =>
        {
            c.Solid(Box(0, 0, 76, 23, 10), Gloss(Violet.Shifted(-0.2)).Flat(3));
            c.Ring(Box(0, 0, 76, 23, 10), Style.Trim, 2.6);
            c.Word(Style.Typeface.Write("WILD", 14, 0.4), Gold, Violet.Ink);
        }));
    }

    // It opens by itself, its leaves turn, signs fly out, and the eye of the sun rises.
    private static void Book(Canvas c)
    {
        // The cover is 88 wide and centred on (0, -12), so this is its left edge; the leaves have
        // to turn about it or they would come loose from the book.
        Point spine = (-44, -12);
        // The open cover lies on the other side of the spine, so the book reaches from -132 to 44
        // instead of -44 to 44. The slide and the change of width make up for that.
        c.Acts((0, 20), [Slides(33), Widens(-0.14), Rises(2)], () =>
        {
            c.Solid(Box(5, -5, 92, 108, 5), Matte(Carnelian.Shifted(-0.3)).Flat(2));
            c.Solid(Box(3, -8, 90, 102, 2), Matte(Papyrus).Flat(2)).Engrave(Curves("44,-55 44,41 | -38,41 44,41"), 0.7);
            // A width of -1 mirrors the drawing about the spine, onto the left side. This is the
            // inside of the cover with its page: it opens from 0.2 to 0.32 as the front cover
            // narrows to nothing, and closes from 0.8 to 0.91.
            Turned("0:0 0.2:0 0.32:-1 0.8:-1 0.91:0", "0:0 0.22:1 0.91:0", () =>
            {
                c.Solid(Box(2, -12, 92, 106, 5), Matte(Carnelian.Shifted(-0.3)).Flat(2));
                Written(c);
            });
            // One leaf plays three. It turns from 1 to -1 in 0.14 or less, then jumps back to 1
            // within 0.01; the jump goes unseen because the left page below looks the same. It
            // ends at 1 and serves as the right page until the cover is shut.
            Turned("0:1 0.3:1 0.44:-1 0.45:1 0.58:-1 0.59:1 0.72:-1 0.73:1", "0:0 0.2:1 1.02:0", () => Written(c));
            // The cover is hidden from 0.24 to 0.91, while its inside is seen on the left, and
            // goes slightly past its full width as it falls shut.
            Turned("0:1 0.14:1.04 0.24:0 0.91:0 1.02:1.03 1.1:1", "0:1 0.24:0 0.91:1", () => c.At(0, -12, () =>
            {
                Cover(c);
                c.Solid(Box(44, 0, 13, 15, 3), Metal(Gold).Flat(2));
                c.Bead((44, 0), 3.2, Teal);
            }));
        });
        (Action<Canvas> Draw, Point To)[] signs = [(Ankh, (-84, -58)), (Lotus, (88, -48)), (Plume, (-70, 26)), (Cobra, (80, 22))];
        // The four signs start at 0.3, 0.36, 0.42 and 0.48, once the cover is out of the way. They
        // are drawn at the origin, and Flies carries them from the book's middle to their places.
        foreach (var (index, sign) in signs.Index())
            c.Flies((0, -12), sign.To, 0.3 + 0.06 * index, 0.5, () => c.At(0, 0, () => sign.Draw(c), 0.9), arch: 16, turn: 40);
        // Drawn last, so that the eye and its halo lie over the pages and the signs.
        c.Appears((0, -6), [Unfolds(0.1), Turns(24).AtOnce()], () =>
        {
            c.Halo(0, -6, 60, Colour.White);
            c.At(0, -6, () => SunEye(c), 1.5);
        });

        // A leaf that turns about the spine.
        void Turned(string width, string show, Action draw) => c.Plays(spine, [("scaleX", width), ("show", show)], draw);
    }

    private static void Written(Canvas c)
    {
        // The text area leaves a margin of 8 on each side of the 86 by 98 page.
        var text = Box(0, -11, 70, 82);
        c.Solid(Box(0, -11, 86, 98, 2), Matte(Papyrus).Flat(1.4));
        // The filter drops grid points outside the text area, so no sign is placed in the margin.
        c.Line(Script(c, Rows(text, 18, 20).Where(text.Contains), 0.9), Papyrus.Ink.Alpha(0.7), 1.6);
    }
}

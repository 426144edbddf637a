/*
 * Draws the objects of the story, from the hat, teapot and watch to the cards, rose, mushroom and
 * book, each round its own origin so that callers can place and scale it. Larger things are put
 * together from smaller ones: the hat holds the dormouse, a card and a rose, and the teapot fills
 * a teacup. Order of drawing does much of the work, since whatever must come out of or hide behind
 * something is drawn before it. Movements wrap the drawing calls, and the point given with them is
 * the hinge or foot about which the part moves.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>What lies about in the garden.</content>
public sealed partial class WonderlandStoryArt
{
    /// <summary>
    /// An upside-down heart joined to a triangular stalk. Both are shaped at the origin and moved
    /// last, so turning and scaling do not shift them. At radius 17 the stalk ends 18.7 below y.
    /// </summary>
    private static Shape Spade(double x, double y, double radius) =>
        Heart(0, 0, radius).Turn(180).Move(x, y - radius * 0.1) + Polygon("0,0 0.4,1.1 -0.4,1.1").Scale(radius).Move(x, y);

    // Its crown springs open, and the dormouse looks out.
    private static void Hat(Canvas c) => c.At(0, 2, () => c.Acts((0, 54), [Stretches(-0.14).Wound(-0.7), Widens(0.05)], () =>
    {
        var felt = Velvet(new Ramp("#A8FFE0", "#1EB896", "#0A6660", "#032830"));
        c.Alive(Sway(8, 0.6), (-28, 16), () => c.Feather((-28, 18), (-58, -66), 26, Violet, Pink, -8));
        c.Solid(Smooth("-70,22 -50,20 0,22 50,18 70,16 60,44 0,58 -56,48"), felt with { Depth = 0.6 })
            .Shade(Ellipse(4, 34, 44, 14), 0.6, 4);
        // The dark opening comes first, then the dormouse, then the front of the crown, so he
        // rises out of the hat and his lower part stays hidden.
        c.Fill(Ellipse(0, -58, 49, 11.5), Down(Teal.Ink, Teal.Deep));
        c.Appears((0, -8), [Rises(54).AtOnce().Beating(2, 0.08), Turns(6).Beating(2, 2)], () => c.At(0, -8, () => Dormouse(c), 1.14));
        c.Solid(Mirrored("0,-46 26,-48.6 50,-58! 38,-16 33,32! 0,42"), felt, Curves("-24,-44 -18,-14 | 26,-42 22,-20"))
            .Inside(() => c.Patterned(Box(0, -20, 110, 100), Patterns.Curls, Teal.Tint.Alpha(0.18), 0.6));
        // The hinge at x 49 is the right end of the lid, which at rest just covers the opening of
        // radius 49 by 11.5.
        c.Acts((49, -58), [Turns(112).Wound(0).Beating(2, 0.06), Widens(-0.42)], () =>
            c.Solid(Ellipse(0, -58, 50, 12), Velvet(Teal.Shifted(-0.08)).Flat(3)));
        c.At(20, -10, () => PlayingCard(c, Crimson, Heart(0, 0, 17)), 0.46, 14);
        c.Solid(Mirrored("0,15 36,5! 35,32! 0,42"), Satin(Ruby), Curves("-34,16 0,26 34,16 | -34,24 0,34 34,24"));
        c.Foliage((-24, 24), (-54, 34), 14, Ivy);
        c.At(-24, 22, () => Rose(c, Gold, leaves: false), 0.72);
        c.Line(Curve("-68,28 -54,46 0,56 58,42 68,22"), Gold.Mid, 2);
    }), 0.98, -7);

    private static void Dormouse(Canvas c)
    {
        Ramp coat = new("#FFE2B4", "#DC964C", "#8E4C22", "#34160A");
        // Ears go before the head, which covers their roots.
        c.Both(() => c.Solid(Circle(21, -20, 13), Matte(coat)).Mark(Circle(21, -19, 8.4), Rosy, 1.4));
        c.Solid(Mirrored("0,-25 18,-21 28,0 21,18 0,26"), Matte(coat)).Mark(Ellipse(0, 14, 17, 12), Ivory, 3);
        c.Solid(Mirrored("0,9 8,9 6,18 0,20"), Matte(Crimson.Shifted(-0.3)).Sunk());
        c.Fill(Box(0, 11.6, 6, 6, 1), Colour.White);
        c.Both(() =>
        {
            c.Eye(11, -4, 6.4, Walnut.Shifted(-0.2), frown: 0);
            c.Line(Curves("10,7 20,4 28,5 | 10,9 20,10 27,13"), Colour.White, 1);
        });
        c.Solid(Ellipse(0, 4.4, 4.6, 3.4), Gloss(Rosy));
    }

    // It rises, tilts and pours a cup, and its lid rattles.
    private static void Teapot(Canvas c) => c.At(0, 4, () =>
    {
        c.Appears((-64, 62), [Unfolds(0.2)], () => c.At(-62, 56, () => Teacup(c), 0.62, 6));
        // The stream starts a little after the cup, and is drawn over it and under the pot, so its
        // upper end is hidden by whatever part of the spout passes there.
        c.Appears((-62, 2), [Opens().After(0.08)], () =>
        {
            c.Solid(Taper("-60,2 -65,14 -64,48", 7, 6, 5), Gloss(Orange.Shifted(-0.16)) with { Shine = 1 });
            c.Soft(Ellipse(-64, 47, 9, 3), "#FFFFFFB0", 1.4);
        });
        // Turning by -30 about (0, 14) alone would take the spout's tip from (-66, -28) to about
        // (-78, 11). The slide of 20 and rise of 16 bring it to about (-58, -5), just above the
        // start of the stream at (-60, 2). Change these three together with the stream.
        c.Acts((0, 14), [Turns(-30).Wound(0.5).Beating(2, 0.06), Slides(20), Rises(16)], () => Pot(c));
    }, 0.98, -6);

    private static void Pot(Canvas c)
    {
        var glaze = Gloss(Rosy) with { Shine = 1 };
        // This wisp stands at the spout while the pot rests, and gives way when it pours.
        c.Vanishes((-60, -40), [], () => c.Alive(Bob(4, 0.6), (-60, -40), () =>
            c.Soft(Taper("-62,-32 -68,-44 -56,-54 -60,-68 -50,-74", 2, 8, 9, 5, 0), "#FFFFFFC8", 1.4)));
        // Handle and spout are drawn before the belly, which hides the ends where they join it.
        c.Solid(Taper("34,-14 54,-28 68,-10 58,18 36,32", 10, 9, 9, 8, 9), Metal(Gold));
        c.Solid(Taper("-32,26 -52,14 -54,-12 -66,-28", 26, 17, 11, 10), glaze);
        c.Solid(Ellipse(-66, -28, 7, 3.4).Turn(-30, (-66, -28)), Metal(Gold));
        c.Solid(Mirrored("0,42 20,42! 30,56! 0,59"), Metal(Gold));
        c.Solid(Mirrored("0,-30 24,-28! 44,-6 46,20 26,46 0,50"), glaze)
            .Mark(Ellipse(0, 12, 23, 22), China)
            .Light(Taper("-26,-10 -35,2 -36,18", 0, 7, 0), 0.9, 1)
            .Inside(() => c.Beads(Curve("-42,-14 -20,-17 0,-16 20,-17 42,-14"), 2, Snow, 2));
        c.Ring(Ellipse(0, 12, 23, 22), Metal(Gold), 2.8);
        c.At(0, 12, () => Rose(c, Ruby), 0.62);
        c.Appears((0, -30), [Unfolds(0.2).Beating(3, 0.2)], () => c.Both(() =>
            c.Soft(Taper("14,-30 34,-40 30,-54 46,-62", 4, 12, 12, 0), "#FFFFFFD0", 2)));
        c.Solid(Ellipse(0, -29, 28, 6), Metal(Gold));
        // The lid is drawn last and moves about the middle of the rim, so the steam above seems to
        // come from under it.
        c.Acts((0, -30), [Rises(11).AtOnce().Beating(4, 0.5), Turns(9).Beating(4, 1.4)], () => c.Apart(() =>
        {
            c.Solid(Mirrored("0,-54 12,-49 25,-32! 0,-28"), glaze);
            c.Solid(Heart(0, -62, 11), Metal(Gold));
        }));
    }

    // Its dial opens like a door. Behind it is the hole down which everything falls, and the hare looks out.
    private static void Clockwork(Canvas c)
    {
        // The stem and case stay put while the dial swings, which is why they are drawn apart here
        // and not through Watch.
        c.Acts((0, 40), [Turns(-5).AtOnce().Beating(5, 1)], () =>
        {
            Stem(c);
            c.Solid(Circle(0, 0, 54), Metal(Gold).Flat(9));
            // The hole is shown from 0.12, when the dial has barely begun to narrow, until 1.05,
            // just after the dial has closed again at 1.04. Shorter times would uncover the bare
            // gold case.
            c.Plays(default, [("show", "0:0 0.12:1 1.05:0"), ("turn", "0:0 1.2:300")], () =>
            {
                c.Fill(Circle(0, 0, 45), Radial(default, 45, Colour.White, Teal.Tint.At(0.2), Violet.Deep.At(0.8), Violet.Ink));
                c.Inside(Circle(0, 0, 45), () => c.Fill(Swirl(90), Radial(default, 45, Colour.White, Pink.Mid.At(0.5), Violet.Mid)));
            });
            // The hinge is near the left edge, at x -50. Narrowing to about a tenth of the width
            // looks like a door standing open.
            c.Plays((-50, 0), [("scaleX", "0:1 0.12:1.03 0.28:0.1 0.36:0.16 0.86:0.14 1.04:1"),
                ("turn", "0:0 0.28:4 0.86:4 1.04:0")], () => Dial(c, ticks: true));
        });
        c.Appears((0, 40), [Unfolds(0.1).Beating(2, 0.05)], () => c.At(0, 4, () => HareHead(c), 0.62));
    }

    // A pocket watch of radius 54.
    private static void Watch(Canvas c, bool ticks = true)
    {
        Stem(c);
        Dial(c, ticks);
    }

    private static void Stem(Canvas c)
    {
        c.Ring(Ellipse(0, -66, 13, 9), Metal(Gold), 4.4);
        c.Solid(Box(0, -57, 15, 12, 3), Metal(Gold), Curves("-3,-63 -3,-52 | 3,-63 3,-52"));
    }

    /// <summary>
    /// The flag decides more than movement: without it the numerals become plain bars, the thin
    /// hand stands still at 52 degrees and the beads are left out.
    /// </summary>
    private static void Dial(Canvas c, bool ticks)
    {
        c.Solid(Circle(0, 0, 54), Metal(Gold).Flat(9));
        c.Fill(Circle(0, 0, 44), Gold.Ink);
        c.Fill(Circle(0, 0, 42.5), Radial((-8, -10), 56, "#FFFFFF", "#FFF6E0 0.6", "#CDB8E0"));
        c.Fill(Circle(0, 0, 21), Outward(Sky.Tint, Sky.Mid.At(0.7), Sky.Deep));
        c.Line(Circle(0, 0, 21), Gold.Deep, 1.6);
        string[] hours = ["XII", "I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX", "X", "XI"];
        Shape Mark(string hour) => ticks ? Typeface.Poster.Write(hour, 9).Fit(13, 10) : Box(0, 0, 4.4, 11);
        // Each mark is first moved up to the rim and then turned about the centre by 30 degrees
        // per hour, so III lands at the right and VI stands on its head at the bottom.
        c.Fill(All(hours.Select((hour, index) => Mark(hour).Move(0, -33).Turn(30 * index))), Navy.Ink);
        var hand = Mirrored("0,-38! 5,-24! 2,-20! 2.4,8! 0,9");
        // The hour hand is the same shape made wider and shorter, about 27 long against 38.
        c.Fill(hand.Scale(1.2, 0.72).Turn(-58), Navy.Ink);
        if (ticks) c.Alive(Spin(-360, 1.2), default, () => c.Fill(hand.Turn(52), Crimson.Mid));
        else c.Fill(hand.Turn(52), Crimson.Mid);
        c.Bead(default, 5, Gold);
        c.Fill(Taper(Arc(0, 0, 37, -170, -105), 0, 6, 0), "#FFFFFFA0");
        if (ticks) c.Beads(Circle(0, 0, 49), 2, Sky, 21);
    }

    // 64 x 90.
    private static void PlayingCard(Canvas c, Ramp ink, Shape suit)
    {
        c.Line(Box(0, 0, 64, 90, 7), China.Ink, 2.2);
        c.Fill(Box(0, 0, 64, 90, 7), Slant(China.Tint, China.Mid, China.At(0.4)));
        c.Line(Box(0, 0, 54, 80, 4), Gold.Deep, 1.2);
        // The suit must be centred on the origin, since it is shrunk there before it goes to the
        // corner at (-18, -30). A half turn then puts the other one upside down at (18, 30).
        var corner = suit.Scale(0.36).Move(-18, -30);
        c.Fill(All(suit, corner, corner.Turn(180)), Slant(ink.Mid, ink.Deep));
    }

    /// <summary>
    /// Others pick cards by position: 0 is the spade, 1 the diamond, 2 the heart. The heart is last
    /// so that it lies on top in the fan.
    /// </summary>
    private static readonly (double Turn, Ramp Ink, Shape Suit)[] Hand =
        [(-30, Coal, Spade(0, 0, 17)), (30, Crimson, Regular(0, 0, 20, 4).Scale(0.75, 1)), (0, Crimson, Heart(0, 0, 18))];

    // They are held at the origin.
    private static void Held(Canvas c, int card, double turn) =>
        c.At(0, 0, () => c.At(0, -62, () => PlayingCard(c, Hand[card].Ink, Hand[card].Suit)), 1.15, turn);

    /// <summary>
    /// Lowering the hand by 60 per unit of scale brings the cards back round the origin: the
    /// upright one is centred about 11 above it at scale 1.
    /// </summary>
    private static void Fan(Canvas c, double scale) => c.At(0, 60 * scale, () =>
    {
        foreach (var card in new[] { 0, 1, 2 }) Held(c, card, Hand[card].Turn);
    }, scale);

    // The cards fan out, the heart beats, and its crown jumps.
    private static void RoyalCards(Canvas c)
    {
        c.At(0, 35, () =>
        {
            // The outer cards take the suit of the opposite neighbour, so from left to right the
            // five read diamond, spade, heart, diamond, spade. Drawn first, they swing out from
            // behind the rest.
            foreach (var side in new[] { -1, 1 })
                c.Appears(default, [Swings(-40 * side)], () => c.At(0, 0, () => Held(c, side < 0 ? 1 : 0, 57 * side), 0.84));
            foreach (var card in new[] { 0, 1 })
                c.Acts(default, [Turns(Math.Sign(Hand[card].Turn) * -2).Wound(-10)], () => Held(c, card, Hand[card].Turn));
            c.Acts(default, [Rises(5).Wound(1)], () => Held(c, 2, 0));
        }, 0.92);
        c.Acts((0, 12), [Grows(0.16).Wound(1).Beating(2, 0.9)], () => c.Alive(Pulse(0.05, 0.6), (0, -8), () => c.Apart(() =>
        {
            c.Solid(Heart(0, -4, 37).Grow(3.4), Metal(Gold).Flat(3));
            c.Solid(Heart(0, -4, 37), Gloss(Crimson));
        })));
        c.Acts((0, -44), [Rises(15).Beating(2, 0.6), Turns(14).Beating(2, 1.4)], () =>
            c.At(0, -48, () => c.Crown(Metal(Gold), Ruby), 1.25));
    }

    private static void Key(Canvas c)
    {
        // Shaft and bits are joined into one shape, so the metal has no outline where they meet.
        c.Solid(Box(0, 14, 9, 66, 4) + Box(11, 40, 20, 8, 1) + Box(9, 27, 16, 7, 1), Metal(Gold));
        c.Solid(Ellipse(0, -4, 10, 4.4), Metal(Gold));
        c.Solid(Heart(0, -26, 24) - Heart(0, -27, 12), Metal(Gold));
    }

    // Radius 20: petals in three rings round a curled heart.
    private static void Rose(Canvas c, Ramp ramp, bool leaves = true)
    {
        if (leaves)
            foreach (var tip in Points("-30,16 28,20")) c.Foliage(default, tip, 15, Ivy);
        c.Fill(Circle(1, 2, 20), Colour.Night.Alpha(0.35));
        // Rings go from the outside in, each covering the roots of the last. A petal reaches 12 +
        // 9 = 21 from the middle, so the shading ends at 21 times the ring's reach, about 15 for
        // the second ring.
        foreach (var (count, reach, turn) in new[] { (6, 1.0, 0), (5, 0.72, 30), (3, 0.46, 10) })
        {
            var petals = All(Enumerable.Range(0, count).Select(petal => Ellipse(0, -12, 11, 9).Turn(turn + 360.0 * petal / count)));
            c.Fill(petals.Scale(reach), Radial(default, 21 * reach, ramp.At(0.16).At(0.4), ramp.Mid.At(0.8), ramp.At(0.8)));
            var edges = Enumerable.Range(0, count).Select(petal => Arc(0, -12, 10, -175, 20).Turn(turn + 360.0 * petal / count));
            c.Line(All(edges).Scale(reach * 0.97), ramp.Ink.Mix(ramp.Deep, 0.5), 0.9);
        }
        c.Fill(Circle(0, 0, 4.6), ramp.Mid);
        c.Line(Spiral(0, 0, 4.6), ramp.At(0.12), 1);
    }

    // It stands on the origin and is 100 high.
    private static void Mushroom(Canvas c, Ramp cap)
    {
        c.Solid(Smooth("-11,-62 11,-62 10,-30 18,-4 0,2 -17,-4 -8,-30"), Matte(Ivory));
        // The gills fan out from one point to x -55 and 55, wider than the ellipse of 46, which
        // trims them.
        c.Solid(Ellipse(0, -54, 46, 10), Matte(Sand).Flat(2)).Inside(() =>
            c.Line(All(Steps(15).Select(share => Segment((0, -58), (share * 110 - 55, -42)))), Sand.Deep, 0.8));
        // A second piece of stalk covers the middle of the gills, so the stalk seems to run up
        // into the cap.
        c.Solid(Smooth("-9,-56 9,-56 15,-38! 0,-35 -14,-38!"), Matte(Ivory));
        c.Solid(Mirrored("0,-100 28,-92 48,-68 50,-56! 0,-58"), Gloss(cap))
            .Mark(All(Ellipse(-26, -74, 9, 7), Ellipse(2, -90, 8, 5), Ellipse(10, -70, 7, 6), Ellipse(34, -76, 6, 7)), Ivory);
    }

    private static void Teacup(Canvas c)
    {
        c.Solid(Ellipse(0, 22, 38, 8), Porcelain);
        c.Ring(Ellipse(30, -2, 10, 11), Metal(Gold), 4);
        c.Solid(Mirrored("0,-18 30,-18! 24,8 12,19! 0,21"), Porcelain).Mark(Heart(0, 3, 10), Ruby);
        c.Solid(Ellipse(0, -18, 30, 7), Metal(Gold).Flat(2));
        c.Fill(Ellipse(0, -17.4, 26, 4.6), Down(Walnut.Deep, Orange.Deep));
    }

    // The story is over: the book is shut, and thorns grow round it.
    private static void Book(Canvas c) => c.At(0, 0, () =>
    {
        c.Solid(Box(5, 4, 112, 142, 6), Matte(Ivory).Flat(3));
        c.Solid(Box(-1, -2, 114, 144, 7), Gloss(Iron.Shifted(-0.2)).Flat(5), Curve("-44,-72 -44,68"));
        c.Line(Box(6, -2, 84, 124, 4), Steel.Mid, 2);
        c.Word(Typeface.Poster.Write("THE", 22).Move(6, -36), Steel);
        c.Word(Typeface.Poster.Write("END", 29).Fit(76, 40).Move(6, -4), Steel);
        c.Solid(Spade(6, 35, 15), Metal(Steel));
        var thorn = Curve("-66,60 -40,66 -52,30 -60,-10 -48,-50 -62,-74");
        // The factor is -1 for even and 1 for odd places, so the spikes lean 70 degrees to either
        // side of the stem in turn, each 12 long.
        var spikes = thorn.Along(12).Select((on, index) => Sliver(on.At, on.At + Point.Polar(on.Angle + 70 * (index % 2 * 2 - 1), 12), 5));
        c.Line(thorn, Crimson.Ink, 7);
        c.Fill(All(spikes), Crimson.Mid);
        // The lighter line comes after the spikes, to cover their roots and leave the dark one as
        // an edge.
        c.Line(thorn, Crimson.Deep, 4);
    }, 1.04, -4);
}

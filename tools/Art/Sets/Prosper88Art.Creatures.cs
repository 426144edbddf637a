/*
 * Draws the animals of the set onto a canvas, back to front, so that later shapes cover the roots
 * of earlier ones. Dragon, Goldfish and Turtle are figures with motions of their own; Cat is put
 * together from CatHead and BeckoningPaw. Serpent and DragonHead serve Dragon and also the
 * cabinet's frame, and the head appears once more on the gate. Motions wrap the drawing calls and
 * take a pivot in the same coordinates as the shapes, so a shape that moves needs its pivot moved
 * with it. Nothing is returned: the canvas carries the result.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The creatures that bring luck.</content>
public sealed partial class Prosper88Art
{
    /// <summary>
    /// Runs from white to a dark red-brown. China builds the cat's coat on it, and CatHead takes
    /// its Ink for the lines of the eyes and mouth.
    /// </summary>
    private static readonly Ramp Fur = new("#FFFFFF", "#FFF4E4", "#E0A890", "#5A2020");

    // It rears, and spits gold.
    private static void Dragon(Canvas c)
    {
        // Max only ever raises the value: a canvas at 0.1 goes to 0.3, while one already set to
        // 0.7 keeps 0.7.
        c.Finest = Math.Max(c.Finest, 0.3);
        // The line starts at the neck and ends at the tail, and the widths follow the same order.
        // The head is drawn later, over the neck end.
        Serpent(c, Curve("20,-12 40,8 38,38 20,62 18,90"), [38, 40, 42, 44], 13);
        c.Solid(Taper("12,18 22,30 16,44 2,62 0,90", 10, 15, 18), Gloss(Ivory))
            .Engrave(Curves("12,30 30,32 | 8,38 27,44 | 2,46 21,54 | -4,55 16,63"));
        c.Acts((30, 12), [Turns(10).Wound(1.5).Beating(3, 0.3), Slides(8).Wound(0.6), Rises(3)], () => DragonHead(c));
        // The breath grows from (-34, 10), the same point its radial fill is centred on, so its
        // white heart stays at the mouth.
        c.Appears((-34, 10), [Grows(0.9).Beating(4, 0.16)], () =>
        {
            var breath = Smooth("-20,10! -34,4 -46,-6 -62,-8! -56,0 -66,6! -58,12 -64,24! -48,24 -34,16");
            c.Soft(breath, Fire.Mid.Alpha(0.7), 2.5);
            c.Fill(breath, Radial((-34, 10), 34, Colour.White, Gold.Tint.At(0.4), Gold.Mid.Alpha(0.2)));
        });
        // The seven coins are staggered by 0.07, from 0.28 for the first to 0.70 for the last, so
        // they leave one after another. The points alternate between high and low, which spreads
        // neighbours in time apart in space.
        foreach (var (index, to) in Points("-104,-22 -96,40 -112,10 -70,66 -100,-8 -88,56 -112,26").Index())
            c.Flies((-40, 12), to, 0.28 + 0.07 * index, 0.36, () => c.At(0, 0, () => Cash(c), 0.5), turn: 140);
    }

    /// <summary>A dragon's body along a line, with its crest on the left hand.</summary>
    private static void Serpent(Canvas c, Shape line, double[] widths, double crest)
    {
        var count = (int)(line.Length / (crest * 0.8));
        var spikes = line.Along(count).Select((on, index) =>
        {
            // Turning 90 degrees back from the line's direction gives its left side, so reversing
            // the points moves the crest to the other side. The width is read at the middle of
            // each spike's share, and 0.35 of it, less than the half width, keeps the root inside
            // the body.
            var root = on.At + Point.Polar(on.Angle - 90, Blend(widths, (index + 0.5) / count) * 0.35);
            // At 55 rather than 90 degrees the spike leans forward along the line. It starts half
            // a crest behind the root and ends one and a half beyond it: 6.5 and 19.5 for a crest
            // of 13.
            return Sliver(root - Point.Polar(on.Angle - 55, crest * 0.5), root + Point.Polar(on.Angle - 55, crest * 1.5), crest * 0.9);
        });
        var fins = All(spikes);
        // The outline goes down before the fill, so only its outer half shows. The body comes last
        // of all and hides the roots of the spikes.
        c.Line(fins, Teal.Ink, 1.8);
        c.Fill(fins, Down(Teal.At(0.7), Teal.At(0.4)));
        c.Solid(Taper(line, widths), Scales(Gold, crest * 0.7, 0));
    }

    /// <summary>In profile, looking left, about 130 across.</summary>
    private static void DragonHead(Canvas c)
    {
        Material skin = Gloss(Gold), hair = Satin(Teal), bone = Gloss(Ivory);
        // The far horn, with a shifted ramp to set it off from the near one. It must come before
        // the mane, which covers its root.
        c.Solid(Taper("-6,-34 2,-56 24,-76", 8, 6, 1), bone with { Ramp = Ivory.Shifted(-0.15) });
        foreach (var tip in Points("58,-46 68,-24 66,0 54,24"))
            c.Solid(Leaf((14, -10), tip, 20, -5), hair, Segment((14, -10), tip));
        c.Solid(Taper("6,-32 20,-54 48,-72", 10, 7, 1) + Taper("20,-54 34,-54 48,-56", 6, 4, 0), bone);
        // The wide throat appears only while the mouth opens; the narrower one drawn after it is
        // there at rest too. Its first Beating value, 3, matches the jaw's, so change the two
        // together.
        c.Appears((10, 6), [Opens(0.3).Beating(3, 0.06)], () =>
            c.Fill(Polygon("-50,-4 8,-8 14,16 0,30 -32,46"), Across(Lacquer.Deep, Lacquer.Ink)));
        c.Fill(Polygon("-46,-2 8,-6 12,16 -40,14"), Across(Lacquer.Ink, Lacquer.Deep));
        // The inner pair of At calls moves to the hinge at (10, 10), turns by 9 degrees and moves
        // back. The jaw thus rests slightly open, while its shapes keep the coordinates of the
        // whole head. Acts then swings it further about the same hinge.
        c.Acts((10, 10), [Turns(-32).AtOnce().Beating(3, 0.12)], () => c.At(10, 10, () => c.At(-10, -10, () =>
        {
            c.Solid(Taper("0,10 -22,15 -40,10 -55,14", 7, 8, 5, 0), Gloss(Ruby));
            c.Solid(Union(Points("-36,52 -20,54 -4,48").Select(tip => Leaf((tip.X - 4, 26), tip, 13, 3))), hair);
            // The lower teeth come before the skin of the jaw, which hides their roots. The upper
            // row works the same way with the skull below.
            Teeth("M-44 24L-43 11L-37 24ZM-33 24L-31 17L-27 22ZM-24 21L-22 14L-18 19Z");
            c.Solid(Smooth("12,4 -6,14 -30,22 -47,21! -44,31 -26,35 4,30 20,16"), skin).Engrave(Curve("-40,27 -24,28 -4,21"));
        }), turn: 9));
        Teeth("M-54-2L-48 13L-44 0ZM-40 0L-37 7L-33 0ZM-31 0L-28 7L-24 0ZM-21 0L-15 13L-12 0Z");
        c.Solid(Smooth("10,-12 34,-14! 27,-5 38,2! 27,7 32,19! 19,16 16,28! 6,14"), Gloss(Fire.Shifted(-0.2)));
        c.Solid(Smooth("24,-22 12,-38 -8,-38 -20,-26 -36,-21 -48,-26 -59,-22 -61,-10 -54,1 -34,2 -14,1 2,8! 16,11 25,-4"), skin,
                Curves("-40,-18 -38,-10 | -32,-20 -30,-12 | -24,-22 -22,-14"))
            .Engrave(Curves("-57,-6 -44,-4 -16,-6 2,0 8,8 | -18,-13 -6,-11 8,-16"), 1.6);
        c.Solid(Circle(-52, -22, 9.5) + Circle(-43, -20, 6.5), skin);
        c.Fill(Ellipse(-53, -20, 3.6, 4.6).Turn(25, (-53, -20)), Lacquer.Ink);
        c.Solid(Leaf((14, -24), (42, -34), 14, -3), skin).Mark(Leaf((19, -25), (37, -32), 6, -2), Crimson);
        c.Eye(-7, -22, 7.4, Crimson, frown: 0.7, lid: Gold);
        c.Solid(Taper("-23,-25 -12,-33 4,-35 18,-47", 2, 9, 8, 0) + Leaf((-10, -34), (-3, -49), 7), Satin(Snow));
        // The shape is kept because it is drawn twice, first as a dark outline and then as the
        // pale fill over it.
        var whisker = Taper("-44,-10 -60,0 -66,20 -56,38 -61,54", 3.6, 3, 2.4, 0);
        c.Line(whisker, Gold.Ink, 1.4);
        c.Fill(whisker, Gold.Tint);

        void Teeth(Shape teeth)
        {
            c.Line(teeth, Ivory.Ink, 1.4);
            c.Fill(teeth, Ivory.Tint);
        }
    }

    // It blows a bubble, with a coin in it.
    private static void Goldfish(Canvas c)
    {
        c.Finest = Math.Max(c.Finest, 0.3);
        c.Acts((10, 0), [Slides(16).Wound(0.3), Grows(-0.14).Wound(-0.4), Turns(-5).Wound(1).Beating(3, 0.8)], () => Fish(c));
        Point middle = (-66, 2);
        // The bubble scales about a point near the mouth, not about its own middle, so it travels
        // as it grows: at scale 0.1 its middle lies near (-40.8, 5.6), at scale 1 at (-66, 2). The
        // dips at 0.36 and 0.6 make it swell in puffs.
        c.Plays((-38, 6),
        [
            ("show", "0:0 0.16:1 0.9:0"), ("alpha", "0:1 0.84:1 0.9:0"),
            ("scale", "0:0.1 0.16:0.1 0.3:0.5 0.36:0.46 0.52:1 0.6:0.96 0.84:1.06 0.9:1.25"),
        ], () => c.Apart(() =>
        {
            c.At(middle, () => Cash(c), 0.56);
            c.Bubble(middle.X, middle.Y, 29, Frost);
        }));
        // The burst waits unseen until 0.84, when the bubble's alpha starts to fall, and is full
        // at 0.88, just before the bubble is gone at 0.9. Move these keys along with the bubble's.
        // The nine strokes span 20 to 30 from the middle, about the bubble's rim of 29.
        c.Flash("pop", middle, "0:0 0.84:0 0.88:1 1.08:0", "0:0.8 0.84:0.8 1.08:1.3", () =>
            c.At(middle, () => c.Around(9, () => c.Line(Segment((0, -20), (0, -30)), Frost.Tint, 3.4))));
    }

    private static void Fish(Canvas c)
    {
        Ramp red = new("#FFD080", "#FF5A1E", "#C01414", "#48040C");
        // The pale circle marks the tip of the fin, so its place has to follow the outline.
        void Fin(string outline, string ribs, Point pale) =>
            c.Solid(Smooth(outline), Satin(red) with { Shine = 0.3, Depth = 0.6 }, Curves(ribs)).Mark(Circle(pale, 20), Ivory, 7);
        // The idle sway wraps the widening, and both use the tail's root at (14, 0), so the two
        // motions add up without tearing the tail from the body drawn over it.
        c.Alive(Sway(8, 0.6), (14, 0), () => c.Acts((14, 0), [Widens(0.12).Beating(4, 1)], () =>
        {
            Fin("12,-6! 26,-36 48,-54 68,-52! 62,-36 68,-20 56,-6 40,6", "18,-6 38,-36 62,-48 | 20,-4 44,-24 62,-30 | 22,0 44,-10 60,-16",
                (72, -44));
            Fin("12,-4! 42,-8 62,8 70,34! 56,34 52,54! 40,48 24,66! 20,44 10,20",
                "18,0 48,6 64,28 | 18,4 42,22 50,46 | 16,8 30,30 28,56", (56, 54));
        }));
        Fin("-32,-28! -24,-56 -2,-68! 2,-54 14,-48! 12,-30 12,-14!", "-24,-30 -18,-50 -6,-62 | -12,-30 -4,-50 | 0,-24 8,-42", (2, -70));
        Fin("-14,26! 4,22 8,40 -2,56! -12,44", "-6,28 -2,48", (0, 62));
        // Covers the roots of the tail, back and belly fins above. The side fin comes after it, as
        // it lies on top of the body.
        c.Solid(Smooth("-64,2 -56,-20 -32,-36 -4,-32 16,-14 24,0 14,16 -8,34 -36,34 -56,20"), Scales(red, 9, 0))
            .Mark(Ellipse(-22, 36, 36, 14), Gold, 5);
        c.Solid(Smooth("-65,2 -58,-18 -38,-33! -28,-12 -28,10 -38,32! -56,21"), Gloss(red).Edged(0.7))
            .Mark(Ellipse(-48, 26, 20, 12), Gold, 4);
        c.Alive(Sway(12, 0.6), (-24, 14), () => Fin("-26,12! -10,18 -12,40 -30,52! -32,30", "-24,16 -16,36 | -26,18 -26,44", (-22, 58)));
        c.Acts((-60, 6), [Grows(0.45).Wound(0.6)], () =>
        {
            c.Solid(Ellipse(-64, 6, 5, 7.5), Gloss(Pink.Shifted(0.1)));
            c.Fill(Ellipse(-65.5, 6, 1.8, 3.6), red.Ink);
        });
        c.Acts((-45, -7), [Grows(0.24).Wound(0.6)], () =>
        {
            c.Solid(Circle(-45, -7, 11), Gloss(Gold).Edged(0.7));
            c.Eye(-45.5, -7, 7, Navy, frown: 0, lid: Gold);
        });
        // Zip pairs by position: the first bubble gets size 4, the second 6.
        foreach (var (at, size) in Points("-56,-36 -46,-50").Zip([4, 6])) c.Bubble(at.X, at.Y, size, Frost);
    }

    // It hides in its shell, and pops out laughing; the ingot on its back turns a somersault.
    private static void Turtle(Canvas c)
    {
        c.Finest = Math.Max(c.Finest, 0.3);
        Material hide = Gloss(Moss), legs = Scales(Moss, 6);
        // The squash is measured from y = 14, the top of the leg, so the foot is drawn up and the
        // hip stays: at 0.3 the sole goes from 54 to 14 + 40 * 0.3 = 26. The spell from 0.1 to 0.3
        // matches the hiding of body, tail and head.
        void Leg(double x, Material material) => c.Plays((x, 14), [("scaleY", "0:1 0.1:0.3 0.3:0.3 0.4:1.16 0.5:1 1.2:1")], () =>
        {
            c.Solid(Smooth("-10,18 10,18 12,40 11,54! -15,54! -12,40").Move(x, 0).Rounded(3), material);
            foreach (var toe in new[] { -11, -3, 5 }) c.Bead((x + toe, 53), 3.2, Ivory);
        });
        // Moves the whole animal, so the keys of the parts inside come on top of these. The shell
        // trembles between 0.16 and 0.3, while everything else is drawn in.
        c.Plays((10, 54),
        [
            ("y", "0:0 0.1:-23 0.3:-23 0.42:7 0.54:0"), ("scaleY", "0:1 0.1:0.94 0.16:1 0.3:0.94 0.42:1.04 0.54:1"),
            ("turn", "0:0 0.16:0 0.2:3 0.24:-3 0.3:0"),
        ], () =>
        {
            c.Plays((46, 26),
                [("scale", "0:1 0.08:0.1 0.3:0.1 0.42:1.2 0.5:1"), ("turn", "0:0 0.42:-16 0.5:16 0.58:-16 0.66:16 0.74:-16 0.82:0")],
                () => c.Solid(Taper("50,26 62,32 70,26", 12, 7, 0), hide));
            // The far front leg sits 5 higher with a shifted ramp, and is drawn before the neck
            // and shell so that they pass in front of it.
            c.At(0, -5, () => Leg(-34, legs with { Ramp = Moss.Shifted(-0.18) }));
            // From 0.1 to 0.3 the head shrinks to about a third and shifts 12 towards the shell,
            // which is drawn later and so hides it. It then shoots out to 1.3 and nods until 0.84.
            c.Alive(Sway(7, 0.6), (-28, 16), () => c.Plays((-14, 14),
            [
                ("scale", "0:1 0.1:0.34 0.3:0.34 0.42:1.3 0.5:1.2 0.84:1.2 1.04:1"),
                ("turn", "0:0 0.1:30 0.3:30 0.42:-14 0.5:-5 0.58:-12 0.66:-3 0.74:-12 0.84:-4 1.04:0"),
                ("x", "0:0 0.1:12 0.3:12 0.42:-3 1.04:0"),
            ], () =>
            {
                c.Solid(Taper("-22,20 -42,10 -48,-16", 28, 22, 22), hide).Mark(Taper("-34,30 -54,14 -58,-10", 12), Ivory, 2)
                    .Engrave(Curves("-56,2 -40,-2 | -52,12 -36,6"), 1.1);
                c.Solid(Smooth("-72,-20 -66,-34 -50,-42 -34,-36 -30,-20 -42,-8 -62,-9"), hide).Mark(Ellipse(-58, -8, 18, 8), Ivory, 2)
                    .Engrave(Curve("-72,-19 -60,-15 -48,-16 -43,-20"), 1.9);
                c.Appears((-56, -18), [Opens(0.1).Beating(3, 0.2)], () =>
                {
                    var mouth = Smooth("-72,-20! -58,-16 -42,-21! -46,-6 -58,0 -68,-6");
                    c.Solid(mouth, Matte(Lacquer).Sunk());
                    // Clipping to the mouth's outline keeps the tongue from spilling over the lip.
                    c.Inside(mouth, () => c.Fill(Ellipse(-57, -3, 9, 6), Pink.Mid));
                });
                c.Eye(-50, -28, 6, Bronze, frown: 0, lid: Moss);
                c.Fill(Circle(-67, -27, 1.1), Moss.Ink);
            }));
            c.Solid(Ellipse(12, 29, 46, 13), Gloss(Ivory));
            Leg(-12, legs);
            Leg(40, legs);
            // The turn ends at 360 and stays there, which looks the same as 0, so nothing jumps
            // when the motion ends. The ingot comes before the shell, whose top covers its base.
            c.Plays((14, -40), [("y", "0:0 0.34:0 0.56:40 0.6:40 0.8:0 0.86:4 0.92:0"), ("turn", "0:0 0.36:0 0.78:360 1.2:360")], () =>
                c.At(14, -48, () => Ingot(c), 0.46));
            var plates = (Shape)"M2-16H24L32 0L24 14H2L-6 0ZM2-16L-4-30M24-16L30-30M32 0H58M-6 0H-34M2 14L-2 28M24 14L28 28";
            c.Solid(Smooth("-34,20! -26,-10 -6,-29 14,-33 36,-27 53,-8 61,20! 14,26"), Glass(Jade.Shifted(-0.1))).Inside(() =>
            {
                // The same lines in dark, wider and a little offset, lie beneath the gold ones and
                // read as grooves.
                c.Line(plates.Move(0.5, 1), Jade.Ink, 4.4);
                c.Line(plates, Gold.Mid, 2.8);
                c.Line(Spiral(13, -1, 8), Gold.Tint, 1.6);
            });
            c.Solid(Taper("-35,18 -12,25 14,27 40,25 62,18", 8, 11, 8), Gilt);
            c.Beads(Curve("-30,20 -12,25 14,27 40,25 58,20"), 2.4, Crimson, 8);
        });
    }

    /// <summary>The cat that beckons money, 260 high above y = 110.</summary>
    private static void Cat(Canvas c)
    {
        // Only the right half is given; Mirrored supplies the left. The coloured patches are
        // marked afterwards, so they differ from side to side.
        c.Solid(Mirrored("0,-40 44,-30 62,20 68,70 52,106 0,110"), China).Mark(Circle(66, 50, 24), Orange).Mark(Circle(-68, 66, 18), Coal);
        c.Both(() => c.Solid(Ellipse(42, 100, 26, 16), China, Curves("36,100 36,116 | 50,100 50,116")));
        c.Solid(Taper("-48,-26 0,-8 48,-26", 12, 15, 12), Satin(Crimson));
        CatHead(c);
        c.Solid(Circle(0, 2, 12), Gilt).Engrave(Curves("-12,0 12,0 | 0,5 0,14"), 2);
        c.At(4, 60, () =>
        {
            c.Solid(Ellipse(0, 0, 36, 45), Gilt.Flat(5)).Engrave(Ellipse(0, 0, 30, 39));
            c.Word(Typeface.Slab.Write("88", 28).Fit(48, 40).Move(0, 4), Crimson);
        }, turn: 8);
        c.Solid(Taper("52,-2 56,22 26,30", 28, 28, 25), China, Curves("14,26 26,27 | 16,36 27,35"));
        // The sway turns about (-50, 6), the first point of the arm in BeckoningPaw. Change both
        // together, or the shoulder slides.
        c.Alive(Sway(11, 1.5), (-50, 6), () => c.Apart(() => BeckoningPaw(c)));
    }

    private static Material China => Gloss(Fur) with { Shine = 0.5 };

    private static void BeckoningPaw(Canvas c)
    {
        c.Solid(Taper("-50,6 -76,-16 -78,-62", 32, 29, 34), China);
        // One large pad and three toes, laid out evenly about x = -78, where the arm ends.
        c.Fill(All(Ellipse(-78, -56, 7.5, 6), Circle(-87, -66, 3.4), Circle(-78, -70, 3.4), Circle(-69, -66, 3.4)), Ruby.At(0.72));
    }

    /// <summary>132 wide, from its ears at y = -148 to its chin at -18.</summary>
    private static void CatHead(Canvas c)
    {
        // The ears come first, so the head drawn next covers their lower edges.
        c.Both(() => c.Solid(Smooth("16,-116! 54,-148! 62,-90!").Rounded(5), China).Mark(Smooth("30,-114! 51,-134! 54,-100!"), Crimson));
        c.Solid(Mirrored("0,-124 42,-116 66,-80 62,-42 34,-22 0,-18"), China).Mark(Circle(44, -122, 26), Orange)
            .Mark(Ellipse(42, -54, 11, 7).Both(), Ruby.Shifted(0.15), 4);
        c.Both(() =>
        {
            // The eye is a shut, smiling arc: a stroke 1 wide at its ends and 6 in the middle.
            c.Fill(Taper("14,-72 27,-83 42,-72", 1, 6, 1), Fur.Ink);
            c.Fill(Taper("0,-56 2,-47 11,-44 19,-51", 2.4, 3, 0), Fur.Ink);
            c.Line(Curves("44,-60 70,-66 | 45,-53 72,-52 | 44,-46 66,-39"), Crimson.Deep, 1.5);
        });
        c.Fill(Mirrored("0,-47! 8,-43! 5,-34 0,-32"), Crimson.Mid);
        c.Solid(Mirrored("0,-65 7,-64 5,-58 0,-55"), Gloss(Ruby));
    }
}

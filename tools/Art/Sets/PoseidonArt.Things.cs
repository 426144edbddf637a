/*
 * Draws sea creatures and treasures round the origin, and builds the movements of the animated
 * ones while it draws them. Scallop, Starfish, Wave and Trident are still pieces that callers
 * place, scale and turn; Hippocamp, Turtle, Helmet, PearlShell, Thunderstone and TridentInSurf
 * wrap their pieces in Acts, Plays and Alive. A part in a nested call moves with its parent, and
 * later pieces cover earlier ones. Key strings hold time:value pairs; y in them counts upward,
 * while y in the drawing grows downward. Crackle and Jagged supply lightning, whose kinks come
 * from the canvas's dice.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The creatures and treasures of the hall, each round the origin.</content>
public sealed partial class PoseidonArt
{
    private static readonly Ramp Horn = new("#E8D27A", "#8C7A2A", "#4A4418", "#1A1A08");
    private static readonly Ramp Blush = new("#FFFFFF", "#FFD0DC", "#E890AC", "#702040");
    private static readonly Material Fin = Satin(Coral) with { Shine = 0.3 };

    /// <summary>A fan of ribs whose hinge lies below.</summary>
    private static void Scallop(Canvas c, double radius, Ramp ramp) => c.At(0, 0, () =>
    {
        // The shell is laid out for a radius of 48 and scaled at the end by radius / 48: a radius
        // of 24 halves it, hinge and all.
        Point hinge = (0, 36);
        // Seven tips fan out over 172 degrees, 28.7 apart, round a point above the hinge. The
        // grooves below run midway between neighbours, so there are six, and overshoot by 12
        // percent to pass the line between the tips.
        Point[] tips = [.. Steps(7).Select(share => new Point(0, 4) + Point.Polar(-176 + 172 * share, 37))];
        c.Solid(Polygon("-22,30 22,30 18,44 -18,44").Rounded(3), Gloss(ramp.Shifted(-0.12)));
        c.Solid(Union([Polygon([hinge + (0, 6), .. tips]), .. tips.Select(tip => Taper(Segment(hinge, tip), 8, 22))]), Pearl(ramp),
                All(tips.Zip(tips.Skip(1), (one, next) => Segment(hinge, hinge.Toward(one.Toward(next, 0.5), 1.12)))))
            .Mark(Circle(hinge, 20), Coral, 9);
    }, radius / 48);

    private static void Anchor(Canvas c) => c.At(0, 0, () =>
    {
        c.Ring(Circle(0, -21, 5.5), Metal(Steel), 4);
        c.Solid(Union([
            Box(0, 4, 7, 40), Box(0, -9, 28, 6, 3), Taper("-20,8 -12,20 0,24 12,20 20,8", 5, 7, 9, 7, 5),
            Polygon("23,-1 26,15 13,10").Both(),
        ]), Metal(Steel));
    }, turn: 14);

    private static void Starfish(Canvas c)
    {
        var arms = Taper("0,0 1,-12 -2,-25", 17, 11, 4);
        // Taking five of six steps gives arms at 0, 72, 144, 216 and 288 degrees; the sixth would
        // lie on the first at 360. The tilt of 12 is repeated for the dots below, which must stay
        // on the arms.
        c.Solid(Union(Steps(6).Take(5).Select(share => arms.Turn(share * 360 + 12))).Rounded(2), Matte(Gold));
        c.Line(Dots(Points("0,-7 1,-13 0,-19")).Around(5).Turn(12), Ivory.Tint, 2.4);
    }

    /// <summary>A breaker of 80 x 60 that curls to the right.</summary>
    private static void Wave(Canvas c, Ramp ramp)
    {
        c.Solid(Smooth("-42,30! -30,2 -10,-22 16,-28 35,-14 33,4! 22,-7 10,-1 13,18 42,30!"), Gloss(ramp),
            Curves("-26,26 -14,0 6,-14 22,-14 | -10,28 -4,6 6,-6"));
        var crest = Curve("-22,-10 -8,-24 16,-29 35,-15 34,3").Along(10);
        // The blobs grow toward the tip of the crest, and odd ones are 1.2 larger to break the
        // row: 2.6, 4.22, 3.44, 5.06.
        c.Solid(Union(crest.Select((on, index) => Circle(on.At, 2.6 + 0.42 * index + index % 2 * 1.2))), Gloss(Foam).Edged(0.7));
    }

    /// <summary>Its head is 92 wide and reaches from -76 to 24; the shaft runs on below.</summary>
    private static void Trident(Canvas c, double shaft)
    {
        var barb = Polygon("0,-20 12,8 0,2 -12,8");
        // The top of the shaft stays at 20 whatever its length, since half the length is added to
        // the centre: a shaft of 60 spans 20 to 80. The gem drawn last hides the joint with the
        // head.
        c.Solid(Box(0, 20 + shaft / 2, 11, shaft, 4), Metal(Gold));
        c.Both(() => c.Solid(Taper("4,30 18,32 25,22", 7, 6, 2), Metal(Gold)));
        c.Solid(Union([Taper("0,16 24,11 38,-10 36,-42", 17, 15, 11, 7).Both(), Taper("0,14 0,-56", 14, 8)]), Metal(Gold));
        foreach (var tip in Points("-36,-44 36,-44 0,-56")) c.Solid(barb.Move(tip), Metal(Gold).Cut());
        c.Solid(Ellipse(0, 36, 11, 5), Metal(Gold));
        c.Gem(Regular(0, 12, 11.5, 6), Teal, Metal(Gold));
    }

    // It shoots up out of the sea, lightning leaps from its points, and the breakers rear up.
    private static void TridentInSurf(Canvas c)
    {
        var sea = Cartouche.Grow(-4.6);
        c.Alive(Flicker(0.5, 1.2), (0, -14), () => c.Halo(0, -14, 70, Fire.Tint.Alpha(0.8)));
        Crackle(c, (0, -40), Sky, "-40,-82 -96,-52  -40,-82 -88,4  0,-92 -34,-60  0,-92 40,-64  40,-82 96,-46  40,-82 90,10");
        c.Acts((0, 60), [Rises(20).Wound(0.5), Grows(0.08)], () =>
            c.Inside(Box(0, -30, 120, 156), () => c.At(0, 4, () => Trident(c, 60), 1.06)));
        c.Inside(sea, () =>
        {
            c.Acts((0, 62), [Stretches(0.5).Beating(2, 0.5)], () =>
                c.Solid(Smooth("-44,70! -30,50 0,40 30,50 44,70!"), Gloss(Sky)).Mark(Taper("-34,50 0,42 34,50", 6), Foam, 1));
            Act[] rearing = [Stretches(0.42).Beating(2, 0.3), Turns(-9).Beating(2, 0.6)];
            c.Alive(Bob(2.5, 1.2), (0, 44), () => c.Both(() => c.Acts((64, 66), rearing, () =>
                c.At(56, 36, () => Wave(c, Sky), 0.98, flip: true))));
        });
        c.Glint(-38, -56, 11);
    }

    /// <summary>Lightning between pairs of points while a symbol strikes. It jumps from side to side.</summary>
    private static void Crackle(Canvas c, Point middle, Ramp ramp, string pairs, double width = 2.6)
    {
        // Eight beats of 0.07 seconds start at 0.28, and two keys hold the value through a beat,
        // so the side changes within 0.001 seconds instead of sliding across: 0.28:1 0.349:1
        // 0.35:-1 0.419:-1. A scaleX of -1 mirrors the bolts about middle. Three decimals are
        // needed, or 0.349 would round onto the next key.
        var jumps = Enumerable.Range(0, 8).SelectMany(beat => new[] { (0.28 + 0.07 * beat, beat % 2), (0.349 + 0.07 * beat, beat % 2) });
        var sides = string.Join(' ', jumps.Select(jump => $"{Number(jump.Item1, 3)}:{1 - 2 * jump.Item2}"));
        // Points are taken two by two, so the string needs an even count; a lone last point fails
        // at pair[1]. Jagged keeps both ends exact and shifts the 5 kinks between them sideways by
        // a random amount within 7.
        c.Plays(middle, [("show", "0:0 0.28:1 0.42:0 0.46:1 0.84:0"), ("scaleX", sides)], () => c.Apart(() =>
            c.Neon(All(Points(pairs).Chunk(2).Select(pair => Jagged(c, pair[0], pair[1], 5, 7))), ramp, width)));
    }

    // It rears up out of the water, neighs, and strikes out with its hooves.
    private static void Hippocamp(Canvas c)
    {
        var hide = Gloss(Foam) with { Shine = 0.35 };
        // This outer act carries all the parts, so the turns of mane, legs, head and jaw inside it
        // come on top of the rearing. Its pivot near the coil of the tail keeps the lower end
        // almost in place.
        c.Acts((44, 34), [Turns(15).Wound(0.7), Rises(5).Wound(1)], () =>
        {
            c.Alive(Sway(8, 0.6), (58, -2), () => c.Solid(Smooth("58,2! 38,-18 32,-48! 50,-38 60,-26! 70,-40 88,-44! 82,-16"), Fin,
                Curves("57,-4 44,-24 38,-40 | 59,-4 60,-22 | 61,-4 74,-22 82,-38")));
            c.Acts((-10, -24), [Grows(0.2).Beating(3, 0.4), Turns(10).After(0.05)], () =>
                c.Solid(Smooth("-42,-56! -26,-76! -18,-62! 2,-70! 2,-53! 22,-52! 14,-36! 31,-28! 18,-17! 31,-2! 12,6! -14,-28"), Fin,
                    Curves("-28,-50 -25,-70 | -16,-46 0,-66 | -6,-36 18,-50 | 0,-24 26,-28 | 4,-10 26,-3")));
            // The far foreleg is drawn before the body, which covers its root, and in a shifted
            // shade; the near one follows after the body. Their opposite beat figures, 0.9 and
            // -0.9, keep them from striking alike.
            c.Acts((-22, 16), [Turns(26).Beating(3, 0.9)], () =>
            {
                c.Solid(Taper("-18,18 -46,4 -62,8 -70,22", 17, 10, 7, 9), hide with { Ramp = Foam.Shifted(-0.16) });
                c.Solid(Polygon("-73,18 -65,23 -68,32 -80,25").Rounded(2), Metal(Gold));
            });
            c.Solid(Taper("-14,24 14,42 46,40 61,18 58,-4", 44, 38, 27, 17, 9), Scales(Teal, 9, 0));
            c.Solid(Taper("-32,-40 -14,-24 -10,2 -16,24", 28, 35, 42, 42), hide).Mark(Ellipse(10, 44, 24, 22), Teal, 6);
            c.Acts((-18, 26), [Turns(34).Beating(3, -0.9)], () =>
            {
                c.Solid(Taper("-14,26 -44,26 -56,36 -54,50", 24, 12, 8, 9), hide);
                c.Solid(Polygon("-59,47 -49,47 -46,57 -61,57").Rounded(2), Metal(Gold));
            });
            c.Solid(Smooth("-2,18! 18,8 34,14! 24,22 26,32! 10,30"), Fin, Curves("2,19 28,14 | 2,21 22,29"));
            c.Acts((-26, -36), [Turns(16).Wound(0.8).Beating(3, 0.2)], () =>
            {
                c.Acts((-38, -22), [Turns(-30).AtOnce().Beating(3, 0.2)], () =>
                {
                    c.Solid(Smooth("-32,-27! -56,-19 -72,-12! -70,-4 -60,-4 -42,-13 -30,-18"), hide with { Ramp = Foam.Shifted(-0.1) });
                    c.Solid(Taper("-42,-20 -56,-15 -66,-10", 6, 6, 3), Gloss(Pink).Edged(0.4));
                });
                c.Solid(Leaf((-30, -50), (-29, -73), 11, 2), hide);
                c.Solid(Smooth("-30,-57 -46,-55 -60,-39 -77,-23 -78,-13 -68,-9 -55,-15 -40,-17 -26,-25 -21,-43"), hide,
                        Curve("-50,-22 -46,-32"))
                    .Mark(Circle(-76, -13, 12), Steel.Shifted(-0.1), 3);
                c.Solid(Taper("-66,-32 -61,-22 -57,-13", 4) + Taper("-61,-22 -42,-28 -26,-46", 3.6), Metal(Gold).Edged(0.6));
                c.Fill(Ellipse(-73, -21, 2, 3), Foam.Ink);
                c.Solid(Smooth("-34,-58! -48,-64 -60,-52! -48,-53"), Fin);
                c.Eye(-46, -42, 5, Sky, frown: 0.6, lid: Foam);
            });
        });
    }

    // It draws in its head and flippers, the shell tumbles over, and out they come again.
    private static void Turtle(Canvas c)
    {
        // Head and flippers share these keys: shrunk to 0.16 between 0.12 and 0.62 seconds, then
        // past full size and back to 1. The main tumble below runs from 0.16 to 0.56, inside that
        // span, so the limbs are drawn in while the shell turns over.
        const string hiding = "0:1 0.12:0.16 0.62:0.16 0.74:1.14 0.86:0.97 1:1";
        var skin = Scales(Moss, 7, 0) with { Shine = 0.4 };
        // The turn ends at -360 and stays there, which looks the same as 0; a key back to 0 would
        // unroll the whole tumble.
        c.Plays((14, -8),
        [
            ("y", "0:0 0.12:-4 0.18:-4 0.36:26 0.54:0 0.58:-5 0.68:0 0.76:4 0.88:0"),
            ("turn", "0:0 0.16:6 0.56:-364 0.66:-352 0.78:-362 0.9:-360 1.2:-360"),
        ], () =>
        {
            c.Plays((-20, 6), [("scale", hiding)], () =>
                c.Solid(Smooth("-30,-2! -52,22 -66,48! -42,38 -18,16!"), skin with { Ramp = Moss.Shifted(-0.2) }));
            c.Plays((44, 14), [("scale", hiding)], () => c.Solid(Smooth("46,10! 70,16 86,38! 62,38 42,24!"), skin));
            c.Solid(Smooth("-34,4 10,0 62,6 44,28 0,32"), Matte(Ivory), Curves("10,14 8,32 | 30,14 30,30"));
            (string, string)[] peeping =
                [("scale", hiding), ("x", "0:0 0.12:18 0.62:18 0.74:-5 0.86:0"), ("turn", "0:0 0.62:0 0.74:-9 0.88:5 1:0")];
            // The head shrinks about the neck, and the slide of 18 draws it further in beneath the
            // shell, which is painted after it.
            c.Plays((-18, -6), peeping, () =>
            {
                c.Solid(Taper("-14,0 -44,-8 -58,-22", 30, 24, 24), skin);
                c.Solid(Smooth("-46,-32 -62,-42 -79,-36 -88,-21! -80,-12 -62,-8 -47,-14"), Gloss(Moss) with { Shine = 0.4 })
                    .Mark(Ellipse(-70, -8, 22, 8), Ivory, 2)
                    .Engrave(Curve("-87,-20 -74,-16 -61,-20"), 2.2);
                c.Eye(-68, -29, 5.6, Gold, frown: 0.1, lid: Moss);
            });
            c.Solid(Smooth("-36,2! -24,-36 12,-56 52,-42 74,2! 22,14"), Gloss(Jade.Shifted(-0.22)))
                .Inside(() =>
                {
                    foreach (var scute in new[]
                    {
                        "0,-34 18,-42 36,-32 35,-12 17,-5 0,-14", "-26,-26 -16,-38 -5,-33 -5,-14 -18,-4 -30,-6",
                        "41,-32 52,-36 64,-16 64,-6 52,-3 40,-12", "-12,-42 2,-54 14,-54 15,-46 -2,-38",
                        "21,-46 21,-54 38,-49 48,-40 38,-36",
                    })
                        c.Solid(Polygon(scute).Rounded(3), Gloss(Jade.Shifted(-0.08)).Flat(5).Edged(0.8) with { Casts = 0, Shine = 0.4 });
                });
            c.Solid(Taper("-36,1 -8,8 22,11 52,8 75,1", 8, 12, 13, 12, 7), Gloss(Horn.Shifted(-0.04)),
                All(Steps(7).Select(share => Segment((-22 + 86 * share, -2), (-23 + 88 * share, 18)))));
            // This flipper comes last so that it lies over the rim. The idle sway wraps the
            // hiding, and both use the same pivot, so it shrinks into the point it swings from.
            c.Alive(Sway(9, 1.2), (-14, 14), () => c.Plays((-14, 14), [("scale", hiding)], () =>
                c.Solid(Smooth("-24,12 -8,14 2,34 26,58! -6,54 -26,34"), skin)));
        });
    }

    // It lifts, and an octopus that lives in it looks out and waves.
    private static void Helmet(Canvas c)
    {
        // The octopus goes in first so that the helmet covers it; its own keys show it from 0.16
        // and shrink it again by 1.
        Octopus(c);
        c.Acts((52, 30), [Turns(38).Wound(0.12).Beating(2, 0.08), Rises(20).Wound(0.2), Slides(6)], () =>
        {
            c.Alive(Sway(2.5, 0.6), (0, 0), () =>
            {
                var crest = Smooth("-36,-30! -62,-52! -28,-72 18,-72 58,-48 76,-6 76,26 88,54! 58,42 44,6 26,-28");
                c.Fur(new((-4, 0), 11, 2.4, "-40,-40 -52,-58 0,-46 0,-68 36,-30 54,-46 56,10 70,26"), () => c.Solid(crest, Satin(Crimson)));
            });
            c.Solid(Taper("-40,-30 -10,-44 24,-34 44,-4", 9, 11, 11, 7), Metal(Gold));
            c.Solid(Smooth("-40,-6 10,-10 20,44 -34,44"), Matte(Coal));
            // The order is dark lining, eye, then steel: the eye must lie between them to shine
            // through the slit in the shape drawn next without spilling over the metal.
            Peep(c);
            c.Solid(Smooth("-52,22! -47,-12 -24,-37 8,-39 34,-18 38,16 50,46! 26,44 12,26! 2,30 -10,52 -48,62! -42,30 -38,14! -20,12 -10,2! " +
                    "-26,-3 -40,1! -43,20!"), Metal(Steel), Curve("-46,-12 -20,-14 8,-4 36,6"))
                .Mark(Taper("-52,-13 -20,-17 8,-8 40,2", 8), Gold)
                .Mark(Taper("-50,61 -10,51 2,30 12,25 26,43 52,46", 7), Gold)
                .Engrave(Spiral(-20, 34, 10));
            c.Gem(Regular(14, 6, 8, 8), Ruby, Metal(Gold));
            c.Glint(-26, -28, 10);
        });
    }

    // Now and then an eye shines in the dark of the helmet.
    private static void Peep(Canvas c)
    {
        // Where the canvas has no acts the eye is left out altogether. Otherwise the keys open it
        // from 0.5, blink it at 1 and close it by 1.5, with a glance of 4 to the side between; the
        // layer's name must match the peep in these keys.
        if (!c.Motions.HasActs) return;
        c.Motions.Key("idle", "peep", "show", "0:0 0.5:1 1.5:0").Key("idle", "peep", "scaleY", "0.5:0 0.62:1 0.95:1 1:0 1.06:1 1.4:1 1.5:0")
            .Key("idle", "peep", "x", "0.7:0 0.85:-4 1.1:-4 1.25:0");
        c.Layer("peep", (-27, 6), hidden: true, draw: () => c.Fill(Ellipse(-27, 6, 6.4, 4.4), Radial((-27, 6), 7, Gold.Tint, Gold.Mid)));
    }

    private static void Octopus(Canvas c)
    {
        var skin = Gloss(Pink);
        c.At(-26, 4, () => c.Plays((0, 54),
        [
            ("show", "0:0 0.16:1 1:0"), ("scale", "0:0.4 0.16:0.4 0.34:1.12 0.44:1 0.8:1 1:0.4"),
            ("y", "0:10 0.16:10 0.34:0 0.8:0 1:10"),
        ], () =>
        {
            c.Both(() =>
            {
                c.Acts((26, 40), [Turns(-24).Beating(3, 1.2)], () =>
                    c.Solid(Taper("20,44 48,42 62,22 56,6 46,10", 15, 12, 9, 6, 3), skin)
                        .Mark(Taper("24,48 50,46 66,22 58,4", 5), Blush, 1));
                c.Solid(Taper("10,46 24,58 42,56 48,48", 14, 11, 8, 4), skin);
            });
            c.Solid(Mirrored("0,-26 22,-22 33,-2 27,20 24,42 14,54 0,56"), skin).Light(Ellipse(-8, -12, 12, 8), 0.5, 4);
            c.Both(() =>
            {
                c.Solid(Circle(13, 12, 11.5), Gloss(Snow));
                c.Fill(Ellipse(11, 14, 5, 6.6), Coal.Ink);
                c.Fill(Circle(9, 11, 2), Colour.White);
                c.Fill(Ellipse(24, 27, 4.4, 2.8), Coral.Mid.Alpha(0.6));
            });
            c.Fill(Smooth("-8,30! 0,33 8,30! 6,40 0,43 -6,40"), Crimson.Ink);
        }));
    }

    // It snaps shut, springs open, and the pearl leaps up, shining.
    private static void PearlShell(Canvas c)
    {
        Point hinge = (0, 24);
        c.Flash("shine", (0, -30), "0:0 0.22:0 0.32:1 0.8:1 1.05:0", "0:0.4 0.22:0.4 0.34:1.1 0.8:1.2 1.05:0.8", () =>
            c.Rays(0, -30, 94, "#FFFFFF", 16));
        // This is the open upper shell, behind the pearl. The keys squash it to 0.45 about the
        // hinge between 0.1 and 0.2, while the closed lid drawn near the end covers the pearl from
        // 0.06 to 0.21.
        c.Plays(hinge,
        [
            ("scaleY", "0:1 0.1:0.45 0.2:0.45 0.3:1.2 0.4:1.04 0.5:1.12 0.8:1.08 1.05:1"),
            ("scaleX", "0:1 0.1:1.05 0.2:1.05 0.3:0.98 0.4:1.06 0.8:1.04 1.05:1"),
        ], () => c.Alive(Pulse(0.03, 1.2), hinge, () => c.At(0, -14, () => Scallop(c, 72, Frost))));
        c.Solid(Smooth("-70,10! 0,2 70,10! 48,36 0,46 -48,36"), Pearl(Frost.Shifted(-0.1)),
            Curves("-40,20 -30,40 | 0,22 0,44 | 40,20 30,40"));
        c.Solid(Ellipse(0, 11, 60, 11), Satin(Pink));
        c.Alive(Flicker(0.5, 1.2), (0, -10), () => c.Halo(0, -10, 52, Colour.White));
        // The pearl sinks by 12 while the lid is shut and is up at 32 by 0.34, so its leap starts
        // just as the lid goes.
        c.Plays((0, -9),
        [
            ("y", "0:0 0.1:-12 0.2:-12 0.34:32 0.44:24 0.58:30 0.72:24 0.84:26 1.02:0"),
            ("scale", "0:1 0.1:0.6 0.2:0.6 0.34:1.26 0.8:1.2 1.02:0.96 1.1:1"),
        ], () =>
        {
            c.Solid(Circle(0, -9, 26), Pearl(new("#FFFFFF", "#FFF0F6", "#D8A2C8", "#5A2A62")));
            c.Glint(-11, -21, 15);
        });
        c.Plays(hinge, [("show", "0:0 0.06:1 0.21:0"), ("scaleY", "0:0.8 0.06:0.8 0.11:1 0.14:0.94 0.18:1.04")], () => c.At(0, 4, () =>
            c.Solid(Smooth("-70,8! -52,-28 0,-44 52,-28 70,8! 0,18"), Pearl(Frost),
                Curves("-46,6 -34,-28 | -18,10 -12,-40 | 18,10 12,-40 | 46,6 34,-28"))));
        c.Burst((0, -24), Frost);
    }

    private static void Treasure(Canvas c)
    {
        c.At(16, 44, () => Branches(c, Coral), 1.25, 8);
        c.At(-8, 20, () => Scallop(c, 40, Ivory), turn: -14);
        c.Beads(Curve("-62,52 -30,44 4,56 44,46"), 7, Foam);
        c.At(40, 36, () => Starfish(c));
    }

    // The flash draws back and strikes into the stone, and lightning bursts out of it on all sides.
    private static void Thunderstone(Canvas c)
    {
        // The bolts are drawn before the stone, which hides their inner ends: -30,-40 is 41 from
        // its centre at 0,-12, and the glass reaches 54.
        Crackle(c, (0, -12), Sky, "-30,-40 -92,-72  -44,-4 -96,14  -40,-24 -98,-30  30,-40 92,-70  44,-4 96,18  40,-24 98,-26  "
            + "-6,-60 -34,-94  8,-60 36,-94", 3.4);
        c.Acts((0, -12), [Grows(0.06).Beating(4, 1.6)], () =>
        {
            c.Solid(Circle(0, -12, 54), Glass(Navy.Shifted(-0.15)));
            // Seven steps less the last give six sparks 60 degrees apart. Polar counts from the
            // origin, so 12 is taken off y to centre them on the stone; at length 50 they end
            // within the glass of 54.
            c.Alive(Flicker(0.7, 0.3), (0, -12), () => c.Neon(
                All(Steps(7).Take(6).Select(share => Jagged(c, (0, -12), Point.Polar(share * 360 + 15, 50) - (0, 12), 5, 6))), Sky, 1.6));
            c.Flash("glare", (0, -12), "0:0 0.26:0 0.3:1 0.42:0.3 0.5:0.7 0.9:0", "0:1", () =>
                c.Fill(Circle(0, -12, 52), Outward(Colour.White, Sky.Tint.Alpha(0.9), Sky.Mid.Alpha(0.4))));
            c.Ring(Circle(0, -12, 55), Metal(Gold), 7);
        });
        c.Both(() => c.At(58, 18, () => Wave(c, Gold), 0.62, flip: true));
        // The bolt is lifted by up to 15, strikes down to -9 at 0.29 and shakes itself still; the
        // glare behind it peaks at 0.3 to meet the blow.
        c.Plays((2, -12),
        [
            ("y", "0:0 0.14:13 0.22:15 0.29:-9 0.36:2 0.42:0"),
            ("x", "0:0 0.14:8 0.22:9 0.29:-3 0.36:2 0.42:-2 0.48:2 0.54:-2 0.6:1 0.7:0"),
            ("scale", "0:1 0.2:0.9 0.3:1.28 0.42:1.14 0.8:1.14 1.05:1"),
        ], () =>
        {
            var flash = Polygon("2,-78 30,-78 10,-34 34,-34 -18,40 -4,-12 -30,-12");
            c.Glow(flash, Fire.Mid, 8);
            c.Solid(flash, Gloss(Gold.Shifted(0.12)).Cut());
        });
    }

    /// <summary>The crooked way of a spark between two points.</summary>
    private static Shape Jagged(Canvas c, Point from, Point to, int kinks, double reach) => "M" + string.Join('L', Steps(kinks + 2)
        .Select(share => from.Toward(to, share) + (to - from).Unit.Across * (share is 0 or 1 ? 0 : c.Dice.Within(reach)))
        .Select(at => FormattableString.Invariant($"{at.X:0.#} {at.Y:0.#}")));
}

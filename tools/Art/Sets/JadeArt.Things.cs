using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The creatures and treasures of the palace, each round the origin.</content>
public sealed partial class JadeArt
{
    private static void Lion(Canvas c)
    {
        var hide = Gloss(Nephrite) with { Shine = 0.5 };
        c.Solid(Mirrored("0,30 44,36 62,80! 0,80"), hide);
        foreach (var (radius, size, count, from) in new[] { (55, 13.5, 11, 150.0), (43, 11.5, 10, 158) })
        {
            foreach (double share in Steps(count).OrderByDescending(share => Math.Abs(share - 0.5)))
            {
                var at = Point.Polar(from + share * (540 - 2 * from), radius) + (0, -6);
                Curl(c, at, size, radius > 50 ? Crimson : Fire.Shifted(-0.24), Gold.Mid);
            }
        }
        c.Both(() => c.Alive(Sway(9, 0.6), (32, -32), () =>
            c.Solid(Smooth("28,-38 46,-48 63,-40! 54,-24 36,-20"), hide).Engrave(Curve("38,-32 48,-38 57,-38"), 2.4)));
        c.Solid(Mirrored("0,-48 26,-44 41,-24 44,6 36,34 18,50 0,52"), hide).Light(Ellipse(0, -34, 16, 9), 0.5, 4);
        c.Solid(Mirrored("0,14 30,12 31,26 19,41 0,44"), Matte(Lacquer).Sunk());
        c.Solid(Ellipse(0, 37, 13, 7), Gloss(Ruby)).Engrave(Curve("0,31 0,40"));
        c.Alive(Bob(2, 0.4), (0, 40), () =>
        {
            c.Both(() => c.Solid(Smooth("15,43! 20,29! 24,39!"), Gloss(Ivory).Edged(0.6)));
            c.Solid(Taper("-33,24 -22,43 0,49 22,43 33,24", 4, 10, 11, 10, 4), hide);
        });
        foreach (double x in new[] { -10.5, -3.5, 3.5, 10.5 }) c.Solid(Box(x, 23, 7, 9, 2.5), Gloss(Ivory).Edged(0.6));
        c.Both(() =>
        {
            c.Solid(Smooth("15,20! 25,18! 21,34!"), Gloss(Ivory).Edged(0.6));
            c.Solid(Smooth("0,4 16,-1 33,3 38,14 28,21 12,21 0,17!"), Gloss(Celadon)).Engrave(Spiral(28, 11, 5.5), 1.1);
            c.Solid(Circle(19, -14, 11.5), Gloss(Ivory));
            c.Eye(18, -13, 6.6, Gold, frown: 0);
            c.Solid(Taper("5,-18 16,-26 30,-29 40,-22", 6, 11, 9, 1), Metal(Gold)).Engrave(Curve("10,-21 20,-27 32,-27"), 0.9);
        });
        c.Solid(Mirrored("0,-9 7,-8 15,-1 13,7 5,8 0,11"), Gloss(Pine.Shifted(0.1)));
        c.Fill(Ellipse(7.5, 3, 3.2, 2.4).Both(), Pine.Ink);
        c.Gem(Regular(0, -37, 6.5, 6), Ruby, Metal(Gold));
        c.Both(() => c.Solid(Taper("0,62 24,60 46,48", 10), Satin(Gold)));
        c.Solid(Circle(0, 61, 8.5), Metal(Gold)).Engrave(Curve("-7,60 0,62 7,60").With(Curve("0,62 0,68")));
    }

    private static void Crane(Canvas c)
    {
        c.Fill(Circle(26, -22, 36), Radial((18, -30), 46, "#FFE9A8", "#FFB060", "#F06A4A"));
        c.Alive(Sway(7, 0.6), (22, 44), () => Pinion(c, Curve("14,50 24,24 40,2"), 30, -58, 42));
        c.Alive(Sway(3, 1.2), (0, 56), () =>
        {
            var breast = Smooth("-29,26 -8,28 8,36 36,42 56,60 40,84 -12,76 -28,52");
            c.Solid(Taper("-6,-46 7,-32 0,-10 -18,14 -18,38 -8,56", 19, 17, 16, 19, 26, 30) + breast, Satin(Snow))
                .Mark(Smooth("-26,-46 -10,-41 -2,-32 12,-18 8,4 -4,18! -16,12! -30,18! -30,-10"), Coal);
            c.Solid(Smooth("-24,-42! -68,-27! -22,-35!"), Gloss(Brass.Shifted(-0.12)));
            c.Solid(Smooth("-22,-53! -44,-42 -71,-28! -24,-40!"), Gloss(Brass));
            c.Solid(Smooth("-28,-47 -18,-60 -2,-62 9,-50 7,-36 -8,-33 -24,-36"), Satin(Snow))
                .Mark(Smooth("-34,-52 -20,-53 -13,-45 -4,-36 0,-26 -30,-28"), Coal)
                .Mark(Ellipse(-11, -62, 14, 8), Crimson);
            c.Eye(-13, -48, 4.2, Gold, frown: 0);
        });
        c.Alive(Sway(5, 0.6), (4, 58), () => Pinion(c, Curve("2,62 6,52 18,44"), 22, -10, 36));
    }

    private static void CraneInFlight(Canvas c)
    {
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
        foreach (double row in new[] { 1, 0.66, 0.38 })
        {
            foreach (double share in Steps(11))
            {
                Point root = bone.On(share).At, reach = Point.Polar(double.Lerp(fromAngle, toAngle, share), length * (0.8 + 0.3 * share));
                Plume(c, root, root + reach * row, 6 + 5 * row, row == 1 && share < 0.55 ? Coal : Snow);
            }
        }
        c.Fill(Taper(bone, 10, 8, 3), Slant(Snow.Tint, Snow.Mid));
    }

    private static void Plume(Canvas c, Point root, Point tip, double width, Ramp ramp)
    {
        var vane = Sliver(root - (tip - root) * 0.1, tip, width, 1);
        c.Line(vane, ramp.Ink.Alpha(0.7), 1.1);
        c.Fill(vane, Linear(root, tip, ramp.At(0.34), ramp.At(0.62), ramp.At(0.8)));
    }

    /// <summary>A ball with a scroll in it: a lock of a mane, a puff of a cloud.</summary>
    private static void Curl(Canvas c, Point at, double radius, Ramp ramp, Colour scroll)
    {
        c.Fill(Circle(at + (0.3, 0.6), radius + 1.1), ramp.Ink.Alpha(0.85));
        c.Fill(Circle(at, radius), Radial(at - new Point(0.35, 0.45) * radius, radius * 1.5, ramp.At(0.85), ramp.At(0.55), ramp.At(0.24)));
        c.Line(Spiral(at.X, at.Y, radius * 0.7, 1.4), scroll, Math.Sqrt(radius) * 0.5);
    }

    // Seen from above, turning in its pond.
    private static void Carp(Canvas c)
    {
        var fin = Satin(new("#FFFFFF", "#FFE0C8", "#F49A6A", "#7A2A18")) with { Depth = 0.5 };
        c.Line(Arc(-38, 20, 26, -70, 60).With(Arc(-38, 20, 32, -40, 40)), Frost.Mid.Alpha(0.5), 1.4);
        LilyPad(c, Circle(-38, 20, 21), Moss);
        c.At(-39, 14, () => Lotus(c, Blossom), 0.34);
        c.Alive(Sway(11, 0.6), (24, 38), () => c.Solid(Smooth("28,30! 32,50 22,70! 10,56! -8,64 -26,58! -6,42 18,30!"), fin,
            Curves("25,38 26,54 22,66 | 22,38 15,48 10,55 | 20,36 2,50 -18,58")));
        c.Alive(Sway(12, 0.6), (0, -44), () =>
            c.Solid(Smooth("-8,-46! 6,-66 30,-70! 26,-54 8,-40!"), fin, Curves("-2,-46 10,-60 24,-67 | 2,-44 24,-58")));
        c.Solid(Smooth("-22,-16! -22,2 -6,16! 0,2 -4,-14!"), fin, Curves("-16,-12 -15,2 -8,12 | -10,-12 -5,4"));
        c.Solid(Smooth("38,-22! 58,-20 66,-2! 44,-2!"), fin, Curves("42,-16 60,-8"));
        c.Solid(Taper("-40,-35 -12,-33 18,-22 35,2 32,24 21,38", 27, 42, 39, 29, 18, 9), Scales(Ivory.Shifted(0.1), 8, 40))
            .Mark(Ellipse(-42, -35, 24, 30), Ivory.Shifted(0.1))
            .Mark(Smooth("-42,-40 -32,-45 -22,-38 -25,-27 -38,-28"), Crimson)
            .Mark(Smooth("-10,-58 14,-50 28,-30 16,-14 4,-20 -8,-28"), Orange.Shifted(-0.14))
            .Mark(Smooth("20,0 40,-8 56,4 44,22 28,16"), Crimson)
            .Mark(Ellipse(26, -14, 5, 4).With(Ellipse(-2, -17, 6, 4)).With(Ellipse(28, 27, 4, 3)), Coal)
            .Engrave(Curve("-22,-53 -16,-34 -24,-15"));
        c.Solid(Taper("-2,-33 18,-26 33,-6", 0, 7, 0), fin);
        foreach (var (eye, whisker) in new[] { (-46, "-51,-41 -60,-48 -58,-58"), (-23, "-52,-29 -62,-24 -63,-13") })
        {
            c.Fill(Taper(whisker, 2.6, 2, 0), Ivory.Tint);
            c.Eye(-39, eye, 3.6, Gold, frown: 0);
        }
    }

    private static void Teapot(Canvas c)
    {
        var glaze = Gloss(Celadon);
        c.Ground(2, 56, 110);
        c.Alive(Bob(3, 0.6), (-58, -30), () =>
            c.Soft(Taper("-60,-26 -52,-38 -58,-50 -46,-64", 1, 7, 6, 0).With(Taper("-46,-32 -40,-42 -43,-52", 0, 4, 0)), "#FFFFFFD0", 1));
        c.Solid(Taper("32,-12 52,-22 64,-6 56,18 36,32", 9, 8, 9), glaze);
        c.Solid(Taper("-28,28 -48,16 -52,-6 -63,-19", 22, 15, 10, 8), glaze);
        c.Solid(Box(2, 51, 50, 10, 4), Gloss(Pine));
        c.Solid(Mirrored("0,-26 22,-24 42,-4 44,22 28,46 0,51").Move(2, 0), glaze)
            .Mark(Taper("-44,34 2,46 48,34", 9), Pine)
            .Inside(() =>
            {
                c.Fill(Taper("-30,32 -14,16 4,14 26,-2", 5, 3.4, 1).With(Taper("-4,15 8,25 22,26", 3, 1)), Navy.Deep);
                foreach (var at in Points("-18,10 6,6 26,0 20,25")) c.Flower(at.X, at.Y, at.X == 6 ? 10 : 7.5, Navy.Shifted(0.1), Snow);
            });
        c.Solid(Box(2, -24, 52, 8, 4), Metal(Brass));
        c.Alive(Bob(2, 0.3), (2, -28), () =>
        {
            c.Solid(Mirrored("0,-45 15,-40 23,-28! 0,-26").Move(2, 0), glaze, Curves("2,-44 -8,-28 | 2,-44 12,-28"));
            c.Solid(Mirrored("0,-62! 7,-53 5,-45 0,-43").Move(2, 0), Glass(Ruby));
        });
    }

    private static void Fan(Canvas c)
    {
        const int folds = 12;
        Point pin = (0, 32);
        Point On(double fold, double radius) => pin + Point.Polar(-152 + 124 * fold / folds, radius);
        c.Alive(Sway(14, 0.6), pin, () => Tassel(c, pin + (0, 2), 38, Nephrite));
        c.Alive(Sway(5, 1.2), pin, () =>
        {
            for (int rib = 0; rib <= folds; rib += 2) c.Solid(Taper(Segment(On(rib, -7), On(rib, 42)), 4, 6), Gloss(Lacquer).Edged(0.6));
            var paper = Polygon([.. Enumerable.Range(0, folds + 1).Select(fold => On(fold, 84 - fold % 2 * 3.5)),
                .. Enumerable.Range(0, folds + 1).Select(fold => On(folds - fold, 33))]);
            c.Solid(paper, Matte(Ivory).Flat(2)).Inside(() =>
            {
                c.Fill(Circle(26, -24, 12), Crimson.Mid);
                c.Fill(Smooth("-80,20! -56,-14 -44,-8 -28,-36 -12,-14 2,-22 22,0 44,-10 80,20!"), Down(Pine.Mid, Nephrite.Mid, Ivory.Mid));
                c.Line(Arc(pin.X, pin.Y, 80, -160, -20), Nephrite.Deep, 9);
                c.Line(Arc(pin.X, pin.Y, 74, -160, -20).With(Arc(pin.X, pin.Y, 35, -160, -20)), Brass.Mid, 2);
                c.Fill(All(Enumerable.Range(0, folds / 2).Select(pair => Polygon([pin, On(2 * pair + 1, 90), On(2 * pair + 2, 90)]))),
                    Walnut.Deep.Alpha(0.22));
            });
            foreach (int edge in new[] { 0, folds }) c.Solid(Taper(Segment(On(edge, -9), On(edge, 83)), 6, 7, 8), Gloss(Lacquer));
            c.Bead(pin, 4.6, Brass);
        });
    }

    // A royal seal: a block of jade with a turtle for its handle.
    private static void Seal(Canvas c)
    {
        var gilt = Gloss(Gold);
        c.Solid(Polygon("-46,-6 -32,-22 56,-22 40,-6").Rounded(1.5), Gloss(Jade.Shifted(0.2)).Flat(2));
        c.Solid(Polygon("40,-6 56,-22 56,22 40,40").Rounded(1.5), Gloss(Jade.Shifted(-0.3)).Flat(2));
        c.Solid(Box(-3, 17, 86, 46, 2), Glass(Jade).Flat(6)).Inside(() =>
        {
            c.Line(Box(-3, 15, 72, 30, 2), Nephrite.Deep, 1.6);
            foreach (int x in new[] { -26, -3, 20 }) c.At(x, 15, () => Fret(c, Nephrite.Tint, Nephrite.Ink), 1.05);
        });
        c.Solid(Taper("36,-30 48,-30 54,-38", 8, 0), gilt);
        foreach (string leg in new[] { "-16,-30 -22,-20 -28,-14", "26,-30 30,-20 25,-13" }) c.Solid(Taper(leg, 14, 11, 11), gilt);
        c.Alive(Sway(8, 0.6), (-20, -34), () =>
        {
            c.Solid(Taper("-16,-32 -32,-40 -37,-54", 16, 13, 13), gilt);
            c.Solid(Smooth("-58,-56 -48,-66 -34,-66 -29,-55 -40,-48 -53,-50"), gilt).Engrave(Curve("-58,-55 -49,-54 -43,-56"));
            c.Eye(-43, -60, 2.8, Gold, frown: 0);
        });
        c.Solid(Smooth("-24,-29! -16,-52 8,-63 32,-52 41,-29! 8,-24"), Metal(Gold)).Inside(() => c.Line(
            All(Points("8,-38 -11,-38 27,-38 -1.5,-54.5 17.5,-54.5").Select(at => Regular(at.X, at.Y, 11, 6))), Gold.Ink.Alpha(0.7), 1.4));
        c.Solid(Taper("-25,-30 8,-25 42,-30", 6), Metal(Gold));
        c.Alive(Sway(10, 0.6), (52, -20), () => Tassel(c, (54, -20), 50, Crimson));
    }

    // A palace lantern of six silken sides under a little roof.
    private static void Lantern(Canvas c) => c.Alive(Sway(5, 1.2), (0, -76), () =>
    {
        c.Halo(0, -10, 70, Fire.Mid);
        c.Ring(Circle(0, -72, 6), Metal(Brass), 3);
        c.Both(() => Tassel(c, (49, -44), 52, Crimson));
        var silk = Glowing(new("#FFFFF0", "#FFE48A", "#FF9A3A", "#B03A10"));
        Shape side = Polygon("18,-40 38,-43 33,20 16,25"), front = Polygon("-18,-40 18,-40 16,25 -16,25");
        c.Both(() => c.Solid(side, silk with { Ramp = silk.Ramp.Shifted(-0.16) }));
        c.Solid(front, silk).Inside(() =>
        {
            c.Fill(Taper("-12,24 -6,4 4,-8 6,-28", 3.4, 2.4, 0.6).With(Taper("-5,3 -10,-10 -9,-20", 2, 0.6)), Lacquer.Mid);
            foreach (var at in Points("6,-24 -9,-16 5,-5 -5,9")) c.Fill(Circle(0, -2.6, 2.3).Around(5).Move(at), Ruby.Mid);
        });
        c.Solid(side.Stroke(4).Both() + front.Stroke(4), Gloss(Lacquer).Edged(0.5));
        c.Solid(Polygon("-38,18 -16,23 16,23 38,18 28,34 -28,34").Rounded(2), Gloss(Sky.Shifted(-0.2)).Flat(3));
        c.Solid(Mirrored("0,-66 9,-65! 24,-53 42,-50 56,-56! 46,-41 22,-37 0,-36"), Gloss(Sky.Shifted(-0.2)),
            Curves("0,-64 0,-38 | 6,-63 18,-39 | -6,-63 -18,-39 | 14,-58 34,-42 | -14,-58 -34,-42"));
        c.Bead((0, -65), 5, Brass);
    });

    // The flaming pearl in its golden lotus.
    private static void Pearl(Canvas c)
    {
        c.Alive(Pulse(0.05, 0.4), (0, -6), () => c.Solid(
            Mirrored("0,-78! 10,-60 20,-55! 32,-66! 34,-48 42,-40! 58,-46! 53,-26 54,-14! 68,-12! 56,8 40,28 0,34"), Metal(Gold).Flat(6)));
        c.Solid(Circle(0, -10, 41), Glass(Jade)).Inside(() =>
        {
            c.Halo(4, 0, 36, "#F4FFD8");
            c.Fill(Taper(Spiral(0, -8, 29, 1.6), 0, 7, 6, 3), "#FFFFFF90");
        });
        c.Ring(Circle(0, -10, 42), Metal(Gold), 3.4);
        foreach (var tip in Points("60,10 38,14 14,20"))
            c.Both(() => c.Solid(Leaf((tip.X * 0.2, 48), tip, 22, -3), Metal(Gold)));
    }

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
        c.Line(scroll.Move(0.6, 0.9), light, 2);
        c.Line(scroll, dark.Alpha(0.8), 1.8);
    }

    /// <summary>A cloud of good omen, 130 across.</summary>
    private static void Wisp(Canvas c, Ramp ramp)
    {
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
        foreach (var tip in Points("20,-38 42,-22 54,4 27,-18")) c.Both(() => Petal(tip, 24));
        Petal((0, -32), 30);

        void Petal(Point tip, double width)
        {
            var petal = Sliver(root, tip, width, tip.X * 0.08);
            c.Line(petal, petals.At(0.1), 2);
            c.Fill(petal, Linear(root, tip, petals.At(0.95), petals.At(0.7), petals.At(0.3)));
            c.Fill(Sliver(root.Toward(tip, 0.3), tip, width * 0.16, tip.X * 0.06), petals.Tint.Alpha(0.5));
        }
    }

    private static void LilyPad(Canvas c, Shape round, Ramp green)
    {
        Point Edge(double angle) =>
            round.Middle + (Point.Polar(angle).X * round.Width * 0.6, Point.Polar(angle).Y * round.Height * 0.6);
        var pad = round - Polygon([round.Middle, Edge(40), Edge(64)]);
        c.Line(pad, green.Ink, 2);
        c.Fill(pad, Slant(green.At(0.62), green.At(0.3)));
        c.Inside(pad, () => c.Line(All(Steps(10).Select(share => Segment(round.Middle, Edge(share * 360)))), green.Tint.Alpha(0.4), 0.9));
    }

    private static void Plum(Canvas c, Point at, double radius)
    {
        var petals = Circle(0, -0.56, 0.45).Scale(radius).Around(5).Turn(c.Dice.Within(36)).Move(at);
        c.Line(petals, Blossom.Ink.Alpha(0.8), radius * 0.1);
        c.Fill(petals, Radial(at, radius, Blossom.Deep, Blossom.Mid, Blossom.At(0.86)));
        c.Line(Dots(Steps(6).Select(share => at + Point.Polar(share * 360, radius * 0.3))), Gold.Tint, radius * 0.17);
    }

    private static void Knot(Canvas c)
    {
        Tassel(c, (0, 2), 30, Crimson);
        c.At(0, -6, () =>
        {
            c.Around(4, () => c.Ring(Circle(0, -14, 4.6), Satin(Crimson), 3.8));
            c.Solid(Regular(0, 0, 14, 4).Rounded(2), Satin(Crimson).Flat(3)).Engrave(Curves("-7,-7 7,7 | 7,-7 -7,7"));
        });
    }

    private static void Bamboo(Canvas c)
    {
        foreach (int joint in new[] { 16, 0, -16 })
            c.At(-joint * 0.2, joint, () => c.Solid(Mirrored("0,-8 6,-8! 4.6,0 6,8! 0,8"), Gloss(Brass)), turn: 11);
        foreach (var (root, tip) in new (Point, Point)[] { ((2, -8), (27, -20)), ((2, -8), (28, 2)), ((-2, 8), (22, 20)) })
            c.Foliage(root, tip, 9, Nephrite, -2);
    }

    private static void Pendant(Canvas c)
    {
        c.Solid(Circle(0, 0, 18) - Circle(0, 0, 6), Gloss(Nephrite));
        c.Solid(Taper("0,-6 1,-14 0,-22", 4), Satin(Crimson));
        c.Bead((0, -22), 3.6, Crimson);
    }
}

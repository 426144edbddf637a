/*
 * Paints the backdrops of nine lobby pages. Draw hands each scene to Place, which opens a canvas
 * of 1386 by 640 with the origin in its middle, sets up a shared idle clip and then runs the
 * scene. A scene paints from back to front: sky or wall, distant things under haze, the ground,
 * then near things. Dusk comes late, and whatever is painted after it keeps its full light; the
 * moving parts, added with Alive, come there. Sky, floor and hall pieces come from Palace, and the
 * chips, coins and sacks from Riches.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>Where the lobby's pages play. Lists lie over the middle, so the life of a picture is at its foot and its sides.</summary>
public sealed class PagePlaces : ArtSet
{
    /// <summary>
    /// One Hour colours the sky, mountains, hills, water and haze of a scene, so that far things
    /// sink into the same air. Study uses Midnight too, for the view through its window.
    /// </summary>
    private static readonly Hour Midnight = new("#0A0B36", "#1C2272", "#4444A8", "#C9D2FF");
    private static readonly Hour Evening = new("#140A3A", "#3A1A6E", "#B0487C", "#FFD0A0");

    protected override void Draw()
    {
        Place("roofs", Roofs);
        Place("gate", Gate);
        Place("pond", Pond);
        Place("range", Range);
        Place("study", Study);
        Place("festival", Festival);
        // The three halls share one painter and differ only in the ramp of the felt and the colour
        // of the lamplight.
        Place("hall-holdem", c => Hall(c, Teal, "#2C8C7C"));
        Place("hall-baduki", c => Hall(c, Violet, "#9A4AA8"));
        Place("hall-baccarat", c => Hall(c, Crimson, "#B0503A"));
    }

    /// <summary>
    /// The set-up runs before the scene, so a scene holds only its painting and can count on a
    /// looping idle clip of 12 seconds. Roofs and Hall get the clip too, though they call no Alive
    /// themselves.
    /// </summary>
    private void Place(string name, Action<Canvas> draw) => Figure("pages/" + name, 1386, 640, c =>
    {
        c.Finest = 0.8;
        c.Motions.Clip("idle", 12, loop: true).Lively(("idle", 1));
        draw(c);
    });

    /// <summary>
    /// The horizon colour is reached at 0.72 of the height and held from there down. On a picture
    /// 640 high that is about y = 141, close to where the scenes set the foot of their mountains.
    /// </summary>
    private static void Night(Canvas c, Hour hour) => c.NightSky(hour.Top, hour.Middle.At(0.42), hour.Horizon.At(0.72), hour.Horizon);

    // The town below the palace, row behind row.
    private static void Town(Canvas c, Hour hour)
    {
        // The rows run from far to near: each is lower, larger and less hazy than the last, and
        // covers the foot of the one behind it. The nearest stands at 356, below the picture's
        // foot at 320, so only its upper part shows.
        foreach (var (y, scale, haze) in new[] { (214, 0.42, 0.62), (274, 0.62, 0.46), (356, 0.92, 0.3) })
        {
            c.Hazed(hour.Middle.Times(0.6), haze, () =>
            {
                // A dark ground from y down to y + 160 goes in before the houses, so the row
                // behind does not show between them.
                c.Fill(Box(0, y + 80, 1386, 160), "#0C0C30");
                // The remainder of y shifts each row sideways, so that the houses do not line up:
                // 214 starts at -680, 274 at -620 and 356 at -635. The gap shrinks with the scale,
                // 138.6 for the far row and 303.6 for the near one. The dice move each house a
                // little up or down.
                for (double x = -700 + y % 97; x < 800; x += 330 * scale) c.At(x, y + c.Dice.Within(12), () => c.LitHouse(), scale);
            });
        }
    }

    private static void Roofs(Canvas c)
    {
        Night(c, Midnight);
        c.FullMoon(282, -216, 36);
        c.Hazed(Midnight.Middle, 0.45, () => c.CurledCloud(330, -188, 0.55, Navy));
        c.Mountains(150, 170, Midnight, 0.7);
        Town(c, Midnight);
        // Dusk comes last here, so it darkens the edges of the town along with the sky.
        c.Dusk();
    }

    // Presents wait at the wall, and the magpie brings good news.
    private static void Gate(Canvas c)
    {
        Night(c, Midnight);
        c.FullMoon(400, -190, 54);
        c.Mountains(120, 190, Midnight, 0.72);
        c.Hazed(Midnight.Middle, 0.3, () =>
        {
            c.At(-470, 150, () => c.RedPine(Teal), 1.05);
            c.At(300, 150, () => c.RedPine(Teal), 0.7, flip: true);
        });
        c.GardenWall(132, 112);
        c.PolishedFloor(244, "#2C2860", "#100E30");
        c.At(0, 240, () => c.LitHouse(), 1.05);
        c.PlumBranch("700,-250 560,-216 440,-224 290,-196", 16);
        // Both paints its content a second time, mirrored about the middle, so one lamp at 226
        // gives the pair beside the gate.
        c.Both(() => c.At(226, 268, () => c.StoneLamp(), 0.8));
        c.Ground(-440, 290, 300);
        c.At(-500, 284, () => Present(c, Violet, Gold), 1.05);
        // This box stands on the lid of the one before it. A present is 83 high to the top of its
        // lid, so at scale 1.05 the lower one, standing at 284, ends near 197. Move or resize one
        // and the other must follow.
        c.At(-496, 196, () => Present(c, Jade, Ruby), 0.66, -5);
        c.At(-390, 296, () => Present(c, Ruby, Gold), 0.76);
        c.At(-620, 290, () => c.Sack(Cloth(Sand), Crimson, Piece.Coin), 0.8);
        c.Ground(450, 292, 260);
        c.At(390, 296, () => c.Sack(Cloth(Teal), Gold, Piece.Chip), 0.66);
        c.At(496, 292, () => Present(c, Pink, Sky), 0.92);
        c.Dusk(0.5);
        // The magpie stands on the knot of the last present: the knot's top is 94 above the foot,
        // which at scale 0.92 from 292 gives about 205. Alive and At get the same point, so change
        // both together.
        c.Alive(Sway(2, 4), (496, 204), () => c.At(496, 204, () => Magpie(c), 0.9));
    }

    /// <summary>A box tied with silk, 110 wide, that stands on the origin.</summary>
    public static void Present(Canvas c, Ramp paper, Ramp silk)
    {
        // The paper's pattern is filled inside the box, so flowers at the border are cut off at
        // its edge. The shade is a little darker than the lid's, which sets the two apart.
        c.Solid(Box(0, -34, 100, 68, 5), Gloss(paper.Shifted(-0.1)).Flat(5))
            .Inside(() => c.Fill(All(Rows(Box(0, -34, 100, 68), 30, 18).Select(at => Riches.Emblem.Scale(0.05).Move(at))), "#FFFFFF50"));
        // The lid is 12 wider than the box and overlaps its top by 7. The ribbon then has to come
        // after both, since it runs over lid and box in one piece.
        c.Solid(Box(0, -72, 112, 22, 5), Gloss(paper).Flat(5));
        c.Solid(Box(0, -41, 18, 84, 2), Satin(silk).Flat(3));
        c.Both(() => c.Solid(Smooth("0,-84! 16,-104 36,-102 34,-86"), Satin(silk), Curve("4,-86 22,-94")));
        // The knot covers the inner ends of the two loops of the bow.
        c.Solid(Circle(0, -86, 8), Satin(silk));
    }

    /// <summary>With a letter in its beak; it stands on the origin and looks left.</summary>
    public static void Magpie(Canvas c)
    {
        // Black feathers are a darkened Navy, so the bird keeps a blue sheen against the night.
        var black = Navy.Shifted(-0.3);
        // The legs come first, so that the body hides their upper ends. They end at y = 0, which
        // lets a caller set the bird on a point.
        c.Line(Curves("-4,-20 -8,0 | 8,-20 6,0"), Coal.Deep, 2.6);
        c.Solid(Taper("22,-38 56,-40 92,-58", 16, 15, 7), Gloss(Teal.Shifted(-0.1)));
        c.Solid(Smooth("-30,-62 -6,-64 20,-50 34,-34 8,-16 -22,-26"), Gloss(black)).Mark(Ellipse(-6, -22, 26, 19), Snow);
        c.Solid(Leaf((-12, -52), (46, -30), 22, -5), Gloss(Sky.Shifted(-0.16))).Mark(Ellipse(-4, -52, 15, 6), Snow);
        c.Solid(Circle(-26, -68, 16), Gloss(black));
        c.Bead((-31, -71), 2.8, Snow);
        c.At(-66, -52, () =>
        {
            c.Solid(Box(0, 0, 46, 30, 3), Matte(Ivory).Flat(2));
            c.Line("M-22-14L0 3L22-14", Sand.Deep, 1.4);
            c.Bead((0, 3), 5, Ruby);
        }, turn: -14);
        // The beak is painted after the letter, so its tip at (-58, -65) lies over the letter's
        // upper edge and seems to hold it. Painted earlier it would vanish behind the paper.
        c.Solid(Polygon("-39,-73 -58,-65 -39,-62"), Gloss(Iron));
    }

    // Friends meet at the pavilion and send lights over the water.
    private static void Pond(Canvas c)
    {
        Night(c, Midnight);
        c.FullMoon(330, -186, 50);
        c.Hazed(Midnight.Middle, 0.45, () => c.CurledCloud(250, -160, 0.7, Navy, flip: true));
        c.Mountains(90, 190, Midnight, 0.74);
        c.Hills(112, 50, Midnight, 0.4);
        // The water begins at 120, just below the hills' line at 112. Trees and bridge come after
        // it because they stand at 150 and 156, in front of the far shore.
        c.Water(120, Midnight, 330);
        c.Hazed(Midnight.Middle, 0.2, () =>
        {
            c.At(-600, 150, () => c.RedPine(Teal), 1.2);
            c.At(-400, 156, () => Bridge(c));
            c.At(590, 150, () => c.RedPine(Teal), 1.15, flip: true);
        });
        // A warm glow on the water below the pavilion, painted first so that the building stands
        // over it.
        c.Soft(Ellipse(430, 210, 90, 40), "#FF923140", 16);
        // Lights lower in the picture are nearer and so larger: y = 190 gives a scale of about
        // 0.58, y = 246 about 1.01.
        c.At(430, 160, () => c.Pavilion(), 1.05);
        foreach (var at in Points("-640,262 -540,300 -470,250 -330,292 300,286 520,262 620,300 -220,262 190,250"))
        {
            // A leaf is an ellipse with a wedge cut out from its middle. The cut is made at the
            // origin and the leaf moved afterwards, so the notch sits on the same side of every
            // leaf.
            var pad = (Ellipse(0, 0, 44, 13) - Polygon("0,0 30,14 12,16")).Move(at);
            c.Fill(pad, Down(Jade.At(0.3), Jade.At(0.12)));
            c.Line(pad, Jade.Mid.Alpha(0.3), 1);
        }
        c.PlumBranch("-700,-150 -600,-120 -500,-60 -390,-50", 18);
        c.Dusk(0.5);
        // Neighbouring lights alternate between 4 and 6, so they do not bob in step.
        foreach (var (index, at) in Points("-450,226 -300,196 -150,216 130,190 260,222 400,246").Index())
            c.Alive(Bob(2.5, index % 2 == 0 ? 4 : 6), at, () => c.At(at, () => LotusLight(c), 0.5 + (at.Y - 180) / 130));
    }

    private static void Bridge(Canvas c)
    {
        // One closed path: out along the upper curve and back along the lower one, which leaves
        // the opening under the bridge. The feet lie on y = 0.
        Shape arch = "M-190 0Q0-130 190 0H96Q0-92-96 0Z";
        // The reflection is the same arch turned over about y = 0 and pressed to 0.6 of its
        // height, so it meets the bridge at the feet.
        c.Fill(arch.Scale(1, -0.6), "#0A0B3370");
        c.Fill(arch, Down("#8C90CC", "#34386E"));
        Shape rail = "M-184-32Q0-158 184-32";
        // Eleven posts at equal shares of the rail follow its curve, each from 7 above it to 31
        // below. The rails are drawn after them and cross in front.
        c.Line(All(Steps(11).Select(share => Segment(rail.On(share).At + (0, -7), rail.On(share).At + (0, 31)))), Palace.Lacquer.Deep, 6);
        c.Line(rail.With(rail.Move(0, 15)), Palace.Lacquer.Mid, 4);
    }

    private static void LotusLight(Canvas c)
    {
        c.Halo(0, -8, 56, "#FFB04A80");
        c.Fill(Ellipse(0, 6, 30, 6), "#FFB04A50");
        // The outer petals come first and the upright one last, so each inner petal overlaps its
        // outer neighbours.
        foreach (var turn in new[] { -72, 72, -38, 38, 0 })
        {
            // A turn of 0 must point up, and with y growing downward that is an angle of -90. The
            // upright petal thus runs from (0, 4) to (0, -28).
            var petal = Leaf((0, 4), new Point(0, 4) + Point.Polar(turn - 90, 32), 17);
            c.Fill(petal, Down("#FF62CB", "#FFF3B8"));
            c.Line(petal, "#BF179090", 0.8);
        }
    }

    // The archers' ground: a mission is something to aim at.
    private static void Range(Canvas c)
    {
        Night(c, Evening);
        c.FullMoon(-470, -110, 58);
        c.Mountains(130, 210, Evening, 0.74);
        c.Hills(170, 60, Evening, 0.42);
        c.Hazed(Evening.Middle, 0.35, () =>
        {
            c.At(420, 190, () => c.Pavilion(), 0.9);
            c.At(-640, 200, () => c.RedPine(Teal), 1.3);
            c.At(640, 200, () => c.RedPine(Teal), 1.3, flip: true);
        });
        c.Fill(Box(0, 255, 1386, 130), Down("#2A2A58", "#0C1A2C"));
        // The blades are rooted at 322, just under the picture's foot, so their lower ends are out
        // of sight.
        c.Blades(-693, 693, 322, 34, "#0A3034");
        c.Dusk(0.5);
        // The poles stand on either side of the target at -430, and like it they are painted after
        // Dusk to stay bright.
        foreach (var (x, silk) in new[] { (-540, Sky), (-326, Ruby) }) Pennant(c, x, silk);
        c.At(-430, 250, () => Target(c));
    }

    private static void Pennant(Canvas c, double x, Ramp silk)
    {
        // The pole reaches from -75 to 215 and does not move. Only the silk is inside Alive, about
        // a point on the pole, and the bead at -78 caps the top.
        c.Fill(Box(x, 70, 5, 290), Across(Walnut.Mid, Walnut.Ink));
        c.Alive(Sway(3, 4), (x, -56), () =>
            c.Solid(Smooth("0,-68! 26,-66 44,-52 66,-46! 44,-36 24,-34 0,-22!").Move(x, 0), Satin(silk).Flat(5)));
        c.Bead((x, -78), 6, Gold);
    }

    private static void Target(Canvas c)
    {
        c.Ground(0, 4, 250);
        // The legs and the crossbar come before the disc, which hides where they meet.
        c.Both(() => c.Solid(Taper("30,-170 78,4", 16, 14), Wood(Walnut)));
        c.Solid(Box(0, -34, 150, 13, 4), Wood(Walnut).Flat(4));
        c.Solid(Circle(0, -150, 104), Matte(Sand.Shifted(-0.1)).Flat(14));
        c.Rope(Circle(0, -150, 98), 9, Sand);
        // The rings are full discs, painted from large to small; each covers the middle of the one
        // before. Another order would bury the smaller ones.
        foreach (var (radius, ramp) in new[] { (88, Snow), (70, Sky), (52, Snow), (36, Ruby) })
            c.Solid(Circle(0, -150, radius), Matte(ramp).Flat(2).Edged(0.5));
        c.Solid(Riches.Emblem.Scale(0.26).Move(0, -150), Metal(Gold).Flat(3));
        // Each arrow is drawn along the x axis with its point at the origin, then turned about the
        // place it hit. The first sits almost in the middle. The second is about 48 from it, in
        // the white ring between 36 and 52.
        foreach (var (hit, turn, ramp) in new[] { (new Point(2, -150), -34, Ruby), (new Point(-34, -184), -62, Jade) })
        {
            c.At(hit, () =>
            {
                c.Solid(Box(54, 0, 108, 5, 2), Wood(Sand));
                // One vane is written and the other is its mirror image across the shaft.
                foreach (var side in new[] { -1, 1 }) c.Solid(Polygon("72,2 84,13 110,13 102,2").Scale(1, side), Satin(ramp).Flat(2));
            }, turn: turn);
        }
        c.ChipStack(-70, 26, 27, Violet, 5);
        c.CoinStack(70, 30, 25, 4);
        c.LooseRuby((4, 22), 23, 12);
    }

    // The player sits before a round window, beside the screen of sun, moon and five peaks.
    private static void Study(Canvas c)
    {
        c.Fill(c.View, Down("#120C36", "#241652", "#160C34"));
        c.Hazed("#181044", 0.5, () =>
        {
            var screen = Box(160, 10, 860, 450);
            c.Inside(screen, () =>
            {
                c.Fill(screen, Down("#12307A", "#2A6AB0"));
                c.Fill(Circle(-110, -130, 38), Snow.Tint);
                c.Fill(Circle(430, -130, 38), Ruby.Mid);
                // The peaks are placed evenly about the screen's middle at 160, the outer pair
                // first and the tallest last, so the middle one stands in front.
                foreach (var (x, height) in new[] { (-170, 220), (490, 220), (-10, 280), (330, 280), (160, 350) })
                {
                    // Each peak is three shapes, one in front of the other, on the same foot. The
                    // outline is 100 high, so dividing by 100 turns a height into a scale: 350
                    // with a share of 0.52 gives 182. The foot at 236 lies just under the screen's
                    // edge at 235, where the clip hides it.
                    foreach (var share in new[] { 1, 0.76, 0.52 })
                    {
                        var peak = Mirrored("0,-100 12,-94 24,-66 38,-44 52,0! 0,0!").Scale(2.6 * share, height * share / 100).Move(x, 236);
                        c.Fill(peak, Down(Jade.At(0.5), Sky.At(0.14)));
                        c.Line(peak, Brass.Mid, 1.6);
                    }
                }
            });
            // Six leaves of 143 are set 143.2 apart, so together they cover the screen from -270
            // to 590. Change the size of the screen and these numbers must change too.
            c.Line(All(Steps(6).Select(share => Box(-198 + 716 * share, 10, 143, 450))), "#1C0716", 5);
            c.RedPillar(-630, -226, 250, 50);
            c.RedPillar(630, -226, 250, 50);
        });
        c.Hazed("#181044", 0.42, () => c.PaintedBeam(-240, 36));
        c.PolishedFloor(236, "#3A2050", "#120826");
        var window = Circle(-399, -8, 128);
        // The view is painted in the coordinates of the whole picture and only clipped by the
        // window, so moving the window alone would show another part of it.
        c.Inside(window, () =>
        {
            c.Fill(window, Down("#1C2272", "#5A5AC8"));
            c.FullMoon(-478, -84, 20);
            c.Mountains(112, 110, Midnight, 0.55, 20);
            c.PlumBranch("-260,-118 -320,-88 -380,-114", 10);
        });
        // The frame follows the view, since its 16 wide line covers the cut edge. The two brass
        // lines then run along its inner and outer sides.
        c.Line(window, "#1C0716", 16);
        c.Line(window.Grow(-7).With(window.Grow(8)), Brass.At(0.5), 2);
        c.Dusk(0.45);
        // The string grows with x, 1.25 at 440 and 11.25 at 520, so the two lanterns hang at
        // different heights.
        foreach (var x in new[] { 440, 520 }) c.Alive(Sway(2.4), (x, -262), () => c.PaperLantern(x, -262, (x - 430) / 8.0, Orange, 0.5));
    }

    private static void Festival(Canvas c)
    {
        Night(c, Evening);
        c.Mountains(150, 170, Evening, 0.7);
        Town(c, Evening);
        c.Dusk(0.4);
        Ramp[] papers = [Ruby, Orange, Jade, Pink, Sky];
        foreach (var from in new[] { -693, -231, 231 })
        {
            // Three cords of 462 follow one another from -693 to 693, each sagging to its middle.
            var cord = Curve("0,-270 231,-246 462,-270").Move(from, 0);
            c.Line(cord, "#2A1208", 2);
            // The first share is skipped because a cord begins where the last one ended, and two
            // lanterns would hang on one spot. Seven remain for five papers, so the colours start
            // again after the fifth.
            foreach (var (index, share) in Steps(8).Skip(1).Index())
                c.PaperLantern(cord.On(share).At.X, cord.On(share).At.Y, 2, papers[index % papers.Length], 0.36);
        }
        // Each burst is 6 smaller than the one before, from 76 down to 52. Here the index is not
        // wrapped, so there may be no more places than papers.
        foreach (var (index, at) in Points("-590,-110 580,-60 -540,50 0,-40 620,80").Index())
            c.Alive(Flicker(0.8, index % 2 == 0 ? 4 : 6), at, () => ShopTickets.Firework(c, at, 76 - 6 * index, papers[index]));
    }

    // A hall of tables; each game has one in its colour.
    private static void Hall(Canvas c, Ramp felt, Colour light)
    {
        var dark = felt.Ink.Mix(Colour.Night, 0.45);
        c.Fill(c.View, Down(dark, felt.At(0.12), dark));
        // The corner radius of 95 is half the width, which makes both ends of a window fully
        // round.
        foreach (var x in new[] { -560, -280, 0, 280, 560 }) c.LitLattice(Box(x, -30, 190, 280, 95), light, 20);
        c.PolishedFloor(140, felt.At(0.16), dark);
        c.Hazed(dark, 0.4, () =>
        {
            // Pillars stand between the windows, which are 280 apart, and the lanterns hang in
            // front of the windows.
            foreach (var x in new[] { -690, -420, -140, 140, 420, 690 }) c.RedPillar(x, -226, 146, 38);
            foreach (var x in new[] { -560, -280, 0, 280, 560 }) c.PaperLantern(x, -226, 40, Orange, 0.6);
        });
        // The beam reaches down to -225, so painting it after the pillars and strings hides their
        // upper ends at -226.
        c.Hazed(dark, 0.66, () => c.PaintedBeam(-242, 34));
        c.Hazed(dark, 0.45, () =>
        {
            foreach (var x in new[] { -280, 0, 280, -560, 560 }) c.At(x, 160, () => CardTable(c, felt), 0.6);
        });
        c.Hazed(dark, 0.12, () =>
        {
            // The front pair gets far less haze than the back row and a larger scale, which is
            // what gives the hall its depth.
            foreach (var x in new[] { -400, 0 }) c.At(x, 280, () => CardTable(c, felt), 1.05);
        });
        c.Dusk(0.55);
    }

    private static void CardTable(Canvas c, Ramp felt)
    {
        c.Ground(0, 70, 330);
        c.Fill(Box(0, 44, 170, 60, 8), Down(Walnut.Ink, Walnut.Deep));
        // The same ellipse, 10 lower and darker, shows below the table top as the thickness of its
        // edge.
        c.Fill(Ellipse(0, 10, 160, 44), Walnut.Ink);
        c.Fill(Ellipse(0, 0, 160, 44), Down(Walnut.Mid, Walnut.Deep));
        c.Fill(Ellipse(0, -1, 142, 35), Outward(felt.At(0.6), felt.At(0.24)));
        c.Line(Ellipse(0, -1, 142, 35).With(Ellipse(0, -1, 104, 23)), Brass.Mid.Alpha(0.6), 1.4);
        // Four cards, 18 wide and 22 apart, leave gaps of 4.
        foreach (var x in new[] { -33, -11, 11, 33 }) c.Fill(Box(x, 0, 18, 13, 2), Snow.Tint);
        c.ChipStack(-86, 4, 13, Ruby, 4);
        c.ChipStack(92, -2, 13, Sky, 5);
        c.CoinStack(70, 12, 12, 3);
    }
}

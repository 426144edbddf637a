/*
 * Draws the square with its church, houses and fireworks, the booth round the window, the signs,
 * and the curtain transition. Square works from the sky down to the near decorations, so each
 * layer covers the foot of the one behind it; Church leaves its masonry to Tower. Booth and
 * FrameLights both take the window shape and place their parts from its edges, and Board is the
 * plate under both Title and Ways. Procession brings in Donkey and Sweet, and Papers supplies the
 * colours of flags, confetti and sweets.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>Where the gooey kind plays: the square, its booth and its transition; and the signs of both kinds.</content>
public sealed partial class DodiraDeVozevezArt
{
    private static void Square(Canvas c, Hour hour, bool fireworks)
    {
        c.Finest = Rough;
        c.Stars(fireworks ? 0 : -160, fireworks ? 120 : 50);
        c.Orb(-474, -50, 98, hour.Light, craters: fireworks);
        if (fireworks)
        {
            foreach (var (at, ramp) in Points("-600,-190 430,-170 620,-120 -410,-210 540,-230").Zip(Papers))
                Firework(c, at, ramp);
        }
        else c.Cloud(520, -130, 260, hour, 0.6);
        c.Hills(70, 70, hour, 0.8);
        c.At(496, 176, () => Church(c, hour));
        foreach (var (house, ramp) in Points("-660,10 -560,70 -440,92 380,84 650,40").Zip([Orange, Teal, Pink, Lemon, Pink]))
            House(c, house, ramp, hour);
        // The ground starts at y 175 and must follow the buildings: house walls run down to 180
        // and the tower to 178, so it hides their lower edges.
        c.Fill(Box(0, 250, Scenery.Width, 150), Down(hour.Far(0.5).Mix(hour.Horizon, 0.25), hour.Far(0.15).At(0.4), hour.Far(0)));
        c.Line(Patterns.Repeat(Box(0, 205, Scenery.Width, 44), 44, 13, "M-17 0Q0-7 17 0"), hour.Light.Alpha(0.14), 2);
        c.Both(() =>
        {
            var saguaro = Taper("0,0 0,-130", 28, 26) + Taper("0,-46 -30,-54 -34,-96", 18, 18) + Taper("0,-66 28,-72 32,-108", 17, 17);
            c.Solid(saguaro.Move(618, 214), Matte(Ramp.Of(hour.Far(0.2).Mix(Moss.Deep, 0.5))))
                .Engrave(Curves("612,80 612,210 | 624,80 624,210"));
            c.Alive(Bob(2.5, 4), (530, -230), () => c.Hazed(hour.Top, 0.2, () => Bunting(c, Curve("360,-215 520,-214 700,-268"), 40)));
            // The bulbs hang 4 below this curve, and the wire is drawn 2 above it.
            foreach (var (at, _) in Curve("370,-150 540,-142 700,-178").Along(10)) c.Spark(at.X, at.Y + 4, 15, Gold.Mid);
            c.Line(Curve("370,-152 540,-144 700,-180"), hour.Far(0.1), 1.2);
        });
        c.Motes(18, Flight.Fall, () => c.Fill(Box(0, 0, 8, 5), c.Dice.Pick(Papers).Mid));
    }

    private static void Firework(Canvas c, Point at, Ramp ramp)
    {
        var name = c.FreeName("firework");
        // Each firework is shifted back by a random part of its 3-long cycle, so they do not go
        // off together. With 1.2 the nine starts are -1.2, 1.8 and so on up to 22.8, and the first
        // burst is already under way at time 0.
        var early = c.Dice.Between(0, 3);
        c.Layer(name, at, () => Burst(c, at, 78, ramp));
        double[] starts = [.. Enumerable.Range(0, 9).Select(round => round * 3 - early)];
        // The burst swells until 2.9 after its start and drops back to 0.1 at the next one. The
        // alpha keys below reach 0 at 2.2 and stay there until that start, so the drop is not
        // seen.
        c.Motions.Key("idle", name, "scale", starts.SelectMany(time => new[] { (time, 0.1), (time + 0.4, 0.85), (time + 2.9, 1.15) }));
        c.Motions.Key("idle", name, "alpha",
            starts.SelectMany(time => new[] { (time, 0.0), (time + 0.15, 1), (time + 1.1, 0.9), (time + 2.2, 0) }));
    }

    /// <summary>
    /// A box with a circle on top, whose total is exactly height. With width 20 and height 34 the
    /// box is 24 tall and the circle has radius 10. The height must be at least half the width, or
    /// the box would turn negative.
    /// </summary>
    private static Shape Archway(double x, double foot, double width, double height) =>
        Box(x, foot - (height - width / 2) / 2, width, height - width / 2) + Circle(x, foot - height + width / 2, width / 2);

    private static void Church(Canvas c, Hour hour)
    {
        c.Hazed(hour.Far(0.35), 0.55, () => Tower(c));
        // The lights are drawn outside Hazed, so the haze dulls the masonry but not the glow.
        // House does the same with its windows.
        c.Halo(0, -120, 46, Fire.Mid.Alpha(0.5));
        c.Fill(Circle(0, -12, 6).Around(6).With(Circle(0, 0, 4.4)).Move(0, -120), Fire.At(0.75));
        c.Fill(Archway(0, 0, 48, 72), Down(Fire.At(0.7), Fire.Deep));
    }

    private static void Tower(Canvas c)
    {
        c.Solid(Box(0, -292, 4, 30) + Box(0, -297, 18, 4), Metal(Gold));
        c.Solid(Mirrored("0,-282! 22,-268 35,-236! 0,-236"), Scales(Teal, 9));
        c.Solid(Box(0, -196, 74, 80), Matte(Sand).Flat(4));
        c.Solid(Box(0, -78, 104, 160), Matte(Sand).Flat(4));
        // The ledges come last to cover the joins at -236, under the dome, and at -158, between
        // the two blocks.
        foreach (var (y, width) in Points("-236,86 -158,116 -84,110")) c.Solid(Box(0, y, width, 9, 2), Matte(Orange).Flat(2));
        c.Fill(Archway(0, -166, 38, 58), Walnut.Ink);
        c.Solid(Mirrored("0,-212 9,-206 11,-190 16,-181! 0,-180"), Metal(Gold));
    }

    private static void House(Canvas c, Point roof, Ramp wall, Hour hour)
    {
        var front = Box(roof.X, (roof.Y + 180) / 2, 124, 180 - roof.Y);
        c.Hazed(hour.Far(0.3), 0.6, () =>
        {
            c.Fill(front, Slant(wall.Mid, wall.At(0.2)));
            c.Fill(Box(roof.X, roof.Y + 12, 124, 10), wall.Ink.Alpha(0.5));
            c.Fill(Polygon("-60,-16 60,-16 69,6 -69,6").Move(roof), Down(Pepper.At(0.7), Pepper.Deep));
            c.Line(All(Steps(12).Select(share => Segment(roof + (share * 112 - 56, -15), roof + (share * 128 - 64, 5)))), Pepper.Ink, 1.4);
        });
        // Storeys are 62 apart and stop above the ground. A roof at y 10 gives window feet at 72
        // and 134; one at 92 gives a single storey at 154.
        for (var foot = roof.Y + 62; foot < 176; foot += 62)
        {
            foreach (var x in new[] { roof.X - 28, roof.X + 28 })
            {
                c.Halo(x, foot - 16, 34, Fire.Mid.Alpha(0.3));
                c.Fill(Archway(x, foot, 20, 34), Down(Fire.At(0.75), Fire.At(0.42)));
                c.Line(Segment((x, foot), (x, foot - 34)).With(Segment((x - 13, foot - 12), (x + 13, foot - 12))), hour.Far(0.15), 2);
            }
        }
    }

    /// <summary>Flags of cut paper that hang from a line.</summary>
    private static void Bunting(Canvas c, Shape line, double width, int first = 0)
    {
        c.Line(line, Ivory.Deep, width * 0.04);
        var holes = Leaf((0, -1.6), (0, -10), 4.6).Around(6).Move(0, 20) + Regular(13, 7, 3, 4).Both() + Regular(13, 32, 3, 4).Both();
        // One flag is 38 wide with its top edge centred on the origin, where it hangs from the
        // line. The five scallops are 7.6 apart with radius 3.8, so they just touch and fill the
        // lower edge from -19 to 19.
        var flag = Box(0, 19, 38, 38) + Union(Steps(5).Select(share => Circle(share * 30.4 - 15.2, 38, 3.8))) - holes;
        foreach (var (index, (at, angle)) in line.Along((int)(line.Length / (width * 1.1))).Index())
        {
            var paper = Papers[(index + first) % Papers.Length];
            c.At(at, () => c.Fill(flag, Down(paper.At(0.45), paper.At(0.68).At(0.25), paper.At(0.5))), width / 38, angle);
        }
    }

    private static void Booth(Canvas c, Shape window)
    {
        c.Finest = Rough;
        c.Bars(window, 18, Gloss(Gooey.Paint.Shifted(-0.16)).Flat(4));
        c.Sides(window, 9.5, length =>
        {
            // Ornaments stop 25 short of each end, which keeps them clear of the corner flowers. A
            // side of 270 gets 12 places from -110 to 110, 20 apart; even ones become lozenges,
            // odd ones dots.
            Point[] places = [.. Steps((int)(length / 22)).Select(share => new Point((share - 0.5) * (length - 50), 0))];
            c.Fill(All(places.Where((_, index) => index % 2 == 0).Select(at => Polygon("-9,0 0,-6 9,0 0,6").Move(at))), Gooey.Trim.Mid);
            c.Line(Dots(places.Where((_, index) => index % 2 == 0)), Gooey.Paint.Ink, 3.4);
            c.Line(Dots(places.Where((_, index) => index % 2 == 1)), Ivory.Mid, 6.5);
        });
        c.Ring(window.Grow(1), Gloss(Gooey.Trim), 3.4);
        Bunting(c, Curve($"-72,{window.Top - 44} 20,{window.Top - 38} 112,{window.Top - 44}"), 26);
        c.Corners(window, 11, () =>
        {
            c.Vine(Curve("0,0 44,0"), 19, Moss);
            c.Vine(Curve("0,0 0,44"), 19, Moss);
            Marigold(c, 0, 0, 21, Lemon, Pepper);
        });
    }

    // In free spins the booth glows, and drips or burns.
    private static void FrameLights(Canvas c, Shape window, Kind kind)
    {
        c.Motions.Clip("idle", 4, loop: true).Lively(("idle", 1));
        // The neon box is centred on the origin, as are the heights below, so the window is
        // expected to be centred there too.
        c.Alive(Flicker(0.5, 1), default, () => c.Neon(Box(0, 0, window.Width + 42, window.Height + 42, 12), kind.Colour, 3.4));
        c.Both(() =>
        {
            foreach (double y in new[] { -130, -40, 50, 140 })
            {
                Point at = (window.Right + 13, y);
                if (kind.Burns) c.Alive(Pulse(0.16, c.Dice.Between(0.4, 0.8)), at + (0, 40), () => c.Flame(at.X + 4, y + 40, 58, GasFlame));
                else c.Alive(Bob(7, 2), at, () => c.At(at, () => Sweet(c, c.Dice.Pick(Papers)), 0.85, 70 + y / 4));
            }
        });
    }

    private static void Board(Canvas c, double width, Kind kind)
    {
        var board = Box(0, 0, width, 42, 14);
        c.Shadow(board, 4);
        c.Solid(board, Gloss(kind.Paint.Shifted(-0.36)).Flat(6) with { Shine = 0 });
        c.Ring(board, Gloss(kind.Trim), 4.5);
    }

    private static void Title(Canvas c, Kind kind)
    {
        c.Finest = Medium;
        c.Motions.Clip("idle", 4, loop: true).Clip("expect", 0.5, loop: true).Lively(("idle", 0.4), ("expect", 1.6));
        // The glow stays hidden until the expect clip shows it. It is 8 wider and 4 taller than
        // the board drawn over it, so a rim stands out, and its alpha ends at the 0.4 it began
        // with, so the loop has no jump.
        c.Layer("glow", default, hidden: true, draw: () => c.Glow(Box(0, 0, 240, 46, 14), Gold.Mid, 6));
        c.Motions.Key("expect", "glow", "show", "0:1").Key("expect", "glow", "alpha", "0:0.4 0.25:1 0.5:0.4");
        Board(c, 232, kind);
        var letters = Typeface.Shout.Write(kind.Title, 24, 0.6).Move(0, -2);
        c.Alive(Pulse(0.05, 1), default, () => c.Lettering(letters, Gloss(kind.Burns ? GasFlame : Pink.Shifted(0.12)).Flat(3), null, 4));
        c.Both(() => c.Alive(Sway(14, 1), (116, -14), () => c.At(116, 4, () => Pod(c, Pepper), 0.95, -14)));
    }

    private static void Ways(Canvas c, Kind kind)
    {
        Board(c, 200, kind);
        c.Word(Typeface.Plump.Write("WAYS", 16, 0.6).Move(54, 0), Lemon, kind.Paint.Ink);
    }

    private static void StartPanel(Canvas c, Kind kind)
    {
        // Zip pairs the words of the title with two places, so a single word fills the left one
        // and a third would not be drawn.
        foreach (var (at, word) in Points("-176,0 176,0").Zip(kind.Title.Split(' ')))
            c.Word(Typeface.Shout.Write(word, 38, 1).Move(at), Lemon, kind.Colour.Ink);
    }

    // Two striped blankets close; the donkey swings before them and bursts into sweets.
    private static void Procession(Canvas c)
    {
        c.Finest = 1.4;
        c.Doors(() =>
        {
            Ramp[] wool = [Pepper, Orange, Lemon, Teal, Violet, Pink];
            // Eleven stripes, 60 apart, run from y -300 to 300. Each is 61 high, so it overlaps
            // the next by 1 and no seam shows. The drawing covers x from 0 to 720, one half of the
            // pair.
            for (var stripe = 0; stripe < 11; stripe++)
            {
                var ramp = wool[stripe % wool.Length];
                var y = stripe * 60 - 300;
                c.Fill(Box(360, y, 720, 61), Down(ramp.At(0.1), ramp.At(0.4), ramp.At(0.56), ramp.At(0.4), ramp.At(0.1)));
                c.Line(Curve(string.Join(' ', Enumerable.Range(0, 37).Select(x => $"{x * 20},{y + (x % 2 * 2 - 1) * 8}!"))),
                    ramp.Tint.Alpha(0.55), 4);
            }
            // Alternating dark and faint stops turn the flat stripes into hanging folds. The
            // bunting follows, so the folds do not darken it.
            c.Fill(Box(360, 0, 720, 660),
                Across([.. Enumerable.Range(0, 13).Select(fold => (Stop)Colour.Night.Alpha(fold % 2 == 0 ? 0.42 : 0.04))]));
            Bunting(c, Curve("0,-300 340,-240 720,-310"), 74);
        });
        c.Emblem(Gold, () => c.ActsIn(Curtains.Play, 1.4, () => Donkey(c)), 2.3, casts: false);
        c.Swarm(16, 90, 240, number => Sweet(c, Papers[number % Papers.Length]));
    }
}

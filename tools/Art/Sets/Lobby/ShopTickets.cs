/*
 * Paints lottery tickets, the ribbon headings of offers and results, a slot machine and the boards
 * that advertise videos. Draw pairs each picture's name with its drawing. Ticket and Headline are
 * frames that take a drawing as an argument: the sign on the stub, or the scene behind the ribbon.
 * Signs and scenes are built round the origin and the frame decides where and when they are
 * painted. Fan is also a product in ShopGoods, whose Crown appears here on tickets and in scenes,
 * and the boards come from ShopPlaces.Plate.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>The lottery tickets with what stands on them, the heads of offers and results, and what advertises.</summary>
public sealed class ShopTickets : ArtSet
{
    protected override void Draw()
    {
        (string Name, Ramp Paper, Action<Canvas> Sign)[] tickets =
        [
            ("luck", Sky, c => c.Solid(Riches.Emblem.Scale(0.54), Gloss(Jade))),
            ("great", Crimson, c => c.Lettering(Typeface.Slab.Write("7", 92), Gloss(Crimson).Flat(6), Metal(Gold), 6)),
            ("normal", Jade.Shifted(-0.1), c => c.Solid(Polygon("14,-58 -34,10 -6,10 -16,58 36,-14 6,-14"), Metal(Gold).Cut())),
            ("coin", Orange, c => c.LooseCoin(default, 50, -10, 0.98)),
            ("premium", Violet, c => c.LooseRuby((0, -2), 56)),
            ("royal", Navy, c => c.At(0, 36, () => ShopGoods.Crown(c))),
        ];
        // Each sign is drawn round the origin, and Ticket moves it to the stub. Crown stands on
        // the origin and rises to about y = -76, so the royal ticket lowers it by 36 to bring its
        // middle there.
        foreach (var (name, paper, sign) in tickets) Picture("advertising/img_ticket_bg_" + name, 680, 320, c => Ticket(c, paper, sign));
        Picture("advertising/img_scratching_area", 420, 120, Foil);
        (string Name, Piece[] Holds)[] heaps =
        [
            ("", [Piece.Chip, Piece.Coin, Piece.Ruby]), ("2", [Piece.Chip]), ("3", [Piece.Ruby, Piece.Chip]),
            ("4", [Piece.Coin]), ("5", [Piece.Coin, Piece.Ruby]),
        ];
        foreach (var (name, holds) in heaps) Picture("advertising/img_deco_beautychip" + name, Box(0, 0, 440, 380), c => Heaps(c, holds));

        Offer("event_healing00_bg", Teal, Sunrise);
        Offer("event_healing01_bg", Pink, Blossoms);
        Offer("event_Maid_goods00_bg", Violet, Aces);
        Offer("event_Maid_goods01_bg", Crimson, Fireworks);
        Picture("roulette/result", 560, 200, c => Headline(c, Crimson, 420, Stars));
        Picture("freeAdvertising/img_freevideo_bg", 350, 364, Station);
        Picture("freeAdvertising/img_freevideo_bg_1", 404, 118, c => ShopPlaces.Plate(c, Box(0, 0, 386, 100, 14), Violet));
        Picture("freeAdvertising/img_freevideo_btn", 48, 48, PlaySign);
        Picture("shop/slot-machine", 460, 440, SlotMachine);
    }

    /// <summary>A rocket's burst.</summary>
    public static void Firework(Canvas c, Point at, double radius, Ramp ramp)
    {
        c.Halo(at.X, at.Y, radius, ramp.Mid.Alpha(0.4));
        // Shares 0 and 1 point the same way, so the first is dropped. That leaves 18 rays from 20
        // to 360 degrees, 20 apart.
        double[] angles = [.. Steps(19).Skip(1).Select(share => 360 * share)];
        c.Fill(All(angles.Select(angle => Sliver(at + Point.Polar(angle, radius * 0.2), at + Point.Polar(angle, radius * 0.86), 2.4))),
            ramp.At(0.8));
        // Each ray gets a dot at the full radius and one at 0.66 of it, turned by 10 degrees to
        // fall halfway to the next ray. With another number of rays the 10 has to change to half
        // their new gap.
        c.Line(Dots(angles.SelectMany(angle => new[] { at + Point.Polar(angle, radius), at + Point.Polar(angle + 10, radius * 0.66) })),
            ramp.Tint, 3);
    }

    /// <summary>Three tickets in a fan that stands on the origin.</summary>
    public static void Fan(Canvas c)
    {
        // The outer tickets come first and the middle one last, so that it lies on top.
        foreach (var (turn, paper) in new[] { (-28, Ruby), (28, Jade), (0, Navy) })
        {
            // The tickets swing about (0, 30), 112 from their middles, and each is turned by the
            // angle it is moved by, as cards in a hand are. Turn 0 puts the middle at (0, -82); 28
            // puts it near (53, -69).
            c.At(new Point(0, 30) + Point.Polar(turn - 90, 112), () =>
            {
                // Bites of radius 4.4 along both short edges, at x = -30, -15, 0, 15 and 30.
                var teeth = All(Steps(5).SelectMany(share => new[] { -70, 70 }.Select(y => Circle(60 * share - 30, y, 4.4))));
                // The two notches at y = 34 mark the ends of the dotted tear line drawn at the
                // same height.
                c.Solid(Box(0, 0, 82, 140, 5) - teeth - Circle(41, 34, 7).Both(), Gloss(paper).Flat(3));
                c.Line(Box(0, -16, 62, 84, 6), Gold.Mid, 1.8);
                c.Line(Dots(Steps(8).Select(share => new Point(56 * share - 28, 34))), paper.Ink, 2.4);
                c.At(0, 2, () => ShopGoods.Crown(c), 0.48);
            }, turn: turn);
        }
        c.ChipStack(-70, -6, 25, Violet, 4);
        c.CoinStack(70, -6, 24, 4);
        c.Glints("-60,-156 78,-150");
    }

    // The stub with its sign at the left; the foil lies round 76, 14.
    private static void Ticket(Canvas c, Ramp paper, Action<Canvas> sign)
    {
        // The x of the line where the stub is torn off. The notches, the dots and the stub's
        // darker ground all follow it; the frames and the sign at x = -238 do not.
        const double tear = -164;
        // Nine bites down each side, 29 apart, from y = -116 to 116.
        var teeth = All(Steps(9).SelectMany(share => new[] { -320, 320 }.Select(x => Circle(x, 232 * share - 116, 8))));
        var ticket = Box(0, 0, 640, 280, 14) - teeth - Circle(tear, -140, 15) - Circle(tear, 140, 15);
        c.Shadow(ticket, 8, 0.7);
        c.Line(ticket, paper.Ink, 3);
        c.Fill(ticket, Slant(paper.At(0.66), paper.At(0.42), paper.At(0.24)));
        // Rays and arcs run far past the paper, so they are clipped to the ticket, bites and
        // notches included.
        c.Inside(ticket, () =>
        {
            c.Rays(76, -90, 420, paper.Tint.Alpha(0.3), 22);
            c.Line(All(Rows(Box(76, 110, 500, 70), 40, 12).Select(at => Arc(at.X, at.Y, 20, -160, -20))), paper.Tint.Alpha(0.2), 1.2);
            c.Fill(Box(tear - 80, 0, 160, 280), Down(paper.At(0.26), paper.At(0.1)));
            c.Rays(-238, 0, 130, Gold.Mid.Alpha(0.5), 14);
        });
        // Twenty dots, 12 apart, from y = -114 to 114, which keeps them between the two notches.
        c.Line(Dots(Steps(20).Select(share => new Point(tear, 228 * share - 114))), paper.Ink, 4);
        var frame = Box(76, 0, 448, 252, 12);
        c.Line(frame.With(Box(-238, 0, 122, 252, 12)), Down(Gold.Tint, Gold.Mid, Gold.Deep), 2.6);
        foreach (var at in Points("-128,-106 280,-106 -128,106 280,106 -238,-96 -238,96"))
            c.Fill(Riches.Emblem.Scale(0.11).Move(at), Gold.Tint);
        c.Solid(Box(76, 22, 424, 124, 17), Metal(Gold).Flat(3));
        // The well under the foil is centred on (76, 22). At 412 by 112 it is slightly smaller
        // than the 414 by 114 that Foil paints, so the foil can cover it whole and still leave the
        // gold edge showing.
        c.Fill(Box(76, 22, 412, 112, 12), Outward(paper.At(0.2), Navy.Ink));
        c.At(-238, 0, () => c.Lifted(() => sign(c), 4));
        c.Glints("-270,-48 -200,40");
    }

    private static void Foil(Canvas c)
    {
        // Two units narrower than the well's gold frame on every side would already be too wide,
        // so this size depends on the boxes in Ticket: 414 by 114 lies between the 412 by 112 well
        // and its 424 by 124 frame.
        var foil = Box(0, 0, 414, 114, 13);
        c.Fill(foil, Slant(Steel.Tint, Steel.At(0.66).At(0.4), Steel.Tint.At(0.55), Steel.At(0.5)));
        c.Inside(foil, () => c.Fill(All(Rows(foil, 44, 22).Select(at => Riches.Emblem.Scale(0.1).Move(at))), Steel.Deep.Alpha(0.14)));
    }

    // Left and right of the partner, who is cut off by the ticket at y = 185.
    private static void Heaps(Canvas c, Piece[] holds)
    {
        c.Both(() => c.Heap(Smooth("70,180! 96,136 134,104 164,134 178,180!"), 19, holds));
        foreach (var (index, at) in Points("-150,40 160,20 -186,-40 140,-70 -130,-110").Index())
        {
            // The pieces shrink by 2 from one to the next, 21 down to 13, and get a random turn.
            double size = 21 - 2 * index, turn = c.Dice.Within(50);
            // The kinds repeat in the order given: chip, coin, ruby go on with chip and coin for
            // the last two places. The list must not be empty, since the remainder by 0 would
            // throw. What is neither chip nor coin is drawn as a ruby.
            if (holds[index % holds.Length] == Piece.Chip) c.LooseChip(at, size, Violet, turn, 0.75);
            else if (holds[index % holds.Length] == Piece.Coin) c.LooseCoin(at, size, turn, 0.75);
            else c.LooseRuby(at, size, turn);
        }
        c.Glints("-196,84 190,-20 110,-130");
    }

    /// <summary>
    /// The ribbon of 560 on a picture of 700 leaves 70 at each side; the tails take 62 of it. The
    /// result's 420 on 560 leaves the same.
    /// </summary>
    private void Offer(string name, Ramp ramp, Action<Canvas> behind) =>
        Picture("offer_product/" + name, 700, 200, c => Headline(c, ramp, 560, behind));

    // The words stand on the ribbon, round y = 34.
    private static void Headline(Canvas c, Ramp ramp, double width, Action<Canvas> behind)
    {
        // The scene is painted before the ribbon, which covers roughly y = 0 to 65. A scene can
        // therefore end in a plain cut there, as Sunrise does at y = 20, and nobody sees the edge.
        c.Lifted(() => behind(c), 3);
        c.Both(() => c.Solid(Polygon("-30,18 60,22 36,54 62,86 -30,82").Move(width / 2, 0), Satin(ramp.Shifted(-0.26)).Flat(6)));
        var band = Box(0, 0, width, 66).Arched(2600).Move(0, 32);
        c.Shadow(band, 5);
        c.Solid(band, Metal(Gold).Flat(3));
        // Shrinking the band by 4 leaves that much of the gold beneath as a border.
        c.Solid(band.Grow(-4), Satin(ramp.Shifted(-0.2)).Flat(8).Edged(0.5));
    }

    private static void Stars(Canvas c)
    {
        // The small stars turn about their own middle, hence the second argument; the mirrored one
        // leans the other way. The large star follows and overlaps both.
        c.Both(() => c.Solid(Star(76, -14, 36, 18).Turn(18, (76, -14)), Metal(Gold).Cut()));
        c.Solid(Star(0, -34, 56, 28), Metal(Gold).Cut());
    }

    private static void Station(Canvas c)
    {
        var board = Box(0, 0, 336, 348, 18);
        ShopPlaces.Plate(c, board, Violet);
        // Plate has already filled the board, so the rays are laid over it and clipped to the same
        // shape.
        c.Inside(board, () => c.Rays(0, -50, 260, Violet.Tint.Alpha(0.4)));
        c.Solid(Box(0, -64, 250, 168, 24), Metal(Gold).Flat(4));
        c.Solid(Box(0, -64, 240, 158, 20), Gloss(Palace.Lacquer).Flat(6));
        c.Beads(Box(0, -64, 222, 140, 14), 3.6, Ivory, 12);
        c.Solid(Box(0, -64, 202, 120, 10), Glass(Navy).Flat(6));
        c.Solid(Polygon("-24,-100 40,-64 -24,-28").Rounded(6), Metal(Gold).Flat(7));
        // The fan stands at y = 168, close above the board's lower edge at 174, and being last it
        // overlaps whatever it reaches of the screen.
        c.At(0, 168, () => Fan(c), 1.04);
    }

    private static void PlaySign(Canvas c)
    {
        c.Solid(Circle(0, 0, 21), Gloss(Violet).Flat(3));
        // The triangle reaches 7 to the left and 13 to the right, which puts its centre of gravity
        // almost on the middle of the disc.
        c.Solid(Polygon("-7,-11 13,0 -7,11").Rounded(2), Gloss(Ivory).Flat(2));
    }

    private static void SlotMachine(Canvas c)
    {
        c.Ground(0, 196, 420);
        // The lever precedes the cabinet, whose edge at x = 170 hides where it begins.
        c.Solid(Taper("160,40 196,30 204,-80", 22, 13, 10), Metal(Steel));
        c.Solid(Circle(204, -92, 22), Gloss(Ruby));
        c.Solid("M-170 170V-70A170 130 0 0 1 170-70V170Z", Metal(Gold).Flat(6));
        c.Solid("M-160 164V-70A160 120 0 0 1 160-70V164Z", Gloss(Palace.Lacquer).Flat(12));
        c.Beads("M-144-70A144 104 0 0 1 144-70", 6, Ivory, 13);
        c.Lettering(Typeface.Slab.Write("SLOT", 44).Move(0, -102), Metal(Gold).Flat(3));
        c.Solid(Box(0, 14, 300, 146, 16), Metal(Gold).Flat(5));
        // Three windows of 88, set 94 apart, leave gaps of 6 and a gold border of 12 inside the
        // frame of 300.
        foreach (var x in new[] { -94, 0, 94 })
        {
            c.Fill(Box(x, 14, 88, 126, 8), Down(Snow.Deep, Snow.Tint.At(0.3), Snow.Tint.At(0.7), Snow.Deep));
            c.Lettering(Typeface.Slab.Write("7", 70).Move(x, 12), Gloss(Crimson).Flat(5), Metal(Gold));
        }
        c.Solid(Box(0, 134, 230, 46, 14), Gloss(Coal).Sunk());
        // The coins come after the tray and cover its lower part, so they seem to pour out of it.
        c.Heap(Smooth("-150,196! -90,156 0,128 90,156 150,196!"), 21, Piece.Coin);
        c.Glints("-150,-150 130,-176 -190,60", 20);
    }

    private static void Sunrise(Canvas c)
    {
        // Intersecting with a box that ends at y = 20 cuts the lower part off the star and the
        // disc alike, which makes a sun half risen behind the ribbon.
        c.Solid(Star(0, 10, 104, 80, 18) & Box(0, -50, 300, 140), Glowing(Gold.Shifted(-0.14)).Flat(6));
        c.Solid(Circle(0, 10, 72) & Box(0, -50, 300, 140), Gloss(Fire));
        c.Both(() =>
        {
            c.CurledCloud(190, -8, 0.9, Teal.Shifted(0.14));
            c.CurledCloud(82, -2, 0.66, Snow);
        });
    }

    private static void Blossoms(Canvas c)
    {
        c.Both(() =>
        {
            c.Solid(Taper("40,10 130,-30 210,-28 280,-56", 12, 8, 3), Matte(Walnut));
            // The points run from the branch's tip inwards, so the flowers grow from 19 to 28
            // towards the heart.
            foreach (var (index, at) in Points("262,-50 214,-22 166,-44 112,-20").Index())
                c.Flower(at.X, at.Y, 19 + 3 * index, Pink.Shifted(0.2), Gold);
        });
        c.Solid(Heart(0, -34, 58), Gloss(Ruby));
    }

    private static void Aces(Canvas c)
    {
        c.Both(() => c.Heap(Smooth("90,6! 130,-28 190,-40 240,-18 262,6!"), 18, Piece.Chip, Piece.Coin));
        // Dark and red take turns by index, and each card overlaps the one to its left.
        foreach (var (index, turn) in new[] { -33, -11, 11, 33 }.Index())
        {
            var ink = index % 2 == 0 ? Coal.Deep : Crimson.Mid;
            // As in Fan, place and turn share one angle, here about (0, 90) at a distance of 128.
            // The lower ends of the cards fall behind the ribbon.
            c.At(new Point(0, 90) + Point.Polar(turn - 90, 128), () =>
            {
                c.Solid(Box(0, 0, 74, 104, 8), Matte(Snow).Flat(2));
                c.Fill(Typeface.Slab.Write("A", 20).Move(-21, -34), ink);
                c.Fill(Riches.Emblem.Scale(0.2), ink);
            }, turn: turn);
        }
    }

    private static void Fireworks(Canvas c)
    {
        foreach (var (x, y, ramp) in new[] { (-210, -36, Sky), (214, -34, Jade), (-116, -48, Gold), (118, -50, Pink) })
            Firework(c, (x, y), 46, ramp);
        // The crown is painted last, over the inner bursts, and its foot at y = 6 is covered by
        // the ribbon.
        c.At(0, 6, () => ShopGoods.Crown(c), 1.3);
    }
}

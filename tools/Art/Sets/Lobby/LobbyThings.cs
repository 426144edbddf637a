/*
 * Draws small lobby pictures and one animated figure. Draw pairs a name and a size with a painter,
 * and the painters work around the centre of their canvas, so coordinates run to half the width
 * and height on either side. Painters keep their outlines just within those bounds, and variants
 * such as the tables share one painter that takes a colour ramp. The animated lights tie layers to
 * motion keys by name.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>Single pictures of the lobby: the day's notice, the roulette's banner, the attendance's heaps, the rooms' tables.</summary>
public sealed class LobbyThings : ArtSet
{
    protected override void Draw()
    {
        Picture("notice/today", 632, 266, Today);
        Picture("banner/roulette", 296, 90, RouletteBanner);
        Picture("attend/img_icon_chip3", 112, 84, Chips);
        Picture("attend/img_icon_coin3", 112, 84, Coins);
        Picture("attend/img_icon_ruby3", 112, 84, Rubies);
        // The lambdas only fix the felt's ramp, so a change to Table reaches the three room
        // pictures together.
        Picture("rooms/table-holdem", 140, 84, c => Table(c, Teal));
        Picture("rooms/table-baduki", 140, 84, c => Table(c, Violet));
        Picture("rooms/table-full", 140, 84, c => Table(c, Crimson.Shifted(-0.25)));
        Picture("rooms/guest", 28, 30, Guest);
        Picture("rooms/seat", 18, 18, FreeSeat);
        Figure("lobby/slot-lights", 184, 312, SlotLights);
        Picture("lobby/fold", 20, 20, c => c.Line("M-7-6L-1 0L-7 6M1-6L7 0L1 6", "#C9D0FF", 2.6));
    }

    private static void Today(Canvas c)
    {
        // Leaves 2 free on each side of the 632 by 266 picture, enough for the outer half of the
        // 2.4 border.
        var card = Box(0, 0, 628, 262, 14);
        c.Inside(card, () =>
        {
            c.NightSky("#12104A", "#3A2A96 0.6", "#8A3C9C");
            c.FullMoon(190, -44, 70);
            c.Hazed("#3A2A96", 0.45, () =>
            {
                // At half size and with their feet at y 150 or lower, the houses stand below the
                // card's bottom edge at 131, so only their upper parts show.
                foreach (var (x, y) in new[] { (-250, 158), (-90, 166), (70, 150) }) c.At(x, y, () => c.LitHouse(), 0.5);
            });
            c.PlumBranch("320,-120 260,-106 190,-116 110,-104", 10);
            c.Ground(190, 120, 250);
            c.At(190, 112, () => c.Chest(Palace.Lacquer, Pink, Piece.Chip, Piece.Coin, Piece.Ruby), 1.05);
            c.At(86, 124, () => PagePlaces.Present(c, Jade, Gold), 0.56);
            c.ChipStack(282, 114, 22, Violet, 5);
            c.Glints("104,-10 272,-24 150,-60");
            c.Word(Typeface.Shout.Write("매일 받는 선물", 40).Move(-126, -78), Gold);
            foreach (var (row, line) in new[] { "들르기만 해도 출석 선물", "미션을 채우면 칩과 루비", "시간마다 찾아오는 무료 복권" }.Index())
            {
                var words = Typeface.Plain.Write(line, 14);
                // Rows fall at -20, 16 and 52; with bars 30 high that leaves gaps of 6. A fourth
                // row would reach 103.
                double y = -20 + 36 * row;
                c.Fill(Box(-130, y, 300, 30, 15), "#0A0B3390");
                c.Bead((-262, y), 5, Gold);
                // Subtracting words.Left puts the left edge of each line at x -246, however wide
                // the text is.
                c.Fill(words.Move(-246 - words.Left, y), "#FFFFFF");
            }
        });
        // Drawn outside the clip and last, so the whole stroke shows and covers the edge of the
        // scenery.
        c.Line(card, Down(Brass.Tint, Brass.Deep), 2.4);
    }

    private static void RouletteBanner(Canvas c)
    {
        var plate = Box(0, 0, 293, 87, 14);
        // Six colours go round twelve fields exactly twice, so opposite fields match and no
        // neighbours do, even where the circle closes. Another count needs checking at that seam.
        Ramp[] fields = [Ruby, Snow, Jade, Gold, Sky, Snow];
        // The fill painted next covers the inner half of this stroke. The outer 1.5 on each side
        // brings 293 by 87 to exactly 296 by 90.
        c.Line(plate, Violet.Ink, 3);
        c.Inside(plate, () =>
        {
            c.Fill(plate, Slant(Violet.Mid, Violet.Deep, Violet.At(0.2)));
            c.Rays(88, 14, 130, Violet.Tint.Alpha(0.4));
            c.At(88, 16, () =>
            {
                c.Solid(Circle(0, 0, 52), Metal(Gold).Flat(5));
                for (var field = 0; field < 12; field++)
                {
                    var ramp = fields[field % fields.Length];
                    // The wedge spans just under 30 degrees (16 across at 60 out, to either side)
                    // and reaches beyond radius 43, so the circle alone shapes the rim.
                    c.Fill(Polygon("0,0 -16,-60 16,-60").Turn(30 * field) & Circle(0, 0, 43), Radial((0, 0), 43, ramp.Deep, ramp.Mid));
                }
                c.Beads(Circle(0, 0, 47.5), 2.2, Snow, 12);
                c.Gem(Circle(0, 0, 10), Ruby);
                // Comes after the fields and the rim so that its tip, pointing inwards at y -36,
                // lies over them.
                c.Solid(Polygon("-8,-56 8,-56 0,-36").Rounded(2), Gloss(Ruby));
            });
            c.ChipStack(34, 34, 15, Ruby, 4);
            c.LooseCoin((132, 28), 14, 14);
        });
        c.Line(plate.Grow(-1), Down("#FFFFFFE0", "#FFFFFF30", "#FFFFFF18"), 1.6);
    }

    // Lies over the machine on the lounge's card: its three sevens light up one after the other.
    private static void SlotLights(Canvas c)
    {
        c.Motions.Clip("start", 0.9);
        c.Motions.Clip("end", 0.2);
        c.Motions.Clip("idle", 3, loop: true);
        foreach (var (reel, x) in new[] { -42, -3, 36 }.Index())
        {
            // The layer and its keys meet through this name alone.
            var name = $"reel{reel}";
            // For reels 0, 1 and 2 early is 0, 0.15 and 0.3, and late is 1.8, 2 and 2.2.
            double early = 0.15 * reel, late = 1.8 + 0.2 * reel;
            c.Layer(name, (x, -58), () =>
            {
                c.Halo(x, -58, 38, "#FFE680B0");
                c.Glint(x + 9, -76, 13);
            });
            // The extra 0.01 keeps the second key apart from the first on reel 0, where early is
            // 0. All reels fade out together at 0.9, the clip's end.
            c.Motions.Key("start", name, "alpha", [(0, 0), (early + 0.01, 0), (early + 0.2, 1), (0.9, 0)]);
            c.Motions.Key("end", name, "alpha", "0:0");
            // The last reel is dark again at 2.2 + 0.7 = 2.9, inside the 3 second loop, so the
            // repeat shows no jump. A fourth reel would end at 3.1 and need a longer clip.
            c.Motions.Key("idle", name, "alpha", [(0, 0), (late, 0), (late + 0.3, 0.9), (late + 0.7, 0), (3, 0)]);
        }
    }

    private static void Chips(Canvas c)
    {
        c.ChipStack(-24, 12, 24, Violet, 6);
        c.ChipStack(25, 14, 24, Ruby, 4);
        // Drawn after the stacks to lie in front of them.
        c.LooseChip((0, 16), 21, Violet, -10);
        c.Glints("40,-26", 9);
    }

    private static void Coins(Canvas c)
    {
        c.CoinStack(-24, 12, 23, 6);
        c.CoinStack(25, 14, 23, 4);
        c.LooseCoin((0, 16), 21, -10);
        c.Glints("40,-26", 9);
    }

    private static void Rubies(Canvas c)
    {
        c.LooseRuby((-28, 14), 22, -24);
        c.LooseRuby((29, 15), 21, 22);
        // The largest stone goes last, over the inner sides of the other two.
        c.LooseRuby((0, 2), 34);
        c.Glints("32,-26", 9);
    }

    private static void Table(Canvas c, Ramp felt)
    {
        c.Shadow(Box(0, 0, 116, 62, 31), 4, 0.6);
        c.Solid(Box(0, 0, 116, 62, 31), Wood(Walnut).Flat(6));
        // The felt is 7 smaller on every side and its corner radius drops from 31 to 24 as well,
        // which keeps the wooden rim equally wide around the curves.
        c.Fill(Box(0, 0, 102, 48, 24), Outward(felt.At(0.52), felt.At(0.24)));
        c.Line(Box(0, 0, 102, 48, 24), Brass.Mid, 1.4);
    }

    private static void FreeSeat(Canvas c)
    {
        c.Fill(Circle(0, 0, 7.4), Jade.Ink);
        // Half the stroke falls outside the circle, reaching 8.5 of the 9 available.
        c.Line(Circle(0, 0, 7.4), Jade.Mid, 2.2);
        c.Line("M-3.4 0H3.4M0-3.4V3.4", Jade.Tint, 2);
    }

    // Pale, to be tinted.
    private static void Guest(Canvas c)
    {
        c.Solid(Smooth("-12,13! -9,3 0,0 9,3 12,13!"), Gloss(Snow));
        c.Solid(Circle(0, -5, 7.5), Gloss(Snow));
    }
}

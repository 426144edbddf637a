/*
 * Paints the pictures for the events: posters, things for popups, a banner and the cards of two
 * coin rooms. Draw gives each picture a name, a size and a callback. Poster builds the night scene
 * and the title and sets the thing on the floor, while Standing does the same for popups with only
 * a ground under it. In both, the thing's origin is the point where it stands, so things are built
 * upwards with negative Y. Framed gives posters, banner and cards one edge. Later drawing covers
 * earlier drawing, so the order of calls inside a method decides what is in front.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>The events' posters, each a still life on the palace's terrace; the things of their popups; the coin rooms' cards.</summary>
public sealed class EventArt : ArtSet
{
    /// <summary>
    /// A heart turned upside down and raised by 4, with a triangle as its stem. It stays around the
    /// origin because Card scales it before moving it.
    /// </summary>
    private static readonly Shape Spade = Heart(0, 0, 20).Turn(180).Move(0, -4) + Polygon("0,4 8,24 -8,24");

    protected override void Draw()
    {
        (string Name, string Word, Ramp Night, Action<Canvas> Thing)[] posters =
        [
            ("package-level", "오를수록 선물", Sky, Stairs), ("package-days", "열흘의 선물", Orange, Calendar),
            ("special-mission", "세 가지 도전", Violet, Medal), ("lucky-entry", "주인공은 누구?", Pink, Raffle),
            ("goal-play", "판마다 차곡차곡", Jade, Hand), ("goal-win", "이기고 또 받고", Sky, c => c.At(0, 0, () => ShopGoods.Goblet(c), 1.3)),
            ("goal-allin", "한 판에 모두!", Ruby, AllIn), ("goal-baccarat", "행운의 나인", Violet, Nine),
            ("goal-spin", "돌려라 777", Orange, Reels), ("goal-bigwin", "터져라 빅윈!", Pink, BigWin),
        ];
        // The picture is 3 larger each way than the card in Poster, which leaves 1.5 on each side
        // for the outer half of the frame's line.
        foreach (var (name, word, night, thing) in posters) Picture("event/" + name, 300, 408, c => Poster(c, word, night, thing));
        Standing("popup/piggy", 264, 230, Piggy);
        Standing("popup/chest", 280, 216, Chest);
        Standing("popup/gift", 240, 208, Presents);
        Standing("popup/courier", 190, 220, Courier);
        Standing("popup/luckybox", 244, 256, OpenBox);
        // Makes twelve pictures, from "popup/chips-2" to "popup/rubies-5". Pile knows eight
        // places, which size 5 uses up.
        foreach (var (name, piece) in new[] { ("chips", Piece.Chip), ("coins", Piece.Coin), ("rubies", Piece.Ruby) })
            foreach (var size in new[] { 2, 3, 4, 5 }) Standing($"popup/{name}-{size}", 120, 92, c => Pile(c, piece, size));
        Picture("poker/spe_attendevt1_bg", 264, 90, SpecialAttendance);
        Picture("channel/coin", 150, 312, c => CoinRoom(c, Orange, () => ShopGoods.FewCoins(c)));
        Picture("channel/coin-high", 150, 312, c => CoinRoom(c, Ruby, () => ShopGoods.CoinMountain(c)));
    }

    /// <summary>
    /// The box is centred at 20 - height / 2, so its lower edge lies at Y 20 whatever the height. A
    /// height of 230 spans -210 to 20: the thing stands at 0 and 20 remain below it for the ground.
    /// </summary>
    private void Standing(string name, double width, double height, Action<Canvas> thing) =>
        Picture(name, Box(0, 20 - height / 2, width, height), c =>
        {
            c.Ground(0, -2, width * 0.8);
            thing(c);
        });

    /// <summary>
    /// The dark line comes first and the clipped scene then covers its inner half. The light line
    /// goes on last, 1 inside the edge, or the scene would hide it.
    /// </summary>
    private static void Framed(Canvas c, Shape card, Ramp ramp, Action inside)
    {
        c.Line(card, ramp.Ink, 3);
        c.Inside(card, inside);
        c.Line(card.Grow(-1), Down("#FFFFFFE0", "#FFFFFF30", "#FFFFFF18"), 1.8);
    }

    private static void Poster(Canvas c, string word, Ramp night, Action<Canvas> thing) => Framed(c, Box(0, 0, 297, 405, 16), night, () =>
    {
        c.NightSky(night.At(0.06), night.At(0.24).At(0.4), night.At(0.56));
        c.Rays(0, 30, 260, night.Tint.Alpha(0.4));
        c.Halo(0, 30, 150, night.Tint.Alpha(0.6));
        // Both repeats the drawing mirrored, so one call places a house at either side. The floor
        // is painted after the houses and the lanterns after the floor.
        c.Hazed(night.At(0.26), 0.55, () => c.Both(() => c.At(128, 122, () => c.LitHouse(), 0.44)));
        c.PolishedFloor(120, night.At(0.2), night.Ink);
        c.Both(() => c.PaperLantern(120, -204, 92, Fire, 0.42));
        c.Ground(0, 168, 270);
        // The thing's zero is the poster's 168, so the title at -154 lies at -322 in the thing's
        // own measure. The title is drawn after it and stays readable if a thing reaches that
        // high.
        c.At(0, 168, () => thing(c));
        c.Word(Typeface.Shout.Write(word, 27).Move(0, -154), Gold);
    });

    /// <summary>
    /// The stacks of 14, 9 and 5 chips climb to the right. The tallest is drawn first and stands
    /// furthest back, at Y -22, so the lower ones overlap it.
    /// </summary>
    private static void Stairs(Canvas c)
    {
        c.ChipStack(66, -22, 40, Gold, 14);
        c.At(66, -176, () => ShopGoods.Crown(c), 0.92, 6);
        c.ChipStack(-8, -12, 38, Ruby, 9);
        c.ChipStack(-78, -4, 36, Violet, 5);
        c.At(-52, -176, () => c.Solid(Polygon("0,-44 34,-4 14,-4 14,40 -14,40 -14,-4 -34,-4").Rounded(3), Gloss(Jade)), turn: 36);
        c.LooseChip((62, -6), 28, Violet, 14);
        c.Glints("10,-232 118,-140 -104,-104", 13);
    }

    private static void Calendar(Canvas c)
    {
        // Sheets, rings and number share one tilt of -6. The frost sheet, shifted by 4 and 6,
        // shows as the next page behind. The 10 stands for the ten days in the poster's title;
        // change them together.
        c.At(0, -132, () =>
        {
            c.Solid(Box(4, 6, 164, 172, 14), Matte(Frost).Flat(3));
            c.Solid(Box(0, 0, 164, 172, 14), Matte(Ivory).Flat(4)).Mark(Box(0, -68, 170, 46), Crimson);
            c.Both(() => c.Solid(Box(44, -84, 13, 36, 6), Metal(Gold)));
            c.Word(Typeface.Poster.Write("10", 72).Move(0, 10), Ruby);
        }, turn: -6);
        c.At(-76, 2, () => PagePlaces.Present(c, Violet, Gold), 0.8);
        c.ChipStack(84, -8, 30, Violet, 6);
        c.CoinStack(36, 4, 25, 3);
        c.LooseRuby((-6, -4), 22, -12);
        c.Glints("98,-212 -104,-150 108,-100", 13);
    }

    private static void Medal(Canvas c)
    {
        // The ribbons come first so that the star hides their upper ends. The beads run at radius
        // 65, halfway between the crimson disc at 58 and the star's inner points at 72.
        c.At(0, -136, () =>
        {
            c.Solid(Polygon("-14,20 -46,6 -70,106 -44,94 -28,118"), Satin(Ruby));
            c.Solid(Polygon("14,20 46,6 70,106 44,94 28,118"), Satin(Sky));
            c.Solid(Star(0, -16, 84, 72, 20).Rounded(3), Metal(Gold).Flat(5));
            c.Solid(Circle(0, -16, 58), Gloss(Crimson).Flat(6).Sunk());
            c.Beads(Circle(0, -16, 65), 3, Snow, 9);
            c.Solid(Star(0, -13, 48, 22), Metal(Gold).Cut());
        });
        Rewards(c);
        c.Glints("-62,-214 92,-190 -106,-100", 13);
    }

    private static void Raffle(Canvas c)
    {
        // The tickets are drawn before the box, whose front hides their lower part. The box spans
        // Y -114 to -2, and the lid is 10 wider on each side.
        c.At(0, -98, () => ShopTickets.Fan(c), 0.98);
        c.Solid(Box(0, -58, 176, 112, 8), Gloss(Violet.Shifted(-0.14)).Flat(6)).Engrave(Box(0, -52, 148, 76, 8));
        c.Solid(Box(0, -112, 196, 22, 7), Metal(Gold).Flat(4));
        c.Solid(Riches.Emblem.Scale(0.34).Move(0, -52), Pearl(Snow).Flat(4));
        c.Bead((0, -52), 6, Ruby);
        Rewards(c);
    }

    /// <summary>
    /// The shared foreground of Medal and Raffle. Both call it after their main piece, so the
    /// winnings lie in front; the middle stays free for that piece.
    /// </summary>
    private static void Rewards(Canvas c)
    {
        c.ChipStack(-94, -2, 28, Violet, 5);
        c.CoinStack(96, -4, 26, 5);
        c.LooseRuby((62, 0), 21, 14);
    }

    private static void Hand(Canvas c)
    {
        // Fans the cards: places 0, 1 and 2 give X -52, 0, 52, Y -132, -144, -132 and turns -16,
        // 0, 16. The outer cards sit 12 lower, and each card overlaps the one before, leaving the
        // ace on top.
        foreach (var (place, rank) in new[] { "Q", "K", "A" }.Index())
            c.At(place * 52 - 52, Math.Abs(place - 1) * 12 - 144, () => Card(c, rank, Coal, Spade), turn: place * 16 - 16);
        c.ChipStack(-70, -10, 34, Ruby, 5);
        c.ChipStack(70, -10, 34, Gold, 6);
        c.ChipStack(0, 0, 36, Violet, 4);
        c.Glints("92,-226 -108,-84", 13);
    }

    private static void Nine(Canvas c)
    {
        // In baccarat a king counts nothing, so king and nine make the nine of the title. Another
        // pair must still add up to it.
        c.At(-42, -148, () => Card(c, "K", Coal, Spade), 1.06, -13);
        c.At(40, -146, () => Card(c, "9", Crimson, Heart(0, 0, 22)), 1.06, 11);
        c.Heap(Smooth("-76,-6! -44,-42 0,-58 44,-42 76,-6! 0,0"), 19, Piece.Coin);
        c.Both(() => c.CoinStack(92, -4, 27, 6));
        c.Glints("102,-226 -112,-96", 13);
    }

    /// <summary>
    /// The suit is used twice, small under the rank and large in the middle, each time scaled and
    /// then moved. It must therefore be drawn around the origin, or the scaling would shift it as
    /// well.
    /// </summary>
    private static void Card(Canvas c, string rank, Ramp ink, Shape suit)
    {
        c.Solid(Box(0, 0, 112, 156, 10), Matte(Snow.Shifted(0.2)).Flat(2.5));
        c.Fill(Typeface.Plain.Write(rank, 26).Move(-35, -53), ink.Deep);
        c.Fill(suit.Scale(0.46).Move(-35, -22), ink.Deep);
        c.Solid(suit.Scale(1.45).Move(10, 20), Gloss(ink));
    }

    private static void AllIn(Canvas c)
    {
        // At scale 0.9 the bolt's lowest point lies at -204 + 0.9 * 96, about -118. The chips are
        // drawn afterwards and cover whatever reaches them.
        c.At(0, -204, () => c.Solid(Polygon("30,-92 -52,14 -8,14 -30,96 54,-20 8,-20").Rounded(3), Metal(Gold).Cut()), 0.9);
        c.At(0, 2, () => ShopGoods.ChipMountain(c), 0.86);
        c.Both(() => c.ChipStack(108, 0, 22, Gold, 4));
    }

    private static void Reels(Canvas c)
    {
        // The lever starts at X 96 and the cabinet's right edge is at 102, so the cabinet, drawn
        // later, hides the root of the lever.
        c.Solid(Taper("96,-90 116,-104 118,-168", 10, 9, 7), Metal(Steel));
        c.Bead((118, -172), 14, Ruby);
        c.At(0, -184, () => ShopGoods.Crown(c), 0.8);
        c.Solid(Box(0, -98, 204, 180, 24), Gloss(Crimson).Flat(8));
        c.Solid(Box(0, -122, 184, 104, 14), Metal(Gold).Flat(4));
        foreach (var x in new[] { -56, 0, 56 })
        {
            // The strip is darker at its top and bottom, which makes it look round like a reel.
            // Strips of 52 set 56 apart leave gaps of 4.
            c.Fill(Box(x, -122, 52, 84, 6), Down("#B4C0E8", "#FFFFFF", "#FFFFFF", "#B4C0E8"));
            c.Word(Typeface.Poster.Write("7", 44).Move(x, -122), Ruby);
        }
        c.Solid(Box(0, -38, 128, 34, 12), Gloss(Coal).Sunk());
        c.Heap(Smooth("-70,0! -40,-28 0,-38 40,-28 70,0! 0,6"), 16, Piece.Coin);
        c.Both(() => c.CoinStack(98, 0, 25, 4));
    }

    private static void BigWin(Canvas c)
    {
        ShopTickets.Firework(c, (-62, -204), 56, Sky);
        ShopTickets.Firework(c, (68, -190), 48, Gold);
        c.At(0, 0, () => ShopGoods.CoinMountain(c), 1.3);
    }

    private static void Piggy(Canvas c)
    {
        var skin = Gloss(Pink.Shifted(0.1));
        c.Solid(Taper("86,-104 108,-112 112,-130 100,-134 100,-120 120,-114", 8, 7, 5), skin);
        // These are the far legs, darker and 4 higher than the near ones. The body is drawn after
        // both pairs and covers their upper ends.
        foreach (var x in new[] { -26, 62 }) c.Solid(Box(x, -24, 28, 36, 10), Gloss(Pink.Shifted(-0.1)));
        c.Solid(Leaf((-52, -128), (-76, -180), 36, 4), Gloss(Pink));
        foreach (var x in new[] { -46, 40 }) c.Solid(Box(x, -20, 32, 40, 11), skin).Mark(Box(x, -2, 36, 12), Gold);
        c.Solid(Ellipse(4, -92, 90, 70), skin).Mark(Circle(-18, -78, 13), Ruby, 5);
        c.Solid(Ellipse(44, -150, 30, 8), Metal(Gold).Flat(2));
        // The coin's lower edge, -172 + 23 = -149, meets the slot at -150, so it seems to be
        // dropping in. Move coin and slot together.
        c.LooseCoin((44, -172), 23, 10, 0.97);
        c.Solid(Leaf((-10, -130), (-4, -186), 40, -5), skin).Mark(Leaf((-9, -138), (-5, -174), 18, -2), Ruby, 2);
        c.Solid(Riches.Emblem.Scale(0.27).Move(48, -84), Metal(Gold).Flat(3));
        c.Bead((48, -84), 5, Ruby);
        c.Solid(Ellipse(-68, -82, 29, 23), Gloss(Pink.Shifted(0.2)).Flat(10));
        foreach (var x in new[] { -78, -60 }) c.Fill(Ellipse(x, -82, 4.4, 7.4), Pink.Ink);
        foreach (var x in new[] { -68, -32 }) c.Bead((x, -116), 6.4, Coal);
        c.Line(Curve("-58,-52 -42,-50 -30,-60"), Pink.Ink, 2.6);
        c.ChipStack(-96, -2, 23, Violet, 3);
        c.ChipStack(98, -4, 23, Ruby, 5);
        c.Glints("-108,-140 88,-184 -40,-192");
    }

    private static void Chest(Canvas c)
    {
        c.At(0, -4, () => c.Chest(Violet.Shifted(-0.2), Pink, Piece.Chip, Piece.Coin, Piece.Ruby), 1.26);
        c.ChipStack(-102, -4, 24, Ruby, 5);
        c.CoinStack(102, -4, 23, 4);
        c.Glints("108,-160 -114,-112 116,-84");
    }

    private static void Presents(Canvas c)
    {
        c.At(0, -6, () => PagePlaces.Present(c, Pink, Gold), 1.5);
        c.ChipStack(-84, -2, 25, Violet, 5);
        c.CoinStack(86, -2, 24, 4);
        c.Glints("-88,-158 92,-146 104,-76");
    }

    private static void OpenBox(Canvas c)
    {
        c.Rays(0, -116, 118, Gold.Tint.Alpha(0.7));
        c.Halo(0, -112, 96, Gold.Tint.Alpha(0.8));
        // The heap's base at -82 lies below the box's upper edge at -90. The box is drawn after
        // it, so the coins seem to rise from inside.
        c.Heap(Smooth("-60,-82! -44,-112 0,-128 44,-112 60,-82!"), 17, Piece.Coin, Piece.Chip, Piece.Coin, Piece.Ruby);
        c.Solid(Box(0, -46, 150, 88, 7), Gloss(Violet.Shifted(-0.1)).Flat(6));
        c.Solid(Box(0, -46, 28, 90, 2), Satin(Gold).Flat(3));
        // Lid, ribbon and bow tilt as one piece. The ribbon is 28 wide here and on the box, so the
        // two read as one band.
        c.At(-14, -176, () =>
        {
            c.Solid(Box(0, 0, 164, 28, 6), Gloss(Violet).Flat(5));
            c.Solid(Box(0, 0, 28, 30, 2), Satin(Gold).Flat(3));
            c.At(0, -18, () => ShopGoods.Bow(c, Gold), 0.9);
        }, turn: -14);
        c.ChipStack(-88, -2, 23, Ruby, 4);
        c.CoinStack(88, -2, 22, 5);
        c.Glints("92,-152 -98,-112 60,-126");
    }

    // The first places are in front; every size adds some behind and beside them.
    private static void Pile(Canvas c, Piece piece, int size)
    {
        // Sizes 2, 3, 4 and 5 take 2, 4, 6 and 8 places. A larger size would add nothing, since
        // Take stops at the end of the list.
        var places = Points("-17,2 18,4 0,-14 -39,-6 39,-6 -22,-22 22,-22 0,-30").Take(2 * size - 2);
        Ramp[] chips = [Violet, Ruby, Gold];
        // Places are numbered before they are sorted, so a place keeps its colour and count in
        // each size it appears in. Sorting by Y paints the back ones first and lets the front ones
        // overlap them.
        foreach (var (index, at) in places.Index().OrderBy(place => place.Item.Y))
        {
            var count = 3 + index % 3;
            // Chips and coins stack 3 to 5 high, by place. A piece that is neither falls through
            // to a single ruby, spread further in height and turned outwards: place (18,4) puts it
            // at Y -4.8 with a turn of 9.
            if (piece == Piece.Chip) c.ChipStack(at.X, at.Y, 18, chips[index % 3], count);
            else if (piece == Piece.Coin) c.CoinStack(at.X, at.Y, 17, count);
            else c.LooseRuby((at.X, at.Y * 1.3 - 10), 19, at.X / 2);
        }
        c.Glints("42,-46 -40,-52", 8);
    }

    private static void Courier(Canvas c)
    {
        c.Halo(0, -110, 90, Navy.Tint.Alpha(0.5));
        // The present comes before the bird, so the magpie overlaps it.
        c.At(0, -2, () => PagePlaces.Present(c, Ruby, Gold), 1.05);
        c.At(0, -98, () => PagePlaces.Magpie(c), 0.96, flip: true);
        c.Glints("-56,-184 74,-92");
    }

    private static void SpecialAttendance(Canvas c) => Framed(c, Box(0, 0, 261, 87, 14), Violet, () =>
    {
        c.Fill(Box(0, 0, 264, 90), Slant(Violet.Mid, Violet.Deep, Violet.At(0.2)));
        c.Rays(76, 6, 120, Violet.Tint.Alpha(0.4));
        // Reuses the popup's presents with their foot at Y 36. At 0.42 their highest glint, -158,
        // comes to about -30, inside the banner's upper edge at -43.5.
        c.At(76, 36, () => Presents(c), 0.42);
        c.Word(Typeface.Shout.Write("특별 출석", 27).Move(-52, 0), Gold);
    });

    /// <summary>
    /// The coins callback takes no canvas, so it must draw on the one passed as c; otherwise the
    /// place and scale set here would not reach it.
    /// </summary>
    private static void CoinRoom(Canvas c, Ramp night, Action coins) => Framed(c, Box(0, 0, 148, 310, 18), night, () =>
    {
        c.NightSky(night.At(0.44), night.At(0.36), night.At(0.2));
        c.Halo(0, -20, 110, night.Tint.Alpha(0.7));
        c.FullMoon(36, -82, 15);
        c.At(0, 16, () => c.LitHouse(), 0.47);
        // This dark ground starts at Y 16, exactly where the house stands, and runs past the
        // card's lower edge at 155, where the frame clips it.
        c.Fill(Box(0, 86, 150, 140), Down(night.At(0.26), night.Ink, night.Ink));
        c.Ground(0, 64, 130);
        c.At(0, 66, coins, 0.6);
    });
}

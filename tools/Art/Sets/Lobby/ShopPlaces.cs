/*
 * Paints the scenes and boards of the shop: a stall, a sky of clouds, a vault and a jackpot urn,
 * with the cards, plaque and medals that go with them. Draw names every picture. Those made with
 * Figure start an idle clip and set parts of themselves in motion, while those made with Picture
 * stand still. Scenes are painted from back to front, with haze over what is far away. Plate and
 * Niche are the common ground of the cards, and ShopTickets uses Plate too. Urn and UrnsCrown are
 * separate so that the moving pot and the still one share their drawing.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>Where the shop's pages play: the treasure stall with its cards, the clouds where boxes open, the jackpot's hall.</summary>
public sealed class ShopPlaces : ArtSet
{
    /// <summary>
    /// The y of the counter's upper edge in the stall, whose view ends at y = 320. The boards, the
    /// brass edge, the front and the feet of the pillars are placed from it; the shelves and the
    /// emblems on the front have numbers of their own.
    /// </summary>
    private const double Counter = 222;

    /// <summary>
    /// Runs from y = -400 to 20. The moving pot and its still picture share it, so one can replace
    /// the other without a jump.
    /// </summary>
    private static readonly Shape PotView = Box(0, -190, 360, 420);

    protected override void Draw()
    {
        Figure("shop/stall", 1386, 640, Stall);
        Figure("shop/clouds", 1386, 640, Clouds);
        Figure("shop/vault", 1386, 640, Vault);
        Figure("shop/pot", PotView, Pot);
        // The still version puts the same two parts together, without the rays and glints that Pot
        // adds.
        Picture("shop/jackpot-pot", PotView, c =>
        {
            Urn(c);
            UrnsCrown(c);
        });
        // The pink card gets a niche 236 high, the others one of 168.
        foreach (var (name, ramp) in new[] { ("violet", Violet), ("sky", Sky), ("pink", Pink), ("orange", Orange), ("navy", Navy) })
            Picture("shop/card-" + name, 216, 416, c => Card(c, ramp, name == "pink" ? 236 : 168));
        Picture("shop/card-gold-plan", 552, 416, c => PlanCard(c, Palace.Lacquer));
        Picture("shop/card-premium-plan", 552, 416, c => PlanCard(c, Violet));
        // The board is smaller than its picture by 8 at each side and 10 above and below, which
        // leaves room for the outline and shadow that Plate puts round it.
        Picture("shop/plaque", 280, 400, c => Plate(c, Box(0, 0, 264, 380, 18), Navy));
        foreach (var (name, ramp) in new[] { ("1", Gold), ("2", Steel), ("3", Bronze), ("4", Iron.Shifted(0.2)) })
            Picture("shop/rank-" + name, 60, 64, c => Medal(c, ramp, name));
    }

    /// <summary>A dark lacquered board in a thin brass frame.</summary>
    public static void Plate(Canvas c, Shape board, Ramp ramp)
    {
        // The dark line is laid before the fill, which covers its inner side, and the brass line
        // comes last on the same edge. What remains is a dark rim outside the brass.
        c.Shadow(board, 4, 0.7);
        c.Line(board, "#1C0C06", 5);
        // The first At picks a tone from the ramp; a second At, on the colour it gives, sets where
        // along the fade that tone is reached.
        c.Fill(board, Down(ramp.At(0.3), ramp.At(0.16).At(0.5), ramp.At(0.05)));
        c.Inside(board, () =>
            c.Fill(All(Rows(board, 44, 22).Select(at => Riches.Emblem.Scale(0.09).Move(at))),
                Down(ramp.Tint.Alpha(0.12), ramp.Tint.Alpha(0))));
        c.Line(board, Down(Brass.Tint, Brass.Mid.At(0.2), Brass.Deep.At(0.8), Brass.Mid), 2.2);
    }

    private static void Stall(Canvas c)
    {
        c.Motions.Clip("idle", 12, loop: true).Lively(("idle", 1));
        c.Fill(c.View, Down("#1A0B34", "#2A0F38", "#16082A"));
        foreach (var x in new[] { -290, 290 }) c.LitLattice(Box(x, 10, 220, 330, 8), "#B8623A", 22);
        c.LitLattice(Circle(0, 10, 150), "#C8743C", 25);
        // The shelves are drawn for the right side and repeated on the left, under a haze that
        // sets them behind the pillars.
        c.Both(() => c.Hazed("#1E0A30", 0.42, () => Shelves(c)));
        // The pillars end 20 below the counter's edge, so the boards painted next hide their feet.
        c.Both(() => c.RedPillar(430, -250, Counter + 20, 34));
        Awning(c);
        c.Fill(Box(0, Counter + 19, 1386, 38), Down("#4A2018", "#8A4A28"));
        c.Line(All(Steps(5).Select(share => Segment((-693, Counter + 4 + 30 * share), (693, Counter + 4 + 30 * share)))), "#2A0E0840", 1);
        c.Fill(Box(0, Counter + 70, 1386, 60), Down("#14061E", "#2A0C26"));
        c.Fill(Box(0, Counter + 41, 1386, 8), Down(Brass.Tint, Brass.Mid.At(0.3), Brass.At(0.14)));
        foreach (var x in new[] { -620, -540, -460, 460, 540, 620 }) c.Fill(Riches.Emblem.Scale(0.15).Move(x, 294), Brass.Mid.Alpha(0.16));
        // Dusk goes over all that is painted so far. The lanterns come after it and keep their
        // full light.
        c.Dusk(0.5);
        foreach (var (x, cord, paper) in new[] { (392, 22, Orange), (470, 8, Ruby), (545, 26, Orange), (650, 10, Ruby) })
            c.Alive(Sway(2.4), (x, -262), () => c.PaperLantern(x, -262, cord, paper, 0.62));
    }

    private static void Shelves(Canvas c)
    {
        // Each ware is drawn standing on the origin, so that At can set it on any shelf.
        Action<Canvas>[] wares =
        [
            shelf => shelf.Chest(Palace.Lacquer, Pink, Piece.Coin), shelf => shelf.Sack(Cloth(Teal), Gold, Piece.Ruby),
            ShopGoods.Crown, shelf => shelf.Sack(Cloth(Sand), Crimson, Piece.Coin),
        ];
        foreach (var (row, y) in new[] { -70, 60, 190 }.Index())
        {
            c.Halo(570, y - 50, 130, "#FF923150");
            // The index makes neighbours differ: the rows take wares 0 and 3, then 1 and 0, then 2
            // and 1. The remainder by 4 has to match the number of wares.
            foreach (var column in new[] { 0, 1 }) c.At(512 + 116 * column, y - 4, () => wares[(row + 3 * column) % 4](c), 0.6);
            // The board's top is at y - 6 and the wares stand at y - 4, so the board, painted
            // last, covers their lowest edge.
            c.Fill(Box(575, y, 260, 12), Down(Walnut.Tint, Walnut.Deep));
        }
    }

    // Roof tiles, and a valance of two silks below them.
    private static void Awning(Canvas c)
    {
        // Twenty-five flaps, each 60 wide, reach to x = 750 on both sides, beyond the view's 693,
        // so no gap shows at the edges.
        for (var place = -12; place <= 12; place++)
        {
            // Comparing the remainder with 0 also works left of the middle, where C# gives -1 for
            // odd places.
            var silk = place % 2 == 0 ? Palace.Lacquer : Navy.Shifted(-0.12);
            var flap = Box(place * 60, -246, 60, 60) + Ellipse(place * 60, -216, 30, 22);
            c.Fill(flap.Move(3, 9), Colour.Night.Alpha(0.45));
            c.Fill(flap, Down(silk.At(0.1), silk.At(0.5)));
            // The half circle of radius 30 is squeezed to a height of 22 to follow the flap's
            // rounded end. The 30.0 matters: 22 / 30 in whole numbers is 0 and would flatten the
            // arc.
            c.Line(Arc(0, 0, 30, 0, 180).Scale(1, 22 / 30.0).Move(place * 60, -216), Brass.At(0.5), 2.4);
        }
        // The roof is laid after the flaps and hides their upper ends, from y = -276 to -263.
        c.Fill(Box(0, -292, 1386, 58), Down("#090A2C", "#1A1F62"));
        for (var x = -690; x <= 690; x += 30)
        {
            c.Fill(Box(x, -292, 15, 58), Across("#12164E", "#2E388E 0.35", "#0C0E38"));
            c.Bead((x, -262), 8.5, Navy.Shifted(-0.16));
        }
    }

    // The product stands in a lit niche.
    private static void Card(Canvas c, Ramp ramp, double niche)
    {
        Plate(c, Box(0, 0, 200, 400, 18), ramp.Shifted(-0.12));
        // Half the height less 146 keeps the niche's top at y = -146 whatever its height: 168 ends
        // at y = 22 and 236 at y = 90. The tall one also has tighter corners, 5 where the other
        // has 14.
        Niche(c, Box(0, niche / 2 - 146, 180, niche, niche > 200 ? 5 : 14), ramp.Shifted(-0.08));
    }

    private static void PlanCard(Canvas c, Ramp ramp)
    {
        Plate(c, Box(0, 0, 536, 400, 18), ramp);
        // The niche takes the left part, x = -254 to -38, and the rest of the board stays free.
        Niche(c, Box(-146, -24, 216, 224, 16), ramp);
    }

    /// <summary>
    /// Paints a lit recess from the shape's own middle, width and bottom, so it fits a niche of any
    /// size. The frame is drawn outside the clip, or its outer half would be cut away.
    /// </summary>
    private static void Niche(Canvas c, Shape niche, Ramp ramp)
    {
        var middle = niche.Middle;
        c.Inside(niche, () =>
        {
            c.Fill(niche, Radial(middle, niche.Width * 0.72, ramp.At(0.7), ramp.At(0.4).At(0.5), ramp.At(0.16)));
            c.Rays(middle.X, middle.Y + 10, niche.Width * 0.8, ramp.Tint.Alpha(0.3), 14);
            // The oval is centred on the niche's lower edge, so the clip leaves its upper half, a
            // floor 36 deep. At 0.72 of the width to each side it reaches past both walls.
            c.Fill(Ellipse(middle.X, niche.Bottom, niche.Width * 0.72, 36), Down(ramp.At(0.36), ramp.At(0.02)));
            c.Line(Ellipse(middle.X, niche.Bottom, niche.Width * 0.72, 36), ramp.Tint.Alpha(0.4), 1.2);
        });
        c.Line(niche, Down(ramp.Ink, ramp.At(0.5)), 2);
    }

    private static void Clouds(Canvas c)
    {
        c.Motions.Clip("idle", 24, loop: true).Lively(("idle", 1));
        c.NightSky("#090A34", "#231A72 0.5", "#3A1E7E 0.72", "#120A3C");
        c.Halo(0, -20, 470, "#8F7CFF60");
        c.Faded(0.8, () => c.FullMoon(-430, -170, 62));
        // Clouds left of the middle are flipped, so that the two sides face opposite ways. Each
        // drifts by itself.
        foreach (var (x, y, scale) in new[] { (-380, -120, 0.9), (430, -190, 1.0), (560, -30, 1.3), (-570, 30, 1.2) })
            c.Alive(Drift(18), (x, y), () => c.Hazed("#231A72", 0.5, () => c.CurledCloud(x, y, scale, Violet, flip: x < 0)));
        // From back to front the banks lie lower, grow larger and take more haze.
        foreach (var (y, haze, scale) in new[] { (170, 0.5, 1.5), (236, 0.66, 1.9), (310, 0.82, 2.3) })
        {
            // FreeName is asked for each bank because the loop makes three layers from the one
            // word.
            c.Layer(c.FreeName("bank"), (0, y), () => c.Hazed("#100A3A", haze, () =>
            {
                c.Fill(Box(0, y + 110, 1386, 180), Violet.At(0.42));
                // The remainder shifts each bank's start: y = 170, 236 and 310 begin at x = -680,
                // -704 and -720. With steps that grow with the scale, this keeps the clouds of one
                // bank from standing right above those of the next.
                for (double x = -760 + y % 90; x < 760; x += 132 * scale)
                    c.CurledCloud(x, y + c.Dice.Within(9), scale, Violet, flip: x < 0);
            }));
        }
    }

    private static void Vault(Canvas c)
    {
        c.Motions.Clip("idle", 12, loop: true).Lively(("idle", 1));
        c.Fill(c.View, Down("#1C0620", "#3C0C2C 0.6", "#1A0618"));
        foreach (var x in new[] { -400, 0, 400 }) c.LitLattice(Box(x, 20, 300, 380, 150), "#8E3A34", 25);
        c.PolishedFloor(200, "#4A142C", "#14040F");
        c.Hazed("#2A0822", 0.3, () =>
        {
            // The pillars end at y = 206, just below the floor's edge at 200, so they stand on the
            // floor. The heaps follow with a stronger haze.
            foreach (var x in new[] { -600, -200, 200, 600 }) c.RedPillar(x, -226, 206, 52);
            c.PaintedBeam(-242, 36);
        });
        c.Hazed("#2A0822", 0.5, () =>
        {
            // These places leave the floor clear from about x = -530 to 0.
            foreach (var x in new[] { -660, 130, 420, 660 })
                c.Heap(Smooth("-130,30! -70,-10 0,-44 70,-10 130,30! 0,40").Move(x, 250), 17, Piece.Coin, Piece.Coin, Piece.Chip);
        });
        c.Dusk(0.7);
    }

    // The pot itself: a lacquered urn that runs over.
    private static void Pot(Canvas c)
    {
        c.Motions.Clip("idle", 6, loop: true).Lively(("idle", 1));
        // The rays turn about the same point they are drawn from, (0, -222), and lie behind the
        // urn because they come first.
        c.Alive(Spin(-20, 6), (0, -222), () => c.Rays(0, -222, 176, Gold.Mid.Alpha(0.6)));
        c.Layer("urn", default, () => Urn(c));
        // The crown is kept out of the urn's layer so that it can bob while the urn stands still.
        c.Alive(Bob(5, 3), (0, -300), () => UrnsCrown(c));
        foreach (var at in Points("-92,-300 104,-270 -146,-130 70,-352")) c.Alive(Flicker(0.9, 2), at, () => c.Glint(at.X, at.Y, 15));
    }

    /// <summary>
    /// The ring handles and the legs come before the body, which hides their inner parts. The
    /// stacks and loose pieces come last because they stand in front of it.
    /// </summary>
    private static void Urn(Canvas c)
    {
        c.Halo(0, -230, 150, Gold.Mid.Alpha(0.6));
        c.Ground(0, -10, 340);
        c.Both(() => c.Solid(Circle(122, -160, 30) - Circle(122, -160, 19), Metal(Gold)));
        c.Both(() => c.Solid(Taper("60,-70 82,-40 74,-14", 40, 26, 22), Metal(Gold)));
        c.Solid(Mirrored("0,-220 84,-220! 86,-202 122,-160 112,-88 66,-46 0,-36"), Gloss(Palace.Lacquer))
            .Mark(Curve("-130,-190 0,-172 130,-190").Stroke(12), Gold).Mark(Curve("-120,-84 0,-58 120,-84").Stroke(9), Gold);
        c.Solid(Circle(0, -118, 40), Metal(Gold).Flat(5));
        c.Solid(Circle(0, -118, 32), Gloss(Violet.Shifted(-0.16)).Sunk());
        c.Solid(Riches.Emblem.Scale(0.27).Move(0, -118), Metal(Gold).Flat(3));
        c.Heap(Smooth("-84,-214! -60,-254 0,-286 60,-254 84,-214!"), 20, Piece.Coin, Piece.Coin, Piece.Chip, Piece.Ruby);
        // The rim covers the straight base of the heap at y = -214 and the upper edge of the urn,
        // so the treasure seems to rise from inside.
        c.Solid(Taper("-96,-218 0,-202 96,-218", 18, 22, 18), Metal(Gold));
        c.ChipStack(-136, -16, 31, Violet, 9);
        c.ChipStack(134, -14, 31, Gold, 6);
        c.ChipStack(-88, 0, 29, Ruby, 4);
        c.CoinStack(84, 2, 27, 3);
        c.LooseCoin((-24, -12), 22, -16, 0.7);
        c.LooseRuby((26, -10), 23, 14);
    }

    /// <summary>
    /// Holds the crown's place once for both pots; it stands at y = -290, just above the heap's
    /// peak at -286.
    /// </summary>
    private static void UrnsCrown(Canvas c) => c.At(0, -290, () => ShopGoods.Crown(c), 1.1, -6);

    private static void Medal(Canvas c, Ramp metal, string place)
    {
        c.Both(() => c.Solid(Polygon("2,6 18,4 22,29 13,25 7,31"), Satin(Crimson)));
        // The two radii, 25 and 21.5, are so close that the fourteen points read as a notched coin
        // edge. The disc covers the upper ends of the ribbons, which therefore go first.
        c.Solid(Star(0, -6, 25, 21.5, 14).Rounded(1), Metal(metal).Flat(3));
        c.Line(Circle(0, -6, 17), metal.Deep, 1.2);
        c.Fill(Typeface.Slab.Write(place, 20).Move(0, -6), metal.Ink);
    }
}

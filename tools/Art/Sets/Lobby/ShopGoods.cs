/*
 * Paints the pictures of the shop's goods: chests, sacks, heaps, plan cards, safes and passbooks.
 * Draw holds a table of picture names and drawing methods and runs each in one shared view, over a
 * ground laid first. The methods keep no state between them; each paints on the canvas it is given
 * from back to front, so the order of calls decides what hides what. Y grows downwards and goods
 * stand near y = 0, so Crown can be placed, scaled and turned with At inside other drawings. Plan,
 * Safe and Passbook serve several pictures, varied by ramps and a word or grade.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>What the shop sells, each product standing on the same ground, and the safes and passbooks of the three grades.</summary>
public sealed class ShopGoods : ArtSet
{
    /// <summary>
    /// Box takes its middle, then width and height, so this view runs from x = -110 to 110 and from
    /// y = -180 to 16. A product has to fit in there together with its glints and loose pieces.
    /// </summary>
    private static readonly Shape View = Box(0, -82, 220, 196);
    /// <summary>
    /// The glaze of RubyJar, its four tones running from light to dark.
    /// </summary>
    private static readonly Ramp Celadon = new("#EAFFF4", "#8FD9C0", "#3C9490", "#0C3640");

    /// <summary>
    /// A new product needs one row here, and its name becomes the picture's name under shop/.
    /// Methods that take nothing but a canvas stand in the table directly; Plan, Safe and Passbook
    /// are wrapped in lambdas that fix their ramps and their word or grade.
    /// </summary>
    protected override void Draw()
    {
        (string Name, Action<Canvas> Draw)[] goods =
        [
            ("first-chest", FirstChest), ("daily-gift", Bundle), ("moon-chest", MoonChest),
            ("chips-few", FewChips), ("chips-sack", ChipSack), ("chips-mountain", ChipMountain),
            ("coins-few", FewCoins), ("coins-sack", CoinSack), ("coins-mountain", CoinMountain),
            ("rubies-few", FewRubies), ("rubies-dish", RubyDish), ("rubies-sack", RubySack),
            ("rubies-jar", RubyJar), ("rubies-chest", RubyChest), ("rubies-mountain", RubyMountain),
            ("tumbler", Tumbler), ("peacock-chest", PeacockChest), ("goblet", Goblet), ("crown", CrownOnCushion),
            ("plan-gold", c => Plan(c, Gold.Shifted(-0.06), Crimson, "GOLD")), ("plan-premium", PremiumPlan), ("tickets", ShopTickets.Fan),
            ("img_safe", c => Safe(c, Teal.Shifted(-0.2), Steel, 0)), ("img_safe_gold", c => Safe(c, Brass, Gold, 1)),
            ("img_safe_premium", c => Safe(c, Violet.Shifted(-0.12), Gold, 2)),
            ("img_passbook_normal", c => Passbook(c, Jade.Shifted(-0.18), Steel, 0)),
            ("img_passbook_gold", c => Passbook(c, Crimson, Gold, 1)),
            ("img_passbook_premium", c => Passbook(c, Violet.Shifted(-0.12), Gold, 2)),
        ];
        // Both the view and the drawing are doubled, so the large plan keeps the proportions of
        // plan-premium. It is made outside the loop and therefore gets no ground.
        Picture("shop/plan-large", View.Scale(2), c => c.At(0, 0, () => PremiumPlan(c), 2));
        foreach (var (name, draw) in goods)
        {
            Picture("shop/" + name, View, c =>
            {
                // The ground comes before the product, or it would be painted over the product's
                // foot.
                c.Ground(0, -4, 180);
                draw(c);
            });
        }
    }

    /// <summary>A crown, 100 wide, that stands on the origin.</summary>
    public static void Crown(Canvas c)
    {
        // The velvet goes first, so that the gold points and the band cover its lower part and it
        // shows between the points. The band at y = -9 to -5 then hides the straight lower edge of
        // the points. Other drawings scale this crown from its stated width, so a change of size
        // or foot here shifts it in all of them.
        c.Solid(Ellipse(0, -30, 36, 26), Velvet(Crimson));
        c.Solid(Polygon("-40,-8 -52,-54 -24,-32 0,-68 24,-32 52,-54 40,-8").Rounded(2), Metal(Gold).Flat(5));
        foreach (var tip in Points("-52,-56 0,-70 52,-56")) c.Bead(tip, 6.4, Snow);
        c.Solid(Taper("-40,-9 0,-5 40,-9", 14, 15, 14), Metal(Gold));
        c.Gem(Polygon("0,-44 10,-30 0,-16 -10,-30"), Ruby);
        c.Both(() => c.Bead((26, -21), 4.6, Jade));
    }

    private static void FirstChest(Canvas c)
    {
        // Bow is built round its own knot, so At can carry it to the upper left of the chest,
        // shrink it to 0.62 and turn it by -24. It is drawn after the chest in order to lie on it.
        c.At(0, -6, () => c.Chest(Palace.Lacquer, Pink, Piece.Coin, Piece.Chip, Piece.Ruby), 1.06);
        c.At(-62, -140, () => Bow(c, Gold), 0.62, -24);
        c.LooseRuby((-78, -8), 16, -16);
        c.LooseChip((80, -12), 19, Violet, 14);
        c.Glints("62,-146 -92,-78 92,-84");
    }

    private static void MoonChest(Canvas c)
    {
        c.Halo(34, -122, 58, Frost.Mid.Alpha(0.6));
        c.At(-6, -6, () => c.Chest(Navy.Shifted(-0.16), Sky, Piece.Chip, Piece.Coin), 1.02);
        // Cutting a circle of radius 31 out of one of radius 36, with its middle 14 further left
        // and 12 higher, leaves a crescent that is thickest at the lower right.
        c.Solid(Circle(58, -136, 36) - Circle(44, -148, 31), Gloss(Gold.Shifted(0.14)));
        c.CurledCloud(-62, -8, 0.4, Frost, flip: true);
        c.CurledCloud(60, -4, 0.36, Frost);
        c.Glints("40,-150 -88,-128 96,-80");
    }

    private static void PeacockChest(Canvas c)
    {
        // The shares run from both ends towards the middle, so each feather overlaps the one
        // outside it and the upright one, 0.5, lies on top. In rising order the fan would overlap
        // to one side.
        foreach (var share in new[] { 0, 1, 0.17, 0.83, 0.33, 0.67, 0.5 })
        {
            // A share of 0 gives -172 degrees, 0.5 gives -90, which is straight up, and 1 gives
            // -8. The middle feather therefore ends at (0, -164), and its eye, 82 percent of the
            // way, sits at (0, -146).
            Point root = (0, -64), tip = root + Point.Polar(-172 + 164 * share, 100);
            var eye = root.Toward(tip, 0.82);
            c.Solid(Taper(Segment(root, eye), 6, 44), Gloss(Teal).Flat(5)).Mark(Circle(eye, 14), Gold);
            c.Bead(eye, 8, Navy);
        }
        // The chest follows the feathers and hides the point (0, -64) where they all start.
        c.At(0, -4, () => c.Chest(Jade.Shifted(-0.26), Orange, Piece.Chip, Piece.Chip, Piece.Ruby), 0.94);
        c.ChipStack(-80, -6, 20, Violet, 4);
        c.LooseRuby((80, -12), 19, 14);
    }

    /// <summary>
    /// Draws a bow round the origin, which is the middle of its knot; the caller moves and turns
    /// it. Tails come first, then loops, and the knot last to cover the inner ends of both.
    /// </summary>
    public static void Bow(Canvas c, Ramp ramp)
    {
        c.Both(() =>
        {
            c.Solid(Polygon("0,0 34,34 20,34 16,48 -4,8"), Satin(ramp.Shifted(-0.08)));
            c.Solid(Smooth("0,0! 22,-26 46,-24 48,4 28,12"), Satin(ramp), Curve("4,-1 20,-7 32,-8"));
        });
        c.Solid(Box(0, 0, 20, 22, 8), Satin(ramp));
    }

    // Wrapped in a patchwork cloth and knotted on top.
    private static void Bundle(Canvas c)
    {
        // The three patches all start at the knot, (0, -112). Sky ends at x = -20 on the lower
        // edge and jade begins at 24, and the gold wedge fills just that gap. The outer patches
        // are drawn to x = 80 although the cloth is about 68 wide to each side, so they reach its
        // edge.
        c.Solid(Mirrored("0,-112 40,-106 64,-84 68,-24 56,-6 0,-2"), Satin(Pink), Curves("-8,-108 -40,-80 -56,-44 | 8,-108 42,-78 58,-40"))
            .Mark(Polygon("0,-112 -20,0 -80,0 -80,-40"), Sky).Mark(Polygon("0,-112 80,-36 80,0 24,0"), Jade)
            .Mark(Polygon("0,-112 24,0 -20,0"), Gold)
            .Inside(() => c.Fill(All(Rows(Box(0, -50, 140, 100), 34, 20).Select(at => Riches.Emblem.Scale(0.06).Move(at))), "#FFFFFF80"));
        c.Both(() => c.Solid(Leaf((2, -112), (58, -160), 36, 9), Satin(Pink), Curve("6,-114 26,-126 44,-146")));
        // The knot covers the place where the two ears of cloth meet, so it has to follow them.
        c.Solid(Ellipse(0, -112, 17, 14), Satin(Ruby));
        c.Rope(Curve("0,-100 2,-84 0,-70"), 4, Crimson);
        c.Tassel(0, -58, 38, Crimson);
        c.Flower(0, -68, 15, Snow, Gold);
        c.ChipStack(-72, -4, 23, Violet, 3);
        c.LooseCoin((72, -16), 21, 12);
        c.Glints("-78,-128 82,-104");
    }

    /// <summary>
    /// The stack with the smaller y stands further back and is drawn first; the nearer stack and
    /// the leaning chip then overlap it.
    /// </summary>
    private static void FewChips(Canvas c)
    {
        c.ChipStack(16, -36, 34, Violet, 7);
        c.ChipStack(-40, -20, 34, Ruby, 4);
        c.LooseChip((38, -32), 33, Violet, 14, 0.95);
        c.Glints("-30,-108 66,-84");
    }

    private static void ChipSack(Canvas c)
    {
        c.At(0, -6, () => c.Sack(Satin(Sky.Shifted(-0.1)), Gold, Piece.Chip), 1.1);
        c.ChipStack(-70, -6, 24, Violet, 4);
        c.LooseChip((76, -14), 21, Ruby, 20);
        c.Glints("-56,-152 64,-140");
    }

    /// <summary>
    /// The rows are listed by rising y, from -52 at the back to -6 in front, because each stack is
    /// painted over those before it. The back row is the tallest with up to 15 chips and the front
    /// row has 3, so the rear stacks stay visible. A new stack belongs at the place its y gives it.
    /// </summary>
    public static void ChipMountain(Canvas c)
    {
        (double X, double Y, Ramp Ramp, int Count)[] stacks =
        [
            (0, -52, Gold, 15), (-46, -44, Violet, 12), (46, -44, Ruby, 11), (-78, -24, Sky, 7), (78, -24, Violet, 6),
            (-26, -22, Ruby, 8), (26, -20, Violet, 9), (-54, -6, Violet, 3), (56, -6, Gold, 3),
        ];
        foreach (var (x, y, ramp, count) in stacks) c.ChipStack(x, y, 26, ramp, count);
        c.LooseChip((0, -18), 26, Violet, -8, 0.95);
        c.Glints("-36,-160 62,-146 -92,-96");
    }

    public static void FewCoins(Canvas c)
    {
        c.CoinStack(-14, -36, 33, 7);
        c.CoinStack(42, -20, 33, 3);
        c.LooseCoin((-36, -32), 33, -12, 0.96);
        c.Glints("32,-106 -66,-82");
    }

    private static void CoinSack(Canvas c)
    {
        c.At(0, -6, () => c.Sack(Cloth(Walnut.Shifted(0.2)), Crimson, Piece.Coin), 1.1);
        c.CoinStack(-72, -6, 23, 5);
        c.LooseCoin((78, -14), 20, 20);
        c.Glints("56,-152 -64,-136");
    }

    public static void CoinMountain(Canvas c)
    {
        // The heap's outline peaks at y = -122. The single coin at -132 is drawn later, so it
        // crowns the heap, and the two side stacks cover its lower corners.
        c.Heap(Smooth("-88,-10! -60,-56 -26,-104 0,-122 28,-102 62,-54 88,-10! 0,-4"), 17, Piece.Coin);
        c.Both(() => c.CoinStack(78, -8, 23, 6));
        c.LooseCoin((0, -132), 27, 10, 0.97);
        c.Glints("-40,-140 56,-112 -80,-78");
    }

    private static void FewRubies(Canvas c)
    {
        c.LooseRuby((-42, -24), 28, -24);
        c.LooseRuby((46, -22), 24, 22);
        // The large ruby comes last, so that it stands in front of the two smaller ones.
        c.LooseRuby((0, -44), 44);
        c.Glints("-22,-76 56,-62");
    }

    private static void RubyDish(Canvas c)
    {
        // The dish is painted in layers: the foot, the sunken inside, the rubies, then the front
        // wall. Drawn in one go, the wall could not stand in front of the rubies.
        c.Solid(Mirrored("0,-36 16,-36! 18,-16 38,-6! 0,0"), Metal(Gold));
        c.Solid(Ellipse(0, -62, 76, 13), Metal(Gold).Sunk());
        c.Heap(Smooth("-56,-56! -36,-80 0,-98 36,-80 56,-56!"), 20, Piece.Ruby);
        // The upper edge of this front wall sags from y = -62 at the sides to -51 in the middle,
        // the nearer half of an oval rim. It covers what the heap lets hang below that edge, as
        // well as the top of the foot.
        c.Solid("M-77-62Q0-40 77-62Q64-26 0-26Q-64-26-77-62Z", Metal(Gold));
        c.Beads(Curve("-56,-47 0,-38 56,-47"), 2.6, Snow, 5);
        c.Glints("-24,-112 58,-96");
    }

    private static void RubySack(Canvas c)
    {
        c.At(0, -6, () => c.Sack(Satin(Teal.Shifted(-0.1)), Gold, Piece.Ruby), 1.08);
        c.LooseRuby((-72, -14), 22, -20);
        c.Glints("-20,-150 62,-134");
    }

    private static void RubyJar(Canvas c)
    {
        c.Solid(Mirrored("0,-118 40,-118! 42,-106 70,-82 66,-38 42,-4! 0,0"), Gloss(Celadon))
            .Inside(() => c.Both(() => c.CurledCloud(30, -58, 0.3, Snow))).Engrave(Curve("-56,-24 0,-14 56,-24"));
        // This ruby precedes the heap, whose top is at y = -140, so its lower part sinks behind
        // the others.
        c.LooseRuby((0, -148), 22);
        c.Heap(Smooth("-36,-114! -26,-132 0,-140 26,-132 36,-114!"), 17, Piece.Ruby);
        // The gold rim hides the flat base of the heap at y = -114 and the upper edge of the jar.
        c.Solid(Taper("-44,-117 0,-109 44,-117", 10, 12, 10), Metal(Gold));
        // The turn follows from the place: x = -76 gives -19 degrees, 76 gives 19 and -48 gives
        // -12, so the rubies on either side lean opposite ways.
        foreach (var at in Points("-76,-14 76,-14 -48,-4")) c.LooseRuby(at, 20, at.X / 4);
        c.Glints("-18,-164 66,-132 -80,-112");
    }

    private static void RubyChest(Canvas c)
    {
        c.At(0, -6, () => c.Chest(Coal, Violet, Piece.Ruby), 1.1);
        c.Both(() => c.LooseRuby((82, -12), 20, 18));
        c.Glints("-30,-122 66,-156 -94,-84");
    }

    private static void RubyMountain(Canvas c)
    {
        c.Halo(0, -110, 70, Ruby.Tint.Alpha(0.9));
        c.Heap(Smooth("-90,-12! -66,-50 -30,-80 30,-80 66,-50 90,-12! 0,-6"), 19, Piece.Ruby);
        // The big ruby covers the middle of the heap, and the crown, at half size, is drawn after
        // it to rest on top.
        c.LooseRuby((0, -100), 56);
        c.At(0, -138, () => Crown(c), 0.5);
        c.Glints("-34,-126 74,-110 -84,-84", 14);
    }

    // The doll that always stands up again.
    private static void Tumbler(Canvas c)
    {
        c.ChipStack(-66, -14, 26, Violet, 7);
        // The whole doll is built upright round x = 0 and then tilted by 10 degrees as one group.
        // The chips and the ruby are outside the group and stay level. Ears come before the head
        // and the body before the head, so that the head hides their joints.
        c.At(8, -4, () =>
        {
            c.Both(() => c.Solid(Leaf((12, -116), (26, -172), 24, -3), Matte(Snow)).Mark(Leaf((14, -124), (24, -162), 10, -2), Pink, 1.5));
            c.Solid(Circle(0, -48, 50), Gloss(Crimson)).Mark(Box(0, -14, 110, 9), Gold).Mark(Box(0, -4, 110, 11), Jade);
            c.Solid(Riches.Emblem.Scale(0.2).Move(0, -44), Metal(Gold).Flat(2));
            c.Solid(Ellipse(0, -104, 37, 32), Matte(Snow)).Mark(Circle(23, -95, 7).Both(), Pink, 2.5);
            c.Line(Arc(14, -102, 6, -160, -20).With(Arc(-14, -102, 6, -160, -20)), Snow.Ink, 2.4);
            c.Line(Curve("-7,-91 -3.5,-88 0,-92! 3.5,-88 7,-91"), Snow.Ink, 1.5);
            c.Fill(Ellipse(0, -95, 3, 2.2), Ruby.Mid);
        }, 0.98, 10);
        c.LooseRuby((74, -14), 21, 16);
        c.Glints("-52,-132 84,-108");
    }

    public static void Goblet(Canvas c)
    {
        // The handles are laid first, and the bowl later covers their inner ends.
        c.Both(() => c.Solid(Taper("48,-116 76,-118 74,-86 34,-66", 9, 10, 7), Metal(Gold)));
        c.Solid(Mirrored("0,-60 9,-60! 10,-28 38,-10 40,-2! 0,2"), Metal(Gold));
        // The filling lies between the foot and the bowl in the order of painting: the bowl's
        // front hides the heap's base at y = -120, and what rises above the rim shows.
        c.Heap(Smooth("-44,-120! -30,-142 0,-154 30,-142 44,-120!"), 15, Piece.Coin, Piece.Coin, Piece.Chip);
        c.Solid(Mirrored("0,-118 54,-124! 48,-82 22,-54 0,-50"), Metal(Gold)).Mark(Curve("-60,-106 0,-96 60,-106").Stroke(15), Crimson);
        c.Gem(Regular(0, -94, 14, 6), Jade, Metal(Gold));
        c.ChipStack(-66, -6, 24, Violet, 4);
        c.CoinStack(66, -6, 23, 5);
        c.Glints("-30,-110 66,-152 -72,-148");
    }

    private static void CrownOnCushion(Canvas c)
    {
        // The cushion's top edge lies between y = -54 and -46, while the crown stands at -34 and
        // so sinks into it. At a scale of 1.56 the crown is about 156 wide on a cushion of 180.
        c.Solid(Smooth("-90,-46! 0,-54 90,-46! 86,-30 94,-12! 0,-2 -94,-12! -86,-30"),
            Velvet(Violet), Curves("-84,-42 -50,-30 | 84,-42 50,-30"));
        c.Rope(Curve("-90,-24 0,-16 90,-24"), 4, Gold);
        c.Both(() => c.Tassel(92, -24, 30, Gold));
        c.At(0, -34, () => Crown(c), 1.56);
        c.Glints("-40,-140 66,-160 -96,-90", 13);
    }

    /// <summary>
    /// Shared by the small and the large picture, so that the two cannot drift apart.
    /// </summary>
    private static void PremiumPlan(Canvas c) => Plan(c, Violet.Shifted(-0.16), Sky, "PREMIUM");

    /// <summary>
    /// The word does more than label the card: with more than four letters it also gets gold
    /// lettering and a larger crown. "GOLD" has four and takes ivory and 0.58; "PREMIUM" has seven
    /// and takes gold and 0.78. Another word changes the look by its length.
    /// </summary>
    private static void Plan(Canvas c, Ramp ramp, Ramp silk, string word)
    {
        // All that belongs to the card is built round its own middle and tilted by -7 degrees
        // together. The crown is outside this group because it has a lean of its own.
        c.At(0, -66, () =>
        {
            c.Solid(Box(0, 0, 176, 108, 12), Metal(Gold).Flat(4));
            c.Solid(Box(0, 0, 164, 96, 8), Gloss(ramp).Flat(4)).Inside(() =>
            {
                // The grid of emblems, 170 by 100, is a little larger than the 164 by 96 panel, so
                // the pattern runs off its edges, where Inside cuts it.
                c.Fill(All(Rows(Box(0, 0, 170, 100), 30, 15).Select(at => Riches.Emblem.Scale(0.09).Move(at))), ramp.Tint.Alpha(0.24));
                c.Fill(Polygon("-40,-50 -6,-50 -46,50 -80,50").With(Polygon("4,-50 14,-50 -26,50 -36,50")), "#FFFFFF30");
            });
            c.Solid(Riches.Emblem.Scale(0.27).Move(0, -14), Pearl(Snow).Flat(4));
            c.Bead((0, -14), 5, Ruby);
            c.Word(Typeface.Slab.Write(word, 19, 1.5).Move(0, 28), word.Length > 4 ? Gold : Ivory, ramp.Ink);
            c.Rope(Curve("72,-40 90,-26 94,0"), 3.4, silk);
            c.Tassel(94, 0, 44, silk);
        }, turn: -7);
        c.At(-50, -112, () => Crown(c), word.Length > 4 ? 0.78 : 0.58, -16);
        c.Glints("66,-134 -88,-30 24,-152");
    }

    /// <summary>
    /// Grade runs from 0 to 2. Any grade above 0 adds emblems on the door and glints; grade 2 also
    /// gets ruby beads on the wheel and a crown. The ramps are passed separately, so the caller has
    /// to match them to the grade.
    /// </summary>
    private static void Safe(Canvas c, Ramp body, Ramp trim, int grade)
    {
        c.Both(() => c.Solid(Box(50, -6, 28, 14, 5), Metal(trim)));
        c.Solid(Box(0, -74, 150, 132, 16), Gloss(body).Flat(8));
        // The trim and the door share one middle, and 122 by 106 against 112 by 96 leaves a metal
        // edge 5 wide all round.
        c.Solid(Box(0, -74, 122, 106, 10), Metal(trim).Flat(3));
        c.Solid(Box(0, -74, 112, 96, 7), Gloss(body.Shifted(-0.1)).Flat(5)).Inside(() =>
        {
            if (grade > 0)
                c.Fill(All(Rows(Box(0, -74, 120, 100), 28, 14).Select(at => Riches.Emblem.Scale(0.08).Move(at))), body.Tint.Alpha(0.3));
        });
        foreach (var y in new[] { -102, -46 }) c.Solid(Box(-62, y, 11, 22, 4), Metal(trim));
        // Around repeats its drawing about the origin, so At first moves the origin to the middle
        // of the wheel.
        c.At(2, -74, () =>
        {
            c.Around(6, () =>
            {
                // A spoke runs from y = -37, where its bead sits, to -7. Its inner end is then
                // hidden by the hub of radius 14, and the ring is laid across all six spokes.
                c.Solid(Box(0, -22, 6, 30, 3), Metal(trim));
                c.Bead((0, -37), 5.4, grade == 2 ? Ruby : trim);
            });
            c.Solid(Circle(0, 0, 28) - Circle(0, 0, 21), Metal(trim));
            c.Solid(Circle(0, 0, 14), Metal(trim).Flat(3));
            c.Fill(Riches.Emblem.Scale(0.11), grade == 0 ? body.Deep : Ruby.Deep);
        });
        // The safe's top is at y = -140; standing at -136, the crown overlaps it by 4 and does not
        // float.
        if (grade == 2) c.At(0, -136, () => Crown(c), 0.54);
        // Both piles hold 2, 4 or 6 pieces for the grades 0, 1 and 2.
        c.ChipStack(-80, -4, 21, Violet, 2 + 2 * grade);
        c.CoinStack(80, -4, 20, 2 + 2 * grade);
        if (grade > 0) c.Glints("-58,-132 84,-120");
    }

    /// <summary>
    /// Grades work as in Safe: above 0 there are glints and a second pile of coins, and at 2 a
    /// crown takes the place of the emblem. Back cover, pages and front cover are three boxes, each
    /// moved a little up and left of the one before, which gives the book its thickness.
    /// </summary>
    private static void Passbook(Canvas c, Ramp cover, Ramp trim, int grade)
    {
        c.At(-8, -78, () =>
        {
            c.Solid(Box(6, 5, 112, 138, 7), Matte(cover.Shifted(-0.2)).Flat(3));
            c.Solid(Box(4, 2, 108, 132, 4), Matte(Ivory).Flat(3));
            c.Solid(Box(-2, -3, 110, 136, 7), Gloss(cover).Flat(4)).Mark(Box(-50, 0, 16, 150), cover.Shifted(-0.2));
            c.Line(Box(5, -3, 80, 118, 4), trim.Mid, 1.6);
            // Steps(5) gives the shares 0, 0.25, 0.5, 0.75 and 1, so the stitches lie at y = -55,
            // -29, -3, 23 and 49, evenly about the cover's middle at -3. Their x from -56 to -43
            // keeps them on the spine strip.
            c.Line(All(Steps(5).Select(share => Segment((-56, 104 * share - 55), (-43, 104 * share - 55)))), trim.Tint, 2);
            c.Word(Typeface.Shout.Write("통장", 26).Move(5, -34), trim, cover.Ink);
            if (grade == 2) c.At(5, 38, () => Crown(c), 0.6);
            else c.Solid(Riches.Emblem.Scale(0.28).Move(5, 20), Metal(trim).Flat(3));
        }, turn: -8);
        c.CoinStack(68, -10, 25, 3 + 3 * grade);
        // Grade 0 would ask for a stack of no coins, so the call is left out; grades 1 and 2 give
        // 2 and 4.
        if (grade > 0) c.CoinStack(-74, -4, 21, 2 * grade);
        c.LooseCoin((36, -16), 20, 10);
        if (grade > 0) c.Glints("64,-138 -82,-110");
    }
}

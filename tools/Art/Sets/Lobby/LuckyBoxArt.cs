/*
 * Draws the lucky box machines, their prize cards and the capsule that opens. The machine painter
 * builds from back to front out of a roof and many small capsules, with ramps telling the two
 * machines apart. The large capsule is split in two: Draw paints the halves as separate pictures
 * for each skin, and the animated figure moves plain outlines that the skins replace. Pictures and
 * figure therefore have to agree on view, egg shape and names.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>The two machines of the lucky boxes, the capsule that comes out of them, and the cards of its prizes.</summary>
public sealed class LuckyBoxArt : ArtSet
{
    /// <summary>
    /// Foot is the y of the egg's lowest point: the ground, the ball's pivot and the petals' roots
    /// hang on it, so it must follow a change to Egg. Wide is roughly half the egg's width, a
    /// little outside its widest point.
    /// </summary>
    private const double Wide = 98, Foot = 104;

    /// <summary>
    /// Shared by the figure and the skins' halves, so that a half lands exactly on the outline it
    /// replaces.
    /// </summary>
    private static readonly Shape CapsuleView = Box(0, 0, 360, 360);
    /// <summary>
    /// Only the right half is listed; it starts and ends on x 0 so that the mirrored outline closes
    /// on the axis.
    /// </summary>
    private static readonly Shape Egg = Mirrored("0,-142 58,-112 94,-30 92,40 56,90 0,104");
    private static readonly Shape Spade = Mirrored("0,-30! 12,-17 27,-2 26,13 13,17 4,11! 9,28! 0,28");
    private static readonly Shape Bust = Circle(0, -13, 15) + Mirrored("0,5 16,8 26,26! 0,26");

    protected override void Draw()
    {
        // The view runs from y -401 to 9, so the machine can be drawn upwards from a floor near 0
        // with headroom for the roof and crown.
        Picture("shop/item_machine_00", Box(0, -196, 270, 410),
            c => Machine(c, Sky.Shifted(-0.12), Steel, Navy, [Sky, Jade, Ruby, Orange]));
        Picture("shop/item_machine_01", Box(0, -196, 270, 410), c =>
        {
            Machine(c, Palace.Lacquer, Gold, Violet.Shifted(-0.14), [Gold, Violet, Pink, Gold]);
            c.At(0, -354, () => ShopGoods.Crown(c), 0.56);
            c.Glints("-104,-250 108,-300 112,-110", 14);
        });
        Figure("shop/capsule", CapsuleView, Capsule);
        // A new skin needs an entry here and its upper-case name in Capsule, which builds the same
        // picture names from it.
        foreach (var (skin, shell, sign) in new[] { ("spade", Violet, Spade), ("avatar", Pink, Bust) })
        {
            Picture($"shop/capsule-{skin}-top", CapsuleView, c => Top(c, shell, sign));
            Picture($"shop/capsule-{skin}-bottom", CapsuleView, c => Bottom(c, shell));
        }
        Picture("shop/img_list_bg", 266, 286, c => ShopPlaces.Plate(c, Box(0, 0, 250, 270, 20), Violet.Shifted(0.12)));
        Picture("shop/img_list_bg3", 266, 286, BonusCard);
        Picture("shop/img_slot_deco", 240, 240, c => Light(c, Violet));
        Picture("shop/img_slot_deco2", 240, 240, c =>
        {
            Light(c, Gold);
            c.Glints("-84,-58 88,-40 -70,52 74,62", 15);
        });
    }

    private static void Machine(Canvas c, Ramp body, Ramp trim, Ramp roof, Ramp[] capsules)
    {
        var globe = Circle(0, -226, 94);
        c.Ground(0, -12, 260);
        // The first ramp colours the glow and the second the capsule in the chute, so callers must
        // pass at least two.
        c.Halo(0, -226, 134, capsules[0].Mid.Alpha(0.6));
        c.Fill(globe, Down(Navy.Ink.Alpha(0.8), Navy.Deep.Alpha(0.8)));
        c.Inside(globe, () =>
        {
            c.Halo(0, -250, 90, Frost.Mid.Alpha(0.5));
            // Ramps repeat in turn over the ten places: with four of them, index 4 takes the first
            // again.
            foreach (var (index, at) in Points("-50,-246 52,-240 2,-256 -72,-204 72,-200 -24,-212 26,-206 -48,-168 50,-164 0,-166").Index())
                c.At(at, () => SmallCapsule(c, capsules[index % capsules.Length]), turn: c.Dice.Within(70));
        });
        // The glass goes over the capsules. The roof and the body follow and cover the globe's top
        // and bottom, so no join shows.
        c.Bubble(0, -226, 94, Frost);
        Roof(c, roof, trim);
        c.Solid(Polygon("-78,-148 78,-148 98,-24 -98,-24").Rounded(8), Gloss(body).Flat(14)).Inside(() =>
            c.Fill(All(Rows(Box(0, -86, 200, 130), 36, 18).Select(at => Riches.Emblem.Scale(0.08).Move(at))), body.Tint.Alpha(0.2)));
        c.Solid(Box(0, -148, 176, 20, 9), Metal(trim));
        c.Beads(Segment((-80, -148), (80, -148)), 3.4, Ivory, 9);
        c.Solid(Box(0, -18, 216, 22, 9), Metal(trim));
        c.Solid(Circle(-40, -84, 35), Metal(trim).Flat(5));
        c.Solid(Riches.Emblem.Scale(0.29).Turn(20).Move(-40, -84), Gloss(Ruby));
        c.Bead((-40, -84), 6, Gold);
        c.Solid("M14-30V-76A32 32 0 0 1 78-76V-30Z", Metal(trim).Flat(3));
        // The same arch set 7 further in, radius 25 against 32, leaves an even metal frame around
        // the dark opening.
        c.Fill("M21-30V-75A25 25 0 0 1 71-75V-30Z", Down("#05031A", body.Ink));
        c.At(46, -52, () => SmallCapsule(c, capsules[1]), 0.82, 24);
        // Painted after the capsule, the lip hides its lower end, so it seems to lie in the tray.
        c.Solid(Box(46, -33, 70, 12, 5), Metal(trim));
    }

    private static void Roof(Canvas c, Ramp tiles, Ramp trim)
    {
        c.Solid(Box(0, -304, 116, 16, 6), Metal(trim));
        // Hung before the roof is painted, so that the corners cover the tops of the cords.
        c.Both(() => c.Tassel(104, -318, 40, Ruby));
        // The engraved seams fan out with the roof: at share 0 one passes (-24,-356), (-50,-330)
        // and (-85,-306), and at 0.5 it falls straight down the middle.
        c.Solid(Mirrored("0,-356 26,-356! 56,-332 112,-326! 84,-309 0,-306"), Gloss(tiles).Flat(7))
            .Engrave(All(Steps(9).Select(share => Curve([(48 * share - 24, -356), (100 * share - 50, -330), (170 * share - 85, -306)]))));
        c.Solid(Taper("-112,-327 -80,-311 0,-306 80,-311 112,-327", 3, 8, 8, 8, 3), Metal(trim));
        c.Solid(Box(0, -357, 64, 9, 4), Metal(trim));
        c.Bead((0, -369), 9, Ruby);
    }

    private static void SmallCapsule(Canvas c, Ramp ramp)
    {
        // The egg reaches from -142 to 104, so at this scale its middle lies almost 5 above the
        // origin. Moving it down by 4 nearly centres it, and callers can turn it in place.
        c.Solid(Egg.Scale(0.245).Move(0, 4), Gloss(ramp)).Inside(() =>
        {
            c.Line(Curve("-26,12! -17,4! -9,13! 0,4! 9,13! 17,4! 26,12!"), Gold.Tint, 2.2);
            c.Fill(Riches.Emblem.Scale(0.085).Move(0, -12), "#FFFFFFD0");
        });
    }

    // An enamelled egg with its sign.
    private static void Top(Canvas c, Ramp shell, Shape sign)
    {
        // This cut ends at y 40 while the bottom's begins at 30; the overlap of 10 keeps the
        // closed capsule free of a gap.
        c.Solid(Egg & Box(0, -60, 300, 200), Gloss(shell)).Inside(() =>
        {
            // The second set of lines is the first with x negated, which crosses the slants into a
            // lattice.
            c.Line(All(Steps(9).Select(share => Segment((320 * share - 260, -150), (320 * share - 60, 50)))).With(
                All(Steps(9).Select(share => Segment((260 - 320 * share, -150), (60 - 320 * share, 50))))), Gold.Mid.Alpha(0.5), 1.6);
            // Darkens the shell behind the sign, so it has to come after the lattice and before
            // the lettering.
            c.Halo(0, -52, 70, shell.Ink.Alpha(0.8));
        });
        // The gold rim covers the straight cut along the lower edge.
        c.Solid(Taper("-88,34 0,42 88,34", 10, 14, 10), Metal(Gold));
        c.Lettering(sign.Scale(1.36).Move(0, -56), Pearl(Snow).Flat(7), Metal(Gold), 5);
        c.Bead((0, -146), 10, Gold);
        c.Glint(-54, -100, 18);
    }

    // A lotus holds it.
    private static void Bottom(Canvas c, Ramp shell)
    {
        c.Solid(Egg & Box(0, 90, 300, 120), Metal(Gold));
        // Outer petals come first and the middle one last, so it lies on top of its neighbours.
        foreach (var x in new[] { -1, 1, -0.55, 0.55, 0 })
        {
            // For x -1 the petal runs from (-26,104) to (-98,-4), for x 0 from (0,104) to (0,4).
            // The tips rise above the cut and lap over the top half.
            var petal = Leaf((x * 26, Foot), (x * Wide, 4 - 8 * Math.Abs(x)), 62, x * 20);
            c.Solid(petal, Metal(Gold).Flat(4));
            c.Solid(petal.Grow(-7), Gloss(shell.Shifted(-0.1)).Edged(0.5));
        }
    }

    // Its two halves are only outlines: the skins bring their pictures.
    private static void Capsule(Canvas c)
    {
        // Kept out of the ball's layer, so the shadow stays on the floor while the ball falls and
        // bounces.
        c.Layer("ground", (0, Foot), () => c.Ground(0, Foot + 2, 230));
        // Comes before the ball to shine from behind it, and stays hidden until the open clip
        // shows it.
        c.Layer("light", default, () => c.Halo(0, 0, 178, Gold.Tint), hidden: true);
        // The pivot at the foot makes the landing squash press against the floor, not the middle.
        // Key heights count upwards, unlike canvas y: the ball starts at 470 and lands at 0.
        c.Layer("ball", (0, Foot), () =>
        {
            // Pivoting on the right rim lets the top swing open like a lid when the open clip
            // turns it to -58.
            c.Layer("top", (Wide, 0), () => c.Fill(Egg, Violet.Mid));
            c.Layer("bottom", (0, 40), () => c.Fill(Egg & Box(0, 90, 300, 120), Gold.Mid));
        });
        // Lies over the ball to hide the moment of parting. It appears at 0.52, when the burst
        // event fires and the halves start to move, so these times must be changed together.
        c.Layer("flash", default, () => c.Halo(0, 0, 178, "#FFFFFF"), hidden: true);
        // Layer names and picture names share the words top and bottom; lowering the skin's name
        // gives the ones Draw registered.
        foreach (var skin in new[] { "SPADE", "AVATAR" })
            foreach (var half in new[] { "top", "bottom" }) c.Motions.Skin(skin, half, $"shop/capsule-{skin.ToLowerInvariant()}-{half}");

        // It falls, bounces twice and rolls to rest.
        c.Motions.Clip("start", 1)
            .Key("start", "ball", "y", "0:470 0.16:340 0.32:0 0.36:0 0.5:74 0.64:0 0.74:20 0.84:0")
            .Key("start", "ball", "turn", "0:26 0.32:-8 0.64:7 0.84:-3 1:0")
            .Key("start", "ball", "scaleX", "0:0.92 0.3:0.92 0.35:1.2 0.46:0.96 0.62:1 0.66:1.08 0.76:1")
            .Key("start", "ball", "scaleY", "0:1.1 0.3:1.1 0.35:0.78 0.46:1.05 0.62:1 0.66:0.92 0.76:1")
            .Key("start", "ground", "scale", "0:0.2 0.32:1.1 0.5:0.8 0.64:1");

        // It rattles, draws in and bursts.
        c.Motions.Clip("open", 0.95).Event("open", "burst", 0.52)
            .Key("open", "ball", "turn", "0:0 0.06:7 0.13:-8 0.2:10 0.27:-11 0.34:12 0.42:0")
            .Key("open", "ball", "scaleY", "0:1 0.38:1 0.5:0.82 0.58:1.08 0.7:1")
            .Key("open", "ball", "scaleX", "0:1 0.38:1 0.5:1.14 0.58:0.96 0.7:1")
            .Key("open", "top", "y", "0:0 0.52:0 0.7:110 0.95:150").Key("open", "top", "x", "0:0 0.52:0 0.95:90")
            .Key("open", "top", "turn", "0:0 0.52:0 0.95:-58").Key("open", "top", "alpha", "0:1 0.76:1 0.95:0")
            .Key("open", "bottom", "y", "0:0 0.52:0 0.95:-26").Key("open", "bottom", "alpha", "0:1 0.76:1 0.95:0")
            .Key("open", "light", "show", "0:1").Key("open", "light", "scale", "0:0.5 0.5:1.2 0.95:2.2")
            .Key("open", "flash", "show", "0:0 0.52:1").Key("open", "flash", "scale", "0:0.2 0.52:0.2 0.95:2.2")
            .Key("open", "ground", "alpha", "0:1 0.6:1 0.95:0");
    }

    private static void BonusCard(Canvas c)
    {
        var card = Box(0, 0, 250, 270, 20);
        ShopPlaces.Plate(c, card, Crimson.Shifted(0.2));
        // Subtracting the card shrunk by 11 leaves a frame 11 wide, and the beads run along its
        // middle at 5.5.
        c.Solid(card - card.Grow(-11), Metal(Gold).Flat(4));
        c.Beads(card.Grow(-5.5), 3, Ivory, 14);
    }

    private static void Light(Canvas c, Ramp ramp)
    {
        c.Halo(0, 0, 112, ramp.At(0.75).Alpha(0.9));
        // Rays of 118 stay just inside the 240 square, whose half is 120.
        c.Rays(0, 0, 118, ramp.Tint.Alpha(0.55), 14);
    }
}

/*
 * Builds symbols, backgrounds, reels, popups and transitions for one slot world. Draw names the
 * assets and hands over the methods below as callbacks, so that one motif serves in several
 * places: Lion is a symbol, the figure on the tile and part of both popups. Valley takes its
 * colours from the Hour it is given, which turns one scene into two backgrounds. The figures are
 * painted from back to front with y growing downwards, and keep no state between calls beyond the
 * read-only colours.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>A small world, the mountain king's, that shows how one is drawn. No machine plays it.</summary>
public sealed class Sample() : SlotWorld("Sample")
{
    private static readonly Hour Night = new("#060A2A", "#1F4A8E", "#7FD6D0", "#D6F4FF");
    private static readonly Hour Dawn = new("#24083A", "#A4306A", "#FFB46A", "#FFE2A8");
    private static readonly Ramp Tawny = new("#FFE2A0", "#F0A23C", "#B25A1A", "#47190A");
    private static readonly Ramp Mane = new("#F0A050", "#A8481C", "#642210", "#2A0A08");

    // A copy for a real machine drops this line, and is then written into the content.
    public override bool IsSample => true;

    /// <summary>
    /// Corners calls back with the origin moved to each corner of the box, which is why the bead is
    /// drawn at default.
    /// </summary>
    protected override WorldStyle Style { get; } = new()
    {
        Plate = Plates.Notched,
        Pattern = Patterns.Waves,
        Typeface = Typeface.Poster,
        LetterBorder = Metal(Gold),
        Band = Band.Ribbon,
        OnRing = (c, _) => c.Corners(Box(0, 0, 132, 122), 0, () => c.Bead(default, 4.6, Teal)),
    };

    protected override void Draw()
    {
        Low("ace", "A", Crimson, c => c.Flower(0, 0, 23, Snow, Gold, 5, 2));
        Low("king", "K", Sky, c => c.At(0, 0, () => c.Crown(Metal(Gold), Ruby), 1.05, 14));
        Low("queen", "Q", Pink, c => c.Gem(Regular(0, 0, 19, 6), Teal, Metal(Gold)));
        Low("jack", "J", Moss, c => c.Feather((-16, 24), (18, -26), 19, Ivory, Crimson, 3));
        High("lion", Sky, Lion);
        High("carp", Teal, Carp, whole: true);
        High("goblet", Violet, Goblet, whole: true);
        Special("wild", "WILD", Violet, King);
        Special("scatter", "SCATTER", Sky, Lantern);
        Money("cash", Crimson);
        Money("cash-mega", Violet, "MEGA");

        Background("background", Night, Valley);
        // The same scene as above; only the Hour differs, so a change in Valley alters both
        // backgrounds.
        Background("background-free", Dawn, Valley);
        Reels("reels", Navy, Patterns.Waves);
        Reels("reels-free", Pink, Patterns.Waves);
        Shade(Night.Top);
        Tile("sample", "산의 왕", Night, c => c.Both(() => c.Fir(88, 96, 110, Night.Land(0.15))), Lion);
        // Lacquer is the method further down, passed as a callback that receives the reel window,
        // not a colour.
        Frame(Lacquer);
        FreeSpinPopups(new(Navy, Crimson, Lion, Carp));
        JackpotPopup("MEGA", new(Navy, Violet, Lion, Goblet));
        Plaque("plate-mega", 220, 44, Violet, "MEGA");
        Transition("transition-gate", 2.4, c => c.Doors(() => Gate(c)));
        // Tide, emblem and bubbles are layered in this order, so the carp lies over the water and
        // the bubbles over the carp.
        Transition("transition", 2.4, c =>
        {
            c.Tide(Teal, pattern: Patterns.Waves);
            c.Emblem(Sky, () => Carp(c));
            c.Swarm(14, -90, 0, _ => c.Bubble(0, 0, 26, Sky));
        });
    }

    // A coat: a few planes under the brush, then the clean parts.
    private static void Lion(Canvas c)
    {
        c.Fur(new((0, -4), 14, 4, "46,-10 52,10 -46,-10 -52,10 44,30 42,50 -44,30 -42,50"), () =>
            c.Solid(Mirrored("0,-62 32,-54 50,-26 52,16 38,56 0,70"), Matte(Mane)).Shade(Circle(0, 4, 46), 0.7, 5));
        // Between mane and face, so that the face covers the inner edge of the ears.
        c.Both(() => c.Solid(Circle(31, -38, 11), Matte(Tawny)).Mark(Circle(30, -36, 6), Mane, 1.5));
        // The muzzle is painted inside the same call, so the fur treatment takes it in along with
        // the face.
        c.Fur(new((0, 8), 5, 1.8), () =>
        {
            c.Solid(Mirrored("0,-42 22,-39 36,-20 37,4 26,30 14,48 0,52"), Matte(Tawny), Curves("-9,-16 -10,0 -14,16 | 9,-16 10,0 14,16"))
                .Mark(Ellipse(19, -3, 10, 4).Both(), Ivory, 1.6)
                .Shade(Taper("0,-40 0,-18", 6, 1), 0.5, 1.5);
            c.Solid(Ellipse(0, 41, 13, 11), Matte(Ivory).Edged(0));
            c.Solid(Ellipse(10.5, 26, 13, 11).Both(), Matte(Ivory).Edged(0));
        });
        // Given for the right half only and mirrored. The mouth line starts at x = 0, so its two
        // halves join in the middle.
        c.Both(() =>
        {
            c.Eye(18, -11, 6, Gold, frown: 0.8, lid: Tawny);
            c.Fill(Taper("7,-12 14,-19 29,-21", 0, 3.6, 0), Mane.Deep);
            c.Fill(Taper("0,22 1,30 10,35 21,31", 2, 2.4, 0), Mane.Ink);
            c.Line(Dots(Points("10,25 15,23 14,28 19,26")), Mane.Deep, 1.3);
        });
        // The nose comes last and hides the join of the mouth, which begins at y = 22, above the
        // nose's tip at 24.
        c.Solid(Mirrored("0,10 10,10 11.5,14 4,20 0,24!"), Gloss("#5A2A2A"));
    }

    // A smooth animal: solids from back to front; a layer with a habit moves by itself.
    private static void Carp(Canvas c)
    {
        // A copy of the satin with less shine, shared by all the fins.
        var fin = Satin(Fire) with { Shine = 0.3 };
        // The tail sways about (30, 30), where the body drawn after it ends, so the moving root
        // stays covered.
        c.Alive(Sway(7, 0.6), (30, 30), () => c.Solid(
            Smooth("34,22! 50,40 46,66! 30,54 20,52! 6,62 -14,60! 0,42 24,28!"), fin,
                Curves("30,30 40,46 44,62 | 28,32 26,42 20,52 | 26,32 10,46 -6,58")));
        c.Solid(Smooth("0,-42! 26,-60 54,-48! 50,-32 62,-14! 42,-4!"), fin, Curves("14,-38 34,-56 | 26,-32 50,-44 | 36,-20 56,-18"));
        // The spine runs from head to tail with one width for each of its five points; add or drop
        // both together.
        c.Solid(Taper("-42,-18 -8,-26 26,-12 36,14 28,36", 30, 52, 42, 24, 11), Scales(Orange, 9, 20))
            .Mark(Ellipse(-44, -16, 25, 34), Snow)
            .Mark(Ellipse(-36, -40, 15, 10), Crimson)
            .Engrave(Curve("-27,-42 -20,-22 -26,-2"));
        // This fin follows the body because it lies on the near flank, whereas tail and back fin
        // are tucked behind.
        c.Solid(Smooth("-18,-4! 0,6 2,28! -14,22 -22,8"), fin, Curves("-17,0 -4,20 | -18,2 -13,18"));
        c.Solid(Ellipse(-57, -15, 4, 7), Gloss(Ruby));
        c.Fill(Taper("-53,-9 -58,4 -50,14 -56,24", 2.4, 2, 0), Gold.Tint);
        c.Eye(-40, -22, 5, Gold, frown: 0);
    }

    // A thing: mirrored halves in a metal, with jewels.
    private static void Goblet(Canvas c)
    {
        // The handles go first, so the bowl hides the ends where they join it.
        c.Both(() => c.Solid(Taper("32,-40 52,-44 56,-24 40,-8 24,-2", 7, 6, 5), Metal(Gold)));
        c.Solid(Mirrored("0,4 8,6! 6,26 12,42 32,52! 32,58! 0,62"), Metal(Gold)).Engrave(Curve("-28,51 0,55 28,51"));
        c.Solid(Ellipse(0, 24, 13, 6), Metal(Gold));
        c.Solid(Mirrored("0,-56 40,-56! 37,-24 24,2 0,13"), Metal(Gold)).Mark(Taper("-44,-30 0,-23 44,-30", 20), Crimson);
        c.Solid(Ellipse(0, -56, 42, 10), Metal(Gold).Flat(3));
        // Smaller than the rim below it, 36 by 6.4 against 42 by 10, which leaves a gold lip of 6
        // at the sides and 3.6 at front and back.
        c.Solid(Ellipse(0, -56, 36, 6.4), Glass(Ruby));
        c.Gem(Regular(0, -23, 12, 8), Teal, Metal(Gold));
        c.Both(() => c.Bead((25, -26), 4.4, Snow));
        c.Glint(-36, -58, 11);
    }

    // A person: the kit's face, with locks for hair and beard.
    private static void King(Canvas c) => c.At(0, -20, () =>
    {
        // Everything in here is drawn large and shrunk by 0.44 at the end: the robe's hem at y =
        // 160 lands at 160 * 0.44 - 20 = 50.4.
        var face = new Face(Face.Peach, Sky, "#C9786A", "#8E96BE") { IsMan = true, BrowTilt = 10 };
        c.Solid(Mirrored("0,70 90,84 140,150! 0,160"), Velvet(Crimson));
        // Hair before the portrait falls behind the face; beard and moustache come after it and
        // lie in front.
        c.Both(() => c.Lock("30,-80 84,-40 92,20 112,70 96,120", "10,-60 50,-30 50,30 56,80 96,120", Snow, 0.3, 0.7));
        c.Portrait(face);
        c.Both(() => c.Lock("63,14 68,60 50,110 0,156", "52,30 30,62 -2,68 0,156", Snow, 0.5));
        c.Both(() => c.Tress(Curve("0,41 20,45 36,60 54,62"), [9, 19, 12, 0], Snow));
        // The scales multiply, so the crown ends up at 3.5 * 0.44 = 1.54 times its own size.
        c.At(0, -82, () => c.Crown(Metal(Gold), Ruby), 3.5);
    }, 0.44);

    /// <summary>
    /// The pivot at y = -74 is near the top of the ring, so the lantern swings from where it hangs.
    /// </summary>
    private static void Lantern(Canvas c) => c.Alive(Sway(6, 1.2), (0, -74), () =>
    {
        c.Halo(0, -14, 66, Fire.Mid);
        c.Ring(Circle(0, -68, 7), Metal(Gold), 3.4);
        // The ribs share the body's height of 38 and differ only in width, so they meet at top and
        // bottom, where the cap and the base then cover the joins.
        c.Solid(Ellipse(0, -14, 46, 38), Glowing(Fire).Edged(1.2))
            .Inside(() => c.Line(All(Steps(3).Select(share => Ellipse(0, -14, 9 + 27 * share, 38))), Crimson.Deep.Alpha(0.5), 1.2));
        c.Solid(Mirrored("0,-64 12,-62 22,-54 36,-52! 28,-44! 0,-43"), Metal(Gold));
        c.Solid(Box(0, 24, 44, 10, 4), Metal(Gold));
    });

    private static void Lacquer(Canvas c, Shape window)
    {
        c.Bars(window, 20, Gloss(Crimson.Shifted(-0.15)));
        c.Ring(window.Grow(1), Metal(Gold), 5);
        // The beads stop 60 short of each end, to clear the corner pieces, whose arms are 52 long.
        // A side of 400 gets beads from -140 to 140; a side must be longer than 120 for any run to
        // remain.
        c.Sides(window, 11, length => c.Beads(Segment((60 - length / 2, 0), (length / 2 - 60, 0)), 2.6, Gold, 44));
        c.Corners(window, 10, () =>
        {
            c.Solid(Smooth("-17,-17! 20,-14 52,-13! 44,0 52,12! 22,12 13,13 12,22 12,52! 0,44 -13,52! -14,20"), Metal(Gold).Flat(5))
                .Engrave(Spiral(28, 0, 8).With(Spiral(0, 28, 8)));
            c.Gem(Regular(0, 0, 11, 8), Teal);
        });
    }

    /// <summary>
    /// Draws one leaf, from x = 0 to 720, with its inner edge at 0. The studs keep to x 200 to 640,
    /// clear of the ring, which reaches about 175.
    /// </summary>
    private static void Gate(Canvas c)
    {
        c.Solid(Box(360, 0, 720, 660), Gloss(Crimson.Shifted(-0.15)).Flat(14));
        foreach (var at in Rows(Box(420, 0, 440, 480), 110, 110)) c.Bead(at, 15, Gold);
        c.Ring(Circle(110, 20, 56), Metal(Gold), 18);
    }

    // From far to near, all in the hour's colours. Beside the machine only x = ±370 to ±693 is seen.
    private static void Valley(Canvas c, Hour hour)
    {
        c.Stars();
        c.Orb(-470, -110, 74, hour.Light, craters: true);
        c.Cloud(-560, -40, 260, hour);
        c.Cloud(500, -170, 280, hour, 0.5);
        c.Mountains(110, 210, hour, 0.66, snow: true);
        c.Mist(108, 70, hour.Horizon.Alpha(0.55));
        c.Water(120, hour, -470);
        // Starts at x = 360, just inside the edge of the visible strip on the right, and carries
        // the tree drawn next.
        c.Silhouette(Smooth("360,330! 400,200 480,150 580,128 700,136! 700,330!"), hour, 0.2);
        // Nearly half pink, yet mixed from the hour's middle colour, so the tree still changes
        // between night and dawn.
        c.Tree(520, 156, 250, Ramp.Of(hour.Middle.Mix(Pink.Mid, 0.45)), hour.Far(0.05));
        // Drawn before the hills, which can then overlap its foot at y = 230.
        c.Fir(-650, 230, 250, hour.Land(0.15));
        c.Hills(216, 26, hour, 0.08, 2);
        c.Blades(-693, -360, 230, 46, hour.Far(0));
        c.Motes(20, Flight.Wander, () => c.Spark(0, 0, 10, Gold.Mid), top: 20);
    }
}

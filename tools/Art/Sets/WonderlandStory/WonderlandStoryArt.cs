/*
 * Draws the art of one slot world in code: its symbols, backdrops, reels, frame and tile. Draw is
 * where it starts. It pairs names and colours with drawing methods or lambdas that take a canvas,
 * and helpers such as Winged, Trellis and Crest are reached through those callbacks. Style gathers
 * the trim, lettering and motion, built from the static ramps and materials above it. Within a
 * drawing, shapes go down back to front, so the order of calls decides what covers what.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>The storybook garden: porcelain, ivy and playing cards under a moon that tells the time.</summary>
public sealed partial class WonderlandStoryArt() : SlotWorld("WonderlandStory")
{
    private static readonly Hour Dusk = new("#1B1450", "#7A3FB8", "#FFB7D5", "#FFE0C4");
    private static readonly Hour TeaTime = new("#0C2E5C", "#1FA0A8", "#FFE9A8", "#FFEFB0");
    private static readonly Hour Court = new("#22041E", "#8E1244", "#FF9A7A", "#FFE0C8");
    private static readonly Ramp China = new("#FFFFFF", "#FBF3F4", "#BFA8CE", "#3E2A5E");
    private static readonly Ramp Ivy = new("#C4F29A", "#3FAE52", "#17693E", "#062A1E");
    private static readonly Ramp Rosy = new("#FFE6F0", "#FF9EC4", "#D8508E", "#5A1238");
    /// <summary>
    /// Must stay below China: static fields are initialised in the order they are written, so above
    /// it Gloss would be given a ramp that is not set yet.
    /// </summary>
    private static readonly Material Porcelain = Gloss(China);

    /// <summary>
    /// Manner's keys read as time:value. Both scales drop to about half at 0.14 and hold until
    /// 0.22; by 0.36 the height is 1.34 and the width 0.92. Both end at 1, so the symbol finishes
    /// at its starting size.
    /// </summary>
    protected override WorldStyle Style { get; } = new()
    {
        Trim = Porcelain,
        Plate = Plates.Baroque,
        Pattern = Patterns.Harlequin,
        Typeface = Typeface.Poster,
        LetterBorder = Porcelain,
        Band = Band.Scroll,
        // A sip makes them small, and a bite tall.
        Manner = new("0:0 0.26:0 0.34:0.8 0.6:0",
            ("scaleY", "0:1 0.14:0.5 0.22:0.5 0.36:1.34 0.46:1.2 0.8:1.24 1:0.95 1.12:1"),
            ("scaleX", "0:1 0.14:0.56 0.22:0.56 0.36:0.92 0.46:1.04 0.8:1 1:1.04 1.12:1")),
        RimLight = "#FFC4EC",
        OnRing = (c, ring) =>
        {
            c.Line(Dots(ring.Along(44).Select(on => on.At)), Sky.Deep, 2.2);
            c.Both(() => c.Vine(Curve("38,68 62,58 73,30"), 13, Ivy));
        },
    };

    protected override void Draw()
    {
        Low("ace", "A", Crimson, c => Fan(c, 0.36));
        Low("king", "K", Sky, c => c.At(0, 0, () => Key(c), 0.62, 32));
        Low("queen", "Q", Violet, c => c.At(0, 0, () => Rose(c, Ruby), 0.95));
        Low("jack", "J", Moss, c => c.At(2, 24, () => Mushroom(c, Crimson), 0.5, 8));
        High("hare", Crimson, Hare, top: true);
        High("cat", Jade, Cat);
        High("hat", Orange, Hat, whole: true);
        High("teapot", Sky, Teapot, whole: true);
        Special("wild", "WILD", Violet, Mirror, Shape.Empty);
        Special("scatter", "SCATTER", Sky, c => c.At(0, -14, () => Clockwork(c)), Shape.Empty);
        Special("bonus", "BONUS", Ruby, RoyalCards, Shape.Empty);
        // The offers reuse the scatter's clock and the bonus's cards, a little smaller and between
        // wings, so a change to Clockwork or RoyalCards shows in two symbols.
        Special("offer-free", "MEGA SPIN", Sky, c => Winged(c, () => c.At(0, -14, () => Clockwork(c), 0.9)), Shape.Empty);
        Special("offer-bonus", "MEGA BONUS", Ruby, c => Winged(c, () => c.At(0, 0, () => RoyalCards(c), 0.88)), Shape.Empty);
        Loose("the-end", Book);

        // One Garden method serves the three backdrops; only the Hour passed to it differs.
        Background("background", Dusk, Garden);
        Background("background-free", TeaTime, Garden);
        Background("background-bonus", Court, Garden);
        Still("grounds", Scenery.Width, Scenery.Height, Grounds);
        Resident("whole-hare", WholeHare);
        Resident("whole-cat", WholeCat);
        Reels("reels", "#4A3CB8", Patterns.Harlequin);
        Reels("reels-free", Teal, Patterns.Harlequin);
        Shade(Dusk.Top.Mix(Colour.Night, 0.5));
        Frame(Trellis);
        DrawSigns();
        DrawWheels();
        DrawCards();
        DrawShows();
        Tile("wonderland_story", "이야기 정원", Dusk, TileGarden, TileHare);
    }

    protected override void MoreClips(string symbol, Motions motions)
    {
        // Matches offer-free and offer-bonus from Draw by their prefix, so renaming those symbols
        // would drop the copied clip without an error.
        if (symbol.StartsWith("offer", StringComparison.Ordinal)) motions.Copy("megaspin", "win1");
    }

    private static void Winged(Canvas c, Action draw)
    {
        // The wings go down before draw(), so the symbol covers the point (30, -4) from which the
        // feathers spread.
        c.Both(() => c.Alive(Sway(8, 0.6), (36, -10), () =>
        {
            foreach (var tip in Points("78,22 88,0 92,-24 88,-50 76,-74"))
            {
                var feather = Sliver((30, -4), tip, 19, 4);
                // The ink line comes first and the fill covers its inner part, leaving a thin
                // outline.
                c.Line(feather, Gold.Ink, 2);
                c.Fill(feather, Down(Gold.Tint, Gold.Mid, Gold.Deep));
            }
        }));
        draw();
    }

    private static void Trellis(Canvas c, Shape window)
    {
        c.Bars(window, 20, Porcelain);
        c.Sides(window, 10, length =>
        {
            // Spreads the diamonds about the middle of a side and keeps 15 clear at either end. A
            // side of 340 gets 20 of them; a share of 0 falls at -155 and a share of 1 at 155.
            var places = Steps((int)(length / 17)).Select(share => (share - 0.5) * (length - 30));
            // Widening about (x, 0) keeps a diamond in its place; about the origin it would also
            // push it outwards.
            c.Fill(All(places.Select(x => Regular(x, 0, 5.4, 4).Scale(1.2, 1, (x, 0)))), Down(Sky.Mid, Navy.Deep));
        });
        c.Ring(window.Grow(1), Metal(RoseGold), 4.4);
        c.Ring(window.Grow(20), Metal(RoseGold), 3.4);
        c.Corners(window, 10, () =>
        {
            // Both vines start at the corner itself, and the red rose drawn last hides where they
            // meet.
            c.Vine(Curve("0,0 36,-9 74,3 112,-8 150,-1"), 21, Ivy);
            c.Vine(Curve("0,0 -9,30 0,62 -8,96"), 21, Ivy);
            c.At(46, -6, () => Rose(c, Snow, leaves: false), 0.62);
            c.At(0, 0, () => Rose(c, Ruby, leaves: false), 1.15);
        });
        // The crest sits at x = 0, so the window has to be centred there.
        c.At(0, window.Top - 22, () => c.Lifted(() => Crest(c)));
    }

    // An open book between two curls of porcelain.
    private static void Crest(Canvas c)
    {
        c.Both(() =>
        {
            c.Solid(Taper("50,12 84,-4 112,2 128,-6 122,-18 112,-12", 16, 14, 10, 7, 4), Porcelain);
            c.Solid(Smooth("0,16! 36,10 76,16! 70,-20! 34,-26 0,-16!"), Gloss(Crimson).Flat(2));
            c.Solid(Smooth("0,12! 32,3 70,10! 64,-26! 30,-32 0,-20!"), Matte(Ivory).Flat(5))
                .Inside(() => c.Line(Curves("10,-15 32,-22 56,-19 | 10,-8 32,-15 57,-11 | 10,-1 32,-8 58,-3"), Walnut.Mid.Alpha(0.6), 1.4));
        });
        c.Solid(Heart(0, -4, 17), Glass(Ruby));
    }
}

/*
 * Sets the palette, plate shape and style of the slot world named "Poseidon", and lists in Draw
 * what that world consists of: symbols, backgrounds, reels, frame, popups, a transition and a
 * tile. Symbols pair a name with a painter, and a painter is shared where only colour or side
 * differs. Rank is the common recipe for the four card letters; it takes finish, border and motion
 * from Style, so a change there reaches all four.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>The sea god's hall: bronze, coral and pearl under water. Its cells are wide and low, and so are its plates.</summary>
public sealed partial class PoseidonArt() : SlotWorld("Poseidon")
{
    private static readonly Hour Calm = new("#021B3A", "#0A5E8E", "#5FE0D0", "#D8FFF6");
    private static readonly Hour Tempest = new("#12042E", "#4A1E96", "#FF8AC8", "#FFE2F4");
    private static readonly Ramp Coral = new("#FFD2B8", "#FF7A5C", "#D2324A", "#540A26");
    private static readonly Ramp OldBronze = new("#FFE9BC", "#D9A052", "#8A4E1E", "#2A1206");
    private static readonly Ramp Marble = new("#E6FBFF", "#92C4DC", "#3E7098", "#0C2448");
    private static readonly Ramp Foam = new("#FFFFFF", "#E2F6FF", "#7FB4DE", "#1C3A72");

    /// <summary>
    /// The box spans y -34 to 62 and the circles bulge over its top edge up to -62, so the plate
    /// stays centred on the origin. The outer circles end at x 66 + 26 = 92, flush with the box's
    /// sides.
    /// </summary>
    private static readonly Shape Cartouche = Union([
        Box(0, 14, 184, 96, 24),
        .. Points("-66,-26 -35,-33 0,-36 35,-33 66,-26").Select(at => Circle(at, 26)),
    ]);

    protected override ReelWindow Window => new(692, 460, 5, 5, 33);

    protected override WorldStyle Style { get; } = new()
    {
        Trim = Metal(OldBronze),
        Plate = Cartouche,
        Pattern = Patterns.Bubbles,
        Typeface = Typeface.Slab,
        Letter = ramp => Gloss(ramp).Cut(5),
        LetterBorder = Pearl(Ivory),
        RimLight = "#9FF4FF",
        // A breaker runs along the row and lifts one letter after the other.
        Manner = new("", ("y", "0:0 0.16:-3 0.42:15 0.66:-3 0.86:3 1.05:0"), ("turn", "0:0 0.2:7 0.42:-2 0.6:-8 0.8:4 1.05:0")),
        OnRing = (c, _) => c.Both(() => c.Bead((85, 55), 6.5, Foam)),
    };

    protected override void Draw()
    {
        Rank("ace", "A", Crimson, c => Scallop(c, 27, Ivory));
        Rank("king", "K", Orange, Anchor);
        Rank("queen", "Q", Pink, Starfish);
        Rank("jack", "J", Jade, c => c.At(0, 0, () => Wave(c, Sky), 0.72));
        High("trident", Crimson, TridentInSurf, whole: true, top: true);
        High("hippocamp", Navy, Hippocamp, whole: true);
        High("turtle", Orange, Turtle, whole: true);
        High("helmet", Teal, Helmet, whole: true);
        Symbol("wild", Wild);
        Symbol("wild-left", c => PassingWild(c, -1));
        Symbol("wild-right", c => PassingWild(c, 1));
        Symbol("mega-wild", 200, 680, MegaWild);
        Special("bonus", "BONUS", Sky, PearlShell, Shape.Empty);
        Special("power", "POWER", Orange, Thunderstone, Shape.Empty);

        // Both backgrounds share the painter Hall and differ in the Hour handed over with it.
        Background("background", Calm, Hall);
        Background("background-free", Tempest, Hall);
        Reels("reels", Ramp.Of("#1478C8"), Patterns.Waves);
        Reels("reels-free", Violet, Patterns.Waves);
        Shade(Calm.Top);
        Frame(Portico);
        var face = new PopupFace(Teal, Violet, c => c.At(0, -6, () => GodsHead(c), 0.5), Treasure);
        Popup("free-start", "프리스핀", face, wellWidth: 184);
        Popup("free-total", "총 당첨금", face with { Band = Sky, Crest = PearlShell });
        Transition("transition", 2, Flood);
        Effects();
        Tile("poseidon", "바다왕의 보물", Calm, TileHall, TileGod);
    }

    // Broad, so that a rank fills its wide cell.
    private void Rank(string name, string rank, Ramp ramp, Action<Canvas> ornament) => Symbol(name, c =>
    {
        var letter = Typeface.Poster.Write(rank, 104).Fit(130, 112).Scale(1.16, 1);
        // Middle is read from the stretched letter, so this cannot join the chain above. The
        // letter ends up left of centre, which leaves room for the ornament.
        letter = letter.Move(-12 - letter.Middle.X, -letter.Middle.Y - 3);
        c.Layer("letter", (0, 46), () =>
        {
            c.Shadow(letter.Grow(6), 8);
            c.Lettering(letter, Style.Letter(ramp), Style.LetterBorder, 4.6);
            c.Perform("letter", Style.Manner);
        });
        // The ornament sits 12 past the letter's right edge, but no further than x 56: an edge at
        // 40 gives 52, one at 60 gives 56. For Q it goes to the top, clear of the tail.
        Point place = (Math.Min(56, letter.Right + 12), rank == "Q" ? -26 : 26);
        c.Layer("ornament", place, () => c.Apart(() => c.At(place, () => c.Lifted(() => ornament(c), 3.5), 1.12)));
        // The wave crosses from x -80 to 80 between 0.1 and 0.78, and its alpha is 0 at both ends,
        // so it does not pop in or out.
        c.Plays((0, 50), [("show", "0:0 0.1:1 0.78:0"), ("x", "0:-80 0.1:-80 0.78:80"), ("alpha", "0:0 0.1:0 0.2:1 0.66:1 0.78:0")], () =>
            c.Apart(() => c.At(0, 34, () => Wave(c, Sky), 0.95)));
    });
}

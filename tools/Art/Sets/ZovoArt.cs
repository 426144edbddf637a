/*
 * Puts the whole set together: Draw registers the symbols, the two backgrounds, the cabinet and
 * the tile, giving each a name and the method that paints it. Window and Style are what the base
 * class and the drawing methods share, so a change there reaches the machine and the wilds'
 * lettering.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>The club on the roof: chrome, neon tubes and bulbs round three drums, and a band that plays beside them.</summary>
public sealed partial class ZovoArt() : SlotWorld("Zovo")
{
    /// <summary>
    /// The static colours read no other field of this class; keep it so, since C# sets no order for
    /// static fields spread over several parts of a class.
    /// </summary>
    private static readonly Hour Sunset = new("#1A0420", "#7A1040", "#FF6A5A", "#FFD09A");
    private static readonly Hour Midnight = new("#060A30", "#3A1E96", "#C85AF0", "#A8F0FF");

    private static readonly Ramp Chrome = new("#FFFFFF", "#D6CCF0", "#6A5896", "#1E0E38");
    private static readonly Ramp Plum = new("#FFC0E8", "#A8287E", "#5A1050", "#1E0420");

    /// <summary>Each wild's jewel, and how many times it pays.</summary>
    private static readonly (string Name, Ramp Stone, int Times)[] Wilds =
        [("wild2", Sky, 2), ("wild3", Jade, 3), ("wild4", Orange, 4), ("wild5", Ruby, 5)];

    /// <summary>
    /// The drum paper's width of 237 is written out in the cabinet and does not follow a change
    /// here.
    /// </summary>
    protected override ReelWindow Window => new(717, 408, Columns: 3, Above: 18);

    protected override WorldStyle Style { get; } = new()
    {
        Trim = Metal(Chrome),
        Plate = "M-52-76H52A40 46 0 0 1 92-30V54A20 20 0 0 1 72 74H-72A20 20 0 0 1-92 54V-30A40 46 0 0 1-52-76Z",
        Pattern = Fan,
        OnRing = (c, outline) => c.Neon(outline.Grow(-8), Pink, 2.2),
        Typeface = Typeface.Slab,
        Band = Band.Swallowtail,
        RimLight = "#FFB0E0",
    };

    protected override void Draw()
    {
        Loose("lemon", Lemon);
        Loose("cherries", Cherries);
        High("bar", Teal.Shifted(-0.24), Bar, whole: true);
        High("bell", Violet.Shifted(-0.1), Bell, whole: true);
        High("seven", Navy, Seven, whole: true, top: true);
        // Each pass has its own stone and times, so the lambdas don't share the last one.
        foreach (var (name, stone, times) in Wilds) Symbol(name, c => Wild(c, stone, times));

        Background("background", Sunset, Club);
        Background("background-free", Midnight, Club);
        Cabinet();
        Tile("vevud_odor_izo", "네온 세븐", Sunset, TileRoof, c => c.At(0, 14, () => c.InTheAct(() => Seven(c)), 0.78));
    }

    // The sun's rays of an old picture palace.
    private static void Fan(Canvas c, Shape area, Colour colour) =>
        c.Rays(area.Middle.X, area.Bottom, area.Height * 1.5, colour.Alpha(colour.A * 2.2), 26);
}

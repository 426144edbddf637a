/*
 * Sets up the emerald world: its colours, reel window and style, and the list of pictures it
 * consists of. Draw is the entry point and registers each symbol, background, popup and effect
 * under a name, mostly with a drawing method as a callback. Rank builds the letter symbols and
 * uses LeadedGlass as their grain; Cog and Panes feed the style's plate and pattern. Caption is
 * shared by the golden wild and the guide pictures.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>The emerald city: cut glass, brass clockwork and poppies.</summary>
public sealed partial class ZazoruzuRovovizAvEVArt() : SlotWorld("ZazoruzuRovovizAvEV")
{
    private static readonly Hour Night = new("#04142E", "#0E7A72", "#B8FF9A", "#F2FFC8");
    private static readonly Hour Dusk = new("#2A0636", "#B02A62", "#FFC46A", "#FFF0B8");
    private static readonly Ramp Emerald = new("#C8FFC0", "#1EDC6A", "#058A48", "#022E22");
    private static readonly Ramp Scarlet = new("#FFB08A", "#FF3A2A", "#B80E22", "#440410");

    protected override ReelWindow Window => new(717, 408, 5, 3, 18);

    protected override WorldStyle Style { get; } = new()
    {
        Trim = Metal(Brass),
        Plate = Cog(68, 16, 7.5),
        Pattern = Panes,
        Typeface = Typeface.Slab,
        Band = Band.Tablet,
        // They swing in steps, like a pendulum that ticks.
        Manner = new("0:0 0.2:0 0.26:0.7 0.4:0 0.46:0.5 0.6:0",
            ("turn", "0:0 0.08:-13 0.22:-13 0.27:13 0.42:13 0.47:-13 0.62:-13 0.67:13 0.82:13 0.9:0"),
            ("scale", "0:1 0.2:1 0.28:1.12 0.8:1.1 1:1")),
        RimLight = "#C8FFD0",
    };

    protected override void Draw()
    {
        Rank("ace", "A", Ruby, c => Clock(c, 21));
        Rank("king", "K", Sky, c => c.Solid(Heart(0, 0, 22), Glass(Scarlet)));
        Rank("queen", "Q", Emerald, c => Poppy(c, 24));
        Rank("jack", "J", Violet, Whirlwind);
        Rank("ten", "10", Orange, c => c.Gem(StepCut(26, 36).Turn(18), Emerald, Metal(Brass)));
        High("lion", Emerald.Shifted(-0.1), Lion, top: true);
        High("clockwork-man", Crimson, ClockworkMan);
        High("straw-man", Sky.Shifted(-0.1), StrawMan);
        High("shoes", Pink.Shifted(-0.1), Shoes, whole: true);
        Special("wild", "WILD", Violet, c => Sorcerer(c, Emerald.Shifted(-0.14), Scarlet));
        Special("scatter", "SCATTER", Sky, Gate);
        Golden();

        // The same City is painted under two hours, so a change to it shows in both backgrounds.
        Background("background", Night, City);
        Background("background-free", Dusk, City);
        Reels("reels", Ramp.Of("#12809A"), Patterns.Harlequin);
        Reels("reels-free", Ramp.Of("#9A2A8A"), Patterns.Harlequin);
        Shade(Night.Top);
        Frame(Casement);
        var face = new PopupFace(Emerald, Scarlet, Gate, Posy);
        FreeSpinPopups(face);
        Popup("golden-start", "황금 프리스핀", new(Orange, Violet, c => c.InTheAct(() => Sorcerer(c, Gold, Violet)), Posy), 184,
            Prospects);
        Transition("transition", 2.4, Gates);
        Moving("hit", 240, 240, Splinters);
        Tile("zazoruzu_rovoviz_av_ev", "에메랄드 왕국", Night, TileCity, TileSorcerer);
        Symbol("guide-extra", 220, 210, c =>
        {
            c.At(-14, -4, () => Gate(c));
            c.At(44, 44, () => Caption(c, "+5", Scarlet), 0.8);
        });
    }

    // Tall and narrow like a lancet window, of leaded glass.
    private void Rank(string name, string rank, Ramp ramp, Action<Canvas> ornament) => Symbol(name, c =>
    {
        var letter = Style.Typeface.Write(rank, 108).Scale(0.8, 1).Fit(200, 122);
        // A letter wider than 122 is squeezed sideways and keeps its height: at a width of 150 the
        // factor is 0.81. Math.Min keeps narrow letters from being stretched.
        letter = letter.Scale(Math.Min(1, 122 / letter.Width), 1);
        // Moving by the target minus the present middle puts the centre at (-5, -3), whatever
        // offset the typeface left.
        letter = letter.Move(-5 - letter.Middle.X, -3 - letter.Middle.Y);
        c.Layer("letter", (0, 46), () =>
        {
            c.Shadow(letter.Grow(6), 8);
            c.Lettering(letter, Gloss(ramp).Cut(4) with { Grain = LeadedGlass }, Metal(Brass), 4.6);
            Wins(c, letter);
        });
        // The ornament sits on the letter's right edge, but no further out than 50. A letter 122
        // wide ends at 56 and is capped; one 100 wide ends at 45 and is not.
        Point place = (Math.Min(50, letter.Right), rank == "Q" ? -38 : 36);
        c.Layer("ornament", place, () => c.Apart(() => c.At(place, () => c.Lifted(() => ornament(c), 3.5))));
    });

    private static Shape Cog(double radius, int teeth, double depth)
    {
        // This is 0.56 of half the pitch: for radius 68 and 16 teeth, 13.35 becomes 7.5. The tooth
        // is wider than that at its foot and narrower at its tip, and gaps remain between teeth.
        var half = Math.PI * radius / teeth * 0.56;
        var tooth = Polygon(
            [(-half * 1.2, 4 - radius), (-half * 0.8, -radius - depth), (half * 0.8, -radius - depth), (half * 1.2, 4 - radius)]);
        // The tooth's foot lies 3 inside the disc, so the union has no crack. The first turn is
        // half a pitch, 11.25 degrees for 16 teeth, which puts a gap at the top instead of a
        // tooth.
        return Circle(0, 0, radius - 1) + tooth.Turn(180.0 / teeth).Around(teeth);
    }

    /// <summary>An emerald's outline: a box with its corners cut off.</summary>
    private static Shape StepCut(double width, double height)
    {
        // The cut is a quarter of the shorter side, so a 26 by 36 stone loses 6.5 at each corner.
        double x = width / 2, y = height / 2, cut = Math.Min(x, y) * 0.5;
        return Polygon(
            [(cut - x, -y), (x - cut, -y), (x, cut - y), (x, y - cut), (x - cut, y), (cut - x, y), (-x, y - cut), (-x, cut - y)]);
    }

    // A rose window: rings of panes, every other one lighter.
    private static void Panes(Canvas c, Shape area, Colour colour)
    {
        // The last ring reaches past half the width: a width of 140 gives three rings, with radii
        // 28, 56 and 84.
        var rings = Enumerable.Range(1, (int)(area.Width / 50) + 1).Select(ring => Regular(0, 0, 28 * ring, 16).Move(area.Middle));
        c.Rays(area.Middle.X, area.Middle.Y, area.Width * 1.4, colour.Alpha(colour.A * 1.5), 8);
        c.Line(All(rings), colour.Alpha(colour.A * 1.6), 1.4);
    }

    private static void LeadedGlass(Canvas c, Shape shape, Ramp ramp)
    {
        // Copies stand 30 apart across and 44 down, which is the pane's own size, so the diamonds
        // touch at their points. The grid lies about the origin and covers 150 by 132, enough for
        // the letters that Rank limits to 122; it does not grow with the shape.
        Shape Tiled(Shape pane) => All(Steps(5).SelectMany(x => Steps(3).Select(y => pane.Move(x * 120 - 60, y * 88 - 44))));
        var panes = Tiled("M0-22L15 0L0 22L-15 0Z");
        c.Fill(panes, ramp.Tint.Alpha(0.42));
        // This triangle is the left half of the gap between four diamonds; the right half keeps
        // the letter's own colour.
        c.Fill(Tiled("M0 22L15 0L15 44Z"), ramp.At(0.3).Alpha(0.45));
        c.Line(panes.Move(0.6, 0.9), ramp.Tint.Alpha(0.7), 1);
        c.Line(panes, ramp.At(0.14).Alpha(0.8), 1.3);
    }

    private static void Caption(Canvas c, string text, Ramp ramp)
    {
        var letters = Typeface.Slab.Write(text, 56, 3).Fit(136, 70);
        // Centred on the origin, so callers can place, scale and tilt any text alike.
        letters = letters.Move(-letters.Middle.X, -letters.Middle.Y);
        c.Glow(letters.Grow(6), ramp.Ink, 4);
        c.Lettering(letters, Gloss(ramp).Flat(4), Gloss(Ivory), 5);
    }

    private static void Splinters(Canvas c)
    {
        c.Motions.Clip("play", 0.6);
        foreach (var (index, ramp) in new[] { Emerald, Gold }.Index())
        {
            var layer = $"splinters-{index + 1}";
            // Nine splinters stand 40 degrees apart, and the second ring is turned by 20, so it
            // falls into the gaps of the first.
            c.Layer(layer, default, () => c.At(0, 0, () => c.Around(9, () => c.At(0, -c.Dice.Between(70, 96), () =>
            {
                c.Fill(Polygon("0,-13 6,0 0,9 -6,0"), ramp.Mid);
                c.Fill(Polygon("0,-13 0,9 -6,0"), ramp.At(0.95));
            }, c.Dice.Between(0.6, 1.1))), turn: 20 * index));
            // The rings end at scales 1.1 and 0.9, which keeps the gold one further in, and both
            // have faded out when the clip ends at 0.6.
            c.Motions.Key("play", layer, "ease", "outCubic").Key("play", layer, "scale", (0, 0.3), (0.6, 1.1 - 0.2 * index))
                .Key("play", layer, "alpha", "0:1 0.35:1 0.6:0");
        }
    }
}

using static Work.Art.Kit;

namespace Work.Art;

/// <summary>
/// All pictures of one slot machine. This part makes its symbols: 200 x 190 round the cell's middle, of which they fill 160 x 150.
/// </summary>
/// <param name="theme">The machine's folder below art/slots and figures/slots.</param>
public abstract partial class SlotWorld(string theme) : ArtSet
{
    private const double SymbolWidth = 200, SymbolHeight = 190;

    private readonly Dictionary<string, Action<Canvas>> symbols = [];
    private int turn = 1;

    protected abstract WorldStyle Style { get; }

    /// <summary>A card's rank. Its ornament is drawn round the origin, about 46 across.</summary>
    protected void Low(string name, string rank, Ramp ramp, Action<Canvas>? ornament = null) => Symbol(name, c =>
    {
        var letter = Style.Typeface.Write(rank, 98).Fit(126, 118);
        letter = letter.Move(ornament == null ? 0 : -4, -letter.Middle.Y - 3);
        c.Layer("letter", (0, 46), () =>
        {
            c.Shadow(letter.Grow(6), 8);
            c.Lettering(letter, Style.Letter(ramp), Style.LetterBorder, 5.4);
            Wins(c, letter);
        });
        // The tail of a Q must show.
        Point place = (Math.Min(46, letter.Right - 2), rank == "Q" ? -30 : 30);
        if (ornament != null) c.Layer("ornament", place, () => c.Apart(() => c.At(place, () => c.Lifted(() => ornament(c), 3.5))));
    });

    /// <summary>Lets the layer "letter", which is being drawn, win in the manner of its world, with a light on its face.</summary>
    protected void Wins(Canvas c, Shape face)
    {
        c.Perform("letter", Style.Manner);
        c.Flash("flash", default, Style.Manner.Flash, "0:1", () => c.Fill(face, Colour.White));
    }

    /// <summary>
    /// A figure on a plate. It may break out over the ring above; below it is cut by the ring, unless it is to be seen whole.
    /// The machine's top symbol leaps out of its frame when it wins, and its light falls on its neighbours.
    /// </summary>
    protected void High(string name, Ramp field, Action<Canvas> figure, bool whole = false, Shape? plate = null, bool top = false) =>
        Symbol(name, c =>
    {
        var outline = plate ?? Style.Plate;
        var inner = outline.Grow(-4.6);
        if (top) Leaps(c, field);
        c.Layer("frame", default, () => c.Apart(() =>
        {
            c.Plate(outline, field, Style);
            Style.OnRing?.Invoke(c, outline);
        }));
        Subject(c, (0, 62), whole ? Box(0, 0, SymbolWidth, SymbolHeight) : inner + Box(0, -40, SymbolWidth, 110), inner, figure);
        GlintAlong(c, outline);
    });

    /// <summary>Lets the layer "figure" leap out of its frame in the win, before a light that falls on its neighbours.</summary>
    protected static void Leaps(Canvas c, Ramp light)
    {
        c.Spill(default, light);
        foreach (var clip in c.Motions.Acting) c.Perform(clip, "figure", Grows(0.18));
    }

    /// <summary>
    /// A wild, scatter or bonus: a figure before a glowing disc, behind a band with a word. Wilds are violet, scatters blue.
    /// </summary>
    protected void Special(string name, string word, Ramp ramp, Action<Canvas> figure, Shape? disc = null) => Symbol(name, c =>
    {
        var outline = disc ?? Circle(0, -8, 60);
        Aura(c, ramp, (0, -8));
        if (!outline.IsEmpty) c.Layer("frame", default, () => c.Apart(() => c.Plate(outline, ramp, Style)));
        Subject(c, (0, 50), Box(0, -22, SymbolWidth, 146), outline, figure);
        c.Layer("word", (0, 50), () => c.At(0, 52, () => c.WordBand(Style.Typeface.Write(word, 22, 0.4), ramp, Style)));
        GlintRound(c, (0, -8), 60);
    });

    /// <summary>A thing without a plate, for small cells, fruits and jewels; it may have a glow behind it and a word before it.</summary>
    protected void Loose(string name, Action<Canvas> figure, Ramp? glow = null, string? word = null) => Symbol(name, c =>
    {
        if (glow != null) Aura(c, glow, default);
        c.Layer("figure", (0, 20), () => c.Lifted(() => figure(c)));
        if (word == null) return;
        c.Layer("word", (0, 50), () =>
            c.At(0, 50, () => c.Lettering(Style.Typeface.Write(word, 28).Fit(150, 40), Metal(Gold).Flat(2), null, 6)));
    });

    /// <summary>A coin. With a name on it, it is a jackpot; without, the game hangs the amount on its layer "value".</summary>
    protected void Money(string name, Ramp enamel, string? jackpot = null, Action<Canvas>? body = null) => Symbol(name, c =>
    {
        if (jackpot != null) Aura(c, enamel, default);
        c.Layer("coin", default, () => (body ?? (_ => c.Coin(enamel, Metal(Gold))))(c));
        c.Layer("value", default, () =>
        {
            if (jackpot == null) return;
            c.Apart(() => c.At(0, -24, () => c.Crown(Metal(Gold), Ruby), 0.9));
            c.Word(Style.Typeface.Write(jackpot, 24).Fit(92, 30).Move(0, 9), Gold, enamel.Ink);
        });
        if (jackpot != null) Sparkles(c, "-48,-46 54,-26 36,54");
        GlintRound(c, default, 64);
    });

    /// <summary>The same symbols once more over 3 x 3 cells, as "big-NAME".</summary>
    protected void Big(params string[] names)
    {
        foreach (var name in names)
        {
            Symbol("big-" + name, 3 * SymbolWidth, 3 * SymbolHeight, c =>
            {
                // The cells are two thirds as large on the screen.
                c.Coarse(0.75);
                c.At(0, 0, () => symbols[name](c), 3);
            }, "slots/symbol-big");
        }
    }

    /// <summary>
    /// Any other symbol. The common clips move the layers that it has of: glow frame figure word letter ornament coin value sparkle.
    /// </summary>
    protected void Symbol(string name, Action<Canvas> draw) => Symbol(name, SymbolWidth, SymbolHeight, symbols[name] = draw);

    /// <summary>A symbol of another size, such as a wild as tall as its reel.</summary>
    protected void Symbol(string name, double width, double height, Action<Canvas> draw, string clips = "slots/symbol")
    {
        // No two of a machine breathe in step.
        var idle = 1.5 + 0.37 * (turn % 9) + 0.12 * (turn / 9);
        turn++;
        Moving(name, width, height, c =>
        {
            c.Motions.From(clips).Last("idle", idle).Lively(("idle", 0.4), ("win", 1), ("win1", 1), ("waiting", 1)).Acts("win", "win1");
            c.Layer("symbol", (0, height / 2 - 28 * height / SymbolHeight), () => draw(c));
            MoreClips(name, c.Motions);
        });
    }

    /// <summary>Adds the clips that this machine asks of its symbols beyond the common ones.</summary>
    protected virtual void MoreClips(string symbol, Motions motions) { }

    /// <summary>Any still picture of this machine.</summary>
    protected void Still(string name, double width, double height, Action<Canvas> draw) =>
        Picture($"slots/{theme}/{name}", width, height, Lit(draw));

    /// <summary>Any figure of this machine.</summary>
    protected void Moving(string name, double width, double height, Action<Canvas> draw) =>
        Figure($"slots/{theme}/{name}", width, height, Lit(draw));

    /// <summary>The layer "glow": light and rays behind a symbol.</summary>
    protected static void Aura(Canvas c, Ramp ramp, Point middle) => c.Layer("glow", middle, () =>
    {
        c.Fill(Circle(middle, 86), Outward(ramp.Tint, ramp.Mid.Alpha(0.7).At(0.66), ramp.Mid.Alpha(0)));
        c.Rays(middle.X, middle.Y, 87, ramp.Tint, 16);
    });

    /// <summary>The layer "sparkle": glints at some points.</summary>
    protected static void Sparkles(Canvas c, string points) => c.Layer("sparkle", default, () =>
    {
        foreach (var (index, at) in Points(points).Index()) c.Glint(at.X, at.Y, 13 - 2.5 * (index % 3));
    });

    private Action<Canvas> Lit(Action<Canvas> draw) => c =>
    {
        c.RimLight = Style.RimLight;
        draw(c);
    };

    private static void Subject(Canvas c, Point pivot, Shape seen, Shape ground, Action<Canvas> figure) => c.Layer("figure", pivot, () =>
        c.Inside(seen, () => c.Backed(() => figure(c), outline => c.Inside(ground, () => c.Shadow(outline, 7, 0.38)))));

    private static void GlintRound(Canvas c, Point middle, double radius) =>
        c.Layer("glint-disc", middle, hidden: true, draw: () => c.At(middle + Point.Polar(-135, radius), () => c.Glint(0, 0, 14)));

    // The common clips lead the glint round a rectangle; here it follows the plate's own ring, from its left over its top.
    private static void GlintAlong(Canvas c, Shape outline)
    {
        var ring = outline.Along(120).Select(on => on.At).ToArray();
        Point[] way = [.. Steps(8).Select(share => ring.MinBy(at => (at.Unit - Point.Polar(170 + 145 * share)).Length))];
        c.Layer("glint", way[0], hidden: true, draw: () => c.Glint(way[0].X, way[0].Y, 14));
        foreach (var (clip, start) in new[] { ("idle", 0), ("win", 0.08), ("win1", 0.08) })
        {
            var steps = way.Select((at, index) => (Time: start + index * 0.08, By: (at - way[0]) * c.Unit)).ToArray();
            c.Motions.Key(clip, "glint", "x", steps.Select(step => (step.Time, step.By.X)));
            c.Motions.Key(clip, "glint", "y", steps.Select(step => (step.Time, -step.By.Y)));
        }
    }
}

using Client.Slots.ZizuZoDu;
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>The desert tomb: sandstone, lapis and gold, and a book that chooses a symbol. This file names its pictures.</summary>
public sealed partial class ZizuZoDuArt() : SlotWorld("ZizuZoDu")
{
    private static readonly Ramp Lapis = new("#8FB4FF", "#2450D0", "#142A8C", "#070C3A");
    private static readonly Ramp Carnelian = new("#FFB48A", "#E4442A", "#9C1A1C", "#3C0610");
    private static readonly Ramp Papyrus = new("#FFFAE4", "#F6E0AA", "#CFA264", "#5A3414");
    private static readonly Ramp Onyx = new("#9C9AD8", "#38345E", "#17142F", "#060512");

    /// <summary>The symbols that can expand, in the order of their ids. Ranks have an ornament for a figure.</summary>
    private static readonly Sign[] Signs =
    [
        // At the foot of the nought its ornament would make a Q of it.
        new("ten", Orange, c => c.At(12, -62, () => Ankh(c), 0.8, 16), "10"),
        new("jack", Moss, Plume, "J"),
        new("queen", Violet, Lotus, "Q"),
        new("king", Sky, Cobra, "K"),
        new("ace", Crimson, SunEye, "A"),
        new("scarab", Violet, Scarab, Gaze: -2),
        new("cat", Orange, Cat, Gaze: -14),
        new("falcon", Teal, Falcon, Gaze: -12),
        new("mask", Crimson, Mask, Gaze: -10),
    ];

    protected override WorldStyle Style { get; } = new()
    {
        Plate = Polygon("-72,-66 72,-66 64,-50 74,67 -74,67 -64,-50").Rounded(2),
        Pattern = Writing,
        OnRing = (c, ring) => Inlay(c, ring, 4),
        Typeface = Typeface.Poster,
        Letter = ramp => Gloss(ramp).Flat(4) with { Grain = Cloisonne },
        LetterBorder = Metal(Sand),
        // They dance as people do on the walls of tombs: to one side, to the other, and back.
        Manner = new("0:0 0.14:0 0.2:0.6 0.34:0 0.46:0 0.52:0.6 0.66:0",
            ("x", "0:0 0.1:3 0.22:-10 0.42:-10 0.54:10 0.74:10 0.88:0"),
            ("y", "0:0 0.1:-2 0.16:9 0.22:0 0.42:0 0.48:11 0.54:0 0.74:0 0.81:6 0.88:0"),
            ("turn", "0:0 0.1:-3 0.22:9 0.42:9 0.54:-9 0.74:-9 0.88:0"),
            ("scaleY", "0:1 0.1:0.92 0.16:1.08 0.24:0.94 0.3:1 0.42:1 0.48:1.08 0.56:0.94 0.62:1")),
        Band = Band.Scroll,
        RimLight = "#FFC88A",
    };

    protected override void Draw()
    {
        foreach (var sign in Signs)
        {
            if (sign.Rank != null) Low(sign.Name, sign.Rank, sign.Ramp, sign.Draw);
            else High(sign.Name, sign.Ramp, c => Coarsely(c, sign.Draw, 0.3), whole: sign.Name == "scarab", top: sign.Name == "mask");
            Symbol("half-" + sign.Name, 200, 100, c => Half(c, sign));
        }
        Special("book", "SCATTER", Sky, c => Coarsely(c, WildBook, 0.35));

        Background("background", Sunset, Desert);
        Background("background-free", Night, Desert);
        Reels("reels", "#7A3A2C", Writing);
        Reels("reels-free", Lapis, Writing);
        Shade("#1A0814");
        Frame(Gate);
        DrawFeature();
        DrawIntro();
        Tile("zizu_zo_du", "태양의 가면", Sunset, TileDesert, c => c.At(0, 0, () => Mask(c), 0.98));
    }

    protected override void MoreClips(string symbol, Motions motions)
    {
        var half = symbol.StartsWith("half-", StringComparison.Ordinal);
        var id = Array.FindIndex(Signs, sign => symbol.EndsWith(sign.Name, StringComparison.Ordinal));
        if (symbol == "mask") motions.Event("win", "coins", 0.3);
        if (id < 0)
        {
            // While it waits for the others, something wants out of it.
            motions.Event("win", "stars", 0.34).Event("win1", "stars", 0.34)
                .Key("waiting", "figure", "turn", "0:0 0.06:-5 0.12:5 0.18:-5 0.24:5 0.3:-3 0.36:0")
                .Key("waiting", "figure", "y", "0:0 0.09:3 0.18:0 0.27:3 0.36:0");
            motions.Copy(Consts_ZizuZoDu.WildSymbolWinName, "win").Copy(Consts_ZizuZoDu.ScatterSymbolWinName, "win1")
                .Key(Consts_ZizuZoDu.ScatterSymbolWinName, "symbol", "scale", "0:1 0.2:1.2 0.5:1.1 0.8:1.2 1.2:1")
                .Key(Consts_ZizuZoDu.ScatterSymbolWinName, "glow", "turn", "0:0 1.2:-90");
            return;
        }
        // The ornament follows its letter, and swings the other way.
        foreach (var (channel, keys) in Style.Manner.Tracks.Where(track => track.Channel is "x" or "y"))
            motions.Key("win", "ornament", channel, keys);
        motions.Key("win", "ornament", "turn", "0:0 0.22:-24 0.42:-24 0.54:24 0.74:24 0.88:0");
        foreach (var motion in new[] { "win", "stop" })
            if (Consts_ZizuZoDu.ClipOf(id, motion, half) is var own && own != motion) motions.Copy(own, motion);
    }

    // Fewer steps of light keep the files small.
    private static void Coarsely(Canvas c, Action<Canvas> draw, double finest = 0.7)
    {
        c.Finest = finest;
        draw(c);
    }

    // One of the two that fill a split cell: a low cartouche with the rank, or with a close look at the face.
    private void Half(Canvas c, Sign sign)
    {
        var plate = Box(0, 0, 150, 66, 24);
        c.Finest = 0.7;
        // It is too low for parts that move: it leaps as a whole, and shows its figure in the act.
        c.Motions.Acts().Clear("win", "figure").Key("win", "symbol", "scale", "0:1 0.14:0.94 0.3:1.16 0.4:1.12 0.8:1.12 1.02:0.99 1.2:1");
        c.Layer("frame", default, () => c.Apart(() =>
        {
            c.Field(plate, sign.Rank == null ? sign.Ramp : Papyrus, Writing);
            c.Ring(plate, Style.Trim, 6);
        }));
        c.Layer("figure", default, () => c.Inside(plate.Grow(-3), () =>
        {
            if (sign.Rank == null)
            {
                Look(0.8, sign.Gaze, () => sign.Draw(c));
                return;
            }
            var rank = Style.Typeface.Write(sign.Rank, 52).Scale(1.45, 1).Fit(104, 52).Move(0, -2);
            c.Lettering(rank, Gloss(sign.Ramp).Flat(3), Style.LetterBorder, 3);
        }));
        if (sign.Rank != null)
        {
            c.Motions.Key("win", "figure", "turn", "0:0 0.14:5 0.3:-9 0.46:9 0.62:-9 0.78:7 0.94:-3 1.1:0");
            return;
        }
        c.Motions.Key("win", "figure", "show", "0:1 0.2:0 1:1").Key("win", "awake", "show", "0:0 0.2:1 1:0")
            .Key("win", "awake", "scale", "0.2:1 0.32:1.06 0.44:1 0.56:1.06 0.68:1 0.8:1.04 1:1");
        c.Layer("awake", default, hidden: true, draw: () => c.Inside(plate.Grow(-3), () =>
            Look(0.66, sign.Gaze + 10, () => c.InTheAct(() => sign.Draw(c)))));

        void Look(double near, double gaze, Action draw)
        {
            var scale = sign.Name == "scarab" ? 0.62 : near;
            c.At(0, -gaze * scale, () => c.Lifted(draw, 4), scale);
        }
    }

    /// <param name="Name">Its figure.</param>
    /// <param name="Ramp">The colour of its letter or its field.</param>
    /// <param name="Draw">Its figure or its ornament.</param>
    /// <param name="Rank">What a low symbol says.</param>
    /// <param name="Gaze">The height of what a half shows of it.</param>
    private sealed record Sign(string Name, Ramp Ramp, Action<Canvas> Draw, string? Rank = null, double Gaze = 0);
}

/*
 * Draws the symbols, scenery and popups of a sea-themed slot world. Draw is the table of contents:
 * it names the pictures and passes along the callbacks that paint them. Rank and Creature give
 * their families a common build, so the caller supplies only colours and an ornament or figure.
 * Both read shared paint from Style, where one change reaches a whole family, and LifeRing,
 * Waterline and Moored are the pieces reused between pictures.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>The whale sea: a lighthouse over the swell, driftwood and rope, creatures in life rings, ranks painted like buoys.</summary>
public sealed partial class DadivarUviviArt() : SlotWorld("DadivarUvivi")
{
    private static readonly Hour Morning = new("#05235C", "#2380D8", "#BDF4FF", "#FFF8DC");
    private static readonly Hour Dusk = new("#1A0B46", "#C2457E", "#FFC070", "#FFE9B0");
    private static readonly Ramp Driftwood = new("#F6EBD8", "#BFA98C", "#7C6652", "#2A1E1C");
    private static readonly Ramp Hemp = new("#FFF4D0", "#E4BE7C", "#9A6C34", "#38200C");
    private static readonly Ramp Signal = new("#FFB09A", "#F23A30", "#A8122A", "#420410");
    private static readonly Ramp WhaleBlue = new("#B4E2FF", "#3E86DC", "#1C3E9C", "#081448");
    private static readonly Ramp Basalt = new("#A9B4CC", "#5A6484", "#303654", "#10142C");

    protected override WorldStyle Style { get; } = new()
    {
        Trim = Matte(Hemp),
        Pattern = Patterns.Rings,
        Typeface = Typeface.Plump,
        Letter = ramp => Gloss(ramp).Flat(6) with { Grain = Waterline },
        LetterBorder = Matte(Driftwood),
        Band = Band.Ribbon,
        // They are pushed under water, shoot up and bob, like buoys.
        Manner = new("0:0 0.24:0 0.34:0.7 0.6:0",
            ("y", "0:0 0.16:-16 0.34:24 0.52:-4 0.7:9 0.88:-2 1.04:0"), ("turn", "0:0 0.16:0 0.34:9 0.52:-8 0.7:6 0.88:-4 1.04:0"),
            ("scaleY", "0:1 0.16:0.8 0.3:1.1 0.5:0.94 0.7:1")),
        RimLight = "#CFF4FF",
    };

    protected override void Draw()
    {
        Rank("nine", "9", Teal, SandDollar);
        Rank("ten", "10", Violet, Froth);
        Rank("jack", "J", Moss, c => c.At(0, 22, () => Coral(c, Pink), 0.62));
        Rank("queen", "Q", Pink, c => Fish(c, Gold));
        Rank("king", "K", Sky, Buoy);
        Rank("ace", "A", Signal, Conch);
        Creature("crab", Teal, Teal.Shifted(-0.15), Crab);
        Creature("ray", Moss, Moss, Ray);
        Creature("puffin", Frost, Sky, c => c.At(4, 4, () => Puffin(c), 0.98), bust: true);
        Creature("seal", Navy, Signal, c => c.At(0, -2, () => Seal(c), 0.94), bust: true);
        Creature("whale", Fire, Gold, c => c.At(-5, 2, () => Whale(c), 0.93), top: true);
        Special("wild", "WILD", Violet, Helm, Circle(0, -8, 46));
        Special("scatter", "SCATTER", Sky, Beacon);
        Symbol("gold-wild", GoldWild);
        Symbol("bonus", Bonus);

        Background("background", Morning, Coast);
        Background("background-free", Dusk, BelowTheSurface);
        Moving("passing-whale", 760, 320, PassingWhale);
        Reels("reels", Ramp.Of("#1560B8"));
        Still("reels-free", 760, 470, ClearWater);
        Shade("#031433");
        Frame(Raft);
        // The later popups are copies that follow only the parts they don't replace: a new crest
        // here reaches free-start and free-total, while a new panel colour reaches free-start
        // alone.
        var face = new PopupFace(Sky, Signal, c => c.InTheAct(() => c.At(0, 8, () => Whale(c), 0.8)), Flotsam);
        Popup("free-start", "프리스핀", face, 184, Promise);
        Popup("free-extra", "추가 프리스핀", face with { Panel = Teal, Crest = c => c.At(0, 0, () => Seal(c), 0.95) }, 184, Promise);
        Popup("free-total", "총 당첨금", face with { Panel = Navy, Band = Orange }, onPanel: Moored);
        Transition("transition", 2.8, Breaker, covered: 1.8);
        Column();
        Tile("dadivar_uvivi", "고래의 노래", Morning, Bay, c => c.InTheAct(() => c.At(-6, 4, () => Whale(c), 0.74)));
    }

    private void Rank(string name, string rank, Ramp ramp, Action<Canvas> ornament) => Symbol(name, c =>
    {
        var letter = Style.Typeface.Write(rank, 110).Scale(1.16, 1).Fit(136, 122);
        letter = letter.Move(-4 - letter.Middle.X, -3 - letter.Middle.Y);
        c.Layer("letter", (0, 46), () =>
        {
            c.Shadow(letter.Grow(6), 8);
            c.Lettering(letter, Style.Letter(ramp), Style.LetterBorder, 5.4);
            Wins(c, letter);
        });
        // The ornament sits on the right edge of the letter, read after its move, but no further
        // out than 48: a letter that fills the width of 136 ends at -4 + 68 = 64 and is held at
        // 48.
        Point place = (Math.Min(48, letter.Right), rank == "Q" ? -34 : 34);
        c.Layer("ornament", place, () => c.Apart(() => c.At(place, () => c.Lifted(() => ornament(c), 3.5))));
    });

    /// <summary>A creature before a life ring of its own colour; a bust looks out through it.</summary>
    private void Creature(string name, Ramp field, Ramp ring, Action<Canvas> draw, bool bust = false, bool top = false) =>
        Symbol(name, c =>
    {
        if (top) Leaps(c, field);
        c.Layer("frame", default, () => c.Apart(() =>
        {
            c.Shadow(Circle(0, 0, 75));
            c.Field(Circle(0, 0, 66), field, Style.Pattern);
            LifeRing(c, 67, 16, ring);
        }));
        // The hole is the ring's radius of 67 less half its width of 16, so these numbers change
        // together. A bust may also use a box from y = -95 to 23: it overlaps the ring above and
        // is cut by its inner edge below.
        var hole = Circle(0, 0, 59);
        c.Layer("figure", (0, 56), () => c.Inside(bust ? hole + Box(0, -36, 200, 118) : c.View, () =>
            c.Backed(() => draw(c), outline => c.Inside(hole, () => c.Shadow(outline, 6, 0.4)))));
    });

    private static void Moored(Canvas c) => c.Rope(Box(0, 14, 552, 306, 26), 15, Hemp);

    // What free spins bring stands at both sides of their count.
    private static void Promise(Canvas c)
    {
        Moored(c);
        c.At(-180, -4, () => GoldBubble(c), 0.9);
        c.At(180, -4, () => BigBubble(c));
    }

    private static void Waterline(Canvas c, Shape letter, Ramp ramp) => c.Inside(letter, () =>
    {
        var wave = Curve(Steps(13).Select((share, index) => new Point(share * 170 - 85, 8 + index % 2 * 7)));
        // The path runs from the wave's right end down to 70, back to x = -85 and shut, which
        // tints what lies below the wave; the clip trims it to the letter.
        c.Fill($"{wave}V70H-85Z", ramp.Deep.Alpha(0.55));
        c.Line(wave, "#FFFFFFE8", 7);
    });

    private static void LifeRing(Canvas c, double radius, double width, Ramp ramp)
    {
        // The rope is a rounded square: for radius 67 its side is 140 and its corner radius 33.5,
        // so its corners reach about 85 from the centre and show beyond the ring's outer edge at
        // 75. The ring comes second and covers the rope along the sides.
        c.Rope(Box(0, 0, 2 * radius + 6, 2 * radius + 6, radius * 0.5), width * 0.26, Hemp);
        c.Ring(Circle(0, 0, radius), Gloss(ramp) with { Shine = 0.4 }, width)
            .Mark(Polygon("0,0 -17,-100 17,-100").Around(4).Turn(45).Scale(radius / 66), Snow);
    }
}

using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>What free spins add: marks, multipliers, sand and popups.</content>
public sealed partial class ZizuZoDuArt
{
    private static readonly Ramp[] Multiples = [Teal, Sky, Violet, Pink, Crimson];

    private void DrawFeature()
    {
        Still("mark", 160, 152, Mark);
        Still("stele", 190, 220, Stele);
        Still("sand", 260, 40, c =>
        {
            c.Soft(Sliver((-122, 3), (122, -3), 16, 4), Across(Gold.Mid.Alpha(0), Orange.Mid.Alpha(0.5), Gold.Tint.Alpha(0.6)), 3.4);
            c.Line(Dots(c.Dice.Scatter(Ellipse(0, 0, 124, 17), 9)), Gold.Tint, 2.2);
        });
        foreach (var (index, ramp) in Multiples.Index())
            Still($"Voro_WinMultiple{2 << index}x", 290, 190, c => Multiple(c, 2 << index, ramp));

        var face = new PopupFace(Lapis, Carnelian, Crest(Mask), c => Coarsely(c, Brazier));
        Popup("free-extra", "추가 프리스핀", face with { Crest = Crest(Book) }, wellWidth: 184);
        Popup("free-total", "총 당첨금", face);
        Moving("free-start", 860, 640, Tablet);
        Transition("transition", 1.6, c =>
        {
            c.Finest = 1;
            c.Tide(new("#FFE9B0", "#E8A64C", "#B0622A", "#5A2410"), rising: false, Writing);
            c.Swarm(16, 70, 60, _ => c.Neon(Script(c, [default], 3.4), Gold, 4));
            c.Emblem(Gold, () => WingedSun(c, beat: 0.6), 2.1, casts: false);
        });
    }

    // What acts on the reels acts on a popup too, once in each round of its clip.
    private static Action<Canvas> Crest(Action<Canvas> thing) => c =>
    {
        c.Motions.Acts("hold");
        Coarsely(c, thing);
    };

    // Lies behind every chosen symbol; those of a grown reel join to a column of light.
    private static void Mark(Canvas c)
    {
        var cell = Box(0, 0, 130, 123, 7);
        c.Fill(cell, Outward("#FFF0B0", "#F0A030 0.6", "#A8480E"));
        c.Inside(cell, () => c.Rays(0, 0, 110, "#FFFFFF70", 16));
        c.Neon(cell, Teal, 4.4);
    }

    // Keeps the chosen symbol before the player's eyes; that stands 14 below the middle.
    private void Stele(Canvas c)
    {
        var stone = Mirrored("0,-98 50,-88 76,-50 76,92! 0,92");
        c.Finest = 0.8;
        c.Shadow(stone, 8);
        c.Solid(stone, Matte(Sand).Cut(4));
        c.Field(Box(0, 14, 128, 124, 8), Lapis, Patterns.Rays);
        c.Ring(Box(0, 14, 128, 124, 8), Style.Trim, 5);
        c.Word(Typeface.Shout.Write("확장 심볼", 19).Move(0, -67), Snow, Lapis.Ink);
    }

    private void Multiple(Canvas c, int times, Ramp ramp)
    {
        var plate = Box(0, 0, 224, 124, 60);
        c.Finest = 1;
        c.Glow(plate, Gold.Mid.Alpha(0.8), 9);
        c.Field(plate, ramp.Shifted(-0.15), Patterns.Rays);
        c.Ring(plate, Style.Trim, 12);
        Inlay(c, plate, 6);
        c.Lettering(Typeface.Slab.Write($"x{times}", 74).Fit(176, 90).Move(0, -3), Gloss(Gold).Flat(4), null, 9);
    }

    // The start of free spins lies on the book's left page, so that the chosen symbol stays in sight.
    private void Tablet(Canvas c)
    {
        Point middle = (-PageMiddle, 0);
        var tablet = Box(middle.X, 6, 290, 350, 20);
        c.Finest = 0.8;
        c.Motions.From("slots/show").Lively(("hold", 1));
        c.Layer("all", middle, () =>
        {
            c.Layer("panel", middle, () =>
            {
                c.Plate(tablet, Lapis.Shifted(-0.2), Style);
                Inlay(c, tablet, 4);
                c.Fill(Box(middle.X, -36, 180, 110, 22), "#05051CB0");
                foreach (var (name, y) in new[] { ("count", -36), ("info", 56), ("button", 132) }) c.Layer(name, (middle.X, y), () => { });
            });
            c.Layer("crown", middle - (0, 194), () => c.Apart(() => c.At(middle - (0, 194), () => WingedSun(c), 0.9)));
            c.Layer("title", middle - (0, 134), () =>
                c.At(middle - (0, 134), () => c.WordBand(Typeface.Shout.Write("프리스핀", 19, 0.4), Carnelian, Style), 1.7));
        });
    }
}

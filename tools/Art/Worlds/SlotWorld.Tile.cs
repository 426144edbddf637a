using static Work.Art.Kit;

namespace Work.Art;

public abstract partial class SlotWorld
{
    /// <summary>
    /// The machine's tile in the slot lobby, a card of 208 x 224 round the origin. The hero is drawn like a symbol's figure and may
    /// break out above; the scene's layers move if the clips "slots/tile" know their names.
    /// </summary>
    protected void Tile(string id, string title, Hour hour, Action<Canvas> scene, Action<Canvas> hero) =>
        Figure("slots/tile/" + id, Box(0, -10, 248, 292), Lit(c =>
    {
        Shape rim = Box(0, 0, 202, 218, 17), card = rim.Grow(-3);
        c.Motions.From("slots/tile").Lively(("idle", 0.4));
        c.Finest = 0.8;
        c.Shadow(rim, 5);
        c.Inside(card, () =>
        {
            c.Fill(card, Down(hour.Top, hour.Middle.At(0.42), hour.Horizon.At(0.85)));
            c.Halo(0, -22, 112, hour.Light.Alpha(0.8));
            scene(c);
        });
        c.Ring(rim, Style.Trim, 6);
        c.Layer("hero", (0, 106), () => c.Apart(() => c.Inside(card.Grow(-1) + Box(0, -100, 190, 100), () =>
            c.At(0, -16, () => c.Lifted(() => hero(c), 4), 1.27))));
        c.Fill(card & Box(0, 70, 208, 84), Down(hour.Top.Alpha(0), hour.Top.Alpha(0.8).At(0.55), hour.Top.Alpha(0.95)));
        c.Layer("title", (0, 84), () =>
        {
            var word = Typeface.Shout.Write(title, 28).Fit(180, 30);
            word = word.Move(0, 82 - word.Middle.Y);
            c.Line(word.Move(0, 2.6), hour.Top, 7.4);
            c.Line(word, hour.Top, 6.4);
            c.Fill(word, Down(Colour.White, hour.Light, hour.Horizon));
        });
    }));
}

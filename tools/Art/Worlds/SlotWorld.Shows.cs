using static Work.Art.Kit;

namespace Work.Art;

/// <summary>What a world puts on its popups.</summary>
/// <param name="Panel">The panel's colour.</param>
/// <param name="Band">The colour of the title's band and of the rays.</param>
/// <param name="Crest">Rises behind the title; drawn like a symbol's figure, round the origin, its foot hidden from y = 50 on.</param>
/// <param name="Side">Stands on the panel's lower right corner and, mirrored, on its left; drawn round the origin, about 130 across.</param>
public sealed record PopupFace(Ramp Panel, Ramp Band, Action<Canvas> Crest, Action<Canvas>? Side = null);

public abstract partial class SlotWorld
{
    /// <summary>The three popups of free spins: "free-start", "free-extra" and "free-total".</summary>
    protected void FreeSpinPopups(PopupFace face)
    {
        Popup("free-start", "프리스핀", face, wellWidth: 184);
        Popup("free-extra", "추가 프리스핀", face, wellWidth: 184);
        Popup("free-total", "총 당첨금", face);
    }

    /// <summary>
    /// A panel of 552 x 306 with the clips "open", "hold" and "close". The game hangs its texts on the layer "panel":
    /// a number or amount in the well at the middle, a button 112 below.
    /// </summary>
    protected void Popup(string name, string title, PopupFace face, double wellWidth = 380, Action<Canvas>? onPanel = null) => Moving(name, 860, 720, c =>
    {
        c.Motions.From("slots/show").Lively(("hold", 1));
        c.Layer("all", default, () =>
        {
            c.Layer("rays-1", default, () =>
            {
                c.Halo(0, 0, 356, face.Band.Mid.Alpha(0.8));
                c.Rays(0, 0, 356, face.Band.Tint.Alpha(0.55));
            });
            c.Layer("crown", (0, -150), () => c.Apart(() => c.At(0, -208, () => c.Inside(Box(0, -30, 400, 200), () => c.Lifted(() => face.Crest(c))), 1.2)));
            c.Layer("panel", (0, 14), () =>
            {
                Panel(c, face.Panel, wellWidth);
                onPanel?.Invoke(c);
            });
            foreach (var (layer, side) in face.Side == null ? [] : new[] { ("heap-left", -1), ("heap-right", 1) })
                c.Layer(layer, (side * 262, 170), () => c.Apart(() => c.At(side * 262, 112, () => c.Lifted(() => face.Side!(c)), flip: side < 0)));
            c.Layer("title", (0, -132), () => c.At(0, -128, () => c.WordBand(Typeface.Shout.Write(title, 19, 0.4), face.Band, Style), 2.2));
            foreach (var (index, at) in Points("-250,-118 252,-96 -190,140 196,146 130,-176 -140,-182").Index())
                c.Layer($"star-{index + 1}", at, () => c.Glint(at.X, at.Y, 20));
        });
    });

    /// <summary>
    /// What hides the machine while it changes: one clip "play" of this length, with the event "covered" at its middle or
    /// at another moment. Draw it with the words of <see cref="Curtains"/>, from back to front.
    /// </summary>
    protected void Transition(string name, double seconds, Action<Canvas> draw, double? covered = null) => Moving(name, 1440, 900, c =>
    {
        c.Motions.Clip(Curtains.Play, seconds).Event(Curtains.Play, "covered", covered ?? seconds / 2).Lively((Curtains.Play, 1));
        draw(c);
    });

    private void Panel(Canvas c, Ramp ramp, double wellWidth)
    {
        var panel = Box(0, 14, 552, 306, 26);
        c.Shadow(panel, 16, 0.7);
        c.Field(panel, ramp.Shifted(-0.24), Style.Pattern);
        c.Line(panel.Grow(-15), Style.Trim.Ramp.Mid.Alpha(0.5), 1.5);
        c.Ring(panel, Style.Trim, 12);
        if (wellWidth == 0) return;
        var well = Box(0, 4, wellWidth, 122, 22);
        c.Fill(well, "#05051CB0");
        c.Line(well, Down(Colour.Night.Alpha(0.6), ramp.Tint.Alpha(0.5)), 2);
    }
}

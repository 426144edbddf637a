using static Work.Art.Kit;

namespace Work.Art;

/// <summary>What a world puts on its popups.</summary>
/// <param name="Panel">The panel's colour.</param>
/// <param name="Band">The colour of the title's band and of the rays.</param>
/// <param name="Crest">Rises behind the title; drawn like a symbol's figure, round the origin, its foot hidden from y = 50 on.</param>
/// <param name="Side">Stands on the panel's lower right corner and,
/// mirrored, on its left; drawn round the origin, about 130 across.</param>
public sealed record PopupFace(Ramp Panel, Ramp Band, Action<Canvas> Crest, Action<Canvas>? Side = null);

public abstract partial class SlotWorld
{
    /// <summary>The three popups of free spins: "free-start", "free-extra" and "free-total".</summary>
    /// <param name="face">Their face.</param>
    /// <param name="brings">What the spins bring, drawn on the panel at both sides of their count, round x = ±182.</param>
    protected void FreeSpinPopups(PopupFace face, Action<Canvas>? brings = null)
    {
        Popup("free-start", "프리스핀", face, wellWidth: 184, brings);
        Popup("free-extra", "추가 프리스핀", face, wellWidth: 184, brings);
        Popup("free-total", "총 당첨금", face);
    }

    /// <summary>
    /// A panel of 552 x 306 with the clips "open", "hold" and "close". The game hangs its texts on the layer "panel":
    /// a number or amount in the well at the middle, a button 112 below.
    /// </summary>
    protected void Popup(string name, string title, PopupFace face, double wellWidth = 380, Action<Canvas>? onPanel = null) =>
        Show(name, face.Band, c =>
        {
            Piece(c, "crown", (0, -208), 1.2, () => c.Inside(Box(0, -30, 400, 200), () => face.Crest(c)));
            c.Layer("panel", (0, 14), () =>
            {
                Panel(c, face.Panel, wellWidth);
                onPanel?.Invoke(c);
            });
            Sides(c, face, (262, 112));
            Piece(c, "title", (0, -128), 2.2, () => c.WordBand(Typeface.Shout.Write(title, 19, 0.4), face.Band, Style));
        });

    /// <summary>
    /// A jackpot's show, "jackpot-grand" for "GRAND": the crest, large, over the word and a plate for the amount 206 below the middle.
    /// </summary>
    protected void JackpotPopup(string word, PopupFace face) => Show("jackpot-" + word.ToLowerInvariant(), face.Band, c =>
    {
        Piece(c, "badge", (0, -110), 2.1, () => face.Crest(c));
        c.Layer("plate", (0, 206), () => c.Plate(Box(0, 206, 480, 84, 30), face.Panel.Shifted(-0.34), Style));
        Sides(c, face, (290, 190));
        Piece(c, "ribbon", (0, 122), 1.9, () => c.WordBand(Style.Typeface.Write("JACKPOT", 20), face.Band, Style));
        Piece(c, "title", (0, 26), 1, () =>
            c.Lettering(Style.Typeface.Write(word, 96).Fit(540, 130).Arched(1300), Gloss(face.Band).Flat(6), Metal(Gold), 8));
    });

    /// <summary>The words of the five great wins, in the world's letters.</summary>
    protected override void DrawCommon()
    {
        WinTitle("BIG", Orange);
        WinTitle("MASSIVE", Jade);
        WinTitle("HUGE", Violet);
        WinTitle("MEGA", Pink);
        WinTitle("SUPER MEGA", Ruby, "super");
    }

    private void WinTitle(string word, Ramp ramp, string? name = null) =>
        Moving("win-" + (name ?? word.ToLowerInvariant()), 700, 300, c =>
    {
        c.Motions.From("slots/show").Lively(("hold", 1));
        c.Finest = 1.8;
        c.Layer("all", default, () =>
        {
            Piece(c, "title", (0, -26), 1, () =>
                c.Lettering(Style.Typeface.Write(word, 120).Fit(640, 126).Arched(1300), Gloss(ramp).Flat(6), Metal(Gold), 8));
            Piece(c, "ribbon", (0, 82), 1.9, () => c.WordBand(Style.Typeface.Write("WIN", 21, 0.4), ramp, Style));
        });
    });

    /// <summary>A small plate in the world's trim for an amount or a counter that the game writes; a word stands at its left.</summary>
    protected void Plaque(string name, double width, double height, Ramp ramp, string? word = null) =>
        Still(name, width + 24, height + 24, c =>
    {
        var plate = Box(0, 0, width, height, height * 0.34);
        c.Shadow(plate, 4);
        c.Solid(plate, Gloss(ramp.Shifted(-0.22)).Flat(height * 0.2) with { Shine = 0 });
        c.Ring(plate, Style.Trim, 4.5);
        var letters = word == null ? null : Style.Typeface.Write(word, 14).Fit(width * 0.36, height);
        if (letters != null) c.Word(letters.Move(12 - width / 2 - letters.Left, 0), Snow, ramp.Ink);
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

    private void Show(string name, Ramp light, Action<Canvas> draw) => Moving(name, 860, 720, c =>
    {
        c.Motions.From("slots/show").Lively(("hold", 1));
        c.Layer("all", default, () =>
        {
            c.Layer("rays-1", default, () =>
            {
                c.Halo(0, 0, 356, light.Mid.Alpha(0.8));
                c.Rays(0, 0, 356, light.Tint.Alpha(0.55));
            });
            draw(c);
            foreach (var (index, at) in Points("-250,-118 252,-96 -190,140 196,146 130,-176 -140,-182").Index())
                c.Layer($"star-{index + 1}", at, () => c.Glint(at.X, at.Y, 20));
        });
    });

    private static void Piece(Canvas c, string layer, Point at, double scale, Action draw) =>
        c.Layer(layer, at, () => c.Apart(() => c.At(at, () => c.Lifted(draw, 4), scale)));

    private static void Sides(Canvas c, PopupFace face, Point right)
    {
        if (face.Side == null) return;
        Piece(c, "heap-left", (-right.X, right.Y), 1, () => c.At(0, 0, () => face.Side(c), flip: true));
        Piece(c, "heap-right", right, 1, () => face.Side(c));
    }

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

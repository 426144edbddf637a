using Client.Ui;
using static Client.Slots.ZizuZoDu.Consts_ZizuZoDu;

namespace Client.Slots.ZizuZoDu;

/// <summary>The great book: it opens, and each page that it turns shows a symbol.</summary>
public sealed class Book_ZizuZoDu : Node
{
    /// <summary>Enough that one lies still below all that are in the air.</summary>
    private const int PageCount = 5;
    private const float FaceScale = 1.5f;

    private readonly SlotTheme theme;
    private readonly Figure spineGraphic = new(Art + "intro-book") { Name = "book" };
    private readonly Figure spineGraphic_tag = new(Art + "intro-tag") { Name = "tag", Active = false };
    private readonly Node pile = new("pages");
    private readonly Dictionary<Figure, Figure> faces = [];
    private readonly Sprite rays = new("common/rays") { Size = new(470, 470), Tint = Ramp.Gold.Mid, Additive = true };
    private readonly Node fx_Exp_Symbol_BG = new("fx_Exp_Symbol_BG") { Active = false };
    private int bookIndex;

    public Book_ZizuZoDu(SlotTheme theme)
    {
        this.theme = theme;
        Pages = [.. Enumerable.Range(0, PageCount).Select(_ => pile.Add(new Figure(Art + "intro-page") { Active = false }))];
        foreach (var page in Pages) faces[page] = page.Layer("face")!.Add(new Figure { Scale = new(FaceScale) });
        fx_Exp_Symbol_BG.Children.Add([rays, new Twinkles(new(220, 260)) { Rate = 14, BurstWhenShown = 50, Order = 1 }]);
        Children.Add([spineGraphic, pile, spineGraphic_tag, fx_Exp_Symbol_BG]);
    }

    /// <summary>The leaves that take turns.</summary>
    public IReadOnlyList<Figure> Pages { get; }

    /// <summary>The closed book flies up and opens.</summary>
    public IEnumerator<Wait> Open()
    {
        foreach (var part in Pages.Append(spineGraphic_tag).Append(fx_Exp_Symbol_BG)) part.Active = false;
        yield return Wait.For(spineGraphic.Play("start1").EndOfPass());
        yield return Wait.For(spineGraphic.Play("start2").EndOfPass());
    }

    /// <summary>Turns the next page, which shows a symbol.</summary>
    public Figure Turn(int symbolId, float timeScale)
    {
        var page = Pages[bookIndex];
        bookIndex = (bookIndex + 1) % PageCount;
        Show(page, symbolId, symbolAniIds[symbolId], timeScale);
        return page;
    }

    /// <summary>The bookmark swings.</summary>
    public void SetTag(float timeScale)
    {
        spineGraphic_tag.Active = true;
        spineGraphic_tag.Play("tag").Speed = timeScale;
    }

    /// <summary>A page shows its symbol as the chosen one.</summary>
    public void End(Figure page, int symbolId)
    {
        Show(page, symbolId, symbolAniIds[symbolId] + "_end", 1);
        faces[page].Play(ClipOf(symbolId, Consts_Common.MOTION_WIN), true);
        page.Layer("light")!.Add(fx_Exp_Symbol_BG).Active = true;
    }

    protected override void OnCreate() => rays.TurnTo(360, 14).Repeat();

    private void Show(Figure page, int symbolId, string clip, float timeScale)
    {
        faces[page].Stop();
        faces[page].Picture = Art + theme.Symbols[symbolId];
        pile.Remove(page);
        pile.Add(page).Active = true;
        page.Play(clip).Speed = timeScale;
    }
}

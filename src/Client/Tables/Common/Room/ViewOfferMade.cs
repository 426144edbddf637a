using Client.Ui;

namespace Client.Tables;

/// <summary>Tells at a card table, for some seconds, that an offer of one kind waits in the lobby.</summary>
public sealed class ViewOfferMade : Node
{
    private const double ShownTime = 5;

    private readonly string type;
    private readonly Node go = new("go") { Active = false };
    private Routine? hiding;

    /// <param name="type">The kind of offer that it stands for.</param>
    /// <param name="title">The key of that offer's title.</param>
    public ViewOfferMade(string type, string title)
    {
        Name = "viewOfferMade";
        this.type = type;
        Add(go);
        go.Add(new Sprite("panel") { Size = new(300, 58) });
        go.Add(new Sprite("popup/gift") { Size = new(62, 54), Position = new(-114, 4) });
        go.Add(Line(title, 17, Ramp.Gold.Mid)).Baseline(-76, -3, Align.Left);
        go.Add(Line("offer_table_notice", 13, Ink.Second)).Baseline(-76, 17, Align.Left);
        Listen(OnOffer, Show);
        Listen(OnReset, Hide);
    }

    /// <summary>The server has made an offer; with its kind.</summary>
    public static Signal<string> OnOffer => App.Current.Service<Notices>().Offer;

    /// <summary>Hides every badge.</summary>
    public static Signal OnReset => App.Current.Service<Notices>().Reset;

    private static Label Line(string text, float size, Color color) =>
        new(LocalizingManager.GetStr(text)) { FontSize = size, Weight = Weight.Bold, Color = color, Fit = true, Size = new(214, 24) };

    private void Show(string kind)
    {
        Hide();
        if (kind != type) return;
        go.Active = true;
        go.Scale = default;
        go.ScaleTo(1, 0.25).With(Ease.OutBack);
        hiding = After(ShownTime, Hide);
    }

    private void Hide()
    {
        hiding?.Stop();
        go.CancelTweens();
        go.Active = false;
    }

    private sealed class Notices
    {
        public Signal<string> Offer { get; } = new();

        public Signal Reset { get; } = new();
    }
}

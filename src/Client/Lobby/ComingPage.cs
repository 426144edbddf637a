namespace Client;

/// <summary>Stands in for a page that is not open yet.</summary>
public sealed class ComingPage : LobbyPage
{
    /// <param name="title">The key of the page's name.</param>
    /// <param name="icon">What the page is about.</param>
    /// <param name="lounge">It is a game of the lounge: the others are one press away.</param>
    public ComingPage(string title, string icon, bool lounge = false)
        : base(LocalizingManager.GetStr(title))
    {
        if (lounge) Add(new Anchor(1, 1) { Children = { new UILoungeButtonGroup { Position = new(-16, -92) } } });
        Content.Add(new Sprite("common/flower") { Size = new(420, 420), Alpha = 0.06f, Y = 30 });
        Content.Add(new Sprite("common/ground") { Size = new(150, 38), Y = -16 });
        Content.Add(new Sprite(icon) { Size = new(150, 150), Y = 60 });
        Content.Add(new Label(StringUtilKR.ReplaceJosa(LocalizingManager.GetStr("coming_msg", tf_title.Text))) { FontSize = 22, Weight = Weight.Bold, Y = -82, Shadow = Ramp.Navy.Ink.WithAlpha(0.6f) });
        Content.Add(new GameButton("gold", LocalizingManager.GetStr("coming_back"), new(240, 60), Back) { Name = "btn_back", Y = -176 });
    }
    // Who comes back from a table of the lounge waits for his page behind the loading screen.
    protected override void OnShow()
    {
        base.OnShow();
        PopupManager.GetInstance().Close<PopInGameLoading>();
    }
}

namespace Client;

/// <summary>A page of the lobby: its title with the way back, the player's money, and room for what it shows.</summary>
public abstract class LobbyPage : Node
{
    /// <summary>The height of the bar with the title.</summary>
    public const float BarHeight = 62;

    private readonly Sprite bar;

    protected LobbyPage(string title)
    {
        Add(new Sprite(Pictures.White) { Name = "background", Size = new(Stage.MaxWidth, Stage.Height), Gradient = new((0, Color.Hex("#28338F")), (0.45f, Color.Hex("#181D62")), (1, Color.Hex("#0A0B33"))) });
        Add(Content);
        var top = Add(new Anchor(-1, 1) { Name = "title" });
        bar = top.Add(new Sprite(Pictures.White) { Gradient = new(Color.Hex("#03031A").WithAlpha(0.85f), Color.Hex("#03031A").WithAlpha(0.35f)) });
        btn_close = top.Add(new SoundButton("icon/back") { Name = "btn_close", Size = new(44, 44), TouchMargin = 8, Clicked = Back }.Middle(36, 31));
        tf_title = top.Add(new Label(title) { Name = "tf_title", FontSize = 25, Weight = Weight.ExtraBold, Shadow = Ramp.Navy.Ink.WithAlpha(0.6f) }.Baseline(70, 40, Align.Left));
        var right = Add(new Anchor(1, 1) { Name = "money" });
        right.Add(new ViewChip(176)).Corner(-532, 14);
        right.Add(new ViewCoin(152)).Corner(-336, 14);
        right.Add(new ViewRuby(136)).Corner(-152, 14);
        Listen(App.Stage.Resized, Fit);
    }

    public Label tf_title { get; }

    public Button btn_close { get; }

    /// <summary>Everything that the page itself shows, around the middle of the room below the title.</summary>
    protected Node Content { get; } = new("content") { Y = -BarHeight / 2 };

    /// <summary>Goes back to the lobby's main view.</summary>
    protected virtual void Back() => SceneTransition.GetInstance().Run(() => GameSceneManager.GetInstance().Go("SceneLobby"));

    protected override void OnShow()
    {
        Fit();
        BackManager.GetInstance().AddEvent(this, Back);
    }

    protected override void OnHide() => BackManager.GetInstance().RemoveEvent(this);

    private void Fit()
    {
        bar.Size = new(App.Stage.Width, BarHeight);
        bar.Corner(0, 0);
    }
}

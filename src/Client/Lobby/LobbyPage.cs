using Client.Net;
using Client.Ui;

namespace Client.Lobby;

/// <summary>A page of the lobby: its title with the way back, the player's money, and room for what it shows.</summary>
public abstract class LobbyPage : Node, IToastRoom
{
    /// <summary>The height of the bar with the title.</summary>
    public const float BarHeight = 62;

    private readonly Sprite bar;
    private readonly float moneyRoom;

    /// <param name="title">Its name.</param>
    /// <param name="background">What lies behind it in place of the town's roofs.</param>
    /// <param name="money">The only money that counts here, in place of chips, coins and rubies.</param>
    protected LobbyPage(string title, Node? background = null, Node? money = null)
    {
        Add(background ?? Scenery("roofs"));
        Add(Content);
        var top = Add(new Anchor(-1, 1) { Name = "title" });
        bar = top.Add(new Sprite(Pictures.White)
        {
            Gradient = new(Color.Hex("#03031A").WithAlpha(0.85f), Color.Hex("#03031A").WithAlpha(0.35f)),
        });
        btn_close = top.Add(new SoundButton("icon/back")
        {
            Name = "btn_close", Size = new(44, 44), TouchMargin = 8, Clicked = TurnBack,
        }.Middle(36, 31));
        tf_title = top.Add(new Label(title)
        {
            Name = "tf_title", FontSize = 25, Weight = Weight.ExtraBold, Shadow = Ramp.Navy.Ink.WithAlpha(0.6f),
        }.Baseline(70, 40, Align.Left));
        var right = Add(new Anchor(1, 1) { Name = "money" });
        moneyRoom = money == null ? 544 : money.Width + 28;
        if (money == null)
        {
            right.Add(new ViewChip(176)).Corner(-532, 14);
            right.Add(new ViewCoin(152)).Corner(-336, 14);
            right.Add(new ViewRuby(136)).Corner(-152, 14);
        }
        else
        {
            right.Add(money).Corner(-16 - money.Width, 14);
        }
        Listen(App.Stage.Resized, Fit);
    }

    public Label tf_title { get; }

    public Button btn_close { get; }

    public (float Left, float Right) Taken =>
        (tf_title.Parent!.Children.OfType<Label>().Max(words => words.X + words.PrintedSize.X) + 10, moneyRoom);

    /// <summary>Everything that the page itself shows, around the middle of the room below the title.</summary>
    protected Node Content { get; } = new("content") { Y = -BarHeight / 2 };

    /// <summary>One of the places in which pages play.</summary>
    protected static Figure Scenery(string place) => new("pages/" + place) { Name = "background", PlaysWhenShown = "idle" };

    /// <summary>Goes back to the lobby's main view.</summary>
    protected virtual void Back() => SceneTransition.GetInstance().Go(Consts.SCENE_LOBBY);

    protected override void OnShow()
    {
        Fit();
        BackManager.GetInstance().AddPage(this, TurnBack);
    }

    protected override void OnHide() => BackManager.GetInstance().RemoveEvent(this);

    /// <summary>Who comes back from a table has passed the lobby behind a cover: what greets him there follows here.</summary>
    protected void GreetAfterTable()
    {
        var popups = PopupManager.GetInstance();
        if (ScenePopupManager.GetInstance().IsCovering) When(() => popups.GetShowPopupCount() == 0, popups.InitStartLobbyPopup);
    }

    /// <summary>Gives everything its place in a room of this size.</summary>
    protected virtual void Fit(float width, float height) { }

    private void TurnBack()
    {
        WebServerManager.GetInstance().TurnBack();
        Back();
    }

    private void Fit()
    {
        bar.Size = new(App.Stage.View.X / App.Stage.UsualScale, BarHeight);
        bar.Corner(0, 0);
        Fit(App.Stage.Width, Stage.Height - BarHeight);
    }
}

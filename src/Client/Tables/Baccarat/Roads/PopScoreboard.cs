using System.Numerics;
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>All five roads, from the foot of the screen. In its automatic mode it comes for a moment whenever the betting opens.</summary>
[Popup("pop_scoreboard")]
public sealed class PopScoreboard : SlidingPopup
{
    public const float Y_MOVE = -400, Y_INIT = 0;

    private const double AutoTime = 5;

    private readonly Toggle toggle = new("switch") { Name = "toggle", Position = new(444, 146), TouchMargin = 6 };
    private bool leavesByItself;

    public PopScoreboard()
        : base(new Anchor(0, -1), new(0, Y_MOVE), new(0, Y_INIT))
    {
        var data = BCR_GameData.GetInstance();
        var panel = go.Add(new Sprite("panel") { Size = new(1112, 356), Y = 184, Touchable = true });
        panel.Add(new ViewRoundInfo(new(-536, 146), new(-410, 146), 18));
        panel.Add(Caption("baccarat_road_next", new(-50, 146)));
        panel.Add(new BCR_ViewScoreboardPreview(22) { Position = new(126, 146) });
        panel.Add(Caption("baccarat_road_auto", new(346, 146)));
        panel.Add(toggle).Changed = on => IsAutoMode = on;
        panel.Add(new SoundButton("close") { Name = "btn_close", Position = new(520, 146), Clicked = Close });
        Road(data.scoreboard1, 14, 24, new(-538, 100));
        Road(data.scoreboard2, 30, 24, new(-182, 100));
        Road(data.scoreboard3, 22, 16, new(-538, -70));
        Road(data.scoreboard4, 22, 16, new(-176, -70));
        Road(data.scoreboard5, 22, 16, new(186, -70));

        // It hides what a press beside it would bet on. Whoever has it come by itself bets all the same. The small one closes it itself.
        CloseAtPressElsewhere(Close, met => leavesByItself || met?.Above<BCR_UIScoreboard>() != null);

        void Road(BCR_ScoreboardData road, int columns, float step, Vector2 corner)
        {
            panel.Add(new BCR_ViewScoreboard(road, columns, step)).Corner(corner.X, -corner.Y);
            panel.Add(Caption("baccarat_road_" + road.type.ToString().ToLowerInvariant(), corner + new Vector2(2, 12)));
        }
    }

    /// <summary>Holds while the game runs; it is not stored.</summary>
    public static bool IsAutoMode
    {
        get => App.Current.Service<Mode>().Auto;
        set => App.Current.Service<Mode>().Auto = value;
    }

    public static PopScoreboard GetInstance() => PopupManager.GetInstance().Get<PopScoreboard>();

    /// <param name="isAutoOpened">It leaves again by itself.</param>
    public void Open(bool isAutoOpened)
    {
        if (state != State.CLOSE) return;
        leavesByItself = isAutoOpened;
        Active = true;
        if (isAutoOpened) After(AutoTime, Close);
    }

    protected override void OnShow()
    {
        base.OnShow();
        toggle.Set(IsAutoMode, false);
    }

    private static Label Caption(string key, Vector2 place) =>
        new(LocalizingManager.GetStr(key)) { FontSize = 14, Color = Ink.Second, Pivot = new(0, 0.5f), Position = place };

    private sealed class Mode
    {
        public bool Auto { get; set; }
    }
}

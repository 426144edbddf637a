using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Lobby;

/// <summary>Leads from one game of the lounge to another, on the pages that list their rooms. An arrow makes the row narrow.</summary>
public sealed class UILoungeButtonGroup : Node
{
    private const float WideWidth = 150, NarrowWidth = 80, RowHeight = 44;

    // The page comes out of a fade.
    private const double FadeTime = 0.1;

    private static readonly Color OffTint = Color.Hex("#1B2162"), OffText = new(201 / 255f, 208 / 255f, 1);

    private sealed record Look(string Page, string Icon, string Name, string Color);

    private static readonly Dictionary<LOUNGE_ENTER_TYPE, Look> Looks = new()
    {
        [LOUNGE_ENTER_TYPE.SLOTMACHINE] = new(Consts.SCENE_SLOTMACHINE_ROOMLIST, "icon/game-slot", "game_name_slotmachine", "#D07618"),
        [LOUNGE_ENTER_TYPE.HOLDEM] = new(Consts.SCENE_HOLDEM_ROOMLIST, "icon/game-holdem", "game_name_holdem", "#009385"),
        [LOUNGE_ENTER_TYPE.BACCARAT] = new(Consts.SCENE_BACCARAT_ROOMLIST, "icon/game-baccarat", "game_name_baccarat", "#E22A56"),
        [LOUNGE_ENTER_TYPE.BADUKI] = new(Consts.SCENE_BADUKI_ROOMLIST, "icon/game-baduki", "game_name_baduki", "#AE2CD4"),
    };

    private readonly AutoAlign table = new() { Name = "table", anchor = AutoAlign.MODE.RIGHT, div = 2 };
    private readonly SoundButton btn_arrow = new("") { Name = "btn_arrow", Size = new(26, RowHeight), TouchMargin = 6 };
    private readonly Sprite spr_arrow = new("lobby/fold") { Name = "spr_arrow", Size = new(16, 16), X = 1 };
    private LOUNGE_ENTER_TYPE tabType = LOUNGE_ENTER_TYPE.SLOTMACHINE;

    public UILoungeButtonGroup()
    {
        Add(table);
        Add(btn_arrow);
        btn_arrow.Add(new Sprite("lobby/segment-first") { Size = btn_arrow.Size, Border = new(16, 2, 0, 0), Tint = OffTint });
        btn_arrow.Add(spr_arrow);
        btn_arrow.Clicked = () =>
        {
            isSmallMode = !isSmallMode;
            useTabFx = false;
            Display();
            OnChangeMode.Raise(isSmallMode);
        };
        Listen(GameSceneManager.GetInstance().OnSChangeceneName, Refresh);
    }

    /// <summary>Raised with whether the row is narrow, after every change and every refresh.</summary>
    public static Signal<bool> OnChangeMode => App.Current.Service<Signals>().Mode;

    /// <summary>Raised with the game that is left for another one.</summary>
    public static Signal<LOUNGE_ENTER_TYPE> OnChangeLounge => App.Current.Service<Signals>().Lounge;

    /// <summary>The player came by this row: the chosen button answers with its light.</summary>
    public static bool useTabFx { get => App.Current.Service<Signals>().TabFx; set => App.Current.Service<Signals>().TabFx = value; }

    /// <summary>The row is narrow, also at the next start.</summary>
    public bool isSmallMode
    {
        get => PlayerPrefsManager.GetInt(PlayerPrefsType.LOUNG_GAME_TAB) == 1;
        private set => PlayerPrefsManager.SetInt(PlayerPrefsType.LOUNG_GAME_TAB, value ? 1 : 0);
    }

    /// <summary>Where the row begins, however wide it is. Without it the row ends at its own place.</summary>
    private float? Left { get; init; }

    /// <summary>The row in the lower left corner of a page, on a shade that calms the whole foot.</summary>
    public static Anchor AtFoot()
    {
        var night = Color.Hex("#03031A");
        var shade = new Sprite(Pictures.White)
        {
            Size = new(Stage.MaxWidth, 68), Pivot = new(0, 0), Gradient = new(night.WithAlpha(0.7f), night.WithAlpha(0.92f)),
        };
        return new(-1, -1) { Children = { shade, new UILoungeButtonGroup { Left = 16, Y = 34 } } };
    }

    protected override void OnShow() => Refresh();

    private void Refresh()
    {
        var page = GameSceneManager.GetInstance().sceneName;
        tabType = Looks.FirstOrDefault(look => look.Value.Page == page).Key;
        if (tabType == LOUNGE_ENTER_TYPE.NONE) tabType = LOUNGE_ENTER_TYPE.SLOTMACHINE;
        Display();
        OnChangeMode.Raise(isSmallMode);
    }

    private void Display()
    {
        StopRoutines();
        table.Clear();
        var games = UIChannel.GetLoungeEnterList();
        var width = isSmallMode ? NarrowWidth : WideWidth;
        foreach (var (place, game) in games.Index())
            table.Add(Segment(game, new(width, RowHeight), place == games.Count - 1 ? "last" : "middle"));
        table.Align();
        spr_arrow.FlipX = isSmallMode;
        btn_arrow.X = -games.Count * (width + 2) - btn_arrow.Size.X / 2;
        if (Left is { } left) X = left + btn_arrow.Size.X / 2 - btn_arrow.X;
    }

    private Button Segment(LOUNGE_ENTER_TYPE game, Vector2 size, string shape)
    {
        var look = Looks[game];
        var chosen = game == tabType;
        var button = new SoundButton("") { Name = game.ToString(), Size = size, Clicked = () => Switch(game) };
        button.Add(new Sprite("lobby/segment-" + shape)
        {
            Size = size, Border = new(16, 16, 0, 0), Tint = chosen ? Color.Hex(look.Color) : OffTint,
        });
        button.Add(new Sprite(look.Icon) { Size = new(38, 38), X = isSmallMode ? 0 : -44, Tint = chosen ? Color.White : OffText });
        if (!isSmallMode)
            button.Add(new Label(LocalizingManager.GetStr(look.Name))
            {
                Name = "tf", FontSize = 18, Weight = chosen ? Weight.ExtraBold : Weight.SemiBold, Color = chosen ? Color.White : OffText,
                X = 20,
            });
        if (chosen) button.Add(Effect(size));
        return button;
    }

    private Node Effect(Vector2 size)
    {
        var effect = new Node(isSmallMode ? "fx_small" : "fx_big");
        effect.Add(new Sprite("common/glow") { Size = size, Y = -size.Y / 5, Alpha = 0.22f, Additive = true });
        if (useTabFx) After(FadeTime, effect.Add(new TabFlash(size)).Play);
        return effect;
    }

    // The lobby's data is asked for first: money and open games may have changed at the table.
    private void Switch(LOUNGE_ENTER_TYPE game)
    {
        if (game == tabType) return;
        OnChangeLounge.Raise(tabType);
        if (tabType is LOUNGE_ENTER_TYPE.BACCARAT or LOUNGE_ENTER_TYPE.SLOTMACHINE) LoungeGameManager.GetInstance().LoungeGameDataClear();
        if (tabType == LOUNGE_ENTER_TYPE.BACCARAT) GameServerManager.GetInstance().Close();
        useTabFx = true;
        var lobby = WebServerManager.GetInstance().Lobby(true);
        lobby.OnTocError += GoLobby;
        WebServerManager.GetInstance().Lead(lobby, _ =>
        {
            ChannelTabs.GetInstance().loungeSelect = game;
            LoungeGameManager.GetInstance().Enter(game)?.OnTocError += GoLobby;
        });
    }

    // The game that was left is closed, and the other one does not open. Who has turned back is where he wants to be.
    private void GoLobby(ToC_ERROR refusal)
    {
        if (!OnStage) return;
        LoungeGameManager.GetInstance().LoungeGameDataClear();
        SceneTransition.GetInstance().Go(Consts.SCENE_LOBBY);
    }

    private sealed class Signals
    {
        public bool TabFx { get; set; }
        public Signal<bool> Mode { get; } = new();
        public Signal<LOUNGE_ENTER_TYPE> Lounge { get; } = new();
    }
}

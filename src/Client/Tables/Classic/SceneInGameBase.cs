namespace Client.Tables;

/// <summary>A table of seven-card poker or Baduki. Every message becomes a step of a queue, so that each is played after the motions of those before it.</summary>
public abstract partial class SceneInGameBase : Node
{
    // Nothing keeps the player behind the loading screen for longer.
    private const double PatienceForPictures = 5;

    private readonly ActionQueueObserver queue_observer;
    private readonly GameResult result = new();
    // Beside the player's own cards: the list of hands, and at the end who had what.
    private readonly Node beside = new("beside") { Position = new(183, -224) };
    private readonly Node ears = new("events");
    private readonly Anchor top = new(-1, 1), topRight = new(1, 1);
    private readonly ViewJackpotMini viewJackpot = new();
    private Routine? turnTimeout;
    private bool isLimitBetting;

    /// <param name="game">The game that is played here.</param>
    /// <param name="cards">Places and width of a full hand.</param>
    protected SceneInGameBase(GameType game, (int Places, float Width) cards)
    {
        cardGame = new(cards, game == GameType.Baduki);
        viewWebPlayerInfo = new(game);
        Add(new BackgroundInGame(game));
        Add(new Sprite(Pictures.White) { Size = new(Stage.MaxWidth, 56), Y = Stage.Height / 2 - 28, Gradient = new(Color.Hex("#03031A").WithAlpha(0.8f), Color.Hex("#03031A").WithAlpha(0)) });
        Add(new Sprite(Pictures.White) { Size = new(Stage.MaxWidth, 84), Y = 42 - Stage.Height / 2, Gradient = new((0, Color.Hex("#03031A").WithAlpha(0)), (0.35f, Color.Hex("#03031A").WithAlpha(0.72f)), (1, Color.Hex("#03031A").WithAlpha(0.95f))) });
        Add(beside);
        beside.Add(viewWebPlayerInfo);
        beside.Add(result);
        Add(cardGame);
        Add(uiBettingList).Y = 40 - Stage.Height / 2;
        Add(btn_start).Y = 96;
        Add(top).Add(new ViewRoomInfoMini()).Position = new(20, -24);
        Add(topRight).Add(new BtnExit()).Position = new(-56, -28);
        Add(new Anchor(0, 1)).Add(viewJackpot).Y = -25;
        queue = Add(new StepQueue { Name = "queue" });
        queue_observer = Add(new ActionQueueObserver(queue));
        Add(ears);
        btn_start.Clicked = () => Session.SendAction(ActionType.DecideStartGame);
        uiBettingList.OnBetting = OnBetting;
        foreach (var seat in cardGame.Seats) seat.Clicked = () => PopPlayerInfo.Create(seat);
        Listen(WebServerManager.GetInstance().OnWebServerClose, RemoveEvent);
        InitEvent();
    }

    public CardGame cardGame { get; }

    public UIBettingList uiBettingList { get; } = new();

    /// <summary>The player watches without a seat.</summary>
    public bool IsObserver { get; set; }

    protected BtnDelay btn_start { get; } = StartButton();

    protected ViewWebPlayerInfo viewWebPlayerInfo { get; }

    protected StepQueue queue { get; }

    /// <summary>The player's id.</summary>
    protected static string Me => WebServerData.GetInstance().authData.userId;

    protected static GameServerData Table => GameServerData.GetInstance();

    protected static GameServerManager Session => GameServerManager.GetInstance();

    protected static PlayerInfoManager Seats => PlayerInfoManager.GetInstance();

    protected static LoungeGameManager Lounge => LoungeGameManager.GetInstance();

    protected static SoundManager Sounds => SoundManager.GetInstance();

    /// <summary>The player's own hand.</summary>
    protected HandObject MyHand => cardGame.GetHand(0)!;

    protected Playarea MySeat => cardGame.GetPlayarea(0)!;

    /// <summary>The name by which the game knows this scene.</summary>
    protected abstract string SceneName { get; }

    /// <summary>The player takes part in the running hand.</summary>
    public bool IsPlayGame() => Seats.GetInfo(0) is { } me && me.PlayerId == Me && me.State.HasFlag(PlayerState.Play) && !cardGame.IsDie(0);

    /// <summary>Runs an action after the motions of the messages before it.</summary>
    public void Later(Action action) => queue.Add(action);

    /// <summary>Leaves for the lobby.</summary>
    public void GoLobby()
    {
        if (!Leave()) return;
        PopupManager.GetInstance().Open<PopInGameLoading>();
        CommunicationServerManager.GetInstance().SendUpdateStatus("LB");
        Lounge.ingameLounge = false;
        WebServerManager.GetInstance().Lobby(false).OnComplete += _ => SceneLoadManager.GetInstance().NextLoadScene("SceneLobby");
    }

    /// <summary>Leaves for another table of the channel.</summary>
    public void RoomMove()
    {
        Table.room_idx = -1;
        if (Leave()) SceneLoadManager.GetInstance().NextLoadScene("SceneEnterGame");
    }

    protected override void OnShow()
    {
        PopupManager.GetInstance().Open<PopInGameLoading>();
        App.AtEndOfFrame(() => GameSceneManager.GetInstance().sceneName = SceneName);
        Run(InitProcess());
    }

    /// <summary>Sets the table as it is before the first message.</summary>
    protected virtual void Init()
    {
        uiBettingList.AllOffBetting();
        // Tables of the lounge play for no jackpot.
        viewJackpot.Active = !Lounge.ingameLounge;
    }

    /// <summary>Hears a message of the table until it is left.</summary>
    protected void Hear<T>(Action<T> handler) where T : SocketMessage => ears.Listen(GameServerIO.GetInstance().On<T>(), handler);

    /// <summary>Begins to hear the server.</summary>
    protected virtual void InitEvent()
    {
        Lounge.badukiGoLobby = GoLobby;
        Lounge.badukiRoomMove = RoomMove;
        var line = GameServerIO.GetInstance();
        ears.Listen(line.OnFail, () =>
            PopCommon.Create(LocalizingManager.GetStr("pop_gameserver_fail_title"), LocalizingManager.GetStr("pop_gameserver_fail_msg"), useClose: true).OnSubmit += GoLobby);
        ears.Listen(line.OnClose, WebServerManager.GetInstance().Screens.Disconnected);
        HearTable();
    }

    /// <summary>Hears the server no more; what waits in the queue is still played.</summary>
    protected void RemoveEvent() => ears.Active = false;

    /// <summary>What the player answers when it is his turn to bet.</summary>
    protected void OnBetting(BettingType type)
    {
        if (Lounge.ingameLounge)
        {
            // Before his turn the press only ticks the box.
            if (type == BettingType.Die && !Lounge.isCurBettingAction) return;
            Lounge.ingameLoungePlaying = type != BettingType.Die;
            Lounge.isCurBettingAction = false;
        }
        turnTimeout?.Stop();
        Session.SendBetting(type);
        uiBettingList.AllOffBetting();
    }

    /// <summary>How long it is until a moment of the server's clock.</summary>
    protected static TimeSpan Until(long limitTime) => TimeSpan.FromMilliseconds(limitTime - Table.time_server);

    private static BtnDelay StartButton()
    {
        var button = new BtnDelay("button:gold", LocalizingManager.GetStr("ingame_start")) { Name = "btn_start", Size = new(210, 62), Active = false, Order = 40, Label = { FontSize = 25 } };
        GameButton.Style(button.Label, "gold");
        return button;
    }

    private IEnumerator<Wait> InitProcess()
    {
        Seats.Init();
        ears.Active = true;
        yield return Wait.EndOfFrame;
        Init();
        yield return Wait.EndOfFrame;
        Session.ConnectNew();
    }

    private bool Leave()
    {
        if (queue_observer.Destroyed) return false;
        queue_observer.Destroy();
        queue.Clear(true);
        turnTimeout?.Stop();
        RemoveEvent();
        Session.Close();
        return true;
    }
}

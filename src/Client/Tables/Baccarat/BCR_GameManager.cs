using Client.Net;
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>
/// The Baccarat table's link to the server: leads into a room, turns messages into the state of <see cref="BCR_GameData"/> and
/// <see cref="BCR_PlayerDataManager"/>, and sends the player's requests. Only the server moves a round on.
/// </summary>
public sealed class BCR_GameManager : cSingletonObject<BCR_GameManager>
{
    /// <summary>What a betting request can ask for in place of a coin.</summary>
    public const int BET_CANCEL = -1, BET_FINISH = 0, BET_AGAIN = 1, BET_DOUBLEUP = 2;

    public const string TableScene = Consts.SCENE_INGAME_BACCARAT, ListPage = Consts.SCENE_BACCARAT_ROOMLIST;

    /// <summary>Seconds after which an entry without an answer counts as a lost line.</summary>
    private const double EntryTime = 15;

    /// <summary>Where a room is chosen. The lobby keeps the table's name until its pictures are there.</summary>
    private static readonly string[] ChoosingPages =
    [
        Consts.SCENE_LOBBY, Consts.SCENE_SLOTMACHINE_ROOMLIST, ListPage, Consts.SCENE_BADUKI_ROOMLIST, Consts.SCENE_HOLDEM_ROOMLIST,
        TableScene,
    ];

    private readonly GameServerIO socketio = GameServerIO.GetInstance();
    private readonly Node ears = new("events") { Active = false };
    private string id_room = "";
    private Routine? patience;

    public BCR_GameManager()
    {
        Add(ears);
        ears.Listen(socketio.OnClose, OnClose);
        ears.Listen(socketio.OnFail, OnClose);
        ears.Listen(WebServerManager.GetInstance().OnWebServerClose, RemoveEvent);
        ears.Listen(Session.OnResume, OnResume);
        ears.Listen(socketio.On<GS2C_BACCARAT_ROOM_LIST>(), OnRoomList);
        ears.Listen(socketio.On<GS2C_BACCARAT_ROOMDATA>(), OnRoomData);
        HearUnlocked<GS2C_BACCARAT_GAMEDATA>(OnGameData);
        HearUnlocked<GS2C_BACCARAT_PLAYER_ENTER>(OnPlayerEnter);
        HearUnlocked<GS2C_BACCARAT_PLAYER_SITOUT>(message => Players.RemoveData(message.SeatIndex));
        HearUnlocked<GS2C_BACCARAT_BETTING>(message => Players.UpdateBetting(message));
        HearUnlocked<GS2C_BACCARAT_EXITRESERVED>(message => Players.UpdateWaitExit(message));
        HearUnlocked<GS2C_BACCARAT_EMOTION>(OnEmotion);
    }

    /// <summary>Every state of the hand that the server tells.</summary>
    public Signal<BaccaratGame> OnBaccaratGame { get; } = new();

    /// <summary>A hand that was followed has ended; raised after its state.</summary>
    public Signal<(BaccaratGame Game, BCR_ScoreboardCellData Cell)> OnGameResult { get; } = new();

    /// <summary>The first state of a room has come.</summary>
    public Signal OnEnterGame { get; } = new();

    /// <summary>The table is about to be loaded anew or left.</summary>
    public Signal OnGC { get; } = new();

    /// <summary>The room's number as the player reads it.</summary>
    public string RoomNumber { get; set; } = "";

    /// <summary>The server is heard.</summary>
    public bool isInitEvent => ears.Active;

    /// <summary>A room was chosen, and its first state has not come yet.</summary>
    public bool isEnterGame { get; private set; }

    /// <summary>The next entry connects anew, and the server puts the player back where he was.</summary>
    public bool isReconnect { get; set; }

    /// <summary>The next entry only asks for the room's state.</summary>
    public bool isRefresh { get; private set; }

    /// <summary>Changes are dropped until the whole state has come.</summary>
    public bool isLockGameEvent { get; set; }

    /// <summary>A developer's scene stands in for the table: a chosen room is entered without loading it.</summary>
    public bool isDoNotSceneChangeForTest { get; set; }

    /// <summary>What the player's games have put aside for him.</summary>
    public long coin_rake { get; private set; }

    private static BCR_GameData Data => BCR_GameData.GetInstance();

    private static BCR_PlayerDataManager Players => BCR_PlayerDataManager.GetInstance();

    private static GameServerManager Session => GameServerManager.GetInstance();

    /// <summary>The channel of a room.</summary>
    public static string ChannelOf(string id_room) => id_room.Split('_')[0];

    /// <summary>The result of a hand; none before it has ended, and none without two cards a side.</summary>
    public static BaccaratResult? ResultOf(BaccaratGame game) =>
        game is { Step: BaccaratGameStep.GAMERESULT, PlayerCards.Length: >= 2, BankerCards.Length: >= 2 }
            ? BaccaratResult.Of(game.PlayerCards, game.BankerCards)
            : null;

    public void InitEvent() => ears.Active = true;

    public void RemoveEvent() => ears.Active = false;

    /// <summary>Goes on from the web server's entry reply: back to the table, or to the list of rooms that follows the login.</summary>
    public void Connect(bool reconnect)
    {
        isReconnect = reconnect;
        isRefresh = false;
        isEnterGame = false;
        InitEvent();
        if (reconnect)
        {
            SceneLoadManager.GetInstance().NextLoadScene(TableScene);
            return;
        }
        Session.ConnectNew();
        PopupManager.ShowDimmed();
    }

    /// <summary>Ends the connection on purpose: no popup tells of it.</summary>
    public void HangUp()
    {
        RemoveEvent();
        Session.Close();
    }

    /// <summary>Enters a room, also from another one.</summary>
    public void SeleectRoom(string id_room)
    {
        this.id_room = id_room;
        isEnterGame = true;
        ChannelData.GetInstance().SetChannelName(ChannelOf(id_room));
        if (isDoNotSceneChangeForTest) InitScene();
        else LoadTable();
    }

    /// <summary>Asks for the room's state in the way that the entry needs.</summary>
    public void InitScene()
    {
        bool connects = isReconnect, refreshes = isRefresh;
        isEnterGame = true;
        isReconnect = false;
        isRefresh = false;
        InitEvent();
        patience?.Stop();
        patience = ears.After(EntryTime, OnClose);
        if (connects) Session.ConnectNew();
        // Nobody heard the line end while the table was loaded.
        else if (!socketio.IsConnected) OnClose();
        else if (refreshes) SendBaccaratAction(BaccaratActionType.RefreshGameData, 0);
        else SendBaccaratRoomAction(RoomActionType.EnterRoom, id_room);
    }

    public void SendBaccaratRoomAction(RoomActionType actionType, string id_room = "") =>
        socketio.SendPacket(new C2GS_BACCARAT_ROOM_ACTION { Seq = Session.GetSeq(), Action = actionType, EnterRoomId = id_room });

    public void SendBaccaratAction(BaccaratActionType actionType, int actionData = 0) =>
        socketio.SendPacket(new C2GS_BACCARAT_ACTION { Seq = Session.GetSeq(), ActionType = actionType, ActionData = actionData });

    /// <summary>Puts the chosen coin on an area.</summary>
    public void SendCoin(BaccaratBettingType area)
    {
        if (Data.GetActionData(area) is { } bet) SendBaccaratAction(BaccaratActionType.Betting, bet);
    }

    /// <summary>Follows a state of the hand.</summary>
    public void ActionBaccaratGame(BaccaratGame game)
    {
        Data.step = game.Step;
        if (game.Step == BaccaratGameStep.NO_MORE_BET) Data.isBetDone = false;
        OnBaccaratGame.Raise(game);
        if (isInitEvent && !isLockGameEvent && ResultOf(game) is { } result) OnGameResult.Raise((game, BCR_ScoreboardCellData.Of(result)));
    }

    private void HearUnlocked<T>(Action<T> handler) where T : SocketMessage => ears.Listen(socketio.On<T>(), message =>
    {
        if (!isLockGameEvent) handler(message);
    });

    private void LoadTable()
    {
        OnGC.Raise();
        SceneLoadManager.GetInstance().NextLoadScene(TableScene);
    }

    private void OnClose()
    {
        HangUp();
        PopupManager.HideDimmed();
        WebServerManager.GetInstance().CreatePopDisconnect();
    }

    private void OnResume(string scene)
    {
        if (scene != TableScene || App.Scenes.Active is not SceneInGameBaccarat || isEnterGame) return;
        isRefresh = true;
        LoadTable();
    }

    private void OnRoomList(GS2C_BACCARAT_ROOM_LIST message)
    {
        var pages = GameSceneManager.GetInstance();
        if (pages.GameSceneControl == null) return;
        PopupManager.HideDimmed();
        // The lobby has moved on while the line came up.
        if (!ChoosingPages.Contains(pages.sceneName))
        {
            HangUp();
            return;
        }
        if (message.RoomList is [var only])
        {
            RoomNumber = only.RoomNo ?? "";
            SeleectRoom(only.RoomId ?? "");
            return;
        }
        if (pages.Get(ListPage) is not SceneBaccaratRoomList page) return;
        if (page.Active) page.InitData(message);
        else SceneTransition.GetInstance().Go(ListPage, then: _ => page.InitData(message));
    }

    private void OnRoomData(GS2C_BACCARAT_ROOMDATA message)
    {
        if (message.Game is not { } game) return;
        Data.UpdateScoreboard(message.Record);
        if (message.RoomId is { Length: > 0 } room)
        {
            // Who is put back at a table has chosen no row with its number.
            if (room != id_room)
            {
                id_room = room;
                RoomNumber = room.Split('_')[^1];
            }
            Data.roomId = room;
        }
        if (message.MySeatIndex != -1)
        {
            coin_rake = message.MyRakebackMoney;
            Data.mySeatIndex = message.MySeatIndex;
        }
        Data.step = game.Step;
        Players.SetDatas([.. message.PlayerList.Select(C_BaccaratPlayer.UnPack)]);
        ActionBaccaratGame(game);
        if (isEnterGame && patience is { Ended: false })
        {
            isEnterGame = false;
            patience.Stop();
            OnEnterGame.Raise();
        }
        foreach (var notice in message.Messages) TableNotices.MessageFunc(notice);
    }

    private void OnGameData(GS2C_BACCARAT_GAMEDATA message)
    {
        if (message.Game is { } game) ActionBaccaratGame(game);
        foreach (var notice in message.Messages) TableNotices.MessageFunc(notice);
    }

    private static void OnPlayerEnter(GS2C_BACCARAT_PLAYER_ENTER message)
    {
        if (message.PlayerData is not { } player) return;
        if (message.IsMyData) Data.mySeatIndex = player.SeatIndex;
        Players.SetData(player.SeatIndex, C_BaccaratPlayer.UnPack(player));
    }

    private static void OnEmotion(GS2C_BACCARAT_EMOTION message)
    {
        if (Players.GetData(message.SeatIndex) is not { } player) return;
        ViewEmoti.Init(message.SeatIndex, message.EmotionId, CostumeItemManager.GetInstance().GetGirl(player.Costume ?? ""));
    }
}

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
    private Entry? entry;

    public BCR_GameManager()
    {
        Add(ears);
        ListenAlways(WebServerManager.GetInstance().OnTurnBack, () =>
        {
            if (entry?.Kind != EntryKind.List) return;
            HangUp();
            PopupManager.HideDimmed();
        });
        ears.Listen(socketio.OnClose, OnClose);
        ears.Listen(socketio.OnFail, OnClose);
        ears.Listen(WebServerManager.GetInstance().OnWebServerClose, HangUp);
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

    /// <summary>The player is on his way to a table or to the list: what he will see there has not come yet.</summary>
    public bool isEnterGame => entry != null;

    /// <summary>He is put back where he was when his line was cut.</summary>
    public bool isReconnect => entry?.Kind == EntryKind.Reconnect;

    /// <summary>He stays where he is; only the table is new.</summary>
    public bool isRefresh => entry?.Kind == EntryKind.Refresh;

    /// <summary>Changes are dropped: the state that they change has not come.</summary>
    public bool isLockGameEvent => !isInitEvent || isEnterGame;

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
        if (reconnect)
        {
            Enter(new(EntryKind.Reconnect));
            return;
        }
        entry = new(EntryKind.List);
        InitEvent();
        Session.ConnectNew();
        PopupManager.ShowDimmed();
    }

    /// <summary>Ends the connection on purpose: no popup tells of it.</summary>
    public void HangUp()
    {
        entry = null;
        RemoveEvent();
        Session.Close();
    }

    /// <summary>Enters a room, also from another one.</summary>
    public void SeleectRoom(string id_room)
    {
        ChannelData.GetInstance().SetChannelName(ChannelOf(id_room));
        Enter(new(EntryKind.Choice, id_room));
    }

    /// <summary>The new table is there: asks for the state of its room.</summary>
    public void InitScene()
    {
        InitEvent();
        // Nobody heard the line end while the table was loaded.
        if (entry is { } way && (isReconnect || socketio.IsConnected)) ears.Run(Ask(way));
        else OnClose();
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
        if (!isLockGameEvent && ResultOf(game) is { } result) OnGameResult.Raise((game, BCR_ScoreboardCellData.Of(result)));
    }

    private void HearUnlocked<T>(Action<T> handler) where T : SocketMessage => ears.Listen(socketio.On<T>(), message =>
    {
        if (!isLockGameEvent) handler(message);
    });

    private void Enter(Entry way)
    {
        entry = way;
        // What is still told belongs to the table before.
        RemoveEvent();
        if (isDoNotSceneChangeForTest)
        {
            InitScene();
            return;
        }
        OnGC.Raise();
        SceneLoadManager.GetInstance().NextLoadScene(TableScene);
    }

    private IEnumerator<Wait> Ask(Entry way)
    {
        switch (way.Kind)
        {
            case EntryKind.Choice:
                SendBaccaratRoomAction(RoomActionType.EnterRoom, way.Room);
                break;
            case EntryKind.Refresh:
                SendBaccaratAction(BaccaratActionType.RefreshGameData);
                break;
            case EntryKind.Reconnect:
                Session.ConnectNew();
                break;
        }
        yield return Wait.Seconds(EntryTime);
        if (isEnterGame) OnClose();
    }

    private void OnClose()
    {
        HangUp();
        PopupManager.HideDimmed();
        WebServerManager.GetInstance().CreatePopDisconnect();
    }

    private void OnResume(string scene)
    {
        if (scene == TableScene && App.Scenes.Active is SceneInGameBaccarat && !isEnterGame) Enter(new(EntryKind.Refresh, Data.roomId));
    }

    private void OnRoomList(GS2C_BACCARAT_ROOM_LIST message)
    {
        var pages = GameSceneManager.GetInstance();
        if (pages.GameSceneControl == null) return;
        entry = null;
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
        // Until the server has read where the player wants to go, it tells of the room before. Who comes in hears his seat too.
        if (message.Game is not { } game || isEnterGame && message.MySeatIndex == -1) return;
        Data.UpdateScoreboard(message.Record);
        if (message.RoomId is { Length: > 0 } room)
        {
            // Who is put back at a table has chosen no row with its number.
            if (room != (entry?.Room ?? Data.roomId)) RoomNumber = room.Split('_')[^1];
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
        if (isEnterGame)
        {
            entry = null;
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

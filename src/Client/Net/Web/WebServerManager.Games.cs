using System.Globalization;

namespace Client.Net;

/// <summary>The way to tables, rooms and slot machines.</summary>
public sealed partial class WebServerManager
{
    private const double EntryLock = 5;

    private double time_lock_entergame;
    private RequestObject? way;

    /// <summary>How each card game leads to its table; told whether the player comes back into a hand that still runs.</summary>
    public Dictionary<GameType, Action<bool>> Entrances { get; } = new()
    {
        [GameType.Poker7] = _ => SceneLoadManager.GetInstance().NextLoadScene(Consts.SCENE_INGAME_POKER),
        [GameType.Baduki] = _ => SceneLoadManager.GetInstance().NextLoadScene(Consts.SCENE_INGAME_BADUKI),
        [GameType.Holdem] = _ => SceneLoadManager.GetInstance().NextLoadScene(Consts.SCENE_INGAME_HOLDEM),
    };

    /// <summary>The slot machines have been told; their page is shown next.</summary>
    public Signal<ToC_SLOTMACHINE_LIST> OnSlotmachineList { get; } = new();

    /// <summary>The newest jackpots and large wins have been told.</summary>
    public Signal<ToC_SLOTMACHINE_LIST> OnSlotmachineBigWins { get; } = new();

    /// <summary>The way to a table is known.</summary>
    public Signal OnEnterGameComplete { get; } = new();

    /// <summary>There is no way to the table.</summary>
    public Signal OnEnterGameFail { get; } = new();

    /// <summary>The player has turned back: whatever still leads him elsewhere lets him go.</summary>
    public Signal OnTurnBack { get; } = new();

    /// <summary>An entry was asked for a moment ago, and no answer has come.</summary>
    public bool CheckTimeLockEntergame() => time_lock_entergame > App.Clock.RealTime;

    public void SetTimeLockEntergame() => time_lock_entergame = App.Clock.RealTime + EntryLock;

    public void ResetTimeLockEntergame() => time_lock_entergame = App.Clock.RealTime;

    /// <summary>Asks for a place at a table; none while another request for one runs.</summary>
    /// <param name="type">"CHANNEL", "LOUNGE", "FRIEND", "CREATE" or the name of a channel.</param>
    /// <param name="str_channel">The channel, if one is meant.</param>
    /// <param name="room_idx">The number of a room, or -1.</param>
    /// <param name="str_room_idx">What says more about the room.</param>
    public RequestObject<ToC_ENTER_GAME>? EnterGame(string type, string str_channel = "", int room_idx = -1, string str_room_idx = "")
    {
        if (CheckTimeLockEntergame()) return null;
        SetTimeLockEntergame();
        ChannelData.GetInstance().SetChannelName(str_channel);
        GameServerData.GetInstance().room_idx = room_idx;
        var data = str_channel.Length > 0
            ? str_channel
            : str_room_idx.Length > 0 ? str_room_idx : room_idx >= 0 ? room_idx.ToString("D5", CultureInfo.InvariantCulture) : "";
        var request = Line.Request(new ToS_ENTER_GAME { type = type, data = data }, true);
        request.OnTocError += _ => ResetTimeLockEntergame();
        Lead(request, reply =>
        {
            ResetTimeLockEntergame();
            ConnectFunc(reply.connectGame, false);
        });
        return request;
    }

    /// <summary>Leads the player elsewhere by an answer, unless he has turned back by then or chosen another way.</summary>
    public void Lead<T>(RequestObject<T> request, Action<T> on) where T : WebReply
    {
        way = request;
        request.OnComplete += reply =>
        {
            if (way == request) on(reply);
        };
    }

    /// <summary>The player turns back: an answer that is still to come leads him nowhere.</summary>
    public void TurnBack()
    {
        OnTurnBack.Raise();
        if (way is not { Ended: false }) return;
        way = null;
        ResetTimeLockEntergame();
        Screens.HideDimmed();
    }

    /// <summary>Brings the player to the table of a reply.</summary>
    /// <param name="connectGame">The way there.</param>
    /// <param name="isReconnect">He comes back into a hand that still runs; for games that go on elsewhere then.</param>
    public void ConnectFunc(P_ConnectGame? connectGame, bool isReconnect)
    {
        if (connectGame == null)
        {
            OnEnterGameFail.Raise();
            return;
        }
        var channels = ChannelData.GetInstance();
        var channel = connectGame.chnl ?? "";
        var game = (GameType)channels.GetGameType(channel);
        GameServerManager.GetInstance().connectGame_save = connectGame;
        channels.SetChannelName(channel);
        GameServerData.GetInstance().game_type = game;
        var lounge = LoungeGameManager.GetInstance();
        lounge.curJoinChannelName = channel;
        lounge.ingameLoungePlaying = false;
        lounge.ingameLounge = false;
        lounge.LoungeGameDataClear();
        if (AppManager.is_coin_use && (game == GameType.Holdem || game == GameType.Baduki && channels.IsCoin(channel)))
        {
            lounge.ingameLounge = true;
            lounge.exitGame = game == GameType.Holdem ? LOUNGE_ENTER_TYPE.HOLDEM : LOUNGE_ENTER_TYPE.BADUKI;
        }
        Entrances.GetValueOrDefault(game)?.Invoke(isReconnect);
        OnEnterGameComplete.Raise();
    }

    /// <summary>Asks for the rooms of a game in the lounge, and shows them.</summary>
    /// <param name="gameType">Baduki or Hold'em.</param>
    /// <param name="moveRoom">The player sits at a table and wants another one: no page is shown.</param>
    public RequestObject<ToC_ROOM_DATA> SendRequestRoomList(GameType gameType, bool moveRoom)
    {
        var request = Line.Request(new ToS_ROOM_DATA { gameType = (int)gameType }, true);
        Lead(request, reply =>
        {
            var lounge = LoungeGameManager.GetInstance();
            if (gameType == GameType.Baduki) lounge.ParseBadukiRoomData(reply.roomData);
            else if (gameType == GameType.Holdem) lounge.ParseHoldemRoomData(reply.roomData);
            else return;
            lounge.OnRoomData.Raise();
            if (!moveRoom) ShowPage(gameType == GameType.Baduki ? Consts.SCENE_BADUKI_ROOMLIST : Consts.SCENE_HOLDEM_ROOMLIST);
            else if (gameType == GameType.Baduki) lounge.CheckBadukiMoveRoom();
            else lounge.CheckHoldemMoveRoom();
        });
        return request;
    }

    /// <summary>Asks for the slot machines, and shows them.</summary>
    /// <param name="shows">Otherwise the player stays where he is by then.</param>
    public RequestObject<ToC_SLOTMACHINE_LIST> SendRequestSlotmachineRoomList(bool shows = true)
    {
        var request = Line.Request(new ToS_SLOTMACHINE_LIST(), true);
        request.OnComplete += reply =>
        {
            Store.playerData.credit = reply.credit;
            Store.playerData.rakeback = reply.rakeback;
            OnSlotmachineList.Raise(reply);
        };
        if (shows) Lead(request, static _ => ShowPage(Consts.SCENE_SLOTMACHINE_ROOMLIST));
        return request;
    }

    /// <summary>Asks for the newest jackpots and large wins of the slot machines.</summary>
    public RequestObject<ToC_SLOTMACHINE_LIST> SendRequestSlotmachineBigWinList()
    {
        var request = Line.Request(new ToS_SLOTMACHINE_LIST(), true);
        request.OnComplete += OnSlotmachineBigWins.Raise;
        return request;
    }

    private static void ShowPage(string page)
    {
        if (GameSceneManager.GetInstance().Get(page) is { Active: false }) SceneTransition.GetInstance().Go(page);
    }
}

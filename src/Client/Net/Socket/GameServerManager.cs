using System.Globalization;

namespace Client.Net;

/// <summary>The player's session at a card table: login, requests and their numbers, heartbeats, and what a pause does to it.</summary>
public sealed class GameServerManager : cSingletonObject<GameServerManager>
{
    /// <summary>From the connection to the login, in seconds.</summary>
    public const float TIME_ENTER_WAIT = 0.25f;

    private const double LoginTime = 10;
    private const double HeartbeatTime = 10;
    private const double TablePause = 60;
    private const double LobbyPause = 8 * 60 * 60;

    /// <summary>The scenes in which others wait for the player.</summary>
    private static readonly HashSet<string> TableScenes =
    [
        Consts.SCENE_INGAME_POKER, Consts.SCENE_INGAME_BADUKI, Consts.SCENE_INGAME_BACCARAT, Consts.SCENE_INGAME_HOLDEM,
        Consts.SCENE_ENTER_GAME, Consts.SCENE_BACCARAT_ROOMLIST,
    ];

    private readonly GameServerIO socketio = GameServerIO.GetInstance();
    private readonly GameServerData table = GameServerData.GetInstance();
    private readonly WebServerManager web = WebServerManager.GetInstance();
    private Routine? login;
    private Routine? loginTimeout;
    private double time_heartBeat;
    private uint seq;
    private Network network_state;
    private string pausedScene = "";

    public GameServerManager()
    {
        Name = "[GameServerManager]";
        ListenAlways(socketio.OnConnect, OnConnect);
        ListenAlways(socketio.OnClose, OnClose);
        ListenAlways(socketio.OnConnectError, () => web.Screens.ConnectError());
        ListenAlways(socketio.OnDataSend, UpdateTimeHeatbeat);
        ListenAlways(socketio.OnDataReceive, OnDataReceive);
        ListenAlways(socketio.On<GS2C_HEARTBEAT>(), _ => socketio.OnReceivePIng.Raise(null));
        ListenAlways(web.OnWebServerClose, Close);
    }

    /// <summary>The way to a table, from the reply to the entry request. It is used once.</summary>
    public P_ConnectGame? connectGame_save { get; set; }

    /// <summary>The key of this session; it logs in and enciphers.</summary>
    public string key { get; private set; } = "";

    /// <summary>The server has answered since the connection came up: requests pass.</summary>
    public bool isEnable { get; private set; }

    /// <summary>What the player last asked of a table.</summary>
    public ActionType LastAction { get; private set; }

    /// <summary>Asks the entry scene to go back to the running game; that scene clears it.</summary>
    public bool isReconnect { get; set; }

    /// <summary>The session ended because the device left its local network.</summary>
    public Signal OnChangeNetwork { get; } = new();

    /// <summary>The game goes on in time after a pause; with the scene that was shown.</summary>
    public Signal<string> OnResume { get; } = new();

    /// <summary>Connects to the table that the last entry request gave; a second call does nothing.</summary>
    public void ConnectNew()
    {
        if (connectGame_save is not { } record) return;
        connectGame_save = null;
        key = record.key ?? "";
        var auth = WebServerData.GetInstance().authData;
        var port = int.TryParse(record.port, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : -1;
        socketio.Connect(record.host ?? "", port, new PlayerSeal(SocketDialect.Game, auth.sessionId, auth.accessToken, key));
    }

    public void Close() => socketio.Close();

    /// <summary>The number of the next request.</summary>
    public uint GetSeq() => seq++;

    /// <summary>Puts the next heartbeat off: the server has just heard of the player.</summary>
    public void UpdateTimeHeatbeat() => time_heartBeat = App.Clock.Time + HeartbeatTime;

    /// <summary>Logs in. A server that stays silent is left.</summary>
    public void SendEnterGame()
    {
        socketio.SendPacket(new C2GS_ENTER_GAME { Credential = key, Voice = PlayerSettingData.GetInstance().voice });
        loginTimeout?.Stop();
        loginTimeout = After(LoginTime, () =>
        {
            web.Screens.HideDimmed();
            Close();
        });
    }

    public void SendHeartBeat()
    {
        if (!isEnable) return;
        socketio.SendPacket(new C2GS_HEARTBEAT { Time = App.Clock.UnixMilliseconds });
        socketio.OnSendPIng.Raise();
    }

    public void SendAction(ActionType type)
    {
        LastAction = type;
        Request(seq => new C2GS_ACTION { Seq = seq, Action = type });
    }

    /// <summary>An action aimed at another player.</summary>
    public void SendActionKick(ActionType type, string? target_id)
    {
        if (!string.IsNullOrEmpty(target_id)) Request(seq => new C2GS_ACTION { Seq = seq, Action = type, TargetId = target_id });
    }

    public void SendEmotion(EmotiType type) =>
        Request(seq => new C2GS_ACTION { Seq = seq, Action = ActionType.Emotion, ActionInfo = (int)type });

    public void SendChangeVoice(VoiceType voice) =>
        Request(seq => new C2GS_ACTION { Seq = seq, Action = ActionType.ChangeVoice, ActionInfo = (int)voice });

    public void SendBetting(BettingType betting, long freeBet = 0) => Request(seq => Bet(seq, betting) with { FreeBet = freeBet });

    /// <summary>Gives up because the time ran out.</summary>
    public void SendBettingTimeout()
    {
        if (!isEnable) return;
        Request(seq => Bet(seq, BettingType.Die) with { TimeOut = true });
        LogManager.GetInstance().Log("auto_timeout_die");
    }

    /// <summary>Exchanges cards; none to stand pat.</summary>
    public void SendCutting(IEnumerable<CardType>? list) =>
        Request(seq => new C2GS_EXCHANGE_CARDS { Seq = seq, ExchangeCards = [.. list ?? []] });

    public void SendCard(CardType drop_card, CardType open_card) =>
        Request(seq => new C2GS_CHOICE_CARDS { Seq = seq, OpenCard = open_card, DropCard = drop_card });

    protected override void OnCreate()
    {
        ListenAlways(App.Paused, OnPause);
        ListenAlways(App.Resumed, OnResumed);
    }

    protected override void OnFrame()
    {
        if (isEnable && App.Clock.Time > time_heartBeat)
        {
            UpdateTimeHeatbeat();
            SendHeartBeat();
        }

        var network = App.Platform.Network;
        if (network == Network.None || network == network_state) return;
        var left = network_state == Network.Local;
        network_state = network;
        if (!left) return;
        Close();
        OnChangeNetwork.Raise();
    }

    private C2GS_BETTING Bet(long seq, BettingType betting) =>
        new() { Seq = seq, Betting = betting, GameStep = table.game_step, BettingRound = (BettingRound)table.bettingRound };

    private void Request(Func<long, SocketMessage> message)
    {
        if (isEnable) socketio.SendPacket(message(GetSeq()));
    }

    private void OnConnect()
    {
        seq = 0;
        UpdateTimeHeatbeat();
        login = After(TIME_ENTER_WAIT, SendEnterGame);
    }

    // Login and time-out belong to the connection that ended, not to the next one.
    private void OnClose()
    {
        isEnable = false;
        login?.Stop();
        loginTimeout?.Stop();
    }

    private void OnDataReceive()
    {
        isEnable = true;
        loginTimeout?.Stop();
    }

    private void OnPause() => pausedScene = GameSceneManager.GetInstance().sceneName;

    private void OnResumed(double away)
    {
        if (pausedScene == Consts.SCENE_INTRO) return;
        var atTable = TableScenes.Contains(pausedScene);
        if (atTable && !App.Platform.Online || away > (atTable ? TablePause : LobbyPause)) web.Restart();
        else OnResume.Raise(pausedScene);
    }
}

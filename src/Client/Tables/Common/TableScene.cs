using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>What all card tables share: the way in and out, who hears the server, and the player's turn to bet.</summary>
public abstract class TableScene : Node
{
    private const double FoldInAdvanceDelay = 0.5;
    private const int Greetings = 6;

    private readonly Node ears = new("events");
    private readonly Ending laidOut = new();
    private Turn? turn;
    private Routine? wayBack;
    private bool left;

    protected TableScene()
    {
        Add(ears);
        Add(new Anchor(-1, -1) { Order = 5 }).Add(new BtnEmoti()).Position = new(42, 106);
        var corner = Add(new Anchor(1, 1) { Order = 5 });
        corner.Add(btn_exit).Position = new(-56, -28);
        corner.Add(new BtnRoomInfo()).Position = new(-120, -28);
        btn_move = corner.Add(new BtnMove(this) { Position = new(-164, -28) });
        corner.Add(new ViewRoomIDX()).Position = new(-216, -27);
        var info = Add(new Anchor(-1, 1) { Order = 5 });
        info.Add(new ViewRoomInfoMini()).Position = new(20, -24);
        info.Add(coinRakeBack).Position = new(248, -27);
        Add(new ViewGameType { Order = 5 });
        Add(new ViewBlindWarning(uiBettingList));
        // They come while hands lie open: over the room's name they hide none.
        var offers = info.Add(new Node("offers") { Position = new(160, -38), Order = 70 });
        offers.Add(new ViewOfferMade(Consts.POPUP_SAVED_ID_PRDMADE, "offer_made"));
        offers.Add(new ViewOfferMade(Consts.POPUP_SAVED_ID_PRDMADE_GIRLCHAR, "offer_made_girl"));
        observe = Add(new ObservePanel(this) { Order = 5 });
        uiBettingList.OnBetting = type => SendBetting(type);
        btn_start.Clicked = () => Session.SendAction(ActionType.DecideStartGame);
        Listen(WebServerManager.GetInstance().OnWebServerClose, RemoveEvent);
        Listen(ScenePopupManager.GetInstance().BackAsked, () => wayBack ??= Run(TurnBack()));
        // The way to another table is known before this one has been left.
        ears.Listen(WebServerManager.GetInstance().OnEnterGameComplete, () => Leave());
    }

    public UIBettingList uiBettingList { get; } = new();

    /// <summary>The player watches without a seat.</summary>
    public bool IsObserver { get; set; }

    /// <summary>Where leaving leads: to the lobby, unless the table stands without a server.</summary>
    public Action Left { get; set; } = () => ScenePopupManager.GoLobby(asks: true);

    public BtnMove btn_move { get; }

    public BtnExit btn_exit { get; } = new();

    public ObservePanel observe { get; }

    public CoinRakeBack coinRakeBack { get; } = new();

    public BtnDelay btn_start { get; } = StartButton();

    /// <summary>The player's id.</summary>
    protected static string Me => WebServerData.GetInstance().authData.userId;

    protected static GameServerData Table => GameServerData.GetInstance();

    protected static GameServerManager Session => GameServerManager.GetInstance();

    protected static PlayerInfoManager Seats => PlayerInfoManager.GetInstance();

    protected static KickManager Kicks => KickManager.GetInstance();

    protected static LoungeGameManager Lounge => LoungeGameManager.GetInstance();

    protected static SoundManager Sounds => SoundManager.GetInstance();

    /// <summary>The messages as they are played, one after another.</summary>
    protected abstract StepQueue queue { get; }

    /// <summary>News of the room come after the motions too.</summary>
    protected virtual bool NewsWaits => true;

    /// <summary>The name by which the game knows this scene.</summary>
    protected abstract string SceneName { get; }

    /// <summary>Marks the host of the room.</summary>
    public abstract void MasterPlayer(string? pid);

    /// <summary>Shows what lies in the pot, in figures and in chips.</summary>
    public abstract void ShowPot(long money);

    /// <summary>Runs an action after the motions of the messages before it.</summary>
    public void Later(Action action) => queue.Add(action);

    /// <summary>Shows news of the room: who may start, who is host, who waits, that the player has stood up.</summary>
    public void Announce(Action news)
    {
        if (NewsWaits) Later(news);
        else news();
    }

    /// <summary>Leaves for the lobby.</summary>
    public void GoLobby()
    {
        if (Leave()) Left();
    }

    /// <summary>Leaves for another table of the channel.</summary>
    public void RoomMove()
    {
        Table.room_idx = -1;
        if (Leave()) SceneLoadManager.GetInstance().NextLoadScene(Consts.SCENE_ENTER_GAME);
    }

    protected override void OnShow()
    {
        AddressableManager.GetInstance().ReleaseAll();
        App.AtEndOfFrame(() => GameSceneManager.GetInstance().sceneName = SceneName);
        ScenePopupManager.GetInstance().Cover<PopInGameLoading>(Run(InitProcess()));
    }

    /// <summary>Sets the table as it is before the first message.</summary>
    protected virtual void Init()
    {
        uiBettingList.AllOffBetting();
        var channels = ChannelData.GetInstance();
        btn_move.Active = !Lounge.ingameLounge && !channels.IsFriend(channels.str_channel);
        observe.Active = Lounge.ingameLounge;
    }

    /// <summary>Hears a message of the table until it is left.</summary>
    internal void Hear<T>(Action<T> handler) where T : SocketMessage => ears.Listen(GameServerIO.GetInstance().On<T>(), handler);

    /// <summary>Begins to hear the server.</summary>
    protected virtual void InitEvent()
    {
        Lounge.badukiGoLobby = GoLobby;
        Lounge.badukiRoomMove = RoomMove;
        var line = GameServerIO.GetInstance();
        ears.Listen(line.OnFail, OnFail);
        ears.Listen(line.OnClose, WebServerManager.GetInstance().CreatePopDisconnect);
        Hear<GS2C_NOTI_CHANGE_INFO>(OnNotiChangeInfo);
        Hear<GS2C_NOTI_START_STATUS>(OnStartStatus);
        Hear<GS2C_NOTI_PLAYER_EXIT>(OnNotiPlayerExit);
        Hear<GS2C_NOTI_ACTION>(Kicks.OnAction);
        ears.Listen(Seats.OnAdd, change => Kicks.OnAddPlayer(change.Player));
        ears.Listen(Seats.OnRemove, change => Kicks.OnRemovePlayer(change.Player));
        ears.Listen(Seats.OnUpdate, change => Kicks.OnPlayerInfoUpdate(change.Seat, change.Player));
        Hear<GS2C_NOTI_GAME_ERROR>(message => TableNotices.NotiGameErrorFunc(message, GoLobby, RemoveEvent));
        Hear<GS2C_NOTI_ERROR>(message => TableNotices.NotiErrorFunc(message, GoLobby, RemoveEvent));
    }

    /// <summary>Hears the server no more; what waits is still played.</summary>
    protected void RemoveEvent() => ears.Active = false;

    /// <summary>Ends the stay at the table; false when it has ended already.</summary>
    protected virtual bool Leave()
    {
        if (left) return false;
        left = true;
        turn?.End();
        RemoveEvent();
        Session.Close();
        return true;
    }

    /// <summary>The player's turn begins; there is none for who has given up in advance.</summary>
    internal Turn? BeginTurn(GS2C_READY_BETTING question)
    {
        turn?.End();
        turn = new(this, question);
        if (!uiBettingList.CheckDie) return turn;
        queue.Add(AutoDie);
        return null;
    }

    /// <summary>The server has ended the player's turn, also by a bet that it made for him when his time ran out.</summary>
    internal void EndTurn(bool staysIn)
    {
        turn?.End();
        turn = null;
        NoMoreBets(staysIn);
    }

    /// <summary>A result without a step says that a bet was refused: it changes nothing, and the player is asked again.</summary>
    /// <param name="ask">Opens a turn.</param>
    internal bool IsRefusal(GS2C_BETTING_RESULT result, Action<GS2C_READY_BETTING> ask)
    {
        if (result.GameStep != 0) return false;
        if (turn == null || (result.PlayerId ?? Me) != Me) return true;
        Lounge.ingameLoungePlaying = true;
        uiBettingList.ResetTimeBetting();
        ask(turn.Question);
        return true;
    }

    /// <summary>The player can bet no more; where he stays in, he may give up before his next turn.</summary>
    internal virtual void NoMoreBets(bool staysIn)
    {
        Lounge.ingameLoungePlaying = staysIn;
        uiBettingList.AllOffBetting();
    }

    /// <summary>The table waits for a hand; the player may start it, or not.</summary>
    protected virtual void SetVisibleStartButton(bool visible) => btn_start.Active = visible;

    /// <summary>The player bets. When it is not his turn, a press has only ticked the box.</summary>
    protected void SendBetting(BettingType type, long freeBet = 0) => turn?.Answer(type, freeBet);

    /// <summary>How long it is until a moment of the server's clock.</summary>
    internal static TimeSpan Until(long limitTime) =>
        TimeUtil.ConvertFromUnixTimestamp(limitTime) - TimeUtil.ConvertFromUnixTimestamp(Table.time_server);

    /// <summary>The table stands as the server told it: it can be seen once its pictures are there.</summary>
    internal void Uncover() => laidOut.End();

    /// <summary>Shows what the player's coin games have put aside for him, while he sits at a table of the lounge.</summary>
    internal void ShowRakeBack(IEnumerable<PlayerInfo> players)
    {
        var me = players.FirstOrDefault(player => player.PlayerId == Me && player.TableIdx >= 0);
        coinRakeBack.Active = Lounge.ingameLounge && me != null;
        if (me != null) coinRakeBack.SetValue(me.RakebackMoney);
    }

    /// <summary>Someone who comes says hello.</summary>
    internal void Greet(VoiceType voice) =>
        Sounds.PlayVoiceAddressable(voice, "ENTERGAME_" + StringUtil.GetZeroNum(App.Random.Next(Greetings) + 1));

    /// <summary>The shade above and below a table, on which buttons and texts stand.</summary>
    protected static IEnumerable<Node> Shades()
    {
        var night = Color.Hex("#03031A");
        yield return new Sprite(Pictures.White)
        {
            Size = new(Stage.MaxWidth, 56), Y = Stage.Height / 2 - 28, Gradient = new(night.WithAlpha(0.8f), night.WithAlpha(0)),
        };
        yield return new Sprite(Pictures.White)
        {
            Size = new(Stage.MaxWidth, 84), Y = 42 - Stage.Height / 2,
            Gradient = new((0, night.WithAlpha(0)), (0.35f, night.WithAlpha(0.72f)), (1, night.WithAlpha(0.95f))),
        };
    }

    private IEnumerator<Wait> AutoDie()
    {
        yield return Wait.Seconds(FoldInAdvanceDelay);
        SendBetting(BettingType.Die);
    }

    private static BtnDelay StartButton()
    {
        var button = new BtnDelay("button:gold", LocalizingManager.GetStr("ingame_start"))
        {
            Name = "btn_start", Size = new(210, 62), Active = false, Order = 40, Label = { FontSize = 25 },
        };
        GameButton.Style(button.Label, "gold");
        return button;
    }

    // However the player answers, there is no table to stay at.
    private void OnFail()
    {
        string title = LocalizingManager.GetStr("pop_gameserver_fail_title"), text = LocalizingManager.GetStr("pop_gameserver_fail_msg");
        PopCommon.Create(title, text, useClose: true).OnPopupClose += GoLobby;
    }

    private void OnStartStatus(GS2C_NOTI_START_STATUS message) => Announce(() => SetVisibleStartButton(message.Start));

    private void OnNotiPlayerExit(GS2C_NOTI_PLAYER_EXIT message)
    {
        if (message.PlayerId != Me) Later(() => Seats.UpdatePlayerInfo(Seats.GetIdToIndex(message.PlayerId), null, 0));
        else if (message.PlayerState.HasFlag(PlayerState.MoveRoom) && Session.LastAction != ActionType.ExitGame) RoomMove();
        else TableNotices.PlayerExitFunc(message.Message, GoLobby);
    }

    // What players say and intend does not wait for the cards.
    private void OnNotiChangeInfo(GS2C_NOTI_CHANGE_INFO message)
    {
        ViewEmoti.Init(message.EmotiInfo);
        foreach (var change in message.VoiceInfo)
            Seats.Change(Seats.GetIdToIndex(change.PlayerId), player => player with { Voice = change.Voice });
        foreach (var change in message.PlayerStates)
            Seats.UpdatePlayerState(Seats.GetIdToIndex(change.PlayerId), change.PlayerState, message.Time);
        Later(() =>
        {
            Table.id_boss = message.BossId ?? "";
            Table.game_step = message.GameStep;
            ShowPot(message.PotMoney);
        });
    }

    // Who turns back before he has seen the table stays for no hand.
    private IEnumerator<Wait> TurnBack()
    {
        yield return Wait.For(laidOut);
        if (!left) Session.SendAction(ActionType.ExitGame);
    }

    private IEnumerator<Wait> InitProcess()
    {
        Seats.Init();
        Kicks.Init();
        ears.Active = true;
        yield return Wait.EndOfFrame;
        Init();
        yield return Wait.EndOfFrame;
        Session.ConnectNew();
        yield return Wait.For(laidOut);
        // Also what is not seen yet must be there when it appears; the cards that are still in the deck come last.
        var arrival = this.Arrival();
        App.Pictures.Prepare([.. CardData.FullDeck().Select(CardObject.Picture), .. ChipObject.PicturesOfChannel]);
        yield return Wait.For(arrival);
    }
}

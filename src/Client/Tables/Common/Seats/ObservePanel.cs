/*
 * Lets a player in a lounge room give up his seat, watch, and queue for a seat again. Enter sets
 * the start; after that the buttons record a wish through SetWatchingState, which sends it at
 * once, after a delay, or when the hand allows. The change from player to watcher comes only with
 * the server's sit-out notice, by way of SitOut and ShowAttend. Show picks the visible button and
 * with it whether watchingPanel is active, which IsWatching and ShowWaiting rely on.
 */
using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>At a table of the lounge: leave the seat and watch, or wait in line for a seat; and who else is in the room.</summary>
public sealed class ObservePanel : Node
{
    private const double SitDelay = 0.5, watchingTimeMax = 3;

    private readonly TableScene scene;
    private readonly BtnDelay btn_watching, btn_watchingCancel, btn_attend, btn_attendCancel;
    private readonly Label tf_watchingCount = Small("tf_player"), tf_watchingCancelcount = Small("tf_player");
    private readonly Label tf_room = Small("tf_room"), tf_reservation = Small("tf_reservation");
    private readonly Label tf_noCoin = new()
    {
        Name = "tf_noCoin", FontSize = 15, Weight = Weight.Bold, Color = Ramp.Ruby.Tint, Pivot = new(1, 0.5f), X = 200,
    };

    private readonly Node watchingPanel = new("watchingPanel") { Active = false, Y = 40 - Stage.Height / 2 };
    private int playerMaxCnt;
    /// <summary>
    /// Real time at which the last hand ended. Negative infinity means none has ended yet: the time
    /// since then is infinite, so the check in MayLeaveSeat passes at once.
    /// </summary>
    private double watchingTimeDelay = double.NegativeInfinity;
    /// <summary>
    /// Coins that decide whether the watcher may sit down: from the account on entering, from the
    /// seat when he leaves it.
    /// </summary>
    private long curCoin;
    /// <summary>
    /// True while the server's last list had the player in line. It lets ShowWaiting tell a player
    /// who has just left the line from one who never stood in it.
    /// </summary>
    private bool isAttendReserve;
    private WatchingState watchingState;
    /// <summary>
    /// The one pending request, either the wait to leave the seat or the delayed sit-in.
    /// SetWatchingState stops it before anything new begins.
    /// </summary>
    private Routine? check;

    public ObservePanel(TableScene scene)
    {
        this.scene = scene;
        Name = "Observe";
        Active = false;
        var corner = Add(new Anchor(1, 1));
        btn_watching = corner.Add(Choice("btn_watching", "navy", "holdem_lobby_list_btn_watching", OnclickWatching));
        btn_watchingCancel = corner.Add(Choice("btn_watchingCancel", "ruby", "holdem_ingame_watching_cancel_info", OnclickWatchingCancel));
        // Both buttons share one place, as they replace each other, and each carries its own label
        // for the number of watchers.
        foreach (var (button, count) in new[] { (btn_watching, tf_watchingCount), (btn_watchingCancel, tf_watchingCancelcount) })
        {
            button.Position = new(-204, -28);
            button.Label.X = -16;
            button.Label.Add(count).X = 52;
            count.Color = Color.White;
        }
        corner.Add(tf_room).Position = new(-326, -27);
        Add(watchingPanel);
        watchingPanel.Add(new Sprite("plate-dark") { Size = new(760, 64) });
        watchingPanel.Add(new Label(LocalizingManager.GetStr("holdem_ingame_watching..."))
        {
            Name = "tf_watching", FontSize = 18, Weight = Weight.ExtraBold,
        }).Baseline(-360, -5, Align.Left);
        watchingPanel.Add(new Label(LocalizingManager.GetStr("holdem_ingame_waiting_info"))
        {
            Name = "tf_doc", FontSize = 14, Color = Ink.Second,
        }).Baseline(-360, 19, Align.Left);
        btn_attend = watchingPanel.Add(Choice("btn_attend", "gold", "holdem_ingame_attend_apply_info", OnclickAttend));
        btn_attendCancel = watchingPanel.Add(Choice("btn_attendCancel", "ruby", "holdem_ingame_attend_cancel_info", OnclickAttendCancel));
        btn_attend.X = btn_attendCancel.X = 290;
        watchingPanel.Add(tf_reservation).X = 160;
        watchingPanel.Add(tf_noCoin);
        // OnChange is still unset here, so this first choice is not reported to a listener.
        Show(btn_watching);
        var line = GameServerIO.GetInstance();
        Listen(Seats.OnAdd, _ => ShowCount());
        Listen(Seats.OnRemove, _ => ShowCount());
        Listen(line.On<GS2C_NOTI_PLAYER_SITOUT>(), OnNotiPlayerSitOut);
        Listen(line.On<GS2C_NOTI_CHANGE_INFO>(), message => scene.Announce(() => OnNotiChangeInfo(message)));
    }

    /// <summary>Runs when the player begins or ends to watch.</summary>
    public Action? OnChange { get; set; }

    /// <summary>The player has no seat.</summary>
    public bool IsWatching => Active && watchingPanel.Active;

    private static string Me => WebServerData.GetInstance().authData.userId;

    private static PlayerInfoManager Seats => PlayerInfoManager.GetInstance();

    private static LoungeGameManager Lounge => LoungeGameManager.GetInstance();

    /// <summary>The player came into the room.</summary>
    public void Enter(GS2C_ENTER_GAME message)
    {
        ShowMaster(message.LoungeGameRoomHostId);
        watchingTimeDelay = double.NegativeInfinity;
        playerMaxCnt = message.GameRoomInfo!.MaxPlayerCnt;
        PopEmotiBottom.PopClose();
        Lounge.joinRoomId = message.GameRoomInfo.RoomId ?? "";
        ShowCount();
        // Must be set before ShowAttend below, which judges by it whether the player may sit down.
        curCoin = WebServerData.GetInstance().playerData.coin;
        SetWatchingState(scene.IsObserver ? WatchingState.WATCHING : WatchingState.NONE);
        if (scene.IsObserver) ShowAttend();
        else
        {
            Show(btn_watching);
            scene.btn_move.SetObserver(isEnableMoney: true, isAttendReserve: false);
        }
        // Comes last, because it leaves the line alone unless watchingPanel is already active. For
        // a watcher already in line it then replaces the attend button with the cancel button.
        ShowWaiting(message.LoungeGameWaitingPlayers, message.LoungeGameSpectatorCount);
    }

    /// <summary>A hand is over: who asks to watch now keeps his seat while its result is seen.</summary>
    public void GameEnd() => watchingTimeDelay = App.Clock.RealTime;

    private static BtnDelay Choice(string name, string ramp, string text, Action clicked)
    {
        var button = new BtnDelay("button:" + ramp, LocalizingManager.GetStr(text))
        {
            Name = name, Size = new(ramp == "gold" ? 150 : 120, ramp == "gold" ? 50 : 36), Clicked = clicked,
        };
        GameButton.Style(button.Label, ramp);
        button.Label.FontSize = ramp == "gold" ? 20 : 15;
        return button;
    }

    private static void Send(ActionType action) => GameServerManager.GetInstance().SendAction(action);

    private static Label Small(string name) => new() { Name = name, FontSize = 13, Color = Ink.Second };

    private static string People(int count) => LocalizingManager.GetStr("ingame_roominfo_format_players", count);

    private void ShowCount()
    {
        var players = $"{People(Seats.GetCount())} / {People(playerMaxCnt)}";
        tf_room.Text = $"{LocalizingManager.GetStr("ingame_roominfo_format_room", GameServerData.GetInstance().room_idx)}  {players}";
    }

    private void OnNotiPlayerSitOut(GS2C_NOTI_PLAYER_SITOUT message)
    {
        var table = (int)message.TableIdx;
        // Another player's notice and the own one are handed to the scene by different ways; both
        // end in SitOut.
        if (Seats.GetTableIdxToID(table) != Me)
        {
            scene.Later(() => SitOut(table, message.Time));
            return;
        }
        // Read now, since SitOut takes the player off the seat list and his money with him.
        curCoin = Seats.GetPlayerInfo(Me)!.Money;
        scene.Announce(() => SitOut(table, message.Time));
    }

    private void SitOut(int table, long time)
    {
        // Looked up again, since the seat may have been emptied before the scene runs this.
        var id = Seats.GetTableIdxToID(table);
        if (id.Length == 0)
        {
            // A player who still waits to leave his seat keeps his cancel button.
            if (!scene.IsObserver && watchingState != WatchingState.WATCHING_APPLY) Show(btn_watching);
            return;
        }
        var state = GameServerData.GetInstance();
        // Without a boss, PlayerInfoManager begins the order of play at the first occupied seat.
        if (id == state.id_boss) state.id_boss = "";
        // Passing everybody but this player makes the manager report him as removed, which also
        // renews the count in tf_room.
        Seats.UpdatePlayerInfos(Seats.GetList().Where(player => player.TableIdx != table), time);
        if (id != Me) return;
        // Also stops the routine that asked for this, so it does not ask again.
        SetWatchingState(WatchingState.WATCHING);
        scene.btn_exit.SetEnableWaitExit();
        ShowAttend();
    }

    private void OnNotiChangeInfo(GS2C_NOTI_CHANGE_INFO message)
    {
        ShowMaster(message.LoungeGameRoomHostId);
        ShowWaiting(message.LoungeGameWaitingPlayers, message.LoungeGameSpectatorCount);
        // Leaving the room and watching exclude each other: once the own player is marked to
        // leave, a pending wish to watch is dropped. SetWatching does the reverse and cancels the
        // exit.
        var leaves = message.PlayerStates.Any(change => change.PlayerId == Me && change.PlayerState.HasFlag(PlayerState.WaitExit));
        if (!leaves || Seats.GetPlayerInfo(Me) == null) return;
        Show(btn_watching);
        SetWatchingState(WatchingState.WATCHING_CANCEL);
    }

    private void ShowMaster(string? host)
    {
        Lounge.isMineMaster = host == Me;
        scene.MasterPlayer(host);
    }

    private void ShowWaiting(IReadOnlyList<string> waiting, int spectators)
    {
        tf_watchingCount.Text = tf_watchingCancelcount.Text = LocalizingManager.GetStr("ingame_observe_count", spectators);
        if (!watchingPanel.Active) return;
        // Place in line counted from 1: the second name gives 2, and a player who is not listed
        // gives 0.
        var position = waiting.ToList().IndexOf(Me) + 1;
        tf_reservation.Text = LocalizingManager.GetStr("ingame_attend_order", position);
        if (position >= 1)
        {
            isAttendReserve = true;
            scene.btn_move.SetObserver(isEnableMoney: true, isAttendReserve: true);
            Show(btn_attendCancel);
        }
        else if (isAttendReserve)
        {
            // He was in line and no longer is, without having cancelled: he is shown as a seated
            // player again, which also closes the watcher's panel.
            isAttendReserve = false;
            Show(btn_watching);
        }
        else
        {
            ShowAttend();
        }
    }

    // One of the four buttons is seen; those of a watcher stand in his panel.
    private void Show(BtnDelay shown)
    {
        foreach (var button in new[] { btn_watching, btn_watchingCancel, btn_attend, btn_attendCancel }) button.Active = button == shown;
        // A duel has no watchers.
        if (KickManager.IsVS) btn_watching.Active = false;
        watchingPanel.Active = shown == btn_attend || shown == btn_attendCancel;
        tf_reservation.Active = shown == btn_attendCancel;
        // Reads btn_attend.Enabled, so ShowAttend has to set that before it calls Show.
        tf_noCoin.Active = shown == btn_attend && !btn_attend.Enabled;
        // Runs on every call, even when the same button stays, so a listener must bear repeats.
        OnChange?.Invoke();
    }

    private void ShowAttend()
    {
        scene.IsObserver = true;
        isAttendReserve = false;
        btn_attend.Enabled = MaySitDown(curCoin);
        // Tells a player with too little in hand whether his safe would make up for it: with 50 in
        // hand and 100 in the safe, the second check asks about 150.
        tf_noCoin.Text = LocalizingManager.GetStr(
            MaySitDown(curCoin + WebServerData.GetInstance().playerData.coinSafe) ? "ingame_coin_in_safe" : "no_coin");
        GameButton.Style(btn_attend.Label, btn_attend.Enabled ? "gold" : "navy");
        scene.btn_move.SetObserver(btn_attend.Enabled, isAttendReserve: false);
        scene.coinRakeBack.Active = false;
        PopEmotiBottom.PopClose();
        scene.uiBettingList.BettingDieAble();
        Show(btn_attend);
    }

    private static bool MaySitDown(long coins) =>
        ChannelData.GetInstance().IsActiveIngameWatching(ChannelData.GetInstance().str_channel, coins);

    private void OnclickWatching()
    {
        string title = LocalizingManager.GetStr("alarm"), ok = LocalizingManager.GetStr("ok");
        // Somebody alone at the table only gets a message. The host is asked first; others go on
        // directly.
        if (Seats.GetCount() <= 1) PopCommon.Create(title, LocalizingManager.GetStr("lounge_watching_msg1"), ok, useClose: true);
        else if (!Lounge.isMineMaster) SetWatching();
        else PopCommon.Create(title, LocalizingManager.GetStr("lounge_watching_msg"), ok, LocalizingManager.GetStr("cancel"),
            true).OnSubmit += SetWatching;
    }

    private void SetWatching()
    {
        // A player marked to leave the room would otherwise have two opposite wishes standing.
        if (Seats.GetPlayerInfo(Me)?.State.HasFlag(PlayerState.WaitExit) == true) Send(ActionType.CancelExitGame);
        Show(btn_watchingCancel);
        SetWatchingState(WatchingState.WATCHING_APPLY);
    }

    private void OnclickWatchingCancel()
    {
        Show(btn_watching);
        SetWatchingState(WatchingState.WATCHING_CANCEL);
    }

    private void OnclickAttend() => SetWatchingState(WatchingState.ATTEND_APPLY);

    private void OnclickAttendCancel()
    {
        // Cleared before the server answers; otherwise its next list without him would look to
        // ShowWaiting as if he had got a seat.
        isAttendReserve = false;
        SetWatchingState(WatchingState.ATTEND_CANCEL);
    }

    private void SetWatchingState(WatchingState state)
    {
        check?.Stop();
        // Cancelling is an event, not a lasting state: the stored state returns to NONE. Nothing
        // is sent for it; stopping the routine is enough.
        watchingState = state == WatchingState.WATCHING_CANCEL ? WatchingState.NONE : state;
        if (state == WatchingState.WATCHING_APPLY) check = Run(OnWatchingCheck());
        else if (state == WatchingState.ATTEND_APPLY) check = After(SitDelay, () => Send(ActionType.PlayerSitIn));
        else if (state == WatchingState.ATTEND_CANCEL) Send(ActionType.PlayerSitOut);
    }

    private bool MayLeaveSeat()
    {
        // No seat any more counts as free to go, which lets the waiting routine wake up and end.
        if (Seats.GetPlayerInfo(Me) is not { } me) return true;
        // Who has folded or is not in the hand need not wait for its end.
        if (me.Betting == BettingType.Die || me.State.HasFlag(PlayerState.WaitGame) || me.State == PlayerState.None) return true;
        var table = GameServerData.GetInstance();
        var rests = table.game_step == 0 || table is { game_type: GameType.Holdem, game_step: (int)HoldemGameStep.BreakTime };
        // Between hands the result stays in view first: after a hand that ended at 100 s, this
        // turns true just past 103 s.
        return rests && App.Clock.RealTime - watchingTimeDelay > watchingTimeMax;
    }

    // The seat is left only when the player is out of the running hand. A new deal can overtake his request: then he asks again after it.
    private IEnumerator<Wait> OnWatchingCheck()
    {
        while (true)
        {
            yield return Wait.Until(MayLeaveSeat);
            if (Seats.GetPlayerInfo(Me) == null) yield break;
            yield return Wait.Seconds(SitDelay);
            // A deal may have come during the half second; then the wait starts over and nothing
            // is sent.
            if (!MayLeaveSeat()) continue;
            Send(ActionType.PlayerSitOut);
            // If the request succeeds, SitOut stops the routine here. If the player is dealt in
            // instead, the condition turns true and the loop waits for the next chance.
            yield return Wait.Until(() => !MayLeaveSeat());
        }
    }
}

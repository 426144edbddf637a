/*
 * Keeps the seats of a Hold'em table in step with what the server tells about who enters, leaves,
 * sits out or changes state. HearSeats binds each message to its handler. Some work is done as the
 * message arrives, and some goes through the queue to take its turn there. OnEnterGame lays out
 * the whole table from one message, while the other handlers change single seats or values of it.
 */
namespace Client.Tables;

public sealed partial class SceneInGameHoldem
{
    private void HearSeats()
    {
        Hear<GS2C_ENTER_GAME>(message => queue.Play(() => OnEnterGame(message)));
        Hear<GS2C_NOTI_START_STATUS>(OnStartStatus);
        Hear<GS2C_NOTI_PLAYER_ENTER>(message => Queue(message.Time, () => OnPlayerEnter(message)));
        Hear<GS2C_NOTI_PLAYER_EXIT>(OnPlayerExit);
        Hear<GS2C_NOTI_PLAYER_SITOUT>(_ => queue.Play(OnPlayerSitOut));
        Hear<GS2C_NOTI_CHANGE_INFO>(OnChangeInfo);
    }

    // Lays the table out as it is, also in the middle of a hand.
    private void OnEnterGame(GS2C_ENTER_GAME message)
    {
        // Without a room in the message nothing is touched, and the table stays as it was.
        if (message.GameRoomInfo is not { } room) return;
        Table.game_step = message.GameStep;
        pocketStar.SetStar(0);
        ClearTable();
        CommunicationServerManager.GetInstance().SendUpdateStatus("GR");
        CommunicationServerManager.GetInstance().Connect();
        Sounds.StopBGM();
        Sounds.PlaySFXAddressable("HOLDEM_GAMEIN");
        (Table.game_type, Table.room_idx) = (GameType.Holdem, room.RoomIdx);
        ChannelData.GetInstance().SetChannelName(room.ChannelId ?? "");
        Table.hdRule = AppManager.is_coin_use ? room.LoungeGameOptions : "N";
        board.RepositionMaxPlayer6(room.MaxPlayerCnt);

        // A negative TableIdx means a player without a seat. Such entries are left out here and in
        // the list below, so a player who finds no seated entry of his own is an observer.
        var me = message.PlayerInfos.FirstOrDefault(player => player.PlayerId == Me && player.TableIdx >= 0);
        IsObserver = me == null;
        // From Showdown on, whoever does not play in this hand waits for its end, and the cards,
        // pot and bets below are not laid out. For an observer the comparison is null != true, so
        // he waits too.
        isWaitingGameFinish = Step >= HoldemGameStep.Showdown && me?.State.HasFlag(PlayerState.Play) != true;
        // The table index starts from the player's own seat, or from 0 for an observer. It is set
        // before the players are handed to the seats and the board.
        if (room.MaxPlayerCnt == 6) Table.InitTableIndexJ_HoldemSixPeople(me?.TableIdx ?? 0);
        else Table.InitTableIndex(me?.TableIdx ?? 0, HD_Board.MAX);
        var players = message.PlayerInfos.Where(player => player.TableIdx >= 0).ToArray();
        Seats.UpdatePlayerInfos(players, 0);
        board.UpdatePlayerInfos(players, 0);
        if (ChannelData.GetInstance().GetData(ChannelData.GetInstance().str_channel)?.SB is { Length: > 0 } bets) UIBettingList.SetFilter(bets);
        Table.id_boss = message.BossId ?? "";
        if (!isWaitingGameFinish)
        {
            board.communityCards.CardFastDraw(message.HoldemCommunityCards);
            board.viewPot.pot = message.PotMoney;
            foreach (var player in players) LayOut(player);
            board.ShowHandMade();
            Lounge.ingameLoungePlaying = me is { Betting: not BettingType.Die } && me.State.HasFlag(PlayerState.Play);
            uiBettingList.BettingDieAble();
        }
        board.SetBlindRule();
        ShowRakeBack(players);
        UIRoomInfo.Init(message.GameRoomData);
        if (Lounge.ingameLounge) observe.Enter(message);
        Run(Uncover());
    }

    private void LayOut(PlayerInfo player)
    {
        if (board.GetUIPlayerOrNull(player.PlayerId) is not { } seat) return;
        // The sign is turned: a result of -300 is kept as a bet of 300. This stands before the
        // check for Play, so it is also set for those who sit out the hand.
        seat.SaveBetMoney = -player.ResultMoney;
        if (!player.State.HasFlag(PlayerState.Play)) return;
        var codes = Codes(player.Cards);
        seat.hand.EndCardDealing(codes, player.PlayerId == Me && codes.Length == 2);
        // Only a player who has made a bet, has not folded and still has money gets this call. The
        // result of the betting below is set for all who play.
        if (player.Betting is not (BettingType.None or BettingType.Die) && player.Money > 0) seat.viewBet.SetOff(player.Betting);
        seat.SetBettingResult(player.Betting, player.Money, player.BetMoney, player.SideBetting, false);
        seat.InitPlayareaState(player.Betting == BettingType.Die ? PlayareaState.Holdem_Die : PlayareaState.None);
        if (Rule == "C" && codes.Length > 2) seat.RuleCheck(true);
    }

    private void OnStartStatus(GS2C_NOTI_START_STATUS message)
    {
        Table.time_server = message.Time;
        // The time is taken over at once, but the button waits for its turn in the queue.
        queue.Play(() => btn_start.Active = message.Start);
    }

    private void OnPlayerEnter(GS2C_NOTI_PLAYER_ENTER message)
    {
        if (message.PlayerInfo is not { } player) return;
        // Who comes back may have another seat now.
        Seats.UpdatePlayerInfo(Seats.GetIdToIndex(player.PlayerId), null, 0);
        // The old place must be emptied before this. In the other order, a player who returns to
        // the same seat would be found at his new entry and wiped out again.
        Seats.UpdatePlayerInfo(Table.ToIndex(player.TableIdx), player, message.Time);
        board.UpdatePlayerInfo(player, message.Time);
        Greet(player.Voice);
    }

    private void OnPlayerExit(GS2C_NOTI_PLAYER_EXIT message)
    {
        Table.time_server = message.Time;
        if (message.PlayerId != Me)
        {
            // The place is looked up when the step runs, not when the message comes, so it is the
            // one he has by then.
            queue.Play(() => Seats.UpdatePlayerInfo(Seats.GetIdToIndex(message.PlayerId), null, 0));
        }
        else if (message.PlayerState.HasFlag(PlayerState.MoveRoom)) RoomMove();
        else TableNotices.PlayerExitFunc(message.Message, GoLobby);
    }

    // The seat itself is emptied by who keeps the list of watchers.
    private void OnPlayerSitOut()
    {
        // This is read when the queued step runs, and a player with a seat keeps his star and
        // slide.
        if (!IsObserver) return;
        pocketStar.SetStar(0);
        HideSlide();
    }

    private void OnChangeInfo(GS2C_NOTI_CHANGE_INFO message)
    {
        Table.time_server = message.Time;
        foreach (var change in message.VoiceInfo) Seats.Change(Seats.GetIdToIndex(change.PlayerId), player => player with { Voice = change.Voice });
        foreach (var change in message.PlayerStates)
        {
            Seats.UpdatePlayerState(Seats.GetIdToIndex(change.PlayerId), change.PlayerState, message.Time);
            // States are changed as the message arrives, in the list of seats and on the board. A
            // player whom the board does not show is passed over.
            board.GetUIPlayerOrNull(change.PlayerId)?.InitPlayerState(change.PlayerState, message.Time);
        }
        // The boss and the step change only when the queue gets here, so steps ahead of it still
        // see the former values.
        queue.Play(() =>
        {
            Table.id_boss = message.BossId ?? "";
            Table.game_step = message.GameStep;
        });
    }
}

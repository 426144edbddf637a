/*
 * Joins the server's messages to the table: the constructor hears them and puts a handler for each
 * into the queue, which plays them in turn. The handlers here lay out a table on entering and seat
 * newcomers; those of a running hand use the same fields and shortcuts. OnEnterGame has to set the
 * room's rule, the seats and the step before it lays out players, because LayOut and SetBlindRule
 * depend on them. Stop ends it by destroying the observer and dropping the queue.
 */
using Client.Net;

namespace Client.Tables.Holdem;

/// <summary>Plays the server's messages on a Hold'em table. Each becomes a step of a queue, after the motions of those before it.</summary>
public sealed partial class HoldemGameManager : Node
{
    private readonly SceneInGameHoldem scene;
    private readonly HD_PlayerControl players;
    private readonly HD_CardControl cards;
    private readonly ActionQueueObserver queue_observer;

    // Who came in the middle of a result waits for the next hand.
    private bool isWaitingGameFinish;

    public HoldemGameManager(SceneInGameHoldem scene)
    {
        Name = "HoldemGameManager";
        this.scene = scene;
        players = scene.players;
        cards = scene.cards;
        Add(queue);
        queue_observer = Add(new ActionQueueObserver(queue));
        cards.OnDealt = OnDealt;
        scene.Hear<GS2C_ENTER_GAME>(message => queue.Play(() => OnEnterGame(message)));
        scene.Hear<GS2C_NOTI_PLAYER_ENTER>(message => queue.Add(() => OnNotiPlayerEnter(message)));
        scene.Hear<GS2C_NOTI_GAME_START>(message => queue.Play(() => OnNotiGameStart(message)));
        scene.Hear<GS2C_READY_BETTING>(message => queue.Play(() => OnNotiBetting(message)));
        scene.Hear<GS2C_BETTING_RESULT>(message => queue.Play(() => OnNotiSelectBettingResult(message)));
        scene.Hear<GS2C_NOTI_DRAW_CARD>(message => queue.Play(() => OnNotiDrawCard(message)));
        scene.Hear<GS2C_READY_CHOICE_CARDS>(message => queue.Play(() => OnNotiSelectCard(message)));
        scene.Hear<GS2C_CHOICE_CARDS_RESULT>(message => queue.Play(() => OnNotiSelectCardResult(message)));
        // Table.time_server is read here, when the message is heard. By the time the step plays,
        // later messages may have changed it, so the value travels with the message.
        scene.Hear<GS2C_NOTI_GAME_END>(message => QueueGameEnd(message, Table.time_server));
        scene.Hear<GS2C_NOTI_BREAK_TIME>(message => queue.Play(() => OnNotiBreakTime(message)));
    }

    public EnumeratorQueue queue { get; } = new();

    private static GameServerData Table => GameServerData.GetInstance();

    private static PlayerInfoManager Seats => PlayerInfoManager.GetInstance();

    private static LoungeGameManager Lounge => LoungeGameManager.GetInstance();

    private static SoundManager Sounds => SoundManager.GetInstance();

    private static TableRowChannel? Channel => ChannelData.GetInstance().Current;

    private static string Me => WebServerData.GetInstance().authData.userId;

    /// <summary>
    /// Follows Table.game_step, so a handler must store the message's step before it asks this.
    /// </summary>
    private static HoldemGameStep Step => (HoldemGameStep)Table.game_step;

    /// <summary>
    /// The code tests for "B", "C" and "N"; a missing rule becomes an empty text and matches none
    /// of them.
    /// </summary>
    private static string Rule => Table.hdRule ?? "";

    /// <summary>Asks for a seat at any table of a channel.</summary>
    public static void SendHoldemFastIngame(string channel) => WebServerManager.GetInstance().EnterGame("CHANNEL", channel);

    /// <summary>Opens a table and sits down at it.</summary>
    /// <param name="room">The channel, "#", the seats, "!" and the rule's letter.</param>
    public static void SendHoldemRoomCreateAndFastIngame(string room) =>
        WebServerManager.GetInstance().EnterGame("CREATE", str_room_idx: room);

    /// <summary>The table is left: nothing more is played.</summary>
    public void Stop()
    {
        queue_observer.Destroy();
        queue.Drop();
    }

    /// <summary>
    /// A card the server does not disclose comes as None and is laid as Back, so the number of
    /// cards stays right.
    /// </summary>
    private static CardType[] Codes(IEnumerable<CardInfo> cards) =>
        [.. cards.Select(card => card.Card == CardType.None ? CardType.Back : card.Card)];

    private void QueueGameEnd(GS2C_NOTI_GAME_END message, long time) => queue.Play(() => OnNotiGameEnd(message, time));

    // Lays the table out as it is, also in the middle of a hand.
    private void OnEnterGame(GS2C_ENTER_GAME message)
    {
        if (message.GameRoomInfo is not { } room) return;
        scene.BreakTime();
        CommunicationServerManager.GetInstance().SendUpdateStatus("GR");
        CommunicationServerManager.GetInstance().Connect();
        Sounds.StopBGM();
        Sounds.PlaySFXAddressable("HOLDEM_GAMEIN");
        ChannelData.GetInstance().SetChannelName(room.ChannelId ?? "");
        Table.game_type = GameType.Holdem;
        Table.room_idx = room.RoomIdx;
        // The room's own rule counts only when is_coin_use is set; otherwise the table is played
        // by "N".
        Table.hdRule = AppManager.is_coin_use ? room.LoungeGameOptions : "N";
        if (Channel?.SB is { Length: > 0 } bets) UIBettingList.SetFilter(bets);

        // Without a seat from 0 up the user counts as an observer, even if his id is in the list.
        // The seats are then laid out from TableIdx 0.
        var me = message.PlayerInfos.FirstOrDefault(player => player.PlayerId == Me && player.TableIdx >= 0);
        var plays = me?.State.HasFlag(PlayerState.Play) == true;
        scene.IsObserver = me == null;
        players.InitSeats(me?.TableIdx ?? 0, room.MaxPlayerCnt);
        Seats.UpdatePlayerInfos(message.PlayerInfos, 0);
        players.InitPlayersInfo();
        Table.game_step = message.GameStep;
        Table.id_boss = message.BossId ?? "";
        // Relies on the order of HoldemGameStep: from Showdown on, somebody without the Play flag
        // sees nothing of this hand, and the layout below is skipped for him.
        isWaitingGameFinish = Step >= HoldemGameStep.Showdown && !plays;
        // plays is true only if me was found, which is why me! can be used here and again below
        // for the auto call panel.
        Lounge.ingameLoungePlaying = plays && me!.Betting != BettingType.Die && Step < HoldemGameStep.Result;
        scene.uiBettingList.AllOffBetting();
        if (!isWaitingGameFinish)
        {
            cards.communityCards.CardFastDraw(message.HoldemCommunityCards);
            scene.viewPot.SetPotMoney(message.PotMoney);
            scene.HideBreakthrough();
            foreach (var player in message.PlayerInfos) LayOut(player);
            // Two cards alone have a worth of their own, and no name.
            if (message.HoldemCommunityCards.Length > 0) players.ShowHandMade();
        }
        SetBlindRule();
        scene.ShowRakeBack(message.PlayerInfos);
        UIRoomInfo.Init(message.GameRoomData);
        if (Lounge.ingameLounge) scene.observe.Enter(message);
        if (Lounge.ingameLoungePlaying && me!.Money == 0) scene.SetVisibleAutoCallPanel(true);
        scene.Uncover();
    }

    private void LayOut(PlayerInfo player)
    {
        if (players.GetUIPlayerOrNull(player.PlayerId) is not { } seat) return;
        // ResultMoney is negative for what has been paid in: -600 gives a total of 600, to which
        // later bets are added.
        seat.SaveBetMoney = -player.ResultMoney;
        if (!player.State.HasFlag(PlayerState.Play)) return;
        var codes = Codes(player.Cards);
        // Two cards are laid with their fronts; with another number, such as the three of rule C
        // before the choice, front is false.
        seat.hand.EndCardDealing(codes, front: codes.Length == 2);
        if (codes.Length == 2 && player.Cards.All(card => card.Open)) seat.hand.ShowDown(codes);
        // Same rule as for a live bet: somebody who is all in, with no money left, gets no bet
        // mark.
        if (player.Betting is not (BettingType.None or BettingType.Die) && player.Money > 0) seat.viewBet.SetOff(player.Betting);
        scene.betMoney.SetBetMoney(seat.Index, player.BetMoney);
        seat.SetBettingResult(player.Betting, player.Money, player.SideBetting, false);
        seat.InitPlayareaState(player.Betting == BettingType.Die ? PlayareaState.Holdem_Die : PlayareaState.None);
        if (Rule == "C" && codes.Length > 2) seat.RuleCheck(true);
    }

    private void OnNotiPlayerEnter(GS2C_NOTI_PLAYER_ENTER message)
    {
        if (message.PlayerInfo is not { TableIdx: >= 0 } player) return;
        // Who comes back may have another seat now.
        Seats.UpdatePlayerInfo(Seats.GetIdToIndex(player.PlayerId), null, 0);
        // Must come after the old seat is emptied above. If the player returns to the same seat,
        // the other order would wipe out his new data.
        Seats.UpdatePlayerInfo(Table.PlayerInfoToIndex(player), player, message.Time);
        players.GetUIPlayerOrNull(player.PlayerId)?.UpdatePlayerInfo();
        scene.Greet(player.Voice);
    }

    // Marks the cards that their owners have not seen yet.
    private void SetBlindRule()
    {
        // Called after each change of step that can matter. Players with the WaitGame flag and
        // empty seats are passed over, and the others are marked or unmarked by IsBlindStep.
        if (Rule != "B") return;
        foreach (var seat in players.Seats)
            if (Seats.GetInfo(seat.Index) is { } player && !player.State.HasFlag(PlayerState.WaitGame))
                seat.RuleCheck(ViewBlindWarning.IsBlindStep());
    }
}

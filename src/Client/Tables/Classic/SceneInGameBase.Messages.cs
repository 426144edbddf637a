/*
 * Turns the server's messages about a classic table into what is seen and heard there. HearTable
 * binds the handlers; most put their work into the queue, so that entering, dealing, questions and
 * bets are shown one after another. Entering rebuilds the seats and a hand already in play, a game
 * start deals a new one, and betting messages alternate between ShowQuestion and ShowBet. Screen
 * seat 0 is the player's own. The amount to call rests on cardGame.totalBetMoney, his own bets in
 * the round, which is null after entering until a bet lets it be worked out.
 */
using Client.Net;
using Client.Ui;

namespace Client.Tables.Classic;

public abstract partial class SceneInGameBase
{
    private const double BetPause = 0.1;

    /// <summary>The card lists of a message by screen seat, as they are to lie there.</summary>
    protected static Dictionary<int, List<CardInfo>> CardsBySeat(
        IEnumerable<(string? PlayerId, CardInfo[] Cards)> hands, Func<CardInfo, bool, CardInfo> look)
    {
        // Players without a screen seat are left out, so the keys are usable seat indexes. The
        // look function is told whether the hand is the player's own.
        var cards = new Dictionary<int, List<CardInfo>>();
        foreach (var (id, hand) in hands)
            if (Seats.GetIdToIndex(id) is >= 0 and var seat) cards[seat] = [.. hand.Select(card => look(card, id == Me))];
        return cards;
    }

    /// <summary>In the own hand everything is seen.</summary>
    protected static CardInfo OpenMine(CardInfo card, bool mine) => mine && card.Card != CardType.Back ? card with { Open = true } : card;

    /// <summary>Several cards that nobody here can see must not have one code: the hand numbers them.</summary>
    protected static CardInfo Unknown(CardInfo card) => card.Card == CardType.Back ? card with { Card = CardType.None } : card;

    /// <summary>A new hand begins: the first cards are dealt.</summary>
    protected virtual void OnNotiGameStart(GS2C_NOTI_GAME_START message)
    {
        // Read when the message arrives: the queued work may run later, when the server time kept
        // in Table has moved on.
        var time = Table.time_server;
        queue.Add(() => Deal(message, time));
        LogManager.GetInstance().LogPlay();
    }

    /// <summary>The break between two hands.</summary>
    protected virtual void OnNotiBreakTime(GS2C_NOTI_BREAK_TIME message)
    {
        // Taken outside the queue for the same reason as at the start of a game.
        var time = Table.time_server;
        queue.Add(() =>
        {
            Table.game_step = message.GameStep;
            foreach (var player in message.PlayerInfos.Where(player => player.TableIdx >= 0))
                Seats.UpdatePlayerState(Seats.GetIdToIndex(player.PlayerId), player.State, message.Time);
            ShowPot(message.PotMoney);
            cardGame.AllPlayareaBreakTime();
            cardGame.InitHands();
            result.Remove();
            PopEmotiBottom.PopClose();
            PopResultMade.Reset();
            PopResultChips.Reset();
            ResetJackpot();
            viewWebPlayerInfo.Active = true;
            viewWebPlayerInfo.AllReset();
            Seats.UpdatePlayerInfos(message.PlayerInfos, time);
            UIRoomInfo.Init(message.GameRoomData);
        });
    }

    /// <summary>
    /// The game start, game end and break handlers are overridden by the game's scene. Passed as
    /// methods, they reach the override first, which calls the base version itself.
    /// </summary>
    private void HearTable()
    {
        Hear<GS2C_ENTER_GAME>(message => queue.Add(() => OnEnterGame(message)));
        Hear<GS2C_NOTI_PLAYER_ENTER>(OnNotiPlayerEnter);
        Hear<GS2C_NOTI_GAME_START>(OnNotiGameStart);
        Hear<GS2C_READY_BETTING>(OnNotiBetting);
        Hear<GS2C_BETTING_RESULT>(OnNotiSelectBettingResult);
        Hear<GS2C_NOTI_GAME_END>(OnNotiGameEnd);
        Hear<GS2C_NOTI_BREAK_TIME>(OnNotiBreakTime);
    }

    private void OnEnterGame(GS2C_ENTER_GAME message)
    {
        if (message.GameRoomInfo is not { } room) return;
        Table.game_step = message.GameStep;
        Table.id_boss = message.BossId ?? "";
        var channels = ChannelData.GetInstance();
        var entered = channels.str_channel;
        // A player counts as seated only with a table index of at least 0; otherwise the client
        // watches, and the seats are laid out from table index 0.
        var me = message.PlayerInfos.FirstOrDefault(player => player.PlayerId == Me && player.TableIdx >= 0);
        IsObserver = me == null;
        cardGame.InitSeats(me?.TableIdx ?? 0, channels.IsVS(entered) ? 2 : room.MaxPlayerCnt);
        Table.game_type = room.GameType;
        Table.room_idx = room.RoomIdx;
        channels.SetChannelName(room.ChannelId ?? "");
        if (channels.GetData(entered)?.SB is { Length: > 0 } bets) UIBettingList.SetFilter(bets);
        Seats.UpdatePlayerInfos(message.PlayerInfos, 0);
        // Needs the observer flag, the seats, the game type and the player infos, all of which are
        // set above.
        InitWaitGame(message);
        ShowPot(message.PotMoney);
        ShowRakeBack(message.PlayerInfos);
        UIRoomInfo.Init(message.GameRoomData);
        Uncover();
        var presence = CommunicationServerManager.GetInstance();
        presence.SendUpdateStatus("GR");
        Sounds.StopBGM();
        Sounds.PlaySFXAddressable("BGM_GameIn");
        After(1, () => Greet(PlayerSettingData.GetInstance().voice));
        presence.Connect();
        uiBettingList.AllOffBetting();
    }

    // Lays out the hand that is already being played.
    private void InitWaitGame(GS2C_ENTER_GAME message)
    {
        cardGame.InitHands();
        var hands = message.PlayerInfos.Select(player => (player.PlayerId, player.Cards));
        // Where hidden cards are marked, the own hand is not opened here and isHiddenHand tells
        // the hand so. Backs lose their code in either case.
        var cards = CardsBySeat(hands, (card, mine) => Unknown(OpenMine(card, mine && !MarksHiddenCards)));
        MyHand.isHiddenHand = MarksHiddenCards && !IsObserver;
        cardGame.QuckFunc(cards.ToDictionary(hand => hand.Key, hand => HandData.PositionFilter(hand.Value, Table.game_type)));
        foreach (var player in message.PlayerInfos)
        {
            var seat = Seats.GetIdToIndex(player.PlayerId);
            if (cardGame.GetPlayarea(seat) is not { } area) continue;
            area.InitBettingResult(player.Betting, player.Money, player.BetMoney, player.SideBetting, player.LimitBetting, false);
            if (player.Betting == BettingType.Die) cardGame.Die(seat);
        }
        // How much the player has bet in this round is not known on entering; ShowBet derives it
        // from the next bet.
        cardGame.totalBetMoney = null;
        // The call is what the player lacks to the highest stake, but no more than he has. If the
        // highest is 500, he has put in 200 and holds 250, he lacks 300 and the call is 250. Who
        // does not play gets 0.
        cardGame.UpdateCall(IsPlayGame() && Seats.GetInfo(0) is { } me ? Math.Min(message.PlayerInfos.Max(PutIn) - PutIn(me), me.Money) : 0);
    }

    // While a hand runs, its result so far is what it has cost. Before each round all who can still bet have put in the same.
    private static long PutIn(PlayerInfo player) => -player.ResultMoney;

    private void OnNotiPlayerEnter(GS2C_NOTI_PLAYER_ENTER message)
    {
        queue.Add(() =>
        {
            if (message.PlayerInfo is not { TableIdx: >= 0 } player) return;
            Greet(player.Voice);
            Seats.UpdatePlayerInfo(Table.PlayerInfoToIndex(player), player, 0);
        });
    }

    private IEnumerator<Wait> Deal(GS2C_NOTI_GAME_START message, long time)
    {
        // Cleared for each hand, so the notice about the betting limit can appear once in every
        // hand.
        isLimitBetting = false;
        cardGame.InitHands();
        btn_start.Active = false;
        Table.game_step = message.GameStep;
        Table.game_id = message.GameId ?? "";
        ShowPot(message.PotMoney);
        cardGame.UpdateCall(0);
        cardGame.totalBetMoney = 0;
        Sounds.PlaySFXAddressable("Chip_Throw_1");
        Sounds.PlaySFXAddressable("BGM_Start");
        Sounds.PlayVoiceAddressable(PlayerSettingData.GetInstance().voice, "STARTGAME_01");
        // First who plays, then the cards: they go around the table by the new list.
        Seats.UpdatePlayerInfos(message.PlayerInfos, time);
        var cards = CardsBySeat(message.PlayerInfos.Select(player => (player.PlayerId, player.Cards)), (card, mine) =>
            Unknown(OpenMine(card, mine)));
        // The pot at the deal is split evenly for the picture: 1000 among four seats throws 250
        // each, and a remainder is dropped. Without any seat the loop does not run, so nothing is
        // divided by zero.
        foreach (var seat in cards.Keys) cardGame.GetPlayarea(seat)!.chipThrow.Run(message.PotMoney / cards.Count, false);
        yield return Wait.For(cardGame.StartFunc(cards));
    }

    private void OnNotiBetting(GS2C_READY_BETTING message) => queue.Add(() => ShowQuestion(message));

    private void ShowQuestion(GS2C_READY_BETTING message)
    {
        Table.game_step = message.GameStep;
        Table.bettingRound = (int)message.BettingRound;
        // Another player's turn is shown in any case; the own one only if Ask could offer
        // something.
        if (message.PlayerId != Me || Ask(message)) ShowTurn(message.PlayerId, Until(message.LimitTime));
    }

    /// <summary>Shows whose turn it is and how long it lasts.</summary>
    protected void ShowTurn(string? player, TimeSpan remaining)
    {
        var seat = Seats.GetIdToIndex(player);
        cardGame.SetTurn(seat);
        cardGame.GetPlayarea(seat)?.SetTimelimit(remaining);
    }

    // False when the player has already given up.
    private bool Ask(GS2C_READY_BETTING message)
    {
        if (BeginTurn(message) is not { } turn) return false;
        // Without a call in the offer, the amount shown before stays.
        if (turn.Offer.TryGetValue(BettingType.Call, out var call)) cardGame.UpdateCall(call);
        uiBettingList.SetData(turn.Offer);
        return true;
    }

    private void OnNotiSelectBettingResult(GS2C_BETTING_RESULT message)
    {
        queue.Add(() => ShowBet(message));
        // Queued behind the bet, so bets that arrive together are still seen one by one.
        queue.AddPause(BetPause);
    }

    private void ShowBet(GS2C_BETTING_RESULT message)
    {
        // A refused bet stops here, so no chips, money or totals change. IsRefusal is handed
        // ShowQuestion to put the question with.
        if (IsRefusal(message, ShowQuestion)) return;
        Table.game_step = message.GameStep;
        var index = Seats.GetIdToIndex(message.PlayerId);
        if (cardGame.GetPlayarea(index) is not { } seat) return;
        seat.viewBet.Set(message.Select);
        seat.chipThrow.Run(message.BetMoney);
        ShowPot(message.PotMoney);
        // Only the bet and the money are replaced; ResultMoney stays, and PutIn relies on it
        // below.
        Seats.Change(index, player => player with { Betting = message.Select, Money = message.Money });
        if (message.PlayerId == Me)
        {
            EndTurn(staysIn: message.Select != BettingType.Die);
            // Set before the call is worked out: after the player's own bet the difference below
            // is 0.
            cardGame.totalBetMoney = message.TotalBetMoney;
            if (message.Select == BettingType.Die) cardGame.UpdateCall(0);
            if (message.LimitBetting > 0 && !isLimitBetting)
            {
                isLimitBetting = true;
                PopToast.AddList(LocalizingManager.GetStr("ingame_msg_limit_betting"));
            }
        }
        if (message.Select != BettingType.Die && IsPlayGame())
        {
            // Runs only while the own total is null. The bettor's total before this bet, less all
            // he has put in, gives the common stake before the round as a negative number; adding
            // the own stake leaves the own bets. With a total of 300, a bet of 200 and stakes of
            // 600 and 550, that is 300 - 200 - 600 + 550 = 50, and the call becomes 250.
            cardGame.totalBetMoney ??= message.TotalBetMoney - message.BetMoney - PutIn(Seats.GetInfo(index)!) + PutIn(Seats.GetInfo(0)!);
            cardGame.UpdateCall(message.TotalBetMoney - cardGame.totalBetMoney.Value);
        }
        if (message.GameStep != (int)Poker7GameStep.Result)
        {
            seat.InitBettingResult(message.Select, message.Money, message.BetMoney, message.SideBetting, message.LimitBetting, true);
            seat.ResetPlayareaState();
        }
        if (message.Select == BettingType.Check) Sounds.PlaySFXAddressable("Table_Check");
        // What follows is only for a player who gives up. His bet is shown by then, and his cards
        // and the name of his hand go last.
        if (message.Select != BettingType.Die) return;
        cardGame.Die(index);
        seat.ResetMade();
        if (index == 0)
        {
            btn_move.OnDie();
            viewWebPlayerInfo.AllReset();
        }
        // Comes after the seat is marked as dead, and only in the lounge.
        if (Lounge.ingameLounge) Kicks.KickOutTicketByDie(index);
    }
}

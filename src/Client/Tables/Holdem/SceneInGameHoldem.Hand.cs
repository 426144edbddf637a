/*
 * Plays a hand of Hold'em inside the scene, from the deal to the result and the break. InitEvent
 * ties the messages to handlers, and Queue hands them to the queue, so that a handler's waits hold
 * back the steps behind it. A handler that tests Step stores the message's step first, except
 * OnGameEnd, which needs the old one for a moment. Player data goes into Seats and to the board.
 * isWaitingGameFinish stops the draw and end steps early until OnGameStart clears it.
 */
namespace Client.Tables;

public sealed partial class SceneInGameHoldem
{
    private const double AutoDieDelay = 0.5;

    // Who came in the middle of a result waits for the next hand.
    private bool isWaitingGameFinish;

    protected override void InitEvent()
    {
        base.InitEvent();
        HearSeats();
        Hear<GS2C_NOTI_GAME_START>(message => Queue(message.Time, () => OnGameStart(message)));
        Hear<GS2C_READY_BETTING>(message => Queue(message.Time, () => OnReadyBetting(message)));
        Hear<GS2C_BETTING_RESULT>(message => Queue(message.Time, () => OnBettingResult(message)));
        Hear<GS2C_NOTI_DRAW_CARD>(message => Queue(message.Time, () => OnDrawCard(message)));
        Hear<GS2C_READY_CHOICE_CARDS>(message => Queue(message.Time, () => OnReadyChoice(message)));
        Hear<GS2C_CHOICE_CARDS_RESULT>(message => Queue(message.Time, () => OnChoiceResult(message)));
        Hear<GS2C_NOTI_GAME_END>(message => Queue(0, () => OnGameEnd(message, Table.time_server)));
        Hear<GS2C_NOTI_BREAK_TIME>(message => Queue(message.Time, () => OnBreakTime(message)));
    }

    private static CardType[] Codes(IEnumerable<CardInfo> cards) => [.. cards.Select(card => card.Card == CardType.None ? CardType.Back : card.Card)];

    /// <summary>
    /// The message's time goes into Table.time_server as soon as the message is heard, while the
    /// handler is left to the queue. The other overload does the same for handlers that wait.
    /// </summary>
    private void Queue(long time, Action step)
    {
        Table.time_server = time;
        queue.Play(step);
    }

    private void Queue(long time, Func<IEnumerator<Wait>> step)
    {
        Table.time_server = time;
        queue.Play(step);
    }

    private IEnumerator<Wait> OnGameStart(GS2C_NOTI_GAME_START message)
    {
        Table.game_step = message.GameStep;
        Table.game_id = message.GameId ?? "";
        isWaitingGameFinish = false;
        Lounge.ingameLoungePlaying = !IsObserver;
        btn_start.Active = false;
        ShowAllin(false);
        pocketStar.SetStar(0);
        ClearTable();
        uiBettingList.BettingDieAble();
        // Those waiting for the next hand are left out of the antes and the deal, but the store
        // and the board below still get the whole list.
        var players = message.PlayerInfos.Where(player => !player.State.HasFlag(PlayerState.WaitGame)).ToArray();
        long seed = ChannelData.GetInstance().GetData(ChannelData.GetInstance().str_channel)?.SEED ?? 1;
        Seats.UpdatePlayerInfos(message.PlayerInfos, message.Time);
        board.UpdatePlayerInfos(message.PlayerInfos, message.Time);
        board.viewPot.pot = message.PotMoney;
        foreach (var player in players)
        {
            if (board.GetUIPlayerOrNull(player.PlayerId) is not { } seat) continue;
            seat.InitPlayareaState(PlayareaState.None);
            // The hand's total starts at the ante; OnBettingResult adds each bet. A seed of 50 and
            // a bet of 100 make 150.
            seat.SaveBetMoney = seed;
            seat.chipThrow.Run(seed, false);
        }
        Sounds.StopBGM();
        Sounds.PlayBGMAddressable("HOLDEM_BGM");
        Sounds.PlaySFXAddressable("HOLDEM_THROW_ANTE");
        yield return Wait.Frame;
        Sounds.PlayVoiceAddressable(PlayerSettingData.GetInstance().voice, "STARTGAME_01");
        yield return Wait.Frame;
        // The cards go out in the order of TableIdx. A null id cannot be a key and is filtered
        // out; an id that came twice would throw.
        board.StartCardDealing(players.Where(player => player.PlayerId != null).OrderBy(player => player.TableIdx).ToDictionary(player => player.PlayerId!, player => Codes(player.Cards).ToList()), Me);
        board.SetBlindRule();
        LogManager.GetInstance().LogPlay();
        // Other rules are done here while the cards are still moving. Under rule C the step waits:
        // for five players two CardDealing_NineDelayTime, 15 CardDealing_OneDelayTime and half a
        // second.
        if (Rule != "C") yield break;
        // Everybody must have three cards before anyone throws one away.
        yield return Wait.Seconds(2 * HD_Data.CardDealing_NineDelayTime + 3 * players.Length * HD_Data.CardDealing_OneDelayTime + 0.5);
        foreach (var player in players) board.GetUIPlayerOrNull(player.PlayerId)?.RuleCheck(true);
    }

    // The player has all his cards.
    private void OnDealt()
    {
        var hand = board.Seats[0].hand;
        // Stars need the final two cards. Under rule N these are here after the deal, under rule C
        // they come with OnChoiceResult. If the choice has already begun, the popup opens now with
        // the limit kept in Seats.
        if (Rule == "N") pocketStar.SetStar(PocketGrade.Of(hand.Codes).Stars);
        else if (Rule == "C" && Step == HoldemGameStep.Choice && Seats.GetPlayerInfo(Me) is { } me) pokerSelect.Open(hand.Codes, Until(me.LimitTime));
    }

    private void OnReadyChoice(GS2C_READY_CHOICE_CARDS message)
    {
        Table.game_step = message.GameStep;
        var cards = board.Seats[0].hand.Codes;
        // With fewer than three cards the deal is still going on and nothing opens; OnDealt makes
        // up for it. A popup that is open already is left alone.
        if (message.PlayerId == Me && !IsObserver && cards.Count > 2 && !pokerSelect.Active) pokerSelect.Open(cards, Until(message.LimitTime));
    }

    private void OnChoiceResult(GS2C_CHOICE_CARDS_RESULT message)
    {
        if (board.GetUIPlayerOrNull(message.PlayerId) is not { } seat) return;
        seat.RuleCheck(false);
        // Returns the cards that are kept, and the pocket stars are counted from them.
        var kept = seat.hand.ChoiceCardEffect(message.DropCard);
        if (message.PlayerId != Me) return;
        pokerSelect.Active = false;
        seat.hand.MyCardOpen();
        pocketStar.SetStar(PocketGrade.Of(kept).Stars);
        Sounds.PlaySFXAddressable("INGAME_BIGCARD_SELECT");
    }

    private void OnReadyBetting(GS2C_READY_BETTING message)
    {
        Table.game_step = message.GameStep;
        Table.bettingRound = (int)message.BettingRound;
        var remaining = Until(message.LimitTime);
        if (message.PlayerId == Me)
        {
            Lounge.isCurBettingAction = true;
            // The player has chosen to fold ahead of his turn, so no buttons or slide are shown.
            // AutoDie is queued as a step of its own and plays after this one has set the turn
            // mark.
            if (uiBettingList.CheckDie) queue.Play(AutoDie);
            else
            {
                var offer = message.Bettings.ToDictionary(bet => bet.Betting, bet => bet.BetMoney);
                uiBettingList.SetDataHoldem(offer);
                SetBettingSlide(offer);
                BeginTurn(remaining);
                Sounds.PlaySFXAddressable("HOLDEM_MYTRURN");
            }
        }
        board.SetTurn(message.PlayerId);
        board.GetUIPlayerOrNull(message.PlayerId)?.SetTimelimit(remaining);
        board.SetBlindRule();
    }

    private IEnumerator<Wait> AutoDie()
    {
        yield return Wait.Seconds(AutoDieDelay);
        // Takes the same way as a fold by hand. The result comes back from the server and is
        // booked in OnBettingResult.
        OnBetting(BettingType.Die);
    }

    private void OnBettingResult(GS2C_BETTING_RESULT message)
    {
        Table.game_step = message.GameStep;
        pokerSelect.Active = false;
        int index = Seats.GetIdToIndex(message.PlayerId);
        // For an unknown player the step is stored and the choice popup closed, but no money is
        // booked.
        if (board.GetUIPlayerOrNull(message.PlayerId) is not { } seat) return;
        board.viewPot.pot = message.PotMoney;
        seat.chipThrow.Run(message.BetMoney, false);
        Seats.Change(index, player => player with { Money = message.Money, Betting = message.Select, BetMoney = message.TotalBetMoney });
        // Adds this bet alone, while the stored BetMoney above takes the total from the message.
        seat.SaveBetMoney += message.BetMoney;
        if (message.Select == BettingType.Die)
        {
            if (index == 0) btn_move.OnDie();
            Kicks.KickOutTicketByDie(index);
        }
        if (message.PlayerId == Me)
        {
            EndTurn();
            uiBettingList.AllOffBetting();
            HideSlide();
        }
        // Money 0 without a fold means all in: no bet mark and no sound here, and the own player
        // sees the all-in display instead.
        if (message.Money != 0 || message.Select == BettingType.Die)
        {
            // A fold has a mark of its own.
            if (message.Select == BettingType.Die) seat.viewBet.Close();
            else seat.viewBet.Set(message.Select);
            if (message.Select == BettingType.Die) Sounds.PlaySFXAddressable("HOLDEM_FOLD");
            else if (message.Select == BettingType.Check) Sounds.PlaySFXAddressable("Table_Check");
            else if (message.Select is not (BettingType.None or BettingType.SmallBlind or BettingType.BigBlind)) Sounds.PlaySFXAddressable("HOLDEM_COIN_BETTING");
        }
        else if (message.PlayerId == Me)
        {
            ShowAllin(true);
        }
        board.SetBlindRule();
        // In the result step the seat's betting state is left alone; the money and the blind marks
        // are already up to date.
        if (Step == HoldemGameStep.Result) return;
        seat.SetBettingResult(message.Select, message.Money, message.TotalBetMoney, message.SideBetting, true);
        seat.InitPlayareaState(message.Select == BettingType.Die ? PlayareaState.Holdem_Die : PlayareaState.None);
        if (message.PlayerId == Me && message.Select == BettingType.Die) pocketStar.SetStar(0);
    }

    private IEnumerator<Wait> OnDrawCard(GS2C_NOTI_DRAW_CARD message)
    {
        Table.game_step = message.GameStep;
        pocketStar.SetStar(0);
        // The step is stored and the star taken away even for somebody who waits for the next
        // hand; the cards are not shown to him.
        if (isWaitingGameFinish) yield break;
        var cards = new Dictionary<string, CardType[]>();
        foreach (var hand in message.CardInfos)
        {
            // Cards are kept only for players whose change in Seats succeeded, so PlayerId can be
            // used as a key.
            if (!Seats.Change(Seats.GetIdToIndex(hand.PlayerId), player => player with { Hand = hand.Hand, HandCards = hand.HandCards })) continue;
            cards[hand.PlayerId!] = Codes(hand.Cards);
        }
        // The new list takes the place of the old one. Without cards in the message the board
        // keeps what it has.
        if (message.Community.Length > 0)
        {
            board.communityCards.lstCardType.Clear();
            board.communityCards.lstCardType.AddRange(message.Community);
        }
        board.SetTurn(null);
        // RunOut hides the bets itself after its pause, so they stay in view while the showdown
        // sign is up.
        if (Step == HoldemGameStep.Showdown) yield return Wait.For(RunOut(cards));
        else
        {
            board.AllHideBets();
            yield return Wait.For(Step switch
            {
                HoldemGameStep.River => board.communityCards.StartStep3_River(),
                HoldemGameStep.Turn => board.communityCards.StartStep2_Turn(),
                _ => board.communityCards.StartStep1_Flop(),
            });
            // The names of the hands wait for the board's motion, so that they do not run ahead of
            // the cards.
            board.ShowHandMade();
        }
        if (Step == HoldemGameStep.Flop) OpenBlind(cards);
    }

    // Nobody can bet any more: all hands are turned over, then the board decides.
    private IEnumerator<Wait> RunOut(Dictionary<string, CardType[]> cards)
    {
        showDown.SetVisibleShowDown(true);
        showDown.Darken(true);
        yield return Wait.Seconds(HD_Data.ShowdownTime);
        board.AllHideBets();
        showDown.SetVisibleShowDown(false);
        OpenBlind(cards);
        // The order makes the tension: first the hands, then the rest of the board, and
        // HandCardOpen after that, when the board is complete.
        yield return Wait.For(board.HandCardOpen_Showdown(cards, Me));
        yield return Wait.For(board.communityCards.StartShowDown());
        showDown.Darken(false);
        yield return Wait.For(board.HandCardOpen(cards, Me));
    }

    // By the blind rule the player sees his cards only now.
    private void OpenBlind(Dictionary<string, CardType[]> cards)
    {
        if (Rule != "B") return;
        board.SetBlindRule();
        if (IsObserver || !cards.TryGetValue(Me, out var mine)) return;
        // The codes must be set before the cards are turned, or the hand would open with what it
        // held before.
        board.Seats[0].hand.SetCodes(mine);
        board.Seats[0].hand.MyCardOpen();
    }

    private IEnumerator<Wait> OnGameEnd(GS2C_NOTI_GAME_END message, long time)
    {
        // Must be read before the message's step is stored below. Showdown as the old step means
        // RunOut has opened the hands, and they are not opened a second time.
        bool isRetire = SceneInGameBase.GetIsRetire(message), shown = Step == HoldemGameStep.Showdown;
        Lounge.ingameLoungePlaying = Lounge.isCurBettingAction = false;
        Kicks.EndGameKickOutTicket();
        EndTurn();
        uiBettingList.AllOffBetting();
        HideSlide();
        Table.game_step = message.GameStep;
        // The turn, the buttons and the slide have been ended above for a waiting player too; the
        // result itself is not played for him.
        if (isWaitingGameFinish) yield break;
        board.AllHideBets();
        board.SetTurn(null);
        ShowAllin(false);
        foreach (var seat in board.Seats) seat.GameEnd();
        pocketStar.SetStar(0);
        var players = message.PlayerInfos.Where(player => player.TableIdx >= 0).ToArray();
        Seats.UpdatePlayerInfos(players, time);
        ShowRakeBack(players);
        // Folded and waiting players are left out, and nobody remains if isRetire is set.
        var hands = players.Where(player => player.PlayerId != null && !player.State.HasFlag(PlayerState.WaitGame) && player.Betting != BettingType.Die && !isRetire)
            .ToDictionary(player => player.PlayerId!, player => Codes(player.Cards));
        if (!shown)
        {
            if (!isRetire) yield return Wait.For(board.HandCardOpen(hands, Me));
            yield return Wait.Seconds(HD_Data.winTimeDelay);
        }
        // The board gets the new data only after the cards were opened, though Seats has had it
        // since before.
        board.UpdatePlayerInfos(players, time);
        Sounds.PlaySFXAddressable("HOLDEM_ROUND_END_SFX");
        foreach (var player in players)
        {
            if (player.State == PlayerState.None || player.State.HasFlag(PlayerState.WaitGame) || board.GetUIPlayerOrNull(player.PlayerId) is not { } seat) continue;
            seat.DisplayBettingMoney(0);
            if (message.Winners.Contains(player.PlayerId))
            {
                seat.SetWinners(player.ResultMoney, HD_ResultMade.NameOf(player, isRetire), message.Winners.Length > 1);
                // Winners share the pot evenly: 900 among three pushes 300 to each. There is at
                // least one winner in this branch, so the division cannot be by zero.
                board.PushChips(seat, message.PotMoney / message.Winners.Length);
            }
            else seat.SetLoser(player.ResultMoney, player.Betting == BettingType.Die ? null : HD_ResultMade.NameOf(player, false));
            seat.RuleCheck(false);
        }
        yield return Wait.Seconds(HD_Data.winTimeDelay);
        foreach (string id in message.Winners) board.MadeCard_SelectAndDimmed(id);
        yield return Wait.Seconds(HD_Data.winTimeDelay);
        Sounds.PlaySFXAddressable("HOLDEM_ROUND_END_BGM");
        resultMade.Init(message, isRetire);
        resultMade.Active = true;
        // The pot makes room for the result; ClearTable brings it back at 0.
        board.viewPot.Active = false;
        yield return Wait.Seconds(HD_Data.winTimeDelay);
        if (!IsObserver) PopEmotiBottom.PopOpen();
        yield return Wait.Seconds(HD_Data.winTimeDelay);
    }

    private void OnBreakTime(GS2C_NOTI_BREAK_TIME message)
    {
        Table.game_step = message.GameStep;
        UIRoomInfo.Init(message.GameRoomData);
        PopEmotiBottom.PopClose();
        // Clears the seats while they still belong to the old players; the new list is taken over
        // afterwards.
        ClearTable();
        showDown.Darken(false);
        Seats.UpdatePlayerInfos(message.PlayerInfos, message.Time);
        board.UpdatePlayerInfos(message.PlayerInfos, message.Time);
    }

    // Only the players stay.
    private void ClearTable()
    {
        resultMade.Active = pokerSelect.Active = false;
        board.viewPot.Active = true;
        board.viewPot.pot = 0;
        board.communityCards.lstCardType.Clear();
        board.HideHandCards();
        board.AllHideBets();
        foreach (var seat in board.Seats)
        {
            // Empty seats have nothing to clear. For the others the name of the hand and the fold
            // state go, and the player stays.
            if (!seat.IsEnable) continue;
            seat.BreakTime();
            seat.DisplayMade(0, []);
            seat.InitPlayareaState(PlayareaState.None);
        }
    }
}

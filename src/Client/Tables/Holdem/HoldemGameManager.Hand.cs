/*
 * Plays one hand of Hold'em: the deal, the choice of a card under rule C, the bets, the board
 * cards and the result with the pause after it. The handlers run as steps of the queue that the
 * constructor feeds; those returning an enumerator hold their step open with waits, the others
 * finish in one go. Where a handler tests Step, it has first stored the message's step in
 * Table.game_step. New player data goes into Seats, and the views are brought up to date beside
 * it. isWaitingGameFinish, cleared by the next start, cuts the draw and end steps short.
 */
using Client.Tables.Classic;
using static Client.Tables.Holdem.HD_DataScriptable;

namespace Client.Tables.Holdem;

public sealed partial class HoldemGameManager
{
    // The time to choose begins when the cards lie there.
    private const long DealingTime = 2300;

    /// <summary>
    /// Starts the deal without waiting for its end, except under rule C. Offer therefore waits for
    /// the cards by itself, and OnDealt does what needs the full hand.
    /// </summary>
    private IEnumerator<Wait> OnNotiGameStart(GS2C_NOTI_GAME_START message)
    {
        isWaitingGameFinish = false;
        Lounge.ingameLoungePlaying = !scene.IsObserver;
        scene.btn_start.Active = false;
        scene.BreakTime();
        // Sorted by TableIdx, so the deal does not depend on the order in the message. IsDealt has
        // ruled out null ids, which PlayerId! below relies on; an id that came twice would make
        // ToDictionary throw.
        var dealt = message.PlayerInfos.Where(IsDealt).OrderBy(player => player.TableIdx).ToArray();
        Seats.UpdatePlayerInfos(dealt, message.Time);
        scene.uiBettingList.BettingDieAble();
        players.InitPlayersInfo();
        Table.game_step = message.GameStep;
        Table.game_id = message.GameId ?? "";
        scene.viewPot.SetPotMoney(message.PotMoney);
        var seats = dealt.Select(player => players.GetUIPlayerOrNull(player.PlayerId)).OfType<HD_Playarea>().ToArray();
        // The assignment inside the call starts the hand's total at the ante, or at 1 if no
        // channel is known, and throws the same amount. OnNotiSelectBettingResult adds to it: a
        // seed of 100 and bets of 200 and 300 make 600.
        foreach (var seat in seats) seat.chipThrow.Run(seat.SaveBetMoney = Channel?.SEED ?? 1);
        Sounds.StopBGM();
        Sounds.PlayBGMAddressable("HOLDEM_BGM");
        Sounds.PlaySFXAddressable("HOLDEM_THROW_ANTE");
        yield return Wait.Frame;
        Sounds.PlayVoiceAddressable(PlayerSettingData.GetInstance().voice, "STARTGAME_01");
        yield return Wait.Frame;
        cards.StartCardDealing(dealt.ToDictionary(player => player.PlayerId!, player => Codes(player.Cards)));
        SetBlindRule();
        LogManager.GetInstance().LogPlay();
        // Under rule C the step stays open for the deal: with six players that is two
        // CardDealing_NineDelayTime, 18 CardDealing_OneDelayTime and half a second.
        if (Rule != "C") yield break;
        // Everybody must have three cards before anyone throws one away.
        yield return Wait.Seconds(2 * CardDealing_NineDelayTime + 3 * dealt.Length * CardDealing_OneDelayTime + 0.5);
        foreach (var seat in seats) seat.RuleCheck(true);
    }

    private static bool IsDealt(PlayerInfo player) =>
        player is { PlayerId: not null, TableIdx: >= 0 } && !player.State.HasFlag(PlayerState.WaitGame);

    /// <summary>
    /// Set as cards.OnDealt in the constructor. A choice message played while fewer than three
    /// cards lie in the hand opens no popup, so under rule C that is made up for here from the
    /// stored limit, moved on by DealingTime: 10000 becomes 12300.
    /// </summary>
    private void OnDealt()
    {
        if (Rule == "N") SetPocketStar(cards.arrHand[0].Codes);
        else if (Rule == "C" && Step == HoldemGameStep.Choice && Seats.GetPlayerInfo(Me) is { } me)
            OpenChoicePop(me.LimitTime + DealingTime);
    }

    private void SetPocketStar(List<CardType> own) => scene.pocketStar.SetStar(HD_PocketGrade.GetPocketKeyAndStar(own).Stars);

    /// <summary>
    /// Reached from the choice message and from the end of the deal. The first call that finds
    /// three cards opens the popup; while it is open, another call stops at the Active test and
    /// does not open it anew.
    /// </summary>
    private void OpenChoicePop(long limitTime)
    {
        if (scene.IsObserver || scene.pokerSelect.Active || cards.arrHand[0].Codes is not { Count: > 2 } own) return;
        scene.pokerSelect.Open(own, TableScene.Until(limitTime));
        players.Seats[0].RuleCheck(true);
    }

    private void OnNotiSelectCard(GS2C_READY_CHOICE_CARDS message)
    {
        Table.game_step = message.GameStep;
        if (message.PlayerId == Me) OpenChoicePop(message.LimitTime);
    }

    /// <summary>
    /// Takes away the mark that RuleCheck(true) has set. ChoiceCardEffect returns the cards that
    /// are kept, and from these the own seat gets its hand name and pocket stars.
    /// </summary>
    private void OnNotiSelectCardResult(GS2C_CHOICE_CARDS_RESULT message)
    {
        if (players.GetUIPlayerOrNull(message.PlayerId) is not { } seat) return;
        seat.RuleCheck(false);
        var kept = seat.hand.ChoiceCardEffect(message.DropCard);
        if (message.PlayerId != Me) return;
        scene.pokerSelect.Active = false;
        seat.hand.MyCardOpen();
        seat.DisplayMade(message.Hand, kept);
        SetPocketStar(kept);
        Sounds.PlaySFXAddressable("INGAME_BIGCARD_SELECT");
    }

    /// <summary>
    /// Offer is started beside this method and not waited for, so the turn mark and the time limit
    /// are set even while cards are still being dealt. If BeginTurn gives null, nothing is offered.
    /// </summary>
    private void OnNotiBetting(GS2C_READY_BETTING message)
    {
        Table.game_step = message.GameStep;
        Table.bettingRound = (int)message.BettingRound;
        if (message.PlayerId == Me && scene.BeginTurn(message) is { } turn) Run(Offer(turn));
        players.SetTurn(message.PlayerId);
        players.GetUIPlayerOrNull(message.PlayerId)?.SetTimelimit(TableScene.Until(message.LimitTime));
        SetBlindRule();
    }

    // Who is first to bet is asked when he has his cards.
    private IEnumerator<Wait> Offer(Turn turn)
    {
        while (cards.IsDealing) yield return Wait.Frame;
        // The turn can end during the wait for the cards, and its buttons must not come up
        // afterwards.
        if (!turn.isCurBettingAction) yield break;
        scene.uiBettingList.SetDataHoldem(turn.Offer);
        scene.SetBettingSlide(turn.Offer);
        Sounds.PlaySFXAddressable("HOLDEM_MYTRURN");
    }

    /// <summary>
    /// Books one bet. BetMoney is what this bet adds and goes to the chips and SaveBetMoney;
    /// TotalBetMoney is the new total and goes to the bet display and the stored player.
    /// </summary>
    private void OnNotiSelectBettingResult(GS2C_BETTING_RESULT message)
    {
        if (scene.IsRefusal(message, OnNotiBetting)) return;
        Table.game_step = message.GameStep;
        scene.pokerSelect.Active = false;
        if (players.GetUIPlayerOrNull(message.PlayerId) is not { } seat) return;
        bool mine = message.PlayerId == Me, folds = message.Select == BettingType.Die;
        scene.betMoney.SetBetMoney(seat.Index, message.TotalBetMoney);
        scene.viewPot.SetPotMoney(message.PotMoney);
        seat.chipThrow.Run(message.BetMoney);
        Seats.Change(seat.Index, player => player with
        {
            Money = message.Money,
            Betting = message.Select,
            BetMoney = message.TotalBetMoney,
        });
        seat.SaveBetMoney += message.BetMoney;
        if (mine) scene.EndTurn(staysIn: !folds);
        // No money left without a fold means all in: the seat gets no bet mark, and the own player
        // gets the auto call panel. A fold is shown even when Money is 0.
        if (message.Money != 0 || folds) ShowBet(seat, message.Select);
        else if (mine) scene.SetVisibleAutoCallPanel(true);
        SetBlindRule();
        if (Step == HoldemGameStep.Result) return;
        seat.SetBettingResult(message.Select, message.Money, message.SideBetting, true);
        seat.InitPlayareaState(folds ? PlayareaState.Holdem_Die : PlayareaState.None);
        if (!folds) return;
        KickManager.GetInstance().KickOutTicketByDie(seat.Index);
        if (!mine) return;
        scene.btn_move.OnDie();
        scene.pocketStar.SetStar(0);
    }

    private static void ShowBet(HD_Playarea seat, BettingType bet)
    {
        // A fold has a mark of its own.
        if (bet == BettingType.Die) seat.viewBet.Reset();
        else seat.viewBet.Set(bet);
        if (bet is BettingType.None or BettingType.SmallBlind or BettingType.BigBlind) return;
        Sounds.PlaySFXAddressable(bet == BettingType.Die ? "HOLDEM_FOLD" : "HOLDEM_COIN_BETTING");
    }

    private void CloseBets()
    {
        players.SetTurn(null);
        foreach (var seat in players.Seats) seat.viewBet.Close();
    }

    private IEnumerator<Wait> OnNotiDrawCard(GS2C_NOTI_DRAW_CARD message)
    {
        Table.game_step = message.GameStep;
        scene.pocketStar.SetStar(0);
        // The step is stored before this exit, so Step stays right for a player who waits for the
        // next hand.
        if (isWaitingGameFinish) yield break;
        var hands = new Dictionary<string, CardType[]>();
        foreach (var hand in message.CardInfos)
        {
            // A player gets into hands only if Seats.Change reports success, so the cards of
            // somebody without a seat are not passed on to be opened.
            var seat = Seats.GetIdToIndex(hand.PlayerId);
            if (Seats.Change(seat, player => player with { Hand = hand.Hand, HandCards = hand.HandCards }))
                hands[hand.PlayerId!] = Codes(hand.Cards);
        }
        var board = cards.communityCards;
        // An empty Community leaves the board as it is. Otherwise the list is replaced, not added
        // to, and holds just the message's cards afterwards.
        if (message.Community.Length > 0)
        {
            board.lstCardType.Clear();
            board.lstCardType.AddRange(message.Community);
        }
        CloseBets();
        if (Step == HoldemGameStep.Showdown)
        {
            yield return Wait.For(RunOut(hands));
            yield break;
        }
        if (Step == HoldemGameStep.Flop) yield return Wait.For(board.StartStep1_Flop());
        else if (Step == HoldemGameStep.Turn) yield return Wait.For(board.StartStep2_Turn());
        else if (Step == HoldemGameStep.River) yield return Wait.For(board.StartStep3_River());
        // Comes after the board's motion, so that a hand's name does not give away a card before
        // it is turned.
        players.ShowHandMade();
        scene.betMoney.AllHide();
        if (Step == HoldemGameStep.Flop) OpenBlind(hands);
    }

    // Nobody can bet any more: all hands are turned over, then the board decides.
    private IEnumerator<Wait> RunOut(Dictionary<string, CardType[]> hands)
    {
        scene.showDown.SetVisibleShowDown(true);
        scene.showDown.Darken(true);
        scene.HideBreakthrough();
        yield return Wait.Seconds(ShowdownTime);
        scene.betMoney.AllHide();
        players.GameEnd();
        scene.showDown.SetVisibleShowDown(false);
        OpenBlind(hands);
        yield return Wait.For(cards.HandCardOpen_Showdown(hands));
        // The name of the own hand would be wrong with the next card.
        players.Seats[0].DisplayMade(HandNames.None, []);
        yield return Wait.For(cards.communityCards.StartShowDown());
        scene.showDown.Darken(false);
        queue.Progress();
        yield return Wait.For(cards.HandCardOpen(hands, scene.finishMade));
    }

    // By the blind rule the player sees his cards only now.
    private void OpenBlind(Dictionary<string, CardType[]> hands)
    {
        SetBlindRule();
        if (Rule != "B" || scene.IsObserver || !hands.TryGetValue(Me, out var mine)) return;
        cards.arrHand[0].SetCodes(mine);
        cards.arrHand[0].MyCardOpen();
    }

    /// <summary>
    /// The pauses add up to five times winTimeDelay, or four when the hands are already open, as
    /// after RunOut. The time was read when the message came in, not when this step plays.
    /// </summary>
    private IEnumerator<Wait> OnNotiGameEnd(GS2C_NOTI_GAME_END message, long time)
    {
        // Both are read first, before the clearing calls below can change the hands.
        bool isRetire = SceneInGameBase.GetIsRetire(message), shown = cards.arrHand.Any(hand => hand.IsOpen);
        scene.EndTurn(staysIn: false);
        scene.observe.GameEnd();
        Table.game_step = message.GameStep;
        if (isWaitingGameFinish) yield break;
        scene.betMoney.AllHide();
        CloseBets();
        scene.SetVisibleAutoCallPanel(false);
        players.GameEnd();
        scene.pocketStar.SetStar(0);
        scene.viewPot.SetPotMoney(message.PotMoney);
        scene.HideBreakthrough();
        scene.ShowRakeBack(message.PlayerInfos);
        Seats.UpdatePlayerInfos(message.PlayerInfos, time);
        var dealt = message.PlayerInfos.Where(player => IsDealt(player) && player.State != PlayerState.None).ToArray();
        if (!shown)
        {
            var hands = dealt.ToDictionary(player => player.PlayerId!, player => Codes(player.Cards));
            if (!isRetire) yield return Wait.For(cards.HandCardOpen(hands, scene.finishMade));
            yield return Wait.Seconds(winTimeDelay);
        }
        // Seats has held the new data since before the cards were opened; the views are set up
        // from it only now, after the hands have been seen.
        players.InitPlayersInfo();
        Sounds.PlaySFXAddressable("HOLDEM_ROUND_END_SFX");
        foreach (var player in dealt) ShowResult(player, message.Winners, isRetire);
        foreach (var notice in message.Messages) TableNotices.MessageFunc(notice);
        yield return Wait.Seconds(winTimeDelay);
        foreach (var id in isRetire ? [] : message.Winners) cards.MadeCard_SelectAndDimmed(id);
        yield return Wait.Seconds(winTimeDelay);
        scene.ShowResultMade(message, isRetire);
        scene.btn_move.SetNotiGameEnd();
        yield return Wait.Seconds(winTimeDelay);
        if (!scene.IsObserver) PopEmotiBottom.PopOpen();
        yield return Wait.Seconds(winTimeDelay);
        KickManager.GetInstance().EndGameKickOutTicket();
    }

    /// <summary>
    /// More than one winner is passed on as a shared win. A player who folded gets his money shown
    /// but no hand name.
    /// </summary>
    private void ShowResult(PlayerInfo player, string[] winners, bool isRetire)
    {
        if (players.GetUIPlayerOrNull(player.PlayerId) is not { } seat) return;
        var won = winners.Contains(player.PlayerId);
        if (won) seat.SetWinners(player.ResultMoney, winners.Length > 1);
        else seat.SetLoser(player.ResultMoney);
        if (player.Betting != BettingType.Die) scene.finishMade.SetMade(won, seat.Index, HD_ResultMade.NameOf(player, isRetire));
        seat.RuleCheck(false);
    }

    private void OnNotiBreakTime(GS2C_NOTI_BREAK_TIME message)
    {
        Table.game_step = message.GameStep;
        UIRoomInfo.Init(message.GameRoomData);
        scene.BreakTime();
        scene.btn_move.SetNotiGameEnd();
        // Who has to wait longer is not seen until he is dealt in.
        Seats.UpdatePlayerInfos(message.PlayerInfos.Where(IsDealt), message.Time);
        players.InitPlayersInfo();
    }
}

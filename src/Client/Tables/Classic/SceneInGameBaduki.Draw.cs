/*
 * Runs the card exchange of a Baduki hand, from the choice to the drawn cards. The first ready
 * message of a round opens the choice, and the player's own ready message allows sending; Choose
 * and OnNotiCutting both call CheckSendCutting, so the cards go out as soon as choice and turn are
 * both there, in either order. The result then plays the exchange and closes the state, until
 * ForgetExchange sets it back for the next round. After the last exchange the result may wait in
 * resp_hidden until the cover is opened or the hand ends.
 */
namespace Client.Tables.Classic;

public sealed partial class SceneInGameBaduki
{
    /// <summary>
    /// Null means that nothing is chosen yet; an empty list is a choice too, that of standing pat.
    /// </summary>
    private List<CardType>? list_submit;
    private CuttingState state_cutting;
    /// <summary>
    /// Set only while the drawn cards lie under the cover, and cleared by whoever shows them or
    /// when the hand is given up.
    /// </summary>
    private GS2C_EXCHANGE_CARDS_RESULT? resp_hidden;

    /// <summary>How far the player's exchange is: he may choose, his choice may go out, it is done.</summary>
    private enum CuttingState { NONE, START, SEND, WAIT }

    /// <summary>The voice's word for an exchange.</summary>
    public static string GetCutSound(int count_cut) => count_cut switch { 0 => "PASS", >= 1 and <= 4 => $"{count_cut}CARD", _ => "" };

    private void OnNotiCutting(GS2C_READY_EXCHANGE_CARDS message)
    {
        queue.Add(() =>
        {
            // After an all-in no bets lie between two exchanges.
            if (Table.game_step != message.GameStep) ForgetExchange();
            // Written after the comparison above, which needs the step of the message before.
            Table.game_step = message.GameStep;
            cardGame.totalBetMoney = 0;
            cardGame.AllCloseViewBet();
            ShowTurn(message.PlayerId, Until(message.LimitTime));
            UpdateBadukiStep(message.GameStep);
            if (IsObserver || CardGame.IsWait(0) || cardGame.IsDie(0)) return;
            // The first ready message opens the choice, whoever's turn it is. If an opponent is
            // first, the state goes to START, and a choice made now is only kept; the player's own
            // message then moves it to SEND and the choice goes out at once.
            if (state_cutting == CuttingState.NONE)
            {
                LobaSelectOn();
                state_cutting = CuttingState.START;
            }
            // Once the state is SEND or WAIT, another message for the same exchange does not ask
            // again.
            if (state_cutting != CuttingState.START || message.PlayerId != Me) return;
            state_cutting = CuttingState.SEND;
            CheckSendCutting();
        });
    }

    private void OnSubmit() => Choose(MyHand.data.GetSelect());

    private void OnPass() => Choose([]);

    // Who chooses before his turn is heard when it comes.
    private void Choose(List<CardType> cards)
    {
        list_submit = cards;
        MyHand.data.isSelectable = false;
        CheckSendCutting();
    }

    private void CheckSendCutting()
    {
        if (state_cutting != CuttingState.SEND || list_submit == null) return;
        Session.SendCutting(list_submit);
        // This also empties list_submit, so another call finds nothing to send although the state
        // is still SEND.
        LobaSelectOff();
    }

    private void LobaSelectOn()
    {
        lowbaSelect.Active = true;
        lowbaSelect.IsEnable = true;
    }

    private void ForgetExchange()
    {
        LobaSelectOff();
        state_cutting = CuttingState.NONE;
    }

    /// <summary>
    /// Leaves state_cutting alone, unlike ForgetExchange: the round is not open again just because
    /// the buttons are gone.
    /// </summary>
    private void LobaSelectOff()
    {
        lowbaSelect.Active = false;
        list_submit = null;
    }

    private void UpdateBadukiStep(int game_step)
    {
        var lamp = (BadukiGameStep)game_step switch
        {
            BadukiGameStep.Start or BadukiGameStep.Betting1 => 0,
            BadukiGameStep.Exchange1 or BadukiGameStep.Betting2 => 1,
            BadukiGameStep.Exchange2 or BadukiGameStep.Betting3 => 2,
            BadukiGameStep.Exchange3 or BadukiGameStep.Betting4 => 3,
            _ => -1,
        };
        if (lamp >= 0) viewBadukiStep.SetRound(lamp);
    }

    /// <summary>
    /// False means that the selection was left untouched. When entering a running game the limit is
    /// one step later, so Exchange3 itself still counts as open, while during normal play it is
    /// already closed.
    /// </summary>
    private bool SetSelectable(bool isEnterGameException)
    {
        // After the last exchange nothing is chosen any more, and in a blind room nothing before the cards are seen.
        var last = (int)BadukiGameStep.Exchange3 + (isEnterGameException ? 1 : 0);
        if (Table.game_step >= last || Table.blindBet && Table.game_step < (int)BadukiGameStep.Betting1) return false;
        MyHand.data.isSelectable = !IsObserver && !cardGame.IsDie(0);
        return true;
    }

    private void HandAutoSelectServer(CardType[] list_hand, bool isEnterGameException)
    {
        if (!SetSelectable(isEnterGameException) || list_hand.Length == 0 || App.Prefs.GetInt("C_CUT", 1) == 0) return;
        var data = MyHand.data;
        data.UnselectAll();
        // Ticks what the named hand does not use: if the server names three of the four cards, the
        // fourth is selected for exchange.
        for (var i = 0; i < data.list.Count; i++) data.Select(i, !list_hand.Contains(data.list[i]));
    }

    private void OnNotiSelectCutResult(GS2C_EXCHANGE_CARDS_RESULT message) => queue.Add(() => ShowExchange(message));

    private IEnumerator<Wait> ShowExchange(GS2C_EXCHANGE_CARDS_RESULT message)
    {
        if (cardGame.GetPlayarea(Seats.GetIdToIndex(message.PlayerId)) is not { } seat) yield break;
        var mine = message.PlayerId == Me;
        if (mine)
        {
            LobaSelectOff();
            state_cutting = CuttingState.WAIT;
            MyHand.data.isSelectable = false;
        }
        var num = message.ExchangeCardCount;
        seat.ResetPlayareaState();
        seat.nums.AddNum(num, false);
        if (Seats.GetInfo(seat.Index) is { } player) Sounds.PlayVoiceAddressable(player.Voice, GetCutSound(num));
        // Has to be set before ExchangeMine starts, because CheckHiddenCard reads it to recognise
        // the last exchange.
        Table.game_step = message.GameStep;
        if (num > 0) yield return Wait.For(mine ? ExchangeMine(message) : ExchangeOthers(seat.hand, num));
        // Who has chosen before his turn keeps to it while the others stand pat.
        else if (mine) SetSelectable(false);
    }

    /// <summary>
    /// The cards are unknown, so only their number matters: as many are pushed back as were popped.
    /// For two cards this takes four spread delays and the closing TW_SPEED.
    /// </summary>
    private static IEnumerator<Wait> ExchangeOthers(HandObject hand, int num)
    {
        for (var i = 0; i < num; i++)
        {
            hand.data.Pop();
            yield return Wait.RealSeconds(HandObject.SPREAD_DELAY);
        }
        for (var i = 0; i < num; i++)
        {
            hand.PushBackCard();
            yield return Wait.RealSeconds(HandObject.SPREAD_DELAY);
        }
        yield return Wait.RealSeconds(HandObject.TW_SPEED);
    }

    private IEnumerator<Wait> ExchangeMine(GS2C_EXCHANGE_CARDS_RESULT message)
    {
        var data = MyHand.data;
        // Both differences are fixed with ToList before the hand changes. With A B C D in the hand
        // and A B E F in the message, C and D are discarded, then E and F are added.
        var add = message.Cards.Except(data.list).ToList();
        foreach (var card in data.list.Except(message.Cards).ToList())
        {
            data.Discard(card);
            yield return Wait.RealSeconds(HandObject.SPREAD_DELAY);
        }
        data.AlignLow();
        // Decided once for all drawn cards, so they come either all face up or all face down.
        var covered = CheckHiddenCard();
        foreach (var card in add)
        {
            data.list.Add(card);
            MyHand.AddCard(card, !covered);
            yield return Wait.RealSeconds(HandObject.SPREAD_DELAY);
        }
        yield return Wait.Seconds(HandObject.TW_SPEED + 0.1);
        if (covered)
        {
            // The old name is no longer true, and the new one is not known yet.
            MySeat.ResetMade();
            viewWebPlayerInfo.AllReset();
            hidden_card.Init(add.Count);
            hidden_card.Active = true;
            resp_hidden = message;
        }
        else
        {
            // Not waited for here; this routine goes on to its own closing wait while the hand is
            // turned and named.
            Run(DrawCardDisplayMade(message));
        }
        yield return Wait.RealSeconds(HandObject.TW_SPEED);
    }

    private bool CheckHiddenCard() =>
        App.Prefs.GetInt("HIDDEN", 1) != 0 && IsPlayGame() && Table.game_step == (int)BadukiGameStep.Exchange3;

    private void OnClickHiddenCard()
    {
        // Does nothing without a kept result. Taking it out before it is shown lets a second
        // click, or the call at the end of the game, pass without effect.
        if (resp_hidden is not { } result) return;
        resp_hidden = null;
        Run(DrawCardDisplayMade(result));
    }

    // Turns the hand up, puts it in order and names it.
    private IEnumerator<Wait> DrawCardDisplayMade(GS2C_EXCHANGE_CARDS_RESULT result)
    {
        foreach (var card in MyHand.data.list) MyHand.GetCard(card)?.Turn(true);
        MyHand.data.AlignLow();
        yield return Wait.Seconds(HandObject.TW_SPEED_ALIGN);
        // The result names the hands that are shown by itself.
        if (Table.game_step < (int)BadukiGameStep.Result) ShowMade(result.Hand, result.HandCards, false);
    }

    // After a blind betting the player sees his cards, and then what they make.
    private IEnumerator<Wait> DrawCardDisplayMade2(GS2C_CHECK_PLAYER_CARDS message)
    {
        var cards = message.Cards.Select(card => new CardInfo { Card = card, Open = true });
        // SetCardDataList returns the time to wait, so the name does not appear before the cards.
        yield return Wait.Seconds(MyHand.SetCardDataList(HandData.PositionFilter(cards, GameType.Baduki)));
        ShowMade(message.Hand, message.HandCards, false);
    }
}

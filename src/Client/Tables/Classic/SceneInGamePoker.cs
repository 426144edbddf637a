/*
 * Runs the seven-card poker table on top of the common one, mostly by adding steps to the shared
 * queue. At the start the player picks two cards, which are sent as soon as both are chosen, and
 * the server's answer then changes the hands on the table. Each later draw is dealt in a step, and
 * its message is kept until the card has landed, or until the player has uncovered the last one;
 * only then is the hand named. Folding drops a draw that waits to be uncovered, while the end of
 * the hand names it at once.
 */
namespace Client.Tables.Classic;

/// <summary>
/// The table of seven-card poker: the player throws one card away and shows
/// one, the others come round by round, and the last one he uncovers himself.
/// </summary>
[Scene(Consts.SCENE_INGAME_POKER)]
public sealed class SceneInGamePoker : SceneInGameBase
{
    /// <summary>
    /// Counted from 0, so 6 is the seventh card.
    /// </summary>
    private const int LastCard = 6;
    private const double DealLimit = 0.5;

    private readonly UIPokerSelectBigCard pokerSelect;
    private readonly HiddenCard hidden_card;
    /// <summary>
    /// A draw passes through these two: resp_takeCard holds it until a card lands, resp_hidden
    /// until the last card is uncovered. Both are emptied when used, so one draw names the hand
    /// once.
    /// </summary>
    private GS2C_NOTI_DRAW_CARD? resp_takeCard, resp_hidden;

    public SceneInGamePoker()
        : base(GameType.Poker7, (7, 330))
    {
        pokerSelect = Add(new UIPokerSelectBigCard(MyHand.data) { Y = 84, Order = 60 });
        // Lies on the place of the seventh card, six widths along, and one order above it.
        hidden_card = MyHand.Add(new HiddenCard(new(MyHand.DIV_X * LastCard, 0)) { Order = LastCard + 1, OnOpen = OnClickHiddenCard });
        Listen(MyHand.OnTakeCard, OnTakeCard);
        // Without this, a card uncovered after folding would still name the hand.
        Listen(MyHand.data.OnDie, () =>
        {
            hidden_card.Active = false;
            resp_hidden = null;
        });
    }

    protected override string SceneName => Consts.SCENE_INGAME_POKER;

    protected override bool MarksHiddenCards => Table.game_step >= (int)Poker7GameStep.Choice;

    protected override void InitEvent()
    {
        base.InitEvent();
        Hear<GS2C_ENTER_GAME>(message => queue.Add(() => NameReturnedHand(message)));
        Hear<GS2C_NOTI_DRAW_CARD>(OnNotiDrawCard);
        Hear<GS2C_CHOICE_CARDS_RESULT>(OnNotiSelectCardResult);
        Hear<GS2C_READY_CHOICE_CARDS>(OnNotiSelectCard);
    }

    protected override void OnFrame()
    {
        var data = MyHand.data;
        // Checked each frame while the choice is open; fewer than two selected cards send nothing.
        if (!pokerSelect.Active || data.Selected.Count < 2) return;
        Session.SendCard(data.Selected[0], data.Selected[1]);
        // Must follow the sending, since it empties the selection just read. It also closes the
        // choice, so the next frame does not send again.
        PokerSelectOff();
        MyHand.isHiddenHand = true;
    }

    protected override void OnNotiGameStart(GS2C_NOTI_GAME_START message)
    {
        // Added before the base steps, so the new hand is not dealt under the hidden state of the
        // last one.
        queue.Add(() => MyHand.isHiddenHand = false);
        base.OnNotiGameStart(message);
        queue.Add(() =>
        {
            foreach (var player in message.PlayerInfos.Where(player => player.State.HasFlag(PlayerState.Play)))
            {
                // The others are only marked as choosing; the choice itself opens for the player,
                // and not for an observer.
                if (player.PlayerId != Me) cardGame.GetPlayarea(Seats.GetIdToIndex(player.PlayerId))?.Selecting(true);
                else if (!IsObserver) PokerSelectOn(Until(player.LimitTime));
            }
        });
    }

    protected override void OnNotiGameEnd(GS2C_NOTI_GAME_END message)
    {
        // Queued ahead of the base steps, so a last card still covered is named before the hands
        // are shown. With nothing pending the call does nothing.
        queue.Add(() =>
        {
            hidden_card.Active = false;
            OnClickHiddenCard();
            PokerSelectOff();
        });
        base.OnNotiGameEnd(message);
    }

    // Who comes back into a hand finds it as he left it.
    private void NameReturnedHand(GS2C_ENTER_GAME message)
    {
        var me = message.PlayerInfos.FirstOrDefault(player => player.PlayerId == Me);
        // Nothing is named for a player who is absent, has folded or has no hand cards, nor before
        // the Choice step.
        if (me is not { HandCards.Length: > 0, Betting: not BettingType.Die } || message.GameStep < (int)Poker7GameStep.Choice) return;
        MySeat.DisplayMade(GameType.Poker7, me.Hand, me.HandCards);
        viewWebPlayerInfo.SelectMade(me.Hand);
    }

    private void PokerSelectOn(TimeSpan remaining)
    {
        // The time is set even when the choice is already open, so a second request only renews
        // the limit.
        pokerSelect.SetTimelimit(remaining);
        if (pokerSelect.Active) return;
        MyHand.data.isSelectable = true;
        pokerSelect.Active = true;
    }

    private void PokerSelectOff()
    {
        // Several paths end the choice, and the player may have closed it already by choosing;
        // then the selection is left alone.
        if (!pokerSelect.Active) return;
        pokerSelect.Active = MyHand.data.isSelectable = false;
        MyHand.data.UnselectAll();
    }

    private void OnNotiSelectCard(GS2C_READY_CHOICE_CARDS message)
    {
        Table.game_step = message.GameStep;
        if (message.PlayerId == Me) queue.Add(() => PokerSelectOn(Until(message.LimitTime)));
    }

    private void OnNotiSelectCardResult(GS2C_CHOICE_CARDS_RESULT message)
    {
        queue.Add(() =>
        {
            // Several who chose at the same moment stand in one message.
            foreach (var id in (message.PlayerId ?? "").Split(',')) ShowChoice(Seats.GetIdToIndex(id), message);
        });
        // Gives the cards time to move before the next step.
        queue.AddPause(HandObject.TW_SPEED);
    }

    private void ShowChoice(int index, GS2C_CHOICE_CARDS_RESULT message)
    {
        if (cardGame.GetPlayarea(index) is not { } seat) return;
        seat.Selecting(false);
        // For other seats, and for an observer, an unknown card is taken away; the real thrown and
        // opened cards are used only in the player's own hand.
        if (seat != MySeat || IsObserver)
        {
            seat.hand.data.Discard(CardType.Unknown4);
            return;
        }
        seat.hand.data.Discard(message.DropCard);
        seat.hand.data.SetOpenCard(message.OpenCard);
        seat.hand.data.Align();
        PokerSelectOff();
        seat.hand.isHiddenHand = true;
    }

    private void OnNotiDrawCard(GS2C_NOTI_DRAW_CARD message) => queue.Add(() => Draw(message));

    private IEnumerator<Wait> Draw(GS2C_NOTI_DRAW_CARD message)
    {
        Table.game_step = message.GameStep;
        // Not when the message comes: the bet that ended the round may still wait before it.
        cardGame.totalBetMoney = 0;
        cardGame.AllCloseViewBet();
        PokerSelectOff();
        var mine = message.CardInfos.Any(hand => hand.PlayerId == Me);
        MyHand.isHiddenHand = mine;
        if (message.GameStep == (int)Poker7GameStep.Choice)
        {
            // What everybody kept is seen first; then the next card comes.
            foreach (var seat in cardGame.Seats) seat.Selecting(false);
            // Two passes: with four cards in a hand, the first three are set for all seats
            // together, and after half a second the full list is dealt.
            cardGame.DrawSametimeFunc(Cards(message, 3));
            Sounds.PlaySFXAddressable("Card_Spread_Short_2");
            yield return Wait.Seconds(DealLimit);
        }
        // Set only after the first pass, so a card landing there cannot use up the draw. A folded
        // player's hand gets no name.
        if (mine && !cardGame.IsDie(0)) resp_takeCard = message;
        yield return Wait.For(cardGame.DrawFunc(Cards(message, int.MaxValue)));
    }

    /// <summary>
    /// Groups the cards by seat index, at most the given number from each hand; int.MaxValue takes
    /// them all.
    /// </summary>
    private static Dictionary<int, List<CardInfo>> Cards(GS2C_NOTI_DRAW_CARD message, int most) =>
        CardsBySeat(message.CardInfos.Select(hand => (hand.PlayerId, hand.Cards.Take(most).ToArray())), (card, _) => Unknown(card))
            .ToDictionary(hand => hand.Key, hand => HandData.PositionFilter(hand.Value, GameType.Poker7));

    // The hand gets its name when the card lies there, and after the last card when its player has seen it.
    private void OnTakeCard(int order)
    {
        // Cards that land with no draw pending, such as those after the first of a draw, change
        // nothing.
        if (resp_takeCard is not { } draw) return;
        resp_takeCard = null;
        // Order 6 is covered if HIDDEN is not 0, which is the default, and the player is still in
        // the hand; order 5 is named at once.
        if (order == LastCard && App.Prefs.GetInt("HIDDEN", 1) != 0 && IsPlayGame())
        {
            hidden_card.Active = true;
            resp_hidden = draw;
        }
        else DrawCardDisplayMade(draw);
    }

    private void OnClickHiddenCard()
    {
        // Reached by uncovering the card and also from the end of the hand; whichever comes second
        // finds nothing left.
        if (resp_hidden is not { } draw) return;
        resp_hidden = null;
        DrawCardDisplayMade(draw);
    }

    private void DrawCardDisplayMade(GS2C_NOTI_DRAW_CARD draw)
    {
        // The grade comes from the message and is not worked out here; a draw without the player's
        // own cards leaves the name as it was.
        if (draw.CardInfos.FirstOrDefault(hand => hand.PlayerId == Me) is not { } mine) return;
        MySeat.DisplayMade(GameType.Poker7, mine.Hand, mine.HandCards);
        viewWebPlayerInfo.SelectMade(mine.Hand);
    }
}

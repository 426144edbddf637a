/*
 * Plays one exchange of a Baduki hand on a board with cards drawn by the scene itself. Deal gives
 * the player four open cards, sorts them and opens the exchange panel with the cards to be thrown
 * already selected. Submitting runs ProcessSelectCutResult, which swaps the selected cards for new
 * ones; passing counts a zero and brings the panel back a second later. Both go through Count,
 * which keeps the row of numbers at the seat. The deck is filled once, in OnStart, and later deals
 * go on drawing from it.
 */
using Client.Tables;
using Client.Tables.Classic;

namespace Client.DevScenes.Tables.Classic;

/// <summary>Baduki's lamps, exchange and counter, dealt from a deck of the scene's own.</summary>
public sealed class TestBadukiUI : BoardScene
{
    private const int Exchanges = 3;

    private readonly ViewBadukiStep viewBadukiStep = new() { Y = 186 };
    private readonly UILowbaSelect lowbaSelect;
    /// <summary>
    /// Starts one before the first seat, so that the first press of "Next turn" gives seat 0.
    /// </summary>
    private int turn = -1;

    public TestBadukiUI()
        : base(GameType.Baduki)
    {
        lowbaSelect = new(Hand(0)) { Order = 40, OnSubmit = () => Run(ProcessSelectCutResult()), OnPass = OnPass };
        View.Children.Add([viewBadukiStep, lowbaSelect]);
    }

    private static DeckManager Deck => DeckManager.GetInstance();
    private HandData Own => Hand(0).data;
    private PlayareaNums playareaNums => Board.Seats[0].nums;

    /// <summary>The cards to keep: from the first on, each whose rank and suit are both new.</summary>
    public static List<CardType> GetHandCards(IEnumerable<CardType> hand)
    {
        // A card is compared only with those already kept, so the order of the hand decides: DA D2
        // H2 S3 keeps DA, drops D2 for its suit, then keeps H2 and S3.
        var kept = new List<CardType>();
        foreach (var card in hand)
            if (!kept.Exists(other => (int)other % 100 == (int)card % 100 || (int)other / 100 == (int)card / 100))
                kept.Add(card);
        return kept;
    }

    protected override IEnumerable<DevRow> Rows() => DevRow.Numbered(
    [
        .. Enumerable.Range(1, Exchanges).Select(round => ($"Round {round}", (Action)(() => viewBadukiStep.SetRound(round)))),
        ("Hide lamps", viewBadukiStep.VisibleOff),
        ("Lamps off", () => viewBadukiStep.SetRound(0)),
        ("Deal", () => Run(Deal())),
        ("Empty", () => Board.Seats.ToList().ForEach(seat => seat.hand.SetCardDataList([]))),
        ("Next turn", () => Board.SetTurn(turn = (turn + 1) % Board.Seats.Count)),
    ]);

    protected override void OnStart()
    {
        FillSeats();
        playareaNums.AddNum(2, false);
        playareaNums.AddNum(0, false);
        Deck.InitDeck();
        After(1, () => Run(Deal()));
    }

    private IEnumerator<Wait> Deal()
    {
        List<CardInfo> own = [.. Enumerable.Range(0, 4).Select(_ => new CardInfo { Card = Deck.Pop(), Open = true })];
        StartFunc(own, TableSamples.Cards("? ? ? ?"), 0.1);
        yield return Wait.Seconds(2);
        // Sorting must come before the selection, because GetHandCards favours earlier cards and
        // HandAutoSelect selects by place in the list.
        Own.AlignLow();
        yield return Wait.Seconds(HandObject.TW_SPEED_ALIGN);
        lowbaSelect.Active = lowbaSelect.IsEnable = Own.isSelectable = true;
        HandAutoSelect();
    }

    private void HandAutoSelect()
    {
        var kept = GetHandCards(Own.list);
        for (var place = 0; place < Own.list.Count; place++)
            if (!kept.Contains(Own.list[place]))
                Own.Select(place, true);
    }

    private void OnPass()
    {
        Count(0);
        After(1, () => lowbaSelect.Active = lowbaSelect.IsEnable = true);
    }

    private void Count(int exchanged)
    {
        // OnStart has put in two numbers, so the first exchange adds a third and the next one
        // resets the row without adding its own.
        if (playareaNums.GetLength() < Exchanges) playareaNums.AddNum(exchanged, false);
        else playareaNums.Reset();
    }

    // The new cards come face down, as in the last exchange of a hand.
    private IEnumerator<Wait> ProcessSelectCutResult()
    {
        var chosen = Own.GetSelect();
        Own.isSelectable = false;
        Count(chosen.Count);
        foreach (var card in chosen)
        {
            Own.Discard(card);
            Deck.Discard(card);
            yield return Wait.RealSeconds(HandObject.SPREAD_DELAY);
        }
        // The query is lazy: each new card is popped only when its turn comes, after the chosen
        // cards have been discarded.
        foreach (var card in chosen.Select(_ => Deck.Pop()))
        {
            Own.list.Add(card);
            Hand(0).AddCard(card, false);
            yield return Wait.RealSeconds(HandObject.SPREAD_DELAY);
        }
    }
}

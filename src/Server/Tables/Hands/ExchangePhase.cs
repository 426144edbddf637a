/*
 * Keeps the players still in as a queue whose head alone decides. An accepted request swaps the
 * cards, records the count, removes the head and tells the table; CardHand.GoOn returns to this
 * phase until the queue is empty. A refused request changes nothing.
 */
namespace Server;

/// <summary>An exchange of Baduki: from the boss on, everyone still in gives away up to four cards for new ones.</summary>
public sealed class ExchangePhase(CardHand hand, int step, Deck deck) : HandPhase(hand, step)
{
    private readonly Queue<HandSeat> order = new(hand.FromBoss().Where(seat => !seat.Folded));

    public override IEnumerable<HandSeat> Deciding => order.Take(1);

    public override SocketMessage Question(Telling to) => new GS2C_READY_EXCHANGE_CARDS
    {
        Time = to.Time,
        GameStep = Step,
        BossId = Hand.Boss.Player,
        PlayerId = order.Peek().Player,
        LimitTime = to.Limit,
    };

    public override bool Act(HandSeat seat, SocketMessage request)
    {
        if (request is not C2GS_EXCHANGE_CARDS { ExchangeCards: var away }) return false;
        // Refuses a card named twice or not held; an empty list passes and keeps the whole hand.
        if (away.Distinct().Count() != away.Length || away.Except(seat.Codes).Any()) return false;

        // The new cards are drawn first: nobody gets back what he just gave away.
        var drawn = away.Select(_ => new HandCard(deck.Draw(), Open: false)).ToArray();
        seat.Cards.RemoveAll(card => away.Contains(card.Card));
        seat.Cards.AddRange(drawn);
        foreach (var card in away) deck.Discard(card);
        seat.ExchangeCounts.Add(away.Length);
        // Removes the right seat because CardHand.Act lets only a seat in Deciding, the head, get
        // here.
        order.Dequeue();

        // Others learn only the count. Three cards play for 0.21 * 3 + 1.1 = 1.73.
        Hand.Table.Tell(to =>
        {
            var result = new GS2C_EXCHANGE_CARDS_RESULT
            {
                Time = to.Time, GameStep = Step, PlayerId = seat.Player, ExchangeCardCount = away.Length,
            };
            if (to.Receiver != seat.Player) return result;
            var (grade, made) = Hand.Judge(seat);
            return result with { Cards = seat.Codes, Hand = grade, HandCards = made };
        }, playing: away.Length == 0 ? 0 : 0.21 * away.Length + 1.1);
        return true;
    }

    public override void TimeOut(HandSeat seat) => Act(seat, new C2GS_EXCHANGE_CARDS());
}

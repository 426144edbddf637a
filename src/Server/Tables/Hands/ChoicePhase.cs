namespace Server;

/// <summary>
/// The opening of seven-card poker, where everybody at once throws one of four cards away and shows another, and of Hold'em with a choice,
/// where only one of three is thrown away.
/// </summary>
/// <param name="hand">The hand.</param>
/// <param name="step">The step in the game's own count.</param>
/// <param name="advice">What an experienced player shows and throws away; without a card to show, none is shown.</param>
/// <param name="dealing">How many seconds the clients deal the cards.</param>
public sealed class ChoicePhase(
    CardHand hand, int step, Func<IReadOnlyList<CardType>, (CardType Open, CardType Drop)> advice, double dealing)
    : HandPhase(hand, step)
{
    private readonly List<HandSeat> deciding = [.. hand.FromBoss()];

    public override IEnumerable<HandSeat> Deciding => deciding;

    public override bool Together => true;

    public override void Ask() => Hand.Table.Tell(to => new GS2C_NOTI_GAME_START
    {
        Time = to.Time,
        GameStep = Step,
        PotMoney = Hand.Pot,
        PlayerInfos = to.Players,
        GameId = Hand.Id,
    }, playing: dealing);

    public override SocketMessage Question(Telling to) => new GS2C_READY_CHOICE_CARDS
    {
        Time = to.Time,
        GameStep = Step,
        PlayerId = to.Receiver,
        LimitTime = to.Limit,
    };

    public override bool Act(HandSeat seat, SocketMessage request)
    {
        if (request is not C2GS_CHOICE_CARDS { OpenCard: var open, DropCard: var drop } || open == drop) return false;
        if ((open == CardType.None) != (Advise(seat).Open == CardType.None) || !seat.Codes.Contains(drop)) return false;
        if (open != CardType.None && !seat.Codes.Contains(open)) return false;

        seat.Cards.RemoveAll(card => card.Card == drop || card.Card == open);
        if (open != CardType.None) seat.Cards.Add(new(open, Open: true));
        deciding.Remove(seat);
        var (grade, made) = Hand.Judge(seat);
        Hand.Table.Tell(to => to.Receiver == seat.Player
            ? new GS2C_CHOICE_CARDS_RESULT
            {
                Time = to.Time, PlayerId = seat.Player, DropCard = drop, OpenCard = open, Hand = grade, HandCards = made,
            }
            : new GS2C_CHOICE_CARDS_RESULT { Time = to.Time, PlayerId = seat.Player }, playing: 0.5);
        return true;
    }

    public override void TimeOut(HandSeat seat)
    {
        var (open, drop) = Advise(seat);
        Act(seat, new C2GS_CHOICE_CARDS { OpenCard = open, DropCard = drop });
    }

    /// <summary>What an experienced player would do with these cards.</summary>
    public (CardType Open, CardType Drop) Advise(HandSeat seat) => advice(seat.Codes);
}

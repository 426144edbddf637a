namespace Server;

/// <summary>The opening of seven-card poker: everybody at once throws one of four cards away and shows another.</summary>
public sealed class ChoicePhase(CardHand hand) : HandPhase(hand, (int)Poker7GameStep.Start)
{
    private readonly List<HandSeat> deciding = [.. hand.FromBoss()];

    public override IEnumerable<HandSeat> Deciding => deciding;

    public override void Ask() => Hand.Table.Tell(to => new GS2C_NOTI_GAME_START
    {
        Time = to.Time,
        GameStep = Step,
        PotMoney = Hand.Pot,
        PlayerInfos = to.Players,
        GameId = Hand.Id,
    }, playing: 0.42 * Hand.Seats.Count + 0.5);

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
        if (!seat.Codes.Contains(open) || !seat.Codes.Contains(drop)) return false;

        seat.Cards.RemoveAll(card => card.Card == drop || card.Card == open);
        seat.Cards.Add(new(open, Open: true));
        deciding.Remove(seat);
        Hand.Table.Tell(to => to.Receiver == seat.Player
            ? new GS2C_CHOICE_CARDS_RESULT { Time = to.Time, PlayerId = seat.Player, DropCard = drop, OpenCard = open }
            : new GS2C_CHOICE_CARDS_RESULT { Time = to.Time, PlayerId = seat.Player }, playing: 0.5);
        return true;
    }

    public override void TimeOut(HandSeat seat)
    {
        var (open, drop) = Poker7Advice.Choice(seat.Codes);
        Act(seat, new C2GS_CHOICE_CARDS { OpenCard = open, DropCard = drop });
    }
}

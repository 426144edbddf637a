namespace Server;

/// <summary>
/// Seven-card poker: of four cards one is thrown away and one shown, then the fourth to the sixth come open and the seventh hidden.
/// The channel's rule says with which of the fourth to the sixth card the betting starts.
/// </summary>
public sealed class Poker7Game(HandSetup setup, IHandTable table) : CardHand(setup, table)
{
    private const int Raises = 2;

    protected override int ResultStep => (int)Poker7GameStep.Result;

    protected override IEnumerable<HandPhase?> Play()
    {
        Step = (int)Poker7GameStep.Start;
        foreach (var seat in FromBoss())
            for (var i = 0; i < 4; i++) seat.Cards.Add(new(Setup.Deck.Draw(), Open: false));
        yield return new ChoicePhase(this, (int)Poker7GameStep.Start, Poker7Advice.Choice, dealing: 0.5 + 0.42 * Seats.Count);

        (Poker7GameStep Deal, Poker7GameStep Betting, bool Open)[] rounds =
        [
            (Poker7GameStep.Choice, Poker7GameStep.Betting1, true),
            (Poker7GameStep.Draw2, Poker7GameStep.Betting2, true),
            (Poker7GameStep.Draw3, Poker7GameStep.Betting3, true),
            (Poker7GameStep.Draw4, Poker7GameStep.Betting4, false),
        ];
        for (var round = 0; round < rounds.Length; round++)
        {
            var (deal, betting, open) = rounds[round];
            Draw((int)deal, open, playing: round == 0 ? 0.5 : 0);
            yield return null;
            if (round < (int)Setup.Poker7Rule) continue;
            Step = (int)betting;
            var best = FromBoss().Where(seat => !seat.Folded).MaxBy(OpenValue)!;
            Boss = best;
            Table.Tell(to => to.Change);
            yield return Bet((int)betting, Raises, last: !open);
        }
    }

    public override (int Grade, CardType[] Cards) Judge(HandSeat seat) =>
        ((int)Poker7Rank.Grade(Value(seat)), Poker7Rank.HandCards(seat.Codes));

    public override int Value(HandSeat seat) => Poker7Rank.Value(CardSet.Of(seat.Codes));

    private void Draw(int step, bool open, double playing)
    {
        Step = step;
        foreach (var seat in FromBoss().Where(seat => !seat.Folded)) seat.Cards.Add(new(Setup.Deck.Draw(), open));
        Table.Tell(to => new GS2C_NOTI_DRAW_CARD
        {
            Time = to.Time,
            GameStep = step,
            CardInfos = [.. FromBoss().Where(seat => !seat.Gone).Select(seat => CardInfo(seat, to.Receiver))],
        }, playing + 0.105 * (Live.Count() - 1) + 0.5);
    }

    private PlayerCardInfo CardInfo(HandSeat seat, string receiver)
    {
        // A hidden card has no code here: the client numbers such cards itself and would take equal codes for one card.
        var (grade, made) = seat.Player == receiver && !seat.Folded ? Judge(seat) : (0, []);
        return new() { PlayerId = seat.Player, Cards = CardsFor(seat, receiver, CardType.None), Hand = grade, HandCards = made };
    }

    private static int OpenValue(HandSeat seat) =>
        Poker7Rank.Value(CardSet.Of([.. seat.Cards.Where(card => card.Open).Select(card => card.Card)]));
}

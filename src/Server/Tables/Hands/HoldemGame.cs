namespace Server;

/// <summary>
/// Hold'em: two cards for each, five for all, and four betting rounds. Everybody puts in the base stake, the two behind the button also
/// a blind. The room's letter "C" deals three cards, of which one is thrown away; with "B" the players bet once before they see theirs.
/// </summary>
public sealed class HoldemGame(HandSetup setup, IHandTable table) : CardHand(setup, table)
{
    /// <summary>How long clients play what they are told, in seconds.</summary>
    private const double Ante = 0.3, Blind = 0.3, Dealing = 0.7, DealingOne = 0.07, Showdown = 2.2, TurnOver = 0.1, Name = 0.7;

    private static readonly (HoldemGameStep Deal, int Cards, double Playing)[] streets =
        [(HoldemGameStep.Flop, 3, 1.1), (HoldemGameStep.Turn, 1, 2.1), (HoldemGameStep.River, 1, 2.9)];

    /// <summary>The same for the cards that were missing when nobody could bet any more.</summary>
    private static readonly Dictionary<int, double> runOuts = new() { [0] = 0, [1] = 3.1, [2] = 4.1, [5] = 5.1 };

    private readonly List<CardType> community = [];
    private bool dark = setup.Options.Contains('B');

    protected override int ResultStep => (int)HoldemGameStep.Result;

    public override CardType[] Community => [.. community];

    /// <summary>Whether the players still bet without having seen their cards.</summary>
    public bool Dark => dark;

    /// <summary>The button goes around the table.</summary>
    public override HandSeat NextBoss => FromBoss().ElementAt(1);

    protected override IEnumerable<HandPhase?> Play()
    {
        var choice = Setup.Options.Contains('C');
        // The base stakes lie in the pot, not before the players.
        foreach (var seat in Seats) seat.RoundMoney = 0;
        for (var card = 0; card < (choice ? 3 : 2); card++)
            foreach (var seat in AfterButton()) seat.Cards.Add(new(Setup.Deck.Draw(), Open: false));
        if (choice)
            yield return new ChoicePhase(this, (int)HoldemGameStep.Choice, HoldemAdvice.Choice,
                Dealing + 0.6 + 3 * DealingOne * Seats.Count);
        else
        {
            Step = (int)HoldemGameStep.Start;
            Table.Tell(to => new GS2C_NOTI_GAME_START
            {
                Time = to.Time, GameStep = Step, PotMoney = Pot, PlayerInfos = to.Players, GameId = Id,
            }, Ante);
            yield return null;
        }

        Step = (int)HoldemGameStep.Betting1;
        // Two players: the button has the small blind.
        var order = AfterButton().ToArray();
        if (order.Length == 2) Array.Reverse(order);
        var betting = new HoldemBetting(this, Step, Setup.Stakes, [.. order[2..], .. order[..2]]);
        foreach (var (seat, type, money) in new[]
        {
            (order[0], BettingType.SmallBlind, Setup.Stakes.Seed), (order[1], BettingType.BigBlind, 2 * Setup.Stakes.Seed),
        })
        {
            betting.Post(seat, type, money);
            Table.Pause(Blind);
            yield return null;
        }
        // The blinds go in while the cards come.
        if (!choice) Table.Pause(Dealing + 2 * DealingOne * Seats.Count);
        yield return betting.Open();

        foreach (var (deal, cards, playing) in streets)
        {
            if (Live.Count(CanStake) < 2)
            {
                ShowDown();
                yield return null;
                yield break;
            }
            Draw(cards);
            dark = false;
            Step = (int)deal;
            foreach (var seat in Live)
            {
                seat.Betting = BettingType.None;
                seat.RoundMoney = 0;
            }
            Table.Tell(to => DrawCard(to), playing);
            yield return null;
            yield return new HoldemBetting(this, Step + 1, Setup.Stakes, AfterButton()).Open();
        }
    }

    public override CardInfo[] CardsFor(HandSeat seat, string receiver, CardType hidden) =>
        base.CardsFor(seat, dark ? "" : receiver, hidden);

    public override (int Grade, CardType[] Cards) Judge(HandSeat seat) =>
        ((int)HoldemRank.Grade(Value(seat)), HoldemRank.HandCards([.. seat.Codes, .. community]));

    public override int Value(HandSeat seat) => HoldemRank.Value(CardSet.Of([.. seat.Codes, .. community]));

    protected override long BetOf(HandSeat seat) => seat.RoundMoney;

    /// <summary>Nobody can bet any more: the cards are turned over, and what is missing of the common ones comes at once.</summary>
    private void ShowDown()
    {
        var missing = 5 - community.Count;
        Draw(missing);
        dark = false;
        Step = (int)HoldemGameStep.Showdown;
        foreach (var seat in Live)
            for (var i = 0; i < seat.Cards.Count; i++) seat.Cards[i] = seat.Cards[i] with { Open = true };
        Table.Tell(to => DrawCard(to), Showdown + runOuts[missing] + (TurnOver + Name) * Live.Count());
    }

    private void Draw(int cards)
    {
        for (; cards > 0; cards--) community.Add(Setup.Deck.Draw());
    }

    private GS2C_NOTI_DRAW_CARD DrawCard(Telling to) => new()
    {
        Time = to.Time,
        GameStep = Step,
        CardInfos = [.. AfterButton().Where(seat => !seat.Gone && !seat.Folded).Select(seat =>
        {
            var cards = CardsFor(seat, to.Receiver, CardType.Back);
            var (grade, made) = cards.Any(card => card.Card == CardType.Back) ? (0, []) : Judge(seat);
            return new PlayerCardInfo { PlayerId = seat.Player, Cards = cards, Hand = grade, HandCards = made };
        })],
        Community = Community,
    };

    private IEnumerable<HandSeat> AfterButton() => FromBoss().Skip(1).Append(Boss);
}

using Server;

namespace Tests;

/// <summary>A hand without a room: seats A, B, C and so on, the first one boss, and every message as one receiver gets it.</summary>
internal sealed class HandFixture : IHandTable
{
    private sealed class Wallet : Purse
    {
        public Wallet(long money) => Money = money;
        public override bool Stake(string hand, long amount) => Money >= amount && (Money -= amount) >= 0;
        public override void TakeBack(string hand, long amount) => Money += amount;
    }

    private sealed class Copy(HandFixture fixture) : Telling
    {
        public override PlayerInfo[] Players => [.. fixture.Hand.Seats.Select(seat =>
            fixture.Hand.Describe(seat, Receiver, new() { TableIdx = seat.TableIdx, PlayerId = seat.Player, Money = seat.Money }))];
        public override WinHandInfo[] WinHandRates => [];
        public override GS2C_NOTI_CHANGE_INFO Change =>
            new() { Time = Time, GameStep = fixture.Hand.Step, PotMoney = fixture.Hand.Pot, BossId = fixture.Hand.Boss.Player };
    }

    public const long Seed = 100;
    public readonly CardHand Hand;
    public readonly List<(string Receiver, SocketMessage Message)> Sent = [];
    private long time = 1000;

    public HandFixture(
        GameType game, int players, string deck = "", int rule = 0, bool blind = false, long money = 1_000_000, params long[] moneys)
    {
        var seats = Enumerable.Range(0, players)
            .Select(i => new HandSeat(((char)('A' + i)).ToString(), i, new Wallet(moneys.Length > i ? moneys[i] : money))).ToArray();
        var bets = Enumerable.Range((int)BettingType.Die, 7).Select(bet => (BettingType)bet).ToHashSet();
        var setup = new HandSetup
        {
            Id = "hand",
            Seats = seats,
            Boss = seats[0],
            Stakes = new(Seed, 500_000, bets),
            Deck = new(new Random(7), [.. deck.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Enum.Parse<CardType>)]),
            Rule = rule,
            Blind = blind,
        };
        Hand = CardGame.All[game].Deal(setup, this);
        Hand.Start();
        GoOn();
    }

    public void Tell(Func<Telling, SocketMessage?> message, double playing = 0)
    {
        time++;
        foreach (var seat in Hand.Seats)
            if (message(new Copy(this) { Receiver = seat.Player, Time = time, Limit = time + 10_000 }) is { } copy)
                Sent.Add((seat.Player, copy));
    }

    public void Pause(double seconds) { }

    public void Settle(CardHand hand) { }

    public HandSeat this[string player] => Hand.Seats.First(seat => seat.Player == player);

    /// <summary>The latest message of a kind that a player got.</summary>
    public T Last<T>(string receiver)
        where T : SocketMessage => Sent.Where(sent => sent.Receiver == receiver).Select(sent => sent.Message).OfType<T>().Last();

    /// <summary>Whose turn it is to bet, and what is on offer: "A Die Check Seed".</summary>
    public string Turn => Hand.Phase is BettingPhase betting
        ? betting.Deciding.First().Player + " " + string.Join(' ', betting.Offers.Select(offer => offer.Betting))
        : Hand.Phase?.GetType().Name ?? "over";

    public bool Bet(BettingType bet) => Act(Hand.Phase!.Deciding.First(), new C2GS_BETTING { Betting = bet });

    /// <summary>Carries out a request, and plays on to the next question.</summary>
    public bool Act(HandSeat seat, SocketMessage request)
    {
        var done = Hand.Act(seat, request);
        GoOn();
        return done;
    }

    public void TimeOut()
    {
        Hand.TimeOut();
        GoOn();
    }

    /// <summary>Everyone keeps his cards, or the hand goes on as if all had let the time pass.</summary>
    public void PassCards()
    {
        while (Hand.Phase is ChoicePhase or ExchangePhase) TimeOut();
    }

    private void GoOn()
    {
        while (!Hand.Waits && !Hand.Over) Hand.GoOn();
    }
}

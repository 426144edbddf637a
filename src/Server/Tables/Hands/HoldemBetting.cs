namespace Server;

/// <summary>A betting round of Hold'em: everybody may raise as often as he likes, at least by as much as the last raise.</summary>
public sealed class HoldemBetting : BettingPhase
{
    private readonly Dictionary<HandSeat, long> answered = [];
    private long leastRaise;

    /// <param name="hand">The hand.</param>
    /// <param name="step">The betting step.</param>
    /// <param name="stakes">The table's money rules.</param>
    /// <param name="order">Who acts first, and so on.</param>
    public HoldemBetting(CardHand hand, int step, Stakes stakes, IEnumerable<HandSeat> order)
        : base(hand, step, stakes, int.MaxValue, order) => leastRaise = 2 * stakes.Seed;

    /// <summary>A bet that must be made before anybody chooses.</summary>
    public void Post(HandSeat seat, BettingType type, long money)
    {
        if (!Place(seat, type, Math.Min(money, Room(seat)))) return;
        // A short blind does not make it cheaper for the others.
        Level = Math.Max(Level, money);
        TellBet(seat);
    }

    /// <summary>All blinds are in: the players choose.</summary>
    public HoldemBetting Open()
    {
        Begin();
        return this;
    }

    protected override IEnumerable<SelectableBettingInfo> Offer(HandSeat seat)
    {
        var call = Math.Min(Level - seat.RoundMoney, Room(seat));
        yield return Bet(BettingType.Die, 0);
        yield return call == 0 ? Bet(BettingType.Check, 0) : Bet(BettingType.Call, call);
        if (!MayRaise(seat)) yield break;

        var room = Room(seat);
        var least = Math.Min(Level - seat.RoundMoney + leastRaise, room);
        var pot = Hand.Pot + call;
        (BettingType Type, long Money)[] bets =
        [
            (BettingType.Double, 2 * Level - seat.RoundMoney),
            (BettingType.Quarter, call + pot / 4),
            (BettingType.Half, call + pot / 2),
            (BettingType.Full, call + pot),
        ];
        foreach (var (type, money) in bets)
            if (Stakes.Bets.Contains(type) && money >= least && money < room) yield return Bet(type, money);
        // Between these two the player is free.
        yield return Bet(BettingType.HoldemFree, least);
        yield return Bet(BettingType.Max, room);
    }

    protected override long? Price(HandSeat seat, C2GS_BETTING request)
    {
        if (request.Betting != BettingType.HoldemFree) return base.Price(seat, request);
        return base.Price(seat, request) is { } least && request.FreeBet >= least && request.FreeBet <= Room(seat) ? request.FreeBet : null;
    }

    protected override void Answered(HandSeat seat, long raisedBy)
    {
        leastRaise = Math.Max(leastRaise, raisedBy);
        answered[seat] = Level;
    }

    /// <summary>Who has answered may raise again only after a full raise: an all-in below it does not open the betting again.</summary>
    protected override bool MayRaise(HandSeat seat) =>
        Room(seat) > Level - seat.RoundMoney && Order.Any(other => other != seat && Able(other))
        && (!answered.TryGetValue(seat, out var level) || Level - level >= leastRaise);

    protected override bool Able(HandSeat seat) => base.Able(seat) && Room(seat) > 0;
}

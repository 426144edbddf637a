namespace Server;

/// <summary>
/// One betting round. Everybody may raise so many times; who has checked or called only answers the others' raises.
/// It ends when all who can still bet have put in the same.
/// </summary>
public class BettingPhase : HandPhase
{
    private readonly int raises;
    private readonly Dictionary<HandSeat, (int Raises, bool Answered)> acted = [];
    private long lastBet;
    private HandSeat? turn;

    /// <param name="hand">The hand; its boss acts first.</param>
    /// <param name="step">The betting step in the game's own count.</param>
    /// <param name="stakes">The table's money rules.</param>
    /// <param name="raises">How often one player may raise.</param>
    public BettingPhase(CardHand hand, int step, Stakes stakes, int raises) : this(hand, step, stakes, raises, hand.FromBoss()) => Begin();

    /// <summary>A phase that says itself when it begins.</summary>
    protected BettingPhase(CardHand hand, int step, Stakes stakes, int raises, IEnumerable<HandSeat> order) : base(hand, step)
    {
        Stakes = stakes;
        this.raises = raises;
        Order = [.. order];
        foreach (var seat in Order) seat.RoundMoney = 0;
    }

    public override IEnumerable<HandSeat> Deciding => turn is null ? [] : [turn];

    /// <summary>The bets on offer to the player whose turn it is, each with all that it puts in.</summary>
    public IReadOnlyList<SelectableBettingInfo> Offers => turn is null ? [] : [.. Offer(turn)];

    protected Stakes Stakes { get; }

    /// <summary>All players, who acts first standing first.</summary>
    protected HandSeat[] Order { get; }

    /// <summary>What everybody has to put into this round to stay in.</summary>
    protected long Level { get; set; }

    public override SocketMessage Question(Telling to) => new GS2C_READY_BETTING
    {
        Time = to.Time,
        GameStep = Step,
        BettingRound = Round,
        BossId = Hand.Boss.Player,
        PlayerId = turn!.Player,
        Bettings = to.Receiver == turn.Player ? [.. Offers] : [],
        LimitTime = to.Limit,
    };

    /// <summary>First and second turn with a raise on offer, final without.</summary>
    public BettingRound Round => turn is null || !MayRaise(turn) ? BettingRound.Final
        : acted.GetValueOrDefault(turn).Raises == 0 ? BettingRound.First : BettingRound.Second;

    public override bool Act(HandSeat seat, SocketMessage request)
    {
        if (request is not C2GS_BETTING bet || Price(seat, bet) is not { } money) return false;
        var before = acted.GetValueOrDefault(seat);
        var level = Level;
        if (!Place(seat, bet.Betting, money)) return false;
        if (seat.RoundMoney > level)
        {
            lastBet = money;
            seat.Raises++;
            acted[seat] = (before.Raises + 1, before.Answered);
        }
        else
        {
            acted[seat] = (before.Raises, true);
        }
        Answered(seat, Level - level);
        turn = NextAfter(Array.IndexOf(Order, seat));
        TellBet(seat);
        return true;
    }

    public override void TimeOut(HandSeat seat) => Act(seat, new C2GS_BETTING { Betting = BettingType.Die });

    /// <summary>Finds out who acts first.</summary>
    protected void Begin() => turn = NextAfter(Order.Length - 1);

    /// <summary>Puts a bet in; false when the money is not there.</summary>
    protected bool Place(HandSeat seat, BettingType betting, long money)
    {
        if (!Hand.Put(seat, money)) return false;
        seat.Betting = betting;
        if (seat.Folded) seat.Purse.GiveUp(Hand.Id);
        seat.BetMoney = money;
        seat.AtLimit = seat.TotalMoney >= Stakes.Cap;
        Level = Math.Max(Level, seat.RoundMoney);
        return true;
    }

    /// <summary>Tells everybody what a player has bet.</summary>
    protected void TellBet(HandSeat seat) => Hand.Table.Tell(to => new GS2C_BETTING_RESULT
    {
        Time = to.Time,
        GameStep = Step,
        BettingRound = Round,
        PlayerId = seat.Player,
        Select = seat.Betting,
        PotMoney = Hand.Pot,
        BetMoney = seat.BetMoney,
        TotalBetMoney = seat.RoundMoney,
        Money = seat.Money,
        SideBetting = Hand.HasSideBet(seat) ? 1 : 0,
        LimitBetting = seat.AtLimit ? 1 : 0,
    }, playing: 0.1);

    /// <summary>What a bet puts in; null when it is not on offer.</summary>
    protected virtual long? Price(HandSeat seat, C2GS_BETTING request) =>
        Offer(seat).FirstOrDefault(offer => offer.Betting == request.Betting)?.BetMoney;

    /// <summary>A player has bet, and raised by so much.</summary>
    protected virtual void Answered(HandSeat seat, long raisedBy) { }

    /// <summary>The player can still put money in.</summary>
    protected virtual bool Able(HandSeat seat) => !seat.Folded && seat.Money > 0;

    /// <summary>The most that a player can put in now.</summary>
    protected long Room(HandSeat seat) => Math.Min(seat.Money, Stakes.Cap - seat.TotalMoney);

    protected static SelectableBettingInfo Bet(BettingType type, long money) => new() { Betting = type, BetMoney = money };

    /// <summary>The bets that a player may choose from.</summary>
    protected virtual IEnumerable<SelectableBettingInfo> Offer(HandSeat seat)
    {
        var call = Level - seat.RoundMoney;
        var raising = MayRaise(seat);
        yield return Bet(BettingType.Die, 0);
        yield return call == 0 && (acted.Count == 0 || !raising)
            ? Bet(BettingType.Check, 0)
            : Bet(BettingType.Call, Math.Min(call, seat.Money));
        if (!raising) yield break;

        var room = Room(seat);
        var pot = Hand.Pot + call;
        (BettingType Type, long Money)[] bets =
        [
            Level == 0 ? (BettingType.Seed, Stakes.Seed) : (BettingType.Double, 2 * lastBet),
            (BettingType.Quarter, call + pot / 4),
            (BettingType.Half, call + pot / 2),
            (BettingType.Full, call + pot),
            (BettingType.Max, Stakes.Cap - seat.TotalMoney),
        ];
        // A bet beyond the player's means puts everything in; one such bet is enough.
        var most = call;
        foreach (var (type, money) in bets.Where(bet => Stakes.Bets.Contains(bet.Type)).OrderBy(bet => bet.Money))
        {
            if (money <= call || most == room) continue;
            yield return Bet(type, most = Math.Min(money, room));
        }
    }

    protected virtual bool MayRaise(HandSeat seat) => acted.GetValueOrDefault(seat) is var past && past.Raises < raises && !past.Answered
        && Room(seat) > Level - seat.RoundMoney
        && Order.Any(other => other != seat && !other.Folded && other.Money > 0);

    private HandSeat? NextAfter(int index)
    {
        if (Order.Count(seat => !seat.Folded) < 2) return null;
        var able = Order.Count(Able);
        for (var i = 1; i <= Order.Length; i++)
        {
            var seat = Order[(index + i) % Order.Length];
            if (!Able(seat)) continue;
            // Alone among players who are all in, there is nobody left to bet against.
            var owes = able > 1 ? seat.RoundMoney < Level : Order.Any(other => !other.Folded && other.RoundMoney > seat.RoundMoney);
            if (owes || (able > 1 && !acted.ContainsKey(seat))) return seat;
        }
        return null;
    }
}

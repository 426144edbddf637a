namespace Server;

/// <summary>
/// One betting round. Everybody may raise so many times; who has checked or called only answers the others' raises.
/// It ends when all who can still bet have put in the same.
/// </summary>
public sealed class BettingPhase : HandPhase
{
    private readonly Stakes stakes;
    private readonly int raises;
    private readonly HandSeat[] order;
    private readonly Dictionary<HandSeat, (int Raises, bool Answered)> acted = [];
    private long level, lastBet;
    private HandSeat? turn;

    /// <param name="hand">The hand; its boss acts first.</param>
    /// <param name="step">The betting step in the game's own count.</param>
    /// <param name="stakes">The table's money rules.</param>
    /// <param name="raises">How often one player may raise.</param>
    public BettingPhase(CardHand hand, int step, Stakes stakes, int raises) : base(hand, step)
    {
        (this.stakes, this.raises) = (stakes, raises);
        order = [.. hand.FromBoss()];
        foreach (var seat in order) seat.RoundMoney = 0;
        turn = NextAfter(order.Length - 1);
    }

    public override IEnumerable<HandSeat> Deciding => turn is null ? [] : [turn];

    /// <summary>The bets on offer to the player whose turn it is, each with all that it puts in.</summary>
    public IReadOnlyList<SelectableBettingInfo> Offers => turn is null ? [] : [.. Offer(turn)];

    public override void Ask() => Hand.Table.Tell(Question);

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
        if (request is not C2GS_BETTING { Betting: var betting }) return false;
        if (Offers.FirstOrDefault(offer => offer.Betting == betting) is not { BetMoney: var money }) return false;
        if (!Hand.Put(seat, money)) return false;

        seat.Betting = betting;
        seat.BetMoney = money;
        seat.AtLimit = seat.TotalMoney >= stakes.Cap;
        var before = acted.GetValueOrDefault(seat);
        if (seat.RoundMoney > level)
        {
            level = seat.RoundMoney;
            lastBet = money;
            seat.Raises++;
            acted[seat] = (before.Raises + 1, before.Answered);
        }
        else
        {
            acted[seat] = (before.Raises, true);
        }
        turn = NextAfter(Array.IndexOf(order, seat));
        Hand.Table.Tell(to => new GS2C_BETTING_RESULT
        {
            Time = to.Time,
            GameStep = Step,
            BettingRound = Round,
            PlayerId = seat.Player,
            Select = betting,
            PotMoney = Hand.Pot,
            BetMoney = money,
            TotalBetMoney = seat.RoundMoney,
            Money = seat.Money,
            SideBetting = Hand.HasSideBet(seat) ? 1 : 0,
            LimitBetting = seat.AtLimit ? 1 : 0,
        }, playing: 0.1);
        if (turn != null) Ask();
        return true;
    }

    public override void TimeOut(HandSeat seat) => Act(seat, new C2GS_BETTING { Betting = BettingType.Die });

    private IEnumerable<SelectableBettingInfo> Offer(HandSeat seat)
    {
        static SelectableBettingInfo Bet(BettingType type, long money) => new() { Betting = type, BetMoney = money };

        var call = level - seat.RoundMoney;
        var raising = MayRaise(seat);
        yield return Bet(BettingType.Die, 0);
        yield return call == 0 && (acted.Count == 0 || !raising) ? Bet(BettingType.Check, 0) : Bet(BettingType.Call, Math.Min(call, seat.Money));
        if (!raising) yield break;

        var room = Math.Min(seat.Money, stakes.Cap - seat.TotalMoney);
        var pot = Hand.Pot + call;
        (BettingType Type, long Money)[] bets =
        [
            level == 0 ? (BettingType.Seed, stakes.Seed) : (BettingType.Double, 2 * lastBet),
            (BettingType.Quarter, call + pot / 4),
            (BettingType.Half, call + pot / 2),
            (BettingType.Full, call + pot),
            (BettingType.Max, stakes.Cap - seat.TotalMoney),
        ];
        // A bet beyond the player's means puts everything in; one such bet is enough.
        var most = call;
        foreach (var (type, money) in bets.Where(bet => stakes.Bets.Contains(bet.Type)).OrderBy(bet => bet.Money))
        {
            if (money <= call || most == room) continue;
            yield return Bet(type, most = Math.Min(money, room));
        }
    }

    private bool MayRaise(HandSeat seat) => acted.GetValueOrDefault(seat) is var past && past.Raises < raises && !past.Answered
        && Math.Min(seat.Money, stakes.Cap - seat.TotalMoney) > level - seat.RoundMoney
        && order.Any(other => other != seat && !other.Folded && other.Money > 0);

    private HandSeat? NextAfter(int index)
    {
        if (order.Count(seat => !seat.Folded) < 2) return null;
        var able = order.Count(seat => !seat.Folded && seat.Money > 0);
        for (var i = 1; i <= order.Length; i++)
        {
            var seat = order[(index + i) % order.Length];
            if (seat.Folded || seat.Money == 0) continue;
            // Alone among players who are all in, there is nobody left to bet against.
            if (seat.RoundMoney < level || (able > 1 && !acted.ContainsKey(seat))) return seat;
        }
        return null;
    }
}

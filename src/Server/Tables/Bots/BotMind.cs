namespace Server;

/// <summary>What a bot does, and after how many seconds.</summary>
public readonly record struct BotMove(SocketMessage Request, double Seconds);

/// <summary>
/// Plays a hand as a person of some temper would. It sees what a player sees: the own cards, the open ones, the others' bets and exchanges.
/// </summary>
/// <param name="temper">How the person plays.</param>
/// <param name="chance">The source of chance.</param>
public sealed class BotMind(Temper temper, Random chance)
{
    private const int Trials = 60;

    /// <summary>
    /// Below so much calm a bet frightens; and how much more than the odds of the pot a frightened player asks for, also for each further
    /// one who is in for it.
    /// </summary>
    private const double Fright = 0.5, Frightened = 1.1, Crowded = 0.2;

    /// <summary>How the person plays.</summary>
    public Temper Temper => temper;

    /// <summary>From 0 to 1, how upset the person is about the last hands: upset people call and bluff more.</summary>
    public double Anger { get; private set; }

    /// <summary>Remembers how a hand went; the loss counts against what the player had.</summary>
    public void Remember(long result, long money) =>
        Anger = Math.Clamp(Anger * 0.7 + (result < 0 ? Math.Min(0.5, 1.5 * -result / (money - result + 1d)) : -0.1), 0, 1);

    /// <summary>The next move of a player whose turn it is.</summary>
    public BotMove Decide(CardHand hand, HandSeat own) => hand.Phase switch
    {
        ChoicePhase choice => Choose(own, choice),
        ExchangePhase exchange => Exchange(own, exchange),
        BettingPhase betting => Bet(hand, own, betting),
        _ => throw new InvalidOperationException($"{hand.Phase} asks nothing of a player."),
    };

    private BotMove Choose(HandSeat own, ChoicePhase phase)
    {
        var (open, drop) = phase.Advise(own);
        // Beginners throw away what looks low and show what looks good.
        if (chance.NextDouble() > 0.5 + temper.Skill)
        {
            var sorted = own.Codes.OrderBy(CardData.GetNum).ToArray();
            drop = sorted[0];
            open = open == CardType.None ? open : sorted[^1];
        }
        return new(new C2GS_CHOICE_CARDS { OpenCard = open, DropCard = drop }, Think(2.2, 0.5, 8));
    }

    private BotMove Exchange(HandSeat own, ExchangePhase phase)
    {
        var left = ((int)BadukiGameStep.Exchange3 - phase.Step) / 2 + 1;
        var away = BadukiOdds.Away(own.Codes, left);
        // Standing pat on nothing is the classic bluff; who has begun it mostly keeps to it.
        if (away.Length == 1 && Bluffs(0.3) || own.ExchangeCounts is [.., 0] && chance.NextDouble() < 0.8) away = [];
        return new(new C2GS_EXCHANGE_CARDS { ExchangeCards = away }, away.Length == 0
            ? Think(0.9, 0.4, 4)
            : Think(1.3 + 0.3 * away.Length, 0.4, 7));
    }

    private BotMove Bet(CardHand hand, HandSeat own, BettingPhase betting)
    {
        var offers = betting.Offers.ToDictionary(offer => offer.Betting, offer => offer.BetMoney);
        var call = offers.GetValueOrDefault(BettingType.Call);
        var (pot, calm) = Weigh(hand, own, call);
        var shoved = Shoved(hand, own, call, calm);
        var against = shoved.Length > 0 ? shoved : [.. hand.Live.Where(seat => seat != own)];
        var share = 1d / (against.Length + 1);
        // Who is frightened looks at his cards more carefully.
        var win = Chances(hand, own, against, betting, calm < Fright);
        win = Math.Clamp(win + (1 - temper.Skill) * 0.06 * (1 + calm) * Bell(), 0, 1);
        var risk = call / (own.Money + 1d);
        var raises = offers.Where(offer => offer.Key is not (BettingType.Die or BettingType.Call or BettingType.Check)).ToDictionary();

        // What a good hand is worth showing: more than its share, and the more so the more players are left.
        // At a Hold'em table, where one may raise for ever, a raise is answered by a raise only with much more.
        var strong = share + (1 - share) * (hand is HoldemGame && call > 0 ? 0.5 : 0.22);
        var attacks = win > strong
            ? chance.NextDouble() < temper.Attack + 1.5 * (win - strong)
            : Bluffs(call > 0 ? 0.3 : offers.ContainsKey(BettingType.Check) ? 0.8 : 1.6);
        if (win > strong + (1 - strong) * 0.5 && Rounds(hand) > 1 && chance.NextDouble() < temper.Trap) attacks = false;

        // Who stood pat on nothing must go on with the story.
        if (hand is BadukiGame { Dark: false } && own.ExchangeCounts is [.., 0] && hand.Judge(own).Grade < (int)BadukiHand.Made13)
            attacks = chance.NextDouble() < 0.8 - risk;

        if (call == 0)
        {
            if (attacks && raises.Count > 0) return Raise(raises, hand, own, win, strong);
            var free = offers.ContainsKey(BettingType.Check) ? BettingType.Check : BettingType.Call;
            // A small bet out of curiosity, as people do to keep the others awake.
            if (win > share * 0.7 && raises.ContainsKey(BettingType.Seed) && chance.NextDouble() < 0.4 * temper.Attack)
                free = BettingType.Seed;
            return Move(free, Think(1.0, 0.45, 5));
        }

        // The odds of the pot. At the poker table the later rounds will cost more; in Baduki the exchanges to come are worth it.
        var price = call / (double)(pot + call);
        var dearer = hand switch
        {
            BadukiGame => 1.15 - 0.1 * Rounds(hand),
            HoldemGame => shoved.Length > 0 ? 1.15 : 1.25 + 0.1 * Rounds(hand),
            _ => 1.0 + 0.08 * Rounds(hand),
        };
        var frightened = Frightened + Crowded * Math.Max(shoved.Length - 1, 0);
        var need = price * (frightened + (dearer - frightened) * calm) - 0.12 * (temper.Courage + Anger * 0.5) * (1 - risk) * calm
            + 0.06 * risk - 0.06 * Math.Log10(calm);
        var doubt = 1 - Math.Min(1, Math.Abs(win - need) * 5);
        if (win < need)
        {
            if (attacks && raises.Count > 0 && risk < 0.2 && calm > Fright) return Raise(raises, hand, own, win, strong);
            return Move(BettingType.Die, Think(0.9 + 2.0 * doubt + 2.5 * risk, 0.45, 8.5));
        }
        if (attacks && raises.Count > 0) return Raise(raises, hand, own, win, strong);
        return Move(BettingType.Call, Think(0.9 + 1.8 * doubt + 3.0 * risk, 0.45, 8.5));
    }

    private BotMove Raise(Dictionary<BettingType, long> raises, CardHand hand, HandSeat own, double win, double strong)
    {
        // Half is the bet of habit; small ones invite, the biggest are for the brave and the sure.
        var sure = Math.Clamp((win - strong) / (1 - strong), 0, 1);
        double Weight(BettingType bet, long money) => (bet switch
        {
            BettingType.Half => 2.0 + 3 * sure,
            BettingType.Quarter => 0.8,
            BettingType.Double => 0.8,
            BettingType.Seed => 0.4 * (1 - sure),
            BettingType.Full => sure * temper.Attack,
            BettingType.HoldemFree => 2.5,
            _ => 0.25 * sure * temper.Attack,
        }) * (money > own.Money / 2 && sure < 0.5 ? 0.15 : 1);

        var pick = chance.NextDouble() * raises.Sum(raise => Weight(raise.Key, raise.Value));
        var (bet, stake) = raises.First();
        foreach (var raise in raises)
        {
            (bet, stake) = raise;
            if ((pick -= Weight(bet, stake)) <= 0) break;
        }
        if (bet == BettingType.HoldemFree) stake = Freely(stake, raises[BettingType.Max], hand, sure);
        return Move(bet, Think(1.3 + 3.0 * stake / (own.Money + 1d), 0.5, 8), stake);
    }

    /// <summary>A free raise: some small ones, mostly up to the pot, and always a round number.</summary>
    private long Freely(long least, long most, CardHand hand, double sure)
    {
        var wish = least + (long)((0.3 + 0.7 * sure) * chance.NextDouble() * hand.Pot);
        var unit = Math.Max(1, (long)Math.Pow(10, Math.Floor(Math.Log10(Math.Max(1, wish / 4)))));
        return Math.Clamp((wish + unit - 1) / unit * unit, least, most);
    }

    /// <summary>
    /// What a call plays for, and how calmly the player takes it: 1 up to a bet as high as the pot, and less the farther it goes beyond.
    /// </summary>
    private static (long Pot, double Calm) Weigh(CardHand hand, HandSeat own, long call)
    {
        // Who has less than the others can win no more from each than he puts in himself.
        var pot = hand.Seats.Sum(seat => Math.Min(seat.TotalMoney, own.TotalMoney + call));
        // Whoever has called the bet makes the pot larger, and the bet no smaller.
        var before = pot - Ahead(hand, own, call).Sum(seat => Math.Clamp(seat.TotalMoney - own.TotalMoney, 0, call));
        // Of cards that nobody has seen nobody is much afraid.
        var least = hand is BadukiGame { Dark: true } or HoldemGame { Dark: true } ? 0.3 : 0.001;
        return (pot, call == 0 ? 1 : Math.Clamp(before / (double)call, least, 1));
    }

    /// <summary>Those who are in for a bet: they have put in as much as it asks for, or all that they may.</summary>
    private static HandSeat[] Ahead(CardHand hand, HandSeat own, long call) =>
        [.. hand.Live.Where(seat => seat != own && (seat.TotalMoney >= own.TotalMoney + call || !hand.CanStake(seat)))];

    /// <summary>
    /// Those who are in for a bet that frightens, or for a Hold'em bet after which nothing more can be bet; nobody for any other bet.
    /// Who has not answered it yet will mostly give up.
    /// </summary>
    private static HandSeat[] Shoved(CardHand hand, HandSeat own, long call, double calm)
    {
        if (call == 0 || hand is not HoldemGame && calm > Fright) return [];
        var ahead = Ahead(hand, own, call);
        var last = calm <= Fright || call >= own.Money
            || ahead.Any(seat => !hand.CanStake(seat) && seat.TotalMoney >= own.TotalMoney + call);
        return last ? ahead : [];
    }

    private double Chances(CardHand hand, HandSeat own, HandSeat[] rivals, BettingPhase betting, bool frightened)
    {
        var trials = frightened ? 5 * Trials : Trials;
        // Who calls a bet that frightens is believed as much as who made it.
        double Force(HandSeat seat) => frightened ? Math.Max(1, seat.Raises) : seat.Raises;
        if (hand is HoldemGame holdem)
            return holdem.Dark ? 1d / (rivals.Length + 1) : PokerOdds.Holdem.Win(CardSet.Of(own.Codes), CardSet.Of(holdem.Community),
                [.. rivals.Select(seat => (default(CardSet), Math.Min(0.9, 0.45 * Force(seat))))], default, trials, chance);
        // Open cards show much of a hand already; only a bet that frightens says more than they do.
        if (hand is not BadukiGame baduki)
            return PokerOdds.Poker7.Win(CardSet.Of(own.Codes), default,
                [.. rivals.Select(seat => (Open(seat), Math.Min(0.9, (frightened ? 0.9 : 0.25) * Force(seat))))],
                new(hand.Seats.Where(seat => seat.Folded).Aggregate(0ul, (bits, seat) => bits | Open(seat).Bits)), trials, chance);
        if (baduki.Dark) return 1d / (rivals.Length + 1);
        var left = ((int)BadukiGameStep.Betting4 - betting.Step) / 2;
        return BadukiOdds.Win(own.Codes, left, rivals.Select(seat => seat.ExchangeCounts.Count == 0 ? (int?)null : seat.ExchangeCounts[^1]),
            trials / 3, chance)
            * Math.Pow(0.94, rivals.Sum(Force));
    }

    /// <summary>How many betting rounds are still to come.</summary>
    private static int Rounds(CardHand hand) => (hand switch
    {
        BadukiGame => (int)BadukiGameStep.Betting4,
        HoldemGame => (int)HoldemGameStep.Betting4,
        _ => (int)Poker7GameStep.Betting4,
    } - hand.Step) / 2;

    private static CardSet Open(HandSeat seat) => CardSet.Of([.. seat.Cards.Where(card => card.Open).Select(card => card.Card)]);

    private static BotMove Move(BettingType bet, double seconds, long free = 0) =>
        new(new C2GS_BETTING { Betting = bet, FreeBet = free }, seconds);

    private bool Bluffs(double occasion) => chance.NextDouble() < (temper.Bluff + Anger * 0.15) * occasion;

    /// <summary>Some seconds: mostly a little less than usual, now and then much more, never beyond the patience of a turn.</summary>
    private double Think(double usual, double shortest, double longest) =>
        Math.Clamp(usual * temper.Pace * Math.Exp(0.4 * Bell()), shortest, longest);

    private double Bell() => chance.NextDouble() + chance.NextDouble() + chance.NextDouble() + chance.NextDouble() - 2;
}

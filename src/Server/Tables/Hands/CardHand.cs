namespace Server;

/// <summary>
/// One hand of a card game: rules only, without clock, accounts or connections. A game tells its course in <see cref="Play"/>,
/// phase by phase; players act through the requests of the protocol, be they people, bots or a test.
/// </summary>
public abstract class CardHand(HandSetup setup, IHandTable table)
{
    private IEnumerator<HandPhase?>? course;

    public string Id => setup.Id;
    public IReadOnlyList<HandSeat> Seats => setup.Seats;
    public HandSeat Boss { get; protected set; } = setup.Boss;
    /// <summary>What is played for. A raise that nobody called is not: it goes back to its owner with the result.</summary>
    public long Pot => Seats.Sum(seat => seat.TotalMoney - seat.Uncalled);
    /// <summary>In what the players decide something; none while they only watch.</summary>
    public HandPhase? Phase { get; private set; }
    /// <summary>
    /// Players were asked to decide, and the hand waits for them. Otherwise it goes on as soon as all have seen the last step.
    /// </summary>
    public bool Waits { get; private set; }
    public bool Over { get; private set; }
    /// <summary>The step in the game's own count.</summary>
    public int Step { get; protected set; }

    /// <summary>Who won the others' money, the best hand first, and the best of those who lost with cards in hand.</summary>
    public HandSeat[] Winners { get; private set; } = [];
    public HandSeat[] Seconds { get; private set; } = [];
    /// <summary>Whether the others gave up, so that no hand was shown.</summary>
    public bool GivenUp { get; private set; }
    /// <summary>Seconds in which the clients turn over the hands that were still hidden at the end.</summary>
    public double Revealing { get; private set; }

    internal IHandTable Table => table;
    protected HandSetup Setup => setup;

    /// <summary>A player has money left, and the table lets him put more in.</summary>
    public bool CanStake(HandSeat seat) => seat.Money > 0 && seat.TotalMoney < setup.Stakes.Cap;

    public IEnumerable<HandSeat> Live => Seats.Where(seat => !seat.Folded);

    /// <summary>All players, the boss first, then as they sit.</summary>
    public IEnumerable<HandSeat> FromBoss()
    {
        var boss = Seats.ToList().IndexOf(Boss);
        return Seats.Skip(boss).Concat(Seats.Take(boss));
    }

    /// <summary>Takes the base stakes and deals.</summary>
    public void Start()
    {
        foreach (var seat in Seats)
            if (!Put(seat, setup.Stakes.Seed)) seat.Betting = BettingType.Die;
        course = Course().GetEnumerator();
        GoOn();
    }

    /// <summary>Takes the next step: a question, cards, or the result.</summary>
    public void GoOn()
    {
        if (Phase?.Deciding.Any() == true)
        {
            Waits = true;
            Phase.Ask();
        }
        // The hand goes on without betting: the pot is told as it will be won.
        else if (Phase is BettingPhase && SetUncalledAside() && Live.Count() > 1) table.Tell(to => to.Change, playing: 0.1);
        else if (Live.Count() == 1 || !course!.MoveNext()) Finish();
        else
        {
            Phase = course.Current;
            Step = Phase?.Step ?? Step;
        }
    }

    /// <summary>Carries out a player's request; false when the rules do not allow it now.</summary>
    public bool Act(HandSeat seat, SocketMessage request)
    {
        if (!Waits || !Phase!.Deciding.Contains(seat) || !Phase.Act(seat, request)) return false;
        Waits = Phase.Together && Phase.Deciding.Any();
        return true;
    }

    /// <summary>Decides for everyone whose time is up.</summary>
    public void TimeOut()
    {
        foreach (var seat in Phase!.Deciding.ToArray()) Phase.TimeOut(seat);
        Waits = false;
    }

    /// <summary>Moves money from a player into the pot; false when it is not there.</summary>
    internal bool Put(HandSeat seat, long money)
    {
        if (money > 0 && !seat.Purse.Stake(Id, money)) return false;
        seat.RoundMoney += money;
        seat.TotalMoney += money;
        return true;
    }

    /// <summary>Whether the others play on for money that this player, all in, cannot win.</summary>
    public bool HasSideBet(HandSeat seat) =>
        seat.AllIn && Live.Count() > 2 && Seats.Any(other => other.TotalMoney > seat.TotalMoney);

    /// <summary>The hand as one receiver may see it: own cards always, others' only when they lie open.</summary>
    public virtual CardInfo[] CardsFor(HandSeat seat, string receiver, CardType hidden) =>
        [.. seat.Cards.Select(card => new CardInfo { Card = card.Open || seat.Player == receiver ? card.Card : hidden, Open = card.Open })];

    /// <summary>The message that tells one receiver how the hand has ended.</summary>
    public GS2C_NOTI_GAME_END Result(Telling to) => new()
    {
        TotalWinMoney = Winners.Sum(seat => seat.Won - seat.Uncalled),
        GameStep = Step,
        BettingRound = BettingRound.Final,
        PotMoney = Pot,
        Winners = [.. Winners.Select(seat => seat.Player)],
        Seconds = [.. Seconds.Select(seat => seat.Player)],
        PlayerInfos = to.Players,
        WinHandRates = to.WinHandRates,
    };

    /// <summary>The cards that belong to everybody.</summary>
    public virtual CardType[] Community => [];

    /// <summary>Who is the boss of the next hand, if he stays.</summary>
    public virtual HandSeat NextBoss => Winners[0];

    /// <summary>The grade of a player's cards and the cards that make it.</summary>
    public abstract (int Grade, CardType[] Cards) Judge(HandSeat seat);

    /// <summary>What a player's cards are worth against others'.</summary>
    public abstract int Value(HandSeat seat);

    /// <summary>The part of a player's record that the hand knows.</summary>
    public PlayerInfo Describe(HandSeat seat, string receiver, PlayerInfo record)
    {
        var seen = CardsFor(seat, receiver, CardType.Back);
        var shown = seen.Length > 0 && !seat.Folded && seen.All(card => card.Card != CardType.Back);
        var (grade, cards) = shown ? Judge(seat) : (0, []);
        return record with
        {
            Cards = seen,
            Hand = seat.Folded ? -2 : Over && GivenUp ? -1 : grade,
            HandCards = cards,
            ExchangeCounts = [.. seat.ExchangeCounts],
            Betting = seat.Betting,
            BetMoney = BetOf(seat),
            SideBetting = HasSideBet(seat) ? 1 : 0,
            LimitBetting = seat.AtLimit ? 1 : 0,
            // While the hand runs, what was put in.
            ResultMoney = seat.Won - seat.TotalMoney,
            JackpotMoney = seat.Jackpot,
        };
    }

    /// <summary>The course of the hand: each phase in which players decide, and nothing where all only watch what was dealt.</summary>
    protected abstract IEnumerable<HandPhase?> Play();

    /// <summary>
    /// A round of betting. When nobody can bet any more, the players have time to look at the new cards, and to uncover their last one.
    /// </summary>
    protected BettingPhase Bet(int step, int raises, bool last)
    {
        var betting = new BettingPhase(this, step, setup.Stakes, raises);
        if (!betting.Deciding.Any()) table.Pause(last ? 3.5 : 1);
        return betting;
    }

    /// <summary>The money that lies before a player.</summary>
    protected virtual long BetOf(HandSeat seat) => seat.BetMoney;

    /// <summary>The step in which the result is told.</summary>
    protected abstract int ResultStep { get; }

    private IEnumerable<HandPhase?> Course()
    {
        foreach (var phase in Play()) yield return phase;
        if (!Live.Any(HidesCards)) yield break;
        // Before the hands are shown all look up, and longer when somebody's last money is at stake.
        table.Pause(Live.Any(seat => seat.AllIn) ? 1.5 : 0.8);
        yield return null;
    }

    private static bool HidesCards(HandSeat seat) => seat.Cards.Exists(card => !card.Open);

    /// <summary>Takes out of the pot what one player has bet beyond all others; false when that changes nothing.</summary>
    private bool SetUncalledAside()
    {
        var most = Seats.OrderByDescending(seat => seat.TotalMoney).ToArray();
        var uncalled = most[0].Folded ? 0 : most[0].TotalMoney - most[1].TotalMoney;
        if (uncalled == most[0].Uncalled) return false;
        most[0].Uncalled = uncalled;
        return true;
    }

    private void Finish()
    {
        Phase = null;
        Step = ResultStep;
        GivenUp = Live.Count() == 1;
        var order = FromBoss().ToArray();
        var shares = Pots.Share([.. order.Select(seat => new Pots.Claim(seat.TotalMoney, seat.Folded ? null : GivenUp ? 0 : Value(seat)))]);
        for (var i = 0; i < order.Length; i++) order[i].Won = shares[i].Money;
        if (!GivenUp)
        {
            Revealing = 0.7 * Live.Count(HidesCards);
            foreach (var seat in Live)
                for (var i = 0; i < seat.Cards.Count; i++) seat.Cards[i] = seat.Cards[i] with { Open = true };
        }
        // Who wins a side pot and still loses money has not won the hand.
        Winners =
        [
            .. order.Where((seat, i) => shares[i].Won && seat.Won >= seat.TotalMoney).OrderByDescending(seat => GivenUp ? 0 : Value(seat)),
        ];
        Seconds =
        [
            .. Live.Except(Winners).GroupBy(Value).OrderByDescending(equals => equals.Key).FirstOrDefault() ?? Enumerable.Empty<HandSeat>(),
        ];
        Over = true;
        table.Settle(this);
        // When all others gave up there are no hands to compare.
        table.Tell(Result, playing: Revealing + (Seats.Any(seat => seat.Jackpot > 0) ? 9 : GivenUp ? 4 : 5.5));
    }
}

namespace Server;

/// <summary>Runs the hands of a room: when one starts, how long each turn lasts, who is paid, and the break before the next.</summary>
public sealed class TableDealer(Room room) : IHandTable
{
    /// <summary>A turn, and what the server waits beyond it for an answer on its way.</summary>
    public const long TurnTime = 10_000, Grace = 2_500;

    /// <summary>How long the boss may wait for more players, and a full table for its last one to look around.</summary>
    private const long GatherTime = 5_000, FullTableTime = 1_000;
    private const int ShortestBreak = 2_000, LongestBreak = 3_000, OfferPause = 3_000;

    private readonly Dictionary<HandSeat, TablePlayer> seats = [];
    private readonly HashSet<HandSeat> thinking = [];
    private TableScheduler.Appointment? start, deadline;
    private HandPhase? asked;
    private TablePlayer? boss, starter;
    private CardType[] stacked = [];
    private bool resting;

    private TableScheduler Scheduler => room.House.Scheduler;
    private CardGame Game => CardGame.All[room.Setup.Game];

    /// <summary>The running hand, until its result has been seen.</summary>
    public CardHand? Hand { get; private set; }

    /// <summary>Who acts first: the last winner, in seven-card poker the best open cards.</summary>
    public TablePlayer? Boss => Hand is { } hand ? seats[hand.Boss] : boss;

    /// <summary>The step in the game's own count.</summary>
    public int Step => Hand?.Step ?? (resting ? Game.BreakStep : 0);

    /// <summary>By when the question that runs must be answered.</summary>
    public long Limit { get; private set; }

    /// <summary>A hand was paid out; its result is about to be told.</summary>
    public event Action<CardHand>? Settled;

    /// <summary>A player's part in the running hand.</summary>
    public HandSeat? SeatOf(TablePlayer player) =>
        Hand is null ? null : seats.FirstOrDefault(seat => seat.Value == player && !seat.Key.Gone).Key;

    /// <summary>Whether a player was dealt into the running hand.</summary>
    public bool Plays(TablePlayer player) => SeatOf(player) != null;

    /// <summary>Whether a player still holds cards that count.</summary>
    public bool Holds(TablePlayer player) => Hand is { Over: false } && SeatOf(player) is { Folded: false };

    /// <summary>Puts cards on top of the next hand's deck, for films and tests.</summary>
    public void Stack(CardType[] cards) => stacked = cards;

    /// <summary>
    /// Prepares a first hand when there are enough players: it starts at the boss's wish, at a full table or after a while.
    /// </summary>
    public void Gather()
    {
        if (Hand != null || resting) return;
        var ready = room.Seated.Count();
        if (boss is not { Seat: >= 0 }) boss = room.Seated.FirstOrDefault();
        if (ready < 2 || ready == room.Setup.Seats)
        {
            start?.Cancel();
            start = null;
        }
        if (ready >= 2) start ??= Scheduler.After(ready == room.Setup.Seats ? FullTableTime : GatherTime, Start);
        OfferStart(ready >= 2 && ready < room.Setup.Seats ? boss : null);
    }

    /// <summary>Deals the next hand if there is anyone to deal to.</summary>
    public void Start()
    {
        if (Hand != null) return;
        // Somebody may have spent his money since the last hand.
        resting = true;
        room.Renew();
        resting = false;
        start?.Cancel();
        start = null;
        if (room.Seated.Count() < 2)
        {
            room.Tell(to => to.Change);
            Gather();
            return;
        }
        OfferStart(null);
        if (boss is not { Seat: >= 0 }) boss = room.Seated.First();

        foreach (var player in room.Seated) seats.Add(new(player.Id, player.Seat, player.Purse), player);
        var setup = new HandSetup
        {
            Id = $"{room.Setup.Id}_{room.NextMoment()}",
            Seats = [.. seats.Keys],
            Boss = seats.First(seat => seat.Value == boss).Key,
            Stakes = room.Setup.Stakes,
            Deck = new(room.House.Chance, stacked),
            Rule = room.Setup.Channel.RT,
            Blind = room.Setup.Blind,
            Options = room.Setup.Options,
        };
        stacked = [];
        Hand = Game.Deal(setup, this);
        Hand.Start();
        Follow();
    }

    /// <summary>Hands a player's move to the rules. After a refused one the question is asked again.</summary>
    public void Receive(TablePlayer player, SocketMessage message)
    {
        if (Hand is not { Waits: true, Phase: { } phase } hand || SeatOf(player) is not { } seat || !phase.Deciding.Contains(seat)) return;
        // A bet that was still on its way when its turn ended must not be taken for the next one.
        var late = message is C2GS_BETTING bet && phase is BettingPhase betting && !player.IsBot
            && (bet.GameStep, bet.BettingRound) != (betting.Step, betting.Round);
        if (!late && hand.Act(seat, message))
        {
            // A game says of its own fold that nobody was there.
            if (phase is BettingPhase) player.Missed = message is C2GS_BETTING { TimeOut: true } ? player.Missed + 1 : 0;
            Follow();
        }
        else Remind(player);
    }

    /// <summary>Tells a player again whose turn it is.</summary>
    public void Remind(TablePlayer player)
    {
        if (player.Connection is not { } connection || Hand is not { Waits: true, Phase: { } phase }) return;
        if (phase is ChoicePhase && !phase.Deciding.Contains(SeatOf(player))) return;
        connection.Send(phase.Question(room.TellingTo(player, room.NextMoment(), Limit)));
    }

    /// <summary>A player gives up the seat; folded cards stay in the hand.</summary>
    public void Forget(TablePlayer player)
    {
        if (Holds(player)) throw new InvalidOperationException($"{player.Id} cannot leave hand {Hand!.Id} while holding cards.");
        if (SeatOf(player) is { } seat) seat.Gone = true;
    }

    /// <summary>
    /// The server ends: what nobody at home can change any more is played to its end at once. Where a player would still be asked
    /// for a bet, the stakes go back.
    /// </summary>
    public void PlayOut()
    {
        while (Hand is { Over: false } hand)
        {
            if (!hand.Waits)
            {
                hand.GoOn();
                continue;
            }
            var asked = hand.Phase!.Deciding.First();
            if (seats[asked].Mind is { } mind)
            {
                if (!hand.Act(asked, mind.Decide(hand, asked).Request)) return;
            }
            else if (hand.Phase is ExchangePhase) hand.TimeOut();
            else return;
        }
    }

    void IHandTable.Tell(Func<Telling, SocketMessage?> message, double playing) => room.Tell(message, playing);

    void IHandTable.Pause(double seconds) => room.Pause(seconds);

    void IHandTable.Settle(CardHand hand)
    {
        var jackpot = PayJackpot(hand);
        foreach (var (seat, player) in seats)
        {
            var result = seat.Won - seat.TotalMoney;
            var won = hand.Winners.Contains(seat);
            player.Here = (player.Here.Win + (won ? 1 : 0), player.Here.Lose + (won ? 0 : 1), player.Here.Change + result + seat.Jackpot);
            if (player.Purse is not BotPurse purse) continue;
            player.Records.Add(Scheduler.LocalNow, won, room.Setup.Asset, result + seat.Jackpot);
            purse.Pay(seat.Won + seat.Jackpot);
            player.Mind!.Remember(result, purse.Money);
        }
        if (room.Setup.Channel.JPM > 0 || seats.Values.Any(player => !player.IsBot))
            room.House.Accounts.Commit(ledger =>
            {
                PayAccounts(ledger, hand);
                if (room.Setup.Channel.JPM > 0) room.House.Jackpot.Keep(ledger);
                if (jackpot != null) room.House.Jackpot.Add(jackpot);
            });
        foreach (var player in seats.Values) player.Purse.Refresh();
        room.Records.Add(hand);
        boss = seats[hand.NextBoss];
        Settled?.Invoke(hand);
    }

    private void PayAccounts(Ledger ledger, CardHand hand)
    {
        ledger.Settle(hand.Id);
        var game = room.Setup.Game.ToString().ToUpperInvariant();
        // A raise that nobody called was never at risk.
        static long Risked(HandSeat seat) => seat.TotalMoney - seat.Uncalled;
        var against = seats.Where(seat => seat.Value.IsBot).Select(seat => Risked(seat.Key)).DefaultIfEmpty().Max();
        foreach (var (seat, player) in seats)
        {
            if (player.Purse is not AccountPurse purse) continue;
            ledger.Change(player.Id, purse.Asset, seat.Won * purse.Unit, "hand");
            ledger.Change(player.Id, purse.Asset, seat.Jackpot * purse.Unit, "jackpot");
            player.Records = PlayerRecords.Count(ledger, player.Id, room.Setup.Game, hand.Winners.Contains(seat), purse.Asset,
                seat.Won - seat.TotalMoney + seat.Jackpot);
            ledger.Log(new(player.Id, game, room.Setup.Channel.ID, purse.Asset, Risked(seat) * purse.Unit,
                (seat.Won - seat.Uncalled + seat.Jackpot) * purse.Unit,
                seat.Folded ? "DIE" : hand.Winners.Contains(seat) ? "WIN" : "LOSE",
                seat.Folded || hand.GivenUp ? "" : Game.Grades[hand.Judge(seat).Grade],
                AllIn: !seat.Folded && purse.Money == 0)
            {
                // Two accounts of one person could bet against each other for it.
                Raked = Math.Min(Risked(seat), against) * purse.Unit,
            });
            if (!hand.GivenUp && hand.Winners.Contains(seat)) MakeOffer(ledger, player, hand.Judge(seat).Grade);
        }
    }

    /// <summary>A fine winning hand earns an offer in the lobby; the table says so once the cards have been seen.</summary>
    private void MakeOffer(Ledger ledger, TablePlayer player, int grade)
    {
        if (Offers.ForHand(room.Setup.Game, grade) is not { } kind || !Offers.Earn(ledger, player.Id, kind)) return;
        var notice = new GS2C_NOTI_GAME_ERROR { Message = new() { Type = "INFO", Title = "NOTIFICATION", Message = kind } };
        Scheduler.At(room.Busy + OfferPause, () => player.Connection?.Send(notice));
    }

    /// <summary>Who loses with a rare hand in a jackpot channel shares the pot with who beat it.</summary>
    private JackpotInfo? PayJackpot(CardHand hand)
    {
        if (room.Setup.Channel.JPM <= 0) return null;
        var jackpot = room.House.Jackpot;
        jackpot.Pot += room.Setup.Channel.JPM;
        if (hand.GivenUp || hand.Seconds.Length == 0) return null;
        if (!HandNames.IsHighWin(room.Setup.Game, hand.Judge(hand.Seconds[0]).Grade)) return null;
        foreach (var side in new[] { hand.Seconds, hand.Winners })
            foreach (var seat in side) seat.Jackpot = jackpot.Pot / 2 / side.Length;
        var paid = hand.Seats.Sum(seat => seat.Jackpot);
        jackpot.Pot += JackpotTicker.First - paid;
        return new()
        {
            GameType = room.Setup.Game,
            WinNicks = string.Join(',', hand.Winners.Select(seat => seats[seat].Nickname)),
            SecNicks = string.Join(',', hand.Seconds.Select(seat => seats[seat].Nickname)),
            Chip = paid,
            Time = Scheduler.LocalNow.ToUnixTimeMilliseconds(),
        };
    }

    /// <summary>
    /// After every step of the hand. What comes next comes when the clients have played what they were told, so that nothing hurries them.
    /// A question gets its deadline, and lets bots think.
    /// </summary>
    private void Follow()
    {
        var hand = Hand!;
        if (!hand.Waits)
        {
            deadline?.Cancel();
            Scheduler.At(room.Busy, hand.Over ? Rest : GoOn);
            return;
        }
        var phase = hand.Phase!;
        // All choose at once within one time; every other question is a new one.
        if (!phase.Together || phase != asked)
        {
            asked = phase;
            Limit = room.Busy + TurnTime;
            deadline?.Cancel();
            deadline = Scheduler.At(Limit + Grace, () =>
            {
                if (phase is BettingPhase) seats[phase.Deciding.First()].Missed++;
                hand.TimeOut();
                Follow();
            });
        }
        foreach (var seat in phase.Deciding.ToArray())
        {
            if (seats[seat] is not { Mind: { } mind } player || !thinking.Add(seat)) continue;
            var move = mind.Decide(hand, seat);
            Scheduler.At(room.Busy + (long)(move.Seconds * 1000), () =>
            {
                thinking.Remove(seat);
                if (hand.Phase == phase) Receive(player, move.Request);
            });
        }
    }

    private void GoOn()
    {
        Hand!.GoOn();
        Follow();
    }

    /// <summary>The result has been seen: people come and go, then the next hand starts.</summary>
    private void Rest()
    {
        Hand = null;
        seats.Clear();
        thinking.Clear();
        resting = true;
        room.Renew();
        if (boss is not { Seat: >= 0 }) boss = room.Seated.FirstOrDefault();
        room.Tell(to => to.Change);
        room.Tell(to => new GS2C_NOTI_BREAK_TIME
        {
            Time = to.Time, GameStep = Game.BreakStep, PlayerInfos = to.Players, GameRoomData = room.Records.Data,
        });
        start = Scheduler.After(room.House.Chance.Next(ShortestBreak, LongestBreak), Start);
    }

    /// <summary>Shows the start button to one player and to nobody else.</summary>
    private void OfferStart(TablePlayer? player)
    {
        if (starter == player) return;
        foreach (var other in new[] { starter, player })
            other?.Connection?.Send(new GS2C_NOTI_START_STATUS { Time = room.NextMoment(), Start = other == player });
        starter = player;
    }
}

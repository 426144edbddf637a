/*
 * Turns a short script into the list of server messages that one player at a poker or Baduki table
 * would receive. The static Tell plays the script with a fresh story for one shuffle after
 * another, until the cards agree with the winners that the script names. Within a story, the
 * private Tell reads a line and calls the method for it, which changes the shared seats, pot and
 * step and then adds its message to the told list. Lines depend on those before them: seats must
 * exist before they are named, and deals, bets and exchanges move the step forward from where it
 * stands.
 */
using System.Globalization;

namespace Client.DevScenes.Tables.Classic;

/// <summary>
/// Writes what the game server would have told one player of a stretch of seven-card poker or Baduki. A story is a text with a step
/// a line, seats by their number:
/// <code>
/// seats 0* 1 3      who is there, the star marks the listener; "cards 4" then gives cards, "fold 1" and "idle 3" take players out
/// enter Betting1    the listener comes to the table in this step
/// join 2            another player comes; "leave 2" and "kick 0" tell that one goes
/// begin 80000       a hand starts with this pot
/// pot 90000         the pot on the table; "reach 90000" is what the next bet makes of it, "ahead 1 500" a bet already made
/// choose 0          a choice of cards is made; "choice 0" only opens it
/// deal              everybody in the hand gets a card
/// 1 Half            a turn and its bet; after a colon the bets on offer to the listener; "turn" and "bet" give one alone
/// 1 x2              an exchange of two cards, likewise with "swapturn" and "swap"
/// refuse Die        a bet of the listener is not accepted
/// change 1 WaitExit what changed, with a player's new state or without
/// end 1 0           the hand is over: first, second
/// break, start on, pause
/// </code>
/// Cards fall by chance, but so that who wins in the story has the best hand.
/// </summary>
public sealed class TableStory
{
    private const long Beginning = 1_767_225_600_000;
    /// <summary>
    /// The number of shuffles tried, seeds 0 to 9999, before a script counts as impossible to
    /// fulfil.
    /// </summary>
    private const int MostDeals = 10_000;

    /// <summary>
    /// Deal takes the first entry above the current step, so the entries must stay in ascending
    /// order; the same holds for the bets and exchanges below.
    /// </summary>
    private static readonly int[] PokerDeals =
        [(int)Poker7GameStep.Choice, (int)Poker7GameStep.Draw2, (int)Poker7GameStep.Draw3, (int)Poker7GameStep.Draw4];
    private static readonly int[] PokerBets =
        [(int)Poker7GameStep.Betting1, (int)Poker7GameStep.Betting2, (int)Poker7GameStep.Betting3, (int)Poker7GameStep.Betting4];
    private static readonly int[] BadukiBets =
        [(int)BadukiGameStep.Betting1, (int)BadukiGameStep.Betting2, (int)BadukiGameStep.Betting3, (int)BadukiGameStep.Betting4];
    private static readonly int[] BadukiSwaps =
        [(int)BadukiGameStep.Exchange1, (int)BadukiGameStep.Exchange2, (int)BadukiGameStep.Exchange3];

    /// <summary>
    /// Goes with "kick" only; a player who leaves by "leave" gets no message. The text tells the
    /// player of being forced out of the room.
    /// </summary>
    private static readonly MessageData Kicked = new() { Type = "POPUP", Title = "안내", Message = "플레이 중이던 방에서\n[FF0000]강제 퇴장[-]되었습니다." };

    private readonly GameType game;
    private readonly string user;
    /// <summary>
    /// Cards are dealt from the front, and those given back go to the end, so a later hand or
    /// exchange can use them again without a new shuffle.
    /// </summary>
    private readonly Queue<CardType> deck;
    /// <summary>
    /// Sorted by seat number, which fixes the order in which cards are dealt and players are
    /// listed, whatever order the script seats them in.
    /// </summary>
    private readonly SortedDictionary<int, Seat> seats = [];
    private readonly List<SocketMessage?> told = [];
    private WinHandInfo[] rates = [];
    private Seat? boss;
    /// <summary>
    /// The stake is what a Seed bet costs. The last bet holds the money of the latest raise in the
    /// current betting, from which Double is reckoned.
    /// </summary>
    private long pot, stake, lastBet;
    /// <summary>
    /// Replaces the pot after the next bet only; Bet clears it once used.
    /// </summary>
    private long? reach;
    /// <summary>
    /// The number of the current step in the enum of the game being played, kept as int so that
    /// both games share the code.
    /// </summary>
    private int step;
    private long time = Beginning;

    /// <summary>
    /// The seed alone decides the order of the deck, so a script yields the same cards whenever it
    /// is told.
    /// </summary>
    private TableStory(GameType game, string user, int seed)
    {
        this.game = game;
        this.user = user;
        var cards = CardData.FullDeck();
#pragma warning disable RS0030 // A recorded story has the same cards in every game.
        new Random(seed).Shuffle(cards);
#pragma warning restore RS0030
        deck = new Queue<CardType>(cards);
    }

    private sealed class Seat(int index, string id)
    {
        public readonly int Index = index;
        public readonly string Id = id;
        public readonly List<CardInfo> Cards = [];
        public readonly List<int> Swaps = [];
        /// <summary>
        /// Round is what the seat has put in during the current betting and sets the price of a
        /// call. Paid runs through the whole hand, stake included, and gives the loss or gain at
        /// the end.
        /// </summary>
        public long Money, Round, Paid, LastBet;
        public BettingType Bet;
        public bool Folded, Idle;
        public PlayerState State => Idle ? PlayerState.WaitGame : PlayerState.Play;
        public CardType[] Codes => [.. Cards.Select(card => card.Card)];
    }

    private bool IsPoker => game == GameType.Poker7;
    /// <summary>
    /// Reading this moves the clock on by a second, so a message must read it once. Limits use the
    /// field instead, after this has been read, and so lie 10 seconds after their message.
    /// </summary>
    private long Time => time += 1_000;
    /// <summary>
    /// Evaluated anew at each use, so a fold or an idle seat counts from the next line on.
    /// </summary>
    private IEnumerable<Seat> Live => seats.Values.Where(seat => !seat.Folded && !seat.Idle);

    /// <summary>Where the stories of a game play.</summary>
    public static string ChannelOf(GameType game) => game == GameType.Poker7 ? "CPP10K" : "CBD10K";

    /// <summary>The messages of a story; an empty entry is a pause.</summary>
    public static List<SocketMessage?> Tell(GameType game, string user, string script)
    {
        var lines = script.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        // Each seed starts a new story, because a failed one has already changed its seats, pot
        // and messages. All stops at the first line that returns false, which only "end" can do.
        for (var seed = 0; seed < MostDeals; seed++)
        {
            var story = new TableStory(game, user, seed);
            if (lines.All(story.Tell)) return story.told;
        }
        throw new InvalidOperationException("No deal lets this story end as it says");
    }

    // False when the cards don't fit the end of the story.
    private bool Tell(string line)
    {
        // "0 Half: Die Call" splits into the step "0 Half" and the offers Die and Call. Without a
        // colon there are no offers.
        var (text, offer) = line.Split(':') is [var first, var second] ? (first, second) : (line, "");
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var offers = offer.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Enum.Parse<BettingType>).ToArray();
        // Gives an empty text for a missing word, so it suits optional ones; At and Number throw
        // instead.
        string Word(int i) => words.Length > i ? words[i] : "";
        Seat At(int i) => seats[int.Parse(words[i], CultureInfo.InvariantCulture)];
        long Number(int i) => long.Parse(words[i], CultureInfo.InvariantCulture);

        switch (words[0])
        {
            case "seats":
                foreach (var seat in words.Skip(1)) Sit(int.Parse(seat.TrimEnd('*'), CultureInfo.InvariantCulture), seat.EndsWith('*'));
                break;
            case "cards":
                // Fills up the seats still in the hand to the given count. Seats folded or idle by
                // then get nothing, so a folded player who should hold cards must fold after this
                // line.
                foreach (var seat in Live)
                    while (seat.Cards.Count < Number(1)) Draw(seat);
                break;
            case "fold": At(1).Folded = true; break;
            case "idle": At(1).Idle = true; break;
            case "boss": boss = At(1); break;
            case "pot": pot = Number(1); break;
            case "reach": reach = Number(1); break;
            case "ahead":
                // Neither the pot nor the seat's money changes here; the line only raises what the
                // others have to call.
                At(1).Round = Number(2);
                At(1).Bet = BettingType.Half;
                At(1).LastBet = Number(2);
                break;
            case "rates": rates = Rates(words[1..]); break;
            case "enter": Enter(Word(1)); break;
            case "join": Join((int)Number(1)); break;
            case "leave": Leave(At(1), PlayerState.Play | PlayerState.Exit, null); break;
            case "kick": Leave(At(1), PlayerState.Exit, Kicked); break;
            case "start": told.Add(new GS2C_NOTI_START_STATUS { Time = Time, Start = words[1] == "on" }); break;
            case "begin": Begin(Number(1)); break;
            case "choice": OfferChoice(At(1)); break;
            case "choose": Choose([.. Enumerable.Range(1, words.Length - 1).Select(At)]); break;
            case "deal": Deal(); break;
            case "turn": Turn(At(1), offers); break;
            case "bet": Bet(At(1), Enum.Parse<BettingType>(words[2])); break;
            case "refuse": Refuse(Enum.Parse<BettingType>(words[1])); break;
            case "swapturn": SwapTurn(At(1)); break;
            case "swap": Swap(At(1), int.Parse(words[2][1..], CultureInfo.InvariantCulture)); break;
            case "change": Change(words.Length > 1 ? At(1) : null, Word(2)); break;
            case "end": return End([.. Enumerable.Range(1, words.Length - 1).Select(At)]);
            case "break": Break(); break;
            case "pause": told.Add(null); break;
            default:
                // A line that starts with a seat is a turn and its action in one. "1 Half" tells
                // the turn of seat 1 and then runs "bet 1 Half"; "1 x2" tells an exchange turn and
                // then runs "swap 1 x2".
                var swaps = words[1][0] == 'x';
                if (swaps) SwapTurn(At(0));
                else Turn(At(0), offers);
                return Tell($"{(swaps ? "swap" : "bet")} {text}");
        }
        return true;
    }

    private Seat Sit(int index, bool isUser)
    {
        // Seat 2 gets the id "1002" unless it is the listener's. The first seat taken becomes the
        // boss until a "boss" line names another.
        var seat = new Seat(index, isUser ? user : (1_000 + index).ToString(CultureInfo.InvariantCulture));
        boss ??= seat;
        return seats[index] = seat;
    }

    /// <summary>
    /// The newcomer is seated before being described, and has no money until a hand begins or the
    /// listener enters.
    /// </summary>
    private void Join(int index) => told.Add(new GS2C_NOTI_PLAYER_ENTER { Time = Time, PlayerInfo = Describe(Sit(index, false)) });

    private void Enter(string name)
    {
        // Without a step name the listener comes to a table at step 0, before a hand.
        step = name.Length == 0 ? 0 : IsPoker ? (int)Enum.Parse<Poker7GameStep>(name) : (int)Enum.Parse<BadukiGameStep>(name);
        // No hand was begun here, so the stake is guessed as a tenth of each live player's share:
        // a pot of 20000 with two players gives 1000. Max keeps an empty table from dividing by
        // zero.
        stake = pot / Math.Max(1, Live.Count()) / 10;
        foreach (var seat in seats.Values)
        {
            seat.Money = Math.Max(pot, 1_000_000) * 100;
            // Before the choice of cards nothing lies open.
            for (var i = 0; step == 1 && i < seat.Cards.Count; i++) seat.Cards[i] = seat.Cards[i] with { Open = false };
        }
        told.Add(new GS2C_ENTER_GAME
        {
            GameRoomInfo = new()
            {
                ChannelId = ChannelOf(game), RoomId = "replay", GameType = game, RoomIdx = 101, MaxPlayerCnt = 5,
            },
            GameStep = step,
            PotMoney = pot,
            BossId = boss?.Id,
            PlayerInfos = Everyone(),
            GameRoomData = Statistics(),
            WinHandRates = rates,
        });
    }

    private void Leave(Seat seat, PlayerState state, MessageData? reason)
    {
        // The message needs the seat, so it is told before the removal. Later lines can no longer
        // name this seat.
        told.Add(new GS2C_NOTI_PLAYER_EXIT { Time = Time, PlayerId = seat.Id, PlayerState = state, Message = reason });
        seats.Remove(seat.Index);
    }

    private void Begin(long money)
    {
        pot = money;
        // Shared among the seats at the table: 20000 for two players makes 10000 each, taken from
        // their money below.
        stake = money / seats.Count;
        step = 1;
        foreach (var seat in seats.Values)
        {
            // Enough for the bets of a hand in which everybody raises.
            seat.Money = Math.Max(seat.Money, money * 10_000);
            seat.Folded = false;
            seat.Bet = BettingType.None;
            seat.Paid = stake;
            seat.Round = 0;
            seat.Money -= stake;
            seat.Swaps.Clear();
            // The old hand goes back under the deck before four new cards are drawn, which keeps a
            // second hand from running the deck dry. The new cards lie closed.
            foreach (var card in seat.Cards) deck.Enqueue(card.Card);
            seat.Cards.Clear();
            for (var i = 0; i < 4; i++) seat.Cards.Add(new() { Card = deck.Dequeue() });
        }
        told.Add(new GS2C_NOTI_GAME_START { Time = Time, GameStep = step, PotMoney = pot, GameId = "replay-1", PlayerInfos = Everyone() });
    }

    private void OfferChoice(Seat seat) =>
        told.Add(new GS2C_READY_CHOICE_CARDS { Time = Time, GameStep = step, PlayerId = seat.Id, LimitTime = time + 10_000 });

    private void Choose(Seat[] choosers)
    {
        foreach (var seat in choosers)
        {
            // Needs the four cards of the beginning. From A B C D the first is dropped and the
            // last laid open, which leaves B C D with D open.
            var drop = seat.Cards[0];
            var open = seat.Cards[3];
            seat.Cards.RemoveAt(0);
            seat.Cards[2] = open with { Open = true };
            // The choosers share one message, told at the last of them. It names the cards only if
            // that last one is the listener, so the listener belongs alone or at the end of the
            // line.
            if (seat != choosers[^1]) continue;
            var own = seat.Id == user;
            told.Add(new GS2C_CHOICE_CARDS_RESULT
            {
                Time = Time,
                PlayerId = string.Join(",", choosers.Select(chooser => chooser.Id)),
                DropCard = own ? drop.Card : CardType.None,
                OpenCard = own ? open.Card : CardType.None,
            });
        }
    }

    private void Deal()
    {
        // Moves to the next dealing step even if no betting came between, and throws when none is
        // left.
        step = PokerDeals.First(deal => deal > step);
        foreach (var seat in Live) Draw(seat);
        told.Add(new GS2C_NOTI_DRAW_CARD
        {
            Time = Time,
            GameStep = step,
            CardInfos =
            [
                .. seats.Values.Where(seat => !seat.Idle).Select(seat =>
                {
                    // Folded players are still listed, idle ones are not. Only the listener's hand
                    // is judged; closed cards of others go out as None.
                    var (hand, made) = Judged(seat, seat.Id == user);
                    return new PlayerCardInfo { PlayerId = seat.Id, Cards = Shown(seat, CardType.None), Hand = hand, HandCards = made };
                }),
            ],
        });
    }

    // In seven-card poker the third to the sixth card lie open.
    private void Draw(Seat seat) => seat.Cards.Add(new() { Card = deck.Dequeue(), Open = IsPoker && seat.Cards.Count is >= 2 and < 6 });

    private void Turn(Seat seat, BettingType[] offers)
    {
        // Must come first, since the amounts on offer depend on the cleared rounds and the new
        // step.
        OpenBetting();
        told.Add(new GS2C_READY_BETTING
        {
            Time = Time,
            GameStep = step,
            BettingRound = offers.Length == 2 ? BettingRound.Final : BettingRound.First,
            BossId = boss?.Id,
            PlayerId = seat.Id,
            Bettings = [.. offers.Select(bet => new SelectableBettingInfo { Betting = bet, BetMoney = Amount(seat, bet) })],
            LimitTime = time + 10_000,
        });
    }

    private void Bet(Seat seat, BettingType bet)
    {
        OpenBetting();
        // Reckoned before the seat and the pot change, because both enter into the amount.
        var money = Amount(seat, bet);
        seat.Bet = bet;
        seat.LastBet = money;
        seat.Folded = bet == BettingType.Die;
        // Checks, calls and folds leave the last raise in place, so a later Double still refers to
        // it.
        if (bet is not (BettingType.Die or BettingType.Check or BettingType.Call)) lastBet = money;
        seat.Round += money;
        seat.Paid += money;
        seat.Money -= money;
        pot = reach ?? pot + money;
        reach = null;
        told.Add(new GS2C_BETTING_RESULT
        {
            Time = Time,
            GameStep = step,
            PlayerId = seat.Id,
            Select = bet,
            PotMoney = pot,
            BetMoney = money,
            TotalBetMoney = seat.Round,
            Money = seat.Money,
        });
    }

    /// <summary>
    /// Tells the listener's bet without a step or amounts and leaves the story's state as it was,
    /// so the turn can be played again.
    /// </summary>
    private void Refuse(BettingType bet) => told.Add(new GS2C_BETTING_RESULT { Time = Time, PlayerId = user, Select = bet });

    private void OpenBetting()
    {
        var steps = IsPoker ? PokerBets : BadukiBets;
        // Within a betting the rounds must survive from turn to turn. This also keeps an "ahead"
        // bet when the listener enters at a betting step.
        if (steps.Contains(step)) return;
        step = steps.First(betting => betting > step);
        lastBet = 0;
        foreach (var seat in seats.Values) seat.Round = 0;
    }

    private long Amount(Seat seat, BettingType bet)
    {
        // What the seat lacks to the highest bet of this betting, folded seats included; zero when
        // it is level.
        var call = seats.Values.Max(other => other.Round) - seat.Round;
        // Raises contain the call. With a pot of 20000, Half costs 10000 and makes 30000; the next
        // player's Quarter is then 10000 + (30000 + 10000) / 4 = 20000. Bets not named here cost
        // the call plus the whole pot after it.
        return bet switch
        {
            BettingType.Die or BettingType.Check => 0,
            BettingType.Call => call,
            BettingType.Seed => stake,
            BettingType.Double => Math.Max(call, lastBet * 2),
            BettingType.Quarter => call + (pot + call) / 4,
            BettingType.Half => call + (pot + call) / 2,
            _ => call + pot + call,
        };
    }

    private void SwapTurn(Seat seat)
    {
        // Further players exchange in the same step; only the first one after a betting moves it
        // on.
        if (!BadukiSwaps.Contains(step)) step = BadukiSwaps.First(swap => swap > step);
        told.Add(new GS2C_READY_EXCHANGE_CARDS
        {
            Time = Time, GameStep = step, BossId = boss?.Id, PlayerId = seat.Id, LimitTime = time + 10_000,
        });
    }

    private void Swap(Seat seat, int count)
    {
        // What counts stays as long as it can.
        var keep = Judged(seat, true).Cards;
        // False sorts before true, so cards outside the made hand go first. The array is needed
        // because the loop changes the list it was taken from.
        foreach (var card in seat.Cards.OrderBy(card => keep.Contains(card.Card)).Take(count).ToArray())
        {
            seat.Cards.Remove(card);
            // Drawn before the old card returns to the deck, so the seat cannot get it straight
            // back while others are left.
            Draw(seat);
            deck.Enqueue(card.Card);
        }
        seat.Swaps.Add(count);
        var own = seat.Id == user;
        // Judged again with the new cards. The grade is told for anyone, but the cards only for
        // the listener.
        var (hand, made) = Judged(seat, true);
        told.Add(new GS2C_EXCHANGE_CARDS_RESULT
        {
            Time = Time,
            GameStep = step,
            PlayerId = seat.Id,
            ExchangeCardCount = count,
            Cards = own ? seat.Codes : [],
            Hand = hand,
            HandCards = own ? made : [],
        });
    }

    private void Change(Seat? seat, string state)
    {
        // The first change after a result moves to the step behind it; otherwise the step stays.
        if (step == (IsPoker ? (int)Poker7GameStep.Result : (int)BadukiGameStep.Result)) step++;
        var states = state.Length == 0 ? PlayerState.Play : PlayerState.Play | Enum.Parse<PlayerState>(state);
        told.Add(new GS2C_NOTI_CHANGE_INFO
        {
            Time = Time,
            GameStep = step,
            PotMoney = pot,
            BossId = boss?.Id,
            PlayerStates = seat == null ? [] : [new() { PlayerId = seat.Id, PlayerState = states }],
        });
    }

    private bool End(Seat[] order)
    {
        var best = Live.OrderByDescending(Value).Take(order.Length).ToArray();
        // The best live hands must match the named order, or this shuffle is given up. With one
        // player left the cards don't matter, as the others have folded.
        if (Live.Count() > 1 && !best.SequenceEqual(order.Take(best.Length))) return false;
        step = IsPoker ? (int)Poker7GameStep.Result : (int)BadukiGameStep.Result;
        foreach (var seat in seats.Values) seat.Round = 0;
        told.Add(new GS2C_NOTI_GAME_END
        {
            TotalWinMoney = pot,
            GameStep = step,
            PotMoney = pot,
            Winners = [order[0].Id],
            Seconds = [.. order.Skip(1).Select(seat => seat.Id)],
            PlayerInfos =
            [
                .. seats.Values.Select(seat =>
                {
                    // Cards of those still in are laid open for everyone, while folded ones keep
                    // their state and are not judged. A win without a showdown carries -1 as the
                    // hand.
                    var (hand, made) = Judged(seat, !seat.Folded);
                    return Describe(seat) with
                    {
                        Cards = [.. seat.Cards.Select(card => seat.Folded ? card : card with { Open = true })],
                        Hand = Live.Count() == 1 ? -1 : hand,
                        HandCards = made,
                        ResultMoney = seat == order[0] ? pot - seat.Paid : -seat.Paid,
                    };
                }),
            ],
            WinHandRates = rates,
        });
        // Added after the message, whose Money therefore still lacks the winnings.
        order[0].Money += pot;
        return true;
    }

    private void Break()
    {
        step = IsPoker ? (int)Poker7GameStep.BreakTime : (int)BadukiGameStep.BreakTime;
        // Clears folds and bets before the players are described. Cards stay with their seats
        // until the next hand begins, and idle players stay idle.
        foreach (var seat in seats.Values)
        {
            seat.Folded = false;
            seat.Bet = BettingType.None;
            seat.LastBet = 0;
        }
        told.Add(new GS2C_NOTI_BREAK_TIME
        {
            Time = Time, GameStep = step, PotMoney = 0, PlayerInfos = Everyone(), GameRoomData = Statistics(),
        });
    }

    private PlayerInfo[] Everyone() => [.. seats.Values.Select(Describe)];

    private PlayerInfo Describe(Seat seat)
    {
        // The listener learns only the own hand; for others the grade is 0 and their closed cards
        // show the back.
        var (hand, made) = Judged(seat, seat.Id == user);
        return new PlayerInfo
        {
            TableIdx = seat.Index,
            PlayerId = seat.Id,
            Nickname = $"손님{seat.Index + 1}",
            Avatar = "AVT00",
            Voice = (VoiceType)(seat.Index % 4),
            State = seat.State,
            Money = seat.Money,
            Cards = Shown(seat, CardType.Back),
            Hand = hand,
            HandCards = made,
            ExchangeCounts = [.. seat.Swaps],
            Betting = seat.Folded ? BettingType.Die : seat.Bet,
            BetMoney = seat.LastBet,
            LimitTime = time + 10_000,
        };
    }

    /// <summary>
    /// Works on copies, so hiding a card here leaves the seat's own card known for ranking.
    /// </summary>
    private CardInfo[] Shown(Seat seat, CardType hidden) =>
        [.. seat.Cards.Select(card => card.Open || seat.Id == user ? card : card with { Card = hidden })];

    private int Value(Seat seat) => IsPoker ? Poker7Rank.Value(CardSet.Of(seat.Codes)) : BadukiRank.Value(seat.Codes);

    private (int Hand, CardType[] Cards) Judged(Seat seat, bool known)
    {
        // A hand that is unknown to the listener, or has no cards yet, counts as 0 with no cards.
        if (!known || seat.Cards.Count == 0) return (0, []);
        return IsPoker
            ? ((int)Poker7Rank.Grade(Value(seat)), Poker7Rank.HandCards(seat.Codes))
            : ((int)BadukiRank.Grade(Value(seat)), BadukiRank.HandCards(seat.Codes));
    }

    private static GameRoomData Statistics() => new()
    {
        TotalPlayGames = 12,
        TotalPlayers = 7,
        AveragePotMoney = 340_000,
        MaxPotMoney = 2_600_000,
        RecentGame = [new() { GameIdx = 11, IsGiveupWin = true }, new() { GameIdx = 12, Hand = 3 }],
    };

    /// <summary>
    /// Pairs the values with the hand names in enum order, leaving out two straights. Zip ends with
    /// the shorter list, so missing values drop the last hands and surplus ones are ignored.
    /// </summary>
    private static WinHandInfo[] Rates(string[] values) =>
    [
        .. Enum.GetNames<Poker7Hand>().Except([nameof(Poker7Hand.BackStraight), nameof(Poker7Hand.Mountain)])
            .Zip(values, (hand, rate) => new WinHandInfo { Hand = hand, Rate = rate }),
    ];
}

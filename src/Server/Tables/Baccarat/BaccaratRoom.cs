using Step = Shared.BaccaratGameStep;

namespace Server;

/// <summary>
/// A Baccarat table: hand follows hand by the clock, whoever sits may bet on it, and anybody may watch.
/// Runs on the tables' thread only.
/// </summary>
public sealed class BaccaratRoom
{
    public const int Seats = 7;

    private const long ShuffleTime = 4_000, EmotionPause = 1_000;
    /// <summary>Within it a player has read that his line was cut, and started the game again.</summary>
    private const long ReturnTime = 20_000;
    private const int LatestStart = 8_000;

    /// <summary>The hands that open a shoe take less time.</summary>
    private const double OpeningPace = 0.6;

    /// <summary>How long the clients show each step, in milliseconds.</summary>
    private static readonly Dictionary<Step, long> times = new()
    {
        [Step.READY] = 2_000,
        [Step.START] = 1_000,
        [Step.BETTING] = 15_000,
        [Step.NO_MORE_BET] = 2_000,
        [Step.DRAW_CARDS_1ST] = 1_200,
        [Step.DRAW_CARDS_2ND] = 1_200,
        [Step.OPEN_CARDS_1ST] = 1_500,
        [Step.OPEN_PLAYER_2ND] = 2_000,
        [Step.OPEN_BANKER_2ND] = 2_000,
        [Step.OPEN_PLAYER_3RD] = 2_800,
        [Step.OPEN_BANKER_3RD] = 2_800,
        [Step.COMPARING] = 1_200,
        [Step.GAMERESULT] = 5_000,
    };

    private readonly TableHouse house;
    private readonly BotCrowd crowd;
    private readonly List<BaccaratGuest> guests = [];
    private readonly List<BaccaratResult> results = [];
    private readonly IEnumerator<Step> course;
    private readonly int sociable;
    private BaccaratShoe shoe;
    private BaccaratHand? hand;
    private string stakes = "";
    private bool shuffling, opening;
    private long deadline;
    private volatile int seated;

    public BaccaratRoom(TableRowChannel channel, int number, TableHouse house, BotCrowd crowd)
    {
        Setup = new(channel, RoomKind.Lounge, number, Seats, "");
        this.house = house;
        this.crowd = crowd;
        shoe = new(house.Chance);
        // Whoever looks in first finds the shoe half played.
        for (var hands = house.Chance.Next(50); hands > 0 && !shoe.Over; hands--) results.Add(PlayOut(shoe));
        sociable = house.Chance.Next(2, 6);
        course = Play().GetEnumerator();
    }

    public RoomSetup Setup { get; }
    public Step Step { get; private set; }
    /// <summary>Everyone in the room, in the order of coming.</summary>
    public IReadOnlyList<BaccaratGuest> Guests => guests;
    /// <summary>The hands of this shoe, the first one first.</summary>
    public IReadOnlyList<BaccaratResult> Results => results;
    /// <summary>How many sit; any thread may ask.</summary>
    public int Seated => seated;

    /// <summary>A player has left the room for good.</summary>
    public event Action<BaccaratGuest>? Left;
    /// <summary>A hand was paid out.</summary>
    public event Action? Settled;

    /// <summary>The room as the lists show it.</summary>
    public BaccaratRoomListItem Listing => new()
    {
        RoomId = Setup.Id,
        RoomNo = $"{Setup.Number}",
        Record = Record,
        PlayerCnt = seated,
        PlayerMax = Seats,
        Enterable = seated < Seats || MayWatch,
    };

    private bool MayWatch => guests.Count(guest => guest.Seat == 0) < Room.MostWatchers;

    private int[] FreeSeats => [.. Enumerable.Range(1, Seats).Except(guests.Select(guest => guest.Seat))];

    private string Record => Convert.ToBase64String([.. results.Select(result => result.Code)]);

    /// <summary>Seats the first people, and starts at a moment of its own.</summary>
    public void Open()
    {
        for (var people = 0; people < sociable; people++) Fetch();
        house.Scheduler.After(house.Chance.Next(LatestStart), Run);
    }

    /// <summary>Goes to the next step, and on from there by the clock.</summary>
    private void Run()
    {
        course.MoveNext();
        Step = course.Current;
        var time = shuffling && Step == Step.START ? ShuffleTime : (long)(times[Step] * (opening ? OpeningPace : 1));
        deadline = house.Scheduler.Now + time;
        house.Scheduler.After(time, Run);
        // The steps in which seats or the scoreboard change are told with the whole room.
        var whole = Step is Step.READY or Step.START or Step.NO_MORE_BET or Step.GAMERESULT;
        foreach (var guest in guests.ToArray())
        {
            if (whole) SendRoom(guest, withSeat: Step == Step.READY && RakebackOf(guest) != guest.ShownRakeback);
            else guest.Player.Connection?.Send(new GS2C_BACCARAT_GAMEDATA { Game = Describe() });
        }
        if (Step == Step.BETTING) LetPeopleBet();
    }

    /// <summary>The server ends: closed bets are settled at once. Others go back.</summary>
    public void PlayOut()
    {
        while (Step is > Step.BETTING and < Step.GAMERESULT)
        {
            course.MoveNext();
            Step = course.Current;
        }
    }

    /// <summary>Lays the cards of the next hand ready, for tests and films; no request leads here.</summary>
    public void Stack(IEnumerable<CardType> cards) => shoe.Stack(cards);

    /// <summary>Whether a player may come in: to watch while few do, else to a seat. So nobody who only watches keeps others from it.</summary>
    public bool Admits(string player) => MayWatch || seated < Seats && Welcomes(player);

    /// <summary>Lets someone in to watch; where too many do, he sits down at once.</summary>
    public void Enter(BaccaratGuest guest)
    {
        if (!MayWatch) SitDown(guest, FreeSeats[0]);
        guests.Add(guest);
        SendAll(guest);
    }

    /// <summary>Gives a player who was cut off a new connection and the state of the table.</summary>
    public void Return(BaccaratGuest guest, ITableConnection connection)
    {
        if (guest.Player.Connection != connection) guest.Player.Connection?.Close();
        guest.Player.Connection = connection;
        SendAll(guest);
    }

    /// <summary>A connection broke. Who sits keeps his seat, and what he has on the table, for long enough to come back.</summary>
    public void Lose(BaccaratGuest guest)
    {
        guest.Player.Connection = null;
        guest.Lost = house.Scheduler.Now;
        if (guest.Seat == 0) Remove(guest);
    }

    /// <summary>Whether a player's bets hold him at the table.</summary>
    public bool IsBound(BaccaratGuest guest) => guest.Bets.Total > 0 && (Step != Step.BETTING || guest.Bets.Done);

    /// <summary>Carries out a request; what the rules do not allow changes nothing.</summary>
    public void Receive(BaccaratGuest guest, C2GS_BACCARAT_ACTION action)
    {
        switch (action.ActionType)
        {
            case BaccaratActionType.PlayerSitIn when guest.Seat == 0:
                SitDown(guest, action.ActionData);
                break;
            case BaccaratActionType.PlayerSitOut when guest.Seat > 0:
                if (IsBound(guest)) Refuse(guest, "베팅한 게임이 끝난 후 일어서실 수 있습니다.");
                else Watch(guest);
                break;
            case BaccaratActionType.ExitGame when !IsBound(guest):
                Remove(guest);
                break;
            case BaccaratActionType.ExitGame or BaccaratActionType.CancelExit when guest.Seat > 0:
                guest.Player.Leaving = action.ActionType == BaccaratActionType.ExitGame;
                Tell(new GS2C_BACCARAT_EXITRESERVED { SeatIndex = guest.Seat, ExitReserved = guest.Player.Leaving });
                break;
            case BaccaratActionType.Betting when guest.Seat > 0 && Step == Step.BETTING && !guest.Bets.Done:
                Bet(guest, action.ActionData);
                break;
            case BaccaratActionType.Emotion when guest.Seat > 0 && action.ActionData != 0 && Enum.IsDefined((EmotiType)action.ActionData):
                if (house.Scheduler.Now - guest.Player.Emoted < EmotionPause) break;
                guest.Player.Emoted = house.Scheduler.Now;
                Tell(new GS2C_BACCARAT_EMOTION { SeatIndex = guest.Seat, EmotionId = (EmotiType)action.ActionData });
                break;
            case BaccaratActionType.RefreshGameData:
                SendAll(guest);
                break;
        }
    }

    /// <summary>Takes a player out of the room. Only he is told so: the others see an empty seat.</summary>
    /// <param name="guest">The player.</param>
    /// <param name="moves">He goes on to another room over the same connection.</param>
    /// <param name="reason">What he is to read.</param>
    public void Remove(BaccaratGuest guest, bool moves = false, MessageData? reason = null)
    {
        StandUp(guest);
        guests.Remove(guest);
        if (!moves) guest.Player.Connection?.Send(new GS2C_BACCARAT_PLAYER_EXIT
        {
            Time = house.Scheduler.Now, PlayerId = guest.Player.Id,
            Message = reason
        });
        guest.Player.Connection = null;
        if (guest.Player.IsBot) crowd.GoHome(guest.Player);
        Left?.Invoke(guest);
    }

    /// <summary>Tells a player what the rules do not allow him.</summary>
    public static void Refuse(BaccaratGuest guest, string text) => guest.Player.Tell(text);

    private IEnumerable<Step> Play()
    {
        while (true)
        {
            Renew();
            opening = false;
            yield return Step.READY;
            shuffling = shoe.Over;
            if (shuffling)
            {
                shoe = new(house.Chance);
                results.Clear();
            }
            opening = results.Count < BaccaratResult.OpeningHands;
            yield return Step.START;
            if (!opening)
            {
                stakes = $"{Setup.Id}_{house.Scheduler.Now}";
                yield return Step.BETTING;
                foreach (var guest in guests) Close(guest);
                yield return Step.NO_MORE_BET;
            }
            hand = new(shoe);
            foreach (var step in hand.Play()) yield return step;
            Settle(hand.Result);
            yield return Step.GAMERESULT;
            // The roads move on only after the result has been shown.
            results.Add(hand.Result);
            hand = null;
        }
    }

    private static BaccaratResult PlayOut(BaccaratShoe shoe)
    {
        var hand = new BaccaratHand(shoe);
        foreach (var _ in hand.Play()) { }
        return hand.Result;
    }

    private void SitDown(BaccaratGuest guest, int seat)
    {
        guest.Player.Purse.Refresh();
        if (seat is < 1 or > Seats || guests.Exists(other => other.Seat == seat)) Refuse(guest, "이미 다른 플레이어가 앉은 자리입니다.");
        else if (!guest.Player.IsBot && !Welcomes(guest.Player.Id))
            Refuse(guest, RoomSetup.Terms(Setup.Channel, asset => house.Accounts.Balance(guest.Player.Id, asset)));
        else
        {
            guest.Seat = seat;
            seated++;
            foreach (var to in guests)
                to.Player.Connection?.Send(new GS2C_BACCARAT_PLAYER_ENTER { IsMyData = to == guest, PlayerData = guest.Describe() });
        }
    }

    private bool Welcomes(string player) => RoomSetup.Welcomes(Setup.Channel, asset => house.Accounts.Balance(player, asset));

    /// <summary>A player gives up his seat, and stays if he may watch.</summary>
    private void Watch(BaccaratGuest guest)
    {
        if (MayWatch) StandUp(guest);
        else Remove(guest, reason: Room.TooManyWatch);
    }

    private void StandUp(BaccaratGuest guest)
    {
        if (guest.Seat == 0) return;
        if (guest.Bets.Total > 0) guest.Player.Purse.TakeBack(StakesOf(guest), guest.Bets.Total);
        guest.Bets.Clear();
        guest.Bets.Close();
        Tell(new GS2C_BACCARAT_PLAYER_SITOUT { Time = house.Scheduler.Now, SeatIndex = guest.Seat });
        guest.Seat = 0;
        guest.Player.Leaving = false;
        guest.Changed = 0;
        seated--;
    }

    private void Bet(BaccaratGuest guest, int request)
    {
        var bets = guest.Bets;
        var purse = guest.Player.Purse;
        if (request == BaccaratBets.Finish) bets.Done = true;
        else
        {
            if (bets.Wanted(request) is not { } wanted) return;
            if (bets.Objection(wanted) is { } objection)
            {
                Refuse(guest, objection);
                return;
            }
            var more = wanted.Sum() - bets.Total;
            purse.Refresh();
            if (more < 0) purse.TakeBack(StakesOf(guest), -more);
            else if (!purse.Stake(StakesOf(guest), more))
            {
                Refuse(guest, "보유 코인이 부족합니다.");
                return;
            }
            bets.Set(wanted);
        }
        Tell(guest.DescribeBets());
    }

    private void Close(BaccaratGuest guest)
    {
        var valid = guest.Bets.Valid;
        if (valid.Sum() < guest.Bets.Total)
        {
            guest.Player.Purse.TakeBack(StakesOf(guest), guest.Bets.Total);
            guest.Bets.Set(valid.Sum() > 0 && guest.Player.Purse.Stake(StakesOf(guest), valid.Sum()) ? valid : new long[valid.Length]);
            Refuse(guest, "최소 금액보다 적은 베팅은 돌려드렸습니다.");
        }
        guest.Bets.Close();
    }

    private void Settle(BaccaratResult result)
    {
        var players = guests.Where(guest => guest.Bets.Total > 0).ToArray();
        foreach (var guest in guests) guest.Changed = 0;
        foreach (var guest in players)
        {
            var player = guest.Player;
            var back = guest.Bets.Pay(result);
            var change = guest.Changed = back - guest.Bets.Total;
            player.Here = (player.Here.Win + (change > 0 ? 1 : 0), player.Here.Lose + (change < 0 ? 1 : 0), player.Here.Change + change);
            (player.Purse as BotPurse)?.Pay(back);
        }
        if (Array.Exists(players, guest => !guest.Player.IsBot))
            house.Accounts.Commit(ledger =>
            {
                foreach (var guest in players)
                    if (guest.Player.Purse is AccountPurse purse) Pay(ledger, guest, purse, result);
            });
        foreach (var guest in players) guest.Player.Purse.Refresh();
        Settled?.Invoke();
    }

    private void Pay(Ledger ledger, BaccaratGuest guest, AccountPurse purse, BaccaratResult result)
    {
        var id = guest.Player.Id;
        var bet = guest.Bets.Total;
        var back = guest.Bets.Pay(result);
        ledger.Settle(StakesOf(guest));
        ledger.Change(id, purse.Asset, back * purse.Unit, "hand");
        // Bets given back on a tie are neither won nor lost.
        if (back != bet) guest.Player.Records = PlayerRecords.Count(ledger, id, Setup.Game, back > bet, purse.Asset, back - bet);
        ledger.Log(new(id, "BACCARAT", Setup.Channel.ID, purse.Asset, bet * purse.Unit, back * purse.Unit,
            back > bet ? "WIN" : back < bet ? "LOSE" : "", guest.Bets.Outcomes(result), AllIn: purse.Money == 0));
    }

    /// <summary>Between two hands: the bets are cleared away, those leave who want to or must, and others come.</summary>
    private void Renew()
    {
        foreach (var guest in guests.ToArray())
        {
            guest.Bets.Clear();
            guest.Player.Purse.Refresh();
            if (guest.Player.Leaving || IsGone(guest)) Remove(guest);
            else if (guest.Seat > 0 && guest.Player.Purse.Money < Setup.Channel.SEED)
            {
                if (guest.Player.IsBot) Remove(guest);
                else if (!house.Help(guest.Player, Setup.Asset) || guest.Player.Purse.Money < Setup.Channel.SEED)
                {
                    Watch(guest);
                    Refuse(guest, "보유 코인이 부족하여 관전으로 전환됩니다.");
                }
            }
            else if (guest.Habit is { } habit && --habit.HandsLeft <= 0) Remove(guest);
        }
        var people = guests.Count(guest => guest.Player.IsBot);
        if (people < sociable && (people == 0 || house.Chance.Next(4) == 0)) Fetch();
    }

    private bool IsGone(BaccaratGuest guest) =>
        !guest.Player.IsBot && guest.Player.Connection == null && house.Scheduler.Now - guest.Lost > ReturnTime;

    private void Fetch()
    {
        var free = FreeSeats;
        if (free.Length < 2 || crowd.Fetch(Setup) is not { } player) return;
        var guest = new BaccaratGuest(player, Setup.Channel) { Habit = new(player.Mind!.Temper, house.Chance) };
        guests.Add(guest);
        SitDown(guest, free[house.Chance.Next(free.Length)]);
    }

    private void LetPeopleBet()
    {
        var run = results.Where(result => result.Winner != BaccaratBettingType.TIE).Select(result => (BaccaratBettingType?)result.Winner)
            .LastOrDefault();
        foreach (var guest in guests)
        {
            if (guest.Habit is not { } habit) continue;
            foreach (var (seconds, request) in habit.Decide(Setup.Channel, guest.Player.Purse.Money, run, guest.Bets, guest.Changed < 0))
                house.Scheduler.After((long)(seconds * 1000), () => Receive(guest, new()
                {
                    ActionType = BaccaratActionType.Betting, ActionData = request,
                }));
        }
    }

    /// <summary>Each player's stakes are kept by themselves, so that he can take them back alone.</summary>
    private string StakesOf(BaccaratGuest guest) => $"{stakes}_{guest.Player.Id}";

    private void Tell(SocketMessage message)
    {
        foreach (var guest in guests.ToArray()) guest.Player.Connection?.Send(message);
    }

    private BaccaratGame Describe() => new()
    {
        LeftCardCnt = shoe.Left,
        Step = Step,
        LeftStepTime = Math.Max(0, deadline - house.Scheduler.Now),
        PlayerCards = hand?.PlayerCards ?? [],
        BankerCards = hand?.BankerCards ?? [],
        NextShoeCard = Step switch
        {
            Step.READY when shoe.Over => CardType.None,
            _ when shoe.CutNext => CardType.Cut,
            // A card seen from behind at the start stands for the shuffling.
            Step.START when !shuffling => CardType.Unknown1,
            _ => CardType.Back,
        },
    };

    private long RakebackOf(BaccaratGuest guest) =>
        guest.Player.IsBot ? 0 : house.Accounts.Balance(guest.Player.Id, Asset.Rakeback) / AccountPurse.UnitOf(Asset.Coin);

    /// <summary>All that a table must know which starts from nothing. The room's state does not say who has ended his betting.</summary>
    private void SendAll(BaccaratGuest guest)
    {
        SendRoom(guest, withSeat: true);
        if (guest.Bets.Done) guest.Player.Connection?.Send(guest.DescribeBets());
    }

    /// <param name="guest">To whom.</param>
    /// <param name="withSeat">Names his seat; a table takes the rake-back only together with it.</param>
    private void SendRoom(BaccaratGuest guest, bool withSeat)
    {
        if (withSeat) guest.ShownRakeback = RakebackOf(guest);
        guest.Player.Connection?.Send(new GS2C_BACCARAT_ROOMDATA
        {
            RoomId = Setup.Id,
            Record = Record,
            Game = Describe(),
            PlayerList = [.. guests.Where(other => other.Seat > 0).OrderBy(other => other.Seat).Select(other => other.Describe())],
            MySeatIndex = withSeat ? guest.Seat : -1,
            MyRakebackMoney = guest.ShownRakeback,
        });
    }
}

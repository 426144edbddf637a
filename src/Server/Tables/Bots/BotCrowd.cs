namespace Server;

/// <summary>
/// Keeps the rooms alive: people come one by one, stay for a while, say something now and then, and go home when they have lost
/// or won enough, to be followed by others.
/// </summary>
public sealed class BotCrowd
{
    /// <summary>What the emoticons say, as the players' texts have them.</summary>
    private enum Mood { Greeting, Praise, Joy, Regret, Hurry, Provocation, Surprise, Thanks }

    /// <summary>The picture of a partner that fits each mood.</summary>
    private static readonly int[] Faces = [0, 2, 7, 5, 6, 1, 3, 2];

    /// <summary>How many base stakes a visitor brings, at the least and at the most.</summary>
    private const int LeastSeeds = 150, MostSeeds = 6000;
    private const int ShortestStay = 6, LongestStay = 60;
    /// <summary>When a turn has only this left, someone may ask to hurry.</summary>
    private const int PatienceLeft = 4_000;

    /// <summary>Someone's evening at a table.</summary>
    private sealed class Visit(BotPerson person, int hands)
    {
        public BotPerson Person => person;
        public int HandsLeft { get; set; } = hands;
    }

    private readonly TableHouse house;
    private readonly Neighbours neighbours;
    private readonly List<BotPerson> atHome;
    private readonly Dictionary<Room, Func<int>> rooms = [];
    private readonly Dictionary<TablePlayer, Visit> visits = [];

    public BotCrowd(TableHouse house, GameTables tables, Neighbours neighbours)
    {
        this.house = house;
        this.neighbours = neighbours;
        atHome = tables.Read<BotPerson>("table_players");
    }

    /// <summary>All money that bots ever brought to tables, less what they took home.</summary>
    public long Brought { get; private set; }

    /// <summary>Keeps so many people in a room, while it is open and has seats for them.</summary>
    /// <param name="room">The room.</param>
    /// <param name="wanted">How many the room should have now.</param>
    public void Attend(Room room, Func<int> wanted)
    {
        rooms.Add(room, wanted);
        room.Left += GoHome;
        room.Dealer.Settled += hand => AfterHand(room, hand, wanted());
        while (Bots(room) < wanted() && Come(room) != null) { }
        LookAround();

        void LookAround()
        {
            if (room.Closed)
            {
                rooms.Remove(room);
                return;
            }
            if (Lacks(room)) CallWhereNeeded();
            else if (Bots(room) > wanted()) SendHome(room);
            HurryOthers(room);
            house.Scheduler.After(house.Chance.Next(2_000, 12_000), LookAround);
        }
    }

    private void HurryOthers(Room room)
    {
        if (room.Dealer.Hand is not { Waits: true, Phase: { } phase } || room.Dealer.Limit - house.Scheduler.Now > PatienceLeft) return;
        if (room.Seated.FirstOrDefault(player => player.IsBot && phase.Deciding.All(seat => seat.Player != player.Id)) is { } bored)
            Say(room, bored, Mood.Hurry, 1, house.Scheduler.Now);
    }

    /// <summary>Brings a certain person to a room; false when he sits elsewhere or there is no seat.</summary>
    public bool Bring(Room room, string id)
    {
        if (!room.HasSeat || atHome.Find(person => person.Id == id) is not { } person) return false;
        // Whoever called him has seen in the list of friends how much he has.
        var guest = Dress(person, room.Setup, neighbours.Find(id)!.Money(room.Setup.Asset));
        room.Enter(guest);
        Say(room, guest, Mood.Greeting, 4, house.Scheduler.Now + 1500);
        return true;
    }

    /// <summary>How many of the server's people are in a room.</summary>
    public static int Bots(Room room) => room.Players.Count(player => player.IsBot);

    /// <summary>
    /// Fetches someone to a table that looks after its people itself; null when everybody is out. <see cref="GoHome"/> ends the visit.
    /// </summary>
    public TablePlayer? Fetch(RoomSetup room) => atHome.Count == 0 ? null : Dress(atHome[house.Chance.Next(atHome.Count)], room);

    private bool Lacks(Room room) => !room.Closed && room.HasSeat && Bots(room) < rooms[room]();

    // Whoever gathers many of them leaves no player alone: who is free goes where the fewest are, and when all are out somebody comes from
    // a table that others only watch, or from the fullest.
    private void CallWhereNeeded()
    {
        var room = rooms.Keys.Where(Lacks).OrderByDescending(IsPlayed).ThenBy(Bots).First();
        if (Come(room) is { } guest) Say(room, guest, Mood.Greeting, 1.5, house.Scheduler.Now + 1500);
        else if (IsPlayed(room))
        {
            rooms.Keys.Where(other => other.Setup.Kind != RoomKind.Friend && (!IsPlayed(other) || Bots(other) > Bots(room) + 1))
                .OrderBy(IsPlayed).ThenByDescending(Bots).FirstOrDefault(SendHome);
        }
    }

    private static bool IsPlayed(Room room) => room.Seated.Any(player => !player.IsBot);

    private TablePlayer? Come(Room room)
    {
        if (!room.HasSeat || atHome.Count == 0) return null;
        // Two of one face at a table are hard to tell apart.
        var faces = room.Players.Select(player => player.Avatar).ToHashSet();
        var fresh = atHome.FindAll(person => !faces.Contains(neighbours.Find(person.Id)!.Avatar)) is [_, ..] some ? some : atHome;
        var guest = Dress(fresh[house.Chance.Next(fresh.Count)], room.Setup);
        room.Enter(guest);
        return guest;
    }

    /// <summary>Who has been there longest goes, after the hand; false while another one is about to go.</summary>
    private static bool SendHome(Room room)
    {
        var people = room.Players.Where(player => player.IsBot).ToList();
        if (people.Count == 0 || people.Exists(player => player.Leaving)) return false;
        room.Receive(people[0], new C2GS_ACTION { Action = ActionType.ExitGame });
        return true;
    }

    private long DrawMoney(RoomSetup room)
    {
        // Most people bring little, a few bring much.
        var seeds = LeastSeeds * Math.Pow((double)MostSeeds / LeastSeeds, house.Chance.NextDouble());
        var money = Math.Max((long)(room.Channel.SEED * seeds), room.Channel.MIN + room.Channel.SEED * 20);
        if (room.Channel.HasMaximum) money = Math.Min(money, room.Channel.MAX - 1);
        return money - money % Math.Max(1, room.Channel.SEED / 10);
    }

    /// <param name="money">What he brings; without it, an amount that fits the channel.</param>
    private TablePlayer Dress(BotPerson person, RoomSetup room, long? money = null)
    {
        atHome.Remove(person);
        var looks = neighbours.Find(person.Id)!;
        var purse = new BotPurse(money ?? DrawMoney(room));
        looks.SitDown(room.Asset, purse);
        Brought += purse.Money;
        var female = person.SEX == "F";
        var temper = Temper.All[person.TEMPER];
        var games = (int)(temper.Skill * 4000 * house.Chance.NextDouble()) + 5;
        var wins = (int)(games * (0.2 + 0.15 * temper.Skill));
        var guest = new TablePlayer(person.Id, purse)
        {
            Nickname = person.NAME,
            Avatar = looks.Avatar,
            Costume = looks.Costume,
            Membership = looks.Membership == "NONE" ? "" : looks.Membership,
            Voice = (VoiceType)((female ? 2 : 0) + house.Chance.Next(2)),
            Records = new() { TotalWin = wins, TotalLose = games - wins },
            Mind = new(temper, house.Chance),
        };
        visits[guest] = new(person, house.Chance.Next(ShortestStay, LongestStay));
        return guest;
    }

    /// <summary>A visitor has left his table.</summary>
    public void GoHome(TablePlayer player)
    {
        if (!visits.Remove(player, out var visit)) return;
        Brought -= player.Purse.Money;
        atHome.Add(visit.Person);
        neighbours.Find(player.Id)!.StandUp();
    }

    private void AfterHand(Room room, CardHand hand, int wanted)
    {
        // The clients first run the board out and turn the hands over; only then does anybody know.
        var seen = room.Busy + (long)(hand.Revealing * 1000) + 500;
        var spare = Bots(room) - wanted;
        foreach (var player in room.Seated.Where(player => player.IsBot).ToArray())
        {
            if (room.Dealer.SeatOf(player) is not { } seat) continue;
            var stake = seat.TotalMoney / (double)(player.Purse.Money + seat.TotalMoney + 1);
            var won = hand.Winners.Contains(seat);
            var big = hand.Pot > 20 * room.Setup.Channel.SEED;
            if (won && big) Say(room, player, Mood.Joy, 0.9, seen);
            else if (!won && !seat.Folded && hand.Seconds.Contains(seat) && big)
                Say(room, player, stake > 0.4 ? Mood.Surprise : Mood.Regret, 0.9, seen);
            else if (!won && !hand.GivenUp && HandNames.IsHighWin(room.Setup.Game, hand.Judge(hand.Winners[0]).Grade))
                Say(room, player, Mood.Praise, 0.8, seen);
            else if (won && hand.GivenUp && big) Say(room, player, Mood.Provocation, 0.4, seen);

            // One who sees others wait for a seat goes sooner.
            var stays = --visits[player].HandsLeft > 0 && player.Purse.Money > room.Setup.Channel.SEED * 30 && spare <= 0;
            if (stays && (room.Waiting.Count == 0 || house.Chance.Next(3) > 0)) continue;
            spare--;
            // His seat would show it with the result, and so tell who has lost everything before the cards do.
            house.Scheduler.At(seen + 1200, () =>
            {
                if (player.Seat >= 0) room.Receive(player, new C2GS_ACTION { Action = ActionType.ExitGame });
            });
            Say(room, player, Mood.Thanks, 1.2, seen + 1200);
        }
    }

    private void Say(Room room, TablePlayer player, Mood mood, double occasion, long from)
    {
        if (house.Chance.NextDouble() > occasion * player.Mind!.Temper.Talk) return;
        // Some people like words, others pictures; everyone keeps to one kind.
        var emoticon = player.Id[^1] % 3 == 0 ? (int)EmotiType.IMG_0 + Faces[(int)mood] : (int)EmotiType.TXT_0 + (int)mood;
        house.Scheduler.At(from + house.Chance.Next(300, 2500), () =>
        {
            if (player.Seat >= 0) room.Receive(player, new C2GS_ACTION { Action = ActionType.Emotion, ActionInfo = emoticon });
        });
    }
}

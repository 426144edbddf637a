using System.Collections.Concurrent;

namespace Server;

/// <summary>
/// The rooms of the card games: finds or opens one for a player's entry request, lists those of the lounge,
/// and keeps people at the tables. Rooms live on the tables' thread; what requests need to know of them is kept in <see cref="listed"/>.
/// </summary>
public sealed class CardRooms : IServerPart
{
    /// <summary>What other threads may see of a room.</summary>
    private sealed record Listing(RoomSetup Setup, int Players);

    internal const string StillPlaying = "진행 중인 게임이 끝난 뒤에 입장하실 수 있습니다.";

    /// <summary>A player who has missed so often must wait a minute.</summary>
    private const int MostMisses = 10;

    /// <summary>So many milliseconds one of the server's people waits for a guest who may be on his way.</summary>
    private const long HostsPatience = 60_000;
    /// <summary>Channels of the lounge that ask for no more coins than these have all their standing rooms, or two.</summary>
    private const long CrowdedUpTo = 1_000, LivelyUpTo = 10_000;

    /// <summary>The rooms that stand open in the lounge. Its first channels have them all; in the dearer ones fewer people play.</summary>
    private static readonly Dictionary<GameType, (int Seats, string Options)[]> loungeRooms = new()
    {
        [GameType.Baduki] = [(5, "FN"), (4, "HN"), (5, "FY")],
        [GameType.Holdem] = [(9, "N"), (6, "N"), (6, "C"), (6, "B")],
    };

    private readonly ServerContext context;
    private readonly Dictionary<string, TableRowChannel> channels;
    private readonly Dictionary<string, Room> rooms = [];
    private readonly ConcurrentDictionary<string, Listing> listed = [];
    /// <summary>People at tables: their room, and in it they themselves.</summary>
    private readonly ConcurrentDictionary<string, (Room Room, TablePlayer Player)> guests = [];
    /// <summary>How often each player has asked for a room that there isn't: friend rooms are open to whoever finds their number.</summary>
    private readonly ConcurrentDictionary<string, Quota> misses = [];

    public CardRooms(ServerContext context)
    {
        this.context = context;
        channels = context.Tables.Channels.Where(channel => CardGame.All.ContainsKey(channel.Game) && channel.RES != null)
            .ToDictionary(channel => channel.ID);
        House = new(context.Accounts, context.Scheduler, context.Chance("tables"), context.Jackpot)
        {
            WinRates = WinRate.Read(context.Tables),
            // Who has just deleted himself sits until the tables hear of his closed line.
            Refill = (player, asset) => context.Accounts.Commit(ledger => SignIn.Exists(ledger, player)
                ? context.Parts.OfType<Refills>().SingleOrDefault()?.Give(new(player, ledger), asset)
                : null),
        };
        Crowd = new(House, context.Tables, context.Neighbours);
        Baccarat = new(context, House, Crowd);
        context.Accounts.Commit(context.Jackpot.Read);
        context.Scheduler.Ended += PlayOut;
    }

    public TableHouse House { get; }
    public BotCrowd Crowd { get; }
    /// <summary>The tables without turns, which have rooms of their own kind.</summary>
    public BaccaratRooms Baccarat { get; }
    public IReadOnlyCollection<Room> Rooms => rooms.Values;

    public void AddHandlers(WebHandlers handlers)
    {
        handlers.Add<ToS_ENTER_GAME, ToC_ENTER_GAME>(EnterGame);
        handlers.Add<ToS_ROOM_DATA, ToC_ROOM_DATA>(ListRooms);
    }

    /// <summary>Opens the standing rooms.</summary>
    public void Start()
    {
        context.Scheduler.Post(OpenStandingRooms);
        context.Scheduler.Post(Baccarat.Open);
    }

    /// <summary>Brings a player back into a hand that still runs.</summary>
    public void OnInit(WebCall call, ToC_INIT reply)
    {
        // Whose line to the tables is dead would fail again and again. He stays in the lobby; every table there leads back to his hand.
        if (context.GameServer.IsMissing(call.Player)) return;
        var way = guests.TryGetValue(call.Player, out var guest)
            ? Admit(call.Player, new(guest.Room.Setup.Channel, guest.Room.Setup.Id))
            : Baccarat.Readmit(call.Player);
        if (way != null)
        {
            reply.initMode = "GAME";
            reply.connectGame = way;
        }
    }

    /// <summary>Tells the lobby how many play in each channel.</summary>
    public void OnLobby(WebCall call, ToC_LOBBY reply)
    {
        foreach (var channel in listed.Values.GroupBy(listing => listing.Setup.Channel.ID))
            reply.C_ChannelData![channel.Key] = $"ENTER:Y,COUNT:{channel.Sum(listing => listing.Players)}";
        foreach (var channel in Baccarat.All.GroupBy(room => room.Setup.Channel.ID))
            reply.C_ChannelData![channel.Key] = $"ENTER:Y,COUNT:{channel.Sum(room => room.Seated)}";
    }

    /// <summary>Opens a room in every channel, several where rooms are listed, each with people in it.</summary>
    public void OpenStandingRooms()
    {
        foreach (var channel in channels.Values.Where(channel => KindOf(channel) != RoomKind.Friend))
        {
            if (KindOf(channel) != RoomKind.Lounge) Open(new(channel), standing: true);
            else
                foreach (var (seats, options) in StandingRooms(channel))
                    Open(new(channel, New: true, Seats: seats, Options: options), standing: true);
        }
    }

    private static (int Seats, string Options)[] StandingRooms(TableRowChannel channel) =>
        loungeRooms[channel.Game][..(channel.MIN <= CrowdedUpTo ? ^0 : channel.MIN <= LivelyUpTo ? 2 : 1)];

    /// <summary>The friend room in which a player is, if he is in one. Any thread may ask.</summary>
    public RoomSetup? FriendRoomOf(string player) =>
        guests.TryGetValue(player, out var at) && at.Room.Setup is { Kind: RoomKind.Friend } room ? room : null;

    /// <summary>
    /// A player calls one of the server's people to his friend room, who comes after a moment or does not. Any thread may ask.
    /// </summary>
    public void Invite(string host, string friend, RoomSetup room, Action<bool> answer) =>
        context.Scheduler.Post(() => context.Scheduler.After(House.Chance.Next(2_500, 11_000), () =>
        answer(FriendRoomOf(host) == room && House.Chance.Next(6) > 0 && Crowd.Bring(rooms[room.Id], friend))));

    /// <summary>One of the server's people opens a friend room and waits there for a guest. Only from the tables' thread.</summary>
    /// <param name="host">Who opens it.</param>
    /// <param name="channel">Where.</param>
    /// <param name="invited">Whether the guest still has the invitation before him.</param>
    public RoomSetup? OpenFor(string host, TableRowChannel channel, Func<bool> invited)
    {
        var seen = context.Scheduler.Now;
        var room = Open(new(channel), standing: false, () =>
        {
            if (invited()) seen = context.Scheduler.Now;
            return context.Scheduler.Now < seen + HostsPatience;
        });
        if (Crowd.Bring(room, host)) return room.Setup;
        Changed(room, standing: false);
        return null;
    }

    /// <summary>Nobody escapes a loss by ending the game.</summary>
    private void PlayOut()
    {
        var people = rooms.Values.SelectMany(room => room.Players)
            .Concat(Baccarat.All.SelectMany(room => room.Guests).Select(guest => guest.Player));
        foreach (var player in people) player.Connection = null;
        foreach (var room in rooms.Values) room.Dealer.PlayOut();
        foreach (var room in Baccarat.All) room.PlayOut();
    }

    private ToC_ENTER_GAME EnterGame(WebCall call, ToS_ENTER_GAME request)
    {
        // A running hand takes him back whatever he asks for, and the game opens the table that this reply names.
        if (guests.TryGetValue(call.Player, out var held) && held.Room.Dealer.Holds(held.Player))
            return new() { connectGame = Admit(call.Player, new(held.Room.Setup.Channel, held.Room.Setup.Id)) };
        if (Baccarat.Admit(call.Player, request.type ?? "", request.data ?? "") is { } way) return new() { connectGame = way };
        if (call.Ledger.HasStake(call.Player)) throw new WebError(StillPlaying);
        var missed = misses.GetOrAdd(call.Player, _ => new(context.Time, MostMisses));
        if (missed.IsSpent) throw new WebError("방 번호를 여러 번 잘못 입력하셨습니다.\n1분 후에 다시 시도해 주세요.");
        if (WishOf(call.Player, request.type ?? "", request.data ?? "") is not { } wish)
        {
            missed.Take(request.data ?? "");
            if (request.type != "FRIEND") throw new WebError("입장할 수 있는 방을 찾지 못했습니다.");
            var error = new WebError("친구방을 찾지 못했습니다.\n번호가 다르거나 이미 닫힌 방입니다.");
            error.Popup.options = new() { [Consts.WRONG_ROOM] = request.data ?? "" };
            throw error;
        }
        var returns = guests.TryGetValue(call.Player, out var guest) && guest.Room.Setup.Id == wish.RoomId;
        // It comes before the money: nobody is to buy chips that he may not play with.
        if (RoomSetup.AssetOf(wish.Channel) == Asset.Chip && !returns && LossLimits.Refusal(call.Ledger, call.Player) is { } refusal)
            throw Links.Refusal(refusal, "이용약관", "TERMS");
        // Rooms of the lounge may also be watched.
        if ((wish.RoomId == null || KindOf(wish.Channel) != RoomKind.Lounge) && !RoomSetup.Welcomes(wish.Channel, asset => call[asset])
            && !guests.ContainsKey(call.Player))
            throw new WebError(RoomSetup.Terms(wish.Channel, asset => call[asset]));
        return new() { connectGame = Admit(call.Player, wish) };
    }

    private RoomWish? WishOf(string player, string type, string data)
    {
        TableRowChannel? Channel(string id) => channels.GetValueOrDefault(id);
        RoomWish? Listed(Func<Listing, bool> test) =>
            listed.Values.FirstOrDefault(test) is { Setup: var room } ? new(room.Channel, room.Id) : null;
        return type switch
        {
            "CHANNEL" => Channel(data) is { } channel ? new(channel) : null,
            "LOUNGE" => Listed(room => room.Setup.Id == data),
            "FRIEND" => int.TryParse(data, out var number) ? Listed(room => room.Setup.Kind == RoomKind.Friend && room.Setup.Number == number) : null,
            "CREATE" => RoomWish.Read(data, Channel) is { } wish && KindOf(wish.Channel) == RoomKind.Lounge ? wish : null,
            "RECONNECT" => guests.TryGetValue(player, out var guest) ? new(guest.Room.Setup.Channel, guest.Room.Setup.Id) : null,
            _ => Channel(type) is { } channel ? new(channel, New: data == "CREATE") : null,
        };
    }

    private ToC_ROOM_DATA ListRooms(WebCall call, ToS_ROOM_DATA request) => new()
    {
        roomData = listed.Values.Where(room => room.Setup.Kind == RoomKind.Lounge && (int)room.Setup.Game == request.gameType)
            .ToDictionary(room => room.Setup.Id, room => new P_RoomData
            {
                channel = room.Setup.Channel.ID,
                roomNo = room.Setup.Number,
                playerCnt = room.Players,
                maxPlayer = room.Setup.Seats,
                options = room.Setup.Options,
                enterable = true,
            }),
    };

    private P_ConnectGame Admit(string player, RoomWish wish) => context.GameServer.Admit(player, wish.Channel.ID, new Visitor(this, wish));

    /// <summary>One admitted connection: carries its calls over to the tables' thread.</summary>
    private sealed class Visitor(CardRooms rooms, RoomWish wish) : ITableHost
    {
        public void Enter(ITableConnection connection, VoiceType voice) =>
            rooms.context.Scheduler.Post(() => rooms.Enter(connection, voice, wish));

        public void Receive(ITableConnection connection, SocketMessage message) =>
            rooms.context.Scheduler.Post(() => rooms.Receive(connection, message));

        public void Leave(ITableConnection connection) => rooms.context.Scheduler.Post(() => rooms.Leave(connection));
    }

    /// <summary>Hands over a player's request. Only from the tables' thread.</summary>
    public void Receive(ITableConnection connection, SocketMessage message)
    {
        if (Find(connection) is { } guest) guest.Room.Receive(guest.Player, message);
    }

    /// <summary>A connection has ended. Only from the tables' thread.</summary>
    public void Leave(ITableConnection connection)
    {
        if (Find(connection) is { } guest) guest.Room.Lose(guest.Player);
    }

    private (Room Room, TablePlayer Player)? Find(ITableConnection connection) =>
        guests.TryGetValue(connection.Player, out var guest) && guest.Player.Connection == connection ? guest : null;

    /// <summary>Brings a connected player to a table. Only from the tables' thread.</summary>
    public void Enter(ITableConnection connection, VoiceType voice, RoomWish wish)
    {
        var id = connection.Player;
        if (guests.TryGetValue(id, out var guest))
        {
            if (guest.Room.Dealer.Holds(guest.Player) || guest.Room.Setup.Id == wish.RoomId)
            {
                // The screen that he has opened can only show its own game.
                if (guest.Room.Setup.Game == wish.Channel.Game) guest.Room.Return(guest.Player, connection);
                else TurnAway(connection, StillPlaying);
                return;
            }
            guest.Room.Remove(guest.Player, Shared.PlayerState.Exit);
        }
        // He may have asked for the way before he played elsewhere.
        if (context.Accounts.Commit(ledger => ledger.HasStake(id)))
        {
            TurnAway(connection, StillPlaying);
            return;
        }
        if (FindRoom(id, wish) is not { } room)
        {
            TurnAway(connection, "방이 없거나 자리가 없습니다.");
            return;
        }
        var player = TablePlayer.Of(connection, context.Accounts, room.Setup);
        player.Voice = voice;
        guests[id] = (room, player);
        room.Enter(player);
    }

    internal static void TurnAway(ITableConnection connection, string? why)
    {
        connection.Send(new GS2C_NOTI_ERROR { Title = "안내", Message = why });
        connection.Close();
    }

    private Room? FindRoom(string player, RoomWish wish)
    {
        if (wish.RoomId is { } id)
            return rooms.GetValueOrDefault(id) is { } room && room.Admits(player) ? room : null;
        if (wish.New || KindOf(wish.Channel) == RoomKind.Friend) return Open(wish, standing: false);
        // In a duel nobody meets his own face.
        var face = KindOf(wish.Channel) != RoomKind.Versus
            ? null : context.Accounts.Commit(ledger => ledger.Read<Profile>(player, "profile")).Avatar;
        // The fullest room with a seat is the liveliest; never the one that the player just left or was sent away from.
        return rooms.Values.Where(room =>
            room.Setup.Channel == wish.Channel && room.HasSeat && room.LastLeft != player && room.Admits(player))
            .Where(room => room.Seated.All(other => !other.IsBot || other.Avatar != face))
            .MaxBy(room => room.Seated.Count())
            ?? OpenPeopled(wish, people: face == null);
    }

    // In a new room people sit already; to a duel somebody with another face comes later.
    private Room OpenPeopled(RoomWish wish, bool people)
    {
        var room = Open(wish, standing: false, () => people);
        people = false;
        return room;
    }

    /// <summary>Opens a room. One that is not standing closes when the last person has left. Only from the tables' thread.</summary>
    /// <param name="wish">What kind of room.</param>
    /// <param name="standing">Whether it stays open without people.</param>
    /// <param name="expects">While somebody is expected, the server's people stay in it alone.</param>
    public Room Open(RoomWish wish, bool standing, Func<bool>? expects = null)
    {
        var kind = KindOf(wish.Channel);
        var (first, last) = kind == RoomKind.Friend
            ? (TableRowChannel.FirstFriendNumber, TableRowChannel.LastFriendNumber)
            : (1, TableRowChannel.FirstFriendNumber - 1);
        var taken = rooms.Values.Select(room => room.Setup.Number).ToHashSet();
        int number;
        // Friends tell each other the number: the next one must not be easy to guess.
        do number = kind == RoomKind.Friend ? House.Chance.Next(first, last + 1) : first++; while (taken.Contains(number));
        // The rule of a Baduki channel may ask for the blind betting that lounge rooms choose.
        var options = wish.Options != "" ? wish.Options : wish.Channel.Game switch
        {
            GameType.Baduki => wish.Channel.IsBlind ? "FY" : "FN",
            GameType.Holdem => "N",
            _ => "",
        };
        var seats = kind == RoomKind.Versus ? 2 : wish.Seats > 0 ? wish.Seats : wish.Channel.Game == GameType.Holdem ? 9 : 5;
        var room = new Room(new(wish.Channel, kind, number, seats, options), House);
        rooms.Add(room.Setup.Id, room);
        room.Changed += () => Changed(room, standing);
        room.Left += player => guests.TryRemove(new(player.Id, (room, player)));
        listed[room.Setup.Id] = new(room.Setup, 0);

        var most = room.Setup.Seats - 1;
        // Whoever opens a room for so many gets them all.
        var sociable = wish.Seats > 0 && !standing ? most : House.Chance.Next(Math.Max(1, most - most / 3), most + 1);
        // To a friend room come only those who are called; they stay as long as someone is there.
        bool Deserted() => !standing && expects?.Invoke() != true && room.Players.All(player => player.IsBot);
        Crowd.Attend(room, () => Deserted() ? 0 : kind == RoomKind.Friend ? BotCrowd.Bots(room) : sociable);
        return room;
    }

    private void Changed(Room room, bool standing)
    {
        if (!standing && room.Players.Count == 0)
        {
            room.Close();
            rooms.Remove(room.Setup.Id);
            listed.TryRemove(room.Setup.Id, out _);
        }
        else
            listed[room.Setup.Id] = new(room.Setup, room.Seated.Count());
    }

    internal static RoomKind KindOf(TableRowChannel channel) => channel switch
    {
        { IsForFriends: true } => RoomKind.Friend,
        { IsDuel: true } => RoomKind.Versus,
        { IsForCoins: true } when loungeRooms.ContainsKey(channel.Game) => RoomKind.Lounge,
        _ => RoomKind.Common,
    };
}

using System.Collections.Concurrent;

namespace Server;

/// <summary>
/// The Baccarat tables of all channels, and the way to them: a player first
/// gets their list, then goes from table to table over one connection.
/// </summary>
public sealed class BaccaratRooms
{
    private const int RoomsPerChannel = 3;
    private const string NoRoom = "방이 없거나 자리가 없습니다.";

    private readonly ServerContext context;
    private readonly TableHouse house;
    /// <summary>People at tables, whom other threads look up too.</summary>
    private readonly ConcurrentDictionary<string, (BaccaratRoom Room, BaccaratGuest Guest)> guests = [];

    public BaccaratRooms(ServerContext context, TableHouse cards, BotCrowd crowd)
    {
        this.context = context;
        house = cards with { Chance = context.Chance("baccarat") };
        var number = 1;
        All =
        [
            .. from channel in context.Tables.Channels
               where channel.Game == GameType.Baccarat && channel.RES != null
               from _ in Enumerable.Range(0, RoomsPerChannel)
               select new BaccaratRoom(channel, number++, house, crowd),
        ];
        foreach (var room in All) room.Left += guest => guests.TryRemove(new(guest.Player.Id, (room, guest)));
    }

    public IReadOnlyList<BaccaratRoom> All { get; }

    /// <summary>Starts the tables, each at a moment of its own. Only from the tables' thread.</summary>
    public void Open()
    {
        foreach (var room in All) room.Open();
    }

    /// <summary>Answers an entry request; null when it is not for Baccarat.</summary>
    /// <param name="player">The player's id.</param>
    /// <param name="type">The game's name, a channel's, or "CHANNEL".</param>
    /// <param name="data">"Normal" or "Super6", or the channel.</param>
    public P_ConnectGame? Admit(string player, string type, string data)
    {
        var rooms = All.Where(type switch
        {
            nameof(GameType.Baccarat) => room => $"{room.Setup.Channel.BaccaratRule}" == data,
            "CHANNEL" => room => room.Setup.Channel.ID == data,
            _ => room => room.Setup.Channel.ID == type,
        }).ToArray();
        return rooms.Length == 0 ? null : context.GameServer.Admit(player, rooms[0].Setup.Channel.ID, new Visitor(this, rooms));
    }

    /// <summary>The way back for a player who is still at a table; null for others.</summary>
    public P_ConnectGame? Readmit(string player)
    {
        if (!guests.TryGetValue(player, out var at)) return null;
        return context.GameServer.Admit(player, at.Room.Setup.Channel.ID, new Visitor(this, LoungeOf(at.Room), returns: true));
    }

    /// <summary>A player has connected: he finds himself where he was, or gets the list.</summary>
    /// <param name="connection">The player's connection.</param>
    /// <param name="rooms">The rooms he asked for.</param>
    /// <param name="returns">He was cut off from a table.</param>
    public void Enter(ITableConnection connection, IReadOnlyList<BaccaratRoom> rooms, bool returns = false)
    {
        var known = guests.TryGetValue(connection.Player, out var at);
        if (known && returns) at.Room.Return(at.Guest, connection);
        // A list of one room leads straight into it.
        else if (known && at.Room.IsBound(at.Guest)) SendList(connection, [at.Room]);
        else if (!returns)
        {
            if (known) at.Room.Remove(at.Guest);
            // He may have asked for the way before he was dealt cards elsewhere.
            if (house.Accounts.Commit(ledger => ledger.HasStake(connection.Player))) CardRooms.TurnAway(connection, CardRooms.StillPlaying);
            else SendList(connection, rooms);
        }
        else CardRooms.TurnAway(connection, "게임이 이미 끝났습니다.");
    }

    /// <summary>Carries out a request of a connected player.</summary>
    /// <param name="connection">The player's connection.</param>
    /// <param name="message">The request.</param>
    /// <param name="rooms">The rooms that his lists show.</param>
    public void Receive(ITableConnection connection, SocketMessage message, IReadOnlyList<BaccaratRoom> rooms)
    {
        if (message is C2GS_BACCARAT_ACTION action && Find(connection) is { } at) at.Room.Receive(at.Guest, action);
        if (message is not C2GS_BACCARAT_ROOM_ACTION request) return;
        // His bets may have led him back to a table of another lounge than he asked for.
        if (Find(connection) is var (here, _) && !rooms.Contains(here)) rooms = LoungeOf(here);
        if (request.Action == RoomActionType.GetRoomList) SendList(connection, rooms);
        else if (request.Action == RoomActionType.EnterRoom) GoTo(connection, request.EnterRoomId);
    }

    /// <summary>A connection has ended.</summary>
    public void Leave(ITableConnection connection)
    {
        if (Find(connection) is { } at) at.Room.Lose(at.Guest);
    }

    private BaccaratRoom[] LoungeOf(BaccaratRoom table) =>
        [.. All.Where(room => room.Setup.Channel.BaccaratRule == table.Setup.Channel.BaccaratRule)];

    private void GoTo(ITableConnection connection, string? id)
    {
        var known = guests.TryGetValue(connection.Player, out var at);
        if (All.FirstOrDefault(room => room.Setup.Id == id) is not { } room || !known && !room.Admits(connection.Player))
        {
            connection.Send(new GS2C_NOTI_ERROR { Title = "안내", Message = NoRoom });
            return;
        }
        if (known)
        {
            var bound = at.Room.IsBound(at.Guest);
            if (at.Room == room || bound || !room.Admits(connection.Player))
            {
                at.Room.Return(at.Guest, connection);
                if (at.Room != room) BaccaratRoom.Refuse(at.Guest, bound ? "베팅한 게임이 끝난 후 이동하실 수 있습니다." : NoRoom);
                return;
            }
            at.Room.Remove(at.Guest, moves: true);
        }
        var player = TablePlayer.Of(connection, context.Accounts, room.Setup);
        var guest = new BaccaratGuest(player, room.Setup.Channel);
        guests[connection.Player] = (room, guest);
        room.Enter(guest);
    }

    private (BaccaratRoom Room, BaccaratGuest Guest)? Find(ITableConnection connection) =>
        guests.TryGetValue(connection.Player, out var at) && at.Guest.Player.Connection == connection ? at : null;

    private static void SendList(ITableConnection connection, IReadOnlyList<BaccaratRoom> rooms) =>
        connection.Send(new GS2C_BACCARAT_ROOM_LIST
        {
            ChannelId = rooms.FirstOrDefault()?.Setup.Channel.ID,
            RoomList = [.. rooms.Select(room => room.Listing)]
        });

    /// <summary>One admitted connection: carries its calls over to the tables' thread.</summary>
    private sealed class Visitor(BaccaratRooms owner, IReadOnlyList<BaccaratRoom> rooms, bool returns = false) : ITableHost
    {
        public void Enter(ITableConnection connection, VoiceType voice) =>
            owner.house.Scheduler.Post(() => owner.Enter(connection, rooms, returns));

        public void Receive(ITableConnection connection, SocketMessage message) =>
            owner.house.Scheduler.Post(() => owner.Receive(connection, message, rooms));

        public void Leave(ITableConnection connection) => owner.house.Scheduler.Post(() => owner.Leave(connection));
    }
}

using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using Server;

namespace Tests;

/// <summary>A whole server whose clock and tables a test moves, with one player who speaks to it without a game.</summary>
internal sealed class House : IDisposable
{
    public const long Minute = 60, Hour = 3600, Day = 24 * Hour;

    private sealed class Clock : TimeProvider
    {
        // Eight in the morning, wherever the test runs.
        public long Now = 1_800_000_000_000;
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
        public override DateTimeOffset GetUtcNow() => DateTimeOffset.FromUnixTimeMilliseconds(Volatile.Read(ref Now));
    }

    private readonly Clock clock = new();
    private readonly List<IDisposable> opened = [];

    /// <summary>The users of the machine, by the ports from which their programs call.</summary>
    private readonly ConcurrentDictionary<int, string> users = [];

    public House(Func<ServerOptions, ServerOptions>? change = null)
    {
        Server = LocalServerTests.Start(options => (change?.Invoke(options) ?? options) with
        {
            Time = clock,
            Log = Log.Enqueue,
            UserOf = (there, _) => users.GetValueOrDefault(there.Port, ""),
        });
        Player = Join("민수");
    }

    public LocalServer Server { get; }
    public WebPlayer Player { get; }
    public ConcurrentQueue<string> Log { get; } = [];
    public Accounts Accounts => Server.Context.Accounts;
    public CardRooms Rooms => Server.Context.Parts.OfType<CardRooms>().Single();

    /// <summary>What the player holds.</summary>
    public long this[Asset asset]
    {
        get => Accounts.Balance(Player.Id, asset);
        set => Accounts.Commit(ledger => ledger.Change(Player.Id, asset, value - ledger[Player.Id, asset], "test"));
    }

    public WebPlayer Join(string name)
    {
        var player = Wait(() => new WebPlayer(Server, name).SignIn());
        opened.Add(player);
        return player;
    }

    /// <summary>Somebody who asks a part of the server without a line to it.</summary>
    public static Caller Caller(string user = "", string from = "127.0.0.1", CancellationToken gone = default) =>
        new(IPEndPoint.Parse(from), new(IPAddress.Loopback, 0), (_, _) => user, gone);

    /// <summary>A player who has not signed in, in a program of another user of this machine.</summary>
    public WebPlayer Stranger(string user, string name = "")
    {
        var player = new WebPlayer(Server.Address, name, new SocketsHttpHandler
        {
            ConnectCallback = (context, _) => ValueTask.FromResult<Stream>(new NetworkStream(Dial(user, context.DnsEndPoint), true)),
        });
        opened.Add(player);
        return player;
    }

    /// <summary>A bare connection from a program of another user of this machine.</summary>
    public Socket Dial(string user, EndPoint to)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        users[((IPEndPoint)socket.LocalEndPoint!).Port] = user;
        socket.Connect(to);
        return socket;
    }

    public TReply Get<TReply>(IRequest<TReply> request, WebPlayer? by = null) where TReply : WebReply =>
        Wait(() => (by ?? Player).Get(request));

    public WebReply Send(object request, WebPlayer? by = null) => Wait(() => (by ?? Player).Send(request));

    public P_Popup Refused(object request) => Wait(() => Player.Refused(request));

    public ToC_LOBBY Lobby() => Get(new ToS_LOBBY());

    /// <summary>The request for a product, paid for if it costs won.</summary>
    public static ToS_PURCHASE_PRODUCT Order(string product) => new() { productId = product, options = new() { ["PAYMENT"] = "LOCAL" } };

    /// <summary>Leads the player into a slot machine, and gives the request that spins there with the smallest bet.</summary>
    public ToS_SLOTMACHINE_SPIN EnterMachine()
    {
        const string id = "prairie_wolf";
        var theme = new SlotMachines().Find(id)!.Theme;
        Get(new ToS_SLOTMACHINE_INFO { gameId = id });
        return new() { betPerLine = (int)theme.Bets[0], options = new() { ["rev"] = $"{theme.Revision}" } };
    }

    /// <summary>Notes a round of the player as a table would.</summary>
    public void Round(Asset asset, long bet, long win) => Accounts.Commit(ledger =>
    {
        ledger.Change(Player.Id, asset, win - bet, "test");
        ledger.Log(new(Player.Id, "POKER7", "test", asset, bet, win));
    });

    /// <summary>Moves the clock while the tables stand still.</summary>
    public void Skip(long seconds) => Interlocked.Add(ref clock.Now, seconds * 1000);

    /// <summary>Runs the tables until something is so, at most for so long; false when it never was.</summary>
    public bool Run(long seconds, Func<bool>? until = null)
    {
        var scheduler = Server.Context.Scheduler;
        // After this look the tables know of a clock that was moved.
        scheduler.RunDue();
        for (var end = scheduler.Now + seconds * 1000; until?.Invoke() != true; scheduler.RunDue())
        {
            if (scheduler.Now >= end) return false;
            Interlocked.Add(ref clock.Now, Math.Clamp((scheduler.Next ?? end) - scheduler.Now, 0, end - scheduler.Now));
        }
        return true;
    }

    /// <summary>Connects a player to one of the socket servers; what comes is put into the queue.</summary>
    public SocketLink Connect(WebPlayer player, SocketDialect dialect, IPEndPoint address, string key, ConcurrentQueue<SocketMessage> heard)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        var link = new SocketLink(socket, new PlayerSeal(dialect, player.Session, player.Token, key), heard.Enqueue).Start(address);
        opened.Add(link);
        Assert.True(SpinWait.SpinUntil(() => link.Connected, 20_000));
        link.Send(dialect == SocketDialect.Game
            ? new C2GS_ENTER_GAME { Credential = key }
            : new C2CS_LOGIN { Status = "LB", Credential = key });
        Await(() => !heard.IsEmpty);
        return link;
    }

    /// <summary>Brings a player to a table over a real connection.</summary>
    public SocketLink Sit(WebPlayer player, string type, string data, ConcurrentQueue<SocketMessage>? heard = null)
    {
        var way = Get(new ToS_ENTER_GAME { type = type, data = data }, player).connectGame!;
        return Connect(player, SocketDialect.Game, IPEndPoint.Parse($"{way.host}:{way.port}"), way.key!, heard ?? []);
    }

    /// <summary>Leads a player from the list of Baccarat rooms to a seat in the first, and bets for him.</summary>
    public BaccaratRoom BetAtBaccarat(SocketLink link, string channel, BaccaratBettingType area = BaccaratBettingType.TIE)
    {
        var room = Rooms.Baccarat.All.First(room => room.Setup.Channel.ID == channel);
        link.Send(new C2GS_BACCARAT_ROOM_ACTION { Action = RoomActionType.EnterRoom, EnterRoomId = room.Setup.Id });
        Await(() => room.Guests.Any(guest => !guest.Player.IsBot));
        Run(300, () => room.Step == BaccaratGameStep.BETTING);
        var own = room.Guests.First(guest => !guest.Player.IsBot);
        var seat = Enumerable.Range(1, BaccaratRoom.Seats).Except(room.Guests.Select(guest => guest.Seat)).First();
        room.Receive(own, new() { ActionType = BaccaratActionType.PlayerSitIn, ActionData = seat });
        room.Receive(own, new() { ActionType = BaccaratActionType.Betting, ActionData = BaccaratBets.Coin(0, area) });
        return room;
    }

    /// <summary>Gives sockets real time, and the tables what came over them, until something is so.</summary>
    public void Await(Func<bool> test) => Assert.True(SpinWait.SpinUntil(() => Run(0, test), 20_000));

    public void Dispose()
    {
        opened.ForEach(thing => thing.Dispose());
        Server.Dispose();
    }

    private static T Wait<T>(Func<Task<T>> work) => Task.Run(work).GetAwaiter().GetResult();
}

using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Server;

/// <summary>Listens on this machine and keeps the connections of players who log in with their web session.</summary>
public abstract class SocketServer : IDisposable
{
    /// <summary>
    /// Much of what a player sends is told to others, who must be able to keep up. No finger presses faster for long; what waited on a
    /// slow line may come all at once.
    /// </summary>
    internal const int FramesEachSecond = 20, FramesAtOnce = 200;

    /// <summary>A client logs in as soon as it is connected. No more than these may be about to.</summary>
    internal const int MostStrangers = 500;

    // A client speaks every 10 s, but may sleep for a minute and go on as if nothing had happened.
    private static readonly TimeSpan Silence = TimeSpan.FromSeconds(90);
    private static readonly TimeSpan LoginTime = TimeSpan.FromSeconds(10);

    private readonly ConcurrentDictionary<PlayerConnection, Caller> connections = new();
    private readonly OpenLines strangers = new(MostStrangers);
    private readonly ConcurrentDictionary<string, PlayerConnection> players = new();
    // By player, not by connection: connecting anew must not bring a new allowance.
    private readonly ConcurrentDictionary<string, Allowance> allowances = new();
    private readonly SocketDialect dialect;
    private readonly Socket listener = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    private readonly ITimer inspection;

    private protected SocketServer(SocketDialect dialect, ServerContext context)
    {
        this.dialect = dialect;
        Context = context;
        listener.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        listener.Listen();
        var interval = TimeSpan.FromSeconds(5);
        inspection = context.Time.CreateTimer(_ => DropSilent(), null, interval, interval);
        _ = Task.Run(Accept);
    }

    /// <summary>Where clients connect.</summary>
    public IPEndPoint Address => (IPEndPoint)listener.LocalEndPoint!;

    private protected ServerContext Context { get; }
    private protected long UnixMilliseconds => Context.Time.GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>Ends all connections.</summary>
    public void Dispose()
    {
        inspection.Dispose();
        listener.Dispose();
        foreach (var connection in connections.Keys) connection.Dispose();
    }

    /// <summary>The connection of a player who is logged in, or null.</summary>
    internal PlayerConnection? Find(string player) => players.GetValueOrDefault(player);

    /// <summary>The key under which a player who logs in with this message goes on, or null to refuse.</summary>
    private protected abstract string? Admit(PlayerConnection connection, SocketMessage login);

    /// <summary>A player has logged in. An older connection of the same player is ending and leaves before or after this.</summary>
    private protected abstract void Enter(PlayerConnection connection, SocketMessage login);

    /// <summary>A message of a player who is logged in.</summary>
    private protected abstract void Receive(PlayerConnection connection, SocketMessage message);

    /// <summary>The connection of a player who was logged in has ended.</summary>
    private protected abstract void Leave(PlayerConnection connection);

    /// <summary>Ends a connection whose player goes on with another one.</summary>
    private protected virtual void GiveWay(PlayerConnection connection) => connection.Dispose();

    private async Task Accept()
    {
        while (true)
        {
            try
            {
                _ = Serve(await listener.AcceptAsync());
            }
            catch (SocketException error) when (error.SocketErrorCode != SocketError.OperationAborted)
            {
                Context.Log.Write($"{dialect.Login}: a client could not be taken in: {error.Message}");
                await Task.Delay(100);
            }
            catch (Exception error) when (error is ObjectDisposedException or SocketException)
            {
                return;
            }
        }
    }

    private async Task Serve(Socket socket)
    {
        var connection = new PlayerConnection(dialect, Context, socket, Handle);
        var caller = new Caller((IPEndPoint)socket.RemoteEndPoint!, Address, Context.Options.UserOf, default);
        connections[connection] = caller;
        strangers.Add(caller, () =>
        {
            if (!connection.LoggedIn) connection.Dispose();
        });
        connection.Link.Start();
        await connection.Link.Ended;
        strangers.Remove(caller);
        if (connection.Link.Fault is { } fault)
            Context.Log.Write($"{dialect.Login}: closed the connection of {connection.Player}: {fault.Message}");
        connections.TryRemove(connection, out _);
        if (!connection.LoggedIn) return;
        players.TryRemove(new(connection.Player, connection));
        Guard(connection, () => Leave(connection));
    }

    private void Handle(PlayerConnection connection, SocketMessage message)
    {
        if (!allowances.GetOrAdd(connection.Player, static (_, time) => new(time, FramesEachSecond, FramesAtOnce), Context.Time).Take())
        {
            // The link ends with it and tells why.
            throw new InvalidDataException($"More than {FramesEachSecond} frames a second");
        }
        if (!connection.HasSession)
        {
            GiveWay(connection);
        }
        else if (connection.LoggedIn)
        {
            Guard(connection, () => Receive(connection, message));
        }
        else if (Admit(connection, message) is { } key)
        {
            connection.LogIn(key);
            strangers.Remove(connections[connection]);
            players.TryGetValue(connection.Player, out var old);
            players[connection.Player] = connection;
            if (old != null) GiveWay(old);
            if (!Guard(connection, () => Enter(connection, message))) connection.Dispose();
        }
        else
        {
            Context.Log.Write($"{dialect.Login}: refused {connection.Player}, who has no place here");
            connection.Dispose();
        }
    }

    // A fault in one room must not take the server with it, nor the player's connection.
    private bool Guard(PlayerConnection connection, Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception error)
        {
            Context.Log.Write($"{dialect.Login}: a message of {connection.Player} failed: {error}");
            return false;
        }
    }

    private void DropSilent()
    {
        foreach (var connection in connections.Keys)
            if (connection.Silent > (connection.LoggedIn ? Silence : LoginTime)) connection.Dispose();
    }
}

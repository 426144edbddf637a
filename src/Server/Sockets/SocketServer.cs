using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Server;

/// <summary>Finds the player and the access token of a web session; null when it has ended.</summary>
public delegate (string Player, string Token)? FindSession(string sessionId);

/// <summary>Listens on this machine and keeps the connections of players who log in with their web session.</summary>
public abstract class SocketServer : IDisposable
{
    // A client speaks every 10 s, but may sleep for a minute and go on as if nothing had happened.
    private static readonly TimeSpan Silence = TimeSpan.FromSeconds(75);
    private static readonly TimeSpan LoginTime = TimeSpan.FromSeconds(10);

    private readonly ConcurrentDictionary<PlayerConnection, bool> connections = new();
    private readonly ConcurrentDictionary<string, PlayerConnection> players = new();
    private readonly SocketDialect dialect;
    private readonly FindSession findSession;
    private readonly Socket listener = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    private readonly ITimer inspection;

    private protected SocketServer(SocketDialect dialect, FindSession findSession, int port, TimeProvider time, Action<string> log)
    {
        this.dialect = dialect;
        this.findSession = findSession;
        Time = time;
        Log = log;
        listener.Bind(new IPEndPoint(IPAddress.Loopback, port));
        listener.Listen();
        var interval = TimeSpan.FromSeconds(5);
        inspection = time.CreateTimer(_ => DropSilent(), null, interval, interval);
        _ = Task.Run(Accept);
    }

    /// <summary>Where clients connect.</summary>
    public IPEndPoint Address => (IPEndPoint)listener.LocalEndPoint!;

    private protected TimeProvider Time { get; }
    private protected Action<string> Log { get; }
    private protected long UnixMilliseconds => Time.GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>Ends all connections.</summary>
    public virtual void Dispose()
    {
        inspection.Dispose();
        listener.Dispose();
        foreach (var connection in connections.Keys) connection.Dispose();
    }

    /// <summary>The connection of a player who is logged in, or null.</summary>
    private protected PlayerConnection? Find(string player) => players.GetValueOrDefault(player);

    /// <summary>The key under which a player who logs in with this message goes on, or null to refuse.</summary>
    private protected abstract string? Admit(string player, SocketMessage login);

    /// <summary>A player has logged in. An older connection of the same player is ending and leaves before or after this.</summary>
    private protected abstract void Enter(PlayerConnection connection, SocketMessage login);

    /// <summary>A message of a player who is logged in.</summary>
    private protected abstract void Receive(PlayerConnection connection, SocketMessage message);

    /// <summary>The connection of a player who was logged in has ended.</summary>
    private protected abstract void Leave(PlayerConnection connection);

    private async Task Accept()
    {
        try
        {
            while (true) _ = Serve(await listener.AcceptAsync());
        }
        catch (Exception error) when (error is ObjectDisposedException or SocketException)
        {
            // The server has ended.
        }
    }

    private async Task Serve(Socket socket)
    {
        var connection = new PlayerConnection(dialect, findSession, Time);
        connections[connection] = true;
        connection.Start(socket, message => Handle(connection, message));
        if (await connection.Ended is { } fault) Log($"{dialect.Login}: closed the connection of {connection.Player}: {fault.Message}");
        connections.TryRemove(connection, out _);
        if (!connection.LoggedIn) return;
        players.TryRemove(new(connection.Player, connection));
        Guard(connection, () => Leave(connection));
    }

    private void Handle(PlayerConnection connection, SocketMessage message)
    {
        if (connection.LoggedIn)
        {
            Guard(connection, () => Receive(connection, message));
        }
        else if (Admit(connection.Player, message) is { } key)
        {
            connection.LogIn(key);
            players.TryGetValue(connection.Player, out var old);
            players[connection.Player] = connection;
            old?.Dispose();
            if (!Guard(connection, () => Enter(connection, message))) connection.Dispose();
        }
        else
        {
            Log($"{dialect.Login}: refused {connection.Player}, who has no place here");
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
            Log($"{dialect.Login}: a message of {connection.Player} failed: {error}");
            return false;
        }
    }

    private void DropSilent()
    {
        foreach (var connection in connections.Keys)
            if (connection.Silent > (connection.LoggedIn ? Silence : LoginTime)) connection.Dispose();
    }
}

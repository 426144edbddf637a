using System.Collections.Concurrent;
using System.Globalization;
using System.Security.Cryptography;

namespace Server;

/// <summary>The sockets of the card tables. A player comes with the ticket that the entry request gave.</summary>
public sealed class GameServer : SocketServer
{
    private readonly ConcurrentDictionary<string, (string Key, ITableHost Table)> tickets = new();

    internal GameServer(ServerContext context) : base(SocketDialect.Game, context) { }

    /// <summary>Lets a player connect to a table once; what it returns goes into the reply to the player's entry request.</summary>
    public P_ConnectGame Admit(string player, string channel, ITableHost table)
    {
        var key = RandomNumberGenerator.GetHexString(32, lowercase: true);
        tickets[player] = (key, table);
        return new P_ConnectGame
        {
            host = Address.Address.ToString(),
            port = Address.Port.ToString(CultureInfo.InvariantCulture),
            key = key,
            chnl = channel,
        };
    }

    /// <summary>He never came by the last way to a table that he was given.</summary>
    public bool IsMissing(string player) => tickets.ContainsKey(player);

    private protected override string? Admit(PlayerConnection connection, SocketMessage login)
    {
        if (!tickets.TryGetValue(connection.Player, out var ticket) || (login as C2GS_ENTER_GAME)?.Credential != ticket.Key
            || !tickets.TryRemove(new(connection.Player, ticket))) return null;
        connection.Table = ticket.Table;
        return ticket.Key;
    }

    private protected override void Enter(PlayerConnection connection, SocketMessage login) =>
        connection.Table!.Enter(connection, ((C2GS_ENTER_GAME)login).Voice);

    private protected override void Receive(PlayerConnection connection, SocketMessage message)
    {
        if (message is C2GS_HEARTBEAT) Context.Scheduler.Post(() => TellTime(connection));
        else connection.Table!.Receive(connection, message);
    }

    private protected override void Leave(PlayerConnection connection) => connection.Table!.Leave(connection);

    private protected override void GiveWay(PlayerConnection connection)
    {
        // Who has signed in on another device is told so by his session, which has ended with that.
        if (connection.HasSession) base.GiveWay(connection);
        else CardRooms.TurnAway(connection, why: null);
    }

    private void TellTime(PlayerConnection connection) =>
        connection.Send(new GS2C_HEARTBEAT { Time = Context.Scheduler.Now, ReceiverId = connection.Player });
}

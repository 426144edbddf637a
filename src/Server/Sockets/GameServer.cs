using System.Collections.Concurrent;
using System.Globalization;
using System.Security.Cryptography;

namespace Server;

/// <summary>The sockets of the card tables. A player comes with the ticket that the entry request gave.</summary>
public sealed class GameServer(FindSession findSession, int port, TimeProvider time, Action<string> log)
    : SocketServer(SocketDialect.Game, findSession, port, time, log)
{
    private readonly ConcurrentDictionary<string, (string Key, ITableHost Table)> tickets = new();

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

    private protected override string? Admit(string player, SocketMessage login) =>
        tickets.TryGetValue(player, out var ticket) && login is C2GS_ENTER_GAME enter && enter.Credential == ticket.Key ? ticket.Key : null;

    private protected override void Enter(PlayerConnection connection, SocketMessage login)
    {
        if (!tickets.TryRemove(connection.Player, out var ticket)) return;
        connection.Table = ticket.Table;
        ticket.Table.Enter(connection, ((C2GS_ENTER_GAME)login).Voice);
    }

    private protected override void Receive(PlayerConnection connection, SocketMessage message)
    {
        if (message is C2GS_HEARTBEAT) connection.Send(new GS2C_HEARTBEAT { Time = UnixMilliseconds, ReceiverId = connection.Player });
        else connection.Table?.Receive(connection, message);
    }

    private protected override void Leave(PlayerConnection connection) => connection.Table?.Leave(connection);
}

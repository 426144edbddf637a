using System.Collections.Concurrent;

namespace Server;

/// <summary>Now and then one of the server's people opens a friend room and calls a friend who stands in the lobby.</summary>
internal sealed class Callers(ServerContext context)
{
    private const int Minute = 60;

    private readonly Random chance = context.Chance("callers");

    /// <summary>The second of the tables' clock from which each player may be called.</summary>
    private readonly ConcurrentDictionary<string, long> next = new();

    /// <summary>A player is seen in the lobby. Any thread may say so.</summary>
    public void See(PlayerConnection connection)
    {
        if (context.Options.Company && context.Parts.OfType<CardRooms>().FirstOrDefault() is { } rooms)
            context.Scheduler.Post(() => Call(connection, rooms));
    }

    private void Call(PlayerConnection connection, CardRooms rooms)
    {
        var player = connection.Player;
        var now = context.Scheduler.Now / 1000;
        if (next.GetOrAdd(player, _ => now + chance.Next(3 * Minute, 10 * Minute)) > now)
            return;
        var (friends, channels) = context.Accounts.Commit(ledger =>
            (ledger.Read<FriendBook>(player, FriendBook.Name).Friends.ToArray(), Welcoming(ledger, player)));
        var free = friends.Select(context.Neighbours.Find).OfType<Neighbour>().Where(friend => !friend.Playing).ToArray();
        if (free.Length == 0 || channels.Length == 0)
        {
            next[player] = now + 5 * Minute;
            return;
        }
        var again = next[player] = now + chance.Next(20 * Minute, 60 * Minute);
        var host = free[chance.Next(free.Length)];
        // The notice stays until it is answered, the player goes elsewhere, or another one takes its place.
        bool Invited() => connection is { Status: CommunicationServer.Lobby, Link.Connected: true } && next[player] == again;
        if (rooms.OpenFor(host.Id, channels[chance.Next(channels.Length)], Invited) is not { } room)
            return;
        connection.Send(new CS2C_INVITE_GAME
        {
            PlayerId = host.Id,
            ChannelId = room.Channel.ID,
            RoomIdx = room.Number,
            Avatar = host.Avatar,
            Nickname = host.Nickname,
        });
    }

    /// <summary>The friend channels for chips that would let the player in.</summary>
    private TableRowChannel[] Welcoming(Ledger ledger, string player) => LossLimits.Refusal(ledger, player) != null ? [] :
    [
        .. context.Tables.Channels.Where(channel => CardRooms.KindOf(channel) == RoomKind.Friend
            && RoomSetup.AssetOf(channel) == Asset.Chip && RoomSetup.Welcomes(channel, asset => ledger[player, asset])),
    ];
}

using System.Collections.Concurrent;
using System.Security.Cryptography;

namespace Server;

/// <summary>Tells friends where their friends are, carries invitations to tables, and feeds the lobby's jackpot ticker.</summary>
public sealed class CommunicationServer : SocketServer, IServerPart
{
    /// <summary>Where a player is: in the lobby, where invitations reach, at a game, or not here.</summary>
    public const string Lobby = "LB", Game = "GR", Offline = "OFF";

    private readonly ConcurrentDictionary<string, string> keys = new();
    private readonly Callers callers;
    /// <summary>Whom each player has just invited: he is not asked again at once.</summary>
    private readonly Expiring<string> invited;
    /// <summary>What friends look like: a crowd that asks on and on where all its friends are would keep the accounts busy.</summary>
    private readonly Expiring<Profile> looks;

    internal CommunicationServer(ServerContext context) : base(SocketDialect.Communication, context)
    {
        callers = new(context);
        invited = new(context.Time, TimeSpan.FromSeconds(5));
        looks = new(context.Time, TimeSpan.FromSeconds(1));
    }

    public void AddHandlers(WebHandlers handlers) { }

    /// <summary>Tells a player who signs in where this server is and with which key to come.</summary>
    public void OnInit(WebCall call, ToC_INIT reply) => (reply.commSvrAddr, reply.commSvrKey) = (Address.ToString(), Key(call.Player));

    ValueTask IAsyncDisposable.DisposeAsync()
    {
        Dispose();
        return default;
    }

    /// <summary>Where a player is.</summary>
    public string Status(string player) => Find(player)?.Status ?? Context.Neighbours.Find(player)?.Status(Context.Now) ?? Offline;

    private protected override string? Admit(PlayerConnection connection, SocketMessage login) =>
        login is C2CS_LOGIN { Credential: { } credential } && credential == Key(connection.Player) ? credential : null;

    private protected override void Enter(PlayerConnection connection, SocketMessage login)
    {
        connection.Status = Known(((C2CS_LOGIN)login).Status);
        connection.JackpotPlace = Context.Jackpot.Count;
        // Games come here when they show the lobby.
        Context.Accounts.Commit(ledger => Attendance.GoOn(ledger, connection.Player));
        connection.Send(new CS2C_LOGIN { Time = UnixMilliseconds });
    }

    private protected override void Receive(PlayerConnection connection, SocketMessage message)
    {
        switch (message)
        {
            case C2CS_LOGIN:
                Enter(connection, message);
                break;
            case C2CS_HEARTBEAT:
                connection.Send(new CS2C_HEARTBEAT
                {
                    JackpotChip = Context.Jackpot.Pot, JackpotInfos = Context.Jackpot.News(ref connection.JackpotPlace),
                });
                if (connection.Status == Lobby) callers.See(connection);
                break;
            case C2CS_UPDATE_STATUS update:
                connection.Status = Known(update.Status);
                break;
            case C2CS_GET_FRIEND_STATUS:
                connection.Send(new CS2C_GET_FRIEND_STATUS { Status = [.. Friends(connection.Player).Select(Describe)] });
                break;
            // Where it leads is not for the inviter to say.
            case C2CS_INVITE_GAME { PlayerId: { } friend }:
                Invite(connection, friend);
                break;
            case C2CS_ACTION_INVITE { PlayerId: { } inviter } answer:
                Find(inviter)?.Send(new CS2C_ACTION_INVITE { PlayerId = connection.Player, Accept = answer.Accept });
                break;
        }
    }

    private protected override void Leave(PlayerConnection connection) { }

    private string Key(string player) => keys.GetOrAdd(player, static _ => RandomNumberGenerator.GetHexString(32, lowercase: true));

    private IEnumerable<string> Friends(string player) => Read<FriendBook>(player, FriendBook.Name).Friends;

    private T Read<T>(string player, string name) where T : new() => Context.Accounts.Commit(ledger => ledger.Read<T>(player, name));

    private static string Known(string? status) => status == Game ? Game : Lobby;

    private PlayerStatusInfo Describe(string player)
    {
        if (Context.Neighbours.Find(player) is { } person)
            return new PlayerStatusInfo { PlayerId = player, Status = Status(player), Nickname = person.Nickname, Avatar = person.Avatar };
        if (looks.Find(player) is not { } profile) looks.Put(player, profile = Read<Profile>(player, "profile"));
        return new PlayerStatusInfo { PlayerId = player, Status = Status(player), Nickname = profile.Nickname, Avatar = profile.Avatar };
    }

    private void Invite(PlayerConnection connection, string friend)
    {
        var rooms = Context.Parts.OfType<CardRooms>().FirstOrDefault();
        var room = rooms?.FriendRoomOf(connection.Player);
        var key = $"{connection.Player} {friend}";
        var comes = room != null && Status(friend) == Lobby && Friends(connection.Player).Contains(friend) && invited.Find(key) == null;
        if (comes) invited.Put(key, friend);
        if (comes && Context.Neighbours.Find(friend) != null)
        {
            rooms!.Invite(connection.Player, friend, room!, accepts =>
                connection.Send(new CS2C_ACTION_INVITE { PlayerId = friend, Accept = accepts }));
        }
        else if (comes && Find(friend) is { } guest)
        {
            var profile = Read<Profile>(connection.Player, "profile");
            guest.Send(new CS2C_INVITE_GAME
            {
                PlayerId = connection.Player,
                ChannelId = room!.Channel.ID,
                RoomIdx = room.Number,
                Avatar = profile.Avatar,
                Nickname = profile.Nickname,
            });
        }
        else
        {
            // Who cannot come is as good as one who refuses: the inviter then looks anew where the friends are.
            connection.Send(new CS2C_ACTION_INVITE { PlayerId = friend, Accept = false });
        }
    }
}

using System.Collections.Concurrent;
using System.Security.Cryptography;

namespace Server;

/// <summary>Tells friends where their friends are, carries invitations to tables, and feeds the lobby's jackpot ticker.</summary>
public sealed class CommunicationServer(
    ICommunity community, JackpotTicker jackpot, FindSession findSession, int port, TimeProvider time, Action<string> log)
    : SocketServer(SocketDialect.Communication, findSession, port, time, log)
{
    /// <summary>Where a player is: in the lobby, where invitations reach, at a game, or not here.</summary>
    public const string Lobby = "LB", Game = "GR", Offline = "OFF";

    private readonly ConcurrentDictionary<string, string> keys = new();

    /// <summary>The key with which a player logs in here, for the reply that begins the player's session.</summary>
    public string Key(string player) => keys.GetOrAdd(player, static _ => RandomNumberGenerator.GetHexString(32, lowercase: true));

    /// <summary>Where a player is.</summary>
    public string Status(string player) => Find(player)?.Status ?? Offline;

    private protected override string? Admit(string player, SocketMessage login) =>
        login is C2CS_LOGIN { Credential: { } credential } && credential == Key(player) ? credential : null;

    private protected override void Enter(PlayerConnection connection, SocketMessage login)
    {
        connection.Status = Known(((C2CS_LOGIN)login).Status);
        connection.JackpotPlace = jackpot.Count;
        connection.Send(new CS2C_LOGIN { Time = UnixMilliseconds });
    }

    private protected override void Receive(PlayerConnection connection, SocketMessage message)
    {
        switch (message)
        {
            case C2CS_HEARTBEAT:
                connection.Send(new CS2C_HEARTBEAT { JackpotChip = jackpot.Pot, JackpotInfos = jackpot.News(ref connection.JackpotPlace) });
                break;
            case C2CS_UPDATE_STATUS update:
                connection.Status = Known(update.Status);
                break;
            case C2CS_GET_FRIEND_STATUS:
                connection.Send(new CS2C_GET_FRIEND_STATUS { Status = [.. community.Friends(connection.Player).Select(Describe)] });
                break;
            case C2CS_INVITE_GAME { PlayerId: { } friend } invitation:
                Invite(connection, friend, invitation);
                break;
            case C2CS_ACTION_INVITE { PlayerId: { } inviter } answer:
                Find(inviter)?.Send(new CS2C_ACTION_INVITE { PlayerId = connection.Player, Accept = answer.Accept });
                break;
        }
    }

    private protected override void Leave(PlayerConnection connection) { }

    private static string Known(string? status) => status == Game ? Game : Lobby;

    private PlayerStatusInfo Describe(string player)
    {
        var (nickname, avatar) = community.Appearance(player);
        return new PlayerStatusInfo { PlayerId = player, Status = Status(player), Nickname = nickname, Avatar = avatar };
    }

    private void Invite(PlayerConnection connection, string friend, C2CS_INVITE_GAME invitation)
    {
        if (Find(friend) is { Status: Lobby } invited && community.Friends(connection.Player).Contains(friend))
        {
            var (nickname, avatar) = community.Appearance(connection.Player);
            invited.Send(new CS2C_INVITE_GAME
            {
                PlayerId = connection.Player,
                ChannelId = invitation.ChannelId,
                RoomIdx = invitation.RoomIdx,
                Avatar = avatar,
                Nickname = nickname,
            });
        }
        else
        {
            // Who cannot come is as good as one who refuses: the inviter then looks anew where the friends are.
            connection.Send(new CS2C_ACTION_INVITE { PlayerId = friend, Accept = false });
        }
    }
}

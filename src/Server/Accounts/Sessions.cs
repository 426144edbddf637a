using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>
/// Who is signed in. One session a player: a new sign-in ends the old one. None outlives the server's process: whoever listens at the
/// socket of one that has ended hears how a player logs in there, and could repeat it when it is back.
/// </summary>
public sealed class Sessions
{
    /// <summary>
    /// Every session id has this length and only letters and digits: socket logins put it before their text without a separator.
    /// </summary>
    public const int IdLength = 32;

    private sealed class Session(string player, string token)
    {
        public readonly string Player = player, Token = token;
        /// <summary>Another one has ended it. It is kept to tell its device why, until the next sign-in.</summary>
        public bool Replaced;
    }

    private readonly Accounts accounts;
    private readonly ConcurrentDictionary<string, Session> sessions = [];

    internal Sessions(Accounts accounts) => this.accounts = accounts;

    /// <summary>The player and the access token of a running session, or null. Sockets encipher their login with the token.</summary>
    public (string Player, string Token)? Find(string id) =>
        sessions.TryGetValue(id, out var session) && !session.Replaced ? (session.Player, session.Token) : null;

    /// <summary>The player whose session and token these are; an error when they belong to nobody any more.</summary>
    internal string Check(string id, string? token)
    {
        if (sessions.TryGetValue(id, out var session) && session.Replaced)
            throw new WebError("다른 기기에서 접속하여 이 기기의 접속을 종료합니다.", button: "확인=RESTART");
        if (session is null || token is null
            || !CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(session.Token), Encoding.UTF8.GetBytes(token)))
            throw new WebError("접속이 만료되었습니다. 다시 접속해 주세요.", button: "확인=RESTART");
        return session.Player;
    }

    /// <summary>Starts a session of a player and ends the one before.</summary>
    internal (string Id, string Token) Open(string player)
    {
        var id = RandomNumberGenerator.GetHexString(IdLength, lowercase: true);
        var token = RandomNumberGenerator.GetHexString(64, lowercase: true);
        accounts.Commit(ledger =>
        {
            ledger.DropReplies(player);
            foreach (var old in Of(player))
            {
                if (old.Value.Replaced)
                    sessions.TryRemove(old);
                old.Value.Replaced = true;
            }
            sessions[id] = new(player, token);
        });
        return (id, token);
    }

    /// <summary>Ends a player's session for good.</summary>
    internal void End(string player)
    {
        foreach (var session in Of(player).Where(session => !session.Value.Replaced))
            sessions.TryRemove(session);
    }

    private IEnumerable<KeyValuePair<string, Session>> Of(string player) => sessions.Where(session => session.Value.Player == player);
}

using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>Who is signed in. One session a player: a new sign-in ends the old one. Sessions outlive the server's process.</summary>
public sealed class Sessions
{
    /// <summary>
    /// Every session id has this length and only letters and digits: socket logins put it before their text without a separator.
    /// </summary>
    public const int IdLength = 32;

    /// <summary>What is kept of a session: the token itself only in memory.</summary>
    private sealed class Kept
    {
        public string Id = "", TokenHash = "";
    }

    private sealed class Session(string player, string tokenHash)
    {
        public readonly string Player = player, TokenHash = tokenHash;
        public string? Token;
        public bool Replaced;
        /// <summary>The session that this one ended. It is kept to tell its device why, until the next sign-in.</summary>
        public string Before = "";
    }

    private readonly Accounts accounts;
    private readonly ConcurrentDictionary<string, Session> sessions = [];

    internal Sessions(Accounts accounts)
    {
        this.accounts = accounts;
        accounts.Commit(ledger =>
        {
            foreach (var player in ledger.Players("session"))
            {
                var kept = ledger.Read<Kept>(player, "session");
                sessions[kept.Id] = new(player, kept.TokenHash);
            }
        });
    }

    /// <summary>The player and the access token of a running session, or null. Sockets encipher their login with the token.</summary>
    public (string Player, string Token)? Find(string id) =>
        sessions.TryGetValue(id, out var session) && session is { Replaced: false, Token: { } token } ? (session.Player, token) : null;

    /// <summary>The player whose session and token these are; an error when they belong to nobody any more.</summary>
    internal string Check(string id, string? token)
    {
        if (sessions.TryGetValue(id, out var session) && session.Replaced)
            throw new WebError("다른 기기에서 접속하여 이 기기의 접속을 종료합니다.", button: "확인=RESTART");
        if (session is null || token is null
            || !CryptographicOperations.FixedTimeEquals(Encoding.ASCII.GetBytes(session.TokenHash), Encoding.ASCII.GetBytes(Hash(token))))
            throw new WebError("접속이 만료되었습니다. 다시 접속해 주세요.", button: "확인=RESTART");
        session.Token = token;
        return session.Player;
    }

    /// <summary>Starts a session of a player and ends the one before.</summary>
    internal (string Id, string Token) Open(string player)
    {
        var id = RandomNumberGenerator.GetHexString(IdLength, lowercase: true);
        var token = RandomNumberGenerator.GetHexString(64, lowercase: true);
        accounts.Commit(ledger =>
        {
            var before = ledger.Read<Kept>(player, "session").Id;
            ledger.DropReplies(player);
            ledger.Write(player, "session", new Kept { Id = id, TokenHash = Hash(token) });
            if (sessions.TryGetValue(before, out var old))
            {
                old.Replaced = true;
                sessions.TryRemove(old.Before, out _);
            }
            sessions[id] = new(player, Hash(token)) { Token = token, Before = before };
        });
        return (id, token);
    }

    /// <summary>Ends a player's session for good.</summary>
    internal void End(string player) => accounts.Commit(ledger =>
    {
        sessions.TryRemove(ledger.Read<Kept>(player, "session").Id, out _);
        ledger.Write<Kept>(player, "session", null);
    });

    private static string Hash(string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)));
}

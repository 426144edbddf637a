using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>Who is signed in. One session a player: a new sign-in ends the old one. Sessions outlive the server's process.</summary>
public sealed class Sessions
{
    /// <summary>Every session id has this length and only letters and digits: socket logins put it before their text without a separator.</summary>
    public const int IdLength = 32;

    sealed class Session
    {
        public string Id = "";
        public string TokenHash = "";
    }

    readonly Accounts accounts;
    readonly ConcurrentDictionary<string, (string Player, string TokenHash)> sessions = [];

    internal Sessions(Accounts accounts)
    {
        this.accounts = accounts;
        accounts.Commit(ledger =>
        {
            foreach (var player in ledger.Players("session"))
            {
                var session = ledger.Read<Session>(player, "session");
                sessions[session.Id] = (player, session.TokenHash);
            }
        });
    }

    /// <summary>The player of a session, or null when it ended or never was.</summary>
    public string? Player(string id) => sessions.TryGetValue(id, out var session) ? session.Player : null;

    /// <summary>Whether this token belongs to this session.</summary>
    internal bool Accepts(string id, string token) => sessions.TryGetValue(id, out var session)
        && CryptographicOperations.FixedTimeEquals(Encoding.ASCII.GetBytes(session.TokenHash), Encoding.ASCII.GetBytes(Hash(token)));

    /// <summary>Starts a session of a player and ends the one before.</summary>
    internal (string Id, string Token) Open(string player)
    {
        var id = RandomNumberGenerator.GetHexString(IdLength, lowercase: true);
        var token = RandomNumberGenerator.GetHexString(64, lowercase: true);
        Close(player);
        accounts.Commit(ledger => ledger.Write(player, "session", new Session { Id = id, TokenHash = Hash(token) }));
        sessions[id] = (player, Hash(token));
        return (id, token);
    }

    /// <summary>Ends a player's session.</summary>
    internal void Close(string player) => accounts.Commit(ledger =>
    {
        sessions.TryRemove(ledger.Read<Session>(player, "session").Id, out _);
        ledger.Write<Session>(player, "session", null);
    });

    static string Hash(string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)));
}

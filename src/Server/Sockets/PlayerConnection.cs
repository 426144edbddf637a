using System.Net.Sockets;
using System.Text;

namespace Server;

/// <summary>The server's end of one player's connection: nameless until the login names a web session, then under a key of its own.</summary>
internal sealed class PlayerConnection(SocketDialect dialect, FindSession findSession, TimeProvider time) : ITableConnection, IFrameSeal, IDisposable
{
    private SocketLink link = null!;
    private FrameCipher? cipher;
    private long heard = time.GetTimestamp();

    public string Player { get; private set; } = "a stranger";

    /// <summary>Whether the login was accepted.</summary>
    public bool LoggedIn => cipher != null;

    /// <summary>The table at which the player is, on the game server.</summary>
    public ITableHost? Table { get; set; }

    /// <summary>Where the player is, as the communication server knows it.</summary>
    public volatile string Status = "";

    /// <summary>The first jackpot win that the player has not heard of.</summary>
    public int JackpotPlace;

    /// <summary>How long nothing has come.</summary>
    public TimeSpan Silent => time.GetElapsedTime(Volatile.Read(ref heard));

    /// <inheritdoc cref="SocketLink.Ended"/>
    public Task<Exception?> Ended => link.Ended;

    public void Start(Socket socket, Action<SocketMessage> received) => link = SocketLink.Accept(socket, this, received);

    /// <summary>Accepts the login: from now on everything is enciphered with this key.</summary>
    public void LogIn(string key) => cipher = new FrameCipher(key);

    public void Send(SocketMessage message) => link.Send(message);

    public void Close() => link.Close();

    public void Dispose() => link.Dispose();

    byte[] IFrameSeal.Seal(MessageId id, byte[] body) => id == dialect.Error ? body : cipher!.Encrypt(body);

    byte[] IFrameSeal.Open(MessageId id, byte[] payload)
    {
        Volatile.Write(ref heard, time.GetTimestamp());
        if (cipher != null) return cipher.Decrypt(payload);
        if (id != dialect.Login || payload.Length < Sessions.IdLength) throw new InvalidDataException($"{id} came before the login");
        var session = findSession(Encoding.ASCII.GetString(payload, 0, Sessions.IdLength))
            ?? throw new InvalidDataException("The web session has ended");
        Player = session.Player;
        return new FrameCipher(session.Token).Decrypt(payload.AsSpan(Sessions.IdLength));
    }
}

using System.Net.Sockets;
using System.Text;

namespace Server;

/// <summary>
/// The server's end of one player's connection: nameless until the login names a web session, then under a key of its own.
/// </summary>
internal sealed class PlayerConnection : ITableConnection, IFrameSeal, IDisposable
{
    /// <summary>No message of the client is anywhere near this size.</summary>
    private const int LongestFrame = 4096;

    private readonly SocketDialect dialect;
    private readonly ServerContext context;
    private FrameCipher? cipher;
    private string session = "";
    private long heard;

    public PlayerConnection(SocketDialect dialect, ServerContext context, Socket socket, Action<PlayerConnection, SocketMessage> received)
    {
        this.dialect = dialect;
        this.context = context;
        heard = context.Time.GetTimestamp();
        Link = new SocketLink(socket, this, message => received(this, message), LongestFrame);
    }

    public string Player { get; private set; } = "a stranger";

    /// <summary>Whether the web session of the login goes on. Who has signed in on another device plays there, and no longer here.</summary>
    public bool HasSession => context.Sessions.Find(session) != null;

    /// <summary>Whether the login was accepted.</summary>
    public bool LoggedIn => cipher != null;

    /// <summary>The table at which the player is, on the game server.</summary>
    public ITableHost? Table { get; set; }

    /// <summary>Where the player is, as the communication server knows it.</summary>
    public volatile string Status = "";

    /// <summary>The first jackpot win that the player has not heard of.</summary>
    public int JackpotPlace;

    /// <summary>How long nothing has come.</summary>
    public TimeSpan Silent => context.Time.GetElapsedTime(Volatile.Read(ref heard));

    public SocketLink Link { get; }

    /// <summary>Accepts the login: from now on everything is enciphered with this key.</summary>
    public void LogIn(string key) => cipher = new FrameCipher(key);

    public void Send(SocketMessage message) => Link.Send(message);

    public void Close() => Link.Close();

    public void Dispose() => Link.Dispose();

    byte[] IFrameSeal.Seal(MessageId id, byte[] body) => id == dialect.Error ? body : cipher!.Encrypt(body);

    byte[] IFrameSeal.Open(MessageId id, byte[] payload)
    {
        Volatile.Write(ref heard, context.Time.GetTimestamp());
        // A login has a cipher of its own, and may come again.
        if (id != dialect.Login) return (cipher ?? throw new InvalidDataException($"{id} came before the login")).Decrypt(payload);
        if (payload.Length < Sessions.IdLength) throw new InvalidDataException("The login names no web session");
        session = Encoding.ASCII.GetString(payload, 0, Sessions.IdLength);
        var (player, token) = context.Sessions.Find(session) ?? throw new InvalidDataException("The web session has ended");
        if (LoggedIn && player != Player) throw new InvalidDataException("The line belongs to another player");
        Player = player;
        return new FrameCipher(token).Decrypt(payload.AsSpan(Sessions.IdLength));
    }
}

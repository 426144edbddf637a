using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Client.Net;

/// <summary>
/// Knows the server of another program again by its key: nobody vouches for an address of this machine, and whoever listens there may
/// have taken its place. From its start to its end a game speaks with one key there.
/// </summary>
public sealed class KnownServer : cSingletonNative<KnownServer>
{
    private readonly App app = App.Current;
    private readonly ClientOptions options = App.Current.Service<ClientOptions>();
    private readonly Lock gate = new();
    private readonly HashSet<string> expected = [];
    private string? met;

    public KnownServer()
    {
        if (app.Prefs.GetText(Place) is { Length: > 0 } known) expected.Add(known);
    }

    /// <summary>The key of another server that has answered before the known one did. It was told nothing.</summary>
    public string? Stranger { get; private set; }

    /// <summary>
    /// Begins the names under which the game keeps what it has of its server, and what it tells only this one: no other server gets or
    /// changes any of it. Empty for the game's own server.
    /// </summary>
    public string Scope => options.OwnServer ? "" : (met ?? Origin) + "/";

    private string? Origin => ServerAddress.OriginOf(options.LobbyAddress);

    private string Place => Origin + "/key";

    /// <summary>The same for an account service, which may be elsewhere.</summary>
    public string ScopeOf(string service) => ServerAddress.OriginOf(service) is var origin && origin == Origin ? Scope : origin + "/";

    /// <summary>The player means this server too. What he has on the other one is kept for when that is back, which may be at once.</summary>
    public void Expect(string key)
    {
        lock (gate)
        {
            expected.Add(key);
            Stranger = null;
        }
    }

    /// <summary>Looks at who has answered, before he is told anything. Runs on other threads.</summary>
    internal bool Accepts(object connection, X509Certificate? certificate, X509Chain? chain, SslPolicyErrors errors)
    {
        // Elsewhere the system knows who may answer. A server there could send the game to one of this machine, and pass for that.
        if (!WebTransport.IsLocal(options.LobbyAddress) || !WebTransport.IsLocal($"https://{((SslStream)connection).TargetHostName}/"))
            return errors == SslPolicyErrors.None;
        var key = Convert.ToHexStringLower(SHA256.HashData(((X509Certificate2)certificate!).PublicKey.ExportSubjectPublicKeyInfo()));
        lock (gate)
        {
            if (met == null && (expected.Count == 0 || expected.Contains(key)))
            {
                met = key;
                app.Post(() => app.Prefs.Set(Place, key));
            }
            Stranger = met == null ? key : null;
            return met == key;
        }
    }
}

using System.Globalization;
using System.Net;
using System.Text.Json;
using Client.Net;
using Client.Ui;

namespace Client.Account;

/// <summary>How a sign-in with an account service has ended.</summary>
public enum SignInEnd { Done, Cancelled, Failed }

/// <summary>A stay with an account service.</summary>
/// <param name="ExpiresAt">The Unix second at which the access token ends.</param>
public sealed record AccountSession(string Name, string UserId = "", string AccessToken = "", string RefreshToken = "", long ExpiresAt = 0);

/// <summary>
/// Stands where a phone has a provider's own sign-in. An account is a name with a random secret that this device keeps for one
/// provider, which gives tokens for it.
/// </summary>
public sealed class AccountService : Node
{
    private const char Separator = '\n';

    // A token must last for the way to the server.
    private const int Margin = 60;

    private readonly string realm, kind, scope;
    private readonly SecretStore store;

    public AccountService(string realm, SecretStore store)
        : base(realm)
    {
        (this.realm, kind, this.store) = (realm, Realm.KindOf(realm), store);
        var (options, origin) = (App.Service<ClientOptions>(), ServerAddress.OriginOf(Address));
        // A server that got the secret or the tokens for another one could sign in there as the player.
        scope = options.OwnServer && origin == ServerAddress.OriginOf(options.LobbyAddress) ? "" : origin + "/";
        if (store.Find(SessionKey) is { } kept) Session = JsonSerializer.Deserialize<AccountSession>(kept);
    }

    /// <summary>Who is signed in; it outlives the game.</summary>
    public AccountSession? Session { get; private set; }

    /// <summary>The access token; empty when there is none or its time is up.</summary>
    public string Token => Session is { } session && session.ExpiresAt > Now + Margin ? session.AccessToken : "";

    /// <summary>Ends with "/".</summary>
    public string Address => ServiceSettings.GetInstance().Provider(realm);

    /// <summary>Who has signed in on this device, the last one first.</summary>
    private string[] Names => App.Prefs.GetText(NamesKey).Split(Separator, StringSplitOptions.RemoveEmptyEntries);

    private string NamesKey => scope + "SIGNIN_NAMES_" + kind;

    private string SessionKey => scope + "session/" + realm;

    private long Now => App.Clock.UnixMilliseconds / 1000;

    /// <summary>Lets the player choose an account of this device, or name a new one.</summary>
    public void Ask(Action<SignInEnd> onEnd) => PopupManager.GetInstance().Open<PopLocalSignIn>().Init(Names, name =>
    {
        if (name.Length == 0) onEnd(SignInEnd.Cancelled);
        else SignIn(Claim(name), end =>
        {
            var names = Names.Where(known => known != name).Prepend(name).Take(PopLocalSignIn.MostNames);
            if (end == SignInEnd.Done) App.Prefs.Set(NamesKey, string.Join(Separator, names));
            onEnd(end);
        });
    });

    /// <summary>Asks the provider for tokens. When no answer comes, the player may have it asked again.</summary>
    public void SignIn(Dictionary<string, string> grant, Action<SignInEnd> onEnd) => Run(Exchange(grant, onEnd));

    /// <summary>Gets a new token without asking the player.</summary>
    public void Refresh(Action<SignInEnd> onEnd)
    {
        if (Session is { } session) SignIn(Renewal(session), onEnd);
        else onEnd(SignInEnd.Failed);
    }

    /// <summary>The same, and waits for it; empty when none comes.</summary>
    public string RefreshNow() => Session is { } session && Take(WebTransport.Await(Request(Renewal(session)))) ? Token : "";

    /// <summary>Forgets the stay. Its token holds until it ends by itself, for a sign-in with the game may still be on its way.</summary>
    public void SignOut()
    {
        StopRoutines();
        Keep(null);
    }

    /// <summary>Signs out, and ends the stay at the provider too.</summary>
    public void Revoke()
    {
        if (Session is { } session)
            WebTransport.GetInstance().PostForm(Address + "revoke", new() { ["token"] = session.RefreshToken }, static _ => true);
        SignOut();
    }

    /// <summary>Offers the name of who is signed in no more. His secret stays: by it the server knows that he is no new player.</summary>
    public void ForgetName() => App.Prefs.Set(NamesKey, string.Join(Separator, Names.Where(name => name != Session?.Name)));

    internal void Keep(AccountSession? session)
    {
        Session = session;
        store.Set(SessionKey, session == null ? null : JsonSerializer.Serialize(session));
    }

    private Dictionary<string, string> Claim(string name) =>
        new() { ["grant_type"] = "device_secret", ["name"] = name, ["secret"] = store.SecretOf(scope + SecretStore.KeyOf(kind, name)) };

    // A stay that an older game began has no tokens yet.
    private Dictionary<string, string> Renewal(AccountSession session) => session.RefreshToken.Length == 0
        ? Claim(session.Name)
        : new() { ["grant_type"] = "refresh_token", ["refresh_token"] = session.RefreshToken };

    private Task<Dictionary<string, string>> Request(Dictionary<string, string> grant) =>
        WebTransport.GetInstance().PostForm(Address + "token", grant, WebTransport.ReadTexts);

    private IEnumerator<Wait> Exchange(Dictionary<string, string> grant, Action<SignInEnd> onEnd)
    {
        var answer = Request(grant);
        yield return Wait.For(answer);
        if (answer.Exception?.InnerException is HttpRequestException { StatusCode: null })
            WebServerManager.GetInstance().Screens.NetworkError(() => SignIn(grant, onEnd));
        else onEnd(Take(answer) ? SignInEnd.Done : SignInEnd.Failed);
    }

    private bool Take(Task<Dictionary<string, string>> answer)
    {
        if (answer.Exception?.InnerException is HttpRequestException { StatusCode: HttpStatusCode.BadRequest }) Keep(null);
        if (!answer.IsCompletedSuccessfully) return false;
        string Text(string key) => answer.Result.GetValueOrDefault(key, "");
        long seconds = long.TryParse(Text("expires_in"), CultureInfo.InvariantCulture, out long given) ? given : 0;
        Keep(new(Text("name"), Text("user_id"), Text("access_token"), Text("refresh_token"), Now + seconds));
        return Token.Length > 0;
    }
}

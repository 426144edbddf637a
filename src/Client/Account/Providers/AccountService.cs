using System.Globalization;
using System.Net;
using System.Text.Json;
using Client.Net;
using Client.Ui;

namespace Client.Account;

/// <summary>How a sign-in with an account service has ended.</summary>
public enum SignInEnd
{
    Done,
    Cancelled,
    Failed,

    /// <summary>Another server answers than the one that knows the account. It was told nothing.</summary>
    Stranger,

    /// <summary>The server was asked at another port than its own, where it proves nothing.</summary>
    Relayed,

    /// <summary>A new player wants to be called as somebody else is.</summary>
    NameTaken,
}

/// <summary>A stay with an account service.</summary>
/// <param name="ExpiresAt">The Unix second at which the access token ends.</param>
/// <param name="ServerKey">Proves that it is the same server, see <see cref="ServerProof"/>.</param>
public sealed record AccountSession(
    string Name, string UserId, string AccessToken, string RefreshToken, long ExpiresAt, string ServerKey = "");

/// <summary>
/// Stands where a phone has a provider's own sign-in. An account is a name with a random secret that this device keeps for one
/// provider, which gives tokens for it.
/// </summary>
public sealed class AccountService : Node
{
    private const char Separator = '\n', Inner = '\t';
    private const string ServerKey = "/server";

    /// <summary>Stands behind what would otherwise be called as something else is.</summary>
    private const string More = "+";

    // A token must last for the way to the server.
    private const int Margin = 60;

    private readonly string realm, kind, scope;
    private readonly SecretStore store;
    private string lastKey = "";

    public AccountService(string realm, SecretStore store)
        : base(realm)
    {
        this.realm = realm;
        kind = Realm.KindOf(realm);
        this.store = store;
        var options = App.Service<ClientOptions>();
        var origin = ServerAddress.OriginOf(Address);
        // A server that got the secret or the tokens for another one could sign in there as the player.
        scope = options.OwnServer && origin == ServerAddress.OriginOf(options.LobbyAddress) ? "" : origin + "/";
        // Another server may have come since: a new token is asked for, and before that its proof.
        if (store.Find(SessionKey) is { } kept) Session = JsonSerializer.Deserialize<AccountSession>(kept)! with { ExpiresAt = 0 };
    }

    /// <summary>Who is signed in; it outlives the game.</summary>
    public AccountSession? Session { get; private set; }

    /// <summary>The access token; empty when there is none or its time is up.</summary>
    public string Token => Session is { } session && session.ExpiresAt > Now + Margin ? session.AccessToken : "";

    /// <summary>
    /// The key that came with the last token, if the game's server gave it; else empty. It stays after signing out, as the token does.
    /// </summary>
    public string TokenSource => ServerAddress.IsOwn(Address) ? lastKey : "";

    /// <summary>Ends with "/".</summary>
    public string Address => ServiceSettings.GetInstance().Provider(realm);

    /// <summary>An account of this device: the name under which it was made, and what its player is called now.</summary>
    private sealed record Known(string Name, string Nickname);

    /// <summary>Who has signed in on this device, the last one first.</summary>
    private List<Known> Players
    {
        get => [.. App.Prefs.GetText(NamesKey).Split(Separator, StringSplitOptions.RemoveEmptyEntries)
            .Select(line => line.Split(Inner)).Select(parts => new Known(parts[0], parts[^1]))];
        set => App.Prefs.Set(NamesKey, string.Join(Separator, value.Select(player => $"{player.Name}{Inner}{player.Nickname}")));
    }

    private string Provider => LocalizingManager.GetStr("provider_" + realm);

    private string Title => LocalizingManager.GetStr("signin_title", Provider);

    private string NamesKey => scope + "SIGNIN_NAMES_" + kind;

    private string SessionKey => scope + "session/" + realm;

    private long Now => App.Clock.UnixMilliseconds / 1000;

    /// <summary>Lets the player choose an account of this device, or name a new one.</summary>
    public void Ask(Action<SignInEnd> onEnd) => Ask(onEnd, "");

    private PopLocalSignIn Ask(Action<SignInEnd> onEnd, string typed)
    {
        var form = PopupManager.GetInstance().Open<PopLocalSignIn>();
        form.Init(Title, [.. Players.Take(PopLocalSignIn.MostNames).Select(player => player.Nickname)], typed, name =>
        {
            if (name.Length == 0) onEnd(SignInEnd.Cancelled);
            else if (Called(name) is { } player) Enter(player.Name, onEnd);
            else if (Players.Find(player => player.Name == name) is { } renamed)
                Confirm(LocalizingManager.GetStr("signin_renamed", Markup.Escape(name), Markup.Escape(renamed.Nickname)), name, onEnd);
            else if (store.Find(SecretOf(name)) != null) Enter(name, onEnd);
            else if (!NicknameRule.IsLegible(name)) Ask(onEnd, name).Refuse("signin_letters");
            else Confirm(LocalizingManager.GetStr("signin_new", Markup.Escape(name), Provider), name, onEnd);
        });
        return form;
    }

    // Names that differ in capital letters only are of two servers, which were at this address one after the other.
    private Known? Called(string name) => Players.Find(player => player.Nickname == name)
        ?? Players.Find(player => player.Nickname.Equals(name, StringComparison.OrdinalIgnoreCase));

    // Who means another account, or another provider, finds his way back to the form.
    private void Confirm(string question, string name, Action<SignInEnd> onEnd)
    {
        var popup = PopCommon.Create(Title, question, LocalizingManager.GetStr("btn_yes"), LocalizingManager.GetStr("btn_no"));
        popup.BackRefuses = true;
        popup.OnSubmit += () => Enter(name, onEnd);
        popup.OnCancel += () => Ask(onEnd, name);
    }

    private void Enter(string name, Action<SignInEnd> onEnd) => SignIn(name, SecretOf(name), end =>
    {
        if (end == SignInEnd.NameTaken) Ask(onEnd, name).Refuse("signin_taken");
        else if (end == SignInEnd.Relayed) Ask(onEnd, name).Refuse("signin_relayed");
        else onEnd(end);
    });

    /// <summary>Asks the provider for tokens. When no answer comes, the player may have it asked again.</summary>
    /// <param name="serverKey">What the server must prove to have before it sees the grant; empty when none is known yet.</param>
    public void SignIn(Dictionary<string, string> grant, string serverKey, Action<SignInEnd> onEnd) =>
        Run(Exchange(grant, serverKey, onEnd));

    /// <summary>Gets a new token without asking the player.</summary>
    public void Refresh(Action<SignInEnd> onEnd)
    {
        if (Session is { } session) SignIn(Renewal(session), session.ServerKey, onEnd);
        else onEnd(SignInEnd.Failed);
    }

    /// <summary>The same, and waits for it; empty when none comes.</summary>
    public string RefreshNow() =>
        Session is { } session && ProveNow(session) && Take(WebTransport.Await(Request(Renewal(session)))) ? Token : "";

    /// <summary>Forgets the stay. Its token holds until it ends by itself, for a sign-in with the game may still be on its way.</summary>
    public void SignOut()
    {
        StopRoutines();
        Keep(null);
    }

    /// <summary>Signs out, and ends the stay at the provider too.</summary>
    public void Revoke()
    {
        if (Session is { } session && ProveNow(session))
            WebTransport.GetInstance().PostForm(Address + "revoke", new() { ["token"] = session.RefreshToken }, static _ => true);
        SignOut();
    }

    /// <summary>Offers who is signed in no more. His secret stays: by it the server knows that he is no new player.</summary>
    public void ForgetName() => Players = Players.FindAll(player => player.Name != Session?.Name);

    /// <summary>
    /// Notes what the player who is signed in is called now: so he will look for his account. What another account is offered as stays its
    /// own: on another server somebody may have the same nickname.
    /// </summary>
    public void NoteNickname(string nickname)
    {
        if (Players.Exists(player => player.Nickname == nickname)) return;
        Players = [.. Players.Select(player => player.Name == Session?.Name ? player with { Nickname = nickname } : player)];
    }

    private void Keep(AccountSession? session)
    {
        Session = session;
        if (session != null) lastKey = session.ServerKey;
        store.Set(SessionKey, session == null ? null : JsonSerializer.Serialize(session));
    }

    private string SecretOf(string name) => scope + SecretStore.KeyOf(kind, name);

    // A name may have several secrets: one for each server that was at this address.
    private void SignIn(string name, string secret, Action<SignInEnd> onEnd) =>
        SignIn(Claim(name, secret), store.Find(secret + ServerKey) ?? "", end =>
        {
            if (end == SignInEnd.Stranger)
            {
                SignIn(name, secret + More, onEnd);
                return;
            }
            if (end == SignInEnd.Done)
            {
                store.Set(secret + ServerKey, Session!.ServerKey);
                var players = Players;
                var entered = players.Find(player => player.Name == name) ?? new(name, name);
                Players = [entered, .. players.Where(player => player != entered)];
            }
            onEnd(end);
        });

    private Dictionary<string, string> Claim(string name, string secret) =>
        new() { ["grant_type"] = "device_secret", ["name"] = name, ["secret"] = store.SecretOf(secret) };

    private static Dictionary<string, string> Renewal(AccountSession session) =>
        new() { ["grant_type"] = "refresh_token", ["refresh_token"] = session.RefreshToken };

    /// <summary>Asks whether it is the server that gave this key. The own one runs in this very program.</summary>
    private Task<bool> Prove(string serverKey) =>
        scope.Length == 0 || serverKey.Length == 0 ? Task.FromResult(true) : KnownServer.Prove(Address, serverKey);

    private bool ProveNow(AccountSession session) => IsKnown(WebTransport.Await(Prove(session.ServerKey)));

    /// <summary>Takes the proof. Who is signed in with another server is so no more.</summary>
    private bool IsKnown(Task<bool> proof)
    {
        if (proof is { IsCompletedSuccessfully: true, Result: true }) return true;
        if (!WebTransport.IsUnanswered(proof)) Keep(null);
        return false;
    }

    private Task<Dictionary<string, string>> Request(Dictionary<string, string> grant) =>
        WebTransport.GetInstance().PostForm(Address + "token", grant, WebTransport.ReadTexts);

    private IEnumerator<Wait> Exchange(Dictionary<string, string> grant, string serverKey, Action<SignInEnd> onEnd)
    {
        var proof = Prove(serverKey);
        yield return Wait.For(proof);
        var answer = IsKnown(proof) ? Request(grant) : null;
        if (answer != null) yield return Wait.For(answer);
        if (WebTransport.IsUnanswered(answer ?? (Task)proof))
        {
            yield return Wait.For(WebServerManager.GetInstance().NoAnswer());
            SignIn(grant, serverKey, onEnd);
        }
        else if (answer == null) onEnd(SignInEnd.Stranger);
        else if (!Take(answer)) onEnd(StatusOf(answer) == HttpStatusCode.Conflict ? SignInEnd.NameTaken : SignInEnd.Failed);
        else
        {
            // What cannot be proven at once never will be, and the stay would end at its first renewal without a word.
            if (serverKey.Length == 0)
            {
                proof = Prove(Session!.ServerKey);
                yield return Wait.For(proof);
                IsKnown(proof);
            }
            onEnd(Session == null ? SignInEnd.Relayed : SignInEnd.Done);
        }
    }

    private static HttpStatusCode? StatusOf(Task exchange) => (exchange.Exception?.InnerException as HttpRequestException)?.StatusCode;

    private bool Take(Task<Dictionary<string, string>> answer)
    {
        if (StatusOf(answer) == HttpStatusCode.BadRequest) Keep(null);
        if (!answer.IsCompletedSuccessfully) return false;
        string Text(string key) => answer.Result.GetValueOrDefault(key, "");
        var seconds = long.TryParse(Text("expires_in"), CultureInfo.InvariantCulture, out var given) ? given : 0;
        Keep(new(Text("name"), Text("user_id"), Text("access_token"), Text("refresh_token"), Now + seconds, Text("server_key")));
        return Token.Length > 0;
    }
}

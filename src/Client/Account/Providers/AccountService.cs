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

    /// <summary>A new player wants to be called as somebody else is.</summary>
    NameTaken,
}

/// <summary>A stay with an account service.</summary>
/// <param name="ExpiresAt">The Unix second at which the access token ends.</param>
public sealed record AccountSession(string Name, string UserId, string AccessToken, string RefreshToken, long ExpiresAt);

/// <summary>
/// Stands where a phone has a provider's own sign-in. An account is a name with a random secret that this device keeps for one
/// provider, which gives tokens for it.
/// </summary>
public sealed class AccountService : Node
{
    private const char Separator = '\n', Inner = '\t';

    // A token must last for the way to the server.
    private const int Margin = 60;

    private readonly string realm, kind;
    private readonly SecretStore store;

    public AccountService(string realm, SecretStore store)
        : base(realm)
    {
        this.realm = realm;
        kind = Realm.KindOf(realm);
        this.store = store;
    }

    /// <summary>Who is signed in; it outlives the game.</summary>
    public AccountSession? Session
    {
        get => store.Find(SessionKey) is { } kept ? JsonSerializer.Deserialize<AccountSession>(kept) : null;
        private set => store.Set(SessionKey, value == null ? null : JsonSerializer.Serialize(value));
    }

    /// <summary>The access token; empty when there is none or its time is up.</summary>
    public string Token => Session is { } session && session.ExpiresAt > Now + Margin ? session.AccessToken : "";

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

    // A server that got the secret or the tokens for another one could sign in there as the player.
    private string Scope => KnownServer.GetInstance().ScopeOf(Address);

    private string NamesKey => Scope + "SIGNIN_NAMES_" + kind;

    private string SessionKey => Scope + "session/" + realm;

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

    private Known? Called(string name) =>
        Players.Find(player => player.Nickname.Equals(name, StringComparison.OrdinalIgnoreCase));

    // Who means another account, or another provider, finds his way back to the form.
    private void Confirm(string question, string name, Action<SignInEnd> onEnd)
    {
        var popup = PopCommon.Create(Title, question, LocalizingManager.GetStr("btn_yes"), LocalizingManager.GetStr("btn_no"));
        popup.BackRefuses = true;
        popup.OnSubmit += () => Enter(name, onEnd);
        popup.OnCancel += () => Ask(onEnd, name);
    }

    private void Enter(string name, Action<SignInEnd> onEnd) => SignIn(Claim(name), end =>
    {
        if (end == SignInEnd.NameTaken)
        {
            Ask(onEnd, name).Refuse("signin_taken");
            return;
        }
        if (end == SignInEnd.Done)
        {
            var players = Players;
            var entered = players.Find(player => player.Name == name) ?? new(name, name);
            Players = [entered, .. players.Where(player => player != entered)];
        }
        onEnd(end);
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
        Session = null;
    }

    /// <summary>Signs out, and ends the stay at the provider too.</summary>
    public void Revoke()
    {
        if (Session is { } session)
            WebTransport.GetInstance().PostForm(Address + "revoke", new() { ["token"] = session.RefreshToken }, static _ => true);
        SignOut();
    }

    /// <summary>Offers who is signed in no more. His secret stays: by it the server knows that he is no new player.</summary>
    public void ForgetName() => Players = Players.FindAll(player => player.Name != Session?.Name);

    /// <summary>
    /// Notes what the player who is signed in is called now: so he will look for his account. What another one is offered as stays its own.
    /// </summary>
    public void NoteNickname(string nickname)
    {
        if (Players.Exists(player => player.Nickname == nickname)) return;
        Players = [.. Players.Select(player => player.Name == Session?.Name ? player with { Nickname = nickname } : player)];
    }

    private string SecretOf(string name) => Scope + SecretStore.KeyOf(kind, name);

    private Dictionary<string, string> Claim(string name) =>
        new() { ["grant_type"] = "device_secret", ["name"] = name, ["secret"] = store.SecretOf(SecretOf(name)) };

    private static Dictionary<string, string> Renewal(AccountSession session) =>
        new() { ["grant_type"] = "refresh_token", ["refresh_token"] = session.RefreshToken };

    private Task<Dictionary<string, string>> Request(Dictionary<string, string> grant) =>
        WebTransport.GetInstance().PostForm(Address + "token", grant, WebTransport.ReadTexts);

    private IEnumerator<Wait> Exchange(Dictionary<string, string> grant, Action<SignInEnd> onEnd)
    {
        var answer = Request(grant);
        yield return Wait.For(answer);
        if (WebTransport.IsUnanswered(answer))
        {
            yield return Wait.For(WebServerManager.GetInstance().NoAnswer());
            SignIn(grant, onEnd);
        }
        else if (Take(answer)) onEnd(SignInEnd.Done);
        else onEnd(StatusOf(answer) == HttpStatusCode.Conflict ? SignInEnd.NameTaken : SignInEnd.Failed);
    }

    private static HttpStatusCode? StatusOf(Task exchange) => (exchange.Exception?.InnerException as HttpRequestException)?.StatusCode;

    private bool Take(Task<Dictionary<string, string>> answer)
    {
        if (StatusOf(answer) == HttpStatusCode.BadRequest) Session = null;
        if (!answer.IsCompletedSuccessfully) return false;
        string Text(string key) => answer.Result.GetValueOrDefault(key, "");
        var seconds = long.TryParse(Text("expires_in"), CultureInfo.InvariantCulture, out var given) ? given : 0;
        Session = new(Text("name"), Text("user_id"), Text("access_token"), Text("refresh_token"), Now + seconds);
        return Token.Length > 0;
    }
}

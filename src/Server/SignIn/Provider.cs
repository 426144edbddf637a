using System.Buffers.Text;
using System.Net;
using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>
/// Plays the outside account services, each below "provider/REALM/". An account is a secret that its device has made and keeps; the name
/// only says what to call it. Browsers come by the authorise page, with a code as in OAuth.
/// </summary>
internal sealed class Provider(ServerContext context) : IServerPart
{
    private const int LongestName = 40;

    private readonly ProviderTokens tokens = new(context);
    private readonly Expiring<Code> codes = new(context.Time, TimeSpan.FromMinutes(5));

    private sealed record Code(string Realm, Login Login, string Redirect, string State, string Challenge);

    public void AddHandlers(WebHandlers handlers) => handlers.AddRoute("provider", Answer);

    public void Start() => tokens.DropExpired();

    /// <summary>The id by which a provider shows an account.</summary>
    public static string IdOf(string login) => SecretStore.Hash(login)[..20];

    private string Relay => $"{context.Address}provider/{Realm.Naver}/relay";

    private RouteAnswer Answer(RouteCall call) => call.Path is [Realm.Google or Realm.Firebase or Realm.Naver, var what]
        ? (call.Method, what) switch
        {
            ("GET", "status") => new(),
            // Only developers come through a browser. What they have begun is kept, so others could fill the memory with it.
            ("GET" or "POST", "authorize") when context.Options.TakesNames => Authorise(call.Path[0], call),
            ("GET", "relay") => PassOn(call),
            ("POST", "token") => Token(call.Path[0], call) ?? RouteAnswer.Refusal("invalid_grant"),
            ("POST", "revoke") => Revoke(call.Path[0], call),
            ("GET", "profile") => Profile(call.Path[0], call),
            _ => RouteAnswer.NotFound,
        }
        : RouteAnswer.NotFound;

    private RouteAnswer? Token(string realm, RouteCall call)
    {
        if (call["grant_type"] == "refresh_token")
            return tokens.Refresh(realm, call["refresh_token"]);
        var login = (call["grant_type"], realm) switch
        {
            ("device_secret", not Realm.Firebase) => OfDevice(Realm.KindOf(realm), call["name"], call["secret"]),
            ("google_credential", Realm.Firebase) => tokens.Find(Realm.Google, call["id_token"]),
            ("authorization_code", _) => Redeem(realm, call),
            _ => null,
        };
        if (login is null)
            return null;
        if (context.Accounts.Commit(ledger => Login.PlayerOf(ledger, login.Key)) is "" and var before)
        {
            // The device asks for the name as a nickname: who wants a taken one can still choose another.
            if (call["grant_type"] == "device_secret" && context.Nicknames.Has(login.Name))
                return RouteAnswer.Refusal("name_taken", HttpStatusCode.Conflict);
            if (!context.Newcomers.Take(call.Caller, login.Creation(before)))
                return RouteAnswer.Refusal("temporarily_unavailable", HttpStatusCode.TooManyRequests);
        }
        return tokens.Grant(realm, login);
    }

    private Login? OfDevice(string kind, string name, string secret) =>
        !SecretStore.IsSecret(secret) || name.Length is 0 or > LongestName
            ? null
            : new("account/" + SecretStore.KeyOf(kind, secret), name);

    // A code is used up by a wrong try too.
    private Login? Redeem(string realm, RouteCall call)
    {
        if (codes.Take(call["code"]) is not { } code || code.Realm != realm)
            return null;
        var challenge = Base64Url.EncodeToString(SHA256.HashData(Encoding.ASCII.GetBytes(call["code_verifier"])));
        var proven = realm == Realm.Naver
            ? call["state"] == code.State
            : challenge == code.Challenge && call["redirect_uri"] == code.Redirect;
        return proven && SecretStore.Hash(call["client_secret"]) == SecretStore.Hash(context.Options.ProviderSecret) ? code.Login : null;
    }

    private RouteAnswer Authorise(string realm, RouteCall call)
    {
        var redirect = call["redirect_uri"];
        var state = call["state"];
        var sound = realm == Realm.Naver
            ? redirect == Relay
            : realm == Realm.Google && IsLoopback(redirect) && call["code_challenge"] != "" && call["code_challenge_method"] == "S256";
        if (!sound || state == "" || call["response_type"] != "code")
            return RouteAnswer.Refusal("invalid_request");
        if (call.Method == "GET")
        {
            var fields = call.Fields.Where(field => field.Key != "name").Select(field => Html.Hidden(field.Key, field.Value));
            return RouteAnswer.Page("<h1>로그인</h1><p>이름을 비워 두시면 취소됩니다.</p>"
                + Html.Form("계속", fields.Append(Html.Field("name", "이름", "이름을 입력해 주세요", LongestName))));
        }
        // A browser keeps no secret, so it gets a new account each time: a name alone opens none.
        var outcome = OfDevice(Realm.KindOf(realm), call["name"].Trim(), SecretStore.NewSecret()) is { } login
            ? "code=" + codes.Add(new(realm, login, redirect, state, call["code_challenge"]))
            : "error=access_denied";
        return RouteAnswer.Redirect($"{new Uri(redirect).AbsoluteUri}?{outcome}&state={Uri.EscapeDataString(state)}");
    }

    // The state begins with the port on which the game waits.
    private static RouteAnswer PassOn(RouteCall call) => ushort.TryParse(call["state"].Split('.')[0], out var port)
        ? RouteAnswer.Redirect($"http://{IPAddress.Loopback}:{port}/?"
            + string.Join('&', call.Fields.Select(field => $"{Uri.EscapeDataString(field.Key)}={Uri.EscapeDataString(field.Value)}")))
        : RouteAnswer.Refusal("invalid_request");

    private RouteAnswer Revoke(string realm, RouteCall call)
    {
        tokens.Revoke(realm, call["token"]);
        return new();
    }

    private RouteAnswer Profile(string realm, RouteCall call)
    {
        if (tokens.Find(realm, call.Bearer) is not var (key, name))
            return RouteAnswer.Refusal("invalid_token", HttpStatusCode.Unauthorized);
        return RouteAnswer.Json(realm == Realm.Naver
            ? new { resultcode = "00", message = "success", response = new { id = IdOf(key), name } }
            : new { sub = IdOf(key), name, given_name = name, family_name = "", picture = "" });
    }

    private static bool IsLoopback(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri is { Scheme: "http", IsLoopback: true, Query: "", Fragment: "" };
}

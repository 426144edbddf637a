namespace Server;

/// <summary>The provider's tokens: random, kept only as hashes, and good until their time is up or their sign-in is revoked.</summary>
internal sealed class ProviderTokens(ServerContext context)
{
    private const string Name = "token";
    private const int AccessSeconds = 3600, RefreshSeconds = 60 * 86_400;

    /// <summary>Anybody can sign in to an account of his own again and again: its oldest sign-in ends then.</summary>
    private const int MostSignIns = 10;

    private sealed class Token
    {
        public string Realm = "", Login = "", Name = "";
        public long Until;

        /// <summary>The key of the refresh token from which an access token comes; empty for a refresh token.</summary>
        public string Source = "";

        /// <summary>The key of the access token that came last from a refresh token; the next one takes its place.</summary>
        public string Access = "";
    }

    /// <summary>The keys of an account's refresh tokens, the oldest first.</summary>
    private sealed class SignIns
    {
        public List<string> Keys = [];
    }

    /// <summary>Begins a sign-in, and answers with its tokens.</summary>
    public RouteAnswer Grant(string realm, Login login) => context.Accounts.Commit(ledger =>
    {
        var refresh = Write(ledger, new() { Realm = realm, Login = login.Key, Name = login.Name }, RefreshSeconds);
        var name = realm + " sign-ins";
        var begun = ledger.Read<SignIns>(login.Key, name);
        begun.Keys.Add(KeyOf(refresh));
        if (begun.Keys.Count > MostSignIns)
        {
            End(ledger, begun.Keys[0]);
            begun.Keys.RemoveAt(0);
        }
        ledger.Write(login.Key, name, begun);
        return Answer(ledger, refresh);
    });

    /// <summary>Answers with a new access token; nothing when the refresh token is no good.</summary>
    public RouteAnswer? Refresh(string realm, string refresh) =>
        context.Accounts.Commit(ledger => Read(ledger, realm, KeyOf(refresh)) is { Source: "" } ? Answer(ledger, refresh) : null);

    /// <summary>Whose access token this is; nobody's when it is no good.</summary>
    public Login? Find(string realm, string access) => context.Accounts.Commit(ledger =>
        Read(ledger, realm, KeyOf(access)) is { } token && Read(ledger, realm, token.Source) is not null
            ? new Login(token.Login, token.Name)
            : null);

    /// <summary>Ends the sign-in to which a token belongs.</summary>
    public void Revoke(string realm, string any) => context.Accounts.Commit(ledger =>
    {
        if (Read(ledger, realm, KeyOf(any)) is { } token)
            End(ledger, token.Source == "" ? KeyOf(any) : token.Source);
    });

    public void DropExpired() => context.Accounts.Commit(ledger =>
    {
        foreach (var key in ledger.Players(Name).Where(key => ledger.Read<Token>(key, Name).Until <= context.Now))
            ledger.Write<Token>(key, Name, null);
    });

    private static string KeyOf(string token) => "token/" + SecretStore.Hash(token);

    private static void End(Ledger ledger, string refresh)
    {
        ledger.Write<Token>(ledger.Read<Token>(refresh, Name).Access, Name, null);
        ledger.Write<Token>(refresh, Name, null);
    }

    private Token? Read(Ledger ledger, string realm, string key) =>
        ledger.Read<Token>(key, Name) is var token && token.Realm == realm && token.Until > context.Now ? token : null;

    private string Write(Ledger ledger, Token token, int seconds)
    {
        var text = SecretStore.NewSecret();
        token.Until = context.Now + seconds;
        ledger.Write(KeyOf(text), Name, token);
        return text;
    }

    private RouteAnswer Answer(Ledger ledger, string refresh)
    {
        var token = ledger.Read<Token>(KeyOf(refresh), Name);
        ledger.Write<Token>(token.Access, Name, null);
        var next = new Token { Realm = token.Realm, Login = token.Login, Name = token.Name, Source = KeyOf(refresh) };
        var access = Write(ledger, next, AccessSeconds);
        token.Access = KeyOf(access);
        ledger.Write(KeyOf(refresh), Name, token);
        return RouteAnswer.Json(new
        {
            access_token = access,
            id_token = access,
            refresh_token = refresh,
            token_type = "Bearer",
            expires_in = $"{AccessSeconds}",
            user_id = Provider.IdOf(token.Login),
            name = token.Name,
        });
    }
}

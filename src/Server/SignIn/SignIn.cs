/*
 * Takes a client from its first greeting to an open session, and deletes players. Auth proves the
 * login, counts a newcomer, finds or creates the player, asks for the second password and, where
 * the options demand it, for a verified person, and only then opens the session. Because those
 * steps can wait, the login is tested again inside each commit that relies on it. Init then lets
 * the server's parts fill the first reply, while SendAway ends a session wherever a password is
 * reset or a player deleted.
 */
using System.Net;
using System.Security.Cryptography;

namespace Server;

/// <summary>The road into the game: hello, sign-in and the start of a session; and the way out of it for good.</summary>
internal sealed class SignIn(ServerContext context) : IServerPart
{
    private const string TestPrefix = "dev:";

    /// <summary>What a new player starts with.</summary>
    private static readonly (Asset Asset, long Amount)[] welcome =
        [(Asset.Chip, 500_000_000), (Asset.Coin, 10_000 * PlayerState.Coin), (Asset.RubyFree, 100), (Asset.KickOutTicket, 3)];

    /// <summary>
    /// Provider has an instance of its own; both see the same tokens because these lie in the
    /// accounts ledger and not in the object.
    /// </summary>
    private readonly ProviderTokens tokens = new(context);

    private static WebError Unproven => new("로그인 정보를 확인할 수 없습니다.\n다시 로그인해 주세요.", button: "확인=RESTART");

    /// <summary>
    /// Hello and sign-in come before any session, so they are open to strangers; the other two work
    /// on the player of the call.
    /// </summary>
    public void AddHandlers(WebHandlers handlers)
    {
        handlers.AddForStrangers<ToS_HELLO, ToC_HELLO>((_, request) => Task.FromResult(Hello(request)));
        handlers.AddForStrangers<ToS_AUTH, ToC_AUTH>(Auth);
        handlers.Add<ToS_INIT, ToC_INIT>(Init);
        handlers.Add<ToS_DELETE_ACCOUNT, ToC_DELETE_ACCOUNT>(DeleteAccount);
    }

    /// <summary>Ends a player's session and closes his sockets: whoever held them must prove anew who he is.</summary>
    public static void SendAway(ServerContext context, string player)
    {
        // The session ends before the sockets close, so a client that reconnects at once finds the
        // old one gone.
        context.Sessions.End(player);
        foreach (var sockets in context.Parts.OfType<SocketServer>().Append(context.GameServer))
            sockets.Find(player)?.Dispose();
    }

    /// <summary>Whether there is such a player, and he has not deleted himself.</summary>
    public static bool Exists(Ledger ledger, string player) => ledger.Read<Profile>(player, "profile").Nickname != "";

    private ToC_HELLO Hello(ToS_HELLO request)
    {
        if (context.Options.Closed is { } closed)
            throw new WebError(closed, "MAINTENANCE", "확인=QUIT");
        // Parts compare as numbers, so 1.10 is newer than 1.9. A missing part counts as lower than
        // zero: 1.2 is older than 1.2.0. Text that is no version, such as a lone 7, is refused as
        // too old.
        if (!Version.TryParse(request.version, out var version) || version < context.Options.OldestClient)
        {
            var error = new WebError("새로운 버전이 나왔습니다. 업데이트 후 이용해 주세요.", "LOWVERSION", "업데이트=LINK&종료=QUIT");
            error.Popup.link = context.Address + "pages/update";
            throw error;
        }
        return new() { gameUrl = context.Address };
    }

    /// <summary>
    /// Null means unproven, and Auth turns it into the error. Own accounts throw their own refusal
    /// for a wrong password instead. Test names work only with the option on and from this machine:
    /// "dev:Ann" gives the name Ann, while the key is made from the whole token.
    /// </summary>
    private async Task<Login?> Prove(Caller caller, ToS_AUTH request) => (request.idpCode, request.authToken ?? "") switch
    {
        ("B", var token) => tokens.Find(Realm.Firebase, token),
        ("N", var token) => tokens.Find(Realm.Naver, token),
        ("P", var token) => await OwnAccounts.Open(context, request.providerId ?? "", token, request.adid ?? "", caller),
        ("T", var token) when context.Options.TakesNames && IPAddress.IsLoopback(caller.Address)
            && token.StartsWith(TestPrefix, StringComparison.Ordinal) => new(Login.KeyOf("T", token), token[TestPrefix.Length..]),
        _ => null,
    };

    private async Task<ToC_AUTH> Auth(Caller caller, ToS_AUTH request)
    {
        var login = await Prove(caller, request) ?? throw Unproven;
        var counted = CountNewcomer(caller, login);
        // For an own account, Holds compares the stored hash with the one that was checked, so a
        // password changed in between makes this sign-in fail.
        var player = context.Accounts.Commit(ledger => login.Holds(ledger) ? FindOrCreate(ledger, login, counted) : throw Unproven);
        await SecondPasswords.Ask(context, player, request.secondPasswd, caller);
        if (context.Options.CheckAdults && Identity.Of(context, player).Person == "")
            throw Verifications.Of(context).Demand(VerificationAction.AUTH, player);
        // A reset or a deletion since then has found no session to end.
        var (session, token) = context.Accounts.Commit(ledger =>
            login.Holds(ledger) && Exists(ledger, player) ? context.Sessions.Open(player) : throw Unproven);
        return new()
        {
            userId = player,
            assetUrl = context.AssetUrl,
            supportUrl = context.Address + "pages/support",
            sessionId = session,
            accessToken = token,
            popups = [],
        };
    }

    /// <summary>Counts the new player whom a login brings, or refuses him when there are too many.</summary>
    /// <returns>Whom he follows, empty for nobody; null when the login has its player.</returns>
    private string? CountNewcomer(Caller caller, Login login)
    {
        // The login record outlives a deleted player, so this may yield an id whose player no
        // longer exists. It is empty only when the login leads to no player at all.
        var (before, exists) = context.Accounts.Commit(ledger =>
        {
            var known = Login.PlayerOf(ledger, login.Key);
            return (known, Exists(ledger, known));
        });
        if (exists)
            return null;
        return context.Newcomers.Take(caller, login.Creation(before))
            ? before
            : throw new WebError("지금은 처음 시작하시는 분이 많습니다.\n잠시 후 다시 시도해 주세요.", button: "확인=RESTART");
    }

    private ToC_INIT Init(WebCall call, ToS_INIT request)
    {
        var profile = call.Read<Profile>("profile");
        // Both flags are set anew at each start: anything but "Y", or no parameter at all,
        // switches them off.
        profile.AllowPush = request.initParams?.GetValueOrDefault("ALLOW_PUSH") == "Y";
        profile.NightPush = request.initParams?.GetValueOrDefault("NIGHT_PUSH") == "Y";
        call.Write("profile", profile);
        call.Write("visit", new Visit());
        PushTokens.Note(call, request.initParams?.GetValueOrDefault("DEVICETOKEN"));
        LinkedInvite.Join(context, call, request.initParams?.GetValueOrDefault("LINKED_KEY"));
        var reply = new ToC_INIT
        {
            setupData = [],
            initMode = "LOBBY",
            friendData = [],
            commSvrAddr = "",
            commSvrKey = "",
        };
        // Runs after the profile and visit are written, so the parts find the new values; they all
        // work on the same reply.
        foreach (var part in context.Parts)
            part.OnInit(call, reply);
        return reply;
    }

    private ToC_DELETE_ACCOUNT DeleteAccount(WebCall call, ToS_DELETE_ACCOUNT request)
    {
        // Stands before every removal, so that a refusal here leaves the account whole.
        call.Ledger.DemandNoHand(call.Player);
        // The own id must be read before the player's records are forgotten. Deleting it also
        // drops its login, whereas other logins keep pointing to the old player and are known as
        // returning later.
        if (call.Read<Identity>(Identity.Name).OwnId is { Length: > 0 } id)
            OwnAccounts.Delete(call.Ledger, id);
        SendAway(context, call.Player);
        FriendBook.Delete(call.Ledger, call.Player);
        call.Ledger.Forget(call.Player);
        context.Nicknames.Set(call.Ledger, call.Player, null);
        return new();
    }

    /// <param name="counted">What <see cref="CountNewcomer"/> has found: a player who was deleted since is not followed uncounted.</param>
    private string FindOrCreate(Ledger ledger, Login login, string? counted)
    {
        var player = Login.PlayerOf(ledger, login.Key);
        if (!Exists(ledger, player))
        {
            // A player counts as returning if his login once led to a player, or if his person has
            // played through any own account.
            var returning = player != "" || Person.Read(ledger, login.Person).Played;
            // A new login has "" on both sides and goes on. If the player still existed when
            // counted, counted is null and matches no id, so the client must sign in again and be
            // counted.
            player = player == counted ? Create(ledger, login, returning) : throw Unproven;
        }
        if (login.OwnId == "")
            return player;
        // Reading first keeps the Returning mark that Create may just have written. With the
        // person copied here, own accounts meet the demands for a verified person.
        var identity = ledger.Read<Identity>(player, Identity.Name);
        identity.OwnId = login.OwnId;
        identity.Person = login.Person;
        ledger.Write(player, Identity.Name, identity);
        Person.Change(ledger, login.Person, person => person.Played = true);
        return player;
    }

    private string Create(Ledger ledger, Login login, bool returning)
    {
        var player = RandomNumberGenerator.GetString("0123456789", 10);
        // A name that would need cleaning is dropped whole, not trimmed into shape. The substitute
        // takes the first four digits of the id: 0123456789 becomes 플레이어0123.
        var fits = Nicknames.Clean(login.Name) == login.Name && NicknameRule.IsLegible(login.Name) && !context.Nicknames.Has(login.Name);
        var nickname = fits ? login.Name : "플레이어" + player[..4];
        context.Nicknames.Set(ledger, player, nickname);
        // Replaces the link to a deleted player, so the login leads to the new one from now on.
        ledger.Write(login.Key, Login.Record, new Login.Target { Player = player });
        ledger.Write(player, "profile", new Profile { Nickname = nickname });
        ledger.Write(player, Identity.Name, new Identity { Returning = returning });
        // Returning players get these gifts too; the mark is only stored for others to read.
        foreach (var (asset, amount) in welcome)
            ledger.Change(player, asset, amount, "welcome");
        return player;
    }
}

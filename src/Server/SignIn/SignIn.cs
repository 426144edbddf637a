using System.Net;
using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>The road into the game: hello, sign-in and the start of a session; and the way out of it for good.</summary>
internal sealed class SignIn(ServerContext context) : IServerPart
{
    /// <summary>Login kinds whose provider cannot be asked here: their token is taken as the name, from this machine only.</summary>
    private static readonly HashSet<string> localKinds = ["B", "N", "T"];

    /// <summary>What a new player starts with.</summary>
    private static readonly (Asset Asset, long Amount)[] welcome =
        [(Asset.Chip, 500_000_000), (Asset.Coin, 10_000 * PlayerState.Coin), (Asset.RubyFree, 100), (Asset.KickOutTicket, 3)];

    private sealed class Login
    {
        public string Player = "";
    }

    public void AddHandlers(WebHandlers handlers)
    {
        handlers.AddForStrangers<ToS_HELLO, ToC_HELLO>(Hello);
        handlers.AddForStrangers<ToS_AUTH, ToC_AUTH>(Auth);
        handlers.Add<ToS_INIT, ToC_INIT>(Init);
        handlers.Add<ToS_DELETE_ACCOUNT, ToC_DELETE_ACCOUNT>(DeleteAccount);
    }

    private ToC_HELLO Hello(IPAddress from, ToS_HELLO request)
    {
        if (context.Options.Closed is { } closed)
            throw new WebError(closed, "MAINTENANCE", "확인=QUIT");
        if (!Version.TryParse(request.version, out var version) || version < context.Options.OldestClient)
        {
            var error = new WebError("새로운 버전이 나왔습니다. 업데이트 후 이용해 주세요.", "LOWVERSION", "업데이트=LINK&종료=QUIT");
            error.Popup.link = context.Address + "pages/update";
            throw error;
        }
        return new() { gameUrl = context.Address };
    }

    private ToC_AUTH Auth(IPAddress from, ToS_AUTH request)
    {
        // The id of an own account is no nickname: others would read it.
        if (request.idpCode == "P")
            return OwnAccounts.Fits(context, request.providerId ?? "", request.authToken ?? "") ? Open(request, request.providerId + ":")
                : throw new WebError("아이디 또는 비밀번호가 맞지 않습니다.");
        if (!localKinds.Contains(request.idpCode ?? "") || string.IsNullOrEmpty(request.authToken) || !IPAddress.IsLoopback(from)
            || (request.idpCode == "T" && !request.authToken.StartsWith("dev:", StringComparison.Ordinal)))
            throw new WebError("로그인 정보를 확인할 수 없습니다. 다시 로그인해 주세요.");
        return Open(request, request.authToken);
    }

    private ToC_AUTH Open(ToS_AUTH request, string name)
    {
        var player = context.Accounts.Commit(ledger => FindOrCreate(ledger, request.idpCode!, name));
        CheckSecondPassword(player, request.secondPasswd);
        var (session, token) = context.Sessions.Open(player);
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

    private ToC_INIT Init(WebCall call, ToS_INIT request)
    {
        var profile = call.Read<Profile>("profile");
        profile.AllowPush = request.initParams?.GetValueOrDefault("ALLOW_PUSH") == "Y";
        profile.NightPush = request.initParams?.GetValueOrDefault("NIGHT_PUSH") == "Y";
        call.Write("profile", profile);
        call.Write("visit", new Visit());
        LinkedInvite.Join(context, call, request.initParams?.GetValueOrDefault("LINKED_KEY"));
        var reply = new ToC_INIT { setupData = [], initMode = "LOBBY", friendData = [], commSvrAddr = "", commSvrKey = "" };
        foreach (var part in context.Parts)
            part.OnInit(call, reply);
        return reply;
    }

    private ToC_DELETE_ACCOUNT DeleteAccount(WebCall call, ToS_DELETE_ACCOUNT request)
    {
        call.Ledger.Forget(call.Player);
        return new();
    }

    private void CheckSecondPassword(string player, string? given)
    {
        var stored = context.Accounts.Commit(ledger => ledger.Read<Profile>(player, "profile").SecondPassword);
        // The login form of the password begins with the form that is stored.
        if (stored == "" || (given is { Length: >= PasswordHash.FormLength } && PasswordHash.Fits(given[..PasswordHash.FormLength], stored)))
            return;
        var error = new WebError(string.IsNullOrEmpty(given) ? "" : "2차 비밀번호가 일치하지 않습니다.", "PASSWORD");
        error.Popup.options = new() { ["USERID"] = player };
        throw error;
    }

    private string FindOrCreate(Ledger ledger, string kind, string token)
    {
        // Names of logins are kept as hashes: a token must not be readable in the accounts.
        var login = "login/" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{kind}/{token}")));
        var player = ledger.Read<Login>(login, "player").Player;
        if (player != "" && ledger.Read<Profile>(player, "profile").Nickname != "")
            return player;
        player = RandomNumberGenerator.GetString("0123456789", 10);
        ledger.Write(login, "player", new Login { Player = player });
        ledger.Write(player, "profile", new Profile { Nickname = FirstNickname(token, player) });
        foreach (var (asset, amount) in welcome)
            ledger.Change(player, asset, amount, "welcome");
        return player;
    }

    /// <summary>The name that a local sign-in already gave, when it can be a nickname.</summary>
    private static string FirstNickname(string token, string player)
    {
        var name = token[(token.LastIndexOf(':') + 1)..];
        return Nickname.Clean(name) == name ? name : "플레이어" + player[..4];
    }
}

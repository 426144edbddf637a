using System.Globalization;
using System.Text.Json;
using Client.Net;

namespace Client.Account;

public enum NAVER_STATE { NEED_INIT, NEED_LOGIN, NEED_REFRESH_TOKEN, OK }

/// <summary>How a login with Naver has ended.</summary>
public sealed class AuthLoginHandler
{
    public string AccessToken = "", RefreshToken = "", ExpireAt = "", TokenType = "";
    public bool Success;
    public string ErrorCode = "", ErrorDesc = "";
}

/// <summary>What Naver tells of a user.</summary>
public sealed class NaverProfile
{
    public string resultcode = "", message = "";
    public Dictionary<string, string> response = [];

    public override string ToString() =>
        $"resultcode={resultcode} / message={message}\n"
            + string.Concat(response.Select(entry => $"Key={entry.Key} / Value={entry.Value} \n"));
}

/// <summary>
/// The login with Naver: its state, its tokens and the user's profile. What gives a result at once waits for the service.
/// </summary>
public sealed class NaverAdapter : cSingletonObject<NaverAdapter>
{
    private readonly AccountService plugin = AccountServices.GetInstance().Naver;
    private Action<AuthLoginHandler?>? oncallbackLoginHandler;

    /// <summary>The token that was obtained last; a logout leaves it.</summary>
    public string AccessToken { get; private set; } = "";

    public string? GetNaverUserId => GetNaverProfile()?.response.GetValueOrDefault("id");

    /// <param name="callback">Gets no record when the answer cannot be read.</param>
    public void Login(Action<AuthLoginHandler?> callback)
    {
        oncallbackLoginHandler = callback;
        plugin.Ask(end => onOAuthLoginHandler(JsonSerializer.Serialize(Describe(end), WebCodec.Json)));
    }

    /// <summary>Takes the answer to a login.</summary>
    public void onOAuthLoginHandler(string text)
    {
        AuthLoginHandler? result = null;
        try
        {
            result = JsonSerializer.Deserialize<AuthLoginHandler>(text, WebCodec.Json);
        }
        catch (JsonException)
        {
            App.Log.Warn("The answer to a login with Naver cannot be read.");
        }
        if (result is { Success: true }) AccessToken = result.AccessToken;
        oncallbackLoginHandler?.Invoke(result);
    }

    public void Logout() => plugin.SignOut();

    /// <summary>None when there is no token, or its time is up.</summary>
    public string? GetAccessToken() => plugin.Token.Length > 0 ? AccessToken = plugin.Token : null;

    /// <summary>A new token; empty when none can be had.</summary>
    public string ReissueAccessToken() => AccessToken = plugin.RefreshNow();

    public string GetRefreshToken() => plugin.Session?.RefreshToken ?? "";

    public long GetExpiresAt() => plugin.Session?.ExpiresAt ?? 0;

    public NAVER_STATE GetState() =>
        !WebTransport.IsAllowed(plugin.Address) ? NAVER_STATE.NEED_INIT
        : plugin.Session == null ? NAVER_STATE.NEED_LOGIN
        : plugin.Token.Length == 0 ? NAVER_STATE.NEED_REFRESH_TOKEN
        : NAVER_STATE.OK;

    public NaverProfile? GetNaverProfile()
    {
        var answer = WebTransport.Await(WebTransport.GetInstance().Send(
            HttpMethod.Get,
            plugin.Address + "profile",
            null,
            static body => JsonSerializer.Deserialize<NaverProfile>(body, WebCodec.Json),
            ("Authorization", "Bearer " + GetAccessToken())));
        return answer is { IsCompletedSuccessfully: true, Result: { resultcode: "00", message: "success" } profile } ? profile : null;
    }

    private AuthLoginHandler Describe(SignInEnd end) => end switch
    {
        SignInEnd.Done => new()
        {
            Success = true,
            AccessToken = plugin.Token,
            RefreshToken = GetRefreshToken(),
            ExpireAt = GetExpiresAt().ToString(CultureInfo.InvariantCulture),
            TokenType = "Bearer",
        },
        SignInEnd.Cancelled => new() { ErrorCode = "user_cancel", ErrorDesc = "The player has cancelled." },
        _ => new() { ErrorCode = "invalid_grant", ErrorDesc = "The provider has refused." },
    };
}

using System.Text.Json;
using Client.Lobby.Progression;
using Client.Net;
using Client.Ui;

namespace Client.Account;

/// <summary>What a verification page reports, and how the step that asked for it goes on.</summary>
/// <param name="action">The step, one of <see cref="VerificationAction"/>.</param>
/// <param name="message">Why it failed; for the own account, the token that proves the check.</param>
public sealed record AgeverificationData(string type, string result, string action, string message)
{
    private static readonly Dictionary<string, Action<string>> Steps = new()
    {
        [VerificationAction.AUTH] = _ =>
        {
            WebServerManager.GetInstance().InitProcess();
            LogManager.GetInstance().Log("adulte_success");
        },
        [VerificationAction.LOSSLIMITSETTING] = _ => OpenLossLimit(),
        [VerificationAction.SECONDPASSWORD] = _ =>
            PopupManager.GetInstance().Open<PopSecondPassword>().Init(PopSecondPassword.PopType.Register),
        [VerificationAction.RESET_SECOND_PASSWORD] = _ =>
            WebServerManager.GetInstance().InitProcess(null, P_PASSWORD_ACTION.RESET_SECOND_PASSWORD),
        [VerificationAction.JOIN_ORVANTA_ACCOUNT] = token => OrvantaAccount.OrvantaLogin(OVLoginNtType.JoinAble, Keep(token)),
        [VerificationAction.RESET_ORVANTA_ACCOUNT] = token => OrvantaAccount.OrvantaChange(OVLoginNtType.IDs, Keep(token)),
    };

    /// <summary>Raised with every result, after the game has acted on it.</summary>
    public static Signal<AgeverificationData> OnAgeverification => Verifications.GetInstance().OnAgeverification;

    public bool Succeeded => result == VerificationAction.Success;

    /// <summary>Reads a page's message; what is missing, or no JSON object at all, reads as empty.</summary>
    public static AgeverificationData Parse(string str)
    {
        try
        {
            using var json = JsonDocument.Parse(str);
            string Text(string name) =>
                json.RootElement is { ValueKind: JsonValueKind.Object } root && root.TryGetProperty(name, out var value)
                ? value.ToString() : "";
            return new(Text(nameof(type)), Text(nameof(result)), Text(nameof(action)), Text(nameof(message)));
        }
        catch (JsonException)
        {
            return new("", "", "", "");
        }
    }

    /// <summary>
    /// Takes a message of a page. A result closes the page and is acted on, but only from a page that the server named for it.
    /// </summary>
    public static void Hear(InAppBrowser browser, string str)
    {
        var data = Parse(str);
        if (data.type != VerificationAction.Type || !Verifications.GetInstance().Take(browser.Address)) return;
        browser.Close();
        Ageverification(data);
    }

    public static void Ageverification(AgeverificationData data)
    {
        if (data.type != VerificationAction.Type) return;
        if (data.Succeeded) Steps.GetValueOrDefault(data.action)?.Invoke(data.message);
        else PopCommon.Create(LocalizingManager.GetStr("pop_verification_title"), ServerText.Plain(data.message), useClose: true);
        OnAgeverification.Raise(data);
    }

    private static string Keep(string token) => OrvantaLoginData.GetInstance().ovVerificationToken = token;

    private static void OpenLossLimit() => PopLossLimit.Create()?.OnComplete += _ =>
    {
        var info = PlayerGameInfo.GetInstance();
        info.dicGameInfo.Clear();
        info.reqPlayerGameInfo(P_GAME_INFOTYPE.COMMON, () => { });
    };
}

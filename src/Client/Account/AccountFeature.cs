/*
 * Ties the account code to the rest of the client: Join subscribes handlers to the session, the
 * settings, the log and the page messages, and enters handlers for logout and three popup kinds in
 * the server routes. The handlers run later, when those sources raise their events or a popup of
 * that kind comes in. The static ones reach the session through its singleton, since Join keeps no
 * reference to the app.
 */
using Client.Net;
using Client.Ui;

namespace Client.Account;

/// <summary>What sign-in, verification and the platform's services do when the session or a page asks for it.</summary>
public sealed class AccountFeature : IFeature
{
    private static WebServerManager Session => WebServerManager.GetInstance();

    public void Join(App app)
    {
        var session = app.Service<WebServerManager>();
        // An answer without a user id passes an empty text on, not null.
        session.OnAuthComplete.Listen(reply => AppsFlyerManager.GetInstance().SetID(reply.userId ?? ""));
        session.OnAuthRefused.Listen(RenewToken);
        var settings = app.Service<WebServerData>().settingData;
        settings.OnChangeNick.Listen(() => PlatformLoginManager.GetInstance().NoteNickname(settings.nickname));
        session.OnInitParameters.Listen(parameters =>
        {
            DynamicLinkUtil.GetInstance().InitParameter(parameters);
            FirebaseCloudMessage.GetInstance().InitParameter(parameters);
        });
        app.Service<LogManager>().OnLog.Listen(told =>
        {
            AppsFlyerManager.GetInstance().Log(told.Name, told.Values);
            FirebaseAnalytics.Log(told.Name, told.Values);
        });
        app.Service<PageMessages>().OnMessage.Listen(sent => AgeverificationData.Hear(sent.Browser, sent.Text));

        var routes = app.Service<ServerRoutes>();
        routes.OnLogout.Listen(() => PlatformLoginManager.GetInstance().Logout());
        routes.Kinds[Consts.POPUP_RESTORE] = AskRestore;
        routes.Kinds[Consts.POPUP_PASSWORD] = AskSecondPassword;
        routes.Kinds[Consts.POPUP_VERIFYADULT] = data => PopupManager.GetInstance().Open<PopVerification>()
            .Init(Option(data, VerificationAction.PHONE), Option(data, VerificationAction.CARD), data.text);
    }

    /// <summary>
    /// Missing options and a missing key both end as empty text, so the pages opened here need no
    /// null check.
    /// </summary>
    private static string Option(P_Popup data, string key) => data.options?.GetValueOrDefault(key) ?? "";

    // After a logout there is no new token, and the old one may still do for the next try.
    private static void RenewToken()
    {
        // An empty or missing token leaves IdpUserId as it was.
        if (Session.IdpCode == "N" && NaverAdapter.GetInstance().ReissueAccessToken() is { Length: > 0 } token) Session.IdpUserId = token;
    }

    // A record that says nothing is not shown.
    private static void AskSecondPassword(P_Popup data)
    {
        // With a text, the password page waits until the message has closed, so the two do not
        // stand over each other.
        if (string.IsNullOrEmpty(data.text)) Ask();
        else PopCommon.Create(LocalizingManager.GetStr("second_password_login"), ServerText.Plain(data.text)).OnPopupClose += Ask;

        void Ask() => PopSecondPassword.AskAtSignIn(Option(data, "USERID"));
    }

    private static void AskRestore(P_Popup data)
    {
        var question = PopCommon.Create(LocalizingManager.GetStr("title_restore"), ServerText.Plain(data.text),
            LocalizingManager.GetStr("cancel_restore"), LocalizingManager.GetStr("close"));
        // Without options there is nothing to send back, so the message is shown but neither of
        // its buttons gets an action here.
        if (data.options == null) return;
        // The options go back to the session with RESTORE set to Y; the indexer replaces a value
        // already under that key, where Add would throw.
        question.OnSubmit += () => Session.InitProcess(new(data.options) { ["RESTORE"] = "Y" });
        question.OnCancel += PlatformLoginManager.GetInstance().Logout;
    }
}

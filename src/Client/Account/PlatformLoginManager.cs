using Client.Net;
using Client.Ui;

namespace Client.Account;

/// <summary>Knows with which provider the player signed in, signs him in again without asking, and signs him out.</summary>
public sealed class PlatformLoginManager : cSingletonNative<PlatformLoginManager>
{
    public const string TYPE_TEST = "T";
    public const string TYPE_FIREBASE = "B";
    public const string TYPE_NAVER = "N";
    public const string TYPE_APPLE = "A";
    public const string TYPE_ORVANTA = "P";

    private const string KEY_PREF = "PlatformLoginManager_loginPlatform", ORVANTA_LOGIN_ID = nameof(ORVANTA_LOGIN_ID);

    private readonly Prefs prefs = App.Current.Prefs;

    /// <summary>The kind of the last sign-in that succeeded; empty before the first.</summary>
    public string loginPlatform { get => prefs.GetText(KEY_PREF); set => prefs.Set(KEY_PREF, value); }

    /// <summary>The id last typed for the own account.</summary>
    public string orvantaLoginId { get => prefs.GetText(OwnIdKey); set => prefs.Set(OwnIdKey, value); }

    public bool IsUseAppleLogin => false;

    private static string OwnIdKey => KnownServer.GetInstance().Scope + ORVANTA_LOGIN_ID;

    private static NaverAdapter Naver => NaverAdapter.GetInstance();

    /// <summary>Keeps the account with which the player came; none keeps an own account.</summary>
    private AccountService? Provider => loginPlatform switch
    {
        TYPE_FIREBASE => AccountServices.GetInstance().Google,
        TYPE_NAVER => AccountServices.GetInstance().Naver,
        _ => null,
    };

    private static EventBus Bus => EventBus.GetInstance();

    /// <summary>Resumes a stay with Naver or with the own account; false when the player must choose.</summary>
    public bool CheckLogin()
    {
        if (CheckNaverLogin() || CheckNaverRefreshToken()) NaverLogin();
        else if (CheckAppleLogin()) AppleLogin();
        else if (CheckOrvantaLogin()) OrvantaLogin();
        else return false;
        return true;
    }

    public bool CheckNaverLogin() => Naver.GetState() == NAVER_STATE.OK;

    /// <summary>Has a token whose time is up issued anew; true whatever comes of it.</summary>
    public bool CheckNaverRefreshToken()
    {
        if (Naver.GetState() != NAVER_STATE.NEED_REFRESH_TOKEN) return false;
        Naver.ReissueAccessToken();
        return true;
    }

    /// <summary>Ends a login with Naver: with its token, or as a failure.</summary>
    public void NaverLogin()
    {
        var token = Naver.GetAccessToken() ?? Naver.ReissueAccessToken();
        if (token.Length > 0) Bus.Raise(EventBus.LOGIN_SUCCESS, TYPE_NAVER, token);
        else Bus.Raise(EventBus.LOGIN_FAIL);
    }

    /// <summary>Lets the player log in with Naver.</summary>
    public void OnClickNaverLoginProcess() => Naver.Login(OnNaverLoginSuccess);

    public void OnNaverLoginSuccess(AuthLoginHandler? result)
    {
        if (result is { Success: true }) NaverLogin();
        else Bus.Raise(EventBus.LOGIN_BUTTON_SETTING, true);
    }

    public bool CheckAppleLogin() => PlayerSettingData.GetInstance().isAppleLogin;

    /// <summary>No sign-in stands behind this kind: its button is hidden, and nothing sets its mark.</summary>
    public void AppleLogin() { }

    /// <summary>On another server than before he has no id, and is asked for no password.</summary>
    public bool CheckOrvantaLogin() => PlayerSettingData.GetInstance().isOrvantaLogin && orvantaLoginId.Length > 0;

    /// <summary>Opens the sign-in with an own account.</summary>
    public void OrvantaLogin() => PopupManager.GetInstance().Open<PopOrvantaLogin>().Init(PopOrvantaLogin.PopType.Login);

    public void Orvanta_Logout() => PlayerSettingData.GetInstance().isOrvantaLogin = false;

    /// <summary>The account is gone: the sign-in offers it no more.</summary>
    public void ForgetAccount()
    {
        Provider?.ForgetName();
        if (loginPlatform == TYPE_ORVANTA) orvantaLoginId = "";
    }

    /// <summary>The player has a nickname: the sign-in offers it from now on.</summary>
    public void NoteNickname(string nickname) => Provider?.NoteNickname(nickname);

    /// <summary>Ends the session with its sockets, and the stay with the provider. The next start asks again.</summary>
    public void Logout()
    {
        WebServerManager.GetInstance().Close();
        if (loginPlatform == TYPE_FIREBASE) FirebaseManager.GetInstance().SignOut();
        else if (loginPlatform == TYPE_NAVER) Naver.Logout();
        else if (loginPlatform == TYPE_ORVANTA) Orvanta_Logout();
    }
}

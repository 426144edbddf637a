namespace Client;

/// <summary>Knows with which provider the player signed in, signs him in again without asking, and signs him out.</summary>
public sealed class PlatformLoginManager : cSingletonNative<PlatformLoginManager>
{
    public const string TYPE_TEST = "T";
    public const string TYPE_FIREBASE = "B";
    public const string TYPE_NAVER = "N";
    public const string TYPE_APPLE = "A";
    public const string TYPE_ORVANTA = "P";

    private const string KEY_PREF = "PlatformLoginManager_loginPlatform";

    private readonly Prefs prefs = App.Current.Prefs;

    /// <summary>The providers by their kind, in the order in which they are asked to sign in again.</summary>
    public Dictionary<string, ISignInProvider> Providers { get; } = new()
    {
        [TYPE_FIREBASE] = new LocalSignIn(TYPE_FIREBASE, "google.com"),
        [TYPE_NAVER] = new LocalSignIn(TYPE_NAVER, ""),
    };

    /// <summary>The kind of the last sign-in that succeeded; empty before the first.</summary>
    public string loginPlatform { get => prefs.GetText(KEY_PREF); set => prefs.Set(KEY_PREF, value); }

    /// <summary>The id last typed for the own account.</summary>
    public string orvantaLoginId { get => prefs.GetText("ORVANTA_LOGIN_ID"); set => prefs.Set("ORVANTA_LOGIN_ID", value); }

    /// <summary>Signs in again without asking; false when the player must choose.</summary>
    public bool CheckLogin()
    {
        if (loginPlatform.Length == 0)
        {
            Providers[TYPE_FIREBASE].SignOut();
            return false;
        }
        foreach (var (kind, provider) in Providers)
        {
            if (!provider.HasSession) continue;
            Finish(kind, provider.Renew());
            return true;
        }
        if (!PlayerSettingData.GetInstance().isOrvantaLogin) return false;
        OrvantaLogin();
        return true;
    }

    /// <summary>Lets the player sign in with a provider.</summary>
    public void SignIn(string kind)
    {
        ClickLoginLog.GetInstance().Click(kind);
        EventBus.GetInstance().Raise(EventBus.LOGIN_BUTTON_SETTING, false);
        Providers[kind].SignIn(token => Finish(kind, token));
    }

    /// <summary>Opens the sign-in with an own account.</summary>
    public void OrvantaLogin() => PopupManager.GetInstance().Open<PopOrvantaLogin>().Init(PopOrvantaLogin.PopType.Login);

    /// <summary>Ends the session and the stay with the provider. The next start asks again.</summary>
    public void Logout()
    {
        WebServerManager.GetInstance().Close();
        if (Providers.TryGetValue(loginPlatform, out var provider)) provider.SignOut();
        if (loginPlatform == TYPE_ORVANTA) PlayerSettingData.GetInstance().isOrvantaLogin = false;
    }

    private static void Finish(string kind, string token)
    {
        if (token.Length > 0) EventBus.GetInstance().Raise(EventBus.LOGIN_SUCCESS, kind, token);
        else EventBus.GetInstance().Raise(EventBus.LOGIN_FAIL);
    }
}

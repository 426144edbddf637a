/*
 * Runs the pages of the game's own account inside one popup, with one page shown at a time. Show
 * turns the result of an account step into a page, and Init hides the others, builds the wanted
 * page if need be and displays it. The pages only report what the player wants; the callbacks set
 * in Create pass it to OrvantaAccount, or to OnPopLogin for a sign-in. Closing a page leads one
 * step back, and only closing the login page ends the popup.
 */
using Client.Net;
using Client.Ui;

namespace Client.Account;

/// <summary>The game's own account: signing in, joining, finding one's ids, and a new password.</summary>
[Popup("pop_OrvantaLogin")]
public sealed class PopOrvantaLogin : PopupBase
{
    public enum PopType
    {
        Login,
        Join,
        MyIds,
        PWChange,
    }

    // A page is built when it is first needed: nobody waits for the frames of the others.
    private readonly Dictionary<PopType, PopupForm> pages = [];
    /// <summary>
    /// The page that the back key closes; Init keeps it in step with what is displayed.
    /// </summary>
    private PopType shown;

    /// <summary>
    /// A completed sign-in closes the popup directly, without the OnEnterGameFail that OnClickClose
    /// raises when the player gives up.
    /// </summary>
    public PopOrvantaLogin() => Listen(WebServerManager.GetInstance().OnAuthComplete, _ =>
    {
        if (Active) Close();
    });

    private static string Token => OrvantaLoginData.GetInstance().ovVerificationToken;

    /// <summary>Shows the page to which a step with the account has led.</summary>
    public static void Show(OrvantaResult result)
    {
        if (result.Page == OrvantaPage.None) return;
        if (result.Page == OrvantaPage.Login) PlatformLoginManager.GetInstance().orvantaLoginId = result.AccountId;
        if (result.Page == OrvantaPage.MyIds) OrvantaLoginData.GetInstance().list_ids = result.Ids;
        // PWChange cannot be reached from here, because it needs the id that the player picks on
        // the MyIds page.
        PopupManager.GetInstance().Open<PopOrvantaLogin>().Init(result.Page switch
        {
            OrvantaPage.Join => PopType.Join,
            OrvantaPage.MyIds => PopType.MyIds,
            _ => PopType.Login,
        });
    }

    /// <summary>Shows one page.</summary>
    /// <param name="selectId">Whose password is changed.</param>
    public void Init(PopType popType, string selectId = "")
    {
        foreach (var other in pages.Values) other.Active = false;
        shown = popType;
        if (!pages.TryGetValue(popType, out var page))
        {
            pages[popType] = page = Body.Add(Create(popType));
            // Pages are kept and used again, so this is wired once, with the page's own type.
            page.OnPopClose = () => OnClickClose(popType);
        }
        // Set on each visit, not when the page is built, since the kept page may now serve another
        // id.
        if (page is PopOVChange change) change.selectId = selectId;
        page.Display();
    }

    protected override void OnBack() => OnClickClose(shown);

    /// <summary>
    /// Token is read inside the callbacks, when the player acts, so a page built earlier still
    /// sends the latest one. Join and IDsPre start a process and pass an empty text in its place.
    /// </summary>
    private PopupForm Create(PopType popType) => popType switch
    {
        PopType.Login => new PopOVLogin
        {
            OnPopLogin = OnPopLogin,
            OnPopJoin = () => OrvantaAccount.OrvantaLogin(OVLoginNtType.Join, ""),
            OnPopFind = () => OrvantaAccount.OrvantaChange(OVLoginNtType.IDsPre, ""),
        },
        PopType.Join => new PopOVJoin
        {
            OnPopDuplicate = id => OrvantaAccount.OrvantaLogin(OVLoginNtType.Duplicate, Token, id),
            OnPopJoinConfirm = (id, encPasswd, chkPasswd) =>
                OrvantaAccount.OrvantaLogin(OVLoginNtType.JoinConfirm, Token, id, encPasswd, chkPasswd),
        },
        PopType.MyIds => new PopOVMyIds { OnPopChangePw = id => Init(PopType.PWChange, id) },
        _ => new PopOVChange
        {
            OnPopChange = (id, encPasswd, chkPasswd) => OrvantaAccount.OrvantaChange(OVLoginNtType.Change, Token, id, encPasswd, chkPasswd),
        },
    };

    private void OnClickClose(PopType popType)
    {
        // The way back runs from PWChange to MyIds to Login, and from Join to Login. Leaving Login
        // reports that the game was not entered.
        if (popType == PopType.PWChange) Init(PopType.MyIds);
        else if (popType != PopType.Login) Init(PopType.Login);
        else
        {
            WebServerManager.GetInstance().OnEnterGameFail.Raise();
            Close();
        }
    }

    /// <summary>
    /// Fills in the platform and the session before InitProcess is called. The popup stays open
    /// meanwhile, and the listener in the constructor closes it once OnAuthComplete is raised.
    /// </summary>
    private static void OnPopLogin(string id, string hash)
    {
        var platform = PlatformLoginManager.GetInstance();
        platform.loginPlatform = PlatformLoginManager.TYPE_ORVANTA;
        platform.orvantaLoginId = id;
        var session = WebServerManager.GetInstance();
        session.IdpCode = PlatformLoginManager.TYPE_ORVANTA;
        session.Provider_id = id;
        session.IdpUserId = hash;
        ClickLoginLog.GetInstance().Click(PlatformLoginManager.TYPE_ORVANTA);
        EventBus.GetInstance().Raise(EventBus.LOGIN_BUTTON_SETTING, false);
        session.InitProcess();
    }
}

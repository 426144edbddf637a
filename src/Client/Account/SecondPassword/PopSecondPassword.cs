using Client.Net;
using Client.Ui;

namespace Client.Account;

/// <summary>The second password before an account: asks for it at sign-in, and sets, changes and removes it.</summary>
[Popup("Pop_SecondPassword")]
public sealed class PopSecondPassword : PopupBase
{
    public enum PopType
    {
        Login,
        Join,
        Register,
        Noti,
        Change,
        Delete,
    }

    // A page is built when it is first needed: nobody waits for the frames of the others.
    private readonly Dictionary<PopType, PopupForm> pages = [];
    private string userId = "";

    private static WebServerManager Session => WebServerManager.GetInstance();

    /// <summary>Shows one page.</summary>
    public void Init(PopType popType)
    {
        foreach (var other in pages.Values) other.Active = false;
        if (!pages.TryGetValue(popType, out var page))
        {
            pages[popType] = page = Body.Add(Create(popType));
            page.OnPopClose = OnClickClose;
        }
        page.Display();
    }

    /// <summary>Asks for the password of an account that is signing in.</summary>
    /// <param name="user">Whose password it is, as the server calls him; empty when it has said so before.</param>
    public static void AskAtSignIn(string user)
    {
        var popup = PopupManager.GetInstance().Open<PopSecondPassword>();
        if (user.Length > 0) popup.userId = user;
        popup.Init(PopType.Login);
    }

    /// <summary>Without the password there is no way into the game.</summary>
    protected override void OnBack()
    {
        if (pages.GetValueOrDefault(PopType.Login) is PopLogin { Active: true } login) login.Leave();
        else OnClickClose();
    }

    private PopupForm Create(PopType popType) => popType switch
    {
        PopType.Login => new PopLogin(() => userId) { OnPopLogin = OnPopLogin },
        PopType.Join => new PopRegisterSelect { OnPopJoin = OnPopJoin },
        PopType.Register => new PopRegister { OnPopRegister = OnPopRegister },
        PopType.Noti => new PopSPNotice { OnPopNotice = Init },
        PopType.Change => new PopSPChange { OnPopChange = OnPopChange },
        _ => new PopSPDelete { OnPopDelete = OnPopDelete },
    };

    private void OnClickClose() => Close();

    private void OnPopLogin(string passwd)
    {
        Session.InitProcess(null, passwd);
        Close();
    }

    private static void OnPopJoin() => Session.SendSecondPassword(P_PASSWORD_ACTION.STATUS);

    private static void OnPopRegister(string encPasswd, string chkPasswd) =>
        Session.SendSecondPassword(P_PASSWORD_ACTION.UPDATE, "", encPasswd, chkPasswd);

    private static void OnPopChange(string curPasswd, string encPasswd, string chkPasswd) =>
        Session.SendSecondPassword(P_PASSWORD_ACTION.UPDATE, curPasswd, encPasswd, chkPasswd);

    private static void OnPopDelete(string curPasswd) => Session.SendSecondPassword(P_PASSWORD_ACTION.REMOVE, curPasswd);
}

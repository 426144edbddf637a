namespace Client.Net;

/// <summary>The steps of joining with an own account and of finding a lost one, by their given numbers.</summary>
public enum OVLoginNtType
{
    Join,
    JoinAble,
    JoinConfirm,
    Duplicate,
    IDsPre,
    IDs,
    Change,
}

/// <summary>The pages of the own account's popup.</summary>
public enum OrvantaPage
{
    None,
    Join,
    Login,
    MyIds,
}

/// <summary>What the player is shown after a step with his own account.</summary>
public sealed record OrvantaResult
{
    /// <summary>The page to open, after the message when there is one.</summary>
    public OrvantaPage Page { get; init; }

    /// <summary>The key of a message to confirm; "{0}" in it is the account's id.</summary>
    public string? Message { get; init; }

    /// <summary>The key of a short notice; an empty one shows an empty notice.</summary>
    public string? Toast { get; init; }

    public string AccountId { get; init; } = "";

    public IReadOnlyList<string> Ids { get; init; } = [];
}

/// <summary>Joining with an own account, and finding one again, before the player is signed in.</summary>
public static class OrvantaAccount
{
    /// <param name="verificationToken">Proof of who the player is, from the account's web page.</param>
    public static void OrvantaLogin(
        OVLoginNtType step, string verificationToken, string strId = "", string encPasswd = "", string chkPasswd = "")
    {
        var request = Fill(new ToS_JOIN_ORVANTA_ACCOUNT(), step, verificationToken, strId, encPasswd, chkPasswd);
        WebServerIO.GetInstance().Request(request, true).OnComplete += reply => Show(step, reply.result, reply.accountId);
    }

    /// <inheritdoc cref="OrvantaLogin"/>
    public static void OrvantaChange(
        OVLoginNtType step, string verificationToken, string strId = "", string encPasswd = "", string chkPasswd = "")
    {
        var request = Fill(new ToS_RESET_ORVANTA_ACCOUNT(), step, verificationToken, strId, encPasswd, chkPasswd);
        WebServerIO.GetInstance().Request(request, true).OnComplete += reply => Show(step, reply.result, reply.accountId);
    }

    /// <summary>What a step's answer means for the player; nothing when there is nothing to show.</summary>
    public static OrvantaResult? Read(OVLoginNtType step, string result, string accountId) => (step, result) switch
    {
        (OVLoginNtType.JoinAble, P_ORVANTA_ACCOUNT.JOINABLE) => new() { Page = OrvantaPage.Join },
        (OVLoginNtType.JoinConfirm, P_ORVANTA_ACCOUNT.OK) =>
            new() { Page = OrvantaPage.Login, Message = "orvanta_join_confirm", AccountId = accountId },
        (OVLoginNtType.Change, P_ORVANTA_ACCOUNT.OK) =>
            new() { Page = OrvantaPage.Login, Message = "orvanta_password_change_confirm", AccountId = accountId },
        (OVLoginNtType.IDs, "") => new() { Message = "orvanta_no_id" },
        (OVLoginNtType.IDs, _) => new() { Page = OrvantaPage.MyIds, Ids = result.Split('|') },
        (OVLoginNtType.Duplicate, P_ORVANTA_ACCOUNT.INVALID_ACCOUNT_ID) => new() { Toast = "orvanta_login_error3" },
        (OVLoginNtType.JoinConfirm, P_ORVANTA_ACCOUNT.INVALID_ACCOUNT_ID) => new() { Toast = "orvanta_password_guide1" },
        (OVLoginNtType.Change, P_ORVANTA_ACCOUNT.INVALID_ACCOUNT_ID) => new() { Toast = "orvanta_password_guide" },
        (OVLoginNtType.Duplicate or OVLoginNtType.JoinConfirm or OVLoginNtType.Change, P_ORVANTA_ACCOUNT.ALREADY_EXISTS_ACCOUNT_ID) =>
            new() { Toast = "orvanta_id_already" },
        (OVLoginNtType.Duplicate or OVLoginNtType.JoinConfirm or OVLoginNtType.Change, P_ORVANTA_ACCOUNT.AVAILABLE) =>
            new() { Toast = "orvanta_id_available" },
        (OVLoginNtType.Duplicate or OVLoginNtType.JoinConfirm or OVLoginNtType.Change, _) => new() { Toast = "" },
        _ => null,
    };

    private static T Fill<T>(T request, OVLoginNtType step, string verificationToken, string strId, string encPasswd, string chkPasswd)
        where T : OrvantaAccountRequest
    {
        request.store = WebServerManager.GetStore();
        request.version = StringUtil.GetShortVersion();
        if (step is OVLoginNtType.Join or OVLoginNtType.IDsPre) return request;
        request.verificationToken = verificationToken;
        if (step is OVLoginNtType.JoinAble or OVLoginNtType.IDs) return request;
        request.accountId = strId;
        if (step is OVLoginNtType.Duplicate) return request;
        request.encPasswd = encPasswd;
        request.chkPasswd = chkPasswd;
        return request;
    }

    private static void Show(OVLoginNtType step, string? result, string? accountId)
    {
        if (Read(step, result ?? "", accountId ?? "") is { } answer) WebServerManager.GetInstance().Screens.AccountResult(answer);
    }
}

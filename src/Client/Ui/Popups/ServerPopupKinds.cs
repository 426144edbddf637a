/*
 * Turns one server record into the popup that shows it. OpenServerPopup looks the record's type up
 * in Kinds and falls back to a plain message popup. Several kinds hand SystemPopNext to their
 * popup as its close action, so the manager goes on once the player is done; the top toast and the
 * lottery ticket call it directly when they show nothing.
 */
namespace Client;

/// <summary>Which popup a record of the server opens.</summary>
public sealed partial class ServerPopupManager
{
    /// <summary>
    /// The table is static, so each handler gets the manager as an argument. Close actions are
    /// assigned with =, which replaces one left from an earlier opening of a kept popup instead of
    /// running both.
    /// </summary>
    private static readonly Dictionary<string, Action<ServerPopupManager, P_Popup>> Kinds = new()
    {
        [Consts.POPUP_IMG] = (_, data) => PopupManager.GetInstance().Open<PopServerImg>().Init(data),
        [Consts.POPUP_IMGLINK] = (_, data) => PopupManager.GetInstance().Open<PopServerImgFullscreen>().Init(data),
        [Consts.POPUP_MAX_ALERT] = (server, data) => PopMaxAlert.Create(data).OnPopupClose = server.SystemPopNext,
        [Consts.POPUP_TOAST_MID] = (_, data) => PopToastMiddle.AddList(data),
        [Consts.POPUP_TOAST_TOP] = (server, data) =>
        {
            // Without a toast nothing will close later, so the next record is started here.
            if (PopToast.Create(ServerText.Plain(data.text)) == null) server.SystemPopNext();
        },
        [Consts.POPUP_RESTORE] = (_, data) => AskRestore(data),
        [Consts.POPUP_PASSWORD] = (_, data) =>
            Tell(data, LocalizingManager.GetStr("second_password_login"), () => PopSecondPassword.AskAtSignIn(data.options?.GetValueOrDefault("USERID") ?? "")),
        [Consts.POPUP_VERIFYADULT] = (_, data) => PopupManager.GetInstance().Open<PopVerification>().Init(
            data.options?.GetValueOrDefault(VerificationAction.PHONE) ?? "",
            data.options?.GetValueOrDefault(VerificationAction.CARD) ?? "",
            data.text),
        [Consts.POPUP_REFILL] = (_, data) => AdvertisingManager.GetInstance().OnOpenRefillPopup(data),
        [Consts.POPUP_LOTTERY_TICKET] = (server, data) => server.OpenRoyalTicket(data),
        [Consts.POPUP_PRD] = (server, data) => ProductPopupManager.OpenProductPopup(data).OnPopupClose = server.SystemPopNext,
        [Consts.POPUP_SAVED_TYPE_PRDMADE] = (_, data) => PopOfferProduct.Create(data),
        [Consts.POPUP_SAVED_TYPE_PRDHEAL] = (_, data) => PopOfferProduct.Create(data),
    };

    /// <summary>Shows one record at once. Kinds without a popup of their own are messages.</summary>
    public void OpenServerPopup(P_Popup data)
    {
        // A missing type becomes an empty key, because a dictionary lookup throws on null.
        if (Kinds.TryGetValue(data.type ?? "", out var open)) open(this, data);
        else PopupManager.GetInstance().Open<PopServerMsg>().Init(data);
    }

    // A record that says nothing is not shown.
    private static void Tell(P_Popup data, string title = "", Action? then = null)
    {
        // With empty text the follow-up runs at once, so a password record without text leads
        // straight to the password question. A title passed in wins over the one in the record.
        if (string.IsNullOrEmpty(data.text)) then?.Invoke();
        else PopCommon.Create(title.Length > 0 ? title : ServerText.Plain(data.title), ServerText.Plain(data.text)).OnPopupClose += then;
    }

    // Other tickets are opened by whoever asked for them.
    private void OpenRoyalTicket(P_Popup data)
    {
        if (data.title != "LOTTERYTICKET_ROYAL")
        {
            SystemPopNext();
            return;
        }
        WebServerData.GetInstance().playerData.ShowBeforeChipCoin();
        PopLotteryTicket.Create(data, AdvertisingManager.E_AD_TYPE.NULL).OnPopupClose = SystemPopNext;
    }

    private static void AskRestore(P_Popup data)
    {
        var question = PopCommon.Create(LocalizingManager.GetStr("title_restore"), ServerText.Plain(data.text), LocalizingManager.GetStr("cancel_restore"), LocalizingManager.GetStr("close"));
        // The answers below need the options: without them the question is still shown, but
        // neither answer gets an action here.
        if (data.options == null) return;
        // Agreeing repeats the sign-in process with the record's own options plus RESTORE set to
        // Y; refusing logs the player out.
        question.OnSubmit += () => WebServerManager.GetInstance().InitProcess(new(data.options) { ["RESTORE"] = "Y" });
        question.OnCancel += PlatformLoginManager.GetInstance().Logout;
    }
}

using System.Globalization;

namespace Client;

/// <summary>The small requests of pages and popups.</summary>
public sealed partial class WebServerManager
{
    // What is paid with, what the player has of it, and what he is told when it is too little.
    private static readonly Dictionary<string, (Func<PlayerData, long> Owned, string Short)> Purses = new()
    {
        [Consts.ASSET_TYPE_COIN] = (wallet => wallet.coin, "no_coin"),
        [Consts.ASSET_TYPE_RUBY] = (wallet => wallet.ruby, "no_ruby_purchase"),
        [Consts.ASSET_TYPE_CHIP] = (wallet => wallet.chip, "no_chip"),
    };

    /// <summary>Whether the player can pay a price such as "RUBY:100".</summary>
    /// <param name="isShowErrorPopup">Tells him when he cannot.</param>
    /// <param name="onErorr">Where he can get more; the popup then asks whether to go there.</param>
    public bool CheckAssets(string? price, bool isShowErrorPopup, Action? onErorr = null)
    {
        if (price?.Split(':') is not [var type, var text, ..]) return false;
        if (type == Consts.ASSET_TYPE_FREE) return true;
        if (!Purses.TryGetValue(type, out var purse)) return false;
        long amount = long.TryParse(text, CultureInfo.InvariantCulture, out long number) ? number : 0;
        if (purse.Owned(Store.playerData) >= amount) return true;
        if (!isShowErrorPopup) return false;
        string message = LocalizingManager.GetStr(purse.Short);
        if (onErorr == null) PopCommon.Create(LocalizingManager.GetStr("info"), message, LocalizingManager.GetStr("close"), useClose: true);
        else PopCommon.Create("", message, LocalizingManager.GetStr("btn_purchase"), LocalizingManager.GetStr("close"), true).OnSubmit += onErorr;
        return false;
    }

    /// <summary>Buys what the game itself sells; none when it cannot be bought.</summary>
    public RequestObject<ToC_PURCHASE_PRODUCT>? PurchaseProduct(string productId, P_Product productData, bool isCheckAsset, bool isShowErrorPopup, bool isShowResultPop)
    {
        if (productData.type == "STORE" || !IsConnected() || isCheckAsset && !CheckAssets(productData.price, isShowErrorPopup)) return null;
        var request = Line.Request(new ToS_PURCHASE_PRODUCT { productType = productData.type, productId = productId, price = productData.price, options = productData.opts }, true);
        request.OnComplete += reply =>
        {
            if (isShowResultPop && reply.resultData.ValidData())
                PopCommon.Create(LocalizingManager.GetStr("pop_success_purchase_title"), LocalizingManager.GetStr("pop_success_purchase_msg"), useClose: true);
        };
        return request;
    }

    public RequestObject<ToC_CHANGE_SETTING>? SendChangeSetting(string key, string value) => ChangeSettings(new() { [key] = value });

    /// <summary>Tells what the player allows to be sent to him.</summary>
    public RequestObject<ToC_CHANGE_SETTING>? SendChangeSettingPush()
    {
        var changes = PlayerSettingData.GetInstance().InitParameter([]);
        changes[FirebaseCloudMessage.DEVICETOKEN] = FirebaseCloudMessage.GetInstance().token;
        return ChangeSettings(changes);
    }

    public RequestObject<ToC_CHANGE_SETTING>? SendChangeSettingAvatar(string value) => value == Store.settingData.avatar ? null : SendChangeSetting("AVATAR", value);

    public bool SendChangeSettingGirlchar(string value) => value != Store.settingData.girlchar && SendChangeSetting("GIRLCHAR", value) != null;

    /// <summary>Asks for, changes or removes the second password; an empty part is not sent.</summary>
    public RequestObject<ToC_SECOND_PASSWORD> SendSecondPassword(string action, string curPasswd = "", string encPasswd = "", string chkPasswd = "")
    {
        bool update = action == P_PASSWORD_ACTION.UPDATE, remove = action == P_PASSWORD_ACTION.REMOVE;
        var request = Line.Request(new ToS_SECOND_PASSWORD
        {
            action = action,
            curPasswd = (update || remove) && curPasswd.Length > 0 ? curPasswd : null,
            encPasswd = update && encPasswd.Length > 0 ? encPasswd : null,
            chkPasswd = update && chkPasswd.Length > 0 ? chkPasswd : null,
        }, true);
        request.OnComplete += reply =>
        {
            if (action == P_PASSWORD_ACTION.STATUS && reply.result == P_PASSWORD_ACTION.EMPTY)
                PopupManager.GetInstance().Open<PopSecondPassword>().Init(PopSecondPassword.PopType.Register);
            if (!(update || remove) || reply.result != P_ORVANTA_ACCOUNT.OK) return;
            if (PopupManager.GetInstance().Get<PopSecondPassword>() is { Active: true } popup) popup.Close();
            OverlayNotice.Show(LocalizingManager.GetStr(
                remove ? "second_password_removed" : curPasswd.Length > 0 ? "second_password_changed" : "second_password_set"));
            // An open profile shows the change at once.
            if (!PlayerGameInfo.GetInstance().dicGameInfo.TryGetValue(P_GAME_INFOTYPE.COMMON, out var info)) return;
            info.secondPasswdStatus = update ? P_PASSWORD_ACTION.USING : P_PASSWORD_ACTION.EMPTY;
            EventBus.GetInstance().Raise(EventBus.SECOND_PASSWORD);
        };
        return request;
    }

    /// <summary>Ends the player's account for good and begins anew.</summary>
    public RequestObject<ToC_DELETE_ACCOUNT> DeleteAccount(string code = "")
    {
        var request = Line.Request(new ToS_DELETE_ACCOUNT { code = code.Length > 0 ? code : null }, true);
        request.OnComplete += _ =>
        {
            PlatformLoginManager.GetInstance().ForgetAccount();
            PlatformLoginManager.GetInstance().Logout();
            Restart();
            OverlayNotice.Show(LocalizingManager.GetStr("withdrawal_done"), stays: 4);
        };
        return request;
    }

    public RequestObject<ToC_MISSION_REWARD> MissionReward(string id) => Line.Request(new ToS_MISSION_REWARD { missionId = id }, true);

    public RequestObject<ToC_ACHIEVEMENT_REWARD> AchievementReward(string id) => Line.Request(new ToS_ACHIEVEMENT_REWARD { achievementId = id }, true);

    public RequestObject<ToC_COUPON> SendCouponCode(string code) => Line.Request(new ToS_COUPON { couponCode = code }, true);

    private RequestObject<ToC_CHANGE_SETTING>? ChangeSettings(Dictionary<string, string> changes) =>
        IsConnected() ? Line.Request(new ToS_CHANGE_SETTING { changeSettingData = changes }, true) : null;
}

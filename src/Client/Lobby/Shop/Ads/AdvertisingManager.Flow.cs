using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>The way of a rewarded advertisement and of the lobby's lottery tickets: the server allows, counts and gives.</summary>
public sealed partial class AdvertisingManager
{
    public enum E_AD_TYPE { LOBBY, DAILY, GMCNT, REFILL, NULL, FREECOIN, ADCOIN }

    public enum E_AD_ACTION { PLAYAD, REWARD }

    // After these tickets one more is offered for a video.
    private static readonly HashSet<E_AD_TYPE> WithChance = [E_AD_TYPE.LOBBY, E_AD_TYPE.REFILL, E_AD_TYPE.FREECOIN];

    /// <summary>What was asked for last.</summary>
    public E_AD_ACTION currAction { get; private set; }

    /// <inheritdoc cref="currAction"/>
    public E_AD_TYPE currType { get; private set; }

    /// <summary>Shows a video if the server allows it.</summary>
    public void PlayAd(E_AD_TYPE type)
    {
        currType = type;
        RequestAd(E_AD_ACTION.PLAYAD, type).OnComplete += reply =>
        {
            if (reply.result == "ok") AdmobUtil.GetInstance().ShowRewardAD(type.ToString());
        };
    }

    public RequestObject<ToC_ADVERTISING> RequestAd(E_AD_ACTION action, E_AD_TYPE type, string data = "")
    {
        currAction = action;
        return WebServerIO.GetInstance().Request(new ToS_ADVERTISING { action = action.ToString(), type = type.ToString(), data = data },
            true);
    }

    /// <summary>Tells the server that a video was seen to its end, and shows what it was worth.</summary>
    public void OnCompleteAd() => RequestAd(E_AD_ACTION.REWARD, currType).OnComplete += reply =>
    {
        var ticket = reply.C_PopupList?.Find(PopCompleteAd.CheckOpen);
        if (reply.result == "ok" && ticket != null) PopupManager.GetInstance().Open<PopCompleteAd>().Init(ticket, TypeOf(reply.type));
    };

    /// <summary>Asks for one of the lobby's tickets.</summary>
    /// <param name="type">"LOBBY" or "FREECOIN".</param>
    public void RequestLotteryOpen(string type) =>
        WebServerIO.GetInstance().Request(new ToS_LOTTERYTICKET { type = type }, true).OnComplete += reply =>
            OpenLotteryPopup(reply.C_PopupList, TypeOf(reply.type));

    /// <summary>Offers one more ticket for a video.</summary>
    public void OpenAdChancePopup(E_AD_TYPE type) =>
        PopCommon.Create(LocalizingManager.GetStr("pop_adchance_Info"), LocalizingManager.GetStr("pop_adchance_message"),
            LocalizingManager.GetStr("pop_adchance_view"), LocalizingManager.GetStr("pop_adchance_no"), true)
            .OnSubmit += () => PlayAd(type);

    /// <summary>Tells that the player got something to go on with; then more is offered for a video.</summary>
    public void OnOpenRefillPopup(P_Popup data)
    {
        if (data.type != Consts.POPUP_REFILL) return;
        var popup = PopupManager.GetInstance().Open<PopServerMsg>();
        popup.Init(data);
        // What else the server wants to be seen comes first, such as an offer: it would lie over the question.
        popup.OnPopupClose += () => ServerPopupManager.GetInstance().SystemPopAddAction(() => OpenAdChancePopup(E_AD_TYPE.REFILL));
    }

    private void OpenLotteryPopup(List<P_Popup>? list, E_AD_TYPE type)
    {
        var ticket = list?.Find(data => data.type == Consts.POPUP_LOTTERY_TICKET);
        if (!PopLotteryTicket.CheckOpen(ticket)) return;
        var popup = PopLotteryTicket.Create(ticket!, type);
        if (WithChance.Contains(type)) popup.OnActionClose = OpenAdChancePopup;
    }

    private static E_AD_TYPE TypeOf(string? name) => Enum.TryParse<E_AD_TYPE>(name, out var type) ? type : E_AD_TYPE.LOBBY;
}

/*
 * Stands between the server's reward for a finished video and the ticket itself.
 * AdvertisingManager.OnCompleteAd opens it and hands the record to Init; the button and
 * OnAcknowledge both end in Accept, which closes it and opens PopLotteryTicket with the same
 * record and type.
 */
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>A video was seen to its end: its ticket waits.</summary>
[Popup("pop_completeAd")]
public sealed class PopCompleteAd : PopupBase
{
    private P_Popup? pData;
    private AdvertisingManager.E_AD_TYPE type;

    public PopCompleteAd()
    {
        var frame = Body.Add(new PopupFrame(new(480, 412), LocalizingManager.GetStr("pop_title_ad_complete")));
        frame.Add(new Sprite("shop/img_slot_deco") { Size = new(300, 200), Y = 50 });
        frame.Add(new Sprite("shop/tickets") { Y = 54 });
        frame.Add(new MessageText(new(420, 80)) { Name = "msg", Text = LocalizingManager.GetStr("pop_msg_ad_complete"), Y = -78 });
        var grid = frame.Add(new Grid { Name = "grid", Gap = new(20, 0), Y = -151 });
        grid.Add(new GameButton("navy", LocalizingManager.GetStr("btn_infolist"), new(190, 54),
            () => PopBigCommon.Create("btn_infolist", "pop_adInfo_msg"))
        { Name = "btn_info" });
        grid.Add(new GameButton("gold", LocalizingManager.GetStr("ok"), new(190, 54), Accept) { Name = "btn_submit" });
    }

    /// <summary>The record is a ticket.</summary>
    public static bool CheckOpen(P_Popup? data) => data is { type: Consts.POPUP_LOTTERY_TICKET, options.Count: > 0 };

    /// <summary>
    /// Must follow opening, since Accept has only what is stored here to build the ticket from.
    /// </summary>
    public void Init(P_Popup data, AdvertisingManager.E_AD_TYPE type)
    {
        pData = data;
        this.type = type;
        MoneyOnTheWay.GetInstance().Hold(this, [PopLotteryTicket.RewardOf(data)]);
    }

    /// <summary>The key must neither reach the scene below nor skip the ticket.</summary>
    protected override void OnBack() { }

    protected override void OnAcknowledge() => Accept();

    private void Accept()
    {
        Close();
        // This check differs from the one above: it wants a title and at least one option. A
        // record without a title, or no record at all, only closes the popup.
        if (PopLotteryTicket.CheckOpen(pData)) PopLotteryTicket.Create(pData!, type);
    }
}

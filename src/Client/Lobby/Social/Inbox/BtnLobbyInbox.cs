using Client.Lobby.Shop;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>The inbox's button: new mail has come, or a video can be watched there for money.</summary>
public sealed class BtnLobbyInbox : BtnLobbyAlertBase
{
    private readonly Badge objAD = new() { Name = "AD", Text = "AD", Active = false, Order = 1, Position = new(-62, 26) };

    public BtnLobbyInbox()
        : base("", CheckAlert, Wallet.OnChangeData) => Add(objAD);

    private static PlayerData Wallet => WebServerData.GetInstance().playerData;

    public override void Display()
    {
        base.Display();
        objAD.Active = AdvertisingManager.GetInstance().GetPlayLotteryTicket > 0;
    }

    private static bool CheckAlert() => Wallet.dic_msg.GetValueOrDefault("NEW") == "Y" || MessageManager.GetInstance().IsNewAlert();
}

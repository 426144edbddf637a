/*
 * Gives two lobby buttons their wait and their request, while BtnLobbyGift does the counting and
 * calls Take only when the gift is open. The name sent comes back as the reply's type, which
 * decides whether another ticket is offered.
 */
namespace Client.Lobby.Shop;

/// <summary>The ticket for chips.</summary>
public sealed class BtnLobbyLottery() : BtnLobbyGift("btn_lottery", "ad_ticket_chip", "icon/ticket", "icon/chip")
{
    protected override (int Wait, DateTime Opens, bool IsOpen) Gift =>
        (data.LeftSec_Lobby, data.DateTime_OpenLobbyLottery, data.IsEnableLotteryOpen);

    protected override void Take() => data.RequestLotteryOpen("LOBBY");
}

/// <summary>The ticket for coins.</summary>
public sealed class BtnLobbyLotteryCoin() : BtnLobbyGift("btn_lotteryCoin", "ad_ticket_coin", "icon/ticket", "icon/coin")
{
    protected override (int Wait, DateTime Opens, bool IsOpen) Gift =>
        (data.LeftSec_LobbyFreeCoin, data.DateTime_OpenLobbyFreeCoinLottery, data.IsEnableCoinLotteryOpen);

    protected override void Take() => data.RequestLotteryOpen("FREECOIN");
}

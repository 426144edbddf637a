/*
 * Ties the base button's countdown and click to the ad-coin wait in AdvertisingManager; a due
 * click asks for a video through PlayAd.
 */
namespace Client.Lobby.Shop;

/// <summary>The lobby's way to a video for coins.</summary>
public sealed class BtnLobbyAdCoin() : BtnLobbyGift("btn_adCoin", "lobby_ad_coin", "icon/video", "icon/coin")
{
    protected override (int Wait, DateTime Opens, bool IsOpen) Gift =>
        (data.LeftSec_LobbyAdCoin, data.DateTime_OpenLobbyAdCoinLottery, data.IsEnableAdCoinOpen);

    protected override void Take() => data.PlayAd(AdvertisingManager.E_AD_TYPE.ADCOIN);
}

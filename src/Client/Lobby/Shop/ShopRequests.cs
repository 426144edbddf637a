using System.Globalization;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>What the shop asks of the session.</summary>
public static class ShopRequests
{
    // What is paid with, what the player has of it, and what he is told when it is too little.
    private static readonly Dictionary<string, (Func<PlayerData, long> Owned, string Short)> Purses = new()
    {
        [Consts.ASSET_TYPE_COIN] = (wallet => wallet.coin, "no_coin"),
        [Consts.ASSET_TYPE_RUBY] = (wallet => wallet.ruby, "no_ruby_purchase"),
        [Consts.ASSET_TYPE_CHIP] = (wallet => wallet.chip, "no_chip"),
    };

    extension(WebServerManager session)
    {
        /// <summary>Whether the player can pay a price such as "RUBY:100".</summary>
        /// <param name="isShowErrorPopup">Tells him when he cannot.</param>
        /// <param name="onErorr">Where he can get more; the popup then asks whether to go there.</param>
        public bool CheckAssets(string? price, bool isShowErrorPopup, Action? onErorr = null)
        {
            if (price?.Split(':') is not [var type, var text, ..]) return false;
            if (type == Consts.ASSET_TYPE_FREE) return true;
            if (!Purses.TryGetValue(type, out var purse)) return false;
            var amount = long.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
            if (purse.Owned(WebServerData.GetInstance().playerData) >= amount) return true;
            if (!isShowErrorPopup) return false;
            var message = LocalizingManager.GetStr(purse.Short);
            if (onErorr == null)
                PopCommon.Create(LocalizingManager.GetStr("info"), message, LocalizingManager.GetStr("close"), useClose: true);
            else PopCommon.Create("", message, LocalizingManager.GetStr("btn_purchase"), LocalizingManager.GetStr("close"),
                true).OnSubmit += onErorr;
            return false;
        }

        /// <summary>Buys what the game itself sells; none when it cannot be bought.</summary>
        public RequestObject<ToC_PURCHASE_PRODUCT>? PurchaseProduct(
            string productId, P_Product productData, bool isCheckAsset, bool isShowErrorPopup, bool isShowResultPop)
        {
            if (productData.type == "STORE" || !session.IsConnected()
                || isCheckAsset && !session.CheckAssets(productData.price, isShowErrorPopup)) return null;
            var request = WebServerIO.GetInstance().Request(new ToS_PURCHASE_PRODUCT
            {
                productType = productData.type, productId = productId, price = productData.price, options = productData.opts,
            }, true);
            request.OnComplete += reply =>
            {
                if (isShowResultPop && reply.resultData.ValidData())
                    PopCommon.Create(LocalizingManager.GetStr("pop_success_purchase_title"),
                        LocalizingManager.GetStr("pop_success_purchase_msg"), useClose: true);
            };
            return request;
        }
    }
}

/*
 * Sells an avatar: Purchase only asks, and the confirmed popup runs PurchaseLuckyItem, whose reply
 * goes to the result view as a list joined by commas.
 */
namespace Client;

/// <summary>An avatar on sale; what comes with it is shown like a draw.</summary>
public sealed class ListItemLuckyAvatar(string ramp, UIShopLuckyBoxResult result) : ListItemShopBase(ramp)
{
    protected override void Purchase()
    {
        // Anything but exactly two parts, or no product at all, opens no popup.
        if (info?.price?.Split(':') is not [var type, var amount]) return;
        // Kept in locals so that the confirmation buys what the question named.
        var (key, product) = (id_product, info);
        var popup = PopConfirmPurchase.Create();
        popup.OnConfirm = () => PurchaseLuckyItem(key, product);
        popup.Init(ProductPopupManager.Question(key, product.name ?? "", ""), LocalizingManager.GetStr("info"), amount, Ware.IconOf(type));
    }

    private void PurchaseLuckyItem(string key, P_Product product) => UIShopTabLuckyBox.Draw(key, product, result, PurchaseLuckyItem,
        reply => result.Init([string.Join(',', reply.resultData!) + LuckyBoxRewardData.FREE], new() { [key] = product }));
}

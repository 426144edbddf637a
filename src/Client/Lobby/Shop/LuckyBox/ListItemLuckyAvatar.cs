/*
 * Asks before an avatar is bought: the base card calls Purchase for prices other than cash, and
 * the popup's yes hands the product to the tab.
 */
namespace Client.Lobby.Shop;

/// <summary>An avatar on sale; it is asked for like a box.</summary>
public sealed class ListItemLuckyAvatar(UIShopTabAvatar uiShopTabAvatar) : UIListItemCDN("sky")
{
    protected override void Purchase()
    {
        // Only a price of exactly two parts opens the popup.
        if (info?.price?.Split(':') is not [var type, var amount]) return;
        var key = id_product;
        var product = info;
        var popup = PopConfirmPurchase.Create(ProductPicture.ReferenceOf(key, product));
        popup.OnConfirm = () => uiShopTabAvatar.PurchaseLuckyItem(key, product);
        popup.Init(ListItemLucky.Question(product.name ?? "", ""), LocalizingManager.GetStr("info"), amount, Ware.IconOf(type));
    }
}

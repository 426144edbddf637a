/*
 * Fills the shop's tabs of product cards. Each tab names its part of the catalogue in GetData and
 * makes its cards in MakeRow; UIShopCards sorts that part and hands each card its product. The
 * avatar tab also has its purchases opened in the result view.
 */
namespace Client.Lobby.Shop;

/// <summary>A tab with a card for every product.</summary>
public abstract class UIShopCards() : UIShopRows<ListItemShopBase>(212)
{
    private List<KeyValuePair<string, P_Product>> shown = [];

    /// <summary>
    /// The base's Init calls this before it sets the row count. The list is kept, so a place given
    /// to OnInitializeItem means the same product until the next Init.
    /// </summary>
    protected override int Gather() => (shown = Listed(GetData())).Count;

    protected override void OnInitializeItem(ListItemShopBase row, int place) => row.Init(shown[place].Key, shown[place].Value);
}

public sealed class UIShopTabRecommand : UIShopCards
{
    public override Dictionary<string, P_Product> GetData() => Shop.recommendation;

    protected override ListItemShopBase MakeRow() => new UIListItemCDN("violet");
}

/// <summary>The partners and their costumes.</summary>
public sealed class UIShopTabGirlChar : UIShopCards
{
    /// <summary>
    /// Hidden products are dropped here already, so a catalogue with only hidden ones gives an
    /// empty dictionary.
    /// </summary>
    public override Dictionary<string, P_Product> GetData() => Listed(Shop.girlchar).ToDictionary();

    protected override ListItemShopBase MakeRow() => new UIListItemCDN("pink", tall: true);
}

public sealed class UIShopTabCard : UIShopCards
{
    public override Dictionary<string, P_Product> GetData() => Shop.cardpack;

    protected override ListItemShopBase MakeRow() => new UIListItemCDN("orange");
}

public sealed class UIShopTabRuby : UIShopCards
{
    public override Dictionary<string, P_Product> GetData() => Shop.ruby;

    protected override ListItemShopBase MakeRow() => new UIListItemCDN("navy");
}

/// <summary>The avatars; one that is bought comes in a capsule, with a present.</summary>
public sealed class UIShopTabAvatar(UIShopLuckyBoxResult uiLuckyboxResult) : UIShopCards
{
    public override Dictionary<string, P_Product> GetData() => Shop.avatar;

    /// <summary>
    /// Joined into one entry, all results of a purchase come out of a single box. One product to
    /// buy again gives one button, with no count on it.
    /// </summary>
    public void PurchaseLuckyItem(string key, P_Product product) => uiLuckyboxResult.Draw(key, product, PurchaseLuckyItem,
        reply => uiLuckyboxResult.Init([string.Join(',', reply.resultData!) + LuckyBoxRewardData.FREE], new() { [key] = product }));

    protected override ListItemShopBase MakeRow() => new ListItemLuckyAvatar(this);
}

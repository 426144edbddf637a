using System.Numerics;

namespace Client;

public enum SHOP_TYPE { NONE, RECOMMAND, LUCKY_BOX, GIRL, MEMBERSHIP, CARD, RUBY, AVATAR }

/// <summary>What one tab of the shop shows. It follows the catalogue while it is seen.</summary>
public abstract class UIShopBase : Node
{
    protected UIShopBase() => Listen(WebServerData.GetInstance().shopDatas.OnChange, Init);

    protected static ShopData Shop => WebServerData.GetInstance().shopDatas;

    /// <summary>Shows the catalogue anew.</summary>
    public abstract void Init();

    /// <summary>Fits it into the room below the tabs.</summary>
    public virtual void Fit(Vector2 room) => Size = room;

    /// <summary>The products that are listed, in their order; a negative one hides a product.</summary>
    public static List<KeyValuePair<string, P_Product>> Listed(Dictionary<string, P_Product> products) =>
        [.. products.Where(product => product.Value.order >= 0).OrderBy(product => product.Value.order)];

    protected override void OnShow() => Init();
}

/// <summary>A tab with a card for every product.</summary>
/// <param name="ramp">The colour of the cards.</param>
/// <param name="products">Its part of the catalogue.</param>
/// <param name="make">Makes a card of that colour.</param>
public sealed class UIShopCards(string ramp, Func<ShopData, Dictionary<string, P_Product>> products, Func<string, ListItemShopBase>? make = null) : UIShopBase
{
    private const float Step = 212;

    private List<KeyValuePair<string, P_Product>> shown = [];
    private RowList<ListItemShopBase>? list;

    public override void Init()
    {
        if (list == null) return;
        shown = Listed(products(Shop));
        list.Active = shown.Count > 0;
        list.Count = shown.Count;
        // A few cards stand in the middle.
        list.X = Math.Max(0, (Size.X - shown.Count * Step) / 2);
    }

    public override void Fit(Vector2 room)
    {
        base.Fit(room);
        float offset = list?.Offset ?? 0;
        list?.Destroy();
        list = Add(new RowList<ListItemShopBase>(Step, () => make?.Invoke(ramp) ?? new ListItemShopBase(ramp), (row, place) => row.Init(shown[place].Key, shown[place].Value), horizontal: true) { Name = "data", Size = room });
        if (!OnStage) return;
        Init();
        list.Reset(offset);
    }

    protected override void OnShow()
    {
        base.OnShow();
        list?.Reset();
    }
}

using System.Numerics;
using Client.Net;

namespace Client.Lobby.Shop;

/// <summary>What one tab of the shop shows. It follows the catalogue while it is seen.</summary>
public abstract class UIShopBase : Node
{
    protected UIShopBase() => Listen(Shop.OnChange, Init);

    protected static ShopData Shop => WebServerData.GetInstance().shopDatas;

    /// <summary>Its part of the catalogue; without one its tab is hidden.</summary>
    public abstract Dictionary<string, P_Product> GetData();

    /// <summary>Shows the catalogue anew.</summary>
    public abstract void Init();

    /// <summary>Fits it into the room below the tabs.</summary>
    public virtual void Fit(Vector2 room) => Size = room;

    /// <summary>The products that are listed, in their order; a negative one hides a product.</summary>
    protected static List<KeyValuePair<string, P_Product>> Listed(Dictionary<string, P_Product> products) =>
        [.. products.Where(product => product.Value.order >= 0).OrderBy(product => product.Value.order)];

    protected override void OnShow() => Init();
}

/// <summary>A tab whose rows stand side by side and scroll; a few of them stand in its middle.</summary>
/// <param name="step">From one row to the next.</param>
public abstract class UIShopRows<TRow>(float step) : UIShopBase
    where TRow : Node
{
    private RowList<TRow>? list;

    public override void Init()
    {
        if (list == null) return;
        var count = Gather();
        list.Active = count > 0;
        list.Count = count;
        list.X = Math.Max(0, (Size.X - count * step) / 2);
        list.Reset();
    }

    public override void Fit(Vector2 room)
    {
        base.Fit(room);
        var offset = list?.Offset ?? 0;
        list?.Destroy();
        list = Add(new RowList<TRow>(step, MakeRow, OnInitializeItem, horizontal: true)
        {
            Name = "data", Margin = SceneShop.Margin, Size = room + new Vector2(2 * SceneShop.Margin, 0),
        });
        if (!OnStage) return;
        Init();
        list.Reset(offset);
    }

    /// <summary>Finds what the rows show, and tells how many they are.</summary>
    protected abstract int Gather();

    protected abstract TRow MakeRow();

    protected abstract void OnInitializeItem(TRow row, int place);
}

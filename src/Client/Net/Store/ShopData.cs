/*
 * Keeps the shop's products as one dictionary per category, in an array that runs parallel to
 * Categories. The named properties are fixed positions in that array, and GetProduct searches it
 * from front to back. Init swaps in a new array and then raises OnChange, so listeners already
 * read the new catalogue.
 */
namespace Client.Net;

/// <summary>All that is for sale. A reply with a catalogue replaces the whole of it.</summary>
public sealed class ShopData : IClearable
{
    // In this order a product is looked for.
    private static readonly string[] Categories =
    [
        Consts.PRD_CATEGORY_RECOMMENDATION, Consts.PRD_CATEGORY_AVATAR, Consts.PRD_CATEGORY_CARDPACK,
        Consts.PRD_CATEGORY_GIRLCHAR, Consts.PRD_CATEGORY_RUBY, Consts.PRD_CATEGORY_FIRST,
        Consts.PRD_CATEGORY_MEMBERSHIP, Consts.PRD_CATEGORY_LUCKYBOX, Consts.PRD_CATEGORY_LOBBYEVENT,
    ];

    /// <summary>
    /// Slot i belongs to Categories[i], and the properties below count on it: a category that is
    /// moved or inserted shifts their indexes too. Empty dictionaries stand here before the first
    /// catalogue, so no reader meets null.
    /// </summary>
    private Dictionary<string, P_Product>[] list_product = [.. Categories.Select(_ => new Dictionary<string, P_Product>())];

    public Signal OnChange { get; } = new();

    public Dictionary<string, P_Product> recommendation => list_product[0];
    public Dictionary<string, P_Product> avatar => list_product[1];
    public Dictionary<string, P_Product> cardpack => list_product[2];
    public Dictionary<string, P_Product> girlchar => list_product[3];
    public Dictionary<string, P_Product> ruby => list_product[4];
    public Dictionary<string, P_Product> first => list_product[5];
    public Dictionary<string, P_Product> membership => list_product[6];
    public Dictionary<string, P_Product> luckybox => list_product[7];
    public Dictionary<string, P_Product> lobbyevent => list_product[8];

    /// <summary>Takes a catalogue: category, product id, product. A category that it leaves out is empty.</summary>
    public void Init(Dictionary<string, Dictionary<string, P_Product>>? C_ShopDatas)
    {
        if (C_ShopDatas == null) return;
        // The dictionaries are the reply's own, not copies. A category of the reply that
        // Categories does not name is dropped.
        list_product = [.. Categories.Select(category => C_ShopDatas.GetValueOrDefault(category) ?? [])];
        OnChange.Raise();
    }

    public IReadOnlyList<Dictionary<string, P_Product>> GetProducts() => list_product;

    /// <summary>
    /// An id found in two categories gives the product of the earlier one: avatar (1) wins over
    /// ruby (4).
    /// </summary>
    public P_Product? GetProduct(string id_product) =>
        list_product.Select(products => products.GetValueOrDefault(id_product)).FirstOrDefault(product => product != null);

    public void Clear()
    {
        // Empties the dictionaries in place, so whoever still holds one sees it empty as well.
        foreach (var products in list_product) products.Clear();
    }
}

/*
 * Offers one lucky box on a card and leads a tap to a purchase. Init takes the box's products and
 * decides from their keys and the player's plan which buttons show: the free one, the paid ones,
 * or a hint that a membership is needed. A button calls Ask, which for a membership box has the
 * plan refreshed by the server first; Confirm then finds the product and opens a popup. Only its
 * confirmation runs the purchase callback given to the constructor.
 */
using System.Numerics;

namespace Client;

/// <summary>A lucky box with its draws: one, ten, or a free one.</summary>
public sealed class ListItemLucky : Node
{
    public static readonly Vector2 Card = new(536, 400);

    /// <summary>
    /// Gets the product's key and the product once the player has confirmed.
    /// </summary>
    private readonly Action<string, P_Product> purchase;
    private readonly Sprite plate = new("plate:sky") { Size = Card };
    private readonly Sprite rays = new("common/rays") { Size = new(400, 400), Alpha = 0.14f };
    private readonly Label lbName = new() { Name = "title", FontSize = 26, Weight = Weight.ExtraBold, Size = new(Card.X - 60, 36), Fit = true, Y = 164 };
    private readonly Sprite image = new("popup/luckybox") { Name = "imageLoader", Y = 24, Scale = new(0.9f) };
    private readonly Sprite isMembership = new("ribbon") { Name = "isMembership", Size = new(124, 30), Position = new(-206, 122) };
    private readonly BtnInfoGacha odds = new(URL_KEY.URL_NORMAL_GACHA) { Name = "btnInfoGacha", Position = new(188, 122) };
    private readonly PriceButton btn1, btn10;
    private readonly GameButton btnFree;
    private readonly Node error = new("error") { Y = -142 };
    private readonly Label[] counts;
    /// <summary>
    /// Replaced by each Init; the buttons look their product up here at the tap, so they needn't be
    /// wired anew.
    /// </summary>
    private Dictionary<string, P_Product> dic_Product = [];
    private bool isMembershipItem;

    public ListItemLucky(Action<string, P_Product> purchase)
    {
        this.purchase = purchase;
        Size = Card;
        Node[] parts = [plate, new Node { Size = Card - new Vector2(8, 8), Clip = true, Children = { rays } }, new Sprite("common/ground") { Size = new(240, 34), Y = -66 }, image, lbName, isMembership, odds];
        foreach (var part in parts) Add(part);
        isMembership.Add(new Label(LocalizingManager.GetStr("pick_member")) { FontSize = 15, Weight = Weight.ExtraBold, X = -4 });
        var btns = Add(new Node("btnsPurchase") { Y = -152 });
        btn1 = btns.Add(new PriceButton("jade", new(240, 60), () => Ask(1)) { Name = "btn1", X = -126 });
        btn10 = btns.Add(new PriceButton("gold", new(240, 60), () => Ask(10)) { Name = "btn10", X = 126 });
        btnFree = btns.Add(new GameButton("gold", LocalizingManager.GetStr("pick_free_one"), new(300, 60), () => Ask(0)) { Name = "btnFree" });
        counts = [.. new[] { btn1, btn10 }.Select(button => btns.Add(new Label { FontSize = 15, Weight = Weight.Bold, Color = Color.White, Shadow = Ramp.Navy.Ink, Position = new(button.X, 42) }))];
        Add(error);
        error.Add(new Sprite("row") { Size = new(Card.X - 40, 84) });
        error.Add(new Label(LocalizingManager.GetStr("pick_membership_only")) { FontSize = 17, Weight = Weight.Bold, Size = new(280, 50), Wrap = true, Fit = true, Align = Align.Left, X = -88 });
        error.Add(new GameButton("gold", LocalizingManager.GetStr("pick_membership_view"), new(160, 54), () => ProductPopupManager.GoShop(Consts.PRD_CATEGORY_MEMBERSHIP)) { Name = "btnMembershipView", X = 154 });
    }

    /// <summary>The name of the box.</summary>
    public string currProductKey { get; private set; } = "";

    private static MembershipPlanData Plan => WebServerData.GetInstance().membershipPlanData;

    /// <summary>
    /// Null when the box has no free draw, and that is what brings the paid buttons out.
    /// </summary>
    private string? FreeKey => dic_Product.Keys.FirstOrDefault(key => key.Contains("FREE"));

    // What costs something, the single draw first.
    private List<string> Paid => [.. dic_Product.Keys.Where(key => !key.Contains("FREE")).Order(StringComparer.Ordinal)];

    /// <summary>Shows a box.</summary>
    public void Init(string name, Dictionary<string, P_Product> products)
    {
        (currProductKey, dic_Product) = (name, products);
        // The card keeps its last look then. Without products the buttons find no key, and Confirm
        // returns.
        if (name.Length == 0 || products.Count == 0) return;
        // Whatever lacks NORMAL in its name is treated as a membership box.
        isMembershipItem = !name.Contains("NORMAL");
        // Closed is a membership box for a player without a plan; a normal box is never closed.
        bool free = FreeKey != null, closed = isMembershipItem && Plan.IsNormal();
        lbName.Text = (free ? $"[{LocalizingManager.GetStr("free")}] " : products.First().Value.name + " ") + LocalizingManager.GetStr(isMembershipItem ? "pick_member" : "pick_normal");
        plate.Picture = isMembershipItem ? "plate:violet" : "plate:sky";
        image.Picture = isMembershipItem ? "popup/chest" : "popup/luckybox";
        isMembership.Active = isMembershipItem && !closed;
        // The hint takes the place of the buttons, since closed also keeps the free and the paid
        // ones inactive.
        error.Active = closed;
        odds.ChangeUrlType(isMembershipItem ? URL_KEY.URL_PREMIUM_GACHA : URL_KEY.URL_NORMAL_GACHA);
        btnFree.Active = free && !closed;
        foreach (var (place, button) in new[] { btn1, btn10 }.Index())
        {
            // A free draw hides both paid buttons. With a single paid product only btn1 shows, as
            // place 1 is not below a count of 1.
            button.Active = counts[place].Active = !free && !closed && place < Paid.Count;
            if (!button.Active) continue;
            // Paid is in ordinal order, where a key comes before a longer one that begins with it:
            // "a_1" before "a_10". The button for one draw relies on this.
            button.Show(products[Paid[place]].price);
            counts[place].Text = LocalizingManager.GetStr("count", place == 0 ? "1" : "10");
        }
    }

    // A member's plan may have ended since the card was drawn.
    private void Ask(int draws)
    {
        if (!isMembershipItem)
        {
            Confirm(draws);
            return;
        }
        // The question waits for the reply, so that the check below sees the plan as it is after
        // the refresh. If the plan has ended, no popup opens.
        WebServerIO.GetInstance().Request(new ToS_REFRESH_EXPIRED_ITEM { itemType = Consts.REFRESH_EXPIRED_MEMBERSHIP }, true).OnComplete += _ =>
        {
            if (!Plan.IsNormal()) Confirm(draws);
        };
    }

    private void Confirm(int draws)
    {
        // 0 takes the free key, 1 the first paid one, and 10 the second; a missing one gives null
        // and ends the method.
        string? key = draws == 0 ? FreeKey : Paid.ElementAtOrDefault(draws == 1 ? 0 : 1);
        if (key == null || !dic_Product.TryGetValue(key, out var product)) return;
        string count = draws == 0 ? "" : LocalizingManager.GetStr("count", draws), name = lbName.Text;
        var popup = PopConfirmPurchase.Create();
        // Key and product are captured here, so another Init while the popup is open doesn't
        // change what is bought.
        popup.OnConfirm = () => purchase(key, product);
        // A price reads "type:amount", so the first part picks the icon and the last is the sum. A
        // null price gives one empty part for both; a free draw shows 0 with the ruby icon
        // instead.
        string[] price = (product.price ?? "").Split(':');
        // Without a count no blank is left behind the name.
        popup.Init(StringUtilKR.ReplaceJosa(LocalizingManager.GetStr("pick_purchase", name, count).Replace(" (", "(")), name, draws == 0 ? "0" : price[^1], Ware.IconOf(draws == 0 ? Consts.ASSET_TYPE_RUBY : price[0]), count);
    }
}

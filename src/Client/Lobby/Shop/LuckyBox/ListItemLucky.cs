/*
 * Shows one lucky box and sells its draws. Init sorts the products by their keys: one with FREE in
 * it turns the card into a single free button, otherwise the first two fill the buttons for one
 * draw and ten. A box whose name lacks NORMAL is for members and is closed while the plan is a
 * normal one. A press runs through Ask, which refreshes the membership for such a box, to Confirm,
 * which looks up the product and puts the question; only a yes hands it to the tab.
 */
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>A lucky box with its draws: one, ten, or a free one.</summary>
public sealed class ListItemLucky : Node
{
    public static readonly Vector2 Card = new(536, 400);

    /// <summary>
    /// The same four pictures stand on each box; they are not read from its products.
    /// </summary>
    private static readonly string[] Prizes = ["icon/chip", "icon/coin", "icon/ruby", "avatar/AVT05"];

    private readonly UIShopTabLuckyBox uiShopTabLuckyBox;
    private readonly ProductPicture imageLoader = new(new(270, 410)) { Position = new(-136, -4) };
    private readonly Label lbName = new Label { Name = "title", FontSize = 27, Size = new(236, 38), Fit = true, Y = 152 }.Golden();
    private readonly Sprite isMembership = new("ribbon") { Name = "isMembership", Size = new(124, 30), Position = new(-132, -176) };
    private readonly Node prizes = new("prizes") { Y = 94 }, errorGrade = new("error") { Y = 74 };
    private readonly BtnInfoGacha odds = new(URL_KEY.URL_NORMAL_GACHA) { Name = "btnInfoGacha", Y = -4 };
    private readonly PriceButton btn1, btn10;
    private readonly GameButton btnFree;
    private readonly Node spBlink = Sparkles.Glitter(new(250, 80), 12);
    private Dictionary<string, P_Product> dic_Product = [];
    /// <summary>
    /// Set by Init and read again by Ask to decide whether the membership must be refreshed first.
    /// </summary>
    private bool isMembershipItem;

    public ListItemLucky(UIShopTabLuckyBox tab)
    {
        uiShopTabLuckyBox = tab;
        Size = Card;
        spBlink.Name = "spBlink";
        Children.Add([imageLoader, isMembership]);
        isMembership.Add(new Label(LocalizingManager.GetStr("pick_member")) { FontSize = 15, Weight = Weight.ExtraBold, X = -4 });
        var plaque = Add(new Sprite("shop/plaque") { Position = new(134, -8) });
        plaque.Children.Add([lbName, prizes, errorGrade, odds]);
        // Centres the four pictures 56 apart: -84, -28, 28 and 84.
        foreach (var (place, prize) in Prizes.Index()) prizes.Add(new Sprite(prize) { Size = new(48, 48), X = (place - 1.5f) * 56 });
        prizes.Add(new Label(LocalizingManager.GetStr("pick_prizes"))
        {
            FontSize = 15, Weight = Weight.SemiBold, Color = Ink.Second, Y = -52,
        });
        errorGrade.Add(new Label(LocalizingManager.GetStr("pick_membership_only"))
        {
            FontSize = 16, Size = new(236, 24), Fit = true, Y = 32,
        });
        errorGrade.Add(new GameButton("sky", LocalizingManager.GetStr("pick_membership_view"),
            new(190, 50), ProductPopupManager.GoMembership)
        {
            Name = "btnMembershipView", Y = -18,
        });
        var btns = plaque.Add(new Node("btnsPurchase") { Y = -104 });
        btn1 = btns.Add(new PriceButton("jade", new(232, 60), () => Ask(1)) { Name = "btn1", Y = 35 });
        btn10 = btns.Add(new PriceButton("gold", new(232, 60), () => Ask(10)) { Name = "btn10", Y = -35 });
        btnFree = btns.Add(new GameButton("gold", LocalizingManager.GetStr("pick_free_one"), new(232, 84), () => Ask(0))
        {
            Name = "btnFree",
        });
        btnFree.Add(spBlink);
    }

    /// <summary>The name of the box.</summary>
    public string currProductKey { get; private set; } = "";

    private static MembershipPlanData Plan => WebServerData.GetInstance().membershipPlanData;

    /// <summary>
    /// Null when nothing is free. It reads dic_Product, so Init must store the products before
    /// asking.
    /// </summary>
    private string? FreeKey => dic_Product.Keys.FirstOrDefault(key => key.Contains("FREE"));

    // What costs something, the single draw first.
    private List<string> Paid => [.. dic_Product.Keys.Where(key => !key.Contains("FREE")).Order(StringComparer.Ordinal)];

    /// <summary>The question before a box is opened; without a count no blank is left behind the name.</summary>
    public static string Question(string name, string count) =>
        LocalizingManager.GetStr("pick_purchase", name, count).Replace(" \n", "\n");

    /// <summary>Shows a box.</summary>
    public void Init(string name, Dictionary<string, P_Product> products)
    {
        currProductKey = name;
        dic_Product = products;
        // Leaves the view as it was. With no products stored, a press ends in Confirm, which finds
        // no key.
        if (name.Length == 0 || products.Count == 0) return;
        isMembershipItem = !name.Contains("NORMAL");
        // A closed box still shows its buttons but disables them, and the note about membership
        // takes the place of the prizes.
        bool free = FreeKey != null, closed = isMembershipItem && Plan.IsNormal();
        var kind = LocalizingManager.GetStr(isMembershipItem ? "pick_member" : "pick_normal");
        lbName.Text = free ? $"[{LocalizingManager.GetStr("free")}] {kind}" : $"{products.First().Value.name} {kind}";
        imageLoader.Load(isMembershipItem ? "/shop/item_machine_01.png" : "/shop/item_machine_00.png");
        isMembership.Active = isMembershipItem && !closed;
        errorGrade.Active = closed;
        prizes.Active = spBlink.Active = btnFree.Enabled = btn1.Enabled = btn10.Enabled = !closed;
        odds.ChangeUrlType(isMembershipItem ? URL_KEY.URL_PREMIUM_GACHA : URL_KEY.URL_NORMAL_GACHA);
        btnFree.Active = free;
        foreach (var (place, button) in new[] { btn1, btn10 }.Index())
        {
            button.Active = !free && place < Paid.Count;
            // The count comes from the place in Paid, not from the product. Ordinal order puts a
            // key ending in _1 before the same key ending in _10, so the first is the single draw.
            if (button.Active) button.ShowDraws(products[Paid[place]].price, place == 0 ? 1 : 10);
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
        // The question waits for the reply. Plan is read anew there, so a plan that has become
        // normal opens no popup.
        MembershipPlanData.SendMembershipRefresh().OnComplete += _ =>
        {
            if (!Plan.IsNormal()) Confirm(draws);
        };
    }

    private void Confirm(int draws)
    {
        // Draws of 0 mean the free one, 1 the first paid product and 10 the second; a missing one
        // gives null and ends on the next line.
        var key = draws == 0 ? FreeKey : Paid.ElementAtOrDefault(draws == 1 ? 0 : 1);
        if (key == null || !dic_Product.TryGetValue(key, out var product)) return;
        string count = draws == 0 ? "" : LocalizingManager.GetStr("count", draws), name = lbName.Text;
        var popup = PopConfirmPurchase.Create(imageLoader.Reference);
        // Holds this key and product, so a later Init of the card does not change what is being
        // bought.
        popup.OnConfirm = () => uiShopTabLuckyBox.PurchaseLuckyItem(key, product);
        var price = (product.price ?? "").Split(':');
        // The amount is the last part of type:amount and the icon comes from the first; a free
        // draw is shown as 0 whatever its price says.
        popup.Init(Question(name, count), name, draws == 0 ? "0" : price[^1], Ware.IconOf(price[0]), count);
    }
}

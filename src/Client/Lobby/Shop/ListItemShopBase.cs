/*
 * Builds a shop card once and refills it through Init, so the same card can show one product after
 * another. Init keeps the product, then sets the price button, the ribbon, the wares and at last
 * the time left, which may write over a text set just before. A press reaches OnClickBuy, which
 * reads the currency from the price and goes to Payment for cash or to the overridable Purchase
 * for the rest. When the countdown runs out, Init runs again with the same product and brings the
 * plain texts back. UIListItemCDN adds a picture and loads it once the base has taken the product.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>One product on a card: its name, what it holds, and its price to press.</summary>
public abstract class ListItemShopBase : Node
{
    public static readonly Vector2 Card = new(200, 400);

    /// <summary>
    /// So many rows are built in advance and switched on as needed; a product with more wares shows
    /// the first four.
    /// </summary>
    private const int MostLines = 4;
    /// <summary>
    /// The rows share a block 102 high around -76, so it reaches from -25 down to -127, above the
    /// price button.
    /// </summary>
    private const float LineWidth = 180, LinesMiddle = -76, LinesHeight = 102;

    // Those that are worth most for their price shine.
    private static readonly HashSet<string> Shining = ["g_ov_ruby_1110", "aa_ov_ruby_1110", "g_ov_ruby_1259", "aa_ov_ruby_1259"];

    private readonly Node fx = new("fx") { Active = false, Order = 1, Deaf = true };
    private readonly Label lbName = new()
    {
        Name = "title", FontSize = 20, Weight = Weight.ExtraBold, Shadow = Ramp.Navy.Ink, Size = new(Card.X - 28, 30), Fit = true, Y = 173,
    };
    private readonly Sprite ribbon = new("ribbon") { Name = "tag", Size = new(108, 24), Position = new(-46, 138), Order = 1 };
    private readonly Label tag = new() { FontSize = 13.5f, Weight = Weight.ExtraBold, Size = new(90, 20), Fit = true, X = -4 };
    private readonly Label value = new Label { Name = "value", FontSize = 36, Size = new(Card.X - 24, 48), Fit = true }
        .Golden(Weight.Black);
    private readonly Label unit = new() { Name = "unit", FontSize = 17, Weight = Weight.Bold, Size = new(Card.X - 24, 24), Fit = true };
    private readonly List<(Sprite Row, Sprite Icon, Label Name, Label Amount)> lines = [];
    private readonly PriceButton btnPurchase, btnPayment;
    private readonly SoundButton btnInfo;
    private Routine? time;

    /// <param name="ramp">The card's colour.</param>
    /// <param name="tall">Its picture takes the room of the lines, too.</param>
    protected ListItemShopBase(string ramp, bool tall)
    {
        Size = Card;
        Children.Add([new Sprite("shop/card-" + ramp), lbName, ribbon, value, unit, fx]);
        // As a child of the ribbon the tag is seen only while the ribbon is active.
        ribbon.Add(tag);
        (value.Y, value.FontSize, unit.Y) = tall ? (-110, 23, -110) : (-62, 36, -98);
        fx.Add(Sparkles.Glitter(new(180, 170), 9)).Y = 62;
        fx.Add(new ButtonSheen(Card));
        for (var i = 0; i < MostLines; i++) lines.Add(Line(i));
        // Both buttons lie at the same place and call the same handler; ShowPrice lets at most one
        // of them be active.
        btnPurchase = Add(new PriceButton("jade", new(176, 52), OnClickBuy) { Name = "btnPurchase", Y = -161, Active = false });
        btnPayment = Add(new PriceButton("jade", new(176, 52), OnClickBuy) { Name = "btnPayment", Y = -161, Active = false });
        btnInfo = Add(new SoundButton("icon/info")
        {
            Name = "btnInfo", Size = new(28, 28), TouchMargin = 8, Position = new(76, 132),
            Order = 1, Clicked = OnClickInfo, Active = false,
        });
    }

    public string id_product { get; private set; } = "";

    public P_Product? info { get; private set; }

    /// <summary>Shows a product; without one the buttons do nothing.</summary>
    public virtual void Init(string key, P_Product? data)
    {
        (id_product, info) = data == null || key.Length == 0 ? ("", null) : (key, data);
        // Without a product the view stays as it was; OnClickBuy then stops at the missing price.
        if (info == null) return;
        lbName.Text = info.name ?? "";
        ShowPrice(info.price ?? "");
        btnInfo.Active = info.opts?.GetValueOrDefault(ProductOption.INFO) == "Y";
        fx.Active = Shining.Contains(key);
        tag.Text = info.opts?.GetValueOrDefault(ProductOption.TAG) ?? "";
        ribbon.Active = tag.Text.Length > 0;
        ShowWares(Ware.Of(info));
        // Has to come last: it picks its label by whether ShowWares left the value active, and it
        // writes over the ribbon set above.
        ShowTime();
    }

    // Its time stands still while the card is hidden.
    protected override void OnShow() => ShowTime();

    protected virtual void OnClickInfo() => ProductPopupManager.ShowProductInfo(id_product, info, false);

    protected virtual void OnClickBuy()
    {
        if (string.IsNullOrEmpty(info?.price)) return;
        // A price reads type:amount, and only the part before the colon decides the way.
        if (info.price.Split(':')[0] == Consts.ASSET_TYPE_CASH) ProductPopupManager.Payment(id_product, info);
        else Purchase();
    }

    /// <summary>Buys with the game's own money.</summary>
    protected virtual void Purchase() => ProductPopupManager.Purchase(id_product, info, "", true);

    private void ShowPrice(string price)
    {
        var cash = price.Split(':')[0] == Consts.ASSET_TYPE_CASH;
        btnPayment.Active = price.Length > 0 && cash;
        // An empty price leaves both buttons hidden.
        btnPurchase.Active = price.Length > 0 && !cash;
        (cash ? btnPayment : btnPurchase).Show(price);
    }

    // One thing alone is written large, several stand in lines.
    private void ShowWares(List<Ware> wares)
    {
        // With no wares at all this is false and the count below is 0, so neither the large value
        // nor a row is shown.
        var alone = wares.Count == 1;
        value.Active = unit.Active = alone;
        if (alone)
        {
            value.Text = wares[0].Amount;
            // Only a type with an icon gets its name below the amount; for others the line stays
            // empty.
            unit.Text = Ware.IconOf(wares[0].Type).Length > 0 ? wares[0].Name : "";
        }
        var count = alone ? 0 : Math.Min(wares.Count, MostLines);
        // Rows stand 38 apart at most and move closer when they are many: two take 38, three 34,
        // four 25.5.
        var step = Math.Min(38, LinesHeight / Math.Max(1, count));
        foreach (var (place, (row, icon, name, amount)) in lines.Index())
        {
            row.Active = place < count;
            if (!row.Active) continue;
            row.Size = new(LineWidth, step - 3);
            // Centres the rows on LinesMiddle, the first on top: three rows with a step of 34 lie
            // at -42, -76 and -110.
            row.Y = LinesMiddle + ((count - 1) / 2f - place) * step;
            // The icon shrinks with its row: 26 for up to three rows, 20.5 for four.
            icon.Size = new(Math.Min(26, step - 5));
            icon.Picture = wares[place].Picture;
            name.Text = wares[place].Name;
            amount.Text = wares[place].Amount;
        }
    }

    // What he has already tells how long; buying it again makes that longer.
    private void ShowTime()
    {
        // Init and OnShow both come here, so an earlier countdown must end first, or two would
        // write at once.
        time?.Stop();
        var mine = Possession.Left(info) > TimeSpan.Zero;
        ribbon.Picture = mine ? "ribbon:jade" : "ribbon";
        if (!mine) return;
        // A product without a tag has left the ribbon hidden, so it is switched on for the text
        // below.
        ribbon.Active = true;
        tag.Text = LocalizingManager.GetStr("shop_mine");
        // Among other things there is no room for it but on the ribbon.
        var written = value.Active ? value : tag;
        // The label is chosen once, when the countdown starts. At its end Init is called
        // virtually, so a derived card refreshes its own part, too.
        time = this.CountDown(() => Possession.Left(info), left =>
            written.Text = LocalizingManager.GetStr("shop_left", StringUtil.GetTimeShortString(left)), over: () => Init(id_product, info));
    }

    private (Sprite, Sprite, Label, Label) Line(int place)
    {
        var row = Add(new Sprite("pill") { Name = $"line{place + 1}" });
        // Counted from the middle of the row: 18 - 90 puts the icon at -72, near the left end.
        var icon = row.Add(new Sprite { X = 18 - LineWidth / 2 });
        var name = row.Add(new Label { FontSize = 14, Weight = Weight.SemiBold }.Column(36 - LineWidth / 2, 76, Align.Left));
        var amount = row.Add(new Label { FontSize = 16, Weight = Weight.ExtraBold, Gradient = Ink.Money }
            .Column(LineWidth / 2 - 10, 56, Align.Right));
        return (row, icon, name, amount);
    }
}

/// <summary>A product's card with its picture.</summary>
public class UIListItemCDN : ListItemShopBase
{
    private readonly ProductPicture picture;

    /// <inheritdoc cref="ListItemShopBase(string, bool)"/>
    public UIListItemCDN(string ramp, bool tall = false)
        : base(ramp, tall) =>
            picture = Add(tall ? new ProductPicture(new(178, 234)) { Y = 27 } : new ProductPicture(new(178, 158)) { Y = 60 });

    public override void Init(string key, P_Product? data)
    {
        base.Init(key, data);
        // Asks for info, not data: the base also refuses a product with an empty key, and then the
        // former picture stays.
        if (info != null) picture.Load(ProductPicture.ReferenceOf(key, info));
    }
}

/*
 * Shows the membership plans side by side, each with its benefits, a price in rubies and one in
 * won. The tab's Init splits the listed products between the two cards and runs again whenever the
 * plan data changes. A card's Init lists the benefits, then DisplayText chooses between price
 * notes and time left, and InitCoroutine starts the timers if the plan is the player's. When the
 * time is up the card asks the server to refresh the plan and draws itself again if it has ended.
 */
using System.Numerics;

namespace Client;

/// <summary>A membership plan on its card: what it brings, its two prices, and how long the player still has it.</summary>
public sealed class ListItemMembership : Node
{
    public static readonly Vector2 Card = new(536, 400);

    private const float LineStep = 38;

    private readonly MEMBERSHIP_GRADE grade;
    private readonly Label title = new() { Name = "title", FontSize = 26, Weight = Weight.ExtraBold, Y = 164 };
    private readonly Node benefits = new("benefits") { Position = new(96, 108) };
    private readonly PriceButton btnBuyRuby, btnBuyMoney;
    private readonly Label tfRubyInfo = new() { Name = "tfRubyInfo" }, tfMoneyInfo = new() { Name = "tfMoneyInfo" };
    private readonly Label tf_Time = new() { Name = "tf_Time", FontSize = 17, Weight = Weight.Bold, Color = Ramp.Jade.Tint, Y = -102 };
    /// <summary>
    /// Empty products until the first Init, so the buttons and texts have something to read.
    /// </summary>
    private (string Id, P_Product Product) ruby = ("", new()), money = ("", new());
    /// <summary>
    /// The first waits for the plan's end, the second rewrites the time left; both run only while
    /// the plan is the player's.
    /// </summary>
    private Routine? expiry, time;

    public ListItemMembership(MEMBERSHIP_GRADE grade)
    {
        this.grade = grade;
        Size = Card;
        bool premium = grade == MEMBERSHIP_GRADE.PREMIUM;
        Add(new Sprite(premium ? "plate:violet" : "plate:navy") { Size = Card });
        Add(new Sprite("common/rays") { Size = new(240, 240), Alpha = 0.16f, Position = new(-150, 44) });
        Add(new Sprite("common/ground") { Size = new(140, 24), Position = new(-150, -34) });
        Add(new Sprite(Ware.PlanArt(grade.ToString())) { Name = "imageLoader", Size = new(158, 158), Position = new(-150, 44) });
        Node[] parts = [title, benefits, tf_Time];
        foreach (var part in parts) Add(part);
        btnBuyRuby = Add(new PriceButton("jade", new(240, 60), Purchase) { Name = "btnBuyRuby", Position = new(-126, -152) });
        btnBuyMoney = Add(new PriceButton("jade", new(240, 60), Payment) { Name = "btnBuyMoney", Position = new(126, -152) });
        foreach (var (info, button) in new[] { (tfRubyInfo, btnBuyRuby), (tfMoneyInfo, btnBuyMoney) })
        {
            (info.FontSize, info.Weight, info.Color, info.Position) = (14, Weight.Bold, Ink.Second, new(button.X, -106));
            Add(info);
        }
        Add(new SoundButton("icon/info") { Name = "btnInfo", Size = new(32, 32), TouchMargin = 8, Position = new(236, 166), Clicked = OnClickInfo });
    }

    private static MembershipPlanData Plan => WebServerData.GetInstance().membershipPlanData;

    /// <summary>
    /// Decides between time left and price notes, and whether timers run. It is read from the plan
    /// data each time, so it can change between two steps of a routine.
    /// </summary>
    private bool IsMine => grade != MEMBERSHIP_GRADE.NONE && Plan.membership == grade;

    public void Init(KeyValuePair<string, P_Product> infoRuby, KeyValuePair<string, P_Product> infoMoney)
    {
        (ruby, money) = ((infoRuby.Key, infoRuby.Value), (infoMoney.Key, infoMoney.Value));
        title.Text = money.Product.name ?? "";
        // Init runs again with every change of the plan, and the old lines would otherwise stay
        // beneath the new.
        benefits.Clear();
        // The plan itself is the card.
        var wares = Ware.Of(ruby.Product).FindAll(ware => ware.Type != Consts.PRD_CATEGORY_MEMBERSHIP);
        // First the ruby product's wares without the plan, then two lines that don't come from the
        // products, and last what only the won product brings.
        List<(string Picture, string Text)> lines =
        [
            .. wares.Select(ware => (ware.Picture, $"{ware.Name} {ware.Amount}")),
            ("icon/luckybox", LocalizingManager.GetStr("shop_benefit_box")),
            ("icon/safe", LocalizingManager.GetStr("shop_benefit_safe", grade == MEMBERSHIP_GRADE.PREMIUM ? 5 : 2)),
            .. Ware.Of(money.Product).Except(Ware.Of(ruby.Product))
                .Select(ware => (ware.Picture, LocalizingManager.GetStr("shop_benefit_won", $"{ware.Name} {ware.Amount}"))),
        ];
        foreach (var (place, line) in lines.Index()) Benefit(place, line.Picture, line.Text);
        DisplayText();
        InitCoroutine();
    }

    private void Benefit(int place, string picture, string text)
    {
        // Each line lies 38 below the one before: place 0 at 0, place 2 at -76.
        benefits.Add(new Sprite(picture) { Size = new(28, 28), Position = new(-96, -place * LineStep) });
        benefits.Add(new Label(text) { FontSize = 17, Weight = Weight.Bold, Size = new(230, 28), Fit = true, Align = Align.Left, Pivot = new(0, 0.5f), Position = new(-72, -place * LineStep) });
    }

    private void DisplayText()
    {
        btnBuyRuby.Show(ruby.Product.price);
        btnBuyMoney.Show(money.Product.price);
        // The time and the notes lie at nearly the same height, so just one of them may show.
        tf_Time.Active = IsMine;
        tfRubyInfo.Active = tfMoneyInfo.Active = !IsMine;
        tfRubyInfo.Text = LocalizingManager.GetStr("membership_30day_ruby_info");
        tfMoneyInfo.Text = LocalizingManager.GetStr("membership_30day_purchase_info");
    }

    private void InitCoroutine()
    {
        // Older routines go first; otherwise each Init would add another timer and another request
        // at the end. For a plan that isn't the player's it stops here, with none running.
        expiry?.Stop();
        time?.Stop();
        if (!IsMine) return;
        // Time already past counts as zero, so a plan that has run out is refreshed without a wait
        // rather than with a negative one.
        expiry = After(Math.Max(0, Plan.GetTimeSpan().TotalSeconds), SendMembershipRefresh);
        time = Run(OnTime());
    }

    private IEnumerator<Wait> OnTime()
    {
        // Chosen once for each run: a negative renew time takes the ruby text, zero or more the
        // purchase text. InitCoroutine has to start the routine anew for another choice.
        string key = Plan.GetRenewTimeSpan() < TimeSpan.Zero ? "membership_ruby_remain_info" : "membership_purchase_remain_info";
        // Checked every second, so the routine ends by itself when the plan changes or its time
        // runs out. The label isn't hidden here; DisplayText does that.
        while (IsMine && Plan.GetTimeSpan() > TimeSpan.Zero)
        {
            tf_Time.Text = LocalizingManager.GetStr(key) + StringUtil.GetTimeShortString(Plan.GetTimeSpan());
            yield return Wait.Seconds(1);
        }
    }

    private void SendMembershipRefresh() =>
        WebServerIO.GetInstance().Request(new ToS_REFRESH_EXPIRED_ITEM { itemType = Consts.REFRESH_EXPIRED_MEMBERSHIP }, true).OnComplete += _ =>
        {
            // While a plan still holds after the refresh, the card is left alone. Once there is
            // none, the notes come back and InitCoroutine stops what still runs.
            if (!Plan.IsNormal()) return;
            DisplayText();
            InitCoroutine();
        };

    private void OnClickInfo()
    {
        if (!WebServerManager.GetInstance().IsConnected()) return;
        // Asks for the won product only; the ruby price is added from the card when the popup is
        // filled.
        WebServerIO.GetInstance().Request(new ToS_PRODUCT_INFO { productId = money.Id, productType = money.Product.type }, true).OnComplete += reply =>
        {
            // Has to come before productInfo is used, which is taken as not null below.
            if (!PopInfoProduct.CheckOpen(reply)) return;
            var popup = PopupManager.GetInstance().Open<PopInfoMembership>();
            (popup.OnPurchase, popup.OnPayment) = (Purchase, Payment);
            // Both prices go in one text, ruby first, parted by a comma.
            popup.Init(reply.productInfo!, $"{ruby.Product.price},{money.Product.price}", money.Product.name ?? "", Ware.Of(money.Product));
        };
    }

    /// <summary>
    /// Without a plan there is no extra message; with one, the player is told about extending it.
    /// </summary>
    private void Purchase() => ProductPopupManager.Purchase(ruby.Id, ruby.Product, Plan.IsNormal() ? "" : "membership_extend_ruby_purchase_msg", true);

    private void Payment() => ProductPopupManager.Payment(money.Id, money.Product);
}

/// <summary>A membership plan closely, with both of its prices.</summary>
[Popup("pop_infoMembership")]
public sealed class PopInfoMembership : PopInfoProduct;

/// <summary>The tab with the two membership plans.</summary>
public sealed class UIShopTabMembership : UIShopBase
{
    /// <summary>
    /// A card's width of 536 and a gap of 16.
    /// </summary>
    private const float Step = 552;

    private readonly ScrollArea scroll = new(horizontal: true) { Name = "data", Length = 2 * Step };
    private readonly ListItemMembership membership_Gold = new(MEMBERSHIP_GRADE.GOLD) { Name = "UIMembership_Glod" }, membership_Premium = new(MEMBERSHIP_GRADE.PREMIUM) { Name = "UIMembership_Premium" };

    public UIShopTabMembership()
    {
        Add(scroll);
        // The cards' centres lie at 276 and 828, in the middle of each half of the 1104 long
        // strip.
        scroll.Body.Add(membership_Gold).X = Step / 2;
        scroll.Body.Add(membership_Premium).X = Step * 1.5f;
        // Buying, extending or losing a plan thus redraws both cards through Init.
        Listen(WebServerData.GetInstance().membershipPlanData.OnChange, Init);
    }

    // Of each plan the price in won comes first, then the one in rubies.
    public override void Init()
    {
        // Relies on the order of the list, gold before premium. With fewer than four products both
        // cards stay as they are; further ones are ignored.
        if (Listed(Shop.membership) is not [var goldMoney, var goldRuby, var premiumMoney, var premiumRuby, ..]) return;
        membership_Gold.Init(goldRuby, goldMoney);
        membership_Premium.Init(premiumRuby, premiumMoney);
    }

    public override void Fit(Vector2 room)
    {
        base.Fit(room);
        scroll.Size = room;
        // Centres the cards if there is room to spare: 1300 leaves (1300 - 1104) / 2 = 98 at the
        // left. In a narrower room the strip starts at 0 and is scrolled.
        scroll.X = Math.Max(0, (room.X - 2 * Step) / 2);
        membership_Gold.Y = membership_Premium.Y = -room.Y / 2;
        scroll.Reset();
    }
}

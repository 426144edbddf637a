/*
 * Shows one plan as two products, one paid in rubies and one in money, and sells either. Init
 * stores the grade and both products, then fills the card from them and starts the timers. The
 * player's own plan, read from the shared membership data, decides whether the card shows a
 * countdown, a refusal or the captions of its prices. The buttons on the card and the info popup
 * lead to the same Purchase and Payment methods.
 */
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>A membership plan on its card: what it brings, its two prices, and how long the player still has it.</summary>
public sealed class ListItemMembership : Node
{
    public static readonly Vector2 Card = new(536, 400);

    private const float LineStep = 45;
    private const string Refusal = "membership_lower_refused";

    private readonly UIMembershipCDN cdnImage = new();
    private readonly Label title = new Label { Name = "title", FontSize = 30, Y = 168 }.Golden();
    private readonly Node benefits = new("benefits") { Position = new(116, 114) };
    private readonly PriceButton btnBuyRuby, btnBuyMoney;
    private readonly Label tfRubyInfo, tfMoneyInfo;
    private readonly Label tf_Time = new() { Name = "tf_Time", FontSize = 17, Weight = Weight.Bold, Color = Ramp.Jade.Tint, Y = -109 };
    private readonly Label tf_Refused = new(LocalizingManager.GetStr(Refusal)) { FontSize = 16, Color = Ramp.Ruby.Tint, Y = -109 };
    private KeyValuePair<string, P_Product> ruby, money;
    private MEMBERSHIP_GRADE grade;
    /// <summary>
    /// Both run only on the card of the player's own plan, and InitCoroutine stops them before it
    /// starts new ones.
    /// </summary>
    private Routine? expiry, time;

    public ListItemMembership()
    {
        Size = Card;
        Children.Add([cdnImage, title, benefits, tf_Time, tf_Refused]);
        (btnBuyRuby, tfRubyInfo) = Price("Ruby", -129, "membership_30day_ruby_info", Purchase);
        (btnBuyMoney, tfMoneyInfo) = Price("Money", 129, "membership_30day_purchase_info", Payment);
        Add(new SoundButton("icon/info")
        {
            Name = "btnInfo", Size = new(32, 32), TouchMargin = 8, Position = new(238, 168), Clicked = OnClickInfo,
        });
    }

    private static MembershipPlanData Plan => WebServerData.GetInstance().membershipPlanData;

    /// <summary>
    /// The test for a normal plan comes first, so that a player without a membership owns no card,
    /// whatever the grades say.
    /// </summary>
    private bool IsMine => !Plan.IsNormal() && Plan.membership == grade;

    // The house sells nobody a plan below his own.
    private bool IsRefused => Plan.membership > grade;

    /// <summary>
    /// The three fields must be set before the calls below, which read them. It may run again on
    /// the same card.
    /// </summary>
    public void Init(MEMBERSHIP_GRADE grade, KeyValuePair<string, P_Product> infoRuby, KeyValuePair<string, P_Product> infoMoney)
    {
        this.grade = grade;
        ruby = infoRuby;
        money = infoMoney;
        Name = grade == MEMBERSHIP_GRADE.GOLD ? "UIMembership_Glod" : "UIMembership_Premium";
        cdnImage.Init(grade, ProductPicture.ReferenceOf(money.Key, money.Value));
        title.Text = money.Value.name ?? "";
        ShowBenefits();
        DisplayText();
        InitCoroutine();
    }

    protected override void OnShow() => InitCoroutine();

    private (PriceButton, Label) Price(string name, float x, string caption, Action buy) => (
        Add(new PriceButton("jade", new(248, 58), buy) { Name = "btnBuy" + name, Position = new(x, -156) }),
        Add(new Label(LocalizingManager.GetStr(caption))
        {
            Name = $"tf{name}Info", FontSize = 15, Weight = Weight.Bold, Color = Ink.Second, Position = new(x, -110),
        }));

    private void ShowBenefits()
    {
        // What the ruby product brings counts as given with either price. Except then leaves only
        // what the money product adds, going by the equality of Ware, and those lines get the
        // "shop_benefit_won" wording. The filter on the type applies to the first list only.
        var always = Ware.Of(ruby.Value);
        List<(string Picture, string Text)> lines =
        [
            // The plan itself is the card.
            .. always.Where(ware => ware.Type != Consts.PRD_CATEGORY_MEMBERSHIP).Select(ware => (ware.Picture, ware.Text)),
            ("icon/luckybox", LocalizingManager.GetStr("shop_benefit_box")),
            ("icon/safe", LocalizingManager.GetStr("shop_benefit_safe", grade == MEMBERSHIP_GRADE.PREMIUM ? 5 : 2)),
            .. Ware.Of(money.Value).Except(always).Select(ware => (ware.Picture, LocalizingManager.GetStr("shop_benefit_won", ware.Text))),
        ];
        // Without this a second Init would lay new rows over the old ones.
        benefits.Clear();
        foreach (var (place, (picture, text)) in lines.Index())
        {
            // Rows run downwards 45 apart and are 40 high, which leaves a gap of 5; place 2 stands
            // at -90.
            var row = benefits.Add(new Sprite("pill") { Size = new(280, LineStep - 5), Y = -place * LineStep });
            row.Add(new Sprite(picture) { Size = new(30, 30), X = -118 });
            row.Add(new Label(text) { FontSize = 17, Weight = Weight.Bold }.Column(-96, 224, Align.Left));
        }
    }

    private void DisplayText()
    {
        btnBuyRuby.Show(ruby.Value.price);
        btnBuyMoney.Show(money.Value.price);
        // A plan the player already has stays on sale, since buying it again extends it; only a
        // lower one is locked.
        btnBuyRuby.Enabled = btnBuyMoney.Enabled = !IsRefused;
        tf_Time.Active = IsMine;
        tf_Refused.Active = IsRefused;
        // The countdown, the refusal and the captions share one height on the card. A grade cannot
        // be both equal to and below the player's, so just one of the three shows.
        tfRubyInfo.Active = tfMoneyInfo.Active = !IsMine && !IsRefused;
    }

    private void InitCoroutine()
    {
        // Init and OnShow both come here, so the old routines must end first, or two would write
        // to the same label.
        expiry?.Stop();
        time?.Stop();
        if (!IsMine) return;
        expiry = Plan.RefreshAt(this, Plan.DateTime_membershipEnd);
        // Chosen once for the whole countdown, not at each step. A renewal time of exactly zero
        // takes the purchase text.
        var key = Plan.GetRenewTimeSpan() < TimeSpan.Zero ? "membership_ruby_remain_info" : "membership_purchase_remain_info";
        time = this.CountDown(Plan.GetTimeSpan, left => tf_Time.Text = LocalizingManager.GetStr(key) + StringUtil.GetTimeShortString(left));
    }

    private void OnClickInfo()
    {
        if (!WebServerManager.GetInstance().IsConnected()) return;
        var request = new ToS_PRODUCT_INFO { productId = money.Key, productType = money.Value.type };
        WebServerIO.GetInstance().Request(request, true).OnComplete += reply =>
        {
            if (!PopInfoProduct.CheckOpen(reply)) return;
            var popup = PopupManager.GetInstance().Open<PopInfoMembership>();
            popup.OnPurchase = Purchase;
            popup.OnPayment = Payment;
            // The ruby price comes first, then the money price, as in "100,200". A refused plan
            // passes an empty text instead, so the popup gets no prices.
            var prices = IsRefused ? "" : $"{ruby.Value.price},{money.Value.price}";
            popup.Init(reply.productInfo!, prices, money.Value.name ?? "", Ware.Of(money.Value));
        };
    }

    /// <summary>
    /// The message about extending is passed whenever the player has any plan; without one it is
    /// empty.
    /// </summary>
    private void Purchase() =>
        ProductPopupManager.Purchase(ruby.Key, ruby.Value, Plan.IsNormal() ? "" : "membership_extend_ruby_purchase_msg", true);

    private void Payment() => ProductPopupManager.Payment(money.Key, money.Value);
}

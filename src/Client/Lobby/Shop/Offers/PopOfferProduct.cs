using System.Numerics;

namespace Client;

/// <summary>An offer that holds for a while: one or two products for won.</summary>
[Popup("pop_offerProduct")]
public sealed class PopOfferProduct : PopupBase
{
    private static readonly Vector2 Card = new(250, 226);

    // The colour and the words of each kind of offer.
    private static readonly Dictionary<string, (string Ramp, string Title)> dicTitleImage = new()
    {
        [Consts.POPUP_SAVED_ID_PRDHEAL] = ("jade", "offer_heal"),
        [Consts.POPUP_SAVED_ID_PRDHEAL_GIRLCHAR] = ("pink", "offer_heal_girl"),
        [Consts.POPUP_SAVED_ID_PRDMADE] = ("violet", "offer_made"),
        [Consts.POPUP_SAVED_ID_PRDMADE_GIRLCHAR] = ("ruby", "offer_made_girl"),
    };

    private readonly PopupFrame frame;
    private readonly Label title = new() { Name = "titleTexture", FontSize = 34, Weight = Weight.Display, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink, Fit = true, Size = new(560, 48), Y = 156 };
    private readonly Label tf_time = new() { Name = "tf_time", FontSize = 17, Weight = Weight.Bold, Color = Ink.Second, Y = 122 };
    private readonly Grid grid_image = new() { Name = "grid_image", Gap = new(20, 0), Y = -10 }, grid_btns = new() { Name = "grid_btns", Gap = new(20, 0), Y = -160 };
    private readonly Product[] products;
    private P_Popup popupData = new();
    private Routine? counting;

    private sealed record Product(Sprite Plate, ImageLoader Image, Label Name, Label Holds, PriceButton Button)
    {
        public string Id = "";
    }

    public PopOfferProduct()
    {
        frame = Body.Add(new PopupFrame(new(620, 470), null, CloseOffer));
        Node[] parts = [title, tf_time, grid_image, grid_btns, new Label(LocalizingManager.GetStr("offer_widerrufsrecht_info_tex")) { Name = "notice", FontSize = 13, Color = Ink.Hint, Y = -212 }];
        foreach (var part in parts) frame.Add(part);
        products = [.. Enumerable.Range(1, 2).Select(Make)];
        Listen(PaymentManager.GetInstance().OnSuccess, _ =>
        {
            SavePopupManager.GetInstance().DeleteSavedPopup(Option("POPUP_ID"));
            CloseOffer();
        });
    }

    public static PopOfferProduct Create(P_Popup data)
    {
        var popup = PopupManager.GetInstance().Open<PopOfferProduct>();
        popup.Init(data);
        return popup;
    }

    public void Init(P_Popup data)
    {
        popupData = data;
        var (ramp, text) = dicTitleImage.GetValueOrDefault(Option("POPUP_ID"), ("violet", ""));
        title.Text = text.Length > 0 ? LocalizingManager.GetStr(text) : "";
        foreach (var (place, product) in products.Index())
        {
            string number = $"_{place + 1}", image = Option("PRD_IMG" + number), price = Option("PRD_PRC" + number);
            product.Id = Option("PRD_ID" + number);
            product.Button.Active = MoneyData.Parse(price)?.type is Consts.ASSET_TYPE_CASH or "KRW";
            product.Button.Show(price);
            product.Plate.Active = image.Length > 0;
            product.Plate.Picture = "plate:" + ramp;
            product.Image.Load(image);
            product.Name.Text = ServerText.Plain(Option("PRD_NAME" + number));
            product.Holds.Text = string.Join("  ", Ware.Of(WebServerData.GetInstance().shopDatas.GetProduct(product.Id)).Select(ware => $"{ware.Name} {ware.Amount}"));
        }
        counting?.Stop();
        counting = Run(CountDown());
    }

    protected override void OnBack() => CloseOffer();

    private string Option(string key) => popupData.options?.GetValueOrDefault(key) ?? "";

    private Product Make(int number)
    {
        var plate = grid_image.Add(new Sprite { Name = $"image_{number}", Size = Card });
        var product = new Product(plate, plate.Add(new ImageLoader { Room = new(190, 122), Y = 8 }),
            plate.Add(new Label { FontSize = 19, Weight = Weight.ExtraBold, Size = new(Card.X - 24, 28), Fit = true, Y = 90 }),
            plate.Add(new Label { FontSize = 15, Weight = Weight.Bold, Gradient = Ink.Money, Size = new(Card.X - 20, 24), Fit = true, Y = -90 }),
            grid_btns.Add(new PriceButton(number == 1 ? "jade" : "gold", new(Card.X, 58)) { Name = $"btnPurchase{number}" }));
        product.Button.Clicked = () => Ask(product, number);
        product.Image.OnFail = () => product.Image.Load("popup/gift");
        return product;
    }

    private void Ask(Product product, int number)
    {
        string name = Option($"PRD_NAME_{number}");
        var price = MoneyData.Parse(Option($"PRD_PRC_{number}"));
        PopCommon.Create(ServerText.Plain(name), ProductPopupManager.Question(product.Id, ServerText.Plain(name), ""), LocalizingManager.GetStr("ok"), LocalizingManager.GetStr("cancel"), true)
            .OnSubmit += () => PaymentManager.GetInstance().Pay(product.Id, ServerText.Plain(name), price?.value ?? 0, "KRW");
    }

    // The lobby's greeting goes on behind it.
    private void CloseOffer()
    {
        if (!Active) return;
        var server = ServerPopupManager.GetInstance();
        server.RemoveNoticePopupData();
        server.CheckEnterLobbyPopup(Close);
    }

    private IEnumerator<Wait> CountDown()
    {
        while (SavePopupManager.EndOf(popupData) is var end && end > App.Clock.Now)
        {
            tf_time.Text = LocalizingManager.GetStr("offer_left", StringUtil.GetTimeComma(end - App.Clock.Now));
            yield return Wait.Seconds(1);
        }
        tf_time.Text = "";
    }
}

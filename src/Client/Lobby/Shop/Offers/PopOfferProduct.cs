/*
 * Shows a saved offer with its products and the time left, and leads a purchase to PaymentManager.
 * The constructor builds what all offers share; Create opens the popup and calls Init, which fills
 * it from the record's options and starts the countdown. Later clicks read the same record through
 * Option. The close button, the back action and a successful payment all end in CloseOffer, which
 * hands Close to ServerPopupManager instead of calling it.
 */
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>An offer that holds for a while: one or two products for won.</summary>
[Popup("pop_offerProduct")]
public sealed class PopOfferProduct : PopupBase
{
    private static readonly Vector2 Card = new(270, 250);

    /// <summary>
    /// Effect is the name by which Init finds the matching Radiance; Ramp colours both that
    /// Radiance and the plates.
    /// </summary>
    private sealed record Look(string Picture, string Effect, string Ramp, string Title);

    private static readonly Dictionary<string, Look> dicTitleImage = new()
    {
        [Consts.POPUP_SAVED_ID_PRDHEAL] = new("event_healing00_bg", "Fx_OfferTitle_star_001", "sky", "offer_heal"),
        [Consts.POPUP_SAVED_ID_PRDHEAL_GIRLCHAR] = new("event_healing01_bg", "Fx_OfferTitle_star_002", "pink", "offer_heal_girl"),
        [Consts.POPUP_SAVED_ID_PRDMADE] = new("event_Maid_goods00_bg", "Fx_OfferTitle_star_003", "violet", "offer_made"),
        [Consts.POPUP_SAVED_ID_PRDMADE_GIRLCHAR] = new("event_Maid_goods01_bg", "Fx_OfferTitle_star_004", "ruby", "offer_made_girl"),
    };

    private readonly Sprite titleTexture = new() { Name = "titleTexture", Y = 254, Deaf = true };
    private readonly Radiance[] list_fx;
    private readonly Label title = new Label { FontSize = 36, Fit = true, Size = new(500, 50), Y = -34 }.Golden();
    private readonly Label tf_time = new() { Name = "tf_time", FontSize = 18, Weight = Weight.Bold, EvenDigits = true, Y = 166 };
    private readonly Grid grid_image = new() { Name = "grid_image", Gap = new(20, 0), Y = 20 };
    private readonly Grid grid_btns = new() { Name = "grid_btns", Gap = new(20, 0), Y = -148 };
    private readonly Product[] products;
    private P_Popup popupData = new();
    private Routine? counting;

    private sealed record Product(Sprite Plate, ProductPicture Image, Label Name, Label Holds, PriceButton Button)
    {
        /// <summary>
        /// Set by Init and read when a button is pressed, so the handlers made once in Make follow
        /// whichever record is shown.
        /// </summary>
        public string Id = "";
    }

    public PopOfferProduct()
    {
        // One for each look is made up front, and Init leaves only the matching one active.
        list_fx = [.. dicTitleImage.Values.Select(look => Body.Add(new Radiance(look.Effect, Ramp.All[look.Ramp].Mid, 900) { Y = 190 }))];
        var frame = Body.Add(new PopupFrame(new(620, 460), null, CloseOffer) { Y = -60 });
        var notice = new Label(LocalizingManager.GetStr("offer_widerrufsrecht_info_tex"))
        {
            Name = "notice", FontSize = 14, Color = Ink.Hint, Y = -202,
        };
        frame.Children.Add([tf_time, grid_image, grid_btns, notice, titleTexture]);
        titleTexture.Children.Add([title, Sparkles.Glitter(new(600, 150), 14)]);
        frame.CloseButton.Order = 1;
        products = [.. Enumerable.Range(1, 2).Select(Make)];
        Listen(PaymentManager.GetInstance().OnSuccess, _ =>
        {
            // The record goes before the popup closes; while it is saved, BtnLobbyOffers can find
            // it and offer it again.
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
        // An unknown POPUP_ID gives no look: title and effects stay hidden and the plates turn
        // violet, but the products are still filled in.
        var look = dicTitleImage.GetValueOrDefault(Option("POPUP_ID"));
        foreach (var fx in list_fx) fx.Active = fx.Name == look?.Effect;
        titleTexture.Active = look != null;
        if (look != null)
        {
            titleTexture.Picture = "offer_product/" + look.Picture;
            title.Text = LocalizingManager.GetStr(look.Title);
        }
        foreach (var (place, product) in products.Index())
        {
            // Options are numbered from 1, so place 0 reads "PRD_IMG_1" and "PRD_PRC_1". With only
            // one product in the record the second set comes back empty, which hides its plate and
            // its button.
            string number = $"_{place + 1}", image = Option("PRD_IMG" + number), price = Option("PRD_PRC" + number);
            product.Id = Option("PRD_ID" + number);
            // Only a price in won gets a button; one such as "RUBY:5", or one that can't be
            // parsed, hides it.
            product.Button.Active = MoneyData.Parse(price)?.type is Consts.ASSET_TYPE_CASH or "KRW";
            product.Button.Show(price);
            // Undoes what ShowEnd did to an earlier offer, and so has to come before the new
            // countdown starts.
            product.Button.Enabled = true;
            product.Plate.Active = image.Length > 0;
            product.Plate.Picture = "plate:" + (look?.Ramp ?? "violet");
            product.Image.Load(image);
            product.Name.Text = ServerText.Plain(Option("PRD_NAME" + number));
            // What a product holds comes from the shop's data by its id, while name, picture and
            // price come from the record.
            var wares = Ware.Of(WebServerData.GetInstance().shopDatas.GetProduct(product.Id));
            product.Holds.Text = string.Join(" + ", wares.Select(ware => ware.Text));
        }
        var end = SavePopupManager.EndOf(data);
        // Without this a second Init would leave two countdowns writing to tf_time.
        counting?.Stop();
        counting = this.CountDown(() => end - App.Clock.Now,
            left => tf_time.Text = LocalizingManager.GetStr("offer_left", StringUtil.GetTimeComma(left)), ShowEnd);
    }

    protected override void OnBack() => CloseOffer();

    // The server sells it no longer, so nobody is led through a payment first. A record that was never saved has no end.
    private void ShowEnd()
    {
        // Without END_DATE the time is left blank and the buttons stay usable.
        var over = Option("END_DATE").Length > 0;
        tf_time.Text = over ? LocalizingManager.GetStr("offer_over") : "";
        foreach (var product in products) product.Button.Enabled = !over;
    }

    private string Option(string key) => popupData.options?.GetValueOrDefault(key) ?? "";

    /// <summary>
    /// Adds one plate and one button per call, so both grids keep the same order and each button
    /// belongs to the plate in its column. The number is also the suffix of the product's options.
    /// </summary>
    private Product Make(int number)
    {
        var plate = grid_image.Add(new Sprite { Name = $"image_{number}", Size = Card });
        plate.Add(new Sprite("shop/img_slot_deco") { Alpha = 0.7f });
        var product = new Product(plate, plate.Add(new ProductPicture(new(220, 178)) { Y = 2 }),
            plate.Add(new Label { FontSize = 20, Weight = Weight.ExtraBold, Size = new(Card.X - 24, 28), Fit = true, Y = 105 }),
            plate.Add(new Sprite("well") { Size = new(Card.X - 16, 34), Y = -100 })
                .Add(new Label { FontSize = 18, Weight = Weight.ExtraBold, Gradient = Ink.Money, Size = new(Card.X - 36, 26), Fit = true }),
            grid_btns.Add(new PriceButton(number == 1 ? "jade" : "gold", new(Card.X, 58)) { Name = $"btnPurchase{number}" }));
        product.Button.Clicked = () => Ask(product, number);
        return product;
    }

    /// <summary>
    /// Asks first and pays only on OnSubmit. The amount is the number in the record's price:
    /// "KRW:1000" pays 1000, and a price that can't be parsed counts as 0.
    /// </summary>
    private void Ask(Product product, int number)
    {
        var name = Option($"PRD_NAME_{number}");
        var price = MoneyData.Parse(Option($"PRD_PRC_{number}"));
        PopCommon.Create(ServerText.Plain(name), ProductPopupManager.Question(product.Id, ServerText.Plain(name), ""),
            LocalizingManager.GetStr("ok"), LocalizingManager.GetStr("cancel"), true)
            .OnSubmit += () => PaymentManager.GetInstance().Pay(product.Id, ServerText.Plain(name), price?.value ?? 0, "KRW");
    }

    // The lobby's greeting goes on behind it.
    private void CloseOffer()
    {
        // Once the popup is inactive a further call does nothing, so it can't take another notice
        // from ServerPopupManager.
        if (!Active) return;
        var server = ServerPopupManager.GetInstance();
        server.RemoveNoticePopupData();
        server.CheckEnterLobbyPopup(Close);
    }
}

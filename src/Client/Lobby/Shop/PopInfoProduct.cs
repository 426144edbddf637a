using System.Numerics;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>One product closely: its picture, what it holds, and one or two prices.</summary>
[Popup("pop_infoProduct")]
public class PopInfoProduct : PopupBase
{
    private const float Apart = 150, RowStep = 54;
    private const int ShortestReference = 9;
    private static readonly Vector2 Art = new(314, 264), Row = new(312, 46);

    protected readonly PriceButton btnPurchase, btnPayment;

    private readonly PopupFrame frame;
    private readonly Sprite picture = new("plate:violet") { Name = "plate", Size = Art };
    private readonly ProductPicture image = new(Art - new Vector2(10, 10)) { Name = "image" };
    private readonly ScrollArea contents = new() { Name = "contents" };
    private readonly GameButton btnClear;

    public PopInfoProduct()
    {
        frame = Body.Add(new PopupFrame(new(680, 460), "", Close));
        frame.Add(picture);
        picture.Add(new Node { Size = image.Size, Clip = true, Children = { new Sprite("shop/img_slot_deco") { Scale = new(1.7f) } } });
        picture.Add(image);
        frame.Add(contents);
        frame.Add(new ScrollThumb(contents, -4));
        var btns = frame.Add(new Node("btns") { Y = -182 });
        btnPurchase = btns.Add(new PriceButton("gold", new(280, 60), () => Answer(OnPurchase)) { Name = "btnPurchase" });
        btnPayment = btns.Add(new PriceButton("gold", new(280, 60), () => Answer(OnPayment)) { Name = "btnPayment" });
        btnClear = btns.Add(new GameButton("navy", LocalizingManager.GetStr("close"), new(190, 54), Close) { Name = "btnClear" });
        Listen(PaymentManager.GetInstance().OnSuccess, _ => Close());
    }

    /// <summary>Runs when the price in the game's own money is pressed.</summary>
    public Action? OnPurchase { get; set; }

    /// <summary>Runs when the price in won is pressed.</summary>
    public Action? OnPayment { get; set; }

    /// <summary>A press on a price closes it; so it is at every opening.</summary>
    public bool isAutoClose { get; set; }

    public static PopInfoProduct Create() => PopupManager.GetInstance().Open<PopInfoProduct>();

    /// <summary>The server knows the product and has a picture of it.</summary>
    public static bool CheckOpen(ToC_PRODUCT_INFO? data) =>
        !string.IsNullOrEmpty(data?.productInfo) && !string.IsNullOrEmpty(data.productId);

    /// <param name="price">One price or two, joined by ","; without one there is only a button to close.</param>
    public void Init(string url, string price, string title, List<Ware> wares)
    {
        frame.Caption = title;
        if (url.Length >= ShortestReference) image.Load(url);
        else image.ShowNotFound();
        contents.Body.Clear();
        contents.Active = wares.Count > 0;
        // One line stands below the picture, more of them beside it.
        var beside = wares.Count > 1;
        picture.Position = beside ? new(-164, 26) : new(0, 36);
        (contents.Position, contents.Size) =
            beside ? (new(164, 26), new(Row.X + 8, Art.Y)) : (new Vector2(0, -124), Row + new Vector2(8, 4));
        foreach (var (place, ware) in wares.Index())
            contents.Body.Add(Line(ware)).Position = new(Row.X / 2 + 4, -Row.Y / 2 - 2 - place * RowStep);
        contents.Reset();
        SetButton(price);
    }

    protected override void OnShow()
    {
        base.OnShow();
        isAutoClose = true;
    }

    protected override void OnHide()
    {
        base.OnHide();
        OnPurchase = null;
        OnPayment = null;
    }

    private void SetButton(string price)
    {
        var prices = price.Length == 0 ? [] : price.Split(',');
        btnClear.Active = prices.Length == 0;
        btnPurchase.Active = btnPayment.Active = false;
        foreach (var (place, one) in prices.Take(2).Index())
        {
            var button = one.Split(':')[0] is Consts.ASSET_TYPE_CASH or "KRW" ? btnPayment : btnPurchase;
            button.Active = true;
            button.X = prices.Length == 1 ? 0 : place == 0 ? -Apart : Apart;
            button.Show(one);
        }
        // Only one of two prices can be the main one.
        btnPurchase.Paint(prices.Length > 1 ? "navy" : "gold");
    }

    private static Sprite Line(Ware ware)
    {
        var row = new Sprite("row") { Size = Row };
        row.Add(new Sprite(ware.Picture) { Size = new(34, 34), X = -Row.X / 2 + 27 });
        row.Add(new Label(ware.Name) { FontSize = 17, Weight = Weight.SemiBold }.Column(54 - Row.X / 2, 130, Align.Left));
        row.Add(new Label(ware.Amount) { FontSize = 20, Weight = Weight.ExtraBold, Gradient = Ink.Money }
            .Column(Row.X / 2 - 14, 110, Align.Right));
        return row;
    }

    // The action opens a popup of its own; this one leaves behind it.
    private void Answer(Action? action)
    {
        if (isAutoClose) Close();
        action?.Invoke();
    }
}

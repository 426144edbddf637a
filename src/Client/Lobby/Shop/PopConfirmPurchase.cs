using System.Globalization;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>Asks before anything is bought; the button to accept shows the price.</summary>
[Popup("pop_confirmPurchase")]
public sealed class PopConfirmPurchase : PopupBase
{
    private const float PictureX = -222, QuestionX = 116;

    private readonly PopupFrame frame;
    private readonly ProductPicture picture = new(new(204, 215)) { Position = new(PictureX, -27) };
    private readonly MessageText msg = new(new(410, 140)) { Name = "msg", Position = new(QuestionX, 16) };
    private readonly PriceButton btn_Buy, btn_Txt;

    public PopConfirmPurchase()
    {
        frame = Body.Add(new PopupFrame(new(700, 312), "", () => Answer(OnCancel)));
        frame.Add(new Sprite("row") { Size = new(216, 218), Position = picture.Position });
        frame.Add(new Sprite("shop/img_slot_deco") { Size = new(212, 212), Position = picture.Position, Alpha = 0.8f });
        frame.Children.Add([picture, msg]);
        var grid = frame.Add(new Grid { Name = "grid", Gap = new(20, 0), Position = new(QuestionX, -105) });
        grid.Add(new GameButton("navy", LocalizingManager.GetStr("cancel"), new(190, 54), () => Answer(OnCancel)) { Name = "btnCancel" });
        btn_Buy = grid.Add(new PriceButton("gold", new(190, 54), () => Answer(OnConfirm)) { Name = "btn_Buy" });
        btn_Txt = grid.Add(new PriceButton("gold", new(190, 54), () => Answer(OnConfirm)) { Name = "btn_Txt" });
    }

    /// <summary>Runs when the player confirms.</summary>
    public Action? OnConfirm { get; set; }

    /// <summary>Runs when he refuses with a button.</summary>
    public Action? OnCancel { get; set; }

    public override bool Unfinished => true;

    /// <param name="picture">Of what is bought; without one a parcel stands for it.</param>
    public static PopConfirmPurchase Create(string? picture)
    {
        var popup = PopupManager.GetInstance().Open<PopConfirmPurchase>();
        if (string.IsNullOrEmpty(picture)) popup.picture.ShowNotFound();
        else popup.picture.Load(picture);
        return popup;
    }

    /// <param name="price">The amount; "0" is free.</param>
    /// <param name="priceIcon">The currency's picture; without one the price is in won.</param>
    /// <param name="priceCount">How many the price is for.</param>
    public void Init(string message, string title, string price, string priceIcon, string priceCount = "")
    {
        frame.Caption = title;
        msg.Text = message;
        btn_Txt.Active = priceIcon.Length == 0 || price == "0";
        btn_Buy.Active = !btn_Txt.Active;
        btn_Buy.Write(priceIcon, priceCount.Length > 0 ? $"{price} · {priceCount}" : price);
        long.TryParse(price, CultureInfo.InvariantCulture, out var amount);
        btn_Txt.Write("", price == "0" ? LocalizingManager.GetStr("free") : LocalizingManager.GetStr("won", StringUtil.GetComma(amount)));
    }

    protected override void OnHide()
    {
        base.OnHide();
        OnConfirm = null;
        OnCancel = null;
    }

    // The action may open this popup again: it closes first.
    private void Answer(Action? action)
    {
        Close();
        action?.Invoke();
    }
}

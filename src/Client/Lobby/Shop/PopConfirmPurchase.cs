using System.Globalization;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>Asks before anything is bought; the button to accept shows the price.</summary>
[Popup("pop_confirmPurchase")]
public sealed class PopConfirmPurchase : PopupBase
{
    private readonly PopupFrame frame;
    private readonly MessageText msg = new(new(420, 130)) { Name = "msg", Y = 14 };
    private readonly PriceButton btn_Buy, btn_Txt;

    public PopConfirmPurchase()
    {
        frame = Body.Add(new PopupFrame(new(480, 272), "", () => Answer(OnCancel)));
        frame.Add(msg);
        var grid = frame.Add(new Grid { Name = "grid", Gap = new(20, 0), Y = -81 });
        grid.Add(new GameButton("navy", LocalizingManager.GetStr("cancel"), new(190, 54), () => Answer(OnCancel)) { Name = "btnCancel" });
        btn_Buy = grid.Add(new PriceButton("gold", new(190, 54), () => Answer(OnConfirm)) { Name = "btn_Buy" });
        btn_Txt = grid.Add(new PriceButton("gold", new(190, 54), () => Answer(OnConfirm)) { Name = "btn_Txt" });
    }

    /// <summary>Runs when the player confirms.</summary>
    public Action? OnConfirm { get; set; }

    /// <summary>Runs when he refuses with a button.</summary>
    public Action? OnCancel { get; set; }

    public static PopConfirmPurchase Create() => PopupManager.GetInstance().Open<PopConfirmPurchase>();

    /// <param name="price">The amount; "0" is free.</param>
    /// <param name="priceIcon">The currency's picture; without one the price is in won.</param>
    /// <param name="priceCount">How many the price is for.</param>
    public void Init(string message, string title, string price, string priceIcon, string priceCount = "")
    {
        frame.Caption = title;
        msg.Text = message;
        msg.Y = 14;
        btn_Txt.Active = priceIcon.Length == 0 || price == "0";
        btn_Buy.Active = !btn_Txt.Active;
        btn_Buy.Write(priceIcon, priceCount.Length > 0 ? $"{price} · {priceCount}" : price);
        long.TryParse(price, CultureInfo.InvariantCulture, out long amount);
        btn_Txt.Write("", price == "0" ? LocalizingManager.GetStr("free") : LocalizingManager.GetStr("won", StringUtil.GetComma(amount)));
    }

    protected override void OnHide()
    {
        base.OnHide();
        (OnConfirm, OnCancel) = (null, null);
    }

    // The action may open this popup again: it closes first.
    private void Answer(Action? action)
    {
        Close();
        action?.Invoke();
    }
}

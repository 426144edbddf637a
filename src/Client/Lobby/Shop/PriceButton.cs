using System.Numerics;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>A button that shows what something costs: the currency's picture and the amount, or an amount of won.</summary>
public sealed class PriceButton : GameButton
{
    private readonly Sprite icon = new() { Name = "icon" };
    private readonly float iconSize;

    public PriceButton(string ramp, Vector2 size, Action? clicked = null)
        : base(ramp, "", size, clicked)
    {
        iconSize = MathF.Round(size.Y * 0.56f);
        Add(icon);
    }

    /// <summary>Shows a price such as "RUBY:300"; a part that is no price leaves the button empty.</summary>
    /// <param name="caption">Stands behind the amount.</param>
    public void Show(string? price, string caption = "")
    {
        if (MoneyData.Parse(price) is not { } money) Write("", "");
        else if (money.type is Consts.ASSET_TYPE_CASH or "KRW") Write("", StringUtil.GetComma(money.value) + "원" + caption);
        else if (money.type == Consts.ASSET_TYPE_FREE) Write("", LocalizingManager.GetStr("free"));
        else Write(Ware.IconOf(money.type), StringUtil.GetComma(money.value) + caption);
    }

    /// <summary>Shows the price of so many draws.</summary>
    public void ShowDraws(string? price, int draws) => Show(price, " · " + LocalizingManager.GetStr("count", draws));

    /// <summary>Shows a text, with a picture before it if there is one.</summary>
    public void Write(string picture, string text)
    {
        icon.Picture = picture;
        icon.Active = picture.Length > 0;
        icon.Size = new(iconSize);
        Label.Text = text;
        var room = icon.Active ? iconSize + 6 : 0;
        Label.Size = new(Size.X - 20 - room, Size.Y - 8);
        var printed = Math.Min(Label.PrintedSize.X, Label.Size.X);
        Label.X = room / 2;
        icon.Position = new(-(printed + room) / 2 + iconSize / 2, Depth / 2);
    }

    // The picture sinks with the text.
    protected override void OnPress(bool down)
    {
        base.OnPress(down);
        icon.Y = Label.Y;
    }
}

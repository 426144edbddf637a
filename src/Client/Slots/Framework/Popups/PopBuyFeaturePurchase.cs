using System.Numerics;

namespace Client.Slots;

/// <summary>Asks whether to buy the machine's feature at its price.</summary>
public sealed class PopBuyFeaturePurchase : PopSlotBase
{
    private readonly Label text_win_money = new() { Name = "textTotalWinMoney", FontSize = 66, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink, Size = new(430, 84), Fit = true, Y = -52 };

    /// <param name="art">The picture of what is sold.</param>
    /// <param name="buy">Runs when the player agrees.</param>
    public PopBuyFeaturePurchase(SlotMachine machine, Node art, Action buy)
        : base(machine)
    {
        var frame = Body.Add(new PopupFrame(new(520, 420), LocalizingManager.GetStr("slot_buy"), Cancel) { Name = "purchase" });
        frame.CloseButton.HasSound = false;
        frame.Add(new Sprite("common/rays") { Size = new(300, 300), Y = 62, Tint = Ramp.Violet.Mid, Alpha = 0.4f, Additive = true });
        art.Y = 66;
        frame.Add(art);
        frame.Add(text_win_money);
        frame.Add(new Label(LocalizingManager.GetStr("slot_buy_ask")) { FontSize = 17, Color = Ink.Second, Y = -104 });
        frame.Add(new SlotButton(machine, "navy", SlotTextData.cancel, new(190, 54), Close) { Name = "btnNo", Position = new(-105, -162) });
        frame.Add(new SlotButton(machine, "gold", SlotTextData.confirm, new(190, 54), buy) { Name = "btnYes", Position = new(105, -162) });
    }

    public long Price { set => text_win_money.Text = SlotStringUtil.GetLastSize(value, 55); }

    protected override void OnBack() => Cancel();

    private void Cancel()
    {
        PlaySFX("CoBaseButton");
        Close();
    }
}

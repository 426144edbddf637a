using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>A membership plan closely, with both of its prices and what each is for.</summary>
[Popup("pop_infoMembership")]
public sealed class PopInfoMembership : PopInfoProduct
{
    public PopInfoMembership()
    {
        btnPurchase.Add(Caption("tf_RubyLabel", "membership_30day_ruby_info"));
        btnPayment.Add(Caption("tf_MoneyLabel", "membership_30day_purchase_info"));
    }

    private static Label Caption(string name, string text) =>
        new(LocalizingManager.GetStr(text)) { Name = name, FontSize = 15, Weight = Weight.Bold, Color = Ink.Second, Y = 44 };
}

/*
 * Shows an amount beside a fixed caption on a plate; it starts inactive, and SetValue only
 * rewrites the text, so showing it is a separate step.
 */
using Client.Ui;

namespace Client.Tables;

/// <summary>What the player's coin games have put aside for him.</summary>
public sealed class CoinRakeBack : Node
{
    private readonly Label tf_value = new()
    {
        Name = "tf_value", FontSize = 13.5f, Weight = Weight.ExtraBold, Gradient = Ink.Money, Size = new(60, 20), Fit = true,
        Align = Align.Right, X = 18,
    };

    public CoinRakeBack()
    {
        Name = "CoinRakeBack";
        Active = false;
        Add(new Sprite("plate-dark") { Size = new(112, 26) });
        // With the pivot on its left edge, the caption starts at -46 however long the translation
        // is.
        Add(new Label(LocalizingManager.GetStr("safe_passbook"))
        {
            FontSize = 12, Weight = Weight.SemiBold, Color = Ink.Second, Pivot = new(0, 0.5f), X = -46,
        });
        Add(tf_value);
    }

    public void SetValue(long value) => tf_value.Text = StringUtil.ParseMoney(value);
}

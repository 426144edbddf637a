/*
 * Lays a label over a coin sprite; Refresh closes the coin and blanks the label, JackpotGrade
 * opens it and writes the grade's enum name.
 */
using Client.Ui;

namespace Client.Slots.Prosper88;

/// <summary>A coin to pick, which hides the name of a jackpot.</summary>
public sealed class JackpotCoin_Prosper88 : Node
{
    private readonly Label name = new() { FontSize = 34, Weight = Weight.Display, Outline = Ramp.Gold.Ink, OutlineWidth = 0.2f };

    public JackpotCoin_Prosper88() => Children.Add([new Sprite(Consts_Prosper88.Art + "jackpot-coin") { Name = "Coin" }, name]);

    public bool IsOpen { get; private set; }

    public void Refresh()
    {
        IsOpen = false;
        name.Text = "";
    }

    public void JackpotGrade(Grade grade)
    {
        // NONE opens the coin too, but leaves its label empty.
        IsOpen = true;
        name.Text = grade == Grade.NONE ? "" : grade.ToString();
    }
}

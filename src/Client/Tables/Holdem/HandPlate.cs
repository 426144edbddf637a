/*
 * Shows a hand's name on a plate sized to the text, with one look for a win and another otherwise,
 * and pops it up when either changes.
 */
using Client.Ui;

namespace Client.Tables.Holdem;

/// <summary>The name of a hand on a plate.</summary>
public sealed class HandPlate : Node
{
    private readonly Sprite bg = new() { Name = "spr" };
    private readonly Label tf = new() { Name = "tf", Weight = Weight.ExtraBold };
    private (string Text, bool Win) shown;

    public HandPlate(string name, float fontSize)
    {
        Name = name;
        Active = false;
        tf.FontSize = fontSize;
        Add(bg);
        Add(tf);
    }

    public void Show(string text, bool win)
    {
        // Repeated calls with the same content must not restart the pop.
        if (Active && shown == (text, win)) return;
        shown = (text, win);
        tf.Text = text;
        tf.Gradient = win ? null : Ink.Money;
        tf.Color = Color.Black;
        bg.Picture = win ? "plate-win:high" : "plate-made";
        // Needs the new text already set, as it measures it: 75 wide gives 115, rounded up to 120.
        Size = bg.Size = new(MathF.Ceiling((tf.PrintedSize.X + 40) / 12) * 12, MathF.Ceiling(1.8f * tf.FontSize));
        Active = text.Length > 0;
        Scale = new(0.7f);
        ScaleTo(1, 0.25).With(Ease.OutBack);
    }
}

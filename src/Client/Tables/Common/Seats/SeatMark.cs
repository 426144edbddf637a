using System.Numerics;
using Client.Ui;

namespace Client.Tables;

/// <summary>A word on a small coloured plate at a seat. It pops up when it is shown.</summary>
public class SeatMark : Node
{
    /// <summary>In place of a colour: a flat plate for words so large that they would look like a button.</summary>
    public const string Flat = "flat";

    public SeatMark(string name, string text, string ramp, float fontSize = 12)
    {
        Name = name;
        Active = false;
        var tf = new Label(LocalizingManager.GetStr(text)) { Name = "tf", FontSize = fontSize, Weight = Weight.ExtraBold, Y = 0.5f };
        if (ramp == Flat) tf.Color = Ink.Second;
        else GameButton.Style(tf, ramp);
        Size = new(MathF.Ceiling(tf.PrintedSize.X / 8) * 8 + 1.5f * fontSize, MathF.Ceiling(1.75f * fontSize));
        Add(ramp == Flat
            ? new Sprite("bar-plain") { Size = Size, Tint = Ramp.Navy.Ink, Alpha = 0.6f }
            : new Sprite("mark:" + ramp) { Size = Size });
        Add(tf);
    }

    protected override void OnShow()
    {
        CancelTweens();
        Scale = default;
        ScaleTo(Vector2.One, 0.25).With(Ease.OutBack);
    }
}

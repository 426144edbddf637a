/*
 * Lays out one label per letter in a centred row, shrunk if too wide; on showing, the letters are
 * hidden and tweened in the order they were added.
 */
using System.Numerics;

namespace Client.Slots;

/// <summary>A word that shouts: its letters fall into their places one after the other and go on swaying.</summary>
public sealed class WinTitle : Node
{
    private const float Room = 1000, LetterDelay = 0.035f;

    public WinTitle(string text, Ramp ramp)
    {
        float x = 0;
        foreach (char letter in text)
        {
            var label = new Label(letter.ToString())
            {
                FontSize = 128, Weight = Weight.Display, Gradient = new((0, Color.White), (0.45f, ramp.Tint), (0.5f, ramp.Mid), (1, ramp.Deep)), Outline = ramp.Ink, OutlineWidth = 0.17f, Shadow = ramp.Ink,
            };
            // A space only widens the row: it gets no label, so it costs no delay in OnShow.
            float width = letter == ' ' ? 36 : label.PrintedSize.X;
            label.X = x + width / 2;
            x += width + 2;
            if (letter != ' ') Add(label);
        }
        foreach (var letter in Children) letter.X -= x / 2;
        // A row 1250 wide shrinks to 0.8; empty text divides by zero, giving infinity, and stays
        // at 1.
        Scale = new(Math.Min(1, Room / x));
    }

    protected override void OnShow()
    {
        for (int i = 0; i < Children.Count; i++)
        {
            var letter = Children[i];
            double delay = i * LetterDelay;
            (letter.Alpha, letter.Scale, letter.Y) = (0, new(2.2f), 0);
            letter.FadeTo(1, 0.1).Delay(delay);
            letter.ScaleTo(Vector2.One, 0.3).With(Ease.OutBack).Delay(delay);
            // Starts after the 0.3 s landing; tripling the delay sets neighbours 0.105 s apart,
            // like a wave.
            letter.MoveYTo(7, 0.7).With(Ease.InOutSine).Delay(0.4 + delay * 3).PingPong();
        }
    }
}

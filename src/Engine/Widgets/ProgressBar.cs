/*
 * Stacks a well, a bar and a label, and keeps its value only in the bar's fill, which setting,
 * reading and gliding share.
 */
using System.Numerics;

namespace Engine;

/// <summary>A bar that fills up in its well, with a text on it.</summary>
public class ProgressBar : Node
{
    public ProgressBar(string well, string bar, Vector2 size, float rim = 3)
    {
        Size = size;
        Well = Add(new Sprite(well) { Size = size });
        // At height 30 and rim 3 the bar is 24 high, and its first two borders are 12, half of
        // that.
        Bar = Add(new Sprite(bar)
        {
            Size = size - new Vector2(2 * rim), FillAmount = 0, Border = new(size.Y / 2 - rim, size.Y / 2 - rim, 0, 0),
        });
        Label = Add(new Label { FontSize = Math.Max(11, size.Y * 0.62f), Weight = Weight.Bold });
    }

    public Sprite Well { get; }
    public Sprite Bar { get; }
    public Label Label { get; }

    public float Value
    {
        get => Bar.FillAmount;
        set => Bar.FillAmount = Math.Clamp(value, 0, 1);
    }

    /// <summary>Glides to a value.</summary>
    public Tween ValueTo(float to, double seconds)
    {
        // An earlier glide still running would write the same fill as the new one.
        Bar.CancelTweens();
        return Bar.FillTo(Math.Clamp(to, 0, 1), seconds).With(Ease.OutQuad);
    }
}

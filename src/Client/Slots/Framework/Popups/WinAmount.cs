using System.Numerics;
using Client.Ui;

namespace Client.Slots;

/// <summary>The huge golden amount of a show of wins.</summary>
public sealed class WinAmount : Label
{
    /// <summary>The sounds between which it counts up.</summary>
    public const string CountStart = "CoWinCoinCountBiggerwinStart", CountStop = "CoWinCoinCountBiggerwinStop";

    public WinAmount(string name, float fontSize, Vector2 size)
    {
        (Name, FontSize, Size) = (name, fontSize, size);
        (Weight, Gradient, EvenDigits, Fit) = (Weight.Black, Ink.Money, true, true);
        (Outline, OutlineWidth, Shadow) = (Ramp.Gold.Ink, 0.14f, Ramp.Gold.Ink);
    }
}

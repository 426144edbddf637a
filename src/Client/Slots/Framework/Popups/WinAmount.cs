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
        Name = name;
        FontSize = fontSize;
        Size = size;
        Weight = Weight.Black;
        Gradient = Ink.Money;
        EvenDigits = true;
        Fit = true;
        Outline = Ramp.Gold.Ink;
        OutlineWidth = 0.14f;
        Shadow = Ramp.Gold.Ink;
    }
}

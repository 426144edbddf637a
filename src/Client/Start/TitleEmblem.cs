/*
 * Draws the picture common/emblem and, once in the constructor, lays the localized game name over
 * it as a child label that moves with it.
 */
using Client.Ui;

namespace Client.Start;

/// <summary>The game's emblem with its name on the ribbon.</summary>
public sealed class TitleEmblem : Sprite
{
    public TitleEmblem()
        : base("common/emblem")
    {
        Name = "emblem";
        Add(new Label(LocalizingManager.GetStr("game_name"))
        {
            FontSize = 38, Weight = Weight.Display, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink, Fit = true,
            Size = new(240, 50), Y = 142 - 233,
        });
    }
}

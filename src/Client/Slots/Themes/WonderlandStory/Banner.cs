/*
 * Shows the text of a key, looked up once on creation, and starts hidden until its owner sets
 * Active, as BonusGame_WonderlandStory.Invite does.
 */
using Client.Ui;

namespace Client.Slots.WonderlandStory;

/// <summary>A sentence to the player, on a plate.</summary>
public sealed class Banner : Sprite
{
    public Banner(string key)
        : base("plate:violet")
    {
        Size = new(340, 34);
        Active = false;
        Add(new Label(LocalizingManager.GetStr(key))
        {
            FontSize = 18, Weight = Weight.ExtraBold, Shadow = Ramp.Violet.Ink, Size = new(310, 26), Fit = true,
        });
    }
}

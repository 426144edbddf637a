/*
 * Offers two cards side by side, each of which opens another popup by name through PopupManager.
 * It keeps no state of its own; both cards are built by Way and differ only in its arguments.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>The two ways into a friends' room: open one, or enter by its number.</summary>
[Popup("pop_friend")]
public sealed class PopFriend : PopupBase
{
    private static readonly Vector2 Card = new(236, 196);

    public PopFriend()
    {
        var frame = Body.Add(new PopupFrame(new(548, 356), LocalizingManager.GetStr("pop_friend_title"), Close));
        frame.Add(Way("btn_create", "jade", "icon/invite", "pop_friend_create", -1));
        frame.Add(Way("btn_enter", "sky", "icon/key", "pop_friend_enter", 1));
        frame.Add(new Label(LocalizingManager.GetStr("friend_create_room_info_txt"))
        {
            Name = "tf_msg", FontSize = 15, Color = Ink.Second, Y = -142,
        });
    }

    /// <summary>
    /// The popup's name is also the stem of the caption's key, so a new way needs a text under that
    /// name plus "_title". The ramp must be known to Ramp.All as well as to the plate. A side of -1
    /// or 1 puts the centre at -125 or 125, which leaves a gap of 14 between cards 236 wide.
    /// </summary>
    private static SoundButton Way(string name, string ramp, string icon, string popup, int side)
    {
        var button = new SoundButton("plate:" + ramp)
        {
            Name = name, Size = Card, Position = new(side * (Card.X + 14) / 2, -14), Clicked = () => PopupManager.GetInstance().Open(popup),
        };
        button.Add(new Sprite("common/ground") { Size = new(92, 24), Y = -22 });
        button.Add(new Sprite(icon) { Size = new(92, 92), Y = 24 });
        button.Add(new Label(LocalizingManager.GetStr(popup + "_title"))
        {
            FontSize = 21, Weight = Weight.ExtraBold, Y = -66, Shadow = Ramp.All[ramp].Ink.WithAlpha(0.6f),
        });
        return button;
    }
}

/*
 * Lays out a text message in the frame of PopServerBase in one of two ways: beside the girl, or
 * alone, with an icon above it if it is short. Init picks the way by the record's type, then sizes
 * the frame, since Room and the girl's scale follow from it.
 */
using System.Numerics;

namespace Client.Ui;

/// <summary>A message of the server. Weighty ones are told by one of the girls.</summary>
[Popup("pop_serverMsg")]
public sealed class PopServerMsg : PopServerBase
{
    private const float DEFAULT_LABEL_WIDTH = 642, DEFAULT_LABEL_HEIGHT = 184, DEAULT_BG_HEIGHT = 350;
    private const float SPECIAL_LABEL_WIDTH = 447, SPECIAL_LABEL_HEIGHT = 293, SPECIAL_BG_HEIGHT = 500;
    private const float BoxWidth = 700, CharacterWidth = 240;

    private readonly Node spine_char = new("spine_char") { X = (CharacterWidth + 98 - BoxWidth) / 2, Clip = true };
    private readonly Figure girl = new("partner/GCR00A") { PlaysWhenShown = "idle" };
    private readonly Sprite icon = new() { Name = "icon", Size = new(64, 64) };
    private MessageText? tf_msg;

    public PopServerMsg()
        : base(new(BoxWidth, DEAULT_BG_HEIGHT))
    {
        Frame.Add(spine_char);
        spine_char.Add(girl);
        Frame.Add(icon);
    }

    public override void Init(P_Popup data)
    {
        base.Init(data);
        var special = data.type is Consts.POPUP_MAINTENANCE or Consts.POPUP_LOWVERSION;
        // A channel message has the girl and the narrow label, but keeps the low box.
        spine_char.Active = special || data.type == Consts.POPUP_CHANNEL;
        Resize(new(BoxWidth, special ? SPECIAL_BG_HEIGHT : DEAULT_BG_HEIGHT), spine_char.Active ? CharacterWidth / 2 : 0);
        // She stands behind the lower edge.
        spine_char.Size = new(CharacterWidth + 90, Frame.Height - 8);
        girl.Scale = new(Math.Min(0.53f, Frame.Height / girl.Size.Y));
        girl.X = -34;
        girl.Y = (girl.Size.Y * girl.Scale.Y - Frame.Height) / 2 - 24;
        // The label's size is fixed when it is made, so each record gets a new one.
        tf_msg?.Destroy();
        tf_msg = Frame.Add(new MessageText(spine_char.Active
            ? new(SPECIAL_LABEL_WIDTH, SPECIAL_LABEL_HEIGHT)
            : new(DEFAULT_LABEL_WIDTH, DEFAULT_LABEL_HEIGHT))
        { Name = "tf_msg", Text = ServerText.Plain(data.text) });
        tf_msg.Position = Room.Middle;
        // A few words alone would be lost in the box.
        icon.Active = !spine_char.Active && tf_msg.Height < 104;
        icon.Picture = data.type == Consts.POPUP_BLOCKED ? "icon/lock" : "icon/bell";
        if (!icon.Active) return;
        // Text and icon end up centred as a pair: for a text 60 high the icon's centre lies 36
        // above the middle and the text's 38 below it, with a gap of 12.
        icon.Position = Room.Middle + new Vector2(0, tf_msg.Height / 2 + 6);
        tf_msg.Y -= 38;
    }
}

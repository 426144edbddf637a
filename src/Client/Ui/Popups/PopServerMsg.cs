/*
 * Lays out a server message by the type of its record: maintenance and low version get a tall
 * frame with a narrower text, other types the default size. Init can run again on the same popup
 * and then redoes the whole layout.
 */
using System.Numerics;

namespace Client;

/// <summary>A message of the server. Weighty ones are told by one of the girls.</summary>
[Popup("pop_serverMsg")]
public sealed class PopServerMsg : PopServerBase
{
    private const float DEFAULT_LABEL_WIDTH = 642, DEFAULT_LABEL_HEIGHT = 184, DEAULT_BG_HEIGHT = 350;
    private const float SPECIAL_LABEL_WIDTH = 447, SPECIAL_LABEL_HEIGHT = 293, SPECIAL_BG_HEIGHT = 500;
    private const float BoxWidth = 700;

    private readonly Node spine_char = new("spine_char") { Size = new(230, SPECIAL_BG_HEIGHT + 40), Clip = true };
    private MessageText? tf_msg;

    public PopServerMsg()
        : base(new(BoxWidth, DEAULT_BG_HEIGHT))
    {
        Frame.Add(spine_char);
        spine_char.Add(new Figure("girl-1") { PlaysWhenShown = "idle", Scale = new(0.72f) });
    }

    public override void Init(P_Popup data)
    {
        base.Init(data);
        bool special = data.type is Consts.POPUP_MAINTENANCE or Consts.POPUP_LOWVERSION;
        // A channel message shows the figure too, but keeps the default size.
        spine_char.Active = special || data.type == Consts.POPUP_CHANNEL;
        Resize(new(BoxWidth, special ? SPECIAL_BG_HEIGHT : DEAULT_BG_HEIGHT));
        // MessageText takes its room only in its constructor, so each record gets a new one, and
        // the old one must go.
        tf_msg?.Destroy();
        tf_msg = Frame.Add(new MessageText(special ? new(SPECIAL_LABEL_WIDTH, SPECIAL_LABEL_HEIGHT) : new(DEFAULT_LABEL_WIDTH, DEFAULT_LABEL_HEIGHT)) { Name = "tf_msg", Text = ServerText.Plain(data.text) });
        tf_msg.Position = Room.Middle;
    }
}

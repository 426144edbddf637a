/*
 * A bar of buttons that rises from the bottom edge, opened and closed by the static PopOpen and
 * PopClose. Its buttons are made once, in the constructor, and pass their index to Send of the
 * base class.
 */
using Client.Ui;

namespace Client.Tables;

/// <summary>What one says after a hand, in place of the bets.</summary>
[Popup("pop_emoti_bottom")]
public sealed class PopEmotiBottom : EmotiPopup
{
    // It hides the bet buttons and ends below the player's own bubble.
    private const float BarHeight = 70;

    public PopEmotiBottom()
        : base(new Anchor(0, -1), new(0, -160))
    {
        var list = new Grid { Name = "uiEmotiList", Gap = new(12, 0), Y = BarHeight / 2 };
        go.Add(new Sprite(Pictures.White) { Size = new(Stage.MaxWidth, BarHeight), Y = BarHeight / 2, Tint = Color.Hex("#05061A") });
        go.Add(list);
        foreach (var index in Indexes("ingame_emoti_bottom_list_index"))
            list.Add(new GameButton("navy", LocalizingManager.GetStr($"ingame_emoti_btn_{index}"), new(150, 54), () =>
                Send(index))
            { Name = $"btn{index}" });
    }

    public static void PopOpen()
    {
        if (PlayerSettingData.GetInstance().isEnableEmoti) PopupManager.GetInstance().Open<PopEmotiBottom>();
    }

    public static void PopClose()
    {
        // Asks first whether the popup is ready, so PopClose may be called when the bar was not
        // opened.
        if (PopupManager.GetInstance().IsReady<PopEmotiBottom>()) PopupManager.GetInstance().Get<PopEmotiBottom>().Close();
    }

    public override void Close()
    {
        // The base class ignores Close while the bar slides in, so here it is hidden at once,
        // without a slide. The same happens when emoticons have been switched off meanwhile.
        if (state == State.OPENING || !PlayerSettingData.GetInstance().isEnableEmoti) Active = false;
        else base.Close();
    }
}

/*
 * The picker that BtnEmoti opens at the left edge, with a grid of either faces or lines. OnShow
 * fills the grid anew and fits the panel, title and close button around it; the base class then
 * slides the whole in. A press on an entry goes to Send, which also hides the picker.
 */
using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>All emoticons: the partner's moods, or lines to say.</summary>
[Popup("pop_emoti")]
public sealed class PopEmoti : EmotiPopup
{
    private const int Columns = 4;
    private const float Face = 92, Line = 104, TitleHeight = 34;

    // It leaves free the player's name, money and time, and Baccarat's clock above.
    private const float Foot = -154;

    private readonly Grid grid = new() { Name = "grid", Columns = Columns, Gap = new(6, 6) };
    private readonly Sprite bg = new("panel") { Name = "bg", Touchable = true };

    private readonly Label tf_title = new(LocalizingManager.GetStr("ingame_emoti_title"))
    {
        Name = "tf_title", FontSize = 18, Weight = Weight.ExtraBold,
    };

    public PopEmoti()
        : base(new Anchor(-1, 0), new(-500, 0))
    {
        go.Add(bg);
        go.Add(grid);
        go.Add(tf_title);
        go.Add(new SoundButton("close") { Name = "btn_close", Clicked = OnClickClose, Order = 1 });
        // Close of the base class does nothing until the slide has ended, so a press elsewhere
        // during it is ignored.
        CloseAtPressElsewhere(Close);
    }

    public static void Create() => PopupManager.GetInstance().Open<PopEmoti>();

    protected override void OnShow()
    {
        // Built anew at each showing, because the girl's costume and the choice between faces and
        // lines may have changed since the last one.
        grid.Clear();
        var girl = CostumeItemManager.GetInstance().GetGirl(GirlCharManager.GetCostumeOnlyInGame());
        foreach (var index in Indexes("ingame_emoti_pop_list_index"))
        {
            grid.Add(isText
                ? new GameButton("navy", LocalizingManager.GetStr($"ingame_emoti_btn_{index}"), new(Line, 50), () =>
                    Send(index))
                { Name = $"btn{index}" }
                : new SoundButton(ViewEmoti.PictureOf(girl, index))
                {
                    Name = $"btn{index}", Size = new(Face, Face), Clicked = () => Send(index),
                });
        }
        var title = isText ? TitleHeight : 0;
        // Measured only now that the grid is filled. A grid 386 wide, four faces of 92 with three
        // gaps of 6, gives a panel 422 wide.
        var size = grid.Size + new System.Numerics.Vector2(36, 36 + title);
        bg.Size = size;
        // Positions are centres: this puts the left edge 12 from the anchor and the bottom edge at
        // Foot, whatever the size, so more rows grow upwards.
        bg.Position = grid.Position = new(size.X / 2 + 12, Foot + size.Y / 2);
        // Moves the grid down by half the title's height, which leaves the whole of that height
        // free above it.
        grid.Y -= title / 2;
        tf_title.Active = isText;
        tf_title.Position = new(bg.X, bg.Y + size.Y / 2 - 28);
        go.Find("btn_close")!.Position = bg.Position + size / 2 - new System.Numerics.Vector2(6, 6);
        base.OnShow();
    }

    // The button also ends a picker that is still sliding in.
    private void OnClickClose()
    {
        // Close acts only in the state OPEN, so without this the press would be lost during the
        // slide.
        if (state == State.OPENING) state = State.OPEN;
        Close();
    }
}

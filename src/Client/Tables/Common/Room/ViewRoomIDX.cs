/*
 * Shows the room number on a dark plate, but only at a friends' table. Display reads the table's
 * shared data anew when the node is shown and when the room number changes.
 */
using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>The number of a friends' room, so that they can be told where to come.</summary>
public sealed class ViewRoomIDX : Node
{
    private readonly Sprite go = new("plate-dark") { Name = "go", Size = new(132, 34) };
    private readonly Label tf = new() { Name = "tf", FontSize = 17, Weight = Weight.ExtraBold, Color = Ramp.Gold.Tint, X = 24 };

    public ViewRoomIDX()
    {
        Name = "viewRoomIDX";
        // The number hangs on the plate, so switching the plate off hides it too; Display can
        // therefore write the text at other tables as well.
        Add(go).Add(tf);
        go.Add(new Label(LocalizingManager.GetStr("holdem_lobby_room_num")) { FontSize = 12, Color = Ink.Second, X = -34 });
        Listen(GameServerData.GetInstance().OnChangeRoomIDX, Display);
    }

    protected override void OnShow() => Display();

    private void Display()
    {
        var table = GameServerData.GetInstance();
        go.Active = table.IsFriend();
        tf.Text = table.room_idx.ToString(System.Globalization.CultureInfo.InvariantCulture);
    }
}

/*
 * Shows how many kick-out tickets the player has left, read from the player data each time the
 * card is shown or that data changes.
 */
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>The player's tickets for sending somebody away from a table.</summary>
public sealed class UIProfileKickTicket : ProfileCard
{
    private readonly Label tf_info;

    public UIProfileKickTicket()
        : base(new(700, 0), new(156, 118), LocalizingManager.GetStr("hold_item"))
    {
        Inside.Add(new Sprite("icon/kick") { Size = new(44, 44) }).Middle(36, 74);
        Text("txt_kickticket", 64, 68, 13, Weight.Medium, room: 84, color: Ink.Second).Text =
            LocalizingManager.GetStr("lounge_force_kick_ticket");
        // The count stands under the item's name at the same x; both shrink to fit a room of 84,
        // since the card is only 156 wide.
        tf_info = Text("tf_count", 64, 92, 16, Weight.Bold, room: 84);
        Listen(Data.playerData.OnChangeData, Display);
    }

    protected override void OnShow() => Display();

    private void Display() => tf_info.Text = LocalizingManager.GetStr("refill_left", Data.playerData.kickOutTicket);
}

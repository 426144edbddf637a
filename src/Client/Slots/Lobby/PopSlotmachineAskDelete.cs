/*
 * Fills the common popup with a machine's title above a fixed question and two buttons. It deletes
 * nothing itself: Create returns the popup, and the caller attaches the deletion to OnSubmit.
 */
using Client.Ui;

namespace Client.Slots.Lobby;

/// <summary>Asks whether to take a machine's content off this device.</summary>
[Popup("PopSlotmachineAskDelete")]
public sealed class PopSlotmachineAskDelete : PopCommon
{
    private readonly Label title = new()
    {
        Name = "texture", FontSize = 34, Weight = Weight.Display, Outline = Ramp.Navy.Ink, Shadow = Ramp.Navy.Ink,
    };

    public PopSlotmachineAskDelete() => Above = title;

    public static PopSlotmachineAskDelete Create(S_SlotMachineGameData data)
    {
        var popup = PopupManager.GetInstance().Open<PopSlotmachineAskDelete>();
        // Set at each opening, because the title depends on the machine while the label is built
        // once per popup.
        popup.title.Text = data.Title;
        popup.Init(LocalizingManager.GetStr("info"), LocalizingManager.GetStr("pop_slotmachine_ask_delete_msg"),
            LocalizingManager.GetStr("notice_btn_delete"), LocalizingManager.GetStr("btn_cancel"), true);
        return popup;
    }
}

/*
 * Extends the common popup with a toggle that stores or deletes a setting under the tip's id.
 * Create ties the popup to an id and shows its present state, while callers can ask NoPopupCheck
 * beforehand whether to open it at all.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Slots.Lobby;

/// <summary>A tip that the player can switch off for good.</summary>
[Popup("pop_slotmachine_ask_tip")]
public sealed class PopSlotmachineAskTip : PopCommon
{
    private readonly Toggle toggle = new("check") { Name = "Toggle", TouchMargin = 8 };
    private readonly Sprite coin = new("icon/coin") { Size = new(30, 30) };
    private string id = "";

    public PopSlotmachineAskTip()
    {
        tf_msg.Add(coin);
        var text = new Label(LocalizingManager.GetStr("slotmachine_tip_off"))
        {
            FontSize = 16, Color = Ink.Second, Clicked = () => toggle.On = !toggle.On,
        };
        // Centres toggle, gap of 10 and text as one row: widths 30 and 100 give 140, with centres
        // at -55 and 20.
        var width = toggle.Width + 10 + text.Width;
        toggle.X = (toggle.Width - width) / 2;
        text.X = (width - text.Width) / 2;
        toggle.Changed = ChangeToggle;
        Below = new Node("disablePop") { Size = new Vector2(width, 34), Children = { toggle, text } };
    }

    /// <param name="id">The setting that keeps the tip from coming again.</param>
    /// <inheritdoc cref="PopCommon.Create"/>
    public static PopSlotmachineAskTip Create(string id, string title, string msg, string submit, string cancel, bool useClose)
    {
        var popup = PopupManager.GetInstance().Open<PopSlotmachineAskTip>();
        popup.id = id;
        popup.toggle.Set(NoPopupCheck(id), false);
        popup.Init(title, msg, submit, cancel, useClose);
        // Looked up after Init has received the message; without room in the text the coin is
        // hidden.
        var room = popup.tf_msg.PictureRoom();
        popup.coin.Active = room != null;
        popup.coin.Position = room ?? default;
        return popup;
    }

    /// <summary>The player has switched the tip off.</summary>
    public static bool NoPopupCheck(string id) => App.Current.Prefs.Has(id);

    /// <summary>
    /// Takes effect at the toggle itself, whichever button closes the popup. NoPopupCheck looks
    /// only for the key's presence, so switching off must delete it.
    /// </summary>
    private void ChangeToggle(bool on)
    {
        if (on) App.Prefs.SetToday(id, App.Clock.Now);
        else App.Prefs.Delete(id);
    }
}

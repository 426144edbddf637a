/*
 * Lets the player reorder seven betting buttons by pressing two of them in turn. The first press
 * goes through Tap to Select, which marks the slot and shows the chosen button with a hint. The
 * second swaps the two entries in Settings.KeyOrder, a list of numbers parted by commas. The slots
 * are redrawn from that setting when OnChangeKeyOrder fires, and this also clears the choice.
 */
using System.Globalization;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>The order of the betting buttons: two that are pressed one after the other change places.</summary>
public sealed class UISettingButton : Node
{
    private const int Slots = 7;
    private const float SlotWidth = 134, Gap = 14;

    private readonly keySettingItem[] slots = new keySettingItem[Slots];
    private readonly Label lbNotice = new(LocalizingManager.GetStr("setting_betting_btn_ready_info_txt"))
    {
        Name = "lbNotice", FontSize = 20, Weight = Weight.Bold, Y = -44,
    };
    private readonly keySettingItem selected = new(new(SlotWidth, 84)) { Name = "selected", Touchable = false, Y = -44 };
    private readonly GameButton btnDefault, btnCancel;
    /// <summary>
    /// The slot pressed first, or -1 while none is chosen.
    /// </summary>
    private int choice = -1;

    public UISettingButton()
    {
        Add(new Sprite("board") { Size = new(1078, SettingCard.Height0) });
        var grid = Add(new Grid { Name = "grid", Gap = new(Gap, 0), Y = 96 });
        for (var i = 0; i < Slots; i++)
        {
            // Each handler needs its own copy: the loop's i is shared and would be 7 for all of
            // them by the time of a press.
            var index = i;
            slots[i] = grid.Add(new keySettingItem(new(SlotWidth, 92)) { Name = $"slot{i + 1}", Clicked = () => Tap(index) });
        }
        Add(lbNotice);
        Add(selected);
        selected.Add(new Label(LocalizingManager.GetStr("setting_betting_btn_info_txt"))
        {
            Name = "label", FontSize = 20, Weight = Weight.Bold, Pivot = new(0, 0.5f), X = SlotWidth / 2 + 20,
        });
        btnDefault = Add(new GameButton("navy", LocalizingManager.GetStr("setting_betting_btn_default"), new(220, 54),
            Settings.ResetKeyOrder)
        {
            Name = "btnDefault", Y = -136,
        });
        btnCancel = Add(new GameButton("navy", LocalizingManager.GetStr("btn_cancel"), new(220, 54), () => Select(-1))
        {
            Name = "btnCancel",
            Y = -136
        });
        Listen(Settings.OnChangeKeyOrder, Draw);
    }

    private static PlayerSettingData Settings => PlayerSettingData.GetInstance();

    protected override void OnShow() => Draw();

    private void Draw()
    {
        var order = Settings.KeyOrder.Split(',');
        // An entry that does not parse as an integer shows the default BettingType.
        for (var i = 0; i < Slots; i++)
            slots[i].SetData(int.TryParse(order.GetSafe(i), CultureInfo.InvariantCulture, out var kind) ? (BettingType)kind : default);
        Select(-1);
    }

    private void Select(int index)
    {
        choice = index;
        var chosen = index >= 0;
        // Notice and default button give way to the chosen button and cancel, which stand at the
        // same heights.
        lbNotice.Active = btnDefault.Active = !chosen;
        selected.Active = btnCancel.Active = chosen;
        for (var i = 0; i < Slots; i++)
        {
            slots[i].IsSelected = i == index;
            slots[i].IsActive = chosen && i != index;
        }
        if (chosen) selected.SetData(slots[index].type);
        // Centres button and hint as one group. The hint starts 20 right of the button, so a text
        // 200 wide shifts it by -(20 + 200) / 2 = -110, and the group then runs from -177 to 177.
        selected.X = -(20 + ((Label)selected.Find("label")!).PrintedSize.X) / 2;
    }

    private void Tap(int index)
    {
        if (index == choice) return;
        SoundManager.GetInstance().PlaySFX("Sys_Mouse_Click");
        if (choice < 0)
        {
            Select(index);
            return;
        }
        // Choosing slot 0 and then slot 2 turns "1,2,3,..." into "3,2,1,...". Both places must
        // exist in the list, or the indexing throws. Nothing is redrawn here; that is left to the
        // listener.
        var order = Settings.KeyOrder.Split(',');
        (order[choice], order[index]) = (order[index], order[choice]);
        Settings.KeyOrder = string.Join(',', order);
    }
}

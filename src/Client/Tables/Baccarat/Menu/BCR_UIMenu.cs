/*
 * Builds the body of the table's menu: switches, the choice of emoticons and the command buttons.
 * Commands end the menu and then ask the server through Manager, or open the room list. Display
 * reads the seat, the permission to move and the reserved exit from Data and sets the buttons by
 * them; it runs when the menu is shown and when players, a profile or the game change.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>Sound, voice and emoticons, and the room's commands: stand up, move, leave.</summary>
public sealed class BCR_UIMenu : BaccaratView
{
    private const float RowWidth = 332;

    /// <summary>
    /// Two halves of 160 at -86 and 86 leave a gap of 12 and together fill the 332 of a row.
    /// </summary>
    private static readonly Vector2 Half = new(160, 52), Whole = new(RowWidth, 54);

    private readonly Action quickClose;
    private readonly GameButton btn_sitout, btn_watching, btn_move, btn_exit, btn_cancelExit;
    private readonly DropDown select_emoti;

    /// <param name="close">Slides the menu out.</param>
    /// <param name="quickClose">Ends it at once.</param>
    public BCR_UIMenu(Action close, Action quickClose)
    {
        Name = "uiBaccaratMenu";
        Size = new(376, 540);
        // Command reads this field as it builds each button, so it must be set before the first
        // one. Set later, the buttons would run their action and leave the menu open.
        this.quickClose = quickClose;
        Add(new Sprite("panel") { Size = Size, Touchable = true });
        Add(new Label(LocalizingManager.GetStr("baccarat_menu_title")) { FontSize = 22, Weight = Weight.ExtraBold, Y = 236 });
        Add(new SoundButton("close") { Name = "btn_close", Position = new(154, 236), Clicked = close });

        Caption(0, 192);
        Switch("toggle_sound", "SOUND", "ingame_setting_sound", 158);
        Switch("toggle_voice", "VOICE", "ingame_setting_voice", 112);

        Caption(1, 60);
        // The drop-down depends on this switch, so it is drawn again before the others are told.
        Switch("toggle_emoti", "EMTC", "ingame_setting_emoti", 26).OnChange = () =>
        {
            DisplayEmoti();
            Settings.OnChangeEmoticon.Raise();
        };
        string[] list_emoti =
            [LocalizingManager.GetStr("setting_game_emoticon_type_partner"), LocalizingManager.GetStr("setting_game_emoticon_type_text")];
        select_emoti = Add(new DropDown("input", "panel", new(RowWidth, 42), list_emoti) { Name = "select_emoti", Y = -26 });
        select_emoti.Changed = type =>
        {
            if (type != Settings.EmotiType) Settings.EmotiType = type;
        };

        Caption(2, -104);
        btn_sitout = Command("btn_sitout", "navy", "baccarat_menu_sitout", Half, new(-86, -154), Ask(BaccaratActionType.PlayerSitOut));
        // Takes the place of btn_sitout for a player without a seat. It has no action and stays
        // disabled, as Display changes only whether it is seen.
        btn_watching = Command("btn_watching", "navy", "baccarat_menu_watching", Half, btn_sitout.Position, () => { });
        btn_move = Command("btn_move", "navy", "ingame_move", Half, new(86, -154), PopBaccaratRoomListInGame.Create);
        btn_exit = Command("btn_exit", "ruby", "ingame_exit", Whole, new(0, -220), Ask(BaccaratActionType.ExitGame));
        btn_cancelExit =
            Command("btn_cancelExit", "jade", "ingame_exit_cancel", Whole, btn_exit.Position, Ask(BaccaratActionType.CancelExit));
        btn_watching.Enabled = false;
        Listen(Players.OnChange, _ => Display());
        Listen(Players.OnChangeProfile, _ => Display());
        Listen(Manager.OnBaccaratGame, _ => Display());
    }

    private static PlayerSettingData Settings => PlayerSettingData.GetInstance();

    /// <summary>Whether a node belongs to the unfolded list, which hangs outside the panel.</summary>
    public bool Unfolds(Node? node) => select_emoti.Holds(node);

    protected override void OnShow()
    {
        DisplayEmoti();
        Display();
    }

    private void Display()
    {
        // Standing up and moving hang on the same permission; leaving and cancelling do not.
        btn_sitout.Enabled = btn_move.Enabled = Data.GetIsMoveEnable();
        btn_sitout.Active = Data.IsSeat();
        btn_watching.Active = !Data.IsSeat();
        // Both exit buttons lie at one place, so their conditions must stay opposite, or they
        // would cover each other or both be missing. The same holds for the two seat buttons
        // above.
        btn_cancelExit.Active = Data.GetIsExistReserved();
        btn_exit.Active = !Data.GetIsExistReserved();
    }

    private void DisplayEmoti() => SettingCard.Draw(select_emoti, Settings.isEnableEmoti, Settings.EmotiType);

    /// <summary>
    /// Only builds the action; nothing is sent until the button is pressed.
    /// </summary>
    private static Action Ask(BaccaratActionType action) => () => Manager.SendBaccaratAction(action);

    private void Caption(int line, float y) => Add(new Label(LocalizingManager.GetStr($"ingame_baccaratmenu_line{line}"))
    {
        Name = "txt_line",
        FontSize = 14,
        Color = Ink.Hint,
        Width = RowWidth,
        Align = Align.Left,
        Y = y,
    });

    /// <summary>
    /// One key stands for three texts: ingame_setting_sound also needs ingame_setting_sound_on and
    /// ingame_setting_sound_off.
    /// </summary>
    private SettingItemToggle Switch(string name, string key, string text, float y)
    {
        var row = Add(new SettingItemToggle(key, RowWidth) { Name = name, Y = y });
        row.InitText(LocalizingManager.GetStr(text), LocalizingManager.GetStr(text + "_on"), LocalizingManager.GetStr(text + "_off"));
        return row;
    }

    /// <summary>
    /// Combined delegates run in order, so the menu is ended first and the action follows. For
    /// btn_move the room list is thus opened after the menu was switched off.
    /// </summary>
    private GameButton Command(string name, string ramp, string text, Vector2 size, Vector2 place, Action action) =>
        Add(new GameButton(ramp, LocalizingManager.GetStr(text), size, quickClose + action) { Name = name, Position = place });
}

/*
 * Builds a sound group and a game group once, then on each show picks the rows that fit the
 * current game and stacks them without gaps. The two drop-downs write their choice into the shared
 * PlayerSettingData, and this node listens to that object's signals to show the toasts. Toggling
 * voice or emoticons also redraws the drop-down that belongs to it.
 */
using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>The settings that can be changed without leaving the table; each game shows only its own.</summary>
public sealed class UIInGameSetting : Node
{
    private const float RowWidth = 348, RowStep = 46, ClothGap = 20;

    /// <summary>
    /// The Y of a group is where its heading stands; Lay counts the rows down from there.
    /// </summary>
    private readonly Node soundSetting = new("soundSetting") { Y = 196 }, gameSetting = new("gameSetting") { Y = 22 };
    private readonly SettingItemToggle toggle_sound, toggle_voice, toggle_cutting, toggle_hidden, toggle_emoti;
    private readonly DropDown select_voice, select_emoti;
    private readonly ClothChoice backgroundSetting = new(2, new(110, 52), new(119, 0)) { Name = "backgroundSetting" };

    public UIInGameSetting()
    {
        Name = "setting";
        Children.Add([soundSetting, gameSetting]);
        Head(soundSetting, "ingame_setting_line0");
        Head(gameSetting, "ingame_setting_line1");
        toggle_sound = Row(soundSetting, "toggle_sound", "SOUND", "ingame_setting_sound");
        toggle_voice = Row(soundSetting, "toggle_voice", "VOICE", "ingame_setting_voice");
        select_voice = Choice(soundSetting, "select_voice", "setting_vce_m1", "setting_vce_m2", "setting_vce_f1", "setting_vce_f2");
        toggle_cutting = Row(gameSetting, "toggle_cutting", "C_CUT", "ingame_setting_cutting");
        toggle_hidden = Row(gameSetting, "toggle_hidden", "HIDDEN", "ingame_setting_hidden");
        toggle_emoti = Row(gameSetting, "toggle_emoti", "EMTC", "ingame_setting_emoti");
        select_emoti = Choice(gameSetting, "select_emoti", "setting_game_emoticon_type_partner", "setting_game_emoticon_type_text");
        gameSetting.Add(backgroundSetting);
        // These rows are the same for every game, so they are laid once here; the game rows wait
        // for Display.
        Lay(toggle_sound, toggle_voice, select_voice);
        toggle_voice.OnChange += DisplayVoice;
        // Row has already hooked its toast to this event; this handler comes on top of it.
        toggle_emoti.OnChange += () =>
        {
            DisplayEmoti();
            Settings.OnChangeEmoticon.Raise();
        };
        select_voice.Changed = OnChangeVoiceType;
        select_emoti.Changed = OnChangeEmoticonType;
        // The text key is made from the enum's name in lower case, so renaming a VoiceType member
        // changes which text is looked up.
        Listen(Settings.OnChangeVoiceType, () =>
            CreateToast("ingame_setting_voice", $"setting_{Settings.voice.ToString().ToLowerInvariant()}"));
        // 1 is the text style and everything else the partner style, in the same order as the
        // options given to select_emoti.
        Listen(Settings.OnChangeEmoticonType, () => CreateToast("ingame_setting_emoti", Settings.EmotiType == 1
            ? "setting_game_emoticon_type_text"
            : "setting_game_emoticon_type_partner"));
    }

    private static PlayerSettingData Settings => PlayerSettingData.GetInstance();

    /// <summary>Whether a node belongs to an unfolded list, which hangs outside the panel.</summary>
    public bool Unfolds(Node? node) => select_voice.Holds(node) || select_emoti.Holds(node);

    /// <summary>
    /// The drop-downs are drawn anew because the settings may have changed while this was hidden.
    /// </summary>
    protected override void OnShow()
    {
        Display();
        DisplayVoice();
        DisplayEmoti();
    }

    private void Display()
    {
        var game = GameServerData.GetInstance().game_type;
        // Hold'em shows neither cutting nor hidden but has the cloth choice; Poker7 lacks only
        // cutting of the toggles; other games have all three toggles.
        toggle_cutting.Active = game is not (GameType.Poker7 or GameType.Holdem);
        toggle_hidden.Active = game != GameType.Holdem;
        backgroundSetting.Active = game == GameType.Holdem;
        Lay(toggle_cutting, toggle_hidden, toggle_emoti, select_emoti, backgroundSetting);
    }

    /// <summary>
    /// The number of the VoiceType is used as the place in the list, and OnChangeVoiceType casts it
    /// back, so the order of the options must follow the enum.
    /// </summary>
    private void DisplayVoice() => SettingCard.Draw(select_voice, SoundManager.GetInstance().isEnableVoice, (int)Settings.voice);

    private void DisplayEmoti() => SettingCard.Draw(select_emoti, Settings.isEnableEmoti, Settings.EmotiType);

    // The others at the table hear the new voice.
    private void OnChangeVoiceType(int type)
    {
        // Choosing the voice already set sends nothing to the server.
        if (type == (int)Settings.voice) return;
        Settings.voice = (VoiceType)type;
        GameServerManager.GetInstance().SendChangeVoice(Settings.voice);
    }

    private void OnChangeEmoticonType(int type)
    {
        if (type != Settings.EmotiType) Settings.EmotiType = type;
    }

    private static void CreateToast(string key, string value) =>
        PopToast.Create(LocalizingManager.GetStr("ingame_setting_msg", LocalizingManager.GetStr(key), LocalizingManager.GetStr(value)));

    private static void Head(Node group, string text) =>
        group.Add(new Label(LocalizingManager.GetStr(text))
        {
            Name = "txt_line", FontSize = 14, Weight = Weight.Bold, Color = Ink.Hint, Pivot = new(0, 0.5f), X = -RowWidth / 2,
        });

    /// <summary>
    /// One text key serves four uses: "ingame_setting_sound" names the row and the toast, and with
    /// "_on" or "_off" added it gives the state in both. All three texts must exist for a new row.
    /// </summary>
    private static SettingItemToggle Row(Node group, string name, string key, string text)
    {
        var row = group.Add(new SettingItemToggle(key, RowWidth) { Name = name });
        row.InitText(LocalizingManager.GetStr(text), LocalizingManager.GetStr(text + "_on"), LocalizingManager.GetStr(text + "_off"));
        row.OnChange += () => CreateToast(text, text + (row.GetValue() ? "_on" : "_off"));
        return row;
    }

    private static DropDown Choice(Node group, string name, params string[] texts) =>
        group.Add(new DropDown("input", "panel",
            new(RowWidth, 40), [.. texts.Select(text => LocalizingManager.GetStr(text))])
        { Name = name });

    // Below their heading, without gaps for what this game has not.
    private static void Lay(params Node[] rows)
    {
        // Inactive rows take no space, so Active must be set before this is called. In Hold'em the
        // emoticon toggle lies at -34, its list at -80 and the cloth choice at -146, which is -126
        // less the extra gap.
        float y = -34;
        foreach (var row in rows.Where(row => row.Active))
        {
            if (row is ClothChoice) y -= ClothGap;
            row.Y = y;
            y -= RowStep;
        }
    }
}

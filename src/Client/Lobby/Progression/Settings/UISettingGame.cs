/*
 * Builds three cards for play at the tables, each with an on/off switch that SettingItem keeps on
 * the device. The emoticon card also has a drop-down for the type, whose choice is written to
 * Settings.EmotiType. DrawTypes brings that drop-down in line with the settings on showing and
 * after its switch is set.
 */
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>How the player wants to play at the card tables.</summary>
public sealed class UISettingGame : Node
{
    private readonly DropDown select_emoti;

    public UISettingGame()
    {
        Row(0, "Hidden", "HIDDEN", "lobby_setting_hidden", new() { Children = { Card("card/sA", -22, 8), Card("card/back", 20, -8) } });
        Row(1, "CardCutting", "C_CUT", "lobby_setting_cutting", new()
        {
            Children = { Card("card/h3", -34, 14), Card("card/c2", 0, 0), Card("card/dA", 34, -14) },
        });
        var emoticon = Row(2, "Emoticon", "EMTC", "lobby_setting_emoti", new()
        {
            Children = { new Sprite("icon/emoticon") { Size = new(104, 104) } },
        });
        // Row returns the switch, not its card, so this relies on Choice having put the switch
        // directly into the SettingCard.
        select_emoti = ((SettingCard)emoticon.Parent!)
            .More("select_emoti", "setting_game_emoticon_type_partner", "setting_game_emoticon_type_text");
        // OnChange runs once SetIndex has stored the new place.
        emoticon.OnChange = DrawTypes;
        select_emoti.Changed = type => Settings.EmotiType = type;
    }

    private static PlayerSettingData Settings => PlayerSettingData.GetInstance();

    protected override void OnShow() => DrawTypes();

    private static Sprite Card(string picture, float x, float turn) => new(picture) { Size = new(66, 92.4f), X = x, Rotation = turn };

    /// <summary>
    /// The text key serves twice: as it stands for the card, and with "_off" and "_on" for the
    /// choices.
    /// </summary>
    private SettingItem Row(int place, string name, string key, string text, Node picture) =>
        Add(new SettingCard(place, 3, text, picture) { Name = name }).Choice(SettingItem.Switch(key, text));

    private void DrawTypes() => SettingCard.Draw(select_emoti, Settings.isEnableEmoti, Settings.EmotiType);
}

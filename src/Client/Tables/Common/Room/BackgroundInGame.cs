/*
 * Keeps the table's picture in step with the player's background setting: the constructor draws it
 * once and listens for changes, and each change reads the setting for this table's game again.
 */
using Client.Ui;

namespace Client.Tables;

/// <summary>The table in the colour that the player has chosen for its game.</summary>
public sealed class BackgroundInGame : Sprite
{
    private readonly GameType type;

    public BackgroundInGame(GameType type)
    {
        this.type = type;
        Name = "background";
        Listen(PlayerSettingData.GetInstance().OnChangeBackground, Display);
        Display();
    }

    private static PlayerSettingData Settings => PlayerSettingData.GetInstance();

    public string GetBgType() => type switch
    {
        GameType.Poker7 => Settings.Bg7Poker,
        GameType.Baduki => Settings.BgBaduki,
        GameType.Holdem => Settings.BgHoldem,
        _ => "",
    };

    private void Display()
    {
        // A choice without a felt leaves the picture as it was.
        if (ClothChoice.FeltOf(type, GetBgType()) is { } felt) Picture = "table/" + felt;
    }
}

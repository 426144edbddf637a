/*
 * Builds one board per card game, with the game's icon and title above a ClothChoice for its
 * table. All sets the three boards side by side in one node, which serves as the content of a
 * settings tab.
 */
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>The cloth of one card game's table.</summary>
public sealed class UISettingBackground : Node
{
    private const float OptionWidth = 318, OptionHeight = 96;

    /// <summary>
    /// The place in this list is the game's type, which also goes to ClothChoice, so the order must
    /// not change by itself.
    /// </summary>
    private static readonly (string Title, string Icon)[] Games =
        [("game_name_7poker", "icon/cards"), ("game_name_baduki", "icon/game-baduki"), ("game_name_holdem", "icon/game-holdem")];

    /// <param name="type">The game: 0 seven-card poker, 1 Baduki, 2 Hold'em.</param>
    public UISettingBackground(int type)
    {
        Size = new(SettingCard.Width0, SettingCard.Height0);
        Add(new Sprite("board") { Size = Size });
        var head = Add(new AutoAlign { anchor = AutoAlign.MODE.CENTER, div = 8, Y = 166 });
        head.Add(new Sprite(Games[type].Icon) { Size = new(34, 34) });
        head.Add(new Label(LocalizingManager.GetStr(Games[type].Title))
        {
            Name = "tf_title", FontSize = 21, Weight = Weight.ExtraBold, Shadow = Ramp.Navy.Ink.WithAlpha(0.6f),
        });
        // With a height of 96, the offset is (0, -108) and Y is 84 - 96 - 12 = -24.
        Add(new ClothChoice(type, new(OptionWidth, OptionHeight), new(0, -OptionHeight - 12)) { Y = 84 - OptionHeight - 12 });
    }

    /// <summary>The three games side by side.</summary>
    public static Node All()
    {
        var all = new Node("background");
        // The factor i - 1 gives -1, 0 and 1, so the middle board sits at the centre; this holds
        // for three games only.
        for (var i = 0; i < Games.Length; i++)
            all.Add(new UISettingBackground(i) { Name = $"background{i}", X = (i - 1) * (SettingCard.Width0 + 14) });
        return all;
    }
}

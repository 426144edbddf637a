using System.Numerics;
using Client.Ui;

namespace Client.Lobby;

/// <summary>Gives a button of the lobby its icon and its name.</summary>
public static class LobbyTile
{
    /// <summary>From the left edge of a dock button's icon to the button's middle.</summary>
    public const float IconLeft = 69;

    private static readonly Color Ground = Color.Hex("#05051C");

    /// <summary>An icon with its name at the right, in the dock.</summary>
    public static T InDock<T>(this T button, string name, string icon) where T : BtnLobbyAlertBase
    {
        button.Name = name;
        button.Size = new(138, 72);
        button.Add(new Sprite("common/ground") { Size = new(62, 16), Position = new(-37, -24) });
        button.Add(new Sprite(icon) { Name = "icon", Size = new(62, 62), Position = new(-38, 3) });
        button.Add(new Label
        {
            Name = "tf", FontSize = 20, Weight = Weight.Bold, Shadow = Ground.WithAlpha(0.6f),
        }).Baseline(5, 10, Align.Left);
        Top(button, new(-11, 26));
        return button;
    }

    /// <summary>A round tile with its name below, at the side.</summary>
    public static T AtSide<T>(this T button, string name, string picture, string text) where T : BtnLobbyAlertBase
    {
        button.Name = name;
        button.Size = new(60, 60);
        button.Add(new Sprite(picture));
        button.Add(new LobbyColorChanger("spr_line", "lobby/tile-line") { Alpha = 0.6f });
        // Blossoms and white silk lie behind.
        var label = new Label(text) { Name = "tf", FontSize = 13.5f, Weight = Weight.Bold };
        button.Add(new Sprite("pill") { Size = new(MathF.Ceiling(label.PrintedSize.X) + 14, 19), Y = -35 });
        button.Add(label).Baseline(0, 40);
        Top(button, new(22, 22));
        return button;
    }

    /// <summary>The badge lies above all that was added.</summary>
    public static void Top(BtnLobbyAlertBase button, Vector2 place)
    {
        button.objAlert.Order = 1;
        button.objAlert.Position = place;
    }
}

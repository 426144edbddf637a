using Client.Account;
using Client.Start;

namespace Tests;

/// <summary>What a player does on the title and in the forms of his account.</summary>
internal static class AccountSteps
{
    /// <summary>Starts the game as the program does.</summary>
    public static Played Open(this Played game)
    {
        game.ShowPopups().Do(() => Game.Open(game.App));
        return game;
    }

    /// <summary>Waits until something can be pressed, and presses it.</summary>
    public static void Tap(this Played game, string name)
    {
        game.Until(() => game.Sight.Find(name).Any(node => node.Touchable && game.Sight.Reach(node) != null));
        game.For(0.4);
        game.Press(name);
    }

    public static void Hit(this Played game, Key key)
    {
        game.App.Keyboard.Press(key);
        game.For(0.05);
        game.App.Keyboard.Release(key);
    }

    /// <summary>Waits for a field to have the keyboard, types texts with Tab between them, and sends the form with Enter.</summary>
    public static void Fill(this Played game, string first, params string[] texts)
    {
        game.Until(() => game.App.Stage.Drawn.Any(node => node is TextInput { Focused: true } && node.Name == first));
        // Nobody has read the form before.
        game.For(0.5);
        foreach (var (place, text) in texts.Index())
        {
            game.App.Keyboard.Type(text);
            game.For(0.05);
            game.Hit(place + 1 < texts.Length ? Key.Tab : Key.Enter);
        }
    }

    /// <summary>Goes through a check that needs the code, or needs none and gives none.</summary>
    public static void Check(this Played game, string way, string code = "", string birth = "19900315")
    {
        game.Tap("btn_" + way);
        game.Fill("input_name", ["김민수", birth, way == "phone" ? "01012345678" : "4321", .. code == "" ? (string[])[] : [code]]);
    }

    /// <summary>Goes through a first check, and tells the recovery code that it gives.</summary>
    public static string FirstCheck(this Played game, string way)
    {
        game.Check(way);
        game.Tap("btn_copy");
        game.Tap("pop_webview/btn_submit");
        return game.App.Platform.Clipboard;
    }

    public static void SignInWith(this Played game, string button, string name)
    {
        game.Tap(button);
        game.GiveName(name);
    }

    /// <summary>Types a name into the sign-in; one that is new on the device is confirmed.</summary>
    public static void GiveName(this Played game, string name)
    {
        game.Fill("tf_input", name);
        game.For(0.3);
        if (game.Sight.Shows("새로 시작하시겠습니까?")) game.Tap("pop_common/btn_submit");
    }

    /// <summary>Agrees to the terms if they are asked for, and tells who has arrived in the lobby.</summary>
    public static string Arrive(this Played game)
    {
        game.Until(() => game.App.Scenes.Active is { Name: "SceneLobby" } || game.Popups.Contains("pop_agree"));
        if (game.Popups.Contains("pop_agree")) game.Tap("btn_agreeAll");
        game.Until(() => game.App.Scenes.Active is { Name: "SceneLobby" });
        return game.Store.authData.userId;
    }

    /// <summary>The names of the events that the game has told, each with its values.</summary>
    public static string[] Events(this App app) => [.. File.ReadLines(Path.Combine(app.Data!, AppsFlyerManager.FileName))
        .Select(line => System.Text.Json.Nodes.JsonNode.Parse(line)!)
        .Select(line => string.Join(' ', line["values"]!.AsObject().Select(value => $"{value.Key}:{value.Value}")
            .Prepend($"{line["name"]}")))];
}

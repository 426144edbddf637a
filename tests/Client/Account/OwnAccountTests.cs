using Client;

namespace Tests;

/// <summary>The game's own account, from the button on the title to the lobby.</summary>
public class OwnAccountTests
{
    private static void Fill(Played game, params (string Input, string Text)[] inputs)
    {
        foreach (var (input, text) in inputs)
        {
            game.Until(() => game.App.Stage.Drawn.Any(node => node.Name == input));
            game.For(0.6);
            game.Press(input);
            game.App.Keyboard.Type(text);
            game.For(0.1);
        }
    }

    // Says who he is, on the way to a new account or to an old one.
    private static void Verify(Played game, string by, string words)
    {
        game.For(0.5);
        game.Press(by);
        Fill(game, ("input_name", "민수"));
        game.App.Keyboard.Press(Key.Enter);
        game.For(0.2);
        game.App.Keyboard.Type(words);
        game.For(0.1);
        Assert.Equal("민수", game.App.Stage.Drawn.OfType<TextInput>().Single(input => input.Name == "input_name").Text);
        game.Press("btn_verify");
    }

    private static void Confirm(Played game)
    {
        game.Until(() => game.Popups.Contains("pop_common"));
        game.For(0.5);
        game.Press("btn_submit");
        game.For(0.5);
    }

    [Fact]
    public void JoinsSignsInAndFindsALostPassword()
    {
        using var game = new Played().ShowPopups();
        game.Do(() => Game.Open(game.App));
        game.Until(() => game.App.Stage.Drawn.Any(node => node.Name == "btn_orvanta"));
        game.Press("btn_orvanta");
        Verify(game, "btn_join", "달은 밝고 바람은 차다");
        Fill(game, ("input_id", "moonace77"), ("input_password", "moon1234"), ("input_confirm", "moon1234"));

        // Without asking whether the id is free nothing is made.
        game.Press("btn_ok");
        game.For(4);
        Assert.Equal(["pop_OrvantaLogin"], game.Popups);
        game.Press("btn_duplicate");
        game.For(4);
        game.Press("btn_ok");
        Confirm(game);

        // Other words are another person, who has no ids here.
        Verify(game, "btn_find", "아무 말이나 해 본다");
        Confirm(game);
        Verify(game, "btn_find", "달은 밝고 바람은 차다");
        game.Until(() => game.App.Stage.Drawn.Any(node => node.Name == "btn_change0"));
        game.For(0.5);
        game.Press("btn_change0");
        Fill(game, ("input_password", "star5678"), ("input_confirm", "star5678"));
        game.Press("btn_ok");
        Confirm(game);

        Fill(game, ("input_password", "moon1234"));
        game.Press("btn_login");
        game.Until(() => game.Popups.Length > 1);
        game.For(3);
        Assert.Equal("", game.Store.authData.accessToken);
        game.Do(() => game.App.SceneService<PopupManager>().Opened[^1].Close());
        game.For(0.5);
        game.Press("input_password");
        for (int i = 0; i < 8; i++) game.App.Keyboard.Press(Key.Backspace);
        game.For(0.1);
        Fill(game, ("input_password", "star5678"));
        game.Press("btn_login");
        game.Until(() => game.Popups.Contains("pop_agree"));
        game.For(0.5);
        game.Press("btn_agreeAll");
        game.Until(() => game.App.Stage.Drawn.Any(node => node is SceneLobby));
        Assert.True(game.App.Service<PlayerSettingData>().isOrvantaLogin);
        Assert.DoesNotContain(game.App.Log.Recent, line => line.Contains("star5678"));
    }
}

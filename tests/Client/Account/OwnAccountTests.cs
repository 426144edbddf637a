using Client.Account;

namespace Tests;

/// <summary>The game's own account, from the button on the title to the lobby.</summary>
public class OwnAccountTests
{
    [Fact]
    public void JoinsFindsALostPasswordSignsInAndIsDeleted()
    {
        using var game = new Played().Open();
        game.Tap("btn_orvanta");
        game.Tap("btn_join");
        var code = game.FirstCheck("phone");
        game.Until(() => game.Sight.Shows("input_confirm"));
        game.Fill("input_id", "moonace77", "moon1234", "moon1234");

        // Without asking whether the id is free nothing is made.
        game.For(4);
        Assert.Equal(["pop_OrvantaLogin"], game.Popups);
        game.Tap("btn_duplicate");
        game.For(4);
        game.Tap("btn_ok");
        game.Tap("pop_common/btn_submit");

        // A mistyped code costs nothing that was typed before it.
        game.Tap("btn_find");
        game.Check("card", "AAAA");
        game.Until(() => game.Sight.Shows("복구 코드가 맞지 않습니다."));
        game.Fill("input_code", code);
        game.Tap("btn_change0");
        game.Fill("input_password", "star5678", "star5678");
        game.Tap("pop_common/btn_submit");

        game.Fill("input_password", "moon1234");
        game.Until(() => game.Popups.Contains("pop_serverMsg"));
        game.Hit(Key.Enter);
        Assert.Single(game.Line.Sent, "ToS_AUTH");
        game.Tap("pop_serverMsg/btn_cancel");
        game.Tap("input_id");
        game.App.Keyboard.Shift = true;
        game.Hit(Key.Tab);
        game.Fill("input_password", "star5678");
        game.Arrive();
        Assert.Contains("login_click_p", game.App.Events());
        Assert.DoesNotContain(game.App.Log.Recent, line => line.Contains("star5678") || line.Contains(code));

        // The next start has the id and asks for the password.
        game.Restart();
        var come = game.Line.Delay("ToS_AUTH");
        game.Open().Fill("input_password", "star5678");
        game.For(0.25);
        game.Hit(Key.Enter);
        Assert.Equal(["pop_OrvantaLogin"], game.Popups);
        come();
        game.Arrive();
        var id = game.App.Service<PlatformLoginManager>().orvantaLoginId;
        game.Do(() => game.Session.DeleteAccount());
        game.Tap("btn_orvanta");
        game.Fill("input_id", id, "star5678");
        game.Until(() => game.Sight.Shows("아이디 또는 비밀번호가 맞지 않습니다."));
    }
}

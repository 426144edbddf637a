/*
 * Takes one player through setting, entering, changing and removing a second password, and checks
 * the server's view with Status after the steps that matter. Open shows a page of the popup and
 * Type fills its fields; both let game time pass so that the popup can take input. The steps build
 * on each other: each password typed is the one that the step before has left in force.
 */
using Client;
using Client.Account;
using Client.Ui;
using Server;

namespace Tests;

/// <summary>The second password from its button to the sign-in that asks for it, pressed and typed in a real game.</summary>
public class SecondPasswordTests
{
    /// <summary>
    /// Waits before each press, then types into the field just pressed, and runs the game briefly
    /// so that the text is taken in. The inputs are filled in the order given.
    /// </summary>
    private static void Type(Played game, params (string Input, string Text)[] inputs)
    {
        foreach (var (input, text) in inputs)
        {
            game.For(0.5);
            game.Press(input);
            game.App.Keyboard.Type(text);
            game.For(0.1);
        }
    }

    private static void Open(Played game, PopSecondPassword.PopType page)
    {
        game.Do(() => PopupManager.GetInstance().Open<PopSecondPassword>().Init(page));
        game.For(0.5);
    }

    private static string Status(Played game) => game.Ask(new ToS_SECOND_PASSWORD { action = "STATUS" }).Reply!.result!;

    [Fact]
    public void IsSetAskedForChangedAndRemoved()
    {
        using var game = new Played().EnterLobby().ShowPopups();
        game.Do(() => PlayerSettingData.GetInstance().isTermsOfUse = true);
        game.CloseAll();
        Open(game, PopSecondPassword.PopType.Join);
        game.Press("btn_join");
        game.FirstCheck("phone");
        game.Until(() => game.App.Stage.Drawn.Any(node => node.Name == "input_confirm"));
        Type(game, ("input", "moon12"), ("input_confirm", "moon12"));
        game.Press("btn_ok");
        game.Until(() => game.Popups.Length == 0);
        game.Until(() => game.Sight.Shows("2차 비밀번호를 등록했습니다"));
        Assert.Equal("USING", Status(game));

        // A wrong password is told, and asked for again, also by a record that no longer says whose it is.
        game.Do(() => game.Session.InitProcess());
        game.Until(() => game.Popups.Contains("Pop_SecondPassword"));
        Type(game, ("input", "moon13"));
        // Alters the answer to the next request, the wrong password, so that it lacks its USERID.
        // The popup must stay usable without it.
        game.Line.Change(answer => answer.Replace("USERID", ""));
        game.Press("btn_ok");
        game.Until(() => game.Popups.Contains("pop_common"));
        game.For(0.5);
        game.Hit(Key.Enter);
        Assert.DoesNotContain("pop_common", game.Popups);
        Type(game, ("input", "moon12"));
        var back = false;
        // Listens before the button is pressed, so that the completion cannot be missed.
        using var listening = game.Session.OnInitComplete.Listen(_ => back = true);
        game.Press("btn_ok");
        game.Until(() => back);

        Open(game, PopSecondPassword.PopType.Change);
        Type(game, ("input_current", "moon12"), ("input", "sun456"), ("input_confirm", "sun456"));
        game.Press("btn_ok");
        game.Until(() => game.Popups.Length == 0);

        // Nothing is removed before the box is ticked.
        Open(game, PopSecondPassword.PopType.Delete);
        Type(game, ("input", "sun456"));
        // Enter submits while the box is unticked, and the password must remain in use. The same
        // text then succeeds once the box is ticked.
        game.App.Keyboard.Press(Key.Enter);
        game.For(0.5);
        Assert.Equal("USING", Status(game));
        game.Press("btn_check");
        game.Press("btn_ok");
        game.Until(() => game.Popups.Length == 0);
        Assert.Equal("EMPTY", Status(game));
    }
    [Fact]
    public void LostAnswersOfItsCheckTakeNeitherTheRecoveryCodeNorTheResultAway()
    {
        using var game = new Played().EnterLobby().ShowPopups();
        Open(game, PopSecondPassword.PopType.Join);
        game.Press("btn_join");
        game.Tap("btn_phone");
        game.Until(() => game.Sight.Find("input_name").Any());
        // Loses the answer to the form, not the request, so the server may already have done its
        // work when the page is asked for again.
        game.Line.Lose();
        game.Fill("input_name", "김민수", "19900315", "01012345678");
        game.Until(() => game.Sight.Shows("페이지를 불러오지 못했습니다"));
        game.Tap("btn_submit");
        // Copies the recovery code before the second answer is lost. After the retries the server
        // must still know the person by this code, which the last line compares through KeyOf.
        game.Tap("btn_copy");
        game.Line.Lose();
        game.Tap("btn_submit");
        game.Until(() => game.Sight.Shows("페이지를 불러오지 못했습니다"));
        game.Tap("btn_submit");
        game.Until(() => game.Sight.Find("input_confirm").Any());
        Assert.Equal(Person.KeyOf(game.App.Platform.Clipboard), Identity.Of(game.Server.Context, game.Store.authData.userId).Person);
    }
}

/*
 * Plays sign-ins from the title screen to the lobby and compares the player that Arrive returns,
 * which shows whether the same account was opened. SignInWith presses a provider's button and
 * gives a name; Restart and Another stand for a later start and for a second device on the same
 * server. Game time is moved with Step and For, and Line changes or fails single server answers.
 * Many tests first make an account and then come back to it, so their order of steps matters: the
 * later half rests on what the first has stored.
 */
using System.Net;
using System.Text.Json;
using Client.Account;
using Client.Lobby.Progression;
using Client.Net;
using Client.Start;

namespace Tests;

/// <summary>The ways in by a provider, and the checks on the way, played from the title.</summary>
public class PlayedSignInTests
{
    /// <summary>
    /// In seconds, as Step takes them: 61 * Day is 5,270,400.
    /// </summary>
    private const double Hour = 3600, Day = 24 * Hour;

    [Theory]
    [InlineData("btn_google", "login_click_g")]
    [InlineData("btn_naver", "login_click_n")]
    public void ASignInIsResumedUntilItsRefreshTokenEnds(string button, string told)
    {
        using var game = new Played(keepsAccounts: true).Open();
        game.Tap(button);
        // The button is used twice, once in vain, yet the click must be in the events exactly
        // once.
        game.Tap("pop_localSignIn/btn_close");
        game.SignInWith(button, "민수");
        var player = game.Arrive();
        Assert.Single(game.App.Events(), told);
        var device = game.App.Service<FirebaseCloudMessage>().token;
        Assert.NotEmpty(device);

        // The server restarts too, so the sign-in has to be resumed from what both sides have
        // stored. Neither round asks for a name; after two hours it must still open the same
        // player.
        foreach (var away in new[] { 0, 2 * Hour })
        {
            game.Step(away);
            game.Restart(server: true);
            Assert.Equal(player, game.Open().Arrive());
        }
        Assert.Equal(device, game.Server.Context.Accounts.Commit(ledger => Server.PushTokens.Of(ledger, player)));
        // Writes the settings to disk first, or the file could lack the latest values and the
        // check for the provider's token in it would prove little.
        game.App.Prefs.Flush();
        Assert.DoesNotContain(game.Session.IdpUserId, File.ReadAllText(Path.Combine(game.App.Data!, "prefs.json")));

        // After 61 days the sign-in is no longer resumed, and the player has to pick his name
        // again. It must still lead to the same account.
        game.Step(61 * Day);
        game.Restart();
        game.Open();
        // Google asks by itself when it cannot be silent.
        if (button == "btn_naver") game.Tap(button);
        game.Tap("민수");
        Assert.Equal(player, game.Arrive());

        // On another device the same name is another person, so the nickname is taken. The field
        // keeps its text, and typing 2 makes it 민수2.
        using var other = game.Another().Open();
        other.SignInWith(button, "민수");
        other.Until(() => other.Sight.Shows("이미 사용 중인 닉네임"));
        other.For(0.4);
        other.Hit(Key.Enter);
        other.GiveName("2");
        Assert.NotEqual(player, other.Arrive());
        Assert.Equal("민수2", other.Store.settingData.nickname);
    }

    [Fact]
    public void ADoubleClickLeavesTheFieldReadyAndItsNameIsTheNickname()
    {
        using var game = new Played().Open();
        game.Tap("btn_google");
        var pressed = game.App.Pointer.Position;
        game.Until(() => game.Popups.Contains("pop_localSignIn"));
        // A press and release on one spot, where the button was, is the second click. It lands
        // when the popup is already open and must not take the keyboard from the field.
        game.Do(() => game.App.Pointer.Swipe(pressed, pressed, 1));
        game.Fill("tf_input", "가");
        game.Until(() => game.Sight.Shows("2자 이상 8자 이하"));
        game.For(0.5);
        game.Hit(Key.Enter);
        // Typed behind the 가 that is still in the field. The emoji is left out and the rest is cut
        // to eight characters, so 자차 is lost.
        game.GiveName("나다라😀마바사아자차");
        game.Arrive();
        Assert.Equal("가나다라마바사아", game.Store.settingData.nickname);
    }

    // He calls himself by his new name; who types the old one is asked whom he means.
    [Theory]
    [InlineData("Luna", false)]
    [InlineData("luna", false)]
    [InlineData("크리스", true)]
    public void WhoHasChangedHisNicknameFindsHisAccount(string typed, bool asked)
    {
        using var game = new Played().Open();
        game.SignInWith("btn_naver", "크리스");
        var player = game.Arrive();
        game.Ask(new ToS_CHANGE_SETTING { changeSettingData = new() { ["NICKNAME"] = "Luna" } });
        game.Do(PlatformLoginManager.GetInstance().Logout);
        game.Do(game.Session.Restart);
        game.Tap("btn_naver");
        // The list of known accounts has to show the new nickname, not the name first typed.
        game.Until(() => game.Sight.Shows("pop_localSignIn/Luna"));
        game.GiveName(typed);
        // Luna and luna both open the account at once, so case does not count. The old name opens
        // it only after the note has been confirmed.
        if (asked)
        {
            Assert.True(game.Sight.Shows("크리스님의 닉네임은 이제 Luna입니다."));
            game.Tap("pop_common/btn_submit");
        }
        Assert.Equal(player, game.Arrive());
    }

    [Fact]
    public void ANameThatTheGameCannotShowOpensOnlyAnAccountThatHasIt()
    {
        using var game = new Played().Open();
        game.SignInWith("btn_naver", "漢字");
        game.Until(() => game.Sight.Shows("쓸 수 없는 글자"));
        game.For(0.5);
        game.Hit(Key.Enter);
        // One Backspace for each of the two refused characters, which are still in the field.
        game.Hit(Key.Backspace);
        game.Hit(Key.Backspace);
        game.GiveName("한자");
        var player = game.Arrive();
        // An account may be older than the rule for names.
        game.Do(() => PlatformLoginManager.GetInstance().NoteNickname("漢字"));
        game.Do(PlatformLoginManager.GetInstance().Logout);
        game.Do(game.Session.Restart);
        // The name that was refused for a new account is accepted here, because an account now
        // bears it.
        game.SignInWith("btn_naver", "漢字");
        Assert.Equal(player, game.Arrive());
    }

    [Fact]
    public void WhoPressesTheWrongProviderCanGoBackBeforeThereIsAnAccount()
    {
        using var game = new Played().Open();
        game.Tap("btn_naver");
        game.Fill("tf_input", "민수");
        game.Until(() => game.Sight.Shows("다음에도 네이버 로그인을 이용해 주세요."));
        game.Tap("pop_common/btn_cancel");
        game.Tap("pop_localSignIn/btn_close");
        // Until the note about the provider is confirmed, nothing may reach the server: an account
        // made by then would be bound to the wrong provider.
        Assert.DoesNotContain(game.Line.Sent, sent => sent.StartsWith(nameof(ToS_AUTH)));
        game.SignInWith("btn_google", "민수");
        game.Arrive();
    }

    [Fact]
    public void AfterTheNoteOnANicknameTheKeyboardWritesOn()
    {
        using var game = new Played().Open();
        game.SignInWith("btn_google", "x");
        game.Tap("pop_common/btn_submit");
        // Typed without a click on the field, so the text arrives only if closing the note gives
        // the keyboard back. The x from before must still be there, which makes xyz.
        game.App.Keyboard.Type("yz");
        game.For(0.1);
        Assert.Equal("xyz", game.App.Stage.Drawn.OfType<TextInput>().Single(field => field.Name == "tf_input").Text);
    }

    [Fact]
    public void AnOwnAccountsPageThatWasClosedLeavesTheNextSignInAlone()
    {
        using var game = new Played().Open();
        game.Tap("btn_orvanta");
        game.Tap("pop_OrvantaLogin/btn_close");
        game.Tap("btn_naver");
        // Leaves the closed page time to interfere before a name is typed. The event is then
        // checked to be there once.
        game.For(2.5);
        game.GiveName("민수");
        game.Arrive();
        Assert.Single(game.App.Events(), "login_click_n");
    }

    [Fact]
    public void AnotherServerGetsNothingThatOpensTheAccountAtHome()
    {
        using var home = new Played(keepsAccounts: true).Open();
        home.SignInWith("btn_naver", "민수");
        var player = home.Arrive();
        var secret = new SecretStore(home.App.Data).Find(SecretStore.KeyOf("N", "민수"))!;
        // Frees the nickname 민수, so that the guest below can take it without being told that it is
        // in use.
        home.Ask(new ToS_CHANGE_SETTING { changeSettingData = new() { ["NICKNAME"] = "하늘" } });

        // The same server by its address, from a device with the same files: what is sent shows in whose account opens.
        using var away = home.Another();
        // Gives the second device the secrets of the first. It reaches the server by another
        // address, and there the same name has to open a new account.
        File.Copy(Path.Combine(home.App.Data!, "signin.json"), Path.Combine(away.App.Data!, "signin.json"));
        away.Open().SignInWith("btn_naver", "민수");
        var guest = away.Arrive();
        Assert.NotEqual(player, guest);
        // The secret for home is neither replaced nor removed by the sign-in elsewhere.
        Assert.Equal(secret, new SecretStore(away.App.Data).Find(SecretStore.KeyOf("N", "민수")));
        away.Restart();
        Assert.Equal(guest, away.Open().Arrive());
    }

    [Theory]
    [InlineData("btn_google")]
    [InlineData("btn_naver")]
    public void ADeletedAccountIsConfirmedAndOfferedNoMore(string button)
    {
        using var game = new Played().Open();
        game.SignInWith(button, "민수");
        game.Arrive();
        game.Do(() => game.Session.DeleteAccount());
        game.Until(() => game.App.Scenes.Active is SceneIntro && game.Sight.Shows("탈퇴가 완료되었습니다"));
        game.Tap(button);
        // Waits until the popup is there; otherwise the name would be missing just because nothing
        // is drawn yet.
        game.Until(() => game.Sight.Find("pop_localSignIn/btn_submit").Any());
        Assert.False(game.Sight.Shows("민수"));
    }

    [Fact]
    public void AServerThatFailsOnceHasNotRefusedWhoWantsToSignIn()
    {
        using var house = new Played();
        using var game = house.Another().Open();
        game.SignInWith("btn_google", "민수");
        var player = game.Arrive();
        game.Restart();
        // Only the request for Google's token fails, and with a server error, not a refusal. The
        // stored sign-in must survive it, so that Arrive below succeeds without a name being given
        // again.
        game.Line.Answer(HttpStatusCode.InternalServerError, "provider/google/token");
        game.Open();
        game.Until(() => game.Sight.Shows("네트워크 오류"));
        game.Tap("pop_common/btn_submit");
        Assert.Equal(player, game.Arrive());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(3)]
    public void AServiceThatRefusesOnTheWayLeadsBackToTheButtons(int goodAnswers)
    {
        using var game = new Played().Open();
        game.SignInWith("btn_google", "민수");
        game.Arrive();
        game.Restart();
        game.ShowPopups();
        var failed = false;
        game.Do(() =>
        {
            // They come in this order: the service's state, Google's token, the credential, the token's refresh.
            for (var i = 0; i < goodAnswers; i++) game.Line.Change(text => text);
            // Queued behind the good answers and before Init sends its first request, so the count
            // decides which step is refused: 0 stops at the service's state, 2 at the credential,
            // 3 at the refresh.
            game.Line.Answer(HttpStatusCode.Forbidden);
            EventBus.GetInstance().On(EventBus.LOGIN_FAIL).Listen(_ => failed = true);
            FirebaseManager.GetInstance().OnInit.Listen(() => FirebaseManager.GetInstance().CheckLogin());
            FirebaseManager.GetInstance().Init();
        });
        game.Until(() => failed);
    }

    [Fact]
    public void ANaverTokenThatIsRefusedIsIssuedAnewForTheNextTry()
    {
        using var game = new Played().Open();
        game.SignInWith("btn_naver", "민수");
        game.Arrive();
        game.Do(() =>
        {
            // An invalid token makes the server refuse. The session must then hold a new one that
            // equals the adapter's and still reads the profile of 민수.
            game.Session.IdpUserId = "stale";
            game.Session.Auth();
        });
        game.Until(() => game.Session.IdpUserId != "stale");
        Assert.Equal(game.App.Service<NaverAdapter>().AccessToken, game.Session.IdpUserId);
        Assert.Equal("민수", game.App.Service<NaverAdapter>().GetNaverProfile()!.response["name"]);
    }

    [Theory]
    [InlineData("btn_google", "phone")]
    [InlineData("btn_naver", "card")]
    public void ALoginThatIsHeldBackGoesOnForAnAdultOnly(string button, string way)
    {
        using var game = new Played(options => options with { CheckAdults = true }).Open();
        // Looks through all account services, so one check serves for both providers.
        bool SignedIn() => game.App.Service<AccountServices>().All<AccountService>().Any(service => service.Session != null);
        game.SignInWith(button, "민수");
        // Cancelling the check must leave no session behind, and neither must the birth date
        // below, which is too young. Each try therefore starts again from the provider's button.
        game.Tap("pop_verification/btn_cancel");
        Assert.False(SignedIn());

        game.SignInWith(button, "민수");
        game.Check(way, birth: "20100101");
        game.Until(() => game.Sight.Shows("만 19세 이상의 성인만"));
        Assert.False(SignedIn());
        game.Tap("pop_common/btn_submit");

        game.SignInWith(button, "민수");
        game.For(3);
        game.FirstCheck(way);
        game.Arrive();
        Assert.Contains("adulte_success", game.App.Events());
    }

    [Fact]
    public void AForgottenSecondPasswordIsResetWithTheCodeOfItsCheck()
    {
        using var game = new Played().Open();
        game.SignInWith("btn_naver", "민수");
        var player = game.Arrive();
        game.CloseAll();
        game.Do(() => game.Session.SendSecondPassword(P_PASSWORD_ACTION.STATUS));
        // The first check yields the recovery code that is needed to reset the password later.
        var code = game.FirstCheck("card");
        game.Fill("input", "moon12", "moon12");
        game.Until(() => game.Popups.Length == 0);

        game.Restart();
        game.Open();
        // The first two wrong passwords bring a note to close. The third leads on to the identity
        // check, so there is no note to tap.
        for (var wrong = 1; wrong <= 3; wrong++)
        {
            game.Fill("input", "sun456");
            if (wrong < 3) game.Tap("pop_common/btn_submit");
        }
        game.For(3);
        game.Check("phone", code);
        Assert.Equal(player, game.Arrive());
        // EMPTY means that the old password is gone, not just passed over for this sign-in.
        Assert.Equal("EMPTY", game.Ask(new ToS_SECOND_PASSWORD { action = "STATUS" }).Reply!.result);
    }

    [Fact]
    public void EachChangeOfTheLossLimitNeedsACheckAndCancellingOneKeepsThePlayer()
    {
        using var game = new Played().EnterLobby().ShowPopups();
        game.Do(() => PopLossLimit.Create());
        game.FirstCheck("phone");
        game.Tap("grid_type/10");
        game.Tap("pop_lossLimit/btn_submit");
        game.Until(() => game.App.Service<LossLimitManager>().limitType == "10");
        var left = false;
        game.Do(() => PopVerification.OnCloseVerification.Listen(() => left = true));
        // The check made for the first change does not cover a second one: the server answers with
        // an error that asks for another.
        Assert.Equal("VERIFYADULT", game.Ask(new ToS_LOSSLIMIT_SETTING { action = "CHANGE", limitType = "50", blockHour = "6" })
            .Error!.errorPopup!.type);
        game.Tap("btn_cancel");
        // Cancelling this check must not raise OnCloseVerification, which the listener would have
        // noted.
        Assert.False(left);
    }
}

/*
 * Takes the player from the title to the lobby or into a running game. OnShow starts the music
 * and, after a delay, Begin, which subscribes to the events before Greet asks the server for its
 * answer. Greet then starts the services, and Firebase's readiness leads to Resume, which goes on
 * with a known sign-in or shows the buttons. Results of signing in arrive over the event bus;
 * OnSignedIn passes the identity to the session, whose reply picks the destination. All of them
 * share UILoginVisible and the one pending timer in refusal.
 */
using Client.Account;
using Client.Lobby;
using Client.Lobby.Shop;
using Client.Lobby.Social;
using Client.Net;
using Client.Ui;

namespace Client.Start;

/// <summary>The title: reaches the server, signs the player in and leads him into the lobby, or back to the table he left.</summary>
[Scene(Consts.SCENE_INTRO)]
public sealed class SceneIntro : Node
{
    /// <summary>Where the emblem and the waiting flower are.</summary>
    public const float EmblemY = 86, LoadingY = -214;

    /// <summary>
    /// SceneGrade loads this tune ahead, so both scenes must use the same name.
    /// </summary>
    public const string Music = "BGM_Title";

    /// <summary>
    /// AfterRefusal serves twice: as the pause before the server is asked again, and as the time a
    /// refusal is left to be read before the buttons return.
    /// </summary>
    private const double StartDelay = 0.5, AfterRefusal = 2;

    private readonly AutoSizeTextureBG key = new("title/key");
    private readonly Node login = new("login") { Active = false };
    private readonly AutoAlign autoAlign = new() { Name = "autoAlign", anchor = AutoAlign.MODE.CENTER, div = 16 };
    private readonly Node login_test = new("login_test") { Y = 70, Active = false };
    private readonly TextInput tf_input = new("input", new(220, 44), "dev id") { Name = "tf_input", X = -50 };
    private readonly Sprite plate = new("toast") { Name = "spr_notice", Size = new(460, 76), Y = -208, Border = 23, Active = false };
    private readonly Label tf_notice = new() { Name = "tf_notice", FontSize = 16, Y = -194, Active = false };
    private readonly ProgressBar slider = new("well", "bar:gold", new(360, 18)) { Name = "slider", Y = -224, Active = false };
    private readonly WaitingFlower loading = new() { Y = LoadingY };
    /// <summary>
    /// The pending return to the sign-in buttons, null until something has first been refused.
    /// Whoever sets it stops the previous one, so that two never compete.
    /// </summary>
    private Routine? refusal;

    public SceneIntro()
    {
        Add(new Night());
        Add(key);
        Add(new Emitter("common/petal")
        {
            Name = "petals",
            Y = 330,
            Area = new(Stage.MaxWidth, 20),
            Rate = 2.4f,
            Life = (9, 13),
            Speed = (46, 72),
            Direction = (238, 280),
            StartScale = (0.4f, 0.9f),
            StartTurn = (0, 360),
            Spin = (-60, 60),
            AlphaOverLife = Curve.Lines((0, 0), (0.05f, 0.95f), (0.8f, 0.8f), (1, 0)),
        });
        var cc = Add(new Node("CC"));
        cc.Add(new TitleEmblem { Y = EmblemY });
        cc.Add(login);
        // The same height as the waiting flower, which is hidden while the buttons are shown.
        login.Y = -214;
        login.Add(autoAlign);
        autoAlign.Add(SignInButton("btn_google", "signin_google", "steel", "G", OnClickGoogle));
        autoAlign.Add(SignInButton("btn_naver", "signin_naver", "jade", "N", OnClickNaver));
        autoAlign.Add(SignInButton("btn_apple", "signin_apple", "navy", "A", OnClickApple)).Active = Login.IsUseAppleLogin;
        // Goes straight to the login manager and not through Choose, so the click itself neither
        // hides the buttons here nor enters the click log.
        login.Add(new GameButton("navy", LocalizingManager.GetStr("signin_orvanta"), new(300, 44),
            PlatformLoginManager.GetInstance().OrvantaLogin)
        { Name = "btn_orvanta", Y = -60, Label = { FontSize = 17 } });
        // Being a child of login, the test entry is seen only when the developer option is on and
        // the buttons are shown.
        login.Add(login_test);
        login_test.Add(tf_input);
        login_test.Add(new GameButton("navy", "Test", new(90, 44), SignInForTest) { Name = "btn_test", X = 116 });
        cc.Add(plate);
        cc.Add(tf_notice);
        cc.Add(slider);
        cc.Add(loading);
        Add(new Anchor(0, -1) { Children = { new ViewVersion { Pivot = new(0.5f, 0), Y = 6 } } });
    }

    /// <summary>Asks for the title's pictures before they are shown.</summary>
    public static void Prepare(Pictures pictures) => pictures.Prepare("title/key", "common/emblem", "common/flower-gold");

    private static WebServerManager Session => WebServerManager.GetInstance();

    private static PlatformLoginManager Login => PlatformLoginManager.GetInstance();

    private static FirebaseManager Firebase => FirebaseManager.GetInstance();

    protected override void OnCreate()
    {
        LogManager.GetInstance().Init();
        login_test.Active = App.Service<ClientOptions>().Developer;
        AppManager.GetInstance();
    }

    protected override void OnShow()
    {
        SoundManager.GetInstance().PlayBGM(Music);
        // The picture stays invisible until it has loaded, then fades in.
        key.Alpha = 0;
        When(() => key.Ready, () => key.FadeTo(1, 0.3));
        // Not the static Prepare above, which needs the pictures as its argument.
        this.Prepare();
        After(StartDelay, Begin);
    }

    private void Begin()
    {
        GameSceneManager.GetInstance().sceneName = Consts.SCENE_INTRO;
        // At the very first start the lobby's tune takes seconds to render: as long as the player signs in.
        App.Audio.Create("BGM_MidCourse_" + GirlCharInfoData.DEFAULT)?.Load();
        // The listeners have to be in place before Greet runs, because the services it starts
        // answer through these events.
        var bus = EventBus.GetInstance();
        // Whoever raises this event must pass two strings, the kind of sign-in and its token, in
        // this order.
        Listen(bus.On(EventBus.LOGIN_SUCCESS), values => OnSignedIn((string)values[0], (string)values[1]));
        Listen(bus.On(EventBus.LOGIN_FAIL), _ => UILoginVisible(true));
        Listen(bus.On(EventBus.LOGIN_BUTTON_SETTING), values => UILoginVisible((bool)values[0]));
        Listen(Firebase.OnInit, OnFirebaseInit);
        Listen(Firebase.OnSignIn, OnFirebaseSignIn);
        Listen(AgeverificationData.OnAgeverification, OnAgeverification);
        Listen(PopVerification.OnCloseVerification, Login.Logout);
        Listen(Session.OnInitComplete, OnInitComplete);
        Listen(Session.OnEnterGameFail, OnEnterGameFail);
        Listen(AddressableManager.GetInstance().OnProgress, ShowProgress);
        // Its OK begins anew from the title: nothing of this start goes on.
        if (!App.Platform.Online) Session.CreatePopDisconnect();
        else Run(Greet());
    }

    private IEnumerator<Wait> Greet()
    {
        var hello = Session.Hello();
        yield return Wait.For(hello);
        // Nobody can sign in without the game's address: once the refusal has been read, it is asked for again.
        while (hello.Error != null)
        {
            // There is no limit to the tries. Each waits two seconds and then until no popup is
            // open, so a message the player has not closed holds back the next request.
            yield return Wait.Seconds(AfterRefusal);
            yield return Wait.Until(() => PopupManager.GetInstance().GetShowPopupCount() == 0);
            hello = Session.Hello();
            yield return Wait.For(hello);
        }
        // With neither an error nor a reply the start ends here, and no service is set up.
        if (hello.Reply == null) yield break;
        // Listened to only now: a failed greeting is dealt with by the loop above and must not
        // bring up the sign-in buttons.
        Listen(WebServerIO.GetInstance().OnError, OnError);
        ClickLoginLog.GetInstance();
        AppsFlyerManager.GetInstance().Init();
        FirebaseCloudMessage.GetInstance().Init();
        Firebase.Init();
        AdmobUtil.GetInstance().Init();
    }

    private void OnFirebaseInit()
    {
        LinkedInviteManager.GetInstance().Init();
        LocalNotificationManager.GetInstance().Init();
        // The server hears only once, at a player's first sign-in, who has invited him.
        When(() => !LinkService.GetInstance().IsReceiving, Resume);
    }

    private void Resume()
    {
        // A remembered platform means the player has signed in before. Without one, a leftover
        // Firebase session is signed out and he chooses afresh.
        var known = Login.loginPlatform.Length > 0;
        if (!known && Firebase.IsSignedIn()) Firebase.SignOut();
        // Firebase is asked first, and the login manager only if it says no. If either says yes,
        // the flower stays and the result is awaited through the events; otherwise the buttons
        // appear.
        if (!known || !(Firebase.CheckLogin() || Login.CheckLogin())) UILoginVisible(true);
    }

    private static void OnFirebaseSignIn()
    {
        // An empty token counts as a failed sign-in. Both outcomes go over the bus, so they take
        // the same path as those of other platforms.
        if (Firebase.GetTokenId().Length == 0) EventBus.GetInstance().Raise(EventBus.LOGIN_FAIL);
        else EventBus.GetInstance().Raise(EventBus.LOGIN_SUCCESS, PlatformLoginManager.TYPE_FIREBASE, Firebase.GetTokenId());
    }

    /// <summary>
    /// With a token already at hand there is no need to ask Google again; the sign-in goes on at
    /// once.
    /// </summary>
    private void OnClickGoogle() =>
        Choose(PlatformLoginManager.TYPE_FIREBASE, Firebase.GetTokenId().Length == 0 ? Firebase.LoginGoogleSignIn : OnFirebaseSignIn);

    private void OnClickNaver() => Choose(PlatformLoginManager.TYPE_NAVER, Login.OnClickNaverLoginProcess);

    private void OnClickApple() => Choose(PlatformLoginManager.TYPE_APPLE, Login.AppleLogin);

    private void Choose(string kind, Action signIn)
    {
        ClickLoginLog.GetInstance().Click(kind);
        // Has to come before signIn, which may fail at once and bring the buttons back; hiding
        // them afterwards would leave the player with only the flower.
        UILoginVisible(false);
        signIn();
    }

    private void UILoginVisible(bool visible)
    {
        login.Active = visible;
        // The progress display goes in either case; ShowProgress brings it back with the next
        // report.
        plate.Active = tf_notice.Active = slider.Active = false;
        loading.Active = !visible;
        // What was due after a refusal must not end a try that has begun since.
        refusal?.Stop();
        if (!visible) return;
        ClickLoginLog.GetInstance().Reset();
        PopLocalSignIn.Prepare(App.Pictures);
    }

    private static GameButton SignInButton(string name, string text, string ramp, string letter, Action clicked)
    {
        var button = new GameButton(ramp, LocalizingManager.GetStr(text), new(230, 56), clicked) { Name = name };
        // Leaves room for the disc on the left: the label reaches from -60 to 96, the disc from
        // -101 to -67.
        button.Label.Size = new(156, 48);
        button.Label.X = 18;
        button.Add(new Sprite("common/disc") { Size = new(34, 34), Position = new(-84, 2) });
        button.Add(new Label(letter)
        {
            FontSize = 21, Weight = Weight.Black, Color = Ramp.All[ramp == "steel" ? "sky" : ramp].Deep, Position = new(-84, 2),
        });
        return button;
    }

    private void SignInForTest()
    {
        if (tf_input.Text.Length == 0) return;
        App.Prefs.Set("idpUserId", tf_input.Text);
        // Typing abc gives the token dev:abc. From here on it is handled like any other sign-in.
        EventBus.GetInstance().Raise(EventBus.LOGIN_SUCCESS, PlatformLoginManager.TYPE_TEST, "dev:" + tf_input.Text);
    }

    private void OnSignedIn(string kind, string token)
    {
        // Also stops a pending refusal, which would otherwise show the buttons in the middle of
        // this sign-in.
        UILoginVisible(false);
        Login.loginPlatform = kind;
        Session.IdpCode = kind;
        Session.IdpUserId = token;
        Session.Provider_id = Firebase.GetAuthType(kind);
        PlayerSettingData.GetInstance().isOrvantaLogin = false;
        // Comes last, since the session needs the identity set above for its request.
        Session.InitProcess();
    }

    private void OnEnterGameFail()
    {
        refusal?.Stop();
        refusal = After(AfterRefusal, () => UILoginVisible(true));
    }

    // The server's own message is seen first.
    private void OnError(ToC_ERROR error)
    {
        refusal?.Stop();
        // An error without a popup leaves this null and takes the ordinary way: two seconds, then
        // the buttons.
        var kind = error.errorPopup?.type;
        // For a password popup no return is planned; the screen stays as it is until another event
        // changes it.
        if (kind == Consts.POPUP_PASSWORD) return;
        refusal = After(AfterRefusal, () =>
        {
            // Waits with the logout as well, so an age check that succeeds within that time stops
            // both.
            if (kind == Consts.POPUP_VERIFYADULT) Login.Logout();
            UILoginVisible(true);
        });
    }

    private void OnAgeverification(AgeverificationData data)
    {
        // An error asking for the age check may have planned a logout, which must not strike once
        // the check has been answered.
        refusal?.Stop();
        if (data.Succeeded) return;
        Login.Logout();
        UILoginVisible(true);
    }

    private void ShowProgress((string Key, float Share) content)
    {
        // Reports on other content are ignored. For this one the bar takes the place of the
        // flower.
        if (content.Key != AddressableManager.INSTALL_TIME_CONTENT) return;
        loading.Active = false;
        plate.Active = tf_notice.Active = slider.Active = true;
        slider.Value = content.Share;
        tf_notice.Text = LocalizingManager.GetStr("patch_assetbundle_notice", 1, 1);
    }

    private void OnInitComplete(ToC_INIT reply)
    {
        // Any mode but these two leads nowhere from here, and the title stays.
        if (reply.initMode == "LOBBY") Run(EnterLobby());
        else if (reply.initMode == "GAME") Session.ConnectFunc(reply.connectGame, true);
    }

    private IEnumerator<Wait> EnterLobby()
    {
        var lobby = Session.Lobby(false);
        yield return Wait.For(lobby);
        // Without a reply the title stays, and the lounge data is not cleared.
        if (lobby.Reply == null) yield break;
        LoungeGameManager.GetInstance().LoungeGameDataClear();
        yield return Wait.For(PopupManager.ProcessChacheTexture());
        // What a new player has just agreed to, or refused, can be read before its scene goes.
        yield return Wait.Until(static () => !PopupManager.GetInstance().Get<PopSlider>().Active);
        // The cover has its emblem and flower at the heights set in this class, so they seem to
        // stand still while the scene behind them changes.
        ScenePopupManager.GetInstance().Cover<PopSceneLoading>(ScenePopupManager.ToLobby());
    }
}

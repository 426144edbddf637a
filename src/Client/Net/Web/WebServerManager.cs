namespace Client.Net;

/// <summary>The session with the lobby server, from the hello to the restart.</summary>
public sealed partial class WebServerManager : cSingletonObject<WebServerManager>
{
    private Routine? chain;

    public WebServerManager() => PlayerSettingData.GetInstance().UserId = () => KnownServer.GetInstance().Scope + Store.authData.userId;

    /// <summary>What the session wants to be seen goes here.</summary>
    public IWebScreens Screens { get; set; } = new NoWebScreens();

    /// <summary>Raised when the session ends: whoever keeps something of it lets go.</summary>
    public Signal OnWebServerClose { get; } = new();

    /// <summary>Raised when the player is signed in.</summary>
    public Signal<ToC_AUTH> OnAuthComplete { get; } = new();

    /// <summary>Raised when the server does not take the sign-in.</summary>
    public Signal OnAuthRefused { get; } = new();

    /// <summary>Raised with what the init request will tell, so that others can add to it.</summary>
    public Signal<Dictionary<string, string>> OnInitParameters { get; } = new();

    /// <summary>Raised with the reply that says where the player goes: to the lobby, or back to a table.</summary>
    public Signal<ToC_INIT> OnInitComplete { get; } = new();

    public Signal OnLobbyComplete { get; } = new();

    /// <summary>The lobby's data has just been asked for; who comes to the lobby need not do so again.</summary>
    public bool isLobbyCalled { get; set; }

    /// <summary>The kind of sign-in: "B", "N", "A", "P" or "T".</summary>
    public string IdpCode { get; set; } = "";

    /// <summary>The token of the sign-in.</summary>
    public string IdpUserId { get; set; } = "";

    public string Provider_id { get; set; } = "";

    private static WebServerData Store => WebServerData.GetInstance();

    private static WebServerIO Line => WebServerIO.GetInstance();

    /// <summary>The player is signed in.</summary>
    public bool IsConnected() => Store.authData.accessToken != "";

    public static string GetStore() => "playstore";

    public static string GetDeviceModel() => "PC";

    public static string GetOsVersion() => Environment.OSVersion.VersionString;

    /// <summary>Asks where the game's server is.</summary>
    public RequestObject<ToC_HELLO> Hello()
    {
        var request = Line.Request(new ToS_HELLO { store = GetStore(), version = StringUtil.GetShortVersion() }, false);
        request.OnComplete += Store.helloData.Init;
        return request;
    }

    /// <summary>
    /// Brings a player who has signed in with a provider to the lobby or back to his table. An unfinished earlier try is dropped.
    /// </summary>
    public void InitProcess(Dictionary<string, string>? initParam = null, string secondPassword = "")
    {
        EventBus.GetInstance().Raise(EventBus.LOGIN_BUTTON_SETTING, false);
        chain?.Stop();
        chain = Run(SignIn(initParam, secondPassword));
    }

    // A refused request leaves the player where he is: the server's popup says how to go on.
    private IEnumerator<Wait> SignIn(Dictionary<string, string>? initParam, string secondPassword)
    {
        var auth = Auth(secondPassword);
        yield return Wait.For(auth);
        if (auth.Reply == null) yield break;
        yield return Wait.For(Screens.SignInPopups(auth.Reply.popups ?? []));
        var patch = new PatchManager();
        yield return Wait.For(patch.InitFilePatch());
        if (!patch.isPatchSuccess) yield break;
        yield return Wait.For(Screens.Terms());
        yield return Wait.For(PatchManager.InitAddressables());
        Init(initParam);
    }

    public RequestObject<ToC_AUTH> Auth(string secondPassword = "")
    {
        var request = Line.Request(new ToS_AUTH
        {
            store = GetStore(),
            version = StringUtil.GetShortVersion(),
            device = GetDeviceModel(),
            osVer = GetOsVersion(),
            idpCode = IdpCode,
            authToken = IdpUserId,
            providerId = Provider_id,
            adid = SecretStore.Hash(KnownServer.GetInstance().Scope + AppManager.GetInstance().ADID),
            secondPasswd = secondPassword == "" ? null : secondPassword,
        }, false);
        request.OnComplete += reply =>
        {
            if (IdpCode == "P") PlayerSettingData.GetInstance().isOrvantaLogin = true;
            LogManager.GetInstance().Log("auth");
            Store.authData.Init(reply);
            OnAuthComplete.Raise(reply);
        };
        request.OnTocError += _ => OnAuthRefused.Raise();
        return request;
    }

    public RequestObject<ToC_INIT> Init(Dictionary<string, string>? initParam = null)
    {
        var parameters = new Dictionary<string, string>(initParam ?? []);
        OnInitParameters.Raise(parameters);
        var request = Line.Request(new ToS_INIT { initParams = PlayerSettingData.GetInstance().InitParameter(parameters) }, false);
        request.OnComplete += reply =>
        {
            LogManager.GetInstance().Log("init");
            Store.initData.Init(reply);
            OnInitComplete.Raise(reply);
        };
        return request;
    }

    /// <summary>Asks for everything that the lobby shows.</summary>
    public RequestObject<ToC_LOBBY> Lobby(bool dimmed)
    {
        var request = Line.Request(new ToS_LOBBY(), dimmed);
        request.OnComplete += reply =>
        {
            Screens.LobbyNotices(reply);
            // A lobby without a plan means that the plan has ended.
            Store.membershipPlanData.Clear();
            Store.membershipPlanData.Init(reply.C_MembershipPlan);
            OnLobbyComplete.Raise();
            isLobbyCalled = true;
        };
        return request;
    }

    /// <summary>Asks for the lobby again, unless that has just been done.</summary>
    public void AutoLobbyCall()
    {
        if (!isLobbyCalled) Lobby(true);
        isLobbyCalled = false;
    }

    /// <summary>Ends the session; nothing that still arrives for it is heard.</summary>
    public void Close()
    {
        isLobbyCalled = false;
        chain?.Stop();
        OnWebServerClose.Raise();
    }

    /// <summary>Ends the session and begins again with the hello.</summary>
    public void Restart()
    {
        Close();
        Screens.Restart();
    }

    /// <summary>Tells the player that the connection is lost; his OK begins anew.</summary>
    public void CreatePopDisconnect() => Screens.Disconnected();

    /// <summary>Tells the player that no answer came; over when he says that it shall be asked for again.</summary>
    public IEnumerator<Wait> NoAnswer() => UntilRead(Screens.NetworkError);

    /// <summary>
    /// Shows a message without which nothing goes on, until the player has answered
    /// it: it comes again when it went with its scene or under another one.
    /// </summary>
    /// <param name="tell">Shows it, with what its OK runs.</param>
    public IEnumerator<Wait> UntilRead(Action<Action> tell)
    {
        var read = false;
        tell(() => read = true);
        while (!read)
        {
            yield return Wait.Frame;
            if (!read && !Screens.ShowsMessage && App.Scenes.Settled) tell(() => read = true);
        }
    }

    /// <summary>
    /// Asks a service beside the line to the lobby. Where no answer comes it is asked again as everywhere, until there is one or a refusal.
    /// </summary>
    /// <param name="dimmed">The player waits for it.</param>
    public IEnumerator<Wait> Insist<T>(string address, Func<string, Task<T>> ask, Action<Task<T>> then, bool dimmed = false)
    {
        while (true)
        {
            if (dimmed) Screens.ShowDimmed();
            var exchange = ask(address);
            yield return Wait.For(exchange);
            if (dimmed) Screens.HideDimmed();
            // Without the game's own server nobody can play; a service elsewhere may be gone for good.
            if (!WebTransport.IsUnanswered(exchange) || !ServerAddress.IsOwn(address))
            {
                then(exchange);
                yield break;
            }
            yield return Wait.For(NoAnswer());
        }
    }

    /// <summary>Takes a reply before its sender hears of it.</summary>
    internal void OnData(WebReply reply)
    {
        if (reply is ToC_PACKETBASE packet) Store.Init(packet);
        // Who enters a game comes back with another balance: the lobby must be asked again then.
        if (reply is ToC_ENTER_GAME or ToC_SLOTMACHINE_INFO) isLobbyCalled = false;
    }
}

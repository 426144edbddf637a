using Client.Net;

namespace Client.Account;

/// <summary>Turns a Google sign-in into the token that the game's server takes, and resumes it at the next start.</summary>
public sealed class FirebaseManager : cSingletonObject<FirebaseManager>
{
    private const string GoogleProvider = "google.com";

    private readonly AccountService auth = AccountServices.GetInstance().Firebase;
    private Subscription[] waitingForGoogle = [];
    private Routine? checking;

    /// <summary>The service has answered, and sign-ins can begin.</summary>
    public Signal OnInit { get; } = new();

    /// <summary>There is a token, and there was none before.</summary>
    public Signal OnSignIn { get; } = new();

    public Signal OnSignOut { get; } = new();

    public bool IsInit { get; private set; }

    private string IdToken { get; set; } = "";

    private static GoogleSignInManager Google => GoogleSignInManager.GetInstance();

    public void Init()
    {
        IdToken = "";
        checking?.Stop();
        if (!IsInit)
        {
            checking = Run(WebServerManager.GetInstance().Insist(auth.Address + "status", WebTransport.GetInstance().Get, TakeStatus));
            return;
        }
        OnInit.Raise();
        InitTokenID();
    }

    /// <summary>Is ready without asking the service.</summary>
    public void TestInit()
    {
        IsInit = true;
        OnInit.Raise();
    }

    public bool IsSignedIn() => auth.Session != null;

    /// <summary>Google is the only way into this service.</summary>
    public bool IsGoogle() => IsSignedIn();

    public bool CheckGoogle() => IsSignedIn() && IsGoogle();

    /// <summary>Resumes the stay of whoever is signed in; false when nobody is.</summary>
    public bool CheckLogin()
    {
        if (!IsSignedIn()) return false;
        LoginGoogleSignInProcess();
        return true;
    }

    public void LoginGoogleSignIn()
    {
        if (Google.GetIdToken().Length == 0) LoginGoogleSignInProcess();
        else FirebaseLoginWithGoogleSignIn();
    }

    public void LoginGoogleSignInProcess()
    {
        Action Once(Action then) => () =>
        {
            StopWaiting();
            then();
        };
        StopWaiting();
        waitingForGoogle =
            [Google.OnLogin.Listen(Once(LoginGoogleSignIn)), Google.OnFail.Listen(Once(Fail)), Google.OnError.Listen(Once(Fail))];
        Google.SignIn();
    }

    public void FirebaseLoginWithGoogleSignIn()
    {
        var credential = new Dictionary<string, string> { ["grant_type"] = "google_credential", ["id_token"] = Google.GetIdToken() };
        auth.SignIn(credential, end =>
        {
            if (end == SignInEnd.Done) InitTokenID();
            else Fail();
        });
    }

    /// <summary>Gets a new token. Of two that overlap only the first reports a sign-in.</summary>
    public void InitTokenID()
    {
        if (!IsSignedIn()) IdToken = "";
        else auth.Refresh(end =>
        {
            var first = IdToken.Length == 0;
            if (end == SignInEnd.Done) IdToken = auth.Token;
            if (!first) return;
            if (end == SignInEnd.Done) OnSignIn.Raise();
            else Fail();
        });
    }

    public string GetTokenId() => IdToken;

    /// <summary>What the server is told of the provider behind a login kind.</summary>
    public string GetAuthType(string kind) => kind == PlatformLoginManager.TYPE_FIREBASE && IsSignedIn() ? GoogleProvider : "";

    public string GetUserId() => auth.Session?.UserId ?? "";

    public string GetNikckname() => auth.Session?.Name ?? "";

    public string GetEmail() => Google.GetEmail();

    public void SignOut()
    {
        StopWaiting();
        if (IsGoogle()) Google.SignOut();
        SignOutFirebase();
        OnSignOut.Raise();
    }

    public void SignOutFirebase()
    {
        auth.SignOut();
        IdToken = "";
        IsInit = false;
    }

    private static void Fail() => EventBus.GetInstance().Raise(EventBus.LOGIN_FAIL);

    private void StopWaiting()
    {
        foreach (var subscription in waitingForGoogle) subscription.Dispose();
        waitingForGoogle = [];
    }

    private void TakeStatus(Task<byte[]> status)
    {
        IsInit = status.IsCompletedSuccessfully;
        if (IsInit)
        {
            OnInit.Raise();
            return;
        }
        App.Log.Warn($"Could not resolve all Firebase dependencies: {status.Exception?.InnerException?.Message}");
        Fail();
    }
}

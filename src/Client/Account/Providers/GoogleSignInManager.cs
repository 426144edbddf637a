namespace Client.Account;

/// <summary>A Google account as its sign-in tells it.</summary>
public sealed record GoogleSignInUser(string AuthCode, string IdToken)
{
    public string UserId { get; init; } = "";
    public string Email { get; init; } = "";
    public string DisplayName { get; init; } = "";
    public string GivenName { get; init; } = "";
    public string FamilyName { get; init; } = "";
    public string ImageUrl { get; init; } = "";

    // A record would print its tokens.
    public override string ToString() => DisplayName;
}

/// <summary>The sign-in with Google: silently where that works, else by asking the player.</summary>
public sealed class GoogleSignInManager : cSingletonNative<GoogleSignInManager>
{
    private readonly AccountService service = AccountServices.GetInstance().Google;

    public Signal OnLogin { get; } = new();

    /// <summary>The player did not want to.</summary>
    public Signal OnFail { get; } = new();

    public Signal OnError { get; } = new();

    public GoogleSignInUser? data { get; private set; }

    public bool IsLoggedIn => data != null;

    public void SignIn() => service.Refresh(silent =>
    {
        if (silent == SignInEnd.Failed) service.Ask(Finish);
        else Finish(silent);
    });

    public void SignOut()
    {
        service.SignOut();
        data = null;
    }

    /// <summary>Takes back the game's access to the account.</summary>
    public void Disconnect()
    {
        service.Revoke();
        data = null;
    }

    public string GetDisplayName() => data?.DisplayName ?? "";

    public string GetAuthCode() => data?.AuthCode ?? "";

    /// <summary>Empty also when its time is up, so that nobody tries with it for ever.</summary>
    public string GetIdToken() => service.Token.Length > 0 ? data?.IdToken ?? "" : "";

    public string GetEmail() => data?.Email ?? "";

    private void Finish(SignInEnd end)
    {
        // An account of this device has no address but its name.
        if (end == SignInEnd.Done && service.Session is { } session)
            data = new("", session.AccessToken) { UserId = session.UserId, DisplayName = session.Name, Email = session.Name };
        (end switch { SignInEnd.Done => OnLogin, SignInEnd.Cancelled => OnFail, _ => OnError }).Raise();
    }
}

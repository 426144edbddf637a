namespace Client.Account;

/// <summary>
/// The login with Naver through the system's browser. Naver sends it to a relay page, which reads the game's port from the state.
/// </summary>
public sealed class DesktopNaver() : DesktopSignIn<DesktopNaver>(Realm.Naver)
{
    /// <param name="OnComplete">Gets the access token.</param>
    public Routine Login(Action<string>? OnComplete)
    {
        string state = "", redirectURI = Uri.EscapeDataString(Provider + "relay");
        return Run(Authorise(
            "<script>window.close();</script>",
            listener =>
            {
                state = $"{listener.Port}.{randomDataBase64url(32)}";
                return ($"response_type=code&client_id={clientID}&redirect_uri={redirectURI}&state={state}", state);
            },
            code => Finish(
                $"code={code}&client_id={clientID}&client_secret={clientSecret}&state={state}&grant_type=authorization_code", OnComplete)));
    }

    private IEnumerator<Wait> Finish(string exchange, Action<string>? onComplete)
    {
        var tokens = Exchange(exchange);
        yield return Wait.For(tokens);
        if (TextOf(tokens, "access_token") is { } access) onComplete?.Invoke(access);
    }
}

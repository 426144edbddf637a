using Client.Net;

namespace Client.Account;

/// <summary>The sign-in with Google through the system's browser, with a code that only its asker can use.</summary>
public sealed class DesktopGoogleSignIn() : DesktopSignIn<DesktopGoogleSignIn>(Realm.Google)
{
    private GoogleSignInUser? data;

    /// <summary>The account of the last flow that has come to its tokens; the access token stands as its auth code.</summary>
    public GoogleSignInUser? GetData() => data;

    /// <param name="OnComplete">Runs when the user's profile has been read.</param>
    public Routine Login(Action? OnComplete)
    {
        string state = randomDataBase64url(32), code_verifier = randomDataBase64url(32), redirect = "";
        var home = ServerAddress.Resolve(LocalizingManager.GetStr("noticeboard_url"));
        return Run(Authorise(
            $"<html><head><meta http-equiv='refresh' content='3;url={home}'></head><body>Please return to the app.</body></html>",
            listener =>
            {
                redirect = Uri.EscapeDataString(listener.Address);
                return ($"response_type=code&scope=openid%20profile&redirect_uri={redirect}&client_id={clientID}&state={state}"
                    + $"&code_challenge={base64urlencodeNoPadding(sha256(code_verifier))}&code_challenge_method=S256", state);
            },
            code => Finish($"code={code}&redirect_uri={redirect}&client_id={clientID}&code_verifier={code_verifier}"
                + $"&client_secret={clientSecret}&scope=&grant_type=authorization_code", OnComplete)));
    }

    private IEnumerator<Wait> Finish(string exchange, Action? onComplete)
    {
        var tokens = Exchange(exchange);
        yield return Wait.For(tokens);
        if (TextOf(tokens, "access_token") is not { } access || TextOf(tokens, "id_token") is not { } id) yield break;
        var user = data = new(access, id);
        var info = WebTransport.GetInstance()
            .Send(HttpMethod.Get, Provider + "profile", null, WebTransport.ReadTexts, Accept, ("Authorization", "Bearer " + access));
        yield return Wait.For(info);
        if (TextOf(info, "sub") is not { } sub) yield break;
        data = user with
        {
            UserId = sub,
            DisplayName = TextOf(info, "name") ?? "",
            GivenName = TextOf(info, "given_name") ?? "",
            FamilyName = TextOf(info, "family_name") ?? "",
            ImageUrl = TextOf(info, "picture") ?? "",
        };
        onComplete?.Invoke();
    }
}

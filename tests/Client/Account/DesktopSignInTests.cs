/*
 * Tests the Google and Naver desktop sign-ins against a local provider, with a Platform whose
 * browser is a chain of web requests. A flow opens an address, the fake browser fills in the form
 * there and follows the redirects, and the flow then ends with or without a result. One query
 * value can be spoilt on the way to show that the flow does not accept the answer. The last test
 * talks to the provider directly, without a game.
 */
using System.Net;
using System.Web;
using Client.Account;

namespace Tests;

/// <summary>The sign-ins through a browser, which here is a few requests.</summary>
public class DesktopSignInTests
{
    /// <summary>Types a name into the provider's page and goes where it is sent.</summary>
    private sealed class Browser(string name, string spoilt) : Platform
    {
        public Task<string>? Visit { get; private set; }

        public override bool Open(string address)
        {
            // Follow blocks on its requests, so it runs on another thread and lets Open return at
            // once. With "silence" Visit stays null, and the test knows that no answer will come.
            if (spoilt != "silence") Visit = Task.Run(() => Follow(address));
            return true;
        }

        private string Follow(string address)
        {
            Assert.Contains("<form", Web.Get(address).Text);
            var query = HttpUtility.ParseQueryString(new Uri(address).Query);
            // Changes one value between the flow's question and the provider's form, so "state" or
            // "code_challenge" no longer matches what the flow holds.
            if (spoilt != "") query[spoilt] += "x";
            var answer = Web.Post(address, [.. query.AllKeys.Select(key => (key!, query[key]!)), ("name", name)]);
            while (answer.Location is { } next) answer = Web.Get(next);
            return answer.Text;
        }
    }

    [Theory]
    [InlineData("google", "민수", "", true)]
    [InlineData("google", "민수", "state", false)]
    [InlineData("google", "민수", "code_challenge", false)]
    [InlineData("google", "", "", false)]
    [InlineData("google", "민수", "silence", false)]
    [InlineData("naver", "민수", "", true)]
    [InlineData("naver", "민수", "state", false)]
    [InlineData("naver", "", "", false)]
    public async Task OnlyTheAnswerToItsOwnQuestionEndsAFlowWell(string realm, string name, string spoilt, bool succeeds)
    {
        using var game = new Played();
        var browser = new Browser(name, spoilt);
        game.App.Platform = browser;
        var flow = (Routine?)null;
        // Stays empty unless the login calls back with a result, which is how a failed flow is
        // told from a good one.
        var result = "";
        game.Do(() => flow = realm == "google"
            ? DesktopGoogleSignIn.GetInstance().Login(() => result = DesktopGoogleSignIn.GetInstance().GetData()!.DisplayName)
            : DesktopNaver.GetInstance().Login(token => result = token));
        // The browser is shown the closing page in the failing rows too, so its text says nothing
        // about success. Without a visit, time is moved one past Patience to let the flow give up.
        if (browser.Visit is { } visit) Assert.Contains(realm == "google" ? "Please return to the app." : "window.close();", await visit);
        else game.Step(DesktopGoogleSignIn.Patience + 1);
        game.Until(() => flow!.Ended);
        Assert.Equal(succeeds, result != "");
        if (succeeds && realm == "google") Assert.Equal(name, result);
    }

    [Fact]
    public void ACodeGoesOnlyToThisMachineAndServesOnce()
    {
        using var server = LocalServerTests.Start();
        string provider = server.Address + "provider/google/", back = "http://127.0.0.1:9/";
        var challenge = DesktopNaver.base64urlencodeNoPadding(DesktopNaver.sha256("verifier"));
        Web.Answer Authorise(string redirect) => Web.Post(provider + "authorize",
            ("response_type", "code"), ("redirect_uri", redirect), ("state", "s"), ("name", "민수"),
            ("code_challenge", challenge), ("code_challenge_method", "S256"));
        Assert.Equal(HttpStatusCode.BadRequest, Authorise("http://evil.example/").Status);
        var code = HttpUtility.ParseQueryString(new Uri(Authorise(back).Location!).Query)["code"]!;
        // Both calls send the same code with a matching verifier, so the second can be refused
        // only because the code has been used.
        HttpStatusCode Redeem() => Web.Post(provider + "token",
            ("grant_type", "authorization_code"), ("code", code), ("redirect_uri", back), ("code_verifier", "verifier")).Status;
        Assert.Equal((HttpStatusCode.OK, HttpStatusCode.BadRequest), (Redeem(), Redeem()));
    }
}

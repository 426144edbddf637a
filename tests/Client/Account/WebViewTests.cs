/*
 * Opens web pages through PopWebView and checks both ways of showing them: the game's own pages
 * are drawn as a PageView, while outside addresses go to the platform's browser. Browser records
 * those addresses instead of opening them. Each carries the address of a local bridge, over which
 * the tests post messages as the page would and fetch the scripts that the game has for it. Texts
 * and Open read and await the drawn page.
 */
using System.Net;
using Client;
using Client.Account;
using Client.Ui;

namespace Tests;

/// <summary>Pages inside the game, and the line to those in the system's browser.</summary>
public class WebViewTests
{
    private const string Result = """{"type":"ageverification","result":"fail","action":"","message":"본인인증 실패"}""";

    /// <summary>
    /// Single throws unless exactly one page is drawn, so the callers need a page that is already
    /// open.
    /// </summary>
    private static string[] Texts(Played game) =>
        [.. game.App.Stage.Drawn.OfType<PageView>().Single().All<Label>().Select(label => label.Text)];

    private static void Open(Played game, Action open)
    {
        game.Do(open);
        // Full opacity marks the end of the fade-in; the texts are read after that.
        game.Until(() => game.App.Stage.Drawn.Any(node => node is PageView { Alpha: 1 }));
    }

    [Fact]
    public void EveryPageThatTextsAndTablesNameIsReadInsideTheGame()
    {
        using var game = new Played().ShowPopups();
        var browser = new Browser();
        game.App.Platform = browser;
        foreach (var key in new[] { "agree_url", "personal_url", "push_ad_url", "policy_url", "noticeboard_url", "gameguide_url" })
        {
            Open(game, () => PopWebView.Create("", LocalizingManager.GetStr(key)));
            Assert.DoesNotContain(LocalizingManager.GetStr("webview_error"), Texts(game));
        }
        foreach (var key in Enum.GetValues<URL_KEY>())
        {
            Open(game, () => PopWebView.CreateGachaWebView(key));
            Assert.DoesNotContain(LocalizingManager.GetStr("webview_error"), Texts(game));
        }
        Assert.Contains("잭팟 복권", Texts(game));
        Assert.Contains(Texts(game), text => text.EndsWith('%'));
        Assert.Empty(browser.Opened);
        game.Back();
        // One Back is enough, so the pages opened one after another have not piled up.
        Assert.Empty(game.Popups);
    }

    [Fact]
    public void APageThatDoesNotComeIsAskedForAgain()
    {
        using var game = new Played().ShowPopups();
        // Drops the answer to the first request, so the error text appears. The button then has to
        // fetch the same page again.
        game.Line.Lose();
        Open(game, () => PopWebView.Create("", LocalizingManager.GetStr("policy_url")));
        Assert.Contains(LocalizingManager.GetStr("webview_error"), Texts(game));
        game.For(0.5);
        game.Press("btn_submit");
        game.Until(() => game.App.Stage.Drawn.Any(node => node is Label { Text: "공정한 게임" }));
    }

    [Fact]
    public async Task APageOutsideSpeaksOverItsOwnAddressAndOnlyANamedOneReportsAResult()
    {
        const string page = "https://verification.example/check?id=1";
        using var game = new Played().ShowPopups();
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        var browser = new Browser();
        game.App.Platform = browser;
        var heard = new List<string>();
        game.Do(() => PopWebView.OnMessage.Listen(heard.Add));
        async Task<HttpStatusCode> Send(string address, string text, string origin = "https://verification.example")
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, address + "message") { Content = new StringContent(text) };
            request.Headers.Add("Origin", origin);
            using var answer = await http.SendAsync(request);
            // Lets the game run, so that a message received on another thread reaches its
            // listeners before the test goes on.
            game.For(0.1);
            return answer.StatusCode;
        }

        Open(game, () => PopWebView.Create("", page));
        Assert.Equal(HttpStatusCode.Forbidden, await Send(browser.Bridge, "stranger", "https://other.example"));
        // The leading slash replaces the path of the bridge. The origin is right here, but without
        // the secret path the message is still refused.
        Assert.Equal(HttpStatusCode.Forbidden, await Send(new Uri(new(browser.Bridge), "/guess/").AbsoluteUri, "stranger"));
        await Send(browser.Bridge, "[no json");
        await Send(browser.Bridge, Result);
        Assert.Equal(["[no json", Result], heard);
        // Both messages were heard, but neither the broken text nor the result had any effect,
        // since this address had not been named to Verifications.
        Assert.Equal(["pop_webview"], game.Popups);
        game.Do(() => PopupManager.GetInstance().Get<PopWebView>().handler.ExecuteJS("alert('pong!')"));
        Assert.Equal("alert('pong!')", await http.GetStringAsync(browser.Bridge + "script"));

        // Names the address beforehand, and now the very same result closes the page and brings up
        // a note.
        game.Do(() => Verifications.GetInstance().Expect(page));
        Open(game, () => PopWebView.Create("", page));
        await Send(browser.Bridge, Result);
        Assert.Equal(["pop_common"], game.Popups);
    }

    [Fact]
    public void AMachineInTheBrowserGetsOneAnswerToEachCommand()
    {
        using var game = new Played().ShowPopups();
        var browser = new Browser();
        game.App.Platform = browser;
        game.Do(() => Client.Slots.Lobby.PopWebViewSlotmachine.Create("https://slots.example/"));
        // The address to answer to stands between redirectURI= and the bridge's fragment.
        var way = browser.Opened[0].Split("redirectURI=")[1].Split('#')[0];
        Assert.Equal(HttpStatusCode.NoContent, Web.Get(way + "pingpong?data=a%26b").Status);
        game.For(0.1);
        // The query's a%26b is decoded to a&b and handed on in Base64, here YSZi, so that no
        // character can break the script.
        Assert.Equal($"window.onWebviewData('{Convert.ToBase64String("a&b"u8)}')", Web.Get(browser.Bridge + "script").Text);
    }

    private sealed class Browser : Platform
    {
        public List<string> Opened { get; } = [];

        /// <summary>
        /// Reads the newest address opened, so it needs a page to have been opened before.
        /// </summary>
        public string Bridge => Opened[^1].Split("#bridge=")[1];

        public override bool Open(string address)
        {
            Opened.Add(address);
            return true;
        }
    }
}

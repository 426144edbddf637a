/*
 * Drives the bridge between a web page's slot game and the client, with a scripted page in place
 * of a browser. A test raises a command on the page's OnMessage; the bridge handles it, asking the
 * server through the game's own session where needed, and replies by evaluating a script, which
 * the page decodes into Answers. CreatePage has to be set before the popup is created, since that
 * is how the bridge comes by the scripted page.
 */
using System.Text;
using System.Text.Json.Nodes;
using Client.Slots.Lobby;
using Client.Start;
using Client.Ui;

namespace Tests;

public class SlotmachineBridgeTests
{
    /// <summary>
    /// A null answer means that the page hears nothing: so it is for an empty ping, and for info or
    /// spin whose data is not a JSON object. An unknown command still gets an empty object.
    /// </summary>
    [Theory]
    [InlineData("pingpong", "안녕", "안녕")]
    [InlineData("pingpong", "", null)]
    [InlineData("pingpong", null, null)]
    [InlineData("init_browser", "", "{}")]
    [InlineData("something", "else", "{}")]
    [InlineData("info", "[1]", null)]
    [InlineData("spin", "no object", null)]
    public void APageIsAnsweredOnce(string command, string? data, string? answer)
    {
        using var player = new Played();
        var page = Open(player, "http://slots/");
        // The return address is built from the page's Scheme and joined with "&"; an address
        // without a query gets its "?" first, hence "?&".
        Assert.Equal("http://slots/?&redirectURI=test://", page.Url);
        player.Do(() => page.OnMessage.Raise((command, data)));
        player.For(0.5);
        Assert.Equal(answer == null ? [] : [answer], page.Answers);
    }

    [Fact]
    public void APagePlaysThroughTheGameAndHasALostRequestSentAgain()
    {
        using var player = new Played();
        var page = Open(player, "http://slots/?a=b");
        Assert.Equal("http://slots/?a=b&redirectURI=test://", page.Url);
        player.Do(() => page.OnMessage.Raise(("info", """{"gameId":"vevud_odor_izo"}""")));
        player.Until(() => page.Answers.Count == 1);
        Assert.Equal(player.Store.playerData.credit, (long)JsonNode.Parse(page.Answers[0])!["credit"]!);
        Assert.True(player.Store.playerData.credit > 0);

        // Without the machine's revision the server refuses; the page reads that too.
        player.Do(() => page.OnMessage.Raise(("spin", """{"betPerLine":1000,"autoSpin":0}""")));
        player.Until(() => page.Answers.Count == 2);
        Assert.Contains("REVISION_UPDATED", page.Answers[1]);

        player.Session.Screens = new WebScreens();
        player.Line.Lose();
        player.Do(() => page.OnMessage.Raise(("info", """{"gameId":"vevud_odor_izo"}""")));
        // The lost request ends in a popup of the game, and the page has no third answer until it
        // asks for the retry itself.
        player.Until(() => player.App.SceneService<PopupManager>().Opened.LastOrDefault() is PopCommon);
        player.Do(() => page.OnMessage.Raise(("network_error_retry", "")));
        player.Until(() => page.Answers.Count == 3);
        // One more second, so that a second answer to the repeated request would be counted.
        player.For(1);
        Assert.Equal(3, page.Answers.Count);

        player.Do(() => page.OnMessage.Raise(("exit", "")));
        Assert.True(page.Closed);
    }

    /// <summary>
    /// Here a machine is running beneath the page, and the loss is reported to the page as an
    /// answer instead of waiting for a retry.
    /// </summary>
    [Fact]
    public void OverARunningMachineAPageIsToldOfItsLostRequest()
    {
        using var run = new SlotRun("vevud_odor_izo");
        var page = new ScriptedPage();
        run.Game.Do(() =>
        {
            SlotmachineBridge.GetInstance().CreatePage = () => page;
            PopWebViewSlotmachine.Create("http://slots/");
        });
        run.Game.Line.Lose();
        run.Game.Do(() => page.OnMessage.Raise(("info", """{"gameId":"vevud_odor_izo"}""")));
        run.Game.Until(() => page.Answers.Count > 0);
        Assert.Equal(["""{"isNetworkError":true}"""], page.Answers);
    }

    private static ScriptedPage Open(Played player, string url)
    {
        player.EnterLobby();
        var page = new ScriptedPage();
        player.Do(() =>
        {
            SlotmachineBridge.GetInstance().CreatePage = () => page;
            PopWebViewSlotmachine.Create(url);
        });
        return page;
    }

    private sealed class ScriptedPage : ISlotmachinePage
    {
        private const string Call = "window.onWebviewData('";

        public string Scheme => "test";
        public string Url { get; private set; } = "";
        public bool Closed { get; private set; }
        public List<string> Answers { get; } = [];
        public Signal<(string Command, string? Data)> OnMessage { get; } = new();
        public Signal OnError { get; } = new();
        public bool Visible { get; set; } = true;

        public void Open(string url) => Url = url;

        public void Evaluate(string script)
        {
            Assert.StartsWith(Call, script);
            // Cuts off the head of the call and the two closing characters, a quote and a bracket.
            // Base64 contains no quote, so the data can't end the script's string early, and UTF-8
            // beneath it keeps text such as "안녕" whole.
            Answers.Add(Encoding.UTF8.GetString(Convert.FromBase64String(script[Call.Length..^2])));
        }

        public void Close() => Closed = true;
    }
}

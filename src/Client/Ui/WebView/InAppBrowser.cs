using System.Text;
using Client.Net;

namespace Client.Ui;

/// <summary>
/// Shows a web page inside a popup and carries its messages. The server's own pages are drawn here, and what a form is answered with,
/// unless that is a page again, is the page's message. Any other page, and one with scripts, opens in the system's browser.
/// </summary>
public sealed class InAppBrowser() : Node("browser")
{
    private PageView? view;
    private PageBridge? bridge;
    private Routine? loading;
    private string title = "";

    /// <summary>The address that was opened; empty while nothing is.</summary>
    public string Address { get; private set; } = "";

    /// <summary>The page waits for an answer.</summary>
    public bool HasForm => view?.HasForm == true;

    /// <summary>Raised with each text that the page sends.</summary>
    public Signal<string> OnMessage { get; } = new();

    /// <summary>Raised with the address when a page stands.</summary>
    public Signal<string> OnFinishedLoading { get; } = new();

    /// <summary>Raised when the player or the game has closed the page: the popup hides itself then.</summary>
    public Signal OnClosed { get; } = new();

    /// <summary>Shows a page in place of the one before. The browser must be on the stage.</summary>
    /// <param name="title">Without one the page's own is shown.</param>
    public void Open(string title, string url)
    {
        Empty();
        this.title = title;
        Address = ServerAddress.Resolve(url);
        loading = Run(ServerAddress.IsOwn(Address) ? Load(WebTransport.GetInstance().Get(Address, Read)) : ShowOutside());
    }

    /// <summary>Runs a script in a page that is open in the system's browser; those drawn here have no use for one.</summary>
    public void ExecuteJS(string script) => bridge?.Evaluate(script);

    public void Close()
    {
        if (Address.Length == 0) return;
        Disconnect();
        OnClosed.Raise();
    }

    // The page stays for the eye while its popup shrinks away.
    protected override void OnHide() => Disconnect();

    private void Disconnect()
    {
        loading?.Stop();
        bridge?.Dispose();
        bridge = null;
        Address = "";
    }

    private void Empty()
    {
        Disconnect();
        Clear();
        view = null;
    }

    // Still on the thread of the request.
    private static object Read(byte[] answer)
    {
        var text = Encoding.UTF8.GetString(answer);
        return text.AsSpan().TrimStart().StartsWith('<') ? WebPage.Parse(text) : text;
    }

    private IEnumerator<Wait> Load(Task<object> answer)
    {
        var flower = Add(new WaitingFlower { Alpha = 0, Order = 1 });
        flower.FadeTo(1, 0.2).Delay(0.4);
        view?.Deaf = true;
        yield return Wait.For(answer);
        if (!answer.IsCompletedSuccessfully) yield return Wait.For(Tell("webview_error", "webview_retry", () => Open(title, Address)));
        else if (answer.Result is WebPage page) yield return Wait.For(page.NeedsBrowser ? ShowOutside() : Show(page, Submit));
        flower.Destroy();
        view?.Deaf = false;
        if (answer is { IsCompletedSuccessfully: true, Result: string message }) OnMessage.Raise(message);
    }

    private void Submit(WebPage.Form form, Dictionary<string, string> fields)
    {
        if (loading is { Ended: false } || !Uri.TryCreate(Address, UriKind.Absolute, out var own)) return;
        // What was typed goes to nobody but the server.
        if (!Uri.TryCreate(own, form.Action, out var target) || !ServerAddress.IsOwn(target.AbsoluteUri)) return;
        loading = Run(Load(WebTransport.GetInstance().PostForm(target.AbsoluteUri, fields, Read)));
    }

    private IEnumerator<Wait> ShowOutside()
    {
        bridge = new PageBridge();
        bridge.OnMessage.Listen(OnMessage.Raise);
        return Tell(bridge.Open(Address) ? "webview_outside" : "webview_no_browser", "close", Close);
    }

    private IEnumerator<Wait> Tell(string text, string button, Action pressed) => Show(
        new("", [new WebPage.Paragraph(LocalizingManager.GetStr(text)), new WebPage.Form("", [], LocalizingManager.GetStr(button))]),
        (_, _) => pressed());

    private IEnumerator<Wait> Show(WebPage page, Action<WebPage.Form, Dictionary<string, string>> submit)
    {
        var next = Add(new PageView(title, page, Close, submit) { Alpha = 0, Deaf = true });
        yield return Wait.For(App.Arrival(() => next.Ready));
        if (view == null)
        {
            next.Scale = new(0.92f);
            next.FadeTo(1, 0.11);
            next.ScaleTo(1, 0.22).With(Ease.OutBack);
        }
        else
        {
            view.Destroy();
            next.Alpha = 1;
        }
        view = next;
        next.Deaf = false;
        next.Focus();
        OnFinishedLoading.Raise(Address);
    }
}

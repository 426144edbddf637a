using System.Web;
using Client.Ui;

namespace Client.Slots.Lobby;

/// <summary>What shows the web page of a slot machine and carries its messages.</summary>
public interface ISlotmachinePage
{
    /// <summary>What the addresses of the page's messages begin with.</summary>
    string Scheme { get; }

    /// <summary>Raised with each message: its command, and the text that came as "data", if any.</summary>
    Signal<(string Command, string? Data)> OnMessage { get; }

    /// <summary>Raised when the page cannot be shown.</summary>
    Signal OnError { get; }

    /// <summary>The page can be seen.</summary>
    bool Visible { set; }

    void Open(string url);

    /// <summary>Runs a script in the page.</summary>
    void Evaluate(string script);

    void Close();
}

/// <summary>
/// Shows the page in the system's browser. Its messages are addresses below a <see cref="PageBridge"/>, over which scripts go back.
/// </summary>
public sealed class BrowserPage : ISlotmachinePage
{
    private const string Own = "slotmachine";

    private readonly PageBridge bridge = new();
    private bool speaksForPage;

    public BrowserPage() => bridge.OnVisit.Listen(address =>
    {
        if (address.Split("://", 2) is [Own, var message])
            OnMessage.Raise((message.Split('?')[0],
                HttpUtility.ParseQueryString(message.Split('?', 2) is [_, var query] ? query : "")["data"]));
    });

    public string Scheme => bridge.Address + Own;

    public Signal<(string Command, string? Data)> OnMessage { get; } = new();

    public Signal OnError { get; } = new();

    public bool Visible { set { } }

    public void Open(string url)
    {
        var shown = bridge.Open(url);
        // The game cannot hide a browser's page, so it does not wait for it. Whoever opens the page must be able to hear of its end first.
        App.Current.AtEndOfFrame(() =>
        {
            speaksForPage = true;
            if (shown) OnMessage.Raise((SlotmachineBridge.Ready, ""));
            else OnError.Raise();
            speaksForPage = false;
        });
    }

    // The page would take an answer to what it has not said for the answer to its first command.
    public void Evaluate(string script)
    {
        if (!speaksForPage) bridge.Evaluate(script);
    }

    public void Close() => bridge.Dispose();
}

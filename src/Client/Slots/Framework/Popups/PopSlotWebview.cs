using Client.Ui;

namespace Client.Slots;

/// <summary>A page of the server over the machine: why the player is blocked, how long the maintenance lasts.</summary>
public sealed class PopSlotWebview : PopSlotBase
{
    private readonly InAppBrowser handler = new();

    public PopSlotWebview(SlotMachine machine)
        : base(machine)
    {
        // It may have been opened by a notice, which does so too.
        StaysInFront = true;
        Body.Add(handler);
        Listen(handler.OnMessage, OnMessageFromJS);
        Listen(handler.OnClosed, Close);
    }

    /// <summary>Raised with every message of the page.</summary>
    public Signal<string> OnMessage { get; } = new();

    public void Init(string title, string url)
    {
        Active = true;
        handler.Open(title, url);
    }

    protected override void OnClickBackKey() => Close();

    private void OnMessageFromJS(string str)
    {
        OnMessage.Raise(str);
        App.Service<PageMessages>().OnMessage.Raise((handler, str));
    }
}

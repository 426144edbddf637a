namespace Client.Ui;

/// <summary>What pages of the web send, in whichever popup they stand; the popup's own listeners have heard it before.</summary>
public sealed class PageMessages
{
    public Signal<(InAppBrowser Browser, string Text)> OnMessage { get; } = new();
}

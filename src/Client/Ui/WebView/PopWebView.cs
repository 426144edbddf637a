namespace Client.Ui;

/// <summary>Shows a page of the web over the game: terms, notices, odds, the check of who the player is.</summary>
[Popup("pop_webview")]
public sealed class PopWebView : PopupBase
{
    public PopWebView()
    {
        Body.Add(handler);
        Listen(handler.OnMessage, OnMessageFromJS);
        Listen(handler.OnClosed, Close);
    }

    /// <summary>Raised with every message of a page.</summary>
    public static Signal<string> OnMessage => App.Current.SignalOf<PopWebView, string>();

    public InAppBrowser handler { get; } = new();

    /// <summary>Also a form without fields: its page may say only once what it says.</summary>
    public override bool Unfinished => handler.HasForm;

    /// <summary>Opens a page; an empty address opens nothing.</summary>
    /// <param name="title">Without one the page's own is shown.</param>
    public static void Create(string? title, string? url)
    {
        if (!string.IsNullOrEmpty(url)) PopupManager.GetInstance().Open<PopWebView>().Init(title ?? "", url);
    }

    /// <summary>Opens the page that tells the odds of a draw, if the table of addresses has one.</summary>
    public static void CreateGachaWebView(URL_KEY urlKey) =>
        Create("", TableManager.GetInstance().TABLE_URL.Find(row => row.NAME == urlKey.ToString())?.URL);

    public void Init(string title, string url) => handler.Open(title, url);

    private void OnMessageFromJS(string str)
    {
        OnMessage.Raise(str);
        App.Service<PageMessages>().OnMessage.Raise((handler, str));
    }
}

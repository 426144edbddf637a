using System.Text;
using Client.Ui;

namespace Client.Slots.Lobby;

/// <summary>Carries messages between the game and the web page of a slot machine. One page is open at a time.</summary>
public sealed class SlotmachineBridge : cSingletonObject<SlotmachineBridge>
{
    /// <summary>The command by which a page says that it can be seen.</summary>
    public const string Ready = "init_browser";

    private static readonly Key[] BackKeys = [Key.Escape, Key.Backspace];

    private readonly bool[] held = new bool[BackKeys.Length];
    private ISlotmachinePage? webView;
    private Ending loading = new();
    private Action<string, string, Action<string>>? callAsync;

    public SlotmachineBridge() => Name = "[SlotmachineBridge]";

    /// <summary>A page stays behind the loading screen until it is <see cref="Ready"/>.</summary>
    public bool option_show_after_splash { get; set; }

    /// <summary>What shows the pages.</summary>
    public Func<ISlotmachinePage> CreatePage { get; set; } = () => new BrowserPage();

    public Signal OnWebviewError { get; } = new();

    /// <summary>Opens a page in place of the one that is open.</summary>
    /// <param name="url">Its address.</param>
    /// <param name="handler">Gets each command with its text, and what answers it.</param>
    public void StartWeb(string url, Action<string, string, Action<string>> handler)
    {
        Close();
        callAsync = handler;
        var page = webView = CreatePage();
        page.OnMessage.Listen(message => OnMessageReceived(page, message));
        page.OnError.Listen(() => OnPageErrorReceived(page));
        if (option_show_after_splash)
        {
            page.Visible = false;
            ScenePopupManager.GetInstance().Cover<PopInGameLoading>(loading = new());
        }
        page.Open($"{url}{(url.Contains('?') ? "" : "?")}&redirectURI={page.Scheme}://");
    }

    public void Close()
    {
        webView?.Close();
        webView = null;
        loading.End();
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < BackKeys.Length; i++)
        {
            var before = held[i];
            held[i] = App.Keyboard.IsHeld(BackKeys[i]);
            if (before && !held[i]) webView?.Evaluate("window.onbackbuttoncustombehaviour();");
        }
    }

    private void OnMessageReceived(ISlotmachinePage page, (string Command, string? Data) message)
    {
        if (page != webView || message.Data is not { } data) return;
        if (message.Command == Ready) Show(page);
        var answered = false;
        callAsync?.Invoke(message.Command, data, answer =>
        {
            // A page waits for one answer to each message, and may be gone by then.
            if (answered || page != webView) return;
            answered = true;
            if (answer.Length > 0) page.Evaluate($"window.onWebviewData('{Convert.ToBase64String(Encoding.UTF8.GetBytes(answer))}')");
        });
    }

    private void OnPageErrorReceived(ISlotmachinePage page)
    {
        if (page != webView) return;
        loading.End();
        OnWebviewError.Raise();
    }

    private void Show(ISlotmachinePage page)
    {
        if (!option_show_after_splash) return;
        page.Visible = true;
        loading.End();
    }
}

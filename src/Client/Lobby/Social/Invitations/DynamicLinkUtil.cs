using System.Net;

namespace Client;

/// <summary>Links that bring new people into the game, and the code of the one who invited them.</summary>
/// <remarks>A link is an ordinary page that explains the way. Whoever starts the game with it on the clipboard is known as invited.</remarks>
public sealed class DynamicLinkUtil : cSingletonNative<DynamicLinkUtil>
{
    public DynamicLinkUtil()
    {
        var session = WebServerManager.GetInstance();
        session.OnInitParameter.Listen(InitParameter);
        session.OnWebServerClose.Listen(() => LINKED_KEY = "");
    }

    /// <summary>The code of the last received link.</summary>
    public string LINKED_KEY { get; private set; } = "";

    private static string DOMAIN => LocalizingManager.GetStr("web_url");

    /// <summary>The link that names a player as the one who invites.</summary>
    public static string GetPromotionLink(string promotionCode) => $"{DOMAIN}?code={WebUtility.UrlEncode(promotionCode)}";

    /// <summary>Takes the code from a link of the game; any other text changes nothing.</summary>
    public void ReceiveDynamicLink(string text)
    {
        // The address of the server may have changed since the link was made, its page has not.
        if (!Uri.TryCreate(text.Split('\n')[0].Trim(), UriKind.Absolute, out var link) || !Uri.TryCreate(DOMAIN, UriKind.Absolute, out var own) || link.AbsolutePath != own.AbsolutePath) return;
        if (PairText.Read(link.Query.TrimStart('?'), '&', '=').TryGetValue("code", out var code)) LINKED_KEY = WebUtility.UrlDecode(code);
    }

    private void InitParameter(Dictionary<string, string> parameters)
    {
        // Only who begins can have come by a link.
        var app = App.Current;
        if (!app.Prefs.Has(nameof(LINKED_KEY)))
        {
            ReceiveDynamicLink(app.Platform.Clipboard);
            app.Prefs.Set(nameof(LINKED_KEY), LINKED_KEY);
        }
        if (LINKED_KEY.Length > 0) parameters[nameof(LINKED_KEY)] = LINKED_KEY;
    }
}

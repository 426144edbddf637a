/*
 * Collects the kinds of the clicked sign-in buttons in a set and, when authentication completes,
 * logs one event and empties the set. The constructor does the subscribing, so the instance must
 * exist before the sign-in completes.
 */
using Client.Net;

namespace Client.Account;

/// <summary>Remembers which button led to a sign-in, and tells it once that has succeeded.</summary>
public sealed class ClickLoginLog : cSingletonNative<ClickLoginLog>
{
    private static readonly (string Kind, string Event)[] Events =
    [
        (PlatformLoginManager.TYPE_NAVER, "login_click_n"),
        (PlatformLoginManager.TYPE_FIREBASE, "login_click_g"),
        (PlatformLoginManager.TYPE_APPLE, "login_click_a"),
        (PlatformLoginManager.TYPE_ORVANTA, "login_click_p"),
    ];

    private readonly HashSet<string> clicked = [];

    public ClickLoginLog() => WebServerManager.GetInstance().OnAuthComplete.Listen(_ => SendLoginLog());

    public void Click(string kind) => clicked.Add(kind);

    public void Reset() => clicked.Clear();

    public void SendLoginLog()
    {
        // The order of the table decides, not that of the clicks: Apple and then Naver logs only
        // "login_click_n". Without a match the default tuple has a null Event, and nothing is
        // logged.
        if (Events.FirstOrDefault(entry => clicked.Contains(entry.Kind)).Event is { } name) LogManager.GetInstance().Log(name);
        Reset();
    }
}

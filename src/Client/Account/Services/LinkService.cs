using System.Text;
using Client.Net;

namespace Client.Account;

/// <summary>Has links shortened by the server, and delivers the one with which the game was started.</summary>
public sealed class LinkService : cSingletonObject<LinkService>
{
    private Routine? receiving;

    /// <summary>The link of the command line: a short one, or the page to which that leads.</summary>
    public string? Opened { get; set; }

    /// <summary>Nobody knows yet where the link leads by which the game was opened.</summary>
    public bool IsReceiving => receiving is { Ended: false };

    public void Shorten(string longLink, Action<string> onShort) => Ask(
        ServiceSettings.GetInstance().LinkDomain + "shorten",
        address => WebTransport.GetInstance().PostForm(address, new() { ["longDynamicLink"] = longLink }, Encoding.UTF8.GetString),
        onShort, true);

    /// <summary>Hands over the full text of the link by which the game was opened, if it was.</summary>
    public void Receive(Action<string> onLink)
    {
        if (Opened is not { } link) return;
        Opened = null;
        if (link.Contains('?')) onLink(link);
        else receiving = Ask(link + "/target", address => WebTransport.GetInstance().Get(address, Encoding.UTF8.GetString), onLink, false);
    }

    private Routine Ask(string address, Func<string, Task<string>> ask, Action<string> then, bool dimmed) =>
        Run(WebServerManager.GetInstance().Insist(address, ask, answer =>
        {
            if (answer.IsCompletedSuccessfully) then(answer.Result);
            else App.Log.Warn($"The link service has not answered: {answer.Exception?.InnerException?.Message}");
        }, dimmed));
}

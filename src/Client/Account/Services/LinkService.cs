using System.Text;
using Client.Net;

namespace Client.Account;

/// <summary>Has links shortened by the server, and delivers the one with which the game was started.</summary>
public sealed class LinkService : cSingletonObject<LinkService>
{
    /// <summary>The link of the command line: a short one, or the page to which that leads.</summary>
    public string? Opened { get; set; }

    public void Shorten(string longLink, Action<string> onShort)
    {
        var address = ServiceSettings.GetInstance().LinkDomain + "shorten";
        Run(Hand(WebTransport.GetInstance().PostForm(address, new() { ["longDynamicLink"] = longLink }, Encoding.UTF8.GetString), onShort));
    }

    /// <summary>Hands over the full text of the link by which the game was opened, if it was.</summary>
    public void Receive(Action<string> onLink)
    {
        if (Opened is not { } link) return;
        Opened = null;
        if (link.Contains('?')) onLink(link);
        else Run(Hand(WebTransport.GetInstance().Get(link + "/target", Encoding.UTF8.GetString), onLink));
    }

    private IEnumerator<Wait> Hand(Task<string> answer, Action<string> then)
    {
        yield return Wait.For(answer);
        if (answer.IsCompletedSuccessfully) then(answer.Result);
        else App.Log.Warn($"The link service has not answered: {answer.Exception?.InnerException?.Message}");
    }
}

using Client.Net;
using Engine;

namespace Work.Playing;

/// <summary>Writes down what the web session wanted to be seen.</summary>
public sealed class RecordedScreens : NoWebScreens
{
    private Action? retry;

    /// <summary>Everything but the dimmer, in order.</summary>
    public List<string> Seen { get; } = [];

    /// <summary>How many requests keep the screen dimmed.</summary>
    public int Dimmed { get; private set; }

    /// <summary>Presses OK on every network error at once.</summary>
    public bool Patient { get; set; }

    /// <summary>Presses OK on the network error.</summary>
    public void Retry()
    {
        var again = retry ?? throw new PlayFailure("No network error asks for an answer.");
        retry = null;
        again();
    }

    public override void ShowDimmed() => Dimmed++;

    public override void HideDimmed() => Dimmed--;

    public override void NetworkError(Action retry)
    {
        this.retry = retry;
        Seen.Add("network error");
        if (Patient) Retry();
    }

    public override void Disconnected() => Seen.Add("disconnected");

    public override void PatchError() => Seen.Add("patch error");

    public override IEnumerator<Wait> SignInPopups(List<P_Popup> popups)
    {
        Seen.Add("sign-in popups");
        yield break;
    }

    public override IEnumerator<Wait> Terms()
    {
        Seen.Add("terms");
        yield break;
    }

    public override IEnumerator<Wait> InstallContent(string assetUrl)
    {
        Seen.Add("content");
        yield break;
    }

    public override void LobbyNotices(ToC_LOBBY lobby) => Seen.Add("notices");

    public override void AccountResult(OrvantaResult result) => Seen.Add($"account {result.Page}");

    public override void Restart() => Seen.Add("restart");
}

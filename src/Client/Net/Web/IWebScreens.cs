namespace Client.Net;

/// <summary>What the web session wants to be seen. The session itself opens nothing.</summary>
public interface IWebScreens
{
    /// <summary>Keeps the player from pressing while a request is on its way.</summary>
    void ShowDimmed();

    void HideDimmed();

    /// <summary>No answer came; the player's OK sends the request again.</summary>
    void NetworkError(Action retry);

    /// <summary>The player has a message before him and can answer it.</summary>
    bool ShowsMessage { get; }

    /// <summary>The connection is lost; the player's OK restarts the session.</summary>
    void Disconnected();

    /// <summary>The game server's address cannot be used; the player's OK ends the game.</summary>
    void ConnectError();

    /// <summary>The data could not be brought up to date; the player's OK ends the game.</summary>
    void PatchError();

    /// <summary>Shows the popups that came with the sign-in; over when all are answered.</summary>
    IEnumerator<Wait> SignInPopups(List<P_Popup> popups);

    /// <summary>Asks for the terms of use when they were not accepted yet; over when they are.</summary>
    IEnumerator<Wait> Terms();

    /// <summary>Installs the content that must be there from the start.</summary>
    IEnumerator<Wait> InstallContent(string assetUrl);

    /// <summary>Takes the notices and banners of a lobby reply.</summary>
    void LobbyNotices(ToC_LOBBY lobby);

    /// <summary>Tells how a step with the player's own account went.</summary>
    void AccountResult(OrvantaResult result);

    /// <summary>Goes back to the first screen, where the player signs in.</summary>
    void Restart();
}

/// <summary>Screens that show nothing and let everything pass.</summary>
public class NoWebScreens : IWebScreens
{
    public bool ShowsMessage => true;

    public virtual void ShowDimmed() { }

    public virtual void HideDimmed() { }

    public virtual void NetworkError(Action retry) { }

    public virtual void Disconnected() { }

    public virtual void ConnectError() { }

    public virtual void PatchError() { }

    public virtual IEnumerator<Wait> SignInPopups(List<P_Popup> popups) { yield break; }

    public virtual IEnumerator<Wait> Terms() { yield break; }

    public virtual IEnumerator<Wait> InstallContent(string assetUrl) { yield break; }

    public virtual void LobbyNotices(ToC_LOBBY lobby) { }

    public virtual void AccountResult(OrvantaResult result) { }

    public virtual void Restart() { }
}

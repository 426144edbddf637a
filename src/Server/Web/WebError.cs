namespace Server;

/// <summary>Ends a request with an error that the player reads. Nothing that the request did is kept.</summary>
/// <param name="text">What the player reads.</param>
/// <param name="type">The kind of message, "TXT" unless the client must act on it.</param>
/// <param name="button">The buttons, each a label, "=" and an action.</param>
public sealed class WebError(string text, string type = "TXT", string button = ServerMessage.Acknowledge) : Exception(text)
{
    /// <summary>What the client shows.</summary>
    public P_Popup Popup { get; } = ServerMessage.Create(text, type, button);
}

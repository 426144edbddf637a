namespace Server;

/// <summary>Messages that the client shows, as replies and errors carry them.</summary>
public static class ServerMessage
{
    /// <summary>The button of a message that asks nothing.</summary>
    public const string Acknowledge = "확인=CLOSE";

    /// <summary>A message with every field set: buttons are labels, "=" and actions, joined by "&amp;".</summary>
    public static P_Popup Create(string text, string type = "TXT", string button = Acknowledge, string title = "안내")
    {
        // Only a message with a cross answers to the back key.
        var close = type == "TXT" && button == Acknowledge ? "Y" : "";
        return new() { type = type, title = title, text = text, button = button, link = "", close = close, options = [] };
    }
}

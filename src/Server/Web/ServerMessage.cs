namespace Server;

/// <summary>Messages that the client shows, as replies and errors carry them.</summary>
public static class ServerMessage
{
    /// <summary>A message with every field set: buttons are labels, "=" and actions, joined by "&amp;".</summary>
    public static P_Popup Create(string text, string type = "TXT", string button = "확인=CLOSE", string title = "안내") =>
        new() { type = type, title = title, text = text, button = button, link = "", close = "", options = [] };
}

namespace Client.Ui;

/// <summary>Texts that a server or another player wrote.</summary>
public static class ServerText
{
    /// <summary>The text letter by letter: its lines stay, its signs colour nothing.</summary>
    public static string Plain(string? text) =>
        string.Join('\n', (text ?? "").Replace("\\n", "\n").Replace("\r", "").Split('\n').Select(Markup.Escape));
}

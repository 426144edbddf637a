/*
 * Keeps the log as one growing label inside a scroll area. Both Log methods and AddEnter end in
 * Append, which adds a line, measures the text again and scrolls to the end.
 */
using System.Numerics;

namespace Client.DevScenes;

/// <summary>A developer's log on the screen.</summary>
public sealed class LogScript : Node
{
    private readonly ScrollArea scrollLog;
    private readonly Label logText = new() { FontSize = 16, Align = Align.Left, Wrap = true, Pivot = new(0, 1), Markup = false };

    public LogScript(Vector2 size)
    {
        Add(new Sprite("row") { Size = size });
        scrollLog = Add(new ScrollArea { Size = size });
        scrollLog.Body.Add(logText);
        logText.Name = "log";
        logText.Width = size.X - 24;
        logText.Position = new(12, 0);
    }

    public void Log(string message) => Log("", message);

    /// <summary>
    /// At five past three, Log("net", "up") appends "[03:05:00]::[net]: up"; with an empty tag the
    /// second bracket and its colon fall away.
    /// </summary>
    public void Log(string tag, string message) => Append($"[{App.Clock.Now:hh:mm:ss}]::{(tag.Length > 0 ? $"[{tag}]: " : "")}{message}");

    public void ShowHideLog() => scrollLog.Active = !scrollLog.Active;

    public void ClearLog() => logText.Text = "";

    public void AddEnter() => Append("");

    private void Append(string line)
    {
        logText.Text += "\n" + line;
        // The text must have grown already, since its printed height gives the length.
        scrollLog.Length = logText.PrintedSize.Y + 12;
        scrollLog.Reset(scrollLog.MaxOffset);
    }
}

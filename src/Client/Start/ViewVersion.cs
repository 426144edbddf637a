using System.Numerics;

namespace Client.Start;

/// <summary>Shows the game's version.</summary>
public sealed class ViewVersion : Label
{
    public ViewVersion()
    {
        Text = $"Ver {StringUtil.GetShortVersion()} ";
        FontSize = 13;
        Color = Color.Hex("#93A0DC");
    }
}

/// <summary>A developer's log on the screen.</summary>
public sealed class LogScript : Node
{
    private readonly ScrollArea scrollLog;
    private readonly Label logText;

    public LogScript(Vector2 size)
    {
        scrollLog = Add(new ScrollArea { Size = size, Children = { new Sprite("row") { Size = size, Order = -1 } } });
        logText = scrollLog.Body.Add(new Label { FontSize = 13, Align = Align.Left, Wrap = true, Width = size.X - 24, Pivot = new(0, 1), Position = new(12, -8), Markup = false });
    }

    public void Log(string message) => Log("", message);

    public void Log(string tag, string message) =>
        logText.Text += $"\n[{App.Clock.Now:hh:mm:ss}]::{(tag.Length > 0 ? $"[{tag}]: " : "")}{message}";

    public void ShowHideLog() => scrollLog.Active = !scrollLog.Active;

    public void ClearLog() => logText.Text = "";

    public void AddEnter()
    {
        logText.Text += "\n";
        scrollLog.Reset(scrollLog.MaxOffset);
    }
}

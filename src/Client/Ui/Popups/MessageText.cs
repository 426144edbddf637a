using System.Numerics;

namespace Client.Ui;

/// <summary>
/// The text of a message in two voices: what comes before the first empty
/// line, or a first line that is a whole sentence, speaks; the rest explains.
/// </summary>
public sealed class MessageText : Node
{
    private const float Gap = 8;

    private readonly Label speaks = new() { Name = "speaks", FontSize = 21, Weight = Weight.Bold, Wrap = true };
    private readonly Label explains = new() { Name = "explains", FontSize = 16, Color = Ink.Second, Wrap = true };
    private readonly Vector2 room;
    private string text = "";

    /// <param name="room">The width of the lines and the height that is never exceeded: longer texts are written smaller.</param>
    public MessageText(Vector2 room)
    {
        this.room = room;
        Add(speaks);
        Add(explains);
    }

    public string Text
    {
        get => text;
        set
        {
            text = value;
            (speaks.Text, explains.Text) = Split(value.Replace("\\n", "\n").Replace("\r", "").Trim('\n'));
            explains.Active = explains.Text.Length > 0;
            float scale = 1;
            do
            {
                speaks.FontSize = 21 * scale;
                explains.FontSize = 16 * scale;
                speaks.Size = explains.Size = new(room.X, 0);
                scale *= 0.93f;
            }
            while (Height > room.Y && scale > 0.5f);
            Size = new(room.X, Height);
            speaks.Y = (Height - speaks.Height) / 2;
            explains.Y = (explains.Height - Height) / 2;
        }
    }

    public override float Height => speaks.Height + (explains.Active ? explains.Height + Gap : 0);

    /// <summary>The middle of the blanks by which the first line leaves room for a picture; none when it leaves no room.</summary>
    public Vector2? PictureRoom()
    {
        var line = speaks.Text.Split('\n')[0];
        var from = line.IndexOf("   ", StringComparison.Ordinal);
        if (from < 0) return null;
        float before = WidthOf(line[..from]), after = WidthOf(line[from..].TrimStart());
        return new((before - after) / 2, speaks.Y + speaks.Height * (speaks.Lines - 1) / speaks.Lines / 2);
    }

    private float WidthOf(string part) => new Label(part) { FontSize = speaks.FontSize, Weight = speaks.Weight }.Width;

    private static (string Speaks, string Explains) Split(string text)
    {
        int empty = text.IndexOf("\n\n", StringComparison.Ordinal), line = text.IndexOf('\n');
        var at = empty > 0 ? empty : line > 0 && text[line - 1] is '.' or '?' or '!' ? line : -1;
        return at < 0 ? (text, "") : (text[..at], text[at..].Trim('\n'));
    }
}

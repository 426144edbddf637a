using Client.Ui;

namespace Client.Lobby;

/// <summary>A line of small print on a page, with a dark ground of its own against the scenery.</summary>
public sealed class PageNote : Node
{
    private const float Padding = 14;

    private readonly Sprite ground = new("toast") { Border = 15, Size = new(120, 30), Alpha = 0.85f };
    private readonly Label label = new() { Name = "tf", FontSize = 14.5f, Color = Ink.Second };
    private readonly Align align;

    /// <param name="align">Which of its ends stands at its place.</param>
    public PageNote(string name, string text, Align align = Align.Center)
    {
        this.align = align;
        Children.Add([ground, label]);
        Name = name;
        Text = text;
    }

    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            ground.Active = value.Length > 0;
            // Its picture is drawn once, for a size that has a middle to stretch.
            if (!ground.Active) return;
            ground.Size = new(MathF.Ceiling(label.PrintedSize.X) + 2 * Padding, 30);
            ground.X = label.X = (1 - (int)align) * ground.Size.X / 2;
        }
    }
}

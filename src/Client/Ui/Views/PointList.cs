namespace Client.Ui;

/// <summary>A text that hangs from its origin. A line that begins with "· " is a point: it stands left, behind a dot of its own.</summary>
public sealed class PointList : Node
{
    private const string Mark = "· ";

    /// <summary>A few lines read best in the middle, a page from the left.</summary>
    private const int MostCentred = 6;

    public PointList()
    {
        Name = "tf_msg";
        Pivot = new(0.5f, 1);
    }

    public float FontSize { get; set; } = 17;

    public Color Color { get; init; } = Color.White;

    /// <summary>Writes a text in lines of some width; its size then tells how high it is.</summary>
    public void Write(string text, float width)
    {
        Clear();
        var parts = ("\n" + text).Split("\n" + Mark);
        float indent = MathF.Round(FontSize * 1.2f), gap = MathF.Round(FontSize * 0.55f), y = 0;
        if (parts[0].Trim('\n') is { Length: > 0 } lead)
        {
            var label = Put(lead, 0);
            if (parts.Length == 1 && label.Lines <= MostCentred) label.Align = Align.Center;
        }
        foreach (var point in parts.Skip(1))
        {
            Add(new Sprite("bar:sky") { Size = new(8, 8) }).Middle(5 - width / 2, y + FontSize * 0.72f);
            Put(point, indent);
        }
        Size = new(width, Math.Max(0, y - gap));

        Label Put(string words, float left)
        {
            var label = Add(new Label(words)
            {
                FontSize = FontSize, Color = Color, Wrap = true, Width = width - left, Align = Align.Left,
                Pivot = new(0, 1), Position = new(left - width / 2, -y),
            });
            y += label.PrintedSize.Y + gap;
            return label;
        }
    }
}

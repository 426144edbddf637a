namespace Client.Tables;

/// <summary>What something is and how much: a caption at the left, its value at the right end.</summary>
public sealed class Textpair : Node
{
    private readonly Label tf_text = new() { Name = "tf_text", FontSize = 13, Weight = Weight.Medium, Pivot = new(0, 0.5f) };
    private readonly Label tf_value = new() { Name = "tf_value", FontSize = 13, Weight = Weight.Medium, Pivot = new(1, 0.5f) };

    public Textpair(float width, float height = 20)
    {
        Size = new(width, height);
        Add(tf_text).X = -width / 2;
        Add(tf_value).X = width / 2;
    }

    public string text { get => tf_text.Text; set => tf_text.Text = value; }

    public string value { get => tf_value.Text; set => tf_value.Text = value; }

    /// <summary>How far the caption reaches.</summary>
    public float TextWidth => tf_text.PrintedSize.X;

    public Color Color { set => tf_text.Color = tf_value.Color = value; }

    public Color ValueColor { set => tf_value.Color = value; }

    public Weight Weight { set => tf_text.Weight = tf_value.Weight = value; }

    public float FontSize { set => tf_text.FontSize = tf_value.FontSize = value; }
}

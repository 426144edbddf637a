namespace Client.Ui;

/// <summary>What a list shows while there is nothing in it: a picture, a word, and perhaps a way on.</summary>
public sealed class EmptyView : Node
{
    /// <param name="name">The name by which others know it.</param>
    public EmptyView(string name, string icon, string text, Button? way = null)
    {
        Name = name;
        Add(new Sprite("board") { Size = new(520, way == null ? 220 : 300), Y = way == null ? 22 : -18 });
        Add(new Sprite("common/flower") { Size = new(170, 170), Alpha = 0.06f, Y = 48 });
        Add(new Sprite("common/ground") { Size = new(110, 28), Y = -2 });
        Add(new Sprite(icon) { Size = new(108, 108), Y = 54 });
        Add(new Label(text) { Name = "txt", FontSize = 19, Weight = Weight.Bold, Color = Ink.Second, Y = -50 });
        if (way != null) Add(way).Y = -112;
    }
}

namespace Client.DevScenes;

/// <summary>A scene that drives one of the platform's services and shows what it answers.</summary>
public abstract class ServiceScene : DevScene
{
    /// <param name="output">The name of the text.</param>
    protected ServiceScene(string output = "tf_output")
    {
        View.Add(new Sprite("row") { Size = new(720, 120), Y = 120 });
        Output = View.Add(
            new Label { Name = output, FontSize = 20, Markup = false, Wrap = true, Fit = true, Size = new(680, 104), Y = 120 });
    }

    protected Label Output { get; }

    /// <summary>Shows or hides a group of the column's buttons, such as "grid".</summary>
    protected void Show(string group, bool shown) => All<Node>().First(node => node.Name == group).Active = shown;

    /// <summary>Says what is done, and does it.</summary>
    protected void Do(string text, Action action)
    {
        Output.Text = text;
        action();
    }

    protected static TextInput AddInput(Node parent, string hint) =>
        parent.Add(new TextInput("input", new(520, 44), hint) { Name = "tf_input" });
}

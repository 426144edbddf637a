using System.Numerics;

namespace Client.Ui;

/// <summary>A page of a popup that asks for something: texts and inputs below each other, buttons at the foot.</summary>
public abstract class PopupForm : Node
{
    private const float FormWidth = 560, Padding = 26, Gap = 10, InputHeight = 46, CaptionWidth = 136;

    private readonly PopupFrame frame;
    private readonly List<(Node Row, float Height)> rows = [];

    protected PopupForm(string name, string title)
        : base(name) => frame = Add(new PopupFrame(new(FormWidth, 300), LocalizingManager.GetStr(title), () => OnClickClose()));

    /// <summary>Runs when the player closes the page.</summary>
    public Action? OnPopClose { get; set; }

    /// <summary>Shows the page as new.</summary>
    public virtual void Display()
    {
        Active = true;
        var inputs = All<TextInput>().ToList();
        foreach (var input in inputs) input.Text = "";
        if (inputs.Count > 0) inputs[0].Focused = true;
    }

    /// <summary>Sends what the inputs hold; Enter in any of them does it too.</summary>
    protected virtual void Submit() { }

    /// <summary>What the corner button does.</summary>
    protected virtual void OnClickClose() => OnPopClose?.Invoke();

    /// <summary>A short notice in the middle of the screen. The keyboard goes to the first input that is still empty.</summary>
    protected void Toast(string key)
    {
        PopupManager.GetInstance().Open<PopToastMiddle>().Init([new() { type = "TXT", text = LocalizingManager.GetStr(key) }]);
        if (All<TextInput>().FirstOrDefault(input => input.Text.Length == 0) is { } missing) missing.Focused = true;
    }

    /// <summary>Adds a line of text in the middle.</summary>
    protected Label Tell(string text, float size = 16, Color? color = null) =>
        Put(new Label(text)
        {
            FontSize = size, Color = color ?? Ink.Second, Size = new(FormWidth - 2 * Padding, size * 1.5f), Fit = true,
        }, size * 1.5f);

    /// <summary>Adds an input for an id or a password with its name before it, and what is to be said about it below.</summary>
    /// <param name="beside">A button at its end.</param>
    protected TextInput Ask(
        string name, string caption, string hint, string note = "", int limit = 0, bool hidden = true, Node? beside = null)
    {
        var row = Put(new Node("row"), InputHeight);
        var width = FormWidth - 2 * Padding;
        row.Add(new Label(LocalizingManager.GetStr(caption))
        {
            FontSize = 17, Weight = Weight.Bold, Align = Align.Left, Pivot = new(0, 0.5f), X = -width / 2,
            Size = new(CaptionWidth - 10, 30), Fit = true,
        });
        var taken = beside == null ? 0 : beside.Width + Gap;
        var input = row.Add(new TextInput("input", new(width - CaptionWidth - taken, InputHeight), LocalizingManager.GetStr(hint))
        {
            Name = name, X = (CaptionWidth - taken) / 2, Limit = limit, Hidden = hidden, Plain = true,
        });
        if (beside != null) row.Add(beside).X = (width - beside.Width) / 2;
        if (note.Length > 0)
            Put(new Node("note"), 20).Add(new Label(LocalizingManager.GetStr(note))
            {
                FontSize = 14, Color = Ink.Hint, Align = Align.Left, Pivot = new(0, 0.5f), X = CaptionWidth - width / 2 + 4,
                Size = new(width - CaptionWidth - 4, 20), Fit = true,
            });
        return input;
    }

    protected T Put<T>(T row, float height) where T : Node
    {
        rows.Add((row, height));
        return frame.Add(row);
    }

    /// <summary>Ends the page with its buttons, and gives it the height that it needs.</summary>
    protected void End(params ReadOnlySpan<Node> buttons)
    {
        var grid = new Grid { Name = "grid", Gap = new(20, 0) };
        foreach (var button in buttons) grid.Add(button);
        Put(new Node("space"), 2);
        Put(grid, 54);
        // Enter presses the button, so that one guard holds for both.
        Action submit = Submit;
        if (All<TextInput>().ToList() is { Count: > 0 } inputs)
            Add(new FormKeys(inputs, All<GameButton>().Single(button => button.Clicked == submit).PressAndRelease));
        var height = PopupFrame.TitleHeight + 2 * Padding + rows.Sum(row => row.Height) + (rows.Count - 1) * Gap;
        frame.Size = new Vector2(FormWidth, height);
        var top = height / 2 - PopupFrame.TitleHeight - Padding;
        foreach (var (row, tall) in rows)
        {
            row.Y = top - tall / 2;
            top -= tall + Gap;
        }
    }

    protected static GameButton Choice(string ramp, string name, string text, Action clicked) =>
        new(ramp, LocalizingManager.GetStr(text), new(200, 54), clicked) { Name = name };
}

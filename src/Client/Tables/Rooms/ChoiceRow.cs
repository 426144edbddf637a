using Client.Ui;

namespace Client.Tables.Rooms;

/// <summary>Choices side by side, of which one is taken. Together they fill a width, so that rows below each other are flush.</summary>
public sealed class ChoiceRow : Node
{
    private const float ChoiceHeight = 52, Gap = 10;

    public ChoiceRow(string[] texts, float width)
    {
        var step = (width + Gap) / texts.Length;
        foreach (var (place, text) in texts.Index())
        {
            Choices.Add(Add(new ChoiceToggle(text, new(MathF.Floor(step - Gap), ChoiceHeight))
            {
                Name = $"tab{place + 1}", X = (place - (texts.Length - 1) / 2f) * step,
            }));
        }
    }

    public ToggleGroup Choices { get; } = new();

    public int Index { get => Choices.Index; set => Choices.Index = value; }
}

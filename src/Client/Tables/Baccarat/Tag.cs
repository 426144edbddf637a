using System.Numerics;
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>A word on a small round plate of one colour. It pops up when it is shown.</summary>
public sealed class Tag : Sprite
{
    private const double PopTime = 0.25;

    /// <param name="ramp">The name of its colour.</param>
    public Tag(string name, string ramp, string text, Vector2 size)
        : base("mark:" + ramp)
    {
        Name = name;
        Size = size;
        tf = Add(new Label(text) { Name = "tf", FontSize = Math.Max(11, size.Y * 0.6f), Size = size - new Vector2(10, 0), Fit = true });
        GameButton.Style(tf, ramp);
    }

    public Label tf { get; }

    protected override void OnShow()
    {
        CancelTweens();
        Scale = new(0.3f);
        ScaleTo(1, PopTime).With(Ease.OutBack);
    }
}

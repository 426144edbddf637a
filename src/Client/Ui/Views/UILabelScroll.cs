using System.Numerics;

namespace Client.Ui;

/// <summary>A line of text that runs through a window from right to left.</summary>
public class UILabelScroll : Node
{
    private const float UnitsPerSecond = 100;

    public UILabelScroll(Vector2 size)
    {
        Size = size;
        Clip = true;
        tf = Add(new Label { Name = "tf", Pivot = new(0, 0.5f) });
    }

    public Label tf { get; }

    /// <summary>Runs when the text has gone by.</summary>
    public Action? OnComplete { get; set; }

    public void SetText(string text)
    {
        tf.Text = text;
        tf.CancelTweens();
        Place(0);
        tf.Animate(tf.Size.X / UnitsPerSecond, Place).Then(() => OnComplete?.Invoke());
    }

    protected override void OnHide() => tf.CancelTweens();

    private void Place(float share) => tf.X = Size.X * 0.5f - (Size.X + tf.Size.X) * share;
}

namespace Client.Ui;

/// <summary>A small red mark on the corner of an icon: something waits behind it.</summary>
public sealed class Badge : Node
{
    private readonly Sprite plate = new("badge");
    private readonly Label tf = new() { FontSize = 12.5f, Weight = Weight.ExtraBold, Y = 0.3f };

    public Badge()
    {
        Name = "alert";
        Add(plate);
        Add(tf);
        Text = "N";
    }

    /// <summary>A letter or a number.</summary>
    public string Text
    {
        get => tf.Text;
        set
        {
            tf.Text = value;
            // One width for each number of signs, so that few plates are drawn.
            plate.Size = new(value.Length switch { 1 => 20, 2 => 25, _ => 36 }, 20);
        }
    }

    protected override void OnShow()
    {
        CancelTweens();
        Scale = default;
        ScaleTo(1, 0.25).With(Ease.OutBack);
    }
}

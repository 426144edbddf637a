using System.Numerics;

namespace Engine;

/// <summary>A value from 0 to 1 that the player drags. It tells his changes, not the code's.</summary>
public class Slider : Node, IDraggable
{
    private float value;

    /// <param name="track">The picture of the track; it is as wide as the slider.</param>
    /// <param name="bar">The filled part.</param>
    /// <param name="knob">What the finger holds.</param>
    public Slider(string track, string bar, string knob, Vector2 size)
    {
        Track = Add(new Sprite(track) { Size = size });
        Bar = Add(new Sprite(bar) { Size = size - new Vector2(4), FillAmount = 0, Border = new(size.Y / 2 - 2, size.Y / 2 - 2, 0, 0) });
        Knob = Add(new Sprite(knob));
        Touchable = true;
        TouchMargin = Math.Max(0, (44 - size.Y) / 2);
        Size = size;
        Show();
    }

    public Sprite Track { get; }
    public Sprite Bar { get; }
    public Sprite Knob { get; }

    /// <summary>Places at which it can stand, ends included; 0 for any.</summary>
    public int Steps { get; set; }

    public float Value
    {
        get => value;
        set
        {
            this.value = Math.Clamp(value, 0, 1);
            Show();
        }
    }

    /// <summary>Runs while the player drags or presses.</summary>
    public Action<float>? Changed { get; set; }

    /// <summary>Runs when he lets go.</summary>
    public Action<float>? Chosen { get; set; }

    protected internal override bool Answers => true;

    protected override void OnPress(bool down)
    {
        if (down) Follow();
        else Chosen?.Invoke(value);
    }

    bool IDraggable.DragBegin(Vector2 at, Vector2 direction) => true;

    void IDraggable.Drag(Vector2 at, Vector2 delta) => Follow();

    void IDraggable.DragEnd(Vector2 at) { }

    private void Follow()
    {
        var share = Math.Clamp((ToLocal(App.Pointer.Position).X - Bounds.Low.X) / Size.X, 0, 1);
        if (Steps > 1) share = MathF.Round(share * (Steps - 1)) / (Steps - 1);
        if (share == value) return;
        Value = share;
        Changed?.Invoke(value);
    }

    private void Show()
    {
        Bar.FillAmount = value;
        Knob.X = (value - 0.5f) * Size.X;
    }
}

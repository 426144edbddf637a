using System.Numerics;

namespace Engine;

/// <summary>A raised button: a picture that gives way under the finger, with a label or anything else on it.</summary>
/// <remarks>
/// The picture "button:gold" becomes "button:gold:pressed" and "button:gold:off"
/// where such pictures exist; other pictures only shrink a little.
/// <c>new Button("button:navy", "확인") { Size = new(180, 54), Clicked = Accept }</c>
/// </remarks>
public class Button : Node
{
    /// <summary>How far a raised button and what stands on it sink.</summary>
    public const float Depth = 4;

    private string picture;
    private Routine? repeating;
    private Tween? giving;
    private bool enabled = true;

    public Button(string picture, string text = "")
    {
        this.picture = picture;
        Touchable = true;
        Name = picture;
        Add(Face);
        Add(Label);
        Label.Text = text;
        Face.Picture = picture;
        Size = Face.NaturalSize;
    }

    public Sprite Face { get; } = new() { Name = "face" };

    public Label Label { get; } = new() { Name = "label", FontSize = 22, Weight = Weight.ExtraBold };

    /// <summary>The picture at rest.</summary>
    public string Picture
    {
        get => picture;
        set
        {
            picture = value;
            Show();
        }
    }

    /// <summary>An off button looks so and takes no clicks.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            Show();
            OnEnabled();
        }
    }

    /// <summary>Seconds after a click in which further clicks do nothing.</summary>
    public float Guard { get; set; }

    /// <summary>Clicks do nothing right now because of the last one.</summary>
    public bool Locked
    {
        get;
        protected set
        {
            field = value;
            OnLocked();
        }
    }

    /// <summary>Runs every frame while the button is held, or every so many seconds, see <see cref="HeldEvery"/>.</summary>
    public Action? Held { get; set; }

    /// <summary>Seconds between two runs of <see cref="Held"/>; the first comes after 0.4 s.</summary>
    public float HeldEvery { get; set; }

    public override Vector2 Size
    {
        get => base.Size;
        set
        {
            base.Size = value;
            Face.Size = value;
        }
    }

    /// <summary>It can sink: the picture has a pressed form.</summary>
    private bool Raised => App.Pictures.Has(picture + ":pressed");

    /// <summary>It was switched on or off.</summary>
    protected virtual void OnEnabled() { }

    /// <summary>A click has locked it, or that time is over.</summary>
    protected virtual void OnLocked() { }

    /// <summary>Takes no clicks for the time of its <see cref="Guard"/>.</summary>
    protected void Lock()
    {
        Locked = true;
        After(Guard, () => Locked = false);
    }

    protected internal override bool Answers => enabled;

    protected internal override string Meaning => Label.Text;

    protected override void OnCreate() => Show();

    protected override void OnPress(bool down)
    {
        if (!enabled) return;
        giving?.Cancel();
        Show();
        giving = ScaleTo(down ? 0.97f : 1, down ? 0.06 : 0.12).With(Ease.OutQuad);
        repeating?.Stop();
        if (down && Held != null) repeating = Run(Repeat());
    }

    protected override void OnClick()
    {
        if (!enabled || Locked) return;
        if (Guard > 0) Lock();
        base.OnClick();
    }

    protected override void OnHide()
    {
        Locked = false;
        giving?.Cancel();
        Scale = Vector2.One;
        Show();
    }

    private void Show()
    {
        var down = IsPressed && OnStage;
        Face.Picture = !enabled && App.Pictures.Has(picture + ":off") ? picture + ":off" : down && Raised ? picture + ":pressed" : picture;
        // What stands on the button is centred on its body, which ends above the lip.
        Label.Y = Raised ? down ? -Depth / 2 : Depth / 2 : 0;
        Label.Alpha = enabled ? 1 : 0.6f;
    }

    private IEnumerator<Wait> Repeat()
    {
        if (HeldEvery > 0) yield return Wait.Seconds(0.4);
        while (enabled)
        {
            Held?.Invoke();
            yield return Wait.Seconds(HeldEvery);
        }
    }
}

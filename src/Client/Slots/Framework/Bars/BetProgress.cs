using Client.Ui;

namespace Client.Slots;

/// <summary>Shows for a moment which of the machine's bets is chosen: a dot for each step.</summary>
public class BetProgress : Node
{
    private const float Room = 104, Gap = 2.6f;
    private const double HideTime = 2, FadeTime = 0.2;

    private static readonly Color On = Ramp.Gold.Mid, Off = Color.Hex("#2A3678");

    private readonly Sprite glow = new("common/glow")
    {
        Name = "fx_BetProgress_Glow", Tint = Ramp.Gold.Mid, Size = new(26, 18), Alpha = 0, Additive = true,
    };
    private Routine? hiding;

    public BetProgress()
    {
        Name = "bet_progress";
        Alpha = 0;
        Add(slider);
        Add(glow);
    }

    private readonly Node slider = new("Slider");

    /// <summary>The gauge is seen.</summary>
    public bool IsShown { get; private set; }

    /// <summary>The number of steps.</summary>
    public void SetMaxValue(int max)
    {
        slider.Clear();
        var width = (Room + Gap) / Math.Max(max, 1) - Gap;
        for (var i = 0; i < max; i++)
            slider.Add(new Sprite("bar:gold") { Size = new(width, 3), X = -Room / 2 + width / 2 + i * (width + Gap) });
    }

    /// <summary>Shows a step, counted from 1; the gauge goes two seconds after the last change.</summary>
    public virtual void SetValue(int value)
    {
        for (var i = 0; i < slider.Children.Count; i++) slider.Children[i].Tint = i < value ? On : Off;
        Show(true);
        if (value >= 1 && value <= slider.Children.Count) glow.X = slider.Children[value - 1].X;
        glow.CancelTweens();
        glow.Alpha = 1;
        glow.FadeTo(0, 0.5).With(Ease.InQuad);
        hiding?.Stop();
        hiding = After(HideTime, () => Show(false));
    }

    /// <summary>Takes the gauge away at once.</summary>
    public void SetOffSliderAndStartFX()
    {
        hiding?.Stop();
        CancelTweens();
        glow.CancelTweens();
        IsShown = false;
        Alpha = 0;
        glow.Alpha = 0;
    }

    protected override void OnHide() => SetOffSliderAndStartFX();

    private void Show(bool shown)
    {
        if (IsShown == shown) return;
        IsShown = shown;
        CancelTweens();
        FadeTo(shown ? 1 : 0, FadeTime);
    }
}

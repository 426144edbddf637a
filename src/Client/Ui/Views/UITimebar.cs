namespace Client.Ui;

/// <summary>The time left for a turn: a bar that empties, with a spark at its edge.</summary>
public class UITimebar : Node
{
    private float _value;

    public UITimebar(Sprite spr, Sprite spr_back, Node fx)
    {
        this.spr_back = Add(spr_back);
        this.spr = Add(spr);
        this.fx = Add(fx);
        Size = spr.Size;
        Value = 0;
    }

    public Sprite spr { get; }

    /// <summary>What the bar has already left free.</summary>
    public Sprite spr_back { get; }

    public Node fx { get; }

    /// <summary>From 1, all time left, to 0.</summary>
    public float Value
    {
        get => _value;
        set
        {
            _value = value;
            spr.FillAmount = value;
            spr_back.FillAmount = 1 - value;
            fx.Active = value is > 0 and < 1;
            fx.X = (value - 0.5f) * spr.Size.X;
        }
    }
}

/// <summary>A bar that follows the clock: full until half of the time is left, then empty at its end.</summary>
public class UITimebarSimple : Node
{
    private double start;
    private double left;
    private double total = 1;

    public UITimebarSimple(ProgressBar bar) => Bar = Add(bar);

    public ProgressBar Bar { get; }

    public void SetTimelimit(TimeSpan time_span, TimeSpan time_total)
    {
        start = App.Clock.AwakeTime;
        left = time_span.TotalSeconds;
        total = time_total.TotalSeconds;
        Show();
    }

    protected override void OnShow() => Show();

    protected override void OnFrame() => Show();

    private void Show() => Bar.Value = (float)(2 * (left - (App.Clock.AwakeTime - start)) / total);
}

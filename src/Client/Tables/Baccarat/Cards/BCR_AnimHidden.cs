namespace Client.Tables.Baccarat;

/// <summary>The back of a card that is peeled off its face from the foot up: slowly at first, so that the rank comes last.</summary>
public sealed class BCR_AnimHidden : Node
{
    public const double Length = 0.8666667;

    private const float CardHeight = 168;

    private static readonly Curve Peeled = Curve.Lines((0, 0), (0.25f, 0.24f), (0.72f, 0.46f), (0.8f, 0.5f), (1, 1));

    private readonly Sprite glow = new("card/glow") { Name = "glow", Order = -2 };
    private readonly Sprite back = new("card/back") { Name = "back", FillFrom = FillFrom.Top };
    private readonly Sprite curl = new("baccarat/curl") { Name = "curl" };

    public BCR_AnimHidden()
    {
        Name = "hidden";
        Active = false;
        Children.Add([glow, back, curl]);
    }

    /// <param name="onComplete">Runs at the end, unless it is hidden before.</param>
    public void Play(Action onComplete)
    {
        CancelTweens();
        Active = true;
        Pose(0);
        Animate(Length, Pose).Then(() =>
        {
            Active = false;
            onComplete();
        });
    }

    protected override void OnHide() => CancelTweens();

    private void Pose(float time)
    {
        float share = Peeled.At(time), swell = MathF.Sin(share * MathF.PI);
        back.FillAmount = 1 - share;
        curl.Y = (share - 0.5f) * CardHeight;
        curl.Scale = new(1, 0.3f + 0.7f * swell);
        curl.Alpha = Math.Min(1, 6 * swell);
        glow.Alpha = swell;
    }
}

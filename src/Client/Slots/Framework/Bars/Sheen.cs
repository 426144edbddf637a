namespace Client.Slots;

/// <summary>Now and then a light runs over a round button and invites to press it.</summary>
public sealed class Sheen : Node
{
    private const int Strips = 7;
    private const float BandWidth = 0.34f;
    private const double SweepTime = 0.5;

    private readonly Sprite[] strips = new Sprite[Strips];
    private readonly float diameter;

    public Sheen(float diameter)
    {
        this.diameter = diameter;
        Name = "sheen";
        Rotation = -24;
        Deaf = true;
        for (var i = 0; i < Strips; i++)
        {
            // Brightest in the middle of the band.
            var edge = Math.Abs(i - (Strips - 1) / 2f) / (Strips / 2f);
            strips[i] = Add(new Sprite("common/disc") { Alpha = 0.5f * (1 - edge * edge), Additive = true });
        }
        Place(0);
    }

    /// <summary>Seconds between two runs.</summary>
    public double Every { get; init; } = 6;

    protected override void OnShow() => Run(Shine());

    protected override void OnHide()
    {
        CancelTweens();
        Place(0);
    }

    private IEnumerator<Wait> Shine()
    {
        Tween? sweep = null;
        while (true)
        {
            yield return Wait.Seconds(Every / 3);
            yield return Wait.For(sweep = sweep?.Again(SweepTime) ?? Animate(SweepTime, Place).With(Ease.InOutSine));
            yield return Wait.Seconds(Every * 2 / 3);
        }
    }

    // Each strip shows its part of the disc, so that the light keeps to the button's shape.
    private void Place(float share)
    {
        var left = share * (1 + BandWidth) - BandWidth;
        for (var i = 0; i < Strips; i++)
        {
            float from = Math.Clamp(left + i * BandWidth / Strips, 0, 1), to = Math.Clamp(left + (i + 1) * BandWidth / Strips, 0, 1);
            var strip = strips[i];
            strip.Active = to > from;
            strip.Part = new(new(from, 0), new(to, 1));
            strip.Size = new((to - from) * diameter, diameter);
            strip.X = ((from + to) / 2 - 0.5f) * diameter;
        }
    }
}

namespace Client;

/// <summary>A picture that turns in steps while something loads.</summary>
public class LoadingScript : Sprite
{
    private double startTime;

    public LoadingScript(string picture)
        : base(picture) { }

    /// <summary>Seconds between two steps.</summary>
    public float timeStep { get; init; } = 0.1f;

    /// <summary>Degrees of a step.</summary>
    public float oneStepAngle { get; init; } = -30;

    protected override void OnStart() => startTime = App.Clock.Time;

    protected override void OnFrame()
    {
        if (App.Clock.Time - startTime < timeStep) return;
        startTime = App.Clock.Time;
        Rotation += oneStepAngle;
    }
}

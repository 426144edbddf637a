namespace Client;

/// <summary>Turns while something is on its way.</summary>
public sealed class WaitingFlower : LoadingScript
{
    public WaitingFlower()
        : base("common/flower-gold")
    {
        Name = "loading";
        Size = new(64, 64);
        // Steps too small for the eye: once round in 1.6 s.
        timeStep = 0.015f;
        oneStepAngle = -3.75f;
    }
}

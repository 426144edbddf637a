namespace Shared;

/// <summary>What a simulation found for one way to play a machine: plain spins, or one of its offers.</summary>
/// <param name="Spins">The paid spins played, each with all that followed from it.</param>
/// <param name="Return">What came back of the stakes.</param>
/// <param name="Deviation">The standard deviation of what one of them brings back, in stakes.</param>
/// <param name="WinEvery">One in so many wins something.</param>
/// <param name="FeatureEvery">One in so many leads into a feature; 0 for never.</param>
public sealed record SlotFigures(long Spins, double Return, double Deviation, double WinEvery, double FeatureEvery)
{
    /// <summary>What came back in the short run that the tests repeat: always the same, until the rules change.</summary>
    public double Sample { get; init; }
}

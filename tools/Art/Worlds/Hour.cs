namespace Work.Art;

/// <summary>The colours of a scene at one time of day: its sky from the top to the horizon, and its one great light.</summary>
public sealed record Hour(Colour Top, Colour Middle, Colour Horizon, Colour Light)
{
    /// <summary>The colour of land at a distance: 0 is nearest and darkest, 1 melts into the horizon.</summary>
    public Colour Far(double distance) => distance < 0.6
        ? Top.Mix(Colour.Night, 0.25).Mix(Middle, distance / 0.6 * 0.8)
        : Far(0.599).Mix(Middle.Mix(Horizon, 0.6), (distance - 0.6) / 0.4);

    /// <summary>A ramp for solids that stand at a distance in this light.</summary>
    public Ramp Land(double distance) =>
        new(Far(distance + 0.2).Mix(Light, 0.3), Far(distance + 0.08), Far(distance * 0.7), Far(distance * 0.4));
}

namespace Client.Ui;

/// <summary>Switches an effect of several clouds: some go at once, others stop and let their particles finish.</summary>
public class FxExtraControl : Node
{
    private readonly List<Routine> ending = [];

    /// <summary>Clouds that end softly, with the seconds they still give off particles.</summary>
    public List<(Emitter particleSystem, float durationTime)> DelayDeActives { get; } = [];

    /// <summary>What else is shown and hidden with the effect.</summary>
    public List<Node> Extras { get; } = [];

    private IEnumerable<Emitter> ImmediateDeActives =>
        All<Emitter>().Where(cloud => !DelayDeActives.Exists(entry => entry.particleSystem == cloud));

    public void SetActiveFXEmiision()
    {
        StopEnding();
        foreach (var cloud in ImmediateDeActives) cloud.Active = true;
        foreach (var (cloud, _) in DelayDeActives) cloud.Emitting = true;
        foreach (var extra in Extras) extra.Active = true;
    }

    public void SetDeActiveFXEmiision()
    {
        StopEnding();
        foreach (var cloud in ImmediateDeActives) cloud.Active = false;
        foreach (var (cloud, time) in DelayDeActives)
        {
            if (time > 0) ending.Add(After(time, () => cloud.Emitting = false));
            else cloud.Emitting = false;
        }
        foreach (var extra in Extras) extra.Active = false;
    }

    private void StopEnding()
    {
        foreach (var routine in ending) routine.Stop();
        ending.Clear();
    }
}

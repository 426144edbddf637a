namespace Client;

/// <summary>Switches an effect of several clouds: some go at once, others stop and let their particles finish.</summary>
public class FxExtraControl : Node
{
    /// <summary>Clouds that end softly, with the seconds they still give off particles.</summary>
    public List<(Emitter particleSystem, float durationTime)> DelayDeActives { get; } = [];

    private IEnumerable<Emitter> ImmediateDeActives => All<Emitter>().Where(cloud => !DelayDeActives.Exists(entry => entry.particleSystem == cloud));

    public void SetActiveFXEmiision()
    {
        foreach (var cloud in ImmediateDeActives) cloud.Active = true;
        foreach (var (cloud, _) in DelayDeActives) cloud.Emitting = true;
    }

    public void SetDeActiveFXEmiision()
    {
        foreach (var cloud in ImmediateDeActives) cloud.Active = false;
        foreach (var (cloud, time) in DelayDeActives)
        {
            if (time > 0) After(time, () => cloud.Emitting = false);
            else cloud.Emitting = false;
        }
    }
}

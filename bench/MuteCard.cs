using Engine;

namespace Bench;

/// <summary>A sound card that nobody hears: sounds are rendered, held and mixed as for a player.</summary>
internal sealed class MuteCard : ISoundDevice
{
    private readonly float[] samples = new float[2 * 44100 / 60];
    private Mixer? mixer;

    public Task Open(Mixer mixer) => Task.FromResult(this.mixer = mixer);

    /// <summary>Takes the samples of one frame.</summary>
    public void Play() => mixer?.Fill(samples);

    public void Dispose() { }
}

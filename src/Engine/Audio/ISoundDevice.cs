namespace Engine;

/// <summary>What the audio service needs of the machine it runs on.</summary>
public interface ISoundDevice : IDisposable
{
    /// <summary>Begins to take samples from the mixer; false when there is no sound card.</summary>
    bool Open(Mixer mixer);
}

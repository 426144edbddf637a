namespace Engine;

/// <summary>What the audio service needs of the machine it runs on.</summary>
public interface ISoundDevice : IDisposable
{
    /// <summary>Takes samples from the mixer as soon as there is a sound card. The task ends then, and never without one.</summary>
    Task Open(Mixer mixer);
}

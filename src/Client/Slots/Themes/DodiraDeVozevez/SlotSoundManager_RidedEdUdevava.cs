namespace Client.Slots.DodiraDeVozevez;

/// <summary>Plays an effect over itself, for reels that stop together: each name has as many sources as were ever heard at once.</summary>
public sealed class SlotSoundManager_RidedEdUdevava : SlotSoundManager
{
    private readonly List<(string Name, Sound Source)> pool = [];

    public override Sound? PlaySFX(string fileName, bool isBgmDecrescendo = false, float volume = 1, bool isLoop = false,
        float autoStopTime = 10)
    {
        if (!isEnableSFX) return null;
        var sound = pool.Find(one => one.Name == fileName && !one.Source.IsPlaying).Source;
        if (sound == null && (sound = GetNewSound(fileName)) != null) pool.Add((fileName, sound));
        sound?.Play(volume, false);
        return sound;
    }

    protected override void OnDestroy()
    {
        foreach (var (_, source) in pool) source.Stop();
    }
}

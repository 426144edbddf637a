namespace Client.Slots;

/// <summary>A slot machine's music and effects, with switches of their own.</summary>
public class SlotSoundManager : Node
{
    private const float FadeTime = 1;

    private readonly Dictionary<string, Sound?> dic_sound = [];
    private readonly Dictionary<string, Routine> dic_loop_stop = [];
    private Routine? ending;

    /// <summary>The machine whose own sounds ("PrairieWolf/BgmNormal") come before those that all machines share.</summary>
    public string Machine { get; set; } = "";

    public float sfxVolume { get; set; } = 1;

    public float bgmVolume { get; set; } = 1;

    public Sound? currentBgm { get; private set; }

    public bool isEnableBGM
    {
        get => App.Prefs.GetInt("SLOT_BGM", 1) == 1;
        set
        {
            App.Prefs.Set("SLOT_BGM", value ? 1 : 0);
            if (currentBgm != null) currentBgm.Volume = value ? bgmVolume : 0;
        }
    }

    /// <summary>Changes only what starts later.</summary>
    public bool isEnableSFX { get => App.Prefs.GetInt("SLOT_SOUND", 1) == 1; set => App.Prefs.Set("SLOT_SOUND", value ? 1 : 0); }

    public bool IsPlayingBGM() => currentBgm != null;

    /// <summary>Plays an effect. A looping one ends by itself after a while, should nobody stop it.</summary>
    public virtual Sound? PlaySFX(string fileName, bool isBgmDecrescendo = false, float volume = 1, bool isLoop = false,
        float autoStopTime = 10)
    {
        if (!isEnableSFX || GetSound(fileName) is not { } sound) return null;
        if (isBgmDecrescendo) BgmDecrescendo();
        sound.Play(sfxVolume * volume, isLoop);
        if (!isLoop) return sound;
        CancelAutoStop(fileName);
        dic_loop_stop[fileName] = After(autoStopTime, () =>
        {
            if (sound.IsPlaying) StopSFX(fileName);
        });
        return sound;
    }

    public void StopSFX(string fileName, bool isBgmCrescendo = false)
    {
        if (GetSound(fileName) is { } sound)
        {
            if (sound.Loops) CancelAutoStop(fileName);
            sound.Loops = false;
            sound.Stop();
        }
        if (isBgmCrescendo) BgmCrescendo();
    }

    /// <summary>Plays music in a loop, silently while music is switched off.</summary>
    public Sound? PlayBGM(string fileName, bool isCrescendo = false, bool isLoop = true)
    {
        if (GetSound(fileName) is not { } sound) return null;
        if (sound != currentBgm)
        {
            StopBGM();
            currentBgm = sound;
            sound.Play(isEnableBGM ? bgmVolume : 0, loops: true);
        }
        else if (ending is { Ended: false })
        {
            ending.Stop();
            BgmCrescendo();
        }
        if (isCrescendo)
        {
            sound.Volume = 0;
            BgmCrescendo();
        }
        return sound;
    }

    public void StopBGM(bool isDecrescendo = false)
    {
        if (currentBgm == null) return;
        ending?.Stop();
        if (isDecrescendo)
        {
            Fade(0);
            ending = After(FadeTime, () => StopBGM());
            return;
        }
        currentBgm.Stop();
        currentBgm = null;
    }

    /// <summary>Fades the music out; it goes on silently.</summary>
    public void BgmDecrescendo()
    {
        if (isEnableBGM && currentBgm != null) Fade(0);
    }

    /// <summary>Fades the music in again.</summary>
    public void BgmCrescendo()
    {
        if (isEnableBGM && currentBgm != null && currentBgm.Volume != bgmVolume) Fade(bgmVolume);
    }

    /// <summary>The source of a name, or none when no sound has it.</summary>
    public Sound? GetSound(string fileName)
    {
        if (fileName.Length == 0) return null;
        if (!dic_sound.TryGetValue(fileName, out var sound)) dic_sound[fileName] = sound = GetNewSound(fileName);
        return sound;
    }

    /// <summary>Gives a name a new source; the one before plays to its end.</summary>
    public void PreCachedPoolSound(string fileName) => dic_sound[fileName] = GetNewSound(fileName);

    public bool EnableSound(string fileName) => App.Audio.Library.Has(Own(fileName)) || App.Audio.Library.Has(fileName);

    protected Sound? GetNewSound(string fileName) =>
        App.Audio.Create(App.Audio.Library.Has(fileName) && !App.Audio.Library.Has(Own(fileName)) ? fileName : Own(fileName));

    protected override void OnDestroy()
    {
        foreach (var sound in dic_sound.Values) sound?.Stop();
    }

    private string Own(string fileName) => fileName.Length == 0 ? "" : $"{Machine}/{fileName}";

    private void Fade(float to)
    {
        ending?.Stop();
        currentBgm!.Fade(to, FadeTime);
    }

    private void CancelAutoStop(string fileName)
    {
        if (dic_loop_stop.Remove(fileName, out var timer)) timer.Stop();
    }
}

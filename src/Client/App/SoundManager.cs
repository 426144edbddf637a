namespace Client;

/// <summary>
/// The lobby's and the tables' music, effects and voices, with the player's three switches.
/// Each sound has one source: played again, it starts over.
/// </summary>
public sealed class SoundManager : cSingletonObject<SoundManager>
{
    /// <summary>Where built-in sounds lie.</summary>
    public const string PATH = "Sounds/";

    /// <summary>The music's volume while music is on.</summary>
    public const float BGM_VOLUME_MAX = 0.55f;

    private const string RemotePath = "Assets/AssetBundle/sounds/";

    private readonly Dictionary<string, Sound> dic = [];
    private readonly Dictionary<string, Sound> dic_addressable = [];
    private readonly HashSet<string> dic_loading = [];
    private Sound? sound_voice;
    private Sound? sound_beauty;
    private string _loading_bgm = "";
    private float _bgmVolume;

    public SoundManager()
    {
        InitData();
        GameSceneManager.GetInstance().OnSChangeceneName.Listen(StopBeautyVoice);
    }

    public Sound? currentBgm { get; private set; }

    public bool isEnableBGM
    {
        get => IsOn("BGM");
        set
        {
            Switch("BGM", value);
            InitData();
            currentBgm?.Volume = _bgmVolume;
        }
    }

    /// <summary>Changes only what starts later.</summary>
    public bool isEnableSFX { get => IsOn("SOUND"); set => Switch("SOUND", value); }

    /// <summary>Changes only what starts later.</summary>
    public bool isEnableVoice { get => IsOn("VOICE"); set => Switch("VOICE", value); }

    /// <summary>Takes the music's volume from its switch.</summary>
    public void InitData() => _bgmVolume = isEnableBGM ? BGM_VOLUME_MAX : 0;

    public Sound? PlaySFX(string fileName, float volume = 1, bool isLoop = false) =>
        isEnableSFX ? Play(GetSound(PATH + fileName), volume, isLoop) : null;

    /// <summary>Plays a downloaded effect once it is loaded; the callback gets its source, or none.</summary>
    public void PlaySFXAddressable(string fileName, float volume = 1, bool isLoop = false, Action<Sound?>? callback = null)
    {
        if (!isEnableSFX)
        {
            callback?.Invoke(null);
            return;
        }
        GetSoundAddressable(fileName, sound =>
        {
            Play(sound, volume, isLoop);
            callback?.Invoke(sound);
        });
    }

    /// <summary>Stops a downloaded effect; one that still loads will not play.</summary>
    public void StopAddressableSFX(string fileName)
    {
        if (dic_addressable.TryGetValue(RemotePath + fileName, out var sound)) sound.Stop();
        dic_loading.Remove(fileName);
    }

    public void Stop(string fileName) => GetSound(PATH + fileName)?.Stop();

    public Sound? PlayBGM(string fileName, bool isLoop = true) => _PlayBGM(GetSound(PATH + fileName), isLoop);

    /// <summary>Plays downloaded music once it is loaded, unless other music was asked for meanwhile.</summary>
    public void PlayBGMAddressable(string fileName, bool isLoop = true, Action<Sound?>? callback = null)
    {
        _loading_bgm = fileName;
        GetSoundAddressable(fileName, sound =>
        {
            if (_loading_bgm != fileName) return;
            _PlayBGM(sound, isLoop);
            callback?.Invoke(sound);
        });
    }

    public void StopBGM()
    {
        _loading_bgm = "";
        currentBgm?.Stop();
        currentBgm = null;
    }

    /// <summary>Forgets a built-in sound that will not be needed again.</summary>
    public void ReleaseBGM(string fileName)
    {
        if (!dic.Remove(PATH + fileName, out var sound)) return;
        sound.Stop();
        if (currentBgm == sound) currentBgm = null;
    }

    public void PlayVoiceAddressable(VoiceType voice, string type) => PlayVoiceAddressable($"{voice}_{type}");

    /// <param name="fileName">What is said.</param>
    /// <param name="inTurn">Whoever speaks lets the last voice finish first.</param>
    public void PlayVoiceAddressable(string fileName, bool inTurn = false)
    {
        if (!isEnableVoice) return;
        GetSoundAddressable(fileName, sound =>
        {
            var last = sound_voice;
            sound_voice = Play(sound, 1, false);
            if (inTurn && last is { IsPlaying: true } && last != sound) sound?.PauseWhile(last);
        });
    }

    public Sound? PlayVoice(VoiceType voice, string type) =>
        isEnableVoice ? sound_voice = Play(GetSound($"{PATH}{voice}_{type}"), 1, false) : null;

    public void StopVoice()
    {
        sound_voice?.Stop();
        sound_voice = null;
    }

    /// <summary>Names a finished hand.</summary>
    public void PlayVoiceMade(VoiceType voice, GameType game_type, int int_hand) =>
        PlayVoiceAddressable(voice, GetHandFile(game_type, int_hand));

    public void PlayBeautyVoice(string file_name)
    {
        if (!isEnableVoice || file_name.Length == 0) return;
        StopBeautyVoice();
        GetSoundAddressable(file_name, sound => sound_beauty = Play(sound, 1, false));
    }

    public void StopBeautyVoice()
    {
        sound_beauty?.Stop();
        sound_beauty = null;
    }

    /// <summary>The word with which a voice names a hand.</summary>
    public static string GetHandFile(GameType game_type, int int_hand) => (game_type, int_hand) switch
    {
        (GameType.Poker7, 0) => "TOP",
        (GameType.Poker7, _) => Word((Poker7Hand)int_hand),
        (GameType.Baduki, >= (int)BadukiHand.Made13 and <= (int)BadukiHand.Made5) => "MADE",
        (GameType.Baduki, _) => Word((BadukiHand)int_hand),
        (GameType.Holdem, 0) => "HIGH",
        (GameType.Holdem, _) => Word((HoldemHand)int_hand),
        _ => "",
    };

    /// <summary>The source of a built-in sound by its whole path, or none.</summary>
    public Sound? GetSound(string fileName)
    {
        if (dic.TryGetValue(fileName, out var sound)) return sound;
        sound = App.Audio.Create(fileName[PATH.Length..]);
        if (sound != null) dic[fileName] = sound;
        return sound;
    }

    /// <summary>
    /// Hands over the source of a downloaded sound, or none. Of several loads of one sound only the first to finish does.
    /// </summary>
    public void GetSoundAddressable(string fileName, Action<Sound?> callback) => Run(ProcessGetSoundAddressable(fileName, callback));

    /// <summary>Forgets all downloaded sounds; those that play end by themselves.</summary>
    public void Release() => dic_addressable.Clear();

    private IEnumerator<Wait> ProcessGetSoundAddressable(string fileName, Action<Sound?> callback)
    {
        var key = RemotePath + fileName;
        if (dic_addressable.TryGetValue(key, out var sound))
        {
            callback(sound);
            yield break;
        }
        var loading = App.Audio.Create(fileName);
        if (loading == null)
        {
            callback(null);
            yield break;
        }
        dic_loading.Add(fileName);
        yield return Wait.Frame;
        yield return Wait.For(loading.Load());
        if (!dic_loading.Remove(fileName)) yield break;
        if (!dic_addressable.TryGetValue(key, out sound)) dic_addressable[key] = sound = loading;
        callback(sound);
    }

    private Sound? _PlayBGM(Sound? sound, bool isLoop)
    {
        if (sound != null && sound == currentBgm) return sound;
        StopBGM();
        // Music that is switched off plays silently, so that switching it on makes it heard at once.
        return currentBgm = Play(sound, _bgmVolume, isLoop);
    }

    private static Sound? Play(Sound? sound, float volume, bool isLoop)
    {
        sound?.Play(volume, isLoop);
        return sound;
    }

    private static string Word<T>(T value)
        where T : struct, Enum => value.ToString().ToUpperInvariant();

    private bool IsOn(string key) => App.Prefs.GetInt(key, 1) == 1;

    private void Switch(string key, bool on) => App.Prefs.Set(key, on ? 1 : 0);
}

namespace Engine;

/// <summary>A source that plays one sound. Played again, it starts over instead of sounding twice.</summary>
public sealed class Sound
{
    private readonly Audio _audio;
    private Task<Pcm?>? _samples;
    private Mixer.Voice? _voice;
    private double _started, _pausedAt;
    private bool _playing, _paused;
    private Sound? _waitsFor;
    private float _fadeFrom, _fadeTo;
    private double _fadeStart, _fadeEnd;
    private bool _stopsAfterFade;

    internal Sound(Audio audio, string name) => (_audio, Name, Length) = (audio, name, audio.Library.Length(name));

    public string Name { get; }

    /// <summary>Seconds of one pass.</summary>
    public float Length { get; }

    /// <summary>Setting it ends a running fade.</summary>
    public float Volume
    {
        get;
        set
        {
            field = value;
            _fadeEnd = 0;
        }
    }

    /// <summary>The group whose volume applies too; see <see cref="Audio.SetVolume"/>.</summary>
    public string Bank { get; init; } = "";

    public bool Loops { get; set; }

    /// <summary>Also true while it pauses.</summary>
    public bool IsPlaying => _playing && (Loops || _paused || Time < Length);

    /// <summary>Seconds since the start, in the current pass of a loop.</summary>
    public float Time => !_playing ? 0 : Position(_paused ? _pausedAt : _audio.Now);

    /// <summary>Makes the samples ready; over at once when nobody could hear them.</summary>
    public Task Load() => _audio.IsOpen ? _samples ??= _audio.Load(Name) : Task.CompletedTask;

    public void Play(float volume = 1, bool loops = false)
    {
        Stop();
        Volume = volume;
        Loops = loops;
        _playing = true;
        _started = _audio.Now;
        _audio.Add(this);
    }

    public void Stop()
    {
        _playing = _paused = false;
        _waitsFor = null;
        _fadeEnd = 0;
        Silence();
    }

    public void Pause()
    {
        if (!_playing || _paused) return;
        (_paused, _pausedAt) = (true, _audio.Now);
        Silence();
    }

    /// <summary>Pauses until the other sound has ended.</summary>
    public void PauseWhile(Sound other)
    {
        Pause();
        _waitsFor = other;
    }

    public void Resume()
    {
        if (!_paused) return;
        _started += _audio.Now - _pausedAt;
        _paused = false;
        _waitsFor = null;
    }

    /// <summary>Leads the volume to another one, and stops there if wanted.</summary>
    public void Fade(float to, float seconds, bool thenStop = false)
    {
        (_fadeFrom, _fadeTo, _fadeStart, _fadeEnd, _stopsAfterFade) = (Volume, to, _audio.Now, _audio.Now + seconds, thenStop);
    }

    /// <summary>Follows the clock; false when the sound has ended.</summary>
    internal bool Update()
    {
        if (_waitsFor is { IsPlaying: false }) Resume();
        if (_fadeEnd > 0) FollowFade();
        if (!IsPlaying)
        {
            // The samples themselves end a little later than the clock says, and are left to.
            if (_playing) (_playing, _voice) = (false, null);
            return false;
        }
        if (_paused || !_audio.IsOpen) return true;
        _samples ??= _audio.Load(Name);
        float volume = Volume * _audio.VolumeOf(Bank);
        if (_voice != null) _voice.Volume = volume;
        else if (_samples.IsCompletedSuccessfully && _samples.Result is { } pcm)
        {
            // What was rendered a moment late still starts at its start; what comes later joins in.
            float position = Position(_audio.Now);
            _voice = _audio.Mixer.Start(pcm, position < 0.15f ? 0 : position, volume, Loops);
        }
        return true;
    }

    private void FollowFade()
    {
        double end = _fadeEnd, share = Math.Clamp((_audio.Now - _fadeStart) / Math.Max(end - _fadeStart, 1e-9), 0, 1);
        Volume = (float)(_fadeFrom + (_fadeTo - _fadeFrom) * share);
        if (share < 1) _fadeEnd = end;
        else if (_stopsAfterFade) Stop();
    }

    private float Position(double now) => Loops && Length > 0 ? (float)((now - _started) % Length) : (float)(now - _started);

    private void Silence()
    {
        if (_voice != null) _voice.Ending = true;
        _voice = null;
    }
}

namespace Engine;

/// <summary>A source that plays one sound. Played again, it starts over instead of sounding twice.</summary>
public sealed class Sound
{
    private readonly Audio audio;
    private Task<Pcm?>? samples;
    private Mixer.Voice? voice;
    private double started, pausedAt;
    private bool playing, paused, heard;
    private Sound? waitsFor;
    private float fadeFrom, fadeTo;
    private double fadeStart, fadeEnd;
    private bool stopsAfterFade;

    private int take;

    internal Sound(Audio audio, string name)
    {
        this.audio = audio;
        Name = name;
        Length = audio.Library.Length(name);
        Takes = audio.Library.Takes(name);
    }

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
            fadeEnd = 0;
        }
    }

    public bool Loops { get; set; }

    internal int Takes { get; }

    /// <summary>Also true while it pauses.</summary>
    public bool IsPlaying => playing && (Loops || paused || Time < Length);

    /// <summary>Seconds since the start, in the current pass of a loop.</summary>
    public float Time => !playing ? 0 : Position(paused ? pausedAt : audio.Now);

    internal bool IsLoading => samples is { IsCompleted: false };

    /// <summary>Makes the samples ready; over at once when nobody could hear them.</summary>
    public Task Load() => audio.IsOpen ? samples ??= audio.Load(this) : Task.CompletedTask;

    public void Play(float volume = 1, bool loops = false)
    {
        Stop();
        Volume = volume;
        Loops = loops;
        playing = true;
        started = audio.Now;
        take = audio.NextTake(this);
        heard = false;
        audio.Add(this);
    }

    public void Stop()
    {
        playing = paused = false;
        waitsFor = null;
        fadeEnd = 0;
        Silence();
    }

    public void Pause()
    {
        if (!playing || paused) return;
        paused = true;
        pausedAt = audio.Now;
        Silence();
    }

    /// <summary>Pauses until the other sound has ended.</summary>
    public void PauseWhile(Sound other)
    {
        Pause();
        waitsFor = other;
    }

    public void Resume()
    {
        if (!paused) return;
        started += audio.Now - pausedAt;
        paused = false;
        waitsFor = null;
    }

    /// <summary>Leads the volume to another one, and stops there if wanted.</summary>
    public void Fade(float to, float seconds, bool thenStop = false)
    {
        fadeFrom = Volume;
        fadeTo = to;
        fadeStart = audio.Now;
        fadeEnd = audio.Now + seconds;
        stopsAfterFade = thenStop;
    }

    internal void Unload() => samples = null;

    /// <summary>Follows the clock; false when the sound has ended.</summary>
    internal bool Update()
    {
        if (waitsFor is { IsPlaying: false }) Resume();
        if (fadeEnd > 0) FollowFade();
        if (!IsPlaying)
        {
            // The samples themselves end a little later than the clock says, and are left to.
            if (playing)
            {
                playing = false;
                voice = null;
            }
            return false;
        }
        if (paused || !audio.IsOpen) return true;
        samples ??= audio.Load(this);
        var volume = Volume;
        if (voice != null) voice.Volume = volume;
        else if (samples.IsCompletedSuccessfully && samples.Result is { } pcm)
        {
            // What was rendered a moment late still starts at its start; what comes later joins in. A loop has no moment to be in time for.
            if (Loops && !heard) started = audio.Now;
            heard = true;
            var position = Position(audio.Now);
            voice = audio.Mixer.Start(pcm, position < 0.15f ? 0 : position, volume, Loops, take, Takes);
        }
        return true;
    }

    private void FollowFade()
    {
        double end = fadeEnd, share = Math.Clamp((audio.Now - fadeStart) / Math.Max(end - fadeStart, 1e-9), 0, 1);
        Volume = (float)(fadeFrom + (fadeTo - fadeFrom) * share);
        if (share < 1) fadeEnd = end;
        else if (stopsAfterFade) Stop();
    }

    private float Position(double now) => Loops && Length > 0 ? (float)((now - started) % Length) : (float)(now - started);

    private void Silence()
    {
        if (voice != null) voice.Ending = true;
        voice = null;
    }
}

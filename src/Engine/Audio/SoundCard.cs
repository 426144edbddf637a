using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// The sound card: one endless stream that asks the mixer for samples. When a card is lost it looks for one until it finds it.
/// </summary>
/// <remarks>
/// Where there is <see cref="PulseAudio"/>, SDL plays only if SDL_AUDIO_DRIVER names a driver: with "pulseaudio", SDL 3.5 ends the game
/// beside a server without an output.
/// </remarks>
public sealed unsafe class SoundCard : ISoundDevice
{
    // Less, and a busy computer has holes in its music; more, and a press is heard later than a tenth of a second after it.
    private const int FramesAhead = 4900;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(1), Calm = TimeSpan.FromSeconds(0.5);

    // One address, so that it can be taken away again.
    private static readonly delegate* unmanaged[Cdecl]<nint, SDL_Event*, SDLBool> Ear = &Hear;

    private static readonly delegate* unmanaged[Cdecl]<nint, nint, int, int, nint, void> Complaint = &Ignore;

    private readonly float[] samples = new float[2 * 4096];
    private readonly AutoResetEvent news = new(false);
    private readonly Log log;
    private readonly Thread keeper;
    private readonly TaskCompletionSource opened = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private volatile bool ended;
    private bool hasServer;
    private GCHandle self;
    private Mixer? mixer;
    private SDL_AudioStream* stream;

    /// <param name="log">Told of each driver that plays.</param>
    public SoundCard(Log log)
    {
        this.log = log;
        // Whoever talks to a sound server may wait for it: nobody else does.
        keeper = new Thread(Keep) { IsBackground = true, Name = "sound card" };
    }

    public Task Open(Mixer mixer)
    {
        this.mixer = mixer;
        keeper.Start();
        return opened.Task;
    }

    public void Dispose()
    {
        ended = true;
        news.Set();
        if (keeper.IsAlive) keeper.Join(Patience);
    }

    // A game without a sound card asks every second for as long as it runs, and the system's own search costs a hundred times as much.
    private static bool IsThere =>
        !OperatingSystem.IsLinux() || Directory.Exists("/dev/snd") || Environment.GetEnvironmentVariable("PULSE_SERVER") != null
        || Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is { } folder
            && (File.Exists(Path.Combine(folder, "pulse", "native")) || File.Exists(Path.Combine(folder, "pipewire-0")));

    private void Keep()
    {
        self = GCHandle.Alloc(this);
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, $"{FramesAhead}");
        Hush();
        while (!ended)
        {
            // While a sound server is away, nobody may take the card that it will want back.
            if (IsThere && (PlayByServer() || !hasServer && PlayByCard())) continue;
            news.WaitOne(Patience);
            GoBy(Patience);
        }
        self.Free();
    }

    // What nobody hears goes by, or all of it would sound at once when a card comes back. After a minute only loops are left.
    private void GoBy(TimeSpan time)
    {
        for (var left = Math.Min(time.TotalSeconds, 60) * 2 * Pcm.Rate; left > 0; left -= samples.Length) mixer!.Fill(samples);
    }

    /// <summary>Plays until the output is lost; false when there was none.</summary>
    private bool PlayByServer()
    {
        if (SDL_GetHint(SDL_HINT_AUDIO_DRIVER) != null) return false;
        var name = SDL_GetAppMetadataProperty(SDL_PROP_APP_METADATA_NAME_STRING)!;
        using var server = PulseAudio.Open(name, FramesAhead, out var found);
        hasServer |= found;
        if (server == null) return false;
        Begin(PulseAudio.Library);
        SDL_SetCurrentThreadPriority(SDL_ThreadPriority.SDL_THREAD_PRIORITY_TIME_CRITICAL);
        var block = samples.AsSpan(0, 2 * PulseAudio.Frames);
        while (!ended)
        {
            mixer!.Fill(block);
            var begun = Stopwatch.GetTimestamp();
            if (!server.Write(block)) break;
            // The server hung, or its card was another user's for a while.
            if (Stopwatch.GetElapsedTime(begun) is var waited && waited > Patience) GoBy(waited);
        }
        return true;
    }

    /// <summary>Plays until an output is lost; false when there was none.</summary>
    private bool PlayByCard()
    {
        if (!Connect()) return false;
        Begin(SDL_GetCurrentAudioDriver()!);
        news.WaitOne();
        // Outputs are often lost together, as with a dock. SDL 3.5 ends the game if its sound is ended while its main thread has yet to
        // hear of one: without the wait, with SDL_AUDIO_DRIVER=pulseaudio, each fifth time that two null sinks are unloaded at once.
        while (!ended && news.WaitOne(Calm)) { }
        Disconnect();
        return true;
    }

    private void Begin(string driver)
    {
        log.Info($"Sound driver: {driver}");
        opened.TrySetResult();
    }

    private bool Connect()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return false;
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = Pcm.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(self));
        if (stream == null || !SDL_AddEventWatch(Ear, GCHandle.ToIntPtr(self)) || !SDL_ResumeAudioStreamDevice(stream))
        {
            Disconnect();
            return false;
        }
        // The same for servers that only SDL speaks to. With the next search SDL 3.5 would take whichever driver finds a card first.
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, SDL_GetCurrentAudioDriver());
        return true;
    }

    // With each search the library of Linux's sound cards would write a page of complaints to the console.
    private static void Hush()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out var cards))
            ((delegate* unmanaged[Cdecl]<nint, int>)NativeLibrary.GetExport(cards, "snd_lib_error_set_handler"))((nint)Complaint);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(nint file, nint function, int line, int error, nint format) { }

    private void Disconnect()
    {
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) == 0) return;
        SDL_RemoveEventWatch(Ear, GCHandle.ToIntPtr(self));
        SDL_DestroyAudioStream(stream);
        stream = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint self, SDL_AudioStream* stream, int missing, int asked)
    {
        var card = (SoundCard)GCHandle.FromIntPtr(self).Target!;
        for (int bytes; missing > 0; missing -= bytes)
        {
            bytes = Math.Min(missing, card.samples.Length * sizeof(float));
            card.mixer!.Fill(card.samples.AsSpan(0, bytes / sizeof(float)));
            fixed (float* data = card.samples) SDL_PutAudioStreamData(stream, (nint)data, bytes);
        }
    }

    // SDL 3.5 goes on with another card by itself where there is one, but never comes back to a server that was started anew: without this,
    // with SDL_AUDIO_DRIVER=pulseaudio, the game stays silent after "pulseaudio -k; pulseaudio --start".
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Hear(nint self, SDL_Event* happened)
    {
        if (happened->Type == SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED && !happened->adevice.recording)
            ((SoundCard)GCHandle.FromIntPtr(self).Target!).news.Set();
        return true;
    }
}

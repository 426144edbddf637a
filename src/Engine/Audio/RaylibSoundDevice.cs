using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>The sound card: one endless stream that asks the mixer for samples.</summary>
public sealed unsafe class RaylibSoundDevice : ISoundDevice
{
    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate void Fill(float* samples, uint frames);

    private readonly Lock gate = new();
    private Fill? fill; // kept, so that the collector leaves it to the sound thread
    private AudioStream stream;
    private bool closed;

    /// <summary>To be made by the thread that opens the window, for it changes what that one reads: the process's environment.</summary>
    public RaylibSoundDevice()
    {
        // Else the system's sound server asks for samples every ten milliseconds, and a busy computer has holes in its music. With more
        // than this a press would be heard later than a tenth of a second after it.
        if (OperatingSystem.IsLinux()) setenv("PULSE_LATENCY_MSEC", "80", 0);
    }

    public bool Open(Mixer mixer)
    {
        lock (gate)
        {
            if (closed || !HasCard) return false;
            Raylib.InitAudioDevice();
            if (!Raylib.IsAudioDeviceReady()) return false;
            Raylib.SetAudioStreamBufferSizeDefault(1024);
            stream = Raylib.LoadAudioStream(Pcm.Rate, 32, 2);
            var raised = false;
            fill = (samples, frames) =>
            {
                if (!raised) HighPriority.Take();
                raised = true;
                mixer.Fill(new Span<float>(samples, (int)frames * 2));
            };
            Raylib.SetAudioStreamCallback(stream,
                (delegate* unmanaged[Cdecl]<void*, uint, void>)Marshal.GetFunctionPointerForDelegate(fill));
            Raylib.PlayAudioStream(stream);
            return true;
        }
    }

    // The runtime's own change would not reach native libraries.
    [DllImport("libc")]
    private static extern int setenv(string name, string value, int overwrite);

    // The system's own search would write a page of complaints to the console.
    private static bool HasCard =>
        !OperatingSystem.IsLinux() || Directory.Exists("/dev/snd") || Environment.GetEnvironmentVariable("PULSE_SERVER") != null
        || File.Exists(Path.Combine(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "", "pulse", "native"));

    public Pcm? Decode(string path)
    {
        var wave = Raylib.LoadWave(path);
        if (wave.SampleCount == 0) return null;
        Raylib.WaveFormat(ref wave, Pcm.Rate, 16, 2);
        var pcm = Pcm.Of(new ReadOnlySpan<short>(wave.Data, (int)wave.SampleCount * 2).ToArray());
        Raylib.UnloadWave(wave);
        return pcm;
    }

    public void Dispose()
    {
        lock (gate)
        {
            closed = true;
            if (fill == null) return;
            Raylib.UnloadAudioStream(stream);
            Raylib.CloseAudioDevice();
            fill = null;
        }
    }
}

using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>The sound card: one endless stream that asks the mixer for samples.</summary>
public sealed unsafe class RaylibSoundDevice : ISoundDevice
{
    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate void Fill(float* samples, uint frames);

    private readonly Lock _lock = new();
    private Fill? _fill; // kept, so that the collector leaves it to the sound thread
    private AudioStream _stream;
    private bool _closed;

    public bool Open(Mixer mixer)
    {
        lock (_lock)
        {
            if (_closed) return false;
            Raylib.InitAudioDevice();
            if (!Raylib.IsAudioDeviceReady()) return false;
            Raylib.SetAudioStreamBufferSizeDefault(1024);
            _stream = Raylib.LoadAudioStream(44100, 32, 2);
            _fill = (samples, frames) => mixer.Fill(new Span<float>(samples, (int)frames * 2));
            Raylib.SetAudioStreamCallback(_stream, (delegate* unmanaged[Cdecl]<void*, uint, void>)Marshal.GetFunctionPointerForDelegate(_fill));
            Raylib.PlayAudioStream(_stream);
            return true;
        }
    }

    public Pcm? Decode(string path)
    {
        var wave = Raylib.LoadWave(path);
        if (wave.SampleCount == 0) return null;
        Raylib.WaveFormat(ref wave, 44100, 16, 2);
        var pcm = new Pcm(new ReadOnlySpan<short>(wave.Data, (int)wave.SampleCount * 2).ToArray());
        Raylib.UnloadWave(wave);
        return pcm;
    }

    public void Dispose()
    {
        lock (_lock)
        {
            _closed = true;
            if (_fill == null) return;
            Raylib.UnloadAudioStream(_stream);
            Raylib.CloseAudioDevice();
            _fill = null;
        }
    }
}

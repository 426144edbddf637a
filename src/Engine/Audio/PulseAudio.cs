using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// An output of Linux's usual sound server: PulseAudio, or PipeWire, which speaks its language. The names are its library's own.
/// </summary>
internal sealed unsafe partial class PulseAudio : IDisposable
{
    /// <summary>What is asked for at once. More would be mixed long before it is heard.</summary>
    public const int Frames = 256;

    public const string Library = "libpulse-simple.so.0";

    private const int PA_STREAM_PLAYBACK = 1, PA_SAMPLE_FLOAT32LE = 5, PA_ERR_NOENTITY = 5, PA_ERR_TIMEOUT = 8;

    private static readonly bool Exists = OperatingSystem.IsLinux() && NativeLibrary.TryLoad(Library, out _);

    private readonly nint stream;

    private PulseAudio(nint stream) => this.stream = stream;

    /// <summary>The output that the player has chosen, also when he chooses another one; none without an output or a server.</summary>
    public static PulseAudio? Open(string name, int framesAhead, out bool hasServer)
    {
        hasServer = false;
        if (!Exists) return null;
        var samples = new pa_sample_spec(PA_SAMPLE_FLOAT32LE, Pcm.Rate, 2);
        var buffer = new pa_buffer_attr(-1, framesAhead * 2 * sizeof(float), -1, -1, -1);
        var stream = pa_simple_new(null, name, PA_STREAM_PLAYBACK, null, name, samples, 0, buffer, out var error);
        hasServer = stream != 0 || error is PA_ERR_NOENTITY or PA_ERR_TIMEOUT;
        return stream == 0 ? null : new(stream);
    }

    /// <summary>Waits until there is room; false when the output is lost.</summary>
    public bool Write(ReadOnlySpan<float> samples)
    {
        fixed (float* data = samples) return pa_simple_write(stream, data, (nuint)samples.Length * sizeof(float), 0) == 0;
    }

    public void Dispose() => pa_simple_free(stream);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint pa_simple_new(string? server, string name, int direction, string? device, string streamName,
        in pa_sample_spec samples, nint channels, in pa_buffer_attr buffer, out int error);

    [LibraryImport(Library)]
    private static partial int pa_simple_write(nint stream, float* data, nuint bytes, nint error);

    [LibraryImport(Library)]
    private static partial void pa_simple_free(nint stream);

    private readonly record struct pa_sample_spec(int format, int rate, byte channels);

    // In bytes; -1 leaves it to the server.
    private readonly record struct pa_buffer_attr(int maxlength, int tlength, int prebuf, int minreq, int fragsize);
}

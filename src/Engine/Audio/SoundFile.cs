using System.Buffers.Binary;
using Raylib_cs;

namespace Engine;

/// <summary>Sounds on disk: writes and reads the synthesiser's and finds the length of recordings without decoding them.</summary>
internal static class SoundFile
{
    // Bytes. A tune takes some megabytes: it is played from its file.
    private const int LargestHeld = 1 << 18;

    public static void Write(string path, Song song) => WholeFile.Write(path, file =>
    {
        // Beside the sound, since the system's folder for such files may lie in the memory. Without a name it outlives no game.
        using var scratch = new FileStream($"{path}.{Guid.NewGuid()}", FileMode.CreateNew, FileAccess.ReadWrite, FileShare.Delete, 0);
        File.Delete(scratch.Name);
        Synthesiser.Render(song, scratch, file);
    });

    /// <summary>A file that this class made; none when it is missing or damaged.</summary>
    public static Pcm? Read(string path)
    {
        try
        {
            // The collector closes a tune's file: only it knows when the sound card's thread is done with it.
            Stream bytes = new FileInfo(path).Length > LargestHeld
                ? new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete)
                : new MemoryStream(File.ReadAllBytes(path));
            var sound = PackedSound.Open(bytes);
            if (sound == null) bytes.Dispose();
            return sound;
        }
        catch (IOException) { return null; }
    }

    /// <summary>A recording (.wav or .ogg); none when it cannot be read.</summary>
    public static unsafe Pcm? Decode(string path)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        var wave = Raylib.LoadWave(path);
        if (wave.SampleCount == 0) return null;
        Raylib.WaveFormat(ref wave, Pcm.Rate, 16, 2);
        var pcm = Pcm.Of(new ReadOnlySpan<short>(wave.Data, (int)wave.SampleCount * 2).ToArray());
        Raylib.UnloadWave(wave);
        return pcm;
    }

    /// <summary>Seconds a recording lasts.</summary>
    public static float Length(string path)
    {
        var bytes = File.ReadAllBytes(path);
        return path.EndsWith(".ogg", StringComparison.OrdinalIgnoreCase) ? OggLength(bytes) : WavLength(bytes);
    }

    private static float WavLength(ReadOnlySpan<byte> bytes)
    {
        var perSecond = 0;
        for (var at = 12; at + 8 <= bytes.Length;)
        {
            var size = BinaryPrimitives.ReadInt32LittleEndian(bytes[(at + 4)..]);
            if (bytes.Slice(at, 4).SequenceEqual("fmt "u8)) perSecond = BinaryPrimitives.ReadInt32LittleEndian(bytes[(at + 16)..]);
            if (bytes.Slice(at, 4).SequenceEqual("data"u8) && perSecond > 0) return (float)size / perSecond;
            at += 8 + size + size % 2;
        }
        throw new FormatException("expected a WAV file with format and data");
    }

    private static float OggLength(ReadOnlySpan<byte> bytes)
    {
        // The last page counts all samples; the rate stands in the first packet.
        int last = bytes.LastIndexOf("OggS"u8), head = bytes.IndexOf("\u0001vorbis"u8);
        if (last < 0 || head < 0) throw new FormatException("expected an Ogg Vorbis file");
        return (float)BinaryPrimitives.ReadInt64LittleEndian(bytes[(last + 6)..]) / BinaryPrimitives.ReadInt32LittleEndian(
            bytes[(head + 12)..]);
    }
}

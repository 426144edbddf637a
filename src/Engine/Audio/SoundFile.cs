using System.Buffers.Binary;
using System.IO.MemoryMappedFiles;
using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// Sounds on disk: writes and reads the synthesiser's WAV files and finds the length of recordings without decoding them.
/// </summary>
internal static class SoundFile
{
    // Bytes. A tune takes ten megabytes a minute: it is played from its file.
    private const int LargestHeld = 1 << 20;

    public static void Write(string path, ReadOnlySpan<short> pairs, int rate)
    {
        var samples = MemoryMarshal.AsBytes(pairs);
        Span<byte> header = stackalloc byte[44];
        "RIFF"u8.CopyTo(header);
        BinaryPrimitives.WriteInt32LittleEndian(header[4..], 36 + samples.Length);
        "WAVEfmt "u8.CopyTo(header[8..]);
        ReadOnlySpan<int> format = [16, 1 | 2 << 16, rate, rate * 4, 4 | 16 << 16];
        for (int i = 0; i < format.Length; i++) BinaryPrimitives.WriteInt32LittleEndian(header[(16 + 4 * i)..], format[i]);
        "data"u8.CopyTo(header[36..]);
        BinaryPrimitives.WriteInt32LittleEndian(header[40..], samples.Length);
        WholeFile.Write(path, header, samples);
    }

    /// <summary>A file that this class made; none when it is missing or damaged.</summary>
    public static Pcm? Read(string path)
    {
        try
        {
            using var file = File.OpenHandle(path);
            var header = new byte[44];
            long size = RandomAccess.GetLength(file) - header.Length;
            if (size < 0 || RandomAccess.Read(file, header, 0) != header.Length
                || BinaryPrimitives.ReadInt32LittleEndian(header.AsSpan(40)) != size) return null;
            int rate = BinaryPrimitives.ReadInt32LittleEndian(header.AsSpan(24));
            if (size > LargestHeld) return new Pcm(Map(file, header.Length, size), (int)(size / 2), rate);
            var samples = new short[size / 2];
            var bytes = MemoryMarshal.AsBytes(samples.AsSpan());
            for (int read = 0; read < bytes.Length;)
            {
                int more = RandomAccess.Read(file, bytes[read..], header.Length + read);
                if (more == 0) return null;
                read += more;
            }
            return new Pcm(samples, rate);
        }
        catch (IOException) { return null; }
    }

    /// <summary>Seconds a recording (.wav or .ogg) lasts.</summary>
    public static float Length(string path)
    {
        var bytes = File.ReadAllBytes(path);
        return path.EndsWith(".ogg", StringComparison.OrdinalIgnoreCase) ? OggLength(bytes) : WavLength(bytes);
    }

    private static MemoryMappedViewAccessor Map(SafeFileHandle file, int start, long size)
    {
        // Read once, so that the system has it at hand and the sound card never waits for the disk.
        Span<byte> passing = stackalloc byte[1 << 16];
        for (long at = 0; RandomAccess.Read(file, passing, at) > 0;) at += passing.Length;
        using var whole = MemoryMappedFile.CreateFromFile(file, null, 0, MemoryMappedFileAccess.Read, HandleInheritability.None, true);
        return whole.CreateViewAccessor(start, size, MemoryMappedFileAccess.Read);
    }

    private static float WavLength(ReadOnlySpan<byte> bytes)
    {
        int perSecond = 0;
        for (int at = 12; at + 8 <= bytes.Length;)
        {
            int size = BinaryPrimitives.ReadInt32LittleEndian(bytes[(at + 4)..]);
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

using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Server;

/// <summary>Chance from the system's cryptographic source: no number tells anything about the next. Any thread may draw.</summary>
internal sealed class SystemChance : Random
{
    private readonly Lock gate = new();

    // Bots draw thousands of cards for one decision, so numbers are fetched in batches.
    private readonly ulong[] batch = new ulong[256];
    private int left;

    public override int Next() => Next(int.MaxValue);

    public override int Next(int maxValue) => (int)NextInt64(0, maxValue);

    public override int Next(int minValue, int maxValue) => (int)NextInt64(minValue, maxValue);

    public override long NextInt64() => NextInt64(long.MaxValue);

    public override long NextInt64(long maxValue) => NextInt64(0, maxValue);

    public override long NextInt64(long minValue, long maxValue)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(minValue, maxValue);
        var range = (ulong)(maxValue - minValue);
        if (range == 0)
            return minValue;
        // The last, incomplete run of the range would favour small numbers.
        var whole = ulong.MaxValue - ulong.MaxValue % range;
        ulong bits;
        do bits = Draw(); while (bits >= whole);
        return minValue + (long)(bits % range);
    }

    public override double NextDouble() => Sample();

    public override float NextSingle() => (Draw() >> 40) / (float)(1 << 24);

    public override void NextBytes(byte[] buffer) => RandomNumberGenerator.Fill(buffer);

    public override void NextBytes(Span<byte> buffer) => RandomNumberGenerator.Fill(buffer);

    protected override double Sample() => (Draw() >> 11) / (double)(1UL << 53);

    private ulong Draw()
    {
        lock (gate)
        {
            if (left == 0)
            {
                RandomNumberGenerator.Fill(MemoryMarshal.AsBytes(batch.AsSpan()));
                left = batch.Length;
            }
            return batch[--left];
        }
    }
}

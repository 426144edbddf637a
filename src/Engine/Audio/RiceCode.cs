using System.Numerics;

namespace Engine;

/// <summary>
/// Whole numbers in few bits, if they are small or like their neighbours. Each band of them begins with its width, 0 when all are zero.
/// Of a number the lowest bits stand as they are, one fewer than the width, and the rest as so many zeros before a one.
/// </summary>
internal static class RiceCode
{
    private const int Band = 16, Widest = 24;

    /// <summary>Gives the count of bytes; four for each number are always enough.</summary>
    public static int Write(ReadOnlySpan<int> numbers, Span<byte> bytes)
    {
        var bits = new Bits(bytes);
        for (int start = 0, before = 0; start < numbers.Length; start += Band)
        {
            var band = numbers.Slice(start, Band);
            uint sum = 0;
            foreach (var number in band) sum += Unsigned(number);
            var width = sum == 0 ? 0 : 1 + BitOperations.Log2((sum + Band / 2) / Band);
            bits.Put(width - before, 0);
            before = width;
            if (width > 0)
                foreach (var number in band) bits.Put(number, width - 1);
        }
        return bits.Close();
    }

    /// <summary>Damaged bytes give wrong numbers, never an error.</summary>
    public static void Read(Span<byte> bytes, Span<int> numbers)
    {
        var bits = new Bits(bytes);
        for (int i = 0, width = 0; i < numbers.Length; i++)
        {
            if (i % Band == 0) width = Math.Clamp(width + bits.Take(0), 0, Widest);
            numbers[i] = width == 0 ? 0 : bits.Take(width - 1);
        }
    }

    // 0, -1, 1, -2 and so on are counted 0, 1, 2, 3.
    private static uint Unsigned(int number) => (uint)((number << 1) ^ (number >> 31));

    /// <summary>The lowest bit of a byte comes first.</summary>
    private ref struct Bits(Span<byte> bytes)
    {
        private readonly Span<byte> bytes = bytes;
        private ulong waiting;
        private int count, at;

        public void Put(int number, int plain)
        {
            var value = Unsigned(number);
            count += (int)(value >> plain);
            Flush();
            waiting |= ((value & ((1UL << plain) - 1)) << 1 | 1) << count;
            count += plain + 1;
        }

        public int Close()
        {
            count += 7;
            Flush();
            return at;
        }

        public int Take(int plain)
        {
            // No number takes more than 57 bits: its band's width keeps the zeros under 32.
            for (; count <= 56; count += 8) waiting |= (ulong)(at < bytes.Length ? bytes[at++] : 255) << count;
            var zeros = BitOperations.TrailingZeroCount(waiting | 1UL << (56 - plain));
            var value = zeros << plain | ((int)(waiting >> (zeros + 1)) & ((1 << plain) - 1));
            waiting >>= zeros + 1 + plain;
            count -= zeros + 1 + plain;
            return (value >>> 1) ^ -(value & 1);
        }

        private void Flush()
        {
            for (; count >= 8; count -= 8, waiting >>= 8) bytes[at++] = (byte)waiting;
        }
    }
}

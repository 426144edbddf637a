namespace Engine;

/// <summary>One period of each wave, once for every octave with only the harmonics that fit under the limit of hearing.</summary>
internal static class Waves
{
    public const int Size = 2048;
    private const int Shift = 32 - 11;

    // Strength of each harmonic.
    private static readonly Dictionary<string, Func<int, float>> Shapes = new()
    {
        ["sine"] = n => n == 1 ? 1 : 0,
        ["triangle"] = n => n % 2 == 0 ? 0 : (n % 4 == 1 ? 0.81f : -0.81f) / (n * n),
        ["saw"] = n => 0.6f / n,
        ["square"] = n => n % 2 == 0 ? 0 : 0.9f / n,
        ["organ"] = n => n switch { 1 => 0.5f, 2 => 0.4f, 3 => 0.22f, 4 => 0.2f, 6 => 0.1f, 8 => 0.1f, _ => 0 },
        ["reed"] = n => n % 2 == 1 ? 0.7f / MathF.Pow(n, 1.25f) : 0.12f / n,
        ["flute"] = n => n switch { 1 => 0.9f, 2 => 0.22f, 3 => 0.1f, 4 => 0.03f, 5 => 0.02f, _ => 0 },
        ["brass"] = n => 0.75f / MathF.Pow(n, 0.85f) * MathF.Exp(-n / 14f),
    };

    private static readonly Dictionary<string, Lazy<float[][]>> Tables =
        Shapes.ToDictionary(x => x.Key, x => new Lazy<float[][]>(() => Build(x.Value)));

    public static readonly float[] Sine = Tables["sine"].Value[0];

    public static bool Has(string shape) => Tables.ContainsKey(shape);

    /// <summary>The table of a wave that is clean up to the given frequency.</summary>
    public static float[] For(string shape, float hertz)
    {
        var octaves = Tables[shape].Value;
        var octave = 0;
        while (octave < octaves.Length - 1 && (512 >> octave) * hertz > 18000) octave++;
        return octaves[octave];
    }

    /// <summary>The value at a phase, whose 32 bits are one period.</summary>
    public static float Read(float[] table, uint phase)
    {
        var index = phase >> Shift;
        var part = (phase & ((1u << Shift) - 1)) * (1f / (1u << Shift));
        var a = table[index];
        return a + (table[index + 1] - a) * part;
    }

    private static float[][] Build(Func<int, float> shape)
    {
        var sine = new float[Size];
        for (var i = 0; i < Size; i++) sine[i] = MathF.Sin(MathF.Tau * i / Size);
        var octaves = new float[10][];
        for (var octave = 0; octave < octaves.Length; octave++)
        {
            var table = octaves[octave] = new float[Size + 1];
            var count = 512 >> octave;
            for (var n = 1; n <= count; n++)
            {
                // Rounding off the highest harmonics keeps the corners of saw and square from ringing.
                var strength = shape(n) * (count == 1 ? 1 : MathF.Pow(MathF.Cos(MathF.PI / 2 * n / (count + 1)), 0.5f));
                if (strength == 0) continue;
                for (var i = 0; i < Size; i++) table[i] += strength * sine[n * i & (Size - 1)];
            }
            table[Size] = table[0];
        }
        return octaves;
    }
}

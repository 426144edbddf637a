namespace Work.Voices;

/// <summary>
/// One of the four people who speak: espeak-ng's variant, its pitch (0 to 99), words a minute, and the warmth added in dB.
/// A low voice is sharp pulses with little between them: it is "spiky", and would reach the ceiling before it is loud enough.
/// </summary>
public sealed record Speaker(string Name, string Variant, int Pitch, int Speed, int Warmth, bool Spiky = false)
{
    public static readonly Speaker[] All =
    [
        new("M1", "m3", Pitch: 46, Speed: 165, Warmth: 3),
        new("M2", "m2", Pitch: 24, Speed: 150, Warmth: 5, Spiky: true),
        new("F1", "f3", Pitch: 68, Speed: 168, Warmth: 1),
        new("F2", "f2", Pitch: 50, Speed: 155, Warmth: 3),
    ];
}

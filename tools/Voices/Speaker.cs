namespace Work.Voices;

/// <summary>
/// One of the people who speak: espeak-ng's variant, its pitch (0 to 99), words a minute, and the warmth added in dB.
/// A low voice is sharp pulses with little between them: it is "spiky", and would reach the ceiling before it is loud enough.
/// </summary>
public sealed record Speaker(string Name, string Variant, int Pitch, int Speed, int Warmth, bool Spiky = false)
{
    /// <summary>The voices that a player can have.</summary>
    public static readonly Speaker[] Players =
    [
        new("M1", "m3", Pitch: 46, Speed: 165, Warmth: 3),
        new("M2", "m2", Pitch: 24, Speed: 150, Warmth: 5, Spiky: true),
        new("F1", "f3", Pitch: 68, Speed: 168, Warmth: 1),
        new("F2", "f2", Pitch: 50, Speed: 155, Warmth: 3),
    ];
    /// <summary>Those, and the four partners.</summary>
    public static readonly Speaker[] All =
    [
        .. Players,
        new("GCR00", "f3", Pitch: 54, Speed: 140, Warmth: 3),
        new("GCR01", "f3", Pitch: 80, Speed: 165, Warmth: 1),
        new("GCR02", "f2", Pitch: 66, Speed: 160, Warmth: 2),
        new("GCR03", "f2", Pitch: 40, Speed: 135, Warmth: 3),
    ];
}

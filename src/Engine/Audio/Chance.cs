namespace Engine;

/// <summary>The synthesiser's dice: the same seed always gives the same sound.</summary>
internal struct Chance(uint seed)
{
    private uint state = seed * 2654435769u | 1;

    /// <summary>From -1 to 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (int)state * (1f / 2147483648f);
    }

    /// <summary>A seed that depends on every letter of a text.</summary>
    public static uint Seed(string text)
    {
        var hash = 2166136261;
        foreach (var letter in text) hash = (hash ^ letter) * 16777619;
        return hash;
    }
}

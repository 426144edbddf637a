namespace Engine;

/// <summary>Named groups of tones, usable wherever a recipe or score names a source.</summary>
internal sealed class Instruments
{
    private readonly Dictionary<string, Tone[]> byName = [];

    /// <summary>Reads lines of "name: tone | tone".</summary>
    public Instruments(string text, string file)
    {
        foreach (var (name, recipe) in RecipeFile.Lines(text, file))
            byName[name] = RecipeFile.In(file, name, () => recipe.Split('|').Select(Tone.Parse).SelectMany(Expand).ToArray());
    }

    /// <summary>The tones a written one stands for: itself, or its instrument's with its settings on top.</summary>
    public IEnumerable<Tone> Expand(Tone written) =>
        byName.TryGetValue(written.Source, out var tones) ? tones.Select(tone => tone.With(written))
        : Strike.Knows(written.Source) ? [written]
        : throw new FormatException($"expected an instrument or a source, found \"{written.Source}\"");
}

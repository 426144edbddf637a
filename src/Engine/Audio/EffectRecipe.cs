using System.Globalization;
using static Engine.ToneSetting;

namespace Engine;

/// <summary>Turns one line into a song: "bell C6 E6 G6 every .06 | noise high 4000 | all space 1.5 loud -3".</summary>
internal static class EffectRecipe
{
    public static Song Read(string recipe, Instruments instruments)
    {
        float space = 1.1f, loud = 0, loop = 0;
        var notes = new List<Note>();
        uint seed = Chance.Seed(recipe);
        var chance = new Chance(seed);
        foreach (string part in recipe.Split('|', StringSplitOptions.TrimEntries))
        {
            if (part.StartsWith("all ", StringComparison.Ordinal)) ReadAll(part[4..]);
            else AddPart(Tone.Parse(part));
        }
        if (notes.Count == 0) throw new FormatException("expected at least one tone");
        return new Song(notes, loop > 0 ? loop : Song.End(notes, space), loop > 0, space, loud, seed);

        void ReadAll(string text)
        {
            var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (int i = 0; i < words.Length; i += 2)
            {
                if (i + 1 == words.Length || !float.TryParse(words[i + 1], CultureInfo.InvariantCulture, out float value))
                    throw new FormatException($"expected a number after \"{words[i]}\"");
                switch (words[i])
                {
                    case "space": space = value; break; // seconds of reverberation
                    case "loud": loud = value; break;   // decibels beside the other sounds
                    case "loop": loop = value; break;   // seconds after which it begins again
                    default: throw new FormatException($"expected space, loud or loop, found \"{words[i]}\"");
                }
            }
        }

        void AddPart(Tone written)
        {
            foreach (var tone in instruments.Expand(written))
            {
                // Written notes play an instrument's tones, but a drum's own pitch stands.
                var row = tone.Notes.Length > 0 ? tone.Notes : written.Notes.Length > 0 ? written.Notes : [[(69, 69)]];
                float at = tone[At];
                for (int time = 0; time < (int)tone[Times]; time++)
                    foreach (var chord in row)
                    {
                        float late = tone[Loose] * (chance.Next() + 1) / 2, shift = tone[Vary] * chance.Next();
                        float decibels = tone[Fall] * time - tone[Soften] * (chance.Next() + 1) / 2;
                        foreach (var (from, to) in chord)
                            Echoes.Add(notes, new Note(tone, from + tone[Up] + tone[ToneSetting.Step] * time + shift,
                                to - from, at + late, tone[Length], 1, decibels, tone[Pan]));
                        at += tone[Every];
                    }
            }
        }
    }
}

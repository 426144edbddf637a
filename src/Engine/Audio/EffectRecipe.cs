/*
 * Parses a recipe into notes on one time line and wraps them in a song. Settings are read first,
 * then each tone is expanded through the instruments and written out as repeated chords with their
 * echoes. Further takes are made by writing all tones again behind the first. The local functions
 * share the note list, the settings and one chance sequence, so the order of calls shapes the
 * result.
 */
using System.Globalization;
using static Engine.ToneSetting;

namespace Engine;

/// <summary>Turns one line into a song: "bell C6 E6 G6 every .06 | noise high 4000 | all space 1.5 loud -3".</summary>
internal static class EffectRecipe
{
    // How far takes differ: semitones, decibels. Chance in time may make one a little longer.
    private const float TakeShift = 0.3f, TakeSoftening = 2, Looseness = 0.02f;

    public static Song Read(string recipe, Instruments instruments)
    {
        float space = 1.1f, loud = 0, loop = 0, takes = 1;
        var notes = new List<Note>();
        // The text itself is the seed, so a recipe sounds the same each time; one more draw
        // anywhere would change all that follow.
        var seed = Chance.Seed(recipe);
        var chance = new Chance(seed);
        var parts = recipe.Split('|', StringSplitOptions.TrimEntries)
            .ToLookup(part => part.StartsWith("all ", StringComparison.Ordinal));
        // Settings apply wherever they stand in the line, and a later one overrides an earlier.
        foreach (var part in parts[true]) ReadAll(part[4..]);
        var tones = parts[false].Select(Tone.Parse).ToList();
        if (tones.Count == 0) throw new FormatException("expected at least one tone");
        tones.ForEach(AddPart);
        // Measured while only the first take exists, as it is the distance between takes: at 2
        // seconds, three takes start at 0, 2 and 4.
        var length = loop > 0 ? loop : Song.End(notes, space) + (takes > 1 ? Looseness : 0);
        for (var take = 1; take < takes; take++)
        {
            var first = notes.Count;
            tones.ForEach(AddPart);
            // Drawn once per take, so its notes keep their intervals and balance: up to 0.3
            // semitones either way, 0 to 2 decibels softer.
            float shift = TakeShift * chance.Next(), softer = TakeSoftening * (chance.Next() + 1) / 2;
            for (var i = first; i < notes.Count; i++)
            {
                var note = notes[i];
                notes[i] = note with { At = note.At + take * length, Pitch = note.Pitch + shift, Gain = note.Gain - softer };
            }
        }
        return new Song(notes, length * takes, loop > 0, space, loud, seed) { Takes = (int)takes };

        void ReadAll(string text)
        {
            var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (var i = 0; i < words.Length; i += 2)
            {
                if (i + 1 == words.Length || !float.TryParse(words[i + 1], CultureInfo.InvariantCulture, out var value))
                    throw new FormatException($"expected a number after \"{words[i]}\"");
                switch (words[i])
                {
                    case "space": space = value; break; // seconds of reverberation
                    case "loud": loud = value; break;   // decibels beside the other sounds
                    case "loop": loop = value; break;   // seconds after which it begins again
                    case "takes": takes = value; break; // how many slightly different ones take turns
                    default: throw new FormatException($"expected space, loud, loop or takes, found \"{words[i]}\"");
                }
            }
        }

        void AddPart(Tone written)
        {
            foreach (var tone in instruments.Expand(written))
            {
                // Written notes play an instrument's tones, but a drum's own pitch stands.
                var row = tone.Notes.Length > 0 ? tone.Notes : written.Notes.Length > 0 ? written.Notes : [[(69, 69)]];
                // Each tone starts from its own time, so an instrument's tones sound together;
                // repeats carry on, so three chords twice at .06 start at 0 to .30.
                var at = tone[At];
                for (var time = 0; time < (int)tone[Times]; time++)
                    foreach (var chord in row)
                    {
                        // One draw serves the whole chord. Lateness only delays, and is not added
                        // to the running time, so it does not pile up.
                        float late = tone[Loose] * (chance.Next() + 1) / 2, shift = tone[Vary] * chance.Next();
                        var decibels = tone[Fall] * time - tone[Soften] * (chance.Next() + 1) / 2;
                        foreach (var (from, to) in chord)
                            Echoes.Add(notes, new Note(tone, from + tone[Up] + tone[ToneSetting.Step] * time + shift,
                                to - from, at + late, tone[Length], 1, decibels, tone[Pan]));
                        at += tone[Every];
                    }
            }
        }
    }
}

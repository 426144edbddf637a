namespace Engine;

/// <summary>A chord symbol ("Am7", "F#sus4", "C/E") as notes.</summary>
internal sealed record Harmony(int Root, int Bass, int[] Tones)
{
    private static readonly Dictionary<string, int[]> Qualities = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["5"] = [0, 7, 12], ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9], ["69"] = [0, 4, 7, 9, 14],
        ["7"] = [0, 4, 7, 10], ["maj7"] = [0, 4, 7, 11], ["m7"] = [0, 3, 7, 10], ["mmaj7"] = [0, 3, 7, 11], ["m7b5"] = [0, 3, 6, 10],
        ["dim"] = [0, 3, 6], ["dim7"] = [0, 3, 6, 9], ["aug"] = [0, 4, 8], ["sus4"] = [0, 5, 7], ["sus2"] = [0, 2, 7],
        ["7sus4"] = [0, 5, 7, 10], ["add9"] = [0, 4, 7, 14], ["madd9"] = [0, 3, 7, 14], ["9"] = [0, 4, 7, 10, 14],
        ["maj9"] = [0, 4, 7, 11, 14], ["m9"] = [0, 3, 7, 10, 14], ["7b9"] = [0, 4, 7, 10, 13], ["7#9"] = [0, 4, 7, 10, 15],
        ["13"] = [0, 4, 10, 14, 21], ["m11"] = [0, 3, 7, 10, 17], ["9sus4"] = [0, 5, 7, 10, 14], ["7#5"] = [0, 4, 8, 10],
    };

    public static Harmony Parse(string text)
    {
        var halves = text.Split('/');
        var letters = halves[0].Length > 1 && halves[0][1] is ('#' or 'b') ? 2 : 1;
        if (!Tone.TryNote(halves[0][..letters] + "0", out var root) || !Qualities.TryGetValue(halves[0][letters..], out var tones))
            throw new FormatException($"expected a chord, found \"{text}\"");
        var bass = root;
        if (halves.Length > 1 && !Tone.TryNote(halves[1] + "0", out bass))
            throw new FormatException($"expected a bass note, found \"{text}\"");
        return new Harmony(root % 12, bass % 12, tones);
    }

    /// <summary>The note of a degree above the root: 1 the root, 3 the third, 8 the octave, 10 the third above it.</summary>
    public int Degree(int degree, int octave)
    {
        int within = (degree - 1) % 7 + 1, up = (degree - 1) / 7 * 12;
        var tone = within switch
        {
            1 => 0,
            2 => Near(13, 15, 14) - 12,
            3 => Near(2, 5, 4),
            4 => 5,
            5 => Near(6, 8, 7),
            6 => Near(8, 9, 9),
            _ => Near(9, 11, Tones.Contains(3) ? 10 : 11),
        };
        return Lowest(Root, octave) + tone + up;

        int Near(int from, int to, int otherwise) =>
            Tones.Select(t => t >= 12 && from < 12 ? -1 : t).Where(t => t >= from && t <= to).DefaultIfEmpty(otherwise).First();
    }

    public int BassNote(int octave) => Lowest(Bass, octave);

    /// <summary>The chord in the position nearest to the one before, as a player's hand would move.</summary>
    public int[] Voicing(int[]? before, int octave)
    {
        // A bit for each of the twelve notes. The bass has the root of a rich chord.
        int classes = 0, centre = 12 * (octave + 1) + 6;
        foreach (var tone in Tones.AsSpan(Tones.Length > 4 ? 1 : 0)) classes |= 1 << ((Root + tone) % 12);
        int[] best = [];
        var least = float.MaxValue;
        List<int> notes = [];
        for (var lowest = centre - 11; lowest <= centre + 4; lowest++)
        {
            notes.Clear();
            for (var note = lowest; note < lowest + 12; note++)
                if ((classes & (1 << (note % 12))) != 0) notes.Add(note);
            if (notes[0] != lowest) continue;
            var distance = 0.5f * MathF.Abs((float)notes.Average() - centre);
            if (before != null) distance += Moves(before, notes);
            if (notes.Count > 1 && notes[1] - notes[0] == 1) distance += 3;
            if (distance < least)
            {
                least = distance;
                best = [.. notes];
            }
        }
        return best;
    }

    /// <summary>Semitones from each note to the nearest one before, added up.</summary>
    private static int Moves(int[] before, List<int> notes)
    {
        var sum = 0;
        foreach (var note in notes)
        {
            var nearest = int.MaxValue;
            foreach (var other in before) nearest = Math.Min(nearest, Math.Abs(note - other));
            sum += nearest;
        }
        return sum;
    }

    // Roots from G up lie below the octave's C, so that lines do not leap.
    private static int Lowest(int pitch, int octave) => 12 * (octave + 1) + (pitch >= 7 ? pitch - 12 : pitch);
}

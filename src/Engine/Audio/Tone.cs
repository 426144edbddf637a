using System.Globalization;

namespace Engine;

/// <summary>What a recipe can set on a tone: a word followed by a number.</summary>
internal enum ToneSetting
{
    Gain, Pan, Width, Attack, Decay, Sustain, Release, Length, Held, At, Every, Times, Step, Fall, Up, Octave, Voices, Spread,
    Ratio, Depth, Fade, Bright, Low, High, Band, Harmonics, Sharp, Sweep, Drive, Vibrato, Speed, Onset, Tremolo,
    Loose, Vary, Soften, Room, Echo, Echoes,
}

/// <summary>One way to make a note: a source and its settings. Instruments are a few tones together.</summary>
internal sealed class Tone
{
    // A second number after ">" is where the value goes while the tone sounds; only the marked settings move.
    private static readonly (string Word, float Default, float Min, float Max, bool Moves)[] Table =
    [
        ("gain", 0, -60, 24, false),          // decibels
        ("pan", 0, -1, 1, false),
        ("width", 0.5f, 0, 1, false),         // how far several voices stand apart
        ("attack", 0.002f, 0, 10, false),     // seconds
        ("decay", 0.3f, 0.001f, 30, false),   // seconds to fall to the sustained level
        ("sustain", 0, 0, 1, false),          // with 0 the tone rings out and is not held
        ("release", 0, 0, 20, false),
        ("length", 0.2f, 0.001f, 120, false), // of a held tone
        ("held", 1, 0.05f, 2, false),         // share of a score's note value that is held
        ("at", 0, 0, 120, false),
        ("every", 0.1f, 0.001f, 30, false),   // seconds from note to note
        ("times", 1, 1, 400, false),          // the whole row of notes again
        ("step", 0, -48, 48, false),          // semitones higher each time
        ("fall", 0, -24, 24, false),          // decibels added each time
        ("up", 0, -60, 60, false),            // semitones above the written note
        ("octave", 4, 0, 8, false),           // where a score puts chord degrees
        ("voices", 1, 1, 9, false),
        ("spread", 12, 0, 200, false),        // cents between the outer voices
        ("ratio", 1, 0, 40, false),           // of the modulator's frequency
        ("index", 1, 0, 40, false),           // depth of the modulation
        ("fade", 0.3f, 0.005f, 30, false),    // seconds until the modulation is gone
        ("bright", 0.5f, 0, 1, false),        // of a string or bell
        ("low", 0, 0, 20000, true),           // low-pass, hertz
        ("high", 0, 0, 20000, true),          // high-pass, hertz
        ("band", 0, 0, 20000, true),          // band-pass, hertz
        ("harmonics", 0, 0, 100, true),       // low-pass, in multiples of the note
        ("sharp", 0.7f, 0.3f, 30, false),     // resonance of the filters
        ("sweep", 0, 0, 120, false),          // seconds a moving value takes; 0: the whole tone
        ("drive", 0, 0, 20, false),
        ("vibrato", 0, 0, 400, false),        // cents
        ("speed", 5.4f, 0.05f, 40, false),    // of vibrato and tremolo, hertz
        ("onset", 0.25f, 0, 10, false),       // seconds until they are there
        ("tremolo", 0, 0, 1, false),
        ("loose", 0, 0, 2, false),            // seconds of chance in time
        ("vary", 0, 0, 24, false),            // semitones of chance in pitch
        ("soften", 0, 0, 30, false),          // decibels of chance in strength
        ("room", 0.12f, 0, 2, false),         // share that goes to the reverberation
        ("echo", 0, 0, 3, false),             // seconds between echoes
        ("echoes", 0.35f, 0, 0.9f, false),    // strength of the next echo
    ];

    private static readonly Dictionary<string, int> Words = Table.Select((row, index) => (row.Word, index))
        .ToDictionary(x => x.Word, x => x.index);

    private readonly float[] values = new float[Table.Length];
    private readonly float[] targets = new float[Table.Length];

    /// <summary>The wave, noise, string or bell that sounds.</summary>
    public required string Source { get; init; }

    /// <summary>Semitones (A4 = 69) of a tone with a pitch of its own, as a drum's; each with the pitch it slides to.</summary>
    public (float From, float To)[][] Notes { get; private set; } = [];

    private Tone() => Array.Fill(values, float.NaN);

    public float this[ToneSetting setting] => float.IsNaN(values[(int)setting]) ? Table[(int)setting].Default : values[(int)setting];

    public float Target(ToneSetting setting) => float.IsNaN(values[(int)setting]) ? Table[(int)setting].Default : targets[(int)setting];

    public bool Has(ToneSetting setting) => !float.IsNaN(values[(int)setting]);

    /// <summary>Reads "source notes... word number word number ...".</summary>
    public static Tone Parse(string text)
    {
        var words = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 0) throw new FormatException("expected a source, found nothing");
        var tone = new Tone { Source = words[0] };
        var at = 1;
        var notes = new List<(float, float)[]>();
        while (at < words.Length && !Words.ContainsKey(words[at]))
        {
            notes.Add([.. words[at].Split('+').Select(ParseSlide)]);
            at++;
        }
        tone.Notes = [.. notes];
        for (; at < words.Length; at += 2)
        {
            if (!Words.TryGetValue(words[at], out var setting)) throw new FormatException($"expected a setting, found \"{words[at]}\"");
            if (at + 1 == words.Length) throw new FormatException($"expected a number after \"{words[at]}\", found the end");
            tone.Set(setting, words[at + 1]);
        }
        return tone;
    }

    /// <summary>This tone with what another one sets of its own; strength and transposition add up.</summary>
    public Tone With(Tone other)
    {
        var result = new Tone { Source = Source, Notes = Notes };
        for (var i = 0; i < Table.Length; i++)
        {
            var adds = i is (int)ToneSetting.Gain or (int)ToneSetting.Up or (int)ToneSetting.At;
            var given = !float.IsNaN(other.values[i]);
            (result.values[i], result.targets[i]) = adds && given
                && !float.IsNaN(values[i]) ? (values[i] + other.values[i], values[i] + other.values[i])
                : given ? (other.values[i], other.targets[i]) : (values[i], targets[i]);
        }
        return result;
    }

    /// <summary>How long a note sounds that is held for the given time.</summary>
    public float Duration(float held)
    {
        var ringing = this[ToneSetting.Attack] + this[ToneSetting.Decay];
        if (this[ToneSetting.Sustain] > 0) return MathF.Max(held, this[ToneSetting.Attack]) + MathF.Max(this[ToneSetting.Release], 0.005f);
        return Has(ToneSetting.Release) ? MathF.Min(ringing, held + this[ToneSetting.Release]) : ringing;
    }

    private void Set(int setting, string text)
    {
        var (word, _, min, max, moves) = Table[setting];
        var ends = text.Split('>');
        if (ends.Length > (moves ? 2 : 1)) throw new FormatException($"expected one number after \"{word}\", found \"{text}\"");
        values[setting] = Number(ends[0]);
        targets[setting] = Number(ends[^1]);

        float Number(string number)
        {
            if (!float.TryParse(number, CultureInfo.InvariantCulture, out var value))
                throw new FormatException($"expected a number after \"{word}\", found \"{number}\"");
            if (value < min || value > max)
                throw new FormatException(
                    string.Create(CultureInfo.InvariantCulture, $"expected {min} to {max} after \"{word}\", found {value}"));
            return value;
        }
    }

    private static (float, float) ParseSlide(string text)
    {
        var ends = text.Split('>');
        if (ends.Length > 2) throw new FormatException($"expected a note, found \"{text}\"");
        return (ParsePitch(ends[0]), ParsePitch(ends[^1]));
    }

    /// <summary>The semitone of a note ("F#4") or of a frequency in hertz.</summary>
    public static float ParsePitch(string text)
    {
        if (TryNote(text, out var note)) return note;
        if (float.TryParse(text, CultureInfo.InvariantCulture, out var hertz) && hertz is >= 10 and <= 20000)
            return 69 + 12 * MathF.Log2(hertz / 440);
        throw new FormatException($"expected a note or a setting, found \"{text}\"");
    }

    public static bool TryNote(string text, out int note)
    {
        note = 0;
        var letter = text.Length < 2 ? -1 : "C D EF G A B".IndexOf(text[0]);
        if (letter < 0 || text[0] == ' ') return false;
        var sharp = text[1] switch { '#' => 1, 'b' => -1, _ => 0 };
        if (!int.TryParse(text.AsSpan(sharp == 0 ? 1 : 2), NumberStyles.None, CultureInfo.InvariantCulture, out var octave) || octave > 9)
            return false;
        note = 12 * (octave + 1) + letter + sharp;
        return true;
    }
}

using System.Globalization;
using static Engine.ToneSetting;

namespace Engine;

/// <summary>
/// Turns a score into a song. Instruments ("part NAME source settings"), sections of bars between "|", and "play" for their order.
/// A bar is shared evenly by its words; "[a b]" shares one word's time, "_" holds on, "~" rests, "%" repeats the bar before.
/// Words are notes (C5), degrees of the chord (1 3 5 8), "b" its bass, "c" all of it, drum strokes (x, soft o, strong X); "+" joins, "!" and "?" are strong and soft.
/// </summary>
internal sealed class Score
{
    private readonly Instruments _instruments;
    private readonly Dictionary<string, Tone> _parts = [];
    private readonly Dictionary<string, List<(string Part, string[] Bars)>> _sections = [];
    private readonly Dictionary<string, int[]> _hands = [];
    private readonly List<Note> _notes = [];
    private float _tempo = 90, _beats = 4, _swing, _swung = 1, _space = 2, _loud, _human = 1;
    private bool _loops = true;
    private string[] _order = [];
    private Chance _chance;

    private Score(string text, Instruments instruments)
    {
        _instruments = instruments;
        _chance = new Chance(Chance.Seed(text));
        List<(string, string[])>? section = null;
        int number = 0;
        foreach (string raw in text.Split('\n'))
        {
            number++;
            string line = raw.Trim();
            if (line.Length == 0 || line.StartsWith("# ", StringComparison.Ordinal)) continue;
            try { ReadLine(line, ref section); }
            catch (FormatException error) { throw new FormatException($"line {number}: {error.Message}", error); }
        }
    }

    public static Song Read(string text, Instruments instruments) => new Score(text, instruments).Play(Chance.Seed(text));

    private void ReadLine(string line, ref List<(string, string[])>? section)
    {
        var words = line.Split(' ', 2, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        string rest = words.Length > 1 ? words[1] : "";
        int bar = line.IndexOf('|');
        if (bar > 0 && words[0] != "part")
        {
            string part = line[..bar].Trim();
            if (section == null) throw new FormatException("expected \"section NAME\" before the first bars");
            if (part != "chords" && !_parts.ContainsKey(part)) throw new FormatException($"expected a part, found \"{part}\"");
            section.Add((part, line[(bar + 1)..].TrimEnd('|').Split('|', StringSplitOptions.TrimEntries)));
            return;
        }
        switch (words[0])
        {
            case "tempo": _tempo = Number(rest); break;
            case "beats": _beats = Number(rest); break;
            case "swing": _swing = Number(rest); break;   // how late the second half of a swung stretch comes
            case "swung": _swung = Number(rest); break;   // beats in a swung stretch
            case "space": _space = Number(rest); break;
            case "loud": _loud = Number(rest); break;
            case "human": _human = Number(rest); break;   // unevenness of the players
            case "play": _order = rest.Split(' ', StringSplitOptions.RemoveEmptyEntries); break;
            case "once": _loops = false; break;           // a fanfare that rings out instead of beginning again
            case "section": _sections[rest] = section = []; break;
            case "part":
                var named = rest.Split(' ', 2, StringSplitOptions.RemoveEmptyEntries);
                if (named.Length < 2) throw new FormatException("expected \"part NAME source\"");
                _parts[named[0]] = Tone.Parse(named[1]);
                _ = _instruments.Expand(_parts[named[0]]).Count();
                break;
            default: throw new FormatException($"expected a setting or bars, found \"{words[0]}\"");
        }

        static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out float value) ? value : throw new FormatException($"expected a number, found \"{text}\"");
    }

    private Song Play(uint seed)
    {
        var tones = _parts.ToDictionary(part => part.Key, part => _instruments.Expand(part.Value).ToArray());
        float bar = 0;
        foreach (string name in _order)
        {
            if (!_sections.TryGetValue(name, out var lines)) throw new FormatException($"expected a section, found \"{name}\"");
            var chords = lines.Where(line => line.Part == "chords").SelectMany(line => line.Bars).ToArray();
            if (chords.Length == 0) throw new FormatException($"section {name}: expected chords");
            foreach (var (part, bars) in lines)
            {
                if (part == "chords") continue;
                string before = "~";
                int held = -1;
                for (int i = 0; i < chords.Length; i++)
                {
                    string text = bars[i % bars.Length] == "%" ? before : bars[i % bars.Length];
                    before = text;
                    try { PlayBar(tones[part], part, text, chords[i].Split(' ', StringSplitOptions.RemoveEmptyEntries), bar + i, ref held); }
                    catch (FormatException error) { throw new FormatException($"section {name}, {part}, bar {i + 1}: {error.Message}", error); }
                }
            }
            bar += chords.Length;
        }
        float length = bar * _beats * 60 / _tempo;
        return new Song(_notes, _loops ? length : Song.End(_notes, _space), _loops, _space, _loud, seed);
    }

    private void PlayBar(Tone[] tones, string part, string text, string[] chords, float bar, ref int held)
    {
        var words = text.Replace("[", " [ ").Replace("]", " ] ").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        int at = 0, last = held;
        Share(0, 1);
        if (at < words.Length) throw new FormatException("expected \"[\" before \"]\"");
        held = last;

        void Share(float start, float length)
        {
            int depth = 0, count = 0;
            for (int i = at; i < words.Length && !(depth == 0 && words[i] == "]"); i++)
            {
                if (depth == 0) count++;
                depth += words[i] == "[" ? 1 : words[i] == "]" ? -1 : 0;
            }
            for (int n = 0; n < count; n++, at++)
            {
                float from = start + length * n / count;
                if (words[at] == "[")
                {
                    at++;
                    Share(from, length / count);
                    if (at >= words.Length) throw new FormatException("expected \"]\", found the end");
                }
                else if (words[at] == "_") Hold(from + length / count);
                else if (words[at] != "~") last = Strike(words[at], from, length / count);
            }
        }

        float Seconds(float share)
        {
            float beat = share * _beats, within = beat % _swung / _swung, swung = within < 0.5f ? within * (1 + 2 * _swing) : 1 - (1 - within) * (1 - 2 * _swing);
            return ((beat - beat % _swung + swung * _swung) + bar * _beats) * 60 / _tempo;
        }

        void Hold(float until)
        {
            if (last < 0) return;
            float start = _notes[last].At;
            for (int i = last; i < _notes.Count; i++) _notes[i] = _notes[i] with { Held = (Seconds(until) - start) * _notes[i].Tone[Held] };
        }

        int Strike(string word, float share, float length)
        {
            float accent = word[^1] switch { '!' => 1.2f, '?' => 0.68f, 'X' => 1.2f, 'o' => 0.55f, _ => 1 };
            var harmony = Harmony.Parse(chords[Math.Min(chords.Length - 1, (int)(share * chords.Length + 0.001f))]);
            // The metre is felt in the strength of its beats; nobody plays exactly.
            float beat = share * _beats, metre = beat < 0.01f ? 1.04f : MathF.Abs(beat - MathF.Round(beat)) < 0.01f ? 0.97f : 0.88f;
            float velocity = accent * metre * (1 + 0.07f * _human * _chance.Next());
            float start = Seconds(share), late = 0.006f * _human * (_chance.Next() + 0.4f);
            int first = _notes.Count;
            foreach (string single in word.TrimEnd('!', '?').Split('+'))
                foreach (int pitch in Pitches(single, harmony, part, (int)tones[0][Octave]))
                {
                    late += 0.004f * _human; // a chord is rolled a little
                    foreach (var tone in tones)
                    {
                        var own = tone.Notes.Length > 0 ? tone.Notes[0][0] : (pitch, pitch);
                        Echoes.Add(_notes, new Note(tone, own.Item1 + tone[Up], own.Item2 - own.Item1, start + late + tone[At], (Seconds(share + length) - start) * tone[ToneSetting.Held], velocity, 0, tone[Pan]));
                    }
                }
            return first;
        }
    }

    private int[] Pitches(string word, Harmony harmony, string part, int octave)
    {
        if (word is "x" or "X" or "o") return [60];
        if (word == "b") return [harmony.BassNote(octave)];
        if (word == "c") return _hands[part] = harmony.Voicing(_hands.GetValueOrDefault(part), octave);
        if (int.TryParse(word, NumberStyles.None, CultureInfo.InvariantCulture, out int degree) && degree > 0) return [harmony.Degree(degree, octave)];
        if (Tone.TryNote(word, out int note)) return [note];
        throw new FormatException($"expected a note, degree or stroke, found \"{word}\"");
    }
}

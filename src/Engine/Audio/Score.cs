/*
 * Works in two passes: the constructor reads the whole text into settings, parts and sections, and
 * only then does Play turn the sections named by "play" into timed notes. A setting therefore
 * holds for the whole song wherever it stands, and the last one wins. Bars stay text until Play,
 * so a wrong word in them is found only if their section is played. PlayBar shares out a bar's
 * time, Strike adds to the one list of notes, and Hold later lengthens its last entries; that
 * works because each line of a section is played to its end before the next begins.
 */
using System.Globalization;
using static Engine.ToneSetting;

namespace Engine;

/// <summary>
/// Turns a score into a song. Instruments ("part NAME source settings"), sections of bars between "|", and "play" for their order.
/// A bar is shared evenly by its words; "[a b]" shares one word's time, "_" holds on, "~" rests, "%" repeats the bar before.
/// Words are notes (C5), degrees of the chord (1 3 5 8), "b" its bass, "c" all of it, drum strokes (x, soft o, strong X); "+" joins, "!"
/// and "?" are strong and soft.
/// </summary>
internal sealed class Score
{
    private readonly Instruments instruments;
    private readonly Dictionary<string, Tone> parts = [];
    private readonly Dictionary<string, List<(string Part, string[] Bars)>> sections = [];
    /// <summary>
    /// The last voicing of each part, handed to the next "c" as its starting point. It outlasts
    /// bars and sections, so the order of playing matters.
    /// </summary>
    private readonly Dictionary<string, int[]> hands = [];
    private readonly List<Note> notes = [];
    private float tempo = 90, beats = 4, swing, swung = 1, space = 2, loud, human = 1;
    private bool loops = true;
    private string[] order = [];
    private Chance chance;

    private Score(string text, Instruments instruments)
    {
        this.instruments = instruments;
        chance = new Chance(Chance.Seed(text));
        List<(string, string[])>? section = null;
        var number = 0;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var line = raw.Trim();
            if (line.Length == 0 || line.StartsWith("# ", StringComparison.Ordinal)) continue;
            try { ReadLine(line, ref section); }
            catch (FormatException error) { throw new FormatException($"line {number}: {error.Message}", error); }
        }
    }

    public static Song Read(string text, Instruments instruments) => new Score(text, instruments).Play(Chance.Seed(text));

    private void ReadLine(string line, ref List<(string, string[])>? section)
    {
        var words = line.Split(' ', 2, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var rest = words.Length > 1 ? words[1] : "";
        var bar = line.IndexOf('|');
        // A "part" line goes to the switch even if its recipe contains a "|". For bars, the part
        // has to be declared further up, except for "chords", which is no instrument.
        if (bar > 0 && words[0] != "part")
        {
            var part = line[..bar].Trim();
            if (section == null) throw new FormatException("expected \"section NAME\" before the first bars");
            if (part != "chords" && !parts.ContainsKey(part)) throw new FormatException($"expected a part, found \"{part}\"");
            // The closing "|" is cut off so that it makes no extra bar. An empty bar between two
            // others stays and is silent.
            section.Add((part, line[(bar + 1)..].TrimEnd('|').Split('|', StringSplitOptions.TrimEntries)));
            return;
        }
        switch (words[0])
        {
            case "tempo": tempo = Number(rest); break;
            case "beats": beats = Number(rest); break;
            case "swing": swing = Number(rest); break;   // how late the second half of a swung stretch comes
            case "swung": swung = Number(rest); break;   // beats in a swung stretch
            case "space": space = Number(rest); break;
            case "loud": loud = Number(rest); break;
            case "human": human = Number(rest); break;   // unevenness of the players
            case "play": order = rest.Split(' ', StringSplitOptions.RemoveEmptyEntries); break;
            case "once": loops = false; break;           // a fanfare that rings out instead of beginning again
            case "section": sections[rest] = section = []; break;
            case "part":
                var named = rest.Split(' ', 2, StringSplitOptions.RemoveEmptyEntries);
                if (named.Length < 2) throw new FormatException("expected \"part NAME source\"");
                parts[named[0]] = Tone.Parse(named[1]);
                // Expanded only for its errors: the count is dropped and Play expands again, but a
                // FormatException thrown here still gets its line number.
                _ = instruments.Expand(parts[named[0]]).Count();
                break;
            default: throw new FormatException($"expected a setting or bars, found \"{words[0]}\"");
        }

        static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw new FormatException($"expected a number, found \"{text}\"");
    }

    private Song Play(uint seed)
    {
        var tones = parts.ToDictionary(part => part.Key, part => instruments.Expand(part.Value).ToArray());
        float bar = 0;
        foreach (var name in order)
        {
            if (!sections.TryGetValue(name, out var lines)) throw new FormatException($"expected a section, found \"{name}\"");
            // The chords set a section's length, and several lines of them follow one another. A
            // part with fewer bars starts over, and bars beyond the last chord are not played.
            var chords = lines.Where(line => line.Part == "chords").SelectMany(line => line.Bars).ToArray();
            if (chords.Length == 0) throw new FormatException($"section {name}: expected chords");
            foreach (var (part, bars) in lines)
            {
                if (part == "chords") continue;
                var before = "~";
                // Index in notes of the latest stroke's first note, -1 before any. It passes from
                // bar to bar, so "_" can hold over a bar line, but not into another section.
                var held = -1;
                for (var i = 0; i < chords.Length; i++)
                {
                    // "%" takes the bar played last, not the one written before it: "% | 1" over
                    // four bars of chords gives a rest and then "1" three times.
                    var text = bars[i % bars.Length] == "%" ? before : bars[i % bars.Length];
                    before = text;
                    try
                    {
                        PlayBar(tones[part], part, text, chords[i].Split(' ', StringSplitOptions.RemoveEmptyEntries), bar + i, ref held);
                    }
                    catch (FormatException error)
                    {
                        throw new FormatException($"section {name}, {part}, bar {i + 1}: {error.Message}", error);
                    }
                }
            }
            bar += chords.Length;
        }
        // In seconds: 8 bars of 4 beats at tempo 90 last 8 * 4 * 60 / 90 = 21.3. A song that does
        // not loop takes its length from its notes instead.
        var length = bar * beats * 60 / tempo;
        return new Song(notes, loops ? length : Song.End(notes, space), loops, space, loud, seed);
    }

    private void PlayBar(Tone[] tones, string part, string text, string[] chords, float bar, ref int held)
    {
        var words = text.Replace("[", " [ ").Replace("]", " ] ").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        int at = 0, last = held;
        Share(0, 1);
        if (at < words.Length) throw new FormatException("expected \"[\" before \"]\"");
        held = last;

        // Shares a stretch, given in parts of the bar, among the words of one level; a bracket
        // counts as one word and is shared by a call of its own. All calls move the same "at", and
        // an inner one leaves it on its "]", which the loop then steps over. In "1 [3 5] _" the 3
        // starts at 1/3, the 5 at 1/2, and "_" holds the 5 to the end.
        void Share(float start, float length)
        {
            int depth = 0, count = 0;
            for (var i = at; i < words.Length && !(depth == 0 && words[i] == "]"); i++)
            {
                if (depth == 0) count++;
                depth += words[i] == "[" ? 1 : words[i] == "]" ? -1 : 0;
            }
            for (var n = 0; n < count; n++, at++)
            {
                var from = start + length * n / count;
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

        // Turns a place in the bar into seconds from the song's start. Swing moves the middle of a
        // stretch and stretches or squeezes both halves to fit, while its ends stay: with swing
        // 0.1 and swung 1, beat 2.5 becomes 2.6 and beat 2.25 becomes 2.3.
        float Seconds(float share)
        {
            float beat = share * beats, within = beat % swung / swung,
                late = within < 0.5f ? within * (1 + 2 * swing) : 1 - (1 - within) * (1 - 2 * swing);
            return ((beat - beat % swung + late * swung) + bar * beats) * 60 / tempo;
        }

        // Lengthens everything from the latest stroke to the end of the list, so all notes of a
        // chord end together but for their own Held factor. A rest does not forget the stroke: "_"
        // after "~" holds the note through the rest.
        void Hold(float until)
        {
            if (last < 0) return;
            var start = notes[last].At;
            for (var i = last; i < notes.Count; i++) notes[i] = notes[i] with { Held = (Seconds(until) - start) * notes[i].Tone[Held] };
        }

        int Strike(string word, float share, float length)
        {
            // The last character decides for the whole word, so in "x+o" both strokes are soft.
            var accent = word[^1] switch { '!' => 1.2f, '?' => 0.68f, 'X' => 1.2f, 'o' => 0.55f, _ => 1 };
            // The chords share the bar evenly, whatever the beats. The small addition keeps a
            // share rounded to just under a border from getting the chord before.
            var harmony = Harmony.Parse(chords[Math.Min(chords.Length - 1, (int)(share * chords.Length + 0.001f))]);
            // The metre is felt in the strength of its beats; nobody plays exactly.
            float beat = share * beats, metre = beat < 0.01f ? 1.04f : MathF.Abs(beat - MathF.Round(beat)) < 0.01f ? 0.97f : 0.88f;
            var velocity = accent * metre * (1 + 0.07f * human * chance.Next());
            // With human at 0 this, the roll below and the change in velocity all vanish, and
            // notes fall exactly on their time.
            float start = Seconds(share), late = 0.006f * human * (chance.Next() + 0.4f);
            var first = notes.Count;
            foreach (var single in word.TrimEnd('!', '?').Split('+'))
                foreach (var pitch in Pitches(single, harmony, part, (int)tones[0][Octave]))
                {
                    late += 0.004f * human; // a chord is rolled a little
                    foreach (var tone in tones)
                    {
                        // A tone with notes of its own sounds the first of them instead of the
                        // pitch asked for. The octave above comes from the first tone alone, so
                        // all layers of an instrument get the same pitches.
                        var (from, to) = tone.Notes.Length > 0 ? tone.Notes[0][0] : (pitch, pitch);
                        float shift = tone[Up] + tone[Vary] * chance.Next(), lasts = (Seconds(share + length) - start) * tone[Held];
                        Echoes.Add(notes, new Note(tone, from + shift, to - from, start + late + tone[At], lasts, velocity, 0, tone[Pan]));
                    }
                }
            return first;
        }
    }

    private int[] Pitches(string word, Harmony harmony, string part, int octave)
    {
        if (word is "x" or "X" or "o") return [60];
        if (word == "b") return [harmony.BassNote(octave)];
        if (word == "c") return hands[part] = harmony.Voicing(hands.GetValueOrDefault(part), octave);
        // Digits only, without a sign. A zero is no degree and goes on to the test for a note.
        if (int.TryParse(word, NumberStyles.None, CultureInfo.InvariantCulture, out var degree) && degree > 0)
            return [harmony.Degree(degree, octave)];
        if (Tone.TryNote(word, out var note)) return [note];
        throw new FormatException($"expected a note, degree or stroke, found \"{word}\"");
    }
}

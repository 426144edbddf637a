/*
 * Turns a list file into takes. Read goes down the lines and carries two settings, the speakers
 * and the time limit, which hold until a later line changes them. Any other line with words yields
 * a take for each current speaker, and a malformed one throws a UsageError.
 */
using System.Globalization;

namespace Work.Voices;

/// <summary>One file to make: who says what, in how many seconds at most.</summary>
public sealed record Take(string Name, Speaker Speaker, string Words, float Within);

/// <summary>Reads the list of a feature's spoken words.</summary>
public static class VoiceList
{
    private const float LongestLine = 6;

    public static string Folder { get; } = Path.Combine(Workshop.Root, "tools", "Voices", "Lists");

    /// <summary>
    /// Runs lazily: the file is opened and checked only while the caller enumerates, so takes above
    /// a bad line come out before its fault.
    /// </summary>
    public static IEnumerable<Take> Read(string path)
    {
        var speakers = Speaker.Players;
        var within = LongestLine;
        foreach (var (index, text) in File.ReadLines(path).Index())
        {
            var line = text.Trim();
            if (line is "" or ['#', ..]) continue;
            UsageError Fault(string what) => new($"{Path.GetFileName(path)}, line {index + 1}: {what}");

            if (line.Split((char[]?)null, 2, StringSplitOptions.TrimEntries) is not [var name, var rest]) throw Fault("a name and words.");
            if (name == "speakers")
            {
                speakers = [.. rest.Split(' ', StringSplitOptions.RemoveEmptyEntries)
                    .Select(who => Array.Find(Speaker.All, speaker => speaker.Name == who) ?? throw Fault($"nobody is called {who}."))];
            }
            else if (name == "within")
            {
                if (!float.TryParse(rest, CultureInfo.InvariantCulture, out within)) throw Fault("\"within\" takes seconds.");
            }
            else
            {
                var words = rest.Split('/', StringSplitOptions.TrimEntries);
                // Without the * every speaker's take would get the same name, and their recordings
                // would overwrite each other.
                if (speakers.Length > 1 && !name.Contains('*')) throw Fault("with several speakers the name needs a * for theirs.");
                if (words.Length != 1 && words.Length != speakers.Length) throw Fault("the same words for all, or some for each speaker.");
                // A single text serves everyone, as turn % 1 is 0; with four texts, turns 0 to 3
                // pick one each.
                foreach (var (turn, speaker) in speakers.Index())
                    yield return new(name.Replace("*", speaker.Name), speaker, words[turn % words.Length], within);
            }
        }
    }
}

using System.Text.RegularExpressions;

namespace Work.Voices;

/// <summary>
/// Gives words the melody of spoken Korean: each begins low and rises on its second syllable, unless a strong consonant lifts the first.
/// By itself espeak-ng stresses every other syllable.
/// </summary>
public static partial class Melody
{
    /// <summary>The words as espeak-ng's phonemes, with a mark before each vowel that is raised.</summary>
    /// <param name="words">What is said. "!" makes a friendly ending rise once more before it falls.</param>
    /// <param name="spell">Tells the phonemes of a few words.</param>
    public static string Of(string words, Func<string, string> spell) => Clause().Replace(words, clause =>
    {
        var spoken = StressMark().Replace(spell(clause.Groups[1].Value), "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var friendly = clause.Groups[2].Value == "!" && spoken[^1].EndsWith("jo", StringComparison.Ordinal);
        var raised = spoken.Select((word, i) => Raise(word, i == spoken.Length - 1, friendly && i == spoken.Length - 1));
        return $"[[{string.Join(' ', raised)}]]{clause.Groups[2].Value}";
    });

    private static string Raise(string word, bool isLast, bool friendly)
    {
        int count = Vowel().Count(word), number = 0;
        // A short call falls at once.
        var high = StrongStart().IsMatch(word) || count < (isLast ? 3 : 2) ? 1 : 2;
        // The voice stays up until the end, and falls there.
        var fall = !isLast || count < 3 ? 0 : friendly ? count : count - 1;
        return Vowel().Replace(word, vowel => (++number == high || number == fall ? "'" : "") + vowel.Value);
    }

    [GeneratedRegex("([^.,!?]+)([.,!?]*)")]
    private static partial Regex Clause();

    [GeneratedRegex("[',]")]
    private static partial Regex StressMark();

    [GeneratedRegex("[aeiouE@]")]
    private static partial Regex Vowel();

    // Aspirated and tense ones, s and h.
    [GeneratedRegex("^(s|h|.h|tSh|.-|tS;-)")]
    private static partial Regex StrongStart();
}

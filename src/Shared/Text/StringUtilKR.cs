using System.Text.RegularExpressions;

namespace Shared;

/// <summary>Korean particles that depend on the end of the word before them.</summary>
public static partial class StringUtilKR
{
    /// <summary>By placeholder: the form after a final consonant, and the form otherwise.</summary>
    private static readonly Dictionary<string, (string Consonant, string Vowel)> Josa = new()
    {
        ["(이)가"] = ("이", "가"),
        ["(와)과"] = ("과", "와"),
        ["(을)를"] = ("을", "를"),
        ["(은)는"] = ("은", "는"),
        ["(아)야"] = ("아", "야"),
        ["(이)여"] = ("이여", "여"),
        ["(으)로"] = ("으로", "로"),
        ["(이)라"] = ("이라", "라"),
    };

    [GeneratedRegex(@"\((?:이\)[가여라]|와\)과|을\)를|은\)는|아\)야|으\)로)")]
    private static partial Regex Placeholder();

    /// <summary>Puts the fitting particles into a text: "민수(이)가" is "민수가".</summary>
    public static string ReplaceJosa(string src) => Placeholder().Replace(src, match =>
    {
        var (consonant, vowel) = Josa[match.Value];
        if (match.Index == 0)
            return consonant;
        // The end of a colour tag, "[-]", may stand between a name and its particle.
        var before = match.Index - 1;
        while (before > 0 && src[before] is '[' or '-' or ']')
            before--;
        return (match.Value == "(으)로" ? HasJongExceptRieul(src[before]) : HasJong(src[before])) ? consonant : vowel;
    });

    /// <summary>Whether a Hangul syllable ends in a consonant.</summary>
    public static bool HasJong(char inChar) => Jong(inChar) > 0;

    public static bool HasJongExceptRieul(char inChar) => Jong(inChar) is > 0 and not 8;

    private static int Jong(char letter) => letter is >= '가' and <= '힣' ? (letter - '가') % 28 : 0;
}

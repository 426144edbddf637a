using System.Collections.Concurrent;
using System.Globalization;

namespace Server;

/// <summary>What the players are called. It is kept in memory: nobody could be served while a search reads all profiles.</summary>
public sealed class Nicknames
{
    /// <summary>Letters without ink, which are no blanks to the system.</summary>
    private const string Blanks = "\u115F\u1160\u2800\u3164\uFFA0";

    /// <summary>Who asks players for something under this name is believed.</summary>
    private const string Staff = "운영자";

    /// <summary>The letters with which a syllable begins and ends, in their order; it may end with none.</summary>
    private const string Initials = "ㄱㄲㄴㄷㄸㄹㅁㅂㅃㅅㅆㅇㅈㅉㅊㅋㅌㅍㅎ", Finals = " ㄱㄲㄳㄴㄵㄶㄷㄹㄺㄻㄼㄽㄾㄿㅀㅁㅂㅄㅅㅆㅇㅈㅊㅋㅌㅍㅎ";

    /// <summary>Letters that are written as two, and those two: who types letter by letter gets either.</summary>
    private static readonly string[] joined =
    [
        "ㅘㅗㅏ", "ㅙㅗㅐ", "ㅚㅗㅣ", "ㅝㅜㅓ", "ㅞㅜㅔ", "ㅟㅜㅣ", "ㅢㅡㅣ",
        "ㄳㄱㅅ", "ㄵㄴㅈ", "ㄶㄴㅎ", "ㄺㄹㄱ", "ㄻㄹㅁ", "ㄼㄹㅂ", "ㄽㄹㅅ", "ㄾㄹㅌ", "ㄿㄹㅍ", "ㅀㄹㅎ", "ㅄㅂㅅ",
    ];

    /// <summary>Each player's name as he wrote it, and as it is spelt.</summary>
    private readonly ConcurrentDictionary<string, (string Written, string Spelt)> names = [];
    private readonly HashSet<string> ofTheHouse;

    internal Nicknames(Accounts accounts, Neighbours neighbours)
    {
        accounts.Commit(ledger =>
        {
            foreach (var player in ledger.Players("profile"))
                Note(player, ledger.Read<Profile>(player, "profile").Nickname);
        });
        ofTheHouse = [.. neighbours.All.Select(person => person.Nickname).Append(Staff).Select(Spell)];
    }

    /// <summary>The nickname without what it cannot hold, or null when the rest is too short or too long.</summary>
    public static string? Clean(string text)
    {
        var name = string.Concat(StringUtil.EmojiFilter(text).Where(IsSeen)).Trim();
        return NicknameRule.Fits(name) ? name : null;
    }

    /// <summary>The players whose nickname has this text in it.</summary>
    public IEnumerable<(string Id, string Name)> Find(string part) => names
        .Select(entry => (entry.Key, Name: entry.Value.Written))
        .Where(entry => entry.Name.Contains(part, StringComparison.OrdinalIgnoreCase));

    /// <summary>Whether somebody has a name that reads like this one.</summary>
    /// <param name="besides">Who may be called so, and may keep the name that he has.</param>
    public bool Has(string name, string besides = "")
    {
        var spelt = Spell(name);
        return names.GetValueOrDefault(besides).Written != name
            && (ofTheHouse.Contains(spelt) || names.Any(entry => entry.Key != besides && entry.Value.Spelt == spelt));
    }

    /// <summary>Notes what a player is called once this commit is written; none forgets him.</summary>
    internal void Set(Ledger ledger, string player, string? name) => ledger.Afterwards(() =>
    {
        if (name is null)
            names.TryRemove(player, out _);
        else
            Note(player, name);
    });

    private void Note(string player, string name) => names[player] = (name, Spell(name));

    /// <summary>A name letter by letter, without blanks: so "지영" and "ㅈㅣㅇㅕㅇ" are the same.</summary>
    private static string Spell(string name) => joined.Aggregate(
        string.Concat(name.Select(Spell)).Replace(" ", "").ToUpperInvariant(), (text, letters) => text.Replace(letters[..1], letters[1..]));

    private static string Spell(char letter) => letter switch
    {
        >= '가' and <= '힣' when letter - '가' is var place =>
            $"{Initials[place / 588]}{(char)('ㅏ' + place % 588 / 28)}{Finals[place % 28]}",
        // The same letters, as some systems put syllables together.
        >= '\u1100' and <= '\u1112' => $"{Initials[letter - '\u1100']}",
        >= '\u1161' and <= '\u1175' => $"{(char)('ㅏ' + letter - '\u1161')}",
        >= '\u11A8' and <= '\u11C2' => $"{Finals[letter - '\u11A7']}",
        // The same letters half as wide, the vowels in rows of six, and Latin ones twice as wide.
        >= '\uFFA1' and <= '\uFFBE' => $"{(char)('ㄱ' + letter - '\uFFA1')}",
        >= '\uFFC2' and <= '\uFFDC' when letter - '\uFFC2' is var place => $"{(char)('ㅏ' + place / 8 * 6 + place % 8)}",
        >= '\uFF01' and <= '\uFF5E' => $"{(char)(letter - '\uFF01' + '!')}",
        _ => $"{letter}",
    };

    private static bool IsSeen(char letter) => !Blanks.Contains(letter)
        && char.GetUnicodeCategory(letter) is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.NonSpacingMark);
}

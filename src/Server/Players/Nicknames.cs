using System.Collections.Concurrent;
using System.Globalization;

namespace Server;

/// <summary>What the players are called. It is kept in memory: nobody could be served while a search reads all profiles.</summary>
public sealed class Nicknames
{
    /// <summary>Letters without ink, which are no blanks to the system.</summary>
    private const string Blanks = "\u115F\u1160\u2800\u3164\uFFA0";

    private readonly ConcurrentDictionary<string, string> names;

    internal Nicknames(Accounts accounts) => names = accounts.Commit(ledger => new ConcurrentDictionary<string, string>(
        ledger.Players("profile").Select(player => KeyValuePair.Create(player, ledger.Read<Profile>(player, "profile").Nickname))));

    /// <summary>The nickname without what it cannot hold, or null when the rest is too short or too long.</summary>
    public static string? Clean(string text)
    {
        var name = string.Concat(StringUtil.EmojiFilter(text).Where(IsSeen)).Trim();
        return NicknameRule.Fits(name) ? name : null;
    }

    /// <summary>The players whose nickname has this text in it.</summary>
    public IEnumerable<(string Id, string Name)> Find(string part) => names
        .Where(entry => entry.Value.Contains(part, StringComparison.OrdinalIgnoreCase)).Select(entry => (entry.Key, entry.Value));

    /// <summary>Whether somebody is called so.</summary>
    /// <param name="besides">Who may be called so.</param>
    public bool Has(string name, string besides = "") =>
        names.Any(entry => entry.Value.Equals(name, StringComparison.OrdinalIgnoreCase) && entry.Key != besides);

    /// <summary>Notes what a player is called once this commit is written; none forgets him.</summary>
    internal void Set(Ledger ledger, string player, string? name) => ledger.Afterwards(() =>
    {
        if (name is null)
            names.TryRemove(player, out _);
        else
            names[player] = name;
    });

    private static bool IsSeen(char letter) => !Blanks.Contains(letter)
        && char.GetUnicodeCategory(letter) is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.NonSpacingMark);
}

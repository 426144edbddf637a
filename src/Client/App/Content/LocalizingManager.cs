using System.Globalization;

namespace Client;

/// <summary>All texts that a player reads, by key, in the device's language.</summary>
public sealed class LocalizingManager : cSingletonNative<LocalizingManager>
{
    public const string csvFilename = "lang.csv";

    // Any other code in the table's first row stands for English.
    private static readonly HashSet<string> Languages =
    [
        "af", "ar", "eu", "be", "bg", "ca", "cs", "da", "nl", "en", "et", "fo", "fi", "fr", "de", "el", "he", "hu", "is", "id", "it",
        "ja", "ko", "lv", "lt", "no", "pl", "pt", "ro", "ru", "sr", "sk", "sl", "es", "sv", "th", "tr", "uk", "vi", "zh-chs", "zh-cht",
    ];

    private readonly Dictionary<string, string> dic = [];

    public LocalizingManager() => SetLanguage(App.Current.Platform.Language, App.Current.Content.ReadText(csvFilename));

    /// <summary>The text of a key; a missing one shows as "##" and the key.</summary>
    public static string GetStr(string? str) => Find(str) ?? "##" + str;

    /// <summary>The text of a key with its "{0}", "{1}" filled in.</summary>
    public static string GetStr(string? str, params object[] values)
    {
        if (Find(str) is not { } text) return "##" + str;
        try
        {
            return string.Format(CultureInfo.InvariantCulture, text, values);
        }
        catch (FormatException error)
        {
            // Newer texts come from the server at every start: a mistake in one must not keep the player from the game.
            App.Current.Log.Error($"The text {str} cannot be filled in", error);
            return text;
        }
    }

    /// <summary>For a text that may be lacking.</summary>
    public static bool Has(string str) => GetInstance().dic.ContainsKey(str);

    public static string GetLanguage(string code) => Languages.Contains(code) ? code : "en";

    /// <summary>Lays a table over the texts: what it lacks stays. A language without a column of its own takes the first one.</summary>
    public void SetLanguage(string language, string csv)
    {
        var rows = CSVParser.Parser(csv);
        if (rows.Count == 0) throw new FormatException("The table of texts is empty.");
        var column = Math.Max(1, Array.FindIndex(rows[0], 1, code => GetLanguage(code) == GetLanguage(language)));
        foreach (var row in rows)
            dic[row[0]] = (column < row.Length && row[column] != "" ? row[column] : row[1]).Replace("\\n", "\n");
    }

    private static string? Find(string? key)
    {
        if (GetInstance().dic.TryGetValue(key ?? "", out var text)) return text;
        App.Current.Log.Missing("text", key ?? "");
        return null;
    }
}

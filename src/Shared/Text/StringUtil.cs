using System.Globalization;

namespace Shared;

/// <summary>
/// Amounts, times and ids as a player reads them. Every screen takes its texts from here, so that one amount looks the same everywhere.
/// </summary>
public static class StringUtil
{
    private static readonly string[] Units = ["", "만", "억", "조", "경"];

    /// <summary>Money in Korean units, cut after two groups and never rounded: 123456789 is "1억 2345만".</summary>
    public static string ParseMoney(long num)
    {
        var amount = num < 0 ? 0 - (ulong)num : (ulong)num;
        var unit = 1UL;
        var index = 0;
        for (; amount / unit >= 10_000; index++)
            unit *= 10_000;
        if (index == 0)
            return num.ToString(CultureInfo.InvariantCulture);
        var sign = num < 0 ? "-" : "";
        var rest = amount % unit / (unit / 10_000);
        return rest == 0
            ? $"{sign}{amount / unit}{Units[index]}"
            : $"{sign}{amount / unit}{Units[index]} {rest}{Units[index - 1]}";
    }

    /// <summary>An amount without the digits that <see cref="ParseMoney(long)"/> leaves out.</summary>
    public static long AsWritten(long num)
    {
        long step = 1;
        while (num / step is >= 100_000_000 or <= -100_000_000)
            step *= 10_000;
        return num / step * step;
    }

    /// <summary>Digits in groups of three; a negative number has no groups.</summary>
    public static string GetComma(long number) =>
        number.ToString(number < 0 ? "0" : "#,0", CultureInfo.InvariantCulture);

    /// <summary>At least two digits: 7 is "07".</summary>
    public static string GetZeroNum(int n) => n <= 9 ? $"0{n}" : $"{n}";

    /// <summary>The top-bar picture of an asset type, or nothing.</summary>
    public static string GetAssetSprite(string? assetType) => assetType switch
    {
        Consts.ASSET_TYPE_CHIP => "img_top_chip",
        Consts.ASSET_TYPE_COIN => "img_top_coin",
        Consts.ASSET_TYPE_RUBY or Consts.ASSET_TYPE_FREE => "img_top_jem",
        _ => "",
    };

    public static string GetShortID(string idStr) => idStr.Length <= 8 ? idStr : idStr[..8] + "...";

    /// <summary>The text in a colour; "[+]" inside it turns to the highlight.</summary>
    public static string TextColor(string str, string color, string? color_highlight = null) =>
        color + (color_highlight == null ? str : TextColorHighlight(str, color_highlight)) + "[-]";

    public static string TextColorHighlight(string str, string color) => str.Replace("[+]", color);

    private const string Stamp = "yyyyMMddHHmmss";

    public static string DateToString(DateTime date) => date.ToString(Stamp, CultureInfo.InvariantCulture);

    public static DateTime StringToDate(string str) =>
        str == "" ? DateTime.MinValue : DateTime.ParseExact(str, Stamp, CultureInfo.InvariantCulture);

    /// <summary>The two largest parts of a time span: "1일 5시간".</summary>
    public static string GetTimeShortString(TimeSpan ts) => ts switch
    {
        { Days: > 0 } => $"{ts.Days}일 {ts.Hours}시간",
        { Hours: > 0 } => $"{ts.Hours}시간 {ts.Minutes}분",
        { Minutes: > 0 } => $"{ts.Minutes}분 {ts.Seconds}초",
        _ => $"{ts.Seconds}초",
    };

    /// <summary>Only the largest part of a time: "1일"; nothing below a second.</summary>
    public static string GetTimeLargestUnit(long seconds) => seconds switch
    {
        >= 86_400 => $"{seconds / 86_400}일",
        >= 3_600 => $"{seconds / 3_600}시간",
        >= 60 => $"{seconds / 60}분",
        >= 1 => $"{seconds}초",
        _ => "",
    };

    /// <summary>"hh:mm:ss" without the days.</summary>
    public static string GetTimeComma(TimeSpan sp) => $"{sp.Hours:00}:{sp.Minutes:00}:{sp.Seconds:00}";

    /// <summary>Reads pairs, "CHIP:1000,RUBY:5": a piece that is no pair is skipped, of equal keys the last one counts.</summary>
    public static Dictionary<string, string> ParseTypeValue(string text, char between = ',', char inside = ':')
    {
        var pairs = new Dictionary<string, string>();
        foreach (var piece in text.Split(between))
            if (piece.Split(inside) is [var key, var value])
                pairs[key] = value;
        return pairs;
    }

    /// <summary>Reads amounts. A slip must not pass for a balance: all but "KEY:amount,..." with each key once throws.</summary>
    public static Dictionary<string, long> GetMoneyData(string text)
    {
        var amounts = new Dictionary<string, long>();
        foreach (var piece in text.Split(','))
        {
            if (piece.Split(':') is not [var key, var value]
                || !long.TryParse(value, NumberStyles.Integer, CultureInfo.InvariantCulture, out var amount))
                throw new FormatException($"Expected \"KEY:amount\", found \"{piece}\" in \"{text}\".");
            if (!amounts.TryAdd(key, amount))
                throw new FormatException($"\"{key}\" stands twice in \"{text}\".");
        }
        return amounts;
    }

    /// <summary>Writes what <see cref="ParseTypeValue"/> reads.</summary>
    public static string JoinTypeValue<T>(IEnumerable<KeyValuePair<string, T>> pairs, char between = ',', char inside = ':') =>
        string.Join(between, pairs.Select(pair => string.Create(CultureInfo.InvariantCulture, $"{pair.Key}{inside}{pair.Value}")));

    /// <summary>The integers of a list "3,x,5"; what is no integer counts as 0.</summary>
    public static List<long> ParseNumberList(string str) =>
        [.. str.Split(',').Select(piece => long.TryParse(piece, CultureInfo.InvariantCulture, out var number) ? number : 0)];

    /// <summary>Leaves out emoji and private characters, which the server's names cannot hold.</summary>
    public static string EmojiFilter(string str) =>
        string.Concat(str.Where(letter =>
            char.GetUnicodeCategory(letter) is not (UnicodeCategory.Surrogate or UnicodeCategory.PrivateUse)));
}

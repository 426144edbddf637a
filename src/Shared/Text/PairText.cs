using System.Globalization;

namespace Shared;

/// <summary>Texts made of pairs: rewards and prices "CHIP:1000,RUBY:5", options "A=1&amp;B=2".</summary>
public static class PairText
{
    /// <summary>Reads what can be read: a piece that is no pair is skipped, of equal keys the last one counts.</summary>
    public static Dictionary<string, string> Read(string text, char between = ',', char inside = ':')
    {
        var pairs = new Dictionary<string, string>();
        foreach (var piece in text.Split(between))
            if (piece.Split(inside) is [var key, var value])
                pairs[key] = value;
        return pairs;
    }

    /// <summary>Reads amounts of money, where a slip must not pass for a balance: anything but "KEY:amount,..." with each key once is a FormatException.</summary>
    public static Dictionary<string, long> ReadAmounts(string text)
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

    public static string Write<T>(IEnumerable<KeyValuePair<string, T>> pairs, char between = ',', char inside = ':') =>
        string.Join(between, pairs.Select(pair => string.Create(CultureInfo.InvariantCulture, $"{pair.Key}{inside}{pair.Value}")));
}

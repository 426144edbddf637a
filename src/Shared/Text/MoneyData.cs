using System.Globalization;

namespace Shared;

/// <summary>A price or a reward: "RUBY:30".</summary>
public sealed record MoneyData(string type, long value)
{
    public const string COIN = Consts.ASSET_TYPE_COIN;
    public const string RUBY = Consts.ASSET_TYPE_RUBY;

    /// <summary>Reads a type, ":" and an amount; an amount that is no number is 0, a text without ":" is no price.</summary>
    public static MoneyData? Parse(string? text) =>
        text?.Split(':') is [var type, var amount, ..]
            ? new MoneyData(type, long.TryParse(amount, CultureInfo.InvariantCulture, out var value) ? value : 0)
            : null;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{type}:{value}");
}

using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Shared;

/// <summary>The game of cards so far, as a round's "hood" carries it.</summary>
/// <param name="Picks">In their order; never none.</param>
/// <param name="Complete">The game is over.</param>
public sealed record HoodData(List<HoodData.Pick> Picks, bool Complete)
{
    /// <summary>A card's place and value, with the multiplier and the pay once it was open.</summary>
    public sealed record Pick(int Card, int Value, int Multiplier, long Pay);

    public JsonObject Write() => new()
    {
        ["list"] = new JsonArray([.. Picks.Select(pick => (JsonNode)$"{pick.Value}:0|0:{pick.Multiplier}|0:{pick.Pay}")]),
        ["user"] = string.Join(',', Picks.Select(pick => pick.Card)),
        ["Complete"] = Complete,
    };

    /// <summary>A FormatException says what is wrong with it.</summary>
    public static HoodData Read(JsonObject hood)
    {
        var cards = (hood["user"]?.ToString() ?? "").Split(',');
        if (hood["list"] is not JsonArray list || list.Count < cards.Length)
            throw new FormatException($"The hood names {cards.Length} cards, but doesn't list as many.");
        var complete = hood["Complete"]?.GetValueKind() switch
        {
            JsonValueKind.True => true,
            JsonValueKind.False or null => false,
            var other => throw new FormatException($"\"Complete\" of the hood is true or false, not {other}."),
        };
        return new([.. cards.Zip(list, (card, item) => ReadPick(card, $"{item}"))], complete);
    }

    private static Pick ReadPick(string card, string item)
    {
        var culture = CultureInfo.InvariantCulture;
        return item.Split('|', ':') is [var first, _, _, var second, _, var third]
            && int.TryParse(card, culture, out var place) && int.TryParse(first, culture, out var value)
            && int.TryParse(second, culture, out var multiplier) && long.TryParse(third, culture, out var pay)
            ? new(place, value, multiplier, pay)
            : throw new FormatException($"A pick is a card's number and \"value:0|0:multiplier|0:pay\", not \"{card}\" and \"{item}\".");
    }
}

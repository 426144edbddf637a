namespace Shared;

/// <summary>How good the first two cards of Hold'em are: from one star to five, in halves.</summary>
public static class HD_PocketGrade
{
    private const string Ranks = "..23456789TJQKA";

    /// <summary>The graded hands, best first: the higher card first, "s" for one suit. All others have one star.</summary>
    public static readonly IReadOnlyList<(float Stars, string[] Keys)> Groups =
    [
        (5, ["AA", "KK", "QQ", "JJ", "AKs"]),
        (4.5f, ["TT", "AQs", "AJs", "AK", "KQs"]),
        (4, ["ATs", "KJs", "AQ", "99", "QJs", "KTs"]),
        (3.5f, ["88", "QTs", "A9s", "AJ", "JTs", "KQ", "A8s", "AT"]),
        (3, ["K9s", "A7s", "KJ", "A5s", "Q9s", "T9s", "77", "J9s", "A6s", "QJ", "A4s", "KT", "QT", "A3s", "K8s", "JT", "A2s", "Q8s"]),
        (2.5f, ["T8s", "K7s", "98s", "66", "J8s", "A9", "K6s", "K5s", "A8"]),
        (2, ["87s", "97s", "K4s", "Q7s", "T7s", "K9", "J7s", "T9", "55", "Q6s", "Q9", "K3s", "J9", "A7", "Q5s", "A5", "K2s"]),
        (1.5f, ["Q4s", "A6", "T6s", "J6s", "A4", "J5s", "K8", "Q3s", "44", "T8", "A3", "J8", "Q8", "K7", "A2", "K6"]),
    ];

    private static readonly Dictionary<string, float> stars = Groups.SelectMany(group => group.Keys, (group, key) => (key, group.Stars))
        .ToDictionary();

    /// <summary>The key of two cards in their order; further cards do not count.</summary>
    public static string GetPocketKey(IReadOnlyList<CardType> cards)
    {
        var key = string.Concat(cards.Take(2).Select(Rank));
        return cards.Count > 1 && key.Length == 2 && CardData.GetSuit(cards[0]) == CardData.GetSuit(cards[1]) ? key + "s" : key;
    }

    /// <summary>The stars of a key; one for all that is not graded.</summary>
    public static float GetPocketStar(string key) => stars.GetValueOrDefault(key, 1);

    /// <summary>Key and stars of two cards, whichever lies first.</summary>
    public static (string Key, float Stars) GetPocketKeyAndStar(IReadOnlyList<CardType> cards)
    {
        var key = GetPocketKey(cards);
        if (GetPocketStar(key) == 1 && cards.Count == 2) key = GetPocketKey([cards[1], cards[0]]);
        return (key, GetPocketStar(key));
    }

    private static string Rank(CardType card) =>
        CardData.GetNum(card) is var rank and >= 1 and <= 14 && card < CardType.Back ? Ranks[rank == 1 ? 14 : rank].ToString() : "";
}

namespace Shared;

/// <summary>The names of hands as players read them. Texts come from the caller's table of languages.</summary>
public static class HandNames
{
    /// <summary>The grade of a player who won because the others gave up, and of one who has nothing to show.</summary>
    public const int GiveUp = -1, None = -2;

    private static readonly Dictionary<GameType, (string Key, Type Grades, int Middle, int High)> games = new()
    {
        [GameType.Poker7] = ("poker7hand_", typeof(Poker7Hand), (int)Poker7Hand.ThreeOfAKind, (int)Poker7Hand.FourOfAKind),
        [GameType.Baduki] = ("badukihand_", typeof(BadukiHand), (int)BadukiHand.Made13, (int)BadukiHand.Third),
        [GameType.Holdem] = ("holdem_", typeof(HoldemHand), int.MaxValue, int.MaxValue),
    };

    /// <summary>The name of a grade alone.</summary>
    public static string HandToString(GameType game, int hand, Func<string, string> text)
    {
        if (hand == GiveUp) return text("ingame_winbygiveup");
        if (!games.TryGetValue(game, out var names)) return "";
        return text(names.Key + (Enum.GetName(names.Grades, (ushort)hand)?.ToLowerInvariant() ?? hand.ToString()));
    }

    /// <summary>The name of a grade with the ranks that tell it from others, such as "K,5 투페어".</summary>
    public static string GetHandString(GameType game, int hand, IReadOnlyList<CardType>? cards, Func<string, string> text)
    {
        if (hand == None) return "-";
        if (hand == GiveUp) return text("ingame_winbygiveup");
        if (!games.ContainsKey(game) || cards is null || (cards.Count == 0 && game != GameType.Poker7)) return "";
        var name = HandToString(game, hand, text);
        if (game == GameType.Baduki)
            return hand is >= (int)BadukiHand.Made13 and <= (int)BadukiHand.Golf
                ? name
                : $"{string.Join(' ', cards.Select(CardData.GetNumBaduki).Order().Select(NumToCardString))} {name}";
        if (!Enum.IsDefined(games[game].Grades, (ushort)hand)) return $"{string.Join(',', cards)} {name}";
        if (hand is (int)Poker7Hand.StraightFlush or (int)Poker7Hand.RoyalFlush or (int)Poker7Hand.BackStraight or (int)Poker7Hand.Mountain)
            return name;
        if (cards.Count == 0) return hand == (int)Poker7Hand.NoPair ? "-" : name;

        var ranks = cards.Select(CardData.GetNum).ToArray();
        var high = ranks.Max();
        var deciding = (Poker7Hand)hand switch
        {
            Poker7Hand.OnePair or Poker7Hand.ThreeOfAKind or Poker7Hand.FourOfAKind => NumToCardString(ranks[0]),
            Poker7Hand.TwoPair => string.Join(',',
                ranks.Distinct().Where(rank => ranks.Count(other => other == rank) == 2).OrderDescending().Select(NumToCardString)),
            Poker7Hand.FullHouse => string.Join(',',
                ranks.Distinct().OrderByDescending(rank => ranks.Count(other => other == rank) == 3).Select(NumToCardString)),
            // At a Hold'em table the straight from the ace to the five is five high.
            Poker7Hand.Straight when game == GameType.Holdem && high == 14 && ranks.Min() == 2 => "5",
            _ => NumToCardString(high),
        };
        return game == GameType.Holdem ? $"[{deciding}] {name}" : $"{deciding} {name}";
    }

    /// <summary>A rank as it stands on the card.</summary>
    public static string NumToCardString(int rank) => rank switch
    {
        1 or 14 => "A",
        11 => "J",
        12 => "Q",
        13 => "K",
        _ => rank.ToString(),
    };

    /// <summary>Whether a winning grade is one of the rare ones.</summary>
    public static bool IsHighWin(GameType game, int hand) => games.TryGetValue(game, out var names) && hand >= names.High;

    /// <summary>Whether a winning grade is a good one, but not rare.</summary>
    public static bool IsMiddleWin(GameType game, int hand) =>
        games.TryGetValue(game, out var names) && hand >= names.Middle && hand < names.High;
}

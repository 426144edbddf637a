namespace Client;

/// <summary>What the profile tells about one card game.</summary>
/// <param name="Type">The kind of record, see <see cref="P_GAME_INFOTYPE"/>.</param>
/// <param name="Title">The key of the game's name.</param>
/// <param name="Chips">It is played for chips too, not only for coins.</param>
/// <param name="Rows">The hands or bets of its table: their name in the record and the text that a player reads.</param>
public sealed record ProfileGame(string Type, string Title, string Icon, bool Chips, (string Key, string Text)[] Rows)
{
    public static readonly ProfileGame[] All =
    [
        new(P_GAME_INFOTYPE.POKER7, "scene_profile_common_7poker_tap", "icon/cards", true,
            Hands("poker7hand_", Poker7Hand.RoyalFlush, Poker7Hand.StraightFlush, Poker7Hand.FourOfAKind, Poker7Hand.FullHouse, Poker7Hand.Flush, Poker7Hand.Straight,
                Poker7Hand.ThreeOfAKind, Poker7Hand.TwoPair, Poker7Hand.Mountain, Poker7Hand.BackStraight, Poker7Hand.OnePair, Poker7Hand.NoPair)),
        new(P_GAME_INFOTYPE.BADUKI, "scene_profile_common_baduki_tap", "icon/game-baduki", true,
            Hands("badukihand_", BadukiHand.Golf, BadukiHand.Second, BadukiHand.Third, BadukiHand.Made5, BadukiHand.Made6, BadukiHand.Made7, BadukiHand.Made8,
                BadukiHand.Made9, BadukiHand.Made10, BadukiHand.Made11, BadukiHand.Made12, BadukiHand.Made13, BadukiHand.Base, BadukiHand.TwoBase, BadukiHand.Top)),
        new(P_GAME_INFOTYPE.BACCARAT, "game_name_baccarat", "icon/game-baccarat", false, [("PW", "Player"), ("BW", "Banker"), ("TIE", "Tie"), ("PP", "P.Pair"), ("BP", "B.Pair")]),
        new(P_GAME_INFOTYPE.HOLDEM, "game_name_holdem", "icon/game-holdem", false,
            Hands("holdem_", HoldemHand.RoyalFlush, HoldemHand.StraightFlush, HoldemHand.FourOfAKind, HoldemHand.FullHouse, HoldemHand.Flush, HoldemHand.Straight,
                HoldemHand.ThreeOfAKind, HoldemHand.TwoPair, HoldemHand.OnePair, HoldemHand.NoPair)),
    ];

    /// <summary>Bets are counted, hands are won and lost.</summary>
    public bool Bets => Type == P_GAME_INFOTYPE.BACCARAT;

    private static (string, string)[] Hands<T>(string text, params T[] hands) where T : struct, Enum =>
        [.. hands.Select(hand => (hand.ToString(), text + hand.ToString().ToLowerInvariant()))];
}

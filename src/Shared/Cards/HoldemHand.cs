namespace Shared;

/// <summary>The grades of Hold'em, weakest first; the values are those of seven-card poker.</summary>
public enum HoldemHand : ushort
{
    NoPair = 0, OnePair = 1, TwoPair = 2, ThreeOfAKind = 3, Straight = 4,
    Flush = 7, FullHouse = 8, FourOfAKind = 9, StraightFlush = 10, RoyalFlush = 11,
}

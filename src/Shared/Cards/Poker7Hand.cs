namespace Shared;

/// <summary>The grades of seven-card poker, weakest first.</summary>
public enum Poker7Hand : ushort
{
    NoPair, OnePair, TwoPair, ThreeOfAKind, Straight,
    /// <summary>A 2 3 4 5.</summary>
    BackStraight,
    /// <summary>10 J Q K A.</summary>
    Mountain,
    Flush, FullHouse, FourOfAKind, StraightFlush, RoyalFlush,
}

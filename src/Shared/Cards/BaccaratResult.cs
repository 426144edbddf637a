namespace Shared;

/// <summary>How a hand of Baccarat ended.</summary>
/// <param name="Winner">
/// The area that won: <see cref="BaccaratBettingType.PW"/>, <see cref="BaccaratBettingType.TIE"/> or
/// <see cref="BaccaratBettingType.BW"/>.
/// </param>
/// <param name="Point">The winning point; on a tie the common one.</param>
/// <param name="PlayerPair">The player side's first two cards have the same rank.</param>
/// <param name="BankerPair">The banker side's first two cards do.</param>
public readonly record struct BaccaratResult(BaccaratBettingType Winner, int Point, bool PlayerPair, bool BankerPair)
{
    /// <summary>From this point on, the first two cards of a side end the hand.</summary>
    public const int Natural = 8;

    /// <summary>A shoe opens with so many hands that nobody bets on, so that the roads have something to read.</summary>
    public const int OpeningHands = 2;

    /// <summary>Judges the cards of both sides.</summary>
    public static BaccaratResult Of(IReadOnlyList<CardType> player, IReadOnlyList<CardType> banker)
    {
        int ours = PointOf(player), theirs = PointOf(banker);
        return new(ours > theirs ? BaccaratBettingType.PW : ours == theirs ? BaccaratBettingType.TIE : BaccaratBettingType.BW,
            Math.Max(ours, theirs), IsPair(player), IsPair(banker));
    }

    /// <summary>The hand as one byte of a room's record.</summary>
    public byte Code => (byte)((Winner switch { BaccaratBettingType.PW => 0x80, BaccaratBettingType.BW => 0x40, _ => 0 })
        | (PlayerPair ? 0x20 : 0) | (BankerPair ? 0x10 : 0) | Point);

    /// <summary>Whether a bet on an area has won.</summary>
    public bool Wins(BaccaratBettingType area) =>
        area == Winner || area == BaccaratBettingType.PP && PlayerPair || area == BaccaratBettingType.BP && BankerPair;

    /// <summary>What a bet brings back, itself included. Parts of a coin are rounded up.</summary>
    public long Pay(BaccaratBettingType area, long bet, BaccaratRuleType rule) => area switch
    {
        BaccaratBettingType.PP => PlayerPair ? bet * 12 : 0,
        BaccaratBettingType.BP => BankerPair ? bet * 12 : 0,
        BaccaratBettingType.TIE => Winner == area ? bet * 9 : 0,
        _ when Winner == BaccaratBettingType.TIE => bet,
        _ when Winner != area => 0,
        BaccaratBettingType.PW => bet * 2,
        // Super Six takes no commission from the banker's wins, but pays only half for one with 6 points.
        _ when rule == BaccaratRuleType.Super6 => Point == 6 ? (bet * 3 + 1) / 2 : bet * 2,
        _ => (bet * 195 + 99) / 100,
    };

    /// <summary>The point of a side: tens and pictures count nothing, and only the last digit of the sum.</summary>
    public static int PointOf(IEnumerable<CardType> cards) => cards.Sum(CardData.GetNumBaccarat) % 10;

    /// <summary>Whether the first two cards of a side have the same rank.</summary>
    public static bool IsPair(IReadOnlyList<CardType> cards) => cards.Count >= 2 && CardData.GetNum(cards[0]) == CardData.GetNum(cards[1]);
}

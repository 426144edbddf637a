/*
 * Checks the ranking of poker and Baduki hands and the numbers that card codes stand for. Two
 * tables list hands from weakest to strongest; one loop for each asks for the value, the grade and
 * the cards that make the hand, and wants each value above the last. A full count of five-card
 * hands then tests the poker grades against known totals.
 */
namespace Tests;

public class HandRankTests
{
    /// <summary>Weakest first: every hand beats the ones above it.</summary>
    private static readonly (string Cards, Poker7Hand Grade, string HandCards)[] Poker =
    [
        ("H7 D5 C4", Poker7Hand.NoPair, "H7"),
        ("SK HQ D9 C7 H5 D3 C2", Poker7Hand.NoPair, "SK"),
        ("C9 S9 H5 D3", Poker7Hand.OnePair, "S9 C9"),
        ("C9 S9 HA D3 H4 D7 CJ", Poker7Hand.OnePair, "S9 C9"),
        ("SK DK S5 H5 C2", Poker7Hand.TwoPair, "SK DK S5 H5"),
        ("SK DK S5 H5 C4 H4 D2", Poker7Hand.TwoPair, "SK DK S5 H5"),
        ("SK DK S5 H5 C3 H3 D7", Poker7Hand.TwoPair, "SK DK S5 H5"),
        ("S2 D2 C2 HK D9 C7 H4", Poker7Hand.ThreeOfAKind, "S2 D2 C2"),
        ("S2 D3 C4 H5 D6 CK HK", Poker7Hand.Straight, "D6 H5 C4 D3 S2"),
        ("S9 D10 CJ HQ DK C3 H3", Poker7Hand.Straight, "DK HQ CJ D10 S9"),
        ("SA D2 C3 H4 D5 C6 HK", Poker7Hand.BackStraight, "SA D2 C3 H4 D5"),
        ("SA DK CQ HJ D10 C9 H8", Poker7Hand.Mountain, "SA DK CQ HJ D10"),
        ("S2 S4 S5 S7 S8 HA DA", Poker7Hand.Flush, "S8 S7 S5 S4 S2"),
        ("H2 H4 H5 H7 H9 HK HJ", Poker7Hand.Flush, "HK HJ H9 H7 H5"),
        ("S5 H5 DK CK HK D5 C2", Poker7Hand.FullHouse, "DK HK CK S5 D5"),
        ("S3 H3 D3 C3 HK DK CK", Poker7Hand.FourOfAKind, "S3 D3 H3 C3"),
        ("S9 S10 SJ SQ SK HA D2", Poker7Hand.StraightFlush, "SK SQ SJ S10 S9"),
        ("SA S2 S3 S4 S5 HA D6", Poker7Hand.StraightFlush, "SA S2 S3 S4 S5"),
        ("SA SK SQ SJ S10 S9 D2", Poker7Hand.RoyalFlush, "SA SK SQ SJ S10"),
    ];

    /// <summary>
    /// Weakest first as well. Only cards that differ in both suit and rank count together, and low
    /// cards are better: SK DK SQ HK keeps just SQ DK, and S8 D7 H6 C4 beats S8 D7 H6 C5. The cards
    /// kept are listed from the lowest up.
    /// </summary>
    private static readonly (string Cards, BadukiHand Grade, string HandCards)[] Baduki =
    [
        ("SA SK SQ SJ", BadukiHand.Top, "SA"),
        ("SK DK SQ HK", BadukiHand.TwoBase, "SQ DK"),
        ("S2 SA H3 HK", BadukiHand.TwoBase, "SA H3"),
        ("S3 D9 H4 HK", BadukiHand.Base, "S3 H4 D9"),
        ("SA D2 H3 HK", BadukiHand.Base, "SA D2 H3"),
        ("SK DQ HJ C10", BadukiHand.Made13, "C10 HJ DQ SK"),
        ("SK D2 H3 C4", BadukiHand.Made13, "D2 H3 C4 SK"),
        ("S8 D7 H6 C5", BadukiHand.Made8, "C5 H6 D7 S8"),
        ("S8 D7 H6 C4", BadukiHand.Made8, "C4 H6 D7 S8"),
        ("S5 D2 H3 C4", BadukiHand.Made5, "D2 H3 C4 S5"),
        ("S5 DA H3 C4", BadukiHand.Made5, "DA H3 C4 S5"),
        ("S5 DA H2 C4", BadukiHand.Third, "DA H2 C4 S5"),
        ("S5 DA H2 C3", BadukiHand.Second, "DA H2 C3 S5"),
        ("S4 DA H2 C3", BadukiHand.Golf, "DA H2 C3 S4"),
    ];

    /// <summary>
    /// Names must be those of CardType, or Enum.Parse throws. An empty text gives no cards, which
    /// HandNamesTests relies on.
    /// </summary>
    public static CardType[] Cards(string text) => [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Enum.Parse<CardType>)];

    /// <summary>
    /// Neighbours in the table test the tie-breaks. With kings and fives, a third pair of fours is
    /// only a kicker of 4 and loses to the hand with a 7. A-2-3-4-5 beats a king-high straight, in
    /// one suit too.
    /// </summary>
    [Fact]
    public void PokerHandsRankInOrder()
    {
        // Values start at 0 or above, so the first hand passes; equal values fail, because the
        // comparison is strict.
        var previous = -1;
        foreach (var (text, grade, made) in Poker)
        {
            var value = Poker7Rank.Value(CardSet.Of(Cards(text)));
            // The text is on both sides only so that a failure names the hand.
            Assert.Equal((text, grade), (text, Poker7Rank.Grade(value)));
            Assert.Equal(Cards(made), Poker7Rank.HandCards(Cards(text)));
            Assert.True(value > previous, text);
            previous = value;
        }
    }

    [Fact]
    public void BadukiHandsRankInOrder()
    {
        var previous = -1;
        foreach (var (text, grade, made) in Baduki)
        {
            var value = BadukiRank.Value(Cards(text));
            Assert.Equal((text, grade), (text, BadukiRank.Grade(value)));
            Assert.Equal(Cards(made), BadukiRank.HandCards(Cards(text)));
            Assert.True(value > previous, text);
            previous = value;
        }
    }

    /// <summary>
    /// The indices rise from a to e, so each of the 2,598,960 hands is met once.
    /// </summary>
    [Fact]
    public void TheFastJudgeAgreesWithTheKnownCountsOfFiveCards()
    {
        var deck = CardData.FullDeck();
        var counts = new int[12];
        for (var a = 0; a < 52; a++)
            for (var b = a + 1; b < 52; b++)
                for (var c = b + 1; c < 52; c++)
                    for (var d = c + 1; d < 52; d++)
                    {
                        // Built once for four cards, so the innermost loop only adds the fifth.
                        var four = CardSet.Of([deck[a], deck[b], deck[c], deck[d]]);
                        for (var e = d + 1; e < 52; e++) counts[(int)Poker7Rank.Grade(Poker7Rank.Value(four + deck[e]))]++;
                    }
        // Indexed by grade, weakest first. The 10,200 plain straights are split into 8,160, 1,020
        // from the ace up and 1,020 to the ace; the 40 straight flushes into 36 and 4 royal ones.
        Assert.Equal([1302540, 1098240, 123552, 54912, 8160, 1020, 1020, 5108, 3744, 624, 36, 4], counts);
    }

    /// <summary>
    /// The last two digits are the rank and the hundreds set the suit as 4 - code / 100, so 214
    /// gives 14 and 2. An ace has two codes, 101 and 114; both count 1 in Baduki and baccarat.
    /// Baccarat gives pictures 10, not 0.
    /// </summary>
    [Theory]
    [InlineData(101, "CA", 1, 1, 1, 3)]
    [InlineData(114, "CA", 14, 1, 1, 3)]
    [InlineData(214, "HA", 14, 1, 1, 2)]
    [InlineData(112, "CQ", 12, 12, 10, 3)]
    [InlineData(410, "S10", 10, 10, 10, 0)]
    [InlineData(700, "back", 0, 0, 0, -3)]
    [InlineData(903, "back", 3, 3, 3, -5)]
    [InlineData(800, "gold", 0, 0, 0, -4)]
    [InlineData(500, "Joker", 0, 0, 0, -1)]
    [InlineData(0, "None", 0, 0, 0, 4)]
    public void CodesSayWhatTheyMean(int code, string sprite, int rank, int baduki, int baccarat, int suit)
    {
        var card = (CardType)code;
        Assert.Equal((sprite, rank, baduki, baccarat, suit),
            (CardData.ToSpriteName(card), CardData.GetNum(card), CardData.GetNumBaduki(card),
            CardData.GetNumBaccarat(card), CardData.GetSuit(card)));
    }
}

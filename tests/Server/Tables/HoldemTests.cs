/*
 * Checks the rules of Holdem in two ways. Ranking, naming and the advice on which card to throw
 * away are called directly with cards written as text. Blinds, raises and all-ins are played out
 * in a HandFixture, where A is the boss, B has the small blind of 100 and C the big one of 200.
 * Each player also pays a seed of 100 first, which the amounts below depend on.
 */
using Server;

namespace Tests;

public class HoldemTests
{
    /// <summary>Each line: a hand that wins against the next.</summary>
    [Theory]
    [InlineData("SA SK SQ SJ S10 H2 C3", "H9 H8 H7 H6 H5 SA CA")]
    [InlineData("HA H2 H3 H4 H5 CK DK", "C9 D9 H9 S9 SA D2 C3")]
    [InlineData("CA DK HQ SJ C10 D3 H3", "C6 D5 H4 S3 C2 DA H9")]
    [InlineData("C6 D5 H4 S3 C2 DA H9", "C5 D4 H3 S2 CA HK DK")]
    [InlineData("C5 D4 H3 S2 CA HK DK", "C8 D8 H8 SA CK D2 H3")]
    public void StraightsRankByTheirHighestCard(string better, string worse) =>
        Assert.True(HoldemRank.Value(CardSet.Of(Cards(better))) > HoldemRank.Value(CardSet.Of(Cards(worse))));

    /// <summary>
    /// The rows are two pairs with a kicker, a board that beats both own cards, and a straight in
    /// which the ace counts low, so that the 5 decides. Where deciding is null the name is not
    /// checked.
    /// </summary>
    [Theory]
    [InlineData("C9 DA", "H9 SA CK D2 H3", "SA,DA,C9,H9,CK", "A,9")]
    [InlineData("C2 D3", "SA SK SQ SJ S10", "SA,SK,SQ,SJ,S10", null)]
    [InlineData("CA D7", "H2 S3 C4 D5 HK", "CA,D5,C4,S3,H2", "5")]
    public void FiveCardsMakeTheHand(string own, string board, string made, string? deciding)
    {
        CardType[] cards = [.. Cards(own), .. Cards(board)];
        var hand = HoldemRank.HandCards(cards);
        Assert.Equal(made.Split(',').Order(), hand.Select(card => card.ToString()).Order());
        // The last argument returns each key as its own text, so only the ranks in brackets are
        // compared and no translation is needed.
        var name = HandNames.GetHandString(GameType.Holdem, (int)HoldemRank.Grade(HoldemRank.Value(CardSet.Of(cards))), hand, key => key);
        if (deciding != null) Assert.StartsWith($"[{deciding}] ", name);
    }

    /// <summary>
    /// When nobody can bet any more, hands and board are turned over at once; before that a player sees only his own cards.
    /// </summary>
    [Fact]
    public void AllInRunsTheBoardOut()
    {
        var table = new HandFixture(GameType.Holdem, 3, "S2 SA HA C2 CA D7 H3 H4 H5 D9 D10", moneys: [1000, 700, 5000]);
        // One comparison covers both cases: B's own first card must be open, and that of the
        // others must be the back.
        Assert.All(table.Last<GS2C_NOTI_GAME_START>("B").PlayerInfos, player =>
            Assert.Equal(player.PlayerId != "B", player.Cards[0].Card == CardType.Back));
        Assert.True(table.Bet(BettingType.Max));
        Assert.True(table.Bet(BettingType.Call));
        Assert.True(table.Bet(BettingType.Call));
        // Only C has money left, with nobody to bet against, so the hand ends without another
        // request.
        Assert.Equal("over", table.Turn);
        var shown = table.Last<GS2C_NOTI_DRAW_CARD>("B");
        Assert.Equal(((int)HoldemGameStep.Showdown, 5), (shown.GameStep, shown.Community.Length));
        Assert.All(shown.CardInfos, hand => Assert.DoesNotContain(hand.Cards, card => card.Card == CardType.Back));
        Assert.Equal(table.Hand.Pot, table.Hand.Seats.Sum(seat => seat.Won));
        // Nobody called what C did not have to answer.
        Assert.Equal((1000L, 700L), (table["A"].TotalMoney, table["B"].TotalMoney));
        Assert.Equal(1000, table["C"].TotalMoney);
    }

    /// <summary>
    /// FreeBet is all that the player puts in now, the call included. A calls 200 and raises by at
    /// least 200, hence 400. After 1000 from A, B with 100 in owes 900 and raises by at least 800,
    /// hence 1700. 999_900 is everything A has left after the seed and is still refused, so there
    /// is an upper limit too.
    /// </summary>
    [Theory]
    [InlineData(399, false)]
    [InlineData(400, true)]
    [InlineData(999_900, false)]
    // After a raise by 800 the next one is at least as high.
    [InlineData(1699, false, 1000)]
    [InlineData(1700, true, 1000)]
    public void AFreeRaiseStaysWithinItsLimits(long raise, bool allowed, long before = 0)
    {
        var table = new HandFixture(GameType.Holdem, 3);
        bool Raise(long money) =>
            table.Act(table.Hand.Phase!.Deciding.First(), new C2GS_BETTING { Betting = BettingType.HoldemFree, FreeBet = money });
        if (before > 0) Assert.True(Raise(before));
        Assert.Equal(allowed, Raise(raise));
    }

    /// <summary>B goes all in with less than a full raise: A, who has called, may answer but not raise again.</summary>
    [Fact]
    public void AShortAllInDoesNotOpenTheBettingAgain()
    {
        // Seed and small blind leave B 200, so his all-in brings his bet to 300, only 100 above
        // the big blind.
        var table = new HandFixture(GameType.Holdem, 3, moneys: [10_000, 400, 10_000]);
        table.Bet(BettingType.Call);
        table.Bet(BettingType.Max);
        Assert.Equal("C Die Call Double Quarter Half HoldemFree Max", table.Turn);
        table.Bet(BettingType.Call);
        Assert.Equal("A Die Call", table.Turn);
    }

    /// <summary>
    /// The seed leaves C 50 for a blind of 200, yet A still has to call the full 200.
    /// </summary>
    [Fact]
    public void AShortBigBlindDoesNotMakeItCheaperForTheOthers()
    {
        var table = new HandFixture(GameType.Holdem, 3, moneys: [10_000, 10_000, 150]);
        Assert.Equal(50, table["C"].BetMoney);
        table.Bet(BettingType.Call);
        Assert.Equal(200, table["A"].BetMoney);
    }

    [Fact]
    public void WithAChoiceEverybodyThrowsOneOfThreeCardsAway()
    {
        Assert.Equal((CardType.None, CardType.D7), HoldemAdvice.Choice(Cards("SA D7 SK")));
    }

    /// <summary>
    /// Splits at single spaces and keeps empty pieces, so a double space or an empty text makes the
    /// parse throw.
    /// </summary>
    private static CardType[] Cards(string text) => [.. text.Split(' ').Select(Enum.Parse<CardType>)];
}

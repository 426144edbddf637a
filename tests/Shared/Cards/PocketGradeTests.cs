/*
 * Checks the key and the stars of two pocket cards, and the number of graded keys.
 */
namespace Tests;

public class PocketGradeTests
{
    /// <summary>
    /// A trailing s marks one suit and T a ten. King and ace give "AK" in either order, but 7 and 2
    /// are keyed "27". Cards face down have no key and get 1.
    /// </summary>
    [Theory]
    [InlineData(CardType.SA, CardType.SK, "AKs", 5)]
    [InlineData(CardType.HK, CardType.SA, "AK", 4.5f)]
    [InlineData(CardType.C10, CardType.C9, "T9s", 3)]
    [InlineData(CardType.C10, CardType.D10, "TT", 4.5f)]
    [InlineData(CardType.H7, CardType.C2, "27", 1)]
    [InlineData(CardType.Back, CardType.Back, "", 1)]
    public void TwoCardsHaveTheirStars(CardType first, CardType second, string key, float stars) =>
        Assert.Equal((key, stars), HD_PocketGrade.GetPocketKeyAndStar([first, second]));

    [Fact]
    public void EightyFourHandsAreGraded() => Assert.Equal(84, HD_PocketGrade.Groups.SelectMany(group => group.Keys).Distinct().Count());
}

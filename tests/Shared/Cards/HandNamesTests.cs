/*
 * Checks the texts and win classes that HandNames gives for a game's hand number. Looking up a
 * text key returns the key itself, so the expected strings show which key was chosen and how the
 * ranks were put before it.
 */
namespace Tests;

public class HandNamesTests
{
    /// <summary>
    /// Ranks follow their worth, not the order of the cards: fives and kings give "K,5", while
    /// Baduki counts upward from the ace. An ace is high in a flush but low in A-2-3-4-5, which is
    /// named by its 5. A number without a name, such as 20, shows the cards and the bare number.
    /// </summary>
    [Theory]
    [InlineData(GameType.Poker7, 1, "H9 S9", "9 poker7hand_onepair")]
    [InlineData(GameType.Poker7, 2, "H5 S5 HK SK", "K,5 poker7hand_twopair")]
    [InlineData(GameType.Poker7, 8, "H5 S5 HK SK DK", "K,5 poker7hand_fullhouse")]
    [InlineData(GameType.Poker7, 7, "H5 H7 HA HK H2", "A poker7hand_flush")]
    [InlineData(GameType.Poker7, 11, "", "poker7hand_royalflush")]
    [InlineData(GameType.Poker7, 0, "", "-")]
    [InlineData(GameType.Poker7, 20, "H5 S5", "H5,S5 poker7hand_20")]
    [InlineData(GameType.Holdem, 4, "HA S2 H3 S4 D5", "[5] holdem_straight")]
    [InlineData(GameType.Holdem, 4, "HA SK HQ SJ D10", "[A] holdem_straight")]
    [InlineData(GameType.Holdem, 5, "HA SK", "HA,SK holdem_5")]
    [InlineData(GameType.Holdem, 11, "", "")]
    [InlineData(GameType.Baduki, 0, "H9 SA D4 C7", "A 4 7 9 badukihand_top")]
    [InlineData(GameType.Baduki, 14, "H9", "badukihand_golf")]
    [InlineData(GameType.Baduki, -2, "", "-")]
    [InlineData(GameType.Holdem, -1, "", "ingame_winbygiveup")]
    [InlineData(GameType.Baccarat, 3, "H9", "")]
    public void HandsAreNamedWithTheirRanks(GameType game, int hand, string cards, string expected) =>
        Assert.Equal(expected, HandNames.GetHandString(game, hand, HandRankTests.Cards(cards), key => key));

    /// <summary>
    /// The rows sit on both sides of each limit: 12 is high and 11 middle in Baduki, 9 and 8 in
    /// Poker7.
    /// </summary>
    [Theory]
    [InlineData(GameType.Baduki, 12, true, false)]
    [InlineData(GameType.Baduki, 11, false, true)]
    [InlineData(GameType.Baduki, 2, false, false)]
    [InlineData(GameType.Poker7, 9, true, false)]
    [InlineData(GameType.Poker7, 8, false, true)]
    [InlineData(GameType.Poker7, -1, false, false)]
    [InlineData(GameType.Holdem, 11, false, false)]
    public void WinsHaveAClass(GameType game, int hand, bool high, bool middle) =>
        Assert.Equal((high, middle), (HandNames.IsHighWin(game, hand), HandNames.IsMiddleWin(game, hand)));
}

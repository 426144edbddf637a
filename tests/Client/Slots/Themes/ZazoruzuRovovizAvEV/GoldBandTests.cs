/*
 * Checks which piece of the gold band (upper end, middle, lower end or none) lies behind a cell,
 * given the wilds near it. Three functions are covered: Resting sees one column alone, Landing
 * also gets two cells above and two below, and Entering decides for a single cell of a turning
 * reel. Entering takes the cell itself first, then the two below it and then the two above,
 * nearest first, so the strip's indexes are passed as 2, 3, 4, 1, 0.
 */
using Client.Slots.ZazoruzuRovovizAvEV;

namespace Tests;

// Columns from the top, W for a wild; pieces by their first letters.
public sealed class GoldBandTests
{
    /// <summary>
    /// In "....W" the band begins two cells above the wild, giving U at the third cell. In "..W.."
    /// it fills the column, and the edge cells are expected as middles, not as ends.
    /// </summary>
    [Theory]
    [InlineData(".W...", "MMMDN")]
    [InlineData("..W..", "MMMMM")]
    [InlineData("....W", "NNUMM")]
    [InlineData(".....", "NNNNN")]
    public void AColumnAtRestIsGoldTwoCellsRoundItsWilds(string column, string pieces) =>
        Assert.Equal(pieces, Letters(GoldBand.Resting(Ids(column))));

    /// <summary>
    /// In "W...W" the centre cell is two away from both wilds and is expected as an upper end.
    /// </summary>
    [Theory]
    [InlineData("W.", ".....", "..", "DNNNN")]
    [InlineData(".W", ".....", "..", "MDNNN")]
    [InlineData("..", ".....", "WW", "NNNUM")]
    [InlineData("..", ".....", ".W", "NNNNU")]
    [InlineData("..", "..W..", "W.", "UMMMD")]
    [InlineData("..", "W...W", "..", "MMUMM")]
    [InlineData("..", ".W.W.", "..", "MMMMM")]
    public void ALandingColumnAlsoKnowsTheWildsBeyondItsEnds(string above, string column, string below, string pieces) =>
        Assert.Equal(pieces, Letters(GoldBand.Landing(Ids(above), Ids(column), Ids(below))));

    // The two that come next, the one that enters, and the two below it.
    [Theory]
    [InlineData("W....", BG_TYPE.DOWN)]
    [InlineData(".W...", BG_TYPE.MIDDLE)]
    [InlineData("..W..", BG_TYPE.MIDDLE)]
    [InlineData("...W.", BG_TYPE.MIDDLE)]
    [InlineData("W..W.", BG_TYPE.DOWN)]
    [InlineData(".W..W", BG_TYPE.UP)]
    public void ATurningReelLaysTheBandAheadOfItsWilds(string strip, BG_TYPE piece) =>
        Assert.Equal(piece, GoldBand.Entering(strip[2] == 'W', strip[3] == 'W', strip[4] == 'W', strip[1] == 'W', strip[0] == 'W'));

    /// <summary>
    /// Nine stands for the wild and four for any other symbol.
    /// </summary>
    private static int[] Ids(string cells) => [.. cells.Select(cell => cell == 'W' ? 9 : 4)];

    /// <summary>
    /// Works because UP, MIDDLE, DOWN and NONE differ in their first letters.
    /// </summary>
    private static string Letters(BG_TYPE[] pieces) => string.Concat(pieces.Select(piece => piece.ToString()[0]));
}

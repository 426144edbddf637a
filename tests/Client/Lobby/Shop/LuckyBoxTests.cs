/*
 * Checks the two readers behind the lucky boxes with tables of short texts:
 * UIShopTabLuckyBox.Boxes, which sorts products into boxes by their keys, and LuckyBoxRewardData,
 * which turns reward text into what the player reads. xUnit builds the class anew for each case,
 * so each has its own App, disposed when the case ends.
 */
using Client.Lobby.Shop;

namespace Tests;

public class LuckyBoxTests : IDisposable
{
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// An order of -1 hides a draw, yet a box in which each draw has -1 keeps them. A key needs
    /// exactly one underscore: NORMAL and A_B_C make no box.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("NORMAL:0 A_B_C:0", "")]
    [InlineData("NORMAL_FREE:0 NORMAL_01:0 NORMAL_11:0", "NORMAL=NORMAL_FREE,NORMAL_01,NORMAL_11")]
    [InlineData("NORMAL_FREE:-1 NORMAL_01:0 NORMAL_11:0 MEMBER_01:3", "NORMAL=NORMAL_01,NORMAL_11 MEMBER=MEMBER_01")]
    [InlineData("MEMBER_FREE:-1 MEMBER_01:-1 MEMBER_11:-1", "MEMBER=MEMBER_FREE,MEMBER_01,MEMBER_11")]
    public void HiddenDrawsAreLeftOutUnlessABoxHasNoOthers(string catalogue, string boxes)
    {
        var products = catalogue.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(entry => entry.Split(':'))
            .ToDictionary(entry => entry[0], entry => new P_Product { order = int.Parse(entry[1]) });
        Assert.Equal(boxes,
            string.Join(' ', UIShopTabLuckyBox.Boxes(products).Select(box => $"{box.Name}={string.Join(',', box.Products.Keys)}")));
    }

    /// <summary>
    /// An unknown avatar loses its name but keeps its days; text without exactly one colon gives
    /// null.
    /// </summary>
    [Theory]
    [InlineData("CHIP:100000", "CHIP|10만 칩|False")]
    [InlineData("CHIP:", "CHIP|0 칩|False")]
    [InlineData("AVATAR:AVT03*30@FREE", "AVATAR|밤의 신사 30일|True")]
    [InlineData("AVATAR:AVT03", "AVATAR||False")]
    [InlineData("AVATAR:nobody*7", "AVATAR| 7일|False")]
    [InlineData("GIRLCHAR:GCR01*7", "GIRLCHAR|유나 7일|False")]
    [InlineData("CARD:red*5", "CARD|red 5일|False")]
    [InlineData("SOMETHING:1", "SOMETHING||False")]
    [InlineData("CHIP", null)]
    [InlineData("CHIP:1:2", null)]
    public void RewardsAreRead(string text, string? expected)
    {
        var reward = LuckyBoxRewardData.ParsReward(text);
        Assert.Equal(expected, reward == null ? null : $"{reward.rwdType}|{reward.strTitle}|{reward.bonus}");
    }

    /// <summary>
    /// Three rewards come back as one item, not three.
    /// </summary>
    [Theory]
    [InlineData("CHIP:1", 1)]
    [InlineData("CHIP:1,COIN:2", 2)]
    [InlineData("CHIP:1,COIN:2,RUBY:3", 1)]
    public void AnEntryHoldsOneRewardOrTwo(string entry, int count) => Assert.Equal(count, LuckyBoxRewardData.ParsEntry(entry).Count);
}

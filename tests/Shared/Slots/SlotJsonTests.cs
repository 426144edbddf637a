/*
 * Checks that SlotJson reads a round despite loose forms, and turns down what is not one with a
 * single kind of exception.
 */
namespace Tests;

public class SlotJsonTests
{
    /// <summary>
    /// The same amount comes as a number and as a text. TOTAL is put in afterwards, which spares
    /// the JSON's braces any escaping.
    /// </summary>
    [Theory]
    [InlineData("5000")]
    [InlineData("\"5000\"")]
    public void ARoundIsReadWhateverFormItsAmountsHave(string totalBet)
    {
        var round = SlotJson.Read<SlotResultData>("""
            {"winningCoin":6000,"slotState":{"nextSubGameKey":"base","totalBet":TOTAL},"spinResult":{"subGameKey":"base","bet":5000,
            "spin":{"lineBet":200,"window":[[1,2,3]],"windowLabel":[["","MINI",""]],"unknown":{"a":[1]},
            "winPayLine":[{"Symbol":3,"Num":3,"Earning":6000,"Multi":1,"LineIndex":4}],"option":{"RESPIN_STARTCOUNT":3,"CURRENT_PAY":"70","FORTUNEX2":"RANDOM"}}}}
            """.Replace("TOTAL", totalBet));
        Assert.Equal((5000, 6000), (round.slotState!.totalBet, round.spinResult!.spin!.winPayLine![0].Earning));
        var spin = round.spinResult.spin;
        // Options mix numbers and texts: "70" reads as 70, and the missing CURRENT_BET_X gives the
        // default passed along.
        Assert.Equal((3, 70, 1), (spin.Option("RESPIN_STARTCOUNT"), spin.Option("CURRENT_PAY"), spin.Option("CURRENT_BET_X", 1)));
        Assert.Equal("RANDOM", spin.OptionText("FORTUNEX2"));
        Assert.Null(round.spinResult.respin);
    }

    /// <summary>
    /// "null" is valid JSON, yet it must throw as well rather than come back as a null round.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("[]")]
    [InlineData("""{"spinResult":{"spin":{"window":7}}}""")]
    public void WhatIsNoRoundIsRefused(string text) => Assert.Throws<FormatException>(() => SlotJson.Read<SlotResultData>(text));
}

/*
 * Checks the form of a web reply, the name of its type, a bar and then JSON, in both directions
 * and with damaged input.
 */
namespace Tests;

public class WebCodecTests
{
    [Fact]
    public void AReplyKeepsItsFieldsAndWhatIsLeftOutStaysEmpty()
    {
        // Only the first bar separates, since the nickname holds one too. Unknown fields are
        // passed over, and absent ones stay null and are written out as null.
        var reply = (ToC_LOBBY)WebCodec.ReadReply("""
            ToC_LOBBY|{"C_SettingData":{"NICKNAME":"민|수"},"C_MembershipPlan":{"type":"GOLD","leftSec":null},"C_EventData":{"EVT_A":{"GOAL":"3"}},
            "C_CostumeData":{"CTE01":{"unknown":1}},"notAField":[1,2]}
            """);

        Assert.Equal("민|수", reply.C_SettingData!["NICKNAME"]);
        Assert.Null(reply.C_MembershipPlan!.leftSec);
        Assert.Equal("3", reply.C_EventData!["EVT_A"]["GOAL"]);
        Assert.Contains("CTE01", reply.C_CostumeData!.Keys);
        Assert.Null(reply.C_PlayerData);
        Assert.Contains("\"C_PlayerData\":null", WebCodec.WriteReply(reply));
        Assert.Equal("민|수", ((ToC_LOBBY)WebCodec.ReadReply(WebCodec.WriteReply(reply))).C_SettingData!["NICKNAME"]);
    }

    /// <summary>
    /// Whether the bar, the JSON or the type is at fault, the caller has a single exception to
    /// catch. System.Object exists but is no reply, so a name must not lead to just any type.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("<html>busy</html>")]
    [InlineData("ToC_LOBBY{}")]
    [InlineData("ToC_LOBBY|")]
    [InlineData("ToC_LOBBY|null")]
    [InlineData("ToC_LOBBY|{\"C_PlayerData\":{\"CHIP\":\"GA")]
    [InlineData("ToC_NOTHING|{}")]
    [InlineData("ToC_PACKETBASE|{}")]
    [InlineData("System.Object|{}")]
    public void AnUnreadableReplyIsOneKindOfError(string line) =>
        Assert.Throws<FormatException>(() => WebCodec.ReadReply(line));
}

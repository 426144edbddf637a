using System.Globalization;

namespace Server;

/// <summary>Draws and pays lottery tickets; the client only uncovers them.</summary>
/// <param name="source">Names the source of chance.</param>
internal sealed class LotteryTickets(ServerContext context, string source)
{
    private readonly Random chance = context.Chance(source);
    private readonly Lottery lottery = new(context.Tables, "lottery");

    /// <summary>Whether this is a grade of ticket, such as "LOTTERYTICKET_ROYAL".</summary>
    public bool IsGrade(string reward) => lottery[reward].Any();

    /// <summary>Refuses when the wallet is full into which such a ticket pays.</summary>
    public void DemandRoom(WebCall call, string grade) => HoldingLimit.Demand(call, KindOf(grade) == "COIN" ? Asset.Coin : Asset.Chip);

    /// <summary>Gives a ticket's prize and puts the ticket into the reply.</summary>
    public void Open(WebCall call, ToC_PACKETBASE reply, string grade)
    {
        DemandRoom(call, grade);
        var reward = lottery.Draw(grade, chance);
        var kind = KindOf(grade);
        Reward.GiveDrawn(call, reward, grade);
        var most = lottery[grade].Max(prize => StringUtil.GetMoneyData(prize.REWARD)[kind]).ToString(CultureInfo.InvariantCulture);
        (reply.C_PopupList ??= []).Add(new()
        {
            type = Consts.POPUP_LOTTERY_TICKET,
            title = grade,
            options = new() { ["METHOD"] = "ADVERTISING", ["REWARD"] = reward, [$"REWARD_{kind}_MAX"] = most },
        });
    }

    // One grade holds one kind of money.
    private string KindOf(string grade) => lottery[grade].First().REWARD.Split(':')[0];
}

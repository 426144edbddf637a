namespace Server;

/// <summary>
/// The piggy bank: while the player plays for chips, chips are saved for him; each step is larger, and all but the first cost something.
/// </summary>
internal sealed class PiggyBank(ServerContext context) : LobbyEvent(context)
{
    /// <summary>For so many chips in bets one is saved.</summary>
    private const long BetsForOne = 20;

    private sealed class Step
    {
        public long GOAL = 1;
        public string PRICE = "";
    }

    /// <summary>Remembered for each week.</summary>
    private sealed class Bank
    {
        public int Opened;
        /// <summary>The chips of the opened steps.</summary>
        public long Paid;
    }

    private readonly List<Step> steps = context.Tables.Read<Step>("event_piggy");

    public override IReadOnlyCollection<string> Ids => [Consts.EVT_PIGGYBANK];

    public override IEnumerable<(string Id, P_Event State)> Show(WebCall call)
    {
        var bank = call.Read<Bank>(Week("event piggy"));
        var state = new P_Event
        {
            ["LEFTSEC"] = Text(Calendar.LeftOfWeek(Context)),
            ["RCVD"] = Text(bank.Opened),
            ["PROG"] = Text(bank.Opened == steps.Count ? 0 : Math.Min(Saved(call, bank), steps[bank.Opened].GOAL)),
            ["STEP_COUNT"] = Text(steps.Count),
            ["NOTICE"] = "PIGGYBANK",
        };
        foreach (var (place, step) in steps.Index())
            state[$"STEP_{place + 1}"] = $"GOAL={step.GOAL}&PRICE={step.PRICE}";
        yield return (Consts.EVT_PIGGYBANK, state);
    }

    public override void Take(WebCall call, string id, string value)
    {
        var bank = call.Read<Bank>(Week("event piggy"));
        if (bank.Opened == steps.Count || value != Text(bank.Opened + 1))
            throw Taken;
        var step = steps[bank.Opened];
        if (Saved(call, bank) < step.GOAL)
            throw NotYet;
        Price.Pay(call, step.PRICE, "piggy bank");
        Reward.Give(call, $"CHIP:{step.GOAL}", "piggy bank");
        bank.Opened++;
        bank.Paid += step.GOAL;
        call.Write(Week("event piggy"), bank);
    }

    private long Saved(WebCall call, Bank bank) =>
        PlayTotals.Read(call.Ledger, call.Player).Since(Calendar.Week(Context)).Where(sum => sum.Asset == Asset.Chip)
            .Sum(sum => sum.Bet) / BetsForOne - bank.Paid;
}

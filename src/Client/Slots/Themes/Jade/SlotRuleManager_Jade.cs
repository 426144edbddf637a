namespace Client.Slots.Jade;

/// <summary>The rules with what the four jackpots pay.</summary>
public sealed class SlotRuleManager_Jade(SlotMachine machine) : SlotRuleManager(machine)
{
    public JacpotRatio_Jade.Info JacpotRatioJade { get; private set; } = new([], []);

    /// <summary>Rules without all their jackpots fail before any of them holds.</summary>
    public override void ParseSlotRuleData(ToC_SLOTMACHINE_INFO data)
    {
        SetParseJackpotRatio(data.data ?? "");
        base.ParseSlotRuleData(data);
    }

    public override long ProjectClassificationJackpotValue(int ratio) => LineBetMoney * ratio;

    /// <summary>What a jackpot pays at the present bet, in the base game or in free spins.</summary>
    public long GetWinMoneyJackpot(ESTATE_JACKPOT jackpotType, bool free) =>
        ProjectClassificationJackpotValue(JacpotRatioJade.Ratio(jackpotType, free));

    protected override void ProjectClassificationJackpotData()
    {
        base.ProjectClassificationJackpotData();
        foreach (var grade in Enumerable.Reverse(Consts_Jade.Grades))
        {
            string word = $"{grade}", picture = $"InTopUI_Jackpot_{word[0]}{word[1..].ToLowerInvariant()}";
            list_base_jackpot.Add(new(picture, JacpotRatioJade.Ratio(grade, free: false)));
            list_free_jackpot.Add(new(picture, JacpotRatioJade.Ratio(grade, free: true)));
        }
    }

    private void SetParseJackpotRatio(string json) =>
        JacpotRatioJade = SlotJson.Read<JacpotRatio_Jade>(SlotJson.Read<SlotRuleData>(json).misc)?.JADE_JACKPOT
            is { PAID.Length: >= 4, FREE.Length: >= 4 } ratios
            ? ratios
            : throw new FormatException("The rules name four ratios each in misc.JADE_JACKPOT.PAID and FREE.");
}

/*
 * Restores the state of this machine when the player comes back, from the rounds in SlotRuleData.
 * ServerExceptionHandling recovers multiplier, kind and pending doubling into the manager, while
 * ParseSlotRuleData brings meters and badges into line with them.
 */
using static Shared.Consts_Prosper88;

namespace Client.Slots.Prosper88;

/// <summary>Finds the multiplier, the kind and the fortunes of the free spins that the player left.</summary>
public sealed class SlotRuleManager_Prosper88(Prosper88Slot machine) : SlotRuleManager(machine)
{
    /// <summary>
    /// The order is a priority: readers take the first match, so prevWindow wins over prevResult,
    /// and null rounds drop out.
    /// </summary>
    private IEnumerable<SlotSpinResultData> Rounds =>
        new[] { SlotRuleData.prevWindow, SlotRuleData.prevResult }.OfType<SlotSpinResultData>();

    public override void ParseSlotRuleData(ToC_SLOTMACHINE_INFO data)
    {
        base.ParseSlotRuleData(data);
        machine.BaseReels.Meter.ReSetTextAccrueMultiple();
        machine.FreeReels.Meter.ReSetTextAccrueMultiple();
        machine.FreeReels.InitSymbolMultiples();
        // IsMaxFortune takes the smaller of the two, so a restored cap counts only if both agree.
        machine.Manager.AccrueMultiple = machine.Manager.CurrentBetX;
        machine.Reels.Meter.SetTextAccrueMultiple(machine.Manager.GetTextCurrentBex());
    }

    /// <summary>The fortune that a cell had when the player left; 1 without any.</summary>
    public int GetRuleWildMultiTrim(Cell cell) =>
        Rounds.Select(round => Result.View(round.spin).wildMultiTrim).FirstOrDefault(fortunes => fortunes != null) is { } last
            ? last.ElementAtOrDefault(cell.col)?.ElementAtOrDefault(cell.row) ?? 0
            : 1;

    protected override void ServerExceptionHandling()
    {
        var manager = machine.Manager;
        var open = NextSlotSubGameKey == GAME_TYPE_FREE_BASIC;
        manager.CurrentBetX = Rounds.FirstOrDefault(round => round.spin?.option?[CURRENT_BET_X] != null)?.spin!.Option(CURRENT_BET_X) ?? 0;
        manager.SelectFreeSpinType = open ? SlotManager_Prosper88.KindOf(Rounds.FirstOrDefault() ?? new()) : ETYPE_FREESPIN.NONE;
        // During play ScatterWinEffectState sets this flag; here it is rebuilt from the last
        // result, which must itself be a free spin that added more.
        manager.IsDoubleFortunePoints = open && SlotRuleData.prevResult is { subGameKey: GAME_TYPE_FREE_BASIC, spin.addFreeSpinNum: > 0 };
    }
}

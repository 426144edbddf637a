namespace Client.Slots.ZizuZoDu;

/// <summary>Lines may begin with the scatter, which is wild too; the box of a split symbol is parted like the symbol.</summary>
public sealed class SlotPayLineManager_ZizuZoDu(SlotMachine machine) : SlotPayLineManager(machine)
{
    protected override bool IsUseLineCheck(int symbolId, bool isAll) => isAll ? Tuning.isUseAllWinLine : Tuning.isUseWinLine;

    protected override bool HasMiddleLine(Symbol symbol) => symbol is Symbol_ZizuZoDu { isHalfSymbol: true };
}

using Client.Ui;

namespace Client.Slots.ZazoruzuRovovizAvEV;

/// <summary>The amount keeps its colour, also after a round without a win.</summary>
public sealed class SlotBottomUI_ZazoruzuRovovizAvEV(SlotMachine machine) : SlotBottomUI(machine)
{
    protected override Gradient ColorOf(ReadOnlySpan<char> mainInfo) => Ink.Money;
}

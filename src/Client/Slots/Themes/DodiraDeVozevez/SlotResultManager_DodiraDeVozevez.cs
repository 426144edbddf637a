using static Shared.Consts_DodiraDeVozevez;

namespace Client.Slots.DodiraDeVozevez;

/// <summary>Finds the wilds of a free spin, and the order in which they flare up.</summary>
public sealed class SlotResultManager_DodiraDeVozevez(SlotMachine machine) : SlotResultManager(machine)
{
    /// <summary>The wilds of this free spin; a heat spin takes each away as it shows it.</summary>
    public List<Cell> ListWildCell { get; } = [];

    /// <summary>How many they were when the round was read.</summary>
    public int FreeSpinWildCount { get; private set; }

    protected override void InitData()
    {
        if (!Spin.FreeSpinFlag) return;
        ListWildCell.Clear();
        ListWildCell.AddRange(Cells(SYMBOL_WILD));
        FreeSpinWildCount = ListWildCell.Count;
        FreeSpinHeatWildShuffle();
    }

    // No cell is ever swapped with itself, so none keeps its place in the order.
    private void FreeSpinHeatWildShuffle()
    {
        for (var place = 1; place < ListWildCell.Count; place++)
        {
            var other = App.Random.Next(place);
            (ListWildCell[place], ListWildCell[other]) = (ListWildCell[other], ListWildCell[place]);
        }
    }
}

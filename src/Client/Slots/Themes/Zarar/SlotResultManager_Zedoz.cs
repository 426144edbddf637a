namespace Client.Slots.Zarar;

/// <summary>Reads a round of the jungle.</summary>
public sealed class SlotResultManager_Zedoz(SlotMachine machine) : SlotResultManager(machine)
{
    /// <summary>A line of this free spin pays with a multiplier.</summary>
    public bool FreeSpinWildWin { get; private set; }

    protected override void SetWinPayLineCell()
    {
        FreeSpinWildWin = FreeSpinWildWinCheck();
        base.SetWinPayLineCell();
    }

    private bool FreeSpinWildWinCheck() => Spin.FreeSpinFlag && spinInfo.WinPayLine.Exists(win => win.Multi > 1);
}

namespace Client.Slots.Cascade;

/// <summary>Reads a round with all its phases. The reels are not told: they look for it once their old symbols are gone.</summary>
public sealed class SlotResultManager_Cascade(CascadeSlot slot) : SlotResultManager(slot)
{
    /// <summary>The answer to the present spin has been read.</summary>
    public bool ReceiveData { get; set; }

    public C_SlotSpinData_Cascade Round => (C_SlotSpinData_Cascade)spinInfo;

    /// <summary>The last window holds enough scatters for free spins, or for more of them.</summary>
    public bool HasScatterWin => Round.listScatterCell.Count >= Tuning.scatterNeeded;

    public override C_SlotSpinData View(S_SlotSpinData? spin) => new C_SlotSpinData_Cascade(spin ?? new());

    protected override bool HasRound(SlotSpinResultData result) => result.spin?.cwindow is [_, ..];

    // Wins are shown phase by phase, never on the last window.
    protected override void SetWinPayLineCell() { }

    protected override void ReleaseReels()
    {
        // The server has paid an answer that comes after the machine gave up, but nothing plays it any more.
        if (slot.Manager.SpinUnable) return;
        if (slot.Profile.skips_after_loading || !slot.Popups.NetworkLoading.Active) Spin.SetCurrentState(SpinState.SKIPABLE);
        ReceiveData = true;
    }
}

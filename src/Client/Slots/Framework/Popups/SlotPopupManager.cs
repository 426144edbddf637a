namespace Client.Slots;

/// <summary>The machine's popups. What a round waits for is given back as something that ends.</summary>
public class SlotPopupManager : SlotPart
{
    public SlotPopupManager(SlotMachine machine)
        : base(machine) => Order = SlotMachine.PopupOrder;

    public bool IsOpenedPopup() => false;

    /// <summary>Shows a notice or a question; ends when it is closed.</summary>
    public Ending Ask(SlotMessage message) => Over();

    /// <summary>Shows a big win and counts it up; ends with the show.</summary>
    public Ending ShowBigWin(WinState tier, long win) => Over();

    /// <summary>Counts a big win of free spins up and adds it to their total; ends with the show.</summary>
    public Ending ShowFreeSpinBigWin(float duration)
    {
        Spin.FreeSpinTotalWinMoney += Result.CreditChange;
        return Over();
    }

    /// <summary>Offers the machine's feature for sale, where one is sold.</summary>
    public void OpenBuyFeature() { }

    /// <summary>Opens a page of the server over the machine.</summary>
    public void OpenWebview(string title, string link) { }

    private static Ending Over()
    {
        var over = new Ending();
        over.End();
        return over;
    }
}

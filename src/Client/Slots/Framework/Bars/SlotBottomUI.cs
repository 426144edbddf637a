namespace Client.Slots;

/// <summary>The bottom bar: bets, what was won, the spin button.</summary>
public class SlotBottomUI : SlotPart
{
    private Routine? counting;

    public SlotBottomUI(SlotMachine machine)
        : base(machine) => Order = SlotMachine.BarOrder;

    /// <summary>Writes the two lines in the middle of the bar.</summary>
    public virtual void ChangeBottomInfo(string mainInfo, string subInfo) { }

    /// <summary>Counts the round's win up; ends when it stands there.</summary>
    public virtual Ending WinMoneyBaseCounting() => Count(Tuning.WinMoneyEffectTime);

    /// <summary>Counts a win of free spins up and adds it to their total.</summary>
    public virtual Ending WinMoneyFreeSpinCounting(float duration)
    {
        Spin.FreeSpinTotalWinMoney += Result.CreditChange;
        return Count(duration);
    }

    /// <summary>Ends a running count and shows the whole win.</summary>
    public virtual void StopBottomCounting()
    {
        counting?.Stop();
        ChangeBottomInfo(SlotStringUtil.GetLastSize(Result.CreditChange, 28), SlotTextData.win);
    }

    private Routine Count(float duration) =>
        counting = Run(SlotMoneyCountCallback.MoneyCount(Result.CreditChange, duration, (value, _) => ChangeBottomInfo(SlotStringUtil.GetLastSize(value, 28), SlotTextData.win)));
}

namespace Client.Slots;

/// <summary>The top bar: credit, settings, the way out.</summary>
public class SlotTopUI : SlotPart
{
    private Routine? counting;

    public SlotTopUI(SlotMachine machine)
        : base(machine) => Order = SlotMachine.BarOrder;

    /// <summary>Counts the round's win into the credit; ends when it is there.</summary>
    public Ending WinMoneyBaseCounting() => Count(Result.CreditChange);

    /// <summary>Counts the total of the free spins into the credit.</summary>
    public Ending WinMoneyFreeSpinCounting() => Count(Spin.FreeSpinTotalWinMoney);

    /// <summary>Adds the total of the free spins to the credit at once.</summary>
    public void NoBigWinFreeSpinCounting() => Machine.Manager.Credit = Machine.Manager.PreCredit + Spin.FreeSpinTotalWinMoney;

    /// <summary>Ends a running count at its final value.</summary>
    public void StopTopCounting()
    {
        counting?.Stop();
        if (!Rules.StartBaseSpinMode) Machine.Manager.Credit = Machine.Manager.PreCredit + Result.CreditChange;
    }

    /// <summary>The coins that fall into the credit after a big win.</summary>
    public void WinCoinFxOn(WinState tier) { }

    private Routine Count(long sum)
    {
        long before = Machine.Manager.PreCredit;
        return counting = Run(SlotMoneyCountCallback.MoneyCount(sum, Tuning.WinMoneyEffectTime, (value, _) => Machine.Manager.Credit = before + value));
    }
}

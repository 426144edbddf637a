namespace Client.Slots.PrairieWolf;

/// <summary>The bottom bar: in a respin it shows how many are left, and the amounts of the coins fly into it.</summary>
public sealed class SlotBottomUI_PrairieWolf : SlotBottomUI
{
    private readonly Twinkles cashWin = new(new(190, 30)) { Name = "Fx_S09_Cash_Win", Direction = (20, 160) };

    public SlotBottomUI_PrairieWolf(PrairieWolfSlot machine)
        : base(machine) => Add(cashWin);

    public new SpinButtonController_PrairieWolf SpinButton => (SpinButtonController_PrairieWolf)base.SpinButton;

    /// <summary>Shows the counter of the respins in place of the spin button, and no bets.</summary>
    public void ActiveRespinButton()
    {
        SpinButton.ActiveRespinButton();
        FreeSpinState();
    }

    /// <summary>The collected amount has grown.</summary>
    public void Collect(long sum)
    {
        ChangeBottomInfo(sum, SlotTextData.win);
        cashWin.WorldPosition = MoneyPlace;
        cashWin.Burst(22);
        BumpMoney();
    }

    protected override SpinButtonController CreateSpinButton() => new SpinButtonController_PrairieWolf(Machine);
}

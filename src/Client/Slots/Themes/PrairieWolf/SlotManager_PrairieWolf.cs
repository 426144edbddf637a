namespace Client.Slots.PrairieWolf;

/// <summary>Respins take the road of every spin: they cost nothing, and follow each other until the server says otherwise.</summary>
public sealed class SlotManager_PrairieWolf(PrairieWolfSlot machine) : SlotManager_Base(machine)
{
    private const double AfterAnswer = 0.1;

    public override void SlotSpinData(bool rolyalSpin)
    {
        if (Rules.NextSlotSubGameKey != GAME_TYPE_BONUS_CASH_RESPIN)
        {
            base.SlotSpinData(rolyalSpin);
            return;
        }
        ManagerState = SlotManagerState.Playing;
        machine.BottomUI.SpinButton.CountRespin--;
        RequestRespin();
    }

    /// <summary>Shows the respin grid in the place of the reels.</summary>
    public void ChangeRespin()
    {
        machine.Respin.Active = true;
        machine.BaseReels.Active = false;
        machine.FreeReels.Active = false;
        machine.Scenery.ShowRespin(machine.Respin.IsFree);
        machine.Popups.BuyFeature.Active = false;
    }

    // Without a network no strip turns: the player is asked first.
    private void RequestRespin()
    {
        if (App.Platform.Online) base.SlotSpinData(false);
        else Machine.Popups.Ask(new(SlotTextData.guide, SlotTextData.error_network,
            new(SlotTextData.confirm, () => After(AfterAnswer, RequestRespin))));
    }
}

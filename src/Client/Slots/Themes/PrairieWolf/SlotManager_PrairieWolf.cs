namespace Client.Slots.PrairieWolf;

/// <summary>Respins take the road of every spin: they cost nothing, and follow each other until the server says otherwise.</summary>
public sealed class SlotManager_PrairieWolf(PrairieWolfSlot machine) : SlotManager_Base(machine)
{
    public override bool InFeature => base.InFeature || Rules.NextSlotSubGameKey is GAME_TYPE_FREE_BASIC or GAME_TYPE_BONUS_CASH_RESPIN;

    public override bool AnswerHasTimeLimit => Rules.NextSlotSubGameKey != GAME_TYPE_BONUS_CASH_RESPIN;

    /// <summary>Shows the respin grid in the place of the reels.</summary>
    public void ChangeRespin()
    {
        (machine.Respin.Active, machine.BaseReels.Active, machine.FreeReels.Active) = (true, false, false);
        machine.Scenery.ShowRespin(machine.Respin.IsFree);
        machine.Popups.BuyFeature.Active = false;
    }
}

namespace Client.Slots.PrairieWolf;

/// <summary>Respins take the road of every spin: they ask the same request, cost nothing and follow each other until the server says otherwise.</summary>
public sealed class SlotManager_PrairieWolf(PrairieWolfSlot machine) : SlotManager_Base(machine)
{
    public override bool InFeature => base.InFeature || NextIsFeature;

    private bool NextIsFeature => Rules.NextSlotSubGameKey is GAME_TYPE_FREE_BASIC or GAME_TYPE_BONUS_CASH_RESPIN;

    /// <summary>Shows the reels of a game within the machine, or the respin grid in their place.</summary>
    public void SetActiveReelMachine(string subGame)
    {
        machine.BaseReels.Active = subGame == GAME_TYPE_BASE;
        machine.FreeReels.Active = subGame == GAME_TYPE_FREE_BASIC;
        machine.Respin.Active = subGame == GAME_TYPE_BONUS_CASH_RESPIN;
        machine.Scenery.Show(subGame, subGame == GAME_TYPE_FREE_BASIC || subGame == GAME_TYPE_BONUS_CASH_RESPIN && machine.Respin.IsFree);
        // Nothing is for sale while a feature plays.
        machine.Popups.BuyFeature.Active = subGame == GAME_TYPE_BASE;
    }

    /// <summary>Goes on where the player left.</summary>
    protected override void CheckFreeSpinMode()
    {
        if (NextIsFeature)
        {
            ManagerState = SlotManagerState.Playing;
            machine.Sequence.GoOn(() => SlotSpinData(false));
            return;
        }
        base.CheckFreeSpinMode();
        SetActiveReelMachine(GAME_TYPE_BASE);
        machine.Sounds.PlaySFX("EffectIntroBase");
    }
}

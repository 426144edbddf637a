namespace Client.Slots.PrairieWolf;

/// <summary>Respins take the road of every spin: they ask the same request, cost nothing and follow each other until the server says otherwise.</summary>
public sealed class SlotManager_PrairieWolf(PrairieWolfSlot machine) : SlotManager_Base(machine)
{
    public override bool InFeature => base.InFeature || NextIsFeature;

    private bool NextIsFeature => Rules.NextSlotSubGameKey is SubGame.Free or SubGame.CashRespin;

    /// <summary>Shows the reels of a game within the machine, or the respin grid in their place.</summary>
    public void SetActiveReelMachine(string subGame)
    {
        machine.BaseReels.Active = subGame == SubGame.Base;
        machine.FreeReels.Active = subGame == SubGame.Free;
        machine.Respin.Active = subGame == SubGame.CashRespin;
        machine.Scenery.Show(subGame, subGame == SubGame.Free || subGame == SubGame.CashRespin && machine.Respin.IsFree);
        // Nothing is for sale while a feature plays.
        machine.Popups.BuyFeature.Active = subGame == SubGame.Base;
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
        SetActiveReelMachine(SubGame.Base);
        machine.Sounds.PlaySFX("EffectIntroBase");
    }
}

namespace Client.Slots.Poseidon;

/// <summary>A great win that comes with free spins has no popup, so the bar gives it its loudest sound.</summary>
public sealed class SlotBottomUI_Poseidon(SlotMachine machine) : SlotBottomUI(machine)
{
    public override void BaseWinSound(bool isPlay)
    {
        if (isPlay && Rules.StartFreeSpinMode && Result.GetSoundWinMoneyRatioByTotalBet() == 0)
            Machine.Sounds.PlaySFX(Spin.TurboSpinFlag ? "CoWinEffectAllHitTurbospin" : "CoWinEffectAllHit4");
        else base.BaseWinSound(isPlay);
    }
}

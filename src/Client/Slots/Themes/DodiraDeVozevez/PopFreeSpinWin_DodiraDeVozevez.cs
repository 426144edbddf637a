namespace Client.Slots.DodiraDeVozevez;

/// <summary>A big win of a free spin, cheered by the crowd.</summary>
public sealed class PopFreeSpinWin_DodiraDeVozevez(SlotMachine machine) : PopFreeSpinWin(machine)
{
    private string Voice => $"EffectFreespins{Level}Voice";

    protected override Node CreateShow()
    {
        Machine.Sounds.PlaySFX(Voice, isBgmDecrescendo: true);
        return Confetti.Shower();
    }

    protected override void StopFreeBigWinEffect() => Machine.Sounds.StopSFX(Voice, isBgmCrescendo: true);
}

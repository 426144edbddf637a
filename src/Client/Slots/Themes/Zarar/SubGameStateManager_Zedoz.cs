namespace Client.Slots.Zarar;

/// <summary>The rounds of the jungle. In free spins the wins are shown on and on while their amount counts.</summary>
public sealed class SubGameStateManager_Zedoz(SlotMachine machine) : SubGameStateManager_Base(machine)
{
    private const double DoorFade = 0.25;

    protected override State GetFreeSpinGameState() => FreeSpinRound(
        new(1, DrawPayLineRepeateState, skip: true),
        new(1, WinFreeBottomUITextState),
        new(2, ScatterWinEffectState, skip: true),
        new(3, CheckExtraPopState));

    // The temple's door opens once more behind the total.
    protected override IEnumerator<Wait> FreeSpinTotalPopupState(long total)
    {
        var bgFx = Machine.Add(new SlotTransition(Machine, Way.Transition) { Alpha = 0 });
        bgFx.FadeTo(1, DoorFade);
        try
        {
            yield return Wait.For(base.FreeSpinTotalPopupState(total));
        }
        finally
        {
            bgFx.Destroy();
        }
    }
}

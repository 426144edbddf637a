namespace Client.Slots.Zarar;

/// <summary>The rounds of the jungle. In free spins the wins are shown on and on while their amount counts.</summary>
public sealed class SubGameStateManager_Zedoz(SlotMachine machine) : SubGameStateManager_Base(machine)
{
    private const double DoorFade = 0.25;

    protected override State GetFreeSpinGameState() => new SequencialState(
        new(0, Machine.Reels.GetSpinState()),
        new(0, SpinBottomUITextState),
        new(1, State_DelayNext(Tuning.reelStopAfterWaitTime)),
        new(2, DrawPayLineRepeateState, skip: true),
        new(2, WinFreeBottomUITextState),
        new(3, ScatterWinEffectState, skip: true),
        new(4, CheckExtraPopState),
        new(5, WinDelayState, skip: true),
        new(6, GetBaseStartState, when: Rules.StartBaseSpinMode),
        new(7, CheckLimitCoinState),
        new(8, SpinEndDelayState()));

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

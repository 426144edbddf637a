namespace Client.Slots.PrairieWolf;

/// <summary>The rounds of this machine. This file has the base game and what all its games share, the others have free spins and the respin.</summary>
public sealed partial class SubGameStateManager_PrairieWolf(PrairieWolfSlot machine) : SubGameStateManager_Base(machine)
{
    private new SlotResultManager_PrairieWolf Result => machine.Result;
    private ConfigData_PrairieWolf Config => machine.Config;
    private SlotSoundManager Sounds => machine.Sounds;

    protected override bool WinsFeature => base.WinsFeature || Result.IsWinCash;

    public override State FakeSpinState() => Rules.NextSlotSubGameKey == GAME_TYPE_BONUS_CASH_RESPIN ? Sequence_FakeRespin() : base.FakeSpinState();

    public override State GetSlotGameState(string subGameKey) => subGameKey switch
    {
        GAME_TYPE_FREE_BASIC => Sequence_FreeSpin(),
        GAME_TYPE_BONUS_CASH_RESPIN => Sequence_Respin(),
        _ => Sequence_BaseSpin(),
    };

    /// <summary>Goes on with a feature that the player left; at its end the next spin may start.</summary>
    public void GoOn(Action next) => Run(Rules.NextSlotSubGameKey == GAME_TYPE_FREE_BASIC ? GoOnWithFreeSpins(next) : GoOnWithRespin(next));

    private SequencialState Sequence_BaseSpin()
    {
        PrepareFeature();
        bool big = Result.IsBigWin;
        int after = big ? 5 : 3;
        return new(
            new(0, machine.Reels.GetSpinState()),
            new(0, SpinBottomUITextState),
            new(1, DelayTimeState(Tuning.reelStopAfterWaitTime)),
            new(2, DrawPayLineState, skip: true),
            new(2, BaseBigWinCheckState, when: big),
            new(big ? 3 : 2, WinBaseBottomUITextState, skip: true),
            new(big ? 4 : 2, SpinButtonEnableState),
            new(after, SymbolAniCheckState, skip: true),
            new(after + 1, WinDelayState, skip: true),
            new(after + 2, DrawPayLineSequenceState, skip: true),
            new(after + 3, ScatterWinEffectState, skip: true),
            new(after + 4, State_WinCashSymbol, when: Result.IsWinCash),
            new(after + 5, EnterFreeSpins, when: Rules.StartFreeSpinMode),
            new(after + 5, EnterRespin, when: Result.IsWinCash),
            new(after + 6, CheckLimitCoinState),
            new(after + 7, SpinEndDelayState()));
    }

    // A feature has pictures of its own; they come while the reels still turn.
    private void PrepareFeature()
    {
        if (!WinsFeature) return;
        machine.Scenery.Prepare();
        machine.Transition.Prepare();
        new Figure("slots/common/" + (Result.IsWinCash ? "respin-start" : "free-start")).Prepare();
    }

    protected override void ReturnToBase()
    {
        base.ReturnToBase();
        machine.Manager.SetActiveReelMachine(GAME_TYPE_BASE);
    }
}

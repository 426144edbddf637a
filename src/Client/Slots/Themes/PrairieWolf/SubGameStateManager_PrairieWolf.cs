namespace Client.Slots.PrairieWolf;

/// <summary>The rounds of this machine. This file has the base game, the others have free spins, the respin and its end.</summary>
public sealed partial class SubGameStateManager_PrairieWolf(PrairieWolfSlot machine) : SubGameStateManager_Base(machine)
{
    private new SlotResultManager_PrairieWolf Result => machine.Result;
    private ConfigData_PrairieWolf Config => machine.Config;
    private SlotSoundManager Sounds => machine.Sounds;

    protected override bool WinsFeature => base.WinsFeature || Result.IsWinCash;

    // Also before the respin: its coins celebrate only when the lines have.
    protected override bool FinishesBigWinShow => !Rules.StartFreeSpinMode && ShowsWinsAfterwards;

    /// <summary>Scatters get no boxes: they have a show of their own.</summary>
    protected override bool Shows(WinWindowInfoData win) => win.Kind != WinKind.Scatter;

    public override State FakeSpinState() =>
        Rules.NextSlotSubGameKey == GAME_TYPE_BONUS_CASH_RESPIN ? Sequence_FakeRespin() : base.FakeSpinState();

    public override State GetSlotGameState(string subGameKey) =>
        subGameKey == GAME_TYPE_BONUS_CASH_RESPIN ? Sequence_Respin() : base.GetSlotGameState(subGameKey);

    public override State? GetResumeState(string nextSubGameKey) =>
        nextSubGameKey == GAME_TYPE_BONUS_CASH_RESPIN ? new State(ResumeRespin) : base.GetResumeState(nextSubGameKey);

    protected override State GetBaseGameState() => new SequencialState(
        new(0, PrepareRespin, when: Result.IsWinCash),
        new(0, base.GetBaseGameState()),
        new(1, State_WinCashSymbol, when: Result.IsWinCash),
        new(2, EnterRespin, when: Result.IsWinCash));
}

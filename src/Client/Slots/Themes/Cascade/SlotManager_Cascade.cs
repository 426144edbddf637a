namespace Client.Slots.Cascade;

/// <summary>The road of a cascade: it can be cut short only between the answer and the first drop.</summary>
public sealed class SlotManager_Cascade(CascadeSlot slot) : SlotManager_Base(slot)
{
    /// <summary>The player pressed stop: the first window falls on all reels at once.</summary>
    public bool SpinSkip { get; set; }

    /// <summary>The scatters that have been announced in this spin.</summary>
    public int ScatterCount { get; set; }

    public override bool AnswerHasTimeLimit => false;

    protected override SpinState RequestButtonState => SpinState.EXCEPTION_NOSKIPABLE;

    public override void StateSkip(bool skip)
    {
        SpinSkip = skip;
        base.StateSkip(skip);
    }
}

namespace Client.Slots.WonderlandStory;

/// <summary>The big win of a free spin, whose amount rises at an even pace.</summary>
public sealed class PopFreeSpinWin_WonderlandStory(SlotMachine machine) : PopFreeSpinWin(machine)
{
    protected override Func<float, float> RiseEase => Ease.Linear;
}

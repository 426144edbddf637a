namespace Client.Slots.Poseidon;

/// <summary>A great win that comes with free spins has no popup, so the bar gives it its loudest sound.</summary>
public sealed class SlotBottomUI_Poseidon(SlotMachine machine) : SlotBottomUI(machine)
{
    private const int Loudest = 4;

    protected override int WinSoundLevel => base.WinSoundLevel == 0 && Rules.StartFreeSpinMode ? Loudest : base.WinSoundLevel;
}

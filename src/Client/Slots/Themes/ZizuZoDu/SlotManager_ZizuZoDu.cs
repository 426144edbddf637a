namespace Client.Slots.ZizuZoDu;

/// <summary>This machine takes presses a little faster than others.</summary>
public sealed class SlotManager_ZizuZoDu(SlotMachine machine) : SlotManager_Base(machine)
{
    protected override double PressGuard => 0.4;
}

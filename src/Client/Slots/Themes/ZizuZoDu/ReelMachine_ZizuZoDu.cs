namespace Client.Slots.ZizuZoDu;

/// <summary>Five reels that run in one flow.</summary>
public class ReelMachine_ZizuZoDu(SlotMachine machine, bool isFreeSpin) : ReelMachine_Base(machine, isFreeSpin)
{
    protected override ReelController_Base CreateReel(int index) => new ReelController_ZizuZoDu(this, CreateStrip(index));
}

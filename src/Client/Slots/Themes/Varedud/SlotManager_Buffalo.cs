namespace Client.Slots.Varedud;

/// <summary>After free spins the music of the base game is back at once; everywhere else music fades in.</summary>
public sealed class SlotManager_Buffalo(SlotMachine machine) : SlotManager_Base(machine)
{
    public override void PlayBgm()
    {
        if (Rules.StartBaseSpinMode) Machine.Sounds.PlayBGM(Machine.Theme.Music[GAME_TYPE_BASE]);
        else base.PlayBgm();
    }
}

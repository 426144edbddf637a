namespace Client.Slots.Zovo;

/// <summary>The murmur of the club is there at once, like that of a room one enters.</summary>
public sealed class SlotManager_Wild(SlotMachine machine) : SlotManager_Base(machine)
{
    public override void PlayBgm() => Machine.Sounds.PlayBGM(Machine.Theme.Music[GAME_TYPE_BASE], isCrescendo: false);
}

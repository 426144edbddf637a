namespace Client.Slots.Zarar;

/// <summary>The base game has no music: the jungle's own voices greet the player once.</summary>
public sealed class SlotManager_Zedoz(SlotMachine machine) : SlotManager_Base(machine)
{
    public override void PlayBgm()
    {
        if (Rules.NextSlotSubGameKey == GAME_TYPE_BASE) Machine.Sounds.PlaySFX("EffectIntroBase");
        else base.PlayBgm();
    }
}

using Client.Ui;

namespace Client.Slots;

/// <summary>A popup of a machine. It is built with the machine, and its routines end when it closes.</summary>
public abstract class PopSlotBase(SlotMachine machine, bool darkens = true) : PopupBase(darkens)
{
    protected SlotMachine Machine { get; } = machine;

    /// <summary>What the back key does while this is the newest open thing; by default nothing.</summary>
    protected virtual void OnClickBackKey() { }

    protected sealed override void OnBack() => OnClickBackKey();

    protected void PlaySFX(string name) => Machine.Sounds.PlaySFX(name);
}

using Client.Ui;

namespace Client.Slots;

/// <summary>Covers the machine while a theme waits for the server. The back key does nothing meanwhile.</summary>
public sealed class PopNeworkLoading : PopSlotBase
{
    public PopNeworkLoading(SlotMachine machine)
        : base(machine, darkens: false)
    {
        Grows = false;
        Body.Add(new WaitingVeil(0.5));
    }
}

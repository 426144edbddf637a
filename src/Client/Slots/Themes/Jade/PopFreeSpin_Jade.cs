namespace Client.Slots.Jade;

/// <summary>Jade's free spins wait for their buttons or their time: the back key does nothing to them.</summary>
public sealed class PopFreeSpin_Jade(SlotMachine machine) : PopFreeSpin(machine)
{
    protected override void OnClickBackKey() { }
}

namespace Client.Slots.PrairieWolf;

/// <summary>The popup of this machine's features. Only its button or the time ends it, never the back key.</summary>
public sealed class PopFreeSpin_PrairieWolf(SlotMachine machine) : PopFreeSpin(machine)
{
    protected override void OnClickBackKey() { }
}

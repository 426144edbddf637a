namespace Client.Slots.DadivarUvivi;

/// <summary>The sea by the lighthouse. Free spins look below its surface, where the whale passes.</summary>
public sealed class Scenery_DadivarUvivi : SlotScenery
{
    public Scenery_DadivarUvivi(DadivarUviviSlot machine)
        : base(machine) => Whale = Add(new ViewWhale_DadivarUvivi(machine) { Order = World.Order, Active = false });

    public ViewWhale_DadivarUvivi Whale { get; }

    public override void ShowFreeSpins(bool free)
    {
        base.ShowFreeSpins(free);
        Cabinet.X = free ? Consts_DadivarUvivi.FreeReelsX : 0;
    }
}

using System.Numerics;

namespace Client.Slots.Poseidon;

/// <summary>These symbols fill their pictures to the edge, so they get less room beside their numbers.</summary>
public sealed class PayTablePages_Poseidon(SlotMachine machine) : PayTablePages(machine)
{
    protected override Node Art(string symbol, Vector2 room) => base.Art(symbol, room * 0.82f);
}

namespace Shared;

/// <summary>What free spins had brought when the player left them.</summary>
/// <param name="Spins">How many he has played.</param>
/// <param name="Won">Their total, with the win of the spin that began them. It is in his credit already.</param>
public readonly record struct FreeSpinsSoFar(int Spins, long Won);

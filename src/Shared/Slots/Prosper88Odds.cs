namespace Shared;

/// <summary>What the machine's record says of its free spins.</summary>
/// <param name="Fortunes">The weights of the numbers in their cells.</param>
/// <param name="Doubling">The chance that all of a spin's numbers are doubled.</param>
/// <param name="RoyalCap">Where the gathered multiplier of royal free spins stops.</param>
/// <param name="SuperRoyalCap">The same for super royal ones.</param>
public sealed record Prosper88Odds(Dictionary<int, double> Fortunes, double Doubling, int RoyalCap, int SuperRoyalCap);

namespace Client.Slots;

/// <summary>A multiplier in the window, and where it lies.</summary>
public readonly record struct WinWildInfo(int multiple, Cell cell);

namespace Client.Slots;

/// <summary>A cell of the visible window: reel from the left, row from the top.</summary>
public readonly record struct Cell(int col, int row);

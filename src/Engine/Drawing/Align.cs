namespace Engine;

/// <summary>Where lines stand in their label.</summary>
public enum Align : byte { Left, Center, Right }

/// <summary>Where a text stands in the height of its label.</summary>
public enum AlignY : byte { Top, Middle, Bottom }

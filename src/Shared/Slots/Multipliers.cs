namespace Shared;

/// <summary>How the multipliers of several wilds in one win go together.</summary>
public enum Multipliers { Multiply, Add }

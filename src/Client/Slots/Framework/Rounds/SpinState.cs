namespace Client.Slots;

/// <summary>What the spin button can do at this moment.</summary>
public enum SpinState
{
    /// <summary>A tap starts a spin.</summary>
    SPIN,
    /// <summary>A spin is under way and cannot be cut short.</summary>
    NOSKIPABLE,
    /// <summary>The same, in a phase of the theme's own.</summary>
    EXCEPTION_NOSKIPABLE,
    /// <summary>The reels turn and the result is known: a tap stops them.</summary>
    SKIPABLE,
}

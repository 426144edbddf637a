namespace Client.Slots;

/// <summary>How the symbols of a <see cref="FallingReel"/> move. Velocities count in 20 units a second.</summary>
public record FallingPace
{
    // The old symbols leave the window.
    public string fake_tween_type { get; init; } = "linear";
    public required float fake_symbol_drop_velocity { get; init; }

    // Symbols fall into their rows.
    public string result_tween_type { get; init; } = "linear";
    public required float result_symbol_drop_velocity { get; init; }

    /// <summary>From one symbol of a reel to the one above it.</summary>
    public float drop_symbol_delay { get; init; } = 0.05f;

    /// <summary>Symbols that fall in take one frame more than that.</summary>
    public bool drop_symbol_frame { get; init; }

    /// <summary>How far above the window the lowest new symbol waits.</summary>
    public float new_symbol_gap { get; init; }
}

namespace Client.Slots;

/// <summary>What the machine does.</summary>
public enum SlotManagerState
{
    /// <summary>The rules are not there yet.</summary>
    Init,
    /// <summary>A spin is under way.</summary>
    Playing,
    /// <summary>The next spin may start.</summary>
    Waiting,
}

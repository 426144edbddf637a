namespace Client.DevScenes;

/// <summary>Takes messages that only an editor would show; the game itself keeps silent.</summary>
public static class DebugEditor
{
    public static void Log(object? message) { }

    /// <param name="message">What to tell.</param>
    /// <param name="context">The node it is about.</param>
    public static void Log(object? message, Node? context) { }
}

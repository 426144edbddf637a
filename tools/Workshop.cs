namespace Work;

/// <summary>Where the workshop's commands read and write.</summary>
public static class Workshop
{
    /// <summary>The folder of the game's content.</summary>
    public static string Content { get; } = new Engine.Content().Root;

    /// <summary>The project's folder.</summary>
    public static string Root { get; } = Path.GetDirectoryName(Content)!;
}

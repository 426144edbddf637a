namespace Client;

/// <summary>Every scene of the game by its name.</summary>
public static class SceneList
{
    private static readonly Dictionary<string, Func<Node>> Scenes = new()
    {
    };

    public static Func<Node> Find(string name) => Scenes.TryGetValue(name, out var build) ? build : throw new KeyNotFoundException($"There is no scene \"{name}\".");
}

namespace Client.DevScenes;

/// <summary>Every developer scene by its name, in the order of the menu.</summary>
public static class DevSceneList
{
    private static readonly SortedDictionary<string, Func<Node>> Scenes = new(StringComparer.Ordinal)
    {
        ["TestActionQueue"] = () => new TestActionQueue(),
        ["TestLook"] = () => new TestLook(),
    };

    public static IEnumerable<string> Names => Scenes.Keys;

    public static Node Build(string name)
    {
        if (!Scenes.TryGetValue(name, out var build)) throw new KeyNotFoundException($"There is no developer scene \"{name}\". There are: {string.Join(", ", Names)}.");
        var scene = build();
        scene.Name = name;
        return scene;
    }
}

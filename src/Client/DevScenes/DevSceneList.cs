namespace Client.DevScenes;

/// <summary>Every developer scene by the name of its class.</summary>
public static class DevSceneList
{
    private static readonly Lazy<SortedDictionary<string, Type>> Scenes = new(() => new(
        typeof(DevScene).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(DevScene)) && !type.IsAbstract).ToDictionary(type => type.Name), StringComparer.Ordinal));

    public static IEnumerable<string> Names => Scenes.Value.Keys;

    public static Node Build(string name)
    {
        if (!Scenes.Value.TryGetValue(name, out var type)) throw new KeyNotFoundException($"There is no developer scene \"{name}\". There are: {string.Join(", ", Names)}.");
        var scene = (Node)Activator.CreateInstance(type)!;
        scene.Name = name;
        return scene;
    }
}

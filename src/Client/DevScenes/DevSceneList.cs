namespace Client.DevScenes;

/// <summary>Every developer scene by the name of its class.</summary>
public static class DevSceneList
{
    private static readonly Lazy<SortedDictionary<string, Type>> Scenes = new(() => new(
        typeof(DevScene).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(DevScene)) && !type.IsAbstract)
            .ToDictionary(type => type.Name), StringComparer.Ordinal));

    public static IEnumerable<string> Names => Scenes.Value.Keys;

    /// <summary>The names by the feature that the scenes show: the end of their namespace.</summary>
    public static IEnumerable<IGrouping<string, string>> ByFeature =>
        Names.GroupBy(name => Scenes.Value[name].Namespace![typeof(DevScene).Namespace!.Length..].TrimStart('.'))
            .OrderBy(feature => feature.Key);

    public static Node Build(string name)
    {
        if (!Scenes.Value.TryGetValue(name, out var type))
            throw new KeyNotFoundException($"There is no developer scene \"{name}\". There are: {string.Join(", ", Names)}.");
        var scene = (Node)Activator.CreateInstance(type)!;
        scene.Name = name;
        return scene;
    }
}

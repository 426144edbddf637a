using System.Collections.Concurrent;
using System.Reflection;

namespace Client;

/// <summary>Gives a scene the name by which it is loaded.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public class SceneAttribute(params string[] names) : Attribute
{
    public string[] Names { get; } = names;
}

/// <summary>Gives a page of the lobby the names by which it is shown.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class PageAttribute(params string[] names) : SceneAttribute(names)
{
    /// <summary>The folders of pictures that it brings to the game: they are drawn ahead while the player looks at the lobby.</summary>
    public string[] Pictures { get; init; } = [];
}

/// <summary>Every scene of the game and every page of the lobby by its name.</summary>
public static class SceneList
{
    private static readonly ConcurrentDictionary<string, Func<Node>> Scenes = new(Named<SceneAttribute>())
    {
        // The scene's popups hang beside the pages, not among them.
        [Consts.SCENE_LOBBY] = () => new Node { Children = { new LobbySceneControl() } },
    };

    public static IReadOnlyDictionary<string, Func<Node>> Pages { get; } = Named<PageAttribute>();

    /// <summary>The pictures of all pages.</summary>
    /// <param name="first">The pages whose pictures come first, in this order.</param>
    public static string[] PagePictures(params string[] first) =>
    [
        .. from page in Marked<PageAttribute>()
           let place = Array.FindIndex(first, page.Attribute.Names.Contains)
           orderby place < 0 ? first.Length : place
           from folder in page.Attribute.Pictures
           select folder,
    ];

    /// <summary>Makes a further scene known.</summary>
    public static void Add(string name, Func<Node> build) => Scenes[name] = build;

    public static Func<Node> Find(string name) =>
        Scenes.TryGetValue(name, out var build) ? build : throw new KeyNotFoundException($"There is no scene \"{name}\".");

    private static Dictionary<string, Func<Node>> Named<T>() where T : SceneAttribute =>
        Marked<T>().SelectMany(scene => scene.Attribute.Names, (scene, name) => (name, Builder(scene.Type))).ToDictionary();

    private static IEnumerable<(Type Type, T Attribute)> Marked<T>() where T : SceneAttribute =>
        from type in typeof(SceneList).Assembly.GetTypes()
        where type.IsDefined(typeof(T), false)
        let attribute = type.GetCustomAttribute<T>(false)!
        where attribute.GetType() == typeof(T)
        select (type, attribute);

    private static Func<Node> Builder(Type type) => () =>
        (Node)type.GetConstructor([])!.Invoke(BindingFlags.DoNotWrapExceptions, null, null, null);
}

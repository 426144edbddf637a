using System.Collections.Concurrent;
using Client.Tables;

namespace Client;

/// <summary>Every scene of the game by its name.</summary>
public static class SceneList
{
    private static readonly ConcurrentDictionary<string, Func<Node>> Scenes = new()
    {
        ["SceneEnterGame"] = () => new SceneEnterGame(),
        ["SceneGrade"] = () => new SceneGrade(),
        ["SceneInGameBaccarat"] = () => new SceneInGameBaccarat(),
        ["SceneInGameBaduki"] = () => new SceneInGameBaduki(),
        ["SceneInGameHoldem"] = () => new SceneInGameHoldem(),
        ["SceneInGamePoker"] = () => new SceneInGamePoker(),
        ["SceneIntro"] = () => new SceneIntro(),
        // The scene's popups hang beside the pages, not among them.
        ["SceneLobby"] = () => new Node { Children = { new LobbySceneControl() } },
        ["SceneToLobby"] = () => new SceneToLobby(),
    };

    /// <summary>Makes a further scene known.</summary>
    public static void Add(string name, Func<Node> build) => Scenes[name] = build;

    public static bool Has(string name) => Scenes.ContainsKey(name);

    public static Func<Node> Find(string name) => Scenes.TryGetValue(name, out var build) ? build : throw new KeyNotFoundException($"There is no scene \"{name}\".");
}

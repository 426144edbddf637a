/*
 * Maps scene names to functions that build them. Find hands back the function without running it,
 * and each run of a built-in entry makes a new node. Add puts in further names while the game
 * runs, replacing an entry of the same name, and Has lets a caller check first.
 */
using System.Collections.Concurrent;
using Client.Tables;

namespace Client;

/// <summary>Every scene of the game by its name.</summary>
public static class SceneList
{
    private static readonly ConcurrentDictionary<string, Func<Node>> Scenes = new()
    {
        [Consts.SCENE_ENTER_GAME] = () => new SceneEnterGame(),
        [Consts.SCENE_GRADE] = () => new SceneGrade(),
        [Consts.SCENE_INGAME_BACCARAT] = () => new SceneInGameBaccarat(),
        [Consts.SCENE_INGAME_BADUKI] = () => new SceneInGameBaduki(),
        [Consts.SCENE_INGAME_HOLDEM] = () => new SceneInGameHoldem(),
        [Consts.SCENE_INGAME_POKER] = () => new SceneInGamePoker(),
        [Consts.SCENE_INTRO] = () => new SceneIntro(),
        // The scene's popups hang beside the pages, not among them.
        [Consts.SCENE_LOBBY] = () => new Node { Children = { new LobbySceneControl() } },
        [Consts.SCENE_TO_LOBBY] = () => new SceneToLobby(),
    };

    /// <summary>Makes a further scene known.</summary>
    public static void Add(string name, Func<Node> build) => Scenes[name] = build;

    public static bool Has(string name) => Scenes.ContainsKey(name);

    /// <summary>
    /// An unknown name throws here at the lookup, before a caller has begun to build anything.
    /// </summary>
    public static Func<Node> Find(string name) => Scenes.TryGetValue(name, out var build) ? build : throw new KeyNotFoundException($"There is no scene \"{name}\".");
}

using Client.DevScenes;

namespace Client;

/// <summary>Makes an empty <see cref="App"/> into this game.</summary>
public static class Game
{
    /// <summary>Everything that must be known before the first scene: pictures of code, and which pictures stay for the whole run.</summary>
    public static void Prepare(App app, ClientOptions options)
    {
        app.Provide(options);
        Recipes.AddTo(app.Pictures);
        app.Pictures.Keep("icon", "common", "card", "chip");
    }

    /// <summary>Opens the developer menu, or one of its scenes.</summary>
    public static void OpenDeveloper(App app, string? scene)
    {
        app.Tools.Add(new DevBack());
        app.Scenes.Load(() => scene == null ? new DevMenu() : DevSceneList.Build(scene));
    }
}

using Client.DevScenes;
using Client.Tables;

namespace Client;

/// <summary>Makes an empty <see cref="App"/> into this game.</summary>
public static class Game
{
    /// <summary>Everything that must be there before the first scene: pictures of code, which pictures stay for the whole run, and who shows the session's messages.</summary>
    public static void Prepare(App app, ClientOptions options)
    {
        app.Provide(options);
        AddRecipes(app);
        app.Pictures.Keep("icon", "common", "card", "chip", "lobby", "channel", "game", "banner");
        app.Service<WebServerManager>().Screens = new WebScreens();
        app.Service<ServerPopupManager>();
        // It begins the game anew after a long pause, also for a player who never sat at a table.
        app.Service<GameServerManager>();
        app.Service<BackManager>().ExitAsked.Listen(PopCommon.AskExit);
    }

    /// <summary>Makes the pictures of code known.</summary>
    public static void AddRecipes(App app)
    {
        Recipes.AddTo(app.Pictures);
        TableRecipes.AddTo(app.Pictures);
        BaccaratRecipes.AddTo(app.Pictures);
        ShopRecipes.AddTo(app.Pictures);
        ProgressionRecipes.AddTo(app.Pictures);
    }

    /// <summary>Begins with the first scene.</summary>
    public static void Open(App app) => app.Scenes.Load(SceneList.Find(Consts.SCENE_GRADE));

    /// <summary>Opens the developer menu, or one of its scenes.</summary>
    public static void OpenDeveloper(App app, string? scene)
    {
        app.Tools.Add(new DevBack());
        app.Tools.Add(new SlotCheats());
        app.Tools.Add(new ButtonAI());
        app.Scenes.Load(() => scene == null ? new DevMenu() : DevSceneList.Build(scene));
    }
}

using Client.DevScenes;
using Client.DevScenes.Slots;
using Client.DevScenes.Tables;
using Client.Net;
using Client.Ui;

namespace Client.Start;

/// <summary>Makes an empty <see cref="App"/> into this game.</summary>
public static class Game
{
    private static readonly Type[] Features =
        [.. typeof(Game).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(IFeature)))];

    /// <summary>Everything that must be there before the first scene.</summary>
    public static void Prepare(App app, ClientOptions options)
    {
        app.Provide(options);
        AddFeatures(app);
        AddScreens(app);
    }

    /// <summary>Says which pictures stay for the whole run, and who shows the session's messages.</summary>
    public static void AddScreens(App app)
    {
        app.Pictures.Keep("icon", "common");
        app.Service<WebServerManager>().Screens = new WebScreens();
        app.Service<ServerPopupManager>();
        // It begins the game anew after a long pause, also for a player who never sat at a table.
        app.Service<GameServerManager>();
        app.Stage.Delayed.Listen(app.Service<SceneTransition>().Cover);
        app.Service<BackManager>().ExitAsked.Listen(PopCommon.AskExit);
    }

    /// <summary>Lets every feature make itself known.</summary>
    public static void AddFeatures(App app)
    {
        Recipes.AddTo(app.Pictures);
        foreach (var type in Features) ((IFeature)Activator.CreateInstance(type)!).Join(app);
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

namespace Engine;

/// <summary>The scenes of the game. Changes happen at the end of a frame: the old scene is gone before the new one is built.</summary>
public sealed class Scenes
{
    private readonly App app;
    private readonly Node root;
    private readonly List<Node> loaded = [];
    private readonly Queue<Action> changes = new();
    private long changedFrame = -2;

    internal Scenes(App app, Node root)
    {
        this.app = app;
        this.root = root;
    }

    /// <summary>The scene that came first of those loaded, or none.</summary>
    public Node? Active => loaded.Count > 0 ? loaded[0] : null;

    public IReadOnlyList<Node> Loaded => loaded;

    /// <summary>Raised with the new scene when it is shown.</summary>
    public Signal<Node> Changed { get; } = new();

    /// <summary>False in the whole frame after a change.</summary>
    public bool Settled => app.Clock.Frame > changedFrame + 1;

    /// <summary>Replaces all scenes by a new one.</summary>
    public Ending Load(Func<Node> build) => Later(() =>
    {
        foreach (var scene in loaded.ToArray()) scene.Destroy();
        loaded.Clear();
        app.ReleaseSceneServices();
        app.Clock.Scale = 1;
        Show(build());
    });

    /// <summary>Shows one more scene; the active one stays active.</summary>
    public Ending Add(Func<Node> build) => Later(() => Show(build()));

    /// <summary>Ends one scene; when it was the active one, the next becomes active.</summary>
    public Ending Unload(Node scene) => Later(() =>
    {
        if (!loaded.Remove(scene)) return;
        scene.Destroy();
    });

    internal void Change()
    {
        for (var count = changes.Count; count > 0; count--)
        {
            changedFrame = app.Clock.Frame;
            changes.Dequeue()();
        }
    }

    private void Show(Node scene)
    {
        if (scene.Name.Length == 0) scene.Name = scene.GetType().Name;
        scene.Group = true;
        loaded.Add(scene);
        root.Add(scene);
        app.Stage.Hold();
        Changed.Raise(scene);
    }

    private Ending Later(Action change)
    {
        var ending = new Ending();
        changes.Enqueue(() =>
        {
            try
            {
                change();
            }
            catch (Exception error)
            {
                app.Log.Error("A scene change failed", error);
            }
            ending.End();
        });
        return ending;
    }
}

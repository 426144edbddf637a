namespace Client;

/// <summary>Gives the back key (Escape) to what was opened last; with nothing open it asks whether to leave the game.</summary>
public sealed class BackManager : cSingletonObject<BackManager>
{
    // A card table is left by its own button, which settles the running hand.
    private static readonly string[] ScenesWithoutExit = [Consts.SCENE_INGAME_POKER, Consts.SCENE_INGAME_BADUKI];

    private readonly List<(Node Owner, Action? Back, long Since)> list = [];
    private long bareSince;
    private bool late;

    /// <summary>Nothing is open: whoever has the message box asks the player.</summary>
    public Signal ExitAsked { get; } = new();

    /// <summary>Serves the key until <see cref="RemoveEvent"/>; the newest comes first.</summary>
    public void AddEvent(Node owner, Action? onBack) => list.Add((owner, onBack, App.Clock.Frame));

    /// <summary>Serves the key for a page, below all that lies over it, also when that was open before the page.</summary>
    public void AddPage(Node page, Action onBack) => list.Insert(0, (page, onBack, App.Clock.Frame));

    /// <summary>Who serves the key shows something else now: quick presses that began before are not meant for it.</summary>
    public void CountAsNew(Node owner)
    {
        var index = list.FindIndex(entry => entry.Owner == owner);
        if (index >= 0) list[index] = list[index] with { Since = App.Clock.Frame };
    }

    public void RemoveEvent(Node owner)
    {
        var index = list.FindIndex(entry => entry.Owner == owner);
        if (index < 0) return;
        list.RemoveAt(index);
        if (list.Count == 0) bareSince = App.Clock.Frame;
    }

    public void CreatePopExit() => ExitAsked.Raise();

    // After the widgets, which may take the key for themselves.
    protected override void OnLateFrame()
    {
        // While the screen changes nobody sees yet what the key would act on.
        var since = list.Count > 0 ? list[^1].Since : bareSince;
        // The way has just been found: the key is for what comes with the next frame.
        var went = late || App.Keyboard.WentDown(Key.Escape, since);
        late = went && SceneLoadManager.GetInstance().IsLoading;
        if (!went || late || SceneTransition.GetInstance().IsRunning) return;
        if (list.Count > 0) list[^1].Back?.Invoke();
        else if (!ScenesWithoutExit.Contains(GameSceneManager.GetInstance().sceneName)) CreatePopExit();
    }
}

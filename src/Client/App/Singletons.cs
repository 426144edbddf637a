namespace Client;

/// <summary>A service on the stage that lives as long as the game; made at the first request.</summary>
public abstract class cSingletonObject<T> : Node
    where T : cSingletonObject<T>, new()
{
    public static T GetInstance() => App.Current.Service<T>();
}

/// <summary>A service on the stage that lives and dies with the active scene.</summary>
public abstract class cSingletonDestroyObject<T> : Node
    where T : cSingletonDestroyObject<T>, new()
{
    public static T GetInstance() => App.Current.SceneService<T>();
}

/// <summary>A plain object that lives as long as the game.</summary>
public abstract class cSingletonNative<T>
    where T : cSingletonNative<T>, new()
{
    public static T GetInstance() => App.Current.Service<T>();
}

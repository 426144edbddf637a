namespace Client.Net;

/// <summary>A part of the player's state that comes as a map and is always replaced whole.</summary>
public abstract class StateMap<T> : IClearable
{
    public Signal OnChange { get; } = new();

    protected Dictionary<string, T> Map { get; private set; } = [];

    /// <summary>When the map came, in real seconds since the start; all times left count from here.</summary>
    protected double Received { get; private set; }

    /// <summary>Takes what a reply says; a reply that says nothing changes nothing.</summary>
    public virtual void Init(Dictionary<string, T>? map)
    {
        if (map == null) return;
        Map = map;
        Received = App.Current.Clock.RealTime;
        OnChange.Raise();
    }

    public virtual void Clear() => Map = [];
}

namespace Client.Net;

/// <summary>A part of the player's state that comes as a map and is always replaced whole.</summary>
public abstract class StateMap<T> : IClearable
{
    public Signal OnChange { get; } = new();

    protected Dictionary<string, T> Map { get; private set; } = [];

    /// <summary>When the map came, in real seconds since the start; all times left count from here.</summary>
    protected double Received { get; private set; }

    /// <summary>When the first thing that is only lent runs out, in the same seconds.</summary>
    public double Ends { get; private set; } = double.PositiveInfinity;

    /// <summary>Takes what a reply says; a reply that says nothing changes nothing.</summary>
    public virtual void Init(Dictionary<string, T>? map)
    {
        if (map == null) return;
        Map = map;
        Received = App.Current.Clock.RealTime;
        Ends = Received + map.Values.Select(LeftOf).Where(left => left > 0).Min(left => (double?)left) ?? double.PositiveInfinity;
        OnChange.Raise();
    }

    public virtual void Clear()
    {
        Map = [];
        Ends = double.PositiveInfinity;
    }

    /// <summary>The seconds for which something is lent; 0 or less when it stays.</summary>
    protected virtual long LeftOf(T value) => 0;
}

namespace Engine;

/// <summary>Plays a figure's clips by states: each state has a clip, changes lead from one to another when a condition holds.</summary>
/// <example><code>
/// new FigureStates(figure) { ["idle"] = "idle", ["win"] = "win" }
///     .Change("idle", "win", "won").ChangeAtEnd("win", "idle")
/// </code></example>
public sealed class FigureStates : Node
{
    private readonly Figure figure;
    private readonly Dictionary<string, string> states = new(StringComparer.Ordinal);
    private readonly List<(string From, string To, string Condition, bool Value)> changes = [];
    private readonly HashSet<string> set = [];
    private readonly HashSet<string> triggers = [];

    /// <summary>Any state.</summary>
    public const string Any = "*";

    public FigureStates(Figure figure)
    {
        this.figure = figure;
        Listen(figure.Passed, _ => Follow(true));
    }

    public string State { get; private set; } = "";

    /// <summary>The speed of the clips.</summary>
    public float Speed { get => figure.Speed; set => figure.Speed = value; }

    /// <summary>The clip of a state; the first one given is where it begins.</summary>
    public string this[string state]
    {
        get => states[state];
        set
        {
            states[state] = value;
            if (State.Length == 0) Go(state);
        }
    }

    /// <summary>Goes from one state to another as soon as a switch has a value or a trigger is pulled.</summary>
    public FigureStates Change(string from, string to, string condition, bool value = true)
    {
        changes.Add((from, to, condition, value));
        return this;
    }

    /// <summary>Goes to another state when a pass of the clip has ended.</summary>
    public FigureStates ChangeAtEnd(string from, string to) => Change(from, to, "");

    public void Set(string name, bool value)
    {
        if (value ? set.Add(name) : set.Remove(name)) Follow(false);
    }

    /// <summary>Holds until one change has used it.</summary>
    public void Trigger(string name)
    {
        triggers.Add(name);
        Follow(false);
    }

    public void Go(string state)
    {
        State = state;
        figure.Play(states[state]);
        Follow(false);
    }

    private void Follow(bool atEnd)
    {
        foreach (var (from, to, condition, value) in changes)
        {
            if (from != State && (from != Any || to == State)) continue;
            bool holds = condition.Length == 0 ? atEnd : triggers.Contains(condition) || set.Contains(condition) == value;
            if (!holds) continue;
            triggers.Remove(condition);
            Go(to);
            return;
        }
    }
}

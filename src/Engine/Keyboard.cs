using System.Text;

namespace Engine;

/// <summary>The keys that the game knows.</summary>
public enum Key { Escape, Space, Enter, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, A, C, V, X, F1, F3 }

/// <summary>What the keyboard did in this frame.</summary>
public sealed class Keyboard
{
    private readonly HashSet<Key> held = [];
    private readonly List<Key> down = [];
    private readonly StringBuilder typed = new();

    /// <summary>Text typed in this frame, as the system's input method gives it.</summary>
    public string Typed => typed.Length == 0 ? "" : typed.ToString();

    /// <summary>The control key (on a Mac, command) is held.</summary>
    public bool Control { get; set; }

    public bool Shift { get; set; }

    /// <summary>Keys that went down or repeated in this frame, in order.</summary>
    public IReadOnlyList<Key> Down => down;

    public bool WentDown(Key key) => down.Contains(key);

    /// <summary>The same, and nobody who asks later hears of it.</summary>
    public bool Take(Key key)
    {
        var went = WentDown(key);
        while (down.Remove(key)) { }
        return went;
    }

    public bool IsHeld(Key key) => held.Contains(key);

    /// <summary>A key goes down, as by hand.</summary>
    public void Press(Key key)
    {
        held.Add(key);
        down.Add(key);
    }

    public void Release(Key key) => held.Remove(key);

    /// <summary>Text arrives, as by hand.</summary>
    public void Type(string text) => typed.Append(text);

    internal void Clear()
    {
        down.Clear();
        typed.Clear();
    }
}

namespace Engine;

/// <summary>The keys that the game knows.</summary>
public enum Key { Escape, Space, Enter, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, A, C, V, X, F1, F3 }

/// <summary>One thing that the keyboard did: a key went down or repeated, or a text arrived.</summary>
/// <param name="Key">None for a text.</param>
/// <param name="Text">Empty for a key.</param>
/// <param name="Shift">Shift was held.</param>
/// <param name="Control">The control key (on a Mac, command) was held.</param>
public readonly record struct Stroke(Key? Key, string Text, bool Shift, bool Control);

/// <summary>What the keyboard did in this frame.</summary>
public sealed class Keyboard
{
    private readonly Clock clock;
    private readonly HashSet<Key> held = [];
    private readonly List<Stroke> strokes = [];
    private readonly Dictionary<Key, Burst> bursts = [];

    internal Keyboard(Clock clock) => this.clock = clock;

    /// <summary>All of it, in order.</summary>
    public IReadOnlyList<Stroke> Strokes => strokes;

    /// <summary>The texts of this frame.</summary>
    public string Typed => strokes.Count == 0 ? "" : string.Concat(strokes.Select(stroke => stroke.Text));

    /// <summary>The field that it writes into, or none.</summary>
    public TextInput? Field { get; internal set; }

    /// <summary>Letters that an input method may still change, as those of a Korean syllable. The field shows them at its caret.</summary>
    public string Composing { get; set; } = "";

    /// <summary>
    /// The control key (on a Mac, command) is held. Only for whoever takes down what happens: by the time somebody acts on it, a quick
    /// hand has let go.
    /// </summary>
    public bool Control { private get; set; }

    /// <inheritdoc cref="Control"/>
    public bool Shift { internal get; set; }

    public bool WentDown(Key key) => Find(key) != null;

    /// <summary>The first stroke of a key in this frame, with what was held beside it; none when it did not go down.</summary>
    public Stroke? Find(Key key)
    {
        foreach (var stroke in strokes)
            if (stroke.Key == key) return stroke;
        return null;
    }

    /// <summary>
    /// The same, for what has been there since a frame. Quick presses of a key are meant for what was there at the first, as the pointer's.
    /// </summary>
    public bool WentDown(Key key, long since) => WentDown(key) && since <= bursts[key].Frame;

    /// <summary>The same, and nobody who asks later hears of it.</summary>
    public bool Take(Key key)
    {
        var went = WentDown(key);
        for (var i = strokes.Count - 1; i >= 0; i--)
            if (strokes[i].Key == key) strokes.RemoveAt(i);
        return went;
    }

    public bool IsHeld(Key key) => held.Contains(key);

    /// <summary>A key goes down, as by hand.</summary>
    public void Press(Key key)
    {
        held.Add(key);
        // The input method has heard it too, and some systems pass it on all the same.
        if (Composing.Length > 0 && !Control && !EndsLetters(key)) return;
        Complete();
        strokes.Add(new(key, "", Shift, Control));
        if (!bursts.TryGetValue(key, out var burst)) bursts[key] = burst = new(clock);
        // Space is the key for what is steady under the pointer too.
        burst.Press(steady: key == Key.Space);
    }

    public void Release(Key key) => held.Remove(key);

    /// <summary>Text arrives, as by hand.</summary>
    public void Type(string text) => strokes.Add(new(null, text, Shift, Control));

    /// <summary>Writes what is being composed, as it stands.</summary>
    public void Complete()
    {
        var letters = Composing;
        Composing = "";
        if (letters.Length > 0) Type(letters);
    }

    internal void Clear() => strokes.Clear();

    /// <summary>Whether a key ends what is being composed. The others belong to it.</summary>
    internal static bool EndsLetters(Key key) =>
        key is Key.Enter or Key.Tab or Key.Escape or Key.Left or Key.Right or Key.Up or Key.Down or Key.Home or Key.End;
}

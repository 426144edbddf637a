namespace Engine;

/// <summary>The game's log: a file for this run beside that of the run before, and the last lines in memory.</summary>
/// <remarks>Never give it tokens, passwords or cards in play.</remarks>
public sealed class Log : IDisposable
{
    // A hook that fails in every frame would fill the disk.
    private const int MostRepeats = 20;

    private readonly object gate = new();
    private readonly Dictionary<string, int> repeats = [];
    private readonly Dictionary<(string Kind, string Name), Hole> holes = [];
    private readonly StreamWriter? file;
    private readonly Queue<string> recent = new();

    /// <param name="path">The file to write, or none.</param>
    public Log(string? path = null)
    {
        Watcher.Value?.Invoke(this);
        if (path == null) return;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        if (File.Exists(path)) File.Move(path, Path.ChangeExtension(path, ".before.txt"), true);
        // Without a buffer, what a full disk refuses is not tried again at the end.
        file = new StreamWriter(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read, 0)) { AutoFlush = true };
    }

    /// <summary>Told of every log that is begun in this flow of work: so a test hears of all its games, however it made them.</summary>
    internal static AsyncLocal<Action<Log>?> Watcher { get; } = new();

    /// <summary>What was asked for and isn't there, each once. A player's game goes on without it; a test fails.</summary>
    public Hole[] Holes
    {
        get { lock (gate) return [.. holes.Values]; }
    }

    /// <summary>Errors in the order in which they came; tests fail on those they did not expect.</summary>
    public List<string> Errors { get; } = [];

    /// <summary>Also shows every line on the console.</summary>
    public bool Echo { get; set; }

    /// <summary>The last lines, oldest first.</summary>
    public string[] Recent
    {
        get { lock (gate) return [.. recent]; }
    }

    public void Info(string text) => Write("", text);

    public void Warn(string text) => Write("warning: ", text);

    public void Error(string text, Exception? exception = null)
    {
        if (exception != null) text = $"{text}: {exception}";
        lock (gate)
        {
            var times = repeats[text] = repeats.GetValueOrDefault(text) + 1;
            if (times > MostRepeats) return;
            if (times == MostRepeats) text = $"Again, and not told any more: {text}";
            Errors.Add(text);
        }
        Write("ERROR: ", text);
    }

    /// <summary>Notes that a sound, picture, figure, clip or text isn't there, and who asked for it.</summary>
    public void Missing(string kind, string name)
    {
        Hole hole;
        lock (gate)
        {
            if (holes.ContainsKey((kind, name))) return;
            holes[(kind, name)] = hole = new Hole(kind, name, Hole.FindAsker());
        }
        Warn(hole.ToString());
    }

    public void Dispose() => file?.Dispose();

    private void Write(string kind, string text)
    {
        var line = $"{DateTime.Now:HH:mm:ss.fff} {kind}{text}";
        lock (gate)
        {
            recent.Enqueue(line);
            if (recent.Count > 200) recent.Dequeue();
            try
            {
                file?.WriteLine(line);
            }
            catch (IOException)
            {
                // A full disk costs the log, not the game.
            }
        }
        if (Echo) Console.Error.WriteLine(line);
    }
}

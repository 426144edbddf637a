using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>Small settings that outlive the game: one file, never torn.</summary>
/// <remarks>It is written at once, but by another thread: a disk may take longer than a frame, and every spin keeps its bet.</remarks>
public sealed class Prefs
{
    private readonly string? path;
    private readonly SortedDictionary<string, string> values = new(StringComparer.Ordinal);
    private readonly Log log;
    private Task saving = Task.CompletedTask;
    private bool unsaved;

    /// <param name="path">The file, or none to keep everything in memory.</param>
    /// <param name="log">Hears when it cannot be written.</param>
    public Prefs(string? path, Log log)
    {
        this.path = path;
        this.log = log;
        if (path == null || !File.Exists(path)) return;
        try
        {
            foreach (var (key, value) in JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(path)) ?? [])
                values[key] = value;
        }
        catch (JsonException)
        {
            // A damaged file is put aside, so that the game starts and the player's file can still be looked at.
            File.Move(path, path + ".damaged", true);
        }
    }

    public bool Has(string key) => values.ContainsKey(key);

    public string GetText(string key, string otherwise = "") => values.GetValueOrDefault(key, otherwise);

    public int GetInt(string key, int otherwise = 0) =>
        int.TryParse(GetText(key), CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public long GetLong(string key, long otherwise = 0) =>
        long.TryParse(GetText(key), CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public void Set(string key, string value)
    {
        if (values.TryGetValue(key, out var old) && old == value) return;
        lock (values) values[key] = value;
        Save();
    }

    public void Set(string key, long value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public void Set(string key, float value) => Set(key, value.ToString("R", CultureInfo.InvariantCulture));

    /// <summary>Marks a thing as done today.</summary>
    public void SetToday(string key, DateTime now) => Set(key, Day(now));

    public bool IsToday(string key, DateTime now) => GetText(key) == Day(now);

    /// <summary>The key for a name that a server gave: no record can overwrite a setting.</summary>
    public static string FromServer(string name) => "server." + name;

    public void Delete(string key)
    {
        if (!Has(key)) return;
        lock (values) values.Remove(key);
        Save();
    }

    /// <summary>Waits until the file holds every change.</summary>
    public void Flush() => saving.Wait();

    // One form for all days, whatever the system's language.
    private static string Day(DateTime time) => time.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    private void Save()
    {
        if (path != null && !Interlocked.Exchange(ref unsaved, true)) saving = saving.ContinueWith(_ => Write(path), TaskScheduler.Default);
    }

    private void Write(string file)
    {
        KeyValuePair<string, string>[] now;
        Volatile.Write(ref unsaved, false);
        lock (values) now = [.. values];
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            WholeFile.Write(file, JsonSerializer.SerializeToUtf8Bytes(new OrderedDictionary<string, string>(now)));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.Error("The settings could not be kept", error);
        }
    }
}

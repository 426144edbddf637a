using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Client.Account;

/// <summary>Where events go. No outside service gets them: each is a line of "events.log" in the data folder.</summary>
public sealed class AppsFlyerManager : cSingletonNative<AppsFlyerManager>
{
    public const string FileName = "events.log";

    /// <summary>At this size the file begins anew; the one before is kept.</summary>
    private const long Largest = 1 << 20;

    private static readonly JsonSerializerOptions Json = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly App app = App.Current;
    private readonly string? path = App.Current.Data is { } folder ? Path.Combine(folder, FileName) : null;
    private string user = "";

    public void Init() => Write(file =>
    {
        if (new FileInfo(file) is { Exists: true, Length: > Largest }) File.Move(file, file + ".old", true);
    });

    /// <summary>Names the player whose events follow.</summary>
    public void SetID(string id) => user = id;

    public void Log(string eventName, Dictionary<string, string>? param)
    {
        var line = new { time = app.Clock.Now.ToString("s", CultureInfo.InvariantCulture), user, name = eventName, values = param ?? [] };
        Write(file => File.AppendAllLines(file, [JsonSerializer.Serialize(line, Json)]));
    }

    // An event that is lost must cost the player nothing.
    private void Write(Action<string> change)
    {
        try
        {
            if (path != null) change(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            app.Log.Warn($"{FileName} cannot be written: {error.Message}");
        }
    }
}

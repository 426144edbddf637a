using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Server;

/// <summary>Plays the service that collects the games' reports of malfunctions: one line each in "usage.log" beside the accounts.</summary>
internal sealed class UsageLog(ServerContext context) : IServerPart
{
    /// <summary>Anybody may report, so the file begins anew at this size; the one before is kept.</summary>
    private const long Largest = 4 << 20;

    private static readonly JsonSerializerOptions json = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly Lock gate = new();

    public void AddHandlers(WebHandlers handlers) =>
        handlers.AddRoute("log", call => call is { Method: "PUT", Path: [var name] } ? Append(name, call.Body) : RouteAnswer.NotFound);

    private RouteAnswer Append(string name, string body)
    {
        string line;
        try
        {
            var time = context.Time.GetUtcNow().ToString("u", CultureInfo.InvariantCulture);
            line = JsonSerializer.Serialize(
                new { time, name, record = JsonSerializer.Deserialize<Dictionary<string, string>>(body) }, json);
        }
        catch (JsonException)
        {
            return RouteAnswer.Refusal("invalid_record");
        }
        if (context.Options.Data is not { } folder)
            return new();
        var file = new FileInfo(Path.Combine(folder, "usage.log"));
        lock (gate)
        {
            if (file.Exists && file.Length > Largest)
                File.Move(file.FullName, file.FullName + ".old", true);
            File.AppendAllLines(file.FullName, [line]);
        }
        return new();
    }
}

using System.Collections.Frozen;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Shared;

/// <summary>How packets travel: a request as JSON, a reply as its class name, "|" and JSON.</summary>
public static class WebCodec
{
    /// <summary>The one way packets are written: every field by its own name, unset ones as null; unknown members are ignored.</summary>
    public static readonly JsonSerializerOptions Json = new()
    {
        IncludeFields = true,
        // Korean names stay readable and short; nothing here is ever put into a web page.
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    private static readonly FrozenDictionary<string, Type> Replies = typeof(WebReply).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(WebReply)) && !type.IsAbstract)
        .ToFrozenDictionary(type => type.Name);

    public static string WriteReply(WebReply reply) =>
        $"{reply.GetType().Name}|{JsonSerializer.Serialize(reply, reply.GetType(), Json)}";

    /// <summary>Reads a reply line; a FormatException says what is wrong with it.</summary>
    public static WebReply ReadReply(string line)
    {
        var bar = line.IndexOf('|');
        if (bar < 0)
            throw new FormatException($"A reply starts with its class name and \"|\", this one is {line.Length} characters without.");
        var name = line[..bar];
        if (!Replies.TryGetValue(name, out var type))
            throw new FormatException($"No reply class is called \"{(name.Length <= 40 ? name : name[..40])}\".");
        try
        {
            return (WebReply?)JsonSerializer.Deserialize(line.AsSpan(bar + 1), type, Json)
                ?? throw new FormatException($"{name} came as null.");
        }
        catch (JsonException error)
        {
            // Without the inner message: it may quote the text, and with it a token.
            throw new FormatException($"{name} is not readable at {error.Path ?? "its start"}.");
        }
    }
}

using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Shared;

/// <summary>How rounds and rules travel inside a packet: fields by their own names, absent ones left out.</summary>
public static class SlotJson
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        // Amounts also come as text.
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
    };

    public static string Write<T>(T data) => JsonSerializer.Serialize(data, Options);

    /// <summary>A record as a part of "misc", "hood" or "fortune".</summary>
    public static JsonNode? Node<T>(T data) => JsonSerializer.SerializeToNode(data, Options);

    /// <summary>Reads such a part; null when it is absent.</summary>
    public static T? Read<T>(JsonNode? part) where T : class => part is null ? null : Read<T>(part.ToJsonString());

    /// <summary>Reads a round or rules; a FormatException says where the text is wrong.</summary>
    public static T Read<T>(string text) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(text, Options) ?? throw new FormatException($"{typeof(T).Name} came as null.");
        }
        catch (JsonException error)
        {
            throw new FormatException($"{typeof(T).Name} is not readable at {error.Path ?? "its start"}.", error);
        }
    }
}

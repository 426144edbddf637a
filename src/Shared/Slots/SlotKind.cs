using System.Text.Json.Serialization;

namespace Shared;

/// <summary>How a machine pays: along its pay lines, on every way from the left, or by the number of a symbol wherever it lies.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<SlotKind>))]
public enum SlotKind { Lines, Ways, Anywhere }

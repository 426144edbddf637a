using System.Text.Json.Serialization;

namespace Shared;

/// <summary>The kinds of play that a machine is tuned for.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<SlotPlay>))]
public enum SlotPlay { Base, Free, Turbo, Bought }

using System.Text.Json.Serialization;

namespace Shared;

/// <summary>How the multipliers of several wilds in one win go together.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<Multipliers>))]
public enum Multipliers { Multiply, Add }

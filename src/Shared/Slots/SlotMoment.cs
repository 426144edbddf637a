using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Shared;

/// <summary>
/// A time that may follow the length of a clip. A record writes it as seconds (<c>1.8</c>) or as a sum (<c>"T/2"</c>, <c>"T + D"</c>,
/// <c>"T + 1.5"</c>): T is the length of the clip, D the machine's delay before the first free spin.
/// </summary>
[JsonConverter(typeof(Reader))]
public readonly record struct SlotMoment(float Seconds = 0, float Clips = 0, float Delays = 0)
{
    public float At(float clipLength, float delay = 0) => Seconds + Clips * clipLength + Delays * delay;

    public static SlotMoment Parse(string text)
    {
        var sum = new SlotMoment();
        foreach (var term in text.Split('+', StringSplitOptions.TrimEntries))
            sum = term switch
            {
                "D" => sum with { Delays = sum.Delays + 1 },
                "T" => sum with { Clips = sum.Clips + 1 },
                ['T', '/', .. var divisor] => sum with { Clips = sum.Clips + 1 / Number(divisor) },
                ['T', '*', .. var factor] => sum with { Clips = sum.Clips + Number(factor) },
                _ => sum with { Seconds = sum.Seconds + Number(term) },
            };
        return sum;

        float Number(string digits) => float.TryParse(digits, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"A moment is a sum of seconds, T, T/2, T*0.8 and D, not \"{text}\".");
    }

    private sealed class Reader : JsonConverter<SlotMoment>
    {
        public override SlotMoment Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.Number ? new(reader.GetSingle()) : Parse(reader.GetString() ?? "");

        public override void Write(Utf8JsonWriter writer, SlotMoment value, JsonSerializerOptions options) =>
            throw new NotSupportedException("Records of machines are only read.");
    }
}

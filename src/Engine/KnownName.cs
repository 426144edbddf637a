using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Names of pictures, clips and sounds that are put together again and again: each becomes a string only once.</summary>
public static class KnownName
{
    private static readonly ConcurrentDictionary<string, string> Known = new(StringComparer.Ordinal);

    /// <summary><c>KnownName.Of($"chip/{color}")</c>. They are kept for ever, so this is not for amounts or a player's texts.</summary>
    public static string Of(ref DefaultInterpolatedStringHandler parts)
    {
        if (!Known.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(parts.Text, out var name)) Known[name = new(parts.Text)] = name;
        parts.Clear();
        return name;
    }
}

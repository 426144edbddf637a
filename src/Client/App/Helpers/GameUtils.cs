namespace Client;

/// <summary>Small questions about lists and this program.</summary>
public static class GameUtils
{
    /// <summary>The list exists and has this place.</summary>
    public static bool ValidIndex<T>(this IReadOnlyList<T>? list, int index) => (uint)index < (list?.Count ?? 0);

    /// <summary>The list exists and holds something.</summary>
    public static bool ValidData<T>(this IReadOnlyCollection<T>? list) => list?.Count > 0;

    /// <summary>What stands at a place, or the empty value where there is no such place.</summary>
    public static T? GetSafe<T>(this IReadOnlyList<T>? list, int index) => list.ValidIndex(index) ? list![index] : default;

    /// <summary>Adds what the list does not hold yet; true when it did.</summary>
    public static bool SafeAdd<T>(this List<T> list, T value)
    {
        if (list.Contains(value)) return false;
        list.Add(value);
        return true;
    }

    /// <summary>Whether this program is new enough for a machine; a version that cannot be read asks for nothing.</summary>
    public static bool CheckSlotDownloadVersion(string? ver) =>
        !Version.TryParse(ver, out var needed) || Version.Parse(StringUtil.GetShortVersion()) >= needed;
}

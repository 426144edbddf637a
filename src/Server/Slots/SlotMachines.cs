using System.Collections.Concurrent;

namespace Server;

/// <summary>The machines that can be played: every one of the catalogue that has a record.</summary>
/// <param name="further">Machines outside the catalogue, by their ids.</param>
public sealed class SlotMachines(IReadOnlyDictionary<string, SlotMachine>? further = null)
{
    // Machines are pure, so every server of a process can use the same ones.
    private static readonly ConcurrentDictionary<SlotEntry, SlotMachine?> known = [];

    /// <summary>The machine of this id, or null when there is none yet.</summary>
    public SlotMachine? Find(string? id) => SlotCatalogue.Find(id) is { } entry
        ? known.GetOrAdd(entry, _ => SlotTheme.Exists(entry) ? Build(entry, SlotTheme.Load(entry)) : null)
        : further?.GetValueOrDefault(id ?? "");

    /// <summary>What a machine's tile says.</summary>
    public string Badge(string id) => Find(id)?.Theme.Badge ?? SlotTheme.ComingSoon;

    /// <summary>The rules for a record: the class THEMEMachine where there is one, else the plain ones.</summary>
    public static SlotMachine Build(SlotEntry entry, SlotTheme theme) =>
        typeof(SlotMachine).Assembly.GetType($"{nameof(Server)}.{theme.Family ?? entry.Theme}Machine") is { } type
            ? (SlotMachine)Activator.CreateInstance(type, theme)!
            : new(theme);
}

namespace Server;

/// <summary>The machines that can be played. A new machine is one line here.</summary>
public sealed class SlotMachines
{
    private static readonly Dictionary<string, Func<SlotTheme, SlotMachine>> themes = new()
    {
        ["PrairieWolf"] = theme => new PrairieWolfMachine(theme),
        ["Zovo"] = theme => new ZovoMachine(theme),
    };

    private readonly Dictionary<string, SlotMachine> machines = SlotCatalogue.Machines.Where(entry => themes.ContainsKey(entry.Theme))
        .ToDictionary(entry => entry.Id, entry => themes[entry.Theme](SlotTheme.Load(entry.Theme)));

    /// <summary>The machine of this id, or null when there is none yet.</summary>
    public SlotMachine? Find(string? id) => id is not null && machines.TryGetValue(id, out var machine) ? machine : null;
}

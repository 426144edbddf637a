namespace Client.Slots;

/// <summary>Every theme that can be played.</summary>
public static class SlotThemes
{
    private static readonly Dictionary<string, Func<SlotEntry, SlotMachine>> Themes = new()
    {
        ["PrairieWolf"] = entry => new PrairieWolf.PrairieWolfSlot(entry),
        ["Zovo"] = entry => new Zovo.ZovoSlot(entry),
    };

    /// <summary>A machine can be played here.</summary>
    public static bool Has(string id) => SlotCatalogue.Find(id) is { } entry && Themes.ContainsKey(entry.Theme);

    /// <summary>The scene of a machine, by its id in the catalogue.</summary>
    public static SlotMachine Build(string id) =>
        SlotCatalogue.Find(id) is { } entry && Themes.TryGetValue(entry.Theme, out var build) ? build(entry) : throw new KeyNotFoundException($"There is no slot machine \"{id}\".");
}

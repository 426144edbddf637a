namespace Client.Slots;

/// <summary>Every theme that can be played: a record in the content, and a class THEMESlot that is built from its entry.</summary>
public static class SlotThemes
{
    private static readonly Dictionary<string, Type> Classes = typeof(SlotMachine).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(SlotMachine)) && !type.IsAbstract).ToDictionary(type => type.Name);

    private static readonly string[] FirstPictures = ["background", "frame", "reels", "shade"];

    /// <summary>A machine can be played here.</summary>
    public static bool Has(string id) => SlotCatalogue.Find(id) is { } entry && ClassOf(entry) != null;

    /// <summary>The scene of a machine, by its id in the catalogue.</summary>
    public static SlotMachine Build(string id) => SlotCatalogue.Find(id) is { } entry && ClassOf(entry) is { } type
        ? (SlotMachine)Activator.CreateInstance(type, entry)!
        : throw new KeyNotFoundException($"There is no slot machine \"{id}\": it needs a record and a class THEMESlot.");

    /// <summary>What lives behind the reels of a machine; nothing for one that only a server knows.</summary>
    public static Node World(string id) => SlotCatalogue.Find(id) is { } entry && Has(id)
        ? new Figure($"slots/{entry.Theme}/{SlotTheme.Load(entry).Own}background") { PlaysWhenShown = "idle" }
        : new Node();

    /// <summary>Brings the pictures that a machine shows first, before it is built.</summary>
    public static void Prepare(string id)
    {
        if (SlotCatalogue.Find(id) is not { } entry || !Has(id)) return;
        var pictures = App.Current.Pictures;
        var content = App.Current.Content;
        var theme = SlotTheme.Load(entry);
        var symbols = theme.Symbols.Where(symbol => theme.IsBasic(symbol.Key)).Select(symbol => symbol.Value);
        foreach (var picture in FirstPictures.Select(name => theme.Own + name).Concat(symbols))
        {
            var name = $"slots/{entry.Theme}/{picture}";
            if (content.Has($"figures/{name}.svg")) pictures.PrepareFigures(name);
            else if (pictures.Has(name)) pictures.Prepare(name);
        }
        pictures.ReadAhead($"slots/{entry.Theme}/", "slots/common/");
    }

    private static Type? ClassOf(SlotEntry entry) => !SlotTheme.Exists(entry) ? null
        : Classes.GetValueOrDefault(entry.Theme + "Slot") ?? Classes.GetValueOrDefault(SlotTheme.Load(entry).Family + "Slot");
}

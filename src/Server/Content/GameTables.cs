namespace Server;

/// <summary>The data tables that the server goes by; the client reads some of the same files.</summary>
public sealed class GameTables
{
    private readonly string folder;

    public GameTables(string folder)
    {
        this.folder = Path.Combine(folder, "tables");
        Channels = Read<TableRowChannel>(nameof(TableFileName.data_client_channel));
        Avatars = Read<TableRowAvatar>(nameof(TableFileName.data_client_avatar_item));
        Costumes = Read<TableRowCostumeItem>(nameof(TableFileName.data_client_costume_item));
        Dates = Read<TableRowDating>(nameof(TableFileName.data_client_dating));
    }

    /// <summary>The card channels: stakes, limits and rules.</summary>
    public IReadOnlyList<TableRowChannel> Channels { get; }
    /// <summary>The avatars.</summary>
    public IReadOnlyList<TableRowAvatar> Avatars { get; }
    /// <summary>The girls' costumes.</summary>
    public IReadOnlyList<TableRowCostumeItem> Costumes { get; }
    /// <summary>The steps of the girls' dates.</summary>
    public IReadOnlyList<TableRowDating> Dates { get; }

    /// <summary>The rows of a table of content/tables.</summary>
    public List<T> Read<T>(string name) => TableText.Read<T>(File.ReadAllText(Path.Combine(folder, name + ".json")));
}

namespace Client.Lobby.Girls;

/// <summary>Chooses what a girl says, by the place where she stands.</summary>
public sealed class GirlTextManager : cSingletonNative<GirlTextManager>
{
    public enum TypeEvent : ushort { Lobby, Minigame, DatingLobby, DatingCostume, Dating, DatingBottom, Mission, Lotto }

    private readonly App app = App.Current;

    /// <summary>Where the player is; the page that is shown last sets it.</summary>
    public TypeEvent type_event { get; set; }

    private static List<TableRowGirlText> Rows => TableManager.GetInstance().TABLE_GIRLTEXT;

    public List<TableRowGirlText> GetRowDatas(string id_girl) => GetRowDatas(id_girl, type_event, "");

    /// <summary>Her lines for a place; on a date only those of the costume, if one is given.</summary>
    public List<TableRowGirlText> GetRowDatas(string id_girl, TypeEvent type, string id_costume) =>
        Rows.FindAll(row => row.ID_GIRL == id_girl && row.ET == (int)type && Fits(row, type, id_costume));

    /// <summary>Her lines with a voice for an expression.</summary>
    public List<TableRowGirlText> GetRowDatas_EMO(string id_girl, int emo, string id_costume) =>
        Rows.FindAll(row => row.ID_GIRL == id_girl && row.EMO == emo && !string.IsNullOrEmpty(row.FILE_NAME)
            && Fits(row, type_event, id_costume));

    public TableRowGirlText? GetRandomGirlTextData(string id_girl, TypeEvent type, string id_costume) =>
        Any(GetRowDatas(id_girl, type, id_costume));

    /// <summary>One of some lines, or none.</summary>
    public TableRowGirlText? Any(List<TableRowGirlText> rows) => rows.Count == 0 ? null : rows[app.Random.Next(rows.Count)];

    /// <summary>The line at a place of the table; a line's number is its place.</summary>
    public TableRowGirlText? Find(int index) => (uint)index < Rows.Count ? Rows[index] : null;

    private static bool Fits(TableRowGirlText row, TypeEvent type, string id_costume) =>
        type is not (TypeEvent.Dating or TypeEvent.DatingBottom) || id_costume.Length == 0 || row.ID_COSTUME == id_costume;
}

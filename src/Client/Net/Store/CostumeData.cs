namespace Client.Net;

/// <summary>The costumes that the player owns.</summary>
public sealed class CostumeData : StateMap<P_Costume>
{
    public Dictionary<string, P_Costume> dic => Map;

    public void Init(Dictionary<string, P_Costume>? C_CostumeDatas, bool isLobby)
    {
        if (C_CostumeDatas != null && !isLobby) CheckNewSeasonCostume(C_CostumeDatas);
        Init(C_CostumeDatas);
    }

    public bool IsCostumeData(string id_costume) => dic.ContainsKey(id_costume);

    // A lobby reply tells what is known already; everything else tells what was just gained.
    private void CheckNewSeasonCostume(Dictionary<string, P_Costume> costumes)
    {
        if (dic.Count >= costumes.Count) return;
        var rows = TableManager.GetInstance().TABLE_COSTUME_ITEM;
        var gained = costumes.Keys.Where(id => !dic.ContainsKey(id) && rows.Find(row => row.ID == id)?.SPECIAL == "Y");
        var unseen = PlayerPrefsManager.GetString(PlayerPrefsType.LOBBY_SEASON_COSTUME);
        PlayerPrefsManager.SetString(PlayerPrefsType.LOBBY_SEASON_COSTUME, string.Join('@', gained.Prepend(unseen).Where(id => id != "")));
    }
}

namespace Client.Lobby.Girls;

/// <summary>One costume as the costume rows see it: the step of a date that gives it, or the costume alone.</summary>
public sealed record DatingInfoData(string id_girl, TableRowDating config)
{
    public enum STATE { NULL, DEFUALT, PROGRESS, COMPLETE, RECEIVED, DISABLED, NODATA_DATING }

    /// <summary>A costume that no date gives.</summary>
    public DatingInfoData(string id_girl, string id_costume)
        : this(id_girl, new TableRowDating { GIRLCHAR = id_girl, COSTUME = id_costume }) { }

    public string id_costume => config.COSTUME ?? "";

    public P_Dating info => DatingManager.GetDatingData(config.ID);

    /// <summary>The rubies for which the goal counts as reached; 0 when it has no such price.</summary>
    public long price => (config.COMPLETEPRICE ?? "").Split(',')
        .Select(pair => pair.Split(':') is [Consts.ASSET_TYPE_RUBY, var amount] && long.TryParse(amount, out var rubies) ? rubies : 0)
        .Max();

    /// <summary>The share of the goal that is reached; above 1 once it is passed.</summary>
    public float GetValue() => config.GOAL > 0 ? info.prog / (float)config.GOAL : 0;
}

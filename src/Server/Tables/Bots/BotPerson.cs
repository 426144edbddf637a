namespace Server;

/// <summary>One of the people whom the server keeps at its tables, a row of the table "table_players".</summary>
public sealed class BotPerson
{
    public string NAME = "";
    /// <summary>The player id; accounts have ten digits.</summary>
    public string Id => "bot" + Convert.ToHexStringLower(System.Text.Encoding.UTF8.GetBytes(NAME));
    /// <summary>How the person plays: a name of <see cref="Temper.All"/>.</summary>
    public string TEMPER = "";
    /// <summary>"M" or "F"; the voice follows.</summary>
    public string SEX = "";
}

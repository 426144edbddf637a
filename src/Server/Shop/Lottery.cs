namespace Server;

/// <summary>A table of prizes with their shares, drawn by chance. Rows of one kind belong together.</summary>
internal sealed class Lottery
{
    /// <summary>One prize: it comes WEIGHT times in the sum of its kind's weights.</summary>
    public sealed class Row
    {
        public string KIND = "", REWARD = "";
        public int WEIGHT { get; set; }
    }

    private readonly ILookup<string, Row> rows;

    /// <param name="tables">The server's tables.</param>
    /// <param name="name">The table's name.</param>
    public Lottery(GameTables tables, string name) => rows = tables.Read<Row>(name).ToLookup(row => row.KIND);

    /// <summary>The prizes of a kind.</summary>
    public IEnumerable<Row> this[string kind] => rows[kind];

    /// <summary>Draws one prize of a kind.</summary>
    public string Draw(string kind, Random chance)
    {
        var draw = chance.Next(rows[kind].Sum(row => row.WEIGHT));
        return rows[kind].First(row => (draw -= row.WEIGHT) < 0).REWARD;
    }
}

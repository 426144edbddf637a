namespace Client;

/// <summary>The channels of the card games, by channel id in the order of their table.</summary>
public sealed class ChannelData : cSingletonNative<ChannelData>
{
    private List<TableRowChannel>? rows;
    private Dictionary<string, TableRowChannel> channels = [];

    /// <summary>Every row that is a channel. The server's limits stand in the rows themselves.</summary>
    public Dictionary<string, TableRowChannel> dic
    {
        get
        {
            // The tables are read again after a patch; the server's limits come with every lobby reply after it.
            if (rows != TableManager.GetInstance().TABLE_CHANNEL)
            {
                rows = TableManager.GetInstance().TABLE_CHANNEL;
                channels = rows.Where(row => !string.IsNullOrEmpty(row.RES)).ToDictionary(row => row.ID);
            }
            return channels;
        }
    }

    public TableRowChannel? GetData(string channel) => dic.GetValueOrDefault(channel);

    public void UpdateMinData(string key, long money)
    {
        if (GetData(key) is { } row) row.MIN = money;
    }

    public void UpdateMaxData(string key, long money)
    {
        if (GetData(key) is { } row) row.MAX = money;
    }
}

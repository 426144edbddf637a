using System.Globalization;

namespace Client.Net;

/// <summary>The channels of the card games, by channel id in the order of their table, and the one the player is in.</summary>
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

    /// <summary>The channel that the player enters or plays in; empty before the first.</summary>
    public string str_channel { get; private set; } = "";

    /// <summary>Its row of the table, if it has one.</summary>
    public TableRowChannel? Current => GetData(str_channel);

    private static PlayerData Wallet => WebServerData.GetInstance().playerData;

    public TableRowChannel? GetData(string channel) => dic.GetValueOrDefault(channel);

    public void SetChannelName(string channel)
    {
        if (channel is not ("" or "RECONNECT")) str_channel = channel;
    }

    public string GetRes(string channel) => GetData(channel)?.RES ?? "";

    /// <summary>The bets that a channel allows, as the table writes them.</summary>
    public string[] GetBettingList(string channel) => GetData(channel)?.SB?.Split(',') ?? [];

    public bool IsCoin(string channel) => GetData(channel) is { IsClassic: true, IsForFriends: false, IsForCoins: true };

    public bool IsFriend(string channel) => GetData(channel) is { IsForFriends: true };

    public bool IsVS(string channel) => GetData(channel) is { IsDuel: true };

    /// <summary>Its card leads to a choice of rooms, not to a table.</summary>
    public bool IsDoor(string channel) => IsCoin(channel) || IsFriend(channel) || IsVS(channel);

    /// <summary>The number of a channel's game, of the current channel for an empty id; 3 for none.</summary>
    public int GetGameType(string channel)
    {
        if (channel.Length == 0) channel = str_channel;
        return (int)(channel == "Baccarat" ? GameType.Baccarat : GetData(channel)?.Game ?? GameType.GameTypes);
    }

    /// <summary>The player's money fits the channel. What lies in the safe box counts for the least, not for the most.</summary>
    public bool IsActive(string channel) =>
        GetData(channel) is { } row && Wallet.GetPlayerTotalMoney(row.MT) >= row.MIN
            && (!row.HasMaximum || Wallet.GetPlayerMoney(row.MT) < row.MAX);

    public bool IsActiveIngameWatching(string channel, long nowCoin) => GetData(channel) is { } row && nowCoin >= row.MIN;

    public string GetCurrentAssetType() =>
        str_channel.Length == 0 ? Consts.ASSET_TYPE_CHIP : MoneyTypeToAssetType(Current?.MT ?? -1);

    public static string MoneyTypeToAssetType(int moneyType) =>
        moneyType switch { TableRowChannel.Coins => Consts.ASSET_TYPE_COIN, TableRowChannel.Chips => Consts.ASSET_TYPE_CHIP, _ => "" };

    /// <summary>
    /// The channels of a game as the lobby shows them, in the order of the table. Behind those that the player can enter stand the
    /// doors to coin, friend and one-to-one rooms.
    /// </summary>
    /// <param name="changeType">The number of the game.</param>
    /// <param name="isLounge">Also channels that the server keeps closed.</param>
    public List<string> GetList(int changeType, bool isLounge)
    {
        var open = WebServerData.GetInstance().channelData;
        var ids = dic.Values.Where(row => row.GT == changeType && (isLounge || open.isEnter(row.ID))).Select(row => row.ID).ToList();
        string?[] doors = [ids.Find(IsCoin), ids.Find(IsFriend), ids.Find(IsVS)];
        ids.RemoveAll(IsDoor);
        // Without one to enter the doors come first.
        var place = Math.Max(0, ids.FindIndex(IsActive));
        while (place < ids.Count && IsActive(ids[place])) place++;
        ids.InsertRange(place, doors.OfType<string>());
        return [.. ids.OrderBy(id => dic[id].IsListedLast)];
    }

    /// <summary>Rule and stake of a channel, of the current one for an empty id.</summary>
    public string GetRoomInfoString(string channel)
    {
        if (channel.Length == 0) channel = str_channel;
        return GetData(channel) != null ? $"{RuleText(channel)} / {GetStakeString(channel)}" : "";
    }

    /// <summary>The base stake of a channel, of the current one for an empty id.</summary>
    public string GetStakeString(string channel) =>
        GetData(channel.Length == 0 ? str_channel : channel) is { } row
            ? StringUtil.ParseMoney(row.SEED, MoneyTypeToAssetType(row.MT)) : "";

    /// <summary>Game and rule of a channel, of the current one for an empty id.</summary>
    public string GetGameInfoString(string channel)
    {
        if (channel.Length == 0) channel = str_channel;
        var table = GameServerData.GetInstance().game_type;
        return channel.Length == 0
            ? ""
            : $"{(table == GameType.Baccarat ? "" : StringUtil.ParseGameType((int)table))} / {RuleText(channel)}";
    }

    public void UpdateMinData(string key, long money)
    {
        if (GetData(key) is { } row) row.MIN = money;
    }

    public void UpdateMaxData(string key, long money)
    {
        if (GetData(key) is { } row) row.MAX = money;
    }

    // The table at which the player sits may play by a rule of its own, which says nothing of another game's channel.
    private string RuleText(string channel)
    {
        var table = GameServerData.GetInstance();
        var game = (GameType)GetGameType(channel);
        var own = game != table.game_type ? null
            : game == GameType.Holdem ? table.hdRule ?? ""
            : game == GameType.Baduki && table.blindBet ? "2"
            : null;
        var rule = own ?? GetData(channel)?.RT.ToString(CultureInfo.InvariantCulture) ?? "";
        return rule.Length == 0 ? "" : LocalizingManager.GetStr($"rule_{game}_{rule}".ToLowerInvariant());
    }
}

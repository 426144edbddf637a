using Client.Net;

namespace Client.Tables.Rooms;

/// <summary>The channels whose tables the lounge lists.</summary>
public static class LoungeChannels
{
    /// <summary>Those of a game, in the order of their table.</summary>
    public static List<TableRowChannel> Of(GameType game)
    {
        var channels = ChannelData.GetInstance();
        return [.. channels.dic.Values.Where(row => row.Game == game
            && (game == GameType.Holdem || channels.IsCoin(row.ID) && !row.IsDuel))];
    }

    /// <summary>The stake of a channel; where another one has the same, below it what it asks for.</summary>
    public static string SeedText(TableRowChannel channel, string unit = "")
    {
        var shared = Of(channel.Game).Exists(other => other != channel && other.SEED == channel.SEED);
        var seed = StringUtil.ParseMoney(channel.SEED) + unit;
        return shared ? $"{seed}\n{LocalizingManager.GetStr("lounge_min", StringUtil.ParseMoney(channel.MIN))}" : seed;
    }
}

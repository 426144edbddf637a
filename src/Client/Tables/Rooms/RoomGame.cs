namespace Client.Tables;

/// <summary>What tells the two games of the lounge apart whose tables are listed.</summary>
/// <param name="Game">The game.</param>
/// <param name="Title">The key of its name.</param>
/// <param name="RuleTitle">The key above the column of rules.</param>
/// <param name="Rule">Says in words and a colour what a room's option letters mean.</param>
/// <param name="Order">What puts two rooms of one stake in order: the smaller number stands first.</param>
/// <param name="Rooms">The rooms that the server told last.</param>
/// <param name="Create">Opens the popup that makes a new table.</param>
public sealed record RoomGame(
    GameType Game, string Title, string RuleTitle, Func<string, (string Text, Color Color)> Rule, Func<LoungeRoomData, int> Order, Func<IReadOnlyList<LoungeRoomData>> Rooms, Action Create)
{
    private static readonly Color Blind = new(0, 227 / 255f, 134 / 255f), Choice = new(1, 193 / 255f, 59 / 255f);

    public static readonly RoomGame Baduki = new(GameType.Baduki, "game_name_baduki", "lounge_baduki_rule",
        option => ($"{Text(option.Contains('F') ? "full_betting" : "half_betting")} · {Text(option.Contains('Y') ? "lounge_baduki_blind" : "rule_baduki_1")}", option.Contains('Y') ? Blind : Color.White),
        room => room.option.Contains('F') ? 0 : 1, () => LoungeGameManager.GetInstance().list_total_baduki_roomData, () => PopupManager.GetInstance().Open<PopBadukiCreate>());

    public static readonly RoomGame Holdem = new(GameType.Holdem, "game_name_holdem", "ingame_roominfo_line0",
        option => option.Contains('N') ? (Text("rule_baduki_1"), Color.White) : option.Contains('C') ? (Text("holdem_choice"), Choice) : (Text("rule_baduki_2"), Blind),
        room => -room.maxCount, () => LoungeGameManager.GetInstance().list_total_holdem_roomData, () => PopupManager.GetInstance().Open<PopHoldemCreate>());

    /// <summary>The game's channels, in the order of their table.</summary>
    public List<TableRowChannel> Channels
    {
        get
        {
            var channels = ChannelData.GetInstance();
            return [.. channels.dic.Values.Where(row => row.GT == (int)Game && (Game == GameType.Holdem || (channels.IsCoin(row.ID) && !channels.IsVS(row.ID))))];
        }
    }

    /// <summary>The rooms of a channel, or of all for none: high stakes first, then by the game's own order, then the emptiest.</summary>
    public List<LoungeRoomData> Sorted(string? channel) =>
    [
        .. Rooms().Where(room => channel == null || room.channelName == channel)
            .OrderByDescending(room => ChannelData.GetInstance().GetData(room.channelName)?.SEED ?? 0).ThenBy(Order).ThenBy(room => room.count),
    ];

    /// <summary>The stake of a channel; where another one has the same, also what it asks for.</summary>
    public string SeedText(TableRowChannel channel) =>
        StringUtil.ParseMoney(channel.SEED) + (Channels.Exists(other => other != channel && other.SEED == channel.SEED) ? $" (최소 {StringUtil.ParseMoney(channel.MIN)})" : "");

    private static string Text(string key) => LocalizingManager.GetStr(key);
}

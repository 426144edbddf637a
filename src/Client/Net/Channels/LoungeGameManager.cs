namespace Client.Net;

/// <summary>What the games of the lounge share: where the player sits, where he goes back to, and the rooms on offer.</summary>
public sealed class LoungeGameManager : cSingletonNative<LoungeGameManager>
{
    // A room's key has parts joined by "_". The last character of the third one chooses the title; any other gives the last title.
    private static readonly string[] TitleOf = ["0246", "137", "589"];

    /// <summary>The player sits at a table that he entered from the lounge.</summary>
    public bool ingameLounge { get; set; }

    /// <summary>He takes part in the hand that runs there.</summary>
    public bool ingameLoungePlaying { get; set; }

    /// <summary>The game whose rooms the lobby shows when he comes back.</summary>
    public LOUNGE_ENTER_TYPE exitGame { get; set; }

    /// <summary>The channel of the table that he entered last.</summary>
    public string curJoinChannelName { get; set; } = "";

    /// <summary>The key of the room in which he is.</summary>
    public string joinRoomId { get; set; } = "";

    /// <summary>He is the host of the room.</summary>
    public bool isMineMaster { get; set; }

    /// <summary>How the table on show leaves for the lobby, whichever game it plays.</summary>
    public Action? badukiGoLobby { get; set; }

    /// <summary>How it leaves for another table.</summary>
    public Action? badukiRoomMove { get; set; }

    public IReadOnlyList<BadukiRoomData> list_total_baduki_roomData { get; private set; } = [];
    public IReadOnlyList<HoldemRoomData> list_total_holdem_roomData { get; private set; } = [];

    /// <summary>The server has told the open rooms of a game.</summary>
    public Signal OnRoomData { get; } = new();

    private static WebServerManager Session => WebServerManager.GetInstance();

    public void LoungeGameDataClear() => exitGame = LOUNGE_ENTER_TYPE.NONE;

    /// <summary>Leads the player to a game of the lounge: to its rooms, or straight to a table.</summary>
    public RequestObject? Enter(LOUNGE_ENTER_TYPE type)
    {
        RequestObject? way = type switch
        {
            LOUNGE_ENTER_TYPE.BADUKI => Session.SendRequestRoomList(GameType.Baduki, false),
            LOUNGE_ENTER_TYPE.HOLDEM => Session.SendRequestRoomList(GameType.Holdem, false),
            LOUNGE_ENTER_TYPE.SLOTMACHINE => Session.SendRequestSlotmachineRoomList(),
            LOUNGE_ENTER_TYPE.BACCARAT => Session.EnterGame("Baccarat", str_room_idx: "Normal"),
            LOUNGE_ENTER_TYPE.BACCARAT_SUPER_SIX => Session.EnterGame("Baccarat", str_room_idx: "Super6"),
            _ => null,
        };
        // A refusal has its own popup; the loading screen of the lounge must go.
        way?.OnTocError += _ => Session.OnEnterGameFail.Raise();
        return way;
    }

    public void ParseBadukiRoomData(Dictionary<string, P_RoomData>? rooms) =>
        list_total_baduki_roomData = Read<BadukiRoomData>(rooms, "baduki");

    public void ParseHoldemRoomData(Dictionary<string, P_RoomData>? rooms) =>
        list_total_holdem_roomData = Read<HoldemRoomData>(rooms, "holdem");

    /// <summary>Leaves the table for another one, as its button says.</summary>
    public void LoungeGameMoveRoom()
    {
        if (GameServerData.GetInstance().game_type is GameType.Baduki or GameType.Holdem) badukiRoomMove?.Invoke();
    }

    /// <summary>Moves from one table of the lounge to the next.</summary>
    public void LoungGameMoveRoomByRoomList()
    {
        var game = GameServerData.GetInstance().game_type;
        if (game is GameType.Holdem or GameType.Baduki) Session.EnterGame("CHANNEL", curJoinChannelName);
    }

    /// <summary>Enters any other room of the channel that the server has just listed; without one the way leads to the lobby.</summary>
    public void CheckBadukiMoveRoom() => MoveRoom(list_total_baduki_roomData);

    /// <inheritdoc cref="CheckBadukiMoveRoom"/>
    public void CheckHoldemMoveRoom() => MoveRoom(list_total_holdem_roomData);

    private void MoveRoom(IEnumerable<LoungeRoomData> rooms)
    {
        var others = rooms.Where(room => room.channelName == curJoinChannelName && room.roomID != joinRoomId)
            .Where(room => room.enterable && room.count < room.maxCount).ToList();
        if (others.Count == 0) badukiGoLobby?.Invoke();
        else Session.EnterGame("LOUNGE", str_room_idx: others[App.Current.Random.Next(others.Count)].roomID);
    }

    private static List<T> Read<T>(Dictionary<string, P_RoomData>? rooms, string game) where T : LoungeRoomData, new() =>
    [
        .. from entry in rooms ?? []
           let parts = entry.Key.Split('_')
           let room = entry.Value
           where parts.Length >= 3 && parts[2].Length > 0
           select new T
           {
               roomID = entry.Key, title = Title(game, parts[2][^1], room.roomNo), channelName = room.channel ?? "", roomNum = room.roomNo,
               count = room.playerCnt, maxCount = room.maxPlayer, enterable = room.enterable, option = room.options ?? "",
           },
    ];

    // Each of the three texts holds several wordings: ten rooms in a row have different ones.
    private static string Title(string game, char ending, int number)
    {
        var title = Array.FindIndex(TitleOf, endings => endings.Contains(ending));
        if (title < 0) title = TitleOf.Length - 1;
        var wordings = LocalizingManager.GetStr($"{game}_roomtitle_{title + 1}").Split('|');
        return wordings[(uint)(TitleOf[title].IndexOf(ending) + number / 10 * 3) % wordings.Length];
    }
}

namespace Shared;

/// <summary>The whole table at the moment of entering, also in the middle of a hand.</summary>
public sealed record GS2C_ENTER_GAME() : SocketMessage(MessageId.GS2C_EnterGame)
{
    public GameRoomInfo? GameRoomInfo { get; init; }
    public int GameStep { get; init; }
    [Wide] public BettingRound BettingRound { get; init; }
    public long PotMoney { get; init; }
    public string? BossId { get; init; }
    public PlayerInfo[] PlayerInfos { get; init; } = [];
    public GameRoomData? GameRoomData { get; init; }
    public WinHandInfo[] WinHandRates { get; init; } = [];
    public CardType[] HoldemCommunityCards { get; init; } = [];
    public string? LoungeGameRoomHostId { get; init; }
    public int LoungeGameSpectatorCount { get; init; }
    public string[] LoungeGameWaitingPlayers { get; init; } = [];
}

/// <summary>A player came into the room.</summary>
public sealed record GS2C_NOTI_PLAYER_ENTER() : SocketMessage(MessageId.GS2C_NotiPlayerEnter), ITimed
{
    public long Time { get; init; }
    public PlayerInfo? PlayerInfo { get; init; }
}

/// <summary>A player left the room; the leaver's own copy may carry the reason.</summary>
public sealed record GS2C_NOTI_PLAYER_EXIT() : SocketMessage(MessageId.GS2C_NotiPlayerExit), ITimed
{
    public long Time { get; init; }
    public string? PlayerId { get; init; }
    [Wide] public PlayerState PlayerState { get; init; }
    public MessageData? Message { get; init; }
}

/// <summary>A seated player stood up and now watches.</summary>
public sealed record GS2C_NOTI_PLAYER_SITOUT() : SocketMessage(MessageId.GS2C_NotiPlayerSitOut), ITimed
{
    public long Time { get; init; }
    public uint TableIdx { get; init; }
}

/// <summary>Whether the receiver may start the next hand.</summary>
public sealed record GS2C_NOTI_START_STATUS() : SocketMessage(MessageId.GS2C_NotiStartStatus), ITimed
{
    public long Time { get; init; }
    public bool Start { get; init; }
}

/// <summary>
/// What changed at the table. The lists hold only changes; step, pot, boss and the lounge fields are always meant,
/// so that an absent one clears what the client shows.
/// </summary>
public sealed record GS2C_NOTI_CHANGE_INFO() : SocketMessage(MessageId.GS2C_NotiChangeInfo), ITimed
{
    public long Time { get; init; }
    public int GameStep { get; init; }
    public long PotMoney { get; init; }
    public string? BossId { get; init; }
    public PlayerStateInfo[] PlayerStates { get; init; } = [];
    public EmotiInfo[] EmotiInfo { get; init; } = [];
    public VoiceInfo[] VoiceInfo { get; init; } = [];
    public string? LoungeGameRoomHostId { get; init; }
    public int LoungeGameSpectatorCount { get; init; }
    public string[] LoungeGameWaitingPlayers { get; init; } = [];
}

/// <summary>The answer to a kick-out or its withdrawal; the info is the number of tickets left.</summary>
public sealed record GS2C_NOTI_ACTION() : SocketMessage(MessageId.GS2C_NotiAction)
{
    public bool Result { get; init; }
    public ActionType Action { get; init; }
    public string? TargetId { get; init; }
    public int ActionInfo { get; init; }
}

/// <summary>Answers a heartbeat with the server's clock.</summary>
public sealed record GS2C_HEARTBEAT() : SocketMessage(MessageId.GS2C_Heartbeat), ITimed
{
    public long Time { get; init; }
    public string? ReceiverId { get; init; }
}

/// <summary>An error that ends the stay at the table.</summary>
public sealed record GS2C_NOTI_ERROR() : SocketMessage(MessageId.GS2C_NotiError)
{
    public string? Title { get; init; }
    public string? Message { get; init; }
}

/// <summary>A notice of the game: with action 0 it is shown, with 1 the player leaves after reading it.</summary>
public sealed record GS2C_NOTI_GAME_ERROR() : SocketMessage(MessageId.GS2C_NotiGameError)
{
    public int Action { get; init; }
    public MessageData? Message { get; init; }
}

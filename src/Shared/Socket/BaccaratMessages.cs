namespace Shared;

/// <summary>The Baccarat rooms.</summary>
public sealed record GS2C_BACCARAT_ROOM_LIST() : SocketMessage(MessageId.GS2C_BaccaratRoomList)
{
    public string? ChannelId { get; init; }
    public BaccaratRoomListItem[] RoomList { get; init; } = [];
}

/// <summary>The whole state of a Baccarat room. <see cref="MySeatIndex"/> -1 leaves the own seat as it is.</summary>
public sealed record GS2C_BACCARAT_ROOMDATA() : SocketMessage(MessageId.GS2C_BaccaratRoomData)
{
    public string? RoomId { get; init; }
    public string? Record { get; init; }
    public BaccaratGame? Game { get; init; }
    public BaccaratPlayer[] PlayerList { get; init; } = [];
    public int MySeatIndex { get; init; }
    public long MyRakebackMoney { get; init; }
    public MessageData[] Messages { get; init; } = [];
}

/// <summary>The hand moved on.</summary>
public sealed record GS2C_BACCARAT_GAMEDATA() : SocketMessage(MessageId.GS2C_BaccaratGameData)
{
    public BaccaratGame? Game { get; init; }
    public MessageData[] Messages { get; init; } = [];
}

/// <summary>A player took a seat.</summary>
public sealed record GS2C_BACCARAT_PLAYER_ENTER() : SocketMessage(MessageId.GS2C_BaccaratPlayerEnter)
{
    public bool IsMyData { get; init; }
    public BaccaratPlayer? PlayerData { get; init; }
}

/// <summary>A player left the table.</summary>
public sealed record GS2C_BACCARAT_PLAYER_EXIT() : SocketMessage(MessageId.GS2C_BaccaratPlayerExit), ITimed
{
    public long Time { get; init; }
    public string? PlayerId { get; init; }
    public MessageData? Message { get; init; }
}

/// <summary>A player stood up.</summary>
public sealed record GS2C_BACCARAT_PLAYER_SITOUT() : SocketMessage(MessageId.GS2C_BaccaratPlayerSitOut), ITimed
{
    public long Time { get; init; }
    public int SeatIndex { get; init; }
}

/// <summary>A player's bets changed; areas not named keep theirs.</summary>
public sealed record GS2C_BACCARAT_BETTING() : SocketMessage(MessageId.GS2C_BaccaratBetting)
{
    public int SeatIndex { get; init; }
    public bool Done { get; init; }
    public long Coin { get; init; }
    public BaccaratBetting[] Betting { get; init; } = [];
}

/// <summary>A seated player sent an emoticon.</summary>
public sealed record GS2C_BACCARAT_EMOTION() : SocketMessage(MessageId.GS2C_BaccaratEmotion)
{
    public int SeatIndex { get; init; }
    public EmotiType EmotionId { get; init; }
}

/// <summary>A seated player means to leave after the hand, or no longer does.</summary>
public sealed record GS2C_BACCARAT_EXITRESERVED() : SocketMessage(MessageId.GS2C_BaccaratExitReserved)
{
    public int SeatIndex { get; init; }
    public bool ExitReserved { get; init; }
}

/// <summary>One player's whole bet on one area.</summary>
public sealed record BaccaratBetting
{
    public BaccaratBettingType Type { get; init; }
    public long Coin { get; init; }
}

/// <summary>The state of a hand. <see cref="LeftStepTime"/> is in milliseconds.</summary>
public sealed record BaccaratGame
{
    public int LeftCardCnt { get; init; }
    public BaccaratGameStep Step { get; init; }
    public long LeftStepTime { get; init; }
    public CardType[] PlayerCards { get; init; } = [];
    public CardType[] BankerCards { get; init; } = [];

    /// <summary>The top of the shoe: <see cref="CardType.Back"/>, the cut card, or none when it is empty.</summary>
    public CardType NextShoeCard { get; init; }
}

/// <summary>One seated player; seats count from 1 to 7.</summary>
public sealed record BaccaratPlayer
{
    public int SeatIndex { get; init; }
    public string? Nickname { get; init; }
    public string? Avatar { get; init; }
    public string? Costume { get; init; }
    public string? Membership { get; init; }
    public bool ExitReserved { get; init; }
    public long Coin { get; init; }
    public long ChangedCoin { get; init; }
    public long PrevBetCoin { get; init; }
    public BaccaratBetting[] Betting { get; init; } = [];
    public GameRecord[] GameRecords { get; init; } = [];
}

/// <summary>One room of the list; the record holds its finished hands, one byte each, in Base64.</summary>
public sealed record BaccaratRoomListItem
{
    public string? RoomId { get; init; }
    public string? RoomNo { get; init; }
    public string? Record { get; init; }
    public int PlayerCnt { get; init; }
    public int PlayerMax { get; init; }
    public bool Enterable { get; init; }
}

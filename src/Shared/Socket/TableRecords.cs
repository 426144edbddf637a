namespace Shared;

/// <summary>One player in a room, seated or watching (<see cref="TableIdx"/> -1).</summary>
public sealed record PlayerInfo
{
    public int TableIdx { get; init; }
    public string? PlayerId { get; init; }
    public string? Nickname { get; init; }
    public string? Avatar { get; init; }
    public string? Costume { get; init; }
    public string? Membership { get; init; }
    public VoiceType Voice { get; init; }
    [Wide] public PlayerState State { get; init; }
    public bool Kickable { get; init; }
    public long Money { get; init; }
    public CardInfo[] Cards { get; init; } = [];

    /// <summary>The best hand held, in the game's own enumeration; -1 won by the others giving up, -2 nothing to show.</summary>
    public int Hand { get; init; }
    public CardType[] HandCards { get; init; } = [];
    public int[] ExchangeCounts { get; init; } = [];
    public BettingType Betting { get; init; }
    public long BetMoney { get; init; }
    public long LimitTime { get; init; }
    public int SideBetting { get; init; }
    public int LimitBetting { get; init; }
    public long ResultMoney { get; init; }
    public long JackpotMoney { get; init; }
    public long RakebackMoney { get; init; }
    public GameRecord[] GameRecords { get; init; } = [];
}

/// <summary>One player's whole hand after a deal.</summary>
public sealed record PlayerCardInfo
{
    public string? PlayerId { get; init; }
    public CardInfo[] Cards { get; init; } = [];
    public int Hand { get; init; }
    public CardType[] HandCards { get; init; } = [];
}

/// <summary>One card, and whether it lies face up for everyone.</summary>
public sealed record CardInfo
{
    public CardType Card { get; init; }
    public bool Open { get; init; }
}

/// <summary>A player's new state.</summary>
public sealed record PlayerStateInfo
{
    public string? PlayerId { get; init; }
    [Wide] public PlayerState PlayerState { get; init; }
}

/// <summary>A friend's presence: "LB" in the lobby, "GR" at a game, "OFF" offline.</summary>
public sealed record PlayerStatusInfo
{
    public string? PlayerId { get; init; }
    public string? Status { get; init; }
    public string? Avatar { get; init; }
    public string? Nickname { get; init; }
}

/// <summary>An emoticon a player sent.</summary>
public sealed record EmotiInfo
{
    public string? PlayerId { get; init; }
    public EmotiType Emotion { get; init; }
}

/// <summary>A player's new voice.</summary>
public sealed record VoiceInfo
{
    public string? PlayerId { get; init; }
    public VoiceType Voice { get; init; }
}

/// <summary>One bet on offer and what it puts in.</summary>
public sealed record SelectableBettingInfo
{
    public BettingType Betting { get; init; }
    public long BetMoney { get; init; }
}

/// <summary>The room a player entered.</summary>
public sealed record GameRoomInfo
{
    public string? ChannelId { get; init; }
    public string? RoomId { get; init; }
    [Wide] public GameType GameType { get; init; }
    public int RoomIdx { get; init; }
    public int MaxPlayerCnt { get; init; }
    public string? LoungeGameOptions { get; init; }
}

/// <summary>A room's statistics; the latest hand stands last.</summary>
public sealed record GameRoomData
{
    public int TotalPlayGames { get; init; }
    public int TotalPlayers { get; init; }
    public long AveragePotMoney { get; init; }
    public long MaxPotMoney { get; init; }
    public RecentGameData[] RecentGame { get; init; } = [];
}

/// <summary>One past hand of a room.</summary>
public sealed record RecentGameData
{
    public int GameIdx { get; init; }
    public bool IsGiveupWin { get; init; }
    public int Hand { get; init; }
}

/// <summary>How often a hand wins in a room: the hand's name and a percentage without its sign.</summary>
public sealed record WinHandInfo
{
    public string? Hand { get; init; }
    public string? Rate { get; init; }
}

/// <summary>A notice of the server: "POPUP", "TOAST" or "INFO".</summary>
public sealed record MessageData
{
    public string? Type { get; init; }
    public string? Title { get; init; }
    public string? Message { get; init; }
}

/// <summary>One statistic of a player.</summary>
public sealed record GameRecord
{
    public string? Key { get; init; }
    public long Value { get; init; }
}

/// <summary>One jackpot win for the lobby's ticker; nicknames are joined by commas.</summary>
public sealed record JackpotInfo
{
    [Wide] public GameType GameType { get; init; }
    public string? WinNicks { get; init; }
    public string? SecNicks { get; init; }
    public long Chip { get; init; }
    public long Time { get; init; }
}

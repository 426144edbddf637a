namespace Shared;

/// <summary>A new hand begins and the first cards are dealt.</summary>
public sealed record GS2C_NOTI_GAME_START() : SocketMessage(MessageId.GS2C_NotiGameStart), ITimed
{
    public long Time { get; init; }
    public int GameStep { get; init; }
    [Wide] public BettingRound BettingRound { get; init; }
    public long PotMoney { get; init; }
    public PlayerInfo[] PlayerInfos { get; init; } = [];
    public string? GameId { get; init; }
}

/// <summary>The hand is over and judged.</summary>
public sealed record GS2C_NOTI_GAME_END() : SocketMessage(MessageId.GS2C_NotiGameEnd)
{
    public long TotalWinMoney { get; init; }
    public int GameStep { get; init; }
    [Wide] public BettingRound BettingRound { get; init; }
    public long PotMoney { get; init; }
    public string[] Winners { get; init; } = [];
    public string[] Seconds { get; init; } = [];
    public PlayerInfo[] PlayerInfos { get; init; } = [];
    public MessageData[] Messages { get; init; } = [];
    public WinHandInfo[] WinHandRates { get; init; } = [];
}

/// <summary>The break before the next hand.</summary>
public sealed record GS2C_NOTI_BREAK_TIME() : SocketMessage(MessageId.GS2C_NotiBreakTime), ITimed
{
    public long Time { get; init; }
    public int GameStep { get; init; }
    [Wide] public BettingRound BettingRound { get; init; }
    public long PotMoney { get; init; }
    public PlayerInfo[] PlayerInfos { get; init; } = [];
    public GameRoomData? GameRoomData { get; init; }
    public MessageData[] Messages { get; init; } = [];
}

/// <summary>Cards are dealt: everyone's whole hand afterwards.</summary>
public sealed record GS2C_NOTI_DRAW_CARD() : SocketMessage(MessageId.GS2C_NotiDrawCard), ITimed
{
    public long Time { get; init; }
    public int GameStep { get; init; }
    public PlayerCardInfo[] CardInfos { get; init; } = [];
    public CardType[] Community { get; init; } = [];
}

/// <summary>A player's turn to bet, with the bets on offer.</summary>
public sealed record GS2C_READY_BETTING() : SocketMessage(MessageId.GS2C_ReadyBetting), ITimed
{
    public long Time { get; init; }
    public int GameStep { get; init; }
    [Wide] public BettingRound BettingRound { get; init; }
    public string? BossId { get; init; }
    public string? PlayerId { get; init; }
    public SelectableBettingInfo[] Bettings { get; init; } = [];
    public long LimitTime { get; init; }
}

/// <summary>A player has bet. <see cref="TotalBetMoney"/> counts the running betting round.</summary>
public sealed record GS2C_BETTING_RESULT() : SocketMessage(MessageId.GS2C_BettingResult), ITimed
{
    public long Time { get; init; }
    public int GameStep { get; init; }
    [Wide] public BettingRound BettingRound { get; init; }
    public string? PlayerId { get; init; }
    [Wide] public BettingType Select { get; init; }
    public long PotMoney { get; init; }
    public long BetMoney { get; init; }
    public long TotalBetMoney { get; init; }
    public long Money { get; init; }
    public int SideBetting { get; init; }
    public int LimitBetting { get; init; }
}

/// <summary>A player's turn to choose cards.</summary>
public sealed record GS2C_READY_CHOICE_CARDS() : SocketMessage(MessageId.GS2C_ReadyChoiceCards), ITimed
{
    public long Time { get; init; }
    public int GameStep { get; init; }
    public string? PlayerId { get; init; }
    public long LimitTime { get; init; }
}

/// <summary>A player has chosen; only the chooser's own copy names cards.</summary>
public sealed record GS2C_CHOICE_CARDS_RESULT() : SocketMessage(MessageId.GS2C_ChoiceCardsResult), ITimed
{
    public long Time { get; init; }
    public string? PlayerId { get; init; }
    [Wide] public CardType DropCard { get; init; }
    [Wide] public CardType OpenCard { get; init; }
    public int Hand { get; init; }
    public CardType[] HandCards { get; init; } = [];
}

/// <summary>A Baduki player's turn to exchange cards.</summary>
public sealed record GS2C_READY_EXCHANGE_CARDS() : SocketMessage(MessageId.GS2C_ReadyExchangeCards), ITimed
{
    public long Time { get; init; }
    public int GameStep { get; init; }
    public string? BossId { get; init; }
    public string? PlayerId { get; init; }
    public long LimitTime { get; init; }
}

/// <summary>A Baduki player has exchanged; only that player's own copy carries the new hand.</summary>
public sealed record GS2C_EXCHANGE_CARDS_RESULT() : SocketMessage(MessageId.GS2C_ExchangeCardsResult), ITimed
{
    public long Time { get; init; }
    public int GameStep { get; init; }
    public string? PlayerId { get; init; }
    public int ExchangeCardCount { get; init; }
    public CardType[] Cards { get; init; } = [];
    public int Hand { get; init; }
    public CardType[] HandCards { get; init; } = [];
}

/// <summary>Turns the receiver's own Baduki hand face up after a blind betting.</summary>
public sealed record GS2C_CHECK_PLAYER_CARDS() : SocketMessage(MessageId.GS2C_CheckPlayerCards)
{
    public CardType[] Cards { get; init; } = [];
    public int Hand { get; init; }
    public CardType[] HandCards { get; init; } = [];
}

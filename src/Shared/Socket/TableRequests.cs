namespace Shared;

/// <summary>Keeps the connection to the table alive.</summary>
public sealed record C2GS_HEARTBEAT() : SocketMessage(MessageId.C2GS_Heartbeat)
{
    public long Time { get; init; }
}

/// <summary>Logs in at the table with the key of the entry ticket.</summary>
public sealed record C2GS_ENTER_GAME() : SocketMessage(MessageId.C2GS_EnterGame)
{
    public string? Credential { get; init; }
    public VoiceType Voice { get; init; }
}

/// <summary>A player action; the target is the player to kick, the info the emoticon or voice.</summary>
public sealed record C2GS_ACTION() : SocketMessage(MessageId.C2GS_Action)
{
    public long Seq { get; init; }
    public ActionType Action { get; init; }
    public string? TargetId { get; init; }
    public int ActionInfo { get; init; }
}

/// <summary>A bet. <see cref="TimeOut"/> marks the fold sent when the time ran out.</summary>
public sealed record C2GS_BETTING() : SocketMessage(MessageId.C2GS_Betting)
{
    public long Seq { get; init; }
    public BettingType Betting { get; init; }
    public int GameStep { get; init; }
    [Wide] public BettingRound BettingRound { get; init; }
    public bool TimeOut { get; init; }
    public long FreeBet { get; init; }
}

/// <summary>The opening choice of seven-card poker: one card to show, one to throw away.</summary>
public sealed record C2GS_CHOICE_CARDS() : SocketMessage(MessageId.C2GS_ChoiceCards)
{
    public long Seq { get; init; }
    [Wide] public CardType OpenCard { get; init; }
    [Wide] public CardType DropCard { get; init; }
}

/// <summary>The cards a Baduki player gives away; none to stand pat.</summary>
public sealed record C2GS_EXCHANGE_CARDS() : SocketMessage(MessageId.C2GS_ExchangeCards)
{
    public long Seq { get; init; }
    public CardType[] ExchangeCards { get; init; } = [];
}

/// <summary>Asks for the Baccarat rooms, or enters one.</summary>
public sealed record C2GS_BACCARAT_ROOM_ACTION() : SocketMessage(MessageId.C2GS_BaccaratRoomAction)
{
    public long Seq { get; init; }
    public RoomActionType Action { get; init; }
    public string? EnterRoomId { get; init; }
}

/// <summary>An action at a Baccarat table; the data is a seat, a bet or an emoticon.</summary>
public sealed record C2GS_BACCARAT_ACTION() : SocketMessage(MessageId.C2GS_BaccaratAction)
{
    public long Seq { get; init; }
    public BaccaratActionType ActionType { get; init; }
    public int ActionData { get; init; }
}

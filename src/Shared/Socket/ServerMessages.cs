namespace Shared;

/// <summary>Between servers: where is this player's room?</summary>
public sealed record AS2GS_GET_ROOMINFO() : SocketMessage(MessageId.AS2GS_GetRoomInfo)
{
    public string? PlayerId { get; init; }
    public string? RoomId { get; init; }
}

/// <summary>Between servers: the room asked for.</summary>
public sealed record GS2AS_GET_ROOMINFO() : SocketMessage(MessageId.GS2AS_GetRoomInfo)
{
    public string? Result { get; init; }
    public string? RoomInfo { get; init; }
}

/// <summary>Between servers: is this player at a table?</summary>
public sealed record LS2GS_CHECKPLAY() : SocketMessage(MessageId.LS2GS_CheckPlay)
{
    public string? PlayerId { get; init; }
}

/// <summary>Between servers: whether the player is at a table.</summary>
public sealed record GS2LS_CHECKPLAY() : SocketMessage(MessageId.GS2LS_CheckPlay)
{
    public string? Result { get; init; }
    public string? PlayerId { get; init; }
}

namespace Shared;

/// <summary>Logs in at the communication server.</summary>
public sealed record C2CS_LOGIN() : SocketMessage(MessageId.C2CS_Login)
{
    public string? Status { get; init; }
    public string? Credential { get; init; }
}

/// <summary>The player's new presence: "LB" in the lobby, "GR" at a game.</summary>
public sealed record C2CS_UPDATE_STATUS() : SocketMessage(MessageId.C2CS_UpdateStatus)
{
    public string? Status { get; init; }
}

/// <summary>Asks for the presence of every friend.</summary>
public sealed record C2CS_GET_FRIEND_STATUS() : SocketMessage(MessageId.C2CS_GetFriendStatus);

/// <summary>Invites a friend to the player's room.</summary>
public sealed record C2CS_INVITE_GAME() : SocketMessage(MessageId.C2CS_InviteGame)
{
    public string? PlayerId { get; init; }
    public string? ChannelId { get; init; }
    public int RoomIdx { get; init; }
}

/// <summary>Answers an invitation of the named player.</summary>
public sealed record C2CS_ACTION_INVITE() : SocketMessage(MessageId.C2CS_ActionInvite)
{
    public string? PlayerId { get; init; }
    public bool Accept { get; init; }
}

/// <summary>Keeps the connection alive and asks for the jackpot.</summary>
public sealed record C2CS_HEARTBEAT() : SocketMessage(MessageId.C2CS_Heartbeat);

/// <summary>The login is accepted.</summary>
public sealed record CS2C_LOGIN() : SocketMessage(MessageId.CS2C_Login)
{
    public long Time { get; init; }
}

/// <summary>A friend's presence changed.</summary>
public sealed record CS2C_UPDATE_STATUS() : SocketMessage(MessageId.CS2C_UpdateStatus)
{
    public string? PlayerId { get; init; }
    public string? Status { get; init; }
}

/// <summary>The presence of the friends.</summary>
public sealed record CS2C_GET_FRIEND_STATUS() : SocketMessage(MessageId.CS2C_GetFriendStatus)
{
    public PlayerStatusInfo[] Status { get; init; } = [];
}

/// <summary>An invitation by the named player.</summary>
public sealed record CS2C_INVITE_GAME() : SocketMessage(MessageId.CS2C_InviteGame)
{
    public string? PlayerId { get; init; }
    public string? ChannelId { get; init; }
    public int RoomIdx { get; init; }
    public string? Avatar { get; init; }
    public string? Nickname { get; init; }
}

/// <summary>The named friend's answer to the player's invitation.</summary>
public sealed record CS2C_ACTION_INVITE() : SocketMessage(MessageId.CS2C_ActionInvite)
{
    public string? PlayerId { get; init; }
    public bool Accept { get; init; }
}

/// <summary>Answers a heartbeat with the jackpot and its latest winners.</summary>
public sealed record CS2C_HEARTBEAT() : SocketMessage(MessageId.CS2C_Heartbeat)
{
    public long JackpotChip { get; init; }
    public JackpotInfo[] JackpotInfos { get; init; } = [];
}

/// <summary>An error report.</summary>
public sealed record CS2C_ERROR() : SocketMessage(MessageId.CS2C_Error)
{
    public string? Command { get; init; }
    public string? ErrCode { get; init; }
    public string? ErrData { get; init; }
}

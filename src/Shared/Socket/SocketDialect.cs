namespace Shared;

/// <summary>What differs between the sockets of the two servers: the message that logs in, and the one that travels in plain.</summary>
public sealed record SocketDialect(MessageId Login, MessageId Error)
{
    public static readonly SocketDialect Game = new(MessageId.C2GS_EnterGame, MessageId.GS2C_NotiError);
    public static readonly SocketDialect Communication = new(MessageId.C2CS_Login, MessageId.CS2C_Error);
}

/*
 * Defines the messages about friends, the message box and notices, with the records they carry and
 * the words for friend actions. Each request is tied to its reply by IRequest, and people and
 * messages travel in dictionaries whose keys identify them. Numbers here are not nullable: one
 * missing from the JSON reads as 0, and an explicit null makes ReadReply fail with a
 * FormatException.
 */
namespace Shared;

public sealed class ToS_FRIEND_INFO : ToS_PACKETBASE, IRequest<ToC_FRIEND_INFO>;

public sealed class ToC_FRIEND_INFO : ToC_PACKETBASE
{
    /// <summary>Friends by user id.</summary>
    public Dictionary<string, P_FriendData>? updatedFriendData;
    public string? friendGift;
    /// <summary>
    /// A reply without this field reads as 0, which looks the same as having no requests left.
    /// </summary>
    public int todayLeftRequestCount;
}

public sealed class ToS_RECOMMENDED_FRIENDS : ToS_PACKETBASE, IRequest<ToC_RECOMMENDED_FRIENDS>;

public sealed class ToC_RECOMMENDED_FRIENDS : ToC_PACKETBASE
{
    public Dictionary<string, P_FriendData>? recommendedList;
    public int refreshCoolTime;
}

public sealed class ToS_FRIEND_ACTION : ToS_PACKETBASE, IRequest<ToC_FRIEND_ACTION>
{
    /// <summary>One of <see cref="P_SOCIAL_ACT"/>.</summary>
    public string? action;
    public string? targetId;
}

public sealed class ToC_FRIEND_ACTION : ToC_PACKETBASE
{
    public string? action, targetId;
    public Dictionary<string, P_FriendData>? updatedFriendData;
    public int todayLeftRequestCount;
}

/// <summary>Asks someone met at a table to be a friend.</summary>
public sealed class ToS_REQUEST_FRIEND_IN_GAME : ToS_PACKETBASE, IRequest<ToC_FRIEND_ACTION>
{
    /// <summary>
    /// No action is sent along, since the class itself says what is asked; the reply is the same
    /// class that answers ToS_FRIEND_ACTION.
    /// </summary>
    public string? targetId;
}

public sealed class ToS_FRIEND_SEARCH : ToS_PACKETBASE, IRequest<ToC_FRIEND_SEARCH>
{
    public int page;
    public string? searchNick;
}

public sealed class ToC_FRIEND_SEARCH : ToC_PACKETBASE
{
    public Dictionary<string, P_FriendData>? searchList;
}

public sealed class ToS_MESSAGE_DATA : ToS_PACKETBASE, IRequest<ToC_MESSAGE_DATA>;

public sealed class ToC_MESSAGE_DATA : ToC_PACKETBASE
{
    /// <summary>Messages by message id.</summary>
    public Dictionary<string, P_Message>? messages;
}

public sealed class ToS_ACCEPT_MESSAGE : ToS_PACKETBASE, IRequest<ToC_ACCEPT_MESSAGE>
{
    public string? msgId;
}

public sealed class ToC_ACCEPT_MESSAGE : ToC_PACKETBASE
{
    /// <summary>
    /// A single string in spite of its name, so a JSON array in its place would fail to read.
    /// </summary>
    public string? deletedMsgIdList;
}

public sealed class ToS_NOTICE_MESSAGE : ToS_PACKETBASE, IRequest<ToC_NOTICE_MESSAGE>
{
    /// <summary>"READ" or "DELETE".</summary>
    public string? action;
    public string? msgId;
}

public sealed class ToC_NOTICE_MESSAGE : ToC_PACKETBASE
{
    public P_NoticeData? readNoticeData;
    public string? deletedNoticeMsgId;
}

/// <summary>
/// Has no id of its own; the id is the key in ToC_MESSAGE_DATA.messages and is lost if only the
/// values are kept.
/// </summary>
public sealed class P_Message
{
    public string? type, sender, text, reward;
    public bool read;
    public long leftSec;
    public Dictionary<string, string>? opts;
}

/// <summary>
/// Has no user id either, so code that passes a friend on must pass the dictionary key with it.
/// </summary>
public sealed class P_FriendData
{
    public int level;
    public string? avatar, nickname, costume, membership;
    public long chip, msgLeftSec;
    public string? status;
    public long active;
}

/// <summary>What one player can do about another.</summary>
public static class P_SOCIAL_ACT
{
    public const string REQUEST = nameof(REQUEST);
    public const string ACCEPT = nameof(ACCEPT);
    public const string REFUSE = nameof(REFUSE);
    public const string CANCEL = nameof(CANCEL);
    public const string DELETE = nameof(DELETE);
    public const string SENDGIFT = nameof(SENDGIFT);
}

/*
 * Carries the lobby's content, single events and event notices between client and server. Each
 * ToS_ class names its reply through IRequest and inherits the session fields, while the replies
 * inherit the state fields of ToC_PACKETBASE.
 */
namespace Shared;

public sealed class ToS_LOBBY : ToS_PACKETBASE, IRequest<ToC_LOBBY>;

public sealed class ToC_LOBBY : ToC_PACKETBASE
{
    public List<P_NoticeData>? noticeData;
    public List<P_EventBanner>? eventBanners;
}

public sealed class ToS_EVENT : ToS_PACKETBASE, IRequest<ToC_EVENT>
{
    public string? eventId, eventVal;
}

public sealed class ToC_EVENT : ToC_PACKETBASE
{
    public string? eventId, eventVal;
}

public sealed class ToS_EVENT_NOTICE : ToS_PACKETBASE, IRequest<ToC_EVENT_NOTICE>
{
    public string? noticeCode;
}

public sealed class ToC_EVENT_NOTICE : ToC_PACKETBASE
{
    public string? noticeCode, noticeData;
}

/// <summary>What the server asks the client to show.</summary>
public sealed class P_Popup
{
    public string? type, title, text, button, link, close;
    public Dictionary<string, string>? options;
    /// <summary>
    /// A popup can hold another of the same shape, to no fixed depth; null ends the chain.
    /// </summary>
    public P_Popup? popup;
}

public sealed class P_NoticeData
{
    public string? id, content, title, link, button, type, display;
}

public sealed class P_EventBanner
{
    /// <summary>A decimal number.</summary>
    public string? order;
    public string? image, type, link;
    public P_Popup? popup;
}

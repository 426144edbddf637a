/*
 * Defines the messages for signing in, starting a session and managing an account, as classes of
 * public fields without behaviour. A request names the reply it expects through IRequest, and
 * WebCodec's options write the fields under their names as spelled here. A reply travels behind
 * its class name, which ReadReply looks up, so renaming a reply class or a field changes what goes
 * over the wire. A field missing from the JSON keeps its default, which is null for the strings,
 * lists and dictionaries here.
 */
namespace Shared;

public sealed class ToS_HELLO : IRequest<ToC_HELLO>
{
    public string? store, version;
}

public sealed class ToC_HELLO : WebReply
{
    /// <summary>The base address of every later request; ends with "/".</summary>
    public string? gameUrl;
}

public sealed class ToS_AUTH : IRequest<ToC_AUTH>
{
    public string? idpCode, authToken, providerId, store, version, device, osVer, adid, secondPasswd;
}

public sealed class ToC_AUTH : WebReply
{
    public string? userId, assetUrl, supportUrl, sessionId, accessToken;
    public List<P_Popup>? popups;
}

public sealed class ToS_INIT : ToS_PACKETBASE, IRequest<ToC_INIT>
{
    public Dictionary<string, string>? initParams;
}

public sealed class ToC_INIT : ToC_PACKETBASE
{
    /// <summary>
    /// Keys in here are data, not members: an unfamiliar one still arrives as an entry, whereas an
    /// unfamiliar field of the class itself would be dropped in reading.
    /// </summary>
    public Dictionary<string, string>? setupData;
    /// <summary>"LOBBY", or "GAME" when a hand is still running at the table of <see cref="connectGame"/>.</summary>
    public string? initMode;
    public P_ConnectGame? connectGame;
    public Dictionary<string, P_FriendData>? friendData;
    /// <summary>The communication server, "host:port".</summary>
    public string? commSvrAddr;
    public string? commSvrKey;
}

/// <summary>What both own-account requests carry.</summary>
public abstract class OrvantaAccountRequest
{
    public string? store, version, verificationToken, accountId, encPasswd, chkPasswd;
}

/// <summary>
/// Adds no field to its base; the separate type is what ties this request to its own reply.
/// </summary>
public sealed class ToS_JOIN_ORVANTA_ACCOUNT : OrvantaAccountRequest, IRequest<ToC_JOIN_ORVANTA_ACCOUNT>;

public sealed class ToC_JOIN_ORVANTA_ACCOUNT : WebReply
{
    public string? accountId, result;
}

public sealed class ToS_RESET_ORVANTA_ACCOUNT : OrvantaAccountRequest, IRequest<ToC_RESET_ORVANTA_ACCOUNT>;

public sealed class ToC_RESET_ORVANTA_ACCOUNT : WebReply
{
    /// <summary>For the list of a person's own ids: the ids joined by "|".</summary>
    public string? accountId, result;
}

public sealed class ToS_SECOND_PASSWORD : ToS_PACKETBASE, IRequest<ToC_SECOND_PASSWORD>
{
    public string? action, curPasswd, encPasswd, chkPasswd;
}

public sealed class ToC_SECOND_PASSWORD : ToC_PACKETBASE
{
    public string? action, result;
}

public sealed class ToS_DELETE_ACCOUNT : ToS_PACKETBASE, IRequest<ToC_DELETE_ACCOUNT>
{
    public string? code;
}

/// <summary>
/// Brings nothing beyond its base, yet needs a class of its own, because a reply is found by its
/// class name.
/// </summary>
public sealed class ToC_DELETE_ACCOUNT : ToC_PACKETBASE;

public sealed class ToS_CHANGE_SETTING : ToS_PACKETBASE, IRequest<ToC_CHANGE_SETTING>
{
    public Dictionary<string, string>? changeSettingData;
}

public sealed class ToC_CHANGE_SETTING : ToC_PACKETBASE;

public sealed class ToS_COUPON : ToS_PACKETBASE, IRequest<ToC_COUPON>
{
    public string? couponCode;
}

public sealed class ToC_COUPON : ToC_PACKETBASE;

public sealed class ToS_COLLABOLINK : ToS_PACKETBASE, IRequest<ToC_COLLABOLINK>
{
    public string? code;
}

public sealed class ToC_COLLABOLINK : ToC_PACKETBASE
{
    public string? method, linkUrl;
}

/// <summary>Actions and states of the second password.</summary>
public static class P_PASSWORD_ACTION
{
    /// <summary>
    /// nameof makes each value the same text as its name, so renaming a constant also changes the
    /// value; VerificationAction takes RESET_SECOND_PASSWORD from here.
    /// </summary>
    public const string REMOVE = nameof(REMOVE);
    public const string UPDATE = nameof(UPDATE);
    public const string STATUS = nameof(STATUS);
    public const string RESET_SECOND_PASSWORD = nameof(RESET_SECOND_PASSWORD);
    public const string USING = nameof(USING);
    public const string EMPTY = nameof(EMPTY);
}

/// <summary>Results of the own-account requests.</summary>
public static class P_ORVANTA_ACCOUNT
{
    /// <summary>
    /// VerificationAction takes its join and reset steps from these two constants, so a change to
    /// either value changes the verification step as well.
    /// </summary>
    public const string JOIN_ORVANTA_ACCOUNT = nameof(JOIN_ORVANTA_ACCOUNT);
    public const string RESET_ORVANTA_ACCOUNT = nameof(RESET_ORVANTA_ACCOUNT);
    public const string INVALID_ACCOUNT_ID = nameof(INVALID_ACCOUNT_ID);
    public const string ALREADY_EXISTS_ACCOUNT_ID = nameof(ALREADY_EXISTS_ACCOUNT_ID);
    public const string JOINABLE = nameof(JOINABLE);
    public const string AVAILABLE = nameof(AVAILABLE);
    public const string OK = nameof(OK);
}

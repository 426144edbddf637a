/*
 * Describes the wallet service's messages: a table from request class to command word and reply
 * class, and the classes themselves. VarnelServerIO puts the command at the end of the address and
 * reads the answer as the reply class. A new command needs a request, a reply and a row in the
 * table.
 */
namespace Client.Net.Varnel;

/// <summary>The commands of the wallet service.</summary>
public static class VarnelProtocol
{
    /// <summary>
    /// Found by the exact runtime class, so a subclass of a request has no row; a missing row
    /// yields the default pair, two nulls. The reply class has to agree with the request's ICommand
    /// argument, because VarnelServerIO casts the parsed answer to that type.
    /// </summary>
    private static readonly Dictionary<Type, (string Command, Type Reply)> Commands = new()
    {
        [typeof(ToS_GET_LIST)] = ("getList", typeof(ToC_GET_LIST)),
        [typeof(ToS_BALANCE)] = ("balance", typeof(ToC_BALANCE)),
        [typeof(ToS_DEPOSIT)] = ("deposit", typeof(ToC_DEPOSIT)),
        [typeof(ToS_PLAY)] = ("play", typeof(ToC_PLAY)),
        [typeof(ToS_WITHDRAW)] = ("withdraw", typeof(ToC_WITHDRAW)),
    };

    /// <summary>The last part of a request's address; none for an unknown request.</summary>
    public static string? GetCommand(object record) => Commands.GetValueOrDefault(record.GetType()).Command;

    /// <summary>The class of its answer; none for an unknown request.</summary>
    public static Type? GetReturnType(object record) => Commands.GetValueOrDefault(record.GetType()).Reply;
}

/// <summary>A request to the wallet service that is answered with this reply.</summary>
public interface ICommand<TReply> where TReply : ToC_PACKETBASE;

/// <summary>
/// VarnelServerIO casts each ICommand to this class, so a request must derive from it besides
/// implementing the interface. System.Text.Json skips public fields unless its options include
/// them, so these messages depend on WebCodec.Json for that.
/// </summary>
public abstract class ToS_PACKETBASE
{
    /// <summary>
    /// Set by VarnelServerIO just before the request is serialized; a value from the caller is
    /// overwritten.
    /// </summary>
    public string? accessKey;
}

public abstract class ToC_PACKETBASE
{
    /// <summary>
    /// VarnelServerIO does not look at it: a reply that parses reaches OnComplete whatever stands
    /// here.
    /// </summary>
    public int result;
}

public sealed class ToS_GET_LIST : ToS_PACKETBASE, ICommand<ToC_GET_LIST>;

public sealed class ToC_GET_LIST : ToC_PACKETBASE
{
    public List<P_LIST>? list;
}

public sealed class P_LIST
{
    public int id;
    public string? name, name_ko, thumbnail, created_dt;
}

public sealed class ToS_BALANCE : ToS_PACKETBASE, ICommand<ToC_BALANCE>
{
    public int memberCode;
}

public sealed class ToC_BALANCE : ToC_PACKETBASE
{
    public int memberCode;
    public long balance;
}

public sealed class ToS_DEPOSIT : ToS_PACKETBASE, ICommand<ToC_DEPOSIT>
{
    public int memberCode;
    public long point;
    public string? transactionID;
}

public sealed class ToC_DEPOSIT : ToC_PACKETBASE
{
    public int memberCode;
    public long balance;
    public string? reference;
}

public sealed class ToS_PLAY : ToS_PACKETBASE, ICommand<ToC_PLAY>
{
    public int memberCode, gameId;
}

public sealed class ToC_PLAY : ToC_PACKETBASE
{
    public string? url, msg;
}

/// <summary>
/// Names only the member and no amount, unlike a deposit, which carries its point.
/// </summary>
public sealed class ToS_WITHDRAW : ToS_PACKETBASE, ICommand<ToC_WITHDRAW>
{
    public int memberCode;
}

public sealed class ToC_WITHDRAW : ToC_PACKETBASE
{
    public int memberCode;
    public long balance;
    public string? reference;
}

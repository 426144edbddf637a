namespace Client.Varnel;

/// <summary>A command to the wallet service, and the class of its answer.</summary>
public interface ICommand<TReply> where TReply : ToC_PACKETBASE
{
    /// <summary>The command's name, the last part of the address.</summary>
    string Command { get; }
}

public abstract class ToS_PACKETBASE
{
    public string? accessKey;
}

public abstract class ToC_PACKETBASE
{
    public int result;
}

public sealed class ToS_GET_LIST : ToS_PACKETBASE, ICommand<ToC_GET_LIST>
{
    string ICommand<ToC_GET_LIST>.Command => "getList";
}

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
    string ICommand<ToC_BALANCE>.Command => "balance";
    public int memberCode;
}

public sealed class ToC_BALANCE : ToC_PACKETBASE
{
    public int memberCode;
    public long balance;
}

public sealed class ToS_DEPOSIT : ToS_PACKETBASE, ICommand<ToC_DEPOSIT>
{
    string ICommand<ToC_DEPOSIT>.Command => "deposit";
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
    string ICommand<ToC_PLAY>.Command => "play";
    public int memberCode, gameId;
}

public sealed class ToC_PLAY : ToC_PACKETBASE
{
    public string? url, msg;
}

public sealed class ToS_WITHDRAW : ToS_PACKETBASE, ICommand<ToC_WITHDRAW>
{
    string ICommand<ToC_WITHDRAW>.Command => "withdraw";
    public int memberCode;
}

public sealed class ToC_WITHDRAW : ToC_PACKETBASE
{
    public int memberCode;
    public long balance;
    public string? reference;
}

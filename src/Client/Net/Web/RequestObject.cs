namespace Client.Net;

/// <summary>
/// One request on its way through the queue. It ends with a reply, with the server's error, or with neither when the session closed.
/// </summary>
public abstract class RequestObject(string url, object data, bool dimmed) : Ending
{
    /// <summary>The base address, as it was when the request was made.</summary>
    public string url { get; } = url;

    /// <summary>The name of the request's class.</summary>
    public string cmd { get; } = data.GetType().Name;

    public object data { get; } = data;
    public bool dimmed { get; } = dimmed;

    public event Action<ToC_ERROR>? OnTocError;

    /// <summary>What the server refused with, if it did.</summary>
    public ToC_ERROR? Error { get; private set; }

    internal abstract void Complete(WebReply reply);

    internal void Refuse(ToC_ERROR error)
    {
        Error = error;
        OnTocError?.Invoke(error);
    }
}

/// <inheritdoc/>
public sealed class RequestObject<TReply>(string url, object data, bool dimmed) : RequestObject(url, data, dimmed) where TReply : WebReply
{
    /// <summary>Runs once the session's store has taken the reply.</summary>
    public event Action<TReply>? OnComplete;

    /// <summary>The reply, or none when the request failed.</summary>
    public TReply? Reply { get; private set; }

    internal override void Complete(WebReply reply)
    {
        Reply = (TReply)reply;
        OnComplete?.Invoke(Reply);
    }
}

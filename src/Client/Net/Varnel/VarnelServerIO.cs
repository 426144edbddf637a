using System.Text.Json;

namespace Client.Net.Varnel;

/// <summary>The settings of the wallet service; without them it cannot be used.</summary>
public sealed class VarnelOptions
{
    public string Host { get; init; } = "";

    /// <summary>This program's partner code at the service.</summary>
    public string API_CODE { get; init; } = "";

    /// <summary>This program's key at the service.</summary>
    public string ACCESS_KEY { get; init; } = "";
}

/// <summary>One command on its way. It ends with a reply, or without one when none came.</summary>
public sealed class RequestObject<TReply> : Ending where TReply : ToC_PACKETBASE
{
    /// <summary>Runs with the reply.</summary>
    public event Action<TReply>? OnComplete;

    /// <summary>
    /// Runs when no good answer came. The service may have carried the command
    /// out all the same: ask for the balance before sending money again.
    /// </summary>
    public event Action? OnError;

    public TReply? Reply { get; private set; }

    internal void Finish(TReply? reply)
    {
        Reply = reply;
        if (reply != null) OnComplete?.Invoke(reply);
        else OnError?.Invoke();
    }
}

/// <summary>An outside wallet: its games, a member's balance, and money in and out. Commands go one at a time.</summary>
public sealed class VarnelServerIO : cSingletonObject<VarnelServerIO>
{
    private readonly Queue<Func<IEnumerator<Wait>>> queue_req = new();
    private readonly VarnelOptions options = App.Current.Service<VarnelOptions>();
    private Routine? line;

    /// <summary>Raised with every reply, before its sender hears of it.</summary>
    public Signal<ToC_PACKETBASE> OnData { get; } = new();

    private string URL_SERVER => $"https://{options.Host}/api/channel/{options.API_CODE}/";

    public RequestObject<TReply> Request<TReply>(ICommand<TReply> record) where TReply : ToC_PACKETBASE
    {
        var request = new RequestObject<TReply>();
        queue_req.Enqueue(() => Exchange(record, request));
        if (line is not { Ended: false }) line = Run(NextRequest());
        return request;
    }

    public void OnClientClose() => queue_req.Clear();

    private IEnumerator<Wait> NextRequest()
    {
        while (queue_req.TryDequeue(out var exchange)) yield return Wait.For(exchange());
    }

    private IEnumerator<Wait> Exchange<TReply>(ICommand<TReply> record, RequestObject<TReply> request) where TReply : ToC_PACKETBASE
    {
        ((ToS_PACKETBASE)record).accessKey = options.ACCESS_KEY;
        var body = JsonSerializer.SerializeToUtf8Bytes(record, record.GetType(), WebCodec.Json);
        var command = VarnelProtocol.GetCommand(record);
        var kind = VarnelProtocol.GetReturnType(record) ?? typeof(TReply);
        var answer = WebTransport.GetInstance().Post(
            URL_SERVER + command, body, text => (TReply?)JsonSerializer.Deserialize(text, kind, WebCodec.Json), "application/json");
        yield return Wait.Frame;
        yield return Wait.For(answer);
        try
        {
            var reply = Result(answer);
            if (reply != null) OnData.Raise(reply);
            request.Finish(reply);
        }
        catch (Exception error)
        {
            App.Log.Error($"What follows {command} failed", error);
        }
        request.End();
    }

    private TReply? Result<TReply>(Task<TReply?> answer) where TReply : ToC_PACKETBASE
    {
        try
        {
            return answer.GetAwaiter().GetResult();
        }
        catch (Exception error) when (error is HttpRequestException or JsonException)
        {
            App.Log.Warn($"The wallet service gave no good answer: {error.Message}");
            return null;
        }
    }
}

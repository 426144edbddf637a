using System.Text;
using System.Text.Json;

namespace Client.Net;

/// <summary>The only road to the lobby server: requests wait in line, and one at a time is on the wire.</summary>
public sealed class WebServerIO : cSingletonNative<WebServerIO>
{
    private readonly App app = App.Current;
    private readonly WebTransport transport = WebTransport.GetInstance();
    private readonly WebServerManager session = WebServerManager.GetInstance();
    private readonly Queue<RequestObject> queue_req = new();
    private CancellationTokenSource closing = new();
    private Task<WebReply>? onTheWire;
    private Routine? asking;
    private long sentInFrame;
    private int seq;

    public WebServerIO()
    {
        app.RequestsDue.Listen(Receive);
        session.OnWebServerClose.Listen(OnClientClose);
    }

    /// <summary>Raised with every reply that is no refusal, once the store has taken it and before the sender hears of it.</summary>
    public Signal<WebReply> OnData { get; } = new();

    /// <summary>Raised with every refusal of the server, after the sender heard of it.</summary>
    public Signal<ToC_ERROR> OnError { get; } = new();

    /// <summary>Raised when a reply could not be read or used; nothing more is sent until the session restarts.</summary>
    public Signal<string> OnErrorJson { get; } = new();

    /// <summary>A slot machine runs. It tells the player of lost requests and of refusals itself; no common popup does.</summary>
    public bool MachineRuns { get; set; }

    /// <summary>Raised when a request gets no answer while a machine runs, with the action that sends it again.</summary>
    public Signal<Action> OnErrorNetworkSlot { get; } = new();

    /// <summary>
    /// Puts a request in line. Handlers added right after the call are in time: no reply is handed out in the same frame.
    /// </summary>
    public RequestObject<TReply> Request<TReply>(IRequest<TReply> record, bool dimmed) where TReply : WebReply
    {
        var url = record is ToS_HELLO ? app.Service<ClientOptions>().LobbyAddress : WebServerData.GetInstance().helloData.gameUrl;
        var request = new RequestObject<TReply>(url, record, dimmed);
        queue_req.Enqueue(request);
        if (queue_req.Count == 1) Send(request);
        return request;
    }

    /// <summary>Tells the player that the server cannot be reached; a running slot machine has a popup of its own for that.</summary>
    public void CreateNetworkErrorPopup(Action retry)
    {
        if (!MachineRuns) session.Screens.NetworkError(retry);
    }

    private void Send(RequestObject request)
    {
        if (request.dimmed) session.Screens.ShowDimmed();
        var address = request.url + request.cmd;
        if (request.data is ToS_PACKETBASE packet)
        {
            var auth = WebServerData.GetInstance().authData;
            if (packet is ToS_INIT) seq = 1;
            packet.seq = seq;
            packet.accessToken = auth.accessToken;
            address += "/" + auth.sessionId;
        }
        var body = JsonSerializer.SerializeToUtf8Bytes(request.data, request.data.GetType(), WebCodec.Json);
        onTheWire = transport.Post(address, body, Read, cancel: closing.Token);
        sentInFrame = app.Clock.Frame;
    }

    private static WebReply Read(byte[] answer)
    {
        var reply = WebCodec.ReadReply(Encoding.UTF8.GetString(answer));
        reply.ReadAhead();
        return reply;
    }

    private void Receive()
    {
        if (onTheWire is not { IsCompleted: true } exchange || sentInFrame == app.Clock.Frame) return;
        onTheWire = null;
        Take(exchange);
    }

    private void Take(Task<WebReply> exchange)
    {
        var request = queue_req.Peek();
        if (request.dimmed) session.Screens.HideDimmed();
        try
        {
            Deliver(request, exchange.GetAwaiter().GetResult());
        }
        catch (HttpRequestException error)
        {
            app.Log.Warn($"{request.cmd} got no answer: {error.GetBaseException().Message}");
            if (request.url.Length > 0)
            {
                asking = session.Run(AskAgain(request));
                return;
            }
            // What was asked before the hello has no address, and will never be answered.
            session.Screens.NetworkError(static () => { });
            Finish(request);
        }
        catch (Exception error)
        {
            // The request stays in front, so that nothing follows it until the session starts anew.
            app.Log.Warn($"The reply to {request.cmd} could not be used: {error}");
            OnErrorJson.Raise(error.Message);
        }
    }

    private void Deliver(RequestObject request, WebReply reply)
    {
        if (reply is ToC_ERROR error)
        {
            request.Refuse(error);
            OnError.Raise(error);
        }
        else
        {
            session.OnData(reply);
            OnData.Raise(reply);
            request.Complete(reply);
            // A handler may have closed the session; the next one counts anew.
            if (!request.Ended) seq++;
        }
        Finish(request);
    }

    private void Finish(RequestObject request)
    {
        request.End();
        if (!queue_req.TryPeek(out var head) || head != request) return;
        queue_req.Dequeue();
        if (queue_req.TryPeek(out var next)) Send(next);
    }

    // Nothing moves until the question is answered. A machine asks by itself; once it is gone, the common message does.
    private IEnumerator<Wait> AskAgain(RequestObject request)
    {
        var again = false;
        if (MachineRuns) OnErrorNetworkSlot.Raise(() => again = true);
        while (MachineRuns && !again) yield return Wait.Frame;
        if (!again) yield return Wait.For(session.NoAnswer());
        Send(request);
    }

    private void OnClientClose()
    {
        if (onTheWire != null && queue_req.Peek().dimmed) session.Screens.HideDimmed();
        onTheWire = null;
        asking?.Stop();
        closing.Cancel();
        closing = new CancellationTokenSource();
        var dropped = queue_req.ToArray();
        queue_req.Clear();
        foreach (var request in dropped) request.End();
    }
}

using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Client.Net;

/// <summary>
/// The game's line to a socket server. Connections come and go; who listens stays. Everything is heard in the frame loop.
/// </summary>
public abstract class SocketTransport<TSelf> : cSingletonObject<TSelf>
    where TSelf : SocketTransport<TSelf>, new()
{
    private const double ConnectTime = 10;

    /// <summary>Every heartbeat is answered. Who hears nothing for so long has a dead line; a sleep of the machine does not count.</summary>
    private const double Silence = 25;

    private readonly Dictionary<Type, Action<SocketMessage>> handlers = [];
    private readonly Dictionary<Type, object> signals = [];
    private ConcurrentQueue<SocketMessage> queue = new();
    private Routine? attempt;
    private SocketLink? socket;
    private SocketLink? announced;
    private bool isFail;
    private double heard;

    /// <summary>The connection is up.</summary>
    public Signal OnConnect { get; } = new();

    /// <summary>The connection that was up has ended, by whichever side.</summary>
    public Signal OnClose { get; } = new();

    /// <summary>No connection came up in time.</summary>
    public Signal OnFail { get; } = new();

    /// <summary>The address cannot be used; there is nothing to wait for.</summary>
    public Signal OnConnectError { get; } = new();

    /// <summary>A message was handed out, whether or not anyone listened.</summary>
    public Signal OnDataReceive { get; } = new();

    /// <summary>A message is on its way to the server.</summary>
    public Signal OnDataSend { get; } = new();

    /// <summary>The connection or attempt there is, for whoever steps the game by hand.</summary>
    public SocketLink? Link => socket;

    public bool IsConnected => socket is { Connected: true };

    /// <summary>Whether one frame hands out all that has come, or one message only.</summary>
    protected virtual bool HandsOutAll => true;

    /// <summary>The messages of one kind.</summary>
    public Signal<T> On<T>() where T : SocketMessage
    {
        if (signals.TryGetValue(typeof(T), out var known)) return (Signal<T>)known;
        var signal = new Signal<T>();
        signals[typeof(T)] = signal;
        handlers[typeof(T)] = message => signal.Raise((T)message);
        return signal;
    }

    /// <summary>Ends the connection or attempt there is and starts another one.</summary>
    public void Connect(string host, int port, PlayerSeal seal)
    {
        Close();
        isFail = false;
        attempt = Run(ProcessConnect(host, port, seal));
    }

    /// <summary>Ends the connection or the attempt; what has come and was not handed out yet is dropped.</summary>
    public void Close()
    {
        attempt?.Stop();
        socket?.Dispose();
        socket = null;
        queue = new ConcurrentQueue<SocketMessage>();
    }

    /// <summary>Sends a message; without a connection it is dropped.</summary>
    public void SendPacket(SocketMessage message)
    {
        if (socket?.Send(message) == true) OnDataSend.Raise();
    }

    /// <summary>Hands a message to those who listen for its kind.</summary>
    public virtual void DispatchEvent(SocketMessage message) => handlers.GetValueOrDefault(message.GetType())?.Invoke(message);

    protected override void OnCreate() => ListenAlways(App.MessagesDue, Pump);

    protected override void OnDestroy() => Close();

    private IEnumerator<Wait> ProcessConnect(string host, int port, PlayerSeal seal)
    {
        // A number needs no other thread, which on a busy machine may be long in coming.
        var lookup = IPAddress.TryParse(host, out var number)
            ? Task.FromResult<IPAddress[]>([number])
            : Task.Run(() => Dns.GetHostAddressesAsync(host));
        yield return Wait.Frame;
        yield return Wait.For(lookup);
        var address = lookup.IsCompletedSuccessfully
            ? lookup.Result.FirstOrDefault(found => found.AddressFamily == AddressFamily.InterNetwork
                || found.AddressFamily == AddressFamily.InterNetworkV6 && Socket.OSSupportsIPv6)
            : null;
        if (address == null || port is < IPEndPoint.MinPort or > IPEndPoint.MaxPort)
        {
            App.Log.Warn($"{Name}: {host}:{port} is no address to connect to. {lookup.Exception?.InnerException?.Message}".TrimEnd());
            OnConnectError.Raise();
            yield break;
        }

        var received = queue = new ConcurrentQueue<SocketMessage>();
        var connecting = socket = new SocketLink(
            new Socket(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp), seal,
            received.Enqueue).Start(new IPEndPoint(address, port));
        yield return Wait.Seconds(ConnectTime);
        if (socket != connecting || connecting.Connected) yield break;
        Close();
        isFail = true;
    }

    private void Pump()
    {
        // Asked before the queue is emptied: once the connection is down, nothing more can come.
        var connected = IsConnected ? socket : null;
        while (queue.TryDequeue(out var message))
        {
            heard = App.Clock.Time;
            DispatchEvent(message);
            OnDataReceive.Raise();
            if (!HandsOutAll) return;
        }
        CheckConnection(connected);
    }

    private void CheckConnection(SocketLink? connected)
    {
        if (connected != null && !App.Platform.Online) Close();
        if (connected != null && connected == announced && App.Clock.Time > heard + Silence)
        {
            App.Log.Warn($"{Name}: has heard nothing for {Silence} s");
            Close();
        }
        if (connected != socket) connected = null;
        if (announced != null && announced != connected)
        {
            if (announced.Fault is { } fault) App.Log.Warn($"{Name}: closed the connection: {fault.Message}");
            if (announced == socket) Close();
            announced = null;
            OnClose.Raise();
        }
        else if (connected != null && announced == null)
        {
            announced = connected;
            heard = App.Clock.Time;
            OnConnect.Raise();
        }
        if (isFail)
        {
            isFail = false;
            OnFail.Raise();
        }
    }
}

using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using System.Threading.Channels;

namespace Shared;

/// <summary>
/// One connection that carries messages, the same for both ends. A frame is the payload's length, the message id, both in
/// two bytes, and the payload. The work is done on pool threads, and nothing throws there: what goes wrong ends the connection.
/// </summary>
public sealed class SocketLink : IDisposable
{
    /// <summary>The length of a frame's head.</summary>
    public const int HEADER_SIZE = 4;

    // An end that lets this many frames pile up reads no more.
    private const int MostWaiting = 2_000;
    private static readonly TimeSpan Farewell = TimeSpan.FromSeconds(5);

    private readonly Socket socket;
    private readonly IFrameSeal seal;
    private readonly Action<SocketMessage> received;
    private readonly int longest;
    private readonly CancellationTokenSource ending = new();
    private readonly Channel<byte[]> outgoing = Channel.CreateBounded<byte[]>(MostWaiting);
    private int sent;
    private int handled;
    private volatile bool opened;
    private volatile bool closing;

    /// <param name="socket">A new socket, or one that a listener accepted. The link owns it.</param>
    /// <param name="seal">The cipher of this end.</param>
    /// <param name="received">Takes the messages one after another, on a pool thread.</param>
    /// <param name="longest">The longest payload that the other end may send. Room is made for it before it has come.</param>
    public SocketLink(Socket socket, IFrameSeal seal, Action<SocketMessage> received, int longest = ushort.MaxValue)
    {
        this.longest = longest;
        this.socket = socket;
        this.seal = seal;
        this.received = received;
    }

    /// <summary>Whether messages can pass. It turns false only after every message that arrived has been handed over.</summary>
    public bool Connected => opened && !ending.IsCancellationRequested;

    /// <summary>How many messages were sent.</summary>
    public int Sent => Volatile.Read(ref sent);

    /// <summary>How many messages of the other end have come and were handed over.</summary>
    public int Handled => Volatile.Read(ref handled);

    /// <summary>What was wrong with the other end, when that is why the connection ended.</summary>
    public Exception? Fault { get; private set; }

    /// <summary>Is over when the connection is.</summary>
    public Task Ended { get; private set; } = Task.CompletedTask;

    /// <summary>Starts the work; with an address it connects first. Disposing ends that attempt too.</summary>
    public SocketLink Start(IPEndPoint? address = null)
    {
        opened = address == null;
        Ended = Task.Run(() => Run(address));
        return this;
    }

    /// <summary>Sends a message after those sent before, without waiting. Returns false when there is no connection.</summary>
    public bool Send(SocketMessage message)
    {
        if (!Connected || closing) return false;
        var payload = seal.Seal(message.Id, MessageCodec.Encode(message));
        if (payload.Length > ushort.MaxValue)
            throw new ArgumentException($"{message.Id} takes {payload.Length} bytes, a frame holds {ushort.MaxValue}");
        var frame = new byte[HEADER_SIZE + payload.Length];
        BinaryPrimitives.WriteUInt16LittleEndian(frame, (ushort)payload.Length);
        BinaryPrimitives.WriteUInt16LittleEndian(frame.AsSpan(2), (ushort)message.Id);
        payload.CopyTo(frame, HEADER_SIZE);
        if (!outgoing.Writer.TryWrite(frame))
        {
            Dispose();
            return false;
        }
        Interlocked.Increment(ref sent);
        return true;
    }

    /// <summary>Ends the connection once everything sent before has left.</summary>
    public void Close()
    {
        closing = true;
        outgoing.Writer.TryComplete();
    }

    /// <summary>Ends the connection or the attempt at once.</summary>
    public void Dispose() => ending.Cancel();

    private async Task Run(IPEndPoint? address)
    {
        var writing = Task.CompletedTask;
        try
        {
            socket.NoDelay = true;
            if (address != null)
            {
                await socket.ConnectAsync(address, ending.Token);
                opened = true;
            }
            writing = Write();
            await Read();
        }
        catch (Exception error)
        {
            if (error is not (OperationCanceledException or EndOfStreamException or IOException { InnerException: SocketException }
                or SocketException)) Fault = error;
        }
        finally
        {
            Dispose();
            await writing;
            socket.Dispose();
        }
    }

    private async Task Read()
    {
        using var stream = new BufferedStream(new NetworkStream(socket), 8_192);
        var head = new byte[HEADER_SIZE];
        while (await stream.ReadAtLeastAsync(head, HEADER_SIZE, throwOnEndOfStream: false, ending.Token) == HEADER_SIZE)
        {
            var length = BinaryPrimitives.ReadUInt16LittleEndian(head);
            var id = (MessageId)BinaryPrimitives.ReadUInt16LittleEndian(head.AsSpan(2));
            if (length > longest) throw new InvalidDataException($"{id} has {length} bytes");
            var payload = new byte[length];
            await stream.ReadExactlyAsync(payload, ending.Token);
            if (MessageCodec.Decode(id, seal.Open(id, payload)) is { } message) received(message);
            Interlocked.Increment(ref handled);
        }
    }

    private async Task Write()
    {
        try
        {
            await foreach (var frame in outgoing.Reader.ReadAllAsync(ending.Token))
                for (var sent = 0; sent < frame.Length;) sent += await socket.SendAsync(frame.AsMemory(sent), ending.Token);
            // The other end reads to the last byte and closes; one that doesn't is not waited for.
            socket.Shutdown(SocketShutdown.Send);
            ending.CancelAfter(Farewell);
        }
        catch (Exception error) when (error is OperationCanceledException or SocketException)
        {
            // Reading ends by itself then, after the last words of the other end.
        }
    }
}

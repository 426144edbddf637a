/*
 * Plays the game server over a raw loopback socket against a real SocketLink. The constructor
 * connects the two, and what the link receives lands in a blocking queue, from which Next takes it
 * in order. Frame builds what the server sends and Read takes apart what the link sends, so the
 * wire format is spelled out here: two bytes of length, two of message id, low byte first, then
 * the body.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Tests;

public class SocketLinkTests : IDisposable
{
    private const string Key = "0123456789abcdef0123456789abcdef";

    private readonly Socket server;
    private readonly SocketLink link;
    private readonly BlockingCollection<SocketMessage> received = [];

    public SocketLinkTests()
    {
        using var listener = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        listener.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        listener.Listen();
        link = new SocketLink(new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp),
            new PlayerSeal(SocketDialect.Game, "session", "token", Key), received.Add).Start((IPEndPoint)listener.LocalEndPoint!);
        server = listener.Accept();
        server.NoDelay = true;
        // Accept can return before the link has noted its own connection, so the tests begin only
        // once it has.
        Assert.True(SpinWait.SpinUntil(() => link.Connected, 20_000));
    }

    public void Dispose()
    {
        link.Dispose();
        server.Dispose();
    }

    [Fact]
    public void FramesComeWholeHoweverTheyAreCut()
    {
        SocketMessage[] sent =
        [
            new GS2C_HEARTBEAT { Time = 1 },
            new GS2C_NOTI_ERROR { Message = "plain" },
            new GS2C_NOTI_ERROR { Message = new string('a', 40_000) },
            new GS2C_NOTI_START_STATUS { Time = 2, Start = true },
        ];
        byte[] frames = [.. sent.SelectMany(Frame)];
        // The same frames go out twice, whole and then in pieces of 7 bytes that cut through
        // headers and bodies, so eight messages must arrive in order.
        server.Send(frames);
        foreach (var piece in frames.Chunk(7)) server.Send(piece);
        foreach (var message in sent.Concat(sent)) Assert.Equal(message, Next());
    }

    [Fact]
    public void TheLoginNamesTheSessionAndHidesTheRest()
    {
        link.Send(new C2GS_ENTER_GAME { Credential = Key });
        link.Send(new C2GS_HEARTBEAT { Time = 5 });
        var (id, login) = Read();
        Assert.Equal(MessageId.C2GS_EnterGame, id);
        // The login's body opens with the 7 plain bytes of the session and the rest is encrypted
        // with the token; the frame after it already uses the credential as its key.
        Assert.Equal("session"u8, login.AsSpan(0, 7));
        Assert.Equal(new C2GS_ENTER_GAME { Credential = Key }, MessageCodec.Decode(id, Crypt.DecryptBytes(login[7..], "token")));
        (id, var heartbeat) = Read();
        Assert.Equal(new C2GS_HEARTBEAT { Time = 5 }, MessageCodec.Decode(id, Crypt.DecryptBytes(heartbeat, Key)));
    }

    [Theory]
    [InlineData("00000F27")] // A frame without a payload.
    [InlineData("0500A10F0102030405")] // No cipher text.
    [InlineData("080028230000FFFF00000000")] // A plain body that points outside.
    public async Task ADamagedFrameEndsTheConnection(string frame)
    {
        server.Send(Frame(new GS2C_HEARTBEAT { Time = 1 }));
        server.Send(Convert.FromHexString(frame));
        Assert.Equal(new GS2C_HEARTBEAT { Time = 1 }, Next());
        await link.Ended.WaitAsync(TimeSpan.FromSeconds(20));
        Assert.False(link.Connected);
        Assert.NotNull(link.Fault);
        Assert.False(link.Send(new C2GS_HEARTBEAT()));
    }

    [Fact]
    public async Task AnEndThatNeverReadsIsLeft()
    {
        var message = new C2GS_ENTER_GAME { Credential = new string('a', 20_000) };
        // Nobody reads at the server, so Send must turn false in the end; the bound fails a link
        // that would queue forever.
        for (var sent = 0; link.Send(message); sent++) Assert.InRange(sent, 0, 100_000);
        await link.Ended.WaitAsync(TimeSpan.FromSeconds(20));
    }

    private SocketMessage Next() => received.TryTake(out var message, 20_000) ? message : throw new TimeoutException();

    private static byte[] Frame(SocketMessage message)
    {
        var body = MessageCodec.Encode(message);
        // Only the error notice travels plain here.
        if (message is not GS2C_NOTI_ERROR) body = Crypt.EncryptBytes(body, Key);
        return [(byte)body.Length, (byte)(body.Length >> 8), (byte)message.Id, (byte)((int)message.Id >> 8), .. body];
    }

    private (MessageId, byte[]) Read()
    {
        // The stream doesn't own the socket, so disposing it leaves the connection open for the
        // next Read.
        using var stream = new NetworkStream(server);
        var head = new byte[4];
        stream.ReadExactly(head);
        var payload = new byte[BitConverter.ToUInt16(head)];
        stream.ReadExactly(payload);
        return ((MessageId)BitConverter.ToUInt16(head, 2), payload);
    }
}

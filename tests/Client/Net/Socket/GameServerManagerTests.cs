/*
 * Tests the client's session with a game server over real local sockets: numbering, clock,
 * time-outs, broken connections and long pauses. SocketFixture supplies server, table and client,
 * and notes in Heard, in order, the events connect, close, fail and error on which most checks
 * rest. StepFor moves game time, on which the time-outs run, while Until waits in real time with
 * frames of zero length for what other threads do. Listen, To and Relay build servers that are
 * silent, closed or fall silent midway.
 */
using System.Net;
using System.Net.Sockets;
using Client;
using Client.Net;

namespace Tests;

public class GameServerManagerTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of this class for each case, so each has its own server and
    /// sockets, and Dispose ends them.
    /// </summary>
    private readonly SocketFixture game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void RequestsAreNumberedOnceTheTableHasAnswered()
    {
        // Sent before the table has answered, this must neither arrive nor use up a number: the
        // first message at the table has Seq 0.
        game.Session.SendAction(ActionType.PlayerSitIn);
        game.Enter();
        game.Session.SendActionKick(ActionType.KickOut, "");
        // The step set here comes back as GameStep 4 in the betting message, which
        // SendBettingTimeout fills from the table's data.
        GameServerData.GetInstance().game_step = (int)BadukiGameStep.Betting2;
        game.Session.SendEmotion(EmotiType.TXT_4);
        game.Session.SendCutting(null);
        game.Session.SendBettingTimeout();

        game.Until(() => game.Room.Asked.Count == 3);
        // Whole messages are compared, so a field not named here must hold its default.
        Assert.Equal(new C2GS_ACTION { Seq = 0, Action = ActionType.Emotion, ActionInfo = 5 }, game.Room.Asked[0]);
        Assert.Equal(new C2GS_EXCHANGE_CARDS { Seq = 1 }, game.Room.Asked[1]);
        Assert.Equal(new C2GS_BETTING { Seq = 2, Betting = BettingType.Die, GameStep = 4, TimeOut = true }, game.Room.Asked[2]);
    }

    /// <summary>
    /// Finds the messages by reflection, so a new GS2C_ type with a Time property is checked
    /// without a change here and is named when it lacks ITimed.
    /// </summary>
    [Fact]
    public void EachMessageThatTellsATimeSetsTheClock() => Assert.All(
        typeof(SocketMessage).Assembly.GetTypes().Where(type => type.Name.StartsWith("GS2C_") && type.GetProperty("Time") != null),
        type => Assert.True(type.IsAssignableTo(typeof(ITimed)), type.Name));

    [Fact]
    public void HeartbeatsKeepTheServersClock()
    {
        game.Enter();
        var table = GameServerData.GetInstance();
        game.App.StepFor(9.5);
        // By now 9.8 seconds have run, counting the 0.3 of Enter, and no heartbeat has set the
        // clock yet.
        Assert.InRange(table.time_server, 0, 10_000);
        game.App.StepFor(0.6);
        game.Until(() => table.time_server > 10_000);
        // The client counts milliseconds and the server seconds. With the server at 100, values
        // from 95,000 to 101,000 pass.
        Assert.InRange(table.time_server, game.Server.Now * 1000 - 5_000, game.Server.Now * 1000 + 1_000);
    }

    [Fact]
    public void WhatTheServerSaidBeforeItClosedIsHeard()
    {
        game.Enter();
        game.Line.On<GS2C_NOTI_ERROR>().Listen(error => game.Heard.Add(error.Message!));
        game.Room.Guest!.Send(new GS2C_NOTI_ERROR { Message = "점검" });
        game.Room.Guest.Close();
        game.Until(() => game.Heard.Contains("close"));
        // Fifteen more seconds pass so that a second close or a late failure would show in the
        // list.
        game.App.StepFor(15);
        Assert.Equal(["connect", "점검", "close"], game.Heard);
        Assert.False(game.Session.isEnable);
        game.Until(() => game.Room.Left == 1);
    }

    [Fact]
    public void AWrongKeyEndsTheConnection()
    {
        var record = game.Server.GameServer.Admit(SocketFixture.Player, "C01", game.Room);
        // The key is changed after Admit, so the server expects another. The connection itself
        // comes up, but the login fails and the table never gets a guest.
        record.key = "0123";
        game.Connect(record);
        game.App.StepFor(0.3);
        game.Until(() => game.Heard.Contains("close"));
        Assert.Null(game.Room.Guest);
    }

    [Fact]
    public void StrangersAtTheDoorDisturbNobody()
    {
        // The fixed seed gives the same lengths and bytes on each run.
        var random = new Random(3);
        // ToList at the end opens the sockets now. Without it the query would run only in the loop
        // below, after the player has entered.
        var strangers = Enumerable.Range(0, 50).Select(_ =>
        {
            var stranger = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
            stranger.Connect(game.Server.GameServer.Address);
            // At least 5 bytes, so the four of the login's beginning always fit.
            var noise = new byte[random.Next(5, 3_000)];
            random.NextBytes(noise);
            // Half of them know what a login looks like.
            if (random.Next(2) == 0) new byte[] { 64, 0, 0xD2, 0x07 }.CopyTo(noise, 0);
            stranger.Send(noise);
            stranger.Shutdown(SocketShutdown.Send);
            return stranger;
        }).ToList();
        game.Enter();
        foreach (var stranger in strangers)
        {
            // A server that neither answers nor closes runs into this limit. That error is not a
            // reset, so the filter lets it through and the test fails.
            stranger.ReceiveTimeout = 5_000;
            try
            {
                Assert.Equal(0, stranger.Receive(new byte[1]));
            }
            catch (SocketException error) when (error.SocketErrorCode == SocketError.ConnectionReset)
            {
            }
            stranger.Dispose();
        }
        Assert.Equal(["connect"], game.Heard);
    }

    [Fact]
    public void ASilentServerIsLeftAfterTenSeconds()
    {
        // The operating system completes connections for a listening socket by itself, so the
        // client hears connect though nobody accepts or answers.
        using var silent = Listen();
        game.Connect(To(silent));
        game.App.StepFor(10);
        Assert.Equal(["connect"], game.Heard);
        game.App.StepFor(0.5);
        Assert.Equal(["connect", "close"], game.Heard);

        // The next connection has a login of its own; the old time-out must not end it.
        game.Enter();
        // Twelve seconds lie beyond the ten of the first login, so a timer left over from it would
        // have struck by now.
        game.App.StepFor(12);
        Assert.Equal(["connect", "close", "connect"], game.Heard);
    }

    [Fact]
    public void ATableThatFallsSilentIsLeftAfterTwentyFiveSeconds()
    {
        using var way = new Relay(game.Server.GameServer.Address);
        var record = game.Server.GameServer.Admit(SocketFixture.Player, "C01", game.Room);
        // Sends the client to the relay instead of the server; key and seat stay valid because the
        // relay passes the bytes on unchanged.
        record.port = $"{way.Port}";
        game.Connect(record);
        game.App.StepFor(0.3);
        game.Until(() => game.Session.isEnable);
        way.Silent = true;
        game.App.StepFor(24);
        // Who sleeps in the middle of it has a second to hear again.
        game.App.Step(30);
        Assert.Equal(["connect"], game.Heard);
        game.App.StepFor(1.5);
        Assert.Equal(["connect", "close"], game.Heard);
    }

    [Fact]
    public void ARefusedConnectionFailsAfterTenSeconds()
    {
        // The listener is opened just to get a free port. The record must be made before Dispose,
        // since To reads the port from the socket.
        var closed = Listen();
        var record = To(closed);
        closed.Dispose();
        game.Session.connectGame_save = record;
        game.Session.ConnectNew();
        // Gives the refusal real time to arrive while no game time passes. The failure must still
        // wait for the ten seconds of game time.
        game.Until(() => game.App.Clock.Frame > 20);
        game.App.StepFor(9);
        Assert.Empty(game.Heard);
        game.App.StepFor(2);
        Assert.Equal(["fail"], game.Heard);
    }

    [Fact]
    public void AnAttemptThatWasGivenUpStaysSo()
    {
        game.Session.connectGame_save = game.Server.GameServer.Admit(SocketFixture.Player, "C01", game.Room);
        game.Session.ConnectNew();
        game.Session.Close();
        game.Until(() => game.App.Clock.Frame > 20);
        // Goes past the ten seconds after which an attempt fails, so an attempt that lived on
        // would be heard as fail.
        game.App.StepFor(12);
        Assert.Empty(game.Heard);
        game.Enter();
        Assert.Equal(["connect"], game.Heard);
    }

    [Fact]
    public void AConnectionThatComesTooLateNeverComesUp()
    {
        // A full queue of strangers leaves the game waiting at the door.
        using var busy = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        busy.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        busy.Listen(0);
        using var stranger = new TcpClient();
        stranger.Connect((IPEndPoint)busy.LocalEndPoint!);

        game.Session.connectGame_save = To(busy);
        game.Session.ConnectNew();
        game.Until(() => game.Line.Link != null);
        game.App.StepFor(11);
        Assert.Equal(["fail"], game.Heard);

        // Takes the stranger out of the queue, so the client's connection could now come up after
        // it was given up.
        busy.Accept().Dispose();
        // Real time is needed here, because the operating system repeats a waiting connection
        // attempt by its own clock.
        var end = Environment.TickCount64 + 1_500;
        game.Until(() => Environment.TickCount64 > end);
        Assert.Equal(["fail"], game.Heard);
    }

    /// <summary>
    /// The cases are a port that is no number, one just above the highest port 65535, and a host
    /// under .invalid, a name ending reserved never to resolve. No game time passes, so error comes
    /// without the ten seconds.
    /// </summary>
    [Theory]
    [InlineData("127.0.0.1", "40000x")]
    [InlineData("127.0.0.1", "65536")]
    [InlineData("no.such.host.invalid", "40000")]
    public void AnAddressThatIsNoneIsToldAtOnce(string host, string port)
    {
        game.Session.connectGame_save = new P_ConnectGame { host = host, port = port, key = "k" };
        game.Session.ConnectNew();
        game.Until(() => game.Heard.Count > 0);
        Assert.Equal(["error"], game.Heard);
    }

    /// <summary>
    /// The scene decides how long a pause may be: at the poker table the limit lies between 59 and
    /// 61 seconds, in the lobby between 7 and 9 hours, and at the intro even 9 hours restart
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData("SceneInGamePoker", 59, 0)]
    [InlineData("SceneInGamePoker", 61, 1)]
    [InlineData("SceneLobby", 7 * 3600, 0)]
    [InlineData("SceneLobby", 9 * 3600, 1)]
    [InlineData("SceneIntro", 9 * 3600, 0)]
    public void ALongPauseStartsAnew(string scene, double seconds, int restarts)
    {
        GameSceneManager.GetInstance().sceneName = scene;
        game.Enter();
        // The pause is one single long frame, as after sleep, not many short ones.
        game.App.Step(seconds);
        Assert.Equal(restarts, game.Seen.Restarts);
        game.App.Step(0);
        Assert.Equal(restarts == 0, game.Line.IsConnected);
    }

    [Fact]
    public void LeavingTheLocalNetworkEndsTheSession()
    {
        var machine = new Machine();
        game.App.Platform = machine;
        game.Enter();
        machine.Now = Network.Carrier;
        game.App.StepFor(0.1);
        // The network is local again before the second Enter, so the change back does not end the
        // new session. Losing the network altogether then does.
        machine.Now = Network.Local;
        game.Enter();
        game.App.StepFor(0.1);
        machine.Now = Network.None;
        game.App.StepFor(0.1);
        Assert.Equal(["connect", "close", "connect", "close"], game.Heard);
    }

    /// <summary>
    /// Port 0 lets the system choose a free one, so tests do not collide. The caller owns the
    /// socket.
    /// </summary>
    private static Socket Listen()
    {
        var listener = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        listener.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        listener.Listen();
        return listener;
    }

    private static P_ConnectGame To(Socket listener) =>
        new() { host = "127.0.0.1", port = ((IPEndPoint)listener.LocalEndPoint!).Port.ToString(), key = "k" };

    /// <summary>A way to a server that can fall silent while both ends stay connected.</summary>
    private sealed class Relay : IDisposable
    {
        private readonly TcpListener door = new(IPAddress.Loopback, 0);

        /// <summary>
        /// Volatile because the test sets it while the copying tasks read it on other threads.
        /// </summary>
        public volatile bool Silent;

        public Relay(IPEndPoint server)
        {
            door.Start();
            // The door is open before this runs, so Port can be read at once. The task goes on by
            // itself and serves one connection.
            _ = Open(server);
        }

        public int Port => ((IPEndPoint)door.LocalEndpoint).Port;

        public void Dispose() => door.Dispose();

        private async Task Open(IPEndPoint server)
        {
            using var player = await door.AcceptTcpClientAsync();
            using var table = new TcpClient();
            await table.ConnectAsync(server);
            // As soon as one direction ends, both connections are disposed, so a close at one end
            // reaches the other.
            await Task.WhenAny(Carry(player.GetStream(), table.GetStream()), Carry(table.GetStream(), player.GetStream()));
        }

        private async Task Carry(NetworkStream from, NetworkStream to)
        {
            // A read of 0 bytes means that the sender has closed. While Silent is set, bytes are
            // still read but dropped, so neither end notices more than the silence.
            var part = new byte[8_192];
            while (await from.ReadAsync(part) is > 0 and var count)
                if (!Silent) await to.WriteAsync(part.AsMemory(0, count));
        }
    }

    private sealed class Machine : Platform
    {
        public Network Now = Network.Local;
        public override Network Network => Now;
    }
}

using Client.Net;
using Server;

namespace Tests;

/// <summary>
/// A game without a window and the sockets of a local server. Real time passes only while waiting, game time only when told to.
/// </summary>
public sealed class SocketFixture : IDisposable
{
    public const string Player = "606";

    public readonly App App = new();
    public readonly ServerContext Server = new(new ServerOptions { Content = new Content().Root, Seed = 1, Log = _ => { } });
    public readonly Table Room = new();
    public readonly Screens Seen = new();
    public readonly List<string> Heard = [];

    public SocketFixture()
    {
        WebServerManager.GetInstance().Screens = Seen;
        SignIn(Player);
        Line.OnConnect.Listen(() => Heard.Add("connect"));
        Line.OnClose.Listen(() => Heard.Add("close"));
        Line.OnFail.Listen(() => Heard.Add("fail"));
        Seen.Heard = Heard;
        // The tables' clock tells the time.
        Server.Scheduler.Start();
    }

    public GameServerIO Line => GameServerIO.GetInstance();

    public GameServerManager Session => GameServerManager.GetInstance();

    public void SignIn(string player)
    {
        var (id, token) = Server.Sessions.Open(player);
        WebServerData.GetInstance().authData.Init(new ToC_AUTH { userId = player, sessionId = id, accessToken = token });
    }

    /// <summary>Goes to the table as the entry request's reply would lead there, as far as the login.</summary>
    public void Enter()
    {
        Connect(Server.GameServer.Admit(Player, "C01", Room));
        App.StepFor(0.3);
        Until(() => Session.isEnable);
    }

    public void Connect(P_ConnectGame record)
    {
        Session.connectGame_save = record;
        Session.ConnectNew();
        Until(() => Line.IsConnected);
        App.Step(0);
    }

    /// <summary>Runs frames without game time until something holds that other threads bring about.</summary>
    public void Until(Func<bool> test)
    {
        for (var end = Environment.TickCount64 + 20_000; !test(); Thread.Sleep(1))
        {
            Assert.True(Environment.TickCount64 < end, $"Waited too long; heard: {string.Join(", ", Heard)}");
            App.Step(0);
        }
    }

    public void Dispose()
    {
        App.Dispose();
        Server.Dispose();
    }

    /// <summary>A table that notes what it is asked and greets who comes.</summary>
    public sealed class Table : ITableHost
    {
        public readonly List<SocketMessage> Asked = [];
        public volatile ITableConnection? Guest;
        public volatile int Left;

        public void Enter(ITableConnection connection, VoiceType voice)
        {
            Guest = connection;
            connection.Send(new GS2C_ENTER_GAME { GameRoomInfo = new() { RoomIdx = 12_345 } });
        }

        public void Receive(ITableConnection connection, SocketMessage message)
        {
            lock (Asked) Asked.Add(message);
        }

        public void Leave(ITableConnection connection) => Left++;
    }

    public sealed class Screens : NoWebScreens
    {
        public int Restarts;
        public List<string> Heard = [];
        public override void Restart() => Restarts++;
        public override void ConnectError() => Heard.Add("error");
    }
}

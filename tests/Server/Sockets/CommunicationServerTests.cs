/*
 * Tests the server that tells friends of each other, over real sockets on the local machine. The
 * constructor writes two profiles and one friend book into the accounts before anyone connects. A
 * Visitor then opens a session, gets address and key from OnInit, connects and logs in; after that
 * a test sends a message and takes the answers in the order of their arrival. Changes that are not
 * answered by a message are awaited by asking the server for the player's status.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using Server;

namespace Tests;

public class CommunicationServerTests : IDisposable
{
    private readonly ServerContext context = new(new ServerOptions { Content = new Content().Root, Seed = 1, Log = _ => { } });
    private readonly CommunicationServer server;

    public CommunicationServerTests()
    {
        server = new CommunicationServer(context);
        context.Accounts.Commit(ledger =>
        {
            ledger.Write("1", "profile", new Profile { Nickname = "민수", Avatar = "AVT03" });
            // Player 3 is a friend without a profile, and 4 has merely been asked, which does not
            // make him a friend.
            ledger.Write("1", "friends", new FriendBook { Status = { ["2"] = "FRIEND", ["3"] = "FRIEND", ["4"] = "SENTREQ" } });
            ledger.Write("2", "profile", new Profile { Nickname = "지영" });
        });
    }

    public void Dispose()
    {
        // The server goes first, because it works on the context.
        server.Dispose();
        context.Dispose();
    }

    [Fact]
    public void FriendsSeeAndInviteEachOther()
    {
        using var minsu = new Visitor(this, "1");
        using var jiyeong = new Visitor(this, "2");
        minsu.Send(new C2CS_GET_FRIEND_STATUS());
        // Player 4 is missing since his friendship is not accepted. Player 3 is listed though he
        // is offline, with an empty name for want of a profile.
        Assert.Equal([("2", "LB", "지영"), ("3", "OFF", "")],
            minsu.Next<CS2C_GET_FRIEND_STATUS>().Status.Select(friend => (friend.PlayerId, friend.Status, friend.Nickname)));

        // An invitation leads to the room in which the inviter is, whatever he says, and nowhere else.
        var invitation = new C2CS_INVITE_GAME { PlayerId = "2", ChannelId = "CPPFR", RoomIdx = 1 };
        minsu.Send(invitation);
        // The inviter sits at no table yet, so the channel and room he names are worth nothing and
        // he gets a refusal: Accept is left false.
        Assert.Equal(new CS2C_ACTION_INVITE { PlayerId = "2" }, minsu.Next<CS2C_ACTION_INVITE>());
        var room = Sit("1", "CBDFR");
        minsu.Send(invitation);
        Assert.Equal(new CS2C_INVITE_GAME
        {
            PlayerId = "1", ChannelId = "CBDFR", RoomIdx = room.Number, Avatar = "AVT03", Nickname = "민수",
        }, jiyeong.Next<CS2C_INVITE_GAME>());
        // Who asks again at once disturbs nobody.
        minsu.Send(invitation);
        Assert.Equal(new CS2C_ACTION_INVITE { PlayerId = "2" }, minsu.Next<CS2C_ACTION_INVITE>());
        jiyeong.Send(new C2CS_ACTION_INVITE { PlayerId = "1", Accept = true });
        Assert.Equal(new CS2C_ACTION_INVITE { PlayerId = "2", Accept = true }, minsu.Next<CS2C_ACTION_INVITE>());

        // Someone at a game, someone who is not here and a stranger cannot be reached.
        jiyeong.Send(new C2CS_UPDATE_STATUS { Status = "GR" });
        // A new status is not answered, so the test has to wait until the server has taken it in
        // before it relies on it.
        Assert.True(SpinWait.SpinUntil(() => server.Status("2") == "GR", 20_000));
        foreach (var friend in new[] { "2", "3", "4" })
        {
            minsu.Send(new C2CS_INVITE_GAME { PlayerId = friend });
            Assert.Equal(new CS2C_ACTION_INVITE { PlayerId = friend }, minsu.Next<CS2C_ACTION_INVITE>());
        }
        // Closing the link is all that tells the server he is gone. The using statement disposes
        // of him once more at the end, which Dispose must bear.
        jiyeong.Dispose();
        Assert.True(SpinWait.SpinUntil(() => server.Status("2") == "OFF", 20_000));
    }

    [Fact]
    public void ALoginMayBeSentAgain()
    {
        using var minsu = new Visitor(this, "1");
        // The visitor is already logged in with "LB". The second login carries no credential, is
        // answered on the same connection and replaces the status.
        minsu.Send(new C2CS_LOGIN { Status = "GR" });
        minsu.Next<CS2C_LOGIN>();
        Assert.Equal("GR", server.Status("1"));
    }

    [Fact]
    public void EveryoneHearsOfAJackpotOnce()
    {
        // Added before the visitor connects, so he must not hear of it: news counts from his
        // arrival.
        context.Jackpot.Add(new JackpotInfo { WinNicks = "before" });
        using var minsu = new Visitor(this, "1");
        context.Jackpot.Pot = 1_000_000;
        context.Jackpot.Add(new JackpotInfo { WinNicks = "a" });
        context.Jackpot.Add(new JackpotInfo { WinNicks = "b" });
        minsu.Send(new C2CS_HEARTBEAT());
        var news = minsu.Next<CS2C_HEARTBEAT>();
        Assert.Equal((1_000_000, "a b"), (news.JackpotChip, string.Join(" ", news.JackpotInfos.Select(win => win.WinNicks))));
        // What one heartbeat has told is not repeated by the next.
        minsu.Send(new C2CS_HEARTBEAT());
        Assert.Empty(minsu.Next<CS2C_HEARTBEAT>().JackpotInfos);
    }

    /// <summary>Brings a player to a new table, as if he had come over a connection.</summary>
    private RoomSetup Sit(string player, string channel)
    {
        var rooms = new CardRooms(context);
        // The server was given nothing but the context, so the rooms have to hang there for it to
        // find out where a player sits.
        context.Parts = [rooms];
        rooms.Enter(new Seat(player), VoiceType.VCE_F1, new(context.Tables.Channels.First(row => row.ID == channel)));
        return Assert.Single(rooms.Rooms).Setup;
    }

    /// <summary>
    /// Only has to name the player: whatever the table says to him is dropped.
    /// </summary>
    private sealed record Seat(string Player) : ITableConnection
    {
        public void Send(SocketMessage message) { }
        public void Close() { }
    }

    /// <summary>A player who is signed in and logged in.</summary>
    private sealed class Visitor : IDisposable
    {
        /// <summary>
        /// Filled from the link while the test waits on it, hence a collection that can block.
        /// </summary>
        private readonly BlockingCollection<SocketMessage> received = [];
        private readonly SocketLink link;

        public Visitor(CommunicationServerTests test, string player)
        {
            var (id, token) = test.context.Sessions.Open(player);
            var init = new ToC_INIT();
            // Fills in the address and the key that the seal and the login below need, so it has
            // to come before both.
            test.context.Accounts.Commit(ledger => test.server.OnInit(new WebCall(player, ledger), init));
            link = new SocketLink(new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp),
                new PlayerSeal(SocketDialect.Communication, id, token, init.commSvrKey!),
                received.Add).Start(IPEndPoint.Parse(init.commSvrAddr!));
            Assert.True(SpinWait.SpinUntil(() => link.Connected, 20_000));
            Send(new C2CS_LOGIN { Status = "LB", Credential = init.commSvrKey });
            // Takes the answer to the login out of the queue, so that a test begins with an empty
            // one.
            Next<CS2C_LOGIN>();
        }

        public void Send(SocketMessage message) => link.Send(message);

        /// <summary>
        /// Waits up to 20 seconds for one message. Nothing is skipped: silence gives null and
        /// fails, and so does a message of another type, which is how an unexpected message is
        /// noticed.
        /// </summary>
        public T Next<T>() where T : SocketMessage => Assert.IsType<T>(received.TryTake(out var message, 20_000) ? message : null);

        public void Dispose() => link.Dispose();
    }
}

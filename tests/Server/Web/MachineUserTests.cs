/*
 * Checks how MachineUser finds the user behind a loopback connection, and how it maps container
 * user numbers to their owner. The first test connects to its own listener from a separate thread,
 * then asks with the two endpoints of the accepted socket. The second hands OwnerOf lines of the
 * form name:first:count, so it needs no sockets.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Server;

namespace Tests;

public sealed class MachineUserTests
{
    [DllImport("libc")]
    private static extern uint geteuid();

    [DllImport("libc")]
    private static extern int setfsuid(uint user);

    [Theory]
    [InlineData(AddressFamily.InterNetwork)]
    [InlineData(AddressFamily.InterNetworkV6)]
    public void LinuxTellsAtOnceWhoseProgramIsAtTheOtherEnd(AddressFamily family)
    {
        using var door = new TcpListener(IPAddress.Loopback, 0);
        door.Start();
        Socket? line = null;
        // Stays empty off Linux, so there the lookup has to answer with an empty text.
        var user = "";
        var program = new Thread(() =>
        {
            if (OperatingSystem.IsLinux())
            {
                // Root can be somebody else: this thread alone, and the sockets that it opens.
                var number = Environment.IsPrivilegedProcess ? 1001 : geteuid();
                setfsuid(number);
                user = $"{number}";
            }
            // Opened only after setfsuid, because a socket belongs to the user its thread has at
            // that moment.
            line = new(family, SocketType.Stream, ProtocolType.Tcp);
            // The listener is on IPv4, which an IPv6 socket reaches only in dual mode, through a
            // mapped address.
            if (family == AddressFamily.InterNetworkV6) line.DualMode = true;
            line.Connect(IPAddress.Loopback, ((IPEndPoint)door.LocalEndpoint).Port);
        });
        program.Start();
        // Connect returns before anyone accepts, since the listener's backlog takes the
        // connection. So the thread can end first, and user and line are set when they are read.
        program.Join();
        using (line)
        using (var here = door.AcceptSocket())
        {
            string Ask() => MachineUser.Of((IPEndPoint)here.RemoteEndPoint!, (IPEndPoint)here.LocalEndPoint!);
            Assert.Equal(user, Ask());
            // Who says that he has nothing more to say still listens.
            line!.Shutdown(SocketShutdown.Send);
            Assert.Equal(user, Ask());
            // Strangers may come in crowds, and all wait while one is looked up. A busy machine makes some of the answers slow, not most.
            Assert.InRange(Enumerable.Range(0, 1000).Select(_ => Time()).Order().ElementAt(500), 0, 1);

            double Time()
            {
                var begin = Stopwatch.GetTimestamp();
                Ask();
                return Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
            }
        }
    }

    /// <summary>
    /// A range ends at first + count - 1: 100000:65536 covers up to 165535, and 300000:10 leaves
    /// out 300010. A number in no range is its own name. Broken lines are passed over; -1:500000
    /// would otherwise claim 1001 for minsu. For the last range first + count is 4294967296, one
    /// more than 32 bits hold.
    /// </summary>
    [Theory]
    [InlineData(1001, "1001")]
    [InlineData(99_999, "99999")]
    [InlineData(100_000, "minsu")]
    [InlineData(165_535, "minsu")]
    [InlineData(165_536, "1002")]
    [InlineData(300_005, "minsu")]
    [InlineData(300_010, "300010")]
    [InlineData(400_000, "400000")]
    [InlineData(uint.MaxValue, "jiyeong")]
    public void AUserIsOneWhateverNumbersHeHasForContainers(uint number, string user)
    {
        const string file = """
            minsu:100000:65536
            1002:165536:65536

            # For containers
            minsu:400000
            minsu:400000:ten
            minsu:-1:500000
            minsu:300000:10
            jiyeong:4294901760:65536
            """;
        Assert.Equal(user, MachineUser.OwnerOf(number, file.Split('\n')));
    }
}

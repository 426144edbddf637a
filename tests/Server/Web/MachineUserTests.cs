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

    [Fact]
    public void LinuxTellsWhoseProgramIsAtTheOtherEnd()
    {
        using var door = new TcpListener(IPAddress.Loopback, 0);
        door.Start();
        Socket? line = null;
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
            line = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
            line.Connect(door.LocalEndpoint);
        });
        program.Start();
        program.Join();
        using (line)
            Assert.Equal(user, MachineUser.At((IPEndPoint)line!.RemoteEndPoint!).GetValueOrDefault((IPEndPoint)line.LocalEndPoint!, ""));
    }
}

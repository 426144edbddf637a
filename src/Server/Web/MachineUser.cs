using System.Buffers.Binary;
using System.Net;
using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Server;

/// <summary>
/// Tells the users of this machine apart. Linux answers for one connection within microseconds; to read its tables of all connections takes
/// so long that many strangers at once would hold up everybody.
/// </summary>
internal static class MachineUser
{
    private const int Netlink = 16, Datagram = 2, CloseOnExec = 0x80000, Diagnosis = 4;
    private const byte ByFamily = 20;

    /// <summary>In later states no program holds its end any more.</summary>
    private const byte LastHeldState = 5;

    /// <summary>Where things stand in a question and in its answer.</summary>
    private const int Kind = 4, State = 17, Ports = 24, Addresses = 28, AddressLength = 16, User = 80;

    /// <summary>The question as sock_diag(7) describes it, still without the ends of the connection.</summary>
    private static readonly byte[] form =
    [
        // Its length and kind, and that it is a question; neither number nor sender.
        72, 0, 0, 0, ByFamily, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0,
        // IPv4, TCP, no more than the usual, in any state.
        2, 6, 0, 0, 255, 255, 255, 255,
        // The ports, the addresses and the device; then the cookie, which may be any.
        .. new byte[40], 255, 255, 255, 255, 255, 255, 255, 255,
    ];

    /// <summary>The user whose program is at the first end of a connection; empty where the system does not tell.</summary>
    public static string Of(IPEndPoint there, IPEndPoint here)
    {
        if (!OperatingSystem.IsLinux())
            return "";
        byte[] question = [.. form], answer = new byte[1024];
        foreach (var (number, end) in new[] { there, here }.Index())
        {
            BinaryPrimitives.WriteUInt16BigEndian(question.AsSpan(Ports + number * sizeof(ushort)), (ushort)end.Port);
            end.Address.MapToIPv4().GetAddressBytes().CopyTo(question, Addresses + number * AddressLength);
        }
        using var system = new SafeFileHandle(socket(Netlink, Datagram | CloseOnExec, Diagnosis), ownsHandle: true);
        var told = !system.IsInvalid && send(system, question, question.Length, 0) > 0 && recv(system, answer, answer.Length, 0) > User
            && answer[Kind] == ByFamily && answer[State] <= LastHeldState;
        return told ? OwnerOf(BitConverter.ToUInt32(answer, User), ReadRanges()) : "";
    }

    /// <summary>
    /// Who goes by a number: it may be one of the many further ones that the system gives each user for his containers. He then counts
    /// under his own number and as the file calls him, but not as thousands.
    /// </summary>
    /// <param name="number">The number.</param>
    /// <param name="ranges">The lines of subuid(5): a user's name or number, his first further number, and how many there are.</param>
    internal static string OwnerOf(uint number, IEnumerable<string> ranges)
    {
        foreach (var range in ranges)
            if (range.Split(':') is [var owner, var start, var length] && ulong.TryParse(start, out var first)
                && ulong.TryParse(length, out var count) && number >= first && number - first < count)
                return owner;
        return $"{number}";
    }

    private static string[] ReadRanges()
    {
        try
        {
            return File.ReadAllLines("/etc/subuid");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Many systems have none.
            return [];
        }
    }

    [DllImport("libc")]
    private static extern int socket(int family, int type, int protocol);

    [DllImport("libc")]
    private static extern nint send(SafeFileHandle socket, byte[] bytes, nint length, int flags);

    [DllImport("libc")]
    private static extern nint recv(SafeFileHandle socket, byte[] bytes, nint length, int flags);
}

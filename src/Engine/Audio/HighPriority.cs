using System.Runtime.InteropServices;
using Tmds.DBus.Protocol;

namespace Engine;

/// <summary>
/// Lets a thread that must never be late go before other programs. A player's program has to ask the system's service for it.
/// </summary>
internal static partial class HighPriority
{
    private const string Service = "org.freedesktop.RealtimeKit1", Place = "/org/freedesktop/RealtimeKit1";

    // As the system's own sound server has it.
    private const int Niceness = -11;

    /// <summary>Raises the calling thread. Windows and macOS do that themselves for threads that play sound.</summary>
    public static void Take()
    {
        if (!OperatingSystem.IsLinux() || DBusAddress.System is not { } address) return;
        var thread = gettid();
        Task.Run(() => Ask(address, thread));
    }

    private static async Task Ask(string address, int thread)
    {
        try
        {
            using var bus = new DBusConnection(address);
            await bus.ConnectAsync();
            await bus.CallMethodAsync(Raise(bus, thread));
        }
        catch (DBusExceptionBase)
        {
            // A system without this service plays as well, as long as it is not busy.
        }
    }

    private static MessageBuffer Raise(DBusConnection bus, int thread)
    {
        using var writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, Place, Service, "MakeThreadHighPriority", "ti");
        writer.WriteUInt64((ulong)thread);
        writer.WriteInt32(Niceness);
        return writer.CreateMessage();
    }

    [LibraryImport("libc")]
    private static partial int gettid();
}

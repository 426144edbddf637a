/*
 * Sends notices, and takes them back, over a bus connection that Call opens for one piece of work
 * and then closes. Show and Withdraw only queue that work and return; it runs later on the thread
 * pool, one piece after the other. A finished Show leaves its notice's number in the shared list,
 * and a later Withdraw closes what it finds there.
 */
using Tmds.DBus.Protocol;

namespace Engine;

/// <summary>Shows notices by the desktop's notification service on the session bus. Where none answers, nothing is shown.</summary>
internal sealed class DesktopNotices
{
    private const string Service = "org.freedesktop.Notifications", Place = "/org/freedesktop/Notifications";

    private readonly List<uint> shown = [];

    // One call after the other: a notice can be taken back only once the service has told its number.
    private Task work = Task.CompletedTask;

    public void Show(Notice notice, Log log) => Queue(log, async bus =>
        shown.Add(await bus.CallMethodAsync(Notify(bus, notice), static (reply, _) => reply.GetBodyReader().ReadUInt32(), null)));

    public void Withdraw(Log log)
    {
        // Unfinished work counts too: a notice still in the queue has no number in the list yet.
        if (work.IsCompleted && shown.Count == 0) return;
        Queue(log, async bus =>
        {
            // Read when its turn comes, not when queued, so notices shown just before are
            // included.
            uint[] ids = [.. shown];
            shown.Clear();
            foreach (var id in ids) await bus.CallMethodAsync(Close(bus, id));
        });
    }

    private void Queue(Log log, Func<DBusConnection, Task> call)
    {
        // Unwrap makes the next call wait for the whole of this one; without it, the first await
        // inside Call would already let the next begin.
        if (OperatingSystem.IsLinux() && DBusAddress.Session is { } address)
            work = work.ContinueWith(_ => Call(address, log, call), TaskScheduler.Default).Unwrap();
    }

    private static async Task Call(string address, Log log, Func<DBusConnection, Task> call)
    {
        try
        {
            using var bus = new DBusConnection(address);
            await bus.ConnectAsync();
            await call(bus);
        }
        catch (DBusExceptionBase error)
        {
            // A bus error ends here as a line in the log, and the queue goes on with the next
            // call.
            log.Info($"The desktop shows no notices: {error.Message}");
        }
    }

    private static MessageBuffer Notify(DBusConnection bus, Notice notice)
    {
        const uint replacesNone = 0;
        const int asLongAsUsual = -1;
        using var writer = bus.GetMessageWriter();
        // The signature names the types of the values below, so the writes must keep its order.
        writer.WriteMethodCallHeader(Service, Place, Service, "Notify", "susssasa{sv}i");
        writer.WriteString(notice.Sender);
        writer.WriteUInt32(replacesNone);
        writer.WriteString(notice.Icon);
        writer.WriteString(notice.Title);
        writer.WriteString(notice.Text);
        writer.WriteArray(Array.Empty<string>());
        writer.WriteDictionary(new Dictionary<string, VariantValue> { ["category"] = "x-game." + notice.Channel });
        writer.WriteInt32(asLongAsUsual);
        return writer.CreateMessage();
    }

    private static MessageBuffer Close(DBusConnection bus, uint id)
    {
        using var writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, Place, Service, "CloseNotification", "u");
        writer.WriteUInt32(id);
        return writer.CreateMessage();
    }
}

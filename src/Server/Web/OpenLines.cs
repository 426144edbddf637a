using Microsoft.AspNetCore.Connections;

namespace Server;

/// <summary>
/// The open connections to the web server, the oldest first. Anybody can open as many as he likes, and a process that may open no more
/// ends: so the oldest has to go when there are too many. A game whose line was closed while it rested takes a new one.
/// </summary>
internal sealed class OpenLines
{
    internal const int Most = 2_000;

    private readonly LinkedList<ConnectionContext> lines = [];

    public async Task Keep(ConnectionContext line, ConnectionDelegate serve)
    {
        var place = new LinkedListNode<ConnectionContext>(line);
        ConnectionContext? oldest = null;
        lock (lines)
        {
            lines.AddLast(place);
            if (lines.Count > Most)
            {
                oldest = lines.First!.Value;
                lines.RemoveFirst();
            }
        }
        oldest?.Abort();
        try
        {
            await serve(line);
        }
        finally
        {
            lock (lines)
            {
                if (place.List is not null)
                    lines.Remove(place);
            }
        }
    }
}

namespace Server;

/// <summary>A part of the server that answers requests of its own and may have a life of its own: card rooms, machines, presence.</summary>
public interface IServerPart : IAsyncDisposable
{
    /// <summary>Adds the part's requests to the table. Called once, before the first player comes.</summary>
    void AddHandlers(WebHandlers handlers);

    /// <summary>Starts what runs by itself, such as sockets and bots. Disposing ends it.</summary>
    void Start();
}

namespace Server;

/// <summary>A part of the server: it answers requests of its own and may have a life of its own, such as sockets and bots.</summary>
public interface IServerPart : IAsyncDisposable
{
    /// <summary>Adds the part's requests to the table. Called once, before the first player comes.</summary>
    void AddHandlers(WebHandlers handlers);

    /// <summary>Starts what runs by itself. Disposing ends it.</summary>
    void Start() { }

    /// <summary>Adds what the part has to say when a player's session begins: a hand that still runs, the communication server.</summary>
    void OnInit(WebCall call, ToC_INIT reply) { }

    /// <summary>Adds the part's state to the reply from which the lobby is drawn: channels, events, missions.</summary>
    void OnLobby(WebCall call, ToC_LOBBY reply) { }

    /// <summary>Lets happen what has become due, before any request of a player is answered. Keep it short: every spin comes by.</summary>
    void OnRequest(WebCall call, ToS_PACKETBASE request) { }

    /// <summary>Adds the part's state to any reply whose request has changed it.</summary>
    void OnReply(WebCall call, ToC_PACKETBASE reply) { }

    ValueTask IAsyncDisposable.DisposeAsync() => default;
}

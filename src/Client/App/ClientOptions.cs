namespace Client;

/// <summary>What the program tells the game before it starts.</summary>
public sealed class ClientOptions
{
    /// <summary>The lobby server's address, ending with "/".</summary>
    public string LobbyAddress { get; init; } = "";

    /// <summary>That server runs inside this game and keeps its accounts in the same data folder, whatever its port.</summary>
    public bool OwnServer { get; init; }

    public string Version { get; init; } = "1.0.0";

    /// <summary>Shows what only developers need, such as a sign-in by id.</summary>
    public bool Developer { get; init; }

    /// <summary>What carries web requests, in place of the network or before it.</summary>
    public HttpMessageHandler? Transport { get; init; }
}

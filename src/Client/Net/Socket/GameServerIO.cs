namespace Client.Net;

/// <summary>The line to the game server, where the card tables are.</summary>
public sealed class GameServerIO : SocketTransport<GameServerIO>
{
    public GameServerIO() => Name = "[SocketIO]";

    /// <summary>A heartbeat has gone out.</summary>
    public Signal OnSendPIng { get; } = new();

    /// <summary>A heartbeat was answered: with the player's id, where the answer names one.</summary>
    public Signal<string?> OnReceivePIng { get; } = new();

    // Whoever hears a message counts from the clock that it tells.
    public override void DispatchEvent(SocketMessage message)
    {
        if (message is ITimed { Time: var now }) GameServerData.GetInstance().time_server = now;
        base.DispatchEvent(message);
    }
}

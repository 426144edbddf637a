namespace Client;

/// <summary>The line to the game server, where the card tables are.</summary>
public sealed class GameServerIO : SocketTransport<GameServerIO>
{
    public GameServerIO() => Name = "[SocketIO]";
}

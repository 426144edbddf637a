namespace Server;

/// <summary>
/// What plays behind the game server's connections: a card room, the Baccarat rooms. The calls of one connection come one after
/// another, those of several at the same time; all of them on pool threads, where a call that waits holds up only its own player.
/// </summary>
public interface ITableHost
{
    /// <summary>A player who was admitted has connected. Answer with the state of the table: the client waits for it.</summary>
    void Enter(ITableConnection connection, VoiceType voice);

    /// <summary>A request of the player. Heartbeats are answered before they come here.</summary>
    void Receive(ITableConnection connection, SocketMessage message);

    /// <summary>
    /// The connection has ended, by whichever side. A player who came back may already sit there with a new one,
    /// so look whether it is still this one.
    /// </summary>
    void Leave(ITableConnection connection);
}

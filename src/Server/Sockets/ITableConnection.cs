namespace Server;

/// <summary>A player's connection to a table.</summary>
public interface ITableConnection
{
    /// <summary>The player's id.</summary>
    string Player { get; }

    /// <summary>Sends a message after those sent before. It never waits and never fails: on a closed connection it does nothing.</summary>
    void Send(SocketMessage message);

    /// <summary>Ends the connection once everything sent before has left.</summary>
    void Close();
}

namespace Server;

/// <summary>What the communication server must know of the players.</summary>
public interface ICommunity
{
    /// <summary>The ids of a player's friends.</summary>
    IEnumerable<string> Friends(string player);

    /// <summary>How a player appears to others.</summary>
    (string Nickname, string Avatar) Appearance(string player);
}

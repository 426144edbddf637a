namespace Server;

/// <summary>The sockets of the card tables.</summary>
public sealed class GameServer
{
    /// <summary>Lets a player connect to a table; what it returns goes into the reply to the player's entry request.</summary>
    public P_ConnectGame Admit(string player, string channel, ITableHost table) => throw new NotImplementedException();
}

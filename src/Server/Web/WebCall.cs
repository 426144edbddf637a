namespace Server;

/// <summary>One request of a signed-in player while it is answered, inside one commit of the accounts.</summary>
/// <param name="player">The player's id.</param>
/// <param name="ledger">The open books: whatever is written here is stored together with the reply.</param>
public sealed class WebCall(string player, Ledger ledger)
{
    /// <summary>The player's id.</summary>
    public string Player => player;

    /// <summary>The open books: whatever is written here is stored together with the reply.</summary>
    public Ledger Ledger => ledger;

    /// <summary>His avatars, girls, costumes or plan have changed: the reply tells all that follows from it.</summary>
    public bool ItemsChanged { get; set; }

    /// <summary>What the player holds.</summary>
    public long this[Asset asset] => ledger[player, asset];

    /// <summary>Gives to the player or takes from him, and notes why. The reply then carries the new balance by itself.</summary>
    public void Change(Asset asset, long amount, string reason) => ledger.Change(player, asset, amount, reason);

    /// <summary>What the server remembers of the player under this name.</summary>
    public T Read<T>(string name) where T : new() => ledger.Read<T>(player, name);

    /// <summary>Remembers a plain record of the player under a name; null forgets it.</summary>
    public void Write<T>(string name, T? record) => ledger.Write(player, name, record);
}

namespace Server;

/// <summary>Whom a player knows, by id, each as "FRIEND", "LINKED", "SENTREQ" or "RCVDREQ". Remembered under the name "friends".</summary>
public sealed class FriendBook
{
    public Dictionary<string, string> Status = [];

    /// <summary>The ids of those who are friends by now.</summary>
    public IEnumerable<string> Friends => Status.Where(entry => entry.Value is "FRIEND" or "LINKED").Select(entry => entry.Key);
}

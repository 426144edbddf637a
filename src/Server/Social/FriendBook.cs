namespace Server;

/// <summary>Whom a player knows, by id, and what is going on between them. Remembered under the name "friends".</summary>
public sealed class FriendBook
{
    public const string Name = "friends";

    /// <summary>So many seconds a friend waits for the next gift.</summary>
    public const int GiftPause = 86_400;

    /// <summary>"FRIEND", "LINKED", "SENTREQ" or "RCVDREQ" for everybody he knows.</summary>
    public Dictionary<string, string> Status = [];

    /// <summary>The Unix second from which a friend may get the next gift.</summary>
    public Dictionary<string, long> Gifts = [];

    /// <summary>When one of the server's people answers a request, and when he returns a gift.</summary>
    public Dictionary<string, long> Answers = [], Returns = [];

    /// <summary>When the next of them asks by himself.</summary>
    public long NextCaller;

    /// <summary>Everybody whom the player's client lists.</summary>
    public HashSet<string> Told = [];

    /// <summary>Strangers who were last recommended to him.</summary>
    public List<string> Recommended = [];

    /// <summary>Something happened that the player has not seen.</summary>
    public bool HasNews;

    /// <summary>The day on which requests are counted, and how many were sent.</summary>
    public string Day = "";
    public int Requests;

    /// <summary>The Unix second at which the player was last here.</summary>
    public long Seen;

    /// <summary>The ids of those who are friends by now.</summary>
    public IEnumerable<string> Friends => Status.Where(entry => entry.Value is "FRIEND" or "LINKED").Select(entry => entry.Key);

    /// <summary>The seconds until a friend may get the next gift.</summary>
    public long GiftWait(string friend, long now) => Calendar.Left(Gifts.GetValueOrDefault(friend), now, GiftPause);

    public int RequestsLeft(int aDay, DateTimeOffset today) => Math.Max(0, aDay - (Calendar.IsNewDay(Day, today) ? 0 : Requests));

    /// <summary>A player goes for good: whom he knows, nobody among them knows him any more.</summary>
    public static void Delete(Ledger ledger, string player)
    {
        foreach (var id in ledger.Read<FriendBook>(player, Name).Status.Keys)
        {
            var book = ledger.Read<FriendBook>(id, Name);
            // The server's people keep none.
            if (!book.Status.ContainsKey(player))
                continue;
            book.Forget(player);
            ledger.Write(id, Name, book);
        }
    }

    public void Forget(string id)
    {
        Status.Remove(id);
        Answers.Remove(id);
        Returns.Remove(id);
    }
}

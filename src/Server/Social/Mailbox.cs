namespace Server;

/// <summary>One thing in a player's inbox: a gift to take, or a notice to read.</summary>
public sealed class Mail
{
    public const string Gift = "GIFT", Notice = "NOTICE";

    public string Type = Gift;
    /// <summary>Where it comes from: a part of the game, or a friend's id.</summary>
    public string Sender = "";
    public string Text = "";
    /// <summary>A reward, as "CHIP:1000,AVATAR:AVT03*7", or the grade of a lottery ticket.</summary>
    public string Reward = "";
    /// <summary>The Unix second at which it goes; 0 for never.</summary>
    public long Until;
    public bool Read;
}

/// <summary>All mail of a player by its id, the oldest first. Remembered under the name "mailbox".</summary>
public sealed class Mailbox
{
    public const string Name = "mailbox";

    /// <summary>Nobody is asked to read more. What ends first makes room; what was paid for, or waits for a full wallet, has no end.</summary>
    private const int Most = 300;

    public Dictionary<string, Mail> Mails = [];

    /// <summary>Greetings that were sent once: those that the player took do not come again.</summary>
    public HashSet<string> Greeted = [];

    /// <summary>The number of the last mail.</summary>
    public int Last;

    /// <summary>Sends a mail to a player.</summary>
    public static void Send(Ledger ledger, string player, Mail mail)
    {
        var box = ledger.Read<Mailbox>(player, Name);
        box.Add($"M{++box.Last}", mail);
        ledger.Write(player, Name, box);
    }

    public void Add(string id, Mail mail)
    {
        Mails[id] = mail;
        if (Mails.Count > Most) Mails.Remove(Mails.MinBy(kept => kept.Value.Until == 0 ? long.MaxValue : kept.Value.Until).Key);
    }

    /// <summary>What the player finds. A mail whose time is over is only hidden until it makes room: the clock may have been wrong.</summary>
    public IEnumerable<KeyValuePair<string, Mail>> Waiting(long now) => Mails.Where(mail => mail.Value.Until == 0 || mail.Value.Until > now);

    /// <summary>One of them.</summary>
    public Mail? Find(string? id, long now) => Waiting(now).FirstOrDefault(mail => mail.Key == id).Value;
}

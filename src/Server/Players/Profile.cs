namespace Server;

/// <summary>What a player chose and owns besides money. Remembered under the name "profile".</summary>
public sealed class Profile
{
    /// <summary>The avatar that everybody owns.</summary>
    public const string DefaultAvatar = "AVT00";
    /// <summary>The girl that everybody knows.</summary>
    public const string DefaultGirl = "GCR00";

    /// <summary>An owned girl: the Unix second at which she leaves (0: never) and what she wears.</summary>
    public sealed class Girl
    {
        public long Until;
        public string Costume = "";
    }

    public string Nickname = "";
    public string Avatar = DefaultAvatar;
    public string CardPack = "";
    public string GirlChar = DefaultGirl;
    public Dictionary<string, Girl> Girls = new() { [DefaultGirl] = new() { Costume = "CTEGCR00A" } };
    public HashSet<string> Costumes = ["CTEGCR00A"];
    /// <summary>Owned avatars, each with the Unix second at which it ends (0: never).</summary>
    public Dictionary<string, long> Avatars = [];
    /// <summary>"NONE", "GOLD" or "PREMIUM".</summary>
    public string Membership = "NONE";
    /// <summary>The Unix second at which the plan ends.</summary>
    public long MembershipUntil;
    /// <summary>What a plan paid in won brings every week, and the Unix seconds at which it comes next (0: never) and no more.</summary>
    public string Gift = "";
    public long NextGift, GiftsUntil;
    /// <summary>What has run out, with its end.</summary>
    public Dictionary<string, Girl> PastGirls = [];
    public Dictionary<string, long> PastAvatars = [];
    public string PastMembership = "NONE";
    public bool AllowPush, NightPush;
    /// <summary>The salted hash of the second password; empty without one.</summary>
    public string SecondPassword = "";

    /// <summary>The costume that others see.</summary>
    public string Costume => Girls.GetValueOrDefault(GirlChar)?.Costume ?? "";

    /// <summary>How many times the usual limit the wallet and the safe box hold.</summary>
    internal long LimitTimes => Membership switch { "PREMIUM" => 5, "GOLD" => 2, _ => 1 };

    /// <summary>Lends an avatar for so many days more; 0 days are for good.</summary>
    public void LendAvatar(string id, long days, long now) => Avatars[id] = Extended(Avatars.GetValueOrDefault(id, now), days, now);

    /// <summary>The same for a girl, who comes in her first costume.</summary>
    public void LendGirl(string id, long days, long now)
    {
        var first = $"CTE{id}A";
        Costumes.Add(first);
        Girls.TryAdd(id, new() { Costume = first, Until = now });
        Girls[id].Until = Extended(Girls[id].Until, days, now);
    }

    /// <summary>Begins a plan, or adds its days to those that are left.</summary>
    public void Join(string plan, long days, long now)
    {
        MembershipUntil = Extended(Membership == "NONE" ? now : MembershipUntil, days, now);
        Membership = plan;
    }

    // An end of 0 is none: what belongs to the player for good stays his.
    private static long Extended(long until, long days, long now) => until == 0 || days == 0 ? 0 : Math.Max(until, now) + days * 86_400;

    /// <summary>
    /// Puts aside what has run out, and gives it back when the clock was only ahead; tells whether that was anything.
    /// </summary>
    public bool Expire(long now)
    {
        var moved = Sort(Girls, PastGirls, girl => girl.Until, now) + Sort(Avatars, PastAvatars, until => until, now);
        var plan = MembershipUntil > now ? PastMembership : "NONE";
        if (Membership == "NONE" ? plan != "NONE" : MembershipUntil <= now)
        {
            PastMembership = Membership;
            Membership = plan;
            moved++;
        }
        if (!Girls.ContainsKey(GirlChar))
            GirlChar = DefaultGirl;
        if (!Avatars.ContainsKey(Avatar))
            Avatar = DefaultAvatar;
        return moved > 0;
    }

    private static int Sort<T>(Dictionary<string, T> owned, Dictionary<string, T> past, Func<T, long> until, long now)
    {
        var moved = 0;
        foreach (var (id, thing) in past)
            // What was lent again since then stays as it is.
            if (until(thing) > now && past.Remove(id))
                moved += owned.TryAdd(id, thing) ? 1 : 0;
        foreach (var (id, thing) in owned)
            if (until(thing) is not 0 and var end && end <= now && owned.Remove(id))
            {
                past[id] = thing;
                moved++;
            }
        return moved;
    }
}

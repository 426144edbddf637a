namespace Server;

/// <summary>
/// One of the server's own people as friends know him. What he has at first and where he is follow from his name and the hour, so
/// nothing of it is stored.
/// </summary>
public sealed class Neighbour
{
    private const int Visit = 1_200, LongestAbsence = 45 * 86_400;

    /// <summary>Nobody has less, in chips or in whole coins: the house refills his people too.</summary>
    private const long LeastChips = 20_000_000, LeastCoins = 500;

    /// <summary>His money at the table where he sits, and how much of it he came with.</summary>
    private sealed record Seat(Asset Asset, Purse Purse, long Brought);

    private readonly int nature;
    private long chips, coins;
    private volatile Seat? seat;

    internal Neighbour(BotPerson person, GameTables tables)
    {
        Id = person.Id;
        Nickname = person.NAME;
        nature = Id.Aggregate(17, (sum, letter) => unchecked(sum * 31 + letter));
        Level = 1 + (int)((Server.Level.Last - 1) * Math.Pow(Trait(1), 1.6));
        Avatar = tables.Avatars[Pick(2, tables.Avatars.Count)].ID;
        Costume = tables.Costumes[Pick(3, tables.Costumes.Count)].ID;
        Membership = Pick(4, 12) switch { 0 => "GOLD", 1 => "PREMIUM", _ => "NONE" };
        chips = Round((long)(LeastChips * Math.Pow(5_000, Trait(5))));
        coins = Round((long)(LeastCoins * Math.Pow(400, Trait(6))));
    }

    public string Id { get; }
    public string Nickname { get; }
    public int Level { get; }
    public string Avatar { get; }
    public string Costume { get; }
    public string Membership { get; }
    public long Chip => Money(Asset.Chip);
    public long Coin => Money(Asset.Coin);

    /// <summary>He sits at a table now.</summary>
    public bool Playing => seat != null;

    /// <summary>His chips or whole coins; while he plays for them, those that the table shows.</summary>
    public long Money(Asset asset) => seat is { } at && at.Asset == asset ? at.Purse.Money : asset == Asset.Chip ? chips : coins;

    /// <summary>He goes to a table. Only from the tables' thread.</summary>
    internal void SitDown(Asset asset, Purse purse) => seat = new(asset, purse, purse.Money);

    /// <summary>He takes home what he has won or lost. Only from the tables' thread.</summary>
    internal void StandUp()
    {
        var (asset, purse, brought) = seat!;
        if (asset == Asset.Chip) chips = Math.Max(LeastChips, chips + purse.Money - brought);
        else coins = Math.Max(LeastCoins, coins + purse.Money - brought);
        seat = null;
    }

    /// <summary>Where he is at a Unix second. Some people come by every hour, some once a week.</summary>
    public string Status(long now)
    {
        if (Playing) return CommunicationServer.Game;
        double mood = Trait(now / Visit), lobby = 0.02 + 0.4 * Trait(7) * Trait(7);
        return mood < lobby ? CommunicationServer.Lobby : mood < 2 * lobby ? CommunicationServer.Game : CommunicationServer.Offline;
    }

    /// <summary>The seconds since he was last here; never 0, which would mean that nobody knows.</summary>
    public long Away(long now)
    {
        var seen = now;
        while (Status(seen) == CommunicationServer.Offline && now - seen < LongestAbsence) seen = seen / Visit * Visit - 1;
        return now - seen + 1;
    }

    /// <summary>What he tells of his games.</summary>
    /// <param name="now">The server's local time.</param>
    public P_PlayerInfo Info(DateTimeOffset now)
    {
        string[] games = ["POKER7", "BADUKI", "BACCARAT", "HOLDEM"];
        var today = Away(now.ToUnixTimeSeconds()) < now.TimeOfDay.TotalSeconds ? Trait(DateOnly.FromDateTime(now.DateTime).DayNumber) : 0;
        long spins = (long)(Level * Level * 40 * Trait(8)), spinsToday = (long)(400 * today * Trait(9));
        return new()
        {
            type = "FRIEND",
            friendChip = Chip,
            friendCoin = Coin,
            friendTotalResult = games.Index().ToDictionary(game => game.Item, game => Result(game.Index, Level * Level * 6)),
            friendTodayResult = games.Index().ToDictionary(game => game.Item, game => Result(game.Index, (int)(30 * today))),
            friendSlotMachine = new()
            {
                ["TODAY_SPIN_COUNT"] = spinsToday, ["TOTAL_SPIN_COUNT"] = spins + spinsToday, ["TODAY_TOTAL_SLOTCOIN"] = spinsToday * 900,
            },
        };
    }

    private P_GameResult Result(int game, int most)
    {
        int played = (int)(most * Trait(20 + game)), won = (int)(played * (0.2 + 0.2 * Trait(30 + game)));
        return new() { win = won, lose = played - won };
    }

    private static long Round(long amount)
    {
        long step = 1;
        while (amount / step >= 10_000) step *= 10;
        return amount / step * step;
    }

    private int Pick(long trait, int count) => (int)(Trait(trait) * count);

    /// <summary>A number from 0 to 1 that this person always has.</summary>
    private double Trait(long trait)
    {
        var mixed = unchecked((ulong)trait * 0x9E3779B97F4A7C15 + (uint)nature * 0xBF58476D1CE4E5B9);
        mixed = unchecked((mixed ^ (mixed >> 31)) * 0x94D049BB133111EB);
        return ((mixed ^ (mixed >> 29)) >> 11) / (double)(1UL << 53);
    }
}

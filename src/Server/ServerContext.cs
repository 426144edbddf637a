namespace Server;

/// <summary>What the parts of one running server share.</summary>
public sealed class ServerContext : IDisposable
{
    /// <summary>Opens the accounts that the options name.</summary>
    public ServerContext(ServerOptions options)
    {
        Options = options;
        Time = options.ClockOffset == TimeSpan.Zero ? options.Time : new OffsetTime(options.Time, options.ClockOffset);
        Log = new ServerLog(Time, options.Log);
        if (options.Data is not null)
            Directory.CreateDirectory(options.Data);
        Accounts = new Accounts(options.Data is null ? null : Path.Combine(options.Data, "accounts.db"), Time);
        Sessions = new Sessions(Accounts);
        Tables = new GameTables(options.Content);
        Neighbours = new Neighbours(Tables);
        Nicknames = new Nicknames(Accounts, Neighbours);
        Newcomers = new UserQuota(Time, options.NewPlayersAMinute);
        GameServer = new GameServer(this);
        Scheduler = new TableScheduler(Time, options.Log);
    }

    /// <summary>How the server runs.</summary>
    public ServerOptions Options { get; }
    /// <summary>The server's clock.</summary>
    public TimeProvider Time { get; }
    /// <summary>What goes wrong with clients.</summary>
    public ServerLog Log { get; }
    /// <summary>All money and the play log.</summary>
    public Accounts Accounts { get; }
    /// <summary>Who is signed in.</summary>
    public Sessions Sessions { get; }
    /// <summary>What the players are called.</summary>
    public Nicknames Nicknames { get; }
    /// <summary>Counts the logins by which somebody comes for the first time.</summary>
    internal UserQuota Newcomers { get; }
    /// <summary>Where passwords are hashed. Each takes a processor for a tenth of a second: look at all else before.</summary>
    internal UserTurns Passwords { get; } = new(Math.Max(1, Environment.ProcessorCount / 4));
    /// <summary>Where players' requests wait for the accounts. These serve one at a time, and the next one stands ready.</summary>
    internal UserTurns Requests { get; } = new(2);

    /// <summary>Connects players to card tables.</summary>
    public GameServer GameServer { get; }
    /// <summary>The clock and thread of all card tables.</summary>
    public TableScheduler Scheduler { get; }
    /// <summary>The jackpot of the card tables.</summary>
    public JackpotTicker Jackpot { get; } = new();

    /// <summary>All parts of the running server.</summary>
    internal IServerPart[] Parts { get; set; } = [];
    /// <summary>The data tables that the server goes by.</summary>
    public GameTables Tables { get; }
    /// <summary>The people who live on the server.</summary>
    public Neighbours Neighbours { get; }
    /// <summary>The address of the web server, ending with "/"; known once it runs.</summary>
    public string Address { get; internal set; } = "";
    /// <summary>The address of all assets; known once the server runs.</summary>
    public string AssetUrl { get; internal set; } = "";
    /// <summary>The server's clock in Unix seconds.</summary>
    public long Now => Time.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>A source of chance for one part of the server. With a seed it gives the same numbers in every run.</summary>
    public Random Chance(string part) =>
        Options.Seed is { } seed ? new Random(part.Aggregate(seed, (sum, letter) => unchecked(sum * 31 + letter))) : new SystemChance();

    public void Dispose()
    {
        GameServer.Dispose();
        Scheduler.Dispose();
        Accounts.Dispose();
    }

    private sealed class OffsetTime(TimeProvider inner, TimeSpan offset) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => inner.GetUtcNow() + offset;
        public override TimeZoneInfo LocalTimeZone => inner.LocalTimeZone;
        public override long TimestampFrequency => inner.TimestampFrequency;
        public override long GetTimestamp() => inner.GetTimestamp();
        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
            inner.CreateTimer(callback, state, dueTime, period);
    }
}

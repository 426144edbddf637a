using Server;

namespace Tests;

/// <summary>The tables of a server without threads and sockets, over a clock that jumps from one event to the next.</summary>
internal sealed class TableWorld : IDisposable
{
    private sealed class Clock : TimeProvider
    {
        public long Now = 1_800_000_000_000;
        public override DateTimeOffset GetUtcNow() => DateTimeOffset.FromUnixTimeMilliseconds(Now);
    }

    private readonly Clock clock = new();
    private readonly ServerContext context;

    /// <param name="seed">Makes chance repeatable.</param>
    /// <param name="data">Where the accounts are kept, if they are to outlive this world.</param>
    public TableWorld(int seed = 1, string? data = null)
    {
        context = new(new()
        {
            Content = new Content().Root, Data = data, Seed = seed, Time = clock, Log = text => throw new InvalidOperationException(text),
        });
        Rooms = new(context);
    }

    public CardRooms Rooms { get; }
    public TableScheduler Scheduler => context.Scheduler;
    public Accounts Accounts => context.Accounts;
    /// <summary>The tables' clock.</summary>
    public long Now => Scheduler.Now;
    public long Jackpot => context.Jackpot.Pot;

    /// <summary>From now on the ruined are helped; without that, no money comes into this world.</summary>
    public void HelpTheRuined() => context.Parts = [Rooms, new Refills(context)];

    public TableRowChannel Channel(string id) => context.Tables.Channels.First(channel => channel.ID == id);

    /// <summary>Someone with money for a channel and tickets to send others away.</summary>
    public TablePerson Person(string id, TableRowChannel channel, Random chance)
    {
        var asset = RoomSetup.AssetOf(channel);
        Accounts.Commit(ledger =>
        {
            ledger.Change(id, asset, Math.Max(channel.MIN, channel.SEED * 100) * 4 * AccountPurse.UnitOf(asset), "test");
            ledger.Change(id, Asset.KickOutTicket, 5, "test");
            ledger.Write(id, "profile", new Profile { Nickname = id });
        });
        return new(this, id, chance);
    }

    /// <summary>Jumps from event to event until the condition holds; false when it did not within so much time.</summary>
    public bool Run(Func<bool> until, long seconds = long.MaxValue / 2000)
    {
        for (var end = Now + seconds * 1000; !until();)
        {
            if (Scheduler.Next is not { } next || next > end) return false;
            clock.Now += Math.Max(0, next - Now);
            Scheduler.RunDue();
        }
        return true;
    }

    public void Run(long seconds)
    {
        var end = Now + seconds * 1000;
        Run(() => false, seconds);
        clock.Now += end - Now;
        Scheduler.RunDue();
    }

    /// <summary>Sets the server's clock, forward or back.</summary>
    public void SetClock(long seconds)
    {
        clock.Now += seconds * 1000;
        Scheduler.RunDue();
    }

    public void Dispose() => context.Dispose();
}

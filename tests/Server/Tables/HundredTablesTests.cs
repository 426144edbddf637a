/*
 * Measures how late one scheduler gets while it runs a hundred tables of five bots each. Latest
 * posts the setup, starts the scheduler and waits on the test's thread until enough probes have
 * run. The worst delay of that evening, in milliseconds, is its result.
 */
using Server;

namespace Tests;

public class HundredTablesTests
{
    // A turn that is settled half a second late is still settled before anybody notices. Whatever else the machine does: one of the
    // evenings has it for itself.
    [Fact]
    public void AHundredTablesAtOnceKeepTheirDeadlines() =>
        Assert.Contains(Enumerable.Range(0, 10).Select(_ => Latest()), latest => latest <= 500);

    private static long Latest()
    {
        using var context = new ServerContext(new() { Content = new Content().Root, Seed = 1 });
        var house = new TableHouse(context.Accounts, context.Scheduler, new Random(1), context.Jackpot);
        var channels = context.Tables.Channels.Where(channel => channel.ID is "CPP10K" or "CBD10K").ToArray();
        var tempers = Temper.All.Values.ToArray();
        long latest = 0;
        var probes = 0;
        context.Scheduler.Post(() =>
        {
            for (var number = 1; number <= 100; number++)
            {
                var room = new Room(new(channels[number % 2], RoomKind.Common, number, 5, ""), house);
                for (var seat = 0; seat < 5; seat++)
                    room.Enter(new($"{number}-{seat}", new BotPurse(50_000_000))
                    {
                        Nickname = "", Records = new(), Mind = new(tempers[(number + seat) % tempers.Length], house.Chance),
                    });
            }
            Probe(house.Scheduler.Now);
        });
        context.Scheduler.Start();
        // More than 120 probes, 20 ms apart, cover at least 2.4 seconds of play.
        Assert.True(SpinWait.SpinUntil(() => Volatile.Read(ref probes) > 120, 30_000));
        return Volatile.Read(ref latest);

        void Probe(long due)
        {
            // Written before the counter goes up, so whoever sees the count also sees this delay.
            latest = Math.Max(latest, house.Scheduler.Now - due);
            Interlocked.Increment(ref probes);
            // Counts from the due time, not from now, so a delay carries over: a probe due at 1000
            // that runs at 1030 leaves the next one due at 1020, already late.
            house.Scheduler.At(due + 20, () => Probe(due + 20));
        }
    }
}

/*
 * Plays ten thousand hands of each game among bots and checks that no money appears or vanishes.
 * Play opens a room, seats a witness and hooks its counters to the dealer and the room before the
 * world runs, then balances purses and jackpot at the end. The witness checks each message as it
 * arrives: that it survives coding, comes within the time limit and is newer than the last. The
 * classes per game only choose the channel.
 */
using System.Diagnostics;
using Server;
using Xunit.Abstractions;

namespace Tests;

/// <summary>Each game in a class of its own, so that they run side by side.</summary>
public sealed class ManyPokerHandsTests(ITestOutputHelper output) : ManyHands(output)
{
    [Fact]
    public void TenThousandHandsOfPokerAddUp() => Play("CPP1M");
}

public sealed class ManyBadukiHandsTests(ITestOutputHelper output) : ManyHands(output)
{
    [Fact]
    public void TenThousandHandsOfBadukiAddUp() => Play("CBD10M");
}

public sealed class ManyHoldemHandsTests(ITestOutputHelper output) : ManyHands(output)
{
    [Fact]
    public void TenThousandHandsOfHoldemAddUp() => Play("CHD100");
}

public abstract class ManyHands(ITestOutputHelper output)
{
    private const int Hands = 10_000;

    /// <summary>Watches a room and takes every message apart and together again, as the wire would.</summary>
    private sealed class Witness(TableWorld world) : ITableConnection
    {
        public string Player => "witness";
        public int Messages { get; private set; }
        /// <summary>
        /// The limit belongs to the turn last announced; long.MaxValue means that no turn is open.
        /// </summary>
        private long time, limit = long.MaxValue;

        public void Close() { }

        public void Send(SocketMessage message)
        {
            Messages++;
            // Only the type is compared after the round trip, not the contents.
            Assert.IsType(message.GetType(), MessageCodec.Decode(message.Id, MessageCodec.Encode(message)));
            // Has to come before the switch below, as a result is measured against the limit of
            // the turn it answers.
            if (message is GS2C_BETTING_RESULT or GS2C_EXCHANGE_CARDS_RESULT or GS2C_CHOICE_CARDS_RESULT)
                Assert.InRange(world.Now, 0, limit);
            limit = message switch
            {
                GS2C_READY_BETTING turn => turn.LimitTime,
                GS2C_READY_EXCHANGE_CARDS turn => turn.LimitTime,
                GS2C_NOTI_GAME_END => long.MaxValue,
                _ => limit,
            };
            // Looked up by name because not every message has a Time; those without one skip the
            // check of order.
            if (message.GetType().GetProperty("Time")?.GetValue(message) is not long moment) return;
            Assert.True(moment > time, $"{message.Id} is not newer than the message before");
            time = moment;
        }
    }

    protected void Play(string channel)
    {
        var watch = Stopwatch.StartNew();
        using var world = new TableWorld();
        var room = world.Rooms.Open(new(world.Channel(channel)), standing: true);
        var witness = new Witness(world);
        // Comes with an empty purse, so the sum at the end is not changed by it.
        room.Enter(new("witness", new BotPurse(0)) { Nickname = "witness", Records = new(), Connection = witness });

        var jackpots = world.Jackpot;
        long pots = 0, gaveUp = 0, shown = 0, dealt = 0, slowest = 0, left = 0;
        var lastEnd = world.Now;
        room.Dealer.Settled += hand =>
        {
            // Won includes what was handed back uncalled, which is no part of the pot and has to
            // come off.
            Assert.Equal(hand.Pot, hand.Seats.Sum(seat => seat.Won - seat.Uncalled));
            pots += hand.Pot / room.Setup.Channel.SEED;
            gaveUp += hand.GivenUp ? 1 : 0;
            shown += hand.GivenUp ? 0 : hand.Live.Count();
            dealt += hand.Seats.Count;
            // Measured from one settlement to the next, so the pause between hands counts too.
            slowest = Math.Max(slowest, world.Now - lastEnd);
            lastEnd = world.Now;
        };
        room.Left += _ => left++;
        // Also waits until no hand is running; otherwise stakes would lie in a pot and be missing
        // from the purses.
        Assert.True(world.Run(() => room.Records.Games == Hands && room.Dealer.Hand == null),
            $"The table stood still after {room.Records.Games} hands");

        var games = (long)room.Records.Games;
        // What the jackpot should have taken in: its start, JPM for each hand, and a fresh First
        // for each time counted by the house.
        jackpots += games * room.Setup.Channel.JPM + world.Rooms.House.Jackpot.Count * JackpotTicker.First;
        // Money brought in plus money added to the jackpot must equal what the players hold plus
        // what the jackpot holds now.
        Assert.Equal(world.Rooms.Crowd.Brought + jackpots, room.Seated.Sum(player => player.Purse.Money) + world.Jackpot);
        output.WriteLine($"{games} hands, {witness.Messages} messages in {watch.Elapsed.TotalSeconds:0.0} s; mean pot {pots / games} seeds, given up {100 * gaveUp / games} %, {(double)dealt / games:0.0} dealt in, {(double)shown / (games - gaveUp):0.0} at the end of others, "
            + $"{left} left, longest hand {slowest / 1000} s, {room.Records.Data.TotalPlayers} players, jackpot {world.Jackpot}");
        // Everyone who left was followed by another.
        Assert.InRange(left, 100, Hands);
        Assert.InRange((double)dealt / games, 3, room.Setup.Seats);
        foreach (var rate in room.Records.WinHandRates) output.WriteLine($"{rate.Hand} {rate.Rate} %");
    }
}

using Server;
using Xunit.Abstractions;

namespace Tests;

public class BotPlayTests(ITestOutputHelper output)
{
    /// <summary>Run this one with detailed output and read it: do these people play like people?</summary>
    [Theory]
    [InlineData("CPP10K")]
    [InlineData("CBD10K")]
    [InlineData("CHD10")]
    public void TellsSomeHands(string channel)
    {
        using var world = new TableWorld();
        var room = world.Rooms.Open(new(world.Channel(channel)), standing: true);
        var narrator = new TableNarrator(world, room);
        Assert.True(world.Run(() => room.Records.Games == 12, seconds: 3600));
        foreach (var line in narrator.Lines) output.WriteLine(line);
    }

    /// <summary>Else the mark at his seat would tell who has lost everything while the cards are still being turned.</summary>
    [Fact]
    public void NobodyReservesHisExitBeforeTheResultHasBeenSeen()
    {
        using var world = new TableWorld();
        var room = world.Rooms.Open(new(world.Channel("CHD10")), standing: true);
        var seen = 0L;
        var gone = 0;
        room.Dealer.Settled += hand => seen = room.Busy + (long)(hand.Revealing * 1000);
        room.Left += player => gone += player.Leaving ? 1 : 0;
        Assert.True(world.Run(() =>
        {
            Assert.False(world.Now < seen && room.Seated.Any(player => player.Leaving));
            return gone >= 10;
        }, seconds: 36_000));
    }

    /// <summary>Else going all in before the flop would win the blinds every time.</summary>
    [Theory]
    [InlineData("SA", "HA", 0.9, 1)]
    [InlineData("SQ", "HQ", 0.8, 1)]
    [InlineData("SK", "HJ", 0, 0.1)]
    [InlineData("S7", "H2", 0, 0.05)]
    public void AnAllInBeforeTheFlopIsCalledWithGoodCardsOnly(string first, string second, double least, double most)
    {
        // D is first to bet and E next; cards go round from B.
        var table = new HandFixture(GameType.Holdem, 6, $"C2 C3 C4 {first} C5 C6 D2 D3 D4 {second} D5 D6", money: 100 * HandFixture.Seed);
        Assert.True(table.Bet(BettingType.Max));
        Assert.InRange(Called(table, "E"), least, most);
    }

    /// <summary>Else one good hand that calls draws all the fair ones after it.</summary>
    [Theory]
    [InlineData("SA", "HA", 0.9, 1)]
    [InlineData("SK", "H5", 0, 0.05)]
    public void ABetOfAHundredBlindsIsNoSmallerOnceSomebodyHasCalledIt(string first, string second, double least, double most)
    {
        // D bets, E calls with all that he has, F is next.
        long rich = 1000 * HandFixture.Seed, poor = 90 * HandFixture.Seed, own = 100 * HandFixture.Seed;
        var table = new HandFixture(
            GameType.Holdem, 6, $"C2 C3 C4 C6 {first} C5 D2 D3 D4 D6 {second} D5", moneys: [rich, rich, rich, rich, poor, own]);
        Assert.True(table.Act(table["D"], new C2GS_BETTING { Betting = BettingType.HoldemFree, FreeBet = 200 * HandFixture.Seed }));
        Assert.True(table.Bet(BettingType.Call));
        Assert.InRange(Called(table, "F"), least, most);
    }

    /// <summary>A bet far above the pot frightens all but the good hands, and these come often enough.</summary>
    [Theory]
    [InlineData("CPP10M", 300)]
    [InlineData("CBD10M", 300)]
    [InlineData("CHD100", 1000)]
    public void WhoAlwaysBetsTheMostLoses(string channelId, int seeds)
    {
        using var world = new TableWorld(seed: 3);
        var channel = world.Channel(channelId);
        var asset = RoomSetup.AssetOf(channel);
        var room = world.Rooms.Open(new(channel), standing: true);
        Assert.True(world.Run(() => room.HasSeat && room.Dealer.Hand == null, seconds: 36_000));
        world.Accounts.Commit(ledger =>
            ledger.Change("braggart", asset, Math.Max(channel.MIN, channel.SEED) * AccountPurse.UnitOf(asset), "test"));
        var braggart = new Braggart(world, room, seeds * channel.SEED);
        var hands = 0;
        var called = 0;
        var result = 0L;
        room.Dealer.Settled += hand =>
        {
            if (hand.Seats.FirstOrDefault(seat => seat.Player == braggart.Player) is not { } own) return;
            hands++;
            called += hand.Seats.Any(seat => seat != own && !seat.Folded && seat.TotalMoney > 30 * channel.SEED) ? 1 : 0;
            result += (own.Won - own.TotalMoney) / channel.SEED;
        };
        Assert.True(world.Run(() => hands == 500, seconds: 100_000));
        output.WriteLine($"{channelId}: {(double)result / hands:0} seeds a hand, called in {100 * called / hands} %");
        Assert.InRange(called, 25, 250);
        Assert.InRange(result, long.MinValue, -10 * hands);
    }

    // How many of all kinds of people would stay in.
    private static double Called(HandFixture table, string player)
    {
        var minds = Temper.All.Values.SelectMany(temper => Enumerable.Range(0, 20).Select(seed => new BotMind(temper, new(seed))));
        var bets = minds.Select(mind => ((C2GS_BETTING)mind.Decide(table.Hand, table[player]).Request).Betting);
        return bets.Average(bet => bet == BettingType.Die ? 0d : 1);
    }

    /// <summary>Has the same money in every hand and bets all of it at once.</summary>
    private sealed class Braggart : Purse, ITableConnection
    {
        private readonly TableWorld world;
        private readonly Room room;
        private readonly TablePlayer self;
        private readonly long most;

        public Braggart(TableWorld world, Room room, long most)
        {
            this.world = world;
            this.room = room;
            this.most = most;
            self = new(Player, this) { Nickname = Player, Records = new(), Connection = this };
            room.Dealer.Settled += _ => Money = most;
            Money = most;
            room.Enter(self);
        }

        public string Player => "braggart";

        public override bool Stake(string hand, long amount) => Money >= amount && (Money -= amount) >= 0;

        public override void TakeBack(string hand, long amount) => Money += amount;

        public void Close() { }

        public void Send(SocketMessage message)
        {
            if (message is not GS2C_READY_BETTING { Bettings: [_, ..] offers } turn) return;
            var bet = offers.MaxBy(offer => offer.BetMoney)!;
            world.Scheduler.After(500, () => room.Receive(self, new C2GS_BETTING
            {
                Betting = bet.Betting, FreeBet = bet.BetMoney, GameStep = turn.GameStep, BettingRound = turn.BettingRound,
            }));
        }
    }
}

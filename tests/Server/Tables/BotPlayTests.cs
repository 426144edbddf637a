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
        var (seen, gone) = (0L, 0);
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
    [InlineData("S7", "H2", 0, 0.05)]
    public void AnAllInBeforeTheFlopIsCalledWithGoodCardsOnly(string first, string second, double least, double most)
    {
        // D is first to bet and E next; cards go round from B.
        var table = new HandFixture(GameType.Holdem, 6, $"C2 C3 C4 {first} C5 C6 D2 D3 D4 {second} D5 D6", money: 100 * HandFixture.Seed);
        Assert.True(table.Bet(BettingType.Max));
        var minds = Temper.All.Values.SelectMany(temper => Enumerable.Range(0, 20).Select(seed => new BotMind(temper, new(seed))));
        var bets = minds.Select(mind => ((C2GS_BETTING)mind.Decide(table.Hand, table["E"]).Request).Betting);
        Assert.InRange(bets.Average(bet => bet == BettingType.Die ? 0d : 1), least, most);
    }
}

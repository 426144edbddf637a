/*
 * Checks the steps of a slot round on tiny themes written as JSON, so that a pay can be reckoned
 * by hand. A theme becomes a machine, whose rounds are either forced, through ForcedRounds and
 * given windows or a named example, or drawn from a SlotDraw with a fixed seed to see which
 * results occur. The Progress of a round is then handed back to the machine, to ask what it tells
 * the client and which orders it accepts next.
 */
using Server;

namespace Tests;

/// <summary>The steps that machines share, on records of a few lines.</summary>
public class SlotTurnTests
{
    [Fact]
    public void WaysOnReelsOfChangingHeightPayWithTheirDrawnMultipliers()
    {
        var machine = new SlotMachine(SlotTheme.Parse("""
            {
              "kind": "ways", "betLines": 10, "hiddenRows": 0, "symbols": { "0": "a", "1": "b", "2": "wild" }, "wilds": { "2": 1 },
              "pays": { "0": {"2": 5} }, "multipliers": { "base": { "2": {"2": 1, "3": 1} } },
              "reels": { "base": [{ "weights": {"0": 1, "1": 1}, "heights": {"2": 1, "3": 1} }, { "strip": [2], "heights": {"2": 1, "4": 1} }] }
            }
            """));
        // Two a's on the first reel and one wild on the second make 2 ways. Each pays 5 times the
        // line bet of 1000, times the 3 forced on the wild: 30,000 in all.
        var forced = ForcedRounds.Play(machine, new CheatKeyData { window = [[[0, 1, 0], [2, 1]]], wild = [[[0, 0, 0], [3, 0]]] })[0];
        Assert.Equal(2 * 5 * 3 * 1000, forced.Won);
        Assert.Equal(["100", "120"], forced.Data.spinResult!.spin!.winPayLine!.Select(win => win.LineKey));

        var draw = new SlotDraw(new Random(1));
        var spins = Enumerable.Range(0, 40).Select(_ => machine.Play(new(), new(1000), draw).Data.spinResult!.spin!).ToList();
        // The second reel may be 2 or 4 high but never 3, and its strip holds nothing but wilds,
        // so a multiplier of 2 or 3 stands in each of its cells and no zero turns up.
        Assert.Equal([2, 4], spins.Select(spin => spin.window![1].Length).Distinct().Order());
        Assert.Equal([2, 3], spins.SelectMany(spin => spin.wildMulti![1]).Distinct().Order());

        var complaints = new List<string>();
        // Neither reel can be had as ordered: the first cannot be one cell high, and the theme has
        // no symbol 9. The round is played all the same and the faults go to the callback.
        machine.Play(new(), new(1000), new(new Random(1), new(new() { window = [[[0], [9, 9]]] }, complaints.Add)));
        Assert.Equal(2, complaints.Count);
    }

    [Fact]
    public void ATumbleGoesOnAlongTheStripOrAsItIsForced()
    {
        var machine = new Tumbling(SlotTheme.Parse("""
            {
              "kind": "anywhere", "betLines": 1, "hiddenRows": 0, "symbols": { "0": "a", "1": "b", "2": "c", "3": "d", "4": "orb" },
              "pays": { "0": {"1": 2}, "1": {"3": 7} }, "multipliers": { "base": { "4": {"5": 1} } },
              "reels": { "base": [{ "strip": [0, 1, 2, 3, 4] }] }
            }
            """));
        var draw = new SlotDraw(new Random(1));
        var spins = Enumerable.Range(0, 60).Select(_ => machine.Play(new(), new(1), draw).Data.spinResult!.spin!);
        // One a is enough to win. From 012 it is taken away, 1 and 2 stay below, and the strip
        // goes on backwards with the 4 that stands before the 0: 412. Windows without an a have a
        // single phase.
        Assert.Equal(["012>412", "123", "234", "340>234", "401>341"], spins.Select(spin => Text(spin.cwindow!)).Distinct().Order());

        // Each later window fills the gaps from the top: 400 loses both a's, the orb falls and 0,
        // 2 come in above it. The forced 8 travels down with its orb but multiplies nothing here:
        // two wins of 2 times 1000 give 4000.
        var round = ForcedRounds.Play(machine, new CheatKeyData { window = [[[4, 0, 0]], [[0, 2]], [[3, 2, 4]]], wild = [[[8, 0, 0]]] })[0];
        var spin = round.Data.spinResult!.spin!;
        Assert.Equal(("400>024>324", "800>008>008", 4000), (Text(spin.cwindow!), Text(spin.cWildMulti!), round.Won));
        Assert.Equal([0, 1], spin.winPayLine!.Select(win => win.WindowIndex));

        static string Text(int[][][] phases) => string.Join('>', phases.Select(phase => string.Concat(phase[0])));
    }

    /// <summary>
    /// The golden reels show nothing but gold, so each free spin of the second offer wins 50 times
    /// the line bet for certain. The variant "long" replaces the award of 3 spins by 5.
    /// </summary>
    private const string TwoOffers = """
        {
          "rows": 1, "hiddenRows": 0, "lines": [[0, 0]], "symbols": { "0": "a", "1": "gold", "2": "scatter" }, "pays": { "1": {"2": 50} },
          "reels": {
            "base": [{ "weights": {"0": 99, "2": 1} }, { "weights": {"0": 99, "2": 1} }],
            "golden": [{ "strip": [1] }, { "strip": [1] }]
          },
          "freeSpins": { "scatter": 2, "award": {"2": 3}, "leftAtAward": false },
          "offers": [{ "price": 20 }, { "price": 70, "method": 2, "reels": { "free_basic": "golden" } }],
          "variants": { "long": { "freeSpins": { "award": {"2": 5} } } },
          "examples": { "second": { "buy": 2 } }
        }
        """;

    [Fact]
    public void ABoughtRunKeepsItsOfferAndSaysItsPriceUntilItEnds()
    {
        var machine = new SlotMachine(SlotTheme.Parse(TwoOffers, "long"));
        var rounds = ForcedRounds.Play(machine, "second");
        // The bought round itself says 0 left, because leftAtAward is false; the five free spins
        // then count from 4 down to 0.
        Assert.Equal([0, 4, 3, 2, 1, 0], rounds.Select(round => round.Data.spinResult!.spin!.leftNum));
        Assert.All(rounds.Select(round => round.Data.spinResult!),
            run => Assert.Equal((70_000, 2), (run.freeSpinPrice, run.freeSpinMethod)));
        // The price is 70 times the line bet of 1000 on one line, and is staked once: the free
        // spins add nothing to the sum.
        Assert.Equal((70_000, 5 * 50_000), (rounds.Sum(round => round.Data.betCoin), rounds[^1].Progress.Won));
        Assert.Equal(70_000, machine.Rules(rounds[1].Progress).prevWindow!.freeSpinPrice);
        Assert.Equal(0, machine.Rules(rounds[^1].Progress).prevWindow!.freeSpinPrice);

        // Inside the run a price means nothing; outside it only the machine's own are taken.
        Assert.Equal(0, machine.Stake(rounds[1].Progress, machine.Read(rounds[1].Progress, 1000, 70, 2, [])!));
        // Price and method must belong to the same offer: 20 is the price of the one without
        // method 2, and 70 needs it.
        Assert.Null(machine.Read(new(), 1000, 20, 2, []));
        Assert.Null(machine.Read(new(), 1000, 70, 0, []));
    }

    [Fact]
    public void APickBonusKeepsItsDeckToItselfAndTakesOnlyOpenCards()
    {
        var machine = new ChestRules();
        var rounds = ForcedRounds.Play(machine, "chests");
        Assert.Equal([0, 0, 0, 7_000], rounds.Select(round => round.Won));
        var waiting = rounds[1].Progress;
        Assert.Equal([0, 1, 3], machine.Picks(waiting));
        Assert.DoesNotContain("Deck", SlotJson.Write(machine.Rules(waiting)));
        // Card 2 is no longer open and there is no open card 4; an empty pick and two cards at
        // once are refused as well.
        Assert.All(new int[][] { [], [2], [4], [0, 1] }, numbers => Assert.Null(machine.Read(waiting, 1000, 0, 0, numbers)));
        Assert.Null(rounds[^1].Progress.State);
        Assert.True(SlotSimulation.Run(machine, 2_000, seed: 1).Figures.FeatureEvery > 0);
    }

    private sealed class Tumbling(SlotTheme theme) : SlotMachine(theme)
    {
        protected override void Play(SlotTurn turn)
        {
            // The window has to be there before it can be paid: PayTumbles starts from what
            // TurnReels has shown.
            turn.TurnReels();
            turn.PayTumbles();
        }
    }
}

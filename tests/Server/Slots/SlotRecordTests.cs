/*
 * Runs the same checks over the machines of the catalogue, taking their ids from All or Open.
 * Players' machines are simulated and compared with the figures in their record, and machines with
 * a record must also play their examples and have complete reel settings. Two further tests cover
 * the parser of the records and the classes of rules.
 */
using Server;

namespace Tests;

/// <summary>Holds every machine to its record. A new machine is tested here as soon as it has one.</summary>
public class SlotRecordTests
{
    /// <summary>How many standard errors a short run may lie from the long one.</summary>
    private const double Band = 5;

    private static readonly SlotMachines machines = new();

    /// <summary>
    /// Includes machines that players can't enter yet, as long as their record exists.
    /// </summary>
    public static TheoryData<string> All => [.. SlotCatalogue.Machines.Where(SlotTheme.Exists).Select(entry => entry.Id)];

    /// <summary>Those that players can enter.</summary>
    public static TheoryData<string> Open =>
        [.. SlotCatalogue.Machines.Select(entry => entry.Id).Where(id => machines.Badge(id) != SlotTheme.ComingSoon)];

    [Theory]
    [MemberData(nameof(Open))]
    public void AMachineIsFairAndPlaysAsItWasMeasured(string id)
    {
        var machine = machines.Find(id)!;
        var offers = machine.Theme.Offers;
        var measured = machine.Theme.Measured;
        // The first figure is for plain play, the others follow the order of the offers. The count
        // is checked first because Zip would silently drop whatever has no partner.
        Assert.True(measured.Length == 1 + offers.Length, $"Copy the last lines of \"./work simulate {id}\" into the record.");
        Assert.InRange(measured[0].WinEvery, 3, 5);
        if (measured[0].FeatureEvery > 0)
            Assert.InRange(measured[0].FeatureEvery, 80, 200);
        foreach (var (offer, promised) in offers.Prepend(null).Zip(measured))
        {
            Assert.InRange(promised.Return, 0.94, 0.96);
            // This is the standard error of the measured return. With a deviation of 10 it takes
            // more than 6,250,000 spins to get below 0.004.
            Assert.True(promised.Deviation / Math.Sqrt(promised.Spins) < 0.004, "The measured run is too short to tell the return.");
            var sample = SlotSimulation.Sample(machine, offer);
            // Compared exactly, not within a band: a change of the rules that shifts the sample's
            // return even slightly asks for a new measurement.
            Assert.True(sample.Return == promised.Sample,
                $"These are not the rules that were measured: {sample.Return} came back, not {promised.Sample}. "
                + $"\"./work simulate {id} 10000000\" measures them anew.");
            var run = sample.Figures;
            // The sample is shorter than a measurement needs to be, so its own number of spins
            // sets the width of the band.
            Assert.Equal(promised.Return, run.Return, Band * promised.Deviation / Math.Sqrt(run.Spins));
            AssertRate(promised.WinEvery, run.WinEvery, run.Spins);
            AssertRate(promised.FeatureEvery, run.FeatureEvery, run.Spins);
        }
    }

    [Theory]
    [MemberData(nameof(All))]
    public void EveryExampleFitsItsMachine(string id)
    {
        var machine = machines.Find(id)!;
        // The checks are inside Play, which fails when a forced value doesn't fit or is left over,
        // or when a feature doesn't end.
        Assert.All(machine.Theme.Examples.Keys, name => ForcedRounds.Play(machine, name));
    }

    [Theory]
    [MemberData(nameof(All))]
    public void EveryTuningIsCompleteForItsReels(string id)
    {
        var theme = machines.Find(id)!.Theme;
        foreach (var play in Enum.GetValues<SlotPlay>())
        {
            var tuning = theme.Tune(play);
            var reels = theme.ReelsOf(play == SlotPlay.Free ? GAME_TYPE_FREE_BASIC : GAME_TYPE_BASE).Length;
            // Take gives fewer items when the array is too short, so this demands both enough
            // reels and a positive velocity on each.
            Assert.Equal(reels, tuning.reelVelocity.Take(reels).Count(velocity => velocity > 0));
            Assert.Equal(reels, tuning.reelDuration.Take(reels).Count());
            Assert.Equal(2, tuning.reelLastUpDuration.Length);
            Assert.True(tuning.arrDummySymbol.Length >= reels);
            // A strip has to be longer than the rows it fills, the buffer rows included.
            Assert.All(tuning.arrDummySymbol, strip => Assert.True(strip.Length > tuning.visibleRow + tuning.bufferRow));
            Assert.All(tuning.arrDummySymbol.SelectMany(strip => strip), symbol => Assert.Contains(symbol, theme.Symbols));
        }
    }

    [Theory]
    [InlineData("""{ "0": 9, "7": 1 }""", "symbol 7")]
    [InlineData("""{ "0": 9 }""", "")]
    public void ARecordCannotNameASymbolThatItDoesNotHave(string weights, string told)
    {
        // With two dollar signs single braces stay part of the JSON, and just the weights are
        // filled in.
        var json = $$"""{ "symbols": { "0": "ace" }, "pays": {}, "reels": { "base": [{ "weights": {{weights}} }] } }""";
        if (told.Length > 0)
            Assert.Contains(told, Assert.Throws<FormatException>(() => SlotTheme.Parse(json)).Message);
        else
            Assert.Equal("9 for 0", SlotTheme.Parse(json).Quote("[reels.base.0.weights] for [reels.base.0.weights.keys]"));
    }

    // A misspelt class would leave its machine to the plain rules without a word.
    [Fact]
    public void EveryClassOfRulesPlaysAMachine()
    {
        var playing = SlotCatalogue.Machines.Select(entry => machines.Find(entry.Id)).ToList();
        var classes = typeof(SlotMachine).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(SlotMachine)));
        // A class passes when a machine of the catalogue is an instance of it or of a class
        // derived from it. SlotMachine itself is not in the list, nor are rules that the tests
        // define in their own assembly.
        Assert.All(classes, type => Assert.Contains(playing, type.IsInstanceOfType));
    }

    /// <summary>
    /// Compares rates rather than intervals, where 0 means that it never happens. For once in 4
    /// over 10,000 spins the rate is 0.25 and the tolerance 5 * 0.00433 + 0.0025, about 0.024. A
    /// promised 0 leaves no tolerance, so a single hit fails.
    /// </summary>
    private static void AssertRate(double promisedEvery, double every, long spins)
    {
        var promised = promisedEvery == 0 ? 0 : 1 / promisedEvery;
        var rate = every == 0 ? 0 : 1 / every;
        // The record rounds its figures.
        Assert.Equal(promised, rate, Band * Math.Sqrt(promised * (1 - promised) / spins) + promised / 100);
    }
}

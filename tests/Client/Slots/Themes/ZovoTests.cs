/*
 * Checks the coloured grounds behind wilds, the order in which reels stop, the shadows of a bought
 * spin, the intro, the day and night scenery and the movement of wilds. Each test has its own
 * SlotRun and waits for visible states, in places stepping the game in small fixed steps to see an
 * order or a lasting state. Reels are judged by isMoveReel and grounds by being on stage.
 */
using Client.Slots;
using Client.Slots.Zovo;

namespace Tests;

public sealed class ZovoTests : IDisposable
{
    private readonly SlotRun run = new("vevud_odor_izo");

    /// <summary>The coloured grounds that are lit, by their reels' places.</summary>
    private List<Sprite> Lit => [.. run.Machine.Reels.All<Sprite>()
        .Where(ground => ground is { Picture: "slots/Zovo/reel-wild", OnStage: true }).OrderBy(ground => ground.X)];

    public void Dispose() => run.Dispose();

    /// <summary>
    /// For "near-miss" no ground stays, so the last colour check runs over an empty list and its
    /// pink value decides nothing.
    /// </summary>
    [Theory]
    [InlineData("pink", true, 3)]
    [InlineData("three-wilds", false, 3)]
    [InlineData("near-miss", true, 0)]
    public void GroundsLightUpWithEachWildAndStayForThreeOnALine(string example, bool pink, int stay)
    {
        run.Start(example);
        run.Game.Until(() => Lit.Count == 2);
        // With two wilds landed the grounds are pink in all three examples. White may come only
        // with the third.
        Assert.All(Lit, ground => Assert.Equal(ReelMachine_Wild.Pink, ground.Tint));
        run.Game.Until(() => !run.Machine.Reels.Any(reel => reel.Reel.isMoveReel));
        // Gives the grounds time to go out or change colour after the last reel has stopped.
        run.Game.For(0.6);
        Assert.Equal(stay, Lit.Count);
        Assert.All(Lit, ground => Assert.Equal(pink ? ReelMachine_Wild.Pink : Color.White, ground.Tint));
        run.ToIdle();
    }

    [Theory]
    [InlineData("line", "0 1 2")]
    [InlineData("bought", "1 0 2")]
    public void InABoughtSpinTheMiddleReelStopsFirst(string example, string order)
    {
        run.Start(example);
        var reels = run.Machine.Reels;
        // A reel that has not started yet would look like one that has stopped, so all of them
        // must be moving first.
        run.Game.Until(() => reels.All(reel => reel.Reel.isMoveReel));
        var stopped = new List<int>();
        while (stopped.Count < reels.Count)
        {
            // Small steps keep two stops apart. Reels that stopped within the same step would be
            // listed by index.
            run.Game.Step(0.01);
            stopped.AddRange(Enumerable.Range(0, reels.Count).Where(reel => !reels[reel].Reel.isMoveReel).Except(stopped));
        }
        Assert.Equal(order, string.Join(' ', stopped));
        run.ToIdle();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ABoughtSpinLeavesNoReelInTheDark(bool stops)
    {
        // Collected before the spin, so the same sprites are looked at while dark and at the end.
        var shadows = run.Machine.Reels.All<Sprite>().Where(sprite => sprite.Name == "shadow").ToList();
        run.Start("bought");
        // Two shadows must really have darkened, otherwise finding them clear at the end would
        // prove nothing.
        run.Game.Until(() => shadows.Count(shadow => shadow.Alpha > 0.5f) == 2);
        run.Game.Until(() => run.Machine.SpinState.CurrentState == SpinState.SKIPABLE);
        // Both ways out are tried: the player stops the reels, or they run to their end.
        if (stops) run.Machine.Manager.PressStop();
        run.ToIdle();
        Assert.All(shadows, shadow => Assert.Equal(0, shadow.Alpha));
    }

    [Fact]
    public void ThePressThatEndsTheShowOfTheLinesBuysNoSpin()
    {
        run.Game.Do(((ZovoSlot)run.Machine).Intro.OpenPop);
        run.Game.For(1);
        // The press closes what OpenPop opened. Being idle a second later shows that it was not
        // taken as a spin as well.
        run.Game.Press("TouchScreen");
        run.Game.For(1);
        Assert.True(run.IsIdle);
    }

    [Fact]
    public void TheNightOfABoughtSpinComesAgainAlsoWhenTheLastOneIsJustEnding()
    {
        var scenery = ((ZovoSlot)run.Machine).Scenery;
        string day = scenery.Hour, night = NightAfter(true);
        Assert.NotEqual(day, night);
        // Off and on again in one step: the ending of one night must not undo the one that was
        // just asked for.
        Assert.Equal(night, NightAfter(false, true));
        Assert.Equal(day, NightAfter(false));

        string NightAfter(params bool[] bought)
        {
            // All changes are made within a single game step, and the hour is read a second later,
            // when the last one has had time to show.
            run.Game.Do(() => Array.ForEach(bought, scenery.Night));
            run.Game.For(1);
            return scenery.Hour;
        }
    }

    [Fact]
    public void WildsMoveBetweenTheirWinsToo()
    {
        run.Start("three-wilds");
        run.ToIdle();
        var wilds = run.Machine.Reels.Seen.Where(symbol => run.Machine.ClientData.Base.listWildIds.Contains(symbol.symbol_id)).ToList();
        // Watches for four seconds in steps of 0.1, so that a wild that rests between two shows of
        // its win is noticed.
        for (var step = 0; step < 40; step++)
        {
            Assert.All(wilds, wild => Assert.False(wild.IsResting));
            run.Game.Step(0.1);
        }
    }
}

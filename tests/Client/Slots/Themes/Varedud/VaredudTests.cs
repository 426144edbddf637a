/*
 * Checks the buffalo herd, the opening of multiplier wilds, added free spins and the texts of the
 * win bar. A SlotRun made for each test plays a named example, and helpers read the result symbol
 * of a cell and the animation its figure plays. Most checks depend on timing: they wait for one
 * animation and then look at what the other cells do at that moment.
 */
using Client.Slots;
using Client.Slots.Varedud;

namespace Tests;

public sealed class VaredudTests : IDisposable
{
    private readonly SlotRun run = new("rada_vi_dida");

    private VaredudSlot Court => (VaredudSlot)run.Machine;
    /// <summary>
    /// The herd counts as running for as long as its node can be found in the slot's tree.
    /// </summary>
    private bool HerdRuns => Court.Find("stampede") != null;
    private double Now => run.Game.App.Clock.Moment;

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData("buffalo", true)]
    [InlineData("buffalo-four-reels", false)]
    public void TheHerdRunsOnlyForBuffalosOnAllFiveReels(string example, bool runs)
    {
        // Latched while polling, because the herd must be gone again by the time the run is idle.
        // A look at the end alone could not tell whether it had run.
        var seen = false;
        run.Start(example);
        run.Until(() =>
        {
            seen |= HerdRuns;
            return run.IsIdle;
        });
        Assert.Equal((runs, false), (seen, HerdRuns));
    }

    [Fact]
    public void WildsAreRevealedReelByReelAndKeepTheirMultipliersUntilTheyLeave()
    {
        Cell second = new(1, 1), plain = new(2, 2), fourth = new(3, 0);
        run.Start("multipliers");
        run.Until(() => run.Rounds == 2);
        run.Game.Until(() => Playing(second) == "win1_x2");
        var first = Now;
        // The wild on the fourth reel must not carry its multiplier yet while the second reel's
        // wild opens.
        Assert.Equal(0, At(fourth).WildMulti);
        run.Game.Until(() => Playing(fourth) == "win1_x3");
        // The second opening follows 0.9 + 1.75 = 2.65 seconds after the first, give or take 0.1.
        Assert.Equal(0.9 + 1.75, Now - first, 0.1);
        Assert.Equal("win_x2_stop", Playing(second));

        run.Game.Until(() => Playing(second) == "win2_x2");
        Assert.Equal(("win", "win2_x3"), (Playing(plain), Playing(fourth)));
        // The symbol itself is held, since the last checks concern it after it went inactive, when
        // its cell may show another one. Clearing the state must leave the multiplier's picture on
        // until then.
        var wild = At(fourth);
        run.Game.Do(Court.Sequence.ClearState);
        Assert.True(wild.ImageMultiple!.Active);
        run.Until(() => !wild.Active);
        Assert.False(wild.ImageMultiple.Active);
    }

    [Fact]
    public void AWildThatMultipliesNothingStaysShut()
    {
        run.Start("wild-without-win");
        run.Until(() => run.Rounds == 2);
        Assert.Empty(Court.Result.ListWinWildInfos);
    }

    [Fact]
    public void TwoScattersAddFreeSpinsWithoutBeingAWin()
    {
        run.Start("extra");
        run.Until(() => run.Rounds == 2);
        // Two scatters are listed with an earning of 0, yet they must not reach the list of window
        // wins checked next.
        Assert.Equal((12, 2, 0), Court.Result.spinInfo.WinPayLine.Select(win => (win.Symbol, win.Num, win.Earning)).Single());
        Assert.Empty(Court.Result.ListWinWindowInfoData);
        run.Until(() => Playing(new(0, 1)) == "win1");
        run.Until(() => Court.Popups.FreeSpin.Active);
        // The total is still 8 when the popup opens and 13 by the third round, so the five new
        // spins are added in between.
        Assert.Equal(8, Court.SpinState.TotalFreeSpinCount);
        run.Until(() => run.Rounds == 3);
        Assert.Equal(13, Court.SpinState.TotalFreeSpinCount);
    }

    [Fact]
    public void TheBarNamesEachSymbolWithItsWays()
    {
        run.Start("ways");
        run.ToIdle();
        // The texts need not be on screen together: each is awaited in turn, and StartsWith leaves
        // the amount after the equals sign open.
        foreach (var text in new[] { "3 WOLF (4 ways) = ", "3 JACK  = " })
            run.Until(() => Court.BottomUI.All<Label>().Any(label => label.Text.StartsWith(text, StringComparison.Ordinal)));
    }

    private Symbol_Buffalo At(Cell cell) => Court.Reels.GetResultSymbol(cell)!;

    /// <summary>
    /// Single also demands that the symbol in the cell holds exactly one figure.
    /// </summary>
    private string Playing(Cell cell) => At(cell).All<Figure>().Single().Playing;
}

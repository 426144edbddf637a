/*
 * Checks free spins in which one chosen symbol grows over its reels and may split into halves,
 * along with the opening book, the pay lines and the reel lights. Tests with a SlotRun play an
 * example and follow it by its visible changes; the last two call the page planning and the line
 * geometry directly. In the long test each wait starts from the state the one before it left, so
 * its steps cannot be reordered.
 */
using System.Numerics;
using Client.Slots;
using Client.Slots.ZizuZoDu;

namespace Tests;

public sealed class ZizuZoDuTests : IDisposable
{
    /// <summary>
    /// Id of the symbol chosen in the "splits" example, also used as the choice when pages are
    /// planned.
    /// </summary>
    private const int Mask = 8;

    private readonly SlotRun run = new("zizu_zo_du");

    private ZizuZoDuSlot Machine => (ZizuZoDuSlot)run.Machine;

    public void Dispose() => run.Dispose();

    [Fact]
    public void TheSymbolGrowsCellByCellTwoReelsSplitAndBothPartsAreCountedOnce()
    {
        run.Start("splits");
        run.Until(() => run.Rounds == 2);
        // Read once the second round has arrived but before its win is added, so that both later
        // sums count from the same point.
        long bet = Machine.Rules.LineBetMoney, before = Machine.SpinState.FreeSpinTotalWinMoney;
        var reels = Machine.FreeReels;
        run.Until(() => Machine.SpinState.FreeSpinTotalWinMoney != before);
        // The ordinary line win of 6 line bets is added first, before the symbol grows.
        Assert.Equal(before + 6 * bet, Machine.SpinState.FreeSpinTotalWinMoney);

        var shown = Masks();
        // One cell at a time, reel by reel from the left. Each wait ends when the number of masks
        // rises, and Except then shows that exactly the next cell was added.
        foreach (var next in new Cell[] { new(0, 1), new(0, 2), new(2, 1), new(2, 0), new(4, 0), new(4, 2) })
        {
            run.Until(() => Masks().Count > shown.Count);
            Assert.Equal([next], Masks().Except(shown));
            shown = Masks();
        }

        run.Until(() => reels.SandWind.Active);
        // The first and last reels split and double the line each: 2 x 2 = 4. Their three cells
        // hold halves, and the reel in the middle stays whole.
        Assert.Equal(4, reels.ResultLine.multiCount);
        Assert.Equal([3, 0, 0, 0, 3], reels.Strips.Select(reel => reel.Chosen.Count(symbol => symbol.isHalfSymbol)));
        // The middle line won with its queens too: it must tell what the masks pay.
        Assert.Equal($"Line 1 - {SlotStringUtil.GetLastSize(240 * bet, 20)}", Machine.BottomUI.All<Label>().Single(Says("Line")).Text);

        run.Until(() => run.Rounds == 3);
        // The masks bring 2400 line bets on top of the first 6, ten times the 240 shown for one
        // line. A part counted twice would exceed this sum.
        Assert.Equal(before + 2406 * bet, Machine.SpinState.FreeSpinTotalWinMoney);
        Assert.Equal((1, false), (reels.ResultLine.multiCount, reels.SandWind.Active));
        // Waits for the reels to start and then to stop, since before the start they would pass as
        // stopped with the old halves still in place.
        run.Until(() => reels.Any(reel => reel.Reel.isMoveReel));
        run.Until(() => !reels.Any(reel => reel.Reel.isMoveReel));
        Assert.DoesNotContain(reels.Seen.Cast<Symbol_ZizuZoDu>(), symbol => symbol.isHalfSymbol);
        run.ToIdle();

        // Reads the window as it is shown, so the growth is seen cell by cell and not as its final
        // result.
        List<Cell> Masks() => WinCells.Where([.. Machine.ShownWindow().Select(column => column.ToList())], id => id == Mask);
        static Func<Label, bool> Says(string start) => label => label.Text.StartsWith(start, StringComparison.Ordinal);
    }

    [Fact]
    public void WhoComesBackFindsTheChosenSymbolMarkedAndTheSpinsThatAreLeft()
    {
        run.Start("splits");
        run.Until(() => run.Rounds == 2);
        run.LeaveAndReturn();
        Assert.Equal((Mask, 7), (Machine.FreeReels.ExtandSymbol, Machine.SpinState.FreeSpinLeftCount));
        // All marked symbols must be masks, and there must be exactly three of them.
        Assert.Equal([Mask, Mask, Mask], Machine.FreeReels.Seen.Cast<Symbol_ZizuZoDu>().Where(s => s.IsMarked).Select(s => s.symbol_id));
        run.ToIdle();
    }

    [Fact]
    public void TheStartStaysOnTheBookAfterItsButtonAndTakesNoBackKey()
    {
        run.Start("splits");
        var popup = Machine.Popups.FreeSpin;
        run.Until(() => popup.Active);
        run.Game.For(1.5);
        // The back key must have no effect here. The start is due to the button pressed next.
        run.Game.Back();
        run.Game.Press("btnStart");
        run.Game.For(0.3);
        // At 0.3 seconds after the button popup and book are still up. At 0.6 both are gone and
        // free spins have begun on the base reels. At 1.1 the free reels are active and show the
        // same symbols, so the change is not visible.
        Assert.True(popup.Active && Machine.Intro.Active && !Machine.SpinState.FreeSpinFlag);
        run.Game.For(0.3);
        Assert.True(!popup.Active && !Machine.Intro.Active && Machine.SpinState.FreeSpinFlag && Machine.BaseReels.Active);
        run.Game.For(0.5);
        Assert.True(Machine.FreeReels.Active);
        Assert.Equal(Machine.BaseReels.Seen.Select(s => s.symbol_id), Machine.FreeReels.Seen.Select(s => s.symbol_id));
    }

    [Fact]
    public void ALineMayBeginWithTheBookAndNoLightStaysOnAReelThatWasStopped()
    {
        run.Start("lines");
        run.Until(() => Machine.PayLines.Find("line/PayLine_0") != null);
        run.ToIdle();
        // Stops ten spins at different moments, from 0.2 to 2.9 seconds after the start, to hit
        // the reel lights in different phases.
        for (var wait = 0.2; wait < 3; wait += 0.3)
        {
            run.Start("near-miss");
            run.Game.For(wait);
            run.Game.Do(run.Manager.PressStop);
            run.ToIdle();
            Assert.DoesNotContain(Machine.BaseReels.All<ReelFocus>(), light => light.Active);
        }
    }

    [Fact]
    public void TheOnlyLineOfASpinThatWinsMoreSpinsIsShown()
    {
        run.Start("extra-spins-with-line");
        run.Until(() => run.Rounds == 2);
        var win = Assert.Single(Machine.Result.spinInfo.WinPayLine);
        // Ends on whichever comes first. The popup must still be closed, which shows that the line
        // had its turn before it.
        run.Until(() => Machine.PayLines.Find($"line/PayLine_{win.LineIndex}") != null || Machine.Popups.FreeSpin.Active);
        Assert.False(Machine.Popups.FreeSpin.Active);
    }

    [Fact]
    public void PagesNeverRepeatKeepTheChosenSymbolBackAndLandOnIt()
    {
        // The plan depends on a random seed, so the rules are tried with fifty of them.
        for (var seed = 0; seed < 50; seed++)
        {
            int[] pages = [.. SlotTransFX_ZizuZoDu.Plan(Machine.Config.TransFxPageDatas, Mask, new(seed)).Select(page => page.SymbolId)];
            Assert.Equal(Mask, pages[9]);
            // The range covers pages 6, 7 and 8 but not 9, where the chosen symbol must appear.
            Assert.DoesNotContain(Mask, pages[6..9]);
            Assert.All(pages.Zip(pages.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
        }
    }

    [Fact]
    public void ALineStopsOnlyAtTheBoxesOfTheReelsThatWin()
    {
        Vector2[] points = [new(-50, 0), new(0, 0), new(100, 0), new(200, 0), new(250, 0)];
        // The box round x = 100 is 80 wide, so the line breaks off at 60 and goes on at 140. Other
        // corners are passed through, which is why 0 and 200 appear as the end of one piece and
        // the start of the next.
        var pieces = SlotPayLineManager.GetLinePoint(points, [new(100, 0)], new(80, 80));
        Assert.Equal([-50, 0, 0, 60, 140, 200, 200, 250], pieces.SelectMany(piece => piece).Select(point => MathF.Round(point.X)));
    }
}

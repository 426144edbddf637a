/*
 * Checks the poseidon slot, above all its mega wilds: where they land, which of them stay for free
 * spins, and how they slow the game down. Most tests force exact windows, written as one array per
 * reel from the top, where 8 is the wild. The rest play examples and look at the machine between
 * rounds. The run is a field that xUnit makes anew for each test case and disposes of at its end.
 */
using Client.Slots;
using Client.Slots.Poseidon;

namespace Tests;

public sealed class PoseidonTests : IDisposable
{
    private readonly SlotRun run = new("poseidon");

    private PoseidonSlot Machine => (PoseidonSlot)run.Machine;
    private float TimeScale => run.Game.App.Clock.Scale;

    public void Dispose() => run.Dispose();

    // Columns from the top; each mega wild with the row of its topmost cell.
    [Fact]
    public void MegaWildsLandOnTheWildsThatTouchAnEndOfTheWindow()
    {
        // A mega wild is five cells tall and slides out of the window as far as needed. "WWWxx"
        // has three at the top, so it begins at row -2 and covers rows 0 to 2; "xxWWW" begins at
        // row 2. Wilds that touch neither end, as in "xWWWx", make none.
        foreach (var (column, expected) in new[]
        {
            ("WWWxx", "UP -2"), ("xxWWW", "DOWN 2"), ("WWxWW", "DOWN 3, UP -3"), ("WxxxW", "DOWN 4, UP -4"), ("xWWWx", ""),
            ("WxWxW", "DOWN 4, UP -4"), ("WWWWW", "ALL 0"),
        })
        {
            int[] ids = [.. column.Select(cell => cell == 'W' ? 8 : 5)];
            run.Force([4, 4, 4, 4, 4], ids, ids, [7, 7, 7, 7, 7], [6, 6, 6, 6, 6]);
            run.Game.For(0.6);
            run.Spin();
            // Y grows upward and a row is 92 high, so the sign is turned to count rows downward.
            var landed = Machine.Reels.Strip(1).MegaWilds.Select(wild => $"{wild.WildType} {(int)MathF.Round(-wild.Y / 92)}");
            Assert.Equal(expected, string.Join(", ", landed));
            // Reel 2 has the same column but makes no mega wild.
            Assert.Empty(Machine.Reels.Strip(2).MegaWilds);
        }
    }

    [Fact]
    public void TheWildThatEndsALineIsNoWinningWild()
    {
        // The top row reads 0, 8, 0, 8, 1. The wild on reel 1 has another 0 after it, while the
        // one on reel 3 is followed by the 1 that breaks the line, so only the first is listed.
        run.Force([0, 4, 4, 4, 4], [8, 5, 5, 5, 5], [0, 6, 6, 6, 6], [8, 7, 7, 7, 7], [1, 3, 3, 3, 3]);
        run.Spin();
        Assert.Equal([new Cell(1, 0)], Machine.Result.listWinWildCells);
    }

    [Fact]
    public void TheWildsThatWonFreeSpinsStayAlsoForWhoComesBack()
    {
        run.Start("free");
        run.Until(() => run.Rounds == 3);
        // Row -2 lies above the window: that wild shows its lower three cells, and the one at row
        // 3 its upper two.
        Assert.Equal([new Cell(1, -2), new(3, 3)], Sticky());
        run.LeaveAndReturn();
        Assert.Equal([new Cell(1, -2), new(3, 3)], Sticky());
        Assert.Equal(2, Machine.BaseReels.ResultMegaWilds.Count());
        run.ToIdle();
        Assert.Empty(Machine.FreeReels.Layer.Symbols);

        IEnumerable<Cell> Sticky() => Machine.Sticky.Symbols.Select(Machine.FreeReels.Layer.CellOf);
    }

    [Fact]
    public void OnlyTheWildsOfTheLatestFreeSpinsStay()
    {
        int[] wilds = [8, 8, 8, 8, 8], others = [7, 7, 7, 7, 7];
        run.Force([4, 4, 9, 6, 6], wilds, [1, 1, 0, 0, 0], others, [6, 6, 2, 2, 4]);
        run.Spin();
        // The sticky wilds can still be asked for after the free spins are over. The next win must
        // replace them, not add to them.
        Assert.Equal((true, false), (Machine.Sticky.IsAllHaveWild(1), Machine.Sticky.IsAllHaveWild(3)));
        run.Force([4, 4, 9, 6, 6], others, [1, 1, 0, 0, 0], wilds, [6, 6, 2, 2, 4]);
        run.Game.For(0.6);
        run.Spin();
        Assert.Equal((false, true), (Machine.Sticky.IsAllHaveWild(1), Machine.Sticky.IsAllHaveWild(3)));
    }

    [Fact]
    public void TheBuyButtonGoesWithTheFloodAndAutomaticSpinsASecondLater()
    {
        run.Force([4, 4, 9, 6, 6], [8, 8, 8, 7, 3], [1, 1, 0, 0, 0], [3, 3, 5, 8, 8], [6, 6, 2, 2, 4]);
        run.Game.Do(() => run.Manager.PressAuto(10, false));
        run.Game.Until(() => Machine.Popups.FreeSpin.Active);
        Assert.True(Machine.Popups.BuyFeature.Active);
        run.Until(() => !Machine.Popups.BuyFeature.Active);
        // The two waits bracket the second: at 0.8 s automatic spins are still on, at 1.1 s free
        // spins have taken their place.
        run.Game.For(0.8);
        Assert.True(Machine.SpinState.AutoSpinFlag);
        run.Game.For(0.3);
        Assert.Equal((false, true), (Machine.SpinState.AutoSpinFlag, Machine.SpinState.FreeSpinFlag));

        run.Until(() => Machine.BaseReels.Active);
        Assert.Equal((SlotManagerState.Waiting, true), (run.Manager.ManagerState, Machine.SpinState.AutoSpinFlag));
        // Automatic spins have come back with the base reels, so they must be stopped before the
        // machine can come to rest.
        run.Game.Do(run.Manager.PressStopAuto);
        run.ToIdle();
    }

    [Theory]
    [InlineData("power", "2 5 3 2 3")]
    [InlineData("power-no-win", "2 5 3 2")]
    [InlineData("power-fails", "")]
    public void APowerUpLeavesEveryWildWithTheServersMultiplier(string example, string expected)
    {
        run.Start(example);
        var shown = "";
        run.Until(() =>
        {
            var multipliers = Machine.FreeReels.Seen.Select(symbol => symbol.WildMulti).Where(multi => multi > 1).ToList();
            // The last multipliers seen are kept, since the wilds may be gone again by the third
            // round. If none above 1 ever shows, the text stays empty.
            if (multipliers.Count > 0) shown = string.Join(' ', multipliers);
            return run.Rounds == 3;
        });
        Assert.Equal(expected, shown);
    }

    [Fact]
    public void TheSlowMotionOfABonusEndsWithItsReelAndWithTheMachine()
    {
        run.Start("near-miss");
        run.Until(() => TimeScale < 1);
        run.Until(() => Machine.Reels.WildBack.Active);
        run.Game.For(0.7);
        Assert.Equal(1, TimeScale);
        run.ToIdle();

        run.Start("near-miss");
        run.Until(() => TimeScale < 1);
        // The time scale belongs to the clock of the app, not to the machine, so leaving in the
        // middle of slow motion must reset it.
        run.LeaveAndReturn();
        Assert.Equal(1, TimeScale);
    }

    [Fact]
    public void TwoMegaWildsThatPassSideBySideSlowTheGame()
    {
        run.Start("lines");
        run.Game.Until(() => Machine.SpinState.CurrentState == SpinState.SKIPABLE);
        run.Game.Do(() =>
        {
            // Both strips are set to a wild in their data, so that the two mega wilds come by
            // together instead of by chance.
            foreach (var strip in Consts_Poseidon.MegaWildReels.Select(Machine.Reels.Strip))
                strip.symbol_index = Array.IndexOf(strip.list_dummy_data, Consts_Poseidon.WILD);
        });
        run.Game.Until(() => Machine.Reels.Strip(1).MegaWilds.Count > 0 && Machine.Reels.Strip(3).MegaWilds.Count > 0);
        run.Game.For(0.15);
        Assert.Equal(0.5f, TimeScale);
        run.ToIdle();
        Assert.Equal(1, TimeScale);
    }
}

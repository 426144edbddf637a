using Client.Slots;
using Client.Slots.PrairieWolf;

namespace Tests;

public sealed class PrairieWolfTests
{
    private static readonly int[][] Scatters = [[9, 6, 7], [4, 5, 6], [7, 9, 5], [4, 0, 6], [5, 7, 9]];
    private static readonly int[][] Coins = [[10, 6, 7], [4, 10, 6], [7, 10, 5], [4, 10, 10], [10, 7, 6]];
    private static readonly int[][] Nothing = [[5, 6, 7], [0], [4, 5, 6]], LargeCoin = [[10, 6, 7], [10], [7, 4, 10]], LargeScatter = [[5, 6, 7], [9], [4, 5, 6]];

    private static readonly Dictionary<string, int[][][]> Features = new()
    {
        ["free spins"] = [Scatters, Nothing],
        ["more free spins"] = [Scatters, LargeScatter],
        ["respin"] = [Coins],
        ["respin in free spins"] = [Scatters, LargeCoin],
        ["respin in the last free spin"] = [Scatters, .. Enumerable.Repeat(Nothing, 7), LargeCoin],
    };

    [Theory]
    [InlineData("free spins", 1)]
    [InlineData("free spins", 2)]
    [InlineData("more free spins", 2)]
    [InlineData("respin", 1)]
    [InlineData("respin", 2)]
    [InlineData("respin in free spins", 2)]
    [InlineData("respin in free spins", 3)]
    [InlineData("respin in the last free spin", 9)]
    [InlineData("respin in the last free spin", 10)]
    public void Who_leaves_a_feature_goes_on_with_it_and_gets_all_it_wins(string feature, int afterRounds)
    {
        using var run = new SlotRun("prairie_wolf");
        run.ForceAll(Features[feature]);
        run.Game.Do(() => Assert.True(run.Manager.PressSpin()));
        run.Game.Until(() => run.Rounds == afterRounds, 300);
        run.Game.For(afterRounds % 2 == 0 ? 0.1 : 3);
        Assert.True(run.Manager.InFeature);
        run.LeaveAndReturn();
        run.ToIdle();
        run.Spin();
    }

    [Fact]
    public void A_held_turbo_ends_with_the_feature_and_auto_spin_goes_on_after_it()
    {
        using var run = new SlotRun("prairie_wolf");
        run.ForceAll(Coins);
        run.Game.Do(() => Assert.True(run.Manager.HoldTurbo()));
        run.ToIdle();
        run.ForceAll(Scatters);
        run.Game.Do(() => Assert.True(run.Manager.PressAuto(3, true)));
        run.Game.Until(() => run.Machine.SpinState.FreeSpinFlag);
        Assert.False(run.Machine.SpinState.AutoSpinFlag);
        run.Game.Until(() => run.Machine.SpinState.AutoSpinFlag, 300);
        run.ToIdle();
    }

    [Fact]
    public void A_respin_whose_answer_is_lost_is_asked_for_again()
    {
        using var run = new SlotRun("prairie_wolf");
        run.ForceAll(Coins);
        run.Game.Do(() => Assert.True(run.Manager.PressSpin()));
        run.Game.Until(() => run.Rounds == 2, 60);
        run.Game.Line.Lose();
        run.Game.Until(() => run.Machine.Popups.GetPopup<PopSlotCommon>("pop_slotCommon")!.Active, 60);
        run.Game.For(20);
        run.Game.Do(() => run.Game.App.Pointer.Tap(run.Machine.Popups.All<SlotButton>().First(button => button.Name == "btnOk" && button.OnStage)));
        run.ToIdle();
    }

    [Theory]
    // Some rounds carry labels for the visible rows only.
    [InlineData(5, 1, 5, "b")]
    [InlineData(5, 0, 3, "b")]
    [InlineData(3, 1, 5, "a")]
    [InlineData(3, 0, 3, "a")]
    [InlineData(3, 0, 5, "")]
    public void A_coins_label_is_found_in_the_middle_of_its_column(int labels, int row, int rows, string expected) =>
        Assert.Equal(expected, Reel_PrairieWolf.LabelOf(new() { windowLabel = [[.. "abcde"[..labels].Select(letter => $"{letter}")]] }, 0, row, rows));

    [Theory]
    [InlineData("8 1 0 0 0", 3, "2 3 4")]
    [InlineData("0 8 0 1 0", 3, "0 1 2")]
    [InlineData("0 0 0 0 0", 5, "0 1 2 3 4")]
    public void A_line_shows_the_cells_that_won(string line, int count, string reels)
    {
        List<List<int>> window = [.. line.Split(' ').Select(id => new List<int> { int.Parse(id) })];
        var cells = SlotResultManager_PrairieWolf.WinCells(window, [0, 0, 0, 0, 0], new() { Symbol = 0, Num = count }, [8]);
        Assert.Equal(reels, string.Join(' ', cells.Select(cell => cell.col)));
    }

    [Fact]
    public void The_large_symbol_stands_for_three_reels()
    {
        var cells = SlotResultManager_PrairieWolf.WinCells([[0, 5, 5], [0], [5, 5, 8]], [0, 1, 1, 1, 2], new() { Symbol = 0, Num = 5 }, [8]);
        Assert.Equal([new Cell(0, 0), new Cell(1, 0), new Cell(2, 2)], cells);
    }
}

/*
 * Tests the free spins of the zizu_zo_du machine, in which one chosen symbol pays on all ten
 * lines. Examples of the record give the forced rounds, and wins of that symbol are told from
 * plain line wins by their Desc.
 */
using Server;

namespace Tests;

public class ZizuZoDuMachineTests
{
    private static readonly SlotMachine machine = new SlotMachines().Find("zizu_zo_du")!;

    [Theory]
    [InlineData("splits", 8, 3, new[] { 0, 4 })]
    [InlineData("low-symbol", 3, 3, new int[0])]
    [InlineData("all-split", 4, 5, new[] { 0, 1, 2, 3, 4 })]
    public void TheSymbolPaysOnEveryLineByItsReelsAndEachSplitDoublesThat(string example, int symbol, int reels, int[] splits)
    {
        var round = ForcedRounds.Play(machine, example)[1].Data;
        var spin = round.spinResult!.spin!;
        var wins = spin.winPayLine!.FindAll(win => win.Desc is not null);
        Assert.Equal(Enumerable.Range(0, 10), wins.Select(win => win.LineIndex));
        // The shift comes after the products, so each split doubles the whole pay: two make it 4
        // times as much, five make it 32 times.
        var earning = machine.Theme.Pays[symbol][reels] * spin.lineBet << splits.Length;
        Assert.All(wins, win => Assert.Equal((symbol, reels, earning), (win.Symbol, win.Num, win.Earning)));
        // Each split reel has to show exactly one mark of 2, or its number would be missing or
        // repeated here.
        Assert.Equal(splits, spin.wildMulti!.SelectMany((column, reel) => column[1..^1].Where(mark => mark == 2).Select(_ => reel)));
        Assert.Equal(spin.winPayLine.Sum(win => win.Earning), round.winningCoin);
    }

    [Fact]
    public void OneSymbolHoldsThroughTheRunAlsoAfterMoreSpinsAndForWhoComesBack()
    {
        var rounds = ForcedRounds.Play(machine, "extra-spins");
        // The second round takes one spin and adds five: 8 - 1 + 5 = 12.
        Assert.Equal([8, 12, 11], rounds.Take(3).Select(round => round.Data.spinResult!.spin!.leftNum));
        Assert.All(rounds, round => Assert.Equal(6, round.Data.spinResult!.spin!.Option("expanding_symbol")));
        Assert.Equal(6, machine.Rules(rounds[3].Progress).prevWindow!.spin!.Option("expanding_symbol"));
        // The book does not stand in for it, and two reels of cats are too few.
        int[][] window = [[6, 0, 1], [2, 3, 9], [5, 6, 7], [4, 0, 8], [1, 2, 3]];
        // Going on from the first round's progress keeps symbol 6 chosen. It lies on the first and
        // third reels with the book, 9, between them; if the book counted, there would be three
        // reels.
        var spin = ForcedRounds.Play(machine, new CheatKeyData { window = [window] }, rounds[0].Progress)[0].Data.spinResult!.spin!;
        Assert.DoesNotContain(spin.winPayLine!, win => win.Desc is not null);
    }
}

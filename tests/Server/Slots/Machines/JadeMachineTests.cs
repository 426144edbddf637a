/*
 * Checks what the jade machine adds to a line of five when symbol 12 follows it on the sixth reel.
 * One test builds windows around a given middle row, the other plays examples of the record in the
 * base game and in a free spin.
 */
using Server;

namespace Tests;

public sealed class JadeMachineTests
{
    private static readonly SlotMachine jade = new SlotMachines().Find("jade")!;

    // The middle row from the left; above and below it nothing wins.
    [Theory]
    [InlineData("3 3 11 3 3 12", "JACKPOT_MINI", 32 + 20)]
    [InlineData("11 6 6 6 6 12", "JACKPOT_MINOR", 75 + 50)]
    [InlineData("5 5 5 5 5 12", "JACKPOT_MAJOR", 45 + 200)]
    [InlineData("10 10 10 10 10 12", "JACKPOT_GRAND", 300 + 1000)]
    [InlineData("11 11 11 11 0 12", "JACKPOT_MINI", 24 + 20)]
    [InlineData("11 11 11 11 11 12", null, 500)]
    [InlineData("10 10 10 10 10 14", null, 300)]
    [InlineData("10 10 10 10 3 12", null, 100)]
    public void FiveOfAKindThatRunIntoTheJackpotSymbolPayAJackpotOnTop(string row, string? mark, int lineBets)
    {
        // The first five reels show 1 2 1 2 1 above and 7 8 7 8 7 below, so no run forms there to
        // meet the 12s of the last reel.
        int[][] window = [.. row.Split(' ').Select(int.Parse)
            .Select((id, reel) => reel < 5 ? new[] { 1 + reel % 2, id, 7 + reel % 2 } : [12, id, 12])];
        var round = ForcedRounds.Play(jade, new CheatKeyData { window = [window] })[0].Data;
        var wins = round.spinResult!.spin!.winPayLine!;
        var win = Assert.Single(wins, win => win.LineIndex == 0);
        // The jackpot is part of the line's own win: 3 3 11 3 3 12 earns 32 + 20 = 52 line bets,
        // that is 52,000.
        Assert.Equal((mark, lineBets * 1000L), (win.Desc, win.Earning));
        Assert.Equal(wins.Sum(one => one.Earning), round.winningCoin);
    }

    [Theory]
    [InlineData("jackpot-with-free", 0, 32 + 20)]
    [InlineData("jackpot-in-free", 1, 45 + 400)]
    public void OnlyAFreeSpinPaysTheHigherJackpots(string example, int round, int lineBets)
    {
        var wins = ForcedRounds.Play(jade, example)[round].Data.spinResult!.spin!.winPayLine!;
        // A line worth 45 gains 400 in the free spin, where the base game above adds 200.
        Assert.Equal(lineBets * 1000L, Assert.Single(wins, win => win.Desc != null).Earning);
    }
}

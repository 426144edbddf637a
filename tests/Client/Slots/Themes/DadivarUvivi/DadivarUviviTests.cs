/*
 * Plays example rounds of the dadivar_uvivi slot and compares what the player sees with the
 * server's reply: the timing of the bonus column, the gold wild, and the scene after a return
 * during free spins. These tests drive a whole game through SlotRun, which starts an example and
 * advances until a condition holds. The last test needs no game and calls BonusReelData directly.
 * The tests share no state.
 */
using Client.Slots.DadivarUvivi;

namespace Tests;

public sealed class DadivarUviviTests
{
    // From the shake to the hidden reward: 0.3 s, the rise, 0.3 s for a symbol, and the multiplier's clip of 1.25 s.
    [Theory]
    [InlineData("column-empty", -1, 1, 0.3 + 2 * 390 / 330.0)]
    [InlineData("column-symbol", 14, 1, 0.3 + 2 * 190 / 330.0 + 0.3)]
    [InlineData("x5-top", 13, 5, 0.3 + 2 + 0.3 + 1.25)]
    [InlineData("x5-bottom", 13, 5, 0.3 + 2 * 50 / 330.0 + 0.3 + 1.25)]
    public void TheBubbleRisesToItsRowWhileTheRewardShowsTheWinWithoutIt(string example, int symbol, int wild, double seconds)
    {
        using var run = new SlotRun("dadivar_uvivi");
        var column = ((DadivarUviviSlot)run.Machine).BonusReel;
        var clock = run.Game.App.Clock;
        long reward = 0;
        double shown = 0, hidden = 0;
        column.OnShowReward.Listen(sum =>
        {
            reward = sum;
            shown = clock.Time;
        });
        column.OnHideReward.Listen(() => hidden = clock.Time);
        run.Start(example);
        // Zero stands for "not hidden yet". The listeners must be attached before the start, or an
        // early event would be missed.
        run.Until(() => hidden > 0);
        Assert.Equal(run.Machine.Result.CreditChange, reward * wild);
        Assert.Equal(symbol, column.go_symbol?.symbol_id ?? -1);
        Assert.Equal(seconds, hidden - shown, 0.25);
    }

    [Theory]
    [InlineData("gold-wins", 3)]
    [InlineData("gold-fails", 5)]
    public void TheGoldWildLandsClosedAndOpensToItsMultiplier(string example, int wild)
    {
        using var run = new SlotRun("dadivar_uvivi");
        run.Start(example);
        run.Until(() => run.Rounds == 2 && run.Machine.Reels.All(reel => reel.Reel is { isMoveReel: false, isResult: false }));
        var gold = run.Machine.Reels.GetSymbolTrim(new(2, 1))!;
        // The wild lands as symbol 12 with multiplier 0, and has its 3 or 5 within the next 1.8 s.
        Assert.Equal((12, 0), (gold.symbol_id, gold.WildMulti));
        run.Game.For(1.8);
        Assert.Equal(wild, gold.WildMulti);
    }

    [Fact]
    public void WhoComesBackFindsTheLastFreeSpinAndTheWhale()
    {
        using var run = new SlotRun("dadivar_uvivi");
        run.Start("gold-wins");
        run.Until(() => run.Rounds == 2);
        run.LeaveAndReturn();
        var machine = (DadivarUviviSlot)run.Machine;
        Assert.Equal([0, 12, 5], machine.FreeReels![2].Reel.Seen.Select(symbol => symbol.symbol_id));
        Assert.True(machine.Scenery.Whale.Active);
        run.ToIdle();
        Assert.False(machine.Scenery.Whale.Active);
    }

    [Fact]
    public void AMissingMultiplierCountsAsOne()
    {
        int[][] window = [[16, 16, 13, 16, 16]];
        // A null table and a table of zeros must both leave the win undivided, so the reward stays
        // at the full 1000.
        foreach (var multipliers in new int[][]?[] { null, [[0, 0, 0, 0, 0]] })
        {
            var spin = new S_SlotSpinData { window = window, wildMulti = multipliers, totalWin = 1000 };
            Assert.Equal(1000, BonusReelData.Of(new(spin, 1, 14), []).Reward);
        }
    }
}

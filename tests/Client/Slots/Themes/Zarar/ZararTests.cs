/*
 * Checks how the turning jewels of free-spin wilds stop: when, on which multiplier, after a
 * return, after a restart and when the reels are switched off. Most of the work is done by
 * LandFirstFreeSpin, which plays an example up to the landing of its first free spin. From there a
 * test measures game time or calls the symbol directly, and InCell tells which jewel picture the
 * player would see.
 */
using Client.Slots;
using Client.Slots.Zarar;
using static Client.Slots.Zarar.Consts_Zedoz;

namespace Tests;

public sealed class ZararTests : IDisposable
{
    private readonly SlotRun run = new("zedoz");

    private double Now => run.Game.App.Clock.Time;
    private bool Hums => run.Machine.Sounds.GetSound(FocusSound)!.IsPlaying;

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData("jewels", 1, SYMBOL_WILD_2, SYMBOL_WILD_5, 0.7, 0.5)]
    [InlineData("jewels-without-win", 2, SYMBOL_WILD_3, SYMBOL_WILD_4, 0.4, 0)]
    public void JewelsStopOnTheirMultipliersAndReelByReelOnlyForAWin(
        string example, int reel, int firstJewel, int lastJewel, double delay, double interval)
    {
        // A stop takes three to four jewels at twenty a second, and its bounce.
        const double stop = 0.175 + 0.3, slack = 0.08;
        // Leaves the game at the landing, so the clock read next is the zero point for the
        // expected times.
        LandFirstFreeSpin(example);
        var landed = Now;
        var first = At(reel);
        var last = At(3);
        Assert.True(first.isMove && last.isMove);

        run.Game.Until(() => !first.isMove);
        // With a win the first jewel rests after 0.7 + 0.475 = 1.175 seconds and the last after
        // 1.675. Without one both are due at 0.875.
        Assert.Equal(delay + stop, Now - landed, slack);
        // The focus sound plays on only when the reels stop one after another, and it must end
        // with the last jewel.
        Assert.Equal(interval > 0, Hums);
        run.Game.Until(() => !last.isMove);
        Assert.Equal(delay + interval + stop, Now - landed, slack);
        Assert.False(Hums);
        Assert.Equal((firstJewel, lastJewel), (first.Jewel, last.Jewel));
        Assert.Equal((Looks[firstJewel].Still, Looks[lastJewel].Still), (InCell(first), InCell(last)));
    }

    [Fact]
    public void WhoReturnsFindsTheJewelsOfHisLastFreeSpinInTheirRows()
    {
        LandFirstFreeSpin("stacked-jewels");
        // In the order of the rows of the third reel, so a jewel that came back in another row
        // fails too.
        int[] jewels = [SYMBOL_WILD_3, SYMBOL_WILD_4, SYMBOL_WILD_2];
        Assert.Equal(jewels, Column().Select(wild => wild.Jewel));
        run.LeaveAndReturn();
        Assert.Equal(jewels, Column().Select(wild => wild.Jewel));
        Assert.DoesNotContain(Column(), wild => wild.isMove);

        IEnumerable<Symbol_Zedoz> Column() => run.Machine.FreeReels![2].Reel.Seen.Cast<Symbol_Zedoz>();
    }

    [Fact]
    public void JewelsThatStartAnewWhileTheyStopTurnOn()
    {
        LandFirstFreeSpin("jewels");
        var wild = At(3);
        run.Game.Do(() => wild.StopSpin(isLastWild: false));
        // Short enough that the stop, which takes almost half a second, is still under way when
        // the jewels are started again.
        run.Game.For(0.1);
        int[] jewels = [SYMBOL_WILD_2, SYMBOL_WILD_4, SYMBOL_WILD_2];
        run.Game.Do(() => wild.StartSpin(jewels, jewels));
        // By now 0.8 seconds have passed since StopSpin. Had the old stop lived on, it would have
        // ended the movement before this.
        run.Game.For(0.7);
        Assert.True(wild.isMove);
        run.Game.Until(() => !wild.isMove);
        Assert.Equal(Looks[SYMBOL_WILD_4].Still, InCell(wild));
    }

    [Fact]
    public void JewelsThatNobodyStoppedEndWithTheReelsOfFreeSpins()
    {
        LandFirstFreeSpin("jewels");
        var wild = At(3);
        // No stop was asked for, so switching off the reels must itself end the movement.
        run.Game.Do(() => run.Machine.FreeReels!.Active = false);
        Assert.False(wild.isMove);
    }

    /// <summary>
    /// A wild holds several jewel sprites in a strip. The one whose Y is nearest to zero fills the
    /// cell.
    /// </summary>
    private static string InCell(Symbol wild) =>
        wild.All<Sprite>().Where(sprite => sprite.Name == "jewel").MinBy(jewel => Math.Abs(jewel.Y))!.Picture;

    private Symbol_Zedoz At(int reel) => (Symbol_Zedoz)run.Machine.Reels.GetSymbolTrim(new(reel, 1))!;

    /// <summary>
    /// The state may still be NOSKIPABLE when the second round arrives. Waiting for it to pass
    /// first makes the second wait catch the next such state instead of returning at once.
    /// </summary>
    private void LandFirstFreeSpin(string example)
    {
        run.Start(example);
        run.Until(() => run.Rounds == 2);
        run.Game.Until(() => run.Machine.SpinState.CurrentState != SpinState.NOSKIPABLE);
        run.Game.Until(() => run.Machine.SpinState.CurrentState == SpinState.NOSKIPABLE);
    }
}

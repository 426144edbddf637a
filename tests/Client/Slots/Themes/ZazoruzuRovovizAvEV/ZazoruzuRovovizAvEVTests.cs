/*
 * Checks golden wilds in bought free spins, the reels each kind of free spins starts from, scatter
 * wins and a refused purchase. Each test plays on its own SlotRun and reads the wilds now visible
 * on the free reels through the properties below. Sounds and round counts serve as marks in time:
 * a test waits for one and then measures or compares animation states.
 */
using Client.Slots;
using Client.Slots.ZazoruzuRovovizAvEV;
using static Client.Slots.ZazoruzuRovovizAvEV.GOLDEN_ANI_STATE;

namespace Tests;

public sealed class ZazoruzuRovovizAvEVTests : IDisposable
{
    private readonly SlotRun run = new("zazoruzu_rovoviz_av_ev");

    private ZazoruzuRovovizAvEVSlot Machine => (ZazoruzuRovovizAvEVSlot)run.Machine;
    /// <summary>
    /// Evaluated anew at each use, so it follows the reels as they turn and may be empty between
    /// rounds.
    /// </summary>
    private IEnumerable<GoldenWild> Wilds => Machine.FreeReels.Seen.OfType<GoldenWild>();
    /// <summary>
    /// Copies the ids of whole strips into arrays, so two moments can be compared by value after
    /// the reels have moved on.
    /// </summary>
    private int[][] FreeColumns => [.. Machine.FreeReels.Strips.Select(strip => strip.GetListSymbolIDs())];

    /// <summary>
    /// Looks at every symbol on the strips, not just the visible ones, so gold waiting outside the
    /// window counts too.
    /// </summary>
    private bool ShowsGold => Machine.FreeReels.Strips.SelectMany(strip => strip.Symbols)
        .Any(symbol => symbol is GoldenWild or Symbol_ZazoruzuRovovizAvEV { GoldBG: not BG_TYPE.NONE });

    public void Dispose() => run.Dispose();

    [Fact]
    public void GoldenWildsOpenReelAfterReelAndMultiplyTheirLines()
    {
        run.Start("golden");
        run.Until(() => run.Rounds == 2 && Machine.Sounds.GetSound("EffectSymbolGoldWildMegaspinsFocus")!.IsPlaying);
        // The focus sound marks the start of the opening, and the times below count from it.
        var start = run.Game.App.Clock.Moment;
        // The count goes from one to three, so two wilds open together. The steps are 2.55 seconds
        // apart: 1.75, 4.3, 6.85.
        foreach (var (open, seconds) in new[] { (1, 1.75), (3, 4.3), (4, 6.85) })
        {
            run.Until(() => Wilds.Count(wild => wild.CurrentAniState != STAY) == open);
            Assert.Equal(seconds, run.Game.App.Clock.Moment - start, 0.15);
        }
        Assert.False(Machine.Sounds.GetSound("EffectSymbolGoldWildMegaspinsFocus")!.IsPlaying);
        Assert.Equal([STOP_3X, STOP_WILD, STOP_5X, WIN1_WILD], Wilds.Select(wild => wild.CurrentAniState));
        // The line over five reels multiplies its wilds: 3 x 5 = 15.
        Assert.Equal((15, 5), (Machine.Result.GetPayLineDataByPayLine(0)!.Multi, Machine.Result.GetPayLineDataByPayLine(0)!.Num));
        Assert.Equal(0, Machine.Result.spinInfo.wildMultiTrim![4][1]);
    }

    [Fact]
    public void WildsThatWinNothingOpenTogetherAndStayDarkBesideAWin()
    {
        run.Start("golden-miss");
        run.Until(() => run.Rounds == 2 && Machine.Sounds.GetSound("EffectSymbolGoldWildMegaspinsStopMiss")!.IsPlaying);
        // Both wilds are already in their opening animation at the same check, unlike in a win,
        // where they take turns.
        Assert.Equal([WIN1_5X, WIN1_3X], Wilds.Select(wild => wild.CurrentAniState));
        run.Until(() => run.Rounds == 4 && Wilds.FirstOrDefault()?.CurrentAniState == WIN_3X);
        // In the fourth round the wild that wins keeps its full colour, while the other stays open
        // but is tinted.
        Assert.Equal([(WIN_3X, true), (STOP_5X, false)], Wilds.Select(wild => (wild.CurrentAniState, wild.Tint == Color.White)));
    }

    [Fact]
    public void EachKindOfFreeSpinsBeginsWhereItLastEnded()
    {
        run.Start("golden");
        run.ToIdle();
        // Noted after the golden spins have ended. The ordinary free spins in between must not
        // change what the next golden ones begin with.
        var golden = FreeColumns;

        run.Start("free");
        run.Until(() => Machine.FreeReels.Active);
        // Asserts at each check until idle, so gold that appears for a moment anywhere in the
        // ordinary free spins fails.
        run.Until(() =>
        {
            Assert.False(ShowsGold);
            return run.IsIdle;
        });

        run.Start("golden");
        run.Until(() => Machine.FreeReels.Active);
        Assert.Equal(golden, FreeColumns);
    }

    [Fact]
    public void WhoComesBackToBoughtFreeSpinsFindsTheirWildsGolden()
    {
        run.Start("golden");
        run.Until(() => run.Rounds == 2);
        run.LeaveAndReturn();
        run.Until(() => Machine.FreeReels.Active);
        // The flag is off after the return, yet the four wilds must be there and lie on gold.
        Assert.False(Machine.IsFreeSpinGoldenWild);
        Assert.Equal(4, Wilds.Count());
        Assert.Equal(BG_TYPE.MIDDLE, Wilds.First().GoldBG);
    }

    [Fact]
    public void ScattersInTheWindowGetAWinOfTheirOwn()
    {
        run.Force([4, 4, 10, 4, 10, 6, 4, 4, 4], [10, 5, 7], [1, 3, 8], [5, 2, 10], [6, 7, 1]);
        run.Game.Do(() => run.Manager.PressSpin());
        run.Until(() => run.Rounds == 1);
        var win = Assert.Single(Machine.Result.ListWinWindowInfoData);
        // The scatters are reported with their count of three and no money of their own. The L
        // makes the tuple match the long earning.
        Assert.Equal((WinKind.Scatter, 3, 0L), (win.Kind, win.Num, win.Earning));
    }

    [Fact]
    public void APurchaseIsRefusedWhenTheBetWasRaisedBeyondTheCredit()
    {
        var credit = run.Manager.Credit;
        var question = Machine.Popups.BuyFeature.Purchase;
        run.Game.Do(() =>
        {
            // Opening the question, raising the bet to the highest and pressing yes happen in one
            // step, so the purchase is judged with a bet that changed after the question was
            // opened.
            question.OpenPurchase(0);
            Machine.Rules.CurTotalBetIndex = Machine.Rules.BetLineCount - 1;
            question.All<SlotButton>().Single(button => button.Name == "btnYes").Clicked!();
        });
        run.Game.For(1);
        // Neither a round nor a charge may have happened one second later.
        Assert.Equal((0, credit), (run.Rounds, run.Manager.Credit));
    }
}

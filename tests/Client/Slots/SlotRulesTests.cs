/*
 * Feeds hand-made rules and rounds to a machine without any server and checks what it derives:
 * opening bet, win tiers, winning cells and pieces of pay lines. `Read` must come before `Round`
 * where both are used, since a round is measured against the rules. Both write their data as JSON,
 * so the same parsing runs as for real answers. The tests of cells and lines call static helpers
 * and need no rules.
 */
using System.Numerics;
using Client.Slots;
using Client.Slots.Zovo;

namespace Tests;

/// <summary>What a machine reads out of its rules and rounds.</summary>
public sealed class SlotRulesTests : IDisposable
{
    private readonly App app = new(seed: 1);
    private readonly SlotMachine machine;

    /// <summary>
    /// The app has to be prepared and stepped once before a machine is built in it.
    /// </summary>
    public SlotRulesTests()
    {
        Client.Start.Game.Prepare(app, new Client.ClientOptions());
        app.Step(0);
        machine = SlotThemes.Build("vevud_odor_izo");
    }

    public void Dispose()
    {
        // The machine was never loaded as a scene, so it is destroyed by hand, and while its app
        // still lives.
        machine.Destroy();
        app.Dispose();
    }

    /// <summary>
    /// The steps are the line bets of `Read` times 20 lines: 2,000, 4,000, 10,000 and 20,000. A
    /// running feature's 4,000 goes before the remembered 10,000, and a remembered 3,000 is no step
    /// and is passed over for what the credit allows. Even without credit the lowest step is
    /// chosen.
    /// </summary>
    [Theory]
    [InlineData(500_000, null, null, 4_000)]
    [InlineData(100_000, null, null, 2_000)]
    [InlineData(2_000_000, null, null, 20_000)]
    [InlineData(800_000, null, null, 10_000)]
    [InlineData(0, null, null, 2_000)]
    [InlineData(100_000, 10_000L, null, 10_000)]
    [InlineData(100_000, 3_000L, null, 2_000)]
    [InlineData(100_000, 10_000L, 4_000L, 4_000)]
    public void AMachineOpensWithTheBetOfARunningFeatureTheRememberedOneOrWhatTheCreditBears(
        long credit, long? saved, long? running, long bet)
    {
        if (saved is { } total) machine.Manager.SavedTotalBet = total;
        Read(credit, running is { } old ? new() { bet = old } : null);
        Assert.Equal(bet, machine.Rules.TotalBet);

        // A choice outside the steps is heard and changes nothing.
        var heard = 0;
        machine.Rules.OnChangeTotalBet.Listen(() => heard++);
        machine.Rules.CurTotalBetIndex = -1;
        Assert.Equal((1, bet), (heard, machine.Rules.TotalBet));
    }

    /// <summary>
    /// The clock is moved by the steps: 11.9 hours keep the bet, and 0.2 more, 12.1 in all, return
    /// it to 0.
    /// </summary>
    [Fact]
    public void TheRememberedBetHoldsForTwelveHours()
    {
        machine.Manager.SavedTotalBet = 4_000;
        app.Step(11.9 * 3600);
        Assert.Equal(4_000, machine.Manager.SavedTotalBet);
        app.Step(0.2 * 3600);
        Assert.Equal(0, machine.Manager.SavedTotalBet);
    }

    /// <summary>
    /// The total bet is 2,000, so the tiers begin at 3, and the cases at 5, 10, 30 and 50 bets
    /// reach the higher ones. A win of 5,999 stays just below 3. In free spins 6,000 is still a
    /// normal win, while 10,000 is massive in both. Wins with a tier give sound 0, and no win gives
    /// effect -1.
    /// </summary>
    [Theory]
    [InlineData(0, WinState.NORMAL, WinState.NORMAL, 1, -1)]
    [InlineData(200, WinState.NORMAL, WinState.NORMAL, 1, 0)]
    [InlineData(3_200, WinState.NORMAL, WinState.NORMAL, 3, 1)]
    [InlineData(5_999, WinState.NORMAL, WinState.NORMAL, 4, 1)]
    [InlineData(6_000, WinState.BIG_WIN, WinState.NORMAL, 0, 2)]
    [InlineData(10_000, WinState.MASSIVE_WIN, WinState.MASSIVE_WIN, 0, 2)]
    [InlineData(20_000, WinState.HUGE_WIN, WinState.HUGE_WIN, 0, 3)]
    [InlineData(60_000, WinState.MEGA_WIN, WinState.MEGA_WIN, 0, 3)]
    [InlineData(100_000, WinState.SUPER_MEGA_WIN, WinState.SUPER_MEGA_WIN, 0, 4)]
    public void WinsAreMeasuredInTotalBets(long win, WinState tier, WinState inFreeSpins, int sound, int effect)
    {
        Read(0, null);
        Round(win);
        Assert.Equal((tier, sound, effect), (machine.Result.CurrentWinState, machine.Result.GetSoundWinMoneyRatioByTotalBet(),
            machine.Result.GetFxWinMoneyRatioByTotalBet()));
        // The flag is set before the round is read again, because the same win may rank lower in
        // free spins.
        machine.SpinState.FreeSpinFlag = true;
        Round(win);
        Assert.Equal(inFreeSpins, machine.Result.CurrentWinState);
    }

    /// <summary>
    /// `spinResult` is there but has no `spin`. This must fail while parsing and not later, when
    /// the reels would need the window.
    /// </summary>
    [Fact]
    public void AReplyWithoutARoundFailsAtOnce() =>
        Assert.Throws<FormatException>(() => machine.Result.ParseSlotResultData(new()
        {
            data = """{"slotState":{"nextSubGameKey":"base","totalBet":"2000"},"spinResult":{"subGameKey":"base"}}""",
        }));

    /// <summary>
    /// Each number becomes a reel of one cell, and ids from 6 up count as wild. If exactly as many
    /// cells have won as there are wilds, only the wilds are shown: in `6 3 7` with two won, reels
    /// 0 and 2. With three won in `3 6 3`, all are shown.
    /// </summary>
    [Theory]
    [InlineData("3 6 0", 1, "1")]
    [InlineData("7 6 0", 2, "0 1")]
    [InlineData("3 6 4", 1, "1")]
    [InlineData("6 3 7", 2, "0 2")]
    [InlineData("3 6 3", 3, "0 1 2")]
    public void ZovoShowsTheWildsAloneWhenOnlyTheyHaveWon(string line, int won, string reels)
    {
        List<List<int>> window = [.. line.Split(' ').Select(id => new List<int> { int.Parse(id) })];
        var cells = SlotResultManager_Wild.WinCells(window, [0, 0, 0], won, id => id >= 6);
        Assert.Equal(reels, string.Join(' ', cells.Select(cell => cell.col)));
    }

    /// <summary>
    /// A line may win from either end. In `8 1 0 0 0` the left end has one match before the 1, so
    /// the three winning cells are those at the right.
    /// </summary>
    [Theory]
    [InlineData("8 1 0 0 0", 3, "2 3 4")]
    [InlineData("0 8 0 1 0", 3, "0 1 2")]
    [InlineData("0 0 0 0 0", 5, "0 1 2 3 4")]
    public void ALineShowsTheCellsThatWon(string line, int count, string reels)
    {
        List<List<int>> window = [.. line.Split(' ').Select(id => new List<int> { int.Parse(id) })];
        var cells = WinCells.OfLine(window, [0, 0, 0, 0, 0], count, id => id is 0 or 8);
        Assert.Equal(reels, string.Join(' ', cells.Select(cell => cell.col)));
    }

    [Fact]
    public void ZovosStripsGoOnBeyondTheirEnds() =>
        Assert.Equal((5, 0), (SlotResultManager_Wild.Beyond(0), SlotResultManager_Wild.Beyond(3)));

    /// <summary>
    /// A box of 8 reaches 4 to each side of its centre, so the winning cells at -10 and 0 cover -14
    /// to -6 and -4 to 4. The line is cut out there, and the rest remains as one piece per stretch
    /// between points.
    /// </summary>
    [Fact]
    public void PayLinesStopAtTheBoxesOfTheirWinningCells()
    {
        // Four cells of 10 x 10 in a row through the origin; the first two have won.
        Vector2[] points = [new(-15, 0), new(-10, 0), new(0, 0), new(10, 0), new(20, 0), new(25, 0)];
        var pieces = SlotPayLineManager.GetLinePoint(points, [points[1], points[2]], new(8));
        Assert.Equal([(-15, -14), (-6, -4), (4, 10), (10, 20), (20, 25)], pieces.Select(piece => (piece[0].X, piece[1].X)));
        // The origin is a place like any other.
        Assert.Equal(Vector2.Zero, SlotPayLineManager.getIntersectPoint(new(-1, 0), new(1, 0), new(0, -1), new(0, 1)));
        // Segments that do not meet give null. A plain zero vector could not tell this from a
        // crossing at the origin.
        Assert.Null(SlotPayLineManager.getIntersectPoint(new(-1, 0), new(1, 0), new(2, -1), new(2, 1)));
    }

    /// <summary>
    /// Builds the rules with four line bets and 20 lines. `running` stands for a feature left
    /// unfinished; null means there is none.
    /// </summary>
    private void Read(long credit, SlotSpinResultData? running) => machine.Rules.ParseSlotRuleData(new()
    {
        credit = credit,
        betPerLines = "100|200|500|1000",
        data = SlotJson.Write(new SlotRuleData
        {
            MaxBetLine = 20, payLines = machine.Theme.Lines, slotState = new() { nextSubGameKey = GAME_TYPE_BASE }, prevResult = running,
        }),
    });

    /// <summary>
    /// The win is given directly as `winningCoin`, so any amount can be tried with the same window.
    /// </summary>
    private void Round(long win) => machine.Result.ParseSlotResultData(new()
    {
        data = SlotJson.Write(new SlotResultData
        {
            winningCoin = win,
            slotState = new() { nextSubGameKey = GAME_TYPE_BASE, totalBet = 2_000 },
            spinResult = new()
            {
                subGameKey = GAME_TYPE_BASE, spin = new() { window = [[0, 1, 0, 1, 0], [0, 1, 0, 1, 0], [0, 1, 0, 1, 0]] },
            },
        }),
    });
}

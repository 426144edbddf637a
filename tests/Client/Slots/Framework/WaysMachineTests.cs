/*
 * Checks a ways-paying machine whose entire definition is one JSON record, played by client and
 * server together. `Run` composes the record, parses it once and hands the same theme to both
 * sides, so the rules cannot differ between them. The tests then force a window or buy an offer,
 * step the game until a state is reached, and compare reels, credit and timings with figures
 * worked out from that record. Most end with `ToIdle`, so a machine that cannot finish its round
 * fails as well.
 */
using Client.Slots;
using SlotMachine = Client.Slots.SlotMachine;

namespace Tests;

/// <summary>A machine of ways with multiplying wilds and two offers is a record and no class at all.</summary>
public sealed class WaysMachineTests
{
    /// <summary>
    /// These ids are the keys of `symbols` in the record that `Run` builds, and have to change
    /// together with them.
    /// </summary>
    private const int Bison = 0, Wild = 8, Scatter = 9;

    /// <summary>
    /// Each inner array is one reel from top to bottom. With one hidden row at either end, only the
    /// middle three ids are seen: reel 0 shows 0, 5, 6 and reel 1 shows 0, 7, 0.
    /// </summary>
    private static readonly int[][] TwoWays = [[4, 0, 5, 6, 4], [1, 0, 7, 0, 1], [2, 7, 8, 1, 2], [3, 3, 2, 2, 3], [1, 1, 2, 3, 3]];
    private static readonly int[][] ThreeScatters = [[4, 9, 5, 6, 4], [1, 1, 7, 9, 1], [2, 7, 9, 1, 2], [3, 3, 2, 2, 3], [1, 1, 2, 3, 3]];

    /// <summary>
    /// Bison lies once on reel 0 and twice on reel 1, a wild stands in for it on reel 2, and reel 3
    /// has neither. That gives 1 x 2 x 1 = 2 ways over three reels. Three bison pay 5, so the text
    /// tells of 5 x 2 = 10.
    /// </summary>
    [Fact]
    public void TheWaysOfASymbolAreOneWinWithTheirCellsAndTheirText()
    {
        using var run = Run();
        run.Force(TwoWays);
        run.Spin();
        var win = Assert.Single(run.Machine.Result.ListWinWindowInfoData);
        // The earning can be compared with the whole credit change because this is the only win of
        // the round.
        Assert.Equal((WinKind.Ways, Bison, 2, run.Machine.Result.CreditChange), (win.Kind, win.symbolId, win.Ways, win.Earning));
        Cell[] cells = [new(0, 0), new(1, 0), new(1, 2), new(2, 1)];
        Assert.Equal(cells, win.listCell);
        // Winning symbols are the ones left with a white tint. The comparison is ordered, so
        // `Seen` has to run in the same order as the cells: reel by reel, each from the top.
        Assert.Equal(cells.Select(run.Machine.Reels.GetSymbolTrim), run.Machine.Reels.Seen.Where(symbol => symbol.Tint == Color.White));
        Assert.StartsWith("3 BISON (2 ways) = 10", run.Machine.BottomUI.All<Label>().Single(label => label.Name == "text_info").Text);
    }

    // The transition of the borrowed art lasts 2.3 s, the delay before the first free spin 0.6 s.
    [Theory]
    [InlineData("""  "flagAt": 3, "switchAt": 3, "endAt": 4, "hideAt": 4.5  """, 3, 3, 4, 4.5)]
    [InlineData("""  "flagAt": 0, "switchAt": "T/2", "endAt": "T + D"  """, 0, 1.15, 2.9, 2.9)]
    public void TheWayIntoFreeSpinsKeepsTheTimesOfTheRecord(string way, double flag, double change, double end, double hide)
    {
        // The theory's text is spliced in front of another property of `freeSpinWay`, hence the
        // comma.
        using var run = Run(way + ",");
        var machine = run.Machine;
        run.Force(ThreeScatters);
        run.Game.Do(() => machine.Manager.PressSpin());
        run.Game.Until(() => machine.Popups.FreeSpin.Active);
        run.Game.For(1);
        run.Game.Do(() => run.Game.App.Keyboard.Press(Key.Escape));
        run.Game.Until(() => machine.Find("SlotTransFX") != null);
        // All times count from the first moment the transition is found on the machine, not from
        // the key press.
        var start = run.Game.App.Clock.Time;
        var rounds = run.Rounds;
        var seen = new double?[4];
        run.Game.Until(() =>
        {
            // A request may be sent and answered between two looks, so a risen round count also
            // proves that the spin was asked for.
            var asked = machine.Network.Unanswered || run.Rounds > rounds;
            bool[] states = [machine.SpinState.FreeSpinFlag, machine.FreeReels!.Active, asked, machine.Find("SlotTransFX") == null];
            // `??=` keeps the first moment at which a state held; later looks cannot move it.
            for (var i = 0; i < seen.Length; i++) seen[i] ??= states[i] ? run.Game.App.Clock.Time - start : null;
            return seen.All(time => time != null);
        });
        // The first free spin follows the step after its own delay.
        foreach (var (wanted, time) in new[] { flag, change, end + 0.6, hide }.Zip(seen)) Assert.Equal(wanted, time!.Value, 0.06);
        // With T = 2.3 and D = 0.6 the second case gives T/2 = 1.15 and T + D = 2.9. It has no
        // `hideAt`, and the transition is then expected to go at `endAt`.
        run.ToIdle();
    }

    [Fact]
    public void EachOfferIsBoughtAtItsOwnPriceAndItsWildsLandWithTheirMultipliers()
    {
        using var run = Run();
        // The pairs repeat the index and price of `offers` in the record. A price counts total
        // bets, so the second offer takes 70 times `TotalBet`.
        foreach (var (offer, bets) in new[] { (0, 30), (1, 70) })
        {
            run.Game.For(0.6);
            var before = run.Manager.Credit;
            run.Game.Do(() => Assert.True(run.Manager.PressBuy(offer)));
            Assert.Equal(before - bets * run.Machine.Rules.TotalBet, run.Manager.Credit);
            // A bought round may bring no multiplied wild, so play goes on until one is listed
            // while the reels turn. The wait after it lets them land before their symbols are
            // read.
            run.Until(() => run.Machine.Result.ListWinWildInfos.Count > 0 && run.Machine.SpinState.CurrentState == SpinState.SKIPABLE);
            run.Until(() => run.Machine.SpinState.CurrentState == SpinState.NOSKIPABLE);
            // A cell without a symbol yields the default pair (0, 0), which cannot equal a wild's
            // pair and so fails the test.
            foreach (var (multiple, cell) in run.Machine.Result.ListWinWildInfos)
                Assert.Equal((Wild, multiple), run.Machine.Reels.GetSymbolTrim(cell) is { } wild
                    ? (wild.symbol_id, wild.WildMulti) : default);
            run.ToIdle();
        }
    }

    [Fact]
    public void BehindResumedFreeSpinsTheBaseGameKeepsItsScatters()
    {
        using var run = Run();
        run.Force(ThreeScatters);
        run.Game.Do(() => run.Manager.PressSpin());
        // Three scatters award four free spins. Leaving with two left means that the return falls
        // in the middle of the feature.
        run.Until(() => run.Machine.SpinState is { FreeSpinFlag: true, FreeSpinLeftCount: 2 });
        run.LeaveAndReturn();
        Assert.True(run.Machine.FreeReels!.Active);
        run.ToIdle();
        // The forced window showed one scatter on each of the first three reels, and the rebuilt
        // base reels must show these three again.
        Assert.Equal(3, run.Machine.Reels.Seen.Count(symbol => symbol.symbol_id == Scatter));
    }

    [Fact]
    public void FreeSpinsOnFewerReelsAreCountedOnBeforeTheirFirst()
    {
        // The free spins have three reels against five in the base game. Leaving while the popup
        // is still up makes the machine resume before any of them has been played.
        using var run = Run(fewerInFreeSpins: true);
        run.Force(ThreeScatters);
        run.Game.Do(() => run.Manager.PressSpin());
        run.Until(() => run.Machine.Popups.FreeSpin.Active);
        run.LeaveAndReturn();
        run.ToIdle();
    }

    /// <summary>
    /// The cases cover one, three and no hidden rows, the last with symbols of their own heights.
    /// The height text starts with a comma because it follows another property of the reel.
    /// </summary>
    [Theory]
    [InlineData("", 1)]
    [InlineData("", 3)]
    [InlineData(""", "heights": {"2": 1, "3": 1, "5": 1, "7": 1}""", 0)]
    public void ItPlaysByEveryButtonAndItsSymbolsFillTheirWindow(string heights, int hiddenRows)
    {
        using var run = Run(heights: heights, hiddenRows: hiddenRows);
        run.Play(80);
        foreach (var reel in run.Machine.Reels.Select(controller => controller.Reel))
        {
            // The first seen symbol must begin at the window's edge and all pitches together must
            // equal its height, so that no gap or overhang is left after 80 rounds.
            Assert.Equal(0, reel.Seen.First().Y, 0.01);
            Assert.Equal(reel.Layout.WindowHeight, reel.Seen.Sum(symbol => symbol.Pitch), 0.01);
        }
    }

    /// <summary>
    /// The text arguments are pasted into the JSON as they are, so each has to bring the commas it
    /// needs.
    /// </summary>
    private static SlotRun Run(string way = "", string heights = "", int hiddenRows = 1, bool fewerInFreeSpins = false)
    {
        var reel =
            $$"""{ "weights": {"0": 3, "1": 4, "2": 4, "3": 5, "4": 5, "5": 5, "6": 6, "7": 6}, "single": {"9": 0.15}{{heights}} }""";
        var wild = $$"""{ "weights": {"0": 3, "1": 4, "2": 4, "3": 5, "4": 5, "8": 6}, "single": {"9": 0.15}{{heights}} }""";
        var free = fewerInFreeSpins ? $""", "free_basic": [{reel}, {wild}, {reel}]""" : "";
        var theme = SlotTheme.Parse($$"""
            {
              "kind": "ways", "betLines": 20, "hiddenRows": {{hiddenRows}}, "wilds": { "8": 1 },
              "symbols": { "0": "bison", "1": "eagle", "2": "horse", "3": "owl", "4": "ace", "5": "king", "6": "queen", "7": "jack",
                "8": "wild", "9": "scatter" },
              "pays": { "0": {"3": 5, "4": 20, "5": 60}, "3": {"3": 1, "4": 2, "5": 5} },
              "reels": { "base": [{{reel}}, {{wild}}, {{wild}}, {{wild}}, {{reel}}]{{free}} },
              "multipliers": { "free_basic": { "8": {"2": 3, "3": 1} } },
              "freeSpins": { "scatter": 9, "award": {"3": 4}, "extra": {"3": 2} },
              "offers": [{ "price": 30 }, { "price": 70, "method": 2, "art": "wild" }],
              "tuning": {
                "base": {
                  "bufferRow": {{Math.Min(2, 2 * hiddenRows)}}, "needReelEffectCount": 3, "waitingSymbolIds": [9], "showsWildMulti": true,
                  "freeSpinWay": { {{way}} "background": "background-dawn", "smallTotalFor": "T" }
                }
              }
            }
            """);
        WatchfulAttribute.Allow("text slot_name_ways");
        // The client machine is given as a factory, while the server's machine is built here once.
        return new("ways", () => new SlotMachine(new("ways", "PrairieWolf"), theme), new Server.SlotMachine(theme));
    }
}

/*
 * Checks the fiesta slot under its two game ids, GOOEY_GAMEID and HEAT_GAMEID, from the drawn
 * rounds on the server to the wilds on the screen. Most of the tests start an example or force
 * windows through SlotRun, wait with HasLanded for a given round, and compare the wilds lying over
 * the reels as text made by Overlay. Others play the server's machine without a client, or drive
 * the developer scene and the cheat panel. Rounds are counted from the paid spin, so round 2 is
 * the first free spin.
 */
using Client.DevScenes.Slots;
using Client.Slots;
using Client.Slots.DodiraDeVozevez;
using Server;
using static Shared.Consts_DodiraDeVozevez;

namespace Tests;

/// <summary>The street fiesta: its ways, and what the wilds of its two kinds of free spins do.</summary>
public sealed class DodiraDeVozevezTests
{
    [Fact]
    public void TheWaysGrowReelByReel()
    {
        using var run = new SlotRun(GOOEY_GAMEID);
        var text = run.Machine.BaseReels.All<Label>().Single(label => label.Name == "TextPayLine");
        var shown = new List<string>();
        run.Start("heights");
        run.Game.Until(() =>
        {
            // A text is noted only when it first appears, so the list holds the order of new
            // values. The reels are 3, 5, 2, 7, 4 and 6 high: 3 * 5 = 15, * 2 = 30, * 7 = 210, * 4
            // = 840, * 6 = 5040.
            if (!shown.Contains(text.Text)) shown.Add(text.Text);
            return run.IsIdle;
        });
        Assert.Equal(["", "3", "15", "30", "210", "840", "5040"], shown);
    }

    [Fact]
    public void GooeyWildsGatherAtTheTopOutlastAReturnAndLeaveWithTheRun()
    {
        using var run = new SlotRun(GOOEY_GAMEID);
        run.Start("gooey");
        run.Until(() => HasLanded(run, 2));
        Assert.Equal("1:2x2 1:4x1 3:1x1", Overlay(run));
        run.Until(() => HasLanded(run, 3));
        // The wilds of reel 1 move from rows 2 and 4 to rows 0 and 1 and keep their order and
        // multipliers, 2 and then 1. The one on reel 3 rises from row 1 to row 0, and reel 2 gains
        // a new one.
        const string Gathered = "1:0x2 1:1x1 2:3x3 3:0x1";
        Assert.Equal(Gathered, Overlay(run));
        Assert.Equal([(0f, 140f), (-140f, 140f)], run.Machine.Reels.Layer.OnReel(1).Select(wild => (wild.Y, wild.Pitch)));
        Assert.Equal(run.Machine.Result.spinInfo.windowTrim.Select(column => column.ToArray()), run.Machine.ShownWindow());

        run.LeaveAndReturn();
        Assert.Equal(Gathered, Overlay(run));
        run.ToIdle();
        Assert.Empty(run.Machine.FreeReels!.Layer.Symbols);
        // The symbols of the reels themselves must show again once the wilds above them are gone,
        // or holes would remain.
        Assert.All(run.Machine.FreeReels.Seen, symbol => Assert.True(symbol.Active));
    }

    [Fact]
    public void AReelTurnsAwayUnderItsGooeyWildsWithoutAGapOrASecondWild()
    {
        using var run = new SlotRun(GOOEY_GAMEID);
        run.Start("gooey");
        run.Until(() => HasLanded(run, 2));
        // The next spin has been asked for but not answered. At this moment the reel below must
        // already have ordinary symbols where the wilds lie: an inactive one would be a gap, a
        // wild one a double.
        run.Game.Until(() => run.Machine.Network.Unanswered);
        Assert.All(run.Machine.Reels[1].Reel.Seen, symbol => Assert.True(symbol is { Active: true, symbol_id: not SYMBOL_WILD }));
    }

    [Fact]
    public void OfMoreKeptWildsThanRowsAsManyAsFitStay()
    {
        using var run = new SlotRun(GOOEY_GAMEID);
        // Reel 1 of the second window has three cells of 11, one more than the shortened column
        // below has room for.
        run.ForceAll(Window(run.Machine.Theme, "free"), [[0, 1], [11, 2, 11, 11], [3, 4], [5, 6], [7, 8], [9, 10]]);
        run.Game.Do(() => run.Manager.PressSpin());
        run.Until(() => HasLanded(run, 2));
        var fiesta = (DodiraDeVozevezSlot)run.Machine;
        run.Game.Do(() =>
        {
            // Our own server never sends so short a column.
            fiesta.Result.spinInfo.wildMultiTrim![1] = [3, 2];
            // With only two rows left, the wilds are laid out again from the top and take the
            // multipliers 3 and 2 of that column.
            fiesta.Reels.Overlay(1).RePositionSymbol();
        });
        Assert.Equal("1:0x3 1:1x2", Overlay(run));
    }

    [Fact]
    public void HeatWildsFlareUpOneByOneOutOfTheirOrderBeforeTheReelsStop()
    {
        using var run = new SlotRun(HEAT_GAMEID);
        var fiesta = (DodiraDeVozevezSlot)run.Machine;
        var layer = run.Machine.FreeReels!.Layer;
        run.Start("heat");
        run.Game.Until(() => layer.Symbols.Count > 0, atMost: 60);
        var start = run.Game.App.Clock.Time;
        var seen = new List<(Cell Cell, double Time)>();
        run.Game.Until(() =>
        {
            // The index is the number of wilds seen so far, so a wild is noted only after those
            // before it in the layer have become active. This gives both the order and the time of
            // each.
            if (layer.Symbols.ElementAtOrDefault(seen.Count) is { Active: true } wild)
                seen.Add((layer.CellOf(wild), run.Game.App.Clock.Time - start));
            return fiesta.Reels.mega_way_count > 1;
        });
        Cell[] cells = [new(1, 2), new(1, 4), new(2, 1), new(3, 3)];
        Assert.Equal(cells.ToHashSet(), [.. seen.Select(one => one.Cell)]);
        // The set comparison above ignores order. Here no wild may flare up at its own place in
        // reading order, and the one at place n is due at GetAppearTime + n * GetBetweenTime,
        // within 0.08 s.
        foreach (var (place, (cell, time)) in seen.Index())
        {
            Assert.NotEqual(cells[place], cell);
            Assert.Equal(fiesta.Config.GetAppearTime + place * fiesta.Config.GetBetweenTime, time, 0.08);
        }
        run.Until(() => HasLanded(run, 3));
        Assert.Empty(layer.Symbols);
    }

    [Theory]
    [InlineData(GOOEY_GAMEID, false, "BgmFreespinsGooey")]
    [InlineData(HEAT_GAMEID, false, "BgmFreespinsHeat")]
    [InlineData(HEAT_GAMEID, true, null)]
    public void FreeSpinsThatStartByThemselvesHaveTheirMusicAndThoseOfTheBackKeyNone(string id, bool back, string? music)
    {
        using var run = new SlotRun(id);
        run.Start("free");
        run.Until(() => run.Machine.Popups.FreeSpin.Active);
        if (back) run.Game.Back();
        run.Until(() => run.Rounds == 2);
        // The last part of the path is the name of the track, and null means that no music plays.
        Assert.Equal(music, run.Machine.Sounds.currentBgm?.Name.Split('/')[^1]);
    }

    [Fact]
    public void TheServerKeepsEveryGooeyWildWithItsMultiplierOnAReelThatHasRoomForIt()
    {
        var machine = new SlotMachines().Find(GOOEY_GAMEID)!;
        // The fixed seed makes the 300 runs the same each time, so a failure can be repeated.
        var draw = new SlotDraw(new Random(3));
        var won = ForcedRounds.Play(machine, machine.Theme.Examples["free"].Layers())[0].Progress;
        for (var runs = 0; runs < 300; runs++)
        {
            int[][] kept = [[], [], [], [], [], []];
            for (var progress = won; !progress.InBase;)
            {
                var round = machine.Play(progress, new(1000), draw);
                var spin = round.Data.spinResult!.spin!;
                foreach (var (reel, column) in spin.window!.Index())
                {
                    // The wilds kept so far must be the first entries of the new column, in the
                    // same order. A column shorter than the kept list fails too, which proves that
                    // the server draws reels with enough room.
                    Assert.Equal(kept[reel], spin.wildMulti![reel].Take(kept[reel].Length));
                    Assert.Equal(column.Select(id => id == SYMBOL_WILD), spin.wildMulti[reel].Select(multiplier => multiplier > 0));
                    // Dropping the zeros gives what the next round must begin with: [0, 2, 0, 1]
                    // becomes [2, 1].
                    kept[reel] = Array.FindAll(spin.wildMulti[reel], multiplier => multiplier > 0);
                }
                progress = round.Progress;
            }
        }
    }

    [Fact]
    public void TheHarnessForcesTheWayInAndThenTheRunThatItDrew()
    {
        using var game = new Played(options => options with { Developer = true });
        // Lazy lets the scene be built during loading and still hands the same instance to the
        // test afterwards.
        var scene = new Lazy<Node>(() => new TestDodiraDeVozevezGooey());
        game.Do(() => game.App.Scenes.Load(() => scene.Value));
        game.For(1);
        var machine = scene.Value.All<DodiraDeVozevezSlot>().Single();
        var windows = new List<int[][]>();
        machine.Result.OnData.Listen(() => windows.Add(machine.Result.spinInfo.Data.window!));
        game.Do(machine.Network.All<Button>().Single(button => button.Label.Text == "프리스핀 GOOEY").Clicked!);
        game.Until(() => windows.Count == 3, atMost: 90);
        var drawn = ((SlotTestManager_RidedEdUdevava)machine.Network).FreeSpinUnique.window!;
        Assert.Equal(7, drawn.Length);
        Assert.Equal([Window(machine.Theme, "free"), drawn[0], drawn[1]], windows);
    }

    [Fact]
    public void TheCheatPanelSendsTheFirstOfSeveralWindowsUntilFreeSpinsBegin()
    {
        using var run = new SlotRun(HEAT_GAMEID);
        run.Game.Do(() =>
        {
            var panel = run.Machine.Add(new SlotCheatKey_DodiraDeVozevez(run.Machine));
            var input = panel.All<TextInput>().Single(field => field.Name == "window");
            int Sent() => SlotJson.Read<CheatKeyData>(panel.GetCheatSpinData()).window?.Length ?? 0;
            input.Text = "[[[0]], [[1]], [[2]]]";
            // Before free spins the panel sends one window, and asking again sends one again.
            Assert.Equal((1, 1), (Sent(), Sent()));
            run.Machine.Rules.NextSlotSubGameKey = GAME_TYPE_FREE_BASIC;
            // Once free spins are next, the whole list goes out in one message and the following
            // message has none. The tuple is evaluated from left to right, so the order of the two
            // calls counts.
            Assert.Equal((3, 0), (Sent(), Sent()));
        });
    }

    private static int[][] Window(SlotTheme theme, string example) => theme.Examples[example].Layers().window![0];

    /// <summary>
    /// The round count alone is not enough: the answer must be in, the state past skipping, and the
    /// ways counted beyond 1.
    /// </summary>
    private static bool HasLanded(SlotRun run, int round) =>
        run.Rounds == round && !run.Machine.Network.Unanswered && run.Machine.SpinState.CurrentState == SpinState.NOSKIPABLE
            && ((DodiraDeVozevezSlot)run.Machine).Reels.mega_way_count > 1;

    /// <summary>
    /// Writes the active wilds as reel:rowxmultiplier, sorted as text so that the order within the
    /// layer does not matter. "1:2x2" is reel 1, row 2, multiplier 2.
    /// </summary>
    private static string Overlay(SlotRun run)
    {
        var layer = run.Machine.FreeReels!.Layer;
        return string.Join(' ', layer.Symbols.Where(wild => wild.Active)
            .Select(wild => $"{layer.CellOf(wild).col}:{layer.CellOf(wild).row}x{wild.WildMulti}").Order());
    }
}

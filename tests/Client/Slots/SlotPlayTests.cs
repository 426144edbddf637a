/*
 * Plays whole sessions against the server: random pressing on every open machine, and free spins
 * that are left and resumed. `SlotRun` owns client, server and line, and `LeaveAndReturn` makes
 * the machine rebuild its state from what the server tells. The tests note totals and counts
 * before leaving and compare them with the rebuilt ones.
 */
using System.Text.RegularExpressions;

namespace Tests;

/// <summary>Plays every machine that players can enter.</summary>
public sealed class SlotPlayTests
{
    // SLOT_ROUNDS=5000 plays longer than every test run needs.
    internal static readonly int Rounds = int.TryParse(Environment.GetEnvironmentVariable("SLOT_ROUNDS"), out var rounds) ? rounds : 150;

    /// <summary>
    /// The checks lie in `Play`; a failure here concerns the machine whose id the case names.
    /// </summary>
    [Theory]
    [MemberData(nameof(SlotRecordTests.Open), MemberType = typeof(SlotRecordTests))]
    public void WhateverIsPressedTheMachineComesToRestWithTheServersCreditAndWindow(string id)
    {
        using var run = new SlotRun(id);
        run.Play(Rounds);
    }

    [Theory]
    [InlineData("prairie_wolf")]
    [InlineData("zoviv_ov_idirozid")]
    [InlineData("prosper_88")]
    public void WhoReturnsToFreeSpinsFindsTheirTotalAndIsPaidItOnce(string id)
    {
        using var run = new SlotRun(id);
        run.Game.Do(() => Assert.True(run.Manager.PressBuy()));
        // Stops with a spin on its way, before its win has entered the total. That win is added
        // below once the answer is there.
        run.Until(() => run.Machine is { Network.Unanswered: true, SpinState: { FreeSpinFlag: true, FreeSpinLeftCount: 3 } });
        var total = run.Machine.SpinState.FreeSpinTotalWinMoney;
        var spins = run.Machine.SpinState.TotalFreeSpinCount;
        run.Until(() => !run.Machine.Network.Unanswered);
        total += run.Machine.Result.CreditChange;
        run.LeaveAndReturn();
        Assert.True(total > 0);
        // The three spins left include the one on its way, so two remain after it. Of ten spins,
        // eight would lie before the return.
        Assert.Equal((total, spins - 2), (run.Machine.SpinState.FreeSpinTotalWinMoney, run.Machine.SpinState.BeforeReturn.Spins));
        run.Until(() => Info() != null);
        // Some win further ones.
        Assert.Contains($"in {spins - 2 + run.Machine.SpinState.TotalFreeSpinCount} ", Regex.Replace(Info()!.Text, "(<.*?>| )+", " "));
        run.ToIdle();
        // What was carried over must be cleared at the end, or it would count towards the next
        // feature too.
        Assert.Equal(default, run.Machine.SpinState.BeforeReturn);

        Label? Info() => run.Machine.Popups.FreeSpin.All<Label>().SingleOrDefault(label => label.Name == "textInfo");
    }

    [Theory]
    [InlineData("prairie_wolf")]
    [InlineData("poseidon")]
    public void FreeSpinsAreAlsoCountedOnWhereAServerTellsOnlyOfTheSpinThatWonThem(string id)
    {
        using var run = new SlotRun(id);
        run.Start("free");
        run.Until(() => run.Machine.Popups.FreeSpin.Active);
        // Renaming the key makes the earlier result unreadable to the client, as the null check
        // below confirms. The machine must still play its free spins to the end.
        run.Game.Line.Change(answer => answer.Replace("prevResult", "nothing"));
        run.LeaveAndReturn();
        Assert.Null(run.Machine.Rules.SlotRuleData.prevResult);
        run.ToIdle();
    }
}

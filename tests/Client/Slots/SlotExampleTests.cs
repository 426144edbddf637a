using System.Text.RegularExpressions;
using Client.Slots;

namespace Tests;

/// <summary>Plays the examples of every machine that players can enter.</summary>
public sealed class SlotExampleTests
{
    [Theory]
    [MemberData(nameof(SlotRecordTests.Open), MemberType = typeof(SlotRecordTests))]
    public void ThePayTableHasAllItsTextsAndEveryNumberInThem(string id)
    {
        using var run = new SlotRun(id);
        var table = run.Machine.Popups.GetPopup<PopPayTable>("pop_payTable")!;
        run.Game.Do(run.Machine.Popups.OpenPayTable);
        run.Game.For(0.5);
        Assert.True(table.Count > 1);
        Assert.DoesNotContain(table.All<Label>(), label => Regex.IsMatch(label.Text, @"##|\{|\[\w+\."));
    }

    [Theory]
    [MemberData(nameof(SlotRecordTests.Open), MemberType = typeof(SlotRecordTests))]
    public void EveryExamplePlaysToItsEndAlsoForWhoStopsItsReelsOrLeavesItsFeatureAndComesBack(string id)
    {
        using var run = new SlotRun(id);
        Assert.NotEmpty(run.Machine.Theme.Examples);
        foreach (var (place, name) in run.Machine.Theme.Examples.Keys.Index())
        {
            var before = run.Rounds;
            run.Start(name);
            run.ToIdle();
            if (run.Rounds - before == 1)
            {
                // Some stop the reels that wait for one more symbol.
                run.Start(name);
                run.Game.For(1.3);
                run.Game.Do(run.Manager.PressStop);
                run.ToIdle();
                continue;
            }

            // Some are left as they are won, the others a round or two later.
            var leaveAfter = run.Rounds + 1 + place % 3;
            run.Start(name);
            run.Until(() => run.Rounds >= leaveAfter || run.IsIdle);
            run.LeaveAndReturn();
            run.ToIdle();
        }
    }
}

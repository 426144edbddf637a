using System.Text.RegularExpressions;
using Client.Slots;

namespace Tests;

/// <summary>Plays the examples of every machine that players can enter.</summary>
public sealed class SlotExampleTests
{
    [Theory]
    [MemberData(nameof(SlotRecordTests.Open), MemberType = typeof(SlotRecordTests))]
    public void The_pay_table_has_all_its_texts_and_every_number_in_them(string id)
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
    public void Every_example_plays_to_its_end_also_for_who_stops_its_reels_or_leaves_its_feature_and_comes_back(string id)
    {
        using var run = new SlotRun(id);
        Assert.NotEmpty(run.Machine.Theme.Examples);
        foreach (var (place, name) in run.Machine.Theme.Examples.Keys.Index())
        {
            int before = run.Rounds;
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
            int leaveAfter = run.Rounds + 1 + place % 3;
            run.Start(name);
            run.Until(() => run.Rounds >= leaveAfter || run.IsIdle);
            run.LeaveAndReturn();
            run.ToIdle();
        }
    }
}

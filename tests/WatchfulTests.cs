/*
 * Tests the watch that WatchfulAttribute keeps over every test, by causing the very faults that it
 * looks for. Since that watch covers these tests too, each must allow or clear what it caused
 * before it ends, or it would fail itself.
 */
using Client;

namespace Tests;

public sealed class WatchfulTests : IDisposable
{
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("sound", "Absent")]
    [InlineData("picture", "icon/absent")]
    [InlineData("figure", "absent")]
    [InlineData("clip", "slots/tile/prairie_wolf:absent")]
    [InlineData("text", "absent")]
    public void WhatIsMissingIsToldOnceWithItsNameAndWhoAsked(string kind, string name)
    {
        // Asked for twice, the missing thing must still be a single finding.
        for (var times = 0; times < 2; times++) Ask(kind, name);

        var finding = Assert.Single(WatchfulAttribute.Findings());
        Assert.StartsWith($"There is no {kind} \"{name}\".", finding);
        Assert.Contains(nameof(WatchfulTests), finding);
        Assert.Empty(app.Log.Errors);
        WatchfulAttribute.Allow($"{kind} {name}");
    }

    [Fact]
    public void AnAssertionThatFailsInsideARoutineIsFoundAndSoIsAFallOnTheWayToOne()
    {
        app.Root.After(0.1, () => Assert.Fail("inside"));
        // Find gives null here, so the test's own code falls before the assertion is reached; that
        // counts as a finding, while DeliberateFault below doesn't.
        app.Root.After(0.1, () => Assert.True(app.Root.Find("nothing")!.Active));
        app.Root.After(0.1, () => throw new DeliberateFault());
        app.StepFor(0.2);

        Assert.Equal(2, WatchfulAttribute.Findings().Count);
        Assert.Contains(WatchfulAttribute.Findings(), finding => finding.Contains("inside"));
        app.Log.Errors.Clear();
    }

    private static object? Ask(string kind, string name) => kind switch
    {
        "sound" => SoundManager.GetInstance().PlaySFX(name),
        "picture" => new Sprite(name),
        "figure" => new Figure(name),
        "clip" => new Figure(name.Split(':')[0]).Play(name.Split(':')[1]),
        _ => LocalizingManager.GetStr(name),
    };
}

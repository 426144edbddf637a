/*
 * Tests three helpers of the slot client apart from any machine: the rich text of amounts, the
 * curve of a flying node, and effects hung on a figure's events. The amounts are plain string
 * comparisons, while the flight and the effect run in a bare App, the flight stepped by hand
 * through its play time.
 */
using System.Numerics;
using Client.Slots;

namespace Tests;

public class SlotTextTests
{
    [Fact]
    public void AmountsSetTheirLastGroupOff()
    {
        Assert.Equal("0", SlotStringUtil.GetComma(0));
        Assert.Equal("1,000,005", SlotStringUtil.GetComma(1_000_005));
        Assert.Equal("-1500", SlotStringUtil.GetComma(-1500));
        Assert.Equal("<size=28>5</size>", SlotStringUtil.GetLastSize(5, 28));
        // The last group takes its comma along into the tag: 1,234,567 splits into "1,234" and
        // ",567". Below 1,000 the whole amount is that group.
        Assert.Equal("1,234<size=15.5>,567</size>", SlotStringUtil.GetLastSize(1_234_567, 15.5f));
        Assert.Equal("1\n<align=center><size=28>,000</size>", SlotStringUtil.GetLastSize(1000, 28, true, "center"));
        Assert.Equal("1,234<#A1A1A1><size=15>,567</size></color>", SlotStringUtil.GetLastSizeColor(1_234_567, 15, "#A1A1A1"));
        Assert.Equal("<size=15>999</size>", SlotStringUtil.GetLastSizeColor(999, 15, "#A1A1A1"));
    }

    [Fact]
    public void AFlightRisesAndFallsOntoItsEnd()
    {
        // Both inner points lie higher than either end (0 and 1), which makes the flight rise
        // before it falls.
        var points = DirPathCurveBase.SetPathPoint(Vector2.Zero, new(4, 1), 0, 1);
        Assert.True(Vector2.Distance(points[1], new(4, 3.22f)) < 0.001f);
        Assert.True(Vector2.Distance(points[2], new(1.6f, 3.7f)) < 0.001f);

        using var app = new App();
        var coin = app.Root.Add(new Node());
        var flight = new DirPathCurveBase
        {
            DirGO = coin, StartGO = app.Root.Add(new Node { Position = new(-100, 0) }),
            DestGO = app.Root.Add(new Node { Position = new(200, 50) }), PlayTime = 0.5f,
        };
        var arrived = false;
        flight.OnFinishEvent.Listen(_ => arrived = true);
        flight.PlayDirection();
        app.StepFor(0.25);
        // Halfway through the 0.5 seconds the coin is above 100, though its ends lie at 0 and 50.
        Assert.True(coin.Y > 100);
        app.StepFor(0.3);
        Assert.True(arrived);
        Assert.True(Vector2.Distance(coin.Position, new(200, 50)) < 0.01f);
    }

    [Fact]
    public void AnEffectThatPlaysOnceWaitsUntilItIsArmedAgain()
    {
        using var app = new App();
        var figure = app.Root.Add(new Figure());
        var fx = app.Root.Add(new Node());
        var rules = app.Root.Add(new SlotSpineEventFx(figure, new SlotSpineEventFx.Rule("hit", fx, true)));
        Assert.False(fx.Active);
        figure.Happened.Raise("hit");
        Assert.True(fx.Active);
        figure.Happened.Raise("hit");
        // For a rule that plays once, the second hit hides the node instead of showing it again.
        Assert.False(fx.Active);
        rules.ForcedResetOnce("hit");
        figure.Happened.Raise("hit");
        Assert.True(fx.Active);
    }
}

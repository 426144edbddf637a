/*
 * Checks which node a press counts for when the screen changes between presses. The tests build
 * nodes whose Clicked writes a name into taken, press through app.Pointer, let time pass with
 * StepFor, and read taken to see which presses counted. The pauses are what matters: soon after a
 * node that took a press has gone, a press at the same place is dropped and not given to what lies
 * there now.
 */
using System.Numerics;

namespace Tests;

public class PointerTests
{
    private readonly App app = new();
    private readonly List<string> taken = [];

    private Node Add(string name, float size = 100, bool steady = false) =>
        app.Root.Add(new Node(name) { Size = new(size), Steady = steady, Clicked = () => taken.Add(name) });

    private void Press(float x = 0) => app.Pointer.Swipe(new(x, 0), new(x, 0), 1);

    /// <summary>Presses again and again at one place, and tells which of these presses is the first that counts.</summary>
    private int PressOn(double pause)
    {
        var before = taken.Count;
        var presses = 0;
        // Time passes before each press, so the result times the pause tells about how long the
        // wait was. The loop ends only when a press counts.
        for (; taken.Count == before; presses++)
        {
            app.StepFor(pause);
            Press();
        }
        return presses;
    }

    [Theory]
    [InlineData("gone", 0.1, 0, false)]
    [InlineData("gone", 0.35, 7, false)]
    [InlineData("gone", 0.35, 9, true)]
    [InlineData("gone", 0.5, 0, true)]
    [InlineData("covered", 0.35, 0, false)]
    [InlineData("back again", 0.35, 0, false)]
    [InlineData("still there", 0.1, 0, true)]
    public void TheSecondPressOfADoubleClickIsMeantForWhatTookTheFirst(string first, double seconds, float away, bool counts)
    {
        // "below" is larger and stays under the button, so a dropped press was withheld and did
        // not just meet nothing. At 0.35 seconds a press 7 away is still dropped, one 9 away
        // counts.
        Add("below", 300);
        var button = Add("button");
        button.Clicked += () =>
        {
            if (first == "covered") Add("above");
            else if (first != "still there") button.Active = false;
            if (first == "back again") button.Active = true;
        };
        Press();
        // Listening starts after the first press, so begun counts the second alone; a dropped
        // press must not raise PressBegan either.
        var begun = 0;
        app.Root.Listen(app.Pointer.PressBegan, _ => begun++);
        app.StepFor(seconds);
        Press(away);
        Assert.Equal(counts ? (2, 1) : (1, 0), (taken.Count, begun));
    }

    /// <summary>
    /// A node that yields to panels loses the press that closes one, and another 0.3 seconds later;
    /// a plain button takes the closing press itself.
    /// </summary>
    [Theory]
    [InlineData(true, 0, 0)]
    [InlineData(true, 0.3, 0)]
    [InlineData(true, 0.5, 1)]
    [InlineData(false, 0, 1)]
    public void ThePressThatClosesAPanelIsMeantForAButtonAndForNoSurface(bool surface, double secondPress, int counts)
    {
        app.Root.Add(new Node("beside") { Size = new(100), Clicked = () => taken.Add("beside"), YieldsToPanels = surface });
        var panel = app.Root.Add(new Node("panel") { Size = new(100), X = 200, Touchable = true });
        panel.CloseAtPressElsewhere(() => panel.Active = false);
        Press(200);
        Assert.True(panel.Active);
        Press();
        Assert.False(panel.Active);
        if (secondPress > 0)
        {
            app.StepFor(secondPress);
            Press();
        }
        Assert.Equal(counts, taken.Count);
    }

    [Fact]
    public void ThePressAfterTheOneThatClosesAPanelCountsWhileThatStillSlidesAway()
    {
        app.Root.Add(new Node("beside") { Size = new(100), YieldsToPanels = true, Clicked = () => taken.Add("beside") });
        app.Root.Add(new Node("other") { Size = new(100), X = -200, YieldsToPanels = true, Clicked = () => taken.Add("other") });
        // The close action is empty, so the panel stays in the tree like one that slides away, and
        // must not swallow the second press.
        app.Root.Add(new Node("panel") { Size = new(100), X = 200 }).CloseAtPressElsewhere(() => { });
        Press();
        app.StepFor(0.1);
        Press(-200);
        Assert.Equal(["other"], taken);
    }

    /// <summary>
    /// For a field that was there all along the pauses add up: 3 x 0.2 and 2 x 0.3 both make 0.6
    /// seconds. What replaces it waits longer, 5 x 0.3.
    /// </summary>
    [Theory]
    [InlineData(0.2, false, 3)]
    [InlineData(0.3, false, 2)]
    [InlineData(0.5, false, 1)]
    [InlineData(0.3, true, 5)]
    public void WhoPressesOnAfterClosingAPanelIsSoonHeardByWhatLayThereAllTheTime(double pause, bool replaced, int counts)
    {
        var field = app.Root.Add(new Node("field") { Size = new(100), YieldsToPanels = true, Clicked = () => taken.Add("field") });
        var panel = app.Root.Add(new Node("panel") { Size = new(100), X = 200 });
        panel.CloseAtPressElsewhere(() => panel.Active = false);
        Press();
        if (replaced)
        {
            field.Destroy();
            Add("next");
        }
        Assert.Equal(counts, PressOn(pause));
    }

    // Which of the following presses is the first to count for what has come in the place of another.
    [Theory]
    [InlineData(0.2, false, false, 8)]
    [InlineData(0.3, false, false, 5)]
    [InlineData(0.45, false, false, 2)]
    [InlineData(0.5, false, false, 1)]
    [InlineData(0.3, false, true, 5)]
    [InlineData(0.3, true, true, 2)]
    public void ABurstOfPressesBelongsToWhatWasThereUntilThePlayerPausesOrInsists(double pause, bool before, bool steady, int counts)
    {
        // Being steady helps only if both the old and the new node are: at 0.3 seconds that cuts
        // the wait from five presses to two.
        var button = Add("button", steady: before);
        button.Clicked += button.Destroy;
        Press();
        Add("next", steady: steady);
        Assert.Equal(counts, PressOn(pause));
    }

    [Fact]
    public void APressThatMetNothingAndAScrolledListBeginNoBurst()
    {
        Press();
        var button = Add("first");
        button.Clicked += button.Destroy;
        Press();
        Add("next");
        app.StepFor(0.3);
        Press();
        app.StepFor(0.5);
        Press();
        Assert.Equal(["first", "next"], taken);

        app.StepFor(0.5);
        app.Root.Add(new ScrollArea { Size = new(300), Length = 900 });
        app.Pointer.Swipe(Vector2.Zero, new(0, 100));
        Add("above");
        Press();
        Assert.Equal("above", taken[^1]);
    }

    [Fact]
    public void ARowThatGotAnotherItemTakesNoSecondPressForIt()
    {
        List<string> friends = ["가", "나", "다"];
        RowList<Node>? list = null;
        list = app.Root.Add(new RowList<Node>(40, () => new Node { Size = new(300, 40) }, (row, item) => row.Clicked = () =>
        {
            taken.Add(friends[item]);
            // The row still acts for index 0, which means "나" after the removal, so a second press
            // that counted at once would take a second friend.
            friends.RemoveAt(item);
            list!.Count = friends.Count;
        })
        { Size = new(300, 40), Count = friends.Count });
        Press();
        app.StepFor(0.2);
        Press();
        app.StepFor(0.5);
        Press();
        Assert.Equal(["가", "나"], taken);
    }

    [Fact]
    public void WhatWasPressedWhileTheGameStoodStillComesTooLateForWhatCameMeanwhile()
    {
        Add("below", 300);
        var button = Add("button");
        button.Clicked += button.Destroy;
        Press();
        // Press and release are fed before the long frame, so they belong to the time right after
        // the click, although that frame lasts two seconds.
        app.Pointer.Feed(Vector2.Zero, true);
        app.Pointer.Feed(Vector2.Zero, false);
        app.Step(2);
        Assert.Equal(["button"], taken);
    }
}

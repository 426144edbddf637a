/*
 * Checks how lists, scroll areas, buttons and a drop-down answer to presses, drags and resizing,
 * in frames that the tests run by hand.
 */
using System.Numerics;

namespace Tests;

public class WidgetTests
{
    private readonly App app = new();

    private RowList<Node> AddList(Action clicked) =>
        app.Root.Add(new RowList<Node>(40, () =>
            new Node { Size = new(300, 40), Clicked = clicked }, (_, _) => { })
        { Size = new(300, 400), Count = 200 });

    [Fact]
    public void AFingerThatMovesAndLetsGoBetweenTwoFramesScrolls()
    {
        var clicks = 0;
        var list = AddList(() => clicks++);
        app.Pointer.Feed(new(0, -100), true);
        app.Step(0.1);
        // The release brings the only news of the movement: from -100 to 100 makes an offset of
        // 200, and no click may come of it.
        app.Pointer.Feed(new(0, 100), false);
        app.Step(0.1);
        Assert.Equal((200, 0), (list.Offset, clicks));
    }

    [Fact]
    public void AWindowThatGrowsWhileItIsSeenKeepsItsContentInItsCorner()
    {
        var area = app.Root.Add(new ScrollArea { Size = new(200, 100) });
        app.Step(0.1);
        area.Size = new(300, 400);
        // The body's place is the upper left corner, (-300 / 2, 400 / 2), and it must be there at
        // once, without another frame.
        Assert.Equal(new Vector2(-150, 200), area.Body.Position);
    }

    [Fact]
    public void ScrollingMakesNoGarbage()
    {
        var list = AddList(() => { });
        void Scroll()
        {
            for (var offset = 0; offset < 5000; offset += 7)
            {
                list.Reset(offset);
                app.Step(1 / 60.0);
            }
        }
        // This unmeasured round takes what is allocated only once, so that it does not count as
        // garbage of the frames.
        Scroll();
        Assert.Equal(0, Garbage.Of(Scroll));
    }

    [Fact]
    public void APressDoesNotStopAButtonOnItsWay()
    {
        var button = app.Root.Add(new Button("white") { Size = new(100, 50) });
        button.MoveTo(new Vector2(300, 0), 1);
        app.StepFor(0.5);
        app.Pointer.Tap(button);
        // 0.5 and 0.6 seconds together outlast the move of 1 second, so the button must have
        // reached its goal.
        app.StepFor(0.6);
        Assert.Equal((new Vector2(300, 0), Vector2.One), (button.Position, button.Scale));
    }

    [Fact]
    public void AButtonThatWasHiddenTakesPressesAgain()
    {
        var clicks = 0;
        var button = app.Root.Add(new Button("white") { Size = new(100, 50), Guard = 1, Clicked = () => clicks++ });
        app.Pointer.Tap(button);
        button.Active = false;
        app.StepFor(0.5);
        button.Active = true;
        // This tap comes 0.5 after the first, within the Guard of 1, and counts because the button
        // was hidden in between.
        app.Pointer.Tap(button);
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void WhoScrollsAListByAButtonLetsGoOfIt()
    {
        var held = 0;
        var button = new Button("white") { Size = new(100, 50), Position = new(150, -100), Held = () => held++ };
        app.Root.Add(new ScrollArea { Size = new(300, 200), Length = 900 }).Body.Add(button);
        var from = button.WorldPosition;
        app.Pointer.Feed(from, true);
        app.StepFor(0.1);
        app.Pointer.Feed(from + new Vector2(0, 60), true);
        app.Step(0.1);
        // By now the drag has taken over, so held must not grow any more. That it is not 0 in the
        // end shows that holding had begun at all.
        var before = held;
        app.StepFor(0.3);
        Assert.Equal((before, Vector2.One), (held, button.Scale));
        Assert.NotEqual(0, held);
    }

    [Fact]
    public void AChoiceIsShownOnItsFoldedList()
    {
        var list = app.Root.Add(new DropDown("white", "white", new(200, 40), "가", "나", "다"));
        app.Pointer.Tap(list);
        // The choices are nodes in the overlay, not under the list itself.
        app.Pointer.Tap(app.Overlay.All<Node>().Single(node => node.Name == "나"));
        Assert.Equal((1, "나", false), (list.Index, list.Label.Text, list.Open));
    }
}

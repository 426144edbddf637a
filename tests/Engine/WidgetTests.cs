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
        app.StepFor(0.6);
        Assert.Equal((new Vector2(300, 0), Vector2.One), (button.Position, button.Scale));
    }
}

/*
 * Checks how a node tree behaves in time and in space: the order of hooks, the end of routines and
 * listeners, scene changes, drawing order and nested transforms. Probe nodes and the tests write
 * to one shared log; Log() joins and empties it, so a check sees what came since the last one.
 * Frames are run by hand with Step and StepFor, which makes order and moments exact.
 */
using System.Numerics;

namespace Tests;

public class TreeTests
{
    private readonly List<string> log = [];
    private readonly App app = new();

    private sealed class Probe(string name, List<string> log) : Node(name)
    {
        public Action<string>? At { get; init; }

        protected override void OnCreate() => Say("create");
        protected override void OnShow() => Say("show");
        protected override void OnStart() => Say("start");
        protected override void OnFrame() => Say("frame");
        protected override void OnLateFrame() => Say("late");
        protected override void OnHide() => Say("hide");
        protected override void OnDestroy() => Say("destroy");
        protected override void OnClick() => Say("click");

        /// <summary>
        /// The entry is written before At runs, so what At sets off, such as a Destroy, is logged
        /// after its cause.
        /// </summary>
        private void Say(string what)
        {
            log.Add($"{Name} {what}");
            At?.Invoke(what);
        }
    }

    private string Log()
    {
        var text = string.Join(", ", log);
        log.Clear();
        return text;
    }

    [Fact]
    public void HooksRunInTheirOrder()
    {
        Probe? shy = null;
        // The variable is declared first because At refers to it; At runs only once the node is
        // added to the tree. Hidden while it is created, "shy" is never shown, started or given a
        // frame, and so has no hide before its destroy.
        shy = new Probe("shy", log) { At = what => { if (what == "create") shy!.Active = false; } };
        var parent = new Probe("parent", log) { Children = { new Probe("child", log), shy } };
        Assert.Empty(log);

        app.Root.Add(parent);
        Assert.Equal("parent create, child create, shy create, parent show, child show", Log());
        app.Step(0.01);
        Assert.Equal("parent start, child start, parent frame, child frame, parent late, child late", Log());

        parent.Active = false;
        parent.Active = true;
        Assert.Equal("child hide, parent hide, parent show, child show", Log());

        parent.Destroy();
        Assert.Equal("child hide, parent hide, child destroy, shy destroy, parent destroy", Log());
        Assert.Empty(app.Log.Errors);
    }

    [Fact]
    public void ANodeCanEndItselfInAClick()
    {
        Probe? button = null;
        button = new Probe("button", log)
        {
            Size = new(100, 50), Touchable = true, At = what => { if (what == "click") button!.Destroy(); },
        };
        var below = new Probe("below", log) { Size = new(300, 300), Touchable = true };
        app.Root.Add(below);
        app.Root.Add(button);
        // The button lies over "below", and Tap refuses a node that is covered.
        Assert.Throws<InvalidOperationException>(() => app.Pointer.Tap(below));
        Log();
        app.Pointer.Tap(button);
        Assert.Equal("button click, button hide, button destroy", Log());
        // Without this pause the next press would still be held to be meant for the button that
        // has gone.
        app.StepFor(0.5);
        Log();
        app.Pointer.Tap(below);
        Assert.Equal("below click", Log());
    }

    [Fact]
    public void EndOfFrameActionsAndSceneChangesComeLast()
    {
        var first = new Probe("first", log);
        app.Scenes.Load(() => first);
        app.Step(0.01);
        Log();
        // An action added while these run waits for the next frame, so "c" comes a step later.
        // Scene changes follow the actions, and the old scene is destroyed before the new one is
        // built.
        app.AtEndOfFrame(() =>
        {
            log.Add("a");
            app.AtEndOfFrame(() => log.Add("c"));
        });
        app.AtEndOfFrame(() => log.Add("b"));
        app.Scenes.Load(() =>
        {
            log.Add("build");
            return new Probe("second", log);
        });
        app.Scenes.Add(() => new Probe("added", log));
        app.Step(0.01);
        Assert.Equal("first start, first frame, first late, a, b, first hide, first destroy, build, second create, second show, added create, added show", Log());
        Assert.Equal("second", app.Scenes.Active!.Name);
        app.Step(0.01);
        Assert.EndsWith("c", Log());
        app.Scenes.Unload(app.Scenes.Active);
        app.Step(0.01);
        Assert.Equal("added", app.Scenes.Active.Name);
    }

    [Fact]
    public void RoutinesNeitherStutterNorDrift()
    {
        var node = app.Root.Add(new Node("node"));
        var times = new List<double>();
        IEnumerator<Wait> Steps()
        {
            for (var i = 0; i < 10; i++)
            {
                // A wait begins where the last one ended, not at the next frame: the first step of
                // 0.07 passes 0.03 and 0.05, and the wait begun at 0.05 ends at 0.08, in the
                // second step. Ten rounds need 0.5 of the 0.7 seconds run.
                yield return Wait.Seconds(0.03);
                yield return Wait.For(node.Animate(0.02, _ => { }));
                times.Add(app.Clock.Moment);
            }
        }
        var routine = node.Run(Steps());
        for (var i = 0; i < 10; i++) app.Step(0.07);
        Assert.True(routine.Ended);
        for (var i = 0; i < 10; i++) Assert.Equal(0.05 * (i + 1), times[i], 6);
    }

    [Theory]
    [InlineData(0.5, 0)]
    [InlineData(2, 1)]
    public void ATweenBegunAgainRunsOnceAFrameToItsEnd(double after, int endsBefore)
    {
        var node = app.Root.Add(new Node("node"));
        var ends = 0;
        var shares = new List<float>();
        var tween = node.Animate(1, shares.Add).Then(() => ends++);
        app.StepFor(after);
        shares.Clear();
        // Steps of 0.08 in 0.2 seconds give 0.4, 0.8 and 1.2, cut to 1; the fourth adds nothing.
        // The action given to Then stays with the tween, so one that had already ended calls it a
        // second time.
        tween.Again(0.2);
        for (var i = 0; i < 4; i++) app.Step(0.08);
        Assert.Equal([0.4f, 0.8f, 1], shares.Select(share => MathF.Round(share, 3)));
        Assert.Equal(endsBefore + 1, ends);
    }

    [Fact]
    public void ARoutineEndsWithItsNode()
    {
        var node = app.Root.Add(new Node("node"));
        IEnumerator<Wait> Steps()
        {
            try
            {
                log.Add("begin");
                yield return Wait.Frame;
                // Hiding the node does not break off the code that is running: the routine goes on
                // to its next yield and is ended there, which runs the finally block.
                node.Active = false;
                log.Add("on to the next wait");
                yield return Wait.Frame;
                log.Add("never");
            }
            finally
            {
                log.Add("end");
            }
        }
        var routine = node.Run(Steps());
        Assert.Equal("begin", Log());
        app.Step(0.01);
        Assert.Equal("on to the next wait, end", Log());
        Assert.True(routine.Ended);
        // On a hidden node a routine has ended before its first line runs.
        Assert.True(node.Run(Steps()).Ended);
        Assert.Equal("", Log());
    }

    [Fact]
    public void ListenersAreSilentWhileHiddenAndLeftOutOnceEnded()
    {
        var signal = new Signal<int>();
        var node = new Node("node");
        // Listen called before the node is shown is silent while it is hidden and comes back with
        // it. Called while it is shown, it ends at the next hide, even in the middle of a Raise,
        // as "left out" shows.
        node.Listen(signal, value => log.Add($"life {value}"));
        node.ListenAlways(signal, value => log.Add($"always {value}"));
        app.Root.Add(node);
        node.Listen(signal, value => { log.Add($"until hide {value}"); node.Active = false; });
        node.Listen(signal, value => log.Add($"left out {value}"));
        signal.Raise(1);
        signal.Raise(2);
        node.Active = true;
        signal.Raise(3);
        Assert.Equal("life 1, always 1, until hide 1, always 2, life 3, always 3", Log());
    }

    [Fact]
    public void GroupsTakeOnePlaceAndOrdersAddUp()
    {
        // "lifted" adds up to 5 + 10 = 15 and so comes after the card at 7. "face" stays within
        // its group; without Group it would stand at 107, above "lifted".
        app.Root.Add(new Node("low") { Order = 5, Children = { new Node("lifted") { Order = 10 } } });
        app.Root.Add(new Node("card") { Order = 7, Group = true, Children = { new Node("face") { Order = 100 }, new Node("back") } });
        app.Root.Add(new Node("flat"));
        var names = app.Stage.Drawn.Select(node => node.Name).Where(name => name.Length > 0).Except(["root", "scenes", "overlay", "tools"]);
        Assert.Equal("flat, low, card, back, face, lifted", string.Join(", ", names));
    }

    [Fact]
    public void PlacesTurnAndScaleThroughTheTree()
    {
        var arm = app.Root.Add(new Node("arm") { Position = new(100, 0), Rotation = 90, Scale = new(2, 2) });
        var hand = arm.Add(new Node("hand") { Position = new(10, 0) });
        // 10 is scaled to 20, turned by 90 degrees to (0, 20) and moved to (100, 20). Setting
        // WorldPosition goes the other way: (0, 40), (40, 0), (20, 0).
        Assert.True(Vector2.Distance(hand.WorldPosition, new(100, 20)) < 0.001f);
        hand.WorldPosition = new(100, 40);
        Assert.True(Vector2.Distance(hand.Position, new(20, 0)) < 0.001f);
    }
}

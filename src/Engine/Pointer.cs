using System.Numerics;

namespace Engine;

/// <summary>A node that can be dragged, or scrolled by dragging what lies in it.</summary>
public interface IDraggable
{
    /// <summary>The pointer has moved far enough; false leaves the drag to a node further up.</summary>
    bool DragBegin(Vector2 at, Vector2 direction);

    void Drag(Vector2 at, Vector2 delta);

    void DragEnd(Vector2 at);
}

/// <summary>A node that takes the mouse wheel for itself and all that lies in it.</summary>
public interface IWheel
{
    void Wheel(float steps);
}

/// <summary>The mouse or finger: finds the topmost touchable node and tells it what happens.</summary>
public sealed class Pointer
{
    /// <summary>Units that the pointer moves before a press becomes a drag.</summary>
    public const float DragDistance = 8;

    /// <summary>
    /// Seconds in which a further press at the same place goes on with a burst, as the second of a double click does: it was meant for what
    /// took the first, and never for what has come in its place since.
    /// </summary>
    public const double SecondPressTime = 0.5;

    private readonly App app;
    private readonly Burst burst;
    private readonly Queue<(Vector2 At, bool Down, float Wheel, bool Shift, bool Lost)> events = new();
    private Node? hovered;
    private IDraggable? dragged;
    private Vector2 pressedAt;
    private bool dragTried;
    // The last press that counted: who took it or left it to a panel, if he still lies there, and as what.
    private Node? taker;
    private string takenAs = "";
    private bool takenSteadily, yielded;
    private Vector2 takenAt;

    internal Pointer(App app)
    {
        this.app = app;
        burst = new(app.Clock);
    }

    /// <summary>The place on the plane.</summary>
    public Vector2 Position { get; private set; }

    public bool Down { get; private set; }

    /// <summary>Shift was held when it did what it is doing.</summary>
    public bool Shift { get; private set; }

    /// <summary>The press is the second of a double click on one node.</summary>
    public bool Second { get; private set; }

    /// <summary>The press has closed an open panel beside it, see <see cref="Node.YieldsToPanels"/>.</summary>
    internal bool ClosedPanel { get; set; }

    /// <summary>The touchable node under the pointer, or none.</summary>
    public Node? Hovered => hovered is { OnStage: true } ? hovered : null;

    /// <summary>The node that was pressed and not released yet.</summary>
    public Node? Pressed { get; private set; }

    /// <summary>A press begins that is not ignored; with the node it meets, or none. Open panels close themselves by it.</summary>
    public Signal<Node?> PressBegan { get; } = new();

    /// <summary>Tells the pointer's state; the next frame acts on it. Short clicks are kept.</summary>
    public void Feed(Vector2 at, bool down, float wheel = 0) => events.Enqueue((at, down, wheel, app.Keyboard.Shift, false));

    /// <summary>Another program takes the pointer away: what is pressed is let go, and nothing is clicked by that.</summary>
    public void Lose() => events.Enqueue((default, false, 0, false, true));

    /// <summary>Presses the middle of a node and releases it, exactly as by hand. Fails when something else lies there.</summary>
    public void Tap(Node node)
    {
        var at = Reach(node);
        Handle(at, true, 0);
        Handle(at, false, 0);
    }

    /// <summary>Presses the middle of a node and keeps it pressed.</summary>
    public void Hold(Node node) => Handle(Reach(node), true, 0);

    /// <summary>A press that meets a node at this point does nothing: it goes on with a burst, and was not meant for it.</summary>
    public bool Ignores(Node? met, Vector2 at)
    {
        var same = met != null && met == taker && met.Meaning == takenAs;
        // What left the press to a panel lay there all the time: only the second of a double click is not meant for it.
        var steady = same && yielded || takenSteadily && met is { Steady: true };
        return FollowsAnother(at, steady) && !(met?.TakesSecondPress ?? same && !yielded);
    }

    /// <summary>Releases the pointer where it is.</summary>
    public void Release() => Handle(Position, false, 0);

    /// <summary>Presses at a point, moves to another and releases there.</summary>
    public void Swipe(Vector2 from, Vector2 to, int steps = 8)
    {
        Handle(from, true, 0);
        for (var i = 1; i <= steps; i++) Handle(Vector2.Lerp(from, to, (float)i / steps), true, 0);
        Handle(to, false, 0);
    }

    /// <summary>
    /// A node has left the stage, or stands for something else now: no second press is meant for what lies in it. A button whose text has
    /// changed need not tell.
    /// </summary>
    public void Forget(Node branch)
    {
        if (branch.IsAbove(taker)) taker = null;
    }

    internal void Step()
    {
        while (events.TryDequeue(out var next))
        {
            if (!next.Lost) Handle(next.At, next.Down, next.Wheel, next.Shift);
            else if (Down) Lift(clicks: false);
        }
        if (Pressed is { OnStage: false }) Pressed = null;
    }

    private Vector2 Reach(Node node)
    {
        if (!node.OnStage) throw new InvalidOperationException($"{node.Path} cannot be pressed: it is not on the stage.");
        var at = node.ToWorld(node.TouchArea.Middle);
        var met = app.Stage.At(at);
        if (met == node && !Ignores(node, at)) return at;
        var there = met == null ? "nothing touchable is there"
            : met == node ? "another node was pressed there just now"
            : met.Path + " lies there";
        throw new InvalidOperationException($"{node.Path} cannot be pressed at {at.X:0}, {at.Y:0}: {there}.");
    }

    private void Handle(Vector2 at, bool down, float wheel, bool shift = false)
    {
        var delta = at - Position;
        Position = at;
        Shift = shift;
        if (!down && !Down) Hover(app.Stage.At(at));
        if (wheel != 0) WheelAbove(app.Stage.At(at))?.Wheel(wheel);
        if (down && !Down) Press();
        else if (Down)
        {
            // A quick finger may move and let go between two frames.
            if (delta != Vector2.Zero) Move(delta);
            if (!down) Lift();
        }
    }

    private bool FollowsAnother(Vector2 at, bool steady = false) => burst.GoesOn(steady) && Vector2.Distance(at, takenAt) < DragDistance;

    private static IWheel? WheelAbove(Node? node) => node?.Above<IWheel>();

    private void Press()
    {
        Down = true;
        pressedAt = Position;
        dragTried = false;
        var node = app.Stage.At(Position);
        Hover(node);
        if (Ignores(node, Position))
        {
            burst.Press();
            return;
        }
        ClosedPanel = false;
        PressBegan.Raise(node);
        if (node is not { OnStage: true }) return;
        yielded = ClosedPanel && node.YieldsToPanels;
        Second = node == taker && FollowsAnother(Position);
        taker = node;
        takenAs = node.Meaning;
        takenSteadily = node.Steady;
        takenAt = Position;
        burst.Begin();
        if (yielded) return;
        Pressed = node;
        node.Press(true, false);
    }

    private void Move(Vector2 delta)
    {
        if (dragged != null)
        {
            dragged.Drag(Position, delta);
            return;
        }
        if (dragTried || Vector2.Distance(Position, pressedAt) < DragDistance) return;
        dragTried = true;
        for (var node = Pressed; node != null; node = node.Parent)
        {
            if (node is not IDraggable draggable || !draggable.DragBegin(pressedAt, Position - pressedAt)) continue;
            dragged = draggable;
            burst.End();
            // Who scrolls a list does not press the row under the finger.
            if (node != Pressed)
            {
                Pressed!.Press(false, false);
                Pressed = null;
            }
            draggable.Drag(Position, Position - pressedAt);
            return;
        }
    }

    private void Lift(bool clicks = true)
    {
        Down = false;
        var drag = dragged;
        dragged = null;
        drag?.DragEnd(Position);
        var node = Pressed;
        Pressed = null;
        if (node is { OnStage: true }) node.Press(false, clicks && drag == null && app.Stage.At(Position) == node);
        Hover(app.Stage.At(Position));
    }

    private void Hover(Node? node)
    {
        if (node == hovered) return;
        var before = hovered;
        hovered = node;
        if (before is { OnStage: true }) before.HoverChanged(false);
        node?.HoverChanged(true);
    }
}

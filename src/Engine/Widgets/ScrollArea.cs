using System.Numerics;

namespace Engine;

/// <summary>A window onto content that is larger than it: dragged, thrown and turned by the wheel. Its size is the window.</summary>
/// <remarks>Put children into <see cref="Body"/>; place 0 there is the upper left corner of the window at rest.</remarks>
public class ScrollArea : Node, IDraggable, IWheel
{
    private const float Friction = 4;
    private const float Pull = 12;
    private const float WheelStep = 60;

    private float speed;
    private float? target;
    private bool dragging;
    private float lastMove;

    /// <param name="horizontal">Scrolls sideways; otherwise up and down.</param>
    public ScrollArea(bool horizontal = false)
    {
        Horizontal = horizontal;
        Clip = true;
        Touchable = true;
        Add(Body);
    }

    public bool Horizontal { get; }

    public override Vector2 Size
    {
        get => base.Size;
        set
        {
            base.Size = value;
            Place();
        }
    }

    /// <summary>Carries the content and moves with it.</summary>
    public Node Body { get; } = new("body");

    /// <summary>How far the content reaches along the way; measured from the body's children when not set.</summary>
    public float? Length { get; set; }

    /// <summary>Units of content before the window's edge.</summary>
    public float Offset { get; private set; }

    /// <summary>The largest offset at rest.</summary>
    public float MaxOffset => Math.Max(0, (Length ?? Measure()) - Window);

    /// <summary>Raised whenever the content has moved.</summary>
    public Signal Moved { get; } = new();

    /// <summary>The length of the window along the way.</summary>
    protected float Window => Horizontal ? Size.X : Size.Y;

    /// <summary>Jumps to an offset, 0 without one; what is seen there is seen whole.</summary>
    public void Reset(float offset = 0)
    {
        if (OnStage) App.Stage.Hold();
        speed = 0;
        target = null;
        MoveTo(Math.Clamp(offset, 0, MaxOffset));
    }

    /// <summary>Glides to an offset.</summary>
    public void ScrollTo(float offset)
    {
        speed = 0;
        target = Math.Clamp(offset, 0, MaxOffset);
    }

    /// <summary>Glides until a node lies in the middle of the window; <paramref name="atOnce"/> jumps.</summary>
    public void CenterOn(Node node, bool atOnce = false)
    {
        var middle = Body.ToLocal(node.ToWorld(node.Bounds.Middle));
        var offset = (Horizontal ? middle.X : -middle.Y) - Window / 2;
        if (atOnce) Reset(offset);
        else ScrollTo(offset);
    }

    bool IDraggable.DragBegin(Vector2 at, Vector2 direction)
    {
        // A drag across the way belongs to someone further up.
        if (MaxOffset <= 0 || Math.Abs(Along(direction)) < Math.Abs(Horizontal ? direction.Y : direction.X)) return false;
        dragging = true;
        speed = 0;
        target = null;
        lastMove = 0;
        return true;
    }

    void IDraggable.Drag(Vector2 at, Vector2 delta)
    {
        var move = Along(delta) / (Horizontal ? WorldScale.X : WorldScale.Y);
        // Beyond its ends the content follows half as fast.
        if (Offset + move < 0 || Offset + move > MaxOffset) move /= 2;
        lastMove += move;
        MoveTo(Offset + move);
    }

    void IDraggable.DragEnd(Vector2 at) => dragging = false;

    void IWheel.Wheel(float steps) => ScrollTo((target ?? Offset) - steps * WheelStep);

    protected override void OnShow() => Place();

    protected override void OnFrame()
    {
        var time = App.Clock.RealDelta;
        if (time <= 0) return;
        if (dragging)
        {
            speed = speed * 0.5f + lastMove / time * 0.5f;
            lastMove = 0;
            return;
        }
        var end = Math.Clamp(Offset, 0, MaxOffset);
        if (end != Offset)
        {
            target = end;
            speed = 0;
        }
        if (target is { } goal)
        {
            var left = (goal - Offset) * MathF.Exp(-Pull * time);
            if (Math.Abs(left) < 0.3f)
            {
                left = 0;
                target = null;
            }
            MoveTo(goal - left);
        }
        else if (Math.Abs(speed) > 5)
        {
            MoveTo(Offset + speed * time);
            speed *= MathF.Exp(-Friction * time);
        }
        else
        {
            speed = 0;
        }
    }

    /// <summary>The content has a new place.</summary>
    protected virtual void OnMoved() => Moved.Raise();

    private Vector2 WorldScale => new(new Vector2(World.M11, World.M12).Length(), new Vector2(World.M21, World.M22).Length());

    private float Along(Vector2 way) => Horizontal ? -way.X : way.Y;

    private void MoveTo(float offset)
    {
        if (offset == Offset) return;
        Offset = offset;
        Place();
        OnMoved();
    }

    private void Place()
    {
        var corner = new Vector2(Bounds.Low.X, Bounds.High.Y);
        Body.Position = corner + (Horizontal ? new Vector2(-Offset, 0) : new Vector2(0, Offset));
    }

    private float Measure()
    {
        float length = 0;
        foreach (var child in Body.Children)
        {
            if (!child.Active) continue;
            var box = child.Bounds;
            length = Math.Max(length, Horizontal ? child.X + box.High.X * child.Scale.X : -child.Y - box.Low.Y * child.Scale.Y);
        }
        return length;
    }
}

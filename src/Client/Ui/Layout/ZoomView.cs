using System.Numerics;

namespace Client.Ui;

/// <summary>A picture that can be looked at closely: the wheel zooms, the pointer drags.</summary>
public class ZoomView : Node, IDraggable, IWheel
{
    private const float MinScale = 1, MaxScale = 5, WheelStep = 0.25f;
    private static readonly Vector2 MoveLimit = new(30, 250);

    private readonly Node picture;

    public ZoomView(Node picture, Vector2 size)
    {
        this.picture = Add(picture);
        Size = size;
        Touchable = true;
    }

    public float Zoom => picture.Scale.X;

    protected override void OnShow()
    {
        picture.Position = Vector2.Zero;
        picture.Scale = Vector2.One;
    }

    bool IDraggable.DragBegin(Vector2 at, Vector2 direction) => true;

    void IDraggable.Drag(Vector2 at, Vector2 delta) => Move(picture.Position + delta);

    void IDraggable.DragEnd(Vector2 at) { }

    void IWheel.Wheel(float steps)
    {
        // What lies under the pointer stays there.
        var under = ToLocal(App.Pointer.Position);
        var scale = Math.Clamp(Zoom + steps * WheelStep, MinScale, MaxScale);
        var place = under + (picture.Position - under) * (scale / Zoom);
        picture.Scale = new(scale);
        Move(place);
    }

    // The middle part of the picture never leaves the view whole.
    private void Move(Vector2 place)
    {
        var reach = MoveLimit * Zoom + Size / 2;
        picture.Position = Vector2.Clamp(place, -reach, reach);
    }
}

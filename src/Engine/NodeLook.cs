using System.Numerics;

namespace Engine;

/// <summary>Fills a whole branch with one colour, keeping its shape.</summary>
public enum Fill : byte { None, White, Black }

public partial class Node
{
    private int order;
    private bool group;
    private Vector2 size;

    /// <summary>The place of the node's point, counted from the parent's point; y is up.</summary>
    public Vector2 Position { get; set; }

    public float X { get => Position.X; set => Position = new(value, Position.Y); }

    public float Y { get => Position.Y; set => Position = new(Position.X, value); }

    /// <summary>Degrees, anticlockwise.</summary>
    public float Rotation { get; set; }

    public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>The box in units; pictures and labels know theirs.</summary>
    public virtual Vector2 Size
    {
        get => size;
        set => size = value;
    }

    public virtual float Width { get => Size.X; set => Size = new(value, Size.Y); }

    public virtual float Height { get => Size.Y; set => Size = new(Size.X, value); }

    /// <summary>Where in its box the node's point lies: (0, 0) lower left, (1, 1) upper right.</summary>
    public Vector2 Pivot { get; set; } = new(0.5f, 0.5f);

    /// <summary>Added to the parent's; higher is drawn later and pressed first. Equal orders keep the tree's order.</summary>
    public int Order
    {
        get => order;
        set
        {
            if (order == value) return;
            order = value;
            StructureChanged();
        }
    }

    /// <summary>Sorts all below it inside itself and takes one place outside, like a card or a popup.</summary>
    public bool Group
    {
        get => group;
        set
        {
            if (group == value) return;
            group = value;
            StructureChanged();
        }
    }

    /// <summary>Multiplies down the tree.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Multiplies down the tree.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Shows the node and all below it as a white or black shape.</summary>
    public Fill Fill { get; set; }

    /// <summary>Cuts the children to the node's upright box.</summary>
    public bool Clip { get; set; }

    /// <summary>Escapes the clipping of its parents up to the enclosing group.</summary>
    public bool Unclipped { get; set; }

    /// <summary>Takes presses, at any alpha.</summary>
    public bool Touchable { get; set; }

    /// <summary>The box around the node's point, in its own coordinates.</summary>
    public Box Bounds
    {
        get
        {
            var box = Size;
            var low = -box * Pivot;
            return new(low, low + box);
        }
    }

    /// <summary>The node's point on the plane.</summary>
    public Vector2 WorldPosition
    {
        get => ToWorld(Vector2.Zero);
        set => Position = Parent == null ? value : Parent.ToLocal(value);
    }

    public Vector2 ToWorld(Vector2 point) => Vector2.Transform(point, WorldMatrix());

    /// <summary>A point of the plane in this node's coordinates.</summary>
    public Vector2 ToLocal(Vector2 point) => Matrix3x2.Invert(WorldMatrix(), out var back) ? Vector2.Transform(point, back) : Vector2.Zero;

    /// <summary>What a drawing node puts on the stage. Called every frame it can be seen.</summary>
    protected virtual void OnDraw(Painter painter) { }

    // Set by the stage each frame, in tree order, so that parents are always done.
    internal Matrix3x2 World;
    internal Color WorldTint;
    internal Box WorldClip;
    internal Fill WorldFill;
    internal Box GroupClip;
    internal bool WorldDeaf;

    internal void Draw(Painter painter)
    {
        if (WorldTint.A <= 0.001f) return;
        painter.Begin(this);
        OnDraw(painter);
    }

    internal void Place(Node? parent)
    {
        var local = LocalMatrix();
        if (parent == null)
        {
            World = local;
            WorldTint = Tint with { A = Tint.A * Alpha };
            WorldClip = GroupClip = Box.Everything;
            WorldFill = Fill;
            WorldDeaf = Deaf;
            return;
        }
        World = local * parent.World;
        WorldTint = parent.WorldTint * Tint;
        WorldTint = WorldTint with { A = WorldTint.A * Alpha };
        WorldFill = Fill == Fill.None ? parent.WorldFill : Fill;
        WorldClip = Unclipped
            ? parent.GroupClip
            : parent.Clip ? parent.WorldClip.Cut(parent.Bounds.Transform(parent.World)) : parent.WorldClip;
        GroupClip = Group ? WorldClip : parent.GroupClip;
        WorldDeaf = Deaf || parent.WorldDeaf;
    }

    private Matrix3x2 LocalMatrix()
    {
        var position = Position;
        var scale = Scale;
        if (Rotation == 0) return new(scale.X, 0, 0, scale.Y, position.X, position.Y);
        var (sin, cos) = MathF.SinCos(Rotation * (MathF.PI / 180));
        return new(cos * scale.X, sin * scale.X, -sin * scale.Y, cos * scale.Y, position.X, position.Y);
    }

    private Matrix3x2 WorldMatrix()
    {
        var matrix = LocalMatrix();
        for (var node = Parent; node != null; node = node.Parent) matrix *= node.LocalMatrix();
        return matrix;
    }

    private void StructureChanged() => app?.Stage.Changed();
}

using System.Numerics;

namespace Engine;

/// <summary>A picture by name. Its size is known at once; its pixels come later.</summary>
public sealed class Picture
{
    internal static readonly Picture None = new("", Vector2.Zero);

    internal Picture(string name, Vector2 size)
    {
        Name = name;
        Size = size;
    }

    public string Name { get; }

    /// <summary>The natural size in units of the plane; nothing for an unknown name.</summary>
    public Vector2 Size { get; }

    /// <summary>It can be drawn now. Without a window, or with nothing to draw, it always is.</summary>
    public bool Ready { get; internal set; } = true;
}

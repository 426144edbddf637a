namespace Engine;

/// <summary>One texture of the graphics card that holds many pictures.</summary>
public sealed class Page(int size)
{
    /// <summary>Width and height in pixels.</summary>
    public int Size { get; } = size;

    /// <summary>The graphics card's number for it; 0 while there is no window.</summary>
    public uint Id { get; internal set; }
}

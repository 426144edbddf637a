using Raylib_cs;

namespace Engine;

/// <summary>One texture of the graphics card that holds many pictures.</summary>
public sealed class Page(int size)
{
    /// <summary>Width and height of the largest pages, in pixels.</summary>
    public const int Side = 4096;

    // The upper outline of what is taken, from left to right: rectangles are put where it is lowest.
    private readonly List<(int X, int Y, int Width)> skyline = [(0, 0, size)];

    public int Size { get; } = size;

    /// <summary>The graphics card's number for it; 0 while there is no window.</summary>
    public uint Id { get; private set; }

    /// <summary>Something was drawn from it since its set last looked.</summary>
    internal bool Drawn { get; set; }

    /// <summary>Something was on its way to it since then.</summary>
    internal bool Awaited { get; set; }

    /// <summary>The real time until which its pictures must stay.</summary>
    internal double KeptUntil { get; set; }

    /// <summary>Finds room for a rectangle.</summary>
    internal bool TryTake(int width, int height, out int x, out int y)
    {
        int best = -1, bestEnd = int.MaxValue, bestWidth = int.MaxValue;
        x = y = 0;
        for (var i = 0; i < skyline.Count; i++)
        {
            if (!FitsAt(i, width, height, out var top)) continue;
            if (top + height > bestEnd || top + height == bestEnd && skyline[i].Width >= bestWidth) continue;
            best = i;
            bestEnd = top + height;
            bestWidth = skyline[i].Width;
            (x, y) = (skyline[i].X, top);
        }
        if (best < 0) return false;
        Awaited = true;
        skyline.Insert(best, (x, y + height, width));
        for (var i = best + 1; i < skyline.Count;)
        {
            var (left, top, wide) = skyline[i];
            var covered = x + width - left;
            if (covered <= 0) break;
            skyline.RemoveAt(i);
            if (covered >= wide) continue;
            skyline.Insert(i, (left + covered, top, wide - covered));
            break;
        }
        return true;
    }

    /// <summary>Puts premultiplied pixels at a place. Only for games with a window.</summary>
    internal unsafe void Write(int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        Open();
        fixed (byte* data = pixels) Rlgl.UpdateTexture(Id, x, y, width, height, PixelFormat.UncompressedR8G8B8A8, data);
    }

    /// <summary>Makes the texture, unless it is there.</summary>
    internal unsafe void Open()
    {
        if (Id != 0) return;
        Id = Rlgl.LoadTexture(null, Size, Size, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
    }

    /// <summary>Gives the texture back.</summary>
    internal void Free()
    {
        if (Id != 0) Rlgl.UnloadTexture(Id);
        Id = 0;
        Empty();
    }

    /// <summary>Lets the page be filled anew.</summary>
    internal void Empty()
    {
        skyline.Clear();
        skyline.Add((0, 0, Size));
    }

    private bool FitsAt(int first, int width, int height, out int top)
    {
        top = 0;
        if (skyline[first].X + width > Size) return false;
        for (int i = first, left = width; left > 0; left -= skyline[i++].Width)
        {
            top = Math.Max(top, skyline[i].Y);
            if (top + height > Size) return false;
        }
        return true;
    }
}

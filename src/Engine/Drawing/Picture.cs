using System.Numerics;

namespace Engine;

/// <summary>A picture by name. Its size is known at once; its pixels come later.</summary>
public sealed class Picture
{
    internal static readonly Picture None = new(null, "", Vector2.Zero);

    private readonly Pictures? owner;

    internal Picture(Pictures? owner, string name, Vector2 size)
    {
        this.owner = owner;
        Name = name;
        Size = size;
    }

    public string Name { get; }

    /// <summary>The natural size in units of the plane; nothing for an unknown name.</summary>
    public Vector2 Size { get; }

    /// <summary>It can be drawn now. Without a window, or with nothing to draw, it always can. Who waits for it brings it too.</summary>
    public bool Ready
    {
        get
        {
            if (owner is not { HasWindow: true } || Drawing == null) return true;
            Ask();
            return Patches.Length > 0 || Broken;
        }
    }

    /// <summary>What it shows; nothing for a picture that draws nothing.</summary>
    internal Drawing? Drawing { get; init; }

    /// <summary>The share of the window's resolution in which it is drawn; soft pictures need less.</summary>
    internal float Detail { get; init; } = 1;

    /// <summary>It goes with the scene that asked for it.</summary>
    internal bool OfScene { get; init; }

    /// <summary>What comes with it: the first blink must not wait for closed eyes.</summary>
    internal IReadOnlyList<Picture> Companions { get; init; } = [];

    /// <summary>The same picture in full, half and quarter size.</summary>
    internal Patch[] Patches { get; set; } = [];

    /// <summary>For which resolution of the window the patches were made.</summary>
    internal int Edition { get; set; } = -1;

    internal bool Loading { get; set; }

    internal bool Broken { get; set; }

    /// <summary>How much larger than its own size it is shown.</summary>
    internal float Enlarged { get; set; } = 1;

    /// <summary>Brings it before it is first drawn.</summary>
    public void Prepare()
    {
        if (owner is { HasWindow: true }) Ask();
    }

    /// <summary>Chooses the patch for a number of pixels a unit, or none while nothing has arrived.</summary>
    internal bool TryPatch(float density, float stretch, out Patch patch)
    {
        if (stretch > Enlarged * 1.3f && Enlarged < 4)
        {
            // The room of a lasting picture is never free again, so it grows in few steps.
            Enlarged = OfScene ? Math.Min(MathF.Ceiling(stretch * 2) / 2, 4) : stretch > 2 ? 4 : 2;
            Edition = -1;
        }
        Ask();
        patch = default;
        if (Patches.Length == 0) return false;
        var level = Patches.Length - 1;
        while (level > 0 && Patches[level].Density < density * 0.95f) level--;
        patch = Patches[level];
        return true;
    }

    internal void Ask()
    {
        if (!Loading && !Broken && Drawing != null && Edition != owner!.Edition) owner.Load(this);
    }
}

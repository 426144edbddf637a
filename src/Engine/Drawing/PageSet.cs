namespace Engine;

/// <summary>Pages that are filled together and freed together.</summary>
/// <param name="first">The side of the first page.</param>
/// <param name="further">That of those that follow, unless a picture needs more.</param>
/// <param name="evict">Told of a page that is filled anew; without it, none is.</param>
internal sealed class PageSet(int first, int further, Action<Page>? evict = null)
{
    // So many pages hold any one screen. Their textures outlast the scene: in software a new one costs several frames.
    internal const int Usual = 8;

    // Seconds after which the pictures of a page may have to come again: those of a show that is over, and those that were never shown.
    private const double AfterDrawn = 3, AfterAwaited = 30;

    private readonly List<Page> pages = [];
    private double now;

    /// <summary>Finds room for a rectangle. When all pages are full, one that is no longer seen is taken, or else a new one.</summary>
    public Page Take(int width, int height, out int x, out int y)
    {
        foreach (var page in pages)
            if (page.TryTake(width, height, out x, out y)) return page;
        var empty = Recycle(Math.Max(width, height)) ?? Add(Math.Max(width, height));
        return empty.TryTake(width, height, out x, out y)
            ? empty
            : throw new ArgumentException($"A picture of {width} x {height} pixels is larger than a page.");
    }

    /// <summary>Makes one of the usual pages before it is needed, if any is missing.</summary>
    public void Reserve()
    {
        if (pages.Count < Usual) Add(0).Open();
    }

    /// <summary>Notes which pages are in use; once a frame.</summary>
    public void Look(double realTime)
    {
        now = realTime;
        foreach (var page in pages)
        {
            if (page.Awaited || page.Drawn) page.KeptUntil = now + (page.Awaited ? AfterAwaited : AfterDrawn);
            page.Awaited = page.Drawn = false;
        }
    }

    /// <summary>Makes all room free again.</summary>
    public void Empty()
    {
        FreeFrom(Usual);
        foreach (var page in pages) page.Empty();
    }

    public void Free() => FreeFrom(0);

    // Never the first: it has what a scene asked for before it was shown, and that must be there at any time.
    private Page? Recycle(int side)
    {
        if (evict == null || pages.Count < Usual) return null;
        var stale = pages.Skip(1).Where(page => page.Size >= side && !page.Awaited && !page.Drawn && page.KeptUntil < now)
            .MinBy(page => page.KeptUntil);
        if (stale == null) return null;
        evict(stale);
        stale.Empty();
        return stale;
    }

    private Page Add(int side)
    {
        pages.Add(new(Math.Clamp(side, pages.Count == 0 ? first : further, Page.Side)));
        return pages[^1];
    }

    private void FreeFrom(int kept)
    {
        for (; pages.Count > kept; pages.RemoveAt(kept)) pages[kept].Free();
    }
}

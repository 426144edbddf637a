namespace Engine;

/// <summary>Pages that are filled together and freed together.</summary>
/// <param name="first">The side of the first page.</param>
/// <param name="further">That of those that follow, unless a picture needs more.</param>
internal sealed class PageSet(int first, int further)
{
    private readonly List<Page> pages = [];

    /// <summary>Finds room for a rectangle; a new page begins when all are full.</summary>
    public Page Take(int width, int height, out int x, out int y)
    {
        foreach (var page in pages)
            if (page.TryTake(width, height, out x, out y)) return page;
        var added = new Page(Math.Clamp(Math.Max(width, height), pages.Count == 0 ? first : further, Page.Side));
        pages.Add(added);
        if (!added.TryTake(width, height, out x, out y)) throw new ArgumentException($"A picture of {width} x {height} pixels is larger than a page.");
        return added;
    }

    /// <summary>Makes all room free again. Some textures stay: in software a new one costs several frames.</summary>
    public void Empty(int kept)
    {
        for (; pages.Count > kept; pages.RemoveAt(kept)) pages[kept].Free();
        foreach (var page in pages) page.Empty();
    }

    public void Free() => Empty(0);
}

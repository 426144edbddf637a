namespace Engine;

/// <summary>Pages that are filled together and freed together.</summary>
internal sealed class PageSet
{
    private readonly List<Page> pages = [];

    /// <summary>Finds room for a rectangle; a new page begins when all are full.</summary>
    public Page Take(int width, int height, out int x, out int y)
    {
        foreach (var page in pages)
            if (page.TryTake(width, height, out x, out y)) return page;
        var added = new Page();
        pages.Add(added);
        if (!added.TryTake(width, height, out x, out y)) throw new ArgumentException($"A picture of {width} x {height} pixels is larger than a page.");
        return added;
    }

    public void Free()
    {
        foreach (var page in pages) page.Free();
        pages.Clear();
    }
}

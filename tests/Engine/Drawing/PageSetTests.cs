namespace Tests;

public class PageSetTests
{
    [Fact]
    public void AFullSetTakesThePageThatIsNoLongerSeenAndNoOther()
    {
        var evicted = new List<Page>();
        var set = new PageSet(64, 64, evicted.Add);
        Page Take() => set.Take(64, 64, out _, out _);
        var pages = Enumerable.Range(0, PageSet.Usual).Select(_ => Take()).ToList();
        set.Look(0);
        // The first and the second were shown, the third still is, the others wait for their moment.
        pages[0].Drawn = pages[1].Drawn = pages[2].Drawn = true;
        set.Look(1);
        pages[2].Drawn = true;
        set.Look(10);
        Assert.Same(pages[1], Take());
        Assert.DoesNotContain(Take(), pages);
        Assert.Equal([pages[1]], evicted);
    }
}

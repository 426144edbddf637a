/*
 * Checks the way from SVG text to pixels and on to the cache on disk. Drawing wraps a piece of SVG
 * in a box of 20 by 20, Raster.Draw paints it, and PictureCache keeps and finds the result in a
 * temporary folder that goes with the test. The cache tests look through Kept at the files
 * themselves, to age, cut or count them.
 */
using System.Text;

namespace Tests;

public sealed class RasterTests : IDisposable
{
    private const string Red = """<rect width="20" height="20" fill="#F00"/>""";

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("pictures");

    public void Dispose() => folder.Delete(true);

    /// <summary>
    /// The colours are red, green, blue and alpha, with the alpha already multiplied in: blue at
    /// half opacity is 00008080. In the gradient, the centre of pixel 10 lies at (10.5 - 6) / 9 =
    /// 0.5, hence 80 in red.
    /// </summary>
    [Theory]
    [InlineData(Red, "FF0000FF")]
    [InlineData("""<g fill="#00F" fill-opacity=".5"><circle cx="10" cy="10" r="5"/></g>""", "00008080")]
    [InlineData($"""<g opacity=".5">{Red}{Red}</g>""", "80000080")]
    [InlineData($"""<g display="none">{Red}</g>""", "00000000")]
    [InlineData("""<path d="M0 10H20" stroke="#0F0" stroke-width="4"/>""", "00FF00FF")]
    [InlineData("""<path d="M0 0H20V20H0ZM5 5H15V15H5Z" fill-rule="evenodd"/>""", "00000000")]
    [InlineData($"""<clipPath id="c"><rect width="5" height="20"/></clipPath><g clip-path="url(#c)">{Red}</g>""", "00000000")]
    [InlineData("""<defs><rect id="r" width="2" height="2"/></defs><use href="#r" x="4" y="4" transform="scale(2)" fill="#FFF"/>""",
        "FFFFFFFF")]
    [InlineData($"""<mask id="m"><rect width="20" height="20" fill="#808080"/></mask><g mask="url(#m)">{Red}</g>""", "80000080")]
    [InlineData("""
        <linearGradient id="g"><stop stop-color="#000"/><stop offset="1" stop-color="#F00"/></linearGradient>
        <rect x="6" width="9" height="20" fill="url(#g)"/>
        """, "800000FF")]
    [InlineData("""
        <filter id="f" filterUnits="userSpaceOnUse" width="20" height="20"><feGaussianBlur stdDeviation="2"/></filter>
        <rect width="10.5" height="20" fill="#F00" filter="url(#f)"/>
        """, "80000080")]
    public void TheMiddleOfAPictureHasTheColourThatItsTextSays(string content, string expected)
    {
        using var raster = Raster.Draw(Drawing(content), 1);
        // A raster may be smaller than the box and start elsewhere, so the middle is moved into
        // its own coordinates; outside of it, the pixel counts as empty.
        var (x, y) = (10 - raster.Left, 10 - raster.Top);
        var pixel = x >= 0 && x < raster.Width && y >= 0 && y < raster.Height ? raster.Row(y)[x] : 0;
        foreach (var (wanted, got) in Convert.FromHexString(expected).Zip(BitConverter.GetBytes(pixel)))
            Assert.InRange(got, wanted - 3, wanted + 3);
    }

    [Fact]
    public void WhatCannotBeDrawnIsNamed() =>
        Assert.Contains("text", Assert.Throws<FormatException>(() => Raster.Draw(Drawing("<text>7</text>"), 1)).Message);

    [Fact]
    public void EveryPictureOfTheContentCanBeDrawn()
    {
        var content = new Content();
        Assert.All(content.In("").Where(name => name.EndsWith(".svg")), name =>
        {
            // Hidden parts are made visible, so that elements within them have to be readable too.
            var shown = Encoding.UTF8.GetBytes(content.ReadText(name).Replace("display=\"none\"", ""));
            using var picture = new SvgPicture(new(shown));
        });
    }

    [Fact]
    public void AFullCacheLosesWhatWasUsedLongestAgo()
    {
        var drawings = Enumerable.Range(0, 5).Select(number => Drawing($"{Red}<!-- {number} -->")).ToList();
        using var raster = Raster.Draw(drawings[0], 1);
        new PictureCache(new(folder.FullName)).Keep(drawings[0], 1, raster);
        // There is room for four and a half files of this size, so the fifth picture pushes one
        // out. The comments in the drawings make them differ while their pixels stay the same.
        var cache = new PictureCache(new(folder.FullName, bound: Kept[0].Length * 9 / 2));
        foreach (var drawing in drawings[1..])
        {
            // Ageing all files by a minute per round puts their times clearly apart. Drawing 0 is
            // found again each round and stays; drawing 1, never used after it was kept, is the
            // one to go.
            foreach (var file in Kept) file.LastWriteTimeUtc -= TimeSpan.FromMinutes(1);
            using var used = cache.Find(drawings[0], 1);
            Assert.Equal(raster.Pixels, used!.Pixels);
            cache.Keep(drawing, 1, raster);
        }
        Assert.Equal([true, false, true, true, true], drawings.Select(drawing => cache.Has(drawing, 1)));
    }

    [Fact]
    public void ADamagedFileCountsAsMissing()
    {
        var cache = new PictureCache(new(folder.FullName));
        var drawing = Drawing(Red);
        using var raster = Raster.Draw(drawing, 1);
        cache.Keep(drawing, 1, raster);
        using (var file = Kept[0].OpenWrite()) file.SetLength(file.Length / 2);
        Assert.Null(cache.Find(drawing, 1));
    }

    [Fact]
    public void APictureThatTheDiskHasNoRoomForLeavesNothingOnIt()
    {
        const string full = "/dev/full";
        if (!File.Exists(full)) return;
        var cache = new PictureCache(new(folder.FullName));
        var drawing = Drawing(Red);
        using var raster = Raster.Draw(drawing, 1);
        cache.Keep(drawing, 1, raster);
        // The first Keep serves to learn the file's path. A link to the full device then takes the
        // name under which this thread writes, so the second Keep runs out of room.
        var path = Kept[0].FullName;
        cache.Remove(drawing, 1);
        File.CreateSymbolicLink($"{path}.{Environment.CurrentManagedThreadId}-{Environment.ProcessId}", full);
        Assert.Throws<IOException>(() => cache.Keep(drawing, 1, raster));
        Assert.Empty(Kept);
    }

    /// <summary>
    /// Reads the folder anew at each use, so it shows what is on the disk at that moment.
    /// </summary>
    private FileInfo[] Kept => folder.GetFiles("*", SearchOption.AllDirectories);

    private static Drawing Drawing(string content) =>
        new(new(() => Encoding.UTF8.GetBytes($"""<svg viewBox="0 0 20 20">{content}</svg>""")));
}

/*
 * Checks that generated art is repeatable and consistent with its animation clips, and that a
 * drawing is compared by the shape of its outlines and not by their spelling.
 */
using System.Text.Json.Nodes;
using Work.Art.Sets;

namespace Tests;

public class ArtKitTests
{
    [Fact]
    public void ASymbolDrawnTwiceIsTheSameAndItsClipsFitItsLayers()
    {
        var carp = Assert.Single(new Sample().Make("carp"));

        Assert.Equal(carp.Svg, new Sample().Make("carp")[0].Svg);
        Assert.All(carp.Svg.Split('\n', StringSplitOptions.RemoveEmptyEntries), line => Assert.Single(line, '<'));
        Assert.Equal(1.2f, Engine.Clips.Read(carp.OwnClips!, "carp").Find("win")!.Length);
        var moved = JsonNode.Parse(carp.OwnClips!)!["win"]!["tracks"]!.AsObject().Select(track => track.Key).ToList();
        Assert.Contains("life-1", moved);
        // A track whose layer is absent from the picture would have nothing to move.
        Assert.All(moved, layer => Assert.Contains($"data-layer=\"{layer}\"", carp.Svg));
    }

    /// <summary>
    /// The first row is the stored outline in absolute numbers: 10 + 20 = 30 across and 10 + 30.5 =
    /// 40.5 down. A step of 30.6 or another fill makes it different.
    /// </summary>
    [Theory]
    [InlineData("M10 10L30 10L30 40.5Z", "red", true)]
    [InlineData("m10 10l20 0l0 30.5z", "red", true)]
    [InlineData("m10 10l20 0 0 30.6z", "red", false)]
    [InlineData("m10 10l20 0 0 30.5z", "blue", false)]
    public void OnlyTheSpellingOfItsOutlinesLeavesAPictureTheSame(string outline, string fill, bool isSame)
    {
        var drawing = new Work.Art.Drawing("art/sail", "M0 0", """<path d="m10 10l20 0 0 30.5z" fill="red"/>""", new(), null);

        Assert.Equal(isSame, drawing.IsSameAs($"""<path d="{outline}" fill="{fill}"/>"""));
    }
}

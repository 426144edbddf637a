/*
 * Checks what the stage sends to be drawn, by geometry instead of pixels: a test hangs nodes under
 * the app's root, lets the stage draw into the painter, then reads the painter's vertices, quads
 * or the summed area. Two tests stop earlier, at the size of a prepared frame and at the layers
 * read from a figure's SVG. The last one runs whole frames and counts what they allocate.
 */
using Client;
using Client.Start;

namespace Tests;

public class DrawingTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so app and painter start empty and nothing
    /// drawn by one case reaches the next.
    /// </summary>
    private readonly App app = new();
    private readonly Painter painter = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(0, 0, 0, 0, 10000)]
    [InlineData(50, 0, 0, 0, 5000)]
    [InlineData(50, 50, 0, 0, 2500)]
    [InlineData(200, 0, 0, 0, 0)]
    [InlineData(50, 0, 90, 0, 5000)]
    [InlineData(0, 0, 45, 0, 8284.27f)]
    [InlineData(50, 0, 0, 1, 10000)]
    [InlineData(50, 0, 0, 2, 2500)]
    public void PicturesAreCutToTheBoxAroundThem(float x, float y, float turn, int kind, float area)
    {
        // Kind 1 escapes the clipping, kind 2 stands in one more clipping box that lets its upper half through.
        var picture = new Sprite(Pictures.White) { Size = new(100, 100), Position = new(x, y), Rotation = turn, Unclipped = kind == 1 };
        // The window spans -50 to 50 both ways. A picture at x 50 keeps its left half, 50 * 100 =
        // 5000; one turned by 45 degrees leaves a regular octagon, 8284.27.
        var window = app.Root.Add(new Node { Size = new(100, 100), Clip = true });
        // The inner box covers y 0 to 100, and the picture's -50 takes it back to the window's
        // middle. With x 50, what remains is 50 * 50 = 2500.
        if (kind == 2) window.Add(new Node { Size = new(200, 100), Y = 50, Clip = true }).Add(picture).Y = -50;
        else window.Add(picture);
        app.Stage.Draw(painter);
        Assert.Equal(area, Area(), 0);
    }

    [Fact]
    public void AFrameThatWasAskedForAheadIsDrawnForItsFirstSize()
    {
        Client.Ui.Recipes.AddTo(app.Pictures);
        var frame = app.Root.Add(new Sprite("jackpot") { Border = 24 });
        // Prepare has to come before Size here: the size set afterwards must still decide what the
        // frame is drawn for.
        frame.Prepare();
        frame.Size = new(200, 60);
        Assert.Equal(new(200, 60), frame.NaturalSize);
    }

    [Theory]
    [InlineData(FillFrom.Left, 0.25f, -50, -25)]
    [InlineData(FillFrom.Right, 0.25f, 25, 50)]
    [InlineData(FillFrom.Bottom, 0.25f, -50, 50)]
    [InlineData(FillFrom.Clockwise, 0.25f, 0, 50)]
    [InlineData(FillFrom.Anticlockwise, 0.25f, -50, 0)]
    [InlineData(FillFrom.Clockwise, 0.75f, -50, 50)]
    public void PicturesFillUp(FillFrom from, float amount, float left, float right)
    {
        app.Root.Add(new Sprite(Pictures.White) { Size = new(100, 100), FillFrom = from, FillAmount = amount });
        app.Stage.Draw(painter);
        float leftmost = float.MaxValue, rightmost = float.MinValue;
        foreach (var vertex in painter.Vertices) (leftmost, rightmost) = (Math.Min(leftmost, vertex.X), Math.Max(rightmost, vertex.X));
        // A quarter from the left spans -50 to -25. Three quarters clockwise touch both sides, as
        // a fill from the bottom does, so there only the area below tells how much is filled.
        Assert.Equal((left, right), (MathF.Round(leftmost, 2), MathF.Round(rightmost, 2)));
        Assert.Equal(10000 * amount, Area(), 0);
    }

    [Theory]
    [InlineData(1400, 1, 1)]
    [InlineData(1400, 0.99f, 2)]
    [InlineData(1100, 1, 2)]
    public void NothingIsSentFromBelowAWholeCover(float width, float alpha, int quads)
    {
        app.Root.Add(new Sprite(Pictures.White) { Size = new(100, 100) });
        app.Root.Add(new Sprite(Pictures.White) { Size = new(width, 640), Alpha = alpha, Touchable = true });
        app.Stage.Draw(painter);
        // One quad is right only if the upper picture is opaque and as wide as the stage: at alpha
        // 0.99 the lower one shines through, at width 1100 the sides stay open.
        Assert.Equal((quads, quads == 1), (painter.Quads, app.Stage.Covered));
    }

    [Fact]
    public void LayersOfAFigureTurnAboutTheirPivots()
    {
        const string svg = """
            <svg viewBox="0 0 100 200" data-clips="walk"><g data-layer="body" data-pivot="50 150"><rect width="8" height="4"/>
            <g transform="translate(10 20)"><g data-layer="arm" data-pivot="5 6" display="none"><rect x="2" width="4" height="8"/></g></g>
            <rect y="40" width="4" height="4"/></g></svg>
            """;
        var figure = new FigureArt("man", () => System.Text.Encoding.UTF8.GetBytes(svg));
        Assert.Equal("walk", figure.Clips);
        // Pivots count from the lower left corner: the arm's 5, 6 moves by 10, 20 to 15, 26, and
        // 200 - 26 gives 174. What follows the arm inside the body becomes a nameless layer with a
        // picture of its own.
        Assert.Equal(
            [new("body", -1, new(50, 50), false, "man#body"), new("arm", 0, new(15, 174), true, "man#arm"),
                new("", 0, new(50, 50), false, "man#body+1")],
            figure.Layers);
        // Rasters hold just the painted part, measured from the top left: the arm's rectangle
        // starts at 10 + 2, 20. It is drawn although its layer is hidden.
        Assert.Equal([(0, 0, 8, 4), (12, 20, 4, 8), (0, 40, 4, 4)], figure.Pictures.Values.Select(drawing =>
        {
            using var raster = Raster.Draw(drawing, 1);
            return (raster.Left, raster.Top, raster.Width, raster.Height);
        }));
    }

    [Fact]
    public void FramesMakeNoGarbage()
    {
        Game.Prepare(app, new ClientOptions());
        app.Scenes.Load(() => new Node("scene")
        {
            Children =
            {
                new Figure("partner/GCR00A").Play("idle"), new Label("1억 2345만") { Outline = Color.Black },
                new Sprite("icon/shop"), new Sprite(Pictures.White) { Size = new(200, 20), Border = 8, FillAmount = 0.5f },
                new Node
                {
                    Size = new(100, 100), Clip = true, Children = { new Sprite(Pictures.White) { Size = new(300, 300), Rotation = 30 } },
                },
            },
        });
        void Frames(int count)
        {
            for (var i = 0; i < count; i++)
            {
                app.Step(1 / 60.0);
                app.Stage.Draw(painter);
            }
        }
        // A first round of 300 frames lets everything that is made once come into being, so that
        // the measured round sees only what each frame costs.
        Frames(300);
        Assert.Equal(0, Garbage.Of(() =>
        {
            Frames(300);
        }));
        Assert.Empty(app.Log.Errors);
    }

    /// <summary>
    /// Sums the cross products along the edges of each group of four vertices. A centred square of
    /// 100 gives 2500 per edge, 10000 in all. Quads must wind the same way or they cancel out, and
    /// overlapping ones count twice.
    /// </summary>
    private float Area()
    {
        float area = 0;
        var vertices = painter.Vertices;
        for (var i = 0; i < vertices.Length; i += 4)
            for (var j = 0; j < 4; j++)
            {
                var a = vertices[i + j];
                var b = vertices[i + (j + 1) % 4];
                area += (a.X * b.Y - b.X * a.Y) / 2;
            }
        return Math.Abs(area);
    }
}

using static Work.Art.Kit;

namespace Work.Art;

/// <summary>The opening in which the reels turn; its middle lies so far above the stage's.</summary>
public sealed record ReelWindow(double Width = 692, double Height = 384, int Columns = 5, int Rows = 3, double Above = 12)
{
    public Shape Shape => Box(0, 0, Width, Height);
}

public abstract partial class SlotWorld
{
    private const double ReelGap = 3;

    protected virtual ReelWindow Window => new();

    /// <summary>
    /// The frame, drawn round the window's shape, with 90 units of room on every side. In the game it lies on the window's middle.
    /// </summary>
    protected void Frame(Action<Canvas, Shape> draw, string name = "frame") =>
        Still(name, Window.Width + 180, Window.Height + 180, c => draw(c, Window.Shape));

    /// <summary>The dark ground of the reels with the machine's shadow. In the game it lies on the stage's middle.</summary>
    protected void Reels(string name, Ramp ramp, Pattern? pattern = null) =>
        Still(name, Window.Width + 110, Window.Height + 110 + 2 * Math.Abs(Window.Above), c => c.At(0, -Window.Above, () =>
        {
            c.Soft(Box(0, 10, Window.Width + 44, Window.Height + 42, 26), Colour.Night.Alpha(0.7), 10);
            c.Fill(Window.Shape.Grow(4), ramp.Ink.Mix(Colour.Night, 0.6));
            var width = (Window.Width + ReelGap) / Window.Columns - ReelGap;
            var columns = Enumerable.Range(0, Window.Columns).Select(column => Box(Cell(column, 0).X, 0, width, Window.Height)).ToArray();
            // Equally dark in every colour, so that the ground is calmer than any symbol.
            var middle = ramp.Deep.Times(Math.Min(1, 0.19 / (0.4 * ramp.Deep.R + 0.45 * ramp.Deep.G + 0.15 * ramp.Deep.B)));
            Colour edge = ramp.Ink.Mix(Colour.Night, 0.5), near = middle.Mix(edge, 0.5);
            c.Fill(All(columns), Down(edge, near.At(0.18), middle, near.At(0.82), edge));
            c.Inside(All(columns), () => c.Patterned(Window.Shape, pattern, ramp.Tint.Alpha(0.04), 1.8));
            foreach (var column in columns) c.Fill(column, Across("#05031A55", "#05031A00 0.12", "#05031A00 0.88", "#05031A60"));
            foreach (var column in columns.Skip(1))
                c.Fill(Box(column.Left - ReelGap / 2, 0, 1, Window.Height),
                    Down(ramp.Mid.Alpha(0), ramp.Tint.Alpha(0.45), ramp.Mid.Alpha(0)));
        }));

    /// <summary>The roll shade over the symbols at the window's top and foot.</summary>
    protected void Shade(Colour dark) => Still("shade", Window.Width, Window.Height, c => c.Fill(Window.Shape, Down(
        dark.Alpha(0.8), dark.Alpha(0.22).At(0.06), dark.Alpha(0).At(0.13), dark.Alpha(0).At(0.88), dark.Alpha(0.22)
            .At(0.95), dark.Alpha(0.8))));

    /// <summary>The world behind the machine at one hour: its sky, then whatever is drawn. Habits play in its clip "idle".</summary>
    protected void Background(string name, Hour hour, Action<Canvas, Hour> draw) => Moving(name, Scenery.Width, Scenery.Height, c =>
    {
        c.Heaven(hour);
        draw(c, hour);
    });

    /// <summary>The machine as a player sees it, once before each background, with its symbols dealt in turn.</summary>
    public override IEnumerable<Placed[]> Scenes(Drawing[] drawings)
    {
        var dice = new Dice(1);
        var dealt = drawings.Where(drawing => symbols.ContainsKey(drawing.Name)).OrderBy(_ => dice.Next()).ToArray();
        var scale = Math.Min(Window.Width / Window.Columns / 166, Window.Height / Window.Rows / 154);
        var cells = Enumerable.Range(0, dealt is [] ? 0 : Window.Columns * Window.Rows).Select(index =>
            new Placed(dealt[index % dealt.Length], Cell(index % Window.Columns, index / Window.Columns) - (0, Window.Above), scale));
        foreach (var background in drawings.Where(drawing => drawing.Name.StartsWith("background", StringComparison.Ordinal)))
        {
            var hour = background.Name["background".Length..];
            IEnumerable<Placed> Part(string name, double above) =>
                drawings.Where(part => part.Name == name || part.Name == name + hour).TakeLast(1)
                    .Select(part => new Placed(part, (0, -above)));
            yield return [new(background), .. Part("reels", 0), .. cells, .. Part("shade", Window.Above), .. Part("frame", Window.Above)];
        }
    }

    private Point Cell(int column, int row) =>
        (((column + 0.5) / Window.Columns - 0.5) * (Window.Width + ReelGap), ((row + 0.5) / Window.Rows - 0.5) * Window.Height);
}

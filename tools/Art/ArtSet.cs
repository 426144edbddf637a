using System.Text.RegularExpressions;

namespace Work.Art;

/// <summary>A finished picture: its file below content/ without the ending, its SVG, and its clips if it has any.</summary>
public sealed partial record Drawing(string File, Shape View, string Svg, Motions Motions, string? OwnClips)
{
    public string Name => Path.GetFileName(File);

    /// <summary>Whether an SVG is this very drawing, however its outlines are spelt: in places or steps, with or without letters.</summary>
    public bool IsSameAs(string svg) => svg == Svg || Respelt(svg) == Respelt(Svg);

    private static string Respelt(string svg) => PathData().Replace(svg, data => ((Shape)data.Value).ToString());

    [GeneratedRegex("(?<= d=\")[^\"]+")]
    private static partial Regex PathData();
}

/// <summary>
/// Pictures that are drawn together: a machine's world, a table, the partners. "./work art" finds it by its class's name.
/// </summary>
public abstract class ArtSet
{
    private readonly List<(string File, Shape View, Action<Canvas> Draw)> planned = [];

    /// <summary>A sample that the game doesn't show is only looked at, not written into the content.</summary>
    public virtual bool IsSample => false;

    /// <summary>Draws all pictures, or those whose names have one of some words in them.</summary>
    public Drawing[] Make(params string[] words)
    {
        planned.Clear();
        Draw();
        DrawCommon();
        var chosen = planned.Where(plan => words is [] || words.Any(plan.File.Contains)).ToArray();
        return [.. chosen.AsParallel().AsOrdered().WithDegreeOfParallelism(4).Select(plan => Finish(plan.File, plan.View, plan.Draw))];
    }

    /// <summary>
    /// Pictures of the set put together as the game shows them, to be looked at: each a list of pictures and their places.
    /// </summary>
    public virtual IEnumerable<Placed[]> Scenes(Drawing[] drawings) => [];

    /// <summary>Names every picture of the set. They are drawn later, side by side, each on a canvas of its own.</summary>
    protected abstract void Draw();

    /// <summary>Names the pictures that all sets of a kind have, each in its own manner.</summary>
    protected virtual void DrawCommon() { }

    /// <summary>A still picture, "table/blue" for content/art/table/blue.svg. The origin is its middle.</summary>
    protected void Picture(string name, double width, double height, Action<Canvas> draw) =>
        Picture(name, Kit.Box(0, 0, width, height), draw);

    /// <summary>A still picture that shows a box of its drawing.</summary>
    protected void Picture(string name, Shape view, Action<Canvas> draw) => planned.Add(("art/" + name, view, draw));

    /// <summary>A picture with layers and clips, in content/figures. The origin is its middle.</summary>
    protected void Figure(string name, double width, double height, Action<Canvas> draw) =>
        Figure(name, Kit.Box(0, 0, width, height), draw);

    protected void Figure(string name, Shape view, Action<Canvas> draw) => planned.Add(("figures/" + name, view, draw));

    private static Drawing Finish(string file, Shape view, Action<Canvas> draw)
    {
        var canvas = new Canvas(view);
        try
        {
            draw(canvas);
        }
        catch (UsageError error)
        {
            var where = error.StackTrace?.Split('\n').FirstOrDefault(line => line.Contains("/Sets/"));
            throw new UsageError($"{file}: {error.Message}\n{where}");
        }
        var motions = canvas.Motions;
        if (motions.Shared != null) canvas.UseClips(motions.Shared);
        // A still may be drawn with things that live elsewhere; nothing plays their clips here.
        var ownClips = !motions.IsEmpty && motions.Shared == null && file.StartsWith("figures/", StringComparison.Ordinal);
        return new(file, view, canvas.ToString(), motions, ownClips ? motions.Write(canvas.Layers) : null);
    }
}

/// <summary>A picture in a scene: where its middle stands, y down from the scene's middle, and how large it is.</summary>
public sealed record Placed(Drawing Drawing, Point Middle = default, double Scale = 1);
